#pragma once
// The monthly tables of a variant, from the record of its last run.
//
// For the window: the choices are the items of its radio groups. CuadrosMensuales gives the grids from top to
// bottom, CeldasCuadro their texts with the header row; TextoMensuales is what the export writes.
#include <array>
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

// servicio: 0 all but lighting, 1 heating, 2 cooling, 3 ventilation, 4 hot water, 5 lighting.
// clase: 0 final energy, 1 to 3 primary energy (total, non-renewable, renewable), 4 kg CO2.
// Both count for PorServicio alone, whose second table, of default equipment, is there for final energy.
std::vector<CuadroMensual> CuadrosMensuales(const Edificio& edificio, SeleccionMensual seleccion,
                                            int servicio = 0, int clase = 0);

// Rows of a grid or file.
using Celdas = std::vector<std::vector<std::string>>;
Celdas CeldasCuadro(const CuadroMensual& cuadro);

std::string TextoMensuales(const Edificio& edificio, SeleccionMensual seleccion, int servicio, int clase);
std::string TextoMensuales(const Edificio& edificio); // all that there is

// ";" after each cell, a line for each row.
std::string TextoCeldas(const Celdas& celdas);
