/*
 * Looks up provinces and towns in two XML databases and fills a location from them. The first
 * lookup reads both files into tables that later ones share; provinces come from one file and
 * their towns are hung on them from the other. Names are compared exactly, with a list of old
 * spellings as second chance for towns.
 */
#include "lugares.h"
#include "Edificio/entorno.h"
#include "plataforma/xml.h"
#include "Ufunbas/entrada.h"
#include <algorithm>
#include <cmath>

namespace {

// Owns its towns; BuscarMunicipio hands out pointers into this vector.
struct Provincia {
  std::string nombre, capital, comunidad;
  std::vector<Municipio> municipios;
};

struct Tablas {
  std::string fichero;
  std::vector<Provincia> provincias;
};

// Spellings in projects of older versions.
constexpr std::pair<const char*, const char*> ANTERIORES[] = {
    {"Alcalá deBadalona", "Alcalá de Henares"},
    {"Cabrera d'igualada", "Cabrera d'Anoia"},
    {"Caravana de la Cruz", "Caravaca de la Cruz"},
    {"Castellón de la Plana/Castellò de la Plana", "Castellón de la Plana/Castelló de la Plana"},
    {"Costa del Río", "Coria del Río"},
    {"Gandía", "Gandia"},
    {"Las Palmas de Gran Canaria", "Palmas de Gran Canaria (Las)"},
    {"Leiola", "Leioa"},
    {"Novelé;/Novetlè", "Novelé/Novetlè"},
    {"Quart de poblet", "Quart de Poblet"},
    {"Riveira", "Ribeira"},
    {"Roquetas del mar", "Roquetas de Mar"},
    {"Villagarcía de Aurosa", "Vilagarcía de Arousa"}};

// Read once: a window asks for them at every field it fills, and nobody writes them.
const Tablas& Leer() {
  // Pointers into these tables stay good until a reload replaces them, which happens when the path
  // changes.
  static Tablas tablas;
  const std::string fichero = RutaDatos("database/Capitales.xml");
  // The path is compared too, so a change of data folder is noticed; a table without provinces is
  // read again.
  if (!tablas.provincias.empty() && tablas.fichero == fichero) return tablas;
  // Filled apart and moved in at the end, so an exception halfway leaves the previous tables
  // whole.
  Tablas nuevas{fichero, {}};
  const XMLNode capitales = XMLNode::Abrir(fichero, "CAPITALES");
  for (int i = 0, n = capitales.NumeroHijos(); i < n; ++i) {
    const XMLNode c = capitales.Hijo(i);
    nuevas.provincias.push_back({c.Atributo("P"), c.Atributo("C"), c.Atributo("CA"), {}});
  }
  const XMLNode lugares =
      XMLNode::Abrir(RutaDatos("database/ZONACLIMATICATEMPYRAD.xml"), "ZONACLIMATICATEMPYRAD");
  auto provincia = nuevas.provincias.begin(); // its places mostly stand together
  for (int i = 0, n = lugares.NumeroHijos(); i < n; ++i) {
    const XMLNode m = lugares.Hijo(i);
    const std::string nombre = m.Atributo("P");
    // The search runs just when the province changes. The iterator can be kept because no province
    // is added from here on.
    if (provincia == nuevas.provincias.end() || provincia->nombre != nombre)
      provincia = std::ranges::find(nuevas.provincias, nombre, &Provincia::nombre);
    // A town whose province isn't in the first file is dropped.
    if (provincia != nuevas.provincias.end())
      provincia->municipios.push_back(
          {m.Atributo("C"), m.Atributo("A"), m.Atributo("LAT"), m.Atributo("RAD")});
  }
  return tablas = std::move(nuevas);
}

const Provincia* Buscar(const std::string& nombre) {
  const auto& todas = Leer().provincias;
  const auto p = std::ranges::find(todas, nombre, &Provincia::nombre);
  return p == todas.end() ? nullptr : &*p;
}

} // namespace

std::vector<std::string> Provincias() {
  std::vector<std::string> nombres;
  for (const Provincia& p : Leer().provincias) nombres.push_back(p.nombre);
  return nombres;
}

std::string CapitalDeProvincia(const std::string& provincia) {
  const Provincia* p = Buscar(provincia);
  return p ? p->capital : "";
}

std::string ComunidadDeProvincia(const std::string& provincia) {
  const Provincia* p = Buscar(provincia);
  return p ? p->comunidad : "";
}

std::vector<std::string> MunicipiosDe(const std::string& provincia) {
  std::vector<std::string> nombres;
  if (const Provincia* p = Buscar(provincia))
    for (const Municipio& m : p->municipios) nombres.push_back(m.nombre);
  return nombres;
}

const Municipio* BuscarMunicipio(const std::string& provincia, const std::string& nombre) {
  const Provincia* p = Buscar(provincia);
  if (!p) return nullptr;
  const auto m = std::ranges::find(p->municipios, nombre, &Municipio::nombre);
  if (m != p->municipios.end()) return &*m;
  // Tried after the exact name. None of the new spellings is itself an old one, so the call below
  // goes at most one level deeper: Gandía is looked up as Gandia and either found or not.
  for (const auto& [antes, ahora] : ANTERIORES)
    if (nombre == antes) return BuscarMunicipio(provincia, ahora);
  return nullptr;
}

const Municipio* ActualizarZonaClimatica(Localizacion& lugar, const std::string& provincia,
                                         const std::string& municipio, Cota cota, Zona zona) {
  const Municipio* m = BuscarMunicipio(provincia, municipio);
  // An unknown town leaves lugar as it was.
  if (!m) return nullptr;
  // Must come before the climate zone, which is worked out from asnm. With another Cota the
  // altitude already in lugar is used.
  if (cota == Cota::Tabla) lugar.asnm = int(TFunBas::TextoAReal(m->cota));
  lugar.latitud = TFunBas::ComprobarValor(m->latitud, "Latitud");
  // An empty answer keeps the zone that lugar had.
  if (zona == Zona::Calculada)
    if (std::string nueva = ZonaClimaticaPorAltitud(provincia, lugar.asnm); !nueva.empty())
      lugar.zona_temperatura = std::move(nueva);
  // The sun's zones are those of the capitals, whatever the town.
  if (const Municipio* capital = BuscarMunicipio(provincia, CapitalDeProvincia(provincia)))
    lugar.zona_radiante = capital->zonaRadiacion;
  return m;
}

// Pressure in Pa falls exponentially with height: 101325 at sea level, and at 650 m 101325 *
// exp(-0.07696), about 93820.
float PresionPorAltitud(float altitud) { return float(101325 * std::exp(-0.0001184 * altitud)); }
