/*
 * Frame of the building window: it ties each page to the methods that fill and store it and holds
 * the handlers the pages share. FormCreate hands the table of pages to Preparar, and the methods
 * named there then carry data between the controls and EdificioActivo(). Edits end in CBUsoClick,
 * which drops the results only while Form1 lets events through, or in EODClick, which drops them
 * regardless. The panel on U values is opened, answered and closed by the last three handlers,
 * which share the button that asked for it.
 */
#include "Uedificio/Uedificio.h"
#include "calculo/calculo.h"
#include "Edificio/campos.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/servicios.h"
#include "plataforma/xml.h"
#include "Uform1/paginas.h"
#include "Uform1/Uform1.h"
#include "Ufunbas/alcance.h"

TDefEdificio* DefEdificio = nullptr;

TDefEdificio::TDefEdificio() = default;
TDefEdificio::~TDefEdificio() = default;

// The three names must be defined before montar.inc is included.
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
  // Schedules alone aren't stored field by field.
  PageControl1.OnClick = PageControl2.OnClick = [this](TObject*) {
    // A click on either row of tabs stores the schedules if their page is in view, and does
    // nothing for other pages.
    if (EnVista(TabSheet3)) ConfirmarProgramas();
  };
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

void TDefEdificio::CBUsoClick(TObject*) {
  if (Form1->RespuestaEventos == "Si") TFunBas::InvalidarResultados(EdificioActivo());
}

void TDefEdificio::EODClick(TObject*) { TFunBas::InvalidarResultados(EdificioActivo()); }

void TDefEdificio::MostrarRehabilitacion(const TTab& pagina) {
  const DatosGenerales& d = EdificioActivo()->ObtenerDatosGenerales();
  const bool exigida = d.Modo_trabajo == TRABAJO_EXISTENTE && SeComprueba(d);
  // Only controls marked Propio on the given page are switched; the rest keep their visibility.
  for (TObject* c : Controles())
    if (c->Es(tabla::Propio) && pagina.Contiene(c)) c->Visible(exigida);
}

void TDefEdificio::LeerTablas(const std::function<void()>& leer) {
  std::string fallo;
  try {
    leer();
  } catch (const ErrorXML& error) {
    fallo = error.what();
  }
  // The same fault in a row is told once. A reading that succeeds empties falloTablas, so if the
  // fault comes back later it is told again. Errors other than ErrorXML pass through to the
  // caller.
  if (!fallo.empty() && fallo != falloTablas) servicios().Mensaje(fallo, "XML Parsing error");
  falloTablas = fallo;
}

// With which surface resistances the U values were worked out: the run puts each element's own in their place
// unless they are in already.
void TDefEdificio::BBUClick(TObject* Sender) {
  {
    // Setting the button from code must not pass for a choice of the user, because RBUrealClick
    // stores the construction and makes results stale. The silence ends with the inner block,
    // before the panel is shown.
    const Silencio silencio(this);
    (EdificioActivo()->ObtenerConstruccion().TextoSi == "Si" ? RBUreal : RBULider).Checked(true);
  }
  Image13.LoadFromFile(RutaDatos("bmp/U.bmp"));
  pidePanelU = Sender;
  PanelU.Show();
  BBPanelu.SetFocus();
}

void TDefEdificio::BBPaneluClick(TObject*) {
  PanelU.Hide();
  // Focus goes back to the button kept by BBUClick, which must have run before; until then the
  // pointer is null.
  pidePanelU->SetFocus();
}

void TDefEdificio::RBUrealClick(TObject* Sender) {
  // A copy is changed and assigned whole, so the other fields of the construction stay as they
  // were. The walls are refreshed last, once the new choice is stored.
  Construccion c = EdificioActivo()->ObtenerConstruccion();
  c.TextoSi = RBUreal.Checked() ? "Si" : "No";
  EdificioActivo()->AsignarConstruccion(c);
  CBUsoClick(Sender);
  RefrescarCerramientos();
}
