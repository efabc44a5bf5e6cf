#pragma once
// How much hot water a building asks for.
#include <string>

class calculo;
class Edificio;
class Instalaciones;
struct DatosGenerales;
struct Ventilacion;

float PersonasPorVivienda(int dormitorios);
// "Total": all dwellings; "TipoA" to "TipoF": one dwelling of the type.
float PersonasPorTipo(const Ventilacion& viviendas, const std::string& tipo);
float FactorCentralizacion(const Ventilacion& viviendas);
float LitrosPersona(const std::string& criterio);         // a day, of a tertiary use; "Otros": nobody says
float DemandaDiariaACS(const Edificio& edificio);         // l/day at 60 C
float DemandaIndividualACS(const Ventilacion& viviendas); // the same, of dwellings that each heat their own
float EnergiaAnualACS(const Edificio& edificio);          // kWh/year
float TemperaturaAcumulacion(const Edificio& edificio);   // 60 or 70: the least renewable share, %

// Units that a record stands for. A flat has one, however many heaters its record counts.
int InstalacionesACS(const DatosGenerales& datos, const Instalaciones& equipo);
int NumeroEquiposACS(const Edificio& edificio); // of all systems that heat water
// Of the building's draw, what one unit serves: in a block by the persons of its dwelling, elsewhere alike.
double FraccionACS(const Edificio& edificio, const Instalaciones& equipo);

double ConsumoACSHora(const calculo& c, int hora); // draw stated at 60 C, l/s
// The same at the temperature of use; `red`: mains water.
inline double CaudalDeUso(double a60, double red, double uso) {
  return uso > red ? a60 * (60 - red) / (uso - red) : a60;
}
