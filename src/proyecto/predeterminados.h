#pragma once
// Installations that a new building starts with, and that older files leave out.
#include "Edificio/DatosGenerales.h"

void DefectosFotovoltaica(DatosGenerales& d);
void DefectosColectores(DatosGenerales& d);                 // a usual solar collector with its circuit
void DefectosRecuperador(DatosGenerales& d, float consumo); // ventilation without recovery; W of one
void DefectosTratamientoAire(DatosGenerales& d); // what the element "Varios" of the use section holds

// Files of the versions 4.1 and 4.2 hold nothing sensible on ventilation and photovoltaic fields.
void EnmendarInstalaciones4(DatosGenerales& d);
