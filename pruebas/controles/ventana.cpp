/*
 * Builds the test window from its control table and joins the names of the handlers that ran into
 * one line of text.
 */
#include "ventana.h"

TPrueba* Prueba = nullptr;
std::function<void(TPrueba&)> TPrueba::alCrear;

// Both macros must be defined before montar.inc, which uses them.
#define VENTANA TPrueba
#define TABLA "../pruebas/controles/prueba.tabla"
#include "plataforma/controles/montar.inc"

void TPrueba::Nota(const std::string& que) { notas += (notas.empty() ? "" : " ") + que; }

void TPrueba::Anotar(TObject* Sender) {
  Nota(Sender->Name);
  // Called after the note is made, so the callback already finds it in notas.
  if (alAnotar) alAnotar(Sender);
}

void TPrueba::Mostrada(TObject* Sender) { Nota(std::string(Sender->Name) + ".show"); }

void TPrueba::FormCreate(TObject*) {
  if (alCrear) alCrear(*this);
}
