#pragma once
// Values that follow from the kind of an element: composition groups with their surface coefficients, air
// permeability of windows.
#include "Edificio/Huecos.h"
#include <string>

// Group of a composition slot by its code, "Muros_exterior-interior" and so on; "" for an unknown code.
std::string GrupoDeRanura(const std::string& codigo);

// lado "he" outside, "hi" inside; W/(m²·K), 9999 against the ground. 0 for an unknown group.
float CoeficienteSuperficialPorDefecto(const std::string& lado, const std::string& grupo);

// By joint and frame, m³/(h·m²) at 100 Pa; 0 for a joint whose permeability is typed.
float PermeabilidadHueco(const DatosHuecos& grupo);
