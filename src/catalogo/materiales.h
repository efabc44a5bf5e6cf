#pragma once
// The material database: the official catalogue and the user's own materials, for walls and for slabs. Each
// operation reads the file, and writes it when it changes something.
#include "catalogo/capa.h"

class Materiales {
public:
  explicit Materiales(const std::string& grupoComposicion); // the group of the element decides walls or slabs

  static constexpr const char* TODOS = "Todos";
  std::vector<std::string> Grupos(const std::string& cte) const; // "Todos" first
  std::vector<Capa> Lista(const std::string& grupo, const std::string& cte) const;

  // Those that change something return the position of the material within its group, -1 when it is not there
  // any more: another window works on the same file, and one that has moved is still the one that was chosen.
  int AnadirEspesor(const Capa& elegido, float espesor); // the same material, among its siblings
  // A material of the user's in the group of the chosen one. Takes name, thickness, initials and vapour
  // factor, then the resistance in the group without inertia, or conductivity, density and specific heat.
  int AnadirMaterial(const Capa& elegido, const Capa& nuevo);
  int Eliminar(const Capa& elegido);
  int Mover(const Capa& elegido, int paso);

private:
  XMLNode Origen(const XMLNode& raiz, const std::string& cte) const;
  XMLNode Grupo(const XMLNode& raiz, const Capa& elegido) const;
  float ResistenciaCamara(const std::string& grupo, float espesor) const; // -1: no air gap
  bool muros;
};
