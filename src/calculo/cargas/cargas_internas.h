#pragma once
// The hours of use: people, lights, equipment, set points, air and hot water.
class calculo;
struct DatosGenerales;

void CargarCargasResidencial(calculo& c); // of the residential standard; before the building's own
void GenerarCargasInternas(calculo& c);
// Air handling units with a CO2 probe follow the people, not the row of the ventilation.
bool VentilaSegunOcupacion(const DatosGenerales& datos);
