// The certifier's data, typed once and kept for every project.
#include "proyecto/certificador.h"
#include "lugares/lugares.h"
#include "plataforma/xml.h"
#include "Uform1.h"
#include <algorithm>

// True when none of the eleven texts is empty; a single space counts as filled. The autonomous
// community is not among them, since it is derived from the province.
bool TForm1::CertificadorCompleto() {
  const std::string* textos[] = {
      &ECertificadorNombre.Text(),    &ECertificadorNIF.Text(),       &ECertificadorEmpresa.Text(),
      &ECIFCertificador.Text(),       &ECertificadorDireccion.Text(), &ECertificadorProvincia.Text(),
      &ECertificadorLocalidad.Text(), &ECertificadorCP.Text(),        &ECertificadoremail.Text(),
      &CBTitulacion.Text(),           &ECertificadorMovil.Text()};
  return std::ranges::none_of(textos, [](const std::string* t) { return t->empty(); });
}

void TForm1::SpeedButton1Click(TObject*) {
  if (!CertificadorCompleto()) {
    servicios().Mensaje("No se almacena por existir algún campo en blanco", "Atención.");
    return;
  }
  // The file is written from the general data of the variant, not from the fields, so the tab must
  // be stored first.
  GuardarPestanaTitulo();
  if (const auto error = EscribirCertificador(EdificioActivo()->ObtenerDatosGenerales()))
    servicios().Mensaje("No se han podido almacenar los datos: " + MotivoFichero(error), "Atención.");
}

void TForm1::SpeedButton2Click(TObject*) {
  // RecuperarCertificador reloads the whole tab from the variant; edits not stored by then would
  // be lost.
  GuardarPestanaTitulo();
  RecuperarCertificador();
}

void TForm1::RecuperarCertificador() {
  // Reading fills a copy. If it throws halfway, the variant keeps its old data, and the tab is
  // reloaded from those.
  DatosGenerales datos = EdificioActivo()->ObtenerDatosGenerales();
  try {
    LeerCertificador(datos);
    EdificioActivo()->AsignarDatosGenerales(datos);
  } catch (const ErrorXML& error) { // storing the data again mends the file
    servicios().Mensaje(error.what(), "XML Parsing error");
  }
  CargarPestanaTitulo();
}

void TForm1::ECertificadorProvinciaChange(TObject*) {
  const std::string provincia = ECertificadorProvincia.Text();
  // The list of municipalities must be filled first, because the index of the capital refers to
  // it.
  CargarMunicipios(provincia, "Certificador");
  ECertificadorLocalidad.ItemIndex(IndiceMunicipio(CapitalDeProvincia(provincia), "Certificador"));
  ECertificadorCA.Text(ComunidadDeProvincia(provincia));
  GuardarPestanaTitulo();
}
