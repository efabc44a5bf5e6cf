// Several systems in one building: the floor that each heats and cools.
#include "calculo/impedimentos.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "calculo/instalaciones/reparto_cargas.h"
#include "comun/ano_instalacion.h"
#include "comun/casa.h"
#include "comun/muestra.h"
#include <gtest/gtest.h>

namespace {
struct Sistema {
  const char *servicio, *clase;
  int unidades;
  float kW;           // one unit
  double calor, frio; // expected, %
  const char* tipologia = TIPOL_INDIVIDUAL;
};
struct Caso {
  const char* que;
  int uso, viviendas; // of 100 m2, three bedrooms and a living room
  std::vector<Sistema> sistemas;
};
} // namespace

// D3 asks for 55 W/m2 of heat and 50 of cold.
TEST(SuperficiesServidas, CadaUnoDondeEsta) {
  const Caso casos[] = {
      {"split en el salón",
       0,
       1,
       {{SERV_ACSCAL, GEN_CALDERA_MIXTA, 1, 24, 75, 0}, {SERV_CALREF, GEN_SPLIT, 1, 3, 25, 25}}},
      {"toallero",
       0,
       1,
       {{SERV_ACSCAL, GEN_CALDERA_MIXTA, 1, 24, 90, 0}, {SERV_CALEFACCION, GEN_RADIADORES, 1, 0.55f, 10, 0}}},
      {"split en cada habitación",
       2,
       1,
       {{SERV_ACSCAL, GEN_CALDERA_MIXTA, 1, 24, 50, 0}, {SERV_CALREF, GEN_SPLIT, 4, 3, 50, 100}}},
      {"sólo un split", 0, 1, {{SERV_CALREF, GEN_SPLIT, 1, 4, 25, 25}}},
      {"los radiadores que se proponen", 0, 1, {{SERV_CALEFACCION, GEN_RADIADORES, 2, 2, 100, 0}}},
      {"split y estufa",
       0,
       1,
       {{SERV_CALREF, GEN_SPLIT, 1, 3, 25, 25}, {SERV_CALEFACCION, GEN_EST, 1, 0, 75, 0}}},
      {"caldera y media bomba",
       0,
       1,
       {{SERV_CALEFACCION, GEN_CALDERA, 1, 24, 200 / 3.0, 0},
        {SERV_CALREF, GEN_BC, 1, 2.75f, 100 / 3.0, 100}}},
      {"estufa conocida",
       0,
       1,
       {{SERV_ACSCAL, GEN_CALDERA, 1, 24, 75, 0}, {SERV_CALEFACCION, GEN_EST, 1, 0, 25, 0}}},
      {"calderas en 8 de 20", 1, 20, {{SERV_ACSCAL, GEN_CALDERA_MIXTA, 8, 24, 40, 0}}},
      {"mitad y mitad",
       1,
       20,
       {{SERV_ACSCAL, GEN_CALDERA_MIXTA, 10, 24, 50, 0}, {SERV_CALREF, GEN_CONDUCTOS, 10, 2, 50, 50}}},
      {"5 pisos con radiadores",
       1,
       20,
       {{SERV_ACSCAL, GEN_CALDERA_MIXTA, 15, 24, 75, 0}, {SERV_CALEFACCION, GEN_RADIADORES, 10, 1, 25, 0}}},
      {"central y 12 splits",
       1,
       20,
       {{SERV_CALEFACCION, GEN_CALDERA, 1, 150, 100, 0, TIPOL_CENTRALIZADA},
        {SERV_REFRIGERACION, GEN_SPLIT, 12, 3, 0, 15}}},
      {"conocido en todos", 1, 20, {{SERV_CALREF, GEN_EST_REFRIGERANTE, 20, 0, 100, 100}}},
      {"una estufa en el bloque",
       1,
       20,
       {{SERV_ACSCAL, GEN_CALDERA_MIXTA, 20, 24, 98.75, 0}, {SERV_CALEFACCION, GEN_EST, 1, 0, 1.25, 0}}},
      {"una estufa y nada más", 1, 20, {{SERV_CALEFACCION, GEN_EST, 1, 0, 5, 0}}},
      {"uno de más",
       1,
       20,
       {{SERV_CALEFACCION, GEN_CALDERA, 10, 24, 47.5, 0}, {SERV_CALEFACCION, GEN_EST_AGUA, 11, 0, 52.5, 0}}},
      {"dos en cada sala",
       0,
       1,
       {{SERV_CALREF, GEN_VENTANA, 4, 0.55f, 200 / 7.0, 100},
        {SERV_CALEFACCION, GEN_EST, 4, 0, 500 / 7.0, 0}}},
      {"estufa en una oficina",
       3,
       1,
       {{SERV_CALREF, GEN_VRV, 1, 8, 80, 100}, {SERV_CALEFACCION, GEN_EST, 1, 0, 20, 0}}},
      {"oficina",
       3,
       1,
       {{SERV_CALREF, GEN_VRV, 1, 4.5f, 45, 75},
        {SERV_ACSCAL, GEN_CALDERA, 1, 200, 55, 0},
        {SERV_REFRIGERACION, GEN_SPLIT, 1, 1.5f, 0, 25}}},
  };
  for (const Caso& caso : casos) {
    Casa casa;
    Edificio& e = casa.edificio();
    casa.z.Suelo_habitable_m2 = float(100 * caso.viviendas);
    casa.Datos([&](DatosGenerales& d) { d.Tipologia_edificio = caso.uso; });
    Ventilacion v = e.ObtenerVentilacion();
    v.N_viviendas = caso.viviendas, v.N_dormitorios_dobles = 3, v.N_salas_estar_comedor = 1;
    e.AsignarVentilacion(v);
    for (const bool alReves : {false, true})
      for (const float calderas : {1.0f, 1.5f}) {
        SCOPED_TRACE(std::string(caso.que) + (alReves ? ", al revés" : "") +
                     (calderas > 1 ? ", calderas mayores" : ""));
        while (e.NumeroSistemas()) e.EliminarSistema(0);
        std::vector<Sistema> sistemas = caso.sistemas;
        if (alReves) std::ranges::reverse(sistemas);
        for (const Sistema& s : sistemas) {
          Instalaciones equipo = EquipoUsual(s.servicio, s.clase);
          equipo.TipoInstalacionesG = s.tipologia, equipo.NEquipos = s.unidades;
          equipo.QcalorBC1 = equipo.QFrioTot1 = equipo.RadiadorElectrico = s.kW;
          equipo.QcalorCaldera1 = s.kW * calderas;
          auto* sistema = new SistemaResidencial(s.clase, 0, 0, 0, s.servicio);
          sistema->AnadirInstalacion(equipo);
          e.AnadirSistema(sistema);
        }
        RepartirSuperficiesSistemas(casa.c());
        for (std::size_t i = 0; i < sistemas.size(); ++i) {
          const SistemaResidencial& s = *e.ObtenerSistema(int(i));
          EXPECT_NEAR(s.Sup_Calefaccion / caso.viviendas, sistemas[i].calor, 0.01) << s.Nombre_sistema;
          EXPECT_NEAR(s.Sup_Refrigeracion / caso.viviendas, sistemas[i].frio, 0.01) << s.Nombre_sistema;
        }
      }
  }
}

// The usual dwelling: a boiler, and a split in the living room. Whoever leaves out default equipment has its
// letter with the cold that the split can give; heat isn't brought to the other rooms by it.
TEST(SuperficiesServidas, UnSplitSinEquiposPorDefecto) {
  Muestra m("piso-en-bloque");
  m.Lugar("D3", "Madrid");
  m.c().RecargarClima();
  m.Datos([](DatosGenerales& d) { d.Equipos_Defecto = "NO"; });
  m.edificio().AnadirSistema(
      SistemaNuevo(m.edificio(), SERV_REFRIGERACION, TIPOL_INDIVIDUAL, GEN_SPLIT).release());
  Instalaciones& split = m.equipo(1);
  split.NEquipos = 1, split.QFrioTot1 = 3.5f, split.QFrioSen1 = 2.6f, split.WeFrio1 = 1.1f;
  m.Calcular();
  EXPECT_EQ(ImpedimentoCalificacion(m.edificio()), "");
  EXPECT_FLOAT_EQ(m.edificio().ObtenerSistema(1)->Sup_Refrigeracion, m.zona().Suelo_habitable_m2);

  m.edificio().ObtenerSistema(1)->Tipo_sistema = SERV_CALREF;
  m.edificio().ObtenerSistema(0)->Tipo_sistema = SERV_ACS;
  RepartirSuperficiesSistemas(m.c());
  EXPECT_LT(m.edificio().ObtenerSistema(1)->Sup_Calefaccion, m.zona().Suelo_habitable_m2 / 2);
}

// What one more unit takes from the others is never more than it can serve, and nobody's order matters.
TEST(SuperficiesServidas, UnaUnidadMas) {
  using Lista = std::vector<std::tuple<const char*, const char*, int, float>>; // service, kind, units, kW
  const struct {
    int uso, viviendas;
    Lista hay;
  } edificios[] = {{0, 1, {{SERV_ACSCAL, GEN_CALDERA_MIXTA, 1, 24}}},
                   {0, 1, {{SERV_CALREF, GEN_SPLIT, 3, 2}}},
                   {0, 1, {{SERV_CALEFACCION, GEN_RADIADORES, 2, 2}, {SERV_CALREF, GEN_SPLIT, 1, 3}}},
                   {1, 20, {{SERV_ACSCAL, GEN_CALDERA_MIXTA, 20, 24}}},
                   {1, 20, {{SERV_CALREF, GEN_CONDUCTOS, 10, 2}}},
                   {1, 20, {{SERV_ACSCAL, GEN_CALDERA, 12, 24}, {SERV_CALREF, GEN_SPLIT, 20, 3}}},
                   {1, 10, {{SERV_CALEFACCION, GEN_BC, 2, 1}, {SERV_CALEFACCION, GEN_CALDERA, 4, 24}}}};
  for (const auto& caso : edificios)
    for (const char* clase : {GEN_EST, GEN_EST_AGUA, GEN_EST_REFRIGERANTE, GEN_RADIADORES, GEN_BC}) {
      Casa casa;
      Edificio& e = casa.edificio();
      casa.z.Suelo_habitable_m2 = float(100 * caso.viviendas);
      casa.Datos([&](DatosGenerales& d) { d.Tipologia_edificio = caso.uso; });
      Ventilacion v = e.ObtenerVentilacion();
      v.N_viviendas = caso.viviendas, v.N_dormitorios_dobles = 3;
      e.AsignarVentilacion(v);
      const bool sala = clase == std::string(GEN_EST) || clase == std::string(GEN_RADIADORES);
      const double suyo = 100 / (sala ? 4.0 : 1.0); // m2 of one unit beside others
      double antes = 0;
      for (int unidades = 0; unidades <= 20; ++unidades) {
        SCOPED_TRACE(std::to_string(unidades) + " x " + clase + " junto a " + std::get<1>(caso.hay[0]));
        double otros[2] = {}, propio = 0;
        for (const bool alReves : {false, true}) {
          Lista lista = caso.hay;
          lista.emplace_back(SERV_CALEFACCION, clase, unidades, 3);
          if (alReves) std::ranges::reverse(lista);
          while (e.NumeroSistemas()) e.EliminarSistema(0);
          for (const auto& [servicio, suya, cuantas, kW] : lista) {
            Instalaciones equipo = EquipoUsual(servicio, suya);
            equipo.TipoInstalacionesG = TIPOL_INDIVIDUAL, equipo.NEquipos = cuantas;
            equipo.QcalorBC1 = equipo.QFrioTot1 = equipo.RadiadorElectrico = equipo.QcalorCaldera1 = kW;
            e.AnadirSistema(new SistemaResidencial("", 0, 0, 0, servicio));
            e.ObtenerSistema(e.NumeroSistemas() - 1)->AnadirInstalacion(equipo);
          }
          RepartirSuperficiesSistemas(casa.c());
          for (int i = 0; i < e.NumeroSistemas(); ++i)
            (i == (alReves ? 0 : e.NumeroSistemas() - 1) ? propio : otros[alReves]) +=
                e.ObtenerSistema(i)->Sup_Calefaccion;
          propio /= alReves ? 2 : 1;
        }
        EXPECT_NEAR(otros[0], otros[1], 0.01);
        EXPECT_LE(propio + otros[0], 100 * caso.viviendas + 0.01);
        if (unidades > 0) {
          EXPECT_LE(antes - otros[0], suyo + 0.01);
          EXPECT_GT(propio, 0);
        }
        antes = otros[0];
      }
    }
}
