#pragma once
// Place and climate zone of a variant. While nobody chose the zone by hand, it is that of the place.
#include "Edificio/registros.h"
#include <memory>
#include <span>

class Edificio;
struct DatosGenerales;

// Stores another place or zone: results go, and another zone brings its default thermal bridges and climate.
void PonerLocalizacion(Edificio& edificio, const Localizacion& nueva);

// Outside free simulation, a building and its variants stand in one place, or their letters couldn't be
// compared.
void Trasladar(const Localizacion& nueva); // the active building, and those that go with it
// Stores the active building's data. What is corrected of its address, its register or the certifier is so in
// its variants as well, but not in another building of the project.
void AsignarDatosActivo(const DatosGenerales& nuevos);
bool Reunir(Edificio& edificio); // with the others; true: it stood elsewhere
// Back from a simulation, it takes what was corrected meanwhile in the variants of its building.
void PonerAlDia(Edificio& edificio);
// Buildings that join the project are others than those that it has, unless the land register says the same.
void Numerar(std::span<const std::unique_ptr<Edificio>> nuevos);

// The zone that province and altitude give; "" where they don't decide: chosen by hand, on other climate data
// than the official ones, and at a place that no table has.
std::string ZonaDelLugar(const Edificio& edificio);
bool PonerZonaDelLugar(Edificio& edificio); // false: it has that zone, or there is none
