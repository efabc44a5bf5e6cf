#pragma once
// Where the energy of a year goes: by service and carrier, and heating and cooling by what loses or brings
// the heat. Each chart is a pie whose slices add up to the figure in its title.
//
// One pie is the chart of the whole, two are heating and cooling.

#include "calculo/BaseCalculo.h"
#include "plataforma/color.h"
#include <optional>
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

enum class AnalisisDetalle { Globales, Elementos, Opacos, Huecos, Orientaciones };

// Final energy by carrier, of one service or of all.
Tarta DesglosePorFuente(const Edificio& edificio, std::optional<ServicioEnergia> servicio = {});

// All else: by service, or by element for heating and cooling or both in one.
Tarta DesglosePorServicio(const Edificio& edificio, Magnitud magnitud);
std::vector<Tarta> DesglosePorElemento(const Edificio& edificio, Magnitud magnitud, AnalisisDetalle analisis,
                                       bool juntos);
