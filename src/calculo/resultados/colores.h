#pragma once
// One colour for each service and each letter, in every chart, table and panel.
#include "calculo/BaseCalculo.h"
#include "plataforma/color.h"

// By ServicioEnergia.
inline constexpr TColor COLOR_SERVICIO[] = {ColorRGB(128, 128, 255), ColorRGB(255, 128, 0),
                                            ColorRGB(128, 255, 128), clRed, clBlue};

// Those of the certificate.
inline constexpr TColor COLOR_LETRA[] = {
    ColorRGB(0, 166, 81),   ColorRGB(76, 184, 72),  ColorRGB(191, 215, 48), ColorRGB(255, 242, 0),
    ColorRGB(253, 185, 19), ColorRGB(243, 112, 33), ColorRGB(237, 28, 36)};

inline TColor ColorLetra(const std::string& letra) { // white: not rated
  return letra.size() == 1 && letra[0] >= 'A' && letra[0] <= 'G' ? COLOR_LETRA[letra[0] - 'A'] : clWhite;
}
