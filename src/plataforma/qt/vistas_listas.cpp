// Grids, trees and lists. They show the control's own data; choosing goes through the control first.
#include "plataforma/controles/tabla.h"
#include "plataforma/qt/apariencia.h"
#include "plataforma/qt/caja.h"
#include "plataforma/qt/recorte.h"
#include <QAbstractTableModel>
#include <QApplication>
#include <QCoreApplication>
#include <QHeaderView>
#include <QKeyEvent>
#include <QLabel>
#include <QListWidget>
#include <QPainter>
#include <QTableView>
#include <QTreeWidget>

namespace {

int AltoLista() { return 12 * Medidas::fila; } // a longer table scrolls

// "12,5", "-3", "1.250", "45 %", also the dash of a cell without value beside them.
bool EsCifra(const std::string& texto) {
  // Trailing blanks and percent signs go first, so "45 %" is tested as "45". What is left must not
  // be empty and may hold only digits, points, commas and signs; their order isn't looked at.
  std::string_view t = texto;
  while (!t.empty() && (t.back() == ' ' || t.back() == '%')) t.remove_suffix(1);
  return t == "-" || (!t.empty() && t.find_first_not_of("0123456789.,+-") == t.npos);
}

// The first fixed row and column become heads, which stay in sight.
class Celdas : public QAbstractTableModel {
public:
  Celdas(TGrid& c, QWidget* vista) : c(c), vista(vista) {}
  // At most one fixed row goes to the head. With FixedRows 2 and ten rows, the model has nine, and
  // its row 0 is row 1 of the control, still drawn as fixed. Col and Fila turn model numbers into
  // those of the control, and whoever calls index() has to subtract the same offsets.
  int FilaCabeza() const { return c.FixedRows() > 0; }
  int ColCabeza() const { return c.FixedCols() > 0; }
  // Held at zero, since a control without rows may still declare a fixed one, and Qt expects no
  // negative count.
  int rowCount(const QModelIndex& = {}) const override { return std::max(0, c.RowCount() - FilaCabeza()); }
  int columnCount(const QModelIndex& = {}) const override { return std::max(0, c.ColCount() - ColCabeza()); }
  int Col(const QModelIndex& i) const { return i.column() + ColCabeza(); }
  int Fila(const QModelIndex& i) const { return i.row() + FilaCabeza(); }

  QVariant data(const QModelIndex& i, int papel) const override {
    const int col = Col(i), fila = Fila(i);
    if (papel == Qt::DisplayRole) return Q(c.Cells(col, fila));
    // Roles that no style answers leave here, before OnDrawCell is called for nothing.
    if (papel != Qt::BackgroundRole && papel != Qt::ForegroundRole && papel != Qt::FontRole &&
        papel != Qt::TextAlignmentRole)
      return {};
    const bool fija = col < c.FixedCols() || fila < c.FixedRows();
    EstiloCelda e;
    // Set before the handler runs, so that OnDrawCell can still choose another alignment for a
    // figure.
    if (papel == Qt::TextAlignmentRole && EsCifra(c.Cells(col, fila))) e.alineacion = Alineacion::Derecha;
    if (c.OnDrawCell) c.OnDrawCell(&c, col, fila, e);
    switch (papel) {
    case Qt::BackgroundRole:
      if (e.fondo != clAutomatico) return FondoDe(e.fondo);
      return fija ? QVariant(Colores::fijo) : QVariant();
    case Qt::ForegroundRole:
      return e.texto != clAutomatico ? QVariant(Tinta(e.texto)) : QVariant();
    case Qt::FontRole:
      if (!e.negrita) return {};
      // A copy of the view's font is made bold at each request, so it follows a later change of
      // that font.
      return [letra = vista->font()]() mutable { return letra.setBold(true), letra; }();
    default:
      return int(Qt::AlignVCenter | (e.alineacion == Alineacion::Derecha  ? Qt::AlignRight
                                     : e.alineacion == Alineacion::Centro ? Qt::AlignHCenter
                                                                          : Qt::AlignLeft));
    }
  }
  QVariant headerData(int n, Qt::Orientation hacia, int papel) const override {
    const bool arriba = hacia == Qt::Horizontal;
    if (papel == Qt::DisplayRole)
      return Q(arriba ? c.Cells(n + ColCabeza(), 0) : c.Cells(0, n + FilaCabeza()));
    if (papel == Qt::TextAlignmentRole)
      return int(Qt::AlignVCenter | (arriba ? Qt::AlignHCenter : Qt::AlignLeft));
    return {};
  }
  // A reset makes the view forget its current cell and its selection, so Copiar has to mark the
  // cell again afterwards.
  void Todo() {
    beginResetModel();
    endResetModel();
  }

private:
  TGrid& c;
  const QWidget* vista;
};

// The cell in force is framed, so that its own colour stays in sight.
class Celda : public Elemento {
public:
  Celda(TGrid& c, QObject* padre) : Elemento(padre), c(c) {}

protected:
  void initStyleOption(QStyleOptionViewItem* o, const QModelIndex& i) const override {
    QStyledItemDelegate::initStyleOption(o, i);
    // Only a cell without a background of its own gets the soft accent; a colour from OnDrawCell
    // or the fixed one stays.
    if (EnVigor(*o) && o->backgroundBrush.style() == Qt::NoBrush) o->backgroundBrush = Colores::acentoSuave;
    // Without these flags the style draws no highlight or focus frame of its own. They are removed
    // from the copy that Qt's paint makes, so EnVigor in paint() still finds the selection in its
    // option.
    o->state &= ~(QStyle::State_Selected | QStyle::State_HasFocus);
  }
  void paint(QPainter* p, const QStyleOptionViewItem& o, const QModelIndex& i) const override {
    QStyledItemDelegate::paint(p, o, i);
    if (!EnVigor(o) || c.RowSelect) return;
    p->setPen(Colores::acento);
    // A one pixel pen draws the right and bottom edges just outside the rectangle; one less keeps
    // the frame inside the cell.
    p->drawRect(o.rect.adjusted(0, 0, -1, -1));
  }

private:
  bool EnVigor(const QStyleOptionViewItem& o) const { // a row stays marked while it can't be changed
    return o.state & QStyle::State_Selected && (c.RowSelect || o.state & QStyle::State_Enabled);
  }
  TGrid& c;
};

// The view never moves its own mark on a click or an arrow key. The handlers pass the cell to
// usuario::ElegirCelda, and Copiar sets the mark from c.Col() and c.Row(). Calling the base class
// in those handlers would let the view run ahead of the control.
class Rejilla : public QTableView {
public:
  Rejilla(TGrid& c, QWidget* padre) : QTableView(padre), c(c), celdas(c, this), esquina(new QLabel(this)) {
    horizontalHeader()->setStretchLastSection(true);
    setModel(&celdas);
    setItemDelegate(new Celda(c, this));
    // Focus comes by the tab key and not by a click, so a click alone doesn't draw it away from a
    // field over a cell.
    setFocusPolicy(Qt::TabFocus);
    setSelectionMode(SingleSelection);
    setEditTriggers(NoEditTriggers);
    setHorizontalScrollMode(ScrollPerPixel);
    setWordWrap(false);
    // Otherwise Qt would use the tab key to walk through the cells itself; here focusNextPrevChild
    // decides.
    setTabKeyNavigation(false);
    esquina->setAttribute(Qt::WA_TransparentForMouseEvents);
    esquina->setContentsMargins(4, 0, 4, 2); // in line with the heads beside it
    esquina->setAlignment(Qt::AlignCenter);
    for (auto* cabeza : {horizontalHeader(), verticalHeader()}) {
      cabeza->setHighlightSections(false);
      cabeza->setSectionsClickable(false);
      cabeza->setMinimumSectionSize(16);
    }
  }
  void Copiar(unsigned cambios) {
    // Content or place means a new reset and new measures. Other changes skip this and only move
    // the mark below.
    if (cambios & (Bit(Cambio::Contenido) | Bit(Cambio::Lugar))) {
      celdas.Todo();
      horizontalHeader()->setFixedHeight(Medidas::campo);
      horizontalHeader()->setVisible(c.FixedRows() > 0);
      verticalHeader()->setVisible(c.FixedCols() > 0);
      setSelectionBehavior(c.RowSelect ? SelectRows : SelectItems);
      altoFila = AltoFila();
      anchos.clear();
      // Measuring reads up to 200 rows for a column and calls OnDrawCell for each, so the widths
      // are kept for Estirar, which runs at every resize.
      for (int i = 0; i < c.ColCount(); ++i) anchos.push_back(AnchoColumna(i));
      esquina->setText(c.FixedCols() && c.FixedRows() ? Q(c.Cells(0, 0)) : QString());
      auto* v = static_cast<VistaQt*>(c.vista);
      entera = Entera();
      estira = v->caja && v->caja->Ampliable();
      // Where the box can grow, the table may take up to 7/5 of its natural width and 8/5 of its
      // height: 500 by 200 becomes at most 700 by 320.
      const QSize tope = estira ? QSize(entera.width() * 7 / 5, entera.height() * 8 / 5) : entera;
      // A short one leaves the room to others, but where it grows itself.
      const int crece = estira || (c.Height() < 0 && tope.height() > AltoLista()) ? 2 : 0;
      // A new layout can resize this widget, and resizeEvent may then report Cambio::Lugar again.
      // Asking only when the limit or the growth has changed keeps that from going round.
      if (tope != maximumSize() || crece != v->creceY) {
        setMaximumSize(tope);
        v->creceY = crece;
        if (v->caja) v->caja->Recolocar();
      }
      Estirar();
    }
    // Tested against all fixed rows and columns, not just the head: with FixedCols 2, column 1 is
    // a valid model column but must not be marked.
    const bool nada = c.Col() < c.FixedCols() || c.Row() < c.FixedRows(); // a table to read
    const QModelIndex i =
        nada ? QModelIndex() : celdas.index(c.Row() - celdas.FilaCabeza(), c.Col() - celdas.ColCabeza());
    // An unchanged current cell would not be selected anew by itself, though its selection may be
    // gone or may now have to cover the row.
    if (i != currentIndex())
      setCurrentIndex(i);
    else if (i.isValid())
      selectionModel()->select(i,
                               QItemSelectionModel::ClearAndSelect |
                                   (c.RowSelect ? QItemSelectionModel::Rows : QItemSelectionModel::NoUpdate));
  }
  int AltoFila() const { return c.RowHeight ? Medidas::Ampliada(c.RowHeight) : Medidas::campo; }
  // The height isn't limited here; medir and the layout do that. If the rows don't fit into what
  // the control allows, the vertical bar's width is added, so that it covers no column. With barra
  // set, the horizontal bar's height is added too.
  QSize Entera() const { // with every cell in sight
    const int cabeza = c.FixedRows() ? Medidas::campo : 0;
    const int cabe = c.Height() < 0 ? AltoLista() : Medidas::Ampliada(c.Height()) - cabeza;
    int ancho = 2, alto = 2 + AltoFila() * celdas.rowCount();
    for (int i = 0; i < c.ColCount(); ++i) ancho += AnchoColumna(i);
    if (alto > cabe) ancho += style()->pixelMetric(QStyle::PM_ScrollBarExtent) + 1;
    if (barra) alto += style()->pixelMetric(QStyle::PM_ScrollBarExtent);
    return QSize(ancho, alto + cabeza);
  }
  QRect Donde(int col, int fila) const {
    return visualRect(celdas.index(fila - celdas.FilaCabeza(), col - celdas.ColCabeza()));
  }
  // A width set in the control wins. Otherwise it is the widest text plus 16, at least 32 and at
  // most Ampliada(400): a text of 100 gives 116, one of 10 gives 32. Bold cells are measured in
  // bold, and only the first 200 rows count.
  int AnchoColumna(int col) const {
    if (int fijo = c.ColWidth(col)) return Medidas::Ampliada(fijo);
    int ancho = 32;
    const QFontMetrics normal = fontMetrics(), negrita([letra = font()]() mutable {
      letra.setBold(true);
      return letra;
    }());
    for (int f = 0; f < std::min(c.RowCount(), 200); ++f) {
      EstiloCelda e;
      if (c.OnDrawCell) c.OnDrawCell(&c, col, f, e);
      ancho = std::max(ancho, (e.negrita ? negrita : normal).horizontalAdvance(Q(c.Cells(col, f))) + 16);
    }
    return std::min(ancho, Medidas::Ampliada(400));
  }

protected:
  void resizeEvent(QResizeEvent* suceso) override {
    QTableView::resizeEvent(suceso);
    Estirar();
    if (c.RowSelect) scrollTo(currentIndex()); // the marked row stays in sight
    // The bar is needed when the scaled columns exceed the width plus what the first column can
    // yield. With a natural width of 400 at scale 1, a width of 350 and 50 yielded, none is. barra
    // is set before the report, because Entera reads it and a repeated call must find nothing
    // changed.
    if (const bool falta = int(Escala() * entera.width()) > width() + Cede(); falta != barra) {
      barra = falta; // which needs a height of its own
      if (c.vista) c.vista->Actualizar(c, Cambio::Lugar);
    }
  }
  void updateGeometries() override {
    QTableView::updateGeometries();
    // Placed after the base class, which settles the sizes of both heads.
    esquina->setGeometry(frameWidth(), frameWidth(), verticalHeader()->width(), horizontalHeader()->height());
    esquina->raise();
  }
  // With a field over the current cell, keys that it doesn't want arrive here.
  bool focusNextPrevChild(bool siguiente) override {
    // The tab key first tries to take the editor one cell on; focus leaves the table only if that
    // fails or no editor is open.
    return Pasar(siguiente ? 1 : -1, 0) || QTableView::focusNextPrevChild(siguiente);
  }
  bool Pasar(int columnas, int filas) {
    TObject* editor = usuario::EditorDe(c);
    bool pasa = false;
    if (editor) Atender(c.Form(), [&] { pasa = usuario::DejarCelda(*editor, columnas, filas); });
    // Cleared whatever the outcome; on Enter, keyPressEvent sets it again from the result, after
    // this has returned.
    anotada = false;
    return pasa;
  }
  void Elegir(const QModelIndex& i, bool porTecla = false) {
    // A click beside the cells, or a table without a current one, gives no valid index and chooses
    // nothing.
    if (!i.isValid()) return;
    anotada = false;
    usuario::ElegirCelda(c, celdas.Col(i), celdas.Fila(i), porTecla);
  }
  void mousePressEvent(QMouseEvent* e) override {
    if (e->button() == Qt::LeftButton) Elegir(indexAt(e->position().toPoint()));
  }
  // Left empty so that dragging doesn't select cells past the control.
  void mouseMoveEvent(QMouseEvent*) override {}
  void mouseReleaseEvent(QMouseEvent*) override {}
  void mouseDoubleClickEvent(QMouseEvent*) override { usuario::DoblePulsar(c); }
  void keyPressEvent(QKeyEvent* e) override {
    constexpr std::pair<int, CursorAction> teclas[] = {
        {Qt::Key_Left, MoveLeft},     {Qt::Key_Right, MoveRight},      {Qt::Key_Up, MoveUp},
        {Qt::Key_Down, MoveDown},     {Qt::Key_Home, MoveHome},        {Qt::Key_End, MoveEnd},
        {Qt::Key_PageUp, MovePageUp}, {Qt::Key_PageDown, MovePageDown}};
    // moveCursor only works out the target cell; the move itself goes through Elegir.
    for (auto [tecla, accion] : teclas)
      if (e->key() == tecla) return Elegir(moveCursor(accion, e->modifiers()), true);
    TObject* editor = usuario::EditorDe(c);
    const bool escribe = (!e->text().isEmpty() && e->text()[0].isPrint()) || e->key() == Qt::Key_Delete ||
                         e->key() == Qt::Key_Backspace || e->matches(QKeySequence::Paste);
    if (!editor && escribe) { // the table was entered by the tab key, or its cell has just been stored
      Elegir(currentIndex(), true);
      editor = usuario::EditorDe(c);
    }
    // escribiendo stops a key that the field has refused from being sent to it again, which would
    // never end. After anotada, typing isn't passed on either, until a choice or a move clears it.
    if (editor && !escribiendo && !anotada && escribe) {
      QWidget* campo = static_cast<VistaQt*>(editor->vista)->widget; // what is typed goes into the cell
      campo->setFocus(Qt::TabFocusReason);                           // selects what stands there
      escribiendo = true; // what the editor doesn't want comes back here
      QCoreApplication::sendEvent(campo, e);
      escribiendo = false;
    } else if (e->key() == Qt::Key_Space) {
      Elegir(currentIndex());
    } else if (e->key() == Qt::Key_Return || e->key() == Qt::Key_Enter) {
      // Read before Pasar, which may move the focus. Without focus here, the key has come up from
      // the field over the cell. If the step down then fails, the figure counts as entered.
      const bool escrita = !hasFocus();
      if (editor)
        anotada = !Pasar(0, 1) && escrita;
      else
        usuario::DoblePulsar(c);
    } else
      e->ignore();
  }

private:
  // Results use the room that there is: wider columns, and rows further apart.
  double Escala() const { return estira ? std::max(0.9, double(width()) / entera.width()) : 1; }
  // Where one chooses by the name, it is shortened before anything behind it has to be scrolled into sight.
  int Cede() const {
    // The first column gives up what is lacking, but at most half of itself. With a natural width
    // of 400 and a first column of 120, a width of 350 takes 50 from it and a width of 300 takes
    // 60.
    return c.RowSelect && !anchos.empty() ? std::clamp(entera.width() - width(), 0, anchos[0] / 2) : 0;
  }
  void Estirar() {
    const double ancho = Escala();
    // At least one row is assumed, as the height is divided by it. Missing height gives a negative
    // sobra, which shrinks no row and leaves the loop below idle.
    const int filas = std::max(celdas.rowCount(), 1), sobra = estira ? height() - entera.height() : 0;
    verticalHeader()->setDefaultSectionSize(altoFila + std::max(sobra, 0) / filas);
    // The remainder goes to the first rows, a pixel each: 47 spare pixels over ten rows give 4 to
    // each and one more to the first seven.
    for (int f = 0; f < sobra % filas; ++f)
      setRowHeight(f, altoFila + sobra / filas + 1); // down to the frame
    // anchos counts the control's columns. With a fixed column, the first one gives col -1 and
    // sets the width of the vertical head instead.
    for (std::size_t i = 0; i < anchos.size(); ++i)
      if (const int suyo = int(anchos[i] * ancho) - (i ? 0 : Cede()), col = int(i) - celdas.ColCabeza();
          col >= 0)
        setColumnWidth(col, suyo);
      else
        verticalHeader()->setFixedWidth(suyo);
  }

  TGrid& c;
  Celdas celdas;
  QSize entera{1, 1};      // as it is without more room
  std::vector<int> anchos; // of its columns then
  int altoFila = Medidas::campo;
  // Taken from the box in Copiar; without it the scale stays 1 and spare height isn't shared out.
  bool estira = false;
  bool barra = false; // it has to be scrolled sideways
  bool escribiendo = false;
  bool anotada = false; // the figure in the last row, by Enter: what is typed next doesn't replace it
  QLabel* esquina;      // Qt leaves the corner between the heads empty
};

VistaQt* Tabla(TGrid& c, QWidget* padre) {
  auto* w = new Rejilla(c, padre);
  auto* v = new VistaQt(c, w);
  // What the table asks for at first is bounded, however many rows and columns it has.
  v->medir = [w] { return w->Entera().boundedTo({Medidas::Ampliada(480), AltoLista()}); };
  v->minimo = [] { return Medidas::Ampliada(240); };
  v->copiar = [w](unsigned cambios) { w->Copiar(cambios); };
  v->celda = [w](int col, int fila) { return w->Donde(col, fila); };
  return v;
}

// Names are shortened rather than scrolled sideways, in the middle: their ends tell them apart.
void Acortar(QAbstractItemView* w) {
  w->setItemDelegate(new Elemento(w));
  w->setTextElideMode(Qt::ElideMiddle);
  w->setHorizontalScrollBarPolicy(Qt::ScrollBarAlwaysOff);
}

// Arrow keys and clicks choose; the widget then shows what the control says.
template <class W>
void ForzarEleccion(W* w, VistaQt* v,
                    std::function<int(typename std::remove_pointer_t<decltype(w->currentItem())>*)> numero) {
  // Handles the mouse, also on the item that is already current. The open parameter list takes in
  // the column that a tree sends and a list doesn't.
  QObject::connect(w, &W::itemPressed, v,
                   [=](auto* item, auto...) { usuario::Elegir(v->control, numero(item)); });
  // A click changes the current item too, with the button still down; it is left to itemPressed,
  // so that it doesn't choose twice. The item is null when nothing is current any more.
  QObject::connect(w, &W::currentItemChanged, v, [=](auto* item, auto*) {
    if (item && QGuiApplication::mouseButtons() == Qt::NoButton) usuario::Elegir(v->control, numero(item));
  });
}

int Nivel(const QTreeWidgetItem* nodo) {
  int nivel = 0;
  while ((nodo = nodo->parent())) ++nivel;
  return nivel;
}

VistaQt* Arbol(TTree& c, QWidget* padre) {
  auto* w = new QTreeWidget(padre);
  auto* v = new VistaQt(c, w);
  w->setHeaderHidden(true);
  w->setIndentation(16);
  w->setUniformRowHeights(true);
  Acortar(w);
  v->medir = [] { return QSize(Medidas::Ampliada(240), 200); };
  // Holds the nodes in the order of c.Items, so that a number finds its node; UserRole leads from
  // the node back to the number. Shared, because it has to outlive this function inside copiar.
  auto nodos = std::make_shared<std::vector<QTreeWidgetItem*>>();
  v->copiar = [&c, w, nodos](unsigned cambios) {
    // Otherwise setting the current item and opening nodes here would reach the control as if the
    // user had done it.
    QSignalBlocker callado(w);
    // New captions alone leave the tree where the user scrolled it.
    bool iguales = int(nodos->size()) == c.Count();
    // Equal count and equal levels in the same order mean the same shape. The count is compared
    // first, so that no index runs past nodos.
    for (int i = 0; iguales && i < c.Count(); ++i) iguales = Nivel((*nodos)[i]) == c.Items(i).Level;
    if (cambios & Bit(Cambio::Contenido) && iguales) {
      for (int i = 0; i < c.Count(); ++i) {
        (*nodos)[i]->setText(0, Q(c.Items(i).Text));
        (*nodos)[i]->setExpanded(c.Items(i).Expanded);
      }
    } else if (cambios & Bit(Cambio::Contenido)) {
      w->clear();
      // clear() has deleted the items, so the old pointers must go with them.
      nodos->clear();
      std::vector<QTreeWidgetItem*> camino;
      for (int i = 0; i < c.Count(); ++i) {
        const auto& n = c.Items(i);
        // camino holds the open branch from the root down, cut to the level of the new node. For
        // levels 0, 1, 1 the third node cuts it from two to one and hangs under the first. A level
        // that skips some, such as 3 after 0, hangs under the last node there is.
        camino.resize(std::min<std::size_t>(n.Level, camino.size()));
        auto* item = camino.empty() ? new QTreeWidgetItem(w) : new QTreeWidgetItem(camino.back());
        item->setText(0, Q(n.Text));
        item->setData(0, Qt::UserRole, i);
        camino.push_back(item);
        nodos->push_back(item);
      }
      // In a second pass, once the nodes have their children.
      for (int i = 0; i < c.Count(); ++i) (*nodos)[i]->setExpanded(c.Items(i).Expanded);
    }
    w->setCurrentItem(c.Selected() >= 0 && c.Selected() < int(nodos->size()) ? (*nodos)[c.Selected()]
                                                                             : nullptr);
  };
  auto abrir = [&c](QTreeWidgetItem* item, bool si) { c.Expand(item->data(0, Qt::UserRole).toInt(), si); };
  QObject::connect(w, &QTreeWidget::itemExpanded, v, [=](auto* i) { abrir(i, true); });
  QObject::connect(w, &QTreeWidget::itemCollapsed, v, [=](auto* i) { abrir(i, false); });
  ForzarEleccion(w, v, [](QTreeWidgetItem* i) { return i->data(0, Qt::UserRole).toInt(); });
  return v;
}

VistaQt* Lista(TCheckList& c, QWidget* padre) {
  auto* w = new QListWidget(padre);
  auto* v = new VistaQt(c, w);
  Acortar(w);
  v->medir = [] { return QSize(240, 8 * Medidas::campo); };
  v->copiar = [&c, w](unsigned) {
    // Texts and check marks set below would otherwise raise itemChanged and come back as the
    // user's. Rows are added and removed at the end only; takeItem gives up ownership, hence the
    // delete.
    QSignalBlocker callado(w);
    while (w->count() > c.Count()) delete w->takeItem(w->count() - 1);
    while (w->count() < c.Count()) w->addItem(QString());
    for (int i = 0; i < c.Count(); ++i) {
      w->item(i)->setText(Q(c.Items(i).Text));
      w->item(i)->setCheckState(c.Items(i).Checked ? Qt::Checked : Qt::Unchecked);
    }
    w->setCurrentRow(c.ItemIndex());
  };
  QObject::connect(w, &QListWidget::itemChanged, v, [&c, w](QListWidgetItem* item) {
    const int i = w->row(item);
    const bool si = item->checkState() == Qt::Checked;
    // itemChanged reports more than check marks, so only a state that differs from the control's
    // is passed on.
    if (i < c.Count() && si != c.Items(i).Checked) usuario::Marcar(c, i, si);
  });
  ForzarEleccion(w, v, [w](QListWidgetItem* i) { return w->row(i); });
  return v;
}

} // namespace

VistaQt* CrearLista(TObject& c, QWidget* padre) {
  // What is neither grid nor tree is cast to TCheckList without a check, so callers may pass only
  // these three kinds.
  VistaQt* v = c.clase == Clase::Grid   ? Tabla(static_cast<TGrid&>(c), padre)
               : c.clase == Clase::Tree ? Arbol(static_cast<TTree&>(c), padre)
                                        : Lista(static_cast<TCheckList&>(c), padre);
  v->rotulo = VistaQt::Rotulo::Encima;
  v->campo = false;
  // For a grid this is only the start: Copiar sets creceY again from its content.
  v->creceX = v->creceY = c.clase == Clase::Grid ? 2 : 1;
  // Replaces the measures given by the functions above, so it has to come after them.
  if (c.Fila() && c.Fila()->Ancho == Ancho::Texto) { // beside what it leads to
    v->creceX = 0;
    v->medir = [] { return QSize(2 * Medidas::texto, 200); };
    v->minimo = [] { return 3 * Medidas::texto / 2; };
  }
  return v;
}
