#include "calculo.h"
#include "Edificio/Edificio.h"
#include "entorno.h"

calculo::calculo(Edificio* edificio) : m_ptredificio(edificio) {
  edificio->AsignarCalculo(this);
  LeerFicheroMet();
  entorno.AvisoEstancamientoDado = entorno.AvisoTemperaturaMinimaDado = false;
}

void calculo::RecargarClima() { LeerFicheroMet(); }
