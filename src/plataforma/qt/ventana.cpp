#include "plataforma/qt/ventana.h"
#include "plataforma/controles/tabla.h"
#include "plataforma/qt/caja.h"
#include <QAbstractButton>
#include <QApplication>
#include <QButtonGroup>
#include <QCloseEvent>
#include <QKeyEvent>
#include <QScreen>

namespace {

// Panels that cover their page or the window now.
std::vector<const TObject*> Tapas(const TForm& form) {
  std::vector<const TObject*> tapas;
  for (const TObject* c : form.Controles())
    if (EsTapa(*c) && c->vista && static_cast<VistaQt*>(c->vista)->widget->isVisible()) tapas.push_back(c);
  return tapas;
}

// The button by which one leaves without having done anything: of what covers the window, or its own. The
// cover that was shown last took the focus.
TObject* Salida(const TForm& form) {
  const TObject* tapa = &form;
  for (const TObject* t : Tapas(form))
    if (tapa == &form || t->Contiene(form.ActiveControl())) tapa = t;
  for (TObject* c : form.Controles())
    if (c->Es(tabla::Sale) && c->Alcanzable() && tapa->Contiene(c)) return c;
  return nullptr;
}

// What Enter asks for in a field that stands alone with a button to accept it.
TObject* Orden(const TForm& form) {
  const TObject* campo = form.ActiveControl();
  if (!campo || campo->clase != Clase::Edit) return nullptr;
  for (const TObject* caja = campo->Parent(); caja; caja = caja->Parent()) {
    TObject* orden = nullptr;
    for (TObject* c : form.Controles()) {
      if (!caja->Contiene(c) || !c->Alcanzable()) continue;
      if (c->clase == Clase::Edit && !c->ReadOnly() && c != campo) return nullptr;
      if (c->Es(tabla::Acepta)) orden = c;
    }
    if (orden) return orden;
  }
  return nullptr;
}

// Whether the tab key stops there: of radio buttons at the chosen one, arrow keys go to the others.
bool EsParada(const QWidget* w) {
  if (w->focusProxy() || !w->isVisible() || !w->isEnabled()) return false;
  const auto* boton = qobject_cast<const QAbstractButton*>(w);
  const QAbstractButton* elegido = boton && boton->group() ? boton->group()->checkedButton() : nullptr;
  return elegido ? boton == elegido : w->focusPolicy() & Qt::TabFocus;
}

} // namespace

VentanaQt::VentanaQt(TForm& form, VentanaQt* debajo)
    : QWidget(debajo && form.OcupaVentana ? debajo
              : debajo                    ? debajo->window()
                                          : nullptr,
              debajo && form.OcupaVentana ? Qt::Widget
              : debajo                    ? Qt::Dialog // isn't minimized alone, or nothing would answer
                                          : Qt::Window),
      form(form), debajo(isWindow() ? nullptr : debajo) {
  if (isWindow()) setWindowModality(Qt::ApplicationModal);
  setAttribute(Qt::WA_NoMousePropagation);
  caja = new Caja(form, nullptr, 8);
  marco = Desplazable(caja, this);
  auto* v = new VistaQt(form, this);
  v->copiar = [this](unsigned cambios) {
    if (cambios & Bit(Cambio::Texto)) PonerTitulo();
    if (cambios & Bit(Cambio::Contenido)) caja->Poblar();
    if (cambios & Bit(Cambio::Foco)) PonerFoco();
    if (cambios & Bit(Cambio::Cierre) && !this->form.Showing()) Bucle.quit();
  };
  VistaQt::Vaciar();
}

void VentanaQt::PonerTitulo() {
  if (!encima && !form.Caption().empty()) window()->setWindowTitle(Q(form.Caption()));
}

void VentanaQt::Mostrar() {
  if (debajo) {
    debajo->encima = this;
    setGeometry(debajo->rect());
    show();
    PonerTitulo();
    EmpezarFoco(); // before the other's field is hidden, or Qt would look for a new one
    debajo->marco->hide();
    debajo->cubierta = false;
    window()->setUpdatesEnabled(true);
    return;
  }
  const QRect pantalla =
      (parentWidget() ? parentWidget()->screen() : QGuiApplication::primaryScreen())->availableGeometry();
  // A page that is no longer maximized stays one; a question has room for a file's name and for its gauge.
  const QSize menor = form.Maximizada ? QSize(form.Width(), form.Height()) : QSize(720, 240);
  const QSize tamano = caja->Natural().expandedTo(menor).boundedTo(pantalla.size() - QSize(16, 48));
  setGeometry(QRect(pantalla.center() - QPoint(tamano.width() / 2, tamano.height() / 2), tamano));
  if (form.Maximizada)
    showMaximized();
  else
    show();
  activateWindow();
  PonerFoco();
}

void VentanaQt::Retirar() {
  if (debajo) {
    window()->setUpdatesEnabled(false);
    if (QWidget* con = window()->focusWidget()) con->clearFocus();
    debajo->encima = nullptr;
    debajo->cubierta = true;
  }
  hide();
  if (isWindow() && parentWidget()) parentWidget()->activateWindow(); // not every desktop does
}

void VentanaQt::Descubrir() {
  VentanaQt* v = EnUso();
  if (!v || !v->cubierta) return;
  v->cubierta = false;
  v->marco->show();
  v->PonerTitulo();
  v->EmpezarFoco();
  v->window()->setUpdatesEnabled(true);
}

void VentanaQt::MostrarA(QSize tamano) {
  resize(tamano);
  show();
  VistaQt::Vaciar();
}

// As a window that becomes active: the control that had the focus, or the first that takes it, without being
// entered.
void VentanaQt::EmpezarFoco() {
  PonerFoco();
  if (form.ActiveControl()) return;
  // Not in the tool bar: a blank typed there would show another variant.
  const auto enBarra = [](const QWidget* w) {
    const VistaQt* v = VistaQt::De(w);
    return v && v->control.Parent() && v->control.Parent()->clase == Clase::ToolBar;
  };
  QWidget* w = this;
  do w = w->nextInFocusChain();
  while (w != this && !(isAncestorOf(w) && EsParada(w) && !enBarra(w)));
  w->setFocus(Qt::ActiveWindowFocusReason);
}

// The widget follows the control that the form says is active; often it is there already.
void VentanaQt::PonerFoco() {
  TObject* activo = form.ActiveControl();
  auto* v = activo ? static_cast<VistaQt*>(activo->vista) : nullptr;
  QWidget* con = focusWidget();
  if (v && v->widget) {
    if (VistaQt::De(con) == v) return;
    // Who was in the middle of a name goes on with it; any other text is replaced by what is typed.
    v->widget->setFocus(activo->clase != Clase::Edit  ? Qt::OtherFocusReason
                        : v->seguia && !v->DeUnaVez() ? Qt::ActiveWindowFocusReason
                                                      : Qt::TabFocusReason);
    if (v->DeUnaVez()) v->Marcar(); // also behind a dialog, when no window is active yet
  } else if (!activo && con)
    con->clearFocus();
}

// Keys that no control wanted: a panel over the window that a click sends away goes by them as well.
void VentanaQt::keyPressEvent(QKeyEvent* suceso) {
  const int tecla = suceso->key();
  if (tecla == Qt::Key_Return || tecla == Qt::Key_Enter || tecla == Qt::Key_Escape)
    for (const TObject* tapa : Tapas(form))
      if (tapa->OnClick) return void(usuario::Pulsar(const_cast<TObject&>(*tapa)));
  if (TObject* boton = tecla == Qt::Key_Escape                             ? Salida(form)
                       : tecla == Qt::Key_Return || tecla == Qt::Key_Enter ? Orden(form)
                                                                           : nullptr)
    return void(usuario::Pulsar(*boton));
  if (isWindow()) QWidget::keyPressEvent(suceso); // what lies beneath a page doesn't hear of them
}

// The tab key goes round through all that isn't covered.
bool VentanaQt::focusNextPrevChild(bool siguiente) {
  const auto tapas = Tapas(form);
  auto cubierto = [&](const QWidget* w) {
    return std::any_of(tapas.begin(), tapas.end(), [&](const TObject* tapa) {
      const QWidget* panel = static_cast<VistaQt*>(tapa->vista)->widget;
      return panel->parentWidget()->isAncestorOf(w) && !panel->isAncestorOf(w);
    });
  };
  QWidget* desde = window()->focusWidget() ? window()->focusWidget() : this;
  for (QWidget* w = desde;;) {
    w = siguiente ? w->nextInFocusChain() : w->previousInFocusChain();
    if (w == desde) return true;
    if (!EsParada(w) || cubierto(w)) continue;
    w->setFocus(siguiente ? Qt::TabFocusReason : Qt::BacktabFocusReason);
    return true;
  }
}

void VentanaQt::closeEvent(QCloseEvent* suceso) {
  suceso->ignore(); // the form decides, and tells
  if (encima) return encima->closeEvent(suceso);
  usuario::Cerrar(form);
}

void VentanaQt::resizeEvent(QResizeEvent*) {
  marco->setGeometry(rect());
  Caja::Ampliar(*this);
  if (encima) encima->setGeometry(rect());
  if (form.Showing()) usuario::CambiarTamano(form, width(), height());
}

namespace {
VentanaQt* enUso = nullptr;
}

VentanaQt* VentanaQt::EnUso() { return enUso; }

PantallaQt::PantallaQt() {
  UsarPantalla(this);
  qApp->installEventFilter(this);
}

bool PantallaQt::eventFilter(QObject* ventana, QEvent* suceso) {
  if (!ventana->isWindowType()) return false; // the widgets would have taken the focus already
  switch (suceso->type()) {
  case QEvent::MouseButtonPress: // comes before the one of a double click too
    ajeno = false;
    antes = pulsado;
    pulsado = QApplication::widgetAt(static_cast<QMouseEvent*>(suceso)->globalPosition().toPoint());
    // X11 only closes an open list by it, which the next letters would open again.
    if (const QWidget* lista = QApplication::activePopupWidget();
        lista && pulsado && pulsado->window() != lista && pulsado->focusPolicy() & Qt::ClickFocus)
      QMetaObject::invokeMethod(
          pulsado, [w = pulsado] { w->setFocus(Qt::MouseFocusReason); }, Qt::QueuedConnection);
    return false;
  case QEvent::MouseButtonDblClick:
    return ajeno = pulsado != antes;
  case QEvent::MouseMove:
    return ajeno;
  case QEvent::MouseButtonRelease:
    return std::exchange(ajeno, false);
  case QEvent::KeyPress: { // the letter of a tab that isn't there would be typed into the field
    const auto& tecla = *static_cast<QKeyEvent*>(suceso);
    return tecla.modifiers() == Qt::AltModifier && tecla.text() > " ";
  }
  case QEvent::KeyRelease:
    soltada = {static_cast<QKeyEvent*>(suceso)->key(), static_cast<QKeyEvent*>(suceso)->timestamp()};
    return false;
  case QEvent::ShortcutOverride: { // X11 tells a repetition by the same moment; Qt notices only some
    const auto& tecla = *static_cast<QKeyEvent*>(suceso);
    const bool repetida = tecla.isAutoRepeat() || soltada == std::pair(tecla.key(), tecla.timestamp());
    if (repetida) suceso->accept();
    return repetida;
  }
  default:
    return false;
  }
}

void PantallaQt::Modal(TForm& form) {
  if (!form.OcupaVentana) VentanaQt::Descubrir(); // seen around the dialog
  VentanaQt* const anterior = enUso;
  VentanaQt ventana(form, anterior);
  enUso = &ventana;
  ventana.Mostrar();
  if (form.Showing()) ventana.Bucle.exec();
  enUso = anterior;
  ventana.Retirar();
}
