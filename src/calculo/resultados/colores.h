#pragma once
// One colour for each service and each letter, in every chart, table and panel.
#include "calculo/BaseCalculo.h"
#include "plataforma/color.h"

// By ServicioEnergia.
inline constexpr TColor COLOR_SERVICIO[] = {ColorRGB(128, 128, 255), ColorRGB(255, 128, 0),
                                            ColorRGB(128, 255, 128), clRed, clBlue};

inline constexpr TColor COLOR_LETRA[] = {clLime,   ColorRGB(77, 255, 0),  ColorRGB(178, 255, 0),
                                         clYellow, ColorRGB(255, 178, 0), ColorRGB(255, 76, 0),
                                         clRed};

inline TColor ColorLetra(const std::string& letra) { // white: not rated
  return letra.size() == 1 && letra[0] >= 'A' && letra[0] <= 'G' ? COLOR_LETRA[letra[0] - 'A'] : clWhite;
}
