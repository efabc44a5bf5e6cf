#pragma once
// Elements beside unheated rooms, and whole windows.
#include <string>

struct DatosHuecos;

namespace TFunBas {
float InterpolarFactorReduccion(float relacionAreas, const std::string& aislamiento,
                                const std::string& ventilacion);
float FactorVentilacionLocal(float hiu, float hue, int nivel);
float CalcularUHueco(const DatosHuecos& grupo, float uVidrio = 0, float uMarco = 0); // 0 = its own
} // namespace TFunBas
