#pragma once
// Regional building-evaluation reports: XML documents with the root "expediente", read as new buildings.
#include "proyecto/valores.h"
#include <memory>

struct InformeIEE {
  std::unique_ptr<Edificio> edificio; // complete but for its calculation; FechaCreacion is the inspection's
  AvisosLectura avisos; // what did not fit or needs a look, to show once the building is in the project
};
// Changes nothing in the project. Throws ErrorXML for a file that is no report.
InformeIEE LeerInformeIEE(const std::string& ruta);

// The database's names of the places that a report writes in capitals. Both take the report's province.
// Six towns come with character references ("Cortes de Pall&#225;s").
std::string NombreProvinciaIEE(const std::string& provincia);
std::string NombreMunicipioIEE(const std::string& provincia, const std::string& municipio);
