#include "Ufunbas/sol.h"
#include "Edificio/registros.h"

#include <cmath>
#include <gtest/gtest.h>

TEST(Sol, Posicion) {
  EXPECT_NEAR(TFunBas::AlturaSolar(40, 12, 23.45f), 73.45, 0.005);
  EXPECT_EQ(TFunBas::AlturaSolar(40, 0, 0), 0);
  // Whole degrees of hour angle.
  EXPECT_EQ(TFunBas::AlturaSolar(40, 12.06f, 0), TFunBas::AlturaSolar(40, 12, 0));
  EXPECT_NEAR(TFunBas::AlturaSolar(0, 15, 0), 45, 1e-3);

  struct Caso {
    float latitud, hora, declinacion, azimut;
  };
  // At an equinox tan(azimuth) = tan(hour angle) / sin(latitude).
  const float a = std::atan(std::tan(M_PI / 6) / std::sin(40 * M_PI / 180)) * 180 / M_PI;
  for (const Caso& c : {Caso{40, 12, 0, 0}, Caso{-40, 12, 0, -180}, Caso{40, 14, 0, a}, Caso{40, 10, 0, -a},
                        Caso{-40, 14, 0, 180 - a}}) {
    const float altura = TFunBas::AlturaSolar(c.latitud, c.hora, c.declinacion);
    EXPECT_NEAR(TFunBas::AzimutSolar(altura, c.latitud, c.hora, c.declinacion), c.azimut, 0.01);
  }
  // A summer sun rises north of east.
  const float amanecer = TFunBas::AzimutSolar(TFunBas::AlturaSolar(40, 5, 23.45f), 40, 5, 23.45f);
  EXPECT_LT(amanecer, -90);
  EXPECT_GT(amanecer, -180);
  EXPECT_EQ(TFunBas::AzimutSolar(90, 40, 14, 0), 0);
}

// Duffie and Beckman, Solar Engineering of Thermal Processes, examples of chapter 1 for Madison, 43 N.
TEST(Sol, EjemplosPublicados) {
  const struct {
    double anguloHorario, declinacion, cenit, azimut;
  } casos[] = {{-37.5, -14, 66.5, -40.0}, {97.5, 23.1, 79.6, 112.0}, {60, -2.4, 70.3, 66.8}};
  for (const auto& c : casos) {
    const double cenit = std::acos(sol::cosenoCenit(43, c.anguloHorario, c.declinacion)) / sol::grado;
    EXPECT_NEAR(cenit, c.cenit, 0.06);
    EXPECT_NEAR(sol::azimut(90 - cenit, 43, c.anguloHorario, c.declinacion), c.azimut, 0.1);
  }
  // 13 February, 10:30, a plane tilted 45 degrees that looks 15 degrees west of south.
  const double altura = 90 - std::acos(sol::cosenoCenit(43, -22.5, -14)) / sol::grado;
  EXPECT_NEAR(TFunBas::CosenoIncidencia(45, 15, sol::azimut(altura, 43, -22.5, -14), altura), 0.817, 0.001);
}

TEST(Sol, RadiacionEnPlanos) {
  EXPECT_NEAR(TFunBas::RadiacionSuperficieInclinada(90, 0, 0, 60, 0, 100), 60, 1e-3);
  EXPECT_NEAR(TFunBas::RadiacionSuperficieInclinada(0, 0, 0, 60, 800, 100), 500, 0.02);
  // South wall, sun 30 degrees up in the south: beam x cos 30, half the sky, a tenth of what meets the
  // ground.
  EXPECT_NEAR(TFunBas::RadiacionSuperficieInclinada(90, 0, 0, 60, 800, 100), 800 * std::sqrt(3) / 2 + 50 + 50,
              0.02);
  EXPECT_NEAR(TFunBas::RadiacionSuperficieInclinada(90, 180, 0, 60, 800, 100), 100, 0.02);

  // Glass passes the beam whole near its normal and little of it aslant.
  EXPECT_NEAR(TFunBas::CalcularRadiacionTrasVidrio(0, 0, 0, 0, 800, 100), 800 + 89, 0.02);
  EXPECT_NEAR(TFunBas::CalcularRadiacionTrasVidrio(0, 0, 0, 60, 800, 0), 400 * 2.5 * 0.5 * (1 - 0.5 / 1.6),
              0.05);
}

TEST(Sol, CieloDespejado) {
  const auto radiacion = [](int asnm, float dia, int mes, float altura, float azimut, float fachada,
                            float inclinacion) {
    Localizacion lugar;
    lugar.latitud = 40;
    lugar.asnm = asnm;
    return TFunBas::CalcularRadiacionCieloDespejado(lugar, dia, mes, altura, azimut, fachada, inclinacion);
  };
  // Worked out apart from the program.
  EXPECT_NEAR(radiacion(0, 172, 6, 60, -30, 0, 0), 943.17, 0.05);
  EXPECT_NEAR(radiacion(1000, 172, 6, 60, -30, -45, 90), 617.54, 0.05);
  EXPECT_NEAR(radiacion(0, 15, 1, 20, 0, 180, 90), 97.91, 0.05);
  EXPECT_EQ(radiacion(0, 15, 1, 0, 0, 0, 90), 0);
}
