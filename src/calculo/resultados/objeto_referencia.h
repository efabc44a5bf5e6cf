#pragma once
// A variant beside what it is rated by: the building and its reference, indicator by indicator, and
// the scales of the rating.
#include "calculo/resultados/mensuales.h"
#include <optional>

struct FilaReferencia {
  std::string rotulo;                      // without its unit; empty: a row that parts the blocks
  const char* unidad = "";                 // of the year
  std::optional<float> objeto, referencia; // per m2
  std::optional<float> indice;             // object / reference
  std::string letra;                       // "": not rated
  std::string nota;                        // which equipment is missing
};

// 19 rows: 5 of demand and electricity, 6 of CO2, 6 of non-renewable energy, apart. Rows that a dwelling
// doesn't have are empty. None in free simulation, nor of a variant that couldn't be calculated.
std::vector<FilaReferencia> TablaReferencia(const Edificio& edificio);
Celdas CeldasReferencia(const Edificio& edificio,
                        bool porM2); // the same as texts, with a header row: the grid and its file
