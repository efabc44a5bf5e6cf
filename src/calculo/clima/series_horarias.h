#pragma once
// The hourly input of a run: one table of its columns, and how heat spreads over the following hours.
#include "calculo/calculo.h"

#include <span>

class XMLNode;

struct ColumnaHoraria {
  const char* nombre;
  SerieHoraria calculo::*serie;
  bool redondeada = false; // the simulation takes the figure with these decimals
  double inmediata = 1;    // part that acts in its hour; the rest is radiant and acts later
  int decimales = 2;
};

extern const std::span<const ColumnaHoraria> COLUMNAS_HORARIAS; // in the order of the file

// Each hour becomes the weighted sum of itself and the hours before it; the year closes on itself.
SerieHoraria Repartir(const SerieHoraria& serie, std::span<const double> pesos);
// The same with the weights of the radiant heat in a room.
SerieHoraria RepartirRadiante(const SerieHoraria& serie, double inmediata);

// The figures as they are shown.
void RedondearSerie(SerieHoraria& serie, int decimales = 2);

// Figures of a database. What is no number counts as 0.
class LectorCifras {
public:
  explicit LectorCifras(std::string fichero) : fichero(std::move(fichero)) {}
  float Leer(const XMLNode& nodo, const std::string& atributo);
  void Avisar(const char* consecuencia) const; // once for all; nothing without faults
  bool Limpio() const { return malas == 0; }

private:
  std::string fichero;
  int malas = 0;
};
