#pragma once
// What the photovoltaic arrays of a building give in the climate year that its calculation has read.
#include "calculo/BaseCalculo.h"

class calculo;
class Edificio;

float ProduccionFVHora(calculo& c, int hora); // kWh; also writes the series of zone 0

struct RendimientoFV {
  TablaMensual energia{};     // kWh
  float perdidaTemperatura{}; // %, mean of the year's hours
};
RendimientoFV ProduccionFVAnual(const Edificio& edificio); // of all panels; without climate: nothing
float AreaPaneles(float potenciaPico);                     // m2 of so many kWp
