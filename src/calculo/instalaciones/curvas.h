#pragma once
// Default performance curves of the equipment.
#include "Edificio/Instalaciones.h"

// Maker "Defecto", no model, and the curves of the kind and boiler technology that the record holds.
void AsignarCurvasDefecto(Instalaciones& equipo);
// Usual efficiency at full load, on the lower calorific value.
float RendimientoCaldera(const std::string& tecnologia);
