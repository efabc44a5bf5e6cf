#pragma once
// What a certificate or report says of a building: its data and its last run, as finished text.
// Pictures are data URIs, so that the document is one file.
#include "certificado/modelo.h"

class Edificio;
struct DatosProyecto;

// The values of the template and of its improvement pages. `tipo` is printed as the kind of certificate.
// Checks the envelope of the building anew; throws ErrorXML when a database for that is damaged.
void RellenarVariablesCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, Edificio& edificio,
                                  const std::string& tipo, const DatosProyecto& proyecto);

// The rows of its tables, and the values that belong to them.
void RellenarSeccionesCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& edificio,
                                  Documento documento);
