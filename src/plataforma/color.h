// Colours as the windows name them: blue, green, red from the high byte to the low one (red = 255).
#pragma once
#include <cstdint>

using TColor = std::int32_t;

constexpr TColor ColorRGB(int rojo, int verde, int azul) { return rojo | verde << 8 | azul << 16; }

// Those with a name tell things apart: the drawing takes calmer neighbours. Numbers are drawn as they are.
constexpr TColor Nombrado(int rojo, int verde, int azul) { return 0x02000000 | ColorRGB(rojo, verde, azul); }
constexpr TColor clBlack = Nombrado(0, 0, 0);
constexpr TColor clMaroon = Nombrado(128, 0, 0);
constexpr TColor clGreen = Nombrado(0, 128, 0);
constexpr TColor clGray = Nombrado(128, 128, 128);
constexpr TColor clSilver = Nombrado(192, 192, 192);
constexpr TColor clRed = Nombrado(255, 0, 0);
constexpr TColor clLime = Nombrado(0, 255, 0);
constexpr TColor clYellow = Nombrado(255, 255, 0);
constexpr TColor clBlue = Nombrado(0, 0, 255);
constexpr TColor clFuchsia = Nombrado(255, 0, 255);
constexpr TColor clAqua = Nombrado(0, 255, 255);
constexpr TColor clWhite = Nombrado(255, 255, 255);

// Colours that the drawing chooses: those of the look, and the next one of a chart's palette.
constexpr TColor clBtnFace = static_cast<TColor>(0x8000000Fu);
constexpr TColor clAutomatico = 0x20000000;

constexpr int Rojo(TColor c) { return c & 255; }
constexpr int Verde(TColor c) { return c >> 8 & 255; }
constexpr int Azul(TColor c) { return c >> 16 & 255; }
