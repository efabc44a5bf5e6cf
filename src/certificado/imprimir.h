#pragma once
// The document itself, as a PDF.
#include "certificado/modelo.h"

class Edificio;
struct DatosProyecto;

// "casa.xml" -> "casa.pdf", "casa_HE.pdf"
std::string FicheroImpreso(const std::string& proyecto, Documento documento);
// Of a building that has been calculated. Returns what went wrong; empty: it is written.
std::string Imprimir(Edificio& edificio, Documento documento, const std::string& tipo,
                     const DatosProyecto& proyecto, const std::string& fichero);
