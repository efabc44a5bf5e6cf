/*
 * Checks the default values that follow from a slot code or from a window's joint and frame. A
 * code leads to a group name, and the group name to the two surface coefficients.
 */
#include "Edificio/valores_defecto.h"
#include "Edificio/Ranura.h"
#include <gtest/gtest.h>

TEST(ValoresDefecto, GruposYCoeficientes) {
  // he goes with the side named first in the group and hi with the second: SueloExt2 is
  // interior-exterior, so he is 5.88 and hi is 25. The last row shows that an unknown code gives
  // no group and zeros.
  const struct {
    const char *codigo, *grupo;
    float he, hi;
  } casos[] = {{"MuroExt9", "Muros_exterior-interior", 25, 7.69f},
               {"MuroOtro2", "Muros_interior-interior", 7.69f, 7.69f},
               {"MuroTerr1", "Muros_terreno-interior", 9999, 7.69f},
               {"TechoInc3", "Forjados_exterior-interior", 25, 10},
               {"TechoVent1", "Forjados_interior-interior", 10, 10},
               {"TechoVent4", "Forjados_exterior-interior", 25, 10},
               {"TechoTerr2", "Forjados_exterior-interior", 25, 10},
               {"TechoInt4", "Forjados_interior-interior", 10, 10},
               {"SueloExt2", "Forjados_interior-exterior", 5.88f, 25},
               {"SueloTerr3", "Forjados_interior-terreno", 5.88f, 9999},
               {"SueloOtro3", "Forjados_interior-interior", 10, 10},
               {"muroext1", "", 0, 0}};
  for (const auto& c : casos) {
    EXPECT_EQ(GrupoDeRanura(c.codigo), c.grupo) << c.codigo;
    EXPECT_EQ(CoeficienteSuperficialPorDefecto("he", c.grupo), c.he) << c.codigo;
    EXPECT_EQ(CoeficienteSuperficialPorDefecto("hi", c.grupo), c.hi) << c.codigo;
  }
  for (const Ranura& r : RANURAS) EXPECT_NE(GrupoDeRanura(r.codigo), "") << r.codigo;
}

TEST(ValoresDefecto, PermeabilidadPorJuntaYMarco) {
  // Joint 1 gives 300, 457 or 379 depending on the frame; joints 0 and 13 give 0.
  const int casos[][3] = {{1, 2, 300}, {1, 3, 457}, {1, 7, 379}, {10, 0, 0},
                          {12, 5, 9},  {0, 0, 0},   {13, 0, 0}};
  for (const auto& [junta, marco, valor] : casos) {
    DatosHuecos grupo;
    grupo.Indice_tipo_junta = junta;
    grupo.Indice_marco = marco;
    EXPECT_EQ(PermeabilidadHueco(grupo), valor) << junta << " " << marco;
  }
}
