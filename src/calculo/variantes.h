#pragma once
// Every variant up to date.
//
// For the window: call CalcularTodasVariantes when it opens and before another variant is shown. Nothing runs
// for those whose results stand; the others run side by side. The gauge moves through entorno.

class Edificio;

// false: some variant was refused, already told, and entorno.CalculoInterrumpido is set. It has no figures
// and no letters; the others have theirs.
bool CalcularTodasVariantes();

// The same for one of them alone.
bool CalcularVariante(Edificio& edificio);
