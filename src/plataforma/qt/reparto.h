// Shares the room of a container among what stands in it: captions, fields and units of a column line up.
#pragma once
#include <vector>

struct Pieza {
  int fila = 0, columna = 0, filas = 1, columnas = 1;
  int rotulo = 0, cuerpo = 0, unidad = 0, alto = 0; // least sizes; caption and unit with their gap
  bool campo = false;                               // starts at the fields' edge, not at the captions'
  bool llena = false;                               // as wide as its column
  bool grupo = false;                               // keeps more distance from its neighbour
  int creceX = 0, creceY = 0;                       // share of the room that is left
};

struct Sitio {
  int x = 0, y = 0, ancho = 0, alto = 0;
};

struct Reparto {
  std::vector<Sitio> sitios;   // of the bodies, in the order of the pieces
  std::vector<Sitio> columnas; // edge and width of each column's fields; y, alto unused
  std::vector<Sitio> filas;    // y and height of each row
  int ancho = 0, alto = 0;     // least size of the whole
};

// Rows and columns that hold nothing take no room. `apilar`: columns don't share their rows, so that a short
// group has the next one close below.
Reparto Repartir(const std::vector<Pieza>& piezas, int ancho, int alto, bool apilar);
