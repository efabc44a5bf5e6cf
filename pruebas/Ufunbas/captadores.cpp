/*
 * Checks the heat output of solar collectors against an exact solution and at the limits where
 * nothing circulates, then the table of minimum solar fractions. Campo bundles the inputs with
 * workable defaults, so a test changes a few of them and calls potencia().
 */
#include "Ufunbas/captadores.h"
#include <cmath>
#include <gtest/gtest.h>
#include <limits>

namespace {

struct Campo {
  float n = 4, area = 2, eta0 = 0.75f, a1 = 3.8f, a2 = 0.01f, caudal = 50, entrada = 45, g = 800,
        exterior = 20, dtMinimo = 2, cp = 4184;
  float potencia() const {
    return TFunBas::CalcularPotenciaCaptadores(n, area, eta0, a1, a2, caudal, entrada, g, exterior, dtMinimo,
                                               cp);
  }
  // The balance between gain and flow is a quadratic in the mean temperature above outside.
  double balance() const {
    // The mean rises by half of what the outlet does, hence the 2; 3600 turns the hourly flow into
    // seconds.
    const double k = 2 * caudal / 3600.0 * cp; // W/(m2 K) of rise of the mean temperature
    const double x0 = entrada - exterior, b = a1 + k, c = -(eta0 * g + k * x0);
    // Positive root of a2 x^2 + b x + c = 0; it divides by a2, so a2 must not be 0 here.
    const double x = (-b + std::sqrt(b * b - 4 * a2 * c)) / (2 * a2);
    return k * (x - x0) * n * area;
  }
};

TEST(Captadores, PotenciaComoElBalanceExacto) {
  Campo c;
  EXPECT_NEAR(c.potencia() / c.balance(), 1, 0.002);
  c.g = 300, c.entrada = 30;
  EXPECT_NEAR(c.potencia() / c.balance(), 1, 0.002);
  c.caudal = 1; // so little that plain substitution never settles
  c.dtMinimo = 0.1f;
  EXPECT_NEAR(c.potencia() / c.balance(), 1, 0.002);
}

TEST(Captadores, CuandoNoCircula) {
  Campo c;
  c.a1 = c.a2 = 0;
  EXPECT_FLOAT_EQ(c.potencia(), 0.75f * 800 * 8);
  const double subida = 0.75 * 800 / (50 / 3600.0 * 4184); // 10.3 K
  c.dtMinimo = subida + 0.01;
  EXPECT_EQ(c.potencia(), 0);
  c.dtMinimo = subida - 0.01;
  EXPECT_GT(c.potencia(), 0);
  c = {};
  // 180 K above outside costs 3.8 * 180 + 0.01 * 180^2 = 1008 W/m2 against a gain of 600.
  c.entrada = 200; // loses more than it takes in
  EXPECT_EQ(c.potencia(), 0);
  for (float Campo::*dato : {&Campo::n, &Campo::area, &Campo::caudal, &Campo::g, &Campo::cp}) {
    c = {};
    c.*dato = 0;
    EXPECT_EQ(c.potencia(), 0);
    c.*dato = std::numeric_limits<float>::quiet_NaN();
    EXPECT_TRUE(std::isfinite(c.potencia()));
    c.*dato = -1;
    EXPECT_TRUE(std::isfinite(c.potencia()));
  }
}

TEST(Captadores, ContribucionMinima) {
  // Upper limits belong to their band: zone II asks 0.3 at 5000 litres and 0.4 just above. The
  // zone must be in capitals.
  const struct {
    const char* zona;
    float litros, fraccion;
  } casos[] = {{"V", 50, 0},       {"III", 50.1f, 0.4f}, {"II", 5000, 0.3f}, {"II", 5000.5f, 0.4f},
               {"V", 10000, 0.7f}, {"II", 20000, 0.5f},  {"I", 1e6f, 0.3f},  {"iii", 3000, 0}};
  for (const auto& c : casos)
    EXPECT_FLOAT_EQ(TFunBas::ContribucionSolarMinima(c.zona, c.litros), c.fraccion)
        << c.zona << ' ' << c.litros;
}

} // namespace
