/*
 * Turns a project file into buildings held by a Lectura, corrects them there, and hands them to
 * GestorEdifActivo once the file can no longer be refused. Leer picks the reader: old plain text,
 * or XML, where LeerXML tells the present format from older ones. Trouble travels as ErrorXML or
 * ErrorProyecto up to AbrirFichero, which shows it and returns before touching the open project.
 * Remarks that don't stop the opening gather in lectura.avisos and are shown at the end.
 */
#include "proyecto/abrir.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "Edificio/textos.h"
#include "lugares/lugares.h"
#include "plataforma/ruta.h"
#include "plataforma/servicios.h"
#include "plataforma/texto.h"
#include "proyecto/demandas.h"
#include "proyecto/lectura.h"
#include "proyecto/nuevo.h"
#include "proyecto/tablas.h"
#include "proyecto/zona.h"
#include "Ufunbas/puentes_termicos.h"

namespace {
bool Es(const std::string& fichero, const char* extension) {
  return IgualSinCaja(ExtensionDe(fichero), extension);
}

void LeerXML(const std::string& fichero, const XMLNode& raiz, Lectura& lectura) {
  // Only the present format gives the summer months as values, and only it holds several buildings: one that
  // has lost its months still does.
  const XMLNode primera = PrimeraVariante(fichero, raiz);
  // Asking through absent elements yields an empty node, so a file without Datos_Geograficos
  // simply fails the first test. Padre() is DatosPersonalizados: two or more children there mean
  // further elements beside the first Dasno.
  if (primera.Hijo("Datos_Geograficos").Hijo("mesmin").TieneAtributo("name") ||
      primera.Padre().NumeroHijos() > 1)
    LeerListaEdificios(raiz, lectura);
  else
    LeerXMLAntiguo(fichero, raiz, lectura);
}

void Leer(const std::string& fichero, Lectura& lectura) {
  std::optional<std::string> bytes = LeerFichero(fichero);
  if (!bytes) throw ErrorProyecto("El fichero no se puede leer:\n" + RutaVisible(fichero));
  // An empty file has no '<' and goes to the old text reader, unless its extension is .xml: then
  // the parser gets it whatever it holds, and a damaged one ends as an ErrorXML.
  const std::string_view comienzo = std::string_view(*bytes).substr(0, 100);
  if (!Es(fichero, ".xml") && comienzo.find('<') == comienzo.npos) return LeerTextoAntiguo(fichero, lectura);
  const XMLNode raiz = XMLNode::Analizar(*bytes, RAIZ_PROYECTO, fichero);
  bytes.reset(); // the document holds its own
  // PrimeraVariante demands DatosPersonalizados under the root, so a second child means that
  // another element stands beside it. AbrirFichero then marks a newly opened project as Corregido.
  lectura.oficial = raiz.NumeroHijos() > 1;
  LeerXML(fichero, raiz, lectura);
}

// Latitude and radiation zone are those of the town, or else of the province's capital, or of a new building.
void CompletarLugar(Edificio& edificio) {
  Localizacion lugar = edificio.ObtenerLocalizacion();
  if (!lugar.zona_radiante.empty()) return;
  const std::pair<std::string, std::string> lugares[] = {
      {lugar.Provincia, lugar.Ciudad},
      {lugar.Provincia, CapitalDeProvincia(lugar.Provincia)},
      {"Valencia/València", "Valencia"}};
  // Works on the copy in lugar and stops at the first place that is accepted; the building gets
  // the result when the copy is assigned back.
  for (const auto& [provincia, municipio] : lugares)
    if (ActualizarZonaClimatica(lugar, provincia, municipio, Cota::Guardada, Zona::Manual)) break;
  edificio.AsignarLocalizacion(lugar);
}

// The rating depends on the zone, so a changed one is told.
void RevisarLugares(Lectura& lectura) try {
  std::string corregidas;
  for (const auto& edificio : lectura.edificios) {
    CompletarLugar(*edificio);
    const Localizacion& lugar = edificio->ObtenerLocalizacion();
    // Has to be a copy taken before PonerZonaDelLugar: the message reads lugar again afterwards
    // for the new zone.
    const std::string anterior = lugar.zona_temperatura;
    if (!PonerZonaDelLugar(*edificio)) continue;
    const std::string cual = "\n" + lugar.Ciudad + ", " + std::to_string(lugar.asnm) +
                             " m: " + lugar.zona_temperatura + " en lugar de \"" + anterior + "\"";
    // Three variants with the same town, height and zones give one line. The leading line break
    // and the closing quote keep a short entry from matching inside a longer one.
    if (corregidas.find(cual) == corregidas.npos) corregidas += cual; // of every variant
  }
  if (!corregidas.empty())
    lectura.avisos.Avisar("La zona climática del fichero no es la de su municipio y se ha corregido:" +
                              corregidas + "\nPara usar otra, marque «Modificar Zona climática» en «Titulo».",
                          "AVISO");
} catch (const ErrorXML& error) { // the table of places is broken, not the project
  // Caught here and not in AbrirFichero, whose handler for the same exception would refuse the
  // project.
  lectura.avisos.Avisar(error.what(), "XML Parsing error");
}

} // namespace

XMLNode PrimeraVariante(const std::string& fichero, const XMLNode& raiz) {
  // A missing DatosPersonalizados gives an empty node, whose Hijo is empty too, so the one test
  // below covers both levels.
  const XMLNode primera = raiz.Hijo("DatosPersonalizados").Hijo("Dasno");
  if (!primera)
    throw ErrorProyecto("El fichero no contiene los datos de ningún edificio:\n" + RutaVisible(fichero));
  return primera;
}

void Lectura::Caben(int cuantos) const {
  // sitio is the room left, set by AbrirFichero before reading. With a maximum of 6 and 4
  // buildings open, adding has room for 2, and a file with 3 is refused whole.
  if (cuantos > sitio) throw ErrorProyecto("El nº total de edificios sería mayor de 6");
}

bool Lectura::PonerFecha(const std::string& texto) {
  const std::optional<Fecha> fecha = LeerFecha(texto);
  if (fecha) proyecto.FechaCertificado = *fecha;
  // Once a date has been understood, a later unreadable text doesn't undo it; a later readable one
  // replaces the date. The result speaks of this text alone.
  conFecha |= fecha.has_value();
  return fecha.has_value();
}

bool AbrirFichero(const std::string& fichero, Apertura modo, DatosProyecto& proyecto,
                  const std::function<void()>& mostrar) {
  GestorEdifActivo& gestor = *entorno.GestorEdificios;
  Lectura lectura;
  lectura.sitio = GestorEdifActivo::MAXIMO - (modo == Apertura::Anadir ? gestor.NumeroEdificios() : 0);
  try {
    Leer(fichero, lectura);
    for (const auto& edificio : lectura.edificios) {
      CuadrarViviendas(*edificio);
      TFunBas::EstimarLongitudesPuentesTermicos(*edificio);
      PonerVeranoOficial(*edificio); // nobody sees another one
    }
    RevisarLugares(lectura);
  } catch (const ErrorXML& error) {
    servicios().Mensaje(error.what(), "XML Parsing error");
    return false;
  } catch (const ErrorProyecto& error) {
    servicios().Mensaje(error.what(), "No se abre ningún fichero nuevo");
    return false;
  }

  // Must come before Corregido is set below, which takes pending warnings into account: a project
  // given today's date differs from its file.
  if (modo == Apertura::Nuevo && !lectura.conFecha) {
    lectura.proyecto.FechaCertificado = Hoy();
    lectura.avisos.Avisar("El fichero no tiene una fecha que se entienda: el certificado lleva la de hoy.",
                          "AVISO");
  }
  if (modo == Apertura::Nuevo) {
    gestor.EliminarTodos();
    proyecto = std::move(lectura.proyecto);
    proyecto.Corregido = lectura.antigua || lectura.oficial || lectura.avisos.Hay();
  }
  for (auto& edificio : lectura.edificios) gestor.Anadir(std::move(edificio));
  CrearCalculos();
  gestor.Activar(VAR_VIEJO);
  if (mostrar) mostrar();
  lectura.avisos.Mostrar();
  return true;
}
