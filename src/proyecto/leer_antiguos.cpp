// Files of older generations: which reader a file needs, its companion, and what the buildings hold before.
#include "plataforma/ruta.h"
#include "plataforma/texto.h"
#include "proyecto/lectura.h"
#include "proyecto/predeterminados.h"
#include "proyecto/tablas.h"
#include <algorithm>

LectoresAntiguos lectoresAntiguos;

namespace {
struct VersionTexto {
  const char* etiqueta;
  LectorAntiguo LectoresAntiguos::*lector;
  bool conCompanero; // may have a second building beside it
};
constexpr auto V22 = &LectoresAntiguos::Texto22, V20 = &LectoresAntiguos::Texto20,
               V24 = &LectoresAntiguos::Texto;
constexpr VersionTexto versiones[] = {
    {"DASNO v_2.2", V22, true},  {"DASNO v2.0", V20, true},   {"DASNO v2.2", V20, true},
    {"DASNO v2.3", V20, true},   {"DASNO v2.4", V24, true},   {"DASNO v2.5", V24, true},
    {"DASNO v2.6", V24, true},   {"DASNO v2.7", V24, true},   {"DASNO v4.0", V24, true},
    {"DASNO v4.1", V24, true},   {"DASNO v4.2", V24, true},   {"DASNO v5.0", V24, false},
    {"DASNO v5.01", V24, false}, {"DASNO v5.02", V24, false}, {"DASNO v5.03", V24, false},
    {"DASNO v5.04", V24, false}, {"DASNO v5.05", V24, false}, {"DASNO v5.06", V24, false},
    {"DASNO v5.07", V24, false}, {"DASNO v5.08", V24, false}, {"DASNO v5.09", V24, false},
    {"DASNO v5.10", V24, false}, {"DASNO v5.11", V24, false}, {"DASNO v6.01", V24, false},
    {"DASNO v6.1", V24, false},
};

// Its second line names the version.
const VersionTexto& Version(const std::string& fichero) {
  const std::vector<std::string> lineas = Partir(LeerFichero(fichero).value_or("").substr(0, 200), '\n');
  if (lineas.size() < 2 || Recortar(lineas[0]) != "*[S] Version")
    throw ErrorProyecto("No es un fichero de proyecto:\n" + fichero);
  const std::string etiqueta = Recortar(lineas[1]);
  for (const VersionTexto& v : versiones)
    if (etiqueta == v.etiqueta) return v;
  throw ErrorProyecto("El fichero es de una versión desconocida, \"" + Subtexto(etiqueta, 0, 40) + "\":\n" +
                      fichero);
}

std::string Companero(const std::string& fichero) {
  const std::string extension = ExtensionDe(fichero);
  const std::string companero = fichero.substr(0, fichero.size() - extension.size()) + "_M" + extension;
  return ExisteFichero(companero) ? companero : "";
}

LectorAntiguo Exigir(LectorAntiguo lector, const std::string& fichero) {
  if (!lector)
    throw ErrorProyecto("El fichero es de una versión anterior del programa, que esta todavía no lee:\n" +
                        fichero);
  return lector;
}

// The building that takes the next file, with what older files lack.
Edificio& Preparar(Lectura& lectura, void (&defectosDatosGenerales)(Edificio&)) {
  auto edificio = std::make_unique<Edificio>();
  if (!lectura.edificios.empty()) edificio->AsignarLocalizacion(lectura.edificios[0]->ObtenerLocalizacion());
  DefectosConstruccion(*edificio);
  DefectosVentilacion(*edificio);
  DefectosObstaculosRemotos(*edificio);
  defectosDatosGenerales(*edificio);
  lectura.edificios.push_back(std::move(edificio));
  return *lectura.edificios.back();
}

void LeerEdificioXML(const std::string& fichero, const XMLNode& raiz, Lectura& lectura) {
  const XMLNode variante = PrimeraVariante(fichero, raiz);
  if (const int hay = variante.Padre().NumeroHijos(); hay > 1)
    lectura.avisos.Avisar("El fichero tiene " + std::to_string(hay) +
                              " edificios y es de una versión que guardaba uno solo. Se lee el primero:\n" +
                              fichero,
                          "AVISO");
  LeerVariante(raiz, variante, Formato::Edificio, Preparar(lectura, DefectosDatosGenerales), lectura);
}
} // namespace

void LeerXMLAntiguo(const std::string& fichero, const XMLNode& raiz, Lectura& lectura) {
  const std::string companero = Companero(fichero);
  lectura.Caben(companero.empty() ? 1 : 2);
  LeerEdificioXML(fichero, raiz, lectura);
  if (!companero.empty()) LeerEdificioXML(companero, XMLNode::Abrir(companero, RAIZ_PROYECTO), lectura);
}

void LeerTextoAntiguo(const std::string& fichero, Lectura& lectura) {
  const VersionTexto& version = Version(fichero);
  const LectorAntiguo lector = Exigir(lectoresAntiguos.*version.lector, fichero);
  const std::string companero = version.conCompanero ? Companero(fichero) : "";
  lectura.Caben(companero.empty() ? 1 : 2);
  lector(fichero, Preparar(lectura, DefectosDatosGeneralesTexto), lectura);
  if (!companero.empty())
    Exigir(lectoresAntiguos.*Version(companero).lector,
           companero)(companero, Preparar(lectura, DefectosDatosGeneralesTexto), lectura);
  lectura.avisos.Avisar("Está leyendo un fichero de anteriores versiones. Debe comprobar los datos del "
                        "certificador, la localidad en la que se situa el edificio y el valor de litros día "
                        "consumido de ACS",
                        "AVISO");
}
