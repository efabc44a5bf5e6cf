// One hour of each generator against figures worked out by hand.
#include "calculo/instalaciones/curvas.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include "comun/dicho.h"
#include "comun/edificio_prueba.h"
#include "Edificio/textos.h"

namespace {

// Fixture for calling one generator at a time, without the rest of the hourly simulation. A test
// fills the equipment record e, builds an hour with hora(), passes it to a generator and reads the
// results from the hour, from e, from zona or through atributo(). The record and the zone outlive
// the hour, so whatever one case adds to them is still there in the next.
class Generadores : public EdificioPrueba {
protected:
  calculo& motor = *new calculo(&edificio);
  Instalaciones e;
  DetalleHorario detalle;
  std::string servicio;
  // hora() reads n and exterior when it is called, so a test that changes them has to do so before
  // building the hour.
  int n = 100;
  float exterior = 7; // C, dry bulb; wet bulb 2

  Generadores() { e.NEquipos = 1; }
  // Starts with empty details, so atributo() finds only what the current hour has written. The
  // hour works on the fixture's own detalle and e, not on copies, which is why tests can read both
  // after the call. Building a second hour therefore wipes the attributes of the first.
  HoraInstalacion hora(float acs, float calor, float frio) {
    detalle = {};
    return {{{n, 2, 15, 20, exterior, detalle}, e, servicio, 0},
            motor,
            {acs, calor, frio},
            {acs, calor, frio},
            zona};
  }
  // Capacity 0.9 + 0.05 Te and consumption 1 + 0.1 Te: 1 and 1.2 at 2 C; a quarter of it at no load.
  void curvasBomba() {
    // Both pairs of curves get the same numbers, so the expected figures do not depend on which of
    // the two a generator reads.
    e.aaQ0 = e.abQ0 = 0.9f, e.aaQ3 = e.abQ3 = 0.05f;
    e.baQ0 = e.bbQ0 = 1, e.baQ3 = e.bbQ3 = 0.1f;
    e.cQ0 = 0.25f, e.cQ1 = 0.75f;
  }
  // With only the constant term set, the efficiency of the boiler is its nominal one at any load.
  void curvaCaldera() { e.cC0 = e.gC0 = 1; }
  double atributo(const char* nombre) const { return Dicho(detalle, n)(nombre); }
};

TEST_F(Generadores, BombaDeCalor) {
  curvasBomba();
  e.Seleccion = GEN_BC, e.NEquipos = 2, e.QcalorBC1 = 8, e.WeCalor1 = 2;
  e.Distanciaext_int = 10, e.Perdida_m_tub_ext_int = 1; // 1.6 kW of a split unit
  // Two units give 16 kW and take 2 * 2 * 1.2 = 4.8 kW at full load. Half of the heat costs half
  // of that, 2.4: here consumption follows the load in straight proportion, where the part load
  // curve would give 0.625 * 4.8 = 3. The split unit loses 10 m at 1 % each, 1.6 of its 16 kW, but
  // still takes the full 4.8.
  const struct {
    const char* tipo;
    float carga, cubierta, resto, consumo;
  } casos[] = {{BC_MONOBLOCK, 8, 8, 0, 2.4f},
               {BC_MONOBLOCK, 20, 16, 4, 4.8f},
               {BC_MONOBLOCK, 0, 0, 0, 0},
               {BC_PARTIDA, 20, 14.4f, 5.6f, 4.8f}};
  for (const auto& c : casos) {
    e.TipoBC1 = c.tipo;
    HoraInstalacion h = hora(0, c.carga, 0);
    BombaCalor(h);
    EXPECT_NEAR(h.cubierta.calor, c.cubierta, 1e-5) << c.tipo << c.carga;
    EXPECT_NEAR(h.resto.calor, c.resto, 1e-5);
    EXPECT_NEAR(h.consumo.calor, c.consumo, 1e-5);
    // What is delivered beyond the electricity comes from the outside air: 8 - 2.4 = 5.6 kW in the
    // first case.
    EXPECT_NEAR(h.ambiente.calor, c.cubierta - c.consumo, 1e-5);
    EXPECT_EQ(h.combustible1, COMB_ELECTRICIDAD);
    EXPECT_NEAR(atributo("1QCAL_BC"), c.cubierta, 1e-3);
  }
}

TEST_F(Generadores, BombaDeCalorConAguaCaliente) {
  curvasBomba();
  e.Seleccion = GEN_BC, e.QcalorBC1 = 10, e.WeCalor1 = 4, e.QApoyoTermo = 2;
  // At full load the pump gives 10 kW for 4.8. Water pays in proportion, 4.8 * 2 / 10 = 0.96, and
  // heating pays its part of the part load figure: at 4 of 10 kW, 0.55 * 4.8 = 2.64, half of it
  // 1.32. Once water fills the pump, the 2 kW of backup serve water alone at one for one: 11 kW
  // cost 4.8 + 1 = 5.8, and heating gets nothing.
  const struct {
    float acs, calor, cubiertaACS, cubiertaCalor, consumoACS, consumoCalor, restoACS, restoCalor;
  } casos[] = {{2, 2, 2, 2, 0.96f, 1.32f, 0, 0},
               {4, 8, 4, 6, 1.92f, 2.88f, 0, 2},
               {11, 2, 11, 0, 5.8f, 0, 0, 2},
               {13, 2, 12, 0, 6.8f, 0, 1, 2},
               {0, 0, 0, 0, 0, 0, 0, 0}};
  for (const auto& c : casos) {
    HoraInstalacion h = hora(c.acs, c.calor, 0);
    BombaCalorACS(h);
    EXPECT_NEAR(h.cubierta.acs, c.cubiertaACS, 1e-5) << c.acs << ' ' << c.calor;
    EXPECT_NEAR(h.cubierta.calor, c.cubiertaCalor, 1e-5);
    EXPECT_NEAR(h.consumo.acs, c.consumoACS, 1e-5);
    EXPECT_NEAR(h.consumo.calor, c.consumoCalor, 1e-5);
    EXPECT_NEAR(h.ambiente.acs, c.cubiertaACS - c.consumoACS, 1e-5);
    EXPECT_NEAR(h.resto.acs, c.restoACS, 1e-5);
    EXPECT_NEAR(h.resto.calor, c.restoCalor, 1e-5);
  }
  // The store asks for hotter water than the radiators: 60 + 5 C against 45.
  e.aaQ1 = e.abQ1 = -0.01f, e.TaltaD = 60, e.TimpCalor = 45;
  // Capacity now falls by 0.01 per degree of water: 10 * (1 - 0.65) = 3.5 kW at 65 C and 10 * (1 -
  // 0.45) = 5.5 at 45 C. A single kW of heating beside the hot water still runs at the hotter
  // temperature. The ratio x is not cut at 1: 20 / 3.5 is 5.7.
  for (const auto& [acs, calor, capacidad] : {std::array{20.0f, 0.0f, 3.5f}, {20, 1, 3.5f}, {0, 20, 5.5f}}) {
    HoraInstalacion h = hora(acs, calor, 0);
    EXPECT_NEAR(SimularBombaCalorACS(h, acs, calor).r.x, (acs + calor) / capacidad, 1e-4);
  }
}

TEST_F(Generadores, Caldera) {
  curvaCaldera();
  e.Seleccion = GEN_CALDERA, e.QcalorCaldera1 = 20, e.RendCalor1 = 0.8f, e.CombCalor1 = COMB_GAS;
  // Hot water is served first and heating gets what is left of the 20 kW: with 8 and 18 asked,
  // heating receives 12 and lacks 6. Both kinds of boiler must share alike; they differ only in
  // the pump tested below.
  const struct {
    float acs, calor, cubiertaACS, cubiertaCalor, restoACS, restoCalor;
  } casos[] = {{25, 10, 20, 0, 5, 10}, {8, 18, 8, 12, 0, 6}, {8, 10, 8, 10, 0, 0}, {0, 20, 0, 20, 0, 0}};
  for (const auto& c : casos)
    for (const auto generador : {CalderaACSCalor, CalderaMixta}) {
      HoraInstalacion h = hora(c.acs, c.calor, 0);
      generador(h);
      EXPECT_EQ(h.cubierta.acs, c.cubiertaACS) << c.acs << ' ' << c.calor;
      EXPECT_EQ(h.cubierta.calor, c.cubiertaCalor);
      EXPECT_FLOAT_EQ(h.consumo.acs, c.cubiertaACS / 0.8f);
      EXPECT_FLOAT_EQ(h.consumo.calor, c.cubiertaCalor / 0.8f);
      EXPECT_EQ(h.resto.acs, c.restoACS);
      EXPECT_EQ(h.resto.calor, c.restoCalor);
    }

  // While hot water takes all the heat, the zone pump of a combined boiler runs on.
  e.CaudalSBZ = 3600, e.PSBZ = 10, e.RendSBZ = 0.5f; // 196 W
  // 3600 / 3600 * 9.8 * 10 / 0.5 = 196 W. The 25 kW of water exceed the 20 of the boiler, so no
  // heating is delivered in this hour.
  for (const auto& [generador, W] : {std::pair{&CalderaACSCalor, 0}, {&CalderaMixta, 196}}) {
    HoraInstalacion h = hora(25, 10, 0);
    generador(h);
    EXPECT_NEAR(atributo("1WSBZ"), W, 0.01);
  }

  // A biomass boiler burns better the more it is asked for.
  e.TipoGenerador1 = CALDERA_BIOMASA, e.CombCalorBio1 = COMB_BIO_PELLET;
  e.cC0 = 0.7f, e.cC1 = 0.3f;
  // The curve multiplies the nominal 0.8 by 0.7 + 0.3 x, where x is load over capacity: 10 of 20
  // kW give 0.85 * 0.8 = 0.68. The ratio is not cut at 1, so 40 kW asked give 1.3 * 0.8 = 1.04
  // although only 20 can be covered.
  for (const auto& [carga, rendimiento] : {std::pair{10.0f, 0.68f}, {20, 0.8f}, {40, 1.04f}}) {
    HoraInstalacion h = hora(0, carga, 0);
    CalderaCalor(h);
    EXPECT_FLOAT_EQ(h.cubierta.calor / h.consumo.calor, rendimiento) << carga;
    EXPECT_EQ(h.combustible1, COMB_BIO_PELLET);
    EXPECT_EQ(h.energiaBiomasa1, 0);
  }
}

TEST_F(Generadores, Hibrido) {
  curvasBomba();
  curvaCaldera();
  servicio = SERV_CALEFACCION;
  e.Seleccion = GEN_HIBRIDO, e.QcalorBC1 = 12, e.WeCalor1 = 4 / 1.2f, e.EControlTe = 5;
  e.QcalorCaldera2 = 10, e.RendCalor2 = 0.5f, e.CombCalor2 = COMB_GASOLEO;
  // The pump works only while the outside is strictly above EControlTe: at 7 C it gives up to 12
  // kW and the boiler adds up to 10, so 25 kW leave 3 unserved. At exactly 5 C the pump is off and
  // 20 kW leave 10. WeCalor1 is divided by 1.2 to undo the curve, which makes full consumption a
  // round 4.
  const struct {
    float exterior, carga, bomba, electricidad, caldera, resto;
  } casos[] = {{7, 20, 12, 4, 8, 0}, {7, 25, 12, 4, 10, 3}, {7, 9, 9, 3, 0, 0}, {5, 20, 0, 0, 10, 10}};
  for (const auto& c : casos) {
    exterior = c.exterior;
    // Assigns only the base part of e, so the sums start from zero in each case while the data of
    // the equipment stay as they are.
    static_cast<SumasInstalacion&>(e) = {};
    HoraInstalacion h = hora(0, c.carga, 0);
    HibridoCalor(h);
    EXPECT_NEAR(atributo("1QCAL_BC"), c.bomba, 1e-3) << c.exterior << ' ' << c.carga;
    EXPECT_NEAR(e.CalorCubiertoAcumulado, c.bomba, 1e-5);
    EXPECT_NEAR(e.ConsumoCalorAcumulado, c.electricidad, 1e-5);
    EXPECT_NEAR(atributo("1QCAL_CA"), c.caldera, 1e-3);
    EXPECT_NEAR(e.CalorCubiertoAcumulado2, c.caldera, 1e-5);
    EXPECT_NEAR(e.ConsumoCalorAcumulado2, c.caldera * 2, 1e-5);
    EXPECT_NEAR(h.resto.calor, c.resto, 1e-5);
    // With the pump off this compares the constant with itself, so the first fuel is checked only
    // when the pump runs.
    EXPECT_EQ(c.exterior > 5 ? h.combustible1 : COMB_ELECTRICIDAD, COMB_ELECTRICIDAD);
    // The boiler's fuel stands second behind the pump's electricity, but takes the first place
    // when the boiler works alone. Its heat and consumption go to the second sums either way.
    // Cases where the boiler gives nothing are not checked.
    EXPECT_EQ(c.caldera == 0 ? COMB_GASOLEO : c.exterior > 5 ? h.combustible2 : h.combustible1, COMB_GASOLEO);
  }
}

TEST_F(Generadores, HibridoConAguaCaliente) {
  curvasBomba();
  curvaCaldera();
  servicio = SERV_ACSCAL;
  e.Seleccion = GEN_HIBRIDO, e.QcalorBC1 = 9.4f, e.WeCalor1 = 3, e.QApoyoTermo = 2;
  e.QcalorCaldera2 = 5, e.RendCalor2 = 0.9f, e.CombCalor2 = COMB_GAS;
  // Above the control temperature the order is pump, electric backup for water, boiler. With 12
  // and 2 asked, 9.4 + 2 leave 0.6 of water and all the heating to the boiler. With 5 and 12, the
  // pump has 4.4 left for heating, the boiler adds 5 and 2.6 remain.
  const struct {
    float control, acs, calor, calderaACS, calderaCalor, restoACS, restoCalor;
  } casos[] = {{0, 12, 2, 0.6f, 2, 0, 0},
               {0, 5, 12, 0, 5, 0, 2.6f},
               {0, 14, 3, 2.6f, 2.4f, 0, 0.6f},
               {0, 3, 3, 0, 0, 0, 0},
               {7, 3, 4, 3, 2, 0, 2}}; // too cold for the heat pump
  // The zone's series of hot water is not reset between cases, so it has to match the running
  // total: 12, 17, 31, 34 and 37.
  float servida = 0;
  for (const auto& c : casos) {
    e.EControlTe = c.control;
    static_cast<SumasInstalacion&>(e) = {};
    HoraInstalacion h = hora(c.acs, c.calor, 0);
    HibridoACSCalor(h);
    EXPECT_NEAR(e.ACSCubiertoAcumulado2, c.calderaACS, 1e-5) << c.acs << ' ' << c.calor;
    EXPECT_NEAR(e.CalorCubiertoAcumulado2, c.calderaCalor, 1e-5);
    EXPECT_NEAR(h.resto.acs, c.restoACS, 1e-5);
    EXPECT_NEAR(h.resto.calor, c.restoCalor, 1e-5);
    EXPECT_NEAR(e.ACSCubiertoAcumulado + e.ACSCubiertoAcumulado2, c.acs - c.restoACS, 1e-5);
    servida += c.acs;
    EXPECT_NEAR(zona.QACSHora[n], servida, 1e-4);
  }
}

TEST_F(Generadores, ExpansionDirectaEnFrio) {
  e.QFrioTot1 = 3.5f, e.QFrioSen1 = 2.5f, e.WeFrio1 = 1.2f;
  e.Distanciaext_int = 8, e.Perdida_m_tub_ext_int = 2;
  e.eR0 = 0.96f, e.aR0 = 1, e.bR0 = 1.05f, e.cR0 = 0.2f, e.cR1 = 0.8f;
  // A window unit has no pipe to lose through: 2.5 * 0.96 = 2.4 kW sensible, 3.5 total, 1.2 * 1.05
  // = 1.26 consumed. In the others 8 m at 2 % take 16 % of the nominal figures: 2.4 - 0.4 = 2 and
  // 3.5 - 0.56 = 2.94. Half load delivers half of the total capacity but takes 0.2 + 0.8 * 0.5 =
  // 0.6 of the consumption.
  const struct {
    const char* clase;
    float carga, cubierta, total, consumo;
  } casos[] = {{GEN_VENTANA, 1.2f, 1.2f, 1.75f, 0.6f * 1.26f},
               {GEN_VENTANA, 3, 2.4f, 3.5f, 1.26f},
               {GEN_SPLIT, 1, 1, 1.47f, 0.6f * 1.26f},
               {GEN_MULTISPLIT, 1, 1, 1.47f, 0.6f * 1.26f},
               {GEN_ROOFTOP, 5, 2, 2.94f, 1.26f},
               {GEN_CONDUCTOS, 0, 0, 0, 0}};
  for (const auto& c : casos) {
    e.Seleccion = c.clase;
    HoraInstalacion h = hora(0, 0, c.carga);
    // The generator is called directly, so the test has to mark the hour as a cooling one itself.
    h.frio = true;
    ExpansionDirectaFrio(h);
    EXPECT_NEAR(h.cubierta.frio, c.cubierta, 1e-5) << c.clase << c.carga;
    EXPECT_NEAR(h.resto.frio, c.carga - c.cubierta, 1e-5);
    EXPECT_NEAR(h.calorTotalFrio, c.total, 1e-5);
    EXPECT_NEAR(h.consumo.frio, c.consumo, 1e-5);
  }

  // Variable flow: seven tenths of the total capacity, whatever the sensible one says; fans of its own.
  e.Seleccion = GEN_VRV, e.NEquipos = 2, e.QFrioTot1 = 10, e.WeFrio1 = 3;
  e.Distanciaext_int = 20, e.Perdida_m_tub_ext_int = 0.5f;
  e.ConsumoEmisor = VENT_ANADIR, e.NEmisores = 3, e.CaudalVent = 600, e.SaltoPVent = 50, e.rendVent = 0.5f;
  HoraInstalacion h = hora(0, 0, 100);
  h.frio = true, h.TempConsigna = 27, h.TempHumedaInt = 19, h.TempSecaExt = 35;
  ExpansionDirectaFrio(h);
  // Asked for with the same temperatures as the hour, so that the capacity can be checked against
  // the curve itself and not against a rounded 1.
  const float sensible = FactorCapacidadSensibleRefrigeracion(19, 27, 35, e);
  EXPECT_NEAR(sensible, 1, 0.02); // the rating point
  // Two units of 10 kW at 0.7 give 14. The pipes lose 20 m * 0.5 % = 10 % of those nominal 14 kW,
  // 1.4, taken off after the curve has been applied.
  EXPECT_NEAR(h.cubierta.frio, 14 * sensible - 1.4, 1e-4);
  // Each emitter takes 600 / 3600 * 50 / 0.5 = 16.7 W. Three emitters in each of two units make
  // 100 W; the zone keeps W and the attribute kW.
  EXPECT_NEAR(zona.VentiladoresFrioHora[n], 100, 1e-3);
  EXPECT_NEAR(atributo("1WVEMI"), 0.1, 1e-6);
}

TEST_F(Generadores, ExpansionDirectaEnCalor) {
  e.NEquipos = 2, e.QcalorBC1 = 5, e.WeCalor1 = 1.5f, e.Distanciaext_int = 10, e.Perdida_m_tub_ext_int = 1;
  e.aaQ0 = e.abQ0 = 0.8f, e.baQ0 = e.bbQ0 = 1.25f, e.cQ0 = 0.2f, e.cQ1 = 0.8f;
  // Two units give 2 * 5 * 0.8 = 8 kW for 2 * 1.5 * 1.25 = 3.75. In heating the pipes take their
  // 10 % from the corrected capacity, which leaves 7.2, and a window unit keeps the 8. At 0.4 kW
  // the consumption is 3.75 * (0.2 + 0.8 * 0.05) = 0.9, more than the heat delivered, so the
  // ambient part goes negative.
  const struct {
    const char* clase;
    float carga, cubierta, consumo, ambiente;
  } casos[] = {{GEN_SPLIT, 3.6f, 3.6f, 2.25f, 1.35f},
               {GEN_SPLIT, 9, 7.2f, 3.75f, 3.45f},
               {GEN_VENTANA, 4, 4, 2.25f, 1.75f},
               {GEN_VENTANA, 0.4f, 0.4f, 0.9f, -0.5f}};
  for (const auto& c : casos) {
    e.Seleccion = c.clase;
    HoraInstalacion h = hora(0, c.carga, 0);
    ExpansionDirectaCalor(h);
    EXPECT_NEAR(h.cubierta.calor, c.cubierta, 1e-5) << c.clase << c.carga;
    EXPECT_NEAR(h.resto.calor, c.carga - c.cubierta, 1e-5);
    EXPECT_NEAR(h.consumo.calor, c.consumo, 1e-5);
    EXPECT_NEAR(h.ambiente.calor, c.ambiente, 1e-5);
  }
}

TEST_F(Generadores, Enfriadora) {
  n = 1; // the coil takes seven tenths of sensible heat before the room has a state
  e.Seleccion = GEN_ENFRIADORA, e.QFrioTot1 = 20, e.WeFrio1 = 8;
  e.aR0 = 0.95f, e.bR0 = 0.95f / 1.2f, e.cR0 = 0.625f; // at half load 0.8 of the efficiency
  // 6.65 kW sensible are 6.65 / 0.7 = 9.5 in all, half of the 20 * 0.95 = 19 available. Full load
  // takes 8 * 0.95 / 1.2 = 6.33 kW for an efficiency of 3, and 0.625 of that at half load makes it
  // 2.4.
  HoraInstalacion h = hora(0, 0, 6.65f);
  h.frio = true;
  EnfriadoraAgua(h);
  EXPECT_NEAR(h.cubierta.frio, 6.65, 1e-5);
  EXPECT_NEAR(h.calorTotalFrio, 9.5, 1e-5);
  EXPECT_NEAR(h.consumo.frio, 9.5 / 2.4, 1e-5);

  e.TipoBC1 = BC_PARTIDA, e.Distanciaext_int = 13.3f, e.Perdida_m_tub_ext_int = 1; // 2.66 kW
  HoraInstalacion corta = hora(0, 0, 20);
  corta.frio = true;
  EnfriadoraAgua(corta);
  // 19 kW at 0.7 are 13.3 sensible; the loss is 13.3 % of the nominal 20, not of the corrected
  // capacity.
  EXPECT_NEAR(corta.cubierta.frio, 13.3 - 2.66, 1e-4);
  EXPECT_NEAR(corta.resto.frio, 20 - 10.64, 1e-4);

  // Humid air gives up more latent heat, down to three tenths of it all.
  n = 100, e.TimpFrio = 7, e.DTGEN1 = 5, zona.TSL[n] = 25;
  for (const auto& [humedad, desde, hasta] :
       {std::array{0.005f, 1.0f, 1.0f}, {0.009f, 0.71f, 0.95f}, {0.015f, 0.7f, 0.7f}}) {
    // The factor depends on the humidity of the zone in hour n. The driest air leaves no latent
    // heat, so all is sensible, and the most humid must stop exactly at 0.7; the middle one only
    // has to fall between the two.
    zona.WL[n] = humedad;
    const float f = FactorCalorSensible(hora(0, 0, 1));
    EXPECT_GE(f, desde) << humedad;
    EXPECT_LE(f, hasta) << humedad;
  }
}

TEST_F(Generadores, RendimientoEstacional) {
  // Consumption is load over efficiency, 6 / 3 = 2. The rest counts as ambient heat only when the
  // energy is electricity: with 1.2 the electric case takes 1 kW from outside, while gas at the
  // same 1.2 takes none.
  const struct {
    const char *clase, *energia;
    float rendimiento, consumo, ambiente;
  } casos[] = {{GEN_EST_REFRIGERANTE, COMB_ELECTRICIDAD, 3, 2, 4},
               {GEN_EST, COMB_GLP, 0.9f, 6.666667f, 0},
               {GEN_EST_AGUA, COMB_ELECTRICIDAD, 1.2f, 5, 1},
               {GEN_EST_AGUA, COMB_GAS, 1.2f, 5, 0}};
  for (const auto& c : casos) {
    e.Seleccion = c.clase, e.RendCalorEst = c.rendimiento, e.CombEst = c.energia;
    HoraInstalacion h = hora(0, 6, 0);
    EstacionalCalor(h);
    EXPECT_FLOAT_EQ(h.consumo.calor, c.consumo) << c.clase;
    EXPECT_FLOAT_EQ(h.ambiente.calor, c.ambiente);
    EXPECT_EQ(h.resto.calor, 0);
    // Only the water system writes a generator pump; for the others the missing attribute must not
    // read as zero or more. The std::string makes this a comparison of text, not of pointers.
    EXPECT_EQ(atributo("1WGEN1") >= 0, c.clase == std::string(GEN_EST_AGUA));
    EXPECT_EQ(h.combustible1, c.energia);
  }

  e.Seleccion = GEN_EST_REFRIGERANTE, e.RendFrioEst = 2.8f;
  HoraInstalacion frio = hora(0, 0, 7);
  EstacionalFrio(frio);
  // The load is sensible and seven tenths of the total, so 7 kW mean 10 to produce, and the
  // consumption is worked out on those 10.
  EXPECT_NEAR(frio.calorTotalFrio, 10, 1e-5);
  EXPECT_NEAR(frio.consumo.frio, 10 / 2.8, 1e-5);

  e.Seleccion = GEN_EST_AGUA, e.RendCalorEst = 0.95f;
  HoraInstalacion ambos = hora(3, 0, 0);
  EstacionalACSCalor(ambos);
  EXPECT_NEAR(ambos.consumo.acs, 3 / 0.95, 1e-5);
  EXPECT_EQ(atributo("1WSBZ"), 0);
  EXPECT_EQ(atributo("1QACC_REW"), 3);

  e.Seleccion = GEN_RADIADORES, e.RadiadorElectrico = 4;
  // Resistances turn electricity into heat one for one, so consumption equals what is covered, up
  // to the 4 kW installed.
  for (const auto& [carga, cubierta] : {std::pair{5.0f, 4.0f}, {2, 2}}) {
    HoraInstalacion h = hora(0, carga, 0);
    RadiadoresElectricos(h);
    EXPECT_EQ(h.consumo.calor, cubierta);
    EXPECT_EQ(h.resto.calor, carga - cubierta);
  }
}

// What the store or the draw asks is given; the minutes that lead to it have tests of their own.
TEST_F(Generadores, SoloAguaCaliente) {
  servicio = SERV_ACS;
  curvaCaldera();
  e.TipoInstalacionesG = TIPOL_INDIVIDUAL, e.Distribucion2 = DIS_DIRECTO;
  e.SCOP = 2.5f, e.QcalorCaldera1 = 20, e.RendCalor1 = 0.8f, e.CombCalor1 = COMB_GAS;
  e.TimpACS = 60, e.Long_tuberias = 20, e.Pot_perdida_m_tub = 10; // 8 kWh an hour
  // With acsSimulada set, the 5 kWh of agua.generador count and not the load of 1: 5 / 2.5 = 2 for
  // the heat pump and 5 / 0.8 = 6.25 for the heater. Recirculation adds its 8 in this hour only in
  // the second case: 13 / 2.5 = 5.2, with the other 7.8 from the air.
  const struct {
    const char *clase, *retorno;
    int cuando;
    float consumo, ambiente;
    const char* combustible;
  } casos[] = {{GEN_BC_DEDICADA, RET_SIN, 0, 2, 3, COMB_ELECTRICIDAD},
               {GEN_BC_DEDICADA, RET_CON, 0, 5.2f, 7.8f, COMB_ELECTRICIDAD},
               {GEN_BC_DEDICADA, RET_CON, 1, 2, 3, COMB_ELECTRICIDAD}, // only while water is drawn
               {GEN_CALENTADOR, RET_SIN, 0, 6.25f, 0, COMB_GAS},
               {GEN_TERMO, RET_SIN, 0, 5, 0, COMB_ELECTRICIDAD}};
  for (const auto& c : casos) {
    e.Seleccion = c.clase, e.Retorno = c.retorno, e.NHretorno = c.cuando;
    HoraInstalacion h = hora(1, 0, 0);
    h.acsSimulada = true, h.agua.generador = 5;
    SoloACS(h);
    EXPECT_FLOAT_EQ(h.consumo.acs, c.consumo) << c.clase << c.retorno;
    EXPECT_FLOAT_EQ(h.ambiente.acs, c.ambiente);
    EXPECT_EQ(h.combustible1, c.combustible);
    EXPECT_EQ(h.resto.acs, 0);
  }
  // January has the losses of the second case alone; the cases without return, and the one that
  // recirculates only with the draw, add nothing.
  EXPECT_FLOAT_EQ(motor.PerdidasRecirculacion[1], 8);
}

TEST_F(Generadores, CambioDeUnHibridoConDeposito) {
  servicio = SERV_ACS;
  e.Seleccion = GEN_HIBRIDO, e.Distribucion = DIS_INTERCAMB_DEPOSITO, e.Alimentacion4 = ALI_RED;
  e.EControlTe = 7, e.CombCalor2 = COMB_GAS;
  // Exactly at the control temperature the boiler still works; the pump needs the outside to be
  // above it.
  for (const float T : {7.0f, 7.5f}) {
    exterior = T;
    HoraInstalacion h = hora(1, 0, 0);
    // These stand for the result of the store's simulation: the pump's 5 kWh with 2 of consumption
    // leave 3 from the air, and what was not served becomes the rest.
    h.acsSimulada = true, h.agua.generador = 5, h.agua.consumo = 2, h.agua.noServida = 0.5f;
    SoloACS(h);
    EXPECT_EQ(h.combustible1, T > 7 ? COMB_ELECTRICIDAD : COMB_GAS);
    EXPECT_EQ(atributo("1QACS_BC"), T > 7 ? 5 : 0);
    EXPECT_EQ(atributo("1QACS_CA"), T > 7 ? 0 : 5);
    EXPECT_EQ(h.ambiente.acs, T > 7 ? 3 : 0);
    EXPECT_EQ(h.resto.acs, 0.5f);
  }
}

// A record without capacity, efficiency or consumption serves nothing and costs nothing.
TEST_F(Generadores, Apagados) {
  const struct {
    const char *servicio, *clase;
  } casos[] = {{SERV_CALEFACCION, GEN_CALDERA},
               {SERV_CALEFACCION, GEN_BC},
               {SERV_CALEFACCION, GEN_HIBRIDO},
               {SERV_CALEFACCION, GEN_RADIADORES},
               {SERV_CALEFACCION, GEN_EST_AGUA},
               {SERV_CALEFACCION, GEN_EST},
               {SERV_ACSCAL, GEN_CALDERA},
               {SERV_ACSCAL, GEN_CALDERA_MIXTA},
               {SERV_ACSCAL, GEN_BC},
               {SERV_REFRIGERACION, GEN_SPLIT},
               {SERV_REFRIGERACION, GEN_VRV},
               {SERV_REFRIGERACION, GEN_ENFRIADORA},
               {SERV_REFRIGERACION, GEN_BC},
               {SERV_REFRIGERACION, GEN_EST_AGUA},
               {SERV_CALREF, GEN_VENTANA},
               {SERV_CALREF, GEN_BC},
               {SERV_CALREF, GEN_EST_REFRIGERANTE}};
  e.CaudalGEN1 = 3600, e.PGEN1 = 10, e.RendGEN1 = 0.5f;
  using Campo = float Instalaciones::*;
  // Pointers to members let the same loop spoil every capacity, and the next one every efficiency,
  // whichever of them the class under test reads.
  const Campo capacidades[] = {&Instalaciones::QcalorCaldera1, &Instalaciones::QcalorCaldera2,
                               &Instalaciones::QcalorBC1,      &Instalaciones::QFrioTot1,
                               &Instalaciones::QFrioSen1,      &Instalaciones::RadiadorElectrico};
  const Campo rendimientos[] = {&Instalaciones::RendCalor1,   &Instalaciones::RendCalor2,
                                &Instalaciones::WeCalor1,     &Instalaciones::WeFrio1,
                                &Instalaciones::RendCalorEst, &Instalaciones::RendFrioEst};
  for (const auto& c : casos)
    for (const float capacidad : {0.0f, 10.0f, -10.0f}) {
      servicio = c.servicio, e.Seleccion = c.clase;
      // Electric radiators need no efficiency, so with a real capacity they would rightly give
      // heat.
      if (capacidad > 0 && e.Seleccion == GEN_RADIADORES) continue;
      for (const Campo q : capacidades) e.*q = capacidad;
      for (const Campo r : rendimientos) e.*r = 0;
      e.aaQ0 = e.abQ0 = e.baQ0 = e.bbQ0 = e.cQ0 = e.aR0 = e.bR0 = e.cR0 = e.eR0 = e.cC0 = e.gC0 = 1;
      // The series of the zone carries over from case to case, so the pumps are compared with
      // their value just before the call.
      const float bombas = zona.ConsumoBombasCalefaccion[n];
      const CargasHora resto =
          SimularInstalacionHora(motor, {{n, 2, 15, 20, 7, detalle}, e, servicio, 0}, {1, 2, 3});
      EXPECT_EQ(resto.calor, 2) << c.servicio << ' ' << c.clase << ' ' << capacidad;
      EXPECT_EQ(resto.frio, 3) << c.servicio << ' ' << c.clase << ' ' << capacidad;
      EXPECT_EQ(e.ConsumoAcumulado, 0) << c.servicio << ' ' << c.clase << ' ' << capacidad;
      EXPECT_EQ(e.EnergiaProducidaAcumulada, 0);
      if (e.Seleccion != GEN_HIBRIDO) {
        EXPECT_EQ(zona.ConsumoBombasCalefaccion[n], bombas) << c.clase;
      }
    }
}

} // namespace
