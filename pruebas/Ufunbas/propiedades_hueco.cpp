/*
 * Checks the lookups that turn a choice of glass, frame or shutter box, or a zone, into the
 * thermal values of a window group. The functions work in place on a DatosHuecos: known choices
 * overwrite its values, unknown ones leave them as they were. Some tests take one object through
 * several steps, so the order of those steps matters.
 */
#include "Ufunbas/propiedades_hueco.h"
#include <gtest/gtest.h>

namespace {

TEST(PropiedadesHueco, Vidrios) {
  const struct {
    int familia;
    const char* codigo;
    float ventana, lucernario, g;
  } casos[] = {{0, "4", 5.7f, 6.9f, 0.85f},        {0, "661a", 5.4f, 6.5f, 0.85f},
               {1, "4-12-4", 2.8f, 3.4f, 0.75f},   {2, "4-12-4", 2.0f, 2.6f, 0.7f},
               {3, "4-12-4", 1.8f, 2.4f, 0.7f},    {4, "4-12-4", 1.6f, 2.2f, 0.7f},
               {4, "4-20-661a", 1.4f, 2.1f, 0.7f}, {2, "4-6-661a", 2.6f, 2.9f, 0.7f}};
  for (const auto& c : casos) {
    // The last argument asks for the value of a skylight: 4-12-4 in family 2 gives 2.0 with false
    // and 2.6 with true.
    const auto v = CatalogoVidrios(c.familia, c.codigo, false),
               l = CatalogoVidrios(c.familia, c.codigo, true);
    ASSERT_TRUE(v && l) << c.codigo;
    EXPECT_FLOAT_EQ(v->u, c.ventana) << c.familia << c.codigo;
    EXPECT_FLOAT_EQ(l->u, c.lucernario) << c.familia << c.codigo;
    EXPECT_FLOAT_EQ(v->g, c.g);
  }
  // A code of every list is in the catalogue; better families lose less, wider gaps and upright glass too.
  for (int f = 0; f < 5; ++f) {
    const auto codigos = CodigosVidrio(f);
    EXPECT_EQ(codigos.size(), f ? 30u : 7u);
    for (const auto& codigo : codigos) {
      ASSERT_TRUE(CatalogoVidrios(f, codigo, false)) << f << " " << codigo;
      EXPECT_LT(CatalogoVidrios(f, codigo, false)->u, CatalogoVidrios(f, codigo, true)->u) << f << codigo;
      // Family 0 lists 7 codes and family 1 has 30, so the two cannot be matched code by code; the
      // comparison starts with family 2.
      if (f > 1) {
        EXPECT_LT(CatalogoVidrios(f, codigo, false)->u, CatalogoVidrios(f - 1, codigo, false)->u) << codigo;
      }
    }
  }
  EXPECT_TRUE(CodigosVidrio(5).empty() && CodigosVidrio(-1).empty());
  EXPECT_FALSE(CatalogoVidrios(1, "4", false) || CatalogoVidrios(5, "4", false) ||
               CatalogoVidrios(0, "", true));
}

TEST(PropiedadesHueco, LoDesconocidoConservaSusValores) {
  DatosHuecos g;
  g.U_cristal_W_m2K = 2.34f, g.FS_cristal_tanto_por_uno = 0.5f, g.U_marco_W_m2K = 3.21f;
  g.Permeabilidad_Ventanas = 33;
  // 30 and 7 are the first index past the 30 codes of family 1 and the 7 of family 0; families end
  // at 4.
  for (auto [familia, codigo] : {std::pair{1, -1}, {1, 30}, {0, 7}, {5, 0}, {9, 0}}) {
    g.Indice_tipo_cristal = familia, g.Indice_cristal_concreto = codigo;
    AplicarCristal(g);
  }
  g.Indice_marco = 7; // "Otros"
  AplicarMarco(g);
  EXPECT_EQ(g.U_cristal_W_m2K, 2.34f);
  EXPECT_EQ(g.FS_cristal_tanto_por_uno, 0.5f);
  EXPECT_EQ(g.U_marco_W_m2K, 3.21f);
  EXPECT_EQ(g.Permeabilidad_Ventanas, 33);
}

TEST(PropiedadesHueco, ElMarcoTraeSuUYSuPermeabilidad) {
  DatosHuecos g;
  g.Indice_tipo_junta = 1; // sliding, loose
  for (auto [marco, u, permeabilidad] : {std::tuple{0, 5.7f, 300.f}, {3, 2.2f, 457.f}, {6, 1.8f, 379.f}}) {
    g.Indice_marco = marco;
    AplicarMarco(g);
    EXPECT_EQ(g.U_marco_W_m2K, u);
    EXPECT_EQ(g.Permeabilidad_Ventanas, permeabilidad);
  }
  // The frame is still 6 from the last round, so the change from 1.8 to 1.9 comes from the
  // skylight alone.
  g.Tipo_de_hueco = LUCERNARIO;
  AplicarMarco(g);
  EXPECT_EQ(g.U_marco_W_m2K, 1.9f);
}

// The code asks for tighter windows where winters are hard.
TEST(PropiedadesHueco, UnGrupoNuevoEsTanEstancoComoPideSuZona) {
  const std::pair<const char*, float> casos[] = {
      {"alfa3c", 50}, {"A4", 50}, {"B3", 50}, {"C1", 27}, {"E1", 27}};
  for (const auto& [zona, permeabilidad] : casos) {
    DatosHuecos g;
    IniciarGrupoHuecos(g, 1, zona);
    EXPECT_EQ(g.Permeabilidad_Ventanas, permeabilidad) << zona;
  }
}

TEST(PropiedadesHueco, CajaDePersiana) {
  DatosHuecos g;
  g.Existe_Caja_persiana = 0;
  g.Tipo_de_U_Caja_persiana = 2, g.Tipo_de_Vinf_Caja_persiana = 1;
  AjustarCajaPersiana(g);
  EXPECT_EQ(g.U_Caja_de_persiana_W_m2K, 0.8f);
  EXPECT_EQ(g.Vinf_Caja_de_persiana_m3_h, 1);
  g.Tipo_de_U_Caja_persiana = 3; // typed: keeps the last one
  AjustarCajaPersiana(g);
  EXPECT_EQ(g.U_Caja_de_persiana_W_m2K, 0.8f);
  g.Tipo_de_U_Caja_persiana = -4; // of a damaged file
  AjustarCajaPersiana(g);
  EXPECT_EQ(g.Tipo_de_U_Caja_persiana, 3);
  g.Existe_Caja_persiana = 1; // it may come back
  AjustarCajaPersiana(g);
  EXPECT_EQ(g.U_Caja_de_persiana_W_m2K, 0.8f);
  g.Existe_Caja_persiana = 0;
  // The type is still 3, left by the call that met -4, and would keep a value such as 0.8; a 0 is
  // replaced by 3.5.
  g.U_Caja_de_persiana_W_m2K = 0; // as older files have it
  AjustarCajaPersiana(g);
  EXPECT_EQ(g.U_Caja_de_persiana_W_m2K, 3.5f);
}

TEST(PropiedadesHueco, FactorSolar) {
  DatosHuecos g;
  g.FS_cristal_tanto_por_uno = 0.75f, g.U_marco_W_m2K = 4;
  // The 10 % of frame is what DatosHuecos starts with: 0.675 + 0.0112 = 0.6862.
  EXPECT_NEAR(FactorSolarHueco(g), 0.9 * 0.75 + 0.1 * 0.04 * 4 * 0.7, 1e-6);
  g.Fraccion_marco_tanto_por_cien = 100;
  // All frame gives 0, and not the 0.04 * 4 * 0.7 = 0.112 that the sum above would leave.
  EXPECT_EQ(FactorSolarHueco(g), 0);
}

} // namespace
