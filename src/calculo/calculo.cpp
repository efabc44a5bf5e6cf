#include "calculo/calculo.h"
#include "calculo/envolvente/elementos.h"
#include "Edificio/entorno.h"
#include <algorithm>

calculo::calculo(Edificio* edificio) : m_ptredificio(edificio), entradas(std::make_unique<EntradasMapa>()) {
  edificio->AsignarCalculo(this);
  LeerFicheroMet();
}

calculo::~calculo() = default;

void calculo::RecargarClima() { LeerFicheroMet(); }

void calculo::OlvidarResultados() {
  static_cast<TablasMensuales&>(*this) = {};
  EmisionesTotales = EPriNoRTotales = DemandaACSAnual = 0;
  TieneResultados = false;
  OlvidarLetras();
}

void calculo::OlvidarLetras() {
  for (std::string* letra :
       {&LetraDemandaCalefaccion, &LetraDemandaRefrigeracion, &LetraEmisionesCalefaccion,
        &LetraEmisionesRefrigeracion, &LetraEmisionesACS, &LetraEPriNoRCalefaccion,
        &LetraEPriNoRRefrigeracion, &LetraEPriNoRACS, &LetraEmisionesTotales, &LetraEPriNoRTotales})
    letra->clear();
}
