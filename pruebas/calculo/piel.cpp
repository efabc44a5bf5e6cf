// Which skins somebody has, however odd, and which are a slip of the pen.
#include "calculo/piel.h"
#include "comun/programa.h"
#include "Edificio/cerramientos.h"
#include "Edificio/orientaciones.h"
#include "Ufunbas/propiedades_hueco.h"
#include <cmath>
#include <gtest/gtest.h>

namespace {
// Values for Tipologia_edificio. The limits depend on them: the same skin may be refused for a
// house and accepted for a flat.
constexpr int CASA = 0, BLOQUE = 1, PISO = 2, LOCAL = 7;
// In the order of Forma::fachadas, since both are walked with one index.
constexpr int LADOS[] = {NORTE, OESTE, SUR, ESTE};

struct Forma {
  const char* nombre;
  int uso;
  float suelo, alto; // m2 of ground, m of a storey
  int plantas;
  std::array<float, 4> fachadas; // m, north, west, south, east
  float medianeras = 0;          // m
};

// A third of each facade is glass.
struct Cuerpo : ProyectoNuevo {
  // Bound before the constructor's body runs, which is possible because the base class has already
  // made the building.
  Huecos& ventana = *edificio().ObtenerHuecos(0);

  explicit Cuerpo(const Forma& f) {
    Datos([&](DatosGenerales& d) { d.Tipologia_edificio = f.uso; });
    Recinto& z = zona();
    // The ground is that of one storey, the habitable area that of all of them; the volume follows
    // from the latter.
    z.Suelo_habitable_m2 = f.suelo * f.plantas;
    z.Volumen_total_m3 = z.Suelo_habitable_m2 * f.alto;
    z.Suelo_al_terreno_m2(1) = z.Cubierta_horiz_sol_m2(1) = f.suelo;
    // The perimeter of a square with this ground, whatever the real shape: 40 m for 100 m2.
    z.Perimetro_Ext_Suelo_Terreno_m(1) = 4 * std::sqrt(f.suelo);
    ventana.Ancho_m = 1.5f, ventana.Alto_m = 1.25f;
    for (int i = 0; i < 4; ++i) {
      const float area = f.fachadas[i] * f.alto * f.plantas;
      // A window measures 1,5 x 1,25 = 1,875 m2 and the count is cut down to a whole number. A
      // facade of 10 x 2,7 = 27 m2 gives 27 / 3 / 1,875 = 4,8, so 4 windows with 7,5 m2, and 19,5
      // m2 of wall remain.
      const int ventanas = int(area / 3 / 1.875f);
      ventana.Columnas[LADOS[i]].AnadirVentanas(ventanas, &z);
      z.Muro_ext_m2(1, LADOS[i]) = area - 1.875f * ventanas;
    }
    z.Muro_adiabatico_m2(1) = f.medianeras * f.alto * f.plantas;
  }
  // An empty text means that the skin is accepted.
  std::string Rechazo() { return PielImposible(edificio()); }
};
} // namespace

TEST(Piel, CadaUnoConstruyeComoQuiere) {
  const Forma formas[] = {{"house", CASA, 100, 2.7f, 1, {10, 10, 10, 10}},
                          {"terraced house 4 m wide", CASA, 48, 2.6f, 3, {4, 0, 4, 0}},
                          {"the same with its neighbours", CASA, 48, 2.6f, 3, {4, 0, 4, 0}, 24},
                          {"house round a courtyard of 5 x 5 m", CASA, 119, 2.7f, 1, {17, 17, 17, 17}},
                          {"tower", BLOQUE, 400, 2.8f, 30, {20, 20, 20, 20}},
                          {"ring of 12 m round a block of 80 x 80", BLOQUE, 3264, 3, 6, {136, 136, 136, 136}},
                          {"terraces of 250 m", BLOQUE, 2250, 2.6f, 2, {250, 9, 250, 9}},
                          {"flat with one facade", PISO, 80, 2.6f, 1, {0, 0, 5, 0}},
                          {"shop with one facade", LOCAL, 125, 3.5f, 1, {0, 0, 5, 0}},
                          {"cloister of 7,5 m round 30 x 30", LOCAL, 1125, 4, 2, {75, 75, 75, 75}},
                          {"ten pavilions of 8 x 16", LOCAL, 1280, 3, 1, {160, 80, 160, 80}},
                          {"hospital of ten pavilions of 15 x 50", LOCAL, 7500, 4, 3, {500, 150, 500, 150}},
                          {"hall", LOCAL, 20000, 4.5f, 1, {160, 125, 160, 125}}};
  for (const Forma& f : formas) {
    SCOPED_TRACE(f.nombre);
    EXPECT_EQ(Cuerpo(f).Rechazo(), "");
    Cuerpo diez(f);
    // The windows stay as they were: a facade of 27 m2 becomes 195 + 7,5 = 202,5 m2, as if the
    // decimal point of the wall had slipped.
    for (int o : LADOS) diez.zona().Muro_ext_m2(1, o) *= 10;
    if (f.fachadas[0] == 0) continue; // its other sides are neighbours
    EXPECT_NE(diez.Rechazo().find("no caben más de"), std::string::npos);
  }
}

// By a point of decimals that slipped.
TEST(Piel, UnaComaEnOtroSitio) {
  // Each change is made to the same sound building. The text is a piece of the expected refusal,
  // and an empty one says that the building must be accepted.
  const struct {
    int uso;
    const char* texto;
    void (*cambio)(Cuerpo&);
  } casos[] = {
      {CASA, "La fachada Sur tiene", [](Cuerpo& c) { c.zona().Muro_ext_m2(1, SUR) *= 10; }},
      {CASA, "Hay ventanas al Sur en una fachada con ",
       [](Cuerpo& c) {
         // Leaves 1,95 m2 of wall on each side against 7,5 m2 of windows. North and west then lose
         // their windows, so the refusal has to name the south.
         for (int o : LADOS) c.zona().Muro_ext_m2(1, o) /= 10;
         c.ventana.Columna_norte->QuitarVentanas(99), c.ventana.Columna_oeste->QuitarVentanas(99);
       }},
      {PISO, "Faltan las fachadas", // its neighbours are there
       [](Cuerpo& c) {
         for (int o : LADOS) c.zona().Muro_ext_m2(1, o) = 0;
         // The four facades of 27 m2, written down as party walls.
         c.zona().Muro_adiabatico_m2(1) = 108;
       }},
      {CASA, "Hay 1000 m2 de cubierta sobre 100 m2 de suelo",
       [](Cuerpo& c) { c.zona().Cubierta_horiz_sol_m2(1) *= 10; }},
      {CASA, "Hay 100 m2 de cubierta sobre 10 m2 de suelo",
       [](Cuerpo& c) { c.zona().Suelo_al_terreno_m2(1) /= 10; }},
      {PISO, "Hay 100 m2 habitables sobre 10 m2 de suelo",
       [](Cuerpo& c) { c.zona().Suelo_al_terreno_m2(1) = 10, c.zona().Cubierta_horiz_sol_m2(1) = 0; }},
      {CASA, "10 m2 de tejado sobre 100 m2 de techo",
       [](Cuerpo& c) {
         // A ventilated ceiling of 100 m2 needs a roof above it, and 10 m2 cannot cover it. The
         // same figures are accepted for the flat in the next case.
         c.zona().Cubierta_horiz_sol_m2(1) = 0, c.zona().Cubierta_techo_ventilado_m2(1) = 100;
         c.zona().Cubierta_buhardilla_ext_m2(1) = 10;
       }},
      {PISO, "",
       [](Cuerpo& c) { // over a flat there may be another unheated room
         c.zona().Cubierta_horiz_sol_m2(1) = 0, c.zona().Cubierta_techo_ventilado_m2(1) = 100;
         c.zona().Cubierta_buhardilla_ext_m2(1) = 10;
       }},
      {CASA, "carece de ventanas",
       [](Cuerpo& c) {
         // There are four windows on each side, so 99 takes them all away.
         for (ColumnaHuecos& columna : c.ventana.Columnas) columna.QuitarVentanas(99);
       }},
      {CASA, "4,0 m de perímetro bajo 40 m de fachadas",
       [](Cuerpo& c) { c.zona().Perimetro_Ext_Suelo_Terreno_m(1) /= 10; }},
      {CASA, "4000,0 m de perímetro bajo 40 m de fachadas",
       [](Cuerpo& c) { c.zona().Perimetro_Ext_Suelo_Terreno_m(1) *= 100; }},
      {CASA, "«Alto» no puede ser de 12,50 m, como máximo 6,4", [](Cuerpo& c) { c.ventana.Alto_m *= 10; }},
      {CASA, "«Alto» no puede ser de 0,12 m", [](Cuerpo& c) { c.ventana.Alto_m /= 10; }},
      {CASA, "«Vuelo del alero» no puede ser de 80,00 m", [](Cuerpo& c) { c.ventana.Longitud_alero_m = 80; }},
      {CASA, "«Altura caja» no puede ser de 25,00 m",
       [](Cuerpo& c) { c.ventana.Existe_Caja_persiana = 0, c.ventana.Altura_Caja_de_persiana_m = 25; }},
      {LOCAL, "", [](Cuerpo& c) { c.ventana.Longitud_alero_m = 12; }}, // a petrol station's
      {LOCAL, "", // the ground floor fills its plot, with courtyards above
       [](Cuerpo& c) { c.zona().Perimetro_Ext_Suelo_Terreno_m(1) = 10; }},
      {PISO, "", [](Cuerpo& c) { // under the roof, with its windows there
         for (ColumnaHuecos& columna : c.ventana.Columnas) columna.QuitarVentanas(99);
         // No facade at all, but here the skylights and 110 m2 of sloping roof stand in for it,
         // unlike the flat above whose facades are missing.
         for (int o : LADOS) c.zona().Muro_ext_m2(1, o) = 0;
         c.ventana.Tipo_de_hueco = LUCERNARIO, c.ventana.Columna_Hz->AnadirVentanas(4, &c.zona());
         c.zona().Cubierta_horiz_sol_m2(1) = 0, c.zona().Cubierta_incl_m2(1, SUR) = 110;
       }}};
  for (const auto& caso : casos) {
    Cuerpo c({"", caso.uso, 100, 2.7f, 1, {10, 10, 10, 10}});
    caso.cambio(c);
    const std::string dicho = c.Rechazo();
    // This line decides the cases to be accepted, because a search for an empty text succeeds in
    // any string.
    EXPECT_EQ(dicho.empty(), !*caso.texto) << dicho;
    EXPECT_NE(dicho.find(caso.texto), std::string::npos) << caso.texto << "\n" << dicho;
  }
}

// What is missing may be a facade or a neighbour: a word that goes once the neighbour is written down.
TEST(Piel, UnaFachadaOlvidadaSeDice) {
  // A flat of 9 x 10 m has 38 m of perimeter. Facades of 18 m and neighbours of 13 m leave 7 m
  // unexplained, which is still let pass.
  EXPECT_EQ(AvisoPiel(Cuerpo({"7 m toward the landing", PISO, 90, 2.6f, 1, {9, 0, 9, 0}, 13}).edificio()),
            "");
  Cuerpo interior({"walls between floor and ceiling", CASA, 100, 2.45f, 2, {10, 10, 10, 10}});
  // 560 m3 over 200 m2 are 2,8 m a storey, while the walls are 2,45 m high. The thickness of the
  // floors must not be taken for missing wall.
  interior.zona().Volumen_total_m3 = 560;
  EXPECT_EQ(AvisoPiel(interior.edificio()), "");
  Cuerpo dos({"two storeys, the floor of one", LOCAL, 100, 3.2f, 2, {10, 10, 10, 10}});
  // The volume stays at 640 m3, so 100 m2 give 6,4 m for each storey. That is worth a warning but
  // no refusal.
  dos.zona().Suelo_habitable_m2 = 100;
  EXPECT_EQ(dos.Rechazo(), "");
  EXPECT_NE(AvisoPiel(dos.edificio()).find("Cada planta mide 6,4 m"), std::string::npos);
  for (int uso : {CASA, PISO, LOCAL}) {
    Cuerpo c({"", uso, 100, 2.7f, 1, {10, 10, 10, 10}});
    EXPECT_EQ(AvisoPiel(c.edificio()), "");
    c.ventana.Columna_oeste->QuitarVentanas(99);
    c.zona().Muro_ext_m2(1, OESTE) = 0;
    EXPECT_EQ(c.Rechazo(), "");
    EXPECT_NE(AvisoPiel(c.edificio()).find("«Medianeras»"), std::string::npos);
    // Exactly the 27 m2 that the west facade lost, which silences the warning.
    c.zona().Muro_adiabatico_m2(1) = 27;
    EXPECT_EQ(AvisoPiel(c.edificio()), "");
    c.zona().Muro_adiabatico_m2(1) = 60; // also where neighbours and courtyards have more walls than enough
    // The swap moves the east wall to the north side of the second wall type. The total area is
    // unchanged, so a check of sums alone would miss that the eastern windows have lost their
    // wall. The same swap further down puts it back.
    std::swap(c.zona().Muro_ext_m2(1, ESTE), c.zona().Muro_ext_m2(2, NORTE));
    EXPECT_NE(AvisoPiel(c.edificio()).find("Hay ventanas al Este en una fachada sin muro"),
              std::string::npos);
    std::swap(c.zona().Muro_ext_m2(1, ESTE), c.zona().Muro_ext_m2(2, NORTE));
    c.zona().Cubierta_horiz_sol_m2(1) = 60;
    EXPECT_NE(AvisoPiel(c.edificio()).find("«Cubiertas»"), std::string::npos);
    // Completes the 60 m2 of roof to the 100 m2 of the floor, as a ceiling under a neighbour.
    c.zona().Cubierta_adiabatico_m2(1) = 40;
    EXPECT_EQ(AvisoPiel(c.edificio()), "");
  }
}
