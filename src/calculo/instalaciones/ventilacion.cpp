/*
 * Works out the ventilation units, the outside air and the fan power of a building, with one path
 * for dwellings and another for tertiary use. ConsumoVentiladores turns the flow of CaudalExterior
 * into m3/s, then takes the formula for one dwelling or the table by kind of air handling. The
 * functions only read the building and keep no state.
 */
#include "calculo/instalaciones/ventilacion.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include <algorithm>
#include <cmath>
#include <string_view>

namespace {
struct Recuperacion {
  bool hay, bypass;
  double eficiencia; // %
};

PotenciaVentiladores Viviendas(const Recuperacion& r, double caudal) { // m3/s of one unit
  // What the ecodesign rules allow, W per m3/s of each fan.
  const double especifica = 1100 + 3000 * (r.eficiencia * 0.01 - 0.73) - 300 * caudal / 2;
  const auto w = float(2 * especifica * caudal);
  if (!r.hay) return {w / 2, 0}; // extraction only
  return {w, r.bypass ? w / 2 : 0};
}

// W per m3/s of all fans.
constexpr struct {
  std::string_view aire;
  double recuperando, bypass; // bypass: also without a recovery unit
} ESPECIFICAS[] = {{AIRE_UTA, 2300, 2000}, {AIRE_PRIMARIO_UT, 1450, 1300}, {AIRE_PRIMARIO_INDEP, 1800, 1650}};
} // namespace

int UnidadesVentilacion(const Edificio& edificio) {
  const DatosGenerales& d = edificio.ObtenerDatosGenerales();
  if (d.EsTerciario()) return std::max(int(d.NEquiposVent), 1);
  if (!d.EsBloque() || d.TipoVentilacion2 != VENT_MECANICA) return 1;
  return std::max(edificio.ObtenerVentilacion().Viviendas(), 1);
}

float CaudalExterior(const Edificio& edificio) {
  const DatosGenerales& d = edificio.ObtenerDatosGenerales();
  return d.EsTerciario()
             ? d.Ventilacion
             : edificio.ObtenerRecinto(0)->Volumen_total_m3 * edificio.ObtenerVentilacion().nrenovventilacion;
}

PotenciaVentiladores ConsumoVentiladores(const Edificio& edificio) {
  constexpr float minima = 15;
  const DatosGenerales& d = edificio.ObtenerDatosGenerales();
  const bool bypass = d.Recuperador == REC_SENSIBLE_BP || d.Recuperador == REC_ENTALPICO_BP;
  const Recuperacion r{bypass || d.Recuperador == REC_SENSIBLE || d.Recuperador == REC_ENTALPICO, bypass,
                       d.Eficiencia_recuperador};
  // The stored watts stand when a tertiary building has an air handling outside the table.
  PotenciaVentiladores p{d.WRecuperador, d.WRecuperadorr};
  const double exterior = CaudalExterior(edificio) / 3600.0;
  if (!d.EsTerciario()) {
    const int viviendas = d.EsBloque() ? edificio.ObtenerVentilacion().Viviendas() : 1;
    p = Viviendas(r, exterior / std::max(viviendas, 1));
  } else {
    for (const auto& e : ESPECIFICAS) {
      if (d.ManejoVentilacion != e.aire) continue;
      // An air handling unit moves its own flow, not just the outside air.
      const double caudal = e.aire == AIRE_UTA ? d.CaudalUTA / 3600.0 : exterior;
      p = {float(caudal * (r.hay ? e.recuperando : e.bypass)), r.bypass ? float(caudal * e.bypass) : 0};
    }
  }
  // The minimum comes last, so even a bypass of 0 leaves here as 15 W.
  return {std::max(std::round(p.recuperando), minima), std::max(std::round(p.bypass), minima)};
}
