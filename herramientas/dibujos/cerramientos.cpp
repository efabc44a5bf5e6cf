// Kinds of envelope elements, each marked in the section of a small house: beside the row in hand, and larger
// behind its help button.
#include "dibujo.h"
#include "pagina.h"

using namespace Estilo;

namespace {

// Scenes that start with Cielo rest their rooms on this level: in MuroLocal the room starts at 100
// and is 136 high, which gives 236.
constexpr int Ancho = 480, Alto = 320, Suelo = 236; // level of the street
constexpr Color Ladrillo = 0xD9B49E, Forjado = 0xC5CDD3, Aire = 0xE6D8C3;
// Thickness of walls, floors and ceilings in Sala. The strips marked in the scenes below repeat it
// as a plain 14, so both have to change together.
constexpr double Muro = 14;

// Paints the ground from the street down, so it goes first in a scene and the rooms are laid over
// it. MuroTerreno and SueloTerreno have another ground level and draw their own.
void Cielo(Lienzo& l) {
  l.Caja(0, Suelo, Ancho, Alto - Suelo, Aire);
  for (double x = 6; x < Ancho; x += 18) l.Trazo({{x, Alto - 10.0}, {x + 14, Alto - 30.0}}, Tierra, 1.2);
  l.Trazo({{0, double(Suelo)}, {double(Ancho), double(Suelo)}}, Tierra, 2);
}

// A room with its walls, floor and ceiling around it.
void Sala(Lienzo& l, double x, double y, double w, double h, Color dentro, const char* nombre) {
  // The order makes the walls: the whole box in brick, floor and ceiling across its full width,
  // then the inside. What is left of the brick at both sides is the walls, so w and h must each
  // exceed 28.
  l.Caja(x, y, w, h, Ladrillo);
  l.Caja(x, y, w, Muro, Forjado);
  l.Caja(x, y + h - Muro, w, Muro, Forjado);
  l.Caja(x + Muro, y + Muro, w - 2 * Muro, h - 2 * Muro, dentro);
  l.Texto(x + w / 2, y + h / 2 + 7, nombre, {20, Tinta, false, Lado::Centro});
}
void Habitable(Lienzo& l, double x, double y, double w, double h) {
  Sala(l, x, y, w, h, AcentoClaro, "Habitable");
}
void Local(Lienzo& l, double x, double y, double w, double h, const char* nombre) {
  Sala(l, x, y, w, h, Papel, nombre);
}

// What the row asks for; the second one is the outer skin of an unheated room.
void Marcar(Lienzo& l, double x, double y, double w, double h, bool segundo = false) {
  // Covers part of a room already drawn, so it comes after every room that touches the strip.
  l.Caja(x, y, w, h, segundo ? Sol : Calor);
}
void Numero(Lienzo& l, double x, double y, const char* n, bool segundo = false) {
  l.Disco(x, y, 15, segundo ? Sol : Calor);
  l.Texto(x, y + 7.5, n, {20, segundo ? Tinta : Blanco, true, Lado::Centro});
}
void Leyenda(Lienzo& l, const char* uno, const char* dos = nullptr) {
  Numero(l, 24, 24, "1");
  l.Texto(46, 31, uno, {20, Tinta});
  if (!dos) return;
  Numero(l, 24, 58, "2", true);
  l.Texto(46, 65, dos, {20, Tinta});
}
// Two arrows over the same line, one each way, so that both ends are pointed. The text ends 10
// pixels to the left of it.
void Cota(Lienzo& l, double x, double arriba, double abajo, const char* texto) {
  l.Flecha({x, arriba}, {x, abajo}, Acento, 2.5);
  l.Flecha({x, abajo}, {x, arriba}, Acento, 2.5);
  l.Texto(x - 10, (arriba + abajo) / 2 + 7, texto, {20, Acento, true, Lado::Derecha});
}

// Here y is the level of the eaves and alto the rise to the ridge. The eaves stand out 12 pixels
// at each side. With x 130, y 140, w 220 and alto 84 the outer edge goes from (118, 140) over
// (240, 56) to (362, 140), and the inner ridge is 19 pixels lower, at (240, 75).
void Tejado(Lienzo& l, double x, double y, double w, double alto, Color color) {
  const double g = 15;
  l.Poligono({{x - 12, y},
              {x + w / 2, y - alto},
              {x + w + 12, y},
              {x + w - 12, y},
              {x + w / 2, y - alto + g + 4},
              {x + 12, y}},
             color);
}

void PrimerPlano(Lienzo& l) { // plan
  // A plan in the shape of a U: the outline in brick first, then the inside 14 pixels further in,
  // which leaves the walls between them. The notch, from x 170 to 310 below y 170, is the part set
  // back.
  l.Poligono({{70, 70}, {410, 70}, {410, 240}, {310, 240}, {310, 170}, {170, 170}, {170, 240}, {70, 240}},
             Ladrillo);
  l.Poligono({{84, 84}, {396, 84}, {396, 226}, {324, 226}, {324, 156}, {156, 156}, {156, 226}, {84, 226}},
             AcentoClaro);
  l.Texto(240, 122, "Planta", {20, Tinta, false, Lado::Centro});
  // The three walls round the notch. The inner outline passes at 156 and the outer one at 170, so
  // each strip fills the wall exactly.
  Marcar(l, 156, 156, 168, 14);
  Marcar(l, 156, 156, 14, 84);
  Marcar(l, 310, 156, 14, 84);
  for (double x = 58; x < 424; x += 18) l.Trazo({{x, 248}, {x + 10, 248}}, Acento, 3);
  l.Texto(240, 276, "1er plano de fachada", {20, Acento, true, Lado::Centro});
  l.Texto(240, 212, "Retirado", {20, Calor, true, Lado::Centro});
}

void MuroLocal(Lienzo& l) {
  Cielo(l);
  // The rooms overlap by one wall: this one starts at x 290 and the next ends at 304. Drawn once
  // and marked once, the 14 pixels between belong to both.
  Local(l, 290, 140, 150, 96, "No habit.");
  Habitable(l, 100, 100, 204, 136);
  Marcar(l, 290, 140, 14, 96);
  // Starts at 304 to leave the shared wall to number 1; the outer wall below starts under this
  // ceiling, at 154.
  Marcar(l, 304, 140, 136, 14, true);
  Marcar(l, 426, 154, 14, 82, true);
  Numero(l, 297, 122, "1");
  Numero(l, 400, 122, "2", true);
  Leyenda(l, "Muro al local", "Del local al exterior");
}

void MuroTerreno(Lienzo& l) {
  l.Caja(0, 110, Ancho, Alto - 110, Aire);
  for (double x = 6; x < Ancho; x += 18) l.Trazo({{x, Alto - 10.0}, {x + 14, Alto - 30.0}}, Tierra, 1.2);
  l.Trazo({{0, 110}, {double(Ancho), 110}}, Tierra, 2);
  Habitable(l, 190, 60, 220, 200);
  // Only the buried part of the walls is marked: from the ground at 110 to the bottom of the room
  // at 260. The dimension line below spans the same levels.
  Marcar(l, 190, 110, 14, 150);
  Marcar(l, 396, 110, 14, 150);
  Cota(l, 160, 110, 260, "Profundidad");
}

void CubiertaHorizontal(Lienzo& l) {
  Cielo(l);
  Sala(l, 110, 120, 260, 116, AcentoClaro, "");
  // Written apart from Sala, lower than its middle, to leave room for the arrows and their word
  // above.
  l.Texto(240, 208, "Habitable", {20, Tinta, false, Lado::Centro});
  Marcar(l, 110, 120, 260, 14);
  // Laid over the strip just marked: the roof runs from 110 to 370 and its last 100 pixels are in
  // shade. The arrows below still span the whole roof, because the total includes the shaded part.
  l.Caja(270, 120, 100, 14, Gris);
  l.Poligono({{278, 112}, {350, 84}, {356, 96}, {284, 120}}, 0x2F4F7A);
  l.Flecha({240, 150}, {368, 150}, Calor, 2.5);
  l.Flecha({240, 150}, {112, 150}, Calor, 2.5);
  l.Texto(240, 174, "Total", {20, Calor, true, Lado::Centro});
  l.Texto(365, 78, "En sombra", {20, Gris, true, Lado::Centro});
}

void CubiertaInclinada(Lienzo& l) {
  Cielo(l);
  Habitable(l, 130, 136, 220, 100);
  // Same colour as the room and painted over its ceiling, which ends at 150, so the room opens up
  // to the sloping roof. The roof goes last to cover the edges.
  l.Poligono({{144, 136}, {240, 72}, {336, 136}, {336, 152}, {144, 152}}, AcentoClaro);
  Tejado(l, 130, 140, 220, 84, Calor);
  l.Texto(150, 84, "N", {22, Calor, true, Lado::Centro});
  l.Texto(330, 84, "S", {22, Calor, true, Lado::Centro});
}

void TechoLocal(Lienzo& l) {
  Cielo(l);
  // The attic goes before the room, whose ceiling, from 146 to 160, covers its base. That ceiling
  // is then the strip marked 1, and the roof above it is 2.
  l.Poligono({{190, 150}, {300, 80}, {410, 150}}, Papel);
  Habitable(l, 190, 146, 220, 90);
  Tejado(l, 190, 150, 220, 76, Sol);
  Marcar(l, 190, 146, 220, 14);
  l.Texto(300, 137, "Buhardilla", {18, Tinta, false, Lado::Centro});
  Numero(l, 436, 154, "1");
  Numero(l, 386, 96, "2", true);
  Leyenda(l, "Techo al local", "Del local al exterior");
}

void SueloTerreno(Lienzo& l) {
  l.Caja(0, 190, Ancho, Alto - 190, Aire);
  for (double x = 6; x < Ancho; x += 18) l.Trazo({{x, Alto - 10.0}, {x + 14, Alto - 30.0}}, Tierra, 1.2);
  l.Trazo({{0, 190}, {double(Ancho), 190}}, Tierra, 2);
  Habitable(l, 190, 90, 230, 160);
  // The floor lies under the ground line: the room ends at 90 + 160 = 250, 60 pixels below the
  // level of 190, and the dimension line measures just that.
  Marcar(l, 190, 236, 230, 14);
  Cota(l, 160, 190, 250, "Profundidad");
}

void SueloLocal(Lienzo& l) {
  Cielo(l);
  Local(l, 150, 156, 240, 80, "Garaje");
  // Its floor, from 156 to 170, falls on the ceiling of the garage below, so one strip stands for
  // both. The side walls of the garage are marked from 170 down to 236.
  Habitable(l, 150, 84, 240, 86);
  Marcar(l, 150, 156, 240, 14);
  Marcar(l, 150, 170, 14, 66, true);
  Marcar(l, 376, 170, 14, 66, true);
  Numero(l, 414, 162, "1");
  Numero(l, 414, 206, "2", true);
  Leyenda(l, "Suelo al local", "Del local al exterior");
}

void SueloExterior(Lienzo& l) {
  Cielo(l);
  Habitable(l, 100, 150, 180, 86);
  Habitable(l, 100, 70, 290, 94);
  // The lower room ends at x 280 and the upper one at 390: only these 110 pixels of floor have air
  // below.
  Marcar(l, 280, 150, 110, 14);
  l.Flecha({335, 210}, {335, 170}, Frio, 3);
  l.Texto(335, 228, "Aire", {20, Frio, true, Lado::Centro});
}

void VacioSanitario(Lienzo& l) {
  Cielo(l);
  Local(l, 140, 196, 240, 56, "");
  Habitable(l, 140, 96, 240, 114);
  Marcar(l, 140, 196, 240, 14);
  // Openings in both side walls, from 218 to 230 and so above the street at 236. One arrow enters
  // at the left and the other leaves at the right, to show air passing through.
  for (double x : {140.0, 366.0}) l.Caja(x, 218, 14, 12, Blanco);
  l.Flecha({96, 224}, {136, 224}, Frio, 3);
  l.Flecha({384, 224}, {424, 224}, Frio, 3);
  l.Texto(260, 231, "Cámara ventilada", {18, Tinta, false, Lado::Centro});
}

// The whole envelope in one section, each element numbered and listed under the page that asks for it.
struct Elemento {
  // A width of 0 means that no strip is drawn: the sloping roof is a polygon in Envolvente, which
  // also gives its number a fixed place.
  double x, y, w, h; // the strip that is marked
  const char* nombre;
};
struct Grupo {
  const char* pagina;
  Color color;
  // Where the heading goes; the names follow every 30 pixels. Four walls end at 122 + 120 = 242
  // and the next heading is at 290, so a longer group may need the following ones moved.
  Punto lista;
  std::vector<Elemento> elementos;
};
// These strips repeat the geometry of Envolvente and must move with it. The first wall starts at
// 206 + 14 = 220, under the ceiling of the upper dwelling, and ends at its bottom, 344.
const Grupo ENVOLVENTE[] = {{"Muros",
                             Calor,
                             {640, 122},
                             {{60, 220, Muro, 124, "Al exterior"},
                              {230, 344, Muro, 106, "A local no habitable"},
                              {230, 450, Muro, 110, "Al terreno"},
                              {416, 166, Muro, 284, "Medianera"}}},
                            {"Cubiertas",
                             Acento,
                             {640, 290},
                             {{60, 206, 150, Muro, "A local no habitable"},
                              {210, 206, 110, Muro, "Horizontal"},
                              {320, 206, 0, 0, "Inclinada"}}},
                            {"Suelos",
                             Verde,
                             {640, 428},
                             {{60, 330, 80, Muro, "Al exterior"},
                              {140, 330, 90, Muro, "A local no habitable"},
                              {244, 546, 86, Muro, "Al terreno"},
                              {330, 436, 86, Muro, "Vacío sanitario"}}}};

void Envolvente(Lienzo& l) {
  Pagina::Encabezar(l, "Envolvente térmica",
                    "Lo que separa los espacios habitables del exterior, del terreno y de lo no habitable.");
  const double calle = 450, derecha = 600;
  l.Caja(32, calle, derecha - 32, 140, Aire);
  l.Trazo({{32, calle}, {derecha, calle}}, Tierra, 2);
  l.Caja(430, 160, 140, calle - 160, Raya);
  l.Texto(500, 320, "Otro edificio", {Cuerpo, Tinta, false, Lado::Centro});
  l.Poligono({{60, 206}, {135, 140}, {210, 206}}, Papel);
  Tejado(l, 60, 206, 150, 70, Gris);
  l.Texto(135, 196, "Buhardilla", {Nota, Tinta, false, Lado::Centro});
  l.Poligono({{320, 220}, {320, 214}, {430, 154}, {430, 220}}, AcentoClaro);
  // From here the order decides who owns the overlaps. Garage, basement and crawl space go first;
  // the dwellings then cover the ceiling of each and the right wall of the garage, so each shared
  // slab or wall shows once.
  Sala(l, 140, 330, 104, 120, Papel, "");
  l.Texto(192, 400, "Garaje", {Cuerpo, Tinta, false, Lado::Centro});
  Sala(l, 230, 436, 114, 124, AcentoClaro, "");
  l.Texto(294, 506, "Sótano", {Cuerpo, Tinta, false, Lado::Centro});
  l.Caja(344, 450, 72, 26, Papel);
  Sala(l, 230, 330, 200, 120, AcentoClaro, "");
  Sala(l, 60, 206, 370, 138, AcentoClaro, "");
  // Takes away the ceiling from x 320 to 430, so that this part of the dwelling reaches the
  // sloping roof, drawn next in the colour of its group.
  l.Caja(320, 206, 110, 14, AcentoClaro);
  l.Poligono({{312, 206}, {430, 142}, {430, 158}, {320, 218}}, Acento);
  l.Texto(240, 284, "Vivienda", {18, Tinta, false, Lado::Centro});
  l.Texto(330, 400, "Vivienda", {18, Tinta, false, Lado::Centro});

  // Runs on through the three groups, from 1 to 11, so a new element shifts the numbers after it.
  int numero = 0;
  for (const Grupo& grupo : ENVOLVENTE) {
    Punto p = grupo.lista;
    l.Texto(p.x, p.y, grupo.pagina, {16, grupo.color, true});
    for (const Elemento& e : grupo.elementos) {
      p.y += 30;
      const std::string n = std::to_string(++numero);
      l.Caja(e.x, e.y, e.w, e.h, grupo.color);
      // The middle of the strip, or a point on the sloping roof: at x 371 its edges are at about
      // 174 and 190, so 182 lies between them.
      const Punto centro = e.w ? Punto{e.x + e.w / 2, e.y + e.h / 2} : Punto{371, 182};
      // The same numbered disc twice, on the drawing and beside the name, which ties one to the
      // other.
      for (const Punto disco : {centro, Punto{p.x + 12, p.y - 5}}) {
        l.Disco(disco.x, disco.y, 12, grupo.color);
        l.Texto(disco.x, disco.y + 5, n, {Cuerpo, Blanco, true, Lado::Centro});
      }
      l.Texto(p.x + 34, p.y, e.nombre);
    }
  }
}

} // namespace

Dibujos DibujosCerramientos() {
  const std::pair<const char*, void (*)(Lienzo&)> clases[] = {
      {"1Planofachada", PrimerPlano},         {"MuroOtro", MuroLocal},
      {"MuroTerreno", MuroTerreno},           {"CubiertaHz", CubiertaHorizontal},
      {"Techo_Inclinado", CubiertaInclinada}, {"CubiertaOtro", TechoLocal},
      {"SueloTerreno", SueloTerreno},         {"SueloOtro", SueloLocal},
      {"suelo_al_exterior", SueloExterior},   {"Vacio sanitario", VacioSanitario}};
  // The full section has the size of a help page; the scenes in the table all share 480 by 320.
  Dibujos lista{{"envolvente termica.bmp", Pagina::Ancho, Pagina::Alto, Envolvente}};
  for (const auto& [nombre, pintar] : clases)
    lista.push_back({std::string(nombre) + ".bmp", Ancho, Alto, pintar});
  return lista;
}
