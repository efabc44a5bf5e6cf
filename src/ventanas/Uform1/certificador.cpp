// The certifier's data, typed once and kept for every project.
#include "proyecto/certificador.h"
#include "lugares/lugares.h"
#include "proyecto/zona.h"
#include "Uform1.h"

// Visits the fields in the order listed and keeps the first empty one; null means that all are
// filled. The order therefore decides where SpeedButton1Click puts the focus. A single space
// counts as filled.
TObject* TForm1::CampoEnBlanco() {
  TObject* primero = nullptr;
  const auto mirar = [&](auto&... campos) {
    ((!primero && campos.Text().empty() ? primero = &campos : primero), ...);
  };
  mirar(ECertificadorNombre, ECertificadorNIF, CBTitulacion, ECertificadorEmpresa, ECIFCertificador,
        ECertificadorDireccion, ECertificadorCP, ECertificadorProvincia, ECertificadorLocalidad,
        ECertificadoremail, ECertificadorMovil);
  return primero;
}

bool TForm1::CertificadorCompleto() { return !CampoEnBlanco(); }

void TForm1::SpeedButton1Click(TObject*) {
  if (!CertificadorCompleto()) {
    servicios().Mensaje("No se almacena por existir algún campo en blanco", "Atención.");
    CampoEnBlanco()->SetFocus();
    return;
  }
  // What gets written is taken from the active variant, not from the controls, so these must reach
  // it first.
  GuardarPestanaTitulo();
  if (const auto error = EscribirCertificador(EdificioActivo()->ObtenerDatosGenerales()))
    servicios().Mensaje("No se han podido almacenar los datos: " + MotivoFichero(error), "Atención.");
  else
    servicios().Nota("Datos almacenados: los proyectos nuevos empezarán con ellos");
}

void TForm1::SpeedButton2Click(TObject*) {
  // RecuperarCertificador ends by reloading the whole tab from the variant; anything typed but not
  // yet stored there would vanish.
  GuardarPestanaTitulo();
  if (RecuperarCertificador())
    servicios().Nota("Datos recuperados");
  else
    servicios().Mensaje("Todavía no hay datos almacenados", "Atención.");
}

bool TForm1::RecuperarCertificador() {
  // Starts as a copy of the variant's data, so whatever the reading doesn't fill goes back
  // unchanged.
  DatosGenerales datos = EdificioActivo()->ObtenerDatosGenerales();
  const bool hay = LeerCertificador(datos);
  if (hay) AsignarDatosActivo(datos); // or what is typed stays
  CargarPestanaTitulo();
  return hay;
}

void TForm1::ECertificadorProvinciaChange(TObject*) {
  const std::string provincia = ECertificadorProvincia.Text();
  // The list must hold the new province's towns before the index of its capital is set. Storing
  // comes last, when province, town and region agree.
  CargarMunicipios(provincia, "Certificador");
  ECertificadorLocalidad.ItemIndex(IndiceMunicipio(CapitalDeProvincia(provincia), "Certificador"));
  ECertificadorCA.Text(ComunidadDeProvincia(provincia));
  GuardarPestanaTitulo();
}
