// Who serves which part of the building's load, and what is left for default equipment.
#include "comun/ano_instalacion.h"
#include "comun/casa.h"
#include <cmath>
#include <gtest/gtest.h>

namespace {
// Sets one hour's loads by hand in a single zone, simulates the systems for that hour and checks
// how many kW each one covered and how many went to default equipment. Anadir puts a system in the
// building, Hora writes the demands and runs the hour, and Calor reads back what a system has
// covered so far. Those totals grow from one Hora to the next, so the expected figures depend on
// the order of calls. The last test leaves the fixture aside and calculates whole houses whose
// equipment has been made useless.
class Despacho : public testing::Test {
protected:
  // Must stay the first member: the references below are bound from it, and members are
  // initialised in the order of declaration.
  ProyectoConCalculo p;
  Edificio& edificio = p.edificio();
  Recinto& zona = *edificio.ObtenerRecinto(0);
  calculo& c = p.c();

  Despacho() {
    // With 100 m2, the floor given to a system is also its percentage of the zone.
    zona.Suelo_habitable_m2 = 100;
    // At 0.5, default equipment consumes twice the load it takes, so consumption and load cannot
    // be confused in a check.
    c.RendimientoDefecto[ServicioEnergia::ACS] = c.RendimientoDefecto[ServicioEnergia::Calefaccion] =
        c.RendimientoDefecto[ServicioEnergia::Refrigeracion] = 0.5f;
    p.Datos([](DatosGenerales& g) { g.Equipos_Defecto = "SI"; });
  }
  // kW a unit, of whatever the kind counts.
  SistemaResidencial& Anadir(const char* servicio, const char* clase, float kW, const char* emisor = "",
                             float m2 = 0, int unidades = 1) {
    Instalaciones e = EquipoUsual(servicio, clase);
    // The same kW goes into the capacity fields of several kinds of equipment, so a test gives one
    // figure whatever the class; the rest stays as EquipoUsual sets it.
    e.QcalorCaldera1 = e.QcalorBC1 = e.QFrioTot1 = e.QFrioSen1 = e.RadiadorElectrico = kW;
    e.NEquipos = unidades, e.Emisor = emisor;
    auto* s = new SistemaResidencial(clase, m2, m2, m2, servicio);
    s->AnadirInstalacion(e);
    // The caller keeps a reference to the object handed over here, which lets a test read its
    // totals after later hours.
    edificio.AnadirSistema(s);
    return *s;
  }
  void Hora(float calor, float frio = 0, float ventilacion = 0) {
    // Heating demand is stored negative and cooling positive. Ventilation has the opposite signs:
    // 4 is air to be heated, -2 air to be cooled.
    zona.DemandaCalefaccion[100] = -calor, zona.DemandaRefrigeracion[100] = frio;
    zona.DVENT[100] = ventilacion;
    SimularSistemasHora(c, {100, 5, 14, 20, 8, c.Detalle});
  }
  // A sum over the hours simulated, not the last one: 6 kW in each of two hours reads 12.
  static float Calor(const SistemaResidencial& s) { return s.ObtenerInstalacion(0)->CalorCubiertoAcumulado; }
};
} // namespace

// 40 m2 each of 100: half of what they serve, and no more than the first leaves of it; one is too weak.
TEST_F(Despacho, LoQueNadieSirveVaAlEquipoPorDefecto) {
  SistemaResidencial &uno = Anadir(SERV_CALEFACCION, GEN_RADIADORES, 100, "", 40),
                     &dos = Anadir(SERV_CALEFACCION, GEN_RADIADORES, 1.5f, "", 40);
  // Systems stand on 80 of the 100 m2, so 2 of the 10 kW have no system. After the 5 of uno, 3
  // remain for dos, which gives 1.5 and leaves 1.5 uncovered. Default equipment gets 2 + 1.5 = 3.5
  // kW.
  Hora(10);
  EXPECT_FLOAT_EQ(Calor(uno), 5);
  EXPECT_FLOAT_EQ(Calor(dos), 1.5f);
  EXPECT_FLOAT_EQ(c.NoCubierta[ServicioEnergia::Calefaccion], 1.5f);
  EXPECT_FLOAT_EQ(c.SinSistema[ServicioEnergia::Calefaccion], 2);
  // 3.5 kW at an efficiency of 0.5 make 7.
  EXPECT_FLOAT_EQ(c.ConsumoDefecto[ServicioEnergia::Calefaccion][1], 7);
  // In W, while the loads above are in kW.
  EXPECT_FLOAT_EQ(zona.DCALD[100], 3500);

  p.Datos([](DatosGenerales& g) { g.Equipos_Defecto = "NO"; });
  Hora(10);
  // Still 7, where a second charge would have made it 14: with "NO" the load left over is still
  // worked out, but its consumption is not added.
  EXPECT_FLOAT_EQ(c.ConsumoDefecto[ServicioEnergia::Calefaccion][1], 7);
  EXPECT_FLOAT_EQ(c.CargaDefectoHora[ServicioEnergia::Calefaccion], 3.5f);
}

// 10 kW, 4 of them of the air, whose system gives 1. The rooms' heating has its 6 to do; a second one stands
// idle and takes what the air lacks.
TEST_F(Despacho, LoQueElAireDejaVaAQuienEsteLibre) {
  const SistemaResidencial &aire = Anadir(SERV_CALEFACCION, GEN_RADIADORES, 1, EMI_SV, 100),
                           &uno = Anadir(SERV_CALEFACCION, GEN_RADIADORES, 50, "", 100);
  Hora(10, 0, 4);
  // The air lacks 4 - 1 = 3 kW. They go to default equipment although uno has 44 kW to spare,
  // because it is already busy with the rooms.
  EXPECT_FLOAT_EQ(c.CargaDefectoHora[ServicioEnergia::Calefaccion], 3);
  const SistemaResidencial& dos = Anadir(SERV_CALEFACCION, GEN_RADIADORES, 50, "", 100);
  Hora(10, 0, 4);
  EXPECT_FLOAT_EQ(Calor(aire), 2); // of both hours
  EXPECT_FLOAT_EQ(Calor(uno), 12);
  EXPECT_FLOAT_EQ(Calor(dos), 3);
  EXPECT_EQ(c.CargaDefectoHora[ServicioEnergia::Calefaccion], 0);
}

// The first gives 1 of the 4 kW of the air; the second, known by its efficiency alone, the other 3. Nobody
// serves the rooms.
TEST_F(Despacho, LoQueUnSistemaDeAireDejaVaAlSiguiente) {
  Anadir(SERV_CALEFACCION, GEN_RADIADORES, 1, EMI_SV, 100);
  // The capacity of 0 is deliberate: this class is not limited by it, and still covers the 3 kW.
  const SistemaResidencial& dos = Anadir(SERV_CALEFACCION, GEN_EST_AGUA, 0, EMI_SV, 100);
  Hora(4, 0, 4);
  EXPECT_FLOAT_EQ(Calor(dos), 3);
  EXPECT_EQ(c.CargaDefectoHora[ServicioEnergia::Calefaccion], 0);
}

// 6 kW of heat or cold, of which the ventilation air takes 0 or 2. All of it is served or left to default
// equipment, in whatever order the systems stand.
TEST_F(Despacho, SalasYAire) {
  // One system with its expected share. parte is indexed by hora and travels with its system when
  // the list is reversed.
  struct S {
    const char *servicio, *clase, *emisor;
    float kW, parte[3]; // covered: heat without and with fresh air, cold with it
  };
  // Under AIRE_PRIMARIO_INDEP rooms and air are separate loads, 4 and 2 kW of the 6. Under
  // AIRE_UTA they are one load split by capacity: 100 and 50 kW take 4 and 2, with fresh air or
  // without.
  const struct {
    const char *que, *manejo;
    std::vector<S> sistemas;
  } casos[] = {
      {"cada uno lo suyo",
       AIRE_PRIMARIO_INDEP,
       {{SERV_CALREF, GEN_BC, EMI_FANCOIL, 50, {6, 4, 4}}, {SERV_CALREF, GEN_BC, EMI_SV, 50, {0, 2, 2}}}},
      {"el aire sólo se enfría",
       AIRE_PRIMARIO_INDEP,
       {{SERV_CALREF, GEN_BC, EMI_FANCOIL, 50, {6, 6, 4}},
        {SERV_REFRIGERACION, GEN_ENFRIADORA, EMI_SV, 50, {0, 0, 2}}}},
      {"nadie en las salas", AIRE_PRIMARIO_INDEP, {{SERV_CALREF, GEN_BC, EMI_SV, 50, {0, 2, 2}}}},
      {"un rooftop mueve el aire de ventilación",
       AIRE_PRIMARIO_INDEP,
       {{SERV_REFRIGERACION, GEN_ROOFTOP, EMI_CONDUCTOS, 50, {0, 0, 2}},
        {SERV_CALEFACCION, GEN_RADIADORES, "", 50, {6, 6, 0}}}},
      {"todo por una climatizadora",
       AIRE_UTA,
       {{SERV_CALREF, GEN_BC, EMI_FANCOIL, 100, {4, 4, 4}}, {SERV_CALREF, GEN_BC, EMI_SV, 50, {2, 2, 2}}}},
      {"un servicio que nada simula",
       AIRE_PRIMARIO_INDEP,
       {{SERV_ACSCALREF, GEN_BC, EMI_FANCOIL, 50, {0, 0, 0}},
        {SERV_CALREF, GEN_BC, EMI_FANCOIL, 50, {6, 6, 6}}}},
  };
  for (const auto& caso : casos)
    for (const bool alReves : {false, true}) {
      SCOPED_TRACE(std::string(caso.que) + (alReves ? ", al revés" : ""));
      // Clears the systems of the previous round, from the last to the first so that the remaining
      // indices hold.
      for (int i = edificio.NumeroSistemas(); i > 0; --i) edificio.EliminarSistema(i - 1);
      p.Datos([&](DatosGenerales& g) { g.Tipologia_edificio = 3, g.ManejoVentilacion = caso.manejo; });
      std::vector<S> lista = caso.sistemas;
      if (alReves) std::ranges::reverse(lista);
      for (const S& s : lista) Anadir(s.servicio, s.clase, s.kW, s.emisor, 100);
      for (int hora = 0; hora < 3; ++hora) {
        SCOPED_TRACE(hora);
        // Totals add up over successive hours, yet each hour is compared alone below, so this call
        // has to start them anew as well as share out the floor.
        RepartirSuperficiesSistemas(c);
        // Hour 0 is heat without fresh air, hour 1 heat with 2 kW of it, hour 2 cold with 2 kW of
        // it.
        hora < 2 ? Hora(6, 0, hora ? 2 : 0) : Hora(0, 6, -2);
        float cubierta = 0;
        for (std::size_t i = 0; i < lista.size(); ++i) {
          const Instalaciones& e = *edificio.ObtenerSistema(int(i))->ObtenerInstalacion(0);
          EXPECT_NEAR(e.CalorCubiertoAcumulado + e.FrioCubiertoAcumulado, lista[i].parte[hora], 1e-4);
          cubierta += lista[i].parte[hora];
        }
        // With only an air system, 6, 4 and 4 kW are left in the three hours. Adding both services
        // also shows up a load booked to the wrong one.
        EXPECT_NEAR(c.CargaDefectoHora[ServicioEnergia::Calefaccion] +
                        c.CargaDefectoHora[ServicioEnergia::Refrigeracion],
                    6 - cubierta, 1e-4);
      }
    }
}

// Equipment that gives nothing takes nothing, and leaves its load to default equipment.
TEST(SistemaSinEfecto, LoSuyoVaAlEquipoPorDefecto) {
  const struct {
    const char *servicio, *clase;
    void (*estropear)(Instalaciones&);
  } casos[] = {
      {SERV_CALEFACCION, GEN_CALDERA, [](Instalaciones& e) { e.QcalorCaldera1 = 0; }},
      {SERV_CALEFACCION, GEN_BC, [](Instalaciones& e) { e.WeCalor1 = 0; }},
      {SERV_REFRIGERACION, GEN_SPLIT, [](Instalaciones& e) { e.NEquipos = 0; }},
      {SERV_ACS, GEN_CALDERA, [](Instalaciones& e) { e.EfiIntercamb = 0; }},
      {SERV_ACSCAL, GEN_CALDERA, [](Instalaciones& e) { e.EfiIntercamb = 0; }},
      {SERV_ACS, GEN_CALDERA, [](Instalaciones& e) { e.Distribucion = DIS_INTERACUMULADOR; }},
      {SERV_ACSCALREF, GEN_BC, [](Instalaciones&) {}},
      {SERV_ACS, GEN_CALDERA, [](Instalaciones& e) { e.Alimentacion4 = "Alimentacion agua red"; }},
      {SERV_ACSCAL, GEN_TERMO, [](Instalaciones&) {}},
  };
  for (const auto& caso : casos) {
    SCOPED_TRACE(std::string(caso.servicio) + ", " + caso.clase);
    Casa casa;
    casa.Datos([](DatosGenerales& d) { d.ConsumoAgua_litros_dia = 112, d.Equipos_Defecto = "SI"; });
    Instalaciones e = EquipoUsual(caso.servicio, caso.clase);
    auto* s = new SistemaResidencial("El malo", 100, 100, 100, caso.servicio);
    s->AnadirInstalacion(e);
    casa.edificio().AnadirSistema(s);
    // Spoils the unit that the system holds, since that is the one calculated; e was only the
    // template.
    caso.estropear(*s->ObtenerInstalacion(0));
    ASSERT_TRUE(casa.Calcular()) << casa.servicios.Mensajes.back().texto;
    // A zero capacity or efficiency used as a divisor would show up here as an infinity or NaN.
    EXPECT_TRUE(std::isfinite(casa.c().EmisionesTotales));
    // Also true for combined services whose text begins with that of SERV_ACS; these are judged by
    // their hot water.
    const bool acs = std::string(caso.servicio).starts_with(SERV_ACS);
    const Instalaciones& hecho = *s->ObtenerInstalacion(0);
    EXPECT_NEAR(acs ? hecho.ConsumoACSAcumulado : hecho.ConsumoAcumulado, 0, 1);
    if (acs) {
      const double demanda = casa.c().DemandaACSAnual * 100;
      // Consumption times efficiency gives back the load, which must be the whole year's hot water
      // within 1 %. The demand is per m2, hence the 100 above.
      EXPECT_NEAR(AnoInstalacion::Ano(casa.c().ConsumoDefecto[ServicioEnergia::ACS]) *
                      casa.c().RendimientoDefecto[ServicioEnergia::ACS],
                  demanda, 0.01 * demanda);
    }
  }
}
