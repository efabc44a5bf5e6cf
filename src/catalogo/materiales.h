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

  // The same material in another thickness, among its siblings.
  void AnadirEspesor(const Capa& elegido, float espesor);
  // A material of the user's in the group of the chosen one. Takes name, thickness, initials and vapour
  // factor, then the resistance in the group without inertia, or conductivity, density and specific heat.
  void AnadirMaterial(const Capa& elegido, const Capa& nuevo);
  // Position within the group of the chosen one.
  void Eliminar(const Capa& elegido, int posicion);
  int Mover(const Capa& elegido, int posicion, int paso); // returns the new position

private:
  XMLNode Origen(const XMLNode& raiz, const std::string& cte) const;
  XMLNode Grupo(const XMLNode& raiz, const Capa& elegido) const;
  float ResistenciaCamara(const std::string& grupo, float espesor) const; // -1: no air gap
  bool muros;
};
