// Files of older generations: their versions and companions.
#include "plataforma/ruta.h"
#include "plataforma/texto.h"
#include "proyecto/lectura.h"
#include "proyecto/tablas.h"
#include <algorithm>

namespace {
// Versions of keyed text; up to v4.2 there may be a second building beside the first.
constexpr const char* CON_COMPANERO[] = {"DASNO v_2.2", "DASNO v2.0", "DASNO v2.2", "DASNO v2.3",
                                         "DASNO v2.4",  "DASNO v2.5", "DASNO v2.6", "DASNO v2.7",
                                         "DASNO v4.0",  "DASNO v4.1", "DASNO v4.2"};
// With these versions Companero isn't asked, so a "_M" file beside the project stays unread.
constexpr const char* SIN_COMPANERO[] = {
    "DASNO v5.0",  "DASNO v5.01", "DASNO v5.02", "DASNO v5.03", "DASNO v5.04", "DASNO v5.05", "DASNO v5.06",
    "DASNO v5.07", "DASNO v5.08", "DASNO v5.09", "DASNO v5.10", "DASNO v5.11", "DASNO v6.01", "DASNO v6.1"};

// Whether its version, in the second line, may have a companion; throws ErrorProyecto when there is none.
bool PuedeTenerCompanero(const std::string& fichero) {
  // The version stands in the first two lines, so the first 200 bytes are enough to decode. A file
  // that can't be read counts as empty text and fails the check below.
  const std::vector<std::string> lineas =
      Partir(DecodificarTexto(LeerFichero(fichero).value_or("").substr(0, 200)), '\n');
  if (lineas.size() < 2 || Recortar(lineas[0]) != "*[S] Version")
    throw ErrorProyecto("No es un fichero de proyecto:\n" + RutaVisible(fichero));
  const std::string version = Recortar(lineas[1]);
  // Versions are compared whole, not by their beginnings: "DASNO v5.0" doesn't stand for "DASNO
  // v5.01". One that is in neither list is refused below.
  if (std::ranges::find(CON_COMPANERO, version) != std::end(CON_COMPANERO)) return true;
  if (std::ranges::find(SIN_COMPANERO, version) != std::end(SIN_COMPANERO)) return false;
  throw ErrorProyecto("El fichero es de una versión desconocida, \"" + Subtexto(version, 0, 40) + "\":\n" +
                      RutaVisible(fichero));
}

// Puts "_M" between name and extension. An empty result means that there is no such file: the
// callers then ask for room for one building, and LeerCompanero does nothing.
std::string Companero(const std::string& fichero) {
  const std::string extension = ExtensionDe(fichero);
  const std::string companero = fichero.substr(0, fichero.size() - extension.size()) + "_M" + extension;
  return ExisteFichero(companero) ? companero : "";
}

// The building that takes the next file.
Edificio& Preparar(Lectura& lectura) {
  auto edificio = std::make_unique<Edificio>();
  if (!lectura.edificios.empty()) edificio->AsignarLocalizacion(lectura.edificios[0]->ObtenerLocalizacion());
  // The vector holds pointers, so the reference returned below stays good when a later building
  // makes it grow.
  lectura.edificios.push_back(std::move(edificio));
  lectura.antigua = true;
  return *lectura.edificios.back();
}

void LeerProyectoXML(const std::string& fichero, const XMLNode& raiz, Lectura& lectura) {
  LeerEdificioXMLNodo(raiz, PrimeraVariante(fichero, raiz), Formato::Edificio, Preparar(lectura), lectura);
}

// A broken companion doesn't take its intact project along.
template <class F> void LeerCompanero(const std::string& companero, Lectura& lectura, F leer) {
  if (companero.empty()) return;
  const std::size_t antes = lectura.edificios.size();
  const auto avisar = [&](const std::exception& error) {
    // Preparar stores the building before its values are read. Going back to the earlier size
    // drops a half-read companion and keeps the project.
    lectura.edificios.resize(antes);
    lectura.avisos.Avisar(std::string("El fichero que acompaña al proyecto no se puede leer. Su edificio "
                                      "mejorado no se abre:\n") +
                              error.what(),
                          "AVISO");
  };
  try {
    // Errors of these two types become a warning; others pass on to the caller.
    leer();
  } catch (const ErrorXML& error) {
    avisar(error);
  } catch (const ErrorProyecto& error) {
    avisar(error);
  }
}
} // namespace

void LeerXMLAntiguo(const std::string& fichero, const XMLNode& raiz, Lectura& lectura) {
  const std::string companero = Companero(fichero);
  // Room for both is asked before either is read, so a pair that doesn't fit adds no building.
  lectura.Caben(companero.empty() ? 1 : 2);
  LeerProyectoXML(fichero, raiz, lectura);
  // The companion is opened inside the lambda, so that a failure to open it is caught as well.
  LeerCompanero(companero, lectura,
                [&] { LeerProyectoXML(companero, XMLNode::Abrir(companero, RAIZ_PROYECTO), lectura); });
}

void LeerTextoAntiguo(const std::string& fichero, Lectura& lectura) {
  // Throws for a wrong or unknown version before Preparar has added a building.
  const std::string companero = PuedeTenerCompanero(fichero) ? Companero(fichero) : "";
  lectura.Caben(companero.empty() ? 1 : 2);
  LeerProyectoTexto(fichero, Preparar(lectura), lectura);
  LeerCompanero(companero, lectura, [&] {
    // The answer doesn't matter here, but the exception for a wrong version does.
    PuedeTenerCompanero(companero); // it is a project, too
    LeerProyectoTexto(companero, Preparar(lectura), lectura);
  });
  lectura.avisos.Avisar("Está leyendo un fichero de anteriores versiones. Debe comprobar los datos del "
                        "certificador, la localidad en la que se situa el edificio y el valor de litros día "
                        "consumido de ACS",
                        "AVISO");
}
