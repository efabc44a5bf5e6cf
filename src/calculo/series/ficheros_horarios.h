#pragma once
// The hours of a variant's last run as files, for whoever looks at them outside the program, which reads
// none.
#include <functional>
#include <vector>

class Edificio;

// "database/Prueba*.xml", climate and loads, and "PruebaBis*.xml", the systems, with R1 to R5 or Referencia
// for *. Variants without results keep theirs. Nobody is told that a folder can't be written.
void GuardarFicherosHorarios(const std::vector<const Edificio*>& variantes);

// Takes the writing, which touches neither buildings nor windows, and gets no other before it has ended. At
// once, until the program puts something here that doesn't make the user wait.
extern std::function<void(std::function<void()>)> EscribirAparte;
