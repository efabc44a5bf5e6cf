#pragma once
// Electricity of the ventilation fans.
#include <string>

class Edificio;

namespace TFunBas {
// Also writes the fan consumption and the air flow of zone 0.
float EnergiaVentilacion(Edificio& edificio, int hora, float nrr, float tExterior,
                         const std::string& freecooling);
float FraccionPotenciaVentilador(float caudalPorCien, const std::string& control);
} // namespace TFunBas
