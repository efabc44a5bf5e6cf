#pragma once
// The hours of a variant's year, variable by variable, each known by its label: "Temp.seca TSE(ºC)".
//
// For the window: make one object for the variant in sight when the page opens or the variant changes, and
// keep it: what was read once is there at once. ConstruirArbolVariables() is the tree of variables; charts
// and tables ask LeerSerieHoraria for the labels.
#include "calculo/clima/series_horarias.h"
#include "calculo/resultados/mensuales.h"
#include "calculo/series/variables.h"

struct NodoVariable {
  std::string texto;
  int nivel;     // 0 groups; 1 variables, or the equipment of a system; 2 the variables of that system
  bool variable; // can be read
};

class SeriesHorarias {
public:
  explicit SeriesHorarias(const Edificio& edificio); // after its run
  SeriesHorarias(const SeriesHorarias&) = delete;

  std::vector<NodoVariable> ConstruirArbolVariables() const;
  const SerieHoraria& LeerSerieHoraria(const std::string& rotulo); // zeros for a text that is no variable
  const FuenteSeries& Fuente() const { return fuente; }

  // The whole year: hour of the year, of the day, day, month, then each variable.
  Celdas GenerarTablaNumerica(const std::vector<std::string>& rotulos);

private:
  SerieHoraria Calcular(const std::string& rotulo) const;
  FuenteSeries fuente;
  std::map<std::string, SerieHoraria> leidas;
};

// Parts of a label. Of a system's variable the column is the number of the system and the code: "1QACS_CL".
std::string ExtraerNombreAtributo(const std::string& rotulo);
std::string ExtraerUnidad(const std::string& rotulo);          // "(kWh)"
std::string ExtraerNombreCorto(const std::string& rotulo);     // column and unit
std::string ExtraerCodigoVariable(const std::string& columna); // "QACS_CL"; "" without a number before it

// A variable chosen for the numeric table carries this mark before its label, and so do headings in a list of
// variables.
bool EsVariableMarcada(const std::string& rotulo);
std::string AlternarMarcaVariable(const std::string& rotulo);
