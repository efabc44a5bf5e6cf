#pragma once
// What the choices of a window group mean: glass, frame, joints, shutter box.
#include "Edificio/Huecos.h"
#include <optional>
#include <string>
#include <vector>

// The values that a group has when the user adds it as the nth one.
void IniciarGrupoHuecos(DatosHuecos& grupo, int n, const std::string& zonaClimatica);

struct Vidrio {
  float u, g; // W/(m²·K); solar factor, 0 to 1
};
// Codes of a glazing family in the order of projects, which store positions. None for "Otros".
std::vector<std::string> CodigosVidrio(int familia);
// Nothing for a code that the family lacks.
std::optional<Vidrio> CatalogoVidrios(int familia, const std::string& codigo, bool lucernario);

// Each brings along what follows from its choice; what is typed or unknown stays.
void AplicarCristal(DatosHuecos& grupo);
void AplicarMarco(DatosHuecos& grupo); // its joints too: they leak as the frame lets them
void AplicarTipoJunta(DatosHuecos& grupo);
void AjustarCajaPersiana(DatosHuecos& grupo);
void AplicarFugaCaja(DatosHuecos& grupo);

float AreaGrupo(const Huecos& grupo); // m2 of all its openings; horizontal ones count in skylights alone

// Solar factor of the opening without shades nor setback.
float FactorSolarHueco(const DatosHuecos& grupo);
