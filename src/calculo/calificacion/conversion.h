#pragma once
#include <string>

// The electricity of a province's grid.
const char* ElectricidadDe(const std::string& provincia);
