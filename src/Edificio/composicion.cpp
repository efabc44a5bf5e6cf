/*
 * Keeps each material's count of uses in step with the layers that point to it: adding a layer
 * raises it, removing or emptying lowers it. Materials are not freed here, so they must outlive
 * the composition, whose destructor still reaches them through Vaciar.
 */
#include "Edificio/composicion.h"
#include "Edificio/textos.h"
#include <tuple>
#include <utility>

material::material(std::string nombre, float espesor, float conductividad, float densidad,
                   float calorEspecifico, std::string iniciales, float resistencia, float resisVapor,
                   std::string material, std::string grupo, std::string cte, std::string aplicacion)
    : Nombre_material(std::move(nombre)), Espesor(espesor), Conductividad(conductividad), Densidad(densidad),
      CalorEspecifico(calorEspecifico), Iniciales(std::move(iniciales)), Resistencia_termica(resistencia),
      Resisvidad_relativa_vapor(resisVapor), Material(std::move(material)), Grupo(std::move(grupo)),
      Pertenece_a_base_de_datos_CTE(std::move(cte)), Aplicacion(std::move(aplicacion)) {}

bool material::operator==(const material& o) const {
  const auto valores = [](const material& m) {
    // Floats are compared exactly; initials, kind, group, catalogue mark, application and uses
    // don't count, so entries that differ just there are equal.
    return std::tie(m.Nombre_material, m.Espesor, m.Conductividad, m.Resistencia_termica, m.Densidad,
                    m.CalorEspecifico, m.Resisvidad_relativa_vapor);
  };
  return valores(*this) == valores(o);
}

material* composicion::AnadirMaterial(material* m) {
  if (Nombre == SIN_DEFINIR) Nombre.clear(); // files say so of one that nobody named
  Capas.push_back(m);
  m->IncrementarUsos();
  return m;
}

material* composicion::QuitarMaterial(int capa) {
  // Taken out before the erase, which drops the pointer; capa must lie in 0 to NumeroCapas() - 1.
  material* m = Capas[capa];
  Capas.erase(Capas.begin() + capa);
  m->DecrementarUsos();
  return m;
}

void composicion::Vaciar() {
  for (material* m : Capas) m->DecrementarUsos();
  Capas.clear();
}
