#pragma once
// Lighting electricity, which follows from the hourly load of the building's use alone.
class calculo;

float CalcularConsumoIluminacion(calculo& c); // kWh/m2 and year; fills the lighting tables of a run
float ConsumoIluminacionM2(const calculo& c); // the same figure after a run, tables untouched
