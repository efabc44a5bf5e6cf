/*
 * Keeps one column of hourly values for each figure of each system, placed in the order in which
 * they are told and read back by joined name.
 */
#include "calculo/instalaciones/detalle_horario.h"
#include "plataforma/numero.h"
#include <algorithm>
#include <cmath>
#include <limits>

void DetalleHorario::Anotar(int hora, int sistema, std::string_view codigo, float valor, int decimales) {
  if (hora != ultima) siguiente = 0;
  ultima = hora;
  // Searching from just after the last column written finds a repeated order at once. It also
  // sends a figure told twice in one hour to a second column.
  auto c = std::find_if(columnas.begin() + siguiente, columnas.end(),
                        [&](const Columna& c) { return c.sistema == sistema && c.codigo == codigo; });
  if (c == columnas.end())
    c = columnas.insert(columnas.begin() + siguiente,
                        {sistema, std::string(codigo), decimales,
                         std::vector(8760 + 1, std::numeric_limits<float>::quiet_NaN())});
  c->horas[hora] = valor;
  siguiente = c - columnas.begin() + 1;
}

bool DetalleHorario::Tiene(std::string_view nombre) const {
  return std::ranges::any_of(
      columnas, [&](const Columna& c) { return !std::isnan(c.horas[1]) && c.Nombre() == nombre; });
}

float DetalleHorario::Leer(std::string_view nombre, int hora) const {
  for (const Columna& c : columnas)
    if (!std::isnan(c.horas[hora]) && c.Nombre() == nombre)
      return RedondearCincoCifras(c.horas[hora], c.decimales);
  return 0;
}
