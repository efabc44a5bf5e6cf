#pragma once
// How much hot water a building asks for.
#include <string>

class Edificio;
struct Ventilacion;

float PersonasPorVivienda(int dormitorios);
// "Total": all dwellings; "TipoA" to "TipoF": one dwelling of the type.
float PersonasPorTipo(const Ventilacion& viviendas, const std::string& tipo);
float FactorCentralizacion(const Ventilacion& viviendas);
float DemandaDiariaACS(const Edificio& edificio);       // l/day at 60 C
bool FaltaACS(const Edificio& edificio);                // dwellings that are rated draw at least that
float TemperaturaAcumulacion(const Edificio& edificio); // 60 or 70
