// Pieces of the equipment schemes. A scheme is a list of pieces on one tile; pipes leave a tile at the
// heights at which they enter the next, so that tiles set side by side make one drawing.
#pragma once
#include "lienzo.h"

#include <functional>
#include <map>

namespace Esquema {
constexpr int Ancho = 180, Alto = 150; // of a tile
constexpr int AnchoTramo = 120;        // of a section of an air-handling unit
// Heights at which pipes cross the edge: hot water and its return, the heating or cooling circuit, the sun's.
constexpr double Acs = 30, Recir = 48, Ida = 84, Vuelta = 102, Sol1 = 124, Sol2 = 138;
constexpr Color Solar = 0xD08A00, Chapa = 0xE7ECF0, Gas = Estilo::Verde, Ladrillo = 0xC98A6C;
} // namespace Esquema

// Names separated by blanks, drawn in order: those of the two lists, and the pipes (see piezas.cpp).
void PintarPiezas(Lienzo& lienzo, const std::string& piezas);

using Piezas = std::map<std::string, std::function<void(Lienzo&)>>;
const Piezas& PiezasProduccion(); // generators, tanks, solar field
const Piezas& PiezasConsumo();    // emitters, air-handling units, rooms

// What several pieces are drawn with.
Color Claro(Color color);
void Tubo(Lienzo& l, const Puntos& puntos, Color color, double grosor = 3); // passes over those before it
void Punta(Lienzo& l, double x, double y, double dx, double dy, Color color);
void Mueble(Lienzo& l, double x, double y, double w, double h, Color color = Esquema::Chapa,
            double radio = 4);
void Helice(Lienzo& l, double x, double y, double r);
void Gota(Lienzo& l, double x, double y, double s, Color color);
void Bomba(Lienzo& l, double x, double y, double dx, double dy);
