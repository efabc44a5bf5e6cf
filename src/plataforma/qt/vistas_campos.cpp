// Fields: edit, memo, list, date.
#include "plataforma/controles/tabla.h"
#include "plataforma/fecha.h"
#include "plataforma/qt/apariencia.h"
#include "plataforma/qt/recorte.h"
#include "plataforma/qt/vista.h"
#include "plataforma/texto.h"
#include <QAbstractItemView>
#include <QApplication>
#include <QCalendarWidget>
#include <QComboBox>
#include <QElapsedTimer>
#include <QMenu>
#include <QPlainTextEdit>
#include <QStyleOptionComboBox>
#include <QStylePainter>
#include <QWidgetAction>

namespace {

Ancho AnchoPedido(const TObject& c) { return c.Fila() ? c.Fila()->Ancho : Ancho::Normal; }

int AnchoDe(const VistaQt& v) {
  if (v.Numerico() || AnchoPedido(v.control) == Ancho::Codigo) return Medidas::numero;
  return AnchoPedido(v.control) == Ancho::Largo ? 2 * Medidas::texto : Medidas::texto;
}

// A cell of a sheet is pasted with its line break, a figure of a page with blanks that are none.
QString EnUnaLinea(QString texto) {
  const bool pegado = texto.contains('\n') || texto.contains('\r');
  for (QChar& c : texto)
    if (c.isSpace()) c = ' ';
  return pegado ? texto.simplified() : texto;
}

VistaQt* Edit(TEdit& c, QWidget* padre) {
  auto* w = new Linea(padre);
  auto* v = new VistaQt(c, w);
  v->creceX = 2 * (AnchoPedido(c) == Ancho::Resto);
  // A name that was chosen is as wide as it is long, as far as that is sensible.
  v->seAjusta = AnchoPedido(c) == Ancho::Largo && c.Es(tabla::SoloLectura);
  v->medir = [=] {
    const int ancho = AnchoDe(*v),
              texto = v->seAjusta ? w->fontMetrics().horizontalAdvance(w->text()) + 12 : 0;
    return QSize(std::clamp(texto, ancho, ancho * 3 / 2), Medidas::campo);
  };
  v->minimo = [] { return Medidas::texto; };
  w->setTextMargins(2, 0, 0, 0); // in line with the texts of lists
  w->setAlignment(v->Numerico() ? Qt::AlignRight | Qt::AlignVCenter : Qt::AlignLeft | Qt::AlignVCenter);
  auto tecleando = std::make_shared<bool>(false);
  v->copiar = [&c, w, v, tecleando](unsigned cambios) {
    w->setReadOnly(c.ReadOnly());
    w->setFocusPolicy(c.ReadOnly() ? Qt::ClickFocus : Qt::StrongFocus); // a click suffices to copy from it
    const bool otro = cambios & Bit(Cambio::Texto) && DeQ(w->text()) != c.Text(),
               tomada = cambios & Bit(Cambio::Foco) && v->DeUnaVez();
    if (otro) w->setText(Q(c.Text()));
    if (w->window()->focusWidget() != w) {                  // which it is behind a message box too
      if (otro) w->setCursorPosition(0), v->seguia = false; // long names show their beginning
    } else if ((otro || tomada) && !*tecleando) {
      v->Marcar(); // typing replaces a saved figure, or another variant's
    }
  };
  QObject::connect(w, &QLineEdit::textEdited, v, [&c, tecleando](const QString& t) {
    *tecleando = true;
    usuario::Teclear(c, DeQ(EnUnaLinea(t)));
    *tecleando = false;
  });
  return v;
}

VistaQt* Memo(TMemo& c, QWidget* padre) {
  auto* w = new QPlainTextEdit(padre);
  auto* v = new VistaQt(c, w);
  v->rotulo = VistaQt::Rotulo::Encima;
  v->campo = false;
  v->creceX = v->creceY = AnchoPedido(c) == Ancho::Largo ? 0 : 2;
  v->medir = [filas = v->creceY ? 4 : 6] { return QSize(2 * Medidas::texto, filas * Medidas::fila); };
  w->setTabChangesFocus(true);
  if (c.Es(tabla::Calculado)) w->setFocusPolicy(Qt::ClickFocus);
  const bool prosa = AnchoPedido(c) == Ancho::Resto;
  w->setTabStopDistance((prosa ? 8 : 2) * Medidas::rejilla); // a text to read has small tables
  if (prosa) w->document()->setDocumentMargin(2 * Medidas::rejilla);
  v->Escuchar(w->viewport());
  w->setLineWrapMode(prosa || c.ReadOnly() ? QPlainTextEdit::WidgetWidth : QPlainTextEdit::NoWrap);
  auto copiando = std::make_shared<bool>(false);
  v->copiar = [&c, w, copiando](unsigned cambios) {
    w->setReadOnly(c.ReadOnly());
    if (cambios & Bit(Cambio::Aspecto) && AnchoPedido(c) == Ancho::Codigo) w->setFont(LetraFija());
    if (!(cambios & Bit(Cambio::Texto))) return;
    QString texto = Q(c.Text()).replace("\r\n", "\n");
    if (w->toPlainText() == texto) return;
    *copiando = true;
    w->setPlainText(texto);
    *copiando = false;
  };
  QObject::connect(w, &QPlainTextEdit::textChanged, v, [&c, w, copiando] {
    if (!*copiando) usuario::Teclear(c, DeQ(w->toPlainText()));
  });
  return v;
}

// Its list is as wide as the longest item.
class Desplegable : public QComboBox {
public:
  Desplegable(TList& c, QWidget* padre) : QComboBox(padre), c(c) {
    view()->installEventFilter(this);
    view()->parentWidget()->installEventFilter(this); // hears of clicks elsewhere
  }
  void showPopup() override {
    usuario::Pulsar(c);       // its handler may refill it
    if (!c.Focused()) return; // another field kept the user
    int ancho = 0;
    for (int i = 0; i < count(); ++i)
      ancho = std::max(ancho, fontMetrics().horizontalAdvance(itemText(i)) + 40);
    view()->setMinimumWidth(std::max(width(), std::min(ancho, 800)));
    Olvidar();
    QComboBox::showPopup();
  }
  void hidePopup() override {
    QComboBox::hidePopup();
    Olvidar();
    setAttribute(Qt::WA_UnderMouse, rect().contains(mapFromGlobal(QCursor::pos()))); // nobody told it
  }

protected:
  void paintEvent(QPaintEvent*) override {
    QStylePainter p(this);
    QStyleOptionComboBox o;
    initStyleOption(&o);
    p.drawComplexControl(QStyle::CC_ComboBox, o);
    o.currentText = Recortar(fontMetrics(), o.currentText, Hueco());
    p.drawControl(QStyle::CE_ComboBoxLabel, o);
  }
  bool event(QEvent* e) override {
    if (e->type() != QEvent::ToolTip || fontMetrics().horizontalAdvance(currentText()) <= Hueco())
      return QComboBox::event(e);
    QToolTip::showText(static_cast<QHelpEvent*>(e)->globalPos(), currentText(), this);
    return true;
  }
  // Keys move on in the open list, where Enter or a click chooses and Escape takes back: each item on the way
  // would change half the building.
  void keyPressEvent(QKeyEvent* e) override {
    const bool paso = EsPaso(*e),
               abre = (e->key() == Qt::Key_Space && !Buscando()) || e->key() == Qt::Key_F4 ||
                      (paso && e->modifiers() & Qt::AltModifier),
               letra = !abre && EsLetra(*e);
    if (e->modifiers() & Qt::ControlModifier || !(abre || letra || paso)) return e->ignore();
    if (letra && (Buscando() || BuscarTecleado(c.Items(), DeQ(e->text())) < 0))
      return ultima.start(); // meant for another field, or a word that no item has: so is what follows
    showPopup();
    if (!abre && view()->isVisible()) QCoreApplication::sendEvent(view(), e);
    e->accept();
  }
  bool eventFilter(QObject* objeto, QEvent* e) override { // of the open list
    const bool teclea = objeto == view() && e->type() == QEvent::KeyPress,
               ordena = objeto == view() && e->type() == QEvent::ShortcutOverride &&
                        EsOrden(static_cast<QKeyEvent&>(*e));
    // What keys have marked counts when something else is clicked, or a command comes by its key.
    if (ordena || (objeto != view() && e->type() == QEvent::MouseButtonPress)) {
      // Qt passes the click on to what lies beneath: to this very field, which would open again.
      if (!ordena)
        view()->window()->setAttribute(
            Qt::WA_NoMouseReplay,
            rect().contains(mapFromGlobal(static_cast<QMouseEvent*>(e)->globalPosition().toPoint())));
      if (marcado >= 0) Tomar(std::exchange(marcado, -1));
      if (ordena) hidePopup(); // it would get no other
    }
    if (!teclea) return QComboBox::eventFilter(objeto, e);
    const auto& tecla = static_cast<QKeyEvent&>(*e);
    if (EsLetra(tecla)) {
      Buscar(DeQ(tecla.text()));
      return true;
    }
    if (EsPaso(tecla)) {
      objeto->event(e);
      marcado = view()->currentIndex().row();
      ultima.invalidate();
      return true;
    }
    if (tecla.key() == Qt::Key_Backspace && Buscando()) {
      escrito = DeQ(Q(escrito).chopped(1));
      Buscar("");
      return true;
    }
    if ((tecla.key() == Qt::Key_Return || tecla.key() == Qt::Key_Enter) &&
        !view()->currentIndex().isValid()) {
      hidePopup();
      return true;
    }
    // The tab key takes the item in sight and goes on, as with the list closed.
    if (tecla.key() != Qt::Key_Tab && tecla.key() != Qt::Key_Backtab) return false;
    Tomar(view()->currentIndex().row());
    focusNextPrevChild(tecla.key() == Qt::Key_Tab);
    return true;
  }

private:
  void Olvidar() { marcado = -1, ultima.invalidate(); }
  void Tomar(int i) {
    if (i < 0) return hidePopup();
    view()->setCurrentIndex(model()->index(i, modelColumn()));
    QKeyEvent intro(QEvent::KeyPress, Qt::Key_Return, Qt::NoModifier);
    QCoreApplication::sendEvent(view(), &intro);
  }
  int Hueco() const { // for the text
    QStyleOptionComboBox o;
    initStyleOption(&o);
    return style()->subControlRect(QStyle::CC_ComboBox, &o, QStyle::SC_ComboBoxEditField, this).width() - 4;
  }
  bool Buscando() const {
    return ultima.isValid() && ultima.elapsed() <= QApplication::keyboardInputInterval();
  }
  static bool EsPaso(const QKeyEvent& e) {
    constexpr int pasos[] = {Qt::Key_Up,       Qt::Key_Down, Qt::Key_PageUp,
                             Qt::Key_PageDown, Qt::Key_Home, Qt::Key_End};
    return std::ranges::count(pasos, e.key());
  }
  static bool EsOrden(const QKeyEvent& e) { // not the way to another program
    return e.key() == Qt::Key_F4 || (e.modifiers() & (Qt::ControlModifier | Qt::AltModifier) &&
                                     e.key() != Qt::Key_Control && e.key() != Qt::Key_Alt);
  }
  bool EsLetra(const QKeyEvent& e) const { // and a blank within a search
    return !e.text().isEmpty() && e.text().front().isPrint() && (e.key() != Qt::Key_Space || Buscando()) &&
           !(e.modifiers() & (Qt::ControlModifier | Qt::AltModifier | Qt::MetaModifier));
  }
  // Marks the item that the letters typed so far mean; the same one again, the next that has it. Letters that
  // no item has leave the choice as it was before them.
  void Buscar(const std::string& letra) {
    const int enVista = marcado < 0 ? c.ItemIndex() : marcado; // without a choice Qt marks the first item
    if (!Buscando()) escrito.clear(), antes = {enVista, marcado};
    ultima.start();
    int i = escrito.empty() ? -1 : BuscarTecleado(c.Items(), escrito + letra);
    if (i < 0 && (escrito.empty() || Palabras(escrito) == Palabras(letra))) {
      i = BuscarTecleado(c.Items(), letra, enVista + 1);
      escrito.clear();
    }
    escrito += letra;
    marcado = i < 0 ? antes.second : i;
    view()->setCurrentIndex(model()->index(i < 0 ? antes.first : i, modelColumn()));
  }

  TList& c;
  std::string escrito;
  int marcado = -1;          // item that keys have found
  std::pair<int, int> antes; // before the search: the item in sight, and `marcado`
  QElapsedTimer ultima;      // since its last letter
};

VistaQt* Lista(TList& c, QWidget* padre) {
  auto* w = new Desplegable(c, padre);
  auto* v = new VistaQt(c, w);
  w->setMaxVisibleItems(24);
  // The items as they stand at the start give the width, so that refilling a list moves nothing. One that
  // takes what the row leaves asks for little, and leaves more to the texts beside it.
  int ancho = c.Items().empty() ? Medidas::texto : Medidas::numero;
  for (const auto& item : c.Items())
    ancho = std::max(ancho, QFontMetrics(Letra()).horizontalAdvance(Q(item)) + 36);
  if (AnchoPedido(c) != Ancho::Normal) ancho = std::max(ancho, AnchoDe(*v));
  ancho = std::min((ancho + 7) / 8 * 8, 2 * Medidas::texto);
  v->creceX = AnchoPedido(c) == Ancho::Resto;
  if (v->creceX) ancho = Medidas::texto;
  v->medir = [natural = ancho / Medidas::aumento] {
    return QSize(int(natural * Medidas::aumento), Medidas::campo);
  };
  v->minimo = [] { return Medidas::texto; };
  v->copiar = [&c, w](unsigned cambios) {
    QSignalBlocker callado(w);
    if (cambios & Bit(Cambio::Contenido)) {
      w->clear();
      for (const auto& item : c.Items()) w->addItem(Q(item));
    }
    w->setCurrentIndex(c.ItemIndex());
  };
  QObject::connect(w, &QComboBox::activated, v, [&c](int i) { usuario::Elegir(c, i); });
  return v;
}

// A date as it is written, or from a calendar. Qt's own field checks day by day and month by month, and makes
// another date of 31/03 where February stood.
class CampoFecha : public QComboBox {
public:
  CampoFecha(TDate& c, QWidget* padre) : QComboBox(padre), c(c), menu(this) {
    setEditable(true);
    setInsertPolicy(QComboBox::NoInsert);
    setCompleter(nullptr);
    lineEdit()->setTextMargins(1, 0, 0, 0);
    auto* accion = new QWidgetAction(&menu);
    accion->setDefaultWidget(calendario = new QCalendarWidget);
    menu.addAction(accion);
    menu.setNoReplayFor(this); // the click that closes it would open it again
    connect(lineEdit(), &QLineEdit::textEdited, this, [this](QString t) {
      t = EnUnaLinea(t);
      if (t.size() == 8 && t.toInt() > 0) t.insert(4, '/').insert(2, '/');
      usuario::Teclear(this->c, DeQ(t));
    });
    for (auto elegida : {&QCalendarWidget::clicked, &QCalendarWidget::activated}) // mouse, keyboard
      connect(calendario, elegida, this, [this](QDate d) {
        menu.hide();
        Elegir(std::chrono::year(d.year()) / d.month() / d.day());
      });
  }
  void showPopup() override {
    const Fecha f = LeerFecha(c.Escrito).value_or(Hoy());
    calendario->setSelectedDate({int(f.year()), int(unsigned(f.month())), int(unsigned(f.day()))});
    menu.popup(mapToGlobal(rect().bottomLeft()));
    calendario->setFocus();
  }

protected:
  void keyPressEvent(QKeyEvent* e) override {
    const int dias = e->key() == Qt::Key_Up ? 1 : e->key() == Qt::Key_Down ? -1 : 0;
    if (!dias || e->modifiers()) return QComboBox::keyPressEvent(e);
    const std::optional<Fecha> fecha = LeerFecha(c.Escrito);
    Elegir(fecha ? Fecha(std::chrono::sys_days(*fecha) + std::chrono::days(dias)) : Hoy());
  }

private:
  void Elegir(Fecha fecha) { usuario::ElegirFecha(c, fecha); }
  TDate& c;
  QMenu menu;
  QCalendarWidget* calendario;
};

VistaQt* Calendario(TDate& c, QWidget* padre) {
  auto* w = new CampoFecha(c, padre);
  auto* v = new VistaQt(c, w);
  v->Escuchar(w->lineEdit());
  v->medir = [] { return QSize(Medidas::Ampliada(112), Medidas::campo); };
  v->copiar = [&c, w, v](unsigned cambios) {
    w->lineEdit()->setReadOnly(c.ReadOnly());
    if (DeQ(w->currentText()) != c.Escrito) w->setEditText(Q(c.Escrito));
    if (cambios & (Bit(Cambio::Foco) | Bit(Cambio::Seleccion)) && w->window()->focusWidget() == w)
      v->Marcar();
  };
  return v;
}

} // namespace

VistaQt* CrearCampo(TObject& c, QWidget* padre) {
  VistaQt* v = c.clase == Clase::Edit   ? Edit(static_cast<TEdit&>(c), padre)
               : c.clase == Clase::Memo ? Memo(static_cast<TMemo&>(c), padre)
               : c.clase == Clase::Date ? Calendario(static_cast<TDate&>(c), padre)
                                        : Lista(static_cast<TList&>(c), padre);
  if (v->rotulo == VistaQt::Rotulo::Ninguno)
    v->rotulo = c.Es(tabla::RotuloArriba) ? VistaQt::Rotulo::Encima : VistaQt::Rotulo::Izquierda;
  return v;
}
