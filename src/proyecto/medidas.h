#pragma once
// The predefined improvement measures, 1 to 286.
#include <string>

class Edificio;

// What the measure does, as certificates print it; "" for a number without measure.
std::string DescripcionMedidaMejora(int medida);

void ReiniciarEstudioModificaciones(Edificio& edificio); // none is chosen
