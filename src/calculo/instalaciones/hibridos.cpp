// Heat pump and boiler on the same water: below a temperature of the outdoor air the boiler runs alone, above
// it the heat pump, and the boiler covers what it leaves.
#include "calculo/instalaciones/instalacion_hora.h"
#include "Edificio/textos.h"

namespace {
bool soloCaldera(const HoraInstalacion& h) { return h.instalacion.EControlTe >= h.TempSecaExt; }

void sumarBomba(HoraInstalacion& h) {
  h.instalacion.ConsumoACSAcumulado += h.consumo.acs;
  h.instalacion.ACSCubiertoAcumulado += h.cubierta.acs;
  h.instalacion.ConsumoCalorAcumulado += h.consumo.calor;
  h.instalacion.CalorCubiertoAcumulado += h.cubierta.calor;
}

// Its row too. Alone, the boiler is generator 1 of the hour, but its sums stay its own.
void cerrarCaldera(HoraInstalacion& h, const char* codigo, const Generado& g) {
  h.instalacion.ConsumoACSAcumulado2 += g.consumoACS;
  h.instalacion.ACSCubiertoAcumulado2 += g.r.cubiertaACS;
  h.instalacion.ConsumoCalorAcumulado2 += g.consumoCalor;
  h.instalacion.CalorCubiertoAcumulado2 += g.r.cubiertaCalor;
  h.EscribirFila(codigo, g.r.cubiertaACS + g.r.cubiertaCalor, g.consumoACS + g.consumoCalor, "CA");
  h.zona.QACSHora[h.hora] += g.r.cubiertaACS;
}

// For what the heat pump left.
Generado relevo(HoraInstalacion& h, float acs, float calor) {
  const Generado g = SimularCaldera(h, 2, acs, calor);
  h.cubierta2 = {g.r.cubiertaACS, g.r.cubiertaCalor};
  h.consumo2 = {g.consumoACS, g.consumoCalor};
  h.combustible2 = CombustibleCaldera(h.instalacion, 2);
  if (EsBiomasa(h.instalacion, 2)) h.energiaBiomasa2 = h.cubierta2.acs;
  h.resto.calor = g.r.restanteCalor;
  return g;
}
} // namespace

void HibridoCalor(HoraInstalacion& h) {
  Generado g;
  if (soloCaldera(h)) {
    g = SimularCaldera(h, 2, 0, h.carga.calor);
    AnotarGenerado(h, g);
    AnotarCombustible1(h, 2);
    h.resto.calor = g.r.restanteCalor;
    EmisionAgua(h, g.r.x, BombaGEN1::Apagada);
    h.EscribirFila("CAL", 0, 0, "BC");
    BombaCalderaHibrido(h, h.carga.calor > 0);
  } else {
    SimularBombaCalor(h);
    sumarBomba(h);
    h.EscribirFila("CAL", h.cubierta.calor, h.consumo.calor, "BC");
    const bool sobra = h.resto.calor > 0;
    if (sobra) g = relevo(h, 0, h.resto.calor);
    BombaCalderaHibrido(h, sobra);
  }
  cerrarCaldera(h, "CAL", g);
}

void HibridoACSCalor(HoraInstalacion& h) {
  Generado g;
  if (soloCaldera(h)) {
    g = SimularCaldera(h, 2, h.carga.acs, h.carga.calor);
    AnotarGenerado(h, g);
    AnotarCombustible1(h, 2);
    h.resto.acs = g.r.restanteACS;
    h.resto.calor = g.r.restanteCalor;
    EmisionACSCalefaccion(h, h.cubierta.calor, h.cubierta.calor / h.carga.calor, BombaGEN1::Apagada);
    h.EscribirFila("ACC", 0, 0, "BC");
    BombaCalderaHibrido(h, h.carga.acs + h.carga.calor > 0);
  } else {
    SimularBombaCalorACS(h);
    h.EscribirFilaACSCalor("BC");
    sumarBomba(h);
    const bool sobra = h.resto.acs > 0 || h.resto.calor > 0;
    if (sobra) {
      g = relevo(h, h.resto.acs, h.resto.calor);
      h.resto.acs = g.r.restanteACS;
    }
    BombaCalderaHibrido(h, sobra);
  }
  cerrarCaldera(h, "ACC", g);
}
