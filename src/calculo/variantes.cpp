#include "calculo/variantes.h"
#include "calculo/calculo.h"
#include "calculo/impedimentos.h"
#include "calculo/mejoras/analisis.h"
#include "calculo/paralelo.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"

namespace {
bool PonerAlDia(const std::vector<Edificio*>& variantes) {
  // A run whose elements went elsewhere also did without the reference building.
  for (Edificio* v : variantes)
    if (v->ObtenerCalculo()->Elementos.empty()) TFunBas::InvalidarResultados(v);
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
  const bool todas = CalcularVariantes(posibles) && posibles.size() == variantes.size();
  entorno.CalculoInterrumpido = !todas;
  for (Edificio* v : posibles)
    if (v->ObtenerCalculo()->TieneResultados) DescartarEstudioAntiguo(*v);
  return todas;
}
} // namespace

bool CalcularVariante(Edificio& edificio) { return PonerAlDia({&edificio}); }

bool CalcularTodasVariantes() { return PonerAlDia(entorno.GestorEdificios->Variantes()); }
