#pragma once
// The database of constructions: by composition group, then by subtype. Each operation reads the file, and
// writes it when it changes something.
#include "catalogo/capa.h"

class Edificio;

struct Solucion {
  std::string subtipo;
  int posicion; // within its subtype
  std::string nombre;
  std::vector<Capa> capas; // from the exterior or top side
  float U, peso;
};

class Composiciones {
public:
  explicit Composiciones(std::string grupo); // "Muros_exterior-interior"...

  std::vector<std::string> Subtipos() const;
  std::vector<Solucion> Lista(const std::string& subtipo = "") const; // "": of all subtypes

  void Anadir(const std::string& subtipo, const std::string& nombre, const std::vector<Capa>& capas);
  void Eliminar(const Solucion& solucion);
  int Mover(const Solucion& solucion, int paso); // returns the new position

  // Puts the construction into an element of the building, in place of the one it had.
  void Asignar(Edificio& edificio, int ranura, const Solucion& solucion) const;

  const std::string grupo;
  const float he, hi; // W/m2K; 9999 against the ground
};
