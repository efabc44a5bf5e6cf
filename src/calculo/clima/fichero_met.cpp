/*
 * Finds, reads and parses the .met climate file of a building. RutaClima builds the path from the
 * zone and the data set that OtroClima recognises, and AbrirFicheroMet turns the file into hours,
 * keeping the last result for other threads. Parsing works on views into the file's bytes, which
 * must outlive it. Failures come back as text in Error instead of being shown here.
 */
#include "calculo/clima/fichero_met.h"

#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "plataforma/numero.h"
#include "plataforma/ruta.h"
#include "plataforma/texto.h"
#include "Ufunbas/sol.h"

#include <array>
#include <mutex>
#include <optional>
#include <string_view>
#include <utility>

namespace {

constexpr std::size_t HORAS = 8760;
constexpr int CAMPOS = 13;

// Fields count from 1.
constexpr std::pair<int, float HoraMet::*> COLUMNAS[] = {
    {4, &HoraMet::Temperatura}, {5, &HoraMet::Cielo},   {6, &HoraMet::Directa},
    {7, &HoraMet::Difusa},      {8, &HoraMet::Humedad}, {9, &HoraMet::HumedadRelativa},
    {12, &HoraMet::Azimut},     {13, &HoraMet::Cenit}};

// Takes one line off the front of resto. The last line needs no newline, and an exhausted text
// gives empty lines, which the field check in Analizar then reports.
std::string_view CortarLinea(std::string_view& resto) {
  const auto fin = resto.find('\n');
  auto linea = resto.substr(0, fin);
  resto.remove_prefix(fin == std::string_view::npos ? resto.size() : fin + 1);
  if (linea.ends_with('\r')) linea.remove_suffix(1);
  return linea;
}

// Takes the text behind the last tab off the line; false when there is none.
bool CortarCampo(std::string_view& linea, std::string_view& campo) {
  const auto tabulador = linea.rfind('\t');
  if (tabulador == std::string_view::npos) return false;
  campo = linea.substr(tabulador + 1);
  linea = linea.substr(0, tabulador);
  return true;
}

} // namespace

std::string LeerCabeceraFicheroMet(const std::string& ruta) {
  const auto bytes = LeerFichero(ruta);
  std::string_view resto = bytes ? *bytes : std::string_view();
  return DecodificarTexto(std::string(CortarLinea(resto)));
}

namespace {
FicheroMet Analizar(const std::string& ruta, std::string_view resto) {
  FicheroMet met;
  CortarLinea(resto); // title
  std::string_view lugar = CortarLinea(resto), campo;
  // Drops three fields from the right; what stands before them is the latitude. With fewer than
  // three tabs it stays empty.
  if (CortarCampo(lugar, campo) && CortarCampo(lugar, campo) && CortarCampo(lugar, campo))
    met.Latitud = lugar;

  met.Horas.reserve(HORAS);
  while (met.Horas.size() < HORAS) {
    std::array<std::string_view, CAMPOS + 1> c;
    std::string_view linea = CortarLinea(resto);
    // Cuts from field 13 back to field 2. Field 1 stays in linea and isn't used, and so would
    // extra fields on the left.
    for (int i = CAMPOS; i > 1; i--) {
      if (!CortarCampo(linea, campo)) {
        met.Error = "El fichero " + NombreDe(ruta) + " está incompleto: la línea " +
                    std::to_string(met.Horas.size() + 3) + " no tiene 13 campos";
        return met;
      }
      c[i] = campo;
    }
    HoraMet& hora = met.Horas.emplace_back();
    for (const auto& [i, dato] : COLUMNAS) hora.*dato = LeerReal(c[i]);
  }
  return met;
}
} // namespace

FicheroMet AbrirFicheroMet(const std::string& ruta) {
  std::optional<std::string> bytes = LeerFichero(ruta);
  if (!bytes) {
    FicheroMet nada;
    nada.Error = "No se pudo abrir el fichero .met";
    return nada;
  }
  // The variants of a project mostly have the same climate, and run side by side.
  static std::mutex cerrojo;
  static std::string ultimo;
  static FicheroMet met;
  const std::lock_guard turno(cerrojo);
  // Compares the contents, not the path. A failed parse has too few hours and is repeated, so that
  // its message names the file asked for now.
  if (ultimo != *bytes || met.Horas.size() < HORAS) {
    met = Analizar(ruta, *bytes);
    // Moved after the parsing, which still reads from these bytes.
    ultimo = std::move(*bytes);
  }
  // Returns a copy, made while the lock is still held.
  return met;
}

// A postcode of "-2012" gives "2012"; anything but these four forms gives "".
std::string OtroClima(const Edificio& edificio) {
  for (const char* anyo : {"1992", "2002", "2012", "2022"})
    if (edificio.ObtenerDatosGenerales().Edificio_CP == std::string("-") + anyo) return anyo;
  return "";
}

// The data set picks the folder: "2012" leads to database2012, an empty one to databaseCTE.
std::string RutaClima(const Edificio& edificio) {
  const std::string otro = OtroClima(edificio);
  return RutaDatos("database" + (otro.empty() ? "CTE" : otro) + "/Zona" +
                   TFunBas::ZonaDelSol(edificio.ObtenerLocalizacion()) + ".met");
}
