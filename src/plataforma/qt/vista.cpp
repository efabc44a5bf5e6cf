#include "plataforma/qt/vista.h"
#include "plataforma/controles/tabla.h"
#include "plataforma/numero.h"
#include "plataforma/qt/apariencia.h"
#include "plataforma/qt/caja.h"
#include "plataforma/qt/ventana.h"
#include <algorithm>
#include <QAbstractButton>
#include <QApplication>
#include <QComboBox>
#include <QFocusEvent>
#include <QLineEdit>
#include <QScrollArea>
#include <QTableView>
#include <QTimer>

namespace {

std::vector<VistaQt*> porCopiar;
bool avisado = false;

// The last one before the field, or the first behind it.
TObject* ConsultaDe(TObject& campo) {
  TObject* boton = nullptr;
  bool detras = false;
  for (TObject* c : campo.Parent()->Hijos()) {
    detras |= c == &campo;
    if (detras && boton) break;
    if (c->Es(tabla::Consulta)) boton = c;
  }
  return boton;
}

// The help button nearest to a control's row, in its group or around it, but for what a panel covers.
TObject* AyudaDe(const TObject& control) {
  const auto altura = [](const TObject& c) {
    const QWidget* w = static_cast<VistaQt*>(c.vista)->widget;
    return w->mapTo(w->window(), QPoint(0, w->height() / 2)).y();
  };
  TObject* cercana = nullptr;
  for (const TObject* grupo = &control; !cercana && grupo->Parent() && !EsTapa(*grupo);) {
    grupo = grupo->Parent();
    for (TObject* c : control.Form()->Controles())
      if (c->EsAyuda() && c->vista && c->Alcanzable() && grupo->Contiene(c) &&
          (!cercana || std::abs(altura(*c) - altura(control)) < std::abs(altura(*cercana) - altura(control))))
        cercana = c;
  }
  return cercana;
}

// Scrolls until it is seen: nobody types blindly.
void Asomar(QWidget* parte) {
  for (QWidget* w = parte->parentWidget(); w && !w->isWindow(); w = w->parentWidget())
    if (auto* pagina = qobject_cast<QScrollArea*>(w))
      pagina->ensureWidgetVisible(parte, 0, Medidas::fila);
    else if (auto* tabla = qobject_cast<QTableView*>(w))
      tabla->scrollTo(tabla->currentIndex());
}

} // namespace

QColor FondoDe(TColor c) {
  // Each is told from the others in the calendar of the year, and black letters read on all.
  constexpr std::pair<TColor, QRgb> claros[] = {
      {clRed, 0xfff5bcb8},  {clYellow, 0xfffff0b0}, {clLime, 0xffd3edb4},    {clGreen, 0xff9ccba2},
      {clAqua, 0xffbfe6ea}, {clBlue, 0xffa9c2ea},   {clFuchsia, 0xffecc3e2}, {clMaroon, 0xffcda093},
  };
  for (auto [nombrado, claro] : claros)
    if (nombrado == c) return QColor(claro);
  switch (c) {
  case clSilver:
    return Colores::fijo;
  case clWhite:
    return Colores::papel;
  case clBtnFace:
    return Colores::fondo;
  default:
    return Q(c);
  }
}

VistaQt::VistaQt(TObject& control, QWidget* widget) : QObject(widget), control(control), widget(widget) {
  control.vista = this;
  widget->setObjectName(control.Name);
  Escuchar(widget);
  pendientes = ~0u;
  porCopiar.push_back(this);
}

VistaQt::~VistaQt() {
  if (control.vista == this) control.vista = nullptr;
  std::erase(porCopiar, this);
}

void VistaQt::CopiarTodo() { Actualizar(control, Cambio::Aspecto), pendientes = ~Bit(Cambio::Foco); }

void VistaQt::Escuchar(QWidget* parte) {
  parte->installEventFilter(this);
  if (parte->focusPolicy() == Qt::WheelFocus) parte->setFocusPolicy(Qt::StrongFocus); // it only scrolls
}

void VistaQt::Actualizar(TObject&, Cambio que) {
  if (!pendientes) porCopiar.push_back(this);
  pendientes |= Bit(que);
  if (avisado) return;
  avisado = true;
  QTimer::singleShot(0, qApp, [] { Vaciar(); });
}

void VistaQt::Vaciar() {
  avisado = false;
  while (!porCopiar.empty()) { // copying may create more views
    auto lista = std::move(porCopiar);
    porCopiar.clear();
    // Windows last: what gets the focus may only now be enabled.
    std::ranges::stable_partition(lista, [](const VistaQt* v) { return v->control.clase != Clase::Form; });
    for (VistaQt* v : lista) v->Copiar(std::exchange(v->pendientes, 0));
  }
  Caja::RecolocarPendientes();
}

const VistaQt* VistaQt::De(const QWidget* parte) {
  for (; parte; parte = parte->parentWidget())
    for (const QObject* hijo : parte->children())
      if (auto* v = dynamic_cast<const VistaQt*>(hijo)) return v;
  return nullptr;
}

void VistaQt::Terminar() {
  Vaciar();
  VentanaQt::Descubrir();
}

void VistaQt::RepintarYa(TObject& c) {
  Vaciar();
  if (c.clase == Clase::Gauge && c.Visible()) VentanaQt::Descubrir(); // a run shows how far it has come
  if (widget->isVisible()) widget->repaint(); // and whatever else has changed in the window
}

void VistaQt::Marcar() {
  auto* fecha = qobject_cast<QComboBox*>(widget.data()); // whose line has the focus through it
  if (auto* linea = fecha ? fecha->lineEdit() : qobject_cast<QLineEdit*>(widget.data())) linea->selectAll();
  if (!agarre) agarre.emplace(); // the next click is the first
}

bool VistaQt::Numerico() const {
  const FilaControl* f = control.Fila();
  if (control.clase == Clase::Date) return true;
  if (!f || control.clase == Clase::Memo) return false;
  if (f->Ancho != Ancho::Normal) return f->Ancho == Ancho::Numero;
  return f->Unidad || (f->Text && LeerRealEstricto(f->Text));
}

bool VistaQt::DeUnaVez() const {
  const FilaControl* f = control.Fila();
  return Numerico() || (control.clase == Clase::Edit && f && f->Ancho == Ancho::Codigo);
}

double VistaQt::Aumento() const { return caja ? caja->Aumento() : 1; }

QSize VistaQt::Natural() const {
  const Ampliacion ampliacion(Aumento());
  QSize s = medir ? medir() : widget->sizeHint();
  if (control.Width() >= 0) s.setWidth(Medidas::Ampliada(control.Width()));
  if (control.Height() >= 0) s.setHeight(Medidas::Ampliada(control.Height()));
  return s;
}

int VistaQt::Minimo() const {
  const Ampliacion ampliacion(Aumento());
  const int natural = Natural().width();
  if (control.Width() >= 0) return natural;
  if (auto* dentro = dynamic_cast<const Caja*>(widget.data())) return dentro->Minimo();
  return minimo ? std::min(minimo(), natural) : natural;
}

void VistaQt::Copiar(unsigned cambios) {
  const Ampliacion ampliacion(Aumento());
  if (cambios & (Bit(Cambio::Aspecto) | Bit(Cambio::Enabled))) {
    widget->setEnabled(control.Enabled());
    widget->setToolTip(Q(control.Hint()));
    QPalette p; // what stands in a container inherits it, so that one only colours its ground
    if (control.Color() != clAutomatico) {
      p.setColor(QPalette::Window, FondoDe(control.Color()));
      if (!control.EsContenedor())
        for (auto papel : {QPalette::Base, QPalette::Button}) p.setColor(papel, FondoDe(control.Color()));
    }
    if (control.FontColor() != clAutomatico)
      for (auto papel : {QPalette::Text, QPalette::WindowText, QPalette::ButtonText})
        for (auto grupo : {QPalette::Active, QPalette::Inactive})
          p.setColor(grupo, papel, Tinta(control.FontColor()));
    if (p.resolveMask() || widget->testAttribute(Qt::WA_SetPalette)) widget->setPalette(p);
    if (control.EsContenedor() || control.clase == Clase::Label)
      widget->setAutoFillBackground(control.Color() != clAutomatico ||
                                    (control.EsContenedor() && Suelta(control)));
    if (control.Bold() || control.FontSize() || Medidas::aumento != 1 ||
        widget->testAttribute(Qt::WA_SetFont))
      widget->setFont(
          Letra(control.FontSize() ? control.FontSize() * 4 / 3 : Medidas::letra, control.Bold()));
  }
  if (copiar) copiar(cambios);
  if (control.Cubre().tabla) widget->setFocusPolicy(Qt::ClickFocus); // the tab key is its grid's
  if (!caja) return;
  // Fields and lists keep their size whatever they hold.
  unsigned muevenTodo = Bit(Cambio::Visible) | Bit(Cambio::Lugar);
  if (seAjusta || rotulo == Rotulo::Ninguno || control.clase == Clase::Radios)
    muevenTodo |= Bit(Cambio::Texto) | Bit(Cambio::Contenido) | Bit(Cambio::Aspecto);
  if (control.clase == Clase::Pages) muevenTodo |= Bit(Cambio::Seleccion);
  if (cambios & muevenTodo)
    caja->Recolocar();
  else if (cambios & (Bit(Cambio::Enabled) | Bit(Cambio::Texto)))
    caja->update(); // its caption
}

// The first click behind anything else that marked the text marks it all again, so that figures typed behind
// it replace it; pressed and drawn along, it marks a part. The next one places the cursor.
bool VistaQt::PrimerClic(QWidget* parte, QMouseEvent& suceso) {
  auto* linea = qobject_cast<QLineEdit*>(parte);
  if (!linea || !agarre || !control.Focused() || linea->selectedText() != linea->text() ||
      linea->text().contains(' ')) // words: somebody goes on with them
    return false;
  if (suceso.type() == QEvent::MouseButtonPress) {
    agarre = suceso.pos();
  } else if (!(suceso.buttons() & Qt::LeftButton)) {
    return false;
  } else if ((suceso.pos() - *agarre).manhattanLength() >= QApplication::startDragDistance()) {
    const QPointF donde = *std::exchange(agarre, {});
    linea->deselect();
    QMouseEvent pulsa(QEvent::MouseButtonPress, donde, linea->mapToGlobal(donde), Qt::LeftButton,
                      Qt::LeftButton, {});
    QCoreApplication::sendEvent(linea, &pulsa);
    return false;
  }
  return true;
}

bool VistaQt::eventFilter(QObject* objeto, QEvent* suceso) {
  switch (suceso->type()) {
  case QEvent::FocusIn: {
    // Coming back from a message box, a menu or another program is no entering.
    auto motivo = static_cast<QFocusEvent*>(suceso)->reason();
    auto* parte = static_cast<QWidget*>(objeto);
    const bool entra = motivo != Qt::ActiveWindowFocusReason && motivo != Qt::PopupFocusReason;
    if (!agarre) agarre.emplace();
    if (motivo != Qt::MouseFocusReason) Asomar(parte); // also where a handler sends the user
    if (entra && !control.Focused()) usuario::Enfocar(control);
    if (entra && control.Focused()) Marcar();
    break;
  }
  case QEvent::FocusOut:
    if (auto* linea = qobject_cast<QLineEdit*>(objeto)) seguia = linea->selectedText() != linea->text();
    break;
  case QEvent::MouseButtonPress:
  case QEvent::MouseMove:
    if (PrimerClic(static_cast<QWidget*>(objeto), *static_cast<QMouseEvent*>(suceso))) return true;
    break;
  case QEvent::MouseButtonDblClick: // a figure is no words of which one could be marked
    if (auto* linea = qobject_cast<QLineEdit*>(objeto); linea && !linea->text().contains(' ')) {
      linea->event(suceso); // which waits for a third click
      linea->selectAll();
      return true;
    }
    break;
  case QEvent::MouseButtonRelease: { // a click on what is no button
    agarre.reset();
    auto* raton = static_cast<QMouseEvent*>(suceso);
    const bool campo = control.clase == Clase::Edit || control.clase == Clase::Memo;
    if (!control.OnClick || raton->button() != Qt::LeftButton || !(campo || dibujo) ||
        !static_cast<QWidget*>(objeto)->rect().contains(raton->position().toPoint()))
      break;
    usuario::Pulsar(control);
    if (dibujo) return true; // its container doesn't hear of it
    break;
  }
  case QEvent::Wheel: // scrolls the page; never changes a value under the pointer
    if (control.clase == Clase::List || control.clase == Clase::Date) {
      suceso->ignore();
      return true;
    }
    break;
  case QEvent::KeyPress: {
    const int tecla = static_cast<QKeyEvent*>(suceso)->key();
    // A command, though there may be no room for another copy; some desktops delete a letter with it.
    if (tecla == Qt::Key_D && static_cast<QKeyEvent*>(suceso)->modifiers() & Qt::ControlModifier) return true;
    if (!static_cast<QKeyEvent*>(suceso)->text().isEmpty()) Asomar(static_cast<QWidget*>(objeto));
    if (control.clase == Clase::Button && (tecla == Qt::Key_Return || tecla == Qt::Key_Enter)) {
      static_cast<QAbstractButton*>(objeto)->click();
      return true;
    }
    if (TObject* boton = tecla == teclaConsulta && control.clase == Clase::Edit ? ConsultaDe(control)
                         : tecla == teclaAyuda                                  ? AyudaDe(control)
                                                                                : nullptr) {
      usuario::Pulsar(*boton);
      return true;
    }
    if (tecla == Qt::Key_Escape && control.clase == Clase::Edit && control.Cubre().tabla) {
      Atender(control.Form(), [&] { // gives up the figure, not the window
        const TObject::CeldaTabla celda = control.Cubre();
        static_cast<TEdit&>(control).Text(celda.tabla->Cells(celda.col, celda.fila));
        usuario::DejarCelda(control, 0, 0);
      });
      return true;
    }
    break;
  }
  default:
    break;
  }
  return QObject::eventFilter(objeto, suceso);
}

VistaQt* CrearVista(TObject& control, QWidget* padre) {
  switch (control.clase) {
  case Clase::Edit:
  case Clase::Memo:
  case Clase::List:
  case Clase::Date:
    return CrearCampo(control, padre);
  case Clase::Check:
  case Clase::Radio:
  case Clase::Radios:
    return CrearOpcion(control, padre);
  case Clase::Grid:
  case Clase::Tree:
  case Clase::ListView:
  case Clase::CheckList:
    return CrearLista(control, padre);
  case Clase::Pages:
    return CrearPaginas(static_cast<TPages&>(control), padre);
  case Clase::Chart:
    return CrearGrafica(static_cast<TChart&>(control), padre);
  case Clase::Panel:
  case Clase::Group:
  case Clase::ToolBar:
  case Clase::ScrollBox:
    return CrearCaja(control, padre);
  default:
    return CrearSencillo(control, padre);
  }
}
