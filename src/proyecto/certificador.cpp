/*
 * Moves the certifier's data between DatosGenerales and a small XML file, with one table, CAMPOS,
 * driving both directions. Each value is the "name" attribute of an element under the root.
 * Reading uses the path from RutaDatos, and saving goes to the one from RutaPropia.
 */
#include "certificador.h"
#include "Edificio/entorno.h"
#include "plataforma/ruta.h"
#include "plataforma/xml.h"

namespace {

constexpr const char* RAIZ = "CERTIFICADOR";

// A row ties an element to a member of DatosGenerales through a member pointer, so a new string
// field needs just a new row to be read and written.
constexpr struct {
  const char* elemento;
  std::string DatosGenerales::*campo;
  bool enPantalla = true; // only these are written
} CAMPOS[] = {{"Nombre", &DatosGenerales::Certificador_Nombre},
              {"Razon_social", &DatosGenerales::Certificador_Empresa},
              {"Domicilio", &DatosGenerales::Certificador_Direccion},
              {"CIF", &DatosGenerales::Certificador_CIF},
              {"NIF", &DatosGenerales::Certificador_NIF},
              {"CP", &DatosGenerales::Certificador_CP},
              {"email", &DatosGenerales::Certificador_email},
              {"titulacion", &DatosGenerales::Certificador_Profesion},
              {"provincia", &DatosGenerales::Certificador_Provincia},
              {"municipio", &DatosGenerales::Certificador_Localidad},
              {"Telefono", &DatosGenerales::Certificador_Telefono, false},
              {"Movil", &DatosGenerales::Certificador_Movil},
              {"Colegio", &DatosGenerales::Certificador_Colegio_Profesional, false}};

constexpr const char* FICHERO = "database/Certificador.xml";

XMLNode AbrirOCrear() {
  try {
    return XMLNode::Abrir(RutaDatos(FICHERO), RAIZ);
  } catch (const ErrorXML&) {
    // The document's own handle is a temporary; the returned root keeps the document alive, and
    // EscribirCertificador gets back to it through Padre().
    return XMLNode::Documento().AnadirHijo(RAIZ);
  }
}

} // namespace

bool LeerCertificador(DatosGenerales& datos) {
  try {
    const XMLNode raiz = XMLNode::Abrir(RutaDatos(FICHERO), RAIZ);
    // Abrir has succeeded by now, so a failure leaves datos untouched. An absent element or
    // attribute empties its field.
    for (const auto& c : CAMPOS) datos.*c.campo = raiz.Hijo(c.elemento).Atributo("name");
    return !datos.Certificador_Nombre.empty();
  } catch (const ErrorXML&) {
    const std::string propio = RutaPropia(FICHERO);
    // Without a file of the user's own there is nothing to set aside or tell.
    if (!ExisteFichero(propio)) return false;
    const std::string aparte = ApartarFichero(propio);
    entorno.Avisar(aparte.empty()
                       ? "Los datos del técnico que usted almacenó no se pueden leer:\n" +
                             RutaVisible(propio) + "\nSi otro programa tiene abierto ese fichero, ciérrelo."
                       : "Los datos del técnico que usted almacenó están dañados. Se han apartado en\n" +
                             RutaVisible(aparte) + "\nEscríbalos otra vez en «Titulo» y pulse «Almacenar».",
                   "AVISO");
    return false;
  }
}

std::error_code EscribirCertificador(const DatosGenerales& datos) {
  XMLNode raiz = AbrirOCrear();
  for (const auto& c : CAMPOS) {
    XMLNode elemento = raiz.Hijo(c.elemento);
    if (!elemento) elemento = raiz.AnadirHijo(c.elemento);
    // A field that isn't on screen is left alone if it has a "name", even an empty one; without
    // it, it is created empty. datos is not consulted for it.
    if (c.enPantalla || !elemento.TieneAtributo("name"))
      elemento.PonerAtributo("name", c.enPantalla ? datos.*c.campo : "");
  }
  return raiz.Padre().Guardar(RutaPropia(FICHERO));
}
