#pragma once
// A stratified hot-water store, advanced minute by minute. The object keeps what follows from its size and
// from the flows while they last.
#include "calculo/calculo.h"
#include "calculo/envolvente/capas.h"

class DepositoACS {
public:
  DepositoACS() = default;
  DepositoACS(float volumen, float ua, float relacionLD, float calorEspecifico);

  SalidaDepositoACS Avanzar(const EntradaDepositoACS& entrada);

private:
  void PrepararCircuitos(const CaudalesDeposito& circuitos);
  void PrepararConsumo(float caudal);

  double cp = 0, capacidad = 0; // J/kg K of the water; J/K of one layer
  double conduccion = 0;        // W/K between layers
  Capas perdida;                // W/K to the surroundings

  // Of the present flows.
  CaudalesDeposito caudales{.NodoEntrada1 = -1};
  float consumo = 0;
  int pasos = 1; // of a minute
  // Share of the start that is left after a step, and on average in it; K for each W of the sources.
  Capas resto, medio, final, promedio;
  Capas sube, baja;                        // W/K that a layer receives from below and from above
  Capas entrada1, entrada2, recirculacion; // and from outside
  Capas ascenso, salidas; // W/K without the draw: through each lower boundary; out of a layer
  struct Serpentin {
    void Preparar(float area, float caudal, float calor);
    double Salida(double entrada, const Capas& t) const; // of its fluid, C
    float area = -1, caudal = 0, calor = 0;
    double f = 0, e = 0, w = 0; // share that the fluid keeps and gives in a layer; W/K
  } serpentin1, serpentin2;
};
