// The pieces of a hot-water installation against figures worked out by hand or in another way.
#include "calculo/instalaciones/deposito.h"
#include "calculo/instalaciones/hora_acs.h"
#include "comun/ano_instalacion.h"
#include "comun/dicho.h"
#include <gtest/gtest.h>
#include <random>

namespace {
constexpr float CP = 4184;

// Layers run from top to bottom, TD[0] being the top. Flows keep their defaults, which leave the
// store at rest until a test sets them.
EntradaDepositoACS Tanque(std::array<float, 5> capas) {
  EntradaDepositoACS e;
  e.TemperaturaAmbiente = 20;
  e.TD = capas;
  return e;
}
// The store is built anew on each call, so a minute depends on nothing but its input.
SalidaDepositoACS Minuto(const EntradaDepositoACS& e) {
  return DepositoACS(150, 1.6f, 2, CP).SimularDepositoACS(e);
}
// Heat into the store counts as positive, so the sum can be compared with Almacenado. It is added
// in double to keep float rounding out of the balance.
double Sumar(const SalidaDepositoACS& s) {
  return double(s.EnergiaEntrada1) + s.EnergiaEntrada2 + s.EnergiaConsumo + s.EnergiaRecirculacion +
         s.EnergiaSerpentin1 + s.EnergiaSerpentin2 + s.EnergiaAmbiente + s.EnergiaResistencia;
}
// One of five equal layers of 150 litres: 29.49 kg x 4184 = 123386 J/K. A heater of 2000 W for a
// minute would warm one layer by 0.97 K.
constexpr double CAPA = 0.15 * 983 * 0.2 * CP; // J/K
double Almacenado(const std::array<float, 5>& antes, const std::array<float, 5>& despues) {
  double J = 0;
  for (int i = 0; i < 5; ++i) J += CAPA * (double(despues[i]) - antes[i]);
  return J;
}

// The same minute in steps of a hundredth of a second, from the heat that crosses each boundary.
std::array<double, 5> MinutoLento(const EntradaDepositoACS& e) {
  // The height is twice the diameter, 4 r, so the volume is 4 pi r3 and r = 0.2285 m. The loss of
  // 1.6 W/K is spread evenly over lid, base and wall.
  const double r = std::cbrt(0.15 / (6.2832 * 2)), alto = 4 * r, tapa = 3.1416 * r * r,
               pared = 6.2832 * r * alto / 5, U = 1.6 / (2 * tapa + 5 * pared);
  std::array<double, 5> T{e.TD[0], e.TD[1], e.TD[2], e.TD[3], e.TD[4]};
  // 6000 steps of 0.01 s make the minute. Flows are gathered in W from the temperatures at the
  // start of the step before any layer changes. Warm water under cold is not mixed here, so this
  // serves for stores already in order.
  for (int paso = 0; paso < 6000; ++paso) {
    std::array<double, 5> W{};
    // Water enters one layer at t and the same flow leaves another at that layer's temperature;
    // layers are numbered from 1. What it carries through the layers in between is settled at the
    // boundaries below.
    const auto entrar = [&](int capa, double caudal, double t, int salida) {
      if (!(caudal > 0)) return;
      W[capa - 1] += caudal * CP * t;
      W[salida - 1] -= caudal * CP * T[salida - 1];
    };
    entrar(5, e.CaudalConsumo, e.TemperaturaAguaFria, 1);
    entrar(e.NodoEntrada1, e.CaudalEntrada1, e.TemperaturaEntrada1, 5);
    entrar(e.NodoRecirculacion, e.CaudalRecirculacion, e.TemperaturaRecirculacion, 1);
    // i is the boundary between layers i + 1 and i + 2. Consumption rises through the four; inlet
    // 1 sinks through those below its node, and the return rises through those above its own. A
    // return at node 2 crosses just the first.
    for (int i = 0; i < 4; ++i) {
      double sube = e.CaudalConsumo;
      if (e.NodoEntrada1 <= i + 1) sube -= e.CaudalEntrada1;
      if (e.NodoRecirculacion > i + 1) sube += e.CaudalRecirculacion;
      // Moving water brings the temperature of the layer it comes from, the lower one when it
      // rises. Conduction is added, and what one layer gains the other loses, so no heat is made.
      const double calor =
          sube * CP * (sube > 0 ? T[i + 1] : T[i]) + 0.66 * tapa / (alto / 5) * (T[i + 1] - T[i]);
      W[i] += calor;
      W[i + 1] -= calor;
    }
    double fluido = e.TemperaturaEntrada2;
    for (int i = 2; i < 5 && e.CaudalSerpentin2 > 0; ++i) {
      // The coil has a third of its area in each of the three lower layers and meets them from
      // above. With 1 m2 and 0.03 kg/s, fluid at 50 leaves a layer at 48 with 48 + 2 x 0.588 =
      // 49.18.
      const double w = e.CaudalSerpentin2 * CP,
                   sale = T[i] + (fluido - T[i]) * std::exp(-200 * e.AreaSerpentin2 / 3 / w);
      W[i] += w * (fluido - sale);
      fluido = sale;
    }
    if (e.NodoResistencia > 0) W[e.NodoResistencia - 1] += e.PotenciaResistencia;
    for (int i = 0; i < 5; ++i) {
      // The first and last layers also lose through lid and base, which i % 4 == 0 picks out.
      W[i] += U * (pared + (i % 4 == 0 ? tapa : 0)) * (e.TemperaturaAmbiente - T[i]);
      T[i] += W[i] * 0.01 / CAPA;
    }
  }
  return T;
}
} // namespace

TEST(Deposito, UnMinutoComoEnPasosCortos) {
  const struct {
    const char* que;
    void (*poner)(EntradaDepositoACS&);
  } casos[] = {{"reposo", [](EntradaDepositoACS&) {}},
               {"consumo", [](EntradaDepositoACS& e) { e.CaudalConsumo = 0.1f, e.TemperaturaAguaFria = 10; }},
               {"carga por arriba",
                [](EntradaDepositoACS& e) {
                  e.CaudalEntrada1 = 0.19f, e.TemperaturaEntrada1 = 65, e.NodoEntrada1 = 1;
                }},
               {"consumo y recirculacion",
                [](EntradaDepositoACS& e) {
                  e.CaudalConsumo = 0.05f, e.TemperaturaAguaFria = 12;
                  e.CaudalRecirculacion = 0.028f, e.TemperaturaRecirculacion = 56, e.NodoRecirculacion = 2;
                }},
               {"serpentin y resistencia", [](EntradaDepositoACS& e) {
                  e.CaudalSerpentin2 = 0.03f, e.AreaSerpentin2 = 1, e.TemperaturaEntrada2 = 50;
                  e.PotenciaResistencia = 2000, e.NodoResistencia = 1;
                }}};
  for (const auto& caso : casos) {
    SCOPED_TRACE(caso.que);
    EntradaDepositoACS e = Tanque({60, 57, 48, 40, 30});
    caso.poner(e);
    const SalidaDepositoACS s = Minuto(e);
    const std::array<double, 5> lento = MinutoLento(e);
    for (int i = 0; i < 5; ++i) EXPECT_NEAR(s.TD[i], lento[i], 0.15) << "capa " << i + 1;
    EXPECT_NEAR(Almacenado(e.TD, s.TD), Sumar(s), 50);
  }
}

// Whatever goes through it: thousands of minutes with flows of every kind.
TEST(Deposito, NiCreaNiPierdeCalor) {
  // A fixed seed, and % in place of a library distribution, whose results may differ between
  // implementations.
  std::mt19937 azar(7);
  const auto entre = [&](double a, double b) { return float(a + (b - a) * (azar() % 10000) / 1e4); };
  const auto aveces = [&](float x) { return azar() % 3 == 0 ? x : 0; };
  EntradaDepositoACS e = Tanque({60, 60, 60, 60, 60});
  DepositoACS tanque(150, 1.6f, 2, CP);
  const std::array<float, 5> inicio = e.TD;
  double entra = 0, paso = 0;
  for (int minuto = 0; minuto < 50000; ++minuto) {
    // Flows hold for seven minutes and then change, each being on about one time in three.
    if (minuto % 7 == 0) {
      e.CaudalConsumo = aveces(entre(0, 0.1)), e.TemperaturaAguaFria = entre(8, 18);
      e.CaudalEntrada1 = aveces(entre(0, 0.2)), e.TemperaturaEntrada1 = entre(50, 65), e.NodoEntrada1 = 1;
      e.CaudalEntrada2 = aveces(entre(0, 0.05)), e.NodoEntrada2 = 3, e.TemperaturaEntrada2 = entre(30, 80);
      e.CaudalSerpentin2 = aveces(entre(0, 0.05)), e.AreaSerpentin2 = entre(0.3, 2);
      e.CaudalRecirculacion = aveces(0.028f), e.NodoRecirculacion = 2;
      e.PotenciaResistencia = aveces(2000), e.NodoResistencia = 5;
    }
    // The return comes back 1 K below the top layer, so it has to follow the store every minute.
    e.TemperaturaRecirculacion = e.TD[0] - 1;
    const SalidaDepositoACS s = tanque.SimularDepositoACS(e);
    entra += Sumar(s);
    // Heat moved is added up without sign, because gains and losses would cancel and leave no
    // scale for the tolerance of 0.2 %.
    paso += std::abs(s.EnergiaConsumo) + std::abs(s.EnergiaAmbiente);
    for (int i = 0; i < 5; ++i) ASSERT_TRUE(s.TD[i] > 5 && s.TD[i] < 100) << minuto;
    e.TD = s.TD;
  }
  EXPECT_NEAR(Almacenado(inicio, e.TD), entra, 0.002 * paso);
}

TEST(Deposito, ElAguaCalienteSube) {
  const SalidaDepositoACS quieto = Minuto(Tanque({20, 20, 20, 20, 20}));
  EXPECT_EQ(quieto.TD, (std::array<float, 5>{20, 20, 20, 20, 20}));
  EXPECT_NEAR(Sumar(quieto), 0, 1e-6);

  // The lid cools faster: four layers end alike, the bottom below them.
  const SalidaDepositoACS enfria = Minuto(Tanque({60, 60, 60, 60, 60}));
  // 1.6 W/K x 40 K x 60 s = 3840 J; the margin of 2 J allows for the store cooling meanwhile.
  EXPECT_NEAR(enfria.EnergiaAmbiente, -1.6 * 40 * 60, 2);
  EXPECT_NEAR(enfria.TD[0], enfria.TD[3], 1e-4);
  EXPECT_LT(enfria.TD[4], enfria.TD[3]);

  // Heat from a coil below reaches the top in the same minute.
  EntradaDepositoACS e = Tanque({40, 40, 40, 40, 40});
  // Coil 1 takes its temperature from TemperaturaEntrada1, a field it shares with inlet 1.
  e.CaudalSerpentin1 = 0.2f, e.AreaSerpentin1 = 2, e.TemperaturaEntrada1 = 80;
  const SalidaDepositoACS calienta = Minuto(e);
  EXPECT_GT(calienta.TD[0], 40.3f);
  for (int i = 1; i < 5; ++i) EXPECT_LE(calienta.TD[i], calienta.TD[i - 1] + 0.01f);
  EXPECT_NEAR(Almacenado(e.TD, calienta.TD), Sumar(calienta), 50);
}

TEST(Intercambiador, SegunSuEficacia) {
  // The smaller flow sets the limit. With 0.1 against 0.2 and efficiency 0.5, the hot side drops
  // 0.5 x 60 = 30 K to 50 and the cold side rises 15 to 35. With either flow at 0 both
  // temperatures pass unchanged.
  const struct {
    float caudal1, caudal2, eficacia, salida1, salida2;
  } casos[] = {{0.1f, 0.2f, 0.5f, 50, 35}, {0.1f, 0.2f, 1, 20, 50}, {0.2f, 0.1f, 1, 50, 80},
               {0.1f, 0.2f, 0, 80, 20},    {0, 0.2f, 0.5f, 80, 20}, {0.1f, 0, 0.5f, 80, 20}};
  for (const auto& c : casos) {
    const auto [salida1, salida2] =
        CalcularIntercambiador({c.caudal1, CP, 80}, {c.caudal2, CP, 20}, c.eficacia);
    EXPECT_NEAR(salida1, c.salida1, 1e-4) << c.caudal1 << ' ' << c.caudal2 << ' ' << c.eficacia;
    EXPECT_NEAR(salida2, c.salida2, 1e-4) << c.caudal1 << ' ' << c.caudal2 << ' ' << c.eficacia;
  }
}

// 180 litres at 60 C. Stores so large that the hour changes nothing in them.
TEST(AguaCaliente, ExtraccionDeLaHora) {
  ProyectoConCalculo p;
  p.Datos([](DatosGenerales& g) { g.ConsumoAgua_litros_dia = 3600, g.Volumen_Dep_ST = 1e6f; });
  DatosClimaticos clima = p.edificio().ObtenerDatosClimaticos();
  // Hour 744 is the last of January and 745 the first of February, so the two take different mains
  // temperatures, 10 and 20.
  clima.TemperaturaAguaRed[1] = 10, clima.TemperaturaAguaRed[2] = 20;
  p.edificio().AsignarDatosClimaticos(clima);
  p.c().CCACh[744] = p.c().CCACh[745] = 5;
  p.c().CCACh[743] = 0;
  Recinto& zona = *p.edificio().ObtenerRecinto(0);
  // Litres are those that carry the same heat: 180 x (60 - 10) / (45 - 10) = 257, or 180 x 40 / 25
  // = 288 in February. A heated store sets the temperature of use, but not below TbajaD: at 50 it
  // counts as 55. Without one, the warmer of supply and solar store counts. An hour without draw
  // tells 60.
  const struct {
    int hora;
    float impulsion, deposito, solar; // 0: none
    float litros, uso;
  } casos[] = {{744, 60, 0, 0, 180, 60},   {744, 45, 0, 0, 257, 45},  {745, 45, 0, 0, 288, 45},
               {744, 45, 70, 90, 150, 70}, {744, 45, 50, 0, 200, 55}, {744, 45, 0, 40, 257, 45},
               {744, 45, 0, 60, 180, 60},  {743, 45, 70, 0, 0, 60}};
  for (const auto& c : casos) {
    SCOPED_TRACE(std::to_string(c.deposito) + ' ' + std::to_string(c.solar));
    Instalaciones e = EquipoUsual(SERV_ACS, c.deposito > 0 ? GEN_TERMO : GEN_CALENTADOR);
    e.Alimentacion = e.Alimentacion4 = c.solar > 0 ? ALI_DIR_INTERACUMULADOR : ALI_RED;
    e.Volumen = 1e6f, e.TbajaD = 55, e.TimpACS = c.impulsion;
    e.TemperaturasDeposito.fill(c.deposito);
    for (SerieHoraria* s : {&zona.TDS1, &zona.TDS2, &zona.TDS3, &zona.TDS4, &zona.TDS5})
      (*s)[c.hora] = c.solar;
    DetalleHorario detalle;
    RepartirSuperficiesSistemas(p.c());
    SimularACSHora(p.c(), {{c.hora, 5, 14, 20, 6, detalle}, e, SERV_ACS, 0});
    EXPECT_EQ(detalle.Leer("CWT", c.hora), c.litros);
    EXPECT_EQ(detalle.Leer("TWC", c.hora), c.uso);
  }
}

// 80 W in each of the sixty minutes.
TEST(AguaCaliente, EnergiaDeLasBombas) {
  // 4800 over 60 minutes is 80 Wh. Units multiply it for typology 0 without solar: 160. In
  // typology 2 a centralised or solar pump is shared among 20: 4. An individual one there stays at
  // 80.
  const struct {
    bool solar;
    int tipologia, unidades;
    const char* instalacion;
    float Wh;
  } casos[] = {{false, 0, 2, TIPOL_INDIVIDUAL, 160},
               {false, 2, 2, TIPOL_CENTRALIZADA, 4},
               {false, 2, 2, TIPOL_INDIVIDUAL, 80},
               {true, 0, 2, TIPOL_INDIVIDUAL, 80},
               {true, 2, 0, TIPOL_INDIVIDUAL, 4}};
  for (const auto& c : casos) {
    DatosGenerales g;
    g.Tipologia_edificio = c.tipologia, g.NVBloqueF = 20;
    Instalaciones e;
    e.NEquipos = c.unidades, e.TipoInstalacionesG = c.instalacion;
    EXPECT_EQ(CalcularEnergiaBombasACS(e, g, 4800, c.solar), c.Wh) << c.solar << c.tipologia;
  }
}

// What one hour of a store with collectors and return writes, once each, the warmed-up first hour too. The
// loop runs while water is drawn.
TEST(AguaCaliente, DetalleDeUnaHora) {
  AnoInstalacion ano;
  ano.Solar();
  Instalaciones e = EquipoUsual(SERV_ACS, GEN_CALDERA);
  e.Alimentacion4 = ALI_REC_INTERCAMBIADOR, e.Retorno = RET_CON, e.NHretorno = 1;
  for (const int hora : {1, 8}) { // nobody draws at night
    SCOPED_TRACE(hora);
    DetalleHorario detalle;
    SimularInstalacionHora(ano.c, {{hora, 5, 14, 20, 6, detalle}, e, SERV_ACS, 0}, {1, 0, 0});
    const Dicho dicho(detalle, hora);
    const char* esperados[] = {"CW60",  "CWT",      "TWC",      "WDEPS",       "WCS",   "PTCS",
                               "WRECS", "PDS",      "1WRET",    "1WGEN1",      "1WDEP", "EASC",
                               "1PRET", "1QACS_CA", "1CACS_CA", "1RendACS_CA", "1TD1_", "1TD2_",
                               "1TD3_", "1TD4_",    "1TD5_",    "1PDACS"};
    // The count together with the names rules out repeats and extras; a missing name answers -1.
    EXPECT_EQ(dicho.size(), std::size(esperados));
    for (const char* nombre : esperados) EXPECT_NE(dicho(nombre), -1) << nombre;
    EXPECT_EQ(dicho("CWT") == 0, hora == 1);
    EXPECT_EQ(dicho("1WRET") == 0, hora == 1);
    EXPECT_EQ(dicho("1PRET") == 0, hora == 1);
    EXPECT_NE(dicho("1PDACS"), 0);
  }
}

// The pump that the store counts is the one that heating takes off again, whoever owns the boiler.
TEST(AguaCaliente, BombaDelGeneradorCompartida) {
  const struct {
    int tipologia;
    const char* instalacion;
    float W;
  } casos[] = {{0, TIPOL_INDIVIDUAL, 196}, {2, TIPOL_INDIVIDUAL, 196}, {2, TIPOL_CENTRALIZADA, 19.6f}};
  for (const auto& caso : casos) {
    AnoInstalacion ano;
    ano.p.Datos([&](DatosGenerales& g) { g.Tipologia_edificio = caso.tipologia, g.NVBloqueF = 10; });
    Instalaciones e = EquipoUsual(SERV_ACSCAL, GEN_CALDERA);
    e.TipoInstalacionesG = caso.instalacion;
    e.TemperaturasDeposito.fill(20), e.Volumen = 1500; // charged through all the hour
    // 3600 l/h is 0.001 m3/s; lifted 10 m it takes 98 W, and at an efficiency of 0.5, 196. The
    // other pumps are set to 0 so that the zone's total is this pump alone. Centralised, it is
    // shared among 10.
    e.CaudalGEN1 = 3600, e.PGEN1 = 10, e.RendGEN1 = 0.5f, e.PDEP = e.PINT = 0;
    const float bomba =
        SimularACSHora(ano.c, {{4, 5, 14, 20, 6, ano.c.Detalle}, e, SERV_ACSCAL, 0}).bombaGenerador;
    EXPECT_NEAR(bomba, caso.W, 0.001 * caso.W) << caso.tipologia << caso.instalacion;
    EXPECT_NEAR(ano.zona.ConsumoBombasACS[4], bomba, 0.001);
  }
}

// Too little sun for the collectors, but 20 m of pipe in warm air, 0.2 W/m K: 4 W for each K, less as the
// store warms.
TEST(AguaCaliente, TuberiasEnAireCalido) {
  AnoInstalacion ano;
  ano.Solar();
  constexpr int HORA = 4000;
  ano.c.TSE[HORA] = 30, ano.c.IDIRECTA[HORA] = 0, ano.c.IDIFUSA[HORA] = 5;
  for (SerieHoraria* s : {&ano.zona.TDS1, &ano.zona.TDS2, &ano.zona.TDS3, &ano.zona.TDS4, &ano.zona.TDS5})
    (*s)[HORA] = 15;
  Instalaciones e = EquipoUsual(SERV_ACS, GEN_BC_DEDICADA);
  for (const auto& [agua, W] : {std::pair{ALI_DIR_INTERACUMULADOR, 60}, {ALI_DIR_INTERCAMBIADOR, 0}}) {
    e.Alimentacion = agua;
    HoraACS hora(ano.c, {{HORA, 5, 14, 20, 6, ano.c.Detalle}, e, SERV_ACS, 0});
    hora.Simular();
    // Air at 30 and a store at 15 give 15 K x 4 W/K = 60 W. For the exchanger the margin is 0.1 x
    // 0, so the answer must be exactly 0.
    EXPECT_NEAR(hora.potenciaNeta, W, 0.1 * W);
    RepartirSuperficiesSistemas(ano.c); // as at the start of a run
  }
}

TEST(DetalleHorario, NombresYCifras) {
  DetalleHorario detalle;
  Instalaciones equipo;
  equipo.TemperaturasDeposito = {55.404f, 50, 45.1f, 40, 38.2f};
  const std::string servicio;
  const auto e = [&](int sistema, const char* clase = "") -> EquipoHora {
    equipo.Seleccion = clase;
    return {{1, 5, 14, 20, 6, detalle}, equipo, servicio, sistema};
  };
  // System 9 writes the prefix 10, as names count from 1. With no consumption the efficiency is
  // given as 0 instead of dividing by it, and the 9 appears nowhere for heating.
  e(9, GEN_CALDERA).EscribirGenerador("CAL", 6, 9, 0);
  // For cooling the efficiency uses the total, 10 / 4 = 2.5, not 7 / 4, and the total gets a line
  // of its own.
  e(2, GEN_VRV).EscribirGenerador("REF", 7, 10, 4);
  e(0, GEN_HIBRIDO).EscribirGenerador("ACS", 3, 0, 1, "BC");
  e(0, GEN_EST).EscribirGenerador("CAL", 3, 0, 1);
  e(0).EscribirDeposito();
  // Common values carry no system prefix; with no decimals 12.5 becomes 13.
  e(1).EscribirComun("CW60", 12.5f, 0);
  e(1).Escribir("PRET", 1);
  e(1).Escribir("PRET", 2);
  const std::vector<std::pair<std::string, float>> esperados = {
      {"10QCAL_CA", 6},    {"10CCAL_CA", 0},       {"10RendCAL_CA", 0}, {"3QREF_VRV", 7},
      {"3CREF_VRV", 4},    {"3RendREF_VRV", 2.5f}, {"3QTREF_VRV", 10},  {"1QACS_BC", 3},
      {"1CACS_BC", 1},     {"1RendACS_BC", 3},     {"1QCAL_RER", 3},    {"1CCAL_RER", 1},
      {"1RendCAL_RER", 3}, {"1TD1_", 55.4f},       {"1TD2_", 50},       {"1TD3_", 45.1f},
      {"1TD4_", 40},       {"1TD5_", 38.2f},       {"CW60", 13},        {"2PRET", 1},
      {"2PRET", 2}};
  EXPECT_EQ(Dicho(detalle, 1), esperados);
  // A name written twice keeps both values in the list, and reading it gives the first. A name
  // that was not written reads as 0.
  EXPECT_EQ(detalle.Leer("2PRET", 1), 1);
  EXPECT_EQ(detalle.Leer("PRET", 1), 0);
}

// Not every hour tells the same: what it tells keeps its order, and its hour.
TEST(DetalleHorario, HorasDistintas) {
  // Each letter is a name and each text an hour. Against the first hour, the later ones insert a
  // name, drop one, turn the order round, say nothing and repeat one; the value written is the
  // index of the hour.
  const std::vector<std::string> horas = {"AC", "ABC", "C", "CA", "", "AAC"};
  DetalleHorario detalle;
  for (std::size_t h = 0; h < horas.size(); ++h)
    for (const char& c : horas[h]) detalle.Anotar(int(h) + 1, 0, {&c, 1}, float(h), 0);
  for (std::size_t h = 0; h < horas.size(); ++h) {
    std::string dicho;
    for (const auto& [nombre, valor] : Dicho(detalle, int(h) + 1)) {
      dicho += nombre;
      EXPECT_EQ(valor, h);
    }
    EXPECT_EQ(dicho, horas[h]);
  }
  EXPECT_TRUE(detalle.Tiene("A"));
  EXPECT_FALSE(detalle.Tiene("B")); // not from the first hour on
}

namespace {
// TaltaD of 60 and TbajaD of 50 frame the thermostat, and the flat curves leave rated figures that
// can be checked by hand. Minuto runs one minute and copies its result into the members, which the
// tests read afterwards.
class LadoGenerador : public testing::Test {
protected:
  ProyectoConCalculo p;
  Instalaciones e = EquipoUsual(SERV_ACS, GEN_CALDERA);
  float calor = 0, consumo = 0, apoyo = 0, deposito = 0, generador = 0;

  LadoGenerador() {
    e.TaltaD = 60, e.TbajaD = 50, e.CaudalDEP = 1000, e.CaudalGEN1 = 1200, e.EfiIntercamb = 80,
    e.AintermbD = 2;
    e.RendCalor1 = e.RendCalor2 = 0.8f;
    // Efficiency as rated; a heat pump gives and takes what is on its plate, a quarter of it at no load.
    e.cC0 = e.gC0 = e.aaQ0 = e.abQ0 = e.baQ0 = e.bbQ0 = 1, e.cQ0 = 0.25f, e.cQ1 = 0.75f;
    for (float* x : {&e.cC1, &e.cC2, &e.cC3, &e.gC1, &e.gC2, &e.gC3, &e.cQ2, &e.cQ3}) *x = 0;
    for (float* x : {&e.aaQ1, &e.abQ1, &e.baQ1, &e.bbQ1})
      for (int i = 0; i < 5; ++i) x[i] = 0;
  }
  float Minuto(float sonda, float n3, float n4, float n5, int hora = 100) {
    // The generator object lasts one call, so whether it was running has to be remembered outside
    // it for the thermostat test to hold.
    const auto m = GeneradorDeposito(p.c(), e, hora, CP)
                       .SimularGeneradorACS({sonda, n3, n4, n5}, 2, deposito, generador);
    calor = m.calor, consumo = m.consumo, apoyo = m.apoyo;
    return m.temperatura;
  }
};
} // namespace

TEST_F(LadoGenerador, CalderaHastaLaTemperaturaMaxima) {
  // 24 kW warm 1000 l/h by 20.65 K, from 30 to 50.65. With 40 kW the generator is capped at 65: 30
  // + 0.8 x 35 = 58, or 32542 W. The coil case is capped at 65 too, and its fluid returns at 59.07
  // after the three layers, leaving 6898 W.
  const struct {
    const char* disposicion;
    float kW, n3, n4, n5, temperatura, calor;
  } casos[] = {{DIS_INTERCAMB_DEPOSITO, 24, 30, 30, 30, 50.65f, 24000},
               {DIS_INTERCAMB_DEPOSITO, 40, 30, 30, 30, 58, 32542},
               {DIS_INTERACU_GENERADOR, 10, 50, 45, 40, 65, 6898}};
  for (const auto& c : casos) {
    e.Distribucion = c.disposicion, e.QcalorCaldera1 = c.kW;
    if (c.disposicion == std::string(DIS_INTERACU_GENERADOR)) e.CaudalGEN1 = 1000;
    EXPECT_NEAR(Minuto(45, c.n3, c.n4, c.n5), c.temperatura, 0.01) << c.disposicion << c.kW;
    EXPECT_NEAR(calor, c.calor, 1);
    EXPECT_NEAR(consumo, calor / 0.8, 1);
    EXPECT_EQ(apoyo, 0);
  }
}

TEST_F(LadoGenerador, TermostatoConBandaMuerta) {
  e.Distribucion = DIS_INTERCAMB_DEPOSITO, e.QcalorCaldera1 = 24;
  // The order of the steps matters. At 51 it starts and runs on through 53 and 59.9 until it
  // reaches 60; then 55 and 52 don't start it again.
  const struct {
    float sonda;
    bool marcha;
  } pasos[] = {{55, false}, {51, true}, {53, true}, {59.9f, true}, {60, false}, {55, false}, {52, false}};
  for (const auto& paso : pasos) {
    Minuto(paso.sonda, 45, 45, 45);
    EXPECT_EQ(calor > 0, paso.marcha) << paso.sonda;
    EXPECT_EQ(deposito > 0 && generador > 0, paso.marcha) << paso.sonda;
  }
}

TEST_F(LadoGenerador, BombaDeCalorApoyoYRelevo) {
  e.Seleccion = GEN_BC, e.Distribucion = DIS_INTERCAMB_DEPOSITO;
  e.QcalorBC1 = 6, e.WeCalor1 = 2, e.QApoyoTermo = 1.5f;
  Minuto(51, 40, 40, 40);
  EXPECT_FLOAT_EQ(calor, 6000);
  EXPECT_FLOAT_EQ(consumo, 2000);
  EXPECT_EQ(apoyo, 0);
  Minuto(49, 40, 40, 40); // the heater helps below the lower temperature
  EXPECT_EQ(apoyo, 1500);
  // 10 m of pipe at 1 % per metre take a tenth of the heat, 6000 to 5400, while the consumption
  // stays as it was.
  e.TipoBC1 = BC_PARTIDA, e.Distanciaext_int = 10, e.Perdida_m_tub_ext_int = 1;
  Minuto(49, 40, 40, 40);
  EXPECT_FLOAT_EQ(calor, 5400);
  EXPECT_FLOAT_EQ(consumo, 2000);

  // The outdoor air chooses; neither stands in for the other.
  e.Seleccion = GEN_HIBRIDO, e.TipoBC1 = BC_MONOBLOCK, e.EControlTe = 7, e.QcalorCaldera2 = 12;
  for (const float exterior : {7.0f, 7.1f}) {
    p.c().TSE[100] = exterior;
    Minuto(49, 40, 40, 40);
    EXPECT_FLOAT_EQ(calor, exterior > 7 ? 6000 : 12000);
    EXPECT_FLOAT_EQ(consumo, exterior > 7 ? 2000 : 15000);
    EXPECT_EQ(apoyo, 0);
  }
  // The outdoor air is still at 7.1, so the heat pump without power is chosen and the minute gives
  // nothing, although the boiler has its 12 kW.
  e.QcalorBC1 = 0;
  EXPECT_EQ(Minuto(49, 40, 40, 40), 0);
  EXPECT_EQ(calor + consumo, 0);
}
