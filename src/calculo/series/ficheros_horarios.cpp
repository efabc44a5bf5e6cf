/*
 * Turns the hourly results of the given variants into XML texts, one Item for an hour, and has
 * them written by a task that may run elsewhere. GuardarFicherosHorarios copies the columns and
 * puts them by path into a shared map, then starts EscribirPendientes through EscribirAparte
 * unless a writer is already at work. The writer takes one file after another out of the map until
 * it is empty. The map and the flag are touched only with the mutex held, while composing and
 * writing go on without it.
 */
#include "calculo/series/ficheros_horarios.h"
#include "calculo/clima/series_horarias.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "plataforma/ruta.h"
#include <cmath>
#include <map>
#include <mutex>
#include <utility>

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
using Columnas = std::vector<Columna>;

// What waits to be written, by path: the hours of a newer run take the place of those of the one before.
std::mutex cerrojo;
std::map<std::string, Columnas> pendientes;
bool escribiendo = false; // somebody goes through them

// Into the same memory file after file.
void Componer(const Columnas& columnas, std::string& texto) {
  texto = "\xEF\xBB\xBF<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<DatosDASNO6.1>\n";
  for (int h = 1; h <= HORAS; ++h) {
    texto += "\t<Item";
    // Hours are indexed from 1, so a column needs 8761 places and its place 0 is never written.
    for (const Columna& c : columnas)
      if (!std::isnan(c.horas[h]))
        texto.append(c.atributo).append(FormatearCincoCifras(c.horas[h], c.decimales)) += '"';
    texto += "/>\n";
  }
  texto += "</DatosDASNO6.1>\n";
}

void EscribirPendientes() {
  std::string texto;
  texto.reserve(8'000'000);
  for (;;) {
    std::unique_lock turno(cerrojo);
    escribiendo = !pendientes.empty();
    if (!escribiendo) return;
    // Taken out of the map under the lock, the file belongs to this thread alone. A newer run can
    // put the same path in again meanwhile, and a later turn writes it.
    const auto fichero = pendientes.extract(pendientes.begin());
    turno.unlock();
    Componer(fichero.mapped(), texto);
    static_cast<void>(EscribirRehacible(fichero.key(), texto));
  }
}

std::string Ruta(const Edificio& edificio, const std::string& nombre) {
  // "Rehab_3" gives "R3", so "Prueba" becomes "database/PruebaR3.xml"; a variant that is neither
  // reference nor improvement gets no suffix.
  const std::string &variante = edificio.Variante, mejora = "Rehab_";
  const std::string sufijo = variante == VAR_REFERENCIA     ? variante
                             : variante.starts_with(mejora) ? "R" + variante.substr(mejora.size())
                                                            : "";
  return RutaPropia("database/" + nombre + sufijo + ".xml");
}
} // namespace

std::function<void(std::function<void()>)> EscribirAparte = [](const auto& tarea) { tarea(); };

void GuardarFicherosHorarios(const std::vector<const Edificio*>& variantes) {
  std::map<std::string, Columnas> ficheros;
  for (const Edificio* e : variantes) {
    const calculo* c = e->ObtenerCalculo();
    if (!c || !c->TieneResultados) continue;
    Columnas& entradas = ficheros[Ruta(*e, "Prueba")];
    entradas.push_back({"Hora", 0, std::vector<float>(HORAS + 1)});
    for (int h = 1; h <= HORAS; ++h) entradas[0].horas[h] = float(h);
    for (const ColumnaHoraria& columna : COLUMNAS_HORARIAS) {
      const SerieHoraria& serie = c->*columna.serie;
      entradas.push_back({columna.nombre, columna.decimales, {serie.begin(), serie.end()}});
    }
    Columnas& sistemas = ficheros[Ruta(*e, "PruebaBis")];
    for (const DetalleHorario::Columna& columna : c->Detalle.Columnas())
      sistemas.push_back({columna.Nombre(), columna.decimales, columna.horas});
  }
  if (ficheros.empty()) return;
  std::unique_lock turno(cerrojo);
  ficheros.merge(pendientes); // what both have stays as it is here
  pendientes = std::move(ficheros);
  // A writer at work will find these files: it clears the flag only under this same lock and only
  // with the map empty.
  if (std::exchange(escribiendo, true)) return;
  // The task may run right here and takes the lock itself, so it must be free by now.
  turno.unlock();
  EscribirAparte(EscribirPendientes);
}
