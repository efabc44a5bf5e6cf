// A picture of the program: its file under bmp/, its size and what draws it. A new group of pictures is one
// function that gives a list of these, called in principal.cpp.
#pragma once
#include "lienzo.h"

#include <functional>

struct Dibujo {
  std::string ruta;
  int ancho, alto;
  std::function<void(Lienzo&)> pintar;
};
using Dibujos = std::vector<Dibujo>;

// Tables come from database/fuentes, so that a picture shows the figures that the program uses.
Dibujos DibujosCapas(const std::string& fuentes);
Dibujos DibujosAyuda(const std::string& fuentes);
Dibujos DibujosTransmitancias(const std::string& fuentes);
Dibujos DibujosCerramientos();
Dibujos DibujosAyudaHuecos(const std::string& fuentes);
Dibujos DibujosEquipos();
Dibujos DibujosPuentes();
Dibujos DibujosHuecos();
Dibujos DibujosEscala();
