#pragma once
// The official certificate of a variant, as the regions register it: what its file holds before the
// project itself.
#include "proyecto/imagenes.h"

class Edificio;

// Adds its sections to the document's root. The results of the last run must stand, and the gate let it
// through.
void EscribirCertificadoOficialXML(XMLNode raiz, const Edificio& edificio, const DatosProyecto& proyecto);
