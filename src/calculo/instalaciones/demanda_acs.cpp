// Hot-water demand: persons, litres a day at 60 C, the draw of an hour and the energy to heat them.
#include "calculo/instalaciones/demanda_acs.h"
#include "calculo/calculo.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/calendario.h"
#include <algorithm>

namespace {
struct Criterio {
  std::string_view uso;
  int litros; // a day for each person or unit
};
constexpr Criterio CRITERIOS[] = {{"Hospitales y clínicas", 55},
                                  {"Ambulatorio y centro de salud", 41},
                                  {"Hotel *****", 69},
                                  {"Hotel ****", 55},
                                  {"Hotel ***", 41},
                                  {"Hotel/hostal **", 34},
                                  {"Camping", 21},
                                  {"Hostal/pensión *", 28},
                                  {"Residencia", 41},
                                  {"Centro penitenciario", 28},
                                  {"Albergue", 24},
                                  {"Vestuarios/Duchas colectivas", 21},
                                  {"Escuela sin ducha", 4},
                                  {"Escuela con ducha", 21},
                                  {"Cuarteles", 28},
                                  {"Fábricas y talleres", 21},
                                  {"Oficinas", 2},
                                  {"Gimnasios", 21},
                                  {"Restaurantes", 8},
                                  {"Cafeterías", 1}};
constexpr int LITROS_OTRO_USO = 55;
} // namespace

// A studio has none, but somebody sleeps there.
float PersonasPorVivienda(int dormitorios) {
  // Indexed by bedrooms; the clamp below counts 7 or more as 7 persons and a negative number as a
  // studio.
  constexpr float PERSONAS[8] = {1.5f, 1.5f, 3, 4, 5, 6, 6, 7};
  return PERSONAS[std::clamp(dormitorios, 0, 7)];
}

// "Total" adds up all six types: two dwellings of three bedrooms give 2 * 4 = 8 persons. "TipoA"
// to "TipoF" give the persons of a single dwelling, not times their number. Other texts give 0.
float PersonasPorTipo(const Ventilacion& v, const std::string& tipo) {
  if (tipo == "Total") {
    float personas = 0;
    for (int t = 0; t < 6; ++t) personas += PersonasPorVivienda(v.Cuenta(t, 1)) * v.Cuenta(t, 0);
    return personas;
  }
  if (tipo.size() == 5 && tipo.starts_with("Tipo") && tipo[4] >= 'A' && tipo[4] <= 'F')
    return PersonasPorVivienda(v.Cuenta(tipo[4] - 'A', 1));
  return 0;
}

float FactorCentralizacion(const Ventilacion& v) {
  struct Tramo {
    int hasta;
    float factor;
  };
  // The first limit that is not exceeded counts, so the rows must stay in rising order: 10
  // dwellings give 0.95, 11 give 0.9 and 101 fall through to 0.7.
  constexpr Tramo TRAMOS[] = {{-1, 0},     {3, 1},     {10, 0.95f}, {20, 0.9f},
                              {50, 0.85f}, {75, 0.8f}, {100, 0.75f}};
  const int viviendas = v.Viviendas();
  for (auto& t : TRAMOS)
    if (viviendas <= t.hasta) return t.factor;
  return 0.7f;
}

float LitrosPersona(const std::string& criterio) {
  // "Otros" means no demand by person, whereas a text missing from the table gets 55 litres.
  if (criterio == "Otros") return 0;
  const auto c = std::ranges::find(CRITERIOS, criterio, &Criterio::uso);
  return float(c == std::end(CRITERIOS) ? LITROS_OTRO_USO : c->litros);
}

float DemandaIndividualACS(const Ventilacion& v) { return PersonasPorTipo(v, "Total") * 28; }

float DemandaDiariaACS(const Edificio& edificio) {
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  if (!datos.EsTerciario())
    return DemandaIndividualACS(edificio.ObtenerVentilacion()) *
           FactorCentralizacion(edificio.ObtenerVentilacion());

  // Without a positive area per person there is no occupancy to divide by; NaN ends here too.
  if (!(datos.Nm2_p > 0)) return 0;
  // An office of 500 m2 at 10 m2 a person has 50 persons, and at 2 litres each 100 litres a day.
  return float(double(edificio.ObtenerRecinto(0)->Suelo_habitable_m2) / datos.Nm2_p *
               LitrosPersona(datos.CriterioACS));
}

float EnergiaAnualACS(const Edificio& edificio) {
  const auto& red = edificio.ObtenerDatosClimaticos().TemperaturaAguaRed;
  double saltos = 0;
  // MESES starts at 0 but the mains temperatures at 1, hence m - 1 for one and m for the other.
  for (int m = 1; m <= 12; ++m) saltos += TFunBas::MESES[m - 1].dias * (60.0 - red[m]);
  // Litres count as kg and 4.184 is kJ/(kg K), so 3600 turns kJ into kWh: 100 litres a day from 15
  // C need about 1909 kWh a year.
  return float(DemandaDiariaACS(edificio) * 4.184 * saltos / 3600);
}

float TemperaturaAcumulacion(const Edificio& edificio) {
  return DemandaDiariaACS(edificio) >= 5000 ? 70 : 60;
}

int InstalacionesACS(const DatosGenerales& datos, const Instalaciones& e) {
  return datos.EsPiso() ? 1 : std::max(e.NEquipos, 0);
}

int NumeroEquiposACS(const Edificio& edificio) {
  int equipos = 0;
  for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *edificio.ObtenerSistema(i);
    // Systems that do not work are left out, so they take no share from the others in FraccionACS.
    if (!s.Tipo_sistema.starts_with(SERV_ACS) || !Funciona(s)) continue;
    for (const auto& e : s.Instalaciones) equipos += std::max(e->NEquipos, 0);
  }
  return equipos;
}

// Part of the building's hot water that falls to this record. A dwelling takes it whole; central
// plant and non-residential buildings split it evenly by number of units; individual units in a
// block go by persons.
double FraccionACS(const Edificio& edificio, const Instalaciones& e) {
  const DatosGenerales& d = edificio.ObtenerDatosGenerales();
  if (d.EsPiso()) return 1;
  if (!d.EsBloque() || e.TipoInstalacionesG == TIPOL_CENTRALIZADA)
    return 1.0 / std::max(NumeroEquiposACS(edificio), 1);
  const Ventilacion& v = edificio.ObtenerVentilacion();
  const float personas = PersonasPorTipo(v, "Total");
  // Nradiadores serves here as the index of the dwelling type, 0 to 5. A dwelling of 4 persons in
  // a block of 40 takes 0.1.
  return personas > 0 ? PersonasPorVivienda(v.Cuenta(std::clamp(e.Nradiadores, 0, 5), 1)) / personas : 0;
}

double ConsumoACSHora(const calculo& c, int hora) {
  // CCACh is a percentage of the daily litres, and the result is in litres a second: 5 % of 720
  // litres is 36 in the hour, or 0.01.
  return c.CCACh[hora] * 0.01 * c.m_ptredificio->ObtenerDatosGenerales().ConsumoAgua_litros_dia / 3600;
}
