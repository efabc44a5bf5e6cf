#pragma once
// The document itself, in HTML and as a PDF.
#include "certificado/modelo.h"

class Edificio;
struct DatosProyecto;

// "casa.xml" -> "casa.html", "casa_HE.html"
std::string FicheroImpreso(const std::string& proyecto, Documento documento);
std::string PDFDe(const std::string& html); // beside it
// Of a building that has been calculated, into both files. Returns what went wrong; empty: they are written.
std::string Imprimir(Edificio& edificio, Documento documento, const std::string& tipo,
                     const DatosProyecto& proyecto, const std::string& fichero);
