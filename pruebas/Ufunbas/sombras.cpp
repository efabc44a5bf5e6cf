#include "Ufunbas/sombras.h"
#include <gtest/gtest.h>

namespace {

// Sun at 45 degrees straight before the window throws a shadow as long as the overhang; sideways, with a
// profile angle of 45 degrees too, the reveal shades its own depth at the side and at the top.
TEST(Sombras, FraccionSoleadaPorGeometria) {
  const auto soleada =
      TFunBas::CalcularFraccionSoleadaHueco; // azimuth, zenith, o., reveal, overhang, gap, w, h
  const float cenitPerfil45 = 90 - 35.26439f;
  const struct {
    float azimut, cenit;
    const char* orientacion;
    float retranqueo, alero, distancia, ancho, alto, esperada;
  } casos[] = {
      {0, 45, "S", 0, 0, 0, 2, 1, 1},
      {0, 45, "S", 0, 0.5f, 0, 2, 1, 0.5f},
      {0, 45, "S", 0, 0.5f, 0.2f, 2, 1, 0.7f},    // the gap lets 0.2 m more in
      {0, 45, "S", 0.1f, 0.2f, 0.2f, 2, 1, 0.9f}, // overhang harmless, reveal alone
      {0, 45, "S", 0, 1.5f, 0, 2, 1, 0},
      {45, cenitPerfil45, "S", 0.2f, 0, 0, 1, 1, 0.64f},
      {-45, cenitPerfil45, "E", 0.2f, 0, 0, 1, 1, 0.64f},
      {-170, 80, "N", 0, 0, 0, 1, 1, 1}, // 350 degrees apart are 10
      {0, 45, "N", 0, 0, 0, 1, 1, 0},
      {0, 95, "S", 0, 0, 0, 1, 1, 0}, // night
      {0, 45, "S", 0, 0, 0, 0, 1, 0},
  };
  for (const auto& c : casos)
    EXPECT_NEAR(
        soleada(c.azimut, c.cenit, c.orientacion, c.retranqueo, c.alero, c.distancia, c.ancho, c.alto),
        c.esperada, 1e-5)
        << c.orientacion << ' ' << c.azimut << ' ' << c.alero;
}

TEST(Sombras, FactoresTabulados) {
  const auto alero = TFunBas::FactorSombraAlero;
  EXPECT_FLOAT_EQ(alero(0.75f, 0.1f, 1, "S"), 0.50f);
  EXPECT_FLOAT_EQ(alero(0.75f, 0.35f, 1, "S"), 0.64f);
  EXPECT_FLOAT_EQ(alero(1.5f, 1.6f, 2, "SO"), 0.96f);
  EXPECT_FLOAT_EQ(alero(5, 0, 1, "E"), 0.16f);
  EXPECT_FLOAT_EQ(alero(0.2f, 0, 1, "S"), 0.82f); // 0.2 stored is a little more than 0.2
  for (const char* o : {"N", "NE", "NO", "s"}) EXPECT_EQ(alero(0.75f, 0.1f, 1, o), 1) << o;

  const auto retranqueo = TFunBas::FactorSombraRetranqueo;
  EXPECT_EQ(retranqueo(0.15f, 1, 4, "S"), 1);
  EXPECT_FLOAT_EQ(retranqueo(0.15f, 1, 2.9f, "S"), 0.74f);
  EXPECT_FLOAT_EQ(retranqueo(0.6f, 1, 1, "SE"), 0.39f);
  EXPECT_FLOAT_EQ(retranqueo(0.3f, 1, 0.5f, "O"), 0.32f);

  EXPECT_EQ(TFunBas::FactorSombraLucernario(1, 1, 0), 1);
  EXPECT_FLOAT_EQ(TFunBas::FactorSombraLucernario(1, 1, 1), 0.52f);
  EXPECT_FLOAT_EQ(TFunBas::FactorSombraLucernario(1, 10, 1), 0.59f);
  EXPECT_FLOAT_EQ(TFunBas::FactorSombraLucernario(10, 1, 1), 0.59f);

  EXPECT_FLOAT_EQ(TFunBas::CalcularFactorSombraLamas(7, "E"), 0.63f);
  EXPECT_FLOAT_EQ(TFunBas::CalcularFactorSombraLamas(4, "SE"), 0.46f);
  EXPECT_FLOAT_EQ(TFunBas::CalcularFactorSombraLamas(22, "O"), 0.48f);
  for (const int tipo : {-1, 0, 23}) EXPECT_EQ(TFunBas::CalcularFactorSombraLamas(tipo, "S"), 1);
  EXPECT_EQ(TFunBas::CalcularFactorSombraLamas(7, "N"), 1);
}

TEST(Sombras, ElementosMoviles) {
  const auto factor = TFunBas::CalcularFactorSombraMovil;
  EXPECT_EQ(factor(0, 3, 1), 1);
  EXPECT_FLOAT_EQ(factor(13, 0, 5.7f), 0.06f);
  EXPECT_FLOAT_EQ(factor(9, 4, 0.5f), 0.51f); // the family decides, not the U
  EXPECT_FLOAT_EQ(factor(4, 5, 5), 0.20f);
  EXPECT_FLOAT_EQ(factor(4, 5, 3), 0.20f);
  EXPECT_FLOAT_EQ(factor(4, 5, 1.6f), 0.17f);
  EXPECT_FLOAT_EQ(factor(4, 5, 1.59f), 0.13f);
  EXPECT_EQ(factor(14, 0, 1), 0);

  const auto activa = TFunBas::CalcularFraccionActivaSombraMovil; // hour, season, summer, winter, W/m2
  EXPECT_EQ(activa(12, "Verano", 0, 0, 300), 0);
  EXPECT_FLOAT_EQ(activa(12, "Verano", 0, 0, 301), 0.5f);
  EXPECT_EQ(activa(24 * 200 + 8, "Verano", 0, 0, 301), 0);
  EXPECT_EQ(activa(24 * 200 + 12, "Verano", 5, 0, 400), 0);
  EXPECT_FLOAT_EQ(activa(20, "Verano", 8, 0, 1), 0.9f); // automatic ones at any hour
  EXPECT_EQ(activa(12, "Verano", 9, 0, 900), 0);
  EXPECT_EQ(activa(3, "Invierno", 0, 3, 1), 0);
  EXPECT_FLOAT_EQ(activa(12, "Invierno", 0, 1, 0), 0.7f);

  const auto estimada = TFunBas::EstimarFraccionActivaSombraMovil;
  EXPECT_EQ(estimada(20, "Verano", 8, 0), 0);
  EXPECT_FLOAT_EQ(estimada(19, "Verano", 8, 0), 0.5f);
  EXPECT_EQ(estimada(3, "Invierno", 0, 0), 1);
  EXPECT_FLOAT_EQ(estimada(12, "Invierno", 0, 0), 0.5f);

  EXPECT_FLOAT_EQ(TFunBas::CalcularFraccionActivaSombraDefecto(13, "Verano"), 0.3f);
  EXPECT_EQ(TFunBas::CalcularFraccionActivaSombraDefecto(24, "Verano"), 0);
  EXPECT_EQ(TFunBas::CalcularFraccionActivaSombraDefecto(24, "Invierno"), 1);
}

} // namespace
