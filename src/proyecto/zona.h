#pragma once
// Place and climate zone of a variant. While nobody chose the zone by hand, it is that of the place.
#include "Edificio/registros.h"

class Edificio;
struct DatosGenerales;

// Stores another place or zone: results go, and another zone brings its default thermal bridges and climate.
void PonerLocalizacion(Edificio& edificio, const Localizacion& nueva);

// Of the active building. Its variants, told by their place, address and land register, follow; another
// building of the project doesn't.
void Trasladar(const Localizacion& nueva);
void AsignarDatosActivo(const DatosGenerales& nuevos);

// The zone that province and altitude give. false: it has that one, or they don't decide: chosen by hand, on
// other climate data than the official ones, and at a place that no table has.
bool PonerZonaDelLugar(Edificio& edificio);
