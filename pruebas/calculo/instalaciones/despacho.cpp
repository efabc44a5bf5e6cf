// Who serves which part of the building's load, and what is left for default equipment.
#include "calculo/instalaciones/instalacion_hora.h"
#include "comun/ano_instalacion.h"
#include "comun/casa.h"
#include <gtest/gtest.h>

namespace {
// Drives the hourly dispatch of a building over a zone of 100 m2. Anadir puts in systems of a
// chosen power, emitter and area, Hora writes the loads of hour 100 and runs that hour, and the
// tests read what each system covered and what was left over. Covered heat adds up from one Hora
// to the next, so a second call in a test expects sums. The last test leaves the fixture aside and
// runs whole calculations with a system that cannot work.
class Despacho : public testing::Test {
protected:
  ProyectoPrueba p;
  Edificio& edificio = p.edificio();
  Recinto& zona = *edificio.ObtenerRecinto(0);
  calculo& c = p.c();

  Despacho() {
    zona.Suelo_habitable_m2 = 100;
    // At 0.5, default equipment consumes twice the load it takes: 3 kW cost 6.
    c.RENDACS = c.RENDCALE = c.RENDREFRI = 0.5f;
    p.Datos([](DatosGenerales& g) { g.Equipos_Defecto = "SI"; });
  }
  // kW a unit, of whatever the kind counts.
  SistemaResidencial& Anadir(const char* servicio, const char* clase, float kW, const char* emisor = "",
                             float m2 = 0, int unidades = 1) {
    Instalaciones e = EquipoUsual(servicio, clase);
    // One power goes into all four figures, since a boiler, a heat pump, a cooler and a radiator
    // each keep theirs in a different one.
    e.QcalorCaldera1 = e.QcalorBC1 = e.QFrioTot1 = e.RadiadorElectrico = kW;
    e.NEquipos = unidades, e.Emisor = emisor;
    auto* s = new SistemaResidencial(clase, m2, m2, m2, servicio);
    s->AnadirInstalacion(e);
    // The raw pointer passes to the building and nothing here deletes it; the reference returned
    // is good only while the system stays there.
    edificio.AnadirSistema(s);
    return *s;
  }
  void Hora(float calor, float frio = 0, float ventilacion = 0) {
    // Heat to be supplied is negative in DCAL, cold is positive in DREF. The index must match the
    // hour passed to SimularSistemasHora below.
    zona.DCAL[100] = -calor, zona.DREF[100] = frio, zona.DVENT[100] = ventilacion;
    bool porAire = false;
    for (int i = 0; i < edificio.NumeroSistemas(); ++i)
      porAire |= edificio.ObtenerSistema(i)->ObtenerInstalacion(0)->Emisor == EMI_SV;
    c.SimularSistemasHora(5, 14, 20, 8, 100, XMLNode::Documento().AnadirHijo("Item"), porAire);
  }
  static float Calor(const SistemaResidencial& s) { return s.ObtenerInstalacion(0)->CalorCubiertoAcumulado; }
};
} // namespace

TEST_F(Despacho, SuperficiesPorPotencia) {
  SistemaResidencial &caldera = Anadir(SERV_CALEFACCION, GEN_CALDERA, 20),
                     &dobles = Anadir(SERV_CALEFACCION, GEN_BC, 5, "", 0, 2),
                     &ventilacion = Anadir(SERV_CALEFACCION, GEN_CALDERA, 3, EMI_SV),
                     &frio = Anadir(SERV_REFRIGERACION, GEN_SPLIT, 4),
                     &agua = Anadir(SERV_ACS, GEN_CALDERA, 20, "", 77),
                     &hibrido = Anadir(SERV_CALEFACCION, GEN_HIBRIDO, 15, "", 0, 2),
                     &estacional = Anadir(SERV_CALREF, GEN_EST_AGUA, 0);
  // Those that heat the rooms share 90 m2 by units times power: 20, 2 x 5 and 2 x 15 make 60,
  // hence 30, 15 and 45 m2. The hybrid counts its 15 kW once, though its boiler and its heat pump
  // both have them. The systems for the air, for cooling and the seasonal one stay out of that sum
  // and get the whole area, the last even with no power.
  zona.Suelo_habitable_m2 = 90;
  // Sharing the areas also clears what was accumulated before, so this 5 must be gone at the end.
  caldera.ObtenerInstalacion(0)->ConsumoCalorAcumulado = 5;
  c.RepartirSuperficiesSistemas();
  const struct {
    const SistemaResidencial& s;
    float calor, frio;
  } casos[] = {{caldera, 30, 0}, {dobles, 15, 0},  {ventilacion, 90, 0}, {frio, 0, 90},
               {agua, 0, 0},     {hibrido, 45, 0}, {estacional, 90, 90}};
  for (const auto& caso : casos) {
    EXPECT_FLOAT_EQ(caso.s.Sup_Calefaccion, caso.calor) << caso.s.Nombre_sistema;
    EXPECT_FLOAT_EQ(caso.s.Sup_Refrigeracion, caso.frio) << caso.s.Nombre_sistema;
  }
  EXPECT_EQ(agua.Sup_ACS, 77);
  EXPECT_EQ(caldera.ObtenerInstalacion(0)->ConsumoCalorAcumulado, 0);
}

// 40 m2 each of 100: the second gets what the first left of the 80 served, the rest has no system.
TEST_F(Despacho, LoQueNadieSirveVaAlEquipoPorDefecto) {
  SistemaResidencial &uno = Anadir(SERV_CALEFACCION, GEN_RADIADORES, 100, "", 40),
                     &dos = Anadir(SERV_CALEFACCION, GEN_RADIADORES, 2, "", 40);
  // The 80 m2 served bring 8 of the 10 kW. The first covers 5, half of the 10 and not of the 8; 3
  // remain for the second, which can give 2. Default equipment takes the 1 uncovered and the 2
  // without a system, 3 kW, which DCALD holds in watts.
  Hora(10);
  EXPECT_FLOAT_EQ(Calor(uno), 5);
  EXPECT_FLOAT_EQ(Calor(dos), 2); // of 3
  EXPECT_FLOAT_EQ(c.NoCubiertaCalefaccion, 1);
  EXPECT_FLOAT_EQ(c.SinSistemaCalefaccion, 2);
  EXPECT_FLOAT_EQ(c.ConsumoDefectoCalefaccion[1], 6);
  EXPECT_FLOAT_EQ(zona.DCALD[100], 3000);

  // Without default equipment the 3 kW still count as load of the hour, but the consumption stays
  // at the 6 of the first run.
  p.Datos([](DatosGenerales& g) { g.Equipos_Defecto = "NO"; });
  Hora(10);
  EXPECT_FLOAT_EQ(c.ConsumoDefectoCalefaccion[1], 6);
  EXPECT_FLOAT_EQ(c.CargaDefectoCalefaccionHora, 3);
}

// The ventilation air heats 2 of the 6 kW that the rooms lose.
TEST_F(Despacho, SistemasDelAire) {
  SistemaResidencial &sala = Anadir(SERV_CALEFACCION, GEN_RADIADORES, 100, "", 100),
                     &aire = Anadir(SERV_CALEFACCION, GEN_CALDERA, 1.5f, EMI_SV, 100);
  Hora(6, 0, 2);
  EXPECT_FLOAT_EQ(Calor(aire), 1.5f);
  EXPECT_FLOAT_EQ(Calor(sala), 4);
  // The radiators have power to spare, yet they do not take over what the air system fails to give
  // of its 2 kW.
  EXPECT_FLOAT_EQ(c.NoCubiertaCalefaccion, 0.5f);

  // Under an air-handling unit all serve the rooms alike.
  p.Datos([](DatosGenerales& g) { g.ManejoVentilacion = AIRE_UTA; });
  Hora(6, 0, 2);
  // 4 from the hour before plus the whole 6, now that the first system is not held to the part of
  // the rooms.
  EXPECT_FLOAT_EQ(Calor(sala), 4 + 6);

  // A rooftop whose record kept the emitter of another kind heats all the same.
  p.Datos([](DatosGenerales& g) { g.ManejoVentilacion = ""; });
  // Backwards, so that each removal leaves the lower indices as they were. The references to these
  // systems must not be used afterwards.
  for (int i = edificio.NumeroSistemas(); i > 0; --i) edificio.EliminarSistema(i - 1);
  SistemaResidencial& cubierta = Anadir(SERV_CALEFACCION, GEN_ROOFTOP, 100, EMI_FANCOIL);
  // Anadir gave it no area; it gets the 100 m2 here, before the hour runs.
  c.RepartirSuperficiesSistemas();
  Hora(6);
  EXPECT_FLOAT_EQ(Calor(cubierta), 6);
}

// Told once by its name, and the load goes to default equipment.
TEST(SistemaSinEfecto, UnAvisoPorCalculo) {
  // Each row ruins one thing the system needs. The two that change nothing pair a class with a
  // service it does not serve, so they have no effect from the start.
  const struct {
    const char *servicio, *clase;
    void (*estropear)(Instalaciones&);
  } casos[] = {
      {SERV_CALEFACCION, GEN_CALDERA, [](Instalaciones& e) { e.QcalorCaldera1 = 0; }},
      {SERV_CALEFACCION, GEN_BC, [](Instalaciones& e) { e.WeCalor1 = 0; }},
      {SERV_REFRIGERACION, GEN_SPLIT, [](Instalaciones& e) { e.NEquipos = 0; }},
      {SERV_ACS, GEN_CALDERA, [](Instalaciones& e) { e.EfiIntercamb = 0; }},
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
    ASSERT_TRUE(casa.Calcular());
    const bool ajena = !SirveServicio(caso.clase, caso.servicio);
    EXPECT_EQ(casa.servicios.Mensajes.size(), ajena ? 1u : 0u);

    casa.servicios.Mensajes.clear();
    // Who has been reported is remembered outside the calculation. Both lists are emptied, or a
    // name already told would stay silent in the runs below.
    entorno.SistemasSinEfecto.clear();
    caso.estropear(*s->ObtenerInstalacion(0));
    for (int vez = 0; vez < 2; ++vez) {
      ASSERT_TRUE(casa.Calcular()) << casa.servicios.Mensajes.back().texto;
      EXPECT_TRUE(std::isfinite(casa.c().EmisionesTotales));
      EXPECT_EQ(s->ObtenerInstalacion(0)->ConsumoAcumulado, 0);
    }
    // Takes in hot water combined with other services. Default consumption times its efficiency
    // must give back the whole demand, within 1 per cent.
    if (std::string(caso.servicio).starts_with(SERV_ACS)) {
      const double demanda = casa.c().DemandaACSAnual * 100;
      EXPECT_NEAR(AnoInstalacion::Ano(casa.c().ConsumoDefectoACS) * casa.c().RENDACS, demanda,
                  0.01 * demanda);
    }
    EXPECT_EQ(casa.servicios.Mensajes.size(), 1u);
  }
}
