// Generators that a record describes by one number: a seasonal efficiency, or the power of its radiators.
#include "calculo/instalaciones/instalacion_hora.h"
#include "Edificio/textos.h"

void EstacionalCalor(HoraInstalacion& h) {
  const Instalaciones& e = h.instalacion;
  const float rendimiento = e.RendCalorEst;
  if (rendimiento > 0) {
    h.cargaCubiertaCalor = h.carga.calor;
    h.consumoCalor = h.cargaCubiertaCalor / rendimiento;
    h.resto.calor = 0;
  }
  h.combustible1 = e.CombEst;
  if (e.Seleccion == GEN_EST_AGUA) EmisionAgua(h, 1);
  if (rendimiento > 1) h.energiaAmbienteCalor = h.cargaCubiertaCalor - h.consumoCalor;
  h.EscribirFila("CAL", h.cargaCubiertaCalor, h.consumoCalor);
}

void EstacionalFrio(HoraInstalacion& h) {
  const Instalaciones& e = h.instalacion;
  const bool agua = e.Seleccion == GEN_EST_AGUA;
  if (e.RendFrioEst > 0 && h.carga.frio > 0) {
    h.cargaCubiertaFrio = h.carga.frio;
    h.calorTotalFrio = h.cargaCubiertaFrio / (agua ? FactorCalorSensible(h) : FACTOR_SENSIBLE);
    h.consumoFrio = h.calorTotalFrio / e.RendFrioEst;
    h.resto.frio = 0;
  }
  h.combustible1 = e.CombEst;
  if (agua) EmisionAgua(h, 1);
  h.EscribirFilaFrio();
}

void EstacionalACSCalor(HoraInstalacion& h) {
  const Instalaciones& e = h.instalacion;
  const float rendimiento = e.RendCalorEst;
  h.resto.acs = h.carga.acs;
  if (rendimiento > 0) {
    h.cargaCubiertaACS = h.carga.acs;
    h.cargaCubiertaCalor = h.carga.calor;
    h.consumoACS = h.carga.acs / rendimiento;
    h.consumoCalor = h.carga.calor / rendimiento;
    h.resto.acs = h.resto.calor = 0;
  }
  if (rendimiento > 1) {
    h.energiaAmbienteACS = h.cargaCubiertaACS - h.consumoACS;
    h.energiaAmbienteCalor = h.cargaCubiertaCalor - h.consumoCalor;
  }
  h.combustible1 = e.CombEst;
  if (e.CombEst == COMB_BIO_PELLET || e.CombEst == COMB_BIO_OTROS) h.energiaBiomasa1 = h.cargaCubiertaACS;
  EmisionACSCalefaccion(h, h.cargaCubiertaCalor, 1, BombaGEN1::SinFila);
  h.EscribirFilaACSCalor();
}

void RadiadoresElectricos(HoraInstalacion& h) {
  const Reparto r = Repartir(h.carga.calor, h.Total(h.instalacion.RadiadorElectrico));
  h.cargaCubiertaCalor = h.consumoCalor = r.cubierta;
  h.resto.calor = r.restante;
  h.combustible1 = COMB_ELECTRICIDAD;
  h.EscribirFila("CAL", h.cargaCubiertaCalor, h.consumoCalor);
}
