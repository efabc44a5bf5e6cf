#pragma once
// What the ventilation's heat recovery gives back.
#include <string>

class calculo;
struct DatosGenerales;

struct EficaciaRecuperador {
  float sensible = 0, latente = 0; // %
};
// freecooling: MODO_CON_FREE or MODO_SIN_FREE.
EficaciaRecuperador CalcularRecuperadorCalor(const calculo& c, int hora, const std::string& freecooling);
float CalcularEficaciaRecuperador(const DatosGenerales& g, float EficienciaNominal, float RelacionMasas,
                                  float PorcentajeCaudal); // %

bool EsPrimaria(const DatosGenerales& g); // an air-handling unit for the fresh air alone
bool ConUTA(const DatosGenerales& g);     // for that or for all the air; only tertiary buildings have one
