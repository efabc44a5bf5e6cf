#include "calculo/calculo.h"
#include "calculo/calificacion/letras.h"
#include "calculo/clima/clima.h"
#include "calculo/envolvente/elementos.h"
#include "Edificio/entorno.h"
#include "Ufunbas/Ufunbas.h"

calculo::calculo(Edificio* edificio) : m_ptredificio(edificio), entradas(std::make_unique<EntradasMapa>()) {
  edificio->AsignarCalculo(this);
  LeerFicheroMet(*this);
}

calculo::~calculo() = default;

void calculo::RecargarClima() { LeerFicheroMet(*this); }

void calculo::OlvidarResultados() {
  static_cast<TablasMensuales&>(*this) = {};
  EmisionesTotales = EPriNoRTotales = DemandaACSAnual = 0;
  TieneResultados = false;
  OlvidarLetras(*this);
}

