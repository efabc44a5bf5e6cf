#include "Uedificio/Uedificio.h"
#include "Edificio/campos.h"
#include "Edificio/textos.h"
#include "Uform1/paginas.h"
#include "Uform1/Uform1.h"

TDefEdificio* DefEdificio = nullptr;

TDefEdificio::TDefEdificio() = default;
TDefEdificio::~TDefEdificio() = default;

#define VENTANA TDefEdificio
#define MARCO "Uform1/marco_pagina.tabla"
#define TABLA "Uedificio/Uedificio.tabla"
#include "plataforma/controles/montar.inc"

namespace {
// What fills and what stores each page.
const std::initializer_list<Pagina<TDefEdificio>> PAGINAS = {
    {&TDefEdificio::TabSheet1, &TDefEdificio::RefrescarGlobal, &TDefEdificio::ConfirmarGlobal},
    {&TDefEdificio::TabSheet2, &TDefEdificio::RefrescarImagenes, nullptr},
    {&TDefEdificio::TabSheetIlu, &TDefEdificio::RefrescarIluminacion, &TDefEdificio::ConfirmarIluminacion},
    {&TDefEdificio::TabSheet3, &TDefEdificio::RellenarProgramas, &TDefEdificio::ConfirmarProgramas},
    {&TDefEdificio::TSMuros, &TDefEdificio::MostrarCerramientos, &TDefEdificio::GuardarCerramientos},
    {&TDefEdificio::TSCubiertas, &TDefEdificio::MostrarCerramientos, &TDefEdificio::GuardarCerramientos},
    {&TDefEdificio::TSSuelos, &TDefEdificio::MostrarCerramientos, &TDefEdificio::GuardarCerramientos},
    {&TDefEdificio::TSLocalidad, &TDefEdificio::RefrescarEntorno, &TDefEdificio::ValidarEntorno},
    {&TDefEdificio::TSHuecos, &TDefEdificio::RefrescarHuecos, &TDefEdificio::ConfirmarHuecos},
    {&TDefEdificio::TSPT, &TDefEdificio::RefrescarPaginaPT, &TDefEdificio::ConfirmarPuentesTermicos},
};
} // namespace

bool TDefEdificio::EsMia(const std::string& clave) const { return clave == PAG_GLOBAL || clave == PAG_MUROS; }

void TDefEdificio::FormCreate(TObject*) {
  PageControl4.ActivePage(&TSMuros);
  PrepararAyudas();
  Preparar(PAGINAS);
}

void TDefEdificio::MostrarHojas() {
  const DatosGenerales& d = EdificioActivo()->ObtenerDatosGenerales();
  TSLocalidad.TabVisible(d.Modo_Vision != VISION_SIMPLIFICADO);
  TabSheetIlu.TabVisible(d.EsTerciario());
}

void TDefEdificio::PageControl1Change(TObject* Sender) {
  EdificioActivo()->ObtenerRecinto(0)->Nombre_recinto = "ZonaUnica";
  TPagina::PageControl1Change(Sender);
}
