#pragma once
// Every variant up to date.
//
// For the window: call CalcularTodasVariantes when it opens and before another variant is shown. Nothing runs
// for those whose results stand; the others run side by side. The gauge moves through entorno.

// false: some variant was refused or interrupted, already told. It has no figures and no letters; the others
// have theirs. entorno.CalculoInterrumpido says the same.
bool CalcularTodasVariantes();

// The same for the active one alone.
bool CalcularVarianteActiva();
