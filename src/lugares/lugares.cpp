#include "lugares.h"
#include "Edificio/entorno.h"
#include "plataforma/xml.h"
#include "Ufunbas/Ufunbas.h"
#include <algorithm>
#include <cmath>

namespace {

struct Provincia {
  std::string nombre, capital, comunidad;
};

struct Tablas {
  std::string carpeta;
  std::vector<Provincia> provincias;
  std::vector<Municipio> municipios;
};

// Read once: a window asks for them at every field it fills, and nobody writes them.
const Tablas& Leer() {
  static Tablas tablas;
  if (!tablas.provincias.empty() && tablas.carpeta == entorno.CarpetaPrograma) return tablas;
  Tablas nuevas{entorno.CarpetaPrograma, {}, {}};
  const std::string base = nuevas.carpeta + "/database/";
  const XMLNode capitales = XMLNode::Abrir(base + "Capitales.xml", "CAPITALES");
  for (int i = 0, n = capitales.NumeroHijos(); i < n; ++i) {
    const XMLNode c = capitales.Hijo(i);
    nuevas.provincias.push_back({c.Atributo("P"), c.Atributo("C"), c.Atributo("CA")});
  }
  const XMLNode lugares = XMLNode::Abrir(base + "ZONACLIMATICATEMPYRAD.xml", "ZONACLIMATICATEMPYRAD");
  for (int i = 0, n = lugares.NumeroHijos(); i < n; ++i) {
    const XMLNode m = lugares.Hijo(i);
    nuevas.municipios.push_back(
        {m.Atributo("P"), m.Atributo("C"), m.Atributo("A"), m.Atributo("LAT"), m.Atributo("RAD")});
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
  for (const Municipio& m : Leer().municipios)
    if (m.provincia == provincia) nombres.push_back(m.nombre);
  return nombres;
}

const Municipio* BuscarMunicipio(const std::string& provincia, const std::string& nombre) {
  for (const Municipio& m : Leer().municipios)
    if (m.nombre == nombre && m.provincia == provincia) return &m;
  return nullptr;
}

const Municipio* ActualizarZonaClimatica(Localizacion& lugar, const std::string& provincia,
                                         const std::string& municipio, Cota cota, Zona zona) {
  const Municipio* m = BuscarMunicipio(provincia, municipio);
  if (!m) return nullptr;
  if (cota == Cota::Tabla) lugar.asnm = int(TFunBas::TextoAReal(m->cota));
  lugar.latitud = TFunBas::ComprobarValor(m->latitud, "Latitud");
  if (zona == Zona::Calculada)
    if (std::string nueva = ZonaClimaticaPorAltitud(provincia, lugar.asnm); !nueva.empty())
      lugar.zona_temperatura = std::move(nueva);
  // The sun's zones are those of the capitals, whatever the town.
  if (const Municipio* capital = BuscarMunicipio(provincia, CapitalDeProvincia(provincia)))
    lugar.zona_radiante = capital->zonaRadiacion;
  return m;
}

float PresionPorAltitud(float altitud) { return float(101325 * std::exp(-0.0001184 * altitud)); }
