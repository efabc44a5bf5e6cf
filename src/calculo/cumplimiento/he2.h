#pragma once
// What the installations make of the demand, month by month: the charts of section HE2, and the conversion
// factors behind them.
#include "calculo/resultados/mensuales.h"

class Edificio;

struct GraficaServicios {
  std::string titulo, subtitulo, eje;
  std::array<std::array<float, 12>, 3> meses{}; // heating, cooling, hot water
};

// Heating demand is negative.
GraficaServicios ResultadosHE2(const Edificio& edificio, Magnitud magnitud);
// Demand for each unit of final or of total primary energy, %; 0 where none is used.
GraficaServicios EficienciasHE2(const Edificio& edificio, bool primaria);
Celdas FactoresPaso(const BaseCalculo& c);
