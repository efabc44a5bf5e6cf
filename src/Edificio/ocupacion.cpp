/*
 * Works out outdoor air from the dwellings' rooms or from an indoor-air class, and looks up the
 * heat of a person by activity. Volume and floor area come from recinto 0 of the building. For the
 * classes, air changes are the total flow over the volume, and that flow rests on the flow per
 * person, so an unknown class gives 0 throughout.
 */
#include "Edificio/ocupacion.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include <algorithm>

namespace {
const Recinto& Zona(const Edificio& e) { return *e.ObtenerRecinto(0); }

// By bedrooms, l/s: each living room, each wet room, and the least that the wet rooms of a dwelling need.
struct Caudales {
  int salas, humedos, minimo;
};
constexpr Caudales CAUDALES[] = {{6, 6, 12}, {8, 7, 24}, {10, 8, 33}};

double CaudalVivienda(const Ventilacion& v, int tipologia) {
  const int dormitorios = v.Cuenta(tipologia, 1);
  const Caudales& c = CAUDALES[std::clamp(dormitorios, 1, 3) - 1];
  // The first bedroom takes 8 l/s, also when there are none, and each further one 4. Two bedrooms,
  // one living room and two wet rooms: 8 + 8 + 4 = 20 dry, 7 * 2 = 14 wet, least 24, so 24 l/s.
  const double secos = double(c.salas) * v.Cuenta(tipologia, 2) + 8 + 4.0 * std::max(dormitorios - 1, 0);
  return std::max({secos, double(c.humedos) * v.Cuenta(tipologia, 3), double(c.minimo)});
}

struct ClaseIDA {
  const char* clase;
  float porPersona;
};
constexpr ClaseIDA CLASES_IDA[] = {{"IDA1", 72}, {"IDA2", 45}, {"IDA3", 28.8f}};

// In the order of ACTIVIDADES, from the second one on.
constexpr CalorPersona CALORES[] = {{60, 37.88f}, {71, 31},  {78, 46},   {86, 79},  {75, 49},
                                    {89, 121},    {98, 129}, {109, 248}, {139, 383}};
} // namespace

float CaudalMinimoHS3(const Edificio& e) {
  const float volumen = Zona(e).Volumen_total_m3;
  // Written as !(volumen > 0) so that a NaN volume gives 0 as well.
  if (e.ObtenerDatosGenerales().Tipologia_edificio >= 3 || !(volumen > 0)) return 0;
  const Ventilacion& v = e.ObtenerVentilacion();
  double litros = 0; // a second
  // The clamp keeps t within the six rows; -1 from an old file counts the first typology.
  for (int t = 0; t <= std::clamp(v.UltimaTipologia, 0, 5); ++t)
    litros += v.Cuenta(t, 0) * CaudalVivienda(v, t);
  // 3.6 turns l/s into m3/h: 24 l/s are 86.4 m3/h, in 240 m3 0.36 changes an hour.
  return float(litros * 3.6 / volumen);
}

float CaudalAireExterior(const Edificio& e) {
  return e.ObtenerVentilacion().nrenovventilacion * Zona(e).Volumen_total_m3;
}

float ObtenerCaudalPorPersonaIDA(const std::string& clase) {
  const auto* c = std::ranges::find(CLASES_IDA, clase, &ClaseIDA::clase);
  return c == std::end(CLASES_IDA) ? 0 : c->porPersona;
}

float CalcularCaudalVentilacionIDA(const Edificio& e, const std::string& clase) {
  // Floor area for each person: 100 m2 at 10 m2 and "IDA2" give 45 * 100 / 10 = 450 m3/h.
  const float porPersona = e.ObtenerDatosGenerales().Nm2_p; // m2
  return porPersona == 0
             ? 0
             : float(double(ObtenerCaudalPorPersonaIDA(clase)) * Zona(e).Suelo_habitable_m2 / porPersona);
}

float CalcularRenovacionesIDA(const Edificio& e, const std::string& clase) {
  const float volumen = Zona(e).Volumen_total_m3;
  return volumen == 0 ? 0 : CalcularCaudalVentilacionIDA(e, clase) / volumen;
}

std::optional<CalorPersona> CalorPorPersona(const std::string& actividad) {
  const auto* a = std::ranges::find(ACTIVIDADES, actividad);
  if (a == std::end(ACTIVIDADES) || a == ACTIVIDADES) return {};
  // CALORES has no row for the first activity, so the second one, at position 1, reads row 0; both
  // lists must grow together.
  return CALORES[a - ACTIVIDADES - 1];
}
