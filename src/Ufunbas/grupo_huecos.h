#pragma once
// Window groups of the active building by their number, which counts from 1.
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"

inline const Huecos* grupoHuecos(int numero) {
  const Edificio* edificio = EdificioActivo();
  return numero >= 1 && numero <= edificio->NumeroHuecos() ? edificio->ObtenerHuecos(numero - 1) : nullptr;
}
