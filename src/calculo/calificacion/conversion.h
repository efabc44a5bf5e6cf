#pragma once
// Final energy into primary energy and CO2, by carrier (COMB_...).
#include <string>

class calculo;

void CargarFactoresConversion(calculo& c);

// kg CO2 and primary kWh from final kWh.
float ConvertirCO2(const calculo& c, const std::string& portador, float energia);
float ConvertirEPTotal(const calculo& c, const std::string& portador, float energia);
float ConvertirEPR(const calculo& c, const std::string& portador, float energia);
float ConvertirEPNoR(const calculo& c, const std::string& portador, float energia);
// clase 0 unchanged, 1 EP total, 2 EP non-renewable, 3 EP renewable, 4 CO2.
float ConvertirEnergia(const calculo& c, const std::string& portador, int clase, float energia);

const char* ElectricidadDe(const std::string& provincia); // of its grid
