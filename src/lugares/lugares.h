#pragma once
// Provinces and towns of the reference databases, and the climate that follows from them.
// Names are spelt as the databases spell them; an unknown one gives an empty answer.
#include "Edificio/registros.h"
#include <string>
#include <vector>

struct Municipio {
  std::string nombre;
  std::string cota, latitud; // m and degrees, as the table writes them
  std::string zonaRadiacion; // "I" to "V"
};

std::vector<std::string> Provincias();
std::string CapitalDeProvincia(const std::string& provincia);
std::string ComunidadDeProvincia(const std::string& provincia); // autonomous community
std::vector<std::string> MunicipiosDe(const std::string& provincia);
// Also by a spelling of older versions that no list offers any more.
const Municipio* BuscarMunicipio(const std::string& provincia, const std::string& nombre);

// By the zoning table of the building code; "" for a province without one.
std::string ZonaClimaticaPorAltitud(const std::string& provincia, int altitud);

enum class Cota { Tabla, Guardada };
enum class Zona { Calculada, Manual }; // Manual: the certifier chose it, it stays
// Altitude, latitude and zones of a place. Null, and nothing changes, for a town that no table has.
const Municipio* ActualizarZonaClimatica(Localizacion& lugar, const std::string& provincia,
                                         const std::string& municipio, Cota cota,
                                         Zona zona = Zona::Calculada);

// Total pressure at an altitude, Pa: the formula of the title tab.
float PresionPorAltitud(float altitud);
