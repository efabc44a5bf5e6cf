// Direct-expansion units: one table tells what their kinds have and what they lack.
#include "calculo/instalaciones/curvas.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include "Edificio/textos.h"

namespace {
// Share of the capacity that is lost in the pipe between outdoor and indoor unit.
float perdidaTuberia(const Instalaciones& e) {
  // A fraction: 10 m at 0.3 % per metre lose 0.03. A window unit has no such pipe.
  return e.Seleccion == GEN_VENTANA ? 0 : e.Distanciaext_int * e.Perdida_m_tub_ext_int * 0.01f;
}
bool tieneUnidadesInteriores(const Instalaciones& e) {
  return e.Seleccion == GEN_VRV || e.Seleccion == GEN_MULTISPLIT;
}
} // namespace

void ExpansionDirectaFrio(HoraInstalacion& h) {
  const Instalaciones& e = h.instalacion;
  if (h.carga.frio > 0) {
    // A VRV is known by its total cold, so the sensible part is derived with the fixed share; the
    // other kinds bring their own figure.
    const float nominal = h.Total(e.Seleccion == GEN_VRV ? FACTOR_SENSIBLE * e.QFrioTot1 : e.QFrioSen1);
    const float perdida = perdidaTuberia(e);
    const float capacidad =
        FactorCapacidadSensibleRefrigeracion(h.TempHumedaInt, h.TempConsigna, h.TempSecaExt, e) * nominal -
        perdida * nominal;
    const float consumo = FactorConsumoRefrigeracion(h.TempHumedaInt, h.TempSecaExt, e) * h.Total(e.WeFrio1);
    // Tested at full load. If the curves or the nominal power give no consumption, the capacity
    // passed on is zero and the load is left to others.
    const bool cuesta = consumo * FactorConsumoCargaParcialRefrigeracion(1, e) > 0; // no cold is free
    const Reparto r = Repartir(h.carga.frio, cuesta ? capacidad : 0);
    h.cubierta.frio = r.cubierta;
    h.resto.frio = r.restante;
    h.consumo.frio = FactorConsumoCargaParcialRefrigeracion(r.x, e) * consumo;
    // Sensible and latent cold at the part load of this hour. LimitarUnidad keeps x in range
    // before it scales the capacity.
    h.calorTotalFrio = FactorCapacidadTotalRefrigeracion(h.TempHumedaInt, h.TempSecaExt, e) *
                       h.Total(e.QFrioTot1) * LimitarUnidad(r.x) * (1 - perdida);
  }
  h.combustible1 = COMB_ELECTRICIDAD;
  // Goes after the sharing out, because VentiladorInterior asks what has been covered.
  if (tieneUnidadesInteriores(e)) VentiladorInterior(h);
  h.EscribirFilaFrio();
}

void ExpansionDirectaCalor(HoraInstalacion& h) {
  const Instalaciones& e = h.instalacion;
  const float capacidad = FactorCapacidadCalefaccionAA(h.TempConsigna, h.TempHumedaExt, e) *
                          h.Total(e.QcalorBC1) * (1 - perdidaTuberia(e));
  const float consumo = FactorConsumoCalefaccionAA(h.TempConsigna, h.TempHumedaExt, e) * h.Total(e.WeCalor1);
  const bool cuesta = consumo * FactorConsumoCargaParcialCalefaccionAA(1, e) > 0;
  const Reparto r = Repartir(h.carga.calor, cuesta ? capacidad : 0);
  h.cubierta.calor = r.cubierta;
  h.resto.calor = r.restante;
  h.consumo.calor = FactorConsumoCargaParcialCalefaccionAA(r.x, e) * consumo;
  // What the electricity doesn't explain comes from outside: 6 kWh of heat for 2 kWh consumed take
  // 4 kWh from the air. It turns negative if the machine consumes more than it delivers.
  h.ambiente.calor = h.cubierta.calor - h.consumo.calor;
  h.combustible1 = COMB_ELECTRICIDAD;
  if (tieneUnidadesInteriores(e)) VentiladorInterior(h);
  h.EscribirFila("CAL", h.cubierta.calor, h.consumo.calor);
}
