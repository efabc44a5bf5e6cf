#pragma once
// The sun's way over the sky of a place, and what the surroundings hide of it. Degrees; azimuth from the
// south, east negative.
#include <array>
#include <vector>

struct ObstaculosRemotos;

struct PuntoCielo {
  double azimut, altura;
};

// Sun's declination in the middle of each month, 1 to 12.
inline constexpr std::array<double, 13> DECLINACION_MES{0,     -20.23, -11.48, 0,      11.48,  20.23, 23.45,
                                                        20.23, 11.48,  0,      -11.48, -20.23, -23.45};

// From horizon to horizon; nothing where the sun stays below it.
std::vector<PuntoCielo> RecorridoSol(double latitud, int mes);
// At one solar hour, from June to December, while it is up.
std::vector<PuntoCielo> SolALaHora(double latitud, int hora);
// Skyline of the obstacles toward E, SE, S, SO and O.
std::vector<PuntoCielo> PerfilObstaculos(const ObstaculosRemotos& obstaculos);
