/*
 * Checks the formulas for pumps and emitter fans and the performance curves of boilers, heat
 * pumps, air conditioners and chillers against known numbers. The curves exist in two forms:
 * built-in functions ending in Defecto, and functions that read coefficients from an
 * Instalaciones, which AsignarCurvasDefecto fills according to the class and technology. The tests
 * first fix the built-in values, then show that the assigned coefficients reproduce them, and at
 * last try changes of coefficient set, catalogue data and equipment without curves.
 */
#include "calculo/instalaciones/curvas.h"
#include "calculo/instalaciones/bombas.h"
#include <gtest/gtest.h>

namespace {

TEST(Bombas, Potencia) {
  // 1 l/s lifted 10 m is 98 W; half efficiency doubles it.
  const auto kW = [](const char* control, float x, float rendimiento = 0.5f) {
    // The flow is in litres an hour, so 3600 is the 1 l/s of the example: 98 W over an efficiency
    // of 0.5 gives 0.196 kW at full load.
    return PotenciaBomba(3600, 10, rendimiento, control, x);
  };
  EXPECT_NEAR(kW("Cte", 0.3f), 0.196, 1e-6);
  EXPECT_NEAR(kW("", 0.3f), 0.196, 1e-6);
  EXPECT_NEAR(kW("Vble P=Cte", 1), 0.196 * 1.00226, 1e-6);
  EXPECT_NEAR(kW("Vble Po=P/2", 0.5f), 0.196 * 0.62508, 1e-6);
  EXPECT_EQ(kW("Vble DT=Cte", 0.5f), kW("Vble Po=P/2", 0.5f));
  // Load above 1 counts as full load, so 1.7 draws no more than 1.
  EXPECT_EQ(kW("Vble DT=Cte", 1.7f), kW("Vble DT=Cte", 1));
  EXPECT_EQ(kW("Vble P=Cte", 0), 0);
  // Two fans of 1000 m3/h move 0.556 m3/s; against 100 Pa that is 55.6 W, and at half efficiency
  // 111.1 W.
  EXPECT_NEAR(PotenciaVentiladoresEmisores(2, 1000, 100, 0.5f), 0.11111, 1e-5);
  // An efficiency of zero or less yields 0 instead of a division by zero or a negative power.
  for (const float imposible : {0.0f, -0.5f}) {
    EXPECT_EQ(kW("Cte", 1, imposible), 0);
    EXPECT_EQ(PotenciaVentiladoresEmisores(2, 1000, 100, imposible), 0);
  }
}

TEST(Curvas, ConjuntoIncorporado) {
  const struct {
    float valor;
    double esperado;
  } casos[] = {
      {FactorCargaParcialCalderaDefecto("Condensacion", 0.3f), 1.06398},
      {FactorCargaParcialCalderaDefecto("Biomasa", 0.5f), 0.85795},
      {FactorCargaParcialCalderaDefecto("Estandar", 0.2f), 0.976},
      {FactorCargaParcialCalderaDefecto("Electrica", 1.5f), 1},
      {FactorCapacidadCalefaccionBCDefecto(45, 7), 1.0297},
      {FactorCapacidadCalefaccionBCDefecto(35, -5), 0.6877},
      {FactorConsumoCalefaccionBCDefecto(45, 7), 1.0077},
      {FactorConsumoCalefaccionBCDefecto(45, -5), 0.9021},
      {FactorConsumoCargaParcialBCDefecto(1.4f), 1},
      {FactorConsumoCargaParcialBCDefecto(0.5f), 0.52907},
      {FactorConsumoCargaParcialBCDefecto(0), 0},
      // Rating points: 27/19 C inside and 35 C outside; 20 C inside and 6 C wet outside; water at 7 C.
      {FactorCapacidadTotalRefrigeracionDefecto(19, 35), 1},
      {FactorConsumoRefrigeracionDefecto(19, 35), 1},
      {FactorCapacidadSensibleRefrigeracionDefecto(19, 27, 35), 1},
      {FactorCapacidadCalefaccionAADefecto(20, 6), 1},
      {FactorConsumoCalefaccionAADefecto(6), 1},
      {FactorConsumoCargaParcialRefrigeracionDefecto(0.5f), 0.53318},
      {FactorConsumoCargaParcialRefrigeracionDefecto(-1), 0},
      {FactorCapacidadEnfriadoraDefecto(6.667f, 35), 1},
      {FactorEEREnfriadoraDefecto(6.667f, 35), 0.9939},
      {FraccionFuncionamientoDefecto(0.5f), 0.83266},
  };
  // The values are already computed in the table, so the row index is all that tells which curve
  // failed.
  for (std::size_t i = 0; i < std::size(casos); ++i)
    EXPECT_NEAR(casos[i].valor, casos[i].esperado, 2e-3) << i;
}

// Plants a foreign model and stray coefficients of 9 before assigning the defaults, so that
// leftovers would show. The maker's cooling power of 5 isn't a curve and has to survive.
Instalaciones equipo(const char* seleccion, const char* tecnologia1 = "", const char* tecnologia2 = "") {
  Instalaciones e;
  e.Seleccion = seleccion, e.TipoGenerador1 = tecnologia1, e.TipoGenerador2 = tecnologia2;
  e.Modelo = "X-200", e.gC3 = e.cC2 = e.eR6 = e.TeCambio = 9, e.QFrioTot1 = 5;
  AsignarCurvasDefecto(e);
  EXPECT_EQ(e.Fabricante + e.Modelo, "Defecto");
  EXPECT_EQ(e.QFrioTot1, 5);
  return e;
}

TEST(CurvasDefecto, SegunElGenerador) {
  Instalaciones e = equipo("Equipo Split");
  EXPECT_EQ(e.TeCambio, 5);
  EXPECT_EQ(e.cC0 + e.cC2 + e.gC0 + e.gC3, 0);
  // The default set says the same as the built-in one.
  for (const float t : {20.0f, 30.0f, 40.0f}) {
    EXPECT_NEAR(FactorCapacidadTotalRefrigeracion(19, t, e), FactorCapacidadTotalRefrigeracionDefecto(19, t),
                1e-6);
    EXPECT_NEAR(FactorConsumoRefrigeracion(17, t, e), FactorConsumoRefrigeracionDefecto(17, t), 1e-6);
    EXPECT_NEAR(FactorCapacidadSensibleRefrigeracion(18, 25, t, e),
                FactorCapacidadSensibleRefrigeracionDefecto(18, 25, t), 1e-6);
    EXPECT_NEAR(FactorCapacidadCalefaccionAA(20, t - 25, e), FactorCapacidadCalefaccionAADefecto(20, t - 25),
                1e-6);
    EXPECT_NEAR(FactorConsumoCalefaccionAA(20, t - 25, e), FactorConsumoCalefaccionAADefecto(t - 25), 1e-6);
    EXPECT_NEAR(FactorConsumoCargaParcialRefrigeracion(t / 40, e),
                FactorConsumoCargaParcialRefrigeracionDefecto(t / 40), 1e-6);
  }

  // The hybrid takes its boiler curve from the second technology: 1.06398 is the condensing value
  // at load 0.3 in the table above, not the biomass one.
  e = equipo("1 BC aire-agua + 1 Caldera", "Biomasa", "Condensacion");
  EXPECT_FLOAT_EQ(e.aR0, 1.135579f);
  EXPECT_EQ(e.eR6, 0);
  EXPECT_NEAR(FactorCargaParcialCaldera(0.3f, e), 1.06398, 1e-6);
  EXPECT_EQ(FactorTemperaturaCaldera(70, e), 1);
  EXPECT_NEAR(FactorCargaParcialCaldera(1.2f, equipo("1 Caldera", "Biomasa")), 1.05682,
              1e-6); // not clipped

  // A boiler without technology, and a water heater even with one, end up without coefficients.
  // Comparing the whole DatosInstalacion part with a clean object finds any planted value that was
  // left.
  for (const Instalaciones& vacio : {equipo("1 Caldera"), equipo("1 Termo electrico", "Condensacion")}) {
    Instalaciones limpio;
    limpio.Seleccion = vacio.Seleccion, limpio.TipoGenerador1 = vacio.TipoGenerador1;
    limpio.Fabricante = "Defecto", limpio.QFrioTot1 = 5;
    EXPECT_EQ(static_cast<const DatosInstalacion&>(vacio), limpio);
  }
}

TEST(Curvas, CambioDeJuegoEnCalefaccion) {
  Instalaciones e;
  e.TeCambio = 5;
  e.aaQ0 = 1, e.aaQ1 = 0.1f, e.aaQ5 = 0.01f, e.abQ0 = 2;
  e.baQ0 = 3, e.bbQ0 = 4;
  // Above TeCambio the first set counts: 1 + 0.1 * 40 + 0.01 * 40 * 5.1 = 7.04. At exactly 5 the
  // second set takes over, here and in the consumption curve.
  EXPECT_NEAR(FactorCapacidadCalefaccionBC(40, 5.1f, e), 1 + 4 + 0.01 * 40 * 5.1, 1e-5);
  EXPECT_EQ(FactorCapacidadCalefaccionBC(40, 5, e), 2);
  EXPECT_EQ(FactorConsumoCalefaccionAA(20, 5.1f, e), 3);
  EXPECT_EQ(FactorConsumoCalefaccionAA(20, 5, e), 4);
}

TEST(Curvas, CapacidadSensibleDeCatalogo) {
  Instalaciones e;
  e.Fabricante = "Marca", e.Seleccion = "Equipo Split", e.QFrioTot1 = 10, e.QFrioSen1 = 8;
  const float nominal = FactorCapacidadSensibleRefrigeracion(19, 27, 35, e);
  EXPECT_NEAR(nominal, 1, 2e-3);
  e.QFrioSen1 = 7;
  const float humedo = FactorCapacidadSensibleRefrigeracion(21, 27, 35, e);
  EXPECT_LT(humedo, nominal);
  // This class gives the same as the split with 7 of 10, although its own sensible figure is now
  // 9.
  e.Seleccion = "Caudal refrigerante variable", e.QFrioSen1 = 9;
  EXPECT_NEAR(FactorCapacidadSensibleRefrigeracion(21, 27, 35, e), humedo, 1e-5);
}

TEST(Curvas, Enfriadora) {
  const Instalaciones e = equipo("Enfriadora agua cond.aire"), vacio;
  EXPECT_NEAR(FactorCapacidadEnfriadora(7, 35, e), 1, 0.01);
  EXPECT_NEAR(FactorEEREnfriadora(7, 35, e), 1, 0.01);
  // Load divided by the heat pump's part-load factor at 0.5, about 0.945. At zero load both would
  // be 0, so the next line expects 0 and not an undefined quotient.
  EXPECT_NEAR(FraccionFuncionamientoEnfriadora(0.5f, e), 0.5 / 0.52907, 1e-4);
  EXPECT_EQ(FraccionFuncionamientoEnfriadora(0, e), 0);
  EXPECT_EQ(FactorEEREnfriadora(7, 35, vacio), 0);
}

} // namespace
