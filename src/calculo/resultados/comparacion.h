#pragma once
// The base building beside its improved variants: a bar for each in seven charts, and their letters.
#include "calculo/BaseCalculo.h"
#include "plataforma/color.h"
#include <string>
#include <vector>

struct BarraVariante {
  std::string nombre; // of the variant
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
  std::vector<std::string> letras; // by variant, with their values; none for a kind that isn't rated
};

// With `ahorro` the bars are what each variant saves of the base building's, in %. Not for the demand.
ComparacionVariantes CompararVariantes(Magnitud magnitud, bool ahorro);
