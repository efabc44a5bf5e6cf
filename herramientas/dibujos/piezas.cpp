/*
 * Draws scheme tiles from a list of names and supplies the small shapes that pieces share.
 * PintarPiezas splits the list at blanks and looks each name up in the two maps; a name in neither
 * goes to PintarLinea, which splits it into a line and a sign for its extent. Nothing is kept
 * between calls: what covers what follows from the order of the names.
 */
#include "piezas.h"

#include <algorithm>
#include <sstream>
#include <stdexcept>

using namespace Estilo;
using namespace Esquema;

Color Claro(Color color) { return Mezclar(color, Blanco, 0.5); }

void Tubo(Lienzo& l, const Puntos& puntos, Color color, double grosor) {
  // The white stroke shows 1.5 on each side, which cuts a gap in any pipe crossed and makes this
  // one seem to lie above.
  l.Trazo(puntos, Blanco, grosor + 3);
  l.Trazo(puntos, color, grosor);
}

// (dx, dy) must have length 1. At (50, 84) with (1, 0) the tip is (56, 84) and the base corners
// are (46, 89) and (46, 79).
void Punta(Lienzo& l, double x, double y, double dx, double dy, Color color) {
  l.Poligono({{x + dx * 6, y + dy * 6},
              {x - dx * 4 - dy * 5, y - dy * 4 + dx * 5},
              {x - dx * 4 + dy * 5, y - dy * 4 - dx * 5}},
             color);
}

void Mueble(Lienzo& l, double x, double y, double w, double h, Color color, double radio) {
  Puntos contorno = Redondeada(x, y, w, h, radio);
  l.Poligono(contorno, color);
  // Trazo gets the first point again at the end, to close the outline.
  contorno.push_back(contorno.front());
  l.Trazo(contorno, Tinta);
}

void Helice(Lienzo& l, double x, double y, double r) {
  l.Disco(x, y, r, Blanco);
  for (int i = 0; i < 3; ++i) {
    // Blades start at 30, 150 and 270 degrees and span 50 each; the centre added below turns each
    // arc into a sector.
    const double a = i * 120 + 30;
    Puntos pala = Arco(x, y, r * 0.85, a, a + 50);
    pala.push_back({x, y});
    l.Poligono(pala, Gris);
  }
  l.Aro(x, y, r, Tinta, 1.6);
  l.Disco(x, y, r * 0.18, Tinta);
}

void Gota(Lienzo& l, double x, double y, double s, Color color) {
  Puntos p = Arco(x, y + 3 * s, 5 * s, 200, 340);
  p.push_back({x, y - 9 * s});
  l.Poligono(p, color);
}

void Bomba(Lienzo& l, double x, double y, double dx, double dy) {
  l.Disco(x, y, 7, Blanco);
  l.Poligono({{x + dx * 5, y + dy * 5},
              {x - dx * 3 - dy * 5, y - dy * 3 + dx * 5},
              {x - dx * 3 + dy * 5, y - dy * 3 - dx * 5}},
             Tinta);
  l.Aro(x, y, 7, Tinta, 1.5);
}

namespace {

// A circuit: feed and return between two places; a reversible one shows both colours.
void Par(Lienzo& l, double x0, double x1, Color ida, Color vuelta, bool reversible = false) {
  Tubo(l, {{x0, Ida}, {x1, Ida}}, ida);
  Tubo(l, {{x0, Vuelta}, {x1, Vuelta}}, vuelta);
  if (reversible)
    for (double x = x0 + 8; x < x1; x += 20) {
      // Dashes of 8 every 20; min cuts the last one at the end of the pipe, as from 88 to 90 when
      // x1 is 90.
      l.Trazo({{x, Ida}, {std::min(x + 8, x1), Ida}}, Frio, 3);
      l.Trazo({{x, Vuelta}, {std::min(x + 8, x1), Vuelta}}, Claro(Frio), 3);
    }
  // Pipes from the left edge carry their arrow near the start: 39.6 for 0 to 180, but 136.8 for 72
  // to 180.
  const double medio = x0 + (x1 - x0) * (x0 ? 0.6 : 0.22);
  Punta(l, medio, Ida, 1, 0, ida);
  Punta(l, medio - 8, Vuelta, -1, 0, vuelta);
}

// Lines by name; the last letter says which part of the tile they cross: "=" all of it, ">" from the unit to
// the right edge, "<" from the left edge to the unit, "-" from the tank to the right edge.
bool PintarLinea(Lienzo& l, const std::string& pieza) {
  // The name must not be empty, which reading with >> ensures: "calor>" gives "calor" from 72 to
  // 180.
  const std::string linea = pieza.substr(0, pieza.size() - 1);
  double x0 = 0, x1 = Esquema::Ancho;
  switch (pieza.back()) {
  case '=':
    break;
  case '>':
    x0 = 72;
    break;
  case '<':
    x1 = 90;
    break;
  case '-':
    x0 = 120;
    break;
  default:
    return false;
  }
  const double medio = x0 + (x1 - x0) * (x0 ? 0.6 : 0.22);
  if (linea == "acs") {
    Tubo(l, {{x0, Acs}, {x1, Acs}}, Agua);
    Punta(l, medio, Acs, 1, 0, Agua);
  } else if (linea == "ret") {
    Tubo(l, {{x0, Recir}, {x1, Recir}}, Claro(Agua));
    Punta(l, medio - 8, Recir, -1, 0, Claro(Agua));
  } else if (linea == "sol") {
    Tubo(l, {{x0, Sol1}, {x1, Sol1}}, Solar);
    Punta(l, medio, Sol1, -1, 0, Solar);
  } else if (linea == "rec") {
    Tubo(l, {{x0, Sol1}, {x1, Sol1}}, Solar);
    Tubo(l, {{x0, Sol2}, {x1, Sol2}}, Claro(Solar));
    Punta(l, medio, Sol1, -1, 0, Solar);
    Punta(l, medio - 8, Sol2, 1, 0, Claro(Solar));
  } else if (linea == "calor") {
    Par(l, x0, x1, Calor, Claro(Calor));
  } else if (linea == "frio") {
    Par(l, x0, x1, Frio, Claro(Frio));
  } else if (linea == "rever") {
    Par(l, x0, x1, Calor, Claro(Calor), true);
  } else if (linea == "gas") {
    Par(l, x0, x1, Gas, Claro(Gas));
  } else if (linea == "multigas") {
    Par(l, x0, x1, Gas, Claro(Gas));
    Tubo(l, {{x0, 40}, {x1, 40}}, Gas);
    Tubo(l, {{x0, 58}, {x1, 58}}, Claro(Gas));
    Punta(l, medio, 40, 1, 0, Gas);
  } else {
    return false;
  }
  return true;
}

} // namespace

void PintarPiezas(Lienzo& l, const std::string& lista) {
  std::istringstream entrada(lista);
  for (std::string nombre; entrada >> nombre;) {
    bool pintada = false;
    // Both maps are searched to the end, so a name present in both is drawn twice, and neither
    // falls through to the pipes.
    for (const Piezas* piezas : {&PiezasProduccion(), &PiezasConsumo()})
      if (const auto pieza = piezas->find(nombre); pieza != piezas->end()) {
        pieza->second(l);
        pintada = true;
      }
    if (!pintada && !PintarLinea(l, nombre)) throw std::runtime_error("pieza desconocida: " + nombre);
  }
}
