#pragma once
// Place and climate zone of a variant. While nobody chose the zone by hand, it is that of the place.
#include "Edificio/registros.h"
#include <string>

class Edificio;
struct DatosGenerales;

// Stores another place or zone: results go, and another zone brings its default thermal bridges and climate.
void PonerLocalizacion(Edificio& edificio, const Localizacion& nueva);

// Of the active building. Its variants, told by their place, address and land register, follow; another
// building of the project doesn't.
void Trasladar(const Localizacion& nueva);
void AsignarDatosActivo(const DatosGenerales& nuevos);

// The zone that province and altitude give; "" where they don't decide: chosen by hand, on other climate data
// than the official ones, and at a place that no table has.
std::string ZonaDelLugar(const Edificio& edificio);
bool PonerZonaDelLugar(Edificio& edificio); // false: it has that zone, or there is none
