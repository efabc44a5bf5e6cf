#pragma once
// What the building code allows in a climate zone: demand and primary energy.
class calculo;

void CalcularLimites(calculo& c);
