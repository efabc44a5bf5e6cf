/*
 * Common ground of the controls: their place in the window's tree, their properties, whether they
 * can take the focus, and the launch of their handlers. A control enters the form under
 * construction when it is created, and Parent later moves it to its container. Setters compare
 * first and call Avisar only on a real change. Focus questions climb the padre chain, and TForm
 * uses the answers when it moves or drops the focus.
 */
#include "plataforma/controles/controles.h"
#include "plataforma/controles/tabla.h"

// A form must not inscribe itself: this runs before the body of TForm's constructor, when
// enConstruccion may still be another form, which would adopt it as a control.
TObject::TObject(Clase clase) : clase(clase) {
  if (clase != Clase::Form) TForm::Inscribir(this);
}

// Moves the control to the end of the new parent's children. Null only detaches it: form and the
// form's list of controls stay as they were.
void TObject::Parent(TObject* nuevo) {
  if (padre) std::erase(padre->hijos, this);
  padre = nuevo;
  if (!nuevo) return;
  nuevo->hijos.push_back(this);
  TForm* suyo = nuevo->clase == Clase::Form ? static_cast<TForm*>(nuevo) : nuevo->form;
  // A control that already has a form was listed by Inscribir; adding it again would duplicate it.
  if (suyo && !form) suyo->controles.push_back(this);
  form = suyo;
  if (clase == Clase::Tab && nuevo->clase == Clase::Pages)
    static_cast<TPages*>(nuevo)->Acoger(static_cast<TTab*>(this));
  nuevo->Avisar(Cambio::Contenido);
}

// All the bits asked for must be set: with Estado 3, asking for 2 gives true and asking for 6
// gives false. Without a table row the answer is false.
bool TObject::Es(int estado) const { return fila && (fila->Estado & estado) == estado; }

void TObject::Caption(std::string texto) {
  if (texto == caption) return;
  caption = std::move(texto);
  Avisar(Cambio::Texto);
  if (clase == Clase::Form) Repaint(); // titles tell how far a run has come
}

void TObject::Visible(bool si) {
  if (si == visible) return;
  visible = si;
  Avisar(Cambio::Visible);
}

void TObject::Enabled(bool si) {
  if (si == enabled) return;
  enabled = si;
  Avisar(Cambio::Enabled);
}

void TObject::ReadOnly(bool si) {
  if (si == readOnly) return;
  readOnly = si;
  Avisar(Cambio::Aspecto);
}

void TObject::Hint(std::string texto) {
  if (texto == hint) return;
  hint = std::move(texto);
  Avisar(Cambio::Aspecto);
}

void TObject::Color(TColor nuevo) {
  if (nuevo == colorFondo) return;
  colorFondo = nuevo;
  Avisar(Cambio::Aspecto);
}

void TObject::FontColor(TColor nuevo) {
  if (nuevo == colorTexto) return;
  colorTexto = nuevo;
  Avisar(Cambio::Aspecto);
}

void TObject::Bold(bool si) {
  if (si == negrita) return;
  negrita = si;
  Avisar(Cambio::Aspecto);
}

void TObject::FontSize(int puntos) {
  if (puntos == cuerpo) return;
  cuerpo = std::uint8_t(puntos);
  Avisar(Cambio::Aspecto);
}

void TObject::SetBounds(int x, int y, int ancho, int alto) {
  if (x == left && y == top && ancho == width && alto == height) return;
  left = x, top = y, width = ancho, height = alto;
  Avisar(Cambio::Lugar);
}

void TObject::Cubrir(TGrid& tabla, int col, int fila) {
  cubierta = {&tabla, col, fila};
  Avisar(Cambio::Lugar);
}

void TObject::SetFocus() {
  if (form && TomaFoco() && Alcanzable()) form->ActiveControl(this);
}

// Takes the focus only from another holder, and not while that holder is the button being pressed.
// If nothing has the focus, nothing happens.
void TObject::Reclamar() {
  const TObject* otro = form ? form->ActiveControl() : nullptr;
  if (otro && otro != form->Pulsado) SetFocus();
}

bool TObject::Focused() const { return form && form->ActiveControl() == this; }

// Every ancestor must be enabled as well. The climb ends at the form, which counts as reachable
// until it is closed, even before it is shown.
bool TObject::Alcanzable() const {
  for (const TObject* c = this; c; c = c->padre) {
    if (!c->enabled) return false;
    if (c->clase == Clase::Form) return static_cast<const TForm*>(c)->AdmiteEntrada();
    // A sheet is judged by being the active page, not by its own visible flag.
    if (c->clase == Clase::Tab && c->padre && c->padre->clase == Clase::Pages) {
      if (static_cast<const TPages*>(c->padre)->ActivePage() != c) return false;
    } else if (!c->visible)
      return false;
  }
  return true;
}

// LanzarShow descends only into these kinds, so a sheet inside any other kind would miss its
// OnShow.
bool TObject::EsContenedor() const {
  switch (clase) {
  case Clase::Form:
  case Clase::Pages:
  case Clase::Tab:
  case Clase::ToolBar:
  case Clase::Panel:
  case Clase::Group:
  case Clase::ScrollBox:
    return true;
  default:
    return false;
  }
}

bool TObject::EsAyuda() const { return clase == Clase::Button && caption == "&"; }

bool TObject::TomaFoco() const {
  // Must come before the switch, which would accept a button wherever it stands.
  if (padre && padre->clase == Clase::ToolBar) return false; // as its speed buttons
  if (EsAyuda()) return false;                               // the tab key goes from figure to figure
  switch (clase) {
  case Clase::Pages:
  case Clase::Button:
  case Clase::Edit:
  case Clase::Memo:
  case Clase::List:
  case Clase::Check:
  case Clase::Radio:
  case Clase::Radios:
  case Clase::Grid:
  case Clase::Tree:
  case Clase::ListView:
  case Clase::CheckList:
  case Clase::Date:
    return true;
  default:
    return false;
  }
}

// A control contains itself; null is contained by none. ActiveControl relies on this to stop
// leaving at the first ancestor shared with the new control: between two fields of one group, the
// group is not left.
bool TObject::Contiene(const TObject* otro) const {
  while (otro && otro != this) otro = otro->padre;
  return otro;
}

void TObject::Repaint() {
  if (vista) vista->RepintarYa(*this);
}

// A count, not a flag, so that nested Silencio objects work: handlers run again when the last one
// is gone.
bool TObject::Callada() const { return form && form->silencio > 0; }

// An event that comes during a Silencio is dropped, not kept for later. Exceptions pass through to
// the caller.
void TObject::Lanzar(const Evento& evento) {
  if (!evento || Callada()) return;
  // Assigning to the event while it runs would destroy the function being executed; the copy keeps
  // it alive until it returns.
  const Evento copia = evento; // a handler may replace itself
  copia(this);
}
