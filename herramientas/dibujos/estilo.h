// One palette, one line width and one lettering for all pictures.
#pragma once
#include <cstdint>

using Color = std::uint32_t; // 0xRRGGBB

namespace Estilo {
constexpr double Linea = 2;
constexpr double Cuerpo = 14, Titulo = 24, Nota = 12;

constexpr Color Blanco = 0xFFFFFF, Papel = 0xF3F6F9, Raya = 0xC9D2DB, Gris = 0x66737F, Tinta = 0x22303D;
constexpr Color Acento = 0x1F6FB2, AcentoClaro = 0xDCEAF6;
constexpr Color Calor = 0xD4532F, Frio = 0x2C8CCB, Agua = 0x7A5BB0, Sol = 0xF0B429, Verde = 0x3F9150,
                Tierra = 0x9B7653;
} // namespace Estilo
