// The totals that a certificate shows, summed again from the final energy with the published factors.
#include "comun/muestra.h"
#include <numeric>

namespace {
using E = ServicioEnergia;
using V = VectorEnergetico;
// Skips element 0, which holds the figure of the year; adding it to the months would count the
// energy twice.
double Suma(const TablaMensual& t) { return std::accumulate(t.begin() + 1, t.end(), 0.0); }

TEST(Balance, EnergiaFinalPorFactores) {
  // Peninsular electricity, natural gas, heating oil: kg CO2 and non-renewable kWh for each final kWh.
  constexpr double CO2[] = {0.331, 0.252, 0.311}, EPNR[] = {1.954, 1.190, 1.179};
  for (const char* nombre : MUESTRAS) {
    SCOPED_TRACE(nombre);
    Muestra m(nombre);
    const calculo& c = m.Calcular();
    const bool terciario = m.edificio().ObtenerDatosGenerales().EsTerciario();
    // Starts with fans and the default cooling, and takes off the photovoltaic energy used by each
    // service, since that is not bought from the grid.
    double electricidad = Suma(c.EnergiaFinal[E::Ventilacion]) + Suma(c.ConsumoDefecto[E::Refrigeracion]) -
                          Suma(c.FV[E::ACS]) - Suma(c.FV[E::Calefaccion]) - Suma(c.FV[E::Refrigeracion]) -
                          Suma(c.FV[E::Ventilacion]);
    for (const TablaMensual* t :
         {&c.Consumo[V::Electricidad][E::ACS], &c.ConsumoElectricoBombas[E::ACS],
          &c.Consumo[V::Electricidad][E::Calefaccion], &c.ConsumoElectricoVentiladores[E::Calefaccion],
          &c.ConsumoElectricoBombas[E::Calefaccion], &c.Consumo[V::Electricidad][E::Refrigeracion],
          &c.ConsumoElectricoVentiladores[E::Refrigeracion], &c.ConsumoElectricoBombas[E::Refrigeracion]})
      electricidad += Suma(*t);
    double gas = Suma(c.Consumo[V::GasNatural][E::ACS]) + Suma(c.Consumo[V::GasNatural][E::Calefaccion]),
           gasoleo = 0;
    // The default systems burn different things: outside housing, hot water is electric and
    // heating uses oil; in housing both use gas. Lighting counts in the first case alone.
    if (terciario) {
      electricidad += Suma(c.EnergiaFinal[E::Iluminacion]) + Suma(c.ConsumoDefecto[E::ACS]);
      gasoleo = Suma(c.ConsumoDefecto[E::Calefaccion]);
    } else
      gas += Suma(c.ConsumoDefecto[E::ACS]) + Suma(c.ConsumoDefecto[E::Calefaccion]);
    const double area = m.zona().Suelo_habitable_m2;
    // The factors come in the order electricity, gas, oil, as in both arrays above. The sums are
    // for the whole building, hence the division by its area.
    const auto total = [&](const double(&factor)[3]) {
      return (electricidad * factor[0] + gas * factor[1] + gasoleo * factor[2]) / area;
    };
    EXPECT_NEAR(c.EmisionesTotales, total(CO2), 1e-3 * c.EmisionesTotales);
    EXPECT_NEAR(c.EPriNoRTotales, total(EPNR), 1e-3 * c.EPriNoRTotales);
  }
}

TEST(Balance, LosMesesSumanElAnyo) {
  for (const char* nombre : MUESTRAS) {
    SCOPED_TRACE(nombre);
    Muestra m(nombre);
    const calculo& c = m.Calcular();
    const double area = m.zona().Suelo_habitable_m2;
    // Element 0 must equal the sum of the months over the divisor: the area for tables in kWh of
    // the whole building, 1 for those already per m2. The small fixed term lets a table of zeros
    // pass.
    const auto comprobar = [](const TablaMensual& t, double divisor) {
      EXPECT_NEAR(t[0], Suma(t) / divisor, 1e-4 * std::abs(t[0]) + 1e-5);
    };
    // The months of heating demand are negative and the yearly figure positive, so comprobar would
    // fail on the sign.
    EXPECT_NEAR(c.Demanda[E::Calefaccion][0], -Suma(c.Demanda[E::Calefaccion]), 1e-2);
    comprobar(c.Demanda[E::Refrigeracion], 1);
    comprobar(c.Demanda[E::ACS], 1);
    EXPECT_NEAR(c.DemandaACSAnual, c.Demanda[E::ACS][0], 1e-3 * c.DemandaACSAnual);
    for (E servicio : {E::Calefaccion, E::Refrigeracion, E::ACS})
      for (const TablaMensual* t : {&c.EnergiaFinal[servicio], &c.EPTotal[servicio], &c.EPriNoR[servicio],
                                    &c.EPriR[servicio], &c.Emisiones[servicio]})
        comprobar(*t, area);
    comprobar(c.EnergiaFinal[E::Ventilacion], area);
    // Housing is left out, as its lighting does not enter the totals either.
    if (m.edificio().ObtenerDatosGenerales().EsTerciario()) comprobar(c.EnergiaFinal[E::Iluminacion], area);
    // Ventilation mixes both scales: its final energy was divided by the area just above, while
    // its primary energy and emissions are not.
    for (const TablaMensual* t :
         {&c.EPTotal[E::Ventilacion], &c.EPriNoR[E::Ventilacion], &c.EPriR[E::Ventilacion],
          &c.Emisiones[E::Ventilacion], &c.EPTotal[E::Iluminacion]})
      comprobar(*t, 1); // per m2 by month
    // Total primary energy is its two parts.
    for (E servicio : {E::Calefaccion, E::Refrigeracion, E::ACS, E::Ventilacion})
      EXPECT_NEAR(c.EPTotal[servicio][0], c.EPriNoR[servicio][0] + c.EPriR[servicio][0],
                  2e-3 * c.EPTotal[servicio][0] + 1e-5);
  }
}
} // namespace
