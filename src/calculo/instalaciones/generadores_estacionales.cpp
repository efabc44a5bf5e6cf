// Generators that a record describes by one number: a seasonal efficiency, or the power of its radiators.
#include "calculo/instalaciones/instalacion_hora.h"
#include "Edificio/textos.h"

namespace {
// A boiler above 1 recovers the heat of its own smoke.
bool TomaCalorDeFuera(const Instalaciones& e) { return e.RendCalorEst > 1 && e.CombEst == COMB_ELECTRICIDAD; }
} // namespace

// No power limit: with an efficiency above 0 the whole load is served. Without one, the load that
// was left stays as it came.
void EstacionalCalor(HoraInstalacion& h) {
  const Instalaciones& e = h.instalacion;
  const float rendimiento = e.RendCalorEst;
  if (rendimiento > 0) {
    h.cubierta.calor = h.carga.calor;
    h.consumo.calor = h.cubierta.calor / rendimiento;
    h.resto.calor = 0;
  }
  h.combustible1 = e.CombEst;
  if (e.Seleccion == GEN_EST_AGUA) EmisionAgua(h, 1);
  // With efficiency 3, a load of 6 consumes 2 and takes 4 from outside.
  if (TomaCalorDeFuera(e)) h.ambiente.calor = h.cubierta.calor - h.consumo.calor;
  h.EscribirFila("CAL", h.cubierta.calor, h.consumo.calor);
}

void EstacionalFrio(HoraInstalacion& h) {
  const Instalaciones& e = h.instalacion;
  const bool agua = e.Seleccion == GEN_EST_AGUA;
  if (e.RendFrioEst > 0 && h.carga.frio > 0) {
    h.cubierta.frio = h.carga.frio;
    // The load is sensible heat, but the machine also removes moisture and consumes for the total.
    // With a factor of 0.7, a load of 3.5 means 5 in total, and at efficiency 2.5 a consumption of
    // 2.
    h.calorTotalFrio = h.cubierta.frio / (agua ? FactorCalorSensible(h) : FACTOR_SENSIBLE);
    h.consumo.frio = h.calorTotalFrio / e.RendFrioEst;
    h.resto.frio = 0;
  }
  h.combustible1 = e.CombEst;
  if (agua) EmisionAgua(h, 1);
  h.EscribirFilaFrio();
}

void EstacionalACSCalor(HoraInstalacion& h) {
  const Instalaciones& e = h.instalacion;
  const float rendimiento = e.RendCalorEst;
  // Hot water counts as unserved until the efficiency proves usable; the branch below then clears
  // it.
  h.resto.acs = h.carga.acs;
  if (rendimiento > 0) {
    h.cubierta.acs = h.carga.acs;
    h.cubierta.calor = h.carga.calor;
    // One efficiency serves both uses, so each share of the consumption follows its own load.
    h.consumo.acs = h.carga.acs / rendimiento;
    h.consumo.calor = h.carga.calor / rendimiento;
    h.resto.acs = h.resto.calor = 0;
  }
  if (TomaCalorDeFuera(e)) {
    h.ambiente.acs = h.cubierta.acs - h.consumo.acs;
    h.ambiente.calor = h.cubierta.calor - h.consumo.calor;
  }
  h.combustible1 = e.CombEst;
  // Records the hot-water part alone, not the heating.
  if (EsBiomasa(e.CombEst)) h.energiaBiomasa1 = h.cubierta.acs;
  // Comes after the covered heat is set, because that is what it is given.
  EmisionACSCalefaccion(h, h.cubierta.calor, 1, BombaGEN1::SinFila);
  h.EscribirFilaACSCalor();
}

void RadiadoresElectricos(HoraInstalacion& h) {
  // Unlike the seasonal generators, radiators have a limited power: what exceeds it goes to
  // h.resto. Consumption equals the heat given.
  const Reparto r = Repartir(h.carga.calor, h.Total(h.instalacion.RadiadorElectrico));
  h.cubierta.calor = h.consumo.calor = r.cubierta;
  h.resto.calor = r.restante;
  h.combustible1 = COMB_ELECTRICIDAD;
  h.EscribirFila("CAL", h.cubierta.calor, h.consumo.calor);
}
