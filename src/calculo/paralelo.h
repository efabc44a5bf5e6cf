#pragma once
// Yearly runs side by side, each in a thread of its own.
#include <vector>

class Edificio;

// Brings variants of the project up to date, letters included, with the reference building where they are
// rated by one; the last one stays in its slot. The results are those of one run after another. Messages come
// at the end, equal ones once. false: one was refused; the others have their results.
bool CalcularVariantes(const std::vector<Edificio*>& variantes);
