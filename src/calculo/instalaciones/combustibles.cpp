/*
 * Finds the fuel text of a generator from its record, by machine kind and boiler number, and turns
 * such a text into the energy carrier under which its use is counted.
 */
#include "calculo/instalaciones/combustibles.h"
#include "Edificio/clases_generador.h"
#include "Edificio/Instalaciones.h"
#include "Edificio/textos.h"

// Empty in two cases: the text is not in the list, or it is there but has no vector of its own.
std::optional<VectorEnergetico> VectorDe(std::string_view combustible) {
  const Portador* p = BuscarPortador(combustible);
  if (!p || p->vector == VectorEnergetico::Ninguno) return {};
  return p->vector;
}

bool EsBiomasa(const Instalaciones& e, int caldera) {
  return (caldera == 1 ? e.TipoGenerador1 : e.TipoGenerador2) == CALDERA_BIOMASA;
}

// The view may point into the record's own strings, so it must not outlive the record or a change
// of its fuel.
std::string_view CombustibleCaldera(const Instalaciones& e, int caldera) {
  if (!EsBiomasa(e, caldera)) return caldera == 1 ? e.CombCalor1 : e.CombCalor2;
  const std::string& biomasa = caldera == 1 ? e.CombCalorBio1 : e.CombCalorBio2;
  // Whoever turns a boiler to biomass sees pellets chosen, though the record holds no choice yet.
  return biomasa.empty() ? COMB_BIO_PELLET : std::string_view(biomasa);
}

std::string_view CombustibleEquipo(const Instalaciones& e) {
  const ClaseGenerador& clase = ClaseDe(e.Seleccion);
  if (clase.maquina == ClaseGenerador::Maquina::Caldera) return CombustibleCaldera(e, 1);
  // The boiler of a hybrid is the second generator of the record, hence the 2.
  if (clase.maquina == ClaseGenerador::Maquina::Hibrido) return CombustibleCaldera(e, 2);
  if (clase.Estacional()) return e.CombEst;
  return COMB_ELECTRICIDAD;
}
