// Capacities that a climate zone asks for.
#include "calculo/instalaciones/equipo_nuevo.h"
#include "Edificio/textos.h"
#include "formulas_equipo.h"
#include <algorithm>

namespace {
// A zone is a winter ("alfa", A to E) and a summer (1 to 4), with a "c" behind it off the mainland.
constexpr struct {
  // Matched as a prefix with case kept, so "alfa3" doesn't fall under "A".
  std::string_view invierno;
  float W_m2;
} CALOR[] = {{"alfa", 10}, {"A", 35}, {"B", 45}, {"C", 50}, {"D", 55}, {"E", 60}};
// W/m2 by the summer digit, the first entry for summer 1.
constexpr float FRIO[] = {40, 40, 50, 60};

// W/m2 of floor. "D3c" matches "D" and leaves "3c": 55 for heating, FRIO[2] = 50 for cooling. An
// unknown zone gives 0, and so no capacity.
float Carga(const Edificio& edificio, bool frio) {
  const std::string& zona = edificio.ObtenerLocalizacion().zona_temperatura;
  for (const auto& c : CALOR) {
    if (!zona.starts_with(c.invierno)) continue;
    const std::string_view verano = std::string_view(zona).substr(c.invierno.size());
    // Also keeps the index into FRIO within its four entries. Without a valid summer digit heating
    // gets 0 too.
    if (verano.empty() || verano[0] < '1' || verano[0] > '4') return 0;
    return frio ? FRIO[verano[0] - '1'] : c.W_m2;
  }
  return 0;
}

// kW of one installation. 100 m2 in D3 need 5.5 kW of heating; a central installation for 10 flats
// gets 55 kW.
float Potencia(const Edificio& edificio, const std::string& tipologia, bool frio) {
  const double kW = edificio.ObtenerRecinto(0)->Suelo_habitable_m2 * (Carga(edificio, frio) * 0.001);
  return float(kW * ViviendasServidas(edificio, tipologia) / InstalacionesIguales(edificio, tipologia));
}
} // namespace

// At least 1, because Potencia divides by it.
int InstalacionesIguales(const Edificio& edificio, const std::string& tipologia) {
  if (!edificio.ObtenerDatosGenerales().EsBloque() || tipologia != TIPOL_INDIVIDUAL) return 1;
  return std::max(edificio.ObtenerVentilacion().Viviendas(), 1);
}

float ViviendasServidas(const Edificio& edificio, const std::string& tipologia) {
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  return datos.EsPiso() && tipologia == TIPOL_CENTRALIZADA ? std::max(datos.NVBloqueF, 1.0f) : 1;
}

float PotenciaCalefaccionZona(const Edificio& edificio, const std::string& tipologia) {
  return Potencia(edificio, tipologia, false);
}
float PotenciaRefrigeracionZona(const Edificio& edificio, const std::string& tipologia) {
  return Potencia(edificio, tipologia, true);
}
// From the cooling load of the whole floor in kW, not split by installations.
float CaudalUTAZona(const Edificio& edificio) {
  return CaudalAire(edificio.ObtenerRecinto(0)->Suelo_habitable_m2 * Carga(edificio, true) * 0.001);
}
