// Shares the room of a container among what stands in it: captions, fields and units of a column line up.
#pragma once
#include <vector>

struct Pieza {
  int fila = 0, columna = 0, filas = 1, columnas = 1;
  int rotulo = 0, cuerpo = 0, unidad = 0, alto = 0; // wished sizes; caption and unit with their gap
  int cede = 0;                                     // what body and caption can do without when room is short
  int cedeRotulo = 0;                               //
  bool campo = false;                               // starts at the fields' edge, not at the captions'
  bool llena = false;                               // as wide as its column; a field: as the column's fields
  bool grupo = false;                               // keeps more distance from its neighbour
  bool pegada = false;                              // none at all: a drawing that goes on
  int creceX = 0, creceY = 0;                       // share of the room that is left
};

struct Sitio {
  int x = 0, y = 0, ancho = 0, alto = 0;
};

struct Reparto {
  std::vector<Sitio> sitios;   // of the bodies, in the order of the pieces
  std::vector<Sitio> columnas; // edge and width of each column's fields; alto: width of its captions
  std::vector<Sitio> filas;    // y and height of each row
  int ancho = 0, alto = 0;     // wished size of the whole
  int minimo = 0;              // least width
};

enum class Filas {
  Juntas,   // those that hold nothing take no room
  Apiladas, // columns don't share their rows: a short group has the next one close below
  Fijas     // each has at least the height given for it, whatever it holds: a table
};

// `hastaElBorde`: groups in the last column end where the room ends, whether they need it or not.
Reparto Repartir(const std::vector<Pieza>& piezas, int ancho, int alto, Filas modo,
                 const std::vector<int>& alturas = {}, bool hastaElBorde = false);
