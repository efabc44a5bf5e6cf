// Everything that the editor lets choose, through a year: heat is neither lost nor made, efficiencies are
// possible ones, and nobody is warned without need.
#include "comun/ano_instalacion.h"
#include <gtest/gtest.h>

namespace {
using S = ServicioEnergia;
using Textos = std::vector<const char*>;
// AGUA_DIRECTA and AGUA_RECIRCULADA split TODA_AGUA between them without overlap: mains and the
// two ALI_DIR kinds in one, the two ALI_REC kinds in the other. A new entry in either belongs in
// TODA_AGUA too, or the classes that take the full list go untested with it.
const Textos TODA_AGUA{ALI_RED, ALI_DIR_INTERCAMBIADOR, ALI_DIR_INTERACUMULADOR, ALI_REC_INTERCAMBIADOR,
                       ALI_REC_INTERACUMULADOR},
    AGUA_DIRECTA{ALI_RED, ALI_DIR_INTERCAMBIADOR, ALI_DIR_INTERACUMULADOR},
    AGUA_RECIRCULADA{ALI_REC_INTERCAMBIADOR, ALI_REC_INTERACUMULADOR},
    AGUA_SERPENTIN{ALI_REC_SOLAR, ALI_REC_INTERCAMBIADOR_S, ALI_REC_INTERACUMULADOR_S};
const Textos CON_GENERADOR{DIS_INTERCAMB_DEPOSITO, DIS_INTERACU_GENERADOR};

// One row stands for every pair of its arrangements and waters, so 2 by 5 entries make ten
// simulated years. The upper limit has a second use: above 2 it marks machines whose heat must
// also balance with what they draw from the surroundings.
struct Oferta {
  const char* clase;
  Textos disposiciones, aguas;
  double minimo, maximo; // heat for each kWh of final energy
};

// Simulates a year for each combination on one shared AnoInstalacion, solar part set up once, and
// checks unmet demand, balance, efficiency and collectors. The service decides whether the heating
// checks at the end apply as well.
void ProbarAguaCaliente(const std::string& servicio, const std::vector<Oferta>& ofertas) {
  AnoInstalacion ano;
  ano.Solar();
  bool retorno = false;
  for (const Oferta& o : ofertas)
    for (const char* disposicion : o.disposiciones)
      for (const char* agua : o.aguas) {
        // Alternates the return pipe from run to run instead of doubling the number of years. The
        // flag carries on from one row to the next: three waters in the first row run with,
        // without and with it, so the second row starts without. Adding or removing a combination
        // therefore shifts all that follow.
        retorno = !retorno;
        SCOPED_TRACE(std::string(o.clase) + ", " + disposicion + ", " + agua +
                     (retorno ? ", con retorno" : ""));
        Instalaciones e = EquipoUsual(servicio, o.clase);
        // Both arrangement fields and all four supplies get the same value, so the outcome doesn't
        // hang on which of them a class reads.
        e.Distribucion = e.Distribucion2 = disposicion;
        e.Alimentacion = e.Alimentacion2 = e.Alimentacion3 = e.Alimentacion4 = agua;
        if (retorno) e.Retorno = RET_CON;
        // The object outlives the run, so old messages go first; the check after the simulation
        // then speaks for this combination alone.
        ano.p.servicios.Mensajes.clear();
        ano.Simular(servicio, e);

        EXPECT_TRUE(ano.p.servicios.Mensajes.empty());
        EXPECT_LT(ano.restoACS, 0.003 * ano.demandaACS);
        EXPECT_LT(std::abs(ano.DesajusteACS()), 0.05);
        const double calor = ano.GeneradoACS(), consumo = ano.Consumo(S::ACS);
        EXPECT_GE(calor, o.minimo * consumo);
        EXPECT_LE(calor, o.maximo * consumo);
        const double ambiente = ano.Ano(ano.c.ConsumoMedioAmbiente[S::ACS]);
        // Final energy plus heat from the surroundings must make up the heat given: at a ratio of
        // 2.65, 1 kWh paid needs 1.65 kWh from outside. The hybrid is left out in spite of its
        // limit of 5, because it can burn fuel as well.
        if (o.maximo > 2 && o.clase != std::string(GEN_HIBRIDO)) {
          EXPECT_NEAR(consumo + ambiente, calor, 0.001 * calor);
        }
        EXPECT_GE(ambiente, 0);
        if (agua != std::string(ALI_RED)) { // the collectors do the better half
          EXPECT_GT(ano.Ano(ano.c.EnergiaCaptada), 0.5 * ano.demandaACS);
          EXPECT_LT(ano.Ano(ano.c.EnergiaCaptada), 0.6 * ano.Ano(ano.c.RadiacionCaptadores));
          // Adds up the hourly series, whose hours count from 1 to 8760, and holds it against the
          // yearly total. This catches an hour written twice or left out, which the total alone
          // wouldn't show.
          double horas = 0; // in some of them a coil cools the store
          for (int h = 1; h <= 8760; ++h) horas += ano.c.Detalle.Leer("EASC", h);
          EXPECT_NEAR(horas, ano.Ano(ano.c.EnergiaCaptada), 0.5);
        }
        // Only the combined service has room heating to check. The zone counts in a unit a
        // thousand times smaller than the demand, hence the factor; the bare demand as tolerance
        // then means one part in a thousand.
        if (servicio == SERV_ACSCAL) {
          EXPECT_LT(ano.restoCalor, 0.001 * ano.demandaCalor);
          EXPECT_NEAR(ano.Ano(ano.zona.QCalorHora), 1000 * ano.demandaCalor, ano.demandaCalor);
        }
      }
}
} // namespace

// Electric resistance has to give back what it takes, so its limits leave only 0.001 on either
// side of 1. Rows without a choice of arrangement still hold one entry, because an empty list
// would skip the row without any failure.
TEST(AnoInstalacion, AguaCaliente) {
  ProbarAguaCaliente(SERV_ACS, {{GEN_CALENTADOR, {DIS_DIRECTO}, AGUA_DIRECTA, 0.85, 1.09},
                                {GEN_CALENTADOR, {DIS_INTERCAMBIADOR}, AGUA_RECIRCULADA, 0.85, 1.09},
                                {GEN_CALDERA, CON_GENERADOR, TODA_AGUA, 0.85, 1.09},
                                {GEN_BC, CON_GENERADOR, TODA_AGUA, 2, 5},
                                {GEN_HIBRIDO, CON_GENERADOR, TODA_AGUA, 1.09, 5},
                                {GEN_BC_DEDICADA, {""}, AGUA_DIRECTA, 2.6, 2.7},
                                {GEN_TERMO, {""}, TODA_AGUA, 0.999, 1.001},
                                {GEN_INTERACUMULADOR, {""}, AGUA_SERPENTIN, 0.999, 1.001}});
}

// The three rows with a store run six years each and the combined boiler three. Every one of them
// also passes through the heating checks of ProbarAguaCaliente.
TEST(AnoInstalacion, AguaCalienteYCalefaccion) {
  const Textos almacen{DIS_DEPOSITO, DIS_INTERACUMULADOR};
  ProbarAguaCaliente(SERV_ACSCAL, {{GEN_CALDERA, almacen, AGUA_DIRECTA, 0.85, 1.09},
                                   {GEN_BC, almacen, AGUA_DIRECTA, 2, 5},
                                   {GEN_HIBRIDO, almacen, AGUA_DIRECTA, 1.09, 5},
                                   {GEN_CALDERA_MIXTA, {DIS_DIRECTO}, AGUA_DIRECTA, 0.85, 1.09}});
}

// Several dwellings or units on one solar installation: each takes its share of the draw and of the sun.
TEST(AnoInstalacion, BloquesYTerciario) {
  // Each number in unidades becomes one equipment record with that many units. {3, 2} means two
  // records for five dwellings, and {2} a single record that stands for two equal machines.
  const struct {
    const char* que;
    int tipologia;
    const char* instalacion;
    float litros;
    std::vector<int> unidades; // of each record; with a dwelling type of its own
    int captadores, tamano;    // tamano: dwellings that one store serves
  } casos[] = {{"bloque, calderas individuales", 1, TIPOL_INDIVIDUAL, 476, {3, 2}, 5, 1},
               {"bloque, caldera central", 1, TIPOL_CENTRALIZADA, 476, {1}, 5, 5},
               {"piso, caldera propia", 2, TIPOL_INDIVIDUAL, 112, {1}, 10, 1},
               {"piso, dos calderas", 2, TIPOL_INDIVIDUAL, 112, {2}, 10, 1},
               {"piso, caldera central", 2, TIPOL_CENTRALIZADA, 112, {1}, 10, 10},
               {"hotel, dos calderas", 4, TIPOL_INDIVIDUAL, 448, {2}, 4, 2}};
  for (const auto& caso : casos) {
    AnoInstalacion ano;
    ano.Solar(caso.captadores);
    ano.p.Datos([&](DatosGenerales& g) {
      g.Tipologia_edificio = caso.tipologia, g.NVBloqueF = 10, g.ConsumoAgua_litros_dia = caso.litros;
    });
    Ventilacion v = ano.p.edificio().ObtenerVentilacion();
    // The litres of the block fit these dwellings: three with 3 persons and two with 4 make 17
    // persons, and 476 litres is 28 for each.
    v.N_viviendas = 3, v.N_dormitorios_dobles = 2;  // 3 persons
    v.Tipologias[0][0] = 2, v.Tipologias[0][1] = 3; // 4
    ano.p.edificio().AsignarVentilacion(v);
    const struct {
      const char *clase, *disposicion, *agua;
    } instalaciones[] = {{GEN_CALDERA, DIS_INTERCAMB_DEPOSITO, ALI_RED},
                         {GEN_CALDERA, DIS_INTERCAMB_DEPOSITO, ALI_DIR_INTERCAMBIADOR},
                         {GEN_CALDERA, DIS_INTERACU_GENERADOR, ALI_REC_INTERACUMULADOR},
                         {GEN_CALENTADOR, DIS_DIRECTO, ALI_DIR_INTERACUMULADOR},
                         {GEN_INTERACUMULADOR, "", ALI_REC_SOLAR},
                         {GEN_INTERACUMULADOR, "", ALI_REC_INTERACUMULADOR_S}};
    for (const auto& i : instalaciones) {
      SCOPED_TRACE(std::string(caso.que) + ", " + i.clase + ", " + i.agua);
      // Central plant is tried with the boiler alone, so those cases run three of the six
      // installations and the individual ones run all six.
      if (caso.instalacion == std::string(TIPOL_CENTRALIZADA) && i.clase != std::string(GEN_CALDERA))
        continue;
      Instalaciones e = EquipoUsual(SERV_ACS, i.clase);
      e.TipoInstalacionesG = caso.instalacion;
      e.Distribucion = e.Distribucion2 = i.disposicion;
      e.Alimentacion = e.Alimentacion2 = e.Alimentacion4 = i.agua;
      e.Retorno = RET_CON;
      // Equipment shared by several dwellings grows with their number: store, losses, power,
      // exchangers and flows are all multiplied, by 10 for the flat with a central boiler. This
      // relies on a fresh `e` in each pass, as otherwise the factors would pile up.
      for (float* x : {&e.Volumen, &e.UA_deposito, &e.QcalorCaldera1, &e.QApoyoEquipo, &e.AintermbD,
                       &e.AintermbD2, &e.CaudalDEP, &e.CaudalGEN1})
        *x *= caso.tamano;
      std::vector<Instalaciones> equipos;
      for (size_t n = 0; n < caso.unidades.size(); ++n) {
        // Nradiadores carries the index of the dwelling type here, 0 for the first record and 1
        // for the second. push_back stores a copy, so changing `e` in the next pass leaves the
        // earlier record as it was.
        e.NEquipos = caso.unidades[n], e.Nradiadores = int(n);
        equipos.push_back(e);
      }
      ano.Simular(SERV_ACS, equipos);
      EXPECT_LT(std::abs(ano.DesajusteACS()), 0.05);
      EXPECT_LT(ano.restoACS, 0.01 * ano.demandaACS);
      if (i.agua != std::string(ALI_RED)) {
        EXPECT_GT(ano.Ano(ano.c.EnergiaCaptada), 0.45 * ano.demandaACS);
        EXPECT_LT(ano.Ano(ano.c.EnergiaCaptada), 0.6 * ano.Ano(ano.c.RadiacionCaptadores));
      }
    }
  }
}

// Up to four volumes a minute go round: what is billed reaches the water.
TEST(AnoInstalacion, DepositoPequenoEnCircuitoFuerte) {
  const struct {
    const char *servicio, *clase, *disposicion;
  } casos[] = {{SERV_ACS, GEN_CALDERA, DIS_INTERCAMB_DEPOSITO}, {SERV_ACS, GEN_BC, DIS_INTERCAMB_DEPOSITO},
               {SERV_ACS, GEN_HIBRIDO, DIS_INTERCAMB_DEPOSITO}, {SERV_ACS, GEN_BC, DIS_INTERACU_GENERADOR},
               {SERV_ACSCAL, GEN_CALDERA, DIS_DEPOSITO},        {SERV_ACSCAL, GEN_BC, DIS_DEPOSITO},
               {SERV_ACSCAL, GEN_CALDERA, DIS_INTERACUMULADOR}};
  for (const auto& c : casos)
    for (const float caudal : {3000.0f, 15000.0f}) {
      SCOPED_TRACE(std::string(c.servicio) + ", " + c.clase + ", " + c.disposicion);
      AnoInstalacion ano;
      Instalaciones e = EquipoUsual(c.servicio, c.clase);
      e.Distribucion = c.disposicion;
      // With 30 litres and 15000 litres an hour at the generator, the store circuit moves 7500 an
      // hour, or 125 a minute: a little over four volumes. At 3000 it is still 0.8. The contents
      // thus turn over several times within one hour of simulation.
      e.Volumen = 30, e.UA_deposito = 0.5f, e.QcalorCaldera1 = 16;
      e.CaudalGEN1 = e.CaudalGEN2 = caudal, e.CaudalDEP = e.CaudalINT = caudal / 2;
      ano.Simular(c.servicio, e);
      EXPECT_LT(std::abs(ano.DesajusteACS()), 0.01);
      // The margin of 30 % leaves room for store losses. Heat counted again on each turn of the
      // water would go far beyond it.
      EXPECT_LT(ano.GeneradoACS(), 1.3 * ano.demandaACS);
    }
}

// Runs 27 pairs of service and class with eight emitters and two arrangements, 432 years in all,
// on one shared object. Every run must deliver the demand, keep its efficiency within the limits
// of the row and charge fans only where there are some.
TEST(AnoInstalacion, CalorYFrio) {
  // The same two limits hold for heating and cooling. Where a row covers both they span the two:
  // seasonal equipment shows about 3.6 in heating and 3 in cooling, so its row goes from 2.99 to
  // 3.61.
  const struct {
    const char *servicio, *clase;
    double minimo, maximo;
  } casos[] = {{SERV_CALEFACCION, GEN_CALDERA, 0.85, 1.09},
               {SERV_CALEFACCION, GEN_BC, 2, 5},
               {SERV_CALEFACCION, GEN_HIBRIDO, 1.09, 5},
               {SERV_CALEFACCION, GEN_RADIADORES, 0.999, 1.001},
               {SERV_CALEFACCION, GEN_ROOFTOP, 1.5, 5},
               {SERV_CALEFACCION, GEN_EST_AGUA, 3.59, 3.61},
               {SERV_CALEFACCION, GEN_EST_REFRIGERANTE, 3.59, 3.61},
               {SERV_CALEFACCION, GEN_EST, 3.59, 3.61},
               {SERV_REFRIGERACION, GEN_VENTANA, 1.4, 6},
               {SERV_REFRIGERACION, GEN_SPLIT, 1.4, 6},
               {SERV_REFRIGERACION, GEN_CONDUCTOS, 1.5, 6},
               {SERV_REFRIGERACION, GEN_MULTISPLIT, 1.5, 6},
               {SERV_REFRIGERACION, GEN_VRV, 1.5, 6},
               {SERV_REFRIGERACION, GEN_BC, 1.5, 6},
               {SERV_REFRIGERACION, GEN_ENFRIADORA, 1.5, 6},
               {SERV_REFRIGERACION, GEN_ROOFTOP, 1.5, 6},
               {SERV_REFRIGERACION, GEN_EST_AGUA, 2.99, 3.01},
               {SERV_REFRIGERACION, GEN_EST_REFRIGERANTE, 2.99, 3.01},
               {SERV_CALREF, GEN_VENTANA, 1.2, 6},
               {SERV_CALREF, GEN_SPLIT, 1.2, 6},
               {SERV_CALREF, GEN_CONDUCTOS, 1.5, 6},
               {SERV_CALREF, GEN_MULTISPLIT, 1.5, 6},
               {SERV_CALREF, GEN_VRV, 1.5, 6},
               {SERV_CALREF, GEN_BC, 1.5, 6},
               {SERV_CALREF, GEN_ROOFTOP, 1.5, 6},
               {SERV_CALREF, GEN_EST_AGUA, 2.99, 3.61},
               {SERV_CALREF, GEN_EST_REFRIGERANTE, 2.99, 3.61}};
  // Fans of the emitters cost electricity; the heat stays as it is.
  const struct {
    const char* emisor;
    bool ventilador;
  } emisores[] = {{EMI_RADIADORES, false}, {EMI_SUELO, false},        {EMI_FANCOIL, true},
                  {EMI_CONDUCTOS, true},   {EMI_FANCOIL_SV, true},    {EMI_CONDUCTOS_SV, true},
                  {EMI_SV, false},         {EMI_RADIADORES_SV, false}};
  AnoInstalacion ano;
  for (const auto& c : casos)
    for (const auto& emisor : emisores)
      for (const char* disposicion : {DIS_CON_COLECTOR, DIS_DIRECTO}) {
        SCOPED_TRACE(std::string(c.servicio) + ", " + c.clase + ", " + emisor.emisor + ", " + disposicion);
        Instalaciones e = EquipoUsual(c.servicio, c.clase);
        e.Emisor = emisor.emisor, e.Distribucion = disposicion, e.ConsumoEmisor = VENT_ANADIR;
        if (c.servicio == std::string(SERV_CALREF) && c.clase == std::string(GEN_ROOFTOP))
          e.NEquipos = 4; // one is for the fresh air
        ano.Simular(c.servicio, e);

        // What was delivered is the demand less what remained unmet. The comparisons below allow
        // equality, so a mode with neither demand nor consumption passes as 0 against 0.
        const double calor = ano.demandaCalor - ano.restoCalor, frio = ano.demandaFrio - ano.restoFrio;
        EXPECT_LE(ano.restoCalor, 0.02 * ano.demandaCalor);
        EXPECT_LE(ano.restoFrio, 0.02 * ano.demandaFrio);
        EXPECT_NEAR(ano.Ano(ano.zona.QCalorHora) / 1000, calor, 0.001 * calor);
        EXPECT_NEAR(ano.Ano(ano.zona.QFrioSensibleHora) / 1000, frio, 0.001 * frio);
        const double total = ano.Ano(ano.zona.QFrioTotalHora) / 1000;
        // Total cooling includes the moisture taken out, so it can't be less than the sensible
        // part. The upper limit asks for a sensible share of at least 65 %: 65 kWh sensible allows
        // 100 in total. Efficiency in cooling is judged by this total.
        EXPECT_GE(total, frio * 0.999);
        EXPECT_LE(total, frio / 0.65);
        const double consumoCalor = ano.Consumo(S::Calefaccion), consumoFrio = ano.Consumo(S::Refrigeracion);
        EXPECT_GE(calor, c.minimo * consumoCalor);
        EXPECT_LE(calor, c.maximo * consumoCalor);
        EXPECT_GE(total, c.minimo * consumoFrio);
        EXPECT_LE(total, c.maximo * consumoFrio);
        // Seasonal equipment with its 3.61 falls under this balance too; boilers at 1.09 and
        // radiators at 1.001 stay out of it.
        if (c.maximo > 2 && c.clase != std::string(GEN_HIBRIDO)) {
          // In a few hours a machine takes more than it gives, and nothing from outdoors.
          const double tomado = consumoCalor + ano.Ano(ano.c.ConsumoMedioAmbiente[S::Calefaccion]);
          EXPECT_GE(tomado, 0.999 * calor);
          EXPECT_LE(tomado, 1.006 * calor);
        }
        // The list holds std::string, so find compares text although `clase` is a plain pointer.
        const auto es = [&](std::initializer_list<std::string> clases) {
          return std::find(clases.begin(), clases.end(), c.clase) != clases.end();
        };
        // VRV and multisplit must show fan energy with any emitter, the water machines only with
        // an emitter that has a fan, and the remaining classes none. Comparing two booleans makes
        // both a missing fan and an unwanted one fail.
        const bool conVentilador =
            es({GEN_VRV, GEN_MULTISPLIT}) ||
            (emisor.ventilador && es({GEN_CALDERA, GEN_BC, GEN_HIBRIDO, GEN_ENFRIADORA, GEN_EST_AGUA}));
        const double ventiladores =
            ano.Ano(ano.zona.VentiladoresCalorHora) + ano.Ano(ano.zona.VentiladoresFrioHora);
        EXPECT_EQ(ventiladores > 0, conVentilador);
      }
  // Looked at once after all the runs, without clearing in between, so a failure here doesn't tell
  // which combination left the message.
  EXPECT_TRUE(ano.p.servicios.Mensajes.empty());
}
