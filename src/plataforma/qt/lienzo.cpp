/*
 * Shows a chart in a widget and also paints it into images and on paper. PintarMarco paints the
 * surroundings and returns the room in the middle; a pie or surface is painted there directly,
 * while a chart with axes gets the child plot laid over it. Refrescar and resizing mark the layout
 * as pending, and Colocar settles it, at the latest in the next painting. Imagen and Imprimir need
 * no widget: they share PintarTodo, which uses a plot of its own.
 */
#include "plataforma/qt/lienzo.h"
#include "plataforma/qt/apariencia.h"
#include "plataforma/qt/marco_grafica.h"
#include "plataforma/qt/superficie.h"
#include "plataforma/qt/texto_qt.h"
#include "plataforma/qt/trazado.h"
#include <qcustomplot.h>
#include <QMouseEvent>
#include <QPrinter>

namespace {

// Pies and surfaces are painted here, what has two axes by the plot.
bool TieneEjes(const Grafica& g) { return !g.Tiene(ClaseSerie::Tarta) && !g.Tiene(ClaseSerie::Superficie); }

void PintarSinEjes(const Grafica& g, QRect centro, QPainter& p) {
  if (g.Tiene(ClaseSerie::Tarta))
    PintarTarta(g, centro, p);
  else
    PintarSuperficie(g, centro, p);
}

} // namespace

LienzoGrafica::LienzoGrafica(Grafica& grafica, QWidget* padre)
    : QWidget(padre), grafica(grafica), trazado(new QCustomPlot(this)) {
  trazado->setFocusPolicy(Qt::NoFocus);
  trazado->setMouseTracking(true);
  trazado->setPlottingHint(QCP::phImmediateRefresh, false); // would paint before it has its place
  // The plot covers the middle and receives the mouse there, so its movements are picked up in
  // eventFilter.
  trazado->installEventFilter(this);
  setMinimumSize(160, 120);
}

void LienzoGrafica::Refrescar(double nuevoAumento) {
  aumento = nuevoAumento;
  pendiente = true;
  update();
}

void LienzoGrafica::Esquina(QWidget* boton, int x, QSize tamano) {
  // One entry for each button: a second call replaces its place. The height is found later, in
  // ColocarEsquina.
  std::erase_if(esquina, [=](const auto& e) { return e.first == boton; });
  esquina.push_back({boton, QRect(QPoint(x, 0), tamano)});
}

void LienzoGrafica::ColocarEsquina() {
  for (auto& [boton, lugar] : esquina) {
    boton->setGeometry(lugar.x(), height() - lugar.height() - 4, lugar.width(), lugar.height());
    boton->raise();
  }
}

void LienzoGrafica::Colocar() {
  pendiente = false;
  ColocarEsquina();
  trazado->setVisible(TieneEjes(grafica));
  if (!TieneEjes(grafica)) return;
  // Without a painter this only measures. The frame is reckoned in unscaled units and the result
  // is scaled back: at 1.5 a corner at (40, 30) puts the plot at (60, 45).
  const QRect centro = PintarMarco(grafica, {{0, 0}, size() / aumento}, nullptr);
  trazado->setGeometry(QRect(centro.topLeft() * aumento, centro.size() * aumento));
  const Ampliacion ampliacion(aumento);
  Trazar(grafica, *trazado);
  // Colocar may run inside paintEvent, so the repaint of the plot is queued rather than done at
  // once.
  trazado->replot(QCustomPlot::rpQueuedRefresh);
}

void LienzoGrafica::paintEvent(QPaintEvent*) {
  if (pendiente) Colocar();
  QPainter p(this);
  p.fillRect(rect(), Colores::papel);
  p.scale(aumento, aumento);
  QRect centro = PintarMarco(grafica, {{0, 0}, size() / aumento}, &p);
  if (!TieneEjes(grafica)) PintarSinEjes(grafica, centro, p);
}

void LienzoGrafica::resizeEvent(QResizeEvent*) {
  pendiente = true;
  ColocarEsquina();
  if (!visibleRegion().isEmpty()) Colocar(); // what is scrolled out of sight costs nothing either
}

// Dragging turns a surface.
void LienzoGrafica::mousePressEvent(QMouseEvent* suceso) { agarre = suceso->pos(); }

void LienzoGrafica::mouseMoveEvent(QMouseEvent* suceso) {
  if (!(suceso->buttons() & Qt::LeftButton) || !grafica.Tiene(ClaseSerie::Superficie)) return;
  const QPoint paso = suceso->pos() - agarre;
  agarre = suceso->pos();
  // Adding 360 keeps the angle from going negative: from 0, ten pixels to the left give 355. The
  // height is held between 5 and 85.
  grafica.Giro = (grafica.Giro + paso.x() / 2 + 360) % 360;
  grafica.Altura = std::clamp(grafica.Altura + paso.y() / 3, 5, 85);
  update();
}

bool LienzoGrafica::eventFilter(QObject* objeto, QEvent* suceso) {
  if (objeto == trazado && suceso->type() == QEvent::MouseMove && alMover) {
    QPointF p = static_cast<QMouseEvent*>(suceso)->position();
    alMover({trazado->xAxis->pixelToCoord(p.x()), trazado->yAxis->pixelToCoord(p.y()),
             trazado->yAxis2->pixelToCoord(p.y())});
  }
  // The event isn't consumed, so the plot still gets its mouse movement.
  return QWidget::eventFilter(objeto, suceso);
}

namespace {
void PintarTodo(const Grafica& g, QCPPainter& p, QSize tamano) {
  QRect centro = PintarMarco(g, QRect(QPoint(0, 0), tamano), &p);
  if (!TieneEjes(g)) return PintarSinEjes(g, centro, p);
  QCustomPlot trazado;
  trazado.resize(centro.size());
  Trazar(g, trazado);
  // The plot paints from its own origin, so the painter is moved to the middle first.
  p.translate(centro.topLeft());
  trazado.toPainter(&p, centro.width(), centro.height());
}
} // namespace

QImage LienzoGrafica::Imagen(const Grafica& g, QSize tamano, double escala) {
  QImage imagen(tamano * escala, QImage::Format_RGB32);
  // A new QImage holds undefined pixels, so it is filled before painting.
  imagen.fill(Colores::papel);
  QCPPainter p(&imagen);
  p.scale(escala, escala);
  PintarTodo(g, p, tamano);
  return imagen;
}

void LienzoGrafica::Imprimir(const Grafica& g, QPrinter& impresora) {
  QCPPainter p(&impresora);
  p.setMode(QCPPainter::pmVectorized);
  QRectF hoja = impresora.pageLayout().paintRectPixels(impresora.resolution());
  QSize tamano(960, 640); // the shape of a chart on the screen, as wide as the paper
  // The smaller ratio keeps the whole chart on the sheet: 4800 by 6600 pixels allow 5 and about
  // 10.3, so it is printed 4800 by 3200.
  double escala = std::min(hoja.width() / tamano.width(), hoja.height() / tamano.height());
  p.scale(escala, escala);
  PintarTodo(g, p, tamano);
}
