/*
 * Defines the globals of the test window, has its building code included with the two macros set
 * beforehand, and notes each handler before running the action registered for it.
 */
#include "ventana.h"

TPrueba *Prueba = nullptr, *Otra = nullptr;
std::map<std::string, std::function<void(TPrueba&)>> TPrueba::hacer;

#define VENTANA TPrueba
#define TABLA "plataforma/controles/prueba.tabla"
#include "plataforma/controles/montar.inc"

void TPrueba::Nota(TObject* quien, const char* que) {
  const std::string nota = std::string(quien->Name) + que;
  notas += (notas.empty() ? "" : " ") + nota;
  const auto i = hacer.find(nota);
  if (i != hacer.end()) {
    // Copied, because the action may change the map and so destroy the function while it runs.
    const auto accion = i->second;
    accion(*this);
  }
}
