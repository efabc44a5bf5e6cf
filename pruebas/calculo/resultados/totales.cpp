/*
 * Checks the arithmetic behind the rating: conversion of energy into CO2 and primary energy,
 * totals by service, the solar balance, limits, scales, the reference building, hot water and
 * lighting. Nearly all of it works on figures written by hand and not on a full run.
 * ProyectoConCalculo supplies a project and its results; a test sets place, general data and floor
 * area, calls one function and reads what it returns or leaves in those same results. The object
 * is reused between cases, so each case must set again whatever the previous one changed. In the
 * monthly tables 1 to 12 are the months and 0 is kept for the year.
 */
#include "calculo/calificacion/totales.h"
#include "calculo/calificacion/conversion.h"
#include "calculo/calificacion/escala.h"
#include "calculo/calificacion/referencia.h"
#include "calculo/cargas/iluminacion.h"
#include "calculo/cumplimiento/limites.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "comun/proyecto_prueba.h"
#include "Edificio/textos.h"
#include <gtest/gtest.h>
#include <numeric>

namespace {
using S = ServicioEnergia;
using M = Magnitud;

TEST(Conversion, FactorDelPortadorYLaProvincia) {
  ProyectoConCalculo p;
  calculo& c = p.c();
  // Each factor is its own position, so the result tells which one was used: 80 from 10 kWh means
  // position 8. Total primary energy starts at 100 to keep the two tables apart.
  for (int i = 0; i < 13; ++i) c.FactorCO2[i] = float(i), c.FactorEPTotal[i] = 100.0f + i;
  // General electricity takes its factor from the province, and an empty province counts as the
  // mainland. A name that carries its own territory wins over the province: "ElectricidadCanarias"
  // in Madrid gives 4. Names are compared with their capitals, so "electricidad" finds nothing and
  // gives 0.
  struct {
    const char *provincia, *portador;
    float co2;
  } casos[] = {{"Madrid", "Electricidad", 1},
               {"", "Electricidad", 1},
               {"Illes Balears", "Electricidad", 3},
               {"Las Palmas", "Electricidad", 4},
               {"Melilla", "Electricidad", 5},
               {"Madrid", "ElectricidadCanarias", 4},
               {"Madrid", "Gasoleo_C", 6},
               {"Madrid", "GLP", 7},
               {"Madrid", "GasNatural", 8},
               {"Madrid", "Carbon", 9},
               {"Madrid", "Biomasa_Otros", 10},
               {"Madrid", "Biomasa_Pellet", 11},
               {"Madrid", "Energiasolartermica", 12},
               {"Madrid", "MedioAmbiente", 0},
               {"Madrid", "electricidad", 0}};
  for (auto& caso : casos) {
    p.Lugar("D3", caso.provincia);
    EXPECT_EQ(ConvertirCO2(c, caso.portador, 10), 10 * caso.co2) << caso.provincia << " " << caso.portador;
  }
  // This factor, 1.24, isn't taken from the table, where no value is below 100.
  EXPECT_FLOAT_EQ(ConvertirEPTotal(c, "Biocarburantes", 10), 12.4f);
  // Ambient heat counts whole as renewable energy.
  EXPECT_EQ(ConvertirEPR(c, "MedioAmbiente", 10), 10);
  EXPECT_EQ(ConvertirEnergia(c, "GasNatural", M::EPTotal, 10), 1080);
  EXPECT_EQ(ConvertirEnergia(c, "GasNatural", M::Emisiones, 10), 80);
  // Asked by its general name only.
  EXPECT_EQ(ConvertirEnergia(c, "ElectricidadPeninsular", M::Emisiones, 10), 0);
  // Final energy needs no factor, so even an unknown carrier gives back the same figure.
  EXPECT_EQ(ConvertirEnergia(c, "cualquiera", M::EnergiaFinal, 10), 10);
}

// 100 m2; each service takes 100 kWh from the grid and burns 1000.
TEST(Totales, LoQueSeQuemaNoEsElectricidad) {
  ProyectoConCalculo p;
  calculo& c = p.c();
  p.edificio().ObtenerRecinto(0)->Suelo_habitable_m2 = 100;
  c.FactorCO2[1] = 0.331f, c.FactorCO2[8] = 0.252f;
  // Only July is filled in; the annual figure at 0 has to come from adding the months.
  for (S s : {S::ACS, S::Calefaccion, S::Refrigeracion}) {
    c.Consumo[VectorEnergetico::Electricidad][s][7] = 100;
    c.Consumo[VectorEnergetico::GasNatural][s][7] = 1000;
  }
  TotalizarServicios(c);
  // Per m2, each service takes 1 kWh from the grid, which is 0.331. The gas, 10 x 0.252 = 2.52 in
  // each service, must stay out of this figure.
  EXPECT_FLOAT_EQ(c.EmisionesElectricidad, 3 * 0.331f);
  EXPECT_FLOAT_EQ(c.Emisiones[S::Refrigeracion][0], 0.331f + 2.52f);
}

TEST(Cierre, AjustaLaEnergiaCaptada) {
  // What is needed is the demand plus the losses: 0.95 x 100 + 10 = 105 kWh against 100 captured
  // gives a factor of 1.05. The correction is for small gaps only: 1.5 would ask for 1.6 and 0.1
  // for 0.2, and both are left at 1.
  struct {
    float demanda, factor; // kWh/m2 each month; 100 m2, losses of 10 kWh, 100 kWh captured
  } casos[] = {{0.9f, 1}, {0.95f, 1.05f}, {0.85f, 0.95f}, {1.5f, 1}, {0.1f, 1}};
  ProyectoConCalculo p;
  calculo& c = p.c();
  p.edificio().ObtenerRecinto(0)->Suelo_habitable_m2 = 100;
  for (auto [demanda, factor] : casos) {
    // Filled again for each case because CierreBalance scales this table in place.
    c.EnergiaCaptada.fill(100);
    c.Demanda[S::ACS].fill(demanda);
    // 4 + 3 + 2 + 1 are the 10 kWh of losses a month.
    c.PerdidasDepositoACS.fill(4), c.PerdidasRecirculacion.fill(3), c.PerdidasTuberiasCampo.fill(2),
        c.PerdidasDepositoSolar.fill(1);
    EXPECT_FLOAT_EQ(CierreBalance(c), factor) << demanda;
    EXPECT_FLOAT_EQ(c.EnergiaCaptada[6], 100 * factor);
    // Position 0 isn't a month and keeps its value whatever the factor.
    EXPECT_EQ(c.EnergiaCaptada[0], 100);
  }
  // 8 kWh a month are not solar, a quarter of them by default equipment, whose hours are in Wh.
  Recinto& zona = *p.edificio().ObtenerRecinto(0);
  // 72 kWh and 24000 Wh are 96 kWh a year, 8 a month. The sun then has to cover 90 + 10 - 8 = 92
  // of the 100 captured, which gives 0.92.
  zona.QACSHora[1] = 72, zona.DACSD[1] = 24000;
  c.EnergiaCaptada.fill(100);
  c.Demanda[S::ACS].fill(0.9f);
  EXPECT_FLOAT_EQ(CierreBalance(c), 0.92f);

  // Nothing captured leaves nothing to scale: the factor is 1 and there is no division by zero.
  c.EnergiaCaptada.fill(0);
  EXPECT_EQ(CierreBalance(c), 1);
}

// As the code has them: dwellings that are new and others, then other uses without internal loads.
TEST(Limites, EnergiaPrimariaDeCadaInvierno) {
  const struct {
    const char* zona;
    float nuevo[2], existente[2], terciario[2]; // non-renewable, total
  } casos[] = {{"alfa3c", {20, 40}, {40, 55}, {70, 165}}, {"A3", {25, 50}, {50, 75}, {55, 155}},
               {"B3", {28, 56}, {55, 80}, {50, 150}},     {"C3", {32, 64}, {65, 90}, {35, 140}},
               {"D3", {38, 76}, {70, 105}, {20, 130}},    {"E1", {43, 86}, {80, 115}, {10, 120}}};
  ProyectoConCalculo p;
  for (const auto& c : casos) {
    // std::string makes this compare the characters; two const char* would compare addresses.
    const bool isla = c.zona == std::string("alfa3c");
    p.Lugar(c.zona, isla ? "Las Palmas" : "Madrid");
    const auto comprobar = [&](int uso, const char* estado, const float(&limites)[2], float noR,
                               float total) {
      // The change of use is set for new buildings too, and their limits must not move because of
      // it.
      p.Datos(
          [&](auto& d) { d.Tipologia_edificio = uso, d.Modo_trabajo = estado, d.TipoCalculoHE = HE_CAMBIO; });
      CalcularLimites(p.c());
      // The factors for the islands apply to the alfa3c row only: an existing dwelling there goes
      // from 40 to 40 x 1.25 = 50, and its total from 55 to 55 x 1.15 = 63.25.
      EXPECT_FLOAT_EQ(p.c().LimiteEPNoR, limites[0] * (isla ? noR : 1)) << c.zona << estado << uso;
      EXPECT_FLOAT_EQ(p.c().LimiteEPTotal, limites[1] * (isla ? total : 1)) << c.zona << estado << uso;
    };
    comprobar(0, TRABAJO_NUEVO, c.nuevo, 1.25f, 1.15f);
    comprobar(1, TRABAJO_EXISTENTE, c.existente, 1.25f, 1.15f);
    comprobar(5, TRABAJO_NUEVO, c.terciario, 1.4f, 1.4f);
  }
}

TEST(Limites, PorZonaEstadoYUso) {
  // An extension of an existing building has the limits of a new one, 32 and 64, while a change of
  // use has 65 and 90. The increase outside the mainland depends on zone and province together:
  // Melilla has it in A3c (25 x 1.25 = 31.25) but not in D3. Without a zone all the limits are 0,
  // so nothing stays from the case before.
  struct {
    const char *zona, *provincia;
    int tipo;
    const char *estado, *obra;
    float calefaccion, refrigeracion, noR, total;
  } casos[] = {{"C3", "Toledo", 0, "Existente", "Ampliación", 30, 15, 32, 64},
               {"C3", "Toledo", 0, "Existente", "Cambio de uso", 30, 15, 65, 90},
               {"B3c", "Las Palmas", 1, "Nuevo", "", 15, 15, 35, 64.4f},
               {"B3", "Ceuta", 1, "Nuevo", "", 15, 15, 35, 64.4f},
               {"D3", "Melilla", 1, "Nuevo", "", 47, 15, 38, 76},
               {"A4", "Almería", 2, "Nuevo", "", 15, 20, 25, 50},
               {"alfa3c", "Las Palmas", 2, "Existente", "", 15, 15, 50, 63.25f},
               {"A3c", "Melilla", 0, "Nuevo", "", 15, 15, 31.25f, 57.5f},
               {"", "", 0, "Nuevo", "", 0, 0, 0, 0}};
  ProyectoConCalculo p;
  p.edificio().ObtenerRecinto(0)->Suelo_habitable_m2 = 100;
  for (auto& caso : casos) {
    p.Lugar(caso.zona, caso.provincia);
    p.Datos([&](auto& d) {
      d.Tipologia_edificio = caso.tipo, d.Modo_trabajo = caso.estado, d.TipoCalculoHE = caso.obra;
    });
    CalcularLimites(p.c());
    EXPECT_FLOAT_EQ(p.c().LimiteCalefaccion, caso.calefaccion) << caso.zona;
    EXPECT_FLOAT_EQ(p.c().LimiteRefrigeracion, caso.refrigeracion) << caso.zona;
    EXPECT_FLOAT_EQ(p.c().LimiteEPNoR, caso.noR) << caso.zona << caso.obra;
    EXPECT_FLOAT_EQ(p.c().LimiteEPTotal, caso.total) << caso.zona << caso.obra;
  }
  // A kind of work that nobody is asked for.
  p.Lugar("C3", "Toledo");
  // In this mode the kind of work is ignored: the extension gets 65, as any existing building, and
  // not the 32 of the first case above.
  p.Datos([](auto& d) {
    d.Modo_trabajo = TRABAJO_EXISTENTE, d.TipoCalculoHE = HE_AMPLIACION;
    d.Tiposimulacion = SIM_CERTIFICACION_SOLO;
  });
  CalcularLimites(p.c());
  EXPECT_FLOAT_EQ(p.c().LimiteEPNoR, 65);

  // With no floor area the heating limit must still be a finite figure.
  p.edificio().ObtenerRecinto(0)->Suelo_habitable_m2 = 0;
  p.Lugar("E1", "León");
  CalcularLimites(p.c());
  EXPECT_EQ(p.c().LimiteCalefaccion, 40);
}

TEST(Limites, EscalaDeViviendas) {
  // An empty service stands for the total of the magnitude.
  constexpr std::pair<M, std::optional<S>> ESCALAS[] = {
      {M::Emisiones, {}},           {M::Emisiones, S::Calefaccion},
      {M::Emisiones, S::ACS},       {M::EPriNoR, {}},
      {M::EPriNoR, S::Calefaccion}, {M::EPriNoR, S::ACS},
      {M::Demanda, S::Calefaccion}};
  ProyectoConCalculo p;
  calculo& c = p.c();
  // Each climate of the program has a rising scale for houses and blocks.
  for (const char* zona : {"A3", "B4", "C1", "D2", "E1", "alfa3c", "B2c", "E1c"})
    for (int tipo : {0, 1}) {
      // No province is given: the scale has to be found by the zone alone.
      p.Lugar(zona, "");
      p.Datos([&](auto& d) { d.Tipologia_edificio = tipo, d.Modo_trabajo = "Nuevo"; });
      CargarValoresReferencia(c);
      for (const auto& [m, s] : ESCALAS)
        for (int letra = 0; letra < 6; ++letra)
          EXPECT_GT(c.LimitesClase[m][s][letra], letra ? c.LimitesClase[m][s][letra - 1] : 0)
              << zona << " " << tipo << " " << int(m);
      EXPECT_GT(c.ValoresReferencia[M::Demanda][S::Calefaccion], 0);
    }
  // An extension is compared with a new building.
  const float& calefaccion = c.ValoresReferencia[M::Demanda][S::Calefaccion];
  // Building type and state are still those of the last turn of the loop: type 1 and new.
  p.Lugar("D3", "Madrid");
  CargarValoresReferencia(c);
  // A copy, because calefaccion is a reference into the results and changes with each load.
  const float nuevo = calefaccion;
  p.Datos([](auto& d) { d.Modo_trabajo = "Existente", d.TipoCalculoHE = "Ampliación"; });
  CargarValoresReferencia(c);
  EXPECT_EQ(calefaccion, nuevo);
  p.Datos([](auto& d) { d.TipoCalculoHE = "Cambio de uso"; });
  CargarValoresReferencia(c);
  EXPECT_GT(calefaccion, nuevo);

  // An unknown zone must clear what the previous load left, not keep the scale of D3.
  p.Lugar("X9", "");
  CargarValoresReferencia(c);
  EXPECT_EQ(calefaccion + c.LimitesClase[M::Emisiones][{}][5], 0);
}

TEST(Referencia, ResultadosYEscalaDeTerciario) {
  ProyectoConCalculo p;
  calculo& c = p.c();
  p.Datos([](auto& d) { d.Tipologia_edificio = 5, d.CriterioACS = "Otros"; });
  c.RendimientoDefecto[S::Calefaccion] = 0.92f, c.CombustibleDefecto[S::Calefaccion] = "GasNatural";
  c.RendimientoDefecto[S::Refrigeracion] = 2, c.CombustibleDefecto[S::Refrigeracion] = "Electricidad";
  c.RendimientoDefecto[S::ACS] = 0, c.CombustibleDefecto[S::ACS] = "Electricidad";
  c.FactorCO2[8] = 0.252f, c.FactorCO2[1] = 0.331f;
  // Demand becomes consumption through the default efficiency, and emissions through the factor of
  // its fuel: cooling is 20 / 2 x 0.331 = 3.31. The 10 at the end is taken as electricity without
  // any efficiency and adds another 3.31 to the total.
  CalcularResultadosReferencia(c, 50, 20, 5, 10);
  EXPECT_FLOAT_EQ(c.RefEmisiones[S::Calefaccion], 13.695652f); // 50 / 0.92 x 0.252
  EXPECT_FLOAT_EQ(c.RefEmisiones[S::Refrigeracion], 3.31f);
  EXPECT_EQ(c.RefEmisiones[S::ACS], 0); // without efficiency no figure, and no infinity
  EXPECT_FLOAT_EQ(c.RefEmisionesTotales, 13.695652f + 3.31f + 3.31f);
  // The limits are multiples of the reference demand of 50: 0.4, 0.65, 1, 1.3, 1.6 and 2. The
  // third is the reference itself, and the total below is checked by that one.
  float bandas[] = {20, 32.5f, 50, 65, 80, 100};
  for (int letra = 0; letra < 6; ++letra)
    EXPECT_FLOAT_EQ(c.LimitesClase[M::Demanda][S::Calefaccion][letra], bandas[letra]);
  EXPECT_FLOAT_EQ(c.LimitesClase[M::Emisiones][{}][2], c.RefEmisionesTotales);
}

TEST(DemandaACS, ViviendasYUsos) {
  ProyectoConCalculo p;
  Ventilacion v;
  v.N_viviendas = 10, v.N_dormitorios_dobles = 2;
  v.Tipologias[2] = {2, 4, 0, 0};
  p.edificio().AsignarVentilacion(v);
  EXPECT_EQ(PersonasPorTipo(v, "Total"), 40);
  EXPECT_EQ(PersonasPorTipo(v, "TipoD"), 5);
  EXPECT_EQ(PersonasPorTipo(v, "TipoG"), 0);
  EXPECT_FLOAT_EQ(DemandaDiariaACS(p.edificio()), 1008);
  EXPECT_EQ(TemperaturaAcumulacion(p.edificio()), 60);

  DatosClimaticos clima;
  clima.TemperaturaAguaRed.fill(10);
  p.edificio().AsignarDatosClimaticos(clima);
  // Litres a day x 365 days x 50 degrees, from 10 in the network to 60 in the store, x 4.184 kJ,
  // and 3600 kJ in a kWh: about 21380 kWh.
  EXPECT_NEAR(EnergiaAnualACS(p.edificio()), 1008 * 365 * 50 * 4.184 / 3600, 1);

  // The cases lie on both sides of the steps, 3 and 4, 10 and 11, 100 and 101, where a wrong
  // comparison would show. No dwellings at all gives 1.
  struct {
    int viviendas;
    float factor;
  } factores[] = {{0, 1}, {3, 1}, {4, 0.95f}, {10, 0.95f}, {11, 0.9f}, {100, 0.75f}, {101, 0.7f}};
  for (auto [viviendas, factor] : factores) {
    Ventilacion una;
    una.N_viviendas = viviendas;
    EXPECT_EQ(FactorCentralizacion(una), factor) << viviendas;
  }

  // 500 m2 at 10 m2 each are 50 persons, and in offices their 100 litres come to 2 a head. With 0
  // m2 a person there is no demand, and no infinity either.
  p.edificio().ObtenerRecinto(0)->Suelo_habitable_m2 = 500;
  struct {
    const char* criterio;
    float m2Persona, litros;
  } usos[] = {{"Oficinas", 10, 100},
              {"Otros", 10, 0},
              {"Bolera", 10, 2750},
              {"Hotel ****", 5, 5500},
              {"Oficinas", 0, 0}};
  for (auto& uso : usos) {
    p.Datos(
        [&](auto& d) { d.Tipologia_edificio = 4, d.CriterioACS = uso.criterio, d.Nm2_p = uso.m2Persona; });
    EXPECT_FLOAT_EQ(DemandaDiariaACS(p.edificio()), uso.litros) << uso.criterio;
    // Only the hotel, with 5500 litres, passes the threshold and stores at 70 degrees.
    EXPECT_EQ(TemperaturaAcumulacion(p.edificio()), uso.litros >= 5000 ? 70 : 60);
  }
}

TEST(Iluminacion, LosMesesSumanElAnyo) {
  ProyectoConCalculo p;
  calculo& c = p.c();
  p.edificio().ObtenerRecinto(0)->Suelo_habitable_m2 = 100;
  c.FactorCO2[1] = 0.5f;
  // 10 W/m2 in every hour: 8760 hours give the 87.6 kWh/m2 returned. The monthly table is in kWh
  // for the whole 100 m2, so January is 31 x 24 = 744, and February has 28 days.
  c.QILUhT.fill(10);
  EXPECT_FLOAT_EQ(CalcularConsumoIluminacion(c), 87.6f);
  const TablaMensual& t = c.EnergiaFinal[S::Iluminacion];
  EXPECT_FLOAT_EQ(t[1], 744);
  EXPECT_FLOAT_EQ(t[2], 672);
  // The 0.0f makes the sum run in float; a plain 0 would cut each step to an integer.
  EXPECT_FLOAT_EQ(std::accumulate(t.begin() + 1, t.end(), 0.0f), t[0]);
  // 744 kWh x 0.5, for the whole floor and not per m2.
  EXPECT_FLOAT_EQ(c.Emisiones[S::Iluminacion][1], 372);

  c.EnergiaFinal[S::Iluminacion][0] = 7; // totals of the run
  // This one only gives the figure: it must not write over the totals that the run left.
  EXPECT_FLOAT_EQ(ConsumoIluminacionM2(c), 87.6f);
  EXPECT_EQ(c.EnergiaFinal[S::Iluminacion][0], 7);
}
} // namespace
