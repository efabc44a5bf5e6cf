#include "calculo/calculo.h"
#include "calculo/envolvente/elementos.h"
#include "calculo/instalaciones/instalacion_acs.h"
#include "Edificio/entorno.h"

calculo::calculo(Edificio* edificio)
    : m_ptredificio(edificio), entradas(std::make_unique<EntradasMapa>()),
      solarHora(std::make_unique<SolarHora>()) {
  edificio->AsignarCalculo(this);
  LeerFicheroMet();
  entorno.AvisoEstancamientoDado = entorno.AvisoTemperaturaMinimaDado = false;
}

calculo::~calculo() = default;

void calculo::RecargarClima() { LeerFicheroMet(); }
