#pragma once
// Yearly runs side by side, each in a thread of its own.
#include <vector>

class Edificio;

// Brings variants of the project up to date as CalcularVariante does one after another, with equal results:
// each calculation keeps its element map in Elementos, and the active variant stays. Messages come at the
// end, equal ones once. false: one was refused; the others have their results.
bool CalcularVariantes(const std::vector<Edificio*>& variantes);
