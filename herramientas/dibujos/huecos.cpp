// Openings and what throws shade on them: the sketches of the openings tab, the drawing over which obstacles
// are typed in, and the orientations of the building code.
#include "dibujo.h"

#include <cmath>
#include <numbers>

using namespace Estilo;

namespace {

// Altura, Distancia and Paso each stand for one kind of measure, on the arrows of an obstacle
// drawing and in its legend, so a new hue here changes both together.
constexpr Color Muro = 0xC9D2DB, MuroClaro = 0xE3E8ED, Vidrio = 0xB9DCF0, Altura = Calor, Distancia = Acento,
                Paso = Verde;

// A measure with a head at each end, made of two opposite arrows. a and b must differ, because
// Flecha divides by the distance between them.
void Cota(Lienzo& l, Punto a, Punto b, Color color) {
  l.Flecha(a, b, color, 1.6);
  l.Flecha(b, a, color, 1.6);
}

// Cut through a window, seen from the side: outside is on the left.
void Ventana(Lienzo& l) {
  // The two pieces of wall leave the opening between y 46 and y 122, so the glass is 122 - 46 = 76
  // high.
  l.Caja(78, 0, 34, 46, Muro);
  l.Caja(78, 122, 34, 40, Muro);
  l.Caja(16, 12, 62, 10, Muro); // overhang
  l.Caja(100, 46, 6, 76, Vidrio);
  l.Marco(100, 46, 6, 76, Tinta, 1.2);
  Cota(l, {16, 6}, {78, 6}, Altura);
  l.Texto(42, 36, "vuelo", {11, Altura, false, Lado::Centro});
  // From the underside of the overhang, 12 + 10 = 22, down to the top of the opening at 46.
  Cota(l, {70, 23}, {70, 46}, Distancia);
  l.Texto(66, 56, "al alero", {11, Distancia, false, Lado::Derecha});
  Cota(l, {90, 47}, {90, 121}, Tinta);
  l.Texto(74, 88, "alto", {11, Tinta, false, Lado::Derecha});
  // From the outer face of the wall at 78 to the glass at 100: moving the glass means moving this
  // end too.
  Cota(l, {78, 130}, {100, 130}, Paso);
  l.Texto(72, 134, "retranqueo", {11, Paso, false, Lado::Derecha});
}

void Lucernario(Lienzo& l) {
  l.Caja(0, 50, 26, 50, Muro);
  l.Caja(86, 50, 26, 50, Muro);
  // The well is 86 - 26 = 60 wide and the glass 68, so it rests 4 on the wall at either side.
  l.Caja(22, 44, 68, 6, Vidrio);
  l.Marco(22, 44, 68, 6, Tinta, 1.2);
  Cota(l, {26, 34}, {86, 34}, Tinta);
  l.Texto(56, 26, "ancho", {11, Tinta, false, Lado::Centro});
  Cota(l, {36, 51}, {36, 100}, Altura);
  l.Texto(42, 78, "fondo", {11, Altura});
}

// A column of windows and the obstacles before it. The window lays the fields over it: those of an obstacle
// stand on the arrows of its height and its distance.
struct Obstaculo {
  const char* hacia;
  // Where the arrow of the distance ends and that of the height begins.
  Punto pie;
  // The y of the top edge, smaller than pie.y because y grows downwards.
  double cima;
  bool derecha; // its body lies to the right of the arrow
};
struct Escena {
  const char* orientacion;
  Punto hueco;                       // centre of the lowest window
  double paso;                       // from window to window
  // An x; the vertical measure between windows stands there, beside the column.
  double cota;                       // where that is measured
  // They are painted in this order, so a nearer block covers the one behind it.
  std::vector<Obstaculo> obstaculos; // the farthest first
  // Left edge of the legend, put at the side that the obstacles leave free.
  double leyenda;
};
// The lambdas of DibujosHuecos keep references to these elements, which works because the array
// lives as long as the program.
const Escena ESCENAS[] = {
    {"O", {350, 250}, 68, 294, {{"O", {150, 189}, 84, false}, {"SO", {110, 246}, 180, false}}, 430},
    {"SO",
     {285, 240},
     50,
     214,
     {{"O", {110, 176}, 84, false}, {"SO", {70, 262}, 206, false}, {"S", {118, 376}, 276, false}},
     430},
    {"S",
     {305, 245},
     52,
     214,
     {{"SO", {166, 262}, 190, false}, {"S", {134, 376}, 272, false}, {"SE", {366, 420}, 336, true}},
     430},
    {"SE",
     {385, 250},
     41,
     326,
     {{"S", {198, 352}, 262, false}, {"E", {579, 372}, 240, true}, {"SE", {414, 410}, 318, true}},
     10},
    {"E", {390, 262}, 54, 454, {{"E", {642, 272}, 196, true}, {"SE", {545, 400}, 276, true}}, 10}};

// A box in oblique view: front, top and right side, the last two shifted by the same fondo to the
// right and upwards so that their edges meet.
void Bloque(Lienzo& l, const Obstaculo& o) {
  constexpr double ancho = 58, fondo = 14, bajo = 12;
  // The front reaches 12 below the foot of the arrow. With the foot at {150, 189}, the top at 84
  // and the body to the left, x is 92, y is 201 and alto is 117.
  const double x = o.derecha ? o.pie.x : o.pie.x - ancho, y = o.pie.y + bajo, alto = y - o.cima;
  l.Caja(x, o.cima, ancho, alto, MuroClaro);
  l.Poligono(
      {{x, o.cima}, {x + fondo, o.cima - fondo}, {x + ancho + fondo, o.cima - fondo}, {x + ancho, o.cima}},
      Papel);
  l.Poligono({{x + ancho, o.cima},
              {x + ancho + fondo, o.cima - fondo},
              {x + ancho + fondo, y - fondo},
              {x + ancho, y}},
             Muro);
  l.Marco(x, o.cima, ancho, alto, Gris, 1);
  // Where no field lies over it.
  l.Texto(o.derecha ? x + ancho - 14 : x + 14, o.derecha ? y - 6 : o.cima + 16, o.hacia,
          {13, Tinta, true, Lado::Centro});
}

// Blocks and arrows go first and the column of windows after them, so the wall covers the stretch
// of each arrow that runs inside it.
void Obstaculos(Lienzo& l, const Escena& e) {
  const double x = e.hueco.x, y = e.hueco.y;
  for (const Obstaculo& o : e.obstaculos) {
    Bloque(l, o);
    l.Trazo({e.hueco, o.pie}, Distancia, 1.6);
    l.Flecha(e.hueco, o.pie, Distancia, 1.6);
    Cota(l, o.pie, {o.pie.x, o.cima}, Altura);
  }
  // As many windows as have their centre at y 40 or lower. For the scene "O", (250 - 40) / 68
  // gives 3, plus the lowest one makes 4, with centres at 250, 182, 114 and 46.
  const int ventanas = int((y - 40) / e.paso) + 1;
  // The wall goes half a step beyond the first and last centres: in the same scene from 12 to 284,
  // which is 4 steps of 68.
  const double arriba = y - (ventanas - 1) * e.paso - e.paso / 2, alto = e.paso * 0.5;
  l.Caja(x - 20, arriba, 40, y + e.paso / 2 - arriba, Muro);
  for (int i = 0; i < ventanas; ++i) {
    l.Caja(x - 12, y - i * e.paso - alto / 2, 24, alto, Vidrio);
    l.Marco(x - 12, y - i * e.paso - alto / 2, 24, alto, Tinta, 1.2);
  }
  // Painted after the wall, to show again the point from which the distances start.
  l.Disco(x, y, 3, Distancia);
  // Centres of the second and third windows from below; a scene therefore needs room for three.
  const double y1 = y - e.paso, y2 = y1 - e.paso;
  for (double t : {y1, y2}) l.Trazo({{x, t}, {e.cota, t}}, Paso, 1);
  Cota(l, {e.cota, y1}, {e.cota, y2}, Paso);

  const std::pair<Color, const char*> leyenda[] = {{Altura, "Altura sobre el centro del hueco más bajo"},
                                                   {Distancia, "Distancia horizontal al obstáculo"},
                                                   {Paso, "Entre centros de ventanas"}};
  double linea = 24;
  for (const auto& [color, texto] : leyenda) {
    l.Trazo({{e.leyenda, linea}, {e.leyenda + 18, linea}}, color, 3);
    l.Texto(e.leyenda + 26, linea + 4, texto, {12, Tinta});
    linea += 20;
  }
}

// Plans with the north on top: a wing of the building itself, a courtyard.
struct Planta {
  // Works in the axes of the facade: the window is the origin, x runs along the wall and positive
  // y goes away from it. En alone turns this into pixels, so the walls, window and arrows of a
  // plan rotate together.
  Lienzo& l;
  double angulo;
  // Rotates, scales by 0.9 and moves the window to {250, 90}. At angle 0 a point {0, 56} falls at
  // {250, 140.4}, straight below, which is south; at a quarter turn it falls at {199.6, 90}, to
  // the west.
  Punto En(double x, double y) const {
    const double c = std::cos(angulo), s = std::sin(angulo);
    return {250 + 0.9 * (x * c - y * s), 90 + 0.9 * (x * s + y * c)};
  }
  void Muros(double x, double y, double w, double h) const {
    // Four corners through En instead of Caja, whose sides stay parallel to the axes of the facade
    // only at angle 0.
    l.Poligono({En(x, y), En(x + w, y), En(x + w, y + h), En(x, y + h)}, Muro);
  }
  void Medir(double x, double y, const char* hacia) const {
    l.Flecha(En(0, 0), En(x, y), Distancia, 1.6);
    // The label stands a fifth beyond the tip of the arrow, and only its position is rotated, so
    // the letters stay upright.
    const Punto p = En(x * 1.2, y * 1.2);
    l.Texto(p.x, p.y + 4, hacia, {12, Tinta, true, Lado::Centro});
  }
  void Hueco() const {
    l.Poligono({En(-14, -3), En(14, -3), En(14, 3), En(-14, 3)}, Vidrio);
    l.Disco(En(0, 0).x, En(0, 0).y, 3, Distancia);
  }
};
// Neighbours are 45 degrees apart, in order from west through south to east. Angulo, Vuelo and
// Patio count on that order and on there being five.
constexpr const char* DIRECCIONES[] = {"O", "SO", "S", "SE", "E"};
// South, index 2, is the unrotated plan; index 0 gives +90 degrees and index 4 gives -90.
double Angulo(int i) { return (2 - i) * std::numbers::pi / 4; }

void Norte(Lienzo& l) {
  l.Flecha({385, 52}, {385, 22}, Gris, 1.6);
  l.Texto(385, 68, "N", {12, Gris, true, Lado::Centro});
}

void Vuelo(Lienzo& l, int i) {
  const Planta p{l, Angulo(i)};
  // The last direction has no neighbour at i + 1, so its wing goes to the other side and the label
  // is read at i - 1.
  const int lado = i == 4 ? -1 : 1; // toward a side that counts
  p.Muros(-78, -34, 156, 34);
  // Starts at -1, inside the main wall that ends at 0, so that no light seam shows between the two
  // smooth edges.
  p.Muros(lado > 0 ? 44 : -78, -1, 34, 62);
  p.Hueco();
  // Equal x and y make a diagonal of 45 degrees, which is exactly the next direction in
  // DIRECCIONES, and its end touches the inner face of the wing at 44.
  p.Medir(lado * 44, 44, DIRECCIONES[i + lado]);
  l.Texto(0, 14, "Cuerpo saliente del edificio", {12, Tinta, true});
  Norte(l);
}

void Patio(Lienzo& l, int i) {
  const Planta p{l, Angulo(i)};
  p.Muros(-78, -26, 156, 26);
  p.Muros(-78, -1, 22, 80);
  p.Muros(56, -1, 22, 80);
  p.Muros(-78, 56, 156, 22);
  p.Hueco();
  // The courtyard is 112 wide and 56 deep, so its far corners also lie at 45 degrees from the
  // window and match the neighbouring directions.
  p.Medir(0, 56, DIRECCIONES[i]);
  // At either end of the list one neighbour does not exist: "O" has only "SO" beside it and "E"
  // only "SE".
  if (i > 0) p.Medir(-56, 56, DIRECCIONES[i - 1]);
  if (i < 4) p.Medir(56, 56, DIRECCIONES[i + 1]);
  l.Texto(0, 14, "Patio", {12, Tinta, true});
  Norte(l);
}

void Orientaciones(Lienzo& l) {
  // Each sector begins where the one before ends, and together they add up to 360 degrees.
  constexpr struct {
    const char* nombre;
    int desde, hasta; // degrees from the north, clockwise
    Color color;
  } SECTORES[] = {{"Norte", -60, 60, 0xC9D9EA},     {"Este", 60, 111, 0xF8E3B0},
                  {"SurEste", 111, 162, 0xF5CE8A},  {"Sur", 162, 198, 0xF0B066},
                  {"SurOeste", 198, 249, 0xF5CE8A}, {"Oeste", 249, 300, 0xF8E3B0}};
  constexpr double x = 150, y = 130, r = 100;
  // Compass bearings instead of mathematical angles: 0 points up and 90 to the right, hence the
  // sine in x and the cosine subtracted from y.
  const auto en = [&](double grados, double radio) {
    const double a = grados * std::numbers::pi / 180;
    return Punto{x + radio * std::sin(a), y - radio * std::cos(a)};
  };
  for (const auto& s : SECTORES) {
    Puntos sector{{x, y}};
    for (double g = s.desde; g <= s.hasta; g += 1.5) sector.push_back(en(g, r));
    // Closes the sector at its exact limit, whatever the steps of 1.5 add up to.
    sector.push_back(en(s.hasta, r));
    l.Poligono(sector, s.color);
    l.Trazo({{x, y}, en(s.desde, r)}, Blanco, 2);
    // Divided by 2.0 to keep the half degree: the middle of 60 and 111 is 85.5.
    const Punto nombre = en((s.desde + s.hasta) / 2.0, r * 0.66), grado = en(s.desde, r + 16);
    l.Texto(nombre.x, nombre.y + 4, s.nombre, {12, Tinta, true, Lado::Centro});
    // The first sector starts at -60, which is shown as 300.
    l.Texto(grado.x, grado.y + 4, std::to_string((s.desde + 360) % 360) + "º",
            {11, Gris, false, Lado::Centro});
  }
  // This border was painted with the first sector and then half covered by the last one, which
  // ends on the same line.
  l.Trazo({{x, y}, en(-60, r)}, Blanco, 2);
}

} // namespace

// Nothing is painted here: each entry holds a file name, a size in pixels and the function that
// will draw on a canvas of that size. The fixed coordinates above suit these sizes.
Dibujos DibujosHuecos() {
  Dibujos dibujos = {{"Ventana.bmp", 112, 162, Ventana},
                     {"Lucernario.bmp", 112, 130, Lucernario},
                     {"orientación 2 (oscuro).bmp", 300, 262, Orientaciones}};
  for (const Escena& e : ESCENAS)
    dibujos.push_back(
        {std::string("Ventana") + e.orientacion + ".bmp", 737, 457, [&e](Lienzo& l) { Obstaculos(l, e); }});
  // i is captured by value, since the loop variable is gone by the time a picture is drawn.
  for (int i = 0; i < 5; ++i) {
    const std::string o = DIRECCIONES[i];
    dibujos.push_back({"Vuelo" + o + "4.bmp", 400, 200, [i](Lienzo& l) { Vuelo(l, i); }});
    dibujos.push_back({"Patio" + o + "4.bmp", 400, 200, [i](Lienzo& l) { Patio(l, i); }});
  }
  return dibujos;
}
