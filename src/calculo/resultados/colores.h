#pragma once
// One colour for each service and each letter, in every chart, table and panel.
#include "calculo/BaseCalculo.h"
#include "plataforma/color.h"

inline constexpr PorServicio<TColor> COLOR_SERVICIO = {ColorRGB(128, 128, 255), ColorRGB(255, 128, 0),
                                                       ColorRGB(128, 255, 128), ColorRGB(255, 0, 0),
                                                       ColorRGB(0, 0, 255)};

inline constexpr TColor COLOR_LETRA[] = {ColorRGB(0, 255, 0),   ColorRGB(77, 255, 0),  ColorRGB(178, 255, 0),
                                         ColorRGB(255, 255, 0), ColorRGB(255, 178, 0), ColorRGB(255, 76, 0),
                                         ColorRGB(255, 0, 0)};

inline TColor ColorLetra(const std::string& letra) { // white: not rated
  return letra.size() == 1 && letra[0] >= 'A' && letra[0] <= 'G' ? COLOR_LETRA[letra[0] - 'A'] : clWhite;
}
