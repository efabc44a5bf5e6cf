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
  static_cast<TablasMensuales&>(*this) = {};
  EmisionesTotales = EPriNoRTotales = DemandaACSAnual = 0;
  TieneResultados = false;
  OlvidarLetras(*this);
}

void TFunBas::InvalidarResultados(Edificio* e) {
  calculo* c = e->ObtenerCalculo();
  if (!c) return;
  c->TieneResultados = false;
  c->EmisionesTotales = 0;
  c->DemandaACSAnual = 0;
  c->Demanda[ServicioEnergia::Refrigeracion][0] = 0;
  c->Demanda[ServicioEnergia::Calefaccion][0] = 0;
}
