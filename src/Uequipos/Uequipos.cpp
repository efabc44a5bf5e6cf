/*
 * Makes the controls of the equipment window from the tables named in its macros and opens the
 * window on the tab whose key the main window holds.
 */
#include "Uequipos/Uequipos.h"
#include "Uform1/paginas.h"
#include "Uform1/Uform1.h"

TTEquipos* TEquipos = nullptr;

// montar.inc works from these names, so they must be defined before it is included.
#define VENTANA TTEquipos
#define MARCO "Uform1/marco_pagina.tabla"
#define TABLA "Uequipos/Uequipos.tabla"
#define MANEJADORES_PENDIENTES // until the last page has its handlers
#include "plataforma/controles/montar.inc"

namespace {

// What shows and what stores a page: one row each.
struct Pagina {
  // Pointers to members: the row names no window, and the loops below apply it to their own
  // instance.
  TTab TTEquipos::*hoja;
  void (TTEquipos::*refrescar)();
  void (TTEquipos::*confirmar)();
};
const std::initializer_list<Pagina> PAGINAS = {};

} // namespace

bool TTEquipos::EsMia(const std::string& clave) const { return clave == PAG_EQUIPOS; }

void TTEquipos::FormCreate(TObject* Sender) {
  TPagina::FormCreate(Sender);
  PageControl1.ActivePage(HojaDe(Form1->PaginaSiguiente));
}

void TTEquipos::ConfirmarEdicionPendiente() {
  for (const Pagina& p : PAGINAS)
    if (p.confirmar && EnVista(this->*p.hoja)) (this->*p.confirmar)();
}

void TTEquipos::RefrescarPagina() {
  for (const Pagina& p : PAGINAS)
    if (p.refrescar && EnVista(this->*p.hoja)) (this->*p.refrescar)();
}
