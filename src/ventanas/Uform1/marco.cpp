/*
 * Moves the user between the windows of the program and keeps what is typed from getting lost on
 * the way. PUERTAS ties the tabs to page keys, for lookups in both directions and for copying the
 * state of the tabs from Form1. A page window calls Preparar once, which hooks the filling of its
 * sheets to their OnShow; from then on Refrescar fills a sheet from the active variant and
 * ConfirmarEdicionPendiente stores it there. Commands of the tool bar pass through Ordenar or
 * Cambiar, which store first and then run the operation on Form1. Form1 also holds the shared
 * state, such as PaginaSiguiente and the chosen variant.
 */
#include "marco.h"
#include "paginas.h"
#include "plataforma/controles/tabla.h"
#include "Uform1.h"

namespace {
// Holds a pointer to member instead of a control, so that one table serves Form1 and the page
// windows alike.
struct Pestana {
  TTab TMarco::*hoja;
  const char* clave;
};
constexpr Pestana PUERTAS[] = {{&TMarco::TSTituloAutor, PAG_TITULO},
                               {&TMarco::TSGlobales, PAG_GLOBAL},
                               {&TMarco::TSEdificio, PAG_MUROS},
                               {&TMarco::TSEquipos, PAG_EQUIPOS},
                               {&TMarco::TSResultados, PAG_RESULTADOS},
                               {&TMarco::TSComparacion, PAG_COMPARACION},
                               {&TMarco::TSHE1, PAG_HE},
                               {&TMarco::TSDefinicion, PAG_COMPDEFINICION},
                               {&TMarco::TBDefinicionD, PAG_DEFINICION}};
} // namespace

// Something around the sheet is hidden.
static bool Tapada(const TTab& hoja) {
  // Climbs from the page control to the form, so the sheet's own visibility doesn't count. The
  // sheet must stand in a form, as the loop has no other end.
  for (const TObject* c = hoja.PageControl(); c->clase != Clase::Form; c = c->Parent())
    if (!c->Visible()) return true;
  return false;
}

TMarco::TMarco() = default;
TMarco::~TMarco() = default;
TPagina::TPagina() { Maximizada = OcupaVentana = true; }
TPagina::~TPagina() = default;
void TPagina::CreacionFallida() { IrAPagina(*this, PAG_TITULO); }

std::string TMarco::ClaveDe(const TTab* hoja) const {
  for (const Pestana& p : PUERTAS)
    if (&(this->*p.hoja) == hoja) return p.clave;
  // A sheet without a row counts as the title tab, whereas HojaDe answers null for a key without
  // one.
  return PAG_TITULO;
}

TTab* TMarco::HojaDe(const std::string& clave) {
  for (const Pestana& p : PUERTAS)
    if (clave == p.clave) return &(this->*p.hoja);
  return nullptr;
}

void TMarco::MostrarProgresoAqui() {
  entorno.MostrarProgreso = [this](bool visible) {
    CGauge5.Visible(visible);
    CGauge5.Repaint();
  };
  entorno.AvanzarProgreso = [this](int porCiento) { CGauge5.Progress(porCiento); };
}

bool TMarco::EnVista(const TTab& hoja) {
  // Each sheet on the way up must be the active one of its page control: an active inner sheet is
  // out of view while its outer sheet isn't chosen.
  for (const TObject* c = &hoja; c; c = c->Parent())
    if (c->clase == Clase::Tab && static_cast<const TTab*>(c)->PageControl()->ActivePage() != c) return false;
  return !Tapada(hoja);
}

void TMarco::Ordenar(const Orden& orden) {
  ConfirmarTodo();
  orden(Form1);
}

void TMarco::SBNuevoClick(TObject*) { Cambiar(&TForm1::NuevoProyecto); }
void TMarco::SBAbrirClick(TObject*) {
  Cambiar([](TForm1* f) { f->AbrirProyecto(Apertura::Nuevo); });
}
void TMarco::SpeedButton4Click(TObject*) { Cambiar(&TForm1::AnadirEdificios); }
void TMarco::SBABrirICEClick(TObject*) { Cambiar(&TForm1::AbrirInforme); }
void TMarco::SBDuplicarClick(TObject*) { Cambiar(&TForm1::DuplicarEdificio); }
void TMarco::SBBorrarClick(TObject*) { Cambiar(&TForm1::BorrarEdificio); }
void TMarco::SBGuardarClick(TObject*) { Ordenar(&TForm1::GuardarProyecto); }
void TMarco::SBGuardarComoClick(TObject*) { Ordenar(&TForm1::GuardarProyectoComo); }
void TMarco::SBImpresorClick(TObject*) { Ordenar(&TForm1::ImprimirProyecto); }

void TPagina::CopiarPestanasForm1() {
  const Silencio silencio(this);
  Caption(Form1->Caption());
  for (const Pestana& p : PUERTAS) {
    const TTab& suya = Form1->*p.hoja;
    (this->*p.hoja).TabVisible(suya.TabVisible());
    (this->*p.hoja).Caption(suya.Caption());
  }
  RGEdificio.Columns = Form1->RGEdificio.Columns;
  RGEdificio.Items(Form1->RGEdificio.Items());
  RGEdificio.ItemIndex(Form1->RGEdificio.ItemIndex());
  // Tests PaginaSiguiente, so whoever changes the page must set that before calling this.
  RGEdificio.Visible(Form1->RGEdificio.Visible() && Form1->PaginaSiguiente != PAG_COMPARACION);
  SBBorrar.Visible(Form1->SBBorrar.Visible());
  SBDuplicar.Visible(Form1->SBDuplicar.Visible());
}

void TPagina::Preparar() {
  CopiarPestanasForm1();
  MostrarHojas();
  // Puts the filling before the handler that the sheet already had, which is kept and runs
  // afterwards. A second call would wrap the handlers again and fill each sheet twice.
  for (const Fila& p : paginas)
    p.hoja->OnShow = [this, p, suyo = p.hoja->OnShow](TObject* Sender) {
      Refrescar(p);
      if (suyo) suyo(Sender);
    };
  // Comes last, so that the first sheet to be shown already has its filling hooked in.
  PageControl1.ActivePage(HojaDe(Form1->PaginaSiguiente));
}

void TPagina::Refrescar(const Fila& p) {
  if (!p.refrescar || Tapada(*p.hoja)) return;
  const Puerta puerta("No");
  const Silencio silencio(this);
  (this->*p.refrescar)();
  PintarModo(Form1->ColorFondo);
}

void TPagina::RefrescarPagina() {
  for (const Fila& p : paginas)
    if (EnVista(*p.hoja)) Refrescar(p);
}

void TPagina::ConfirmarEdicionPendiente() {
  // Sheets out of view are skipped, since they may still hold the values of an earlier filling.
  for (const Fila& p : paginas)
    if (p.confirmar && EnVista(*p.hoja)) (this->*p.confirmar)();
}

void TPagina::ConfirmarTodo() {
  ConfirmarEdicion();
  ConfirmarEdicionPendiente();
}

void TPagina::PintarModo(const std::string& esquema) {
  for (TObject* c : Controles())
    if ((c->clase == Clase::Panel || c->clase == Clase::Group) && PageControl1.Contiene(c))
      c->Color(esquema == "Gris" ? clSilver : c->Fila()->Color);
}

// Looks for visible panels that the control table marks as lying on top, and fires the click of
// their exit buttons, so that they close as if the user had left them.
bool TPagina::Destapar() {
  bool tapada = false;
  for (TObject* cubierta : Hijos())
    if (cubierta->Visible() && cubierta->Fila() && cubierta->Fila()->Lugar.modo == Lugar::EsEncima)
      for (TObject* c : Controles())
        if (cubierta->Contiene(c) && c->Es(tabla::Sale)) {
          c->Lanzar(c->OnClick);
          tapada = true;
        }
  return tapada;
}

TObject* TPagina::Dejar() {
  // The panels go first: a sheet with something hidden around it isn't in view, and its values
  // would not be stored.
  Destapar();
  TObject* const campo = ActiveControl();
  ActiveControl(nullptr);
  ConfirmarEdicionPendiente();
  return campo;
}

void TPagina::FormClose(TObject*, TCloseAction& accion) {
  if (Form1->CerrarPrograma != "Si") return; // on the way to another page the open project may be a new one
  const bool tapada = Destapar();
  if (!tapada) ConfirmarTodo();
  // If a panel was closed, the window stays open this time and PuedeCerrarse isn't asked; closing
  // again gets there.
  if (tapada || !Form1->PuedeCerrarse()) accion = TCloseAction::Ninguna;
}

void TPagina::PageControl1Change(TObject*) {
  Destapar();
  std::string clave = ClaveDe(PageControl1.ActivePage());
  if (EsMia(clave)) {
    Form1->PaginaSiguiente = clave;
    return CopiarPestanasForm1(); // a comparison offers no choice of variant
  }
  // Results and HE need a building that can be calculated; otherwise the way leads to the title
  // tab.
  if ((clave == PAG_RESULTADOS || clave == PAG_HE) && !Form1->SePuedeCalcular()) clave = PAG_TITULO;
  IrAPagina(*this, clave);
}

void TPagina::Ordenar(const Orden& orden) {
  TMarco::Ordenar(orden);
  CopiarPestanasForm1(); // the file's name
}

void TPagina::Cambiar(const Orden& orden) {
  TObject* const campo = Dejar();
  // Cleared before the order and set by TForm1::MostrarEdificio. If it is still false afterwards,
  // no other building came, for instance because the user cancelled, and the page stays with its
  // field focused.
  Form1->OtroEdificio = false;
  orden(Form1);
  if (Form1->OtroEdificio) return IrAPagina(*this, PAG_TITULO);
  CopiarPestanasForm1(); // it may have been saved before
  if (campo) campo->SetFocus();
}

void TPagina::RGEdificioClick(TObject*) {
  if (RGEdificio.ItemIndex() == Form1->RGEdificio.ItemIndex()) return;
  // Has to come before the variant changes, because it stores into the active one.
  TObject* const campo = Dejar();
  {
    // Keeps the click handler of Form1 quiet; the steps it would take are called one by one below.
    const Silencio silencio(Form1);
    Form1->RGEdificio.ItemIndex(RGEdificio.ItemIndex());
  }
  Form1->ActivarEdificioElegido();
  Form1->CargarPestanaTitulo();
  const TTab* hoja = PageControl1.ActivePage();
  CopiarPestanasForm1(); // one that is only simulated has fewer
  // Copying may have hidden the tab in use, which moves the page control to another. The results
  // tab is then chosen instead.
  if (PageControl1.ActivePage() != hoja) {
    PageControl1.ActivePage(HojaDe(PAG_RESULTADOS));
    return PageControl1Change(nullptr);
  }
  MostrarHojas();
  RefrescarPagina();
  if (campo) campo->SetFocus();
}

void TPagina::Cubrir(TObject& con) {
  for (TObject* c : std::initializer_list<TObject*>{&ImageUFSMax, &Memo1}) c->Visible(c == &con);
  // Only when the panel isn't open yet; otherwise a second help text would remember the panel's
  // own button as the field to return to.
  if (!PanelUFSMax.Visible()) focoAnterior = ActiveControl();
  PanelUFSMax.Show();
  BBZonaClimatica.SetFocus();
}

void TPagina::MostrarAyuda(const std::string& imagen) {
  // Loaded before anything is covered, so a missing picture throws with the page still as it was.
  ImageUFSMax.LoadFromFile(RutaDatos("bmp/" + imagen));
  Cubrir(ImageUFSMax);
}

void TPagina::MostrarAyuda(const std::vector<std::string>& texto) {
  Memo1.FontSize(11);
  Memo1.Lines(texto);
  Cubrir(Memo1);
}

void TPagina::SBAcercaClick(TObject*) { MostrarAyuda("caratulaglobal.bmp"); }

void TPagina::BBZonaClimaticaClick(TObject*) {
  PanelUFSMax.Hide();
  if (focoAnterior) focoAnterior->SetFocus();
  focoAnterior = nullptr;
}
