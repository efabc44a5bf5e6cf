#pragma once
// What the generators of a record burn.
#include "calculo/BaseCalculo.h"
#include <optional>
#include <string_view>

class Instalaciones;

// Nothing for a text that is none of the carriers a generator can take.
std::optional<VectorEnergetico> VectorDe(std::string_view combustible);

bool EsBiomasa(const Instalaciones& equipo, int caldera);                      // boiler 1 or 2 of the record
std::string_view CombustibleCaldera(const Instalaciones& equipo, int caldera); // the same
std::string_view CombustibleEquipo(const Instalaciones& equipo); // electricity where its kind burns nothing
