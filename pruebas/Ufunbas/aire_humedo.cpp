/*
 * Checks the moist air functions against steam tables, a worked example and each other. The round
 * trips start from temperature and relative humidity, derive the humidity ratio, and feed it to
 * the inverse functions to come back to the start. The last test only asks that extreme input
 * comes to an end, nearly everywhere with a finite number.
 */
#include "Ufunbas/aire_humedo.h"
#include <cmath>
#include <gtest/gtest.h>
#include <limits>

namespace {
constexpr float p0 = 101325;

// Steam tables (Pa), over ice below 0 C.
TEST(AireHumedo, PresionDeSaturacionComoLasTablas) {
  const struct {
    double t, pa;
  } tabla[] = {{-40, 12.84}, {-20, 103.26}, {-10, 259.9}, {0, 611.2},  {10, 1228.1},
               {20, 2338.8}, {25, 3169.5},  {40, 7384},   {50, 12350}, {100, 101400}};
  // Dividing by the table value makes the tolerance relative, so 12.84 Pa and 101400 Pa are held
  // to the same 0.05 %.
  for (const auto& caso : tabla) EXPECT_NEAR(TFunBas::PresionSaturacion(caso.t) / caso.pa, 1, 5e-4) << caso.t;
  // The change from ice to water lies a little below zero.
  const double salto = TFunBas::PresionSaturacion(-0.0606) - TFunBas::PresionSaturacion(-0.0607);
  EXPECT_GT(std::abs(salto), 0.02); // 0.0001 K alone would give 0.005 Pa
}

// The worked example of the ASHRAE handbook: 40 C dry bulb, 20 C wet bulb at sea level, read from its chart.
TEST(AireHumedo, EjemploDelManualAshrae) {
  const float w = TFunBas::HumedadEspecificaDeTemperaturaHumeda(40, 20, p0);
  EXPECT_NEAR(w, 0.0065, 0.00011);
  EXPECT_NEAR(TFunBas::CalcularEntalpia(40, w), 56.7, 0.3);
  EXPECT_NEAR(TFunBas::CalcularTemperaturaRocio(w, p0), 7, 0.5);
  EXPECT_NEAR(TFunBas::CalcularHumedadRelativa(40, w, p0), 14, 0.2);
  EXPECT_NEAR(TFunBas::CalcularVolumenEspecifico(40, w, p0), 0.896, 0.001);
  // Much tighter than the chart readings above, because this call undoes the one that produced w.
  EXPECT_NEAR(TFunBas::CalcularTemperaturaHumeda(40, w, p0), 20, 0.002);
}

TEST(AireHumedo, CadaMagnitudVuelveDesdeLasOtras) {
  for (const float t : {-8.0f, 5.0f, 20.0f, 33.0f})
    for (const float hr : {15.0f, 50.0f, 95.0f})
      for (const float p : {p0, 89874.0f}) {
        // Names temperature and humidity in a failure; the pressure is not in the text.
        SCOPED_TRACE(std::to_string(int(t)) + " C " + std::to_string(int(hr)) + " %");
        const float w = TFunBas::CalcularHumedadEspecifica(t, hr, p);
        const float pv = TFunBas::PresionVaporDeHumedad(w, p);
        EXPECT_NEAR(TFunBas::HumedadEspecificaDePresionVapor(pv, p), w, 1e-7);
        EXPECT_NEAR(TFunBas::CalcularHumedadRelativa(t, w, p), hr, 1e-3);
        const float h = TFunBas::CalcularEntalpia(t, w);
        EXPECT_NEAR(TFunBas::HumedadEspecificaDeEntalpia(t, h), w, 1e-7);
        EXPECT_NEAR(TFunBas::TemperaturaDeEntalpiaYHumedadRelativa(hr, h, p), t, 0.002);
        // At the dew point the saturation pressure equals the vapour pressure, so their ratio must
        // be 1.
        EXPECT_NEAR(TFunBas::PresionSaturacion(TFunBas::CalcularTemperaturaRocio(w, p)) / pv, 1, 2e-4);
        const float humeda = TFunBas::CalcularTemperaturaHumeda(t, w, p);
        EXPECT_NEAR(TFunBas::HumedadEspecificaDeTemperaturaHumeda(t, humeda, p), w, 1e-6);
        // The two functions below take the humidity of saturated air at the wet bulb in place of a
        // pressure.
        const float saturada = TFunBas::HumedadEspecificaSaturacion(humeda, p);
        EXPECT_NEAR(TFunBas::EstimarTemperaturaHumeda(t, w, saturada), humeda, 0.01);
        EXPECT_NEAR(TFunBas::HumedadEspecificaPsicrometrica(t, humeda, saturada), w, 1e-6);
      }
  // Saturated air at 20 C holds about 0.0147, so 0.05 is far above it and the result stops at 100.
  EXPECT_FLOAT_EQ(TFunBas::CalcularHumedadRelativa(20, 0.05f, p0), 100);
  EXPECT_EQ(TFunBas::CalcularHumedadRelativa(0, 0, p0), 0);
  EXPECT_EQ(TFunBas::CalcularTemperaturaRocio(0, p0), -60);
}

TEST(AireHumedo, FactorDeCalorSensible) {
  EXPECT_EQ(TFunBas::CalcularFactorCalorSensible(27, 30, p0, 20), 1); // nothing condenses
  // The plain ratio would be about 7.2 of 21.6 kJ/kg, a third; the result stops at 0.7 instead.
  EXPECT_FLOAT_EQ(TFunBas::CalcularFactorCalorSensible(27, 90, p0, 20), 0.7f);
  // 26 C, 45 % (9.43 g/kg, 50.2 kJ/kg) to saturation at 9 C (7.13 g/kg, 27.0 kJ/kg): 17.3 of 23.2 kJ/kg.
  EXPECT_NEAR(TFunBas::CalcularFactorCalorSensible(26, 45, p0, 9), 0.747, 0.003);
}

TEST(AireHumedo, BateriaDeFrio) {
  const float w = TFunBas::HumedadEspecificaDeTemperaturaHumeda(27, 19, p0);
  EXPECT_NEAR(w, 0.01045, 1e-5);
  EXPECT_NEAR(TFunBas::CalcularPuntoRocioAparato(0.7f, 27, w, p0), 9.71, 0.02);
  // The rating is 27 C dry and 19 C wet bulb with 10 in total, 7 of it sensible. The result is the
  // sensible output relative to the rated one, so an all-sensible 10 gives 10/7.
  const auto relativa = [](float seca, float humeda, float total) {
    return TFunBas::ProcesoBateria(27, 19, 35, 10, 7, p0, seca, humeda, 35, total);
  };
  EXPECT_NEAR(relativa(27, 19, 10), 1, 1e-3);
  EXPECT_LT(relativa(27, 22, 10), 0.85);             // damper air: more latent heat
  EXPECT_NEAR(relativa(27, 13, 10), 10 / 7.0, 1e-3); // dry air: all of it sensible
}

// Weather files and project files bring anything: each call returns, and with a number.
TEST(AireHumedo, CualquierEntradaTermina) {
  const float nan = std::numeric_limits<float>::quiet_NaN(), inf = std::numeric_limits<float>::infinity();
  const float valores[] = {0, -1, 1, -273.15f, 1e30f, -1e30f, nan, inf, -inf};
  // Nine values in three places make 729 combinations. The letters change meaning from call to
  // call: p is a pressure in the psychrometric calls and the total output in the last one.
  for (const float a : valores)
    for (const float b : valores)
      for (const float p : valores) {
        EXPECT_TRUE(std::isfinite(TFunBas::CalcularTemperaturaRocio(a, p)));
        EXPECT_TRUE(std::isfinite(TFunBas::CalcularTemperaturaHumeda(20, b, p)));
        // With an arbitrary dry bulb the value is not checked; the call only has to return.
        TFunBas::CalcularTemperaturaHumeda(a, b, p);
        EXPECT_TRUE(std::isfinite(TFunBas::CalcularHumedadRelativa(a, b, p)));
        EXPECT_TRUE(std::isfinite(TFunBas::TemperaturaDeEntalpiaYHumedadRelativa(a, b, p)));
        EXPECT_TRUE(std::isfinite(TFunBas::CalcularPuntoRocioAparato(a, 27, b, p)));
        EXPECT_TRUE(std::isfinite(TFunBas::ProcesoBateria(27, 19, 35, a, b, p0, 27, 19, 35, p)));
      }
}
} // namespace
