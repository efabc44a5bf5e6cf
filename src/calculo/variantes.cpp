#include "calculo/variantes.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/referencia.h"
#include "calculo/mejoras/analisis.h"
#include "calculo/mejoras/progreso.h"
#include "Edificio/GestorEdifActivo.h"
#include "Ufunbas/Ufunbas.h"

namespace {
class Activo {
public:
  ~Activo() { entorno.GestorEdificios->EdificioActivo = edificio; }

private:
  Edificio* const edificio = EdificioActivo();
};
} // namespace

bool CalcularVarianteActiva() {
  Edificio& edificio = *EdificioActivo();
  calculo& c = *edificio.ObtenerCalculo();
  if (c.Elementos.empty()) TFunBas::InvalidarResultados(&edificio); // its run went into another map
  entorno.CalculoInterrumpido = false;
  if (CalcularVariante(c.Elementos) && !entorno.CalculoInterrumpido) {
    DescartarEstudioAntiguo(edificio);
    return true;
  }
  c.OlvidarResultados();
  return false;
}

bool CalcularTodasVariantes() {
  const std::vector<Edificio*> variantes = entorno.GestorEdificios->Variantes();
  const Activo elegida;
  ProgresoPorPartes progreso(int(variantes.size()));
  bool todas = true, interrumpido = false;
  for (Edificio* variante : variantes) {
    entorno.GestorEdificios->EdificioActivo = variante;
    todas &= CalcularVarianteActiva();
    interrumpido |= entorno.CalculoInterrumpido;
    progreso.Siguiente();
  }
  entorno.CalculoInterrumpido = interrumpido;
  return todas;
}
