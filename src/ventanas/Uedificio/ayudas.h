#pragma once
// Pages of help text of the building window, a paragraph a line.
#include <string>
#include <vector>

using Parrafos = std::vector<std::string>;

extern const Parrafos AYUDA_GLOBAL, AYUDA_ENTORNO, AYUDA_MUROS, AYUDA_CUBIERTAS, AYUDA_SUELOS, AYUDA_HUECOS,
    AYUDA_PUENTES;
