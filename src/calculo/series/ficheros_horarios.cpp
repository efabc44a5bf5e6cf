#include "calculo/series/ficheros_horarios.h"
#include "calculo/clima/series_horarias.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "plataforma/ruta.h"
#include <cmath>

namespace {
constexpr int HORAS = 8760;

// Copies: the next run may begin before they are written.
struct Columna {
  Columna(const std::string& nombre, int decimales, std::vector<float> horas)
      : atributo(" " + nombre + "=\""), decimales(decimales), horas(std::move(horas)) {}
  std::string atributo; // up to its value
  int decimales;
  std::vector<float> horas; // NaN: the hour has none
};
struct Fichero {
  std::string ruta;
  std::vector<Columna> columnas;
};

// Into the same memory file after file.
void Componer(const std::vector<Columna>& columnas, std::string& texto) {
  texto = "\xEF\xBB\xBF<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<DatosDASNO6.1>\n";
  for (int h = 1; h <= HORAS; ++h) {
    texto += "\t<Item";
    for (const Columna& c : columnas)
      if (!std::isnan(c.horas[h]))
        texto.append(c.atributo).append(FormatearCincoCifras(c.horas[h], c.decimales)) += '"';
    texto += "/>\n";
  }
  texto += "</DatosDASNO6.1>\n";
}

std::string Ruta(const Edificio& edificio, const std::string& nombre) {
  const std::string &variante = edificio.Variante, mejora = "Rehab_";
  const std::string sufijo = variante == VAR_REFERENCIA     ? variante
                             : variante.starts_with(mejora) ? "R" + variante.substr(mejora.size())
                                                            : "";
  return RutaPropia("database/" + nombre + sufijo + ".xml");
}
} // namespace

std::function<void(std::function<void()>)> EscribirAparte = [](const auto& tarea) { tarea(); };

void GuardarFicherosHorarios(const std::vector<const Edificio*>& variantes) {
  std::vector<Fichero> ficheros;
  for (const Edificio* e : variantes) {
    const calculo* c = e->ObtenerCalculo();
    if (!c || !c->TieneResultados) continue;
    Fichero entradas{Ruta(*e, "Prueba"), {{"Hora", 0, std::vector<float>(HORAS + 1)}}};
    for (int h = 1; h <= HORAS; ++h) entradas.columnas[0].horas[h] = float(h);
    for (const ColumnaHoraria& columna : COLUMNAS_HORARIAS) {
      const SerieHoraria& serie = c->*columna.serie;
      entradas.columnas.push_back({columna.nombre, columna.decimales, {serie.begin(), serie.end()}});
    }
    Fichero sistemas{Ruta(*e, "PruebaBis"), {}};
    for (const DetalleHorario::Columna& columna : c->Detalle.Columnas())
      sistemas.columnas.push_back({columna.Nombre(), columna.decimales, columna.horas});
    ficheros.push_back(std::move(entradas));
    ficheros.push_back(std::move(sistemas));
  }
  if (ficheros.empty()) return;
  EscribirAparte([ficheros = std::move(ficheros)] {
    std::string texto;
    texto.reserve(8'000'000);
    for (const Fichero& f : ficheros) {
      Componer(f.columnas, texto);
      static_cast<void>(EscribirFichero(f.ruta, texto));
    }
  });
}
