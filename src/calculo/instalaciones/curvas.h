#pragma once
// Default performance curves of the equipment.
#include "Edificio/Instalaciones.h"

// Maker "Defecto", no model, and the curves of the kind and boiler technology that the record holds.
void AsignarCurvasDefecto(Instalaciones& equipo);
