/*
 * Draws small named pictures, tables and a scale of lettered arrows on a Lienzo. PintarSimbolos
 * looks a name up in a map of drawing functions, moves the canvas frame to the symbol's place and
 * scale, and lets the function draw in its own coordinates. PintarTabla hands its "si" and "no"
 * cells to PintarSimbolos and draws the rest itself, so it counts on the frame being back at the
 * origin after that call.
 */
#include "simbolos.h"

#include <map>
#include <stdexcept>

using namespace Estilo;

namespace {

// Section of a house, 300 x 230; the floor at y = 200.
void Casa(Lienzo& l) {
  l.Caja(0, 200, 300, 30, 0xE6D8C3);
  for (double x = 6; x < 300; x += 14) l.Trazo({{x, 224}, {x + 10, 210}}, Tierra, 1.2);
  l.Poligono({{40, 95}, {150, 25}, {260, 95}, {260, 200}, {40, 200}}, Papel);
  l.Poligono({{28, 100}, {150, 22}, {272, 100}, {266, 110}, {150, 36}, {34, 110}}, 0xB8654A);
  l.Caja(40, 100, 12, 100, 0xC98A6C);
  l.Caja(248, 100, 12, 100, 0xC98A6C);
  l.Caja(40, 193, 220, 9, 0x9AA5AF);
  l.Caja(248, 125, 12, 42, 0xA9D5E0);
  l.Caja(40, 145, 12, 48, 0x7E5A3C);
  l.Trazo({{28, 100}, {150, 22}, {272, 100}}, Tinta);
  l.Trazo({{40, 104}, {40, 202}, {260, 202}, {260, 104}}, Tinta);
  l.Trazo({{248, 125}, {260, 125}}, Tinta);
  l.Trazo({{248, 167}, {260, 167}}, Tinta);
}

void Sol(Lienzo& l) { // centred, radius 30
  for (int i = 0; i < 12; ++i) {
    // The arc serves as a direction: its first point, at radius 1, is stretched to 21 and 30, so
    // the ray starts clear of the disc of radius 15.
    const Puntos radio = Arco(0, 0, 1, i * 30, i * 30 + 1);
    l.Trazo({{radio[0].x * 21, radio[0].y * 21}, {radio[0].x * 30, radio[0].y * 30}}, Estilo::Sol, 2.5);
  }
  l.Disco(0, 0, 15, Estilo::Sol);
}

void Radiador(Lienzo& l) { // 44 x 32
  for (int i = 0; i < 5; ++i) l.Caja(i * 9, 0, 7, 32, Calor);
  l.Trazo({{-3, 26}, {46, 26}}, Calor);
}

void Deposito(Lienzo& l) { // 30 x 60
  Puntos contorno = Redondeada(0, 0, 30, 60, 12);
  l.Poligono(contorno, Agua);
  for (double y : {20.0, 30.0, 40.0}) l.Trazo({{9, y}, {21, y}}, Blanco);
  contorno.push_back(contorno.front());
  l.Trazo(contorno, Tinta);
}

void Panel(Lienzo& l) { // a tilted collector, 70 x 46, lying on a roof that rises to the right
  l.Poligono({{0, 40}, {62, 0}, {67, 8}, {5, 48}}, 0x2F4F7A);
  // Each line crosses the panel parallel to its short sides: t = 0.5 runs from (31, 20) to (36,
  // 28).
  for (double t : {0.25, 0.5, 0.75}) l.Trazo({{62 * t, 40 - 40 * t}, {62 * t + 5, 48 - 40 * t}}, Blanco, 1);
  l.Trazo({{0, 40}, {62, 0}, {67, 8}, {5, 48}, {0, 40}}, Tinta, 1.5);
}

void Si(Lienzo& l) { // centred
  l.Disco(0, 0, 10, Verde);
  l.Trazo({{-4.5, 0}, {-1, 4}, {5, -4}}, Blanco, 2.4);
}

void No(Lienzo& l) { l.Trazo({{-5, 0}, {5, 0}}, Gris, 2); }

const std::map<std::string, void (*)(Lienzo&)> simbolos = {
    {"casa", Casa}, {"sol", Sol}, {"radiador", Radiador}, {"deposito", Deposito}, {"panel", Panel},
    {"si", Si},     {"no", No},
};

} // namespace

void PintarSimbolos(Lienzo& lienzo, const std::vector<Simbolo>& lista) {
  for (const Simbolo& simbolo : lista) {
    const auto sitio = simbolos.find(simbolo.nombre);
    if (sitio == simbolos.end()) throw std::runtime_error("símbolo desconocido: " + simbolo.nombre);
    lienzo.Situar(simbolo.x, simbolo.y, simbolo.escala);
    sitio->second(lienzo);
  }
  lienzo.Situar(0, 0);
}

double PintarTabla(Lienzo& l, double x, double y, const std::vector<double>& anchos,
                   const std::vector<std::vector<std::string>>& filas, const EstiloTabla& estilo) {
  double total = 0;
  for (double ancho : anchos) total += ancho;
  // y moves down with each row, so after the loop it is the bottom of the table, ready to be
  // returned; with no rows it stays as given.
  for (size_t f = 0; f < filas.size(); ++f, y += estilo.alto) {
    if (f == 0) l.Caja(x, y, total, estilo.alto, estilo.cabecera);
    if (f > 0 && f % 2 == 0) l.Caja(x, y, total, estilo.alto, Papel);
    double columna = x;
    // A row may be shorter than `anchos` but not longer, as the widths are read by cell index.
    for (size_t c = 0; c < filas[f].size(); ++c) {
      const std::string& texto = filas[f][c];
      const double base = y + estilo.alto / 2 + estilo.tamanyo * 0.36;
      if (texto == "si" || texto == "no")
        PintarSimbolos(l, {{texto, columna + anchos[c] / 2, y + estilo.alto / 2}});
      else
        l.Texto(c == 0 ? columna + 8 : columna + anchos[c] / 2, base, texto,
                {estilo.tamanyo, f == 0 ? Blanco : Tinta, f == 0, c == 0 ? Lado::Izquierda : Lado::Centro});
      columna += anchos[c];
    }
  }
  l.Trazo({{x, y}, {x + total, y}}, Raya, 1);
  return y;
}

void PintarEscala(Lienzo& l, double x, double y, double anchoA, double alto, int letras) {
  // Each body is wider than the one above by 17 % of anchoA, so the seventh is 2.02 times the
  // first. The step of 1.18 leaves a gap of 0.18 of the height.
  for (int i = 0; i < letras; ++i, y += alto * 1.18) {
    const double ancho = anchoA * (1 + 0.17 * i);
    l.Poligono(
        {{x, y}, {x + ancho, y}, {x + ancho + alto / 2, y + alto / 2}, {x + ancho, y + alto}, {x, y + alto}},
        Clase(i));
    l.Texto(x + alto * 0.35, y + alto * 0.78, std::string(1, char('A' + i)),
            {alto * 0.8, i < 6 ? Tinta : Blanco, true});
  }
}
