#pragma once
// Final energy into primary energy and CO2, by carrier (COMB_...).
#include <string>

class calculo;
enum class Magnitud;

void CargarFactoresConversion(calculo& c);

// kg CO2 and primary kWh from final kWh.
float ConvertirCO2(const calculo& c, const std::string& portador, float energia);
float ConvertirEPTotal(const calculo& c, const std::string& portador, float energia);
float ConvertirEPR(const calculo& c, const std::string& portador, float energia);
float ConvertirEPNoR(const calculo& c, const std::string& portador, float energia);
float ConvertirEnergia(const calculo& c, const std::string& portador, Magnitud en, float energia);

const char* ElectricidadDe(const std::string& provincia); // of its grid
