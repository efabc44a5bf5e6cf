#pragma once
// One colour for each service and each letter, in every chart, table and panel.
#include "calculo/BaseCalculo.h"
#include "plataforma/color.h"

// By ServicioEnergia.
inline constexpr TColor COLOR_SERVICIO[] = {ColorRGB(128, 128, 255), ColorRGB(255, 128, 0),
                                            ColorRGB(128, 255, 128), clRed, clBlue};

// Not the named ones at the ends: the display softens those, and the scale would break.
inline constexpr TColor COLOR_LETRA[] = {ColorRGB(0, 254, 0),   ColorRGB(77, 255, 0),  ColorRGB(178, 255, 0),
                                         ColorRGB(254, 254, 0), ColorRGB(255, 178, 0), ColorRGB(255, 76, 0),
                                         ColorRGB(254, 0, 0)};

inline TColor ColorLetra(const std::string& letra) { // white: not rated
  return letra.size() == 1 && letra[0] >= 'A' && letra[0] <= 'G' ? COLOR_LETRA[letra[0] - 'A'] : clWhite;
}
