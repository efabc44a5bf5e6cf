#pragma once
// What every run reads from the reference databases.
class calculo;

void CargarDatosHorarios(calculo& c);  // months of the climate; limits, factors, default equipment, scales
void CargarValoresDefecto(calculo& c); // default equipment
bool CargarCapitales(calculo& c);      // mains water and January weather; false: unknown province
