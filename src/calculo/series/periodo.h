#pragma once
// The part of the year that an hourly chart shows, and what its title tells of it.
//
// For the window: three sets of selectors, one object each, filled with the chosen items.
#include <string>
#include <vector>

class SeriesHorarias;

struct PeriodoElegido {
  enum Clase { Anual, Mensual, Semanal, Diario };
  int clase = Anual, mes = 0, semana = 0, dia = 0; // items, from 0

  // Hours of the year, both shown.
  int Desde() const;
  int Hasta() const;
  bool EsDiaValido() const; // there is no 30 February
  std::string Texto() const;
};

std::vector<std::string> NombresSemanas(); // "1 enero al 7 enero"; the last day of the year is in none

// Greatest and least value with their hours, and the sum, mean or ratio that the variable is about.
std::string TituloSerie(SeriesHorarias& series, const std::string& rotulo, const PeriodoElegido& periodo);

// "14h   3/7" for an hour of the year; "" beyond it.
std::string TextoInstante(float horaAnyo);
