#pragma once
// Saving the open project: all its variants in one XML file. The caller asks for the name and whether an
// existing file is replaced.
#include "proyecto/imagenes.h"
#include <functional>

// Writes the official certificate under the document's root. With it the file is one for the administration.
using EscritorCertificado = std::function<void(XMLNode raiz)>;

// The file that is written when a person chooses a name.
std::string FicheroAGuardar(const std::string& elegido, bool certificado = false);

// false: not written, already told; a file of that name is as it was.
bool EscribirDocumentoXML(const std::string& fichero, const DatosProyecto& proyecto,
                          const EscritorCertificado& certificado = {});

// The document's root, "DatosEnergeticosDelEdificio".
XMLNode EscribirRaizProyecto(const DatosProyecto& proyecto, const EscritorCertificado& certificado = {});
