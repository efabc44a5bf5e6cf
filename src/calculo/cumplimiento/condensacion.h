#pragma once
// Steps of the envelope check: water on cold surfaces and between layers.
struct ComprobacionHE1;
class Edificio;

// Returns the least fRsi that the climate and the hygrometry class ask for.
float ComprobarCondensacionCerramientos(ComprobacionHE1& r, const Edificio& e);
void ComprobarCondensacionPuentes(ComprobacionHE1& r, const Edificio& e);
