#pragma once
// The generator that keeps a hot-water store warm, minute by minute, through an exchanger outside the store
// or a coil inside it. What an hour keeps the same is settled once.
#include "calculo/calculo.h"

class Instalaciones;

class GeneradorDeposito {
public:
  // `hora` gives the outdoor air.
  GeneradorDeposito(const calculo& c, const Instalaciones& equipo, int hora, float calorEspecifico);

  struct Minuto {
    float calor = 0;       // delivered to the store, W
    float consumo = 0;     // fuel or electricity, W
    float apoyo = 0;       // back-up heater, W
    float temperatura = 0; // of the water that reaches the store or its coil
  };
  // nodos: store temperatures 2 to 5. The two flows carry the thermostat's state from minute to minute, kg/s.
  Minuto SimularGeneradorACS(const std::array<float, 4>& nodos, int minuto, float& caudalDeposito,
                             float& caudalGenerador) const;

private:
  enum class Tipo { Ninguno, Caldera, BombaCalor } tipo = Tipo::Ninguno;
  struct Paso {
    double calor, impulsion, temperatura;
  };
  Paso Intercambio(double potencia, double entrada, double minimo, double caudalDeposito) const;
  Minuto Caldera(const Paso& paso) const;

  const Instalaciones& equipo;
  double cp, tope; // J/kg K; highest flow temperature
  bool intercambiador = false, serpentin = false, hibrido = false;
  float apoyo = 0;                      // back-up heater, W
  double potencia = 0, rendimiento = 0; // W
  double humeda = 0;                    // outdoor wet bulb
  float entradaInicial = 60;            // store side of the exchanger in the first minute
};
