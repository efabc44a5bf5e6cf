// The energy scale of certificates and results, and the small pictures that certificates are filled with.
#include "calculo/resultados/colores.h"
#include "dibujo.h"
#include "simbolos.h"

using namespace Estilo;

namespace {

// The scale and its arrows have one height: side by side, an arrow points at its letter.
constexpr int AltoEscala = 150, AnchoEscala = 150, AnchoFlecha = 60;
constexpr double Arriba = 5, AltoLetra = 17, Paso = AltoLetra * 1.18;

void Escala(Lienzo& l) { PintarEscala(l, 4, Arriba, 62, AltoLetra); }

void Flecha(Lienzo& l, int letra) {
  const double y = Arriba + letra * Paso, medio = y + AltoLetra / 2;
  l.Poligono({{4, medio}, {16, y - 1}, {56, y - 1}, {56, y + AltoLetra + 1}, {16, y + AltoLetra + 1}},
             Clase(letra));
  l.Texto(35, y + AltoLetra * 0.82, std::string(1, char('A' + letra)),
          {15, letra < 6 ? Tinta : Blanco, true, Lado::Centro});
}

// Background of the results: a tall scale with room for the bounds at its right.
void Calificacion(Lienzo& l, int letras) { PintarEscala(l, 6, 8, 100, 36, letras); }

void Casilla(Lienzo& l, bool marcada) {
  l.Marco(2, 2, 14, 14, Tinta, 1.5);
  if (marcada) l.Trazo({{5, 9}, {8, 13}, {14, 4}}, Tinta, 2.4);
}

} // namespace

Color Clase(int letra) {
  const TColor c = COLOR_LETRA[letra];
  return ::Rojo(c) << 16 | ::Verde(c) << 8 | ::Azul(c);
}

Dibujos DibujosEscala() {
  Dibujos dibujos = {{"escala.bmp", AnchoEscala, AltoEscala, Escala},
                     {"calificacionN.bmp", 260, 310, [](Lienzo& l) { Calificacion(l, 5); }},
                     {"calificacionE.bmp", 260, 310, [](Lienzo& l) { Calificacion(l, 7); }},
                     {"marcado.bmp", 18, 18, [](Lienzo& l) { Casilla(l, true); }},
                     {"blanco.bmp", 18, 18, [](Lienzo& l) { Casilla(l, false); }},
                     {"blancolimpio.bmp", 241, 249, [](Lienzo&) {}}};
  for (int i = 0; i < 7; ++i)
    dibujos.push_back({std::string("flecha") + char('A' + i) + ".bmp", AnchoFlecha, AltoEscala,
                       [i](Lienzo& l) { Flecha(l, i); }});
  return dibujos;
}
