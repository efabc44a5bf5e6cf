// Air-to-water heat pumps in heating, alone or with hot water.
#include "calculo/instalaciones/curvas.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include "Edificio/textos.h"
#include <algorithm>

namespace {
struct PlenaCarga {
  float calor, consumo; // kW; no heat is free
};

// At the temperatures of the hour. What the pipe of a split unit loses is a share of `base`, or of the
// capacity of the hour when that is 0.
PlenaCarga plenaCarga(const HoraInstalacion& h, float base) {
  const Instalaciones& e = h.instalacion;
  float calor = FactorCapacidadCalefaccionBC(h.temperaturaAgua, h.TempHumedaExt, e) * h.Total(e.QcalorBC1);
  if (e.TipoBC1 == BC_PARTIDA)
    calor -= e.Distanciaext_int * e.Perdida_m_tub_ext_int * (base > 0 ? base : calor) * 0.01;
  const float consumo =
      FactorConsumoCalefaccionBC(h.temperaturaAgua, h.TempHumedaExt, e) * h.Total(e.WeCalor1);
  return consumo * FactorConsumoCargaParcialBC(1, e) > 0 ? PlenaCarga{calor, consumo} : PlenaCarga{0, 0};
}

void anotar(HoraInstalacion& h, const Generado& g) {
  AnotarGenerado(h, g);
  h.ambiente.acs = h.cubierta.acs - h.consumo.acs;
  h.ambiente.calor = h.cubierta.calor - h.consumo.calor;
  h.combustible1 = COMB_ELECTRICIDAD;
}
} // namespace

void SimularBombaCalor(HoraInstalacion& h) {
  const Instalaciones& e = h.instalacion;
  h.temperaturaAgua = e.TimpCalor;
  const PlenaCarga p = plenaCarga(h, h.Total(e.QcalorBC1));
  Generado g{RepartirConPrioridad(0, h.carga.calor, p.calor)};
  if (g.r.cubiertaCalor > 0)
    g.consumoCalor = FactorConsumoCargaParcialBC(1, e) * (p.consumo * (g.r.cubiertaCalor / p.calor));
  anotar(h, g);
  h.resto.calor = g.r.restanteCalor;
  EmisionAgua(h, g.r.x);
}

Generado SimularBombaCalorACS(HoraInstalacion& h, float acs, float calor) {
  const Instalaciones& e = h.instalacion;
  h.temperaturaAgua = acs > 0 ? e.TaltaD + 5 : e.TimpCalor;
  if (acs > 0 && calor > 0) h.temperaturaAgua = std::max(h.temperaturaAgua, e.TimpCalor);
  const PlenaCarga p = plenaCarga(h, 0);
  Generado g{RepartirConPrioridad(acs, calor, p.calor)};
  RepartoACS& r = g.r;
  if (const float cubierta = r.cubiertaACS + r.cubiertaCalor; cubierta > 0) {
    const float parte = FactorConsumoCargaParcialBC(r.x, e);
    // Hot water is made at full load, for as long as it takes.
    g.consumoACS = p.consumo * (r.cubiertaACS / cubierta) * (r.x > 1 ? parte : r.x);
    g.consumoCalor = p.consumo * (r.cubiertaCalor / cubierta) * parte;
  }
  // The back-up heater of the store makes what hot water is missing.
  const float apoyo = std::clamp(h.Total(e.QApoyoTermo), 0.0f, r.restanteACS);
  r.restanteACS -= apoyo;
  r.cubiertaACS += apoyo;
  g.consumoACS += apoyo;
  anotar(h, g);
  return g;
}

void SimularBombaCalorACS(HoraInstalacion& h) {
  const RepartoACS r = SimularBombaCalorACS(h, h.carga.acs, h.carga.calor).r;
  h.resto.acs = r.restanteACS;
  h.resto.calor = r.restanteCalor;
  EmisionACSCalefaccion(h, r.cubiertaCalor, r.cubiertaCalor / h.carga.calor,
                        r.x > 0 ? BombaGEN1::Normal : BombaGEN1::Apagada);
}

void BombaCalor(HoraInstalacion& h) {
  SimularBombaCalor(h);
  h.EscribirFila("CAL", h.cubierta.calor, h.consumo.calor);
}

void BombaCalorACS(HoraInstalacion& h) {
  SimularBombaCalorACS(h);
  h.EscribirFilaACSCalor();
  h.EscribirFila("ACC", h.agua.apoyo, h.agua.apoyo, "RA");
}
