#pragma once
// The hours of use: people, lights, equipment, set points, air and hot water.
class calculo;

void CargarCargasResidencial(calculo& c); // of the residential standard; before the building's own
void GenerarCargasInternas(calculo& c);
