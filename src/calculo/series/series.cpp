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

SeriesHorarias::SeriesHorarias(const Edificio& edificio)
    : fuente{edificio, *edificio.ObtenerCalculo(), *edificio.ObtenerRecinto(0),
             edificio.ObtenerDatosGenerales(),
             TFunBas::PresionAtmosferica(edificio.ObtenerLocalizacion().asnm)} {}

std::vector<NodoVariable> SeriesHorarias::ConstruirArbolVariables() const {
  std::vector<NodoVariable> nodos;
  std::string grupo;
  const auto poner = [&](std::span<const VariableFija> variables) {
    for (const VariableFija& v : variables) {
      if (v.hay && !v.hay(fuente)) continue;
      if (grupo != v.grupo) nodos.push_back({grupo = v.grupo, 0, false});
      nodos.push_back({v.rotulo, 1, true});
    }
  };
  poner(VARIABLES_FIJAS);
  for (int i = 0; i < fuente.edificio.NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *fuente.edificio.ObtenerSistema(i);
    const std::string numero = std::to_string(i + 1);
    nodos.push_back({"Instalación " + s.Tipo_sistema, 0, false});
    if (s.NumeroInstalaciones() == 0) continue;
    const Instalaciones& equipo = *s.ObtenerInstalacion(0);
    nodos.push_back({equipo.Seleccion + " (" + std::to_string(int(equipo.NEquipos)) + " equipos)", 1, false});
    for (const BloqueSistema& b : BLOQUES_SISTEMA) {
      if (std::find(b.servicios.begin(), b.servicios.end(), s.Tipo_sistema) == b.servicios.end()) continue;
      for (const VariableSistema& v : b.variables)
        if (fuente.Tiene(numero + v.codigo))
          nodos.push_back({v.texto + numero + v.codigo + UnidadSistema(v.codigo), 2, true});
    }
  }
  poner(VARIABLES_SOLARES);
  return nodos;
}

const SerieHoraria& SeriesHorarias::LeerSerieHoraria(const std::string& rotulo) {
  const auto [leida, nueva] = leidas.try_emplace(rotulo);
  if (nueva) leida->second = Calcular(rotulo);
  return leida->second;
}

SerieHoraria SeriesHorarias::Calcular(const std::string& rotulo) const {
  SerieHoraria serie{};
  if (const VariableFija* v = BuscarVariable(rotulo)) {
    for (int h = 1; h <= HORAS; ++h) serie[h] = v->valor(fuente, h);
    return serie;
  }
  const std::string columna = ExtraerNombreAtributo(rotulo), codigo = ExtraerCodigoVariable(columna);
  if (codigo.empty()) return serie;
  // Efficiencies are those of the hour's energies, of cold the total; one kind keeps its own.
  if (codigo.starts_with("Rend") && codigo != "RendCAL_REW") {
    const std::string numero = columna.substr(0, columna.size() - codigo.size()), resto = codigo.substr(4);
    const std::string util = numero + (resto.starts_with("REF") ? "QT" : "Q") + resto,
                      consumo = numero + "C" + resto;
    for (int h = 1; h <= HORAS; ++h)
      if (const float c = fuente.Detalle(consumo, h); c > 0) serie[h] = fuente.Detalle(util, h) / c;
    return serie;
  }
  const float factor = codigo[0] == 'P' ? 0.001f : 1; // losses stand in Wh
  for (int h = 1; h <= HORAS; ++h) serie[h] = factor * fuente.Detalle(columna, h);
  return serie;
}

Celdas SeriesHorarias::GenerarTablaNumerica(const std::vector<std::string>& rotulos) {
  Celdas filas(HORAS + 1);
  filas[0] = {"conta", "hora", "dia", "mes"};
  for (int h = 1; h <= HORAS; ++h) {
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

std::string ExtraerNombreAtributo(const std::string& rotulo) {
  const std::size_t parentesis = rotulo.rfind('(');
  if (parentesis == std::string::npos) return "";
  const std::string cabeza = rotulo.substr(0, parentesis);
  return cabeza.substr(cabeza.rfind(' ') + 1); // none: 0
}

std::string ExtraerUnidad(const std::string& rotulo) {
  const std::size_t parentesis = rotulo.rfind('(');
  return parentesis == std::string::npos ? "" : rotulo.substr(parentesis);
}

std::string ExtraerNombreCorto(const std::string& rotulo) {
  const std::size_t blanco = rotulo.rfind(' ');
  return blanco == std::string::npos ? "" : rotulo.substr(blanco + 1);
}

std::string ExtraerCodigoVariable(const std::string& columna) {
  const std::size_t codigo = columna.find_first_not_of("0123456789");
  return codigo == 0 || codigo == std::string::npos ? "" : columna.substr(codigo);
}

bool EsVariableMarcada(const std::string& rotulo) { return rotulo.find(MARCA) != std::string::npos; }

std::string AlternarMarcaVariable(const std::string& rotulo) {
  const std::size_t marca = rotulo.rfind(MARCA);
  return marca == std::string::npos ? MARCA + rotulo : rotulo.substr(marca + 4);
}
