/*
 * Offers the hourly series of one variant by label. The constructor gathers the sources and builds
 * the tree of variables, which also serves as the index: Buscar finds a label's node in it, and
 * Calcular follows the node to a function of the fixed tables or to a column of the detail.
 * LeerSerieHoraria keeps what it has calculated, and both the numeric table and the titles read
 * through it.
 */
#include "calculo/series/series.h"
#include "calculo/calculo.h"
#include "plataforma/numero.h"
#include "Ufunbas/aire_humedo.h"
#include "Ufunbas/calendario.h"
#include <algorithm>

namespace {
constexpr const char* MARCA = "****";
constexpr int HORAS = 8760;
} // namespace

// The source keeps references, so the building and its results must outlive this object. The
// results and zone 0 must exist, as both are dereferenced here.
SeriesHorarias::SeriesHorarias(const Edificio& edificio)
    : fuente{edificio, *edificio.ObtenerCalculo(), *edificio.ObtenerRecinto(0),
             edificio.ObtenerDatosGenerales(),
             TFunBas::PresionAtmosferica(edificio.ObtenerLocalizacion().asnm)} {}

// Runs while the object is being constructed: it may use fuente, which is declared before arbol,
// but not leidas, which comes after.
std::vector<NodoVariable> SeriesHorarias::ConstruirArbolVariables() const {
  std::vector<NodoVariable> nodos;
  std::string grupo;
  const auto poner = [&](std::span<const VariableFija> variables) {
    for (const VariableFija& v : variables) {
      if (v.hay && !v.hay(fuente)) continue;
      // The heading goes in with the first variable present, so a group with none has no heading.
      // Rows of one group must stand together in the table, or the heading would appear again.
      if (grupo != v.grupo) nodos.push_back({grupo = v.grupo, 0});
      nodos.push_back({v.rotulo, 1, &v});
    }
  };
  poner(VARIABLES_FIJAS);
  for (int i = 0; i < fuente.edificio.NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *fuente.edificio.ObtenerSistema(i);
    const std::string numero = std::to_string(i + 1);
    nodos.push_back({"Instalación " + s.Tipo_sistema, 0});
    if (s.NumeroInstalaciones() == 0) continue;
    const Instalaciones& equipo = *s.ObtenerInstalacion(0);
    nodos.push_back({equipo.Seleccion + " (" + std::to_string(int(equipo.NEquipos)) + " equipos)", 1});
    for (const BloqueSistema& b : BLOQUES_SISTEMA) {
      if (std::find(b.servicios.begin(), b.servicios.end(), s.Tipo_sistema) == b.servicios.end()) continue;
      for (const VariableSistema& v : b.variables)
        if (fuente.Tiene(numero + v.codigo))
          nodos.push_back(
              {v.texto + numero + v.codigo + UnidadSistema(v.codigo), 2, nullptr, numero, v.codigo});
    }
  }
  poner(VARIABLES_SOLARES);
  return nodos;
}

const SerieHoraria& SeriesHorarias::LeerSerieHoraria(const std::string& rotulo) {
  // References handed out stay valid while other series are added, because a std::map doesn't move
  // its elements.
  const auto [leida, nueva] = leidas.try_emplace(rotulo);
  if (nueva) leida->second = Calcular(rotulo);
  return leida->second;
}

const NodoVariable* SeriesHorarias::Buscar(const std::string& rotulo) const {
  const auto nodo = std::ranges::find(arbol, rotulo, &NodoVariable::texto);
  return nodo != arbol.end() && nodo->EsVariable() ? &*nodo : nullptr;
}

SerieHoraria SeriesHorarias::Calcular(const std::string& rotulo) const {
  SerieHoraria serie{};
  const NodoVariable* nodo = Buscar(rotulo);
  if (!nodo) return serie;
  if (nodo->fija) {
    for (int h = 1; h <= HORAS; ++h) serie[h] = nodo->fija->valor(fuente, h);
    return serie;
  }
  const std::string& codigo = nodo->codigo;
  // Efficiencies are divided hour by hour, 6 over 2 giving 3; hours without consumption stay at 0.
  if (codigo.starts_with("Rend") && codigo != "RendCAL_REW") { // one kind keeps its own
    const Cociente c(*nodo);
    for (int h = 1; h <= HORAS; ++h)
      if (const float consumo = fuente.Detalle(c.consumo, h); consumo > 0)
        serie[h] = fuente.Detalle(c.util, h) / consumo;
    return serie;
  }
  const float factor = codigo[0] == 'P' ? 0.001f : 1; // losses stand in Wh
  for (int h = 1; h <= HORAS; ++h) serie[h] = factor * fuente.Detalle(nodo->sistema + codigo, h);
  return serie;
}

Celdas SeriesHorarias::GenerarTablaNumerica(const std::vector<std::string>& rotulos) {
  Celdas filas(HORAS + 1);
  filas[0] = {"conta", "hora", "dia", "mes"};
  for (int h = 1; h <= HORAS; ++h) {
    // Hour 24 is still day 1, with 24 as its hour of the day; hour 25 is hour 1 of day 2.
    const int dia = (h - 1) / 24 + 1;
    filas[h] = {std::to_string(h), std::to_string((h - 1) % 24 + 1), std::to_string(TFunBas::DiaDelMes(dia)),
                std::to_string(TFunBas::MesDeDia(dia))};
  }
  for (const std::string& rotulo : rotulos) {
    const SerieHoraria& serie = LeerSerieHoraria(rotulo);
    filas[0].push_back(ExtraerNombreCorto(rotulo));
    for (int h = 1; h <= HORAS; ++h) filas[h].push_back(FormatearCincoCifras(serie[h], 2));
  }
  return filas;
}

Cociente::Cociente(const NodoVariable& rendimiento) {
  // For system 2, "RendREF_ES" gives "2QTREF_ES" and "2CREF_ES", while "RendCAL_CA" gives
  // "2QCAL_CA" and "2CCAL_CA".
  const std::string de = rendimiento.codigo.substr(std::string_view("Rend").size());
  util = rendimiento.sistema + (de.starts_with("REF") ? "QT" : "Q") + de;
  consumo = rendimiento.sistema + "C" + de;
}

std::string ExtraerUnidad(const std::string& rotulo) {
  const std::size_t parentesis = rotulo.rfind('(');
  return parentesis == std::string::npos ? "" : rotulo.substr(parentesis);
}

std::string ExtraerNombreCorto(const std::string& rotulo) {
  const std::size_t blanco = rotulo.rfind(' ');
  return blanco == std::string::npos ? "" : rotulo.substr(blanco + 1);
}

bool EsVariableMarcada(const std::string& rotulo) { return rotulo.find(MARCA) != std::string::npos; }

std::string AlternarMarcaVariable(const std::string& rotulo) {
  const std::size_t marca = rotulo.rfind(MARCA);
  // The 4 is the length of MARCA and must change with it.
  return marca == std::string::npos ? MARCA + rotulo : rotulo.substr(marca + 4);
}
