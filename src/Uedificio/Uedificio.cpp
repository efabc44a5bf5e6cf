/*
 * Opens the building window on the tab that Form1 asks for, then passes each refresh or confirm
 * request through one table of member pointers to the page in sight.
 */
#include "Uedificio/Uedificio.h"
#include "Uform1/paginas.h"
#include "Uform1/Uform1.h"

TDefEdificio* DefEdificio = nullptr;

#define VENTANA TDefEdificio
#define MARCO "Uform1/marco_pagina.tabla"
#define TABLA "Uedificio/Uedificio.tabla"
#define MANEJADORES_PENDIENTES // until the last page has its handlers
#include "plataforma/controles/montar.inc"

namespace {

// What shows and what stores a page: one row each.
struct Pagina {
  TTab TDefEdificio::*hoja;
  void (TDefEdificio::*refrescar)();
  void (TDefEdificio::*confirmar)();
};
// A page without a row here is neither refreshed nor stored by the two loops below; a null handler
// skips just that step.
const std::initializer_list<Pagina> PAGINAS = {
    {&TDefEdificio::TSPT, &TDefEdificio::RefrescarPaginaPT, &TDefEdificio::ConfirmarPuentesTermicos},
};

} // namespace

bool TDefEdificio::EsMia(const std::string& clave) const { return clave == PAG_GLOBAL || clave == PAG_MUROS; }

void TDefEdificio::FormCreate(TObject* Sender) {
  TPagina::FormCreate(Sender);
  PageControl1.ActivePage(HojaDe(Form1->PaginaSiguiente));
}

// Stores only a page still in sight, so it has to run before the tab changes.
void TDefEdificio::ConfirmarEdicionPendiente() {
  for (const Pagina& p : PAGINAS)
    if (p.confirmar && EnVista(this->*p.hoja)) (this->*p.confirmar)();
}

void TDefEdificio::RefrescarPagina() {
  for (const Pagina& p : PAGINAS)
    if (p.refrescar && EnVista(this->*p.hoja)) (this->*p.refrescar)();
}
