#pragma once
// Outdoor air of one hour: how much enters by fans and leaks, and the conductances that the heat balance
// takes.
#include "calculo/cargas/recuperador.h"

struct AireHora {
  float infiltracion = 0, ventilacion = 0, capacidad = 0; // W/K
  EficaciaRecuperador recuperador;
};
// freecooling: MODO_CON_FREE or MODO_SIN_FREE. cargaLocal = cooling - heating demand, W.
AireHora CalcularVentilacionHora(calculo& c, int hora, const std::string& freecooling, float cargaLocal);

struct CaudalesAire {
  float ventilacion = 0, infiltracion = 0; // m3/h
};
CaudalesAire ControlarAireExterior(calculo& c, int hora, const std::string& freecooling, float cargaLocal,
                                   float densidad); // kg/m3

// Outdoor air that enters under a fixed wind when the fans draw air out of a leaky building, m3/h. n: their
// air changes, V: m3, Cw and Cb: leaks of windows and shutter boxes, m3/h.
float CalcularInfiltracionTeorica(const DatosGenerales& general, float n, float V, float Cw, float Cb);
