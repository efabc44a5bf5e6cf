#pragma once
// What keeps a building from being rated: data that no building has, or that the calculation doesn't know.
// Each function gives the text to show, "" where there is nothing against it.
#include <string>

class calculo;
class Edificio;

std::string ImpedimentoDatos(const Edificio& edificio);
std::string ImpedimentoBases(const calculo& c);      // what the reference databases gave for this building
std::string ImpedimentoResultados(const calculo& c); // after the year
