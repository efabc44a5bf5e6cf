#include "calculo/variantes.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/paralelo.h"
#include "calculo/mejoras/analisis.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "Ufunbas/Ufunbas.h"

namespace {
bool PonerAlDia(const std::vector<Edificio*>& variantes) {
  // A run whose elements went elsewhere also did without the reference building.
  for (Edificio* v : variantes)
    if (v->ObtenerCalculo()->Elementos.empty()) TFunBas::InvalidarResultados(v);
  entorno.CalculoInterrumpido = false;
  const bool todas = CalcularVariantes(variantes);
  for (Edificio* v : variantes)
    if (v->ObtenerCalculo()->TieneResultados()) DescartarEstudioAntiguo(*v);
  return todas;
}
} // namespace

bool CalcularVarianteActiva() { return PonerAlDia({EdificioActivo()}); }

bool CalcularTodasVariantes() { return PonerAlDia(entorno.GestorEdificios->Variantes()); }
