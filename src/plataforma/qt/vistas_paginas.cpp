// Page control: a row of tabs over sheets that are built when they are first shown.
#include "plataforma/controles/tabla.h"
#include "plataforma/qt/apariencia.h"
#include "plataforma/qt/caja.h"
#include <map>
#include <QCoreApplication>
#include <QHoverEvent>
#include <QKeyEvent>
#include <QPainter>
#include <QTabBar>

namespace {

// Alt and a letter of its own for each tab: the first that no other has.
QString ConTecla(const QString& texto, QString& tomadas) {
  for (int i = 0; i < texto.size(); ++i)
    if (const QChar letra = texto[i].toUpper(); letra >= u'A' && letra <= u'Z' && !tomadas.contains(letra)) {
      tomadas += letra;
      return texto.left(i) + '&' + texto.mid(i);
    }
  return texto;
}

class Libro : public QWidget {
public:
  Libro(TPages& c, QWidget* padre, bool marco)
      : QWidget(padre), c(c), barra(new QTabBar(this)), marco(marco) {
    barra->setFocusPolicy(Qt::TabFocus);
    barra->setDrawBase(false);
    barra->setExpanding(false);
    barra->setUsesScrollButtons(true);
    barra->setElideMode(Qt::ElideNone);
  }

  void Copiar() {
    QSignalBlocker callado(barra);
    std::vector<TTab*> nuevas;
    for (TTab* hoja : c.Paginas())
      if (hoja->TabVisible()) nuevas.push_back(hoja);
    if (nuevas != hojas) {
      hojas = nuevas;
      while (barra->count()) barra->removeTab(0);
      for (TTab* hoja : hojas) barra->addTab(Q(hoja->Caption()));
    }
    const bool conTeclas = DeVentana();
    QString tomadas;
    bool hay = false; // a sheet without tab may be in front
    for (int i = 0; i < int(hojas.size()); ++i) {
      const QString texto = conTeclas ? ConTecla(Q(hojas[i]->Caption()), tomadas) : Q(hojas[i]->Caption());
      if (barra->tabText(i) != texto) barra->setTabText(i, texto);
      barra->setTabTextColor(i, hojas[i]->Highlighted() ? Tinta(clRed) : QColor());
      barra->setTabToolTip(i, Q(hojas[i]->Hint()));
      barra->setTabEnabled(i, hojas[i]->Enabled());
      if (hojas[i] == c.ActivePage()) barra->setCurrentIndex(i), hay = true;
    }
    barra->setProperty("sinElegida", !hay);
    barra->setVisible(!hojas.empty());
    if (!marco) // as large as its largest page from the start, so that turning them moves nothing
      for (TTab* hoja : hojas) Poblar(hoja);
    Mostrar(c.ActivePage());
    Colocar();
  }

  QSize Natural() const {
    QSize s(0, 0);
    for (const auto& [hoja, lugar] : lugares) s = s.expandedTo(lugar.caja->Natural());
    return s + QSize(8, barra->sizeHint().height() + 8);
  }
  int Minimo() const {
    int ancho = 0;
    for (const auto& [hoja, lugar] : lugares) ancho = std::max(ancho, lugar.caja->Minimo());
    return ancho + 8;
  }
  int Crece(int (Caja::*hacia)() const) const { // as what stands on its pages
    int mayor = 0;
    for (const auto& [hoja, lugar] : lugares) mayor = std::max(mayor, (lugar.caja->*hacia)());
    return mayor;
  }

  TPages& c;
  QTabBar* barra;
  std::vector<TTab*> hojas; // with a tab, as in the row

protected:
  // From any field of a page to its neighbour: the innermost pages around the field hear of the key first.
  void keyPressEvent(QKeyEvent* e) override {
    constexpr std::pair<int, int> teclas[] = {
        {Qt::Key_Tab, 1}, {Qt::Key_Backtab, -1}, {Qt::Key_PageDown, 1}, {Qt::Key_PageUp, -1}};
    const int n = barra->count();
    for (auto [tecla, paso] : teclas) {
      if (e->key() != tecla || !(e->modifiers() & Qt::ControlModifier) || n < 2) continue;
      int i = std::max(barra->currentIndex(), 0);
      do i = (i + paso + n) % n;
      while (!barra->isTabEnabled(i) && i != barra->currentIndex());
      return barra->setCurrentIndex(i);
    }
    QWidget::keyPressEvent(e);
  }
  void resizeEvent(QResizeEvent*) override {
    Titular();
    Colocar();
  }
  void showEvent(QShowEvent*) override { // after another page: the tab that led there isn't under the pointer
    const QPointF fuera(-1, -1);
    QHoverEvent sale(QEvent::HoverLeave, fuera, fuera, fuera);
    QCoreApplication::sendEvent(barra, &sale);
  }
  void paintEvent(QPaintEvent*) override { // the line on which the tabs stand
    if (hojas.empty()) return;
    QPainter p(this);
    p.setPen(Colores::borde);
    p.drawLine(0, barra->height() - 1, width(), barra->height() - 1);
  }

private:
  bool DeVentana() const { return c.Parent() && c.Parent()->clase == Clase::Form; }
  // No smaller than the results below, and on every page alike.
  void Titular() {
    if (!DeVentana()) return;
    const Ampliacion ampliacion(Caja::AumentoDe(*window(), *c.Form()));
    barra->setFont(Letra());
  }

  struct Hoja {
    Caja* caja;
    QWidget* marco;
  };

  void Poblar(TTab* hoja) {
    if (lugares.contains(hoja)) return;
    int hojasDentro = 0, otros = 0;
    for (const TObject* c : hoja->Hijos()) (c->clase == Clase::Pages ? hojasDentro : otros) += c->Visible();
    const bool soloHojas = hojasDentro && !otros;
    auto* caja = new Caja(*hoja, nullptr, soloHojas ? 4 : 12);
    QWidget* ventanilla = Desplazable(caja, this);
    new VistaQt(*hoja, ventanilla);
    lugares[hoja] = {caja, ventanilla};
    caja->Poblar();
    caja->Encadenar(barra); // built late, but the tab key goes through the sheet behind its tab
  }

  void Mostrar(TTab* hoja) {
    if (hoja) Poblar(hoja);
    // Hiding what has the focus, Qt would hand it on to some button of the new sheet.
    QWidget* con = window()->focusWidget();
    for (auto& [otra, lugar] : lugares)
      if (otra != hoja && con && lugar.marco->isAncestorOf(con)) con->clearFocus();
    for (auto& [otra, lugar] : lugares) lugar.marco->setVisible(otra == hoja);
  }

  void Colocar() {
    const int alto = barra->isVisibleTo(this) ? barra->sizeHint().height() : 0;
    barra->setGeometry(0, 0, width(), alto);
    for (auto& [hoja, lugar] : lugares) lugar.marco->setGeometry(0, alto, width(), height() - alto);
  }

  std::map<TTab*, Hoja> lugares;
  const bool marco;
};

// The frame of a window: pages in nothing but forms and sheets, alone there or told to fill it.
bool EsMarco(const TObject& c) {
  const TObject* padre = c.Parent();
  const bool todo = c.Fila() && c.Fila()->Lugar.modo == Lugar::EsTodo;
  if (!todo && ::Colocar(*padre).size() > 1) return false;
  return padre->clase == Clase::Form || (padre->clase == Clase::Tab && EsMarco(*padre->Parent()));
}

} // namespace

VistaQt* CrearPaginas(TPages& c, QWidget* padre) {
  const bool marco = EsMarco(c);
  auto* w = new Libro(c, padre, marco);
  auto* v = new VistaQt(c, w);
  v->Escuchar(w->barra);
  w->setFocusProxy(w->barra);
  v->campo = false;
  v->llena = true;
  v->creceX = v->creceY = 2 * marco;
  v->medir = [=] { return marco ? QSize(320, 200) : w->Natural(); };
  v->minimo = [=] { return marco ? 320 : w->Minimo(); };
  v->copiar = [w, v, marco](unsigned) {
    w->Copiar();
    if (!marco) v->creceX = w->Crece(&Caja::CreceX), v->creceY = w->Crece(&Caja::CreceY);
  };
  QObject::connect(w->barra, &QTabBar::currentChanged, v, [w](int i) {
    if (i >= 0 && i < int(w->hojas.size())) usuario::Pulsar(*w->hojas[i]);
  });
  return v;
}
