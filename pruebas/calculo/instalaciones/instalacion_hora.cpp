/*
 * Checks one hour of an installation from its smallest step to the whole call: how a load is
 * shared out against a capacity, what fans and pumps add, and how SimularInstalacionHora closes
 * the hour into the sums of the record, the hourly series of the zone and the monthly totals of
 * motor. The early tests build an HoraInstalacion by hand and call one step; the later ones go
 * through simular(), which keeps the unserved load in resto. Record, zone, motor and details
 * persist through a test, so expected values often include earlier calls, and detalle is cleared
 * by hand where attributes must start afresh.
 */
#include "calculo/instalaciones/instalacion_hora.h"
#include "calculo/instalaciones/curvas.h"
#include "comun/dicho.h"
#include "comun/edificio_prueba.h"
#include "Edificio/textos.h"

namespace {
using S = ServicioEnergia;

// The covered part stops at the capacity but x does not: 30 against 20 covers 20 and gives 1.5.
// With zero or negative capacity x is 0 and the whole load remains, so nothing is divided by zero
// or served in negative.
TEST(Reparto, CargaContraCapacidad) {
  const struct {
    float carga, capacidad, cubierta, restante, x;
  } casos[] = {{5, 20, 5, 0, 0.25f}, {20, 20, 20, 0, 1}, {30, 20, 20, 10, 1.5f},
               {0, 20, 0, 0, 0},     {5, 0, 0, 5, 0},    {5, -3, 0, 5, 0}}; // no capacity, nothing for free
  for (const auto& c : casos) {
    const Reparto r = Repartir(c.carga, c.capacidad);
    EXPECT_EQ(r.cubierta, c.cubierta) << c.carga << ' ' << c.capacidad;
    EXPECT_EQ(r.restante, c.restante);
    EXPECT_EQ(r.x, c.x);
  }
}

// Heating sees only the capacity that water leaves: 8 and 18 against 20 give 8 and 12, with 6
// remaining. Water that takes exactly 20 leaves heating with none.
TEST(Reparto, AguaCalientePrimero) {
  const struct {
    float acs, calor, capacidad, cubiertaACS, cubiertaCalor, restanteACS, restanteCalor;
  } casos[] = {{25, 10, 20, 20, 0, 5, 10},
               {8, 18, 20, 8, 12, 0, 6},
               {8, 10, 20, 8, 10, 0, 0},
               {20, 5, 20, 20, 0, 0, 5},
               {8, 18, 0, 0, 0, 8, 18}};
  for (const auto& c : casos) {
    const RepartoACS r = RepartirConPrioridad(c.acs, c.calor, c.capacidad);
    EXPECT_EQ(r.cubiertaACS, c.cubiertaACS) << c.acs << ' ' << c.calor;
    EXPECT_EQ(r.cubiertaCalor, c.cubiertaCalor);
    EXPECT_EQ(r.restanteACS, c.restanteACS);
    EXPECT_EQ(r.restanteCalor, c.restanteCalor);
  }
}

class InstalacionHora : public EdificioPrueba {
protected:
  calculo& motor = *new calculo(&edificio);
  Instalaciones equipo;
  DetalleHorario detalle;
  CargasHora resto;
  std::string servicio = SERV_CALEFACCION;

  // The figures are per unit and NEquipos is 2, so the tests expect twice as much: 200 W of fans,
  // 392 of the generator pump and 196 of the zone pump at full flow.
  InstalacionHora() {
    equipo.NEquipos = 2;
    equipo.Emisor = EMI_FANCOIL, equipo.ConsumoEmisor = VENT_ANADIR;
    equipo.NEmisores = 2, equipo.CaudalVent = 900, equipo.SaltoPVent = 100, equipo.rendVent = 0.5f; // 0.1 kW
    // 98 W each at half efficiency: 196 W.
    equipo.CaudalGEN1 = equipo.CaudalGEN2 = 3600, equipo.PGEN1 = equipo.PGEN2 = 10;
    equipo.RendGEN1 = equipo.RendGEN2 = 0.5f;
    equipo.CaudalSBZ = 3600, equipo.PSBZ = 5, equipo.RendSBZ = 0.5f,
    equipo.controlSBZ = BOMBA_P_MEDIA; // 98 W
  }

  HoraInstalacion hora(float acs, float calor, float frio) {
    return {{{100, 5, 15, 20, 7, detalle}, equipo, servicio, 0},
            motor,
            {acs, calor, frio},
            {acs, calor, frio},
            zona};
  }
  // Runs the complete hour and does not clear detalle. The attribute helpers look at hour 100
  // only, so what is simulated at another h has to be checked in the series and sums.
  void simular(float acs, float calor, float frio, int h = 100) {
    resto =
        SimularInstalacionHora(motor, {{h, 5, 15, 20, 7, detalle}, equipo, servicio, 0}, {acs, calor, frio});
  }
  double atributo(const char* nombre) const { return Dicho(detalle, 100)(nombre); }
  std::string atributos() const { return Dicho(detalle, 100).Nombres(); }
};

TEST_F(InstalacionHora, EmisionDeUnServicio) {
  HoraInstalacion h = hora(0, 8, 0);
  h.cubierta.calor = 8;
  EmisionAgua(h, 0.5f);
  EXPECT_EQ(atributos(), "1WVEMI 1WGEN1 "); // no collector, no zone pump
  EXPECT_NEAR(zona.VentiladoresCalorHora[100], 200, 0.01);
  EXPECT_NEAR(motor.ConsumoElectricoVentiladores[S::Calefaccion][1], 0.2, 1e-6);
  EXPECT_NEAR(zona.ConsumoBombasCalefaccion[100], 392, 0.01);

  // The hour sees changes made to equipo after it was built. Radiators have no fans, so no 1WVEMIR
  // appears; the collector brings in the zone pump, which at half load takes 0.62508 of its 196 W.
  // A quarter of both pumps falls to this dwelling: (392 + 122.5) / 4 = 128.6 W.
  equipo.Distribucion = DIS_CON_COLECTOR, equipo.Emisor = EMI_RADIADORES;
  h.divisorBloque = 4, h.frio = true, h.sufijo = "R", h.carga.frio = h.cubierta.frio = 3;
  EmisionAgua(h, 0.5f);
  EXPECT_EQ(atributos(), "1WVEMI 1WGEN1 1WGEN1R 1WSBZR ");
  EXPECT_NEAR(zona.ConsumoBombasRefrigeracion[100], (392 + 196 * 0.62508) / 4, 0.01);
  EXPECT_EQ(zona.VentiladoresFrioHora[100], 0);

  // A side without load must add nothing to the pumps of the zone.
  h.carga.frio = 0;
  const float antes = zona.ConsumoBombasRefrigeracion[100];
  EmisionAgua(h, 0.5f);
  EXPECT_EQ(zona.ConsumoBombasRefrigeracion[100], antes);
}

TEST_F(InstalacionHora, EmisionConAguaCaliente) {
  zona.ConsumoBombasCalefaccion[100] = 1000; // of another system
  HoraInstalacion h = hora(3, 8, 0);
  // Of the generator pump's 392 W, 92 already belong to hot water, so heating is charged only the
  // other 300, on top of what another system left in the series.
  h.agua.bombaGenerador = 92;
  EmisionACSCalefaccion(h, 8, 1, BombaGEN1::Normal);
  EXPECT_EQ(atributos(), "1WVEMI 1WSBZ 1WGEN1 ");
  EXPECT_NEAR(zona.ConsumoBombasCalefaccion[100], 1000 + 196 * 1.00226 + 392 - 92, 0.01);

  h.carga.calor = 0;
  detalle = {};
  EmisionACSCalefaccion(h, 0, 0, BombaGEN1::Normal);
  EXPECT_EQ(atributos(), "1WVEMI 1WSBZ 1WGEN1 ");
  EXPECT_EQ(atributo("1WGEN1"), 92);
  EXPECT_EQ(atributo("1WSBZ"), 0);

  servicio = SERV_ACSCAL;
  const float antes = zona.ConsumoBombasCalefaccion[100];
  BombaCalderaHibrido(h, true);
  // The boiler's two pumps take 392 W, and with hot water sharing the service half goes to each
  // series.
  EXPECT_NEAR(zona.ConsumoBombasCalefaccion[100] - antes, 196, 0.01);
  EXPECT_NEAR(zona.ConsumoBombasACS[100], 196, 0.01);
}

TEST_F(InstalacionHora, SinGeneradorQuedaTodaLaCarga) {
  motor.CCACh[100] = 10;
  Datos([](DatosGenerales& d) { d.ConsumoAgua_litros_dia = 100; });
  equipo.TimpACS = 60;
  // Each service must hand back the three loads untouched and still write CW60, even those that do
  // not prepare hot water.
  for (const char* s : {SERV_ACSCALREF, SERV_CALEFACCION, SERV_REFRIGERACION, SERV_CALREF}) {
    servicio = s;
    detalle = {};
    simular(1, 2, 3);
    EXPECT_EQ(resto.acs, 1) << s;
    EXPECT_EQ(resto.calor, 2) << s;
    EXPECT_EQ(resto.frio, 3) << s;
    EXPECT_EQ(atributo("CW60"), 10) << s;
  }
  EXPECT_EQ(equipo.ConsumoAcumulado, 0);
}

// The service that heats and cools writes zeros for the side without load.
TEST_F(InstalacionHora, LadoSinCarga) {
  servicio = SERV_CALREF, equipo.Seleccion = GEN_BC, equipo.Distribucion = DIS_CON_COLECTOR;
  // A load that is not a number has to count as no load: the cooling side writes the same
  // attributes as with zero.
  simular(0, 0, std::numeric_limits<float>::quiet_NaN());
  EXPECT_EQ(atributos(), "CW60 1WVEMIR 1WGEN1R 1WSBZR 1QREF_BC 1CREF_BC 1RendREF_BC 1QTREF_BC "
                         "1WVEMIC 1WGEN1C 1WSBZC 1QCAL_BC 1CCAL_BC 1RendCAL_BC ");
  detalle = {};
  equipo.Seleccion = GEN_VRV;
  simular(0, 0, 0);
  EXPECT_EQ(atributos(), "CW60 1WVEMIR 1QREF_VRV 1CREF_VRV 1RendREF_VRV 1QTREF_VRV "
                         "1WVEMIC 1QCAL_VRV 1CCAL_VRV 1RendCAL_VRV ");
}

// Heat and fuel reach the sums of the record, the series of zone 0 and the month of their carrier.
TEST_F(InstalacionHora, CierreDelServicioYDeLaHora) {
  equipo.Emisor = EMI_RADIADORES;
  equipo.Seleccion = GEN_EST_REFRIGERANTE, equipo.RendCalorEst = 3, equipo.RendFrioEst = 2.5f;
  equipo.CombEst = COMB_ELECTRICIDAD;
  equipo.ConsumoAcumulado = equipo.EnergiaCubiertaAcumulada = 50; // of an earlier run
  // The first hour of the year clears the sums, so the 50 left before must not appear: 6 / 3 = 2
  // is all the consumption. From hour 2 on they accumulate, 2 + 1 = 3. The record keeps kWh and
  // the series of the zone Wh.
  simular(0, 6, 0, 1);
  EXPECT_EQ(resto.calor, 0);
  EXPECT_FLOAT_EQ(equipo.ConsumoAcumulado, 2);
  EXPECT_FLOAT_EQ(equipo.EnergiaCubiertaAcumulada, 6);
  simular(0, 3, 0, 2);
  EXPECT_FLOAT_EQ(equipo.ConsumoCalorAcumulado, 3);
  EXPECT_FLOAT_EQ(equipo.CalorCubiertoAcumulado, 9);
  EXPECT_FLOAT_EQ(zona.QCalorHora[2], 3000);
  EXPECT_FLOAT_EQ(zona.ConsumoCalorHora[1], 2000);
  EXPECT_FLOAT_EQ(motor.Consumo[VectorEnergetico::Electricidad][S::Calefaccion][1], 3);
  EXPECT_FLOAT_EQ(motor.ConsumoMedioAmbiente[S::Calefaccion][1], 6);

  servicio = SERV_CALREF, equipo.CombEst = COMB_BIO_PELLET;
  // Heating takes 3 / 3 = 1 and cooling 10 / 2.5 = 4. Produced energy counts the total cold, 10,
  // and covered energy only the sensible 7. The hot water load comes back whole because this
  // service does not include it.
  simular(1, 3, 7, 744 + 1); // both sides in the first hour of February: 7 kWh sensible are 10 in all
  EXPECT_EQ(resto.acs, 1);
  EXPECT_FLOAT_EQ(motor.Consumo[VectorEnergetico::Biomasa_Pellet][S::Calefaccion][2], 1);
  EXPECT_FLOAT_EQ(motor.Consumo[VectorEnergetico::Biomasa_Pellet][S::Refrigeracion][2], 4);
  EXPECT_FLOAT_EQ(equipo.EnergiaProducidaAcumulada, 9 + 3 + 10);
  EXPECT_FLOAT_EQ(equipo.EnergiaCubiertaAcumulada, 9 + 3 + 7);
  EXPECT_FLOAT_EQ(zona.QFrioTotalHora[745], 10000);
  EXPECT_FLOAT_EQ(zona.QFrioSensibleHora[745], 7000);
}

TEST_F(InstalacionHora, CalderaDeUnHibridoEnFrio) {
  equipo.Seleccion = GEN_HIBRIDO, equipo.TipoGenerador2 = CALDERA_CONDENSACION,
  equipo.CombCalor2 = COMB_GASOLEO;
  AsignarCurvasDefecto(equipo);
  // Capacity and efficiency are written after the default curves, so the figures below hold
  // whatever that call sets.
  equipo.NEquipos = 1, equipo.QcalorCaldera2 = 20, equipo.RendCalor2 = 0.9f;
  equipo.EControlTe = 7; // it is 7 degrees outside: the boiler alone
  simular(0, 20, 0);
  // All the heat goes to the boiler's own series and second sums, and the first sums stay at 0. At
  // full load the nominal 0.9 applies: 20 / 0.9 = 22.2 kWh of fuel.
  EXPECT_NEAR(zona.QCalderaHibridoHora[100], 20000, 0.1);
  EXPECT_NEAR(zona.ConsumoCalderaHibridoHora[100], 20000 / 0.9, 0.1);
  EXPECT_NEAR(motor.Consumo[VectorEnergetico::Gasoleo_C][S::Calefaccion][1], 20 / 0.9, 1e-4);
  EXPECT_EQ(equipo.CalorCubiertoAcumulado, 0);
  EXPECT_FLOAT_EQ(equipo.CalorCubiertoAcumulado2, 20);
}

// One dwelling of a block takes its share of the central installation.
TEST_F(InstalacionHora, InstalacionCentralDeUnBloque) {
  equipo.Seleccion = GEN_RADIADORES, equipo.RadiadorElectrico = 10; // 20 kW
  equipo.TipoInstalacionesG = TIPOL_CENTRALIZADA;
  // Only a centralised installation in a building of type 2 with some dwellings is divided: 20 / 8
  // = 2.5 kW. With 0 dwellings, type 1 or an individual installation the 20 stay whole. The load
  // of 100 exceeds any of these, so what is covered equals the capacity.
  const auto cubierto = [&](int tipologia, float viviendas) {
    Datos([&](DatosGenerales& d) { d.Tipologia_edificio = tipologia, d.NVBloqueF = viviendas; });
    simular(0, 100, 0);
    return 100 - resto.calor;
  };
  EXPECT_FLOAT_EQ(cubierto(2, 8), 2.5f);
  EXPECT_FLOAT_EQ(cubierto(2, 0), 20);
  EXPECT_FLOAT_EQ(cubierto(1, 8), 20);
  equipo.TipoInstalacionesG = TIPOL_INDIVIDUAL;
  EXPECT_FLOAT_EQ(cubierto(2, 8), 20);
}

} // namespace
