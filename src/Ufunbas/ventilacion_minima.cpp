/*
 * Works out the outdoor air a building needs and the internal loads that follow from its use.
 * Dwellings add up a minimum for each typology, while tertiary buildings start from the floor area
 * per person and a class of air. Volumes and the habitable floor area are read from room 0, which
 * must exist. The functions only return values, except CalcularCargasOcupacion, which writes its
 * results into the data it is given.
 */
#include "Ufunbas/ventilacion_minima.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include <algorithm>

namespace {
const Recinto& Zona(const Edificio& e) { return *e.ObtenerRecinto(0); }

// By bedrooms, l/s: each living room, each wet room, and the least that the wet rooms of a dwelling need.
struct Caudales {
  int salas, humedos, minimo;
};
constexpr Caudales CAUDALES[] = {{6, 6, 12}, {8, 7, 24}, {10, 8, 33}};

// Takes the greatest of what the dry rooms, the wet rooms and the minimum ask for, in l/s. The
// first bedroom needs 8 and each further one 4. Three bedrooms, one living room and two wet rooms
// give 10 + 8 + 8 = 26, 16 and 33, hence 33.
double CaudalVivienda(const Ventilacion& v, int tipologia) {
  const int dormitorios = v.Cuenta(tipologia, 1);
  const Caudales& c = CAUDALES[std::clamp(dormitorios, 1, 3) - 1];
  const double secos = double(c.salas) * v.Cuenta(tipologia, 2) + 8 + 4.0 * std::max(dormitorios - 1, 0);
  return std::max({secos, double(c.humedos) * v.Cuenta(tipologia, 3), double(c.minimo)});
}

// In the order of ACTIVIDADES.
constexpr float CALOR[][2] = {{0, 0},   {60, 37.88f}, {71, 31},  {78, 46},   {86, 79},
                              {75, 49}, {89, 121},    {98, 129}, {109, 248}, {139, 383}};
// Indexed by position in CLASES_IDA, so both lists must keep the same order and length.
constexpr float CAUDAL_PERSONA[] = {72, 45, 28.8f}; // m3/h
} // namespace

float CaudalMinimoHS3(const Edificio& e) {
  const float volumen = Zona(e).Volumen_total_m3;
  if (e.ObtenerDatosGenerales().EsTerciario() || !(volumen > 0)) return 0;
  const Ventilacion& v = e.ObtenerVentilacion();
  double litros = 0; // a second
  // The last typology is included, so the first is counted even when the index is negative.
  for (int t = 0; t <= std::clamp(v.UltimaTipologia, 0, 5); ++t)
    litros += v.Cuenta(t, 0) * CaudalVivienda(v, t);
  // From l/s to m3/h and then to air changes: 33 l/s in 250 m3 are 118.8 / 250, about 0.48.
  return float(litros * 3.6 / volumen);
}

float CaudalAireExterior(const Edificio& e) {
  return e.ObtenerVentilacion().nrenovventilacion * Zona(e).Volumen_total_m3;
}

CalorPersona CalorDeActividad(const std::string& actividad) {
  const auto i = std::ranges::find(ACTIVIDADES, actividad) - std::begin(ACTIVIDADES);
  if (i == 0 || i == std::ssize(ACTIVIDADES)) return {0, 0, false};
  return {CALOR[i][0], CALOR[i][1], true};
}

void CalcularCargasOcupacion(DatosGenerales& d) {
  // An activity that is not known leaves the heat per person as the user gave it.
  if (const CalorPersona c = CalorDeActividad(d.Actividad); c.conocido) {
    d.QOCUPSSimple = c.sensible;
    d.QOCUPLSimple = c.latente;
  }
  d.Sensibleocupantes = d.Nm2_p > 0 ? d.QOCUPSSimple / d.Nm2_p : 0;
  d.Latenteocupantes = d.Nm2_p > 0 ? d.QOCUPLSimple / d.Nm2_p : 0;
}

// With 45 m3/h per person, 200 m2 and 10 m2 per person the result is 900 m3/h.
float CalcularCaudalVentilacionIDA(const Edificio& e, const std::string& clase) {
  const auto i = std::ranges::find(CLASES_IDA, clase) - std::begin(CLASES_IDA);
  const float porPersona = e.ObtenerDatosGenerales().Nm2_p;
  if (i == std::ssize(CLASES_IDA) || porPersona <= 0) return 0;
  return float(double(CAUDAL_PERSONA[i]) * e.ObtenerRecinto(0)->Suelo_habitable_m2 / porPersona);
}

float CalcularRenovacionesIDA(const Edificio& e, const std::string& clase) {
  const float volumen = e.ObtenerRecinto(0)->Volumen_total_m3;
  return volumen > 0 ? CalcularCaudalVentilacionIDA(e, clase) / volumen : 0;
}

float CargaIluminacion(const DatosGenerales& d, float superficie) {
  return d.EPotIluMax + (superficie > 0 ? d.Qescaparates / superficie : 0);
}

// The texts say their limit themselves.
float LimiteVEEI(const std::string& local) {
  // Without an equals sign, npos + 1 wraps to 0 and the whole text is read.
  return LeerReal(std::string_view(local).substr(std::min(local.find('=') + 1, local.size())));
}

const char* NivelCargaInterna(float cfi) {
  return cfi < 6    ? "Nivel baja <6"
         : cfi < 9  ? "Nivel media 6<=CFI<9"
         : cfi < 12 ? "Nivel alta 9<=CFI<12"
                    : "Nivel muy alta >=12";
}
