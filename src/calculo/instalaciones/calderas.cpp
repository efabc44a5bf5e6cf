// Boilers: one capacity and one efficiency for all that they heat in the hour.
#include "calculo/instalaciones/curvas.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include <algorithm>

Generado SimularCaldera(const HoraInstalacion& h, int caldera, float acs, float calor) {
  const Instalaciones& e = h.instalacion;
  const bool primera = caldera == 1;
  const RepartoACS r =
      RepartirConPrioridad(acs, calor, h.Total(primera ? e.QcalorCaldera1 : e.QcalorCaldera2));
  float agua = h.temperaturaAgua;
  // A water temperature of 0 means that none was set. Then the hotter of the two supply
  // temperatures counts, and a service without load adds nothing: heating alone at 50 gives 50,
  // even if TimpACS is 60.
  if (agua == 0) agua = std::max(acs > 0 ? e.TimpACS : 0, calor > 0 ? e.TimpCalor : 0);
  const float aCargaParcial = (primera ? e.RendCalor1 : e.RendCalor2) * FactorCargaParcialCaldera(r.x, e);
  const float rendimiento = aCargaParcial * FactorTemperaturaCaldera(agua, e);
  // Written as a negation so that NaN ends here too. Sharing out a capacity of 0 leaves the load
  // unmet and avoids the divisions below.
  if (!(rendimiento > 0)) return {RepartirConPrioridad(acs, calor, 0)};
  return {r, r.cubiertaACS / rendimiento, r.cubiertaCalor / rendimiento};
}

// Reads h.cubierta, so both callers run AnotarGenerado first. Of a biomass boiler only the heat
// for hot water is noted here.
void AnotarCombustible1(HoraInstalacion& h, int caldera) {
  h.combustible1 = CombustibleCaldera(h.instalacion, caldera);
  if (EsBiomasa(h.instalacion, caldera)) h.energiaBiomasa1 = h.cubierta.acs;
}

void CalderaCalor(HoraInstalacion& h) {
  const Generado g = SimularCaldera(h, 1, 0, h.carga.calor);
  AnotarGenerado(h, g);
  AnotarCombustible1(h, 1);
  h.resto.calor = g.r.restanteCalor;
  EmisionAgua(h, g.r.x);
  h.EscribirFila("CAL", h.cubierta.calor, h.consumo.calor);
}

// Returns the load ratio of both services together, which the callers need to drive the emission.
static float acsCalor(HoraInstalacion& h) {
  const Generado g = SimularCaldera(h, 1, h.carga.acs, h.carga.calor);
  AnotarGenerado(h, g);
  AnotarCombustible1(h, 1);
  h.resto.acs = g.r.restanteACS;
  h.resto.calor = g.r.restanteCalor;
  return g.r.x;
}

void CalderaMixta(HoraInstalacion& h) {
  const float x = acsCalor(h);
  // The water goes round even while hot water takes all the heat.
  EmisionACSCalefaccion(h, x > 0 ? h.carga.calor : 0, x, BombaGEN1::SinFila);
  h.EscribirFilaACSCalor();
}

void CalderaACSCalor(HoraInstalacion& h) {
  const float x = acsCalor(h);
  // Emission gets only the heat that was left for heating: 8 covered of a load of 10 runs it at
  // 0.8, whatever the ratio of the boiler.
  EmisionACSCalefaccion(h, h.cubierta.calor, h.cubierta.calor / h.carga.calor,
                        x > 0 ? BombaGEN1::Normal : BombaGEN1::Apagada);
  h.EscribirFilaACSCalor();
}
