#pragma once
// Where the energy of a year goes: by service and carrier, and heating and cooling by what loses or brings
// the heat. Each chart is a pie whose slices add up to the figure in its title.
//
// For the window: the choices are the items of its radio groups. One pie is the chart of the whole, two are
// heating and cooling.

#include "plataforma/color.h"
#include <string>
#include <vector>

class Edificio;

struct Porcion {
  std::string rotulo;
  float valor; // per m2 of habitable floor
  TColor color = clAutomatico;
};

struct Tarta {
  std::string titulo, leyenda; // over the chart; over its legend
  std::vector<Porcion> porciones;
};

enum class Magnitud {
  Demanda,
  Emisiones,
  EnergiaPrimaria,
  EnergiaPrimariaRenovable,
  EnergiaPrimariaNoRenovable,
  Fuentes // final energy by carrier
};
enum class AnalisisDetalle { Globales, Elementos, Opacos, Huecos, Orientaciones };

// servicio, for the carriers alone: 0 all, 1 hot water, 2 heating, 3 cooling, 4 ventilation, 5 lighting.
Tarta DesglosePorServicio(const Edificio& edificio, Magnitud magnitud, int servicio = 0);

// Heating and cooling, or both in one. Not for Fuentes.
std::vector<Tarta> DesglosePorElemento(const Edificio& edificio, Magnitud magnitud, AnalisisDetalle analisis,
                                       bool juntos);
