// The lettering of the pictures: glyph outlines read once from letras.txt.
#pragma once
#include "lienzo.h"

struct Glifo {
  double avance = 0; // in ems, as the outlines; y upwards from the base line
  std::vector<Puntos> contornos;
};

void CargarLetras(const std::string& ruta);
const Glifo& BuscarGlifo(char32_t letra, bool negrita);
std::u32string PuntosDeCodigo(const std::string& utf8);
