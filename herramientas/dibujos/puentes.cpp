// Thermal bridges: the junctions that the building window shows beside their losses.
#include "dibujo.h"
#include "simbolos.h"

using namespace Estilo;

namespace {

constexpr int Ancho = 160, Alto = 130;
constexpr Color Ladrillo = 0xC96F4F, Interior = 0xE2A585, Aislante = 0xF3D56B, Hormigon = 0xB9C1C7,
                Yeso = 0xEFEDE6;

// What a facade is made of, from outdoors: thickness and colour.
struct Hoja {
  double grueso;
  Color color;
};
using Fachada = std::vector<Hoja>;
// All three add up to 44, which puts the inner face at 88 whichever is used. Ventana and Pilar
// count on it: they measure with comun, and Ventana does so even when it draws sinAislar.
const Fachada comun = {{18, Ladrillo}, {14, Aislante}, {12, Interior}};
const Fachada sinAislar = {{18, Ladrillo}, {14, Papel}, {12, Interior}};
const Fachada porFuera = {{14, Aislante}, {18, Ladrillo}, {12, Interior}};
constexpr double Fuera = 44; // outer face; outdoors is to the left or above

double Grueso(const Fachada& fachada) {
  double total = 0;
  for (const Hoja& hoja : fachada) total += hoja.grueso;
  return total;
}
// Between two places, upright (section) or lying (plan).
void Muro(Lienzo& l, const Fachada& fachada, double desde, double hasta, bool tumbado = false) {
  // Depth through the wall, from the outer face inwards: it serves as x in a section and as y in a
  // plan.
  double x = Fuera;
  for (const Hoja& hoja : fachada) {
    if (tumbado)
      l.Caja(desde, x, hasta - desde, hoja.grueso, hoja.color);
    else
      l.Caja(x, desde, hoja.grueso, hasta - desde, hoja.color);
    x += hoja.grueso;
  }
  // After the loop x is the inner face, so only the two faces get a line. The ends stay open, as
  // if the wall went on; whoever needs one closed must draw it.
  for (double borde : {Fuera, x})
    l.Trazo(tumbado ? Puntos{{desde, borde}, {hasta, borde}} : Puntos{{borde, desde}, {borde, hasta}}, Tinta,
            1.6);
}
void Pieza(Lienzo& l, double x, double y, double w, double h, Color color) {
  l.Caja(x, y, w, h, color);
  l.Marco(x, y, w, h, Tinta, 1.6);
}
void Fuga(Lienzo& l, Punto desde, Punto hasta, bool grande) {
  l.Flecha(desde, hasta, Calor, grande ? 4.5 : 2);
}

enum class Frente { Descubierto, Aislado, PorFuera };

void Forjado(Lienzo& l, Frente frente) { // section: the slab meets the facade
  const Fachada& fachada = frente == Frente::PorFuera ? porFuera : comun;
  Muro(l, fachada, 0, Alto);
  // Outer edge of the slab: 44 when it reaches the outdoors, 64 behind a strip of insulation from
  // 54 to 64, or 58 behind the continuous outer layer, which is 14 thick.
  const double x = frente == Frente::Descubierto ? Fuera
                   : frente == Frente::Aislado   ? Fuera + 20
                                                 : Fuera + 14;
  Pieza(l, x, 52, Ancho - x, 26, Hormigon);
  if (frente == Frente::Aislado) Pieza(l, Fuera + 10, 52, 10, 26, Aislante);
  // A bare slab gets the thick arrow that reaches 8; the other two get a thin one that stops at
  // 26.
  Fuga(l, {Fuera + 56, 65}, {frente == Frente::Descubierto ? 8.0 : 26.0, 65}, frente == Frente::Descubierto);
}
void Esquina(Lienzo& l, Frente frente) { // plan: two facades meet, often at a pillar
  const Fachada& fachada = frente == Frente::PorFuera ? porFuera : comun;
  double d = Fuera;
  for (const Hoja& hoja : fachada) {
    // Each layer fills everything from d to the right and bottom edges, and the next covers all
    // but an L as wide as the layer. The white box at 88 finally clears the indoors.
    l.Caja(d, d, Ancho - d, Alto - d, hoja.color);
    d += hoja.grueso;
  }
  l.Caja(d, d, Ancho - d, Alto - d, Blanco);
  for (double borde : {Fuera, d})
    l.Trazo({{double(Ancho), borde}, {borde, borde}, {borde, double(Alto)}}, Tinta, 1.6);
  // The pillar is a square from x to the inner face: sides of 44, 28 and 30 for the three cases.
  // In the second, two strips 7 wide wrap its outer sides, from 53.
  const double x = frente == Frente::Descubierto ? Fuera
                   : frente == Frente::Aislado   ? Fuera + 16
                                                 : Fuera + 14;
  Pieza(l, x, x, d - x, d - x, Hormigon);
  if (frente == Frente::Aislado) {
    l.Caja(x - 7, x - 7, d - x + 7, 7, Aislante);
    l.Caja(x - 7, x - 7, 7, d - x + 7, Aislante);
  }
  Fuga(l, {d + 16, d + 16}, frente == Frente::Descubierto ? Punto{14, 14} : Punto{28, 28},
       frente == Frente::Descubierto);
}
void Terreno(Lienzo& l) { // section: wall on a ground floor
  l.Caja(0, 88, Ancho, Alto - 88, 0xE6D8C3);
  for (double x = 6; x < Ancho; x += 16) l.Trazo({{x, 124}, {x + 12, 106}}, Tierra, 1.2);
  Muro(l, comun, 0, 88);
  // Drawn after the wall and the ground, so that the slab cuts through the foot of the wall as far
  // as its outer face and covers the ground from 88 to 94.
  Pieza(l, Fuera, 72, Ancho - Fuera, 22, Hormigon);
  l.Trazo({{0, 88}, {Fuera, 88}}, Tinta, 1.6);
  Fuga(l, {Fuera + 56, 83}, {14, 83}, true);
}

enum class Jamba { SinAislamiento, HastaElMarco, Interrumpida };

void Ventana(Lienzo& l, Jamba jamba) { // plan: the window stands in the right half
  const double canto = 84;
  Muro(l, jamba == Jamba::SinAislamiento ? sinAislar : comun, 0, canto, true);
  // Repaints the last 16 of the insulation as brick. The 18 and 14 here and in the frame below
  // repeat the first two thicknesses of comun and must follow them.
  if (jamba == Jamba::Interrumpida) l.Caja(canto - 16, Fuera + 18, 16, 14, Ladrillo);
  // Closes the end that Muro leaves open.
  l.Trazo({{canto, Fuera}, {canto, Fuera + Grueso(comun)}}, Tinta, 1.6);
  Pieza(l, canto, Fuera + 18, 12, 14, 0x7E5A3C);
  for (double y : {22.0, 28.0}) l.Trazo({{canto + 12, Fuera + y}, {double(Ancho), Fuera + y}}, 0x6FB4C6, 2.4);
  const bool grande = jamba != Jamba::HastaElMarco;
  Fuga(l, {canto - 8, Fuera + Grueso(comun) + 20}, {canto - 8, grande ? 8.0 : 26.0}, grande);
}
void Pilar(Lienzo& l, int aislado) { // plan; 0 not insulated, 1 outside, 2 inside
  Muro(l, comun, 0, Ancho, true);
  // The pillar gives up 10 on the insulated side: it spans 44 to 88 bare, 54 to 88 insulated
  // outside and 44 to 78 inside, and the strip fills the rest.
  const double arriba = aislado == 1 ? Fuera + 10 : Fuera,
               abajo = Fuera + Grueso(comun) - (aislado == 2 ? 10 : 0);
  Pieza(l, 56, arriba, 48, abajo - arriba, Hormigon);
  if (aislado == 1) Pieza(l, 56, Fuera, 48, 10, Aislante);
  if (aislado == 2) Pieza(l, 56, abajo, 48, 10, Aislante);
  Fuga(l, {80, Fuera + Grueso(comun) + 20}, {80, aislado ? 26.0 : 8.0}, !aislado);
}

// The same junction where its loss is typed, or comes from the climate zone.
void Rotulo(Lienzo& l, const std::string& texto) {
  const Letra letra{11, Blanco, true, Lado::Centro};
  // The label grows leftwards with its text, 7 of padding on each side, and its right edge stays 4
  // from the tile's. It goes after the drawing, which would cover it.
  const double ancho = Lienzo::AnchoTexto(texto, letra) + 14;
  l.Poligono(Redondeada(Ancho - ancho - 4, 4, ancho, 18, 9), Acento);
  l.Texto(Ancho - 4 - ancho / 2, 17, texto, letra);
}

void JuntaMarco(Lienzo& l) {
  const struct {
    Jamba jamba;
    const char *titulo, *texto;
  } casos[] = {
      {Jamba::SinAislamiento, "Fachada sin aislamiento", "No hay aislante que llevar hasta el marco."},
      {Jamba::HastaElMarco, "Aislamiento continuo hasta el marco",
       "El aislante toca el marco: es la jamba que menos calor pierde."},
      {Jamba::Interrumpida, "Aislamiento interrumpido",
       "El ladrillo rodea el hueco y corta el aislante: por ahí escapa el calor."}};
  l.Texto(24, 40, "¿Cómo llega el aislamiento a la ventana?", {Titulo, Tinta, true});
  l.Texto(24, 64, "Planta de la jamba, con el exterior arriba.", {Cuerpo, Gris});
  for (int i = 0; i < 3; ++i) {
    const double x = 24 + i * 250;
    // At 1.4 the tile is 224 wide, the same as the paragraphs below it, and ends at 90 + 182 =
    // 272, above the title at 298. Columns every 250 leave 26 between them.
    l.Situar(x, 90, 1.4);
    Ventana(l, casos[i].jamba);
    l.Marco(0, 0, Ancho, Alto, Raya, 1);
    // Back to page coordinates, in which x and the text heights are given.
    l.Situar(0, 0);
    const double y = l.Parrafo(x, 298, 224, casos[i].titulo, {Cuerpo, Acento, true});
    l.Parrafo(x, y + 2, 224, casos[i].texto);
  }
}

} // namespace

Dibujos DibujosPuentes() {
  Dibujos dibujos = {{"JuntaMarco.bmp", 780, 390, JuntaMarco}};
  const auto sumar = [&](const std::string& nombre, const std::function<void(Lienzo&)>& pintar) {
    dibujos.push_back({nombre + ".bmp", Ancho, Alto, pintar});
  };
  const std::pair<const char*, Frente> frentes[] = {{"FrenteForjadoNoAislado", Frente::Descubierto},
                                                    {"FrenteForjadoAislado", Frente::Aislado},
                                                    {"AislamientoContinuoFachada", Frente::PorFuera}};
  for (const auto& [nombre, frente] : frentes) {
    // The value is copied into the lambda because the painter runs after this function has
    // returned. Suffix 2 is the section and 3 the plan.
    sumar(std::string(nombre) + "2", [f = frente](Lienzo& l) { Forjado(l, f); });
    sumar(std::string(nombre) + "3", [f = frente](Lienzo& l) { Esquina(l, f); });
  }
  sumar("PuenteTerrenoNormal", Terreno);
  sumar("VentanaSinAislFachada2", [](Lienzo& l) { Ventana(l, Jamba::SinAislamiento); });
  sumar("VentanaAislContinuoMarco2", [](Lienzo& l) { Ventana(l, Jamba::HastaElMarco); });
  sumar("VentanaNoAislContinuoMarco2", [](Lienzo& l) { Ventana(l, Jamba::Interrumpida); });
  sumar("PilarNoAislado", [](Lienzo& l) { Pilar(l, 0); });
  sumar("PilarAisladoExterior", [](Lienzo& l) { Pilar(l, 1); });
  sumar("PilarAisladoInterior", [](Lienzo& l) { Pilar(l, 2); });
  // Repeats five junctions for each way of giving the loss, as in "LiderPilar.bmp" labelled "según
  // zona". The comma in each lambda makes the label come last.
  for (const auto& [modo, rotulo] :
       {std::pair<std::string, std::string>{"Particular", "valor propio"}, {"Lider", "según zona"}}) {
    sumar(modo + "Fachada2", [=, r = rotulo](Lienzo& l) { Forjado(l, Frente::Aislado), Rotulo(l, r); });
    sumar(modo + "Fachada3", [=, r = rotulo](Lienzo& l) { Esquina(l, Frente::Aislado), Rotulo(l, r); });
    sumar(modo + "Terreno", [=, r = rotulo](Lienzo& l) { Terreno(l), Rotulo(l, r); });
    sumar(modo + "Ventana2", [=, r = rotulo](Lienzo& l) { Ventana(l, Jamba::HastaElMarco), Rotulo(l, r); });
    sumar(modo + "Pilar", [=, r = rotulo](Lienzo& l) { Pilar(l, 1), Rotulo(l, r); });
  }
  return dibujos;
}
