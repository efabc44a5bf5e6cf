// Help on openings: what a group is, fixed and movable shading. And on the outdoor air of dwellings.
#include "dibujo.h"
#include "pagina.h"
#include "plataforma/numero.h"

#include <cmath>
#include <numbers>

using namespace Estilo;
using namespace Pagina;

namespace {

constexpr Color Fachada = 0xF0E2D3, Vidrio = 0xB9DCF0, Lama = Gris;

void VentanaDeFrente(Lienzo& l, double x, double y, double w, double h, Color marca) {
  l.Caja(x, y, w, h, Vidrio);
  l.Marco(x, y, w, h, marca, 5);
  // A middle post, unless the window is narrower than half its height. The three sizes used in
  // Grupo all get one.
  if (w > h / 2) l.Trazo({{x + w / 2, y}, {x + w / 2, y + h}}, marca, 3);
}

void Grupo(Lienzo& l) {
  Encabezar(
      l, "¿Qué es un grupo de huecos?",
      "Huecos iguales que están en una misma vertical: se definen una vez y se cuentan por orientación.");
  // Four floors of 110, so the front goes from 120 to 560. The windows, the ground line and the
  // dimension s are placed from these figures.
  constexpr double izquierda = 60, arriba = 120, planta = 110, ancho = 460;
  l.Caja(izquierda, arriba, ancho, 4 * planta, Fachada);
  for (int p = 0; p <= 4; ++p)
    l.Trazo({{izquierda, arriba + p * planta}, {izquierda + ancho, arriba + p * planta}}, Raya, 2);
  l.Trazo({{20, arriba + 4 * planta}, {560, arriba + 4 * planta}}, Tierra, 4);
  for (int p = 0; p < 4; ++p) {
    const double y = arriba + p * planta;
    VentanaDeFrente(l, izquierda + 40, y + 26, 90, 58, Acento);
    VentanaDeFrente(l, izquierda + 190, y + 18, 80, 88, Calor);
    VentanaDeFrente(l, izquierda + 340, y + 30, 36, 40, Verde);
  }
  // Halfway up the top floor, 120 + 55 = 175. The two arrows run between 175 and 285 in opposite
  // directions, and together they make one dimension line with a head at each end.
  const double centro = arriba + 55;
  for (const auto& [desde, hasta] : {std::pair(centro, centro + planta), {centro + planta, centro}})
    l.Flecha({izquierda - 14, desde}, {izquierda - 14, hasta}, Tinta, 2);
  l.Texto(izquierda - 22, centro + planta / 2 + 5, "s", {18, Tinta, true, Lado::Derecha});

  // The colours link this legend to the windows on the front, so they must stay the same as in the
  // calls to VentanaDeFrente.
  const struct {
    Color color;
    const char *titulo, *texto;
  } grupos[] = {{Acento, "Grupo 1", "Cuatro ventanas de salón, de 1,8 × 1,2 m."},
                {Calor, "Grupo 2", "Cuatro balconeras, de 1,6 × 2,1 m."},
                {Verde, "Grupo 3", "Cuatro ventanas de baño, de 0,6 × 0,8 m."}};
  double y = 150;
  for (const auto& g : grupos) {
    l.Marco(600, y - 18, 24, 24, g.color, 5);
    l.Texto(640, y, g.titulo, {16, Tinta, true});
    // Each entry starts where the paragraph of the one before ends, so a text that takes more
    // lines pushes down the rest.
    y = l.Parrafo(640, y + 22, 300, g.texto) + 22;
  }
  Rotular(l, 600, y + 14, "Cambia de grupo lo que cambie en");
  y = Lista(l, 600, y + 42, 340,
            {"las medidas, el retranqueo o el alero;", "el vidrio, el marco o la permeabilidad;",
             "la persiana, el toldo u otra protección;", "las sombras de enfrente, si las hay."});
  l.Parrafo(
      600, y + 14, 340,
      "s: distancia entre centros de ventanas. Solo hace falta si algo les da sombra; suele ser la altura "
      "entre forjados.",
      {Cuerpo, Gris});
}

// Seen from the side, or from above: the wall, its normal, the slats at their angle.
void Lamas(Lienzo& l, double x, double y, int grados, bool verticales) {
  constexpr double largo = 30, radian = std::numbers::pi / 180;
  const double a = grados * radian;
  // From above, with outdoors at the top. A slat starts at its foot near the wall, and a positive
  // angle turns it clockwise from the perpendicular: at 30 its tip is 15 to the right and 26 up;
  // at 0 it points straight out.
  if (verticales) {
    l.Caja(x, y + 66, 110, 16, Fachada);
    l.Caja(x + 20, y + 70, 70, 8, Vidrio);
    for (int i = 0; i < 4; ++i) {
      const Punto pie{x + 13 + i * 28, y + 52};
      l.Trazo({pie, {pie.x + largo * std::sin(a), pie.y - largo * std::cos(a)}}, Lama, 5);
    }
    // The sign is written apart to use the typographic minus: −60 gives "−" and then the absolute
    // value, 60.
    l.Texto(x + 55, y + 106, (grados < 0 ? "−" : "") + std::to_string(std::abs(grados)) + "º",
            {16, Tinta, true, Lado::Centro});
  } else {
    // From the side, with outdoors on the left. Heights grow downwards, so adding the sine lowers
    // the tip: at 60 it is 15 out and 26 down.
    l.Caja(x + 76, y - 16, 18, 132, Fachada);
    l.Caja(x + 81, y + 6, 8, 88, Vidrio);
    for (int i = 0; i < 4; ++i) {
      const Punto pie{x + 62, y + i * 30.0};
      l.Trazo({pie, {pie.x - largo * std::cos(a), pie.y + largo * std::sin(a)}}, Lama, 5);
    }
    l.Texto(x + 60, y + 142, std::to_string(grados) + "º", {16, Tinta, true, Lado::Centro});
  }
}

void SombrasFijas(Lienzo& l) {
  Encabezar(l, "Sombras de elementos fijos",
            "Lamas que no se mueven, separadas como mucho lo que miden de ancho.");
  Rotular(l, Margen, 124, "Horizontales, vistas de lado");
  for (int i = 0; i < 3; ++i) Lamas(l, 150 + i * 190, 168, i * 30, false);
  PintarSimbolos(l, {{"sol", 76, 176, 1.2}});
  l.Parrafo(750, 168, 200, "0º: perpendiculares a la fachada. Cuanto más caen hacia fuera, más sombra dan.");
  Rotular(l, Margen, 366, "Verticales, vistas desde arriba");
  constexpr int angulos[] = {-60, -45, -30, 0, 30, 45, 60};
  // A drawing is 110 wide and they stand 132 apart, which leaves 22 between neighbours.
  for (int i = 0; i < 7; ++i) Lamas(l, Margen + 6 + i * 132, 400, angulos[i], true);
  l.Parrafo(Margen, 546, 916,
            "El ángulo se mide desde la perpendicular a la fachada y es positivo en el sentido de las agujas "
            "del reloj. "
            "Un alero o un retranqueo no se eligen aquí: se dan con sus medidas.",
            {Cuerpo, Gris});
}

// clase is the position in the clases list of SombrasMoviles, so the two must keep the same order.
// The wall runs from x + 60 to x + 80: what is drawn to its left is outdoors, to its right
// indoors.
void Protector(Lienzo& l, double x, double y, int clase) { // section of a window, outdoors on the left
  l.Caja(x + 60, y, 20, 26, Fachada);
  l.Caja(x + 60, y + 114, 20, 26, Fachada);
  for (double v : {66.0, 72.0}) l.Caja(x + v, y + 26, 3, 88, Vidrio);
  // Nine slats 9.8 apart cover the glass from top to bottom: the last one ends at 26 + 78.4 + 8.6
  // = 113, and the opening at 114.
  if (clase == 0)
    for (int i = 0; i < 9; ++i) l.Poligono(Redondeada(x + 44, y + 26 + i * 9.8, 7, 8.6, 3), Tierra);
  if (clase == 1) l.Trazo({{x + 58, y + 22}, {x + 8, y + 78}}, Calor, 5);
  if (clase == 2)
    for (int i = 0; i < 9; ++i) l.Trazo({{x + 88, y + 34 + i * 9.8}, {x + 98, y + 28 + i * 9.8}}, Gris, 2.5);
  // i % 2 * 5 is 0 or 5, so each piece starts where the one before ended and the curtain comes out
  // as one zigzag.
  if (clase == 3)
    for (int i = 0; i < 4; ++i)
      l.Trazo({{x + 90 + i % 2 * 5, y + 24 + i * 23}, {x + 95 - i % 2 * 5, y + 47 + i * 23}}, Agua, 4);
  if (clase == 4) l.Caja(x + 38, y + 22, 10, 96, 0x7E5A3C);
}

void SombrasMoviles(Lienzo& l, const std::string& fuentes) {
  Encabezar(l, "Sombras de elementos móviles",
            "Parte del sol que llega adentro a través de un vidrio doble con la protección desplegada.");
  const Tabla t(fuentes + "/Accesorios.csv");
  // Rows are taken by position: 0 to 2 for the first class and so on to row 12, thirteen in all. A
  // row inserted in Accesorios.csv shifts these numbers, and a missing one makes Celda throw.
  // Within a class the rows follow the order of tonos.
  const struct {
    const char* nombre;
    int primera, cuantas; // rows
  } clases[] = {{"Persiana exterior", 0, 3},
                {"Toldo exterior", 3, 3},
                {"Veneciana interior", 6, 3},
                {"Cortina interior", 9, 3},
                {"Contraventana", 12, 1}};
  constexpr const char* tonos[] = {"blanca", "pastel", "oscura"};
  constexpr double paso = 186, base = 500, altura = 240;
  for (int c = 0; c < 5; ++c) {
    const double x = Margen + c * paso;
    l.Texto(x + 76, 118, clases[c].nombre, {15, Tinta, true, Lado::Centro});
    Protector(l, x + 14, 134, c);
    for (int i = 0; i < clases[c].cuantas; ++i) {
      const float g = LeerReal(t.Celda(std::size_t(clases[c].primera + i), "g_doble"));
      // The bar is g times 240 high: 0.25 gives 60 and the label 25 %. Three bars stand at 0, 54
      // and 108; a lone one takes the middle place, centred at 76 under the class name.
      const double h = g * altura, bx = x + (clases[c].cuantas == 1 ? 54 : i * 54);
      // The pale bar behind reaches 75 % and gives the eye a common height to compare with.
      l.Caja(bx, base - altura * 0.75, 44, altura * 0.75, Papel);
      l.Caja(bx, base - h, 44, h, Sol);
      l.Texto(bx + 22, base - h - 6, std::to_string(std::lround(g * 100)) + " %",
              {Cuerpo, Tinta, true, Lado::Centro});
      if (clases[c].cuantas > 1) l.Texto(bx + 22, base + 18, tonos[i], {Nota, Gris, false, Lado::Centro});
    }
  }
  l.Trazo({{Margen, base}, {Ancho - Margen, base}}, Raya, 2);
  l.Parrafo(
      Margen, 556, 916,
      "Por fuera protegen mucho más que por dentro, y en colores claros más que en oscuros. Cuándo se "
      "despliegan se elige en «Control elementos moviles»; en el control solar de julio lo están siempre.",
      {Cuerpo, Gris});
}

void Renovaciones(Lienzo& l) {
  Encabezar(l, "¿Cuánto aire exterior necesita una vivienda?",
            "Caudales mínimos del CTE-HS3, tabla 2.1, en litros por segundo.");
  const double y =
      PintarTabla(l, Margen, 104, {300, 150, 150, 150, 166},
                  {{"Dormitorios", "Primer dormitorio", "Los demás", "Cada salón", "Cada baño o cocina"},
                   {"0 o 1", "8", "–", "6", "6, y 12 en total"},
                   {"2", "8", "4", "8", "7, y 24 en total"},
                   {"3 o más", "8", "4", "10", "8, y 33 en total"}},
                  {32, 14, Acento});
  Rotular(l, Margen, y + 44, "Un ejemplo: casa de 406 m³ con tres dormitorios, un salón, dos baños y cocina");

  // The air comes in at the dry rooms and leaves at the wet ones.
  const double arriba = y + 76;
  // Places are offsets from Margen. Dry rooms end at 420 and wet ones start at 440, so the gap
  // parts the two groups.
  const struct {
    double x, w;
    const char *nombre, *caudal;
    bool humedo;
  } salas[] = {{0, 100, "Dormitorio", "8", false},   {100, 100, "Dormitorio", "4", false},
               {200, 100, "Dormitorio", "4", false}, {300, 120, "Salón", "10", false},
               {440, 80, "Baño", "8", true},         {520, 80, "Baño", "8", true},
               {600, 90, "Cocina", "8", true}};
  for (const auto& s : salas) {
    const double x = Margen + s.x;
    const Color color = s.humedo ? Agua : Acento;
    l.Caja(x, arriba + 50, s.w, 110, s.humedo ? 0xECE6F5 : AcentoClaro);
    l.Marco(x, arriba + 50, s.w, 110, Gris, 3);
    l.Texto(x + s.w / 2, arriba + 100, s.nombre, {Cuerpo, Tinta, false, Lado::Centro});
    l.Texto(x + s.w / 2, arriba + 130, std::string(s.caudal) + " l/s", {16, color, true, Lado::Centro});
    const double medio = x + s.w / 2;
    // Upwards out of a wet room, downwards into a dry one.
    if (s.humedo)
      l.Flecha({medio, arriba + 44}, {medio, arriba + 8}, color, 4);
    else
      l.Flecha({medio, arriba + 8}, {medio, arriba + 44}, color, 4);
  }
  // The sums are written by hand from salas: 8 + 4 + 4 + 10 = 26 and 3 × 8 = 24. With three
  // bedrooms the wet rooms need at least 33, the largest of the three, and the account on the
  // right goes on from it. A change in salas has to be carried to these texts.
  l.Texto(Margen, arriba + 190, "Espacios secos: 26 l/s", {16, Acento, true});
  l.Texto(Margen + 440, arriba + 190, "Espacios húmedos: 24 l/s, mínimo 33", {16, Agua, true});
  Rotular(l, 760, arriba + 20, "La cuenta");
  Lista(
      l, 760, arriba + 48, 190,
      {"Vale el mayor: 33 l/s.", "33 × 3,6 = 119 m³ cada hora.", "119 / 406 = 0,29 renovaciones por hora."});
  l.Parrafo(Margen, arriba + 232, 916,
            "En un bloque se suman las viviendas de todos los tipos y se divide por el volumen total.",
            {Cuerpo, Gris});
}

} // namespace

// Persianas.bmp alone needs the source tables; its painter keeps a copy of the path for when it is
// run.
Dibujos DibujosAyudaHuecos(const std::string& fuentes) {
  return {{"Concepto de grupo.bmp", Ancho, Alto, Grupo},
          {"Toldos.bmp", Ancho, Alto, SombrasFijas},
          {"Persianas.bmp", Ancho, Alto, [=](Lienzo& l) { SombrasMoviles(l, fuentes); }},
          {"Renovaciones_hora.bmp", Ancho, Alto, Renovaciones}};
}
