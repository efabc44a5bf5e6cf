/*
 * Fills a QCustomPlot with a chart of bars, lines, areas, points and labels. Trazar empties the
 * plot, sets the axes and then adds the series in their order, each with its marks on top. The
 * ranges have to be set first: NoCaben measures the room of a bar by them, and PonerMarcas keeps
 * its texts above the lower end. Bars of several series share the width around each x, and Trazar
 * counts and numbers their places. It doesn't replot.
 */
#include "plataforma/qt/trazado.h"
#include "plataforma/qt/apariencia.h"
#include "plataforma/qt/texto_qt.h"
#include <cmath>
#include <map>
#include <qcustomplot.h>

namespace {
// Marks of an axis: written as its format says, never closer than its increment.
class Marcador : public QCPAxisTicker {
public:
  explicit Marcador(const EjeGrafica& eje, int marcas) : eje(eje) { setTickCount(marcas); }

protected:
  // A format without a decimal point can't show halves, so a proposed step of 0.5 becomes 1;
  // otherwise neighbouring marks could read the same.
  double getTickStep(const QCPRange& rango) override {
    double paso = QCPAxisTicker::getTickStep(rango);
    bool enteros = !eje.formato.empty() && eje.formato.find('.') == std::string::npos;
    return std::max({paso, eje.incremento, enteros ? 1.0 : 0.0});
  }
  QString getTickLabel(double marca, const QLocale&, QChar, int) override {
    return Q(FormatearValor(marca, eje.formato.empty() ? "#,##0.######" : eje.formato));
  }

private:
  // A copy, as the plot keeps the ticker after Trazar has returned.
  EjeGrafica eje;
};

void PrepararEje(QCPAxis* eje, const EjeGrafica& datos, const Rango& rango, int marcas) {
  eje->setTicker(QSharedPointer<QCPAxisTicker>(new Marcador(datos, marcas)));
  eje->setRange(rango.minimo, rango.maximo);
  eje->setLabel(Q(datos.titulo));
  eje->setLabelFont(Letra(12));
  eje->setTickLabelFont(Letra(11));
  eje->setLabelColor(Colores::texto);
  eje->setTickLabelColor(Colores::textoSuave);
  eje->setBasePen(QPen(Colores::ejes));
  eje->setTickPen(QPen(Colores::ejes));
  eje->setSubTickPen(Qt::NoPen);
  eje->setTickLengthIn(0);
  eje->setTickLengthOut(4);
  eje->setLabelPadding(4);
  eje->grid()->setPen(QPen(Colores::rejilla));
  eje->grid()->setZeroLinePen(QPen(Colores::ejes));
}

void PonerTexto(QCustomPlot& t, QCPAxis* x, QCPAxis* y, double px, double py, const QString& texto,
                QColor color, bool debajo, bool tumbado) {
  // The plot owns the item and frees it in clearItems.
  auto* rotulo = new QCPItemText(&t);
  // By default an item follows the left axis, and the mark of a series on the right would stand at
  // the wrong height.
  rotulo->position->setAxes(x, y);
  rotulo->position->setCoords(px, py);
  if (tumbado) {
    rotulo->setRotation(-90);
    // The alignment turns with the text: its left end at the point makes it rise from there, its
    // right end makes it hang below.
    rotulo->setPositionAlignment((debajo ? Qt::AlignRight : Qt::AlignLeft) | Qt::AlignVCenter);
    rotulo->setPadding(QMargins(4, 0, 4, 0));
  } else {
    rotulo->setPositionAlignment((debajo ? Qt::AlignTop : Qt::AlignBottom) | Qt::AlignHCenter);
    rotulo->setPadding(QMargins(1, 2, 1, 2));
  }
  rotulo->setFont(Letra(11));
  rotulo->setColor(color);
  rotulo->setText(texto);
  // Marks at the edge may reach beyond the plot area instead of being cut.
  rotulo->setClipToAxisRect(false);
}

// A plot's bars have one colour each, so every colour of a series is a group of its own.
void PonerBarras(QCustomPlot& t, const Grafica& g, std::size_t i, QCPAxis* y, int lugar, int lugares) {
  const auto& serie = g.series[i];
  // The places share 0.8 of the unit between two x: with two series each has 0.4, centred at -0.2
  // and +0.2.
  double ancho = 0.8 / lugares, desvio = (lugar - (lugares - 1) / 2.0) * ancho;
  std::map<TColor, QCPBars*> porColor;
  for (std::size_t k = 0; k < serie.Puntos().size(); ++k) {
    const auto& p = serie.Puntos()[k];
    if (!std::isfinite(p.x) || !std::isfinite(p.y)) continue;
    TColor color = g.ColorDe(i, k);
    // A reference into the map: null the first time a colour comes, and filled for the later
    // points.
    QCPBars*& barras = porColor[color];
    if (!barras) {
      barras = new QCPBars(t.xAxis, y);
      // A single series gets bars of 0.6; several leave a narrow gap between neighbours.
      barras->setWidth(ancho * (lugares == 1 ? 0.75 : 0.92));
      barras->setBrush(Tinta(color));
      barras->setPen(QPen(Tinta(color).darker(112)));
      barras->setAntialiased(false);
    }
    barras->addData(p.x + desvio, p.y);
  }
}

void PonerLinea(QCustomPlot& t, const Grafica& g, std::size_t i, QCPAxis* y) {
  const auto& serie = g.series[i];
  auto* linea = t.addGraph(t.xAxis, y);
  QVector<QCPGraphData> datos;
  datos.reserve(static_cast<int>(serie.Puntos().size()));
  // Points without a value are left out, so the line joins those on either side.
  for (const auto& p : serie.Puntos())
    if (std::isfinite(p.x) && std::isfinite(p.y)) datos.append(QCPGraphData(p.x, p.y));
  // true promises that the points come in ascending x; QCustomPlot then doesn't sort them.
  linea->data()->set(datos, true);
  linea->setAntialiased(datos.size() < 2000); // makes no difference in a dense year but takes time
  QPen pluma = PlumaDe(g, i);
  if (serie.clase == ClaseSerie::Puntos) {
    linea->setLineStyle(QCPGraph::lsNone);
    linea->setScatterStyle(QCPScatterStyle(QCPScatterStyle::ssDisc, pluma.color(), 2 + 2 * serie.grosor));
  } else if (serie.clase == ClaseSerie::Rotulos)
    linea->setLineStyle(QCPGraph::lsNone);
  linea->setPen(pluma);
  if (serie.clase == ClaseSerie::Area) linea->setBrush(Relleno(pluma.color()));
}

// Where bars stand side by side, a zero is seen without its mark.
void PonerMarcas(QCustomPlot& t, const Grafica& g, std::size_t i, QCPAxis* y, double desvio, bool tumbadas,
                 bool conCeros) {
  const auto& serie = g.series[i];
  for (std::size_t k = 0; k < serie.Puntos().size(); ++k) {
    const auto& p = serie.Puntos()[k];
    if (!std::isfinite(p.x) || !std::isfinite(p.y)) continue;
    bool rotulos = serie.clase == ClaseSerie::Rotulos;
    QString texto = Q(rotulos ? p.rotulo : serie.Marca(k));
    if (!conCeros && texto == "0") continue;
    const double fondo = y->range().lower; // below stand the names
    // With an axis from -10 to 50, the mark of -4 hangs below its bar, while that of -20 is raised
    // to -10 and stands above that edge.
    PonerTexto(t, t.xAxis, y, p.x + desvio, std::max(p.y, fondo), texto,
               rotulos ? Tinta(g.ColorDe(i, k)) : Colores::texto, p.y < 0 && p.y >= fondo, tumbadas);
  }
}

// Whether some mark is wider than the room of its bar.
bool NoCaben(const QCustomPlot& t, const Grafica& g, int lugares) {
  const int sinEje = t.width() - Medidas::Ampliada(64);
  // Pixels for one bar's mark: 736 pixels over 12 units leave 55 to a single series and 24 to each
  // of two.
  double sitio = sinEje * (lugares > 1 ? 0.8 / lugares : 0.9) / t.xAxis->range().size();
  QFontMetrics medida(Letra(11));
  for (const auto& s : g.series)
    if (s.marcas && s.clase == ClaseSerie::Barras)
      for (std::size_t k = 0; k < s.Puntos().size(); ++k)
        if (medida.horizontalAdvance(Q(s.Marca(k))) > sitio + 2) return true;
  return false;
}

// Names of the bars under the axis, when they have any.
void NombrarBarras(QCustomPlot& t, const Grafica& g) {
  QSharedPointer<QCPAxisTickerText> nombres(new QCPAxisTickerText);
  for (const auto& s : g.series)
    if (s.clase == ClaseSerie::Barras)
      for (const auto& p : s.Puntos())
        if (!p.rotulo.empty()) nombres->addTick(p.x, Q(p.rotulo));
  // Without names the numeric marks of PrepararEje stay.
  if (!nombres->ticks().isEmpty()) t.xAxis->setTicker(nombres);
}
} // namespace

QColor Relleno(QColor color) {
  color.setAlpha(90);
  return color;
}

QPen PlumaDe(const Grafica& g, std::size_t i) {
  const auto& serie = g.series[i];
  TColor color = g.ColorDe(i);
  // A series of automatic colour takes that of its first point.
  if (serie.color == clAutomatico && !serie.Puntos().empty()) color = g.ColorDe(i, 0);
  QPen pluma(Tinta(color), std::max(serie.grosor, 1));
  constexpr Qt::PenStyle estilos[] = {Qt::SolidLine, Qt::DashLine, Qt::DotLine, Qt::DashDotLine};
  // The value of trazo is the index, so the table must keep the order of its enumeration.
  pluma.setStyle(estilos[static_cast<int>(serie.trazo)]);
  // Pointed joins would stick out as spikes where a line turns sharply.
  pluma.setJoinStyle(Qt::BevelJoin);
  return pluma;
}

void Trazar(const Grafica& g, QCustomPlot& t) {
  t.clearPlottables();
  t.clearItems();
  t.setPlottingHint(QCP::phFastPolylines);
  t.setBackground(Colores::papel);
  bool conDerecha = false;
  int lugares = 0;
  for (const auto& s : g.series) {
    conDerecha |= s.lado == LadoEje::Derecho && !s.Puntos().empty();
    // Must count just the series that get a place in the loop below, or the bars would stand off
    // centre.
    lugares += s.clase == ClaseSerie::Barras && !s.Puntos().empty();
  }
  PrepararEje(t.xAxis, g.abajo, g.RangoAbajo(), std::clamp(t.width() / 45, 4, 13));
  int marcas = std::clamp(t.height() / 45, 3, 9);
  PrepararEje(t.yAxis, g.izquierda, g.RangoVertical(LadoEje::Izquierdo), marcas);
  PrepararEje(t.yAxis2, g.derecha, g.RangoVertical(LadoEje::Derecho), marcas);
  t.yAxis2->setVisible(conDerecha);
  // Lines of two different scales would cross the same area.
  t.yAxis2->grid()->setVisible(false);
  if (lugares) {
    t.xAxis->grid()->setVisible(false);
    NombrarBarras(t, g);
  }

  bool tumbadas = lugares && NoCaben(t, g, lugares);
  // Adds about 25 pixels: at a height of 500 a range of 100 grows by 5. A maximum that isn't
  // automatic is left alone.
  if (tumbadas && g.izquierda.maximoAutomatico) { // room for marks that stand upright
    auto r = t.yAxis->range();
    t.yAxis->setRange(r.lower, r.upper + r.size() * 25 / std::max(t.height(), 100));
  }

  int lugar = 0;
  for (std::size_t i = 0; i < g.series.size(); ++i) {
    const auto& s = g.series[i];
    if (s.Puntos().empty()) continue;
    QCPAxis* y = s.lado == LadoEje::Izquierdo ? t.yAxis : t.yAxis2;
    double desvio = 0;
    if (s.clase == ClaseSerie::Barras) {
      // The same offset as in PonerBarras, so each mark stands over its own bar; worked out before
      // lugar moves on.
      desvio = (lugar - (lugares - 1) / 2.0) * 0.8 / lugares;
      PonerBarras(t, g, i, y, lugar++, lugares);
    } else
      PonerLinea(t, g, i, y);
    if (s.marcas || s.clase == ClaseSerie::Rotulos) PonerMarcas(t, g, i, y, desvio, tumbadas, lugares < 2);
  }
}
