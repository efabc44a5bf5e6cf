/*
 * Ties a run to its building and climate, and drops results that no longer hold. Clearing
 * TieneResultados makes the next run calculate again; OlvidarResultados also empties every monthly
 * table and the letters, while PedirCalculo zeroes just a few yearly figures.
 */
#include "calculo/calculo.h"
#include "calculo/calificacion/letras.h"
#include "calculo/clima/clima.h"
#include "Edificio/Edificio.h"

calculo::calculo(Edificio* edificio) : m_ptredificio(edificio) {
  edificio->AsignarCalculo(this);
  LeerFicheroMet(*this);
}

void calculo::RecargarClima() { LeerFicheroMet(*this); }

void calculo::OlvidarResultados() {
  // The cast confines the reset to the monthly tables; settings and climate stay.
  static_cast<TablasMensuales&>(*this) = {};
  EmisionesTotales = EPriNoRTotales = DemandaACSAnual = 0;
  TieneResultados = false;
  OlvidarLetras(*this);
}

void calculo::PedirCalculo() {
  TieneResultados = false;
  EmisionesTotales = DemandaACSAnual = 0;
  Demanda[ServicioEnergia::Refrigeracion][0] = Demanda[ServicioEnergia::Calefaccion][0] = 0;
}

void TFunBas::InvalidarResultados(Edificio* e) {
  if (calculo* c = e->ObtenerCalculo()) c->PedirCalculo();
  // A first value other than 0 marks a study that holds results.
  if (const EstudioModificaciones& estudio = e->ObtenerEstudioModificaciones();
      estudio.EnergiaFinalTotal[1] != 0)
    e->AsignarEstudioModificaciones(estudio.SinResultados());
}
