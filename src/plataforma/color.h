// Colours as the windows name them: blue, green, red from the high byte to the low one (red = 255).
#pragma once
#include <cstdint>

using TColor = std::int32_t;

constexpr TColor ColorRGB(int rojo, int verde, int azul) { return rojo | verde << 8 | azul << 16; }

constexpr TColor clBlack = ColorRGB(0, 0, 0);
constexpr TColor clMaroon = ColorRGB(128, 0, 0);
constexpr TColor clGreen = ColorRGB(0, 128, 0);
constexpr TColor clGray = ColorRGB(128, 128, 128);
constexpr TColor clSilver = ColorRGB(192, 192, 192);
constexpr TColor clRed = ColorRGB(255, 0, 0);
constexpr TColor clLime = ColorRGB(0, 255, 0);
constexpr TColor clYellow = ColorRGB(255, 255, 0);
constexpr TColor clBlue = ColorRGB(0, 0, 255);
constexpr TColor clFuchsia = ColorRGB(255, 0, 255);
constexpr TColor clAqua = ColorRGB(0, 255, 255);
constexpr TColor clWhite = ColorRGB(255, 255, 255);

// Colours that the drawing chooses: those of the look, and the next one of a chart's palette.
constexpr TColor clScrollBar = static_cast<TColor>(0x80000000u);
constexpr TColor clMenu = static_cast<TColor>(0x80000004u);
constexpr TColor clWindow = static_cast<TColor>(0x80000005u);
constexpr TColor clBtnFace = static_cast<TColor>(0x8000000Fu);
constexpr TColor clGrayText = static_cast<TColor>(0x80000011u);
constexpr TColor clAutomatico = 0x20000000;

constexpr int Rojo(TColor c) { return c & 255; }
constexpr int Verde(TColor c) { return c >> 8 & 255; }
constexpr int Azul(TColor c) { return c >> 16 & 255; }
