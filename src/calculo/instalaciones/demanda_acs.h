#pragma once
// How much hot water a building asks for.
#include <string>

class calculo;
class Edificio;
struct Ventilacion;

float PersonasPorVivienda(int dormitorios);
// "Total": all dwellings; "TipoA" to "TipoF": one dwelling of the type.
float PersonasPorTipo(const Ventilacion& viviendas, const std::string& tipo);
float FactorCentralizacion(const Ventilacion& viviendas);
float LitrosPersona(const std::string& criterio);       // a day, of a tertiary use; "Otros": nobody says
float DemandaDiariaACS(const Edificio& edificio);       // l/day at 60 C
float EnergiaAnualACS(const Edificio& edificio);        // kWh/year
float TemperaturaAcumulacion(const Edificio& edificio); // 60 or 70

double ConsumoACSHora(const calculo& c, int hora); // draw stated at 60 C, l/s
// The same at the temperature of use; `red`: mains water.
inline double CaudalDeUso(double a60, double red, double uso) {
  return uso > red ? a60 * (60 - red) / (uso - red) : a60;
}
