#pragma once
// Thermal bridges of a building: default values and estimated lengths.
#include <array>
#include <string>

class Edificio;
struct Construccion;

namespace TFunBas {
void UPorDefectoZona(Edificio& edificio); // default psi and fRsi
// As if somebody chose it for the building: 1 continuous insulation, 2 pillars and window frames, 3
// pillars, 4 window frames; 0 nothing. A pillar or frame that is better already stays.
void MejorarPuentesTermicos(Construccion& c, const std::string& zona, int mejora);
// psi and fRsi of the seven junctions in turn; unchanged for an unknown climate zone.
void ObtenerPuentesTermicosLider(const std::string& zona, std::array<float, 14>& valores);
void EstimarLongitudesPuentesTermicos(Edificio& edificio); // acts in the mode "Estimados"
float EstimarAlturaEdificio(const Edificio& edificio);     // m
} // namespace TFunBas
