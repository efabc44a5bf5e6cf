/*
 * Brings variants up to date, one alone or all of them. Both entry points go through PonerAlDia,
 * which sets aside those with impediments, hands the rest to CalcularVariantes, writes the hourly
 * files of the newly calculated ones and leaves the outcome in entorno.CalculoInterrumpido.
 */
#include "calculo/variantes.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/referencia.h"
#include "calculo/impedimentos.h"
#include "calculo/paralelo.h"
#include "calculo/series/ficheros_horarios.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include <algorithm>

namespace {
bool PonerAlDia(const std::vector<Edificio*>& variantes) {
  // A run whose elements went elsewhere also did without the reference building.
  for (Edificio* v : variantes)
    if (v->ObtenerCalculo()->ValoresResultados.empty()) v->ObtenerCalculo()->PedirCalculo();
  entorno.CalculoInterrumpido = false;
  std::vector<Edificio*> posibles;
  AvisosVariantes impedimentos;
  for (Edificio* v : variantes) {
    const auto avisos = ImpedimentosCalculo(*v);
    if (avisos.empty())
      posibles.push_back(v);
    else
      v->ObtenerCalculo()->OlvidarResultados();
    for (const auto& a : avisos) impedimentos.Anotar(*v, a);
  }
  impedimentos.Mostrar();
  // Has to be listed before CalcularVariantes, since afterwards TieneResultados no longer tells
  // new results from old ones.
  std::vector<const Edificio*> nuevas;
  for (const Edificio* v : posibles)
    if (!v->ObtenerCalculo()->TieneResultados) nuevas.push_back(v);
  // A refused variant makes the answer false even when the rest came out well.
  const bool todas = CalcularVariantes(posibles) && posibles.size() == variantes.size();
  if (std::ranges::any_of(nuevas, [](const Edificio* v) { return SeComparaConReferencia(*v); }))
    nuevas.push_back(entorno.GestorEdificios->Referencia);
  GuardarFicherosHorarios(nuevas);
  entorno.CalculoInterrumpido = !todas;
  return todas;
}
} // namespace

bool CalcularVariante(Edificio& edificio) { return PonerAlDia({&edificio}); }

bool CalcularTodasVariantes() { return PonerAlDia(entorno.GestorEdificios->Variantes()); }
