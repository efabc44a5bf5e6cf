// Position of the sun, by formulas shared with the generator of the climate years, and what it sends on a
// surface.
// Degrees; the hour angle grows 15 an hour from solar noon; azimuth 0 south, east negative.
#pragma once

#include <algorithm>
#include <cmath>
#include <string>

struct Localizacion;

namespace sol {

inline constexpr double grado = 0.017453292;
inline constexpr double constanteSolar = 1367;

inline double declinacion(double dia) { return 23.45 * std::sin(360 * (284 + dia) / 365 * grado); }

inline double excentricidad(double dia) { return 1 + 0.033 * std::cos(360 * dia / 365 * grado); }

inline double cosenoCenit(double latitud, double anguloHorario, double declinacion) {
  return std::sin(declinacion * grado) * std::sin(latitud * grado) +
         std::cos(declinacion * grado) * std::cos(latitud * grado) * std::cos(anguloHorario * grado);
}

// The sine gives the angle, the sign of the cosine the quadrant: beyond the east-west line the sun stands
// north.
inline double azimut(double altura, double latitud, double anguloHorario, double declinacion) {
  const double coseno =
      (std::sin(altura * grado) * std::sin(latitud * grado) - std::sin(declinacion * grado)) /
      (std::cos(altura * grado) * std::cos(latitud * grado));
  const double seno =
      std::sin(anguloHorario * grado) * std::cos(declinacion * grado) / std::cos(altura * grado);
  const double angulo = std::asin(std::clamp(seno, -1.0, 1.0)) / grado;
  if (coseno >= 0) return angulo;
  return angulo <= 0 ? -(angulo + 180) : 180 - angulo;
}

} // namespace sol

namespace TFunBas {
// Azimuths of surfaces as well: south 0, east negative, west positive. Radiation in W/m2.
float AlturaSolar(float latitud, float hora, float declinacion);
float AzimutSolar(float altura, float latitud, float hora, float declinacion);
float CosenoIncidencia(float inclinacion, float azimutSuperficie, float azimutSolar, float altura);
float RadiacionSuperficieInclinada(float inclinacion, float azimutSuperficie, float azimutSolar, float cenit,
                                   float directaNormal, float difusaHorizontal);
float CalcularRadiacionTrasVidrio(float inclinacion, float azimutSuperficie, float azimutSolar, float cenit,
                                  float directaNormal, float difusaHorizontal);
float CalcularRadiacionCieloDespejado(const Localizacion& lugar, float dia, int mes, float altura,
                                      float azimutSolar, float azimutSuperficie, float inclinacion);
// Whose climate year and July sun a place has: there the final c of a zone means the Canaries.
std::string ZonaDelSol(const Localizacion& lugar);
} // namespace TFunBas
