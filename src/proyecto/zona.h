#pragma once
// Place and climate zone of a variant. While nobody chose the zone by hand, it is that of the place.
#include "Edificio/registros.h"

class Edificio;
struct DatosGenerales;

// Stores another place or zone: results go, and another zone brings its default thermal bridges and climate.
void PonerLocalizacion(Edificio& edificio, const Localizacion& nueva);

// Outside free simulation, a building and its variants stand in one place, or their letters couldn't be
// compared.
void Trasladar(const Localizacion& nueva); // the active building, and those that go with it
// Stores the active building's data; what changes of its address, its register or the certifier changes in
// those that go with it.
void AsignarDatosActivo(const DatosGenerales& nuevos);
bool Reunir(Edificio& edificio); // with the others; true: it stood elsewhere

// The zone that province and altitude give; "" where they don't decide: on other climate data than the
// official ones, and at a place that no table has.
std::string ZonaDelLugar(const Edificio& edificio);
bool PonerZonaDelLugar(Edificio& edificio); // false: it has that zone, or there is none
