#pragma once
// A stratified hot-water store, advanced minute by minute. The object keeps what follows from its size and
// from the flows while they last.
#include "calculo.h"

class DepositoACS {
public:
  DepositoACS() = default;
  DepositoACS(float volumen, float ua, float relacionLD, float calorEspecifico);

  SalidaDepositoACS Avanzar(const EntradaDepositoACS& entrada);

private:
  void PrepararCaudales(const EntradaDepositoACS& entrada);

  double cp = 0, capacidad = 0;    // J/kg K of the water; J/K of one layer
  double conduccion = 0;           // W/K between layers
  std::array<double, 5> perdida{}; // W/K to the surroundings
  double perdidaTotal = 0;

  // Of the present flows.
  std::array<float, 13> caudales{-1};
  std::array<double, 5> k{}, resto{}, medio{}; // W/K; share left after a minute, and on average in it
  std::array<double, 4> sube{}, baja{};        // W/K through each boundary, one of them 0
  struct Serpentin {
    double f = 0, e = 0, w = 0; // share that the fluid keeps and gives in a layer; W/K
  } serpentin1, serpentin2;
};
