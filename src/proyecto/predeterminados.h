#pragma once
// What a building holds before an older file is read into it, and what a file leaves out.
#include "Edificio/Edificio.h"

void DefectosConstruccion(Edificio& edificio);
void DefectosVentilacion(Edificio& edificio);
void DefectosObstaculosRemotos(Edificio& edificio);
void DefectosDatosGenerales(Edificio& edificio);

void DefectosColectores(DatosGenerales& d);                 // a usual solar collector with its circuit
void DefectosRecuperador(DatosGenerales& d, float consumo); // ventilation without recovery; W of one
void DefectosTratamientoAire(DatosGenerales& d); // what the element "Varios" of the use section holds

// Files of the versions 4.1 and 4.2 hold nothing sensible on ventilation and photovoltaic fields.
void EnmendarInstalaciones4(DatosGenerales& d);
