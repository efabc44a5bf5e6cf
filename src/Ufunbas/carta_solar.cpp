/*
 * Computes points of the sky for a sun chart: the sun's path in a month, its places at one hour
 * through half a year, and the skyline of remote obstacles. Both sun curves go through Sol, which
 * turns the solar hour into 15 degrees for each hour from noon. The skyline turns each height and
 * distance into an elevation angle.
 */
#include "Ufunbas/carta_solar.h"
#include "Edificio/registros.h"
#include "Ufunbas/sol.h"

namespace {
PuntoCielo Sol(double latitud, double hora, double declinacion) {
  const double angulo = 15 * (hora - 12);
  const double altura =
      90 - std::acos(std::clamp(sol::cosenoCenit(latitud, angulo, declinacion), -1.0, 1.0)) / sol::grado;
  return {sol::azimut(altura, latitud, angulo, declinacion), altura};
}

// Zero stands for no obstacle, which also keeps a zero distance out of the division.
double Elevacion(float altura, float distancia) {
  return altura > 0 && distancia > 0 ? std::atan(altura / distancia) / sol::grado : 0;
}
} // namespace

std::vector<PuntoCielo> RecorridoSol(double latitud, int mes) {
  const double d = DECLINACION_MES[mes];
  // Half a day, in hours; beyond the polar circles a whole one or none.
  const double media =
      std::acos(std::clamp(-std::tan(latitud * sol::grado) * std::tan(d * sol::grado), -1.0, 1.0)) /
      sol::grado / 15;
  constexpr int PASOS = 60;
  std::vector<PuntoCielo> puntos;
  // In polar night the clamp gives acos(1) = 0 and the list stays empty; otherwise 121 points run
  // from sunrise to sunset, with noon at i = 0.
  if (media > 0)
    for (int i = -PASOS; i <= PASOS; ++i) puntos.push_back(Sol(latitud, 12 + media * i / PASOS, d));
  return puntos;
}

std::vector<PuntoCielo> SolALaHora(double latitud, int hora) {
  std::vector<PuntoCielo> puntos;
  // These seven months hold each declination of the year once: May repeats July, and January
  // repeats November.
  for (int mes = 6; mes <= 12; ++mes)
    if (const PuntoCielo p = Sol(latitud, hora, DECLINACION_MES[mes]); p.altura > 0) puntos.push_back(p);
  return puntos;
}

std::vector<PuntoCielo> PerfilObstaculos(const ObstaculosRemotos& o) {
  return {{-120, 0},
          {-90, Elevacion(o.Este_Altura, o.Este_Distancia)},
          {-45, Elevacion(o.SurEste_Altura, o.SurEste_Distancia)},
          {0, Elevacion(o.Sur_Altura, o.Sur_Distancia)},
          {45, Elevacion(o.SurOeste_Altura, o.SurOeste_Distancia)},
          {90, Elevacion(o.Oeste_Altura, o.Oeste_Distancia)},
          {120, 0}};
}
