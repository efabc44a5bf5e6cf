#include "Uresultadost/Uresultadost.h"
#include "Uform1/paginas.h"
#include "Uform1/Uform1.h"

TResultadosT* ResultadosT = nullptr;

TResultadosT::TResultadosT(TComponent* dueno) : TPagina(dueno) {}
TResultadosT::~TResultadosT() = default;

#define VENTANA TResultadosT
#define MARCO "Uform1/marco_pagina.tabla"
#define TABLA "Uresultadost/Uresultadost.tabla"
#define MANEJADORES_PENDIENTES // until the last page has its handlers
#include "plataforma/controles/montar.inc"

namespace {
// What fills and what stores each page.
const std::initializer_list<Pagina<TResultadosT>> PAGINAS = {};
} // namespace

bool TResultadosT::EsMia(const std::string& clave) const {
  return clave == PAG_RESULTADOS || clave == PAG_COMPARACION;
}

void TResultadosT::FormCreate(TObject*) { Preparar(PAGINAS); }
