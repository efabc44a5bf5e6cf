#pragma once
// The end of a run. From the tables that the systems filled month by month to final and primary energy and
// emissions of each service, with the photovoltaic production shared among the electricity uses.
#include "calculo/BaseCalculo.h"

class calculo;

// COMB_... of the default equipment of heating, cooling or hot water.
const char* PortadorDefecto(ServicioEnergia servicio, bool terciario);
void TotalizarServicios(calculo& c);
float AporteSolar(const BaseCalculo& c, int mes); // of the collectors to hot water, kWh
// Brings the heat captured by the solar collectors into agreement with what hot water took and lost; gives
// the factor.
float CierreBalance(calculo& c);
