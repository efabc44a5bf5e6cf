// Pieces that make heat, cold and hot water.
#include "piezas.h"
#include "simbolos.h"

using namespace Estilo;
using namespace Esquema;

namespace {

// Two copies of one outline, the inner at half size; at s = 1 the outer runs from 15 above y to 14
// below it.
void Llama(Lienzo& l, double x, double y, double s) {
  const auto contorno = [&](double k) {
    const Punto forma[] = {{0, -15}, {5, -7}, {9, 0},  {9, 7},   {5, 12}, {0, 14},
                           {-5, 12}, {-9, 7}, {-8, 0}, {-4, -3}, {-2, -8}};
    Puntos p;
    // The term with (1 - k) keeps both flames on one base: at k = 0.5 and s = 1 the lowest point
    // is 7 + 7 = 14, as in the outer one. Without it the small flame would float in the middle.
    for (const Punto& q : forma) p.push_back({x + q.x * s * k, y + 14 * s * (1 - k) + q.y * s * k});
    return p;
  };
  l.Poligono(contorno(1), Calor);
  l.Poligono(contorno(0.5), Sol);
}

void Medidor(Lienzo& l, double x, double y) { // known seasonal performance
  l.Disco(x, y, 18, Blanco);
  l.Trazo(Arco(x, y, 13, 0, 180), Verde, 4);
  l.Trazo({{x, y}, {x + 8, y - 8}}, Tinta, 2.4);
  l.Aro(x, y, 18, Tinta, 1.6);
  l.Disco(x, y, 2.5, Tinta);
}

void Rayo(Lienzo& l, double x, double y) {
  l.Poligono({{x + 2, y - 9}, {x - 6, y + 2}, {x - 1, y + 2}, {x - 3, y + 9}, {x + 6, y - 2}, {x + 1, y - 2}},
             Estilo::Sol);
}

// ---- generators, left in their tile
void Caldera(Lienzo& l) {
  Mueble(l, 18, 14, 62, 100);
  Llama(l, 49, 60, 1.5);
  l.Caja(26, 96, 46, 8, Blanco);
}
void Calentador(Lienzo& l) {
  Mueble(l, 24, 14, 50, 100);
  Llama(l, 49, 76, 1.2);
  Gota(l, 49, 40, 1.4, Agua);
}
void Monobloc(Lienzo& l) {
  Mueble(l, 10, 14, 74, 100);
  Helice(l, 47, 50, 26);
  for (int i = 0; i < 3; ++i) l.Trazo({{20, 88.0 + i * 8}, {74, 88.0 + i * 8}}, Gris, 1.5);
}
// The pipes go first, from 40 to 70, so that the unit, the wall and the module cover them; they
// stay visible only in the gaps, 46 to 51 and 56 to 62.
void Partida(Lienzo& l) { // outdoor unit, wall, indoor module
  Tubo(l, {{40, 84}, {70, 84}}, Gas, 2.5);
  Tubo(l, {{40, 94}, {70, 94}}, Claro(Gas), 2.5);
  Mueble(l, 4, 58, 42, 52);
  Helice(l, 25, 84, 16);
  l.Caja(51, 8, 5, 112, Ladrillo);
  Mueble(l, 62, 14, 26, 100);
  l.Trazo({{70, 40}, {80, 50}, {70, 60}, {80, 70}, {70, 80}, {80, 90}}, Gris, 1.8);
}
void Estacional(Lienzo& l) {
  Mueble(l, 18, 14, 62, 100);
  Medidor(l, 49, 58);
}
void Dos(Lienzo& l, bool partida) { // heat pump over boiler, on one circuit
  // The heat pump's pipes start at 70, behind the box drawn later, and run down to the circuit's
  // two heights, where the discs mark the joints. The circuit's own pipes are not drawn here.
  Tubo(l, {{70, 34}, {96, 34}, {96, Ida}}, Calor);
  Tubo(l, {{70, 50}, {108, 50}, {108, Vuelta}}, Claro(Calor));
  l.Disco(96, Ida, 4, Calor);
  l.Disco(108, Vuelta, 4, Claro(Calor));
  if (partida) {
    Tubo(l, {{30, 36}, {60, 36}}, Gas, 2.5);
    Tubo(l, {{30, 46}, {60, 46}}, Claro(Gas), 2.5);
    Mueble(l, 4, 18, 38, 44);
    Helice(l, 23, 40, 14);
    l.Caja(46, 10, 4, 56, Ladrillo);
    Mueble(l, 54, 14, 24, 52);
  } else {
    Mueble(l, 18, 14, 60, 52);
    Helice(l, 48, 40, 20);
  }
  Mueble(l, 18, 72, 60, 58);
  Llama(l, 48, 101, 1.2);
}
void Exterior(Lienzo& l) { // condensing unit of splits
  Mueble(l, 10, 50, 78, 68);
  Helice(l, 44, 84, 26);
  l.Trazo({{76, 62}, {76, 106}}, Gris, 1.5);
}
void ExteriorDoble(Lienzo& l) {
  Mueble(l, 10, 20, 78, 98);
  Helice(l, 44, 46, 20);
  Helice(l, 44, 92, 20);
  l.Trazo({{76, 32}, {76, 106}}, Gris, 1.5);
}
// y sets the height of the heating element, and the bolt goes 28 above it. TermoSolar passes 66
// instead of 92 to leave room for its coil, which takes up 82 to 113 in a box that ends at 114.
void Termo(Lienzo& l, double y) {
  Mueble(l, 22, 14, 56, 100, Mezclar(Agua, Blanco, 0.75), 16);
  l.Trazo({{30, y}, {36, y - 8}, {42, y + 4}, {48, y - 8}, {54, y + 4}, {60, y - 8}, {66, y}}, Tinta, 2.2);
  Rayo(l, 50, y - 28);
}
void TermoSolar(Lienzo& l) {
  Termo(l, 66);
  l.Trazo({{62, 113}, {62, 82}, {55, 82}, {55, 104}, {47, 104}, {47, 82}, {40, 82}, {40, 113}}, Solar, 2.4);
}
void RadiadorElectrico(Lienzo& l) {
  PintarSimbolos(l, {{"radiador", 55, 50, 1.7}});
  l.Trazo({{136, 92}, {156, 92}, {156, 112}}, Tinta);
  Rayo(l, 156, 124);
}
void Ventana(Lienzo& l) { // window unit: half outdoors, half indoors
  // The wall goes first, so that the unit, from 46 to 136, passes in front of it: the fan is left
  // on one side and the grille on the other.
  l.Caja(84, 6, 14, 138, Ladrillo);
  Mueble(l, 46, 50, 90, 48);
  Helice(l, 68, 74, 16);
  for (int i = 0; i < 4; ++i) l.Trazo({{108, 60.0 + i * 9}, {128, 60.0 + i * 9}}, Gris, 1.5);
  l.Flecha({140, 74}, {172, 74}, Frio, 2.6);
}

// ---- cold water and the sun's, to the unit or to the tank
void Red(Lienzo& l, double x, double hasta) {
  // Rises from the bottom edge to hasta. That end should lie inside a box drawn later, which hides
  // it: "red" stops at 100 and the generators' boxes reach 114; "red-tanque" stops at 70 and the
  // tank reaches 76.
  Tubo(l, {{x, Esquema::Alto}, {x, hasta}}, Frio);
  Punta(l, x, 134, 0, -1, Frio);
  l.Texto(x - 7, 146, "red", {11, Frio, true, Lado::Derecha});
}
void DelSol(Lienzo& l, double x, double hasta) {
  Tubo(l, {{Esquema::Ancho, Sol1}, {x, Sol1}, {x, hasta}}, Solar);
  Punta(l, 156, Sol1, -1, 0, Solar);
}
// The counterpart of DelSol, with the flow the other way. Its x must be smaller than DelSol's, as
// 40 against 62 in "rec"; otherwise its upright would cross the feed at Sol1.
void AlSol(Lienzo& l, double x, double desde) {
  Tubo(l, {{x, desde}, {x, Sol2}, {Esquema::Ancho, Sol2}}, Claro(Solar));
  Punta(l, 150, Sol2, 1, 0, Claro(Solar));
}

// ---- tank in the middle tile, and how the generator heats it
void Tanque(Lienzo& l) { Mueble(l, 92, 10, 50, 66, Mezclar(Agua, Blanco, 0.75), 12); }
// Starts on the tank's left side, x = 92. It has to be named after "tanque", whose filled box
// would cover it; the same goes for Serpentin.
void Resistencia(Lienzo& l) {
  l.Trazo({{92, 34}, {98, 28}, {104, 40}, {110, 28}, {116, 40}, {122, 34}}, Tinta, 2.2);
  Rayo(l, 83, 34);
}
void Serpentin(Lienzo& l) {
  // The ends, at heights 50 and 64, are those at which ConTanque brings its pipes to x = 92;
  // change them together.
  l.Trazo({{92, 50}, {130, 50}, {130, 57}, {104, 57}, {104, 64}, {92, 64}}, Calor, 2.4);
}
void Nudos(Lienzo& l, double ida, double vuelta) {
  l.Disco(ida, Ida, 4, Calor);
  l.Disco(vuelta, Vuelta, 4, Claro(Calor));
}
// Straight into the tank or its coil; the pipes come from the edge, or from the heating circuit.
void ConTanque(Lienzo& l, bool deCircuito) {
  // With deCircuito the pipe starts at its own upright, so the first stretch has no length and the
  // circuit already there is not painted over. Otherwise it runs (0, 84), (62, 84), (62, 50), (92,
  // 50).
  Tubo(l, {{deCircuito ? 62.0 : 0, Ida}, {62, Ida}, {62, 50}, {92, 50}}, Calor);
  Tubo(l, {{92, 64}, {78, 64}, {78, Vuelta}, {deCircuito ? 78.0 : 0, Vuelta}}, Claro(Calor));
  if (deCircuito) Nudos(l, 62, 78);
}
void Placas(Lienzo& l) {
  Mueble(l, 30, 16, 18, 52, Blanco, 2);
  l.Trazo({{34, 22}, {44, 30}, {34, 38}, {44, 46}, {34, 54}, {44, 62}}, Gris, 1.8);
}
// Brings the circuit to the left side of the plates, x = 30, at heights 24 and 60. Placas is left
// to the callers, who draw it last so that its box lies over the pipe ends.
void APlacas(Lienzo& l, bool deCircuito) {
  Tubo(l, {{deCircuito ? 12.0 : 0, Ida}, {12, Ida}, {12, 24}, {30, 24}}, Calor);
  Tubo(l, {{30, 60}, {22, 60}, {22, Vuelta}, {deCircuito ? 22.0 : 0, Vuelta}}, Claro(Calor));
  if (deCircuito) Nudos(l, 12, 22);
}
void ConPlacas(Lienzo& l, bool deCircuito) { // plate exchanger between generator and tank
  APlacas(l, deCircuito);
  Tubo(l, {{48, 24}, {92, 24}}, Agua);
  Tubo(l, {{48, 60}, {92, 60}}, Claro(Agua));
  Placas(l);
}
void Instantaneo(Lienzo& l, bool retorno) { // the exchanger alone heats the water as it is drawn
  APlacas(l, false);
  Tubo(l, {{48, Acs}, {Esquema::Ancho, Acs}}, Agua);
  Punta(l, 120, Acs, 1, 0, Agua);
  Red(l, 104, 60);
  // A plain stroke: the white edge of a Tubo would bite into the upright cold pipe at the corner
  // (104, 60).
  l.Trazo({{48, 60}, {104, 60}}, Frio, 3);
  if (retorno) {
    // The return comes in at Recir and drops at 72 to join the cold water before the exchanger;
    // the disc marks the joint.
    Tubo(l, {{Esquema::Ancho, Recir}, {72, Recir}, {72, 60}}, Claro(Agua));
    Punta(l, 120, Recir, -1, 0, Claro(Agua));
    l.Disco(72, 60, 4, Frio);
  }
  Placas(l);
}
void Colector(Lienzo& l) { // manifold on the circuit
  // The box spans 75 to 111, so that both circuit pipes, at 84 and 102, enter it 9 from its edges.
  // The pump sits on the feed alone.
  Mueble(l, 66, Ida - 9, 48, 36, Blanco, 3);
  for (int i = 0; i < 3; ++i) l.Disco(78 + i * 12, Ida + 9, 3, Gris);
  Bomba(l, 136, Ida, 1, 0);
}

// ---- solar field; its pipes leave at the left
void Campo(Lienzo& l) { PintarSimbolos(l, {{"sol", 26, 26, 0.7}, {"panel", 96, 6, 1.05}}); }
// y0 is the height of the hot pipe and y1 that of the cooler one. y1 must be well below 74, or the
// pump would not sit on the upright at 136; the callers pass 98 and 100.
void CircuitoSolar(Lienzo& l, double y0, double y1) { // from the collectors to what they heat, at x = 74
  Tubo(l, {{112, 44}, {112, y0}, {74, y0}}, Calor, 2.6);
  Tubo(l, {{74, y1}, {136, y1}, {136, 32}}, Claro(Calor), 2.6);
  Bomba(l, 136, 74, 0, -1);
}
void TanqueSolar(Lienzo& l) { Mueble(l, 34, 58, 40, 54, Mezclar(Solar, Blanco, 0.75), 10); }
void SolarPlacas(Lienzo& l) {
  // Order matters: the exchanger, from 86 to 102, has to cover the pipes that run on to the tank
  // at 74.
  CircuitoSolar(l, 72, 98);
  TanqueSolar(l);
  Mueble(l, 86, 64, 16, 42, Blanco, 2);
  l.Trazo({{90, 70}, {98, 77}, {90, 84}, {98, 91}, {90, 98}}, Gris, 1.8);
}
void SolarSerpentin(Lienzo& l) {
  CircuitoSolar(l, 78, 100);
  TanqueSolar(l);
  // Begins and ends at 78 and 100, the heights given to CircuitoSolar, and comes after the tank,
  // whose fill would hide it.
  l.Trazo({{74, 78}, {44, 78}, {44, 85}, {64, 85}, {64, 92}, {44, 92}, {44, 100}, {74, 100}}, Calor, 2.4);
}
// With no tank here, the collectors' pipes go straight to the left edge at Sol1 and Sol2, where
// the "rec" line of the next tile meets them.
void SolarSolo(Lienzo& l) {
  Tubo(l, {{112, 44}, {112, Sol1}, {0, Sol1}}, Solar);
  Tubo(l, {{0, Sol2}, {136, Sol2}, {136, 32}}, Claro(Solar));
  Punta(l, 40, Sol1, -1, 0, Solar);
  Bomba(l, 136, 74, 0, -1);
}
// Starts at (40, 70), within the area of TanqueSolar, so it should be named before the piece that
// draws that tank. VuelveSolar ends at (54, 106) and needs the same.
void SaleSolar(Lienzo& l) {
  Tubo(l, {{40, 70}, {16, 70}, {16, Sol1}, {0, Sol1}}, Solar);
  Punta(l, 16, 98, 0, 1, Solar);
}
void VuelveSolar(Lienzo& l) {
  Tubo(l, {{0, Sol2}, {54, Sol2}, {54, 106}}, Claro(Solar));
  Bomba(l, 34, Sol2, 1, 0);
}

} // namespace

const Piezas& PiezasProduccion() {
  // Built on the first call and kept until the program ends, so the reference stays valid. The
  // keys are the words used in scheme lists; the lambdas fix the arguments of functions that serve
  // several pieces.
  static const Piezas piezas = {
      {"caldera", Caldera},
      {"calentador", Calentador},
      {"monobloc", Monobloc},
      {"partida", Partida},
      {"estacional", Estacional},
      {"dos", [](Lienzo& l) { Dos(l, false); }},
      {"dos-partida", [](Lienzo& l) { Dos(l, true); }},
      {"exterior", Exterior},
      {"exterior-doble", ExteriorDoble},
      {"termo", [](Lienzo& l) { Termo(l, 92); }},
      {"termo-solar", TermoSolar},
      {"radiador-electrico", RadiadorElectrico},
      {"ventana", Ventana},
      {"red", [](Lienzo& l) { Red(l, 68, 100); }},
      {"sol", [](Lienzo& l) { DelSol(l, 72, 100); }},
      {"rec", [](Lienzo& l) { DelSol(l, 62, 100), AlSol(l, 40, 100); }},
      {"red-tanque", [](Lienzo& l) { Red(l, 106, 70); }},
      {"sol-tanque", [](Lienzo& l) { DelSol(l, 130, 70); }},
      {"rec-tanque", [](Lienzo& l) { DelSol(l, 130, 70), AlSol(l, 106, 70); }},
      {"tanque", Tanque},
      {"resistencia", Resistencia},
      {"serpentin", Serpentin},
      {"con-tanque", [](Lienzo& l) { ConTanque(l, false); }},
      {"circuito-tanque", [](Lienzo& l) { ConTanque(l, true); }},
      {"con-placas", [](Lienzo& l) { ConPlacas(l, false); }},
      {"circuito-placas", [](Lienzo& l) { ConPlacas(l, true); }},
      {"instantaneo", [](Lienzo& l) { Instantaneo(l, false); }},
      {"instantaneo-retorno", [](Lienzo& l) { Instantaneo(l, true); }},
      {"colector", Colector},
      {"muro", [](Lienzo& l) { l.Caja(83, 0, 14, Esquema::Alto, Ladrillo); }},
      {"bomba", [](Lienzo& l) { Bomba(l, 90, Ida, 1, 0); }},
      {"campo", Campo},
      {"solar-placas", SolarPlacas},
      {"solar-serpentin", SolarSerpentin},
      {"solar-solo", SolarSolo},
      {"sale-solar", SaleSolar},
      {"vuelve-solar", VuelveSolar},
      {"red-solar", [](Lienzo& l) { Red(l, 54, 106); }},
  };
  return piezas;
}
