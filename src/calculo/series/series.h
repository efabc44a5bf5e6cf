#pragma once
// The hours of a variant's year, variable by variable, each known by its label: "Temp.seca TSE(ºC)".
//
// For the window: make one object for the variant in sight when the page opens or the variant changes, and
// keep it: what was read once is there at once. ArbolVariables() is the tree of variables; charts and tables
// ask LeerSerieHoraria for the labels.
#include "calculo/clima/series_horarias.h"
#include "calculo/resultados/mensuales.h"
#include "calculo/series/variables.h"

struct NodoVariable {
  std::string texto;
  int nivel; // 0 groups; 1 variables, or the equipment of a system; 2 the variables of that system
  const VariableFija* fija = nullptr;    // either this,
  std::string sistema = "", codigo = ""; // or the number of a system and its column, or a heading

  bool EsVariable() const { return fija || !codigo.empty(); }
};

class SeriesHorarias {
public:
  explicit SeriesHorarias(const Edificio& edificio); // after its run
  SeriesHorarias(const SeriesHorarias&) = delete;

  const std::vector<NodoVariable>& ArbolVariables() const { return arbol; }
  const NodoVariable* Buscar(const std::string& rotulo) const;     // null: no variable of this variant
  const SerieHoraria& LeerSerieHoraria(const std::string& rotulo); // zeros for a text that is no variable
  const FuenteSeries& Fuente() const { return fuente; }

  // The whole year: hour of the year, of the day, day, month, then each variable.
  Celdas GenerarTablaNumerica(const std::vector<std::string>& rotulos);

private:
  std::vector<NodoVariable> ConstruirArbolVariables() const;
  SerieHoraria Calcular(const std::string& rotulo) const;
  FuenteSeries fuente;
  const std::vector<NodoVariable> arbol = ConstruirArbolVariables();
  std::map<std::string, SerieHoraria> leidas;
};

// Of an efficiency, by its node: the columns that it divides. Of cold it is the total.
struct Cociente {
  explicit Cociente(const NodoVariable& rendimiento);
  std::string util, consumo;
};

// Parts of a label.
std::string ExtraerUnidad(const std::string& rotulo);      // "(kWh)"
std::string ExtraerNombreCorto(const std::string& rotulo); // column and unit: "1QACS_CL(kWh)"

// A variable chosen for the numeric table carries this mark before its label, and so do headings in a list of
// variables.
bool EsVariableMarcada(const std::string& rotulo);
std::string AlternarMarcaVariable(const std::string& rotulo);
