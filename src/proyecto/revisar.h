#pragma once
#include "proyecto/valores.h"

// Corrects and tells what no field of the program would have taken, wherever the building comes from.
void RevisarEdificio(Edificio& edificio, AvisosLectura& avisos);
