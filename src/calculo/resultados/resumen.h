#pragma once
// The first page of results: the letters of a variant, each on its scale, and whether a certificate may be
// made of this run.
#include "plataforma/color.h"
#include <array>
#include <string>

class Edificio;

struct EscalaLetra {
  bool visible = false;
  std::array<std::string, 7> limites; // texts of the classes A to G; "": a new building ends at E
  std::string texto;                  // letter and value; the value alone where it may not be rated
  int clase = 0;                      // 0 A to 6 G: the row where the letter stands; without one below all
  TColor color = clWhite;
};

struct ResumenResultados {
  EscalaLetra demandaCalefaccion, demandaRefrigeracion;            // kWh/m2 and year
  EscalaLetra calefaccion, refrigeracion, acs, iluminacion, total; // CO2 or non-renewable energy
  std::string demandaACS, demandaIluminacion, demandaVentilacion;  // values without a letter
  std::string ventilacion;
  std::string sinRefrigeracion; // why cooling isn't rated, "" when it is
};
ResumenResultados ResumirResultados(const Edificio& edificio, bool energiaPrimaria);

// Why there is no letter, or how many hours lie off the set point.
struct ValidezCalculo {
  bool valida;
  std::string texto;
};
ValidezCalculo ComprobarValidez(const Edificio& edificio);
