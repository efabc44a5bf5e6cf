#pragma once
// The base building beside its improved variants: a bar for each in seven charts, and their letters.
#include "plataforma/color.h"
#include <string>
#include <vector>

struct BarraVariante {
  std::string nombre; // as the selector has it
  float valor;
  TColor color;
  bool calculada; // false: it was refused, and 0 is no figure of it
};

struct GraficaVariantes {
  std::string titulo, eje;
  std::vector<BarraVariante> barras;
};

struct ComparacionVariantes {
  // Demand of heating and cooling; then heating, cooling, hot water, ventilation and their total.
  std::vector<GraficaVariantes> graficas;
  struct Letra {
    std::string texto, letra;
  };
  std::vector<Letra> letras; // by variant; none for a kind of energy that isn't rated
  std::string titulo;        // of the building, where all variants have the same
};

// clase: 0 final energy, 1 to 3 primary energy (total, non-renewable, renewable), 4 CO2. With `ahorro` the
// bars are what each variant saves of the base building's, in %.
ComparacionVariantes CompararVariantes(int clase, bool ahorro);
