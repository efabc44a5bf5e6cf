#pragma once
// A stratified hot-water store of five layers, the first on top, advanced minute by minute. The object keeps
// what follows from its size and from the flows while they last.
#include <array>

// kg/s; m2. What enters by 1 or 2 leaves at the bottom, what is recirculated on top.
struct CaudalesDeposito {
  float CaudalConsumo = 0, CaudalRecirculacion = 0, CaudalEntrada1 = 0, CaudalEntrada2 = 0;
  float CaudalSerpentin1 = 0, CaudalSerpentin2 = 0, AreaSerpentin1 = 0, AreaSerpentin2 = 0;
  int NodoRecirculacion = 0, NodoEntrada1 = 0, NodoEntrada2 = 0;

  bool operator==(const CaudalesDeposito&) const = default;
};

struct EntradaDepositoACS : CaudalesDeposito { // C; W
  float TemperaturaAmbiente = 0, TemperaturaAguaFria = 0, TemperaturaRecirculacion = 0;
  float TemperaturaEntrada1 = 0, TemperaturaEntrada2 = 0; // of the coils as well
  float PotenciaResistencia = 0;
  int NodoResistencia = 0;
  std::array<float, 5> TD{};
};

struct SalidaDepositoACS { // C at the end of the minute; J, positive when heat enters the store
  std::array<float, 5> TD{};
  float TSalidaSerpentin2 = 0;
  float EnergiaEntrada1 = 0, EnergiaEntrada2 = 0, EnergiaConsumo = 0, EnergiaRecirculacion = 0;
  float EnergiaSerpentin1 = 0, EnergiaSerpentin2 = 0, EnergiaAmbiente = 0, EnergiaResistencia = 0;
};

class DepositoACS {
public:
  DepositoACS() = default;
  DepositoACS(float volumen, float ua, float relacionLD, float calorEspecifico);

  SalidaDepositoACS SimularDepositoACS(const EntradaDepositoACS& entrada);

private:
  using Capas = std::array<double, 5>;
  void Preparar(const CaudalesDeposito& caudales);

  double cp = 0, capacidad = 0; // J/kg K of the water; J/K of one layer
  double conduccion = 0;        // W/K between layers
  Capas perdida{};              // W/K to the surroundings

  // Of the present flows.
  CaudalesDeposito caudales{.NodoEntrada1 = -1};
  Capas sube{}, baja{}; // W/K that a layer receives from below and from above
  // Share of the start that is left after a minute, and on average in it; K for each W of the sources.
  Capas resto{}, medio{}, final{}, promedio{};
  struct Serpentin {
    Serpentin() = default;
    Serpentin(double area, double w);
    void Calentar(Capas& fuentes, double entrada, const Capas& t) const;
    double Salida(double entrada, const Capas& t) const; // of its fluid, C
    double w = 0, f = 0, e = 1; // W/K; share that the fluid keeps and gives in a layer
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
