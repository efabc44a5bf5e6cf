#pragma once
// A stratified hot-water store, advanced minute by minute. The object keeps what follows from its size and
// from the flows while they last.
#include "calculo/instalaciones/capas_deposito.h"
#include <array>

// One minute of a stratified store of five nodes. Temperatures C, flows l/s as their callers give them.
struct CaudalesDeposito {
  float CaudalRecirculacion = 0, CaudalEntrada1 = 0, CaudalEntrada2 = 0;
  float CaudalSerpentin1 = 0, CaudalSerpentin2 = 0, AreaSerpentin1 = 0, AreaSerpentin2 = 0;
  float CalorEspecificoSerpentin1 = 0, CalorEspecificoSerpentin2 = 0;
  int NodoRecirculacion = 0, NodoEntrada1 = 0, NodoEntrada2 = 0;

  bool operator==(const CaudalesDeposito&) const = default;
};

struct EntradaDepositoACS : CaudalesDeposito {
  float Volumen = 0, UA = 0, TemperaturaAmbiente = 0, CalorEspecificoAgua = 0, RelacionLD = 0;
  float PotenciaResistencia = 0;
  int NodoResistencia = 0;
  float CaudalConsumo = 0;
  float TemperaturaAguaFria = 0, TemperaturaRecirculacion = 0, TemperaturaEntrada1 = 0,
        TemperaturaEntrada2 = 0;
  float CalorEntrada1 =
      0; // W that inflow 1 gets on its way from the bottom; then it has no temperature given
  std::array<float, 5> TD{}; // TD1 to TD5
};

struct SalidaDepositoACS {
  std::array<float, 5> TD{}; // at the end of the minute
  float TSalidaSerpentin1 = 0, TSalidaSerpentin2 = 0;
  float EnergiaEntrada1 = 0, EnergiaEntrada2 = 0, EnergiaConsumo = 0, EnergiaRecirculacion = 0;
  float EnergiaSerpentin1 = 0, EnergiaSerpentin2 = 0, EnergiaAmbiente = 0, EnergiaResistencia = 0;
};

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

// One side: flow, J/kg K and the temperature that comes in, C.
struct LadoIntercambiador {
  float caudal, calorEspecifico, entrada;
};
struct SalidasIntercambiador {
  float lado1, lado2; // C
};
SalidasIntercambiador CalcularIntercambiador(const LadoIntercambiador& a, const LadoIntercambiador& b,
                                             float eficacia);
