#pragma once
// The element map: one record for each envelope element and load component of a run, with its heat flow
// in every hour. Look records up with find() and write them in place; they are too large to copy.
#include "Edificio/SeriesRecinto.h"
#include <map>
#include <string>

struct Valores {
  SerieHoraria ValorHora{};         // W, positive = gain of the space
  std::string NumeroRecinto;        // space index, from 0
  std::string Tipo;                 // "Opacos", "SemiTransp.", "CargaInterna", "PuentesT", "Ventilacion"
  std::string Familia;              // "Cubiertas", "Muros", "Suelos"; "G-" and the window group; else as Tipo
  std::string Elemento;             // element name; window group from 1; empty for load components
  std::string Orientacion;          // "NORTE" ... "ESTE", "HORIZONTAL" or empty
  float Superficie = 0;             // m2
  float SuperficieSombraRemota = 0; // m2: shaded part, or the outer envelope of the unheated room behind
  float NumeroVentanas = 0;
};

// Key: space index and suffix, as "0-Muro1N", "3-SO-G-2", "10-Ventilacion". Ordered by bytes.
using valores_type = std::map<std::string, Valores>;
