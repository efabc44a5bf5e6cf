#include "calculo.h"
#include "elementos.h"
#include "entorno.h"

calculo::calculo(Edificio* edificio) : m_ptredificio(edificio), entradas(std::make_unique<EntradasMapa>()) {
  edificio->AsignarCalculo(this);
  LeerFicheroMet();
  entorno.AvisoEstancamientoDado = entorno.AvisoTemperaturaMinimaDado = false;
}

calculo::~calculo() = default;

void calculo::RecargarClima() { LeerFicheroMet(); }
