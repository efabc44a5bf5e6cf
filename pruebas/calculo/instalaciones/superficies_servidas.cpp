// Several systems in one building: the floor that each heats and cools.
#include "calculo/instalaciones/reparto_cargas.h"
#include "comun/ano_instalacion.h"
#include "comun/casa.h"
#include <gtest/gtest.h>

// 90 m2 of a house, a block's flat (12 of them) or an office.
TEST(SuperficiesServidas, PorSuPotencia) {
  // calor and frio are the m2 expected after the sharing, not inputs. The defaults describe a
  // single unit with fan coils that serves one dwelling.
  struct Sistema {
    const char *servicio, *clase;
    float kW; // of one unit
    double calor, frio;
    const char* emisor = EMI_FANCOIL;
    int unidades = 1;
    const char* tipologia = TIPOL_INDIVIDUAL;
  };
  // Floor is shared in proportion to units times kW, for each service apart: four splits of 2 kW
  // beside 12 kW of radiators heat 90 * 8 / 20 = 36 m2 and 54 m2. Rooms and primary air are shared
  // separately, so each can reach 90. Equipment known by its efficiency has no capacity to weigh,
  // and both systems of that case keep 90.
  const struct {
    const char* que;
    int uso;
    const char* aire;
    std::vector<Sistema> sistemas;
  } casos[] = {
      {"dos calderas",
       0,
       AIRE_TOMAUT,
       {{SERV_CALEFACCION, GEN_CALDERA, 20, 60, 0}, {SERV_ACSCAL, GEN_CALDERA_MIXTA, 10, 30, 0}}},
      {"las unidades cuentan",
       0,
       AIRE_TOMAUT,
       {{SERV_CALREF, GEN_SPLIT, 2, 36, 90, EMI_FANCOIL, 4}, {SERV_CALEFACCION, GEN_RADIADORES, 12, 54, 0}}},
      {"cada servicio lo suyo",
       0,
       AIRE_TOMAUT,
       {{SERV_CALEFACCION, GEN_HIBRIDO, 8, 90, 0}, {SERV_REFRIGERACION, GEN_BC, 5, 0, 90}}},
      {"las salas y el aire",
       3,
       AIRE_PRIMARIO_INDEP,
       {{SERV_CALEFACCION, GEN_CALDERA, 20, 90, 0},
        {SERV_CALREF, GEN_BC, 5, 90, 90, EMI_SV},
        {SERV_REFRIGERACION, GEN_VRV, 5, 0, 90}}},
      {"todo por una climatizadora",
       3,
       AIRE_UTA,
       {{SERV_CALEFACCION, GEN_CALDERA, 20, 72, 0}, {SERV_CALREF, GEN_BC, 5, 18, 90, EMI_SV}}},
      {"de rendimiento conocido",
       0,
       AIRE_TOMAUT,
       {{SERV_CALREF, GEN_EST_REFRIGERANTE, 0, 90, 90}, {SERV_CALEFACCION, GEN_BC, 5, 90, 0}}},
      {"la caldera del piso y la bomba del bloque", // of its 240 kW the flat has 20
       2,
       AIRE_TOMAUT,
       {{SERV_ACSCAL, GEN_CALDERA, 20, 45, 0},
        {SERV_CALREF, GEN_BC, 240, 45, 90, EMI_FANCOIL, 1, TIPOL_CENTRALIZADA}}},
      {"sin potencia, o para otra cosa",
       0,
       AIRE_TOMAUT,
       {{SERV_CALEFACCION, GEN_CALDERA, 0, 0, 0},
        {SERV_ACS, GEN_BC, 5, 0, 0},
        {SERV_ACSCALREF, GEN_BC, 5, 0, 0}}}};
  for (const auto& caso : casos) {
    SCOPED_TRACE(caso.que);
    Casa casa;
    Edificio& e = casa.edificio();
    casa.z.Suelo_habitable_m2 = 90;
    casa.Datos([&](DatosGenerales& d) {
      // The 12 dwellings are set in every case but matter to the centralised system: 240 / 12 = 20
      // kW equals the flat's own boiler, so each heats 45 m2.
      d.Tipologia_edificio = caso.uso, d.NVBloqueF = 12, d.ManejoVentilacion = caso.aire;
    });
    for (const Sistema& s : caso.sistemas) {
      Instalaciones equipo = EquipoUsual(s.servicio, s.clase);
      equipo.TipoInstalacionesG = s.tipologia, equipo.NEquipos = s.unidades, equipo.Emisor = s.emisor;
      // One figure for several kinds of equipment, so the class alone decides which field counts.
      equipo.QcalorBC1 = equipo.QFrioTot1 = equipo.RadiadorElectrico = s.kW;
      equipo.QcalorCaldera1 = equipo.QcalorCaldera2 = s.kW;
      // The two 7s are wrong on purpose: a floor that the sharing failed to write would stay at 7
      // and match no expected value.
      e.AnadirSistema(new SistemaResidencial(s.clase, 90, 7, 7, s.servicio));
      e.ObtenerSistema(e.NumeroSistemas() - 1)->AnadirInstalacion(equipo);
    }
    // Works from the equipment data alone; no hour has been simulated.
    RepartirSuperficiesSistemas(casa.c());
    for (std::size_t i = 0; i < caso.sistemas.size(); ++i) {
      const SistemaResidencial& s = *e.ObtenerSistema(int(i));
      EXPECT_NEAR(s.Sup_Calefaccion, caso.sistemas[i].calor, 1e-4) << s.Nombre_sistema;
      EXPECT_NEAR(s.Sup_Refrigeracion, caso.sistemas[i].frio, 1e-4) << s.Nombre_sistema;
      // Hot water is not shared by capacity: the 90 given at creation must survive, even for
      // systems without that service.
      EXPECT_EQ(s.Sup_ACS, 90);
    }
  }
}
