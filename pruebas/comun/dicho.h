/*
 * Lists the name and rounded value of the columns that have a figure at one hour, so that a test
 * can look them up by name or compare their order.
 */
#pragma once
// What the systems told of one hour, in their order.
#include "calculo/instalaciones/detalle_horario.h"
#include "plataforma/numero.h"
#include <algorithm>
#include <cmath>

struct Dicho : std::vector<std::pair<std::string, float>> {
  Dicho(const DetalleHorario& detalle, int hora) {
    // NaN marks a column with nothing to tell at this hour, so it gets no entry.
    for (const auto& c : detalle.Columnas())
      if (!std::isnan(c.horas[hora]))
        emplace_back(c.Nombre(), RedondearCincoCifras(c.horas[hora], c.decimales));
  }
  float operator()(const std::string& nombre) const { // -1: nothing
    // With a repeated name the first entry wins.
    const auto i = std::ranges::find(*this, nombre, &value_type::first);
    return i == end() ? -1 : i->second;
  }
  std::string Nombres() const {
    std::string lista;
    for (const auto& [nombre, valor] : *this) lista += nombre + " ";
    return lista;
  }
};
