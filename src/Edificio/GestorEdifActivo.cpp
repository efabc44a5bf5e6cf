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
constexpr int PRIMERA_MEJORA = 2, NUMERO = 7;

int Posicion(const std::string& nombre) {
  for (int i = 0; i < NUMERO; ++i)
    if (nombre == NOMBRES_VARIANTE[i]) return i;
  return -1;
}

void Vaciar(Edificio*& variante) {
  delete variante;
  variante = nullptr;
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

void GestorEdifActivo::EliminarTodos() {
  EdificioActivo = nullptr;
  for (Variante v : VARIANTES) Vaciar(this->*v);
}

void GestorEdifActivo::Reiniciar() {
  EliminarTodos();
  EdificioActivo = Viejo = new Edificio;
}

void GestorEdifActivo::NuevaVariante(const std::string& ranura) {
  int i = Posicion(ranura);
  if (i < PRIMERA_MEJORA) return;
  Vaciar(this->*VARIANTES[i]);
  EdificioActivo = this->*VARIANTES[i] = new Edificio;
}

void GestorEdifActivo::NuevoEdificioBase() {
  auto lugar = EdificioActivo->ObtenerLocalizacion();
  auto clima = EdificioActivo->ObtenerDatosClimaticos();
  Reiniciar();
  Viejo->AsignarLocalizacion(lugar);
  Viejo->AsignarDatosClimaticos(clima);
}

void GestorEdifActivo::Anadir(std::unique_ptr<Edificio> edificio) {
  for (Variante v : VARIANTES)
    if (!(this->*v) && v != &GestorEdifActivo::Referencia) {
      EdificioActivo = this->*v = edificio.release();
      return;
    }
}

void GestorEdifActivo::DuplicarActivo() {
  for (int i = PRIMERA_MEJORA; i < NUMERO; ++i)
    if (!(this->*VARIANTES[i])) {
      EdificioActivo = this->*VARIANTES[i] = ClonarEdificio(EdificioActivo);
      return;
    }
}

void GestorEdifActivo::CrearReferencia() {
  bool activa = EsActivo(VAR_REFERENCIA);
  Vaciar(Referencia);
  Referencia = ClonarEdificio(Viejo);
  if (activa) EdificioActivo = Referencia;
}

void GestorEdifActivo::TomarReferencia(GestorEdifActivo& otro) {
  const bool activa = EsActivo(VAR_REFERENCIA);
  std::swap(Referencia, otro.Referencia);
  if (activa) EdificioActivo = Referencia;
}

void GestorEdifActivo::Eliminar(const std::string& ranura) {
  int i = Posicion(ranura);
  if (i < 0) return;
  if (ranura == VAR_REFERENCIA) {
    if (EsActivo(ranura)) EdificioActivo = Viejo;
    Vaciar(Referencia);
    return;
  }
  if (ranura == VAR_VIEJO && !Rehab_1) return; // a project always has a base building
  Vaciar(this->*VARIANTES[i]);
  for (int j = i == 0 ? PRIMERA_MEJORA : i + 1; j < NUMERO; i = j++)
    if (this->*VARIANTES[j]) {
      this->*VARIANTES[i] = ClonarEdificio(this->*VARIANTES[j]);
      Vaciar(this->*VARIANTES[j]);
    }
  EdificioActivo = Viejo;
}

Edificio* ClonarEdificio(const Edificio* origen) { return new Edificio(*origen); }

VariantesPrestadas::VariantesPrestadas(const GestorEdifActivo& proyecto, Edificio* activo) {
  for (Variante v : VARIANTES) this->*v = proyecto.*v;
  EdificioActivo = activo;
}

VariantesPrestadas::~VariantesPrestadas() {
  for (Variante v : VARIANTES) this->*v = nullptr;
}
