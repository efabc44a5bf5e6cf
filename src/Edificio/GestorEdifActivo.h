#pragma once
// The project's variants in seven named slots (NOMBRES_VARIANTE), one of them active.
#include "Edificio/Edificio.h"

class GestorEdifActivo {
public:
  static constexpr int MAXIMO = 6; // variants, without the reference building

  Edificio* EdificioActivo = nullptr; // equals one of the slots

  // Slots, owned; the improved variants fill from the first without gaps
  Edificio* Viejo = nullptr;      // base building
  Edificio* Referencia = nullptr; // reference building, never counted
  Edificio* Rehab_1 = nullptr;
  Edificio* Rehab_2 = nullptr;
  Edificio* Rehab_3 = nullptr;
  Edificio* Rehab_4 = nullptr;
  Edificio* Rehab_5 = nullptr;

  GestorEdifActivo() = default;
  GestorEdifActivo(const GestorEdifActivo&) = delete;
  GestorEdifActivo& operator=(const GestorEdifActivo&) = delete;
  ~GestorEdifActivo() { EliminarTodos(); }

  // A name that is no slot, or an empty slot, changes nothing.
  void Activar(const std::string& ranura);
  bool EsActivo(const std::string& ranura) const;
  int NumeroEdificios() const;              // 1 to MAXIMO
  std::vector<Edificio*> Variantes() const; // those, the base building first
  // "Base" or "Rehab_1", as the user sees it; "" for the only one and for a building that is none.
  std::string NombreDe(const Edificio& variante) const;
  std::string TituloDe(const Edificio& variante) const; // "Rehab_1: Calle Mayor 5"

  void EliminarTodos();
  void Reiniciar();                              // one new base building, active
  void NuevaVariante(const std::string& ranura); // "Rehab_1" to "Rehab_5": a new building, active
  void NuevoEdificioBase();                      // as Reiniciar, keeping place and climate
  // Into the first free slot, active: the base building's when there is none. Nothing once all six are taken.
  void Anadir(std::unique_ptr<Edificio> edificio);
  void DuplicarActivo();  // into the first free improved slot, active
  void CrearReferencia(); // copy of the base building
  void PonerReferencia(std::unique_ptr<Edificio> edificio);
  // Later variants move down by copying: the caller binds a new calculation to each.
  void Eliminar(const std::string& ranura);
};

Edificio* ClonarEdificio(const Edificio* origen); // the caller owns it
