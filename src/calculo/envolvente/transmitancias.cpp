// U values of a run, with the insulation that an improvement adds.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Ufunbas/u_cerramiento.h"

void calculo::CalcularTransmitancias() {
  const float anadidas[] = {0, MejoraRCubiertas, MejoraRMuros, MejoraRSuelos}; // by Aislable
  for (int ranura = 0; ranura < Ranura::NUMERO; ++ranura)
    UElementos(ranura) = CalcularUElemento(*m_ptredificio, ranura, anadidas[int(MejoraDe(ranura))]).propia;
}

void calculo::SumarSuperficiesVolumenes() {
  Volumen = Superficie = 0;
  for (int i = 0; i < m_ptredificio->NumeroRecintos(); ++i) {
    Volumen += m_ptredificio->ObtenerRecinto(i)->Volumen_total_m3;
    Superficie += m_ptredificio->ObtenerRecinto(i)->Suelo_habitable_m2;
  }
  const float altura = Superficie > 0 ? Volumen / Superficie : 0;
  const double espesor = m_ptredificio->ObtenerConstruccion().Espesor_forjado;
  // A slab thicker than the storey would give negative areas.
  FactorAlturaLibre = altura > espesor ? float((altura - espesor) / altura) : 0.0f;
}
