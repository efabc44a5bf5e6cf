#pragma once
// What the building code allows in a climate zone: demand and primary energy.
class calculo;
struct DatosGenerales;

void CalcularLimites(calculo& c);
bool ComoNuevo(const DatosGenerales& datos); // an extension is held to what a new building must meet
