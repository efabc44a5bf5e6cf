/*
 * Checks the ground heat loss functions of TFunBas in two ways: the interpolated tables against
 * formulas, chosen cells and the rule that more insulation, depth or floor never raises U, and the
 * coefficient functions against the same formulas worked out in double. Norma holds the constants
 * and the two formulas that several tests share, so a change there moves many expected values at
 * once. The last test feeds zeros, negatives, huge values, NaN and infinities and asks only for
 * finite results.
 */
#include "Ufunbas/terreno.h"
#include <cmath>
#include <gtest/gtest.h>
#include <limits>

namespace {

// EN ISO 13370 written out anew: clay ground of 2 W/(m K), walls 0.3 m thick.
struct Norma {
  // delta is the root of 6.3e7 / 6.28e6, about 3.17 m. Its first 2 is lambda written out, so
  // another lambda has to be changed there too.
  const double lambda = 2, delta = std::sqrt(3.15e7 * 2 / (M_PI * 2.0e6));
  // Turns resistances into metres of ground and adds the wall: with rf = 0.9 it is 0.3 + 2 * 1.11
  // = 2.52 m.
  double dt(double rf) const { return 0.3 + lambda * (0.17 + rf + 0.04); }
  double u0(double b, double d) const {
    // The logarithm serves while d is below b, as with 2.52 against 4.44; from d = b on, as in the
    // well insulated 3 m square below, the plain quotient takes over.
    return d < b ? 2 * lambda / (M_PI * b + d) * std::log(M_PI * b / d + 1) : lambda / (0.457 * b + d);
  }
};

// The tables are rounded figures of the same standard, for thinner walls.
TEST(TerrenoTablas, CercaDeLaNorma) {
  const Norma n;
  // 0.52 m: the wall counts as 0.1 m here instead of the 0.3 m in Norma::dt.
  const double dt = 0.1 + 2 * (0.17 + 0.04);
  for (const float b : {5.0f, 7.0f, 10.0f, 20.0f})
    for (const float d : {0.0f, 0.5f, 1.0f, 1.5f})
      for (const float ra : {0.0f, 0.5f, 1.0f, 2.5f}) {
        // Both logarithms are equal when d or ra is 0, so the edge term vanishes; otherwise it is
        // negative and lowers U. It is per metre of perimeter, hence the 2 / b below, which is
        // perimeter over area.
        const double borde = -2 / M_PI * (std::log(2 * d / dt + 1) - std::log(2 * d / (dt + 2 * ra) + 1));
        EXPECT_NEAR(TFunBas::InterpolarUSueloTerreno(ra, d, b), n.u0(b, dt) + 2 * borde / b, 0.04)
            << ra << ' ' << d << ' ' << b;
      }
  for (const float r : {0.0f, 1.0f, 2.0f})
    for (const float z : {0.5f, 2.0f, 6.0f}) {
      const double dw = 2 * (0.13 + r + 0.04);
      const double u = 2 * 2 / (M_PI * z) * (1 + 0.5 * dw / (dw + z)) * std::log(z / dw + 1);
      // The tolerance is relative, 13 %, because U varies widely between a bare shallow wall and
      // an insulated deep one.
      EXPECT_NEAR(TFunBas::InterpolarUMuroTerreno(r, z) / u, 1, 0.13) << r << ' ' << z;
    }
}

TEST(TerrenoTablas, Solera) {
  // Several rows pin the ends of the table: B' 0.2 gives the 2.35 of B' 1, a width of 2 gives the
  // 0.36 of 1.5, and negative resistance and width count as 0.
  const auto u = TFunBas::InterpolarUSueloTerreno; // resistance, width, B'
  const struct {
    float ra, d, b, esperada;
  } casos[] = {
      {0, 0, 1, 2.35f},     {0, 0, 3, 1.60f},        {0, 0, 0.2f, 2.35f},
      {2.5f, 0, 5, 0.85f}, // no width, no effect
      {0.25f, 1, 5, 0.75f}, {0.5f, 0.75f, 5, 0.67f}, {1, 1.5f, 10, 0.36f},
      {1, 2, 10, 0.36f},    {4, 1.5f, 20, 0.20f},    {2.5f, 1.5f, 40, 0.20f},
      {-1, -1, 8, 0.60f},   {0.5f, 1.5f, 7, 0.52f},
  };
  for (const auto& c : casos)
    EXPECT_NEAR(u(c.ra, c.d, c.b), c.esperada, 1e-5) << c.ra << ' ' << c.d << ' ' << c.b;
  // More insulation or a larger floor never loses more: a slip in a table cell would show.
  for (float b = 1; b < 22; b += 0.5f)
    for (float d = 0; d < 1.8f; d += 0.25f)
      for (float ra = 0; ra < 2.8f; ra += 0.25f) {
        // The loops run past the last B', width and resistance, so the flat stretches are covered
        // too; 1e-6 allows for rounding where both sides should be equal.
        EXPECT_LE(u(ra, d, b + 0.5f), u(ra, d, b) + 1e-6) << ra << ' ' << d << ' ' << b;
        EXPECT_LE(u(ra + 0.25f, d, b), u(ra, d, b) + 1e-6) << ra << ' ' << d << ' ' << b;
        EXPECT_LE(u(ra, d + 0.25f, b), u(ra, d, b) + 1e-6) << ra << ' ' << d << ' ' << b;
      }
}

TEST(TerrenoTablas, SueloEnterradoMuroYVacioSanitario) {
  for (float b = 4; b < 38; ++b)
    for (float r = 0; r < 2.8f; r += 0.25f) {
      for (float z = 0.5f; z < 4; ++z)
        EXPECT_LE(TFunBas::InterpolarUSueloEnterrado(r, z + 1, b),
                  TFunBas::InterpolarUSueloEnterrado(r, z, b));
      EXPECT_LE(TFunBas::InterpolarUSueloEnterrado(r + 0.25f, 1, b),
                TFunBas::InterpolarUSueloEnterrado(r, 1, b));
      EXPECT_LE(TFunBas::InterpolarUSueloVacioSanitario(b + 1, r),
                TFunBas::InterpolarUSueloVacioSanitario(b, r));
      EXPECT_LE(TFunBas::InterpolarUSueloVacioSanitario(b, r + 0.25f),
                TFunBas::InterpolarUSueloVacioSanitario(b, r));
      // b / 4 serves as a wall depth from 1 to 9.25 m, and 0.25 less is the depth of the step
      // before.
      EXPECT_LE(TFunBas::InterpolarUMuroTerreno(r, b / 4), TFunBas::InterpolarUMuroTerreno(r, b / 4 - 0.25f));
      EXPECT_LE(TFunBas::InterpolarUMuroTerreno(r + 0.25f, b / 4), TFunBas::InterpolarUMuroTerreno(r, b / 4));
    }
  EXPECT_FLOAT_EQ(TFunBas::InterpolarUSueloEnterrado(0, 1, 3), 0.64f); // depth bands: up to 1 m, above it
  EXPECT_FLOAT_EQ(TFunBas::InterpolarUSueloEnterrado(0, 1.01f, 3), 0.54f);
  EXPECT_FLOAT_EQ(TFunBas::InterpolarUSueloEnterrado(1.5f, 9, 20), 0.14f);
  // The expected value is the plain mean of four cells, 1.36, which is what bilinear interpolation
  // gives in the middle of them.
  EXPECT_FLOAT_EQ(TFunBas::InterpolarUMuroTerreno(0.25f, 1.5f), (2.20f + 1.48f + 0.99f + 0.77f) / 4);
  EXPECT_FLOAT_EQ(TFunBas::InterpolarUSueloVacioSanitario(4, 2.5f), 0.35f);
  EXPECT_FLOAT_EQ(TFunBas::InterpolarUSueloVacioSanitario(35, 0), 0.80f);

  // A point and its interval come first, twice, then the corners. 2 is a quarter of the way from 1
  // to 5, so 8 to 0 gives 6 and 4 to 4 gives 4; 3 is half way from 2 to 4.
  EXPECT_FLOAT_EQ(TFunBas::InterpolarBilineal(2, 1, 5, 3, 2, 4, 8, 4, 0, 4), 5); // 6 and 4, half way
  // Both intervals have no length, so a plain division by it would be 0 / 0; the first corner is
  // expected.
  EXPECT_FLOAT_EQ(TFunBas::InterpolarBilineal(5, 5, 5, 2, 2, 2, 8, 4, 0, 4), 8); // on a node
}

TEST(TerrenoCoeficientes, SoleraComoLaNorma) {
  const Norma n;
  const double area = 80, perimetro = 36, b = area / (0.5 * perimetro), rf = 0.9, dt = n.dt(rf);
  // U carries 0.17 of films besides rf, so the functions have to take that off to get back to 0.9.
  const float u = 1 / (rf + 0.17);
  const auto hs = TFunBas::CalcularCoefEstacionarioSolera, hpe = TFunBas::CalcularCoefPeriodicoExteriorSolera,
             hpi = TFunBas::CalcularCoefPeriodicoInteriorSolera;

  // A width and a resistance of 1 are passed, yet the expected value has no edge term: without
  // insulation they must not count.
  EXPECT_NEAR(hs(u, 80, 36, 0, 1, 1, "SinAislamiento"), area * n.u0(b, dt), 0.01);
  EXPECT_NEAR(hpe(u, 80, 36, 0, 1, 1, "SinAislamiento"), 0.37 * perimetro * 2 * std::log(n.delta / dt + 1),
              0.01);
  EXPECT_NEAR(hpi(u, 80, 36, 0, 1, 1, "SinAislamiento"),
              area * 2 / dt * std::sqrt(2 / (std::pow(1 + n.delta / dt, 2) + 1)), 0.01);

  // Edge insulation 1 m wide, 1.5 m2K/W, in place of 0.1 m of ground.
  const double dAdicional = (1.5 - 0.1 / 2) * 2;
  // dAdicional is 2.9 m, so psi is about -0.17 W/(m K) and takes some 6 W/K off over 36 m of
  // perimeter.
  const double psi = -2 / M_PI * (std::log(2 / dt + 1) - std::log(2 / (dt + dAdicional) + 1));
  // At a depth of 0.5 m the floor still counts as lying on the ground: no depth enters the
  // expected value.
  EXPECT_NEAR(hs(u, 80, 36, 0.5f, 1, 1.5f, "Periferico"), area * n.u0(b, dt) + perimetro * psi, 0.01);
  // Weighs the insulated strip against the ground beyond it: e is about 0.53 for 1 m, so the strip
  // gets 0.47.
  const double e = std::exp(-2 / n.delta);
  EXPECT_NEAR(hpe(u, 80, 36, 0.5f, 1, 1.5f, "Periferico"),
              0.37 * perimetro * 2 *
                  ((1 - e) * std::log(n.delta / (dt + dAdicional) + 1) + e * std::log(n.delta / dt + 1)),
              0.01);

  // Basement floor 2.5 m deep: edge insulation no longer counts.
  EXPECT_NEAR(hs(u, 80, 36, 2.5f, 1, 1.5f, "Periferico"), area * n.u0(b, dt + 1.25), 0.01);
  EXPECT_NEAR(hpe(u, 80, 36, 2.5f, 1, 1.5f, "Periferico"),
              0.37 * perimetro * 2 * std::log(n.delta / dt + 1) * std::exp(-2.5 / n.delta), 0.01);

  // A well insulated small floor takes the other branch; without perimeter it is a square.
  EXPECT_NEAR(hs(0.2f, 9, 0, 0, 0, 0, "Continuo"), 9 * 2 / (0.457 * 1.5 + n.dt(5 - 0.17)), 0.001);
}

TEST(TerrenoCoeficientes, MuroEnterradoComoLaNorma) {
  const Norma n;
  const double rw = 0.8, dw = 2 * (0.17 + rw + 0.04), z = 2.4, area = 50;
  const float u = 1 / (rw + 0.1);
  const double ubw = 2 * 2 / (M_PI * z) * (1 + 0.5 * dw / (dw + z)) * std::log(z / dw + 1);
  EXPECT_NEAR(TFunBas::CalcularCoefEstacionarioMuroEnterrado(u, 50, 2.4f, 0), area * ubw, 0.01);
  EXPECT_NEAR(TFunBas::CalcularCoefPeriodicoExteriorMuroEnterrado(u, 50, 2.4f, 0),
              0.37 * area / z * 2 * 2 * (1 - std::exp(-z / n.delta)) * std::log(n.delta / dw + 1), 0.01);
  // The last argument takes its share off the area: 0.25 leaves 0.75 of the 50 m2.
  EXPECT_NEAR(TFunBas::CalcularCoefPeriodicoInteriorMuroEnterrado(u, 50, 0.25f),
              0.75 * area * 2 / dw * std::sqrt(2 / (std::pow(1 + n.delta / dw, 2) + 1)), 0.01);
  // A depth of 0 counts as 1 m, which keeps it out of the divisor; the comparison is exact.
  EXPECT_EQ(TFunBas::CalcularCoefEstacionarioMuroEnterrado(u, 50, 0, 0.2f),
            TFunBas::CalcularCoefEstacionarioMuroEnterrado(u, 50, 1, 0.2f));
}

TEST(TerrenoCoeficientes, ForjadoSanitarioComoLaNorma) {
  const Norma n;
  // The functions get no perimeter. A square of 100 m2 has 40 m, so b is 100 / (0.5 * 40) = 5, and
  // the same 40 stands in the exterior coefficient below.
  const double uf = 1.2, area = 100, b = 5, dg = 3.42, ux = 0.5;
  // Two resistances in series: the floor slab, then ground and ventilation side by side, whose
  // conductances add up.
  EXPECT_NEAR(TFunBas::CalcularCoefEstacionarioForjadoSanitario(1.2f, 100),
              area / (1 / uf + 1 / (n.u0(b, dg) + ux)), 0.01);
  EXPECT_NEAR(TFunBas::CalcularCoefPeriodicoInteriorForjadoSanitario(1.2f, 100),
              area / (1 / uf + 1 / (2 / n.delta + ux)), 0.01);
  EXPECT_NEAR(TFunBas::CalcularCoefPeriodicoExteriorForjadoSanitario(1.2f, 100),
              uf * (0.37 * 40 * 2 * std::log(n.delta / dg + 1) + ux * area) / (2 / n.delta + ux + uf), 0.01);
}

TEST(Terreno, CualquierEntradaDaUnNumero) {
  const float nan = std::numeric_limits<float>::quiet_NaN(), inf = std::numeric_limits<float>::infinity();
  const float valores[] = {0, -1, 0.3f, 1e30f, nan, inf, -inf};
  for (const float a : valores)
    for (const float b : valores)
      for (const float c : valores) {
        // Three values fill seven parameters, so area, perimeter and insulation go wrong together
        // as well as alone.
        EXPECT_TRUE(std::isfinite(TFunBas::CalcularCoefEstacionarioSolera(a, b, c, a, b, c, "Periferico")));
        EXPECT_TRUE(
            std::isfinite(TFunBas::CalcularCoefPeriodicoExteriorSolera(a, b, c, 0, b, c, "Periferico")));
        EXPECT_TRUE(std::isfinite(TFunBas::CalcularCoefEstacionarioMuroEnterrado(a, 10, b, c)));
        EXPECT_TRUE(std::isfinite(TFunBas::CalcularCoefPeriodicoExteriorForjadoSanitario(a, b)));
      }
}

} // namespace
