#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "plataforma/servicios.h"

thread_local Entorno entorno;

void Entorno::Avisar(const std::string& texto, const std::string& titulo) {
  if (Buzon)
    Buzon->push_back({texto, titulo});
  else
    servicios().Mensaje(texto, titulo);
}

Edificio* EdificioActivo() { return entorno.GestorEdificios->EdificioActivo; }

VarianteActiva::~VarianteActiva() { entorno.GestorEdificios->EdificioActivo = edificio; }
