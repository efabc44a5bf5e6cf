#include "entorno.h"
#include <iostream>

Entorno::Entorno()
    : Avisar([](const std::string& texto, const std::string& titulo) {
        std::cout << titulo << ": " << texto << '\n';
      }) {}

Entorno entorno;
