/*
 * Creates the program-wide Entorno, whose notices go to standard output, and gives access to the
 * active building.
 */
#include "entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include <iostream>

Entorno::Entorno()
    : Avisar([](const std::string& texto, const std::string& titulo) {
        std::cout << titulo << ": " << texto << '\n';
      }) {}

Entorno entorno;

Edificio* EdificioActivo() { return entorno.GestorEdificios->EdificioActivo; }
