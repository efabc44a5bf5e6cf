#include "Uresultadost/Uresultadost.h"
#include "Uform1/paginas.h"
#include "Uform1/Uform1.h"

TResultadosT* ResultadosT = nullptr;

#define VENTANA TResultadosT
#define MARCO "Uform1/marco_pagina.tabla"
#define TABLA "Uresultadost/Uresultadost.tabla"
#define MANEJADORES_PENDIENTES // until the last page has its handlers
#include "plataforma/controles/montar.inc"

namespace {

// What shows and what stores a page: one row each.
struct Pagina {
  TTab TResultadosT::*hoja;
  void (TResultadosT::*refrescar)();
  void (TResultadosT::*confirmar)();
};
const std::initializer_list<Pagina> PAGINAS = {};

} // namespace

bool TResultadosT::EsMia(const std::string& clave) const {
  return clave == PAG_RESULTADOS || clave == PAG_COMPARACION;
}

void TResultadosT::FormCreate(TObject* Sender) {
  TPagina::FormCreate(Sender);
  PageControl1.ActivePage(HojaDe(Form1->PaginaSiguiente));
}

void TResultadosT::ConfirmarEdicionPendiente() {
  for (const Pagina& p : PAGINAS)
    if (p.confirmar && EnVista(this->*p.hoja)) (this->*p.confirmar)();
}

void TResultadosT::RefrescarPagina() {
  for (const Pagina& p : PAGINAS)
    if (p.refrescar && EnVista(this->*p.hoja)) (this->*p.refrescar)();
}
