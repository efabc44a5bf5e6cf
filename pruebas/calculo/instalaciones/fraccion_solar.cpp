// The simulated solar fraction beside the f-chart, the usual correlation for small solar systems.
#include "comun/ano_instalacion.h"
#include "Ufunbas/calendario.h"
#include "Ufunbas/sol.h"
#include <gtest/gtest.h>

namespace {
// Months as f-chart takes them: heat of the collectors lost and gained against the load, corrected for the
// store, for hot water alone and for the exchanger.
double FChart(AnoInstalacion& ano) {
  constexpr int DIAS[13] = {0, 31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31};
  const DatosGenerales& g = ano.p.edificio().ObtenerDatosGenerales();
  double radiacion[13] = {}; // J/m2 on the collectors
  for (int h = 1; h <= 8760; ++h)
    radiacion[TFunBas::MesDeHora(float(h))] +=
        3600 * TFunBas::RadiacionSuperficieInclinada(g.Incli_colec_term, g.Azimut_colec_term,
                                                     ano.c.AZIMUTS[h], ano.c.CENITS[h], ano.c.IDIRECTA[h],
                                                     ano.c.IDIFUSA[h]);
  const double A = g.N_colec_term * g.Sup_colec_term, perdida = g.BB_colec_term + 40 * g.CC_colec_term;
  const double caudal = g.Caudal_Col_ST / 3600 * 4184 / A; // W/K m2
  const double aFlujo = 1 / (1 + perdida / caudal / 2);    // from the mean temperature to the inlet's
  const double ganancia = g.AA_colec_term * aFlujo, UL = perdida * aFlujo;
  const double intercambiador = 1 / (1 + UL / caudal * (1 / (g.Efi_Inter_ST * 0.01) - 1));
  const double almacen = std::pow(g.Volumen_Dep_ST / A / 75, -0.25);
  double solar = 0, total = 0;
  for (int m = 1; m <= 12; ++m) {
    const double red = ano.AguaRed(m), aire = ano.c.TemperaturaMediaMensual[m];
    const double carga = DIAS[m] * g.ConsumoAgua_litros_dia * 4184.0 * (60 - red);
    const double agua = (11.6 + 1.18 * 60 + 3.86 * red - 2.32 * aire) / (100 - aire);
    const double X = A * UL * intercambiador * (100 - aire) * DIAS[m] * 86400 / carga * almacen * agua;
    const double Y = A * ganancia * 0.95 * intercambiador * radiacion[m] / carga;
    const double f = 1.029 * Y - 0.065 * X - 0.245 * Y * Y + 0.0018 * X * X + 0.0215 * Y * Y * Y;
    solar += std::clamp(f, 0.0, 1.0) * carga;
    total += carga;
  }
  return solar / total;
}
} // namespace

TEST(FraccionSolar, CercaDeFChart) {
  for (const Plaza& plaza : {VALENCIA, BARCELONA, MADRID, BURGOS})
    for (const char* agua : {ALI_DIR_INTERCAMBIADOR, ALI_DIR_INTERACUMULADOR}) {
      AnoInstalacion ano(plaza);
      ano.Solar();
      Instalaciones e = EquipoUsual(SERV_ACS, GEN_CALENTADOR);
      e.Alimentacion = agua;
      ano.Simular(SERV_ACS, e);
      const double simulada = 1 - ano.GeneradoACS() / ano.demandaACS, fchart = FChart(ano);
      EXPECT_NEAR(simulada, fchart, 0.07) << plaza.zona << ' ' << agua;
    }
}
