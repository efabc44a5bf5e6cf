/*
 * Gives the useful power of a group of collectors, and the least solar fraction for a zone and
 * daily litres.
 */
#pragma once
// Solar thermal collectors.
#include <string>

namespace TFunBas {
// W
float CalcularPotenciaCaptadores(float n, float area, float eta0, float a1, float a2, float caudalPorM2,
                                 float tEntrada, float g, float tExterior, float dtMinimo, float cp);
float ContribucionSolarMinima(const std::string& zona, float litrosDia); // 0 to 1
} // namespace TFunBas
