#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "plataforma/servicios.h"

Entorno entorno;

void Entorno::Avisar(const std::string& texto, const std::string& titulo) {
  servicios().Mensaje(texto, titulo);
}

Edificio* EdificioActivo() { return entorno.GestorEdificios->EdificioActivo; }
