// What is proposed for equipment, and how it follows what somebody changes.
#include "calculo/instalaciones/equipo_nuevo.h"
#include "comun/casa.h"
#include "comun/muestra.h"
#include "Edificio/textos.h"
#include "proyecto/tablas.h"
#include <cmath>
#include <gtest/gtest.h>

namespace {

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
    v.N_viviendas = viviendas / 2, v.Tipologias[4][0] = viviendas - viviendas / 2; // first and last typology
    edificio().AsignarVentilacion(v);
  }
  void Banos(int n) {
    Ventilacion v = edificio().ObtenerVentilacion();
    v.N_cuartos_de_banyo = n;
    edificio().AsignarVentilacion(v);
  }
  Instalaciones Nuevo(const char* servicio, const char* clase, const char* tipologia = TIPOL_INDIVIDUAL) {
    return EquipoNuevo(edificio(), servicio, tipologia, clase);
  }
};

TEST(EquipoNuevo, PotenciasDeLaZona) {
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
  EXPECT_FLOAT_EQ(CaudalUTAZona(c.edificio()), 1000);
  Ventilacion v = c.edificio().ObtenerVentilacion();
  v.nrenovventilacion = 8; // of a restaurant: more than its cooling asks for
  c.edificio().AsignarVentilacion(v);
  EXPECT_FLOAT_EQ(CaudalUTAZona(c.edificio()), 8 * c.edificio().ObtenerRecinto(0)->Volumen_total_m3);
}

TEST(EquipoNuevo, Tamanos) {
  Caso c;
  c.Describir(0, 100, "D3", 1, 120);
  Instalaciones e = c.Nuevo(SERV_ACS, GEN_CALDERA);
  EXPECT_EQ(e.Volumen, 120);
  EXPECT_EQ(e.QApoyoTermo, 2);
  EXPECT_NEAR(e.AintermbD, 0.691036, 1e-5);
  EXPECT_NEAR(e.UA_deposito, 1.428, 1e-3);
  EXPECT_EQ(e.QcalorCaldera1, 10); // one bathroom
  EXPECT_EQ(c.Nuevo(SERV_ACS, GEN_CALDERA, TIPOL_CENTRALIZADA).Volumen, 60);
  c.Banos(3);
  EXPECT_EQ(c.Nuevo(SERV_ACS, GEN_CALENTADOR).QcalorCaldera1, 16);

  // 5 kW of heat and 5 / 0.7 of cold
  EXPECT_NEAR(c.Nuevo(SERV_CALREF, GEN_BC).QcalorBC1, 7.142857, 1e-5);
  EXPECT_EQ(c.Nuevo(SERV_CALREF, GEN_SPLIT).NEquipos, 4);
  EXPECT_EQ(c.Nuevo(SERV_CALEFACCION, GEN_CALDERA).QcalorCaldera1, 16);
  EXPECT_NEAR(c.Nuevo(SERV_CALEFACCION, GEN_HIBRIDO).QcalorBC1, 2.2, 1e-5);
  EXPECT_NEAR(c.Nuevo(SERV_CALEFACCION, GEN_BC).CaudalGEN1, 5.5 * 3600 / (4.18 * 5), 0.01);
  EXPECT_NEAR(c.Nuevo(SERV_CALEFACCION, GEN_BC).DTGEN1, 5, 1e-4);

  // A block needs them in each dwelling.
  c.Describir(1, 2000, "C2", 20, 2000);
  EXPECT_EQ(c.Nuevo(SERV_CALEFACCION, GEN_BC).NEquipos, 20);
  EXPECT_EQ(c.Nuevo(SERV_CALEFACCION, GEN_BC, TIPOL_CENTRALIZADA).NEquipos, 1);
  EXPECT_EQ(c.Nuevo(SERV_CALEFACCION, GEN_RADIADORES).NEquipos, 20 * 2);
  for (const int tipo : {0, 5}) { // ten dwellings of each
    auto s = SistemaNuevo(c.edificio(), SERV_ACS, TIPOL_INDIVIDUAL, GEN_CALENTADOR);
    EXPECT_EQ(s->ObtenerInstalacion(0)->Nradiadores, tipo);
    EXPECT_EQ(s->ObtenerInstalacion(0)->NEquipos, 10);
    c.edificio().AnadirSistema(s.release());
  }
}

// A hotel of 5,000 litres a day draws half of them in an hour: 131 kW.
TEST(EquipoNuevo, AguaDeUnHotel) {
  Caso c;
  c.Describir(12, 3000, "D3", 1, 5000);
  EXPECT_NEAR(c.Nuevo(SERV_ACS, GEN_CALENTADOR).QcalorCaldera1, 131, 1);
  EXPECT_NEAR(c.Nuevo(SERV_ACS, GEN_TERMO).QApoyoEquipo, 131, 1);
}

// A block of 20: what others leave, or one in each dwelling.
TEST(EquipoNuevo, JuntoAOtros) {
  const struct {
    const char *hay, *tipologia;
    int cuantas;
    const char *servicio, *clase;
    int propuestas;
  } casos[] = {{SERV_ACSCAL, TIPOL_CENTRALIZADA, 1, SERV_CALREF, GEN_SPLIT, 20},
               {SERV_ACSCAL, TIPOL_CENTRALIZADA, 1, SERV_REFRIGERACION, GEN_SPLIT, 60},
               {SERV_ACSCAL, TIPOL_INDIVIDUAL, 20, SERV_CALREF, GEN_CONDUCTOS, 20},
               {SERV_ACSCAL, TIPOL_INDIVIDUAL, 12, SERV_CALREF, GEN_CONDUCTOS, 8},
               {SERV_ACSCAL, TIPOL_INDIVIDUAL, 12, SERV_CALEFACCION, GEN_RADIADORES, 16},
               {SERV_ACS, TIPOL_INDIVIDUAL, 20, SERV_CALEFACCION, GEN_BC, 20}};
  for (const auto& caso : casos) {
    SCOPED_TRACE(std::string(caso.hay) + ", " + caso.clase);
    Caso c;
    c.Describir(1, 2000, "C2", 20, 2000);
    auto s = SistemaNuevo(c.edificio(), caso.hay, caso.tipologia, GEN_CALDERA);
    s->ObtenerInstalacion(0)->NEquipos = caso.cuantas;
    c.edificio().AnadirSistema(s.release());
    c.edificio().AnadirSistema(
        SistemaNuevo(c.edificio(), caso.servicio, TIPOL_INDIVIDUAL, caso.clase).release());
    Instalaciones& e = *c.edificio().ObtenerSistema(1)->ObtenerInstalacion(0);
    EXPECT_EQ(e.NEquipos, caso.propuestas);
    const DatosInstalacion antes = e; // and it isn't its own neighbour
    e.QcalorBC1 = 3;
    RellenarEquipo(e, antes, caso.servicio, c.edificio());
    EXPECT_EQ(e.NEquipos, caso.propuestas);
  }
}

// Several units in a few dwellings leave the others without any; one in each leaves nobody served.
TEST(EquipoNuevo, JuntoAEquiposDeSala) {
  const struct {
    int uso;
    const char *hay, *clase;
    int cuantas;
    const char *servicio, *otra;
    int propuestas;
  } casos[] = {{1, SERV_CALEFACCION, GEN_RADIADORES, 10, SERV_CALEFACCION, GEN_CALDERA, 15}, // 2 in each of 5
               {1, SERV_CALREF, GEN_SPLIT, 20, SERV_CALEFACCION, GEN_CALDERA, 20},
               {1, SERV_CALEFACCION, GEN_EST, 1, SERV_CALEFACCION, GEN_CALDERA, 20},
               {0, SERV_CALEFACCION, GEN_EST, 1, SERV_CALEFACCION, GEN_RADIADORES, 2},
               {0, SERV_CALEFACCION, GEN_RADIADORES, 2, SERV_CALEFACCION, GEN_EST, 1},
               {3, SERV_ACSCAL, GEN_CALDERA, 1, SERV_CALREF, GEN_SPLIT, 3}};
  for (const auto& caso : casos) {
    SCOPED_TRACE(std::string(caso.clase) + ", " + caso.otra);
    Caso c;
    c.Describir(caso.uso, caso.uso == 1 ? 2000 : 100, "C2", caso.uso == 1 ? 20 : 1, 2000);
    c.edificio().AnadirSistema(SistemaNuevo(c.edificio(), caso.hay, TIPOL_INDIVIDUAL, caso.clase).release());
    c.edificio().ObtenerSistema(0)->ObtenerInstalacion(0)->NEquipos = caso.cuantas;
    EXPECT_EQ(c.Nuevo(caso.servicio, caso.otra).NEquipos, caso.propuestas);
  }
}

// A dwelling of 5.5 kW takes the air for that, whatever its generators could give and however many they are.
TEST(RellenarEquipo, ElAireEsElQueHaceFalta) {
  Caso c;
  c.Describir(0, 100, "D3", 1, 120);
  const float necesario = 5.5f * 3600 / 14.4f;
  for (const char* servicio : {SERV_CALEFACCION, SERV_ACSCAL})
    for (const char* clase : {GEN_CALDERA, GEN_BC, GEN_HIBRIDO, GEN_EST_AGUA}) {
      SCOPED_TRACE(std::string(servicio) + ", " + clase);
      Instalaciones e = c.Nuevo(servicio, clase);
      const auto cambiar = [&](auto cambio) {
        const DatosInstalacion antes = e;
        cambio();
        RellenarEquipo(e, antes, servicio, c.edificio());
      };
      cambiar([&] { e.Emisor = EMI_FANCOIL; });
      for (const float kW : {2.75f, 4.0f, 5.5f, 8.0f, 11.0f}) {
        cambiar([&] { e.QcalorBC1 = e.QcalorCaldera1 = kW; });
        EXPECT_LE(e.CaudalVent, necesario + 0.1f) << kW;
        if (kW >= 5.5f) {
          EXPECT_NEAR(e.CaudalVent, necesario, 0.1) << kW;
        }
      }
      cambiar([&] { e.NEquipos = 2; });
      EXPECT_NEAR(e.CaudalVent, necesario / 2, 0.1);
    }
}

// What such a building usually has.
TEST(EquipoNuevo, LoUsual) {
  Caso c;
  c.Describir(2, 100, "D3", 1, 28); // a flat of one person: 5.5 kW, and boilers from 16 kW
  EXPECT_EQ(c.Nuevo(SERV_ACSCAL, GEN_CALDERA_MIXTA).Emisor, EMI_RADIADORES);
  EXPECT_EQ(c.Nuevo(SERV_ACS, GEN_CALDERA).Volumen, 50);
  EXPECT_LE(c.Nuevo(SERV_ACSCAL, GEN_CALDERA, TIPOL_CENTRALIZADA).CaudalDEP, 300);

  c.Describir(4, 100, "D3", 1, 100);
  Instalaciones caldera = c.Nuevo(SERV_CALEFACCION, GEN_CALDERA);
  EXPECT_EQ(caldera.Emisor, EMI_FANCOIL);
  EXPECT_NEAR(caldera.CaudalVent, 5.5 * 3600 / 14.4, 0.1);
  float anterior = caldera.RendCalor1;
  for (const char* tecnologia : {CALDERA_BAJA, CALDERA_CONVENCIONAL, CALDERA_BIOMASA}) {
    const DatosInstalacion antes = caldera;
    caldera.TipoGenerador1 = tecnologia;
    RellenarEquipo(caldera, antes, SERV_CALEFACCION, c.edificio());
    EXPECT_LT(caldera.RendCalor1, anterior) << tecnologia;
    anterior = caldera.RendCalor1;
  }

  // 5 kW of cold at a sensible share of 0.7, unless others serve the rooms.
  c.Datos([](DatosGenerales& d) { d.ManejoVentilacion = AIRE_PRIMARIO_INDEP; });
  EXPECT_NEAR(c.Nuevo(SERV_CALREF, GEN_ROOFTOP).QFrioTot1, 5 / 0.7, 1e-4);
  EXPECT_EQ(c.Nuevo(SERV_REFRIGERACION, GEN_ROOFTOP).Emisor, EMI_CONDUCTOS);
  c.edificio().AnadirSistema(
      SistemaNuevo(c.edificio(), SERV_REFRIGERACION, TIPOL_INDIVIDUAL, GEN_VRV).release());
  EXPECT_NEAR(c.Nuevo(SERV_CALREF, GEN_ROOFTOP).QFrioTot1, 5 / 0.7, 1e-4); // nobody heats
  EXPECT_EQ(c.Nuevo(SERV_REFRIGERACION, GEN_ROOFTOP).Emisor, EMI_SV);
  EXPECT_NEAR(c.Nuevo(SERV_REFRIGERACION, GEN_ROOFTOP).QFrioTot1, 0.3 * 5 / 0.7, 1e-4);
}

// In whole buildings it covers what they ask, for the energy that its kind takes.
TEST(EquipoNuevo, ServiceEnLosEdificiosDeEjemplo) {
  const struct {
    const char *muestra, *servicio, *tipologia, *clase;
    double minimo, maximo; // heat for each kWh, emission included
    const char* letra;
  } casos[] = {{"piso-en-bloque", SERV_ACSCAL, TIPOL_INDIVIDUAL, GEN_CALDERA_MIXTA, 0.94, 1.04, "C"},
               {"piso-en-bloque", SERV_ACSCAL, TIPOL_CENTRALIZADA, GEN_CALDERA, 0.94, 1.04, "C"},
               {"casa-nueva", SERV_ACSCAL, TIPOL_INDIVIDUAL, GEN_CALDERA_MIXTA, 0.94, 1.04, "A"},
               {"bloque-existente", SERV_ACSCAL, TIPOL_INDIVIDUAL, GEN_CALDERA_MIXTA, 0.94, 1.04, "D"},
               {"bloque-existente", SERV_ACSCAL, TIPOL_CENTRALIZADA, GEN_CALDERA, 0.94, 1.04, "D"},
               {"oficina", SERV_CALREF, TIPOL_INDIVIDUAL, GEN_ROOFTOP, 0.98, 1.01,
                "B"}}; // heat from outside air counts too
  for (const auto& caso : casos) {
    SCOPED_TRACE(std::string(caso.muestra) + ", " + caso.clase);
    Muestra m(caso.muestra);
    m.Datos([](DatosGenerales& d) { d.Equipos_Defecto = "NO"; });
    while (m.edificio().NumeroSistemas()) m.edificio().EliminarSistema(0);
    const auto anadir = [&](const char* s, const char* tipologia, const char* clase) {
      m.edificio().AnadirSistema(SistemaNuevo(m.edificio(), s, tipologia, clase).release());
    };
    anadir(caso.servicio, caso.tipologia, caso.clase);
    const bool daACS = std::string(caso.servicio) == SERV_ACSCAL;
    anadir(daACS ? SERV_REFRIGERACION : SERV_ACS, TIPOL_INDIVIDUAL, daACS ? GEN_MULTISPLIT : GEN_TERMO);
    const calculo& c = m.Calcular();
    const Instalaciones& e = m.equipo();
    EXPECT_LT(e.ACSSinCubrir + e.CalorSinCubrir + e.FrioSinCubrir, 0.015 * e.EnergiaCubiertaAcumulada);
    EXPECT_LT(c.HorasFueraConsignaCalefaccion, 0.01 * m.zona().HorasUso);
    const double rendimiento =
        c.Demanda[ServicioEnergia::Calefaccion][0] / c.EnergiaFinal[ServicioEnergia::Calefaccion][0];
    EXPECT_GE(rendimiento, caso.minimo);
    EXPECT_LE(rendimiento, caso.maximo);
    EXPECT_EQ(c.LetraEmisionesTotales, caso.letra);
  }
}

// Nothing is known of the building, or too much: every figure stays a possible one.
TEST(EquipoNuevo, SiempreFinitoYPositivo) {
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
                if (const auto* real = std::get_if<float*>(&valor)) {
                  EXPECT_TRUE(std::isfinite(**real) && **real >= 0) << campo.nombre << ", " << clase;
                }
              }
              EXPECT_GE(e.NEquipos, 1) << clase;
              EXPECT_TRUE(servicio != std::string(SERV_ACS) || e.Volumen > 0);
            }
}

TEST(EquipoNuevo, ElCombustibleTraeSuTecnologia) {
  Caso c;
  const auto nuevo = [&](const char* clase, const char* combustible) {
    return EquipoNuevo(c.edificio(), SERV_CALEFACCION, TIPOL_INDIVIDUAL, clase, combustible);
  };
  EXPECT_EQ(nuevo(GEN_CALDERA, COMB_GASOLEO).CombCalor1, COMB_GASOLEO);
  EXPECT_EQ(nuevo(GEN_CALDERA, COMB_BIO_OTROS).TipoGenerador1, CALDERA_BIOMASA);
  EXPECT_EQ(nuevo(GEN_CALDERA, COMB_BIO_OTROS).CombCalorBio1, COMB_BIO_OTROS);
  EXPECT_EQ(nuevo(GEN_CALDERA, COMB_BIO_OTROS).cC0, 0.7159f); // with its curves
  EXPECT_EQ(nuevo(GEN_HIBRIDO, COMB_GLP).CombCalor1, COMB_ELECTRICIDAD);
  EXPECT_EQ(nuevo(GEN_HIBRIDO, COMB_GLP).CombCalor2, COMB_GLP);
  EXPECT_EQ(nuevo(GEN_EST, COMB_GAS).RendCalorEst, 0.9f); // no heat for free
}

// What is bought today is as good as the catalogue has it; an old one isn't, whether it also cools or not.
TEST(EquipoNuevo, RendimientosDeHoyYDeAntes) {
  Caso c;
  c.Describir(0, 100, "D3", 1, 120);
  const auto COP = [&](const char* servicio, const char* clase) {
    const Instalaciones e = c.Nuevo(servicio, clase);
    return e.QcalorBC1 / e.WeCalor1;
  };
  const Instalaciones split = c.Nuevo(SERV_CALREF, GEN_SPLIT);
  EXPECT_NEAR(split.QcalorBC1 / split.WeCalor1, 4.1, 0.01); // 3,2 kW for 0,78
  EXPECT_NEAR(split.QFrioTot1 / split.WeFrio1, 3.85, 0.01); // 2,5 kW for 0,65
  EXPECT_NEAR(COP(SERV_CALEFACCION, GEN_BC), 4.46, 0.01);
  c.Datos([](DatosGenerales& d) { d.Modo_trabajo = TRABAJO_EXISTENTE; });
  EXPECT_NEAR(COP(SERV_CALREF, GEN_SPLIT), 2, 1e-4);
  EXPECT_NEAR(COP(SERV_CALEFACCION, GEN_BC), 3, 1e-4);
  EXPECT_NEAR(COP(SERV_CALREF, GEN_BC), 3, 1e-4);
}

TEST(RellenarEquipo, ElEmisorElegidoSeQueda) {
  Caso c;
  c.Describir(0, 100, "D3", 1, 120);
  Instalaciones e = c.Nuevo(SERV_CALEFACCION, GEN_CALDERA);
  const auto cambiar = [&](auto cambio) {
    const DatosInstalacion antes = e;
    cambio();
    RellenarEquipo(e, antes, SERV_CALEFACCION, c.edificio());
  };
  cambiar([&] { e.Emisor = EMI_SUELO; });
  cambiar([&] { e.Seleccion = GEN_BC; });
  EXPECT_EQ(e.Emisor, EMI_SUELO);
  EXPECT_EQ(e.TimpCalor, 40);
  cambiar([&] { e.Seleccion = GEN_EST_REFRIGERANTE; }); // which has none
  EXPECT_EQ(e.Emisor, EMI_INTERIOR);

  // Radiators as large as the boiler that somebody chose.
  e = c.Nuevo(SERV_CALEFACCION, GEN_CALDERA);
  cambiar([&] { e.QcalorCaldera1 = 90; });
  EXPECT_NEAR(e.DTSBZ, e.saltoZona, 0.01);
  EXPECT_NEAR(e.CaudalSBZ, 5.5 * 90 / 16 * 3600 / (4.18 * e.saltoZona), 0.5);
}

TEST(RellenarEquipo, SigueLoQueCambiaYRespetaLoEscrito) {
  Caso c;
  c.Describir(0, 100, "D3", 1, 120);
  Instalaciones e = c.Nuevo(SERV_CALEFACCION, GEN_CALDERA);
  const auto cambiar = [&](const char* servicio, auto cambio) {
    const DatosInstalacion antes = e;
    cambio();
    return RellenarEquipo(e, antes, servicio, c.edificio());
  };
  e.CombCalor1 = COMB_GASOLEO;
  cambiar(SERV_CALEFACCION, [&] { e.Emisor = EMI_RADIADORES; });
  EXPECT_EQ(e.TimpCalor, 60);
  EXPECT_EQ(e.CombCalor1, COMB_GASOLEO);
  e.TimpCalor = 55; // typed
  const float caudal = e.CaudalGEN1;
  cambiar(SERV_CALEFACCION, [&] { e.QcalorCaldera1 *= 2; });
  EXPECT_NEAR(e.CaudalGEN1, 2 * caudal, 0.1);
  EXPECT_EQ(e.TimpCalor, 55);
  cambiar(SERV_CALEFACCION, [&] { e.TipoGenerador1 = CALDERA_BAJA; });
  EXPECT_EQ(e.cC0, 1);
  cambiar(SERV_CALEFACCION, [&] { e.Seleccion = GEN_BC; });
  EXPECT_EQ(e.CombCalor1, COMB_ELECTRICIDAD);
  EXPECT_NEAR(e.CaudalGEN1, 5.5 * 3600 / (4.18 * 5), 0.01);
  cambiar(SERV_CALEFACCION, [&] { e.TipoBC1 = BC_PARTIDA; });
  EXPECT_EQ(e.Distanciaext_int, 10);
  cambiar(SERV_CALEFACCION, [&] { e.Seleccion = GEN_RADIADORES; });
  EXPECT_EQ(e.NEquipos, 2);
  cambiar(SERV_CALEFACCION, [&] { e.Seleccion = GEN_CALDERA; });
  EXPECT_EQ(e.CombCalor1, COMB_GAS);
  EXPECT_EQ(e.NEquipos, 1);

  e = c.Nuevo(SERV_ACS, GEN_CALENTADOR);
  e.UA_deposito = 5; // typed
  EXPECT_EQ(cambiar(SERV_ACS, [&] { e.QcalorCaldera1 = 8; }).size(), 1u);
  EXPECT_EQ(e.QcalorCaldera1, 10);
  EXPECT_EQ(e.UA_deposito, 5);
  EXPECT_TRUE(cambiar(SERV_ACS, [&] { e.Volumen = 500; }).empty());
  EXPECT_NEAR(e.UA_deposito, 1.428 * std::pow(500 / 120.0, 2 / 3.0), 0.01);

  e = c.Nuevo(SERV_ACS, GEN_CALDERA);
  e.TbajaD = 55; // typed, below the 60 of a boiler
  cambiar(SERV_ACS, [&] { e.Seleccion = GEN_BC; });
  EXPECT_LT(e.TbajaD, e.TaltaD);
}

// Three machines share what one was proposed for; a typed power is that of each.
TEST(RellenarEquipo, MasUnidadesSeReparten) {
  Caso c;
  c.Describir(0, 200, "D3", 1, 120); // 11 kW
  Instalaciones e;
  const char* servicio = SERV_CALEFACCION;
  const auto unidades = [&](int n) {
    const DatosInstalacion antes = e;
    e.NEquipos = n;
    RellenarEquipo(e, antes, servicio, c.edificio());
  };
  for (const char* clase : {GEN_BC, GEN_CALDERA}) {
    SCOPED_TRACE(clase);
    e = c.Nuevo(servicio, clase);
    const Instalaciones una = e;
    for (const int n : {3, 4, 3}) {
      unidades(n);
      EXPECT_NEAR(e.QcalorBC1, 11.0 / n, 1e-4);
      EXPECT_NEAR(e.QcalorBC1 / e.WeCalor1, una.QcalorBC1 / una.WeCalor1, 0.3); // as the catalogue's
      EXPECT_EQ(e.QcalorCaldera1, 16);                                          // the smallest that there is
      EXPECT_NEAR(e.CaudalSBZ * n, una.CaudalSBZ, 1);
      EXPECT_NEAR(e.CaudalVent * n, una.CaudalVent, 1);
    }
    unidades(1);
    EXPECT_TRUE(static_cast<DatosInstalacion&>(e) == una);
  }
  e = c.Nuevo(servicio, GEN_BC);
  e.QcalorBC1 = 8, e.WeCalor1 = 2;
  for (const int n : {3, 1}) {
    unidades(n);
    EXPECT_EQ(e.QcalorBC1, 8);
    EXPECT_EQ(e.WeCalor1, 2);
  }
  e = c.Nuevo(servicio, GEN_BC);
  e.WeCalor1 = 2.2f; // a better one
  unidades(2);
  EXPECT_NEAR(e.QcalorBC1 / e.WeCalor1, 5, 1e-4);

  // One for each room or dwelling stays as large as that needs.
  servicio = SERV_CALREF;
  e = c.Nuevo(servicio, GEN_SPLIT);
  unidades(e.NEquipos + 2);
  EXPECT_EQ(e.QFrioTot1, 2);
  c.Describir(1, 2000, "D3", 20, 2000);
  e = c.Nuevo(servicio, GEN_CONDUCTOS);
  const float entera = e.QFrioTot1;
  unidades(10);
  EXPECT_EQ(e.QFrioTot1, entera);
  unidades(40);
  EXPECT_NEAR(e.QFrioTot1, entera / 2, 1e-4);
  e.Seleccion = GEN_SPLIT; // another kind stands in as many places as are usual for it
  const DatosInstalacion antes = [&] {
    DatosInstalacion d = e;
    d.Seleccion = GEN_CONDUCTOS;
    return d;
  }();
  RellenarEquipo(e, antes, servicio, c.edificio());
  EXPECT_EQ(e.NEquipos, 20 * UnidadesPorVivienda(c.edificio(), servicio, GEN_SPLIT));

  // Two heaters of a hotel hold and heat half each.
  c.Describir(8, 2000, "D3", 1, 5000);
  servicio = SERV_ACS;
  e = c.Nuevo(servicio, GEN_INTERACUMULADOR);
  unidades(2);
  EXPECT_EQ(e.Volumen, 2500);
  EXPECT_NEAR(e.QApoyoEquipo, 131 / 2.0, 0.5);
}
} // namespace
