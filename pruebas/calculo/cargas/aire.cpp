// Outdoor air, heat recovery, moisture and photovoltaic production of an hour.
#include "calculo/cargas/aire_exterior.h"
#include "calculo/cargas/humedad.h"
#include "calculo/instalaciones/fotovoltaica.h"
#include "comun/casa.h"
#include "Edificio/textos.h"
#include "Ufunbas/aire_humedo.h"
#include <cmath>
#include <gtest/gtest.h>

namespace {
// Works on a copy and hands the whole back through the building's own setter, so a test changes
// only the fields it names.
template <class Cambio> void Ventilar(Casa& casa, Cambio cambio) {
  Ventilacion v = casa.edificio().ObtenerVentilacion();
  cambio(v);
  casa.edificio().AsignarVentilacion(v);
}
} // namespace

TEST(Aire, InfiltracionPorEquilibrioDePresiones) {
  DatosGenerales g;
  g.Tipon50 = N50_TEORICO;
  // The flows balance at the pressure that the search finds: what enters equals the fans and what leaves.
  const double V = 300, n = 0.5, Q = V * n;
  // Net inflow at indoor pressure p. Half of the openings lie on each facade, and air enters where
  // the outdoor pressure is above p. Leaks follow the power 0.67 and are given at 100 Pa; inlets
  // follow the square root and pass Q at 20 Pa, since 5 x 20 / 100 = 1. The fans account for the
  // last Q.
  const auto neto = [&](double p, double cambios) {
    double suma = 0;
    for (const double fachada : {2.4, -4.8}) {
      const double d = fachada - p, s = d < 0 ? -1 : 1, a = std::abs(d) / 100;
      suma += 0.5 * s * (cambios * V * std::pow(a, 0.67) + Q * std::sqrt(5.0) * std::sqrt(a));
    }
    return suma - Q;
  };
  for (const auto& [uso, cambios] : {std::pair{0, 5.25}, {1, 6.58}}) {
    // Starts just under the pressure of the windward facade, where almost nothing enters. Each
    // step down lets more in and less out, so the sum rises steadily and the loop ends at the
    // balance.
    double p = 2.38;
    while (neto(p, cambios) < 0) p -= 0.01;
    double absoluta = 0;
    for (const double fachada : {2.4, -4.8}) {
      const double a = std::abs(fachada - p) / 100;
      absoluta += 0.5 * (cambios * V * std::pow(a, 0.67) + Q * std::sqrt(5.0 * a));
    }
    g.Tipologia_edificio = uso;
    for (const char* tipo : {N50_TEORICO, N50_MEDIDO}) { // of which nobody has typed the value
      g.Tipon50 = tipo;
      // At the balance, inflow equals outflow plus Q. Inflow, outflow and Q together are therefore
      // twice the inflow, and half of them is the air that enters.
      EXPECT_NEAR(CalcularInfiltracionTeorica(g, 0.5f, 300, 0, 0), 0.5 * (absoluta + Q), 0.2) << tipo;
    }
  }
  g.Tipon50 = N50_TEORICO;
  EXPECT_EQ(CalcularInfiltracionTeorica(g, 0, 0, 0, 0), 0);
  // It ends on anything.
  CalcularInfiltracionTeorica(g, NAN, 300, 0, 0);
  // The results are dropped, as the test passes when both calls return. Comparisons of order with
  // NAN are false, so a search that waits for one to come true would not stop.
  CalcularInfiltracionTeorica(g, -1, 300, -1e6f, 0);
}

TEST(Aire, CaudalesDeUnaVivienda) {
  Casa casa;
  Ventilar(casa, [](Ventilacion& v) { v.nrenovventilacion = 0.5f; });
  casa.Datos([](DatosGenerales& d) { d.ManejoVentanas2 = VENTANAS_ABIERTAS; });
  casa.c().NRR[10] = 400;
  // The house holds 270 m3. Below 14 C it gets its half air change, 135; from 14 C on the open
  // windows give 1080, which is four changes, the 400 % set above.
  for (const auto& [t, caudal] : {std::pair{13.9f, 135.0f}, {14.0f, 1080.0f}}) {
    casa.c().TSE[10] = t;
    const CaudalesAire aire = ControlarAireExterior(casa.c(), 10, MODO_SIN_FREE, 0, 1.2f);
    EXPECT_FLOAT_EQ(aire.ventilacion, caudal);
    EXPECT_FLOAT_EQ(casa.z.CAE[10], caudal);
    EXPECT_GE(aire.infiltracion, 0);
  }
}

TEST(Aire, UnidadDeTratamientoDeUnLocal) {
  Casa casa;
  Ventilar(casa, [](Ventilacion& v) { v.nrenovventilacion = 2; });
  casa.Datos([](DatosGenerales& d) {
    d.Tipologia_edificio = 5;
    d.ManejoVentilacion = AIRE_UTA;
    d.TipoCO2 = CO2_COEF_FREE;
    d.ControlVent = "";
    d.CaudalUTA = 2000;
    d.TminImp = 14;
  });
  // Half of the two air changes: 2 x 270 x 50 % = 270 m3/h, the least outdoor air in the cases
  // below.
  casa.c().NRR[10] = 50;
  // Heat in W that the full 2000 m3/h carry away with a difference of 10 K, about 6787.
  const double capacidad = 1.2 * 2000 * 10 * 1.018 / 3.6;
  const struct {
    const char* modo;
    double carga, exterior, uta, aire;
  } casos[] = {{MODO_SIN_FREE, 0, 20, 600, 270},
               {MODO_SIN_FREE, capacidad / 2, 20, 1000, 270},
               {MODO_SIN_FREE, 9 * capacidad, 20, 2000, 270},
               {MODO_CON_FREE, capacidad / 2, 14, 1000, 1000},
               {MODO_CON_FREE, capacidad / 2, 3, 1000, 500}}; // mixed with air at 25 to 14 C
  // The unit never goes below 600, 30 % of its flow, nor above 2000, however large the load; half
  // the capacity takes 1000. With free cooling all 1000 may come from outdoors at 14 C, but at 3 C
  // only half, as (3 + 25) / 2 = 14.
  for (const auto& caso : casos) {
    casa.c().TSE[10] = float(caso.exterior);
    const CaudalesAire aire = ControlarAireExterior(casa.c(), 10, caso.modo, float(caso.carga), 1.2f);
    EXPECT_NEAR(casa.z.CUTA[10], caso.uta, 0.01);
    EXPECT_NEAR(aire.ventilacion, caso.aire, 0.01);
  }
  // A probe in a place without people asks for none.
  casa.Datos([](DatosGenerales& d) {
    d.TipoCO2 = CO2_SONDA;
    d.Sensibleocupantes = 0;
  });
  EXPECT_EQ(ControlarAireExterior(casa.c(), 10, MODO_SIN_FREE, 0, 1.2f).ventilacion, 0);
}

TEST(Aire, EficaciaDelRecuperadorSegunElCaudal) {
  Casa casa;
  casa.Datos([](DatosGenerales& d) { d.Tipologia_edificio = 4; });
  // The rows of 50 % fit a counterflow exchanger: one transfer unit gives 1 / (1 + 1), and half
  // the flow doubles the units, 2 / (1 + 2) = 66.667 %. With masses at 0.8 it reaches 52.5 %,
  // times 0.8 is 42. At 80 % the gain is smaller than that formula's 88.9, so high values take
  // another curve. No flow gives 0, and 99.5 is held at 99.
  const struct {
    float nominal, masas, caudal;
    double eficacia, margen;
  } casos[] = {{50, 1, 100, 50, 0.01}, {50, 1, 50, 66.667, 0.01}, {50, 0.8f, 100, 42.0, 0.1},
               {80, 1, 100, 80, 0.05}, {80, 1, 50, 84.8, 0.1},    {70, 1, 100, 70, 0.05},
               {63, 1, 100, 63, 0.05}, {66, 1, 100, 66, 0.05},    {0, 1, 100, 0, 0},
               {50, 1, 0, 0, 0},       {99.5f, 1, 100, 99, 0.1}};
  for (const auto& c : casos)
    EXPECT_NEAR(
        CalcularEficaciaRecuperador(casa.edificio().ObtenerDatosGenerales(), c.nominal, c.masas, c.caudal),
        c.eficacia, c.margen)
        << c.nominal;
  casa.Datos([](DatosGenerales& d) { d.Tipologia_edificio = 1; });
  // A dwelling keeps the nominal value, whatever the masses and the flow.
  EXPECT_EQ(CalcularEficaciaRecuperador(casa.edificio().ObtenerDatosGenerales(), 75, 0.5f, 30), 75);
}

TEST(Aire, RecuperadorDeUnaVivienda) {
  Casa casa;
  // Sets every field that matters on each call, so the order of the checks below is free until the
  // improvement is set. Latent recovery must be 0 in all of them.
  const auto eficacia = [&](const char* tipo, float exterior, const char* ventilacion = VENT_MECANICA) {
    casa.Datos([&](DatosGenerales& d) {
      d.Recuperador = tipo;
      d.TipoVentilacion2 = ventilacion;
      d.Eficiencia_recuperador = 75;
      d.Teminrec = 15;
      d.Temaxrec = 25;
    });
    casa.c().TSE[10] = exterior;
    const EficaciaRecuperador e = CalcularRecuperadorCalor(casa.c(), 10, MODO_SIN_FREE);
    EXPECT_EQ(e.latente, 0);
    return e.sensible;
  };
  EXPECT_EQ(eficacia(REC_SENSIBLE_BP, 15), 75);
  // Between Teminrec and Temaxrec the bypass is open and nothing is recovered; at 15, the limit
  // itself, it still works.
  EXPECT_EQ(eficacia(REC_SENSIBLE_BP, 20), 0);
  EXPECT_EQ(eficacia(REC_SENSIBLE, 20), 75);
  EXPECT_EQ(eficacia(REC_ENTALPICO, 5), 0);
  EXPECT_EQ(eficacia(REC_SENSIBLE, 5, VENT_HIBRIDA), 0);
  casa.c().MejoraEficienciaRecuperador = 80; // an improvement brings its own
  EXPECT_EQ(eficacia(REC_NO, 5, VENT_HIBRIDA), 80);
  EXPECT_EQ(eficacia(REC_SENSIBLE_BP, 20), 80); // without the bypass of the old one
}

TEST(Aire, HumedadDelLocal) {
  Casa casa;
  casa.Datos([](DatosGenerales& d) {
    d.UTAHumectacion = HUM_NO;
    d.HRmin = 50;
    d.Tipologia_edificio = 4;
  });
  casa.c().WE.fill(0.008f);
  casa.z.TSL.fill(22);
  casa.z.CAE.fill(270);
  // Each hour starts from the one before. A hundred of them let the starting value fade, so hour
  // 100 shows the steady state.
  for (int h = 1; h <= 100; ++h) CalcularBalanceHumedad(casa.c(), h, 0, 0);
  EXPECT_NEAR(casa.z.WL[100], 0.008, 1e-6); // the outdoor air's, with nobody in
  casa.c().QOCUPLh.fill(5);
  for (int h = 1; h <= 100; ++h) CalcularBalanceHumedad(casa.c(), h, 0, 0);
  // 500 W of vapour in an air change an hour: kW / (kJ/kg x kg/s).
  const double masa =
      270 / TFunBas::CalcularVolumenEspecifico(
                22, 0.0105f, TFunBas::PresionAtmosferica(casa.edificio().ObtenerLocalizacion().asnm));
  // 2541.92 kJ/kg is the enthalpy of vapour at 22 C: 2501 + 1.86 x 22. The 5 W/m2 of the occupants
  // make the 500 W, which raise the humidity by a little over 0.002.
  EXPECT_NEAR(casa.z.WL[100], 0.008 + 0.5 / (2541.92 * masa / 3600), 2e-5);

  // HRmin was 50 from the start, but it has an effect only now that there is a humidifier.
  casa.Datos(
      [](DatosGenerales& d) { d.UTAHumectacion = HUM_VAPOR, d.ManejoVentilacion = AIRE_PRIMARIO_INDEP; });
  casa.c().QOCUPLh.fill(0);
  casa.c().WE.fill(0.002f);
  for (int h = 1; h <= 50; ++h) CalcularBalanceHumedad(casa.c(), h, 0, 0);
  const double minima = TFunBas::CalcularHumedadEspecifica(
      22, 50, TFunBas::PresionAtmosferica(casa.edificio().ObtenerLocalizacion().asnm));
  EXPECT_NEAR(casa.z.WL[50], minima, 1e-6);
  // It makes up for the dry air that enters.
  EXPECT_NEAR(casa.z.QEH[50], 1000 * 2541.92 * masa / 3600 * (minima - 0.002), 15);
}

TEST(Aire, ProduccionFotovoltaica) {
  Casa casa;
  casa.Datos([](DatosGenerales& d) {
    d.PotPico_FV = 2;
    d.Incli_FV = 0;
    d.PSuciedad_FV = 3;
    d.PConversor_FV = 5;
  });
  casa.c().CENITS[10] = 0;
  casa.c().IDIRECTA[10] = 800;
  casa.c().IDIFUSA[10] = 0;
  casa.c().TSE[10] = 25;
  // 2 kW at 800 W/m2 are 1.6. Losses are added, not multiplied: 3 + 5 + 9.6 for temperature leave
  // 82.4 %, so 1.3184. Each degree outdoors changes that by 0.4 points, which gives the 86.4 and
  // 94.4 % of the next checks.
  EXPECT_NEAR(ProduccionFVHora(casa.c(), 10), 1.3184, 1e-4);
  EXPECT_NEAR(casa.z.ASF[10], 1.3184, 1e-4);
  casa.c().TSE[10] = 15; // 5,6 % lost
  EXPECT_NEAR(ProduccionFVHora(casa.c(), 10), 1.6 * 0.864, 1e-4);
  casa.c().TSE[10] = -5; // 2,4 % won
  EXPECT_NEAR(ProduccionFVHora(casa.c(), 10), 1.6 * 0.944, 1e-4);
  casa.c().IDIRECTA[10] = 0;
  EXPECT_EQ(ProduccionFVHora(casa.c(), 10), 0);

  // At 20 C, with 800 W/m2 on the flat ones and the 80 that the ground sends back on those on a wall: 17,6
  // and 8,96 %, by their areas.
  casa.Datos([](DatosGenerales& d) { d.PotPico_FV2 = 6, d.Incli_FV2 = 90; });
  casa.c().TSE.fill(20), casa.c().IDIRECTA.fill(800), casa.c().IDIFUSA.fill(0), casa.c().CENITS.fill(0);
  // 6 kW on the wall against 2 on the flat roof count three to one: (17.6 + 26.88) / 4 = 11.12.
  EXPECT_NEAR(ProduccionFVAnual(casa.edificio()).perdidaTemperatura, (17.6 + 3 * 8.96) / 4, 1e-3);
}
