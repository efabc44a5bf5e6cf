#include "calculo/variantes.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/paralelo.h"
#include "calculo/calificacion/referencia.h"
#include "calculo/mejoras/analisis.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "Ufunbas/Ufunbas.h"

// A run whose elements went into another map is made again.
static void ExigirElementos(Edificio& edificio) {
  if (edificio.ObtenerCalculo()->Elementos.empty()) TFunBas::InvalidarResultados(&edificio);
}

bool CalcularVarianteActiva() {
  Edificio& edificio = *EdificioActivo();
  calculo& c = *edificio.ObtenerCalculo();
  ExigirElementos(edificio);
  entorno.CalculoInterrumpido = false;
  if (CalcularVariante(c.Elementos) && !entorno.CalculoInterrumpido) {
    DescartarEstudioAntiguo(edificio);
    return true;
  }
  c.OlvidarResultados();
  return false;
}

bool CalcularTodasVariantes() {
  GestorEdifActivo& gestor = *entorno.GestorEdificios;
  const std::vector<Edificio*> variantes = gestor.Variantes();
  for (Edificio* variante : variantes) ExigirElementos(*variante);
  entorno.CalculoInterrumpido = false;
  const bool todas = CalcularVariantes(variantes);
  const VarianteActiva elegida;
  for (Edificio* variante : variantes) {
    gestor.EdificioActivo = variante;
    if (variante->ObtenerCalculo()->TieneResultados()) DescartarEstudioAntiguo(*variante);
  }
  return todas;
}
