#pragma once
// One hour of a hot-water installation.
#include "calculo/instalaciones/equipo_hora.h"

class calculo;

struct ResultadoACS {
  float noServida = 0, generador = 0, apoyo = 0, consumo = 0, retorno = 0; // kWh
  float deposito = 0, depositoSolar = 0;                                   // J, negative = loss
  float tuberiaSolar = 0;                                                  // W x minutes
  float radiacion = 0;                                                     // Wh
  float solar = 0;                                                         // kJ
  float bombaGenerador = 0;                                                // W, mean of the hour
};
ResultadoACS SimularACSHora(calculo& c, const EquipoHora& equipo);
