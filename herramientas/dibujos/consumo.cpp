// Pieces that use them: showers, emitters, the sections of an air-handling unit, rooms.
#include "piezas.h"
#include "simbolos.h"

#include <cmath>

using namespace Estilo;
using namespace Esquema;

namespace {

void Aire(Lienzo& l, Punto desde, Punto hasta, Color color) { l.Flecha(desde, hasta, color, 2.6); }

// ---- consumption and emitters, right in their tile
void Ducha(Lienzo& l) {
  // Pipes start at x 0, at heights that the pieces share by name, so that they can meet those of
  // the tile to the left.
  Tubo(l, {{0, Acs}, {126, Acs}, {126, 44}}, Agua);
  Punta(l, 40, Acs, 1, 0, Agua);
  l.Poligono({{114, 52}, {138, 52}, {132, 42}, {120, 42}}, Tinta);
  // Two rows of three drops: i % 3 gives x 117, 126 and 135, and i / 3 gives y 68 and 86.
  for (int i = 0; i < 6; ++i) Gota(l, 117 + i % 3 * 9, 68 + i / 3 * 18, 0.6, Agua);
  l.Trazo({{96, 112}, {156, 112}}, Tinta, 3);
}
// Goes on top of Ducha: the return leaves its hot pipe at x 94, where the disc marks the joint,
// and the pump points back to the left.
void DuchaRetorno(Lienzo& l) {
  Tubo(l, {{0, Recir}, {94, Recir}, {94, Acs}}, Claro(Agua));
  l.Disco(94, Acs, 4, Agua);
  Bomba(l, 52, Recir, -1, 0);
}
void Suelo(Lienzo& l) {
  Tubo(l, {{0, Ida}, {88, Ida}, {88, 114}}, Calor);
  Tubo(l, {{0, Vuelta}, {76, Vuelta}, {76, 114}}, Claro(Calor));
  l.Caja(66, 110, 110, 16, 0xB9C1C7);
  l.Caja(66, 106, 110, 4, 0xA9713D);
  // Six cuts of the heating pipe inside the slab, every 16 pixels from 80 to 160.
  for (int i = 0; i < 6; ++i) l.Disco(80 + i * 16, 118, 4, Calor);
  for (int i = 0; i < 3; ++i) Aire(l, {108.0 + i * 24, 98}, {108.0 + i * 24, 74}, Calor);
}
void Radiador(Lienzo& l) { PintarSimbolos(l, {{"radiador", 86, 56, 1.8}}); }
// One arrow for heat or for cold; any other word gives two side by side, one of each.
void Impulsion(Lienzo& l, const std::string& que, Punto desde, Punto hasta) {
  if (que == "calor" || que == "frio") return Aire(l, desde, hasta, que == "frio" ? Frio : Calor);
  const double dx = hasta.x - desde.x, dy = hasta.y - desde.y, n = std::hypot(dx, dy);
  // A vector of 7 pixels square to the arrow, so the pair is 14 apart. From (122, 52) up to (122,
  // 18) it is (7, 0): cold at x 115, heat at 129. Blowing down, the sides change over. The ends
  // must differ, as n divides.
  const Punto lado{-dy / n * 7, dx / n * 7};
  Aire(l, {desde.x - lado.x, desde.y - lado.y}, {hasta.x - lado.x, hasta.y - lado.y}, Frio);
  Aire(l, {desde.x + lado.x, desde.y + lado.y}, {hasta.x + lado.x, hasta.y + lado.y}, Calor);
}
void Fancoil(Lienzo& l, const std::string& que) {
  Mueble(l, 84, 58, 76, 62);
  Helice(l, 122, 94, 17);
  l.Trazo({{92, 68}, {152, 68}}, Gris, 2);
  Impulsion(l, que, {122, 52}, {122, 18});
}
void Conductos(Lienzo& l, const std::string& que) { // unit over the ceiling, two grilles
  // The duct goes before the unit, which reaches x 108 and covers its first 8 pixels, so no gap
  // shows between them.
  l.Caja(100, 40, 80, 24, Chapa);
  l.Trazo({{100, 40}, {180, 40}}, Tinta, 1.6);
  l.Trazo({{100, 64}, {180, 64}}, Tinta, 1.6);
  Mueble(l, 62, 30, 46, 80);
  Helice(l, 85, 58, 17);
  for (double x : {126.0, 160.0}) {
    l.Caja(x - 9, 62, 18, 4, Tinta);
    Impulsion(l, que, {x, 70}, {x, 104});
  }
}
void Split(Lienzo& l, const std::string& que) {
  Mueble(l, 82, 70, 84, 34, Blanco, 8);
  l.Trazo({{92, 96}, {156, 96}}, Gris, 2);
  Impulsion(l, que, {124, 110}, {124, 142});
}
void Varios(Lienzo& l, const std::string& que) {
  for (double y : {32.0, 76.0}) {
    Mueble(l, 84, y, 76, 28, Blanco, 7);
    l.Trazo({{94, y + 21}, {150, y + 21}}, Gris, 2);
  }
  // Only the lower of the two units blows, as an arrow under the upper one would run into it.
  Impulsion(l, que, {122, 110}, {122, 142});
}
void Cassette(Lienzo& l, const std::string& que) { // in the ceiling
  Mueble(l, 78, 66, 88, 40);
  l.Caja(70, 104, 104, 5, Tinta);
  Helice(l, 122, 86, 13);
  Impulsion(l, que, {96, 114}, {80, 140});
  Impulsion(l, que, {148, 114}, {164, 140});
}
void Climatizadora(Lienzo& l, const std::string& que) { // air-handling unit
  Mueble(l, 56, 40, 104, 80);
  Helice(l, 134, 80, 18);
  // Each coil is left out only for the opposite service, so \"ambos\" gets both. The outlet arrow
  // has one colour and is then the cold one.
  if (que != "frio") l.Caja(72, 50, 8, 60, Calor);
  if (que != "calor") l.Caja(90, 50, 8, 60, Frio);
  Aire(l, {140, 34}, {140, 8}, que == "calor" ? Calor : Frio);
  Aire(l, {76, 8}, {76, 34}, Gris);
}

// ---- air-handling unit in sections: extract duct above, supply duct below
constexpr double ExtraccionY = 14, ImpulsionY = 86, Conducto = 48;
// Ducts run the full width of the canvas so that sections set side by side join up. Extract air
// goes left and supply air goes right.
void Ductos(Lienzo& l) {
  for (double y : {ExtraccionY, ImpulsionY}) {
    l.Caja(0, y, l.Ancho(), Conducto, Papel);
    l.Trazo({{0, y}, {double(l.Ancho()), y}}, Tinta);
    l.Trazo({{0, y + Conducto}, {double(l.Ancho()), y + Conducto}}, Tinta);
  }
  Aire(l, {116, 24}, {92, 24}, Gris);
  Aire(l, {4, 124}, {28, 124}, Acento);
}
void Compuerta(Lienzo& l, double x, double y) { // three blades
  for (int i = -1; i <= 1; ++i) l.Trazo({{x - 5, y + i * 13 + 5}, {x + 5, y + i * 13 - 5}}, Tinta, 2.4);
}
void Recuperador(Lienzo& l) { // plates: the streams cross without touching
  // Covers the gap between the ducts, 62 to 86, with the lines that close it, so that the
  // exchanger joins both streams.
  l.Caja(20, 60, 80, 28, Papel);
  l.Poligono({{60, 18}, {104, 74}, {60, 130}, {16, 74}}, Blanco);
  for (int i = 1; i < 6; ++i) {
    // Steps along two opposite sides of the rhombus, which keeps the plates parallel to a third.
    // At i = 3 the line goes from (82, 46) to (38, 102); 0 and 6 are left out because they would
    // fall on the outline.
    const double t = i / 6.0;
    l.Trazo({{60 + 44 * t, 18 + 56 * t}, {16 + 44 * t, 74 + 56 * t}}, Claro(Calor), 2);
  }
  l.Trazo({{60, 18}, {104, 74}, {60, 130}, {16, 74}, {60, 18}}, Tinta);
}
void Rueda(Lienzo& l) { // heat and moisture
  Mueble(l, 48, 10, 24, 128, Blanco, 10);
  for (int i = 0; i < 8; ++i)
    l.Trazo({{52, 28.0 + i * 13}, {68, 20.0 + i * 13}}, i % 2 ? Frio : Claro(Calor), 2);
  l.Disco(60, 74, 4, Tinta);
}
void Mezcla(Lienzo& l) { // part of the extract air goes back
  // One pixel beyond the gap at each end, to wipe out the duct lines at 62 and 86. The two strokes
  // below then close the sides of the passage.
  l.Caja(44, 61, 32, 26, Papel);
  l.Trazo({{44, 62}, {44, 86}}, Tinta);
  l.Trazo({{76, 62}, {76, 86}}, Tinta);
  Aire(l, {60, 44}, {60, 106}, Gris);
  for (int i = -1; i <= 1; ++i) l.Trazo({{55.0 + i * 11, 79}, {65.0 + i * 11, 69}}, Tinta, 2.4);
}
void ByPass(Lienzo& l) { // round the heat recovery
  // Leaves the supply duct at x 40, passes below it at 143 and returns at 106, so the lower margin
  // of the tile has to stay free.
  Tubo(l, {{40, 128}, {40, 143}, {106, 143}, {106, 128}}, Acento);
  Punta(l, 73, 143, 1, 0, Acento);
}
void Filtro(Lienzo& l) {
  for (double x : {52.0, 62.0})
    l.Trazo({{x, 86}, {x + 8, 94}, {x, 102}, {x + 8, 110}, {x, 118}, {x + 8, 126}, {x, 134}}, Gris, 2);
}
// x is the middle of a coil 14 pixels wide. At 46 and 70, the two used here leave 10 pixels
// between them and can share a tile.
void Bateria(Lienzo& l, double x, Color color) {
  l.Caja(x - 7, 88, 14, 44, Claro(color));
  l.Marco(x - 7, 88, 14, 44, color);
  l.Trazo({{x - 7, 132}, {x + 7, 88}}, color, 1.8);
}
void Variador(Lienzo& l) {
  Mueble(l, 44, 66, 32, 16, Blanco, 3);
  l.Texto(60, 78.5, "Hz", {12, Acento, true, Lado::Centro});
}

// ---- rooms of a tertiary building and how fresh air reaches them (a picture of its own size)
void Locales(Lienzo& l) {
  l.Caja(130, 30, 280, 112, Papel);
  // Three rooms between these walls. Their middles, rounded down, are the x values of EnCadaLocal,
  // so both lists move together.
  for (double x : {130.0, 223.0, 316.0, 410.0}) l.Trazo({{x, 30}, {x, 142}}, Tinta);
  l.Trazo({{130, 30}, {410, 30}}, Tinta);
  l.Trazo({{122, 142}, {418, 142}}, Tinta, 3);
}
void Central(Lienzo& l) {
  Mueble(l, 34, 40, 66, 50);
  Helice(l, 82, 65, 13);
  l.Trazo({{44, 48}, {50, 54}, {44, 60}, {50, 66}, {44, 72}, {50, 78}, {44, 84}}, Gris, 1.8);
  Aire(l, {4, 65}, {30, 65}, Acento);
  // The main duct ends at x 362, the middle of the last room, and its height of 48 is where the
  // branches of the other pieces start.
  Tubo(l, {{100, 48}, {362, 48}}, Acento, 5);
}
// Calls pintar with the middle of each room, so whatever is hung there lines up from one piece to
// the next.
template <class Pintar> void EnCadaLocal(Pintar pintar) {
  for (double x : {176.0, 269.0, 362.0}) pintar(x);
}
void Terminales(Lienzo& l, double y) {
  EnCadaLocal([&](double x) {
    Mueble(l, x - 18, y, 36, 26);
    Helice(l, x, y + 13, 9);
  });
}
void Rejillas(Lienzo& l, double dx) {
  EnCadaLocal([&](double x) {
    Tubo(l, {{x + dx, 48}, {x + dx, 60}}, Acento, 5);
    l.Caja(x + dx - 10, 60, 20, 4, Tinta);
    Aire(l, {x + dx, 68}, {x + dx, 94}, Acento);
  });
}

} // namespace

const Piezas& PiezasConsumo() {
  // Built on the first call and kept; later calls return the same table. Its keys are the words
  // that the lists of pieces in the schemes use.
  static const Piezas piezas = [] {
    Piezas todas = {
        {"ducha", Ducha},
        {"ducha-retorno", DuchaRetorno},
        {"suelo", Suelo},
        {"radiador", Radiador},
        {"ductos", Ductos},
        {"recuperador", Recuperador},
        {"rueda", Rueda},
        {"mezcla", Mezcla},
        {"by-pass", ByPass},
        {"filtro", Filtro},
        {"bateria-calor", [](Lienzo& l) { Bateria(l, 46, Calor); }},
        {"bateria-frio", [](Lienzo& l) { Bateria(l, 70, Frio); }},
        {"compuerta", [](Lienzo& l) { Compuerta(l, 100, 110); }},
        {"humectador",
         [](Lienzo& l) {
           Tubo(l, {{44, 150}, {44, 110}}, Frio);
           // Nine drops, three by three, 12 pixels apart, beside the pipe that comes up from
           // below.
           for (int i = 0; i < 9; ++i) Gota(l, 58 + i % 3 * 12, 100 + i / 3 * 12, 0.55, Frio);
         }},
        {"ventiladores", [](Lienzo& l) { Helice(l, 60, 38, 19), Helice(l, 60, 110, 19); }},
        {"variador", Variador},
        {"locales", Locales},
        {"central", Central},
        {"terminales", [](Lienzo& l) { Terminales(l, 104); }},
        {"terminales-arriba", [](Lienzo& l) { Terminales(l, 40); }},
        {"rejillas", [](Lienzo& l) { Rejillas(l, 0); }},
        {"tomas", // each unit takes its own air through the facade
         [](Lienzo& l) {
           EnCadaLocal([&](double x) {
             // The arrows stop at 38 and start again at 72, to leave room for a unit placed at 40,
             // which ends at 66.
             Aire(l, {x, 4}, {x, 38}, Acento);
             Aire(l, {x, 72}, {x, 104}, Acento);
           });
         }},
        {"a-terminales",
         [](Lienzo& l) {
           EnCadaLocal([&](double x) {
             // Ends at 102, just above units placed at 104.
             Tubo(l, {{x, 48}, {x, 102}}, Acento, 5);
             Punta(l, x, 78, 0, 1, Acento);
           });
         }},
    };
    // Units that blow air, by what it brings.
    const std::pair<const char*, void (*)(Lienzo&, const std::string&)> emisores[] = {
        {"fancoil", Fancoil}, {"conductos", Conductos}, {"split", Split},
        {"varios", Varios},   {"cassette", Cassette},   {"climatizadora", Climatizadora}};
    // Six units by three services give keys such as fancoil:calor. The inner brackets make a
    // string first, as two plain literals cannot be added. Each entry copies its word and
    // function, because the loop variables are gone when it draws.
    for (const auto& [nombre, pintar] : emisores)
      for (const std::string que : {"calor", "frio", "ambos"})
        todas[nombre + (":" + que)] = [=, p = pintar](Lienzo& l) { p(l, que); };
    return todas;
  }();
  return piezas;
}
