#pragma once
// Lighting electricity, which follows from the hourly load of the building's use alone.
class calculo;
class Edificio;

float CalcularConsumoIluminacion(calculo& c);      // kWh/m2 and year; fills the lighting tables of a run
float ConsumoIluminacionM2(const calculo& c);      // the same figure after a run, tables untouched
float IndiceEscaparates(const Edificio& edificio); // lighting with the shop windows, W/m2
