#pragma once
// Loads of a space in one hour, element by element, and the heat balance that follows: the temperature it
// would reach by itself, what holds it at the set point, and how the demand splits among its causes.
#include "calculo/cargas/aire_exterior.h"
#include "calculo/envolvente/elementos.h"

void CalcularCargasOpacosHora(const calculo& c, const EntradasRecinto& recinto, int hora);
void CalcularCargasHuecosHora(calculo& c, EntradasRecinto& recinto, int hora);
void DesglosarDemandaHora(const calculo& c, EntradasRecinto& recinto, int hora, const AireHora& aire);
// The balance alone, after the temperatures of the hours before. `noCubierta` is what the systems of the hour
// left, W, heating negative: then the temperature drifts, and the demand stands.
void EquilibrarHora(const calculo& c, EntradasRecinto& recinto, int hora, const AireHora& aire,
                    float noCubierta = 0);

// Ground heat flow into the space, W.
float FlujoTerrenoMuro(const CoeficientesTerreno& h, const DatosClimaticos& clima, int hora);
inline float FlujoTerrenoSuelo(const CoeficientesTerreno& h, const DatosClimaticos& clima, int hora) {
  return FlujoTerrenoMuro(h, clima, hora);
}
float FactorTemperaturaSueloTerreno(const Recinto& z, int hora);
inline float FactorTemperaturaSueloExterior(const Recinto& z, int hora) {
  return FactorTemperaturaSueloTerreno(z, hora);
}
