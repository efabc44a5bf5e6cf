#pragma once
// What the systems tell of each hour of the year, figure by figure.
#include <string>
#include <string_view>
#include <vector>

class DetalleHorario {
public:
  struct Columna {
    int sistema;              // from 1; 0: the building has it once
    std::string codigo;       // "QACS_CL"
    int decimales;            // that are shown
    std::vector<float> horas; // by hour of the year; NaN: that hour told nothing
    std::string Nombre() const { return (sistema ? std::to_string(sistema) : "") + codigo; }
  };
  // An hour may tell a figure twice: both are kept, the first one counts.
  void Anotar(int hora, int sistema, std::string_view codigo, float valor, int decimales);

  const std::vector<Columna>& Columnas() const { return columnas; } // in the order of the hours
  bool Tiene(std::string_view nombre) const;                        // "1QACS_CL"; from the first hour on
  float Leer(std::string_view nombre, int hora) const;              // as it is shown; 0: not told

private:
  std::vector<Columna> columnas;
  int ultima = 0;            // hour
  std::size_t siguiente = 0; // column, if this hour goes on like the one before
};
