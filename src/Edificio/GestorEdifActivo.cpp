/*
 * Keeps the project's variants in one table of member pointers, so a slot name leads to a position
 * and that to the owning pointer. Changes to a slot go through Poner, which frees the old
 * building, so callers must reset EdificioActivo if it pointed there. The reference building sits
 * in the same table but is skipped when variants are counted, listed or added.
 */
#include "Edificio/GestorEdifActivo.h"
#include "Edificio/textos.h"
#include <utility>

namespace {
using Variante = Edificio* GestorEdifActivo::*;

// In the order of NOMBRES_VARIANTE.
constexpr Variante VARIANTES[] = {&GestorEdifActivo::Viejo,   &GestorEdifActivo::Referencia,
                                  &GestorEdifActivo::Rehab_1, &GestorEdifActivo::Rehab_2,
                                  &GestorEdifActivo::Rehab_3, &GestorEdifActivo::Rehab_4,
                                  &GestorEdifActivo::Rehab_5};
constexpr int REFERENCIA = 1, PRIMERA_MEJORA = 2, NUMERO = 7;

int Posicion(const std::string& nombre) {
  for (int i = 0; i < NUMERO; ++i)
    if (nombre == NOMBRES_VARIANTE[i]) return i;
  return -1;
}

// Takes ownership of nuevo and deletes the previous occupant; an EdificioActivo that pointed to
// that one dangles until the caller resets it.
Edificio* Poner(GestorEdifActivo& gestor, int i, Edificio* nuevo) {
  delete std::exchange(gestor.*VARIANTES[i], nuevo);
  if (nuevo) nuevo->Variante = NOMBRES_VARIANTE[i];
  return nuevo;
}
} // namespace

void GestorEdifActivo::Activar(const std::string& ranura) {
  int i = Posicion(ranura);
  if (i >= 0 && this->*VARIANTES[i]) EdificioActivo = this->*VARIANTES[i];
}

bool GestorEdifActivo::EsActivo(const std::string& ranura) const {
  int i = Posicion(ranura);
  return i >= 0 && EdificioActivo && EdificioActivo == this->*VARIANTES[i];
}

// Starts at 1 for the base building without looking at its slot; with Rehab_1 and Rehab_2 filled
// the result is 3.
int GestorEdifActivo::NumeroEdificios() const {
  int n = 1;
  for (int i = PRIMERA_MEJORA; i < NUMERO; ++i) n += this->*VARIANTES[i] != nullptr;
  return n;
}

std::vector<Edificio*> GestorEdifActivo::Variantes() const {
  std::vector<Edificio*> lista;
  for (int i = 0; i < NUMERO; ++i)
    if (Edificio* variante = this->*VARIANTES[i]; variante && variante != Referencia)
      lista.push_back(variante);
  return lista;
}

std::string GestorEdifActivo::NombreDe(const Edificio& variante) const {
  for (int i = 0; i < NUMERO && NumeroEdificios() > 1; ++i)
    if (this->*VARIANTES[i] == &variante && &variante != Referencia)
      return i == 0 ? "Base" : NOMBRES_VARIANTE[i];
  return "";
}

std::string GestorEdifActivo::TituloDe(const Edificio& variante) const {
  const std::string nombre = NombreDe(variante), &titulo = variante.ObtenerDatosGenerales().Edificio_Titulo;
  return nombre + (nombre.empty() || titulo.empty() ? "" : ": ") + titulo;
}

void GestorEdifActivo::EliminarTodos() {
  EdificioActivo = nullptr;
  for (int i = 0; i < NUMERO; ++i) Poner(*this, i, nullptr);
}

void GestorEdifActivo::Reiniciar() {
  EliminarTodos();
  EdificioActivo = Poner(*this, 0, new Edificio);
}

void GestorEdifActivo::NuevaVariante(const std::string& ranura) {
  int i = Posicion(ranura);
  if (i >= PRIMERA_MEJORA) EdificioActivo = Poner(*this, i, new Edificio);
}

void GestorEdifActivo::NuevoEdificioBase() {
  // Fetched first, because Reiniciar deletes the building they come from.
  auto lugar = EdificioActivo->ObtenerLocalizacion();
  auto clima = EdificioActivo->ObtenerDatosClimaticos();
  Reiniciar();
  Viejo->AsignarLocalizacion(lugar);
  Viejo->AsignarDatosClimaticos(clima);
}

void GestorEdifActivo::Anadir(std::unique_ptr<Edificio> edificio) {
  // When no slot is free, edificio still owns the building and deletes it on return.
  for (int i = 0; i < NUMERO; ++i)
    if (!(this->*VARIANTES[i]) && i != REFERENCIA) {
      EdificioActivo = Poner(*this, i, edificio.release());
      return;
    }
}

void GestorEdifActivo::DuplicarActivo() {
  for (int i = PRIMERA_MEJORA; i < NUMERO; ++i)
    if (!(this->*VARIANTES[i])) {
      EdificioActivo = Poner(*this, i, ClonarEdificio(EdificioActivo));
      return;
    }
}

void GestorEdifActivo::CrearReferencia() { PonerReferencia(std::make_unique<Edificio>(*Viejo)); }

void GestorEdifActivo::PonerReferencia(std::unique_ptr<Edificio> edificio) {
  // Asked before Poner, which replaces the old reference and so loses the match.
  const bool activa = EsActivo(VAR_REFERENCIA);
  Poner(*this, REFERENCIA, edificio.release());
  if (activa) EdificioActivo = Referencia;
}

void GestorEdifActivo::Eliminar(const std::string& ranura) {
  int i = Posicion(ranura);
  if (i < 0) return;
  if (ranura == VAR_REFERENCIA) {
    if (EsActivo(ranura)) EdificioActivo = Viejo;
    Poner(*this, REFERENCIA, nullptr);
    return;
  }
  if (ranura == VAR_VIEJO && !Rehab_1) return; // a project always has a base building
  Poner(*this, i, nullptr);
  // Closes the gap by copying each later variant one slot down, with i trailing j: deleting
  // Rehab_2 of three puts a copy of Rehab_3 in its slot and empties Rehab_3. Deleting the base
  // starts from Rehab_1, stepping over the reference.
  for (int j = i == 0 ? PRIMERA_MEJORA : i + 1; j < NUMERO; i = j++)
    if (this->*VARIANTES[j]) {
      Poner(*this, i, ClonarEdificio(this->*VARIANTES[j]));
      Poner(*this, j, nullptr);
    }
  // The active building may have been deleted or replaced by a copy, so the base takes over.
  EdificioActivo = Viejo;
}

Edificio* ClonarEdificio(const Edificio* origen) { return new Edificio(*origen); }
