#pragma once
// The official certificate of the active variant, as the regions register it: what its file holds before the
// project itself.
#include "proyecto/imagenes.h"

// Why there can be none; "" when the variant is calculated and may be certified.
std::string ImpedimentoCertificado();

// Adds its sections to the document's root. The results of the last run must stand.
void EscribirCertificadoOficialXML(XMLNode raiz, const DatosProyecto& proyecto);
