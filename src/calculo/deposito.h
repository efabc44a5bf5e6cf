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
  static void Mezclar(std::array<double, 5>& capas);

  double cp = 0, capacidad = 0;    // J/kg K of the water; J/K of one layer
  double conduccion = 0;           // W/K between layers
  std::array<double, 5> perdida{}; // W/K to the surroundings
  double perdidaTotal = 0;

  // Of the present flows.
  CaudalesDeposito caudales{.CaudalConsumo = -1};
  // Share of the start that is left after a minute, and on average in it; K for each W of the sources.
  std::array<double, 5> resto{}, medio{}, final{}, promedio{};
  std::array<double, 4> arriba{}, abajo{}; // W/K through each boundary, from below and from above
  struct Serpentin {
    void Preparar(float area, float caudal, float calor);
    float area = -1, caudal = 0, calor = 0;
    double f = 0, e = 0, w = 0; // share that the fluid keeps and gives in a layer; W/K
  } serpentin1, serpentin2;
};
