#pragma once
// The monthly tables of a variant, from the record of its last run.
//
// CuadrosMensuales gives the grids from top to bottom, CeldasCuadro their texts with the header row;
// TextoMensuales is what the export writes.
#include "calculo/BaseCalculo.h"
#include <array>
#include <optional>
#include <string>
#include <vector>

class Edificio;

struct FilaMensual {
  std::string rotulo;
  std::array<float, 12> meses{};
  float anual = 0, anualM2 = 0; // the second for each m2 of habitable floor
  int decimales = 1;            // of the months
  bool vacia = false;           // keeps its place, shows nothing
};

struct CuadroMensual {
  std::string titulo;  // first cell of the grid
  std::string titular; // line over it in the file
  std::vector<FilaMensual> filas;
};

// Labels by which other pages find their rows. Fuels have their names, demands those of their services.
inline constexpr const char *FILA_RED = "Electricidad_Red", *FILA_SOLAR = "Solar Termica",
                            *FILA_FOTOVOLTAICA = "Fotovoltaica", *FILA_AMBIENTE = "Medio_Ambiente",
                            *FILA_TOTAL = "TOTAL";

enum class SeleccionMensual { PorServicio, DemandaYSolar, Fotovoltaica };

// Service (none: all but lighting) and kind of energy count for PorServicio alone, whose second table, of
// default equipment, is there for final energy.
std::vector<CuadroMensual> CuadrosMensuales(const Edificio& edificio, SeleccionMensual seleccion,
                                            std::optional<ServicioEnergia> servicio = {},
                                            Magnitud magnitud = Magnitud::EnergiaFinal);

// Rows of a grid or file.
using Celdas = std::vector<std::vector<std::string>>;
Celdas CeldasCuadro(const CuadroMensual& cuadro);

std::string TextoMensuales(const std::vector<CuadroMensual>& cuadros);
std::string TextoMensuales(const Edificio& edificio); // all that there is

// ";" after each cell, a line for each row.
std::string TextoCeldas(const Celdas& celdas);
