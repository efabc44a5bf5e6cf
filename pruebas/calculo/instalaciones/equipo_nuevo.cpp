// What is proposed for equipment, and how it follows what somebody changes.
#include "calculo/instalaciones/equipo_nuevo.h"
#include "comun/casa.h"
#include "comun/muestra.h"
#include "Edificio/textos.h"
#include "proyecto/tablas.h"
#include <cmath>
#include <gtest/gtest.h>

namespace {

// Checks the equipment that EquipoNuevo proposes for a building and how RellenarValoresDefecto
// adapts a record after a change. Caso describes the building by a few figures and its Nuevo asks
// for a proposal, which the first tests compare with tables of powers, units, flows and stores.
// The later ones copy a record, change it and pass both versions, to see what follows the change
// and what stays as typed. Describir has to run before Nuevo, as a proposal comes from the
// building as it is at that moment.
struct Caso : Casa {
  void Describir(int tipologia, float suelo, const char* zona, int viviendas, float litros) {
    Datos([&](DatosGenerales& d) {
      d.Modo_trabajo = TRABAJO_NUEVO;
      d.Tipologia_edificio = tipologia, d.NVBloqueF = float(viviendas), d.ConsumoAgua_litros_dia = litros;
    });
    z.Suelo_habitable_m2 = suelo;
    Localizacion l = edificio().ObtenerLocalizacion();
    l.zona_temperatura = zona;
    edificio().AsignarLocalizacion(l);
    Ventilacion v = edificio().ObtenerVentilacion();
    // The dwellings are split in two, so that a count taken from one typology alone comes out
    // wrong: 20 go as 10 and 10, 1 as 0 and 1.
    v.N_viviendas = viviendas / 2, v.Tipologias[4][0] = viviendas - viviendas / 2; // first and last typology
    edificio().AsignarVentilacion(v);
  }
  void Banos(int n) {
    // Only the bathrooms change. A later Describir keeps them, since it too starts from the
    // ventilation already stored.
    Ventilacion v = edificio().ObtenerVentilacion();
    v.N_cuartos_de_banyo = n;
    edificio().AsignarVentilacion(v);
  }
  Instalaciones Nuevo(const char* servicio, const char* clase, const char* tipologia = TIPOL_INDIVIDUAL) {
    // EquipoNuevo takes the typology before the class, the other way round from this helper.
    return EquipoNuevo(edificio(), servicio, tipologia, clase);
  }
};

TEST(EquipoNuevo, PotenciasDeLaZona) {
  // Each zone has its watts a square metre, as D3 with 55 of heat and 50 of cold. Typology 1
  // divides the floor among the dwellings: 2000 / 20 = 100 m2, 5 kW each in C2. Typology 2 takes
  // the floor as that of one dwelling, so a central plant in B4 needs 12 x 80 x 45 W = 43.2 kW. In
  // typology 3 the 12 dwellings change nothing, and an empty zone gives 0.
  const struct {
    int tipologia;
    float suelo;
    const char* zona;
    int viviendas;
    const char* instalacion;
    float calor, frio;
  } casos[] = {
      {0, 100, "D3", 1, TIPOL_INDIVIDUAL, 5.5f, 5},     {1, 2000, "C2", 20, TIPOL_INDIVIDUAL, 5, 4},
      {1, 2000, "C2", 20, TIPOL_CENTRALIZADA, 100, 80}, {2, 80, "B4", 12, TIPOL_CENTRALIZADA, 43.2f, 57.6f},
      {2, 80, "B4", 12, TIPOL_INDIVIDUAL, 3.6f, 4.8f},  {3, 100, "A4c", 12, TIPOL_INDIVIDUAL, 3.5f, 6},
      {0, 100, "alfa1c", 1, TIPOL_INDIVIDUAL, 1, 4},    {0, 100, "", 1, TIPOL_INDIVIDUAL, 0, 0},
      {1, 100, "D3", 0, TIPOL_INDIVIDUAL, 5.5f, 5}}; // no dwellings yet: one
  Caso c;
  for (const auto& x : casos) {
    SCOPED_TRACE(std::string(x.zona) + " " + x.instalacion);
    c.Describir(x.tipologia, x.suelo, x.zona, x.viviendas, 0);
    EXPECT_FLOAT_EQ(PotenciaCalefaccionZona(c.edificio(), x.instalacion), x.calor);
    EXPECT_FLOAT_EQ(PotenciaRefrigeracionZona(c.edificio(), x.instalacion), x.frio);
  }
  c.Describir(3, 100, "C2", 1, 0);
  // 10 for each of the 100 m2.
  EXPECT_FLOAT_EQ(CaudalUTAZona(c.edificio()), 1000);
}

// A house that asks for 5.5 kW of heat, 5 / 0.7 = 7.14 of cold and 3.14 for 120 litres of hot water.
TEST(EquipoNuevo, LoDeCadaClase) {
  // Machines for heat and cold are sized by the larger demand, 7.143 kW; split and window units
  // come in pieces of 2 kW, so 7.143 / 2 goes up to 4. A heat pump that also makes hot water adds
  // 5.5 + 3.135 = 8.635, and that of a hybrid takes 0.4 of the load, 2.2 of 5.5. A rooftop for
  // both services takes 0.3 of the 7.143, but all of it for cooling alone.
  const struct {
    const char *servicio, *clase, *emisor;
    int unidades;
    float calor, consumo, frio, consumoFrio, caldera; // kW of one; 0: it has none
    float generador, zonas;                           // l/h
  } casos[] = {
      {SERV_CALREF, GEN_VENTANA, EMI_FANCOIL, 4, 2, 1, 2, 0.9f, 0, 0, 0},
      {SERV_CALREF, GEN_SPLIT, EMI_FANCOIL, 4, 2, 1, 2, 0.9f, 0, 0, 0},
      {SERV_CALREF, GEN_CONDUCTOS, EMI_FANCOIL, 1, 7.143f, 2.857f, 7.143f, 2.857f, 0, 0, 0},
      {SERV_CALREF, GEN_VRV, EMI_INTERIOR, 1, 7.143f, 2.857f, 7.143f, 2.857f, 0, 0, 0},
      {SERV_CALREF, GEN_ROOFTOP, EMI_SV, 1, 2.143f, 0.857f, 2.143f, 0.857f, 0, 0, 0},
      {SERV_CALREF, GEN_BC, EMI_FANCOIL, 1, 7.143f, 2.857f, 7.143f, 2.857f, 0, 1230, 1230},
      {SERV_REFRIGERACION, GEN_SPLIT, EMI_FANCOIL, 4, 0, 0, 2, 0.9f, 0, 0, 0},
      {SERV_REFRIGERACION, GEN_ROOFTOP, EMI_SV, 1, 0, 0, 7.143f, 2.857f, 0, 0, 0},
      {SERV_REFRIGERACION, GEN_ENFRIADORA, EMI_FANCOIL, 1, 0, 0, 7.143f, 2.857f, 0, 1230, 1230},
      {SERV_CALEFACCION, GEN_CALDERA, EMI_FANCOIL, 1, 0, 0, 0, 0, 16, 919, 2756},
      {SERV_CALEFACCION, GEN_BC, EMI_FANCOIL, 1, 5.5f, 1.833f, 0, 0, 0, 947, 947},
      {SERV_CALEFACCION, GEN_HIBRIDO, EMI_FANCOIL, 1, 2.2f, 0.733f, 0, 0, 16, 379, 379},
      {SERV_CALEFACCION, GEN_RADIADORES, EMI_FANCOIL, 2, 0, 0, 0, 0, 0, 0, 0},
      {SERV_CALEFACCION, GEN_EST_AGUA, EMI_FANCOIL, 1, 0, 0, 0, 0, 0, 947, 947},
      {SERV_CALEFACCION, GEN_EST, EMI_INTERIOR, 1, 0, 0, 0, 0, 0, 0, 0},
      {SERV_ACSCAL, GEN_CALDERA_MIXTA, EMI_FANCOIL, 1, 0, 0, 0, 0, 16, 919, 947},
      {SERV_ACSCAL, GEN_BC, EMI_FANCOIL, 1, 8.635f, 2.878f, 0, 0, 0, 1487, 947},
      {SERV_ACSCAL, GEN_HIBRIDO, EMI_FANCOIL, 1, 3.454f, 1.151f, 0, 0, 16, 595, 947},
      {SERV_ACS, GEN_CALENTADOR, EMI_FANCOIL, 1, 0, 0, 0, 0, 10, 0, 0},
      {SERV_ACS, GEN_CALDERA, EMI_FANCOIL, 1, 0, 0, 0, 0, 10, 431, 0},
      {SERV_ACS, GEN_BC, EMI_FANCOIL, 1, 3.135f, 1.045f, 0, 0, 0, 540, 0},
      {SERV_ACS, GEN_HIBRIDO, EMI_FANCOIL, 1, 1.254f, 0.418f, 0, 0, 10, 216, 0},
  };
  Caso c;
  c.Describir(0, 100, "D3", 1, 120);
  for (const auto& x : casos) {
    SCOPED_TRACE(std::string(x.servicio) + ", " + x.clase);
    const Instalaciones e = c.Nuevo(x.servicio, x.clase);
    EXPECT_EQ(e.Emisor, x.emisor);
    EXPECT_EQ(e.NEquipos, x.unidades);
    const std::pair<float, float> cifras[] = {{x.calor, e.QcalorBC1},
                                              {x.consumo, e.WeCalor1},
                                              {x.frio, e.QFrioTot1},
                                              {x.consumoFrio, e.WeFrio1},
                                              {x.caldera, e.QcalorCaldera1}};
    // A 0 in the table skips the comparison, whatever the record holds there.
    for (const auto& [pedida, suya] : cifras)
      if (pedida > 0) {
        EXPECT_NEAR(suya, pedida, 0.001);
      }
    // Flow is kW x 3600 / (4.18 x temperature step): 7.143 kW with 5 K give 1230 l/h. The 16 kW
    // heating boiler has 15 K on its own side, 919, and 5 K on that of the zones, 2756. Combined
    // with hot water, the flow of the zones follows the 5.5 kW of heating, 947.
    for (const auto& [pedido, suyo] : {std::pair(x.generador, e.CaudalGEN1), {x.zonas, e.CaudalSBZ}})
      if (pedido > 0) {
        EXPECT_NEAR(suyo, pedido, 0.5);
      }
  }
  c.Datos([](DatosGenerales& d) { d.Modo_trabajo = TRABAJO_EXISTENTE; });
  // In an existing building the 16 kW go with 20 K in place of 15.
  EXPECT_NEAR(c.Nuevo(SERV_CALEFACCION, GEN_CALDERA).CaudalGEN1, 689, 0.5);
}

TEST(EquipoNuevo, DepositosYViviendas) {
  Caso c;
  c.Describir(0, 100, "D3", 1, 120);
  const Instalaciones e = c.Nuevo(SERV_ACS, GEN_CALDERA);
  // An individual store holds the litres of a day, a central one half of them.
  EXPECT_EQ(e.Volumen, 120);
  EXPECT_EQ(e.QApoyoTermo, 2);
  EXPECT_NEAR(e.AintermbD, 0.691036, 1e-5);
  EXPECT_NEAR(e.UA_deposito, 1.428, 1e-3);
  EXPECT_EQ(e.Long_tuberias, 30);
  EXPECT_EQ(c.Nuevo(SERV_ACS, GEN_CALDERA, TIPOL_CENTRALIZADA).Volumen, 60);
  c.Describir(0, 100, "D3", 1, 0); // nobody has said yet: 28 litres a person, 1.5 where there is no bedroom
  EXPECT_EQ(c.Nuevo(SERV_ACS, GEN_CALDERA).Volumen, 42);
  c.Banos(3);
  // With three bathrooms the heater goes to 16 kW, against the 10 of the table in the test before.
  EXPECT_EQ(c.Nuevo(SERV_ACS, GEN_CALENTADOR).QcalorCaldera1, 16);
  c.Describir(3, 100, "D3", 1, 0);
  c.Datos([](DatosGenerales& d) { d.CriterioACS = "Otros"; }); // nobody says how much
  EXPECT_EQ(c.Nuevo(SERV_ACS, GEN_CALDERA).Volumen, 1);        // without a store no run would start

  // A block of 20: one of 100 m2 in each dwelling, or one for all.
  c.Describir(1, 2000, "C2", 20, 2000);
  // Each dwelling has 2000 / 20 = 100 m2 at 50 W, so 5 kW, and one machine for all has 100.
  // Radiators go two to a dwelling, and the 2000 litres make 100 in each.
  EXPECT_EQ(c.Nuevo(SERV_CALEFACCION, GEN_BC).NEquipos, 20);
  EXPECT_EQ(c.Nuevo(SERV_CALEFACCION, GEN_BC).QcalorBC1, 5);
  EXPECT_EQ(c.Nuevo(SERV_CALEFACCION, GEN_BC, TIPOL_CENTRALIZADA).NEquipos, 1);
  EXPECT_EQ(c.Nuevo(SERV_CALEFACCION, GEN_BC, TIPOL_CENTRALIZADA).QcalorBC1, 100);
  EXPECT_EQ(c.Nuevo(SERV_CALEFACCION, GEN_RADIADORES).NEquipos, 20 * 2);
  EXPECT_EQ(c.Nuevo(SERV_ACS, GEN_TERMO).Volumen, 100);
}

// In whole buildings it covers what they ask, for the energy that its kind takes.
TEST(EquipoNuevo, ServiceEnLosEdificiosDeEjemplo) {
  const struct {
    const char *muestra, *servicio, *tipologia, *clase;
    double minimo, maximo; // heat for each kWh, emission included and what comes from outdoors
  } casos[] = {{"piso-en-bloque", SERV_ACSCAL, TIPOL_INDIVIDUAL, GEN_CALDERA_MIXTA, 0.9, 1.04},
               {"piso-en-bloque", SERV_ACSCAL, TIPOL_CENTRALIZADA, GEN_CALDERA, 0.9, 1.04},
               {"casa-nueva", SERV_ACSCAL, TIPOL_INDIVIDUAL, GEN_CALDERA_MIXTA, 0.9, 1.04},
               {"bloque-existente", SERV_ACSCAL, TIPOL_INDIVIDUAL, GEN_CALDERA_MIXTA, 0.9, 1.04},
               {"bloque-existente", SERV_ACSCAL, TIPOL_CENTRALIZADA, GEN_CALDERA, 0.9, 1.04},
               {"oficina", SERV_CALREF, TIPOL_INDIVIDUAL, GEN_VRV, 0.95, 1.01}};
  for (const auto& caso : casos) {
    SCOPED_TRACE(std::string(caso.muestra) + ", " + caso.clase);
    Muestra m(caso.muestra);
    // Default equipment would take over what the proposed one cannot cover, and a lack of power
    // would not show.
    m.Datos([](DatosGenerales& d) { d.Equipos_Defecto = "NO"; });
    while (m.edificio().NumeroSistemas()) m.edificio().EliminarSistema(0);
    const auto anadir = [&](const char* s, const char* tipologia, const char* clase) {
      // release() gives up ownership, so from here on the system is the building's to keep.
      m.edificio().AnadirSistema(CrearSistema(m.edificio(), s, tipologia, clase).release());
    };
    anadir(caso.servicio, caso.tipologia, caso.clase);
    const bool daACS = std::string(caso.servicio) == SERV_ACSCAL;
    // The row covers two of the three services; this adds the missing one, cooling or hot water.
    anadir(daACS ? SERV_REFRIGERACION : SERV_ACS, TIPOL_INDIVIDUAL, daACS ? GEN_MULTISPLIT : GEN_TERMO);
    const calculo& c = m.Calcular();
    EXPECT_LT(c.HorasFueraConsignaCalefaccion, 0.01 * m.zona().HorasUso);
    const double rendimiento =
        c.Demanda[ServicioEnergia::Calefaccion][0] / c.EnergiaFinal[ServicioEnergia::Calefaccion][0];
    EXPECT_GE(rendimiento, caso.minimo);
    EXPECT_LE(rendimiento, caso.maximo);
  }
}

// Nothing is known of the building, or too much: every figure stays a possible one.
TEST(EquipoNuevo, SiempreFinitoYPositivo) {
  // There are no dwellings in any round and the floor starts at nothing, so a quotient by either
  // must not become infinite. The classes tried are those that TiposGenerador offers for the
  // service and typology.
  Caso c;
  for (int tipologia : {0, 1, 2, 3})
    for (float suelo : {0.0f, 100.0f, 900000.0f})
      for (float litros : {0.0f, 200000.0f})
        for (const char* servicio :
             {SERV_ACS, SERV_ACSCAL, SERV_CALEFACCION, SERV_REFRIGERACION, SERV_CALREF})
          for (const char* instalacion : {TIPOL_INDIVIDUAL, TIPOL_CENTRALIZADA})
            for (const std::string& clase : TiposGenerador(servicio, instalacion, true)) {
              c.Describir(tipologia, suelo, "D3", 0, litros);
              Instalaciones e = c.Nuevo(servicio, clase.c_str(), instalacion);
              for (const auto& campo : CAMPOS_EQUIPO) {
                const Valor valor = campo.valor(e, 1);
                // The value is a variant that may hold a pointer into the record; fields that are
                // not floats are passed over.
                if (const auto* real = std::get_if<float*>(&valor)) {
                  EXPECT_TRUE(std::isfinite(**real) && **real >= 0) << campo.nombre << ", " << clase;
                }
              }
              EXPECT_GE(e.NEquipos, 1) << clase;
            }
}

TEST(RellenarValoresDefecto, SigueLoQueCambiaYRespetaLoEscrito) {
  Caso c;
  c.Describir(0, 100, "D3", 1, 120);
  Instalaciones e = c.Nuevo(SERV_CALEFACCION, GEN_CALDERA);
  const auto cambiar = [&](const char* servicio, auto cambio) {
    // The copy has to be taken before the change runs, as the difference between both is what
    // tells RellenarValoresDefecto what was touched. A field set outside this helper, like the
    // fuel below, belongs to the earlier state.
    const DatosInstalacion antes = e;
    cambio();
    return RellenarValoresDefecto(e, antes, servicio, c.edificio());
  };
  e.CombCalor1 = COMB_GASOLEO;
  cambiar(SERV_CALEFACCION, [&] { e.Emisor = EMI_RADIADORES; });
  EXPECT_EQ(e.TimpCalor, 60);
  EXPECT_EQ(e.CombCalor1, COMB_GASOLEO);
  e.TimpCalor = 55; // typed
  cambiar(SERV_CALEFACCION, [&] { e.QcalorCaldera1 = 32; });
  // The flow was a proposed figure, so it follows the new power: 32 kW with 20 K make 1378 l/h.
  EXPECT_NEAR(e.CaudalGEN1, 32 * 3600 / (4.18 * 20), 0.1);
  EXPECT_EQ(e.TimpCalor, 55);
  cambiar(SERV_CALEFACCION, [&] { e.TipoGenerador1 = CALDERA_BAJA; });
  EXPECT_EQ(e.cC0, 1);
  // The fuel chosen for the boiler gives way to electricity, and the flow is that of the 5.5 kW
  // proposed, not of the boiler's 32.
  cambiar(SERV_CALEFACCION, [&] { e.Seleccion = GEN_BC; });
  EXPECT_EQ(e.CombCalor1, COMB_ELECTRICIDAD);
  EXPECT_NEAR(e.CaudalGEN1, 5.5 * 3600 / (4.18 * 5), 0.01);
  cambiar(SERV_CALEFACCION, [&] { e.TipoBC1 = BC_PARTIDA; });
  EXPECT_EQ(e.Distanciaext_int, 10);
  e.NEquipos = 3;
  e.Emisor = EMI_SUELO;
  // Back to a boiler: its 32 kW had stayed in the record, and the units and the emitter are kept,
  // but the fuel is the proposed gas and not the earlier gasoil.
  cambiar(SERV_CALEFACCION, [&] { e.Seleccion = GEN_CALDERA; });
  EXPECT_EQ(e.CombCalor1, COMB_GAS);
  EXPECT_EQ(e.QcalorCaldera1, 32);
  EXPECT_EQ(e.NEquipos, 3);
  EXPECT_EQ(e.Emisor, EMI_SUELO);
  cambiar(SERV_CALEFACCION, [&] { e.Seleccion = GEN_EST_REFRIGERANTE; });
  EXPECT_EQ(e.Emisor, EMI_INTERIOR); // which has no other
  cambiar(SERV_CALEFACCION, [&] { e.CombEst = COMB_GAS; });
  EXPECT_EQ(e.RendCalorEst, 0.9f); // no heat for free

  e = c.Nuevo(SERV_ACS, GEN_CALENTADOR);
  // 8 kW typed here is raised to 10, and the list returned has one entry. Set outside the helper
  // it is part of the earlier state, so a change of fuel leaves it alone and the list is empty.
  EXPECT_EQ(cambiar(SERV_ACS, [&] { e.QcalorCaldera1 = 8; }).size(), 1u);
  EXPECT_EQ(e.QcalorCaldera1, 10);
  e.QcalorCaldera1 = 8; // that of its label, in the complete view
  EXPECT_TRUE(cambiar(SERV_ACS, [&] { e.CombCalor1 = COMB_GLP; }).empty());
  EXPECT_EQ(e.QcalorCaldera1, 8);
  e.UA_deposito = 1.43f; // as a file keeps what was proposed
  // 1.43 is the proposed 1.428 rounded and still follows the store, by volume to the power 2/3:
  // from 120 to 500 litres it becomes 3.70.
  cambiar(SERV_ACS, [&] { e.Volumen = 500; });
  EXPECT_NEAR(e.UA_deposito, 1.428 * std::pow(500 / 120.0, 2 / 3.0), 0.01);
  e.UA_deposito = 5; // typed
  cambiar(SERV_ACS, [&] { e.Volumen = 300; });
  EXPECT_EQ(e.UA_deposito, 5);

  e = c.Nuevo(SERV_ACS, GEN_CALDERA);
  e.TbajaD = 55; // typed, below the 60 of a boiler
  // Here a typed figure may have to give way: the lower temperature of the store must stay under
  // the upper one of the new class.
  cambiar(SERV_ACS, [&] { e.Seleccion = GEN_BC; });
  EXPECT_LT(e.TbajaD, e.TaltaD);

  // Its pumps work, though no label tells their flow.
  c.Describir(0, 100, "D3", 1, 120);
  for (const auto& [servicio, kW] : {std::pair(SERV_CALEFACCION, 5.5), {SERV_REFRIGERACION, 5 / 0.7}}) {
    e = c.Nuevo(servicio, GEN_EST_AGUA);
    // A flow of 0 is filled in again from the power with 5 K: 947 l/h for heat, 1230 for cold.
    cambiar(servicio, [&] { e.CaudalSBZ = 0; });
    EXPECT_NEAR(e.CaudalSBZ, kW * 3600 / (4.18 * 5), 0.1);
    EXPECT_NEAR(e.DTSBZ, 5, 0.001);
  }
}

// One machine for each room, or one for each of twenty dwellings of 5 kW of heat and 4 / 0,7 of cold.
TEST(RellenarValoresDefecto, OtraClaseVieneEnOtroNumero) {
  // A dwelling of 5 kW has two radiators but one heat pump, so 40 become 20. From ducts to split
  // units, 5.714 kW need three of 2 kW in each dwelling, 60 in all.
  const struct {
    const char *servicio, *antes, *despues;
    int unidades;
    float kW;
  } casos[] = {{SERV_CALEFACCION, GEN_RADIADORES, GEN_BC, 20, 5},
               {SERV_CALEFACCION, GEN_CALDERA, GEN_RADIADORES, 40, 5},
               {SERV_CALREF, GEN_SPLIT, GEN_CONDUCTOS, 20, 5.714f},
               {SERV_CALREF, GEN_CONDUCTOS, GEN_SPLIT, 60, 2}};
  Caso c;
  c.Describir(1, 2000, "C2", 20, 2000);
  for (const auto& x : casos) {
    SCOPED_TRACE(std::string(x.antes) + " -> " + x.despues);
    Instalaciones e = c.Nuevo(x.servicio, x.antes);
    const DatosInstalacion antes = e;
    e.Seleccion = x.despues;
    RellenarValoresDefecto(e, antes, x.servicio, c.edificio());
    EXPECT_EQ(e.NEquipos, x.unidades);
    EXPECT_NEAR(e.QcalorBC1, x.kW, 0.001);
  }
  c.Describir(0, 40, "C2", 1, 100); // where one radiator is enough
  Instalaciones e = c.Nuevo(SERV_CALEFACCION, GEN_RADIADORES);
  EXPECT_EQ(e.NEquipos, 1);
  e.NEquipos = 3; // typed
  const DatosInstalacion antes = e;
  e.Seleccion = GEN_CALDERA;
  // The 3 counted radiators and a boiler is counted by dwelling, so the typed number does not
  // carry over. Between heat pump and boiler, in the test before, it did.
  RellenarValoresDefecto(e, antes, SERV_CALEFACCION, c.edificio());
  EXPECT_EQ(e.NEquipos, 1);
}

// In an office the air of the ventilation may be an emitter. Where no list shows it, it would take its load.
TEST(RellenarValoresDefecto, ElEmisorQueNadieVeNoQueda) {
  const struct {
    const char *servicio, *antes, *emisor, *despues, *suyo;
  } casos[] = {
      {SERV_REFRIGERACION, GEN_BC, EMI_SV, GEN_SPLIT, EMI_FANCOIL},
      {SERV_REFRIGERACION, GEN_BC, EMI_FANCOIL_SV, GEN_VRV, EMI_INTERIOR},
      {SERV_REFRIGERACION, GEN_SPLIT, EMI_SV, GEN_SPLIT, EMI_FANCOIL}, // as a file may have it
      {SERV_REFRIGERACION, GEN_ROOFTOP, EMI_SV, GEN_BC, EMI_FANCOIL},
      {SERV_REFRIGERACION, GEN_SPLIT, EMI_INTERIOR, GEN_ENFRIADORA, EMI_FANCOIL},
      {SERV_CALEFACCION, GEN_CALDERA, EMI_SUELO_SV, GEN_RADIADORES, EMI_FANCOIL},
      {SERV_CALEFACCION, GEN_CALDERA, EMI_SUELO_SV, GEN_BC, EMI_SUELO_SV},
      {SERV_CALEFACCION, GEN_CALDERA, EMI_RADIADORES, GEN_RADIADORES, EMI_RADIADORES}}; // on the way back
  Caso c;
  c.Describir(5, 100, "D3", 1, 120);
  for (const auto& x : casos) {
    Instalaciones e = c.Nuevo(x.servicio, x.antes);
    // Set before the copy, so that it belongs to the earlier state and only the class differs. In
    // the row where the class stays the same nothing differs, and the emitter is still replaced.
    e.Emisor = x.emisor;
    const DatosInstalacion antes = e;
    e.Seleccion = x.despues;
    RellenarValoresDefecto(e, antes, x.servicio, c.edificio());
    EXPECT_EQ(e.Emisor, x.suyo) << x.antes << ", " << x.emisor << " -> " << x.despues;
  }
}

} // namespace
