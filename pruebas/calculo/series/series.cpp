// The hours of a year: what the charts and tables read, and what their titles say.
#include "calculo/series/series.h"
#include "calculo/series/periodo.h"
#include "calculo/variantes.h"
#include "comun/muestra.h"
#include "Edificio/clases_generador.h"
#include "plataforma/numero.h"
#include <numeric>

namespace {
using S = ServicioEnergia;

// Hours run from 1 to 8760, so element 0 is left out.
double Suma(const SerieHoraria& s) { return std::accumulate(s.begin() + 1, s.begin() + 8761, 0.0); }
// Element 0 of a monthly table is the figure for the year; adding it to the months would double
// the sum.
double Suma(const TablaMensual& t) { return std::accumulate(t.begin() + 1, t.end(), 0.0); }

struct Anyo : Muestra {
  using Muestra::Muestra;
  // Drops earlier results first, so changes made to the data since the last run take effect. It
  // checks with EXPECT because ASSERT only works in functions that return void.
  const calculo& Simular() {
    TFunBas::InvalidarResultados(&edificio());
    EXPECT_TRUE(CalcularVariante(edificio()));
    return *edificio().ObtenerCalculo();
  }
};

// Reads each series by its label and compares the sum of its hours with the monthly table of the
// same quantity, after bringing the table to the unit and sign of the label.
TEST(Series, LasHorasSumanLosMeses) {
  Anyo m("casa-nueva");
  m.equipo().Alimentacion = ALI_DIR_INTERACUMULADOR;
  // Together with the solar feed set above, these collectors, tank and pipes give the solar rows
  // something to add up; a row that stays at 0 fails below.
  m.Datos([](DatosGenerales& d) {
    d.N_colec_term = 2;
    d.Sup_colec_term = 2;
    d.Incli_colec_term = 45;
    d.AA_colec_term = 0.72f;
    d.BB_colec_term = 5.5f;
    d.Tipo_Inst_ST = 1;
    d.Caudal_Col_ST = d.Caudal_Dep_ST = d.Caudal_Rec_ST = 200;
    d.Volumen_Dep_ST = 200;
    d.LD_Dep_ST = 2;
    d.UA_Dep_ST = 2;
    d.Area_Serp_ST = 1;
    d.Long_Tub_ST = 10;
    d.PerdCalor_Tub_ST = 5;
  });
  const calculo& c = m.Simular();
  SeriesHorarias series(m.edificio());
  const float area = m.zona().Suelo_habitable_m2;
  // Demands are stored per m2, hence the area. The hourly hot water demand has the opposite sign
  // to its table, and ventilation is read in Wh, hence the 1000. The heat pump's one series covers
  // hot water and heating, so two tables are added.
  const std::pair<const char*, double> casos[] = {
      {"Demanda sensible DCAL(kWh)", area * Suma(c.Demanda[S::Calefaccion])},
      {"Demanda sensible DREF(kWh)", area * Suma(c.Demanda[S::Refrigeracion])},
      {"Demanda DACS(kWh)", -area * Suma(c.Demanda[S::ACS])},
      {"Consumo ventilación CV(Wh)", 1000 * Suma(c.EnergiaFinal[S::Ventilacion])},
      {"Aporte solar fotovoltáico ASF(kWh)", Suma(c.ProduccionFotovoltaica)},
      {"Rad.total captadores RTC(kWh)", Suma(c.RadiacionCaptadores)},
      {"Aporte solar captadores EASC(kWh)", Suma(c.EnergiaCaptada)},
      {"Pérdidas depósito solar PDS(kWh)", Suma(c.PerdidasDepositoSolar)},
      {"Pérdidas tuberias captadores PTCS(kWh)", Suma(c.PerdidasTuberiasCampo)},
      {"Pérdidas depósito acs 1PDACS(kWh)", Suma(c.PerdidasDepositoACS)},
      {"Consumo Equipo MultiSplit 2CREF_EM(kWh)",
       Suma(c.Consumo[VectorEnergetico::Electricidad][S::Refrigeracion])},
      {"Consumo Bomba Calor 1CACC_BC(kWh)",
       Suma(c.Consumo[VectorEnergetico::Electricidad][S::ACS]) +
           Suma(c.Consumo[VectorEnergetico::Electricidad][S::Calefaccion])}};
  for (const auto& [rotulo, suma] : casos) {
    SCOPED_TRACE(rotulo);
    // Two zeros would agree without proving anything.
    EXPECT_NE(suma, 0);
    // Half a per cent plus 0.1: for a sum of 10000 the hours may differ by 50.1.
    EXPECT_NEAR(Suma(series.LeerSerieHoraria(rotulo)), suma, 5e-3 * std::abs(suma) + 0.1);
  }
  // With the default equipment switched off, the 1000 planted in the next line must not reach the
  // series.
  ASSERT_EQ(m.edificio().ObtenerDatosGenerales().Equipos_Defecto, "NO");
  m.zona().DACSD[100] = 1000; // stays cold
  EXPECT_EQ(Suma(series.LeerSerieHoraria("Calor aportado defecto DACSD(kWh)")), 0);
  // A group heading, and a label with one blank too many at its end: a text that isn't exactly a
  // variable's label gives zeros, not an error.
  EXPECT_EQ(Suma(series.LeerSerieHoraria("Varios")), 0);
  EXPECT_EQ(Suma(series.LeerSerieHoraria("Temp.seca TSE(ºC) ")), 0);
}

TEST(Series, ElArbolEsElDeLaVariante) {
  // Calculates first, so the tree follows the data as they are now. Two blanks per level let a
  // single search check the order and the depth of neighbouring nodes.
  const auto textos = [](Anyo& m) {
    m.Simular();
    std::string lista;
    const SeriesHorarias series(m.edificio());
    for (const NodoVariable& n : series.ArbolVariables())
      lista += std::string(2 * n.nivel, ' ') + n.texto + "\n";
    return lista;
  };
  const auto tiene = [](const std::string& lista, const char* texto) {
    return lista.find(texto) != lista.npos;
  };
  Anyo piso("piso-en-bloque"), oficina("oficina");
  // Two samples are alive but entorno holds one manager, so it's switched to the building about to
  // be calculated, here and again before the office.
  entorno.GestorEdificios = &piso.gestor;
  std::string lista = textos(piso);
  EXPECT_TRUE(lista.starts_with("Varios\n  Demanda calef+refrig. DT(kWh)\n"));
  EXPECT_TRUE(tiene(
      lista,
      "Instalación ACS+Calefaccion\n  1 Caldera Mixta (1 equipos)\n    Calor Caldera Mixta 1QACC_CM(kWh)\n"));
  EXPECT_FALSE(tiene(lista, "HBP") || tiene(lista, "Fotovoltáica") || tiene(lista, "Inst.Solar"));
  // The recuperator with bypass should bring in its hours and its outlet temperature; HBP was
  // absent just before.
  piso.Datos([](DatosGenerales& d) {
    d.TipoVentilacion2 = VENT_MECANICA;
    d.Recuperador = REC_SENSIBLE_BP;
  });
  lista = textos(piso);
  EXPECT_TRUE(tiene(lista, "Horas ByPass HBP(-)") && tiene(lista, "Temp. salida recuperador TSR(ºC)"));

  entorno.GestorEdificios = &oficina.gestor;
  EXPECT_FALSE(tiene(textos(oficina), "Horas FreeCooling"));
  // Free cooling and an enthalpy recuperator add their own variables, but this recuperator must
  // not bring the bypass hours with it.
  oficina.Datos([](DatosGenerales& d) {
    d.ManejoVentilacion = AIRE_PRIMARIO_UT;
    d.TipoCO2 = CO2_COEF_FREE;
    d.Recuperador = REC_ENTALPICO;
  });
  lista = textos(oficina);
  EXPECT_TRUE(tiene(lista, "Horas FreeCooling") && tiene(lista, "QIR(kWh)"));
  EXPECT_FALSE(tiene(lista, "Horas ByPass"));
}

TEST(Series, CadaGeneradorTieneSusVariables) {
  // SERV_ACSCALREF ends the walk over the services and isn't checked itself. The comparison is
  // between texts, not pointers, and the loop has no other limit, so that entry must stay in the
  // list.
  for (const ClaseGenerador& g : CLASES_GENERADOR)
    for (std::size_t i = 0; SERVICIOS_SISTEMA[i] != std::string(SERV_ACSCALREF); ++i) {
      if (!g.Ofrece(i, ClaseGenerador::CI | ClaseGenerador::T)) continue;
      int suyas = 0;
      // Adds up, over the blocks that list this service, the variables whose code ends in the
      // generator's column. A new generator without variables of its own fails here.
      for (const BloqueSistema& b : BLOQUES_SISTEMA)
        if (std::ranges::count(b.servicios, std::string_view(SERVICIOS_SISTEMA[i])))
          suyas += int(std::ranges::count_if(b.variables, [&](const VariableSistema& v) {
            return std::string_view(v.codigo).ends_with(g.columna);
          }));
      EXPECT_GE(suyas, 3) << g.nombre << ", "
                          << SERVICIOS_SISTEMA[i]; // heat or cold, consumption, efficiency
    }
}

TEST(Series, PartesDeUnRotulo) {
  // The unit is the bracketed end, brackets included, even when they are empty. The short name is
  // what follows the last blank, so a label without blanks has none.
  const struct {
    const char *rotulo, *unidad, *corto;
  } casos[] = {{"Calor aporte Calentador 1QACS_CL(kWh)", "(kWh)", "1QACS_CL(kWh)"},
               {"Rendimiento Calentador 1RendACS_CL()", "()", "1RendACS_CL()"},
               {"X(kWh)", "(kWh)", ""},
               {"Exterior", "", ""}};
  for (const auto& c : casos) {
    SCOPED_TRACE(c.rotulo);
    EXPECT_EQ(ExtraerUnidad(c.rotulo), c.unidad);
    EXPECT_EQ(ExtraerNombreCorto(c.rotulo), c.corto);
    // Marking twice must give back the very same text, also for labels without a unit.
    EXPECT_TRUE(EsVariableMarcada(AlternarMarcaVariable(c.rotulo)));
    EXPECT_EQ(AlternarMarcaVariable(AlternarMarcaVariable(c.rotulo)), c.rotulo);
  }
}

TEST(Series, Periodos) {
  using P = PeriodoElegido;
  // Month, week and day count from 0. February starts after 31 * 24 = 744 hours and ends at 744 +
  // 28 * 24 = 1416. Week 4 starts at 4 * 168 + 1 = 673, whatever the month. Week 51 ends at 8736,
  // a day short of the year's end.
  const struct {
    P periodo;
    int desde, hasta;
    const char* texto;
  } casos[] = {{{}, 1, 8760, "Anual"},
               {{P::Mensual, 0}, 1, 744, "Enero"},
               {{P::Mensual, 1}, 745, 1416, "Febrero"},
               {{P::Mensual, 11}, 8017, 8760, "Diciembre"},
               {{P::Semanal, 0, 0}, 1, 168, "1 enero al 7 enero"},
               {{P::Semanal, 0, 4}, 673, 840, "29 enero al 4 febrero"},
               {{P::Semanal, 0, 51}, 8569, 8736, "24 diciembre al 30 diciembre"},
               {{P::Diario, 8, 0, 0}, 5833, 5856, "1  Septiembre"},
               {{P::Diario, 11, 0, 30}, 8737, 8760, "31  Diciembre"}};
  for (const auto& c : casos) {
    SCOPED_TRACE(c.texto);
    EXPECT_EQ(c.periodo.Desde(), c.desde);
    EXPECT_EQ(c.periodo.Hasta(), c.hasta);
    EXPECT_EQ(c.periodo.Texto(), c.texto);
    EXPECT_TRUE(c.periodo.EsDiaValido());
  }
  // Day 28 of month 1 would be 29 February, and the year has 8760 hours.
  EXPECT_FALSE((P{P::Diario, 1, 0, 28}.EsDiaValido()));
  EXPECT_TRUE((P{P::Anual, 1, 0, 29}.EsDiaValido())); // left over from a list that doesn't show
  // 4405 hours have gone by before it: 183 whole days and 13 hours, so it's the 14th hour of the
  // 184th day, 3 July.
  EXPECT_EQ(TextoInstante(4406), "14h   3/7");
  EXPECT_EQ(TextoInstante(8760), "24h   31/12");
  // Before the first hour or past the last, even by half an hour, the text is empty.
  EXPECT_EQ(TextoInstante(0.4f), "");
  EXPECT_EQ(TextoInstante(8760.5f), "");
}

TEST(Series, Titulos) {
  Anyo m("piso-en-bloque");
  m.Simular();
  Recinto& z = m.zona();
  z.Suelo_habitable_m2 = 50;
  // Planted after the run, which would otherwise fill these series with its own figures.
  z.DREF = z.DVENT = z.TSL = {};
  for (int h = 1; h <= 8760; ++h) z.TSL[h] = 20;
  z.DREF[4345] = z.DREF[4400] = 300; // 1 and 3 July
  z.DVENT[1] = -2, z.DVENT[4345] = 3;
  // The other 22 hours of 31 December stay at 20, so the mean is (30 + 10 + 440) / 24 = 20.
  z.TSL[8760] = 30, z.TSL[8737] = 10;
  SeriesHorarias series(m.edificio());
  using P = PeriodoElegido;
  // Of two equal extremes the earlier hour is named. The maximum is therefore 1 July and not 3
  // July, and the minimum of July falls on its second hour, the first being 300. The sum per m2 is
  // 600 / 50 = 12.
  const std::pair<std::string, P> titulos[] = {{"Anual             Maximo=300,00 kWh  (1h   1/7)   "
                                                "Minimo=0,00 kWh  (1h   1/1) Suma= 600 kWh/año      12,00 "
                                                "kWh/m2 año",
                                                {}},
                                               {"Mes=Julio        Maximo=300,00 kWh  (1h   1/7)   "
                                                "Minimo=0,00 kWh  (2h   1/7) Suma= 600 kWh/mes      12,00 "
                                                "kWh/m2 mes",
                                                {P::Mensual, 6}}};
  for (const auto& [titulo, periodo] : titulos)
    EXPECT_EQ(TituloSerie(series, "Demanda sensible DREF(kWh)", periodo), titulo);
  // The title turns the sign round: the stored -2 is the maximum 2,0 and the stored 3 the minimum
  // -3,0. The two sums go by season and not by sign: July's -3 is under \"Suma>0\" and January's 2
  // under \"Suma<0\".
  EXPECT_EQ(
      TituloSerie(series, "Demanda Sensible Ventilación DVENT(kWh)", {}),
      "Anual             Maximo=2,0 kWh  (1h   1/1)   Minimo=-3,0 kWh  (1h   1/7)  Suma>0= -3,00 kWh/año  "
      "Suma<0= 2,00 kWh/año"); // a dwelling: June to September, and the rest
  EXPECT_EQ(
      TituloSerie(series, "Temp.seca local TSL(ºC)", {P::Diario, 11, 0, 30}),
      "Dia31  Diciembre        Maximo=30,0 ºC  (24h   31/12)   Minimo=10,0 ºC  (1h   31/12)  Medio=20,0 ºC");
  // A boiler's ratio is that of the whole period, not the mean of its hours.
  const std::string caldera = TituloSerie(series, "Rendimiento Caldera Mixta 1RendACC_CM()", {});
  const double razon = Suma(series.LeerSerieHoraria("Calor Caldera Mixta 1QACC_CM(kWh)")) /
                       Suma(series.LeerSerieHoraria("Consumo Caldera Mixta 1CACC_CM(kWh)"));
  EXPECT_TRUE(caldera.ends_with("SCOP/SRend= " + FormatearDecimal(float(razon), 2))) << caldera;
}

TEST(Series, GenerarTablaNumerica) {
  Anyo m("piso-en-bloque");
  m.Simular();
  SeriesHorarias series(m.edificio());
  const Celdas tabla =
      series.GenerarTablaNumerica({"Temp.seca TSE(ºC)", "Consumo Caldera Mixta 1CACC_CM(kWh)"});
  using Fila = std::vector<std::string>;
  EXPECT_EQ(tabla[0], (Fila{"conta", "hora", "dia", "mes", "TSE(ºC)", "1CACC_CM(kWh)"}));
  ASSERT_EQ(tabla.size(), 8761u);
  // The first cell is also the row to look up, as row 0 holds the headings and row h the hour h.
  // Hour 25 is the first of day 2, and 1417 the first of March.
  for (const Fila& f : {Fila{"24", "24", "1", "1"},
                        {"25", "1", "2", "1"},
                        {"744", "24", "31", "1"},
                        {"745", "1", "1", "2"},
                        {"1416", "24", "28", "2"},
                        {"1417", "1", "1", "3"},
                        {"8760", "24", "31", "12"}})
    EXPECT_EQ(Fila(tabla[std::stoi(f[0])].begin(), tabla[std::stoi(f[0])].begin() + 4), f);
  // Column 4 is the first variable asked for; the tolerance suits two decimals.
  EXPECT_NEAR(LeerReal(tabla[4000][4]), m.edificio().ObtenerCalculo()->TSE[4000], 0.006);
}
} // namespace
