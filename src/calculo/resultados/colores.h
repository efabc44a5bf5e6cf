#pragma once
// One colour for each service and each letter, in every chart, table and panel.
#include "calculo/BaseCalculo.h"
#include "plataforma/color.h"

// Each lighter than the next, so that a beamer, grey paper and the colour-blind tell them apart.
inline constexpr PorServicio<TColor> COLOR_SERVICIO = {ColorRGB(110, 175, 240), ColorRGB(225, 100, 10),
                                                       ColorRGB(185, 230, 150), ColorRGB(150, 35, 60),
                                                       ColorRGB(25, 45, 95)};

// Those of the certificate.
inline constexpr TColor COLOR_LETRA[] = {
    ColorRGB(0, 166, 81),   ColorRGB(76, 184, 72),  ColorRGB(191, 215, 48), ColorRGB(255, 242, 0),
    ColorRGB(253, 185, 19), ColorRGB(243, 112, 33), ColorRGB(237, 28, 36)};

inline TColor ColorLetra(const std::string& letra) { // white: not rated
  return letra.size() == 1 && letra[0] >= 'A' && letra[0] <= 'G' ? COLOR_LETRA[letra[0] - 'A'] : clWhite;
}
