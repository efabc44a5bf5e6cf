#pragma once
// The batch run: the projects listed in bateria.txt of the current folder are calculated one after the other,
// without a person or a display, and their main indicators go to one report.
#include "proyecto/imagenes.h"

// Works on entorno.GestorEdificios; the last project that opens stays there. false: a project was not
// calculated or the report not written, already told.
bool CalcularBateria(DatosProyecto& proyecto);

// The run as a program of its own. Its exit code: 0 only when all was calculated.
int EjecutarBateria();
