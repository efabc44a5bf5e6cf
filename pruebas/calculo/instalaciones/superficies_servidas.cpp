// Several systems in one building: the floor that each heats and cools.
#include "calculo/instalaciones/reparto_cargas.h"
#include "comun/ano_instalacion.h"
#include "comun/casa.h"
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
       {{SERV_ACSCAL, GEN_CALDERA_MIXTA, 1, 24, 75, 0}, {SERV_CALREF, GEN_SPLIT, 1, 3, 25, 100}}},
      {"toallero",
       0,
       1,
       {{SERV_ACSCAL, GEN_CALDERA_MIXTA, 1, 24, 90, 0}, {SERV_CALEFACCION, GEN_RADIADORES, 1, 0.55f, 10, 0}}},
      {"split en cada habitación",
       2,
       1,
       {{SERV_ACSCAL, GEN_CALDERA_MIXTA, 1, 24, 50, 0}, {SERV_CALREF, GEN_SPLIT, 4, 3, 50, 100}}},
      {"sólo un split", 0, 1, {{SERV_CALREF, GEN_SPLIT, 1, 1, 100, 100}}},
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
        {SERV_REFRIGERACION, GEN_SPLIT, 12, 3, 0, 60}}},
      {"conocido en todos", 1, 20, {{SERV_CALREF, GEN_EST_REFRIGERANTE, 1, 0, 100, 100}}},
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
