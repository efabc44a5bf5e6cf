/*
 * Draws sections of walls and slabs from their layers and checks the size of each picture, with
 * the strip of ground as what exceeds the layers.
 */
#include "Ufunbas/seccion.h"
#include "comun/carpetas.h"
#include "Edificio/entorno.h"
#include <gtest/gtest.h>

TEST(Seccion, CapasYTerreno) {
  entorno.CarpetaPrograma = CARPETA_PROGRAMA;
  const struct {
    const char* grupo;
    std::vector<std::string> iniciales, espesores;
    int ancho, alto; // without the strip of ground
    bool terreno;
  } casos[] = {{"Muros_exterior-interior", {"LP", "??"}, {"0,150", "0,050"}, 40, 74, false},
               {"Forjados_interior-interior", {"TT"}, {"0,250"}, 200, 20, false},
               {"Forjados_exterior-interior", {"HA"}, {"0,250"}, 200, 25, false},
               {"Forjados_interior-terreno", {}, {}, 200, 0, true},
               {"Muros_terreno-interior", {"HA"}, {"0.3"}, 60, 74, true}};
  for (const auto& c : casos) {
    const Bitmap b = DibujarSeccionCerramiento(c.iniciales, c.espesores, int(c.iniciales.size()), c.grupo);
    const bool muro = c.alto == 74;
    EXPECT_EQ(muro ? b.Alto() : b.Ancho(), muro ? 74 : 200) << c.grupo;
    // Walls are 74 high and grow in width, slabs are 200 wide and grow in height. Layers of 0,150
    // and 0,050 make a wall 40 wide, and 0.3 makes 60.
    const int grosor = muro ? b.Ancho() - c.ancho : b.Alto() - c.alto;
    EXPECT_EQ(grosor > 0, c.terreno) << c.grupo;
    EXPECT_GE(grosor, 0) << c.grupo;
  }
}
