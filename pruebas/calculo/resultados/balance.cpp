// The totals that a certificate shows, summed again from the final energy with the published factors.
#include "comun/muestra.h"
#include <numeric>

namespace {
double Suma(const TablaMensual& t) { return std::accumulate(t.begin() + 1, t.end(), 0.0); }

TEST(Balance, EnergiaFinalPorFactores) {
  // Peninsular electricity, natural gas, heating oil: kg CO2 and non-renewable kWh for each final kWh.
  constexpr double CO2[] = {0.331, 0.252, 0.311}, EPNR[] = {1.954, 1.190, 1.179};
  for (const char* nombre : MUESTRAS) {
    SCOPED_TRACE(nombre);
    Muestra m(nombre);
    const calculo& c = m.Calcular();
    const bool terciario = m.edificio().ObtenerDatosGenerales().EsTerciario();
    double electricidad = Suma(c.EnergiaFinalVentilacion) + Suma(c.ConsumoDefectoRefrigeracion) -
                          Suma(c.FVACS) - Suma(c.FVCalefaccion) - Suma(c.FVRefrigeracion) -
                          Suma(c.FVVentilacion);
    for (const TablaMensual* t :
         {&c.ConsumoElectricoEquiposACS, &c.ConsumoElectricoBombasACS, &c.ConsumoElectricoEquiposCalefaccion,
          &c.ConsumoElectricoVentiladoresCalefaccion, &c.ConsumoElectricoBombasCalefaccion,
          &c.ConsumoElectricoEquiposRefrigeracion, &c.ConsumoElectricoVentiladoresRefrigeracion,
          &c.ConsumoElectricoBombasRefrigeracion})
      electricidad += Suma(*t);
    double gas = Suma(c.ConsumoGasNaturalACS) + Suma(c.ConsumoGasNaturalCalefaccion), gasoleo = 0;
    if (terciario) {
      electricidad += Suma(c.EnergiaFinalIluminacion) + Suma(c.ConsumoDefectoACS);
      gasoleo = Suma(c.ConsumoDefectoCalefaccion);
    } else
      gas += Suma(c.ConsumoDefectoACS) + Suma(c.ConsumoDefectoCalefaccion);
    const double area = m.zona().Suelo_habitable_m2;
    const auto total = [&](const double(&factor)[3]) {
      return (electricidad * factor[0] + gas * factor[1] + gasoleo * factor[2]) / area;
    };
    EXPECT_NEAR(c.EmisionesTotales, total(CO2), 1e-3 * c.EmisionesTotales);
    EXPECT_NEAR(c.EPriNoRTotales, total(EPNR), 1e-3 * c.EPriNoRTotales);
  }
}

TEST(Balance, LosMesesSumanElAnyo) {
  using E = ServicioEnergia;
  for (const char* nombre : MUESTRAS) {
    SCOPED_TRACE(nombre);
    Muestra m(nombre);
    const calculo& c = m.Calcular();
    const double area = m.zona().Suelo_habitable_m2;
    const auto comprobar = [](const TablaMensual& t, double divisor) {
      EXPECT_NEAR(t[0], Suma(t) / divisor, 1e-4 * std::abs(t[0]) + 1e-5);
    };
    EXPECT_NEAR(c.DemandaCalefaccion[0], -Suma(c.DemandaCalefaccion), 1e-2);
    comprobar(c.DemandaRefrigeracion, 1);
    comprobar(c.DemandaACS, 1);
    EXPECT_NEAR(c.DemandaACSAnual, c.DemandaACS[0], 1e-3 * c.DemandaACSAnual);
    for (E servicio : {E::Calefaccion, E::Refrigeracion, E::ACS})
      for (const TablaMensual* t : {&c.EnergiaFinal(servicio), &c.EPTotal(servicio), &c.EPriNoR(servicio),
                                    &c.EPriR(servicio), &c.Emisiones(servicio)})
        comprobar(*t, area);
    comprobar(c.EnergiaFinalVentilacion, area);
    if (m.edificio().ObtenerDatosGenerales().EsTerciario()) comprobar(c.EnergiaFinalIluminacion, area);
    for (const TablaMensual* t : {&c.EPTotalVentilacion, &c.EPriNoRVentilacion, &c.EPriRVentilacion,
                                  &c.EmisionesVentilacion, &c.EPTotalIluminacion})
      comprobar(*t, 1); // per m2 by month
    // Total primary energy is its two parts.
    for (E servicio : {E::Calefaccion, E::Refrigeracion, E::ACS, E::Ventilacion})
      EXPECT_NEAR(c.EPTotal(servicio)[0], c.EPriNoR(servicio)[0] + c.EPriR(servicio)[0],
                  2e-3 * c.EPTotal(servicio)[0] + 1e-5);
  }
}
} // namespace
