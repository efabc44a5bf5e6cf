/*
 * Paints what surrounds a plot, and a whole pie. PintarMarco works from the outside in: a block
 * that it places takes a strip off the rectangle, and what remains is returned. Parrafo and
 * Leyenda return their height whether or not they get a painter, so that measuring and painting go
 * through the same sums and agree. PintarTarta draws the slices first and then the marks around
 * them.
 */
#include "plataforma/qt/marco_grafica.h"
#include "plataforma/qt/apariencia.h"
#include "plataforma/qt/texto_qt.h"
#include "plataforma/qt/trazado.h"
#include <algorithm>
#include <cmath>
#include <functional>
#include <numbers>

namespace {
constexpr int margen = 8, filaLeyenda = 18, muestra = 18;

struct Entrada {
  QString texto;
  ClaseSerie clase;
  QPen pluma;
};

// A pie gives one entry for each point, with its value; other series give one if they have a title
// and aren't of the kind Rotulos.
std::vector<Entrada> Entradas(const Grafica& g) {
  std::vector<Entrada> entradas;
  for (std::size_t i = 0; i < g.series.size(); ++i) {
    const auto& s = g.series[i];
    if (s.clase == ClaseSerie::Tarta)
      for (std::size_t k = 0; k < s.Puntos().size(); ++k) {
        const auto& p = s.Puntos()[k];
        entradas.push_back(
            {Q(p.rotulo + "  " + FormatearValor(p.y, s.formato)), s.clase, QPen(Tinta(g.ColorDe(i, k)))});
      }
    else if (!s.titulo.empty() && s.clase != ClaseSerie::Rotulos)
      entradas.push_back({Q(s.titulo), s.clase, PlumaDe(g, i)});
  }
  return entradas;
}

void PintarMuestra(QPainter& p, const Entrada& e, QRect r) {
  p.save();
  int medio = r.center().y() + 1;
  if (e.clase == ClaseSerie::Linea) {
    QPen pluma = e.pluma;
    pluma.setWidth(std::max(pluma.width(), 2));
    pluma.setCapStyle(Qt::FlatCap);
    p.setPen(pluma);
    p.drawLine(r.left(), medio, r.left() + muestra - 4, medio);
  } else {
    p.setPen(Qt::NoPen);
    p.setBrush(e.clase == ClaseSerie::Area ? Relleno(e.pluma.color()) : e.pluma.color());
    if (e.clase == ClaseSerie::Puntos)
      p.drawEllipse(QPoint(r.left() + 8, medio), 3, 3);
    else
      p.drawRect(r.left() + 3, medio - 5, 10, 10);
  }
  p.restore();
}

// Entries stand in columns of equal width, as many as fit; returns the height they take.
int Leyenda(const Grafica& g, QRect lugar, QPainter* p) {
  auto entradas = Entradas(g);
  if (entradas.empty()) return 0;
  QFontMetrics medida(Letra(11));
  int ancho = 0, suma = 0, n = static_cast<int>(entradas.size());
  for (const auto& e : entradas) {
    int w = muestra + medida.horizontalAdvance(e.texto) + 16;
    ancho = std::max(ancho, w);
    suma += w;
  }
  bool unaFila = suma <= lugar.width();
  int columnas = unaFila ? n : std::clamp(lugar.width() / ancho, 1, n);
  int filas = (n + columnas - 1) / columnas;
  // Counted again from the rows to even them out: 5 entries with room for 4 columns need 2 rows,
  // and for these 3 columns do, 3 + 2 instead of 4 + 1.
  columnas = (n + filas - 1) / filas;
  int titulo = g.tituloLeyenda.empty() ? 0 : filaLeyenda;
  if (p) {
    p->setFont(Letra(11, true));
    p->setPen(Colores::texto);
    if (titulo)
      p->drawText(QRect(lugar.left(), lugar.top(), lugar.width(), titulo), Qt::AlignCenter,
                  Q(g.tituloLeyenda));
    p->setFont(Letra(11));
    int total = unaFila ? suma : columnas * ancho;
    // The widths include the gap of 16 behind an entry; adding 16 keeps the last gap out of the
    // centring.
    int x0 = lugar.left() + std::max(0, (lugar.width() - total + 16) / 2), x = x0;
    for (int i = 0; i < n; ++i) {
      if (!unaFila) x = x0 + i % columnas * ancho;
      QRect r(x, lugar.top() + titulo + i / columnas * filaLeyenda, ancho, filaLeyenda);
      PintarMuestra(*p, entradas[i], r);
      p->setPen(Colores::texto);
      // A single column can be wider than the room, so the text is also cut at the right edge.
      int sitio = std::min(ancho, lugar.right() - x) - muestra;
      p->drawText(r.adjusted(muestra, 0, 0, 0), Qt::AlignVCenter,
                  medida.elidedText(entradas[i].texto, Qt::ElideRight, sitio));
      if (unaFila) x += muestra + medida.horizontalAdvance(entradas[i].texto) + 16;
    }
  }
  return titulo + filas * filaLeyenda + 4;
}

// Centred lines, wrapped where they are too long; returns their height.
int Parrafo(const std::vector<std::string>& lineas, const QFont& letra, QColor color, QRect lugar,
            QPainter* p) {
  QString texto = Lineas(lineas);
  if (texto.trimmed().isEmpty()) return 0;
  constexpr int modo = Qt::AlignHCenter | Qt::AlignTop | Qt::TextWordWrap;
  // Same flags and width as in the painting below, so that the lines break at the same places.
  int alto = QFontMetrics(letra).boundingRect(QRect(0, 0, lugar.width(), 10000), modo, texto).height();
  if (p) {
    p->setFont(letra);
    p->setPen(color);
    p->drawText(QRect(lugar.left(), lugar.top(), lugar.width(), alto + 2), modo, texto);
  }
  return alto + 3;
}
} // namespace

QRect PintarMarco(const Grafica& g, QRect lugar, QPainter* p) {
  if (p) p->fillRect(lugar, Colores::papel);
  QRect r = lugar.adjusted(margen, margen, -margen, -margen);
  r.setTop(r.top() + Parrafo(g.titulo, Letra(13, true), Colores::texto, r, p));
  r.setTop(r.top() + Parrafo(g.subtitulo, Letra(12), Colores::textoSuave, r, p));
  if (g.leyenda == LugarLeyenda::Arriba) r.setTop(r.top() + Leyenda(g, r, p));
  if (g.leyenda == LugarLeyenda::Abajo) {
    QRect abajo = r;
    // The gap of 4 that ends a legend isn't needed here: one row without a title measures 22,
    // starts 18 above the bottom, and the plot ends 6 higher.
    abajo.setTop(r.bottom() - Leyenda(g, r, nullptr) + 4);
    if (p) Leyenda(g, abajo, p);
    r.setBottom(abajo.top() - 6);
  }
  return r;
}

// g must hold a series of the kind Tarta, where the search ends; the first one is painted. With a
// radius below 10 nothing is.
void PintarTarta(const Grafica& g, QRect lugar, QPainter& p) {
  std::size_t i = 0;
  while (g.series[i].clase != ClaseSerie::Tarta) ++i;
  const auto& serie = g.series[i];
  double suma = serie.Suma();
  QFontMetrics medida(Letra(11));
  const auto marca = [&](std::size_t k) { return Q(serie.Puntos()[k].rotulo + "  " + serie.Marca(k)); };
  int ancho = 0;
  for (std::size_t k = 0; serie.marcas && k < serie.Puntos().size(); ++k)
    ancho = std::max(ancho, std::min(medida.horizontalAdvance(marca(k)), lugar.width() / 4));
  // Keeps room for the widest mark on both sides and for two lines above and below: 400 by 300
  // with marks of 80 and lines of 14 gives min(200 - 80 - 16, 150 - 28) = 104.
  int radio = std::min(lugar.width() / 2 - ancho - 16, lugar.height() / 2 - 2 * medida.height());
  if (radio < 10) return;
  p.save();
  p.setRenderHint(QPainter::Antialiasing);
  QPointF centro = QRectF(lugar).center();
  QRectF circulo(centro.x() - radio, centro.y() - radio, 2 * radio, 2 * radio);
  if (suma <= 0) {
    p.setPen(QPen(Colores::borde, 1, Qt::DashLine));
    p.drawEllipse(circulo);
  }
  struct Rotulo {
    double parte;
    QPointF direccion;
    QRectF lugar;
    QString texto;
  };
  std::vector<Rotulo> rotulos;
  double desde = 0;
  for (std::size_t k = 0; suma > 0 && k < serie.Puntos().size(); ++k) {
    double y = serie.Puntos()[k].y;
    // Such a point gets no slice and doesn't move desde, but Entradas still lists it.
    if (!std::isfinite(y) || y <= 0) continue;
    double parte = y / suma;
    p.setPen(QPen(Colores::papel, parte < 1 ? 1.5 : 0));
    p.setBrush(Tinta(g.ColorDe(i, k)));
    // Qt counts sixteenths of a degree, 5760 to the circle, anticlockwise from three o'clock. Here
    // slices start at the top and turn clockwise: desde 0.25 and parte 0.5 give start 0 and span
    // -2880, from the right through the bottom to the left. A lone slice is an ellipse, since a
    // pie would show its radius.
    if (parte < 1)
      p.drawPie(circulo, qRound((0.25 - desde) * 5760), -qRound(parte * 5760));
    else
      p.drawEllipse(circulo);
    double angulo = (desde + parte / 2) * 2 * std::numbers::pi;
    desde += parte;
    if (!serie.marcas) continue;

    QString texto = marca(k);
    if (const QString valor = "  " + Q(serie.Marca(k)); medida.horizontalAdvance(texto) > ancho)
      texto = medida.elidedText(Q(serie.Puntos()[k].rotulo), Qt::ElideRight,
                                ancho - medida.horizontalAdvance(valor)) +
              valor;
    double dx = std::sin(angulo), dy = -std::cos(angulo), w = medida.horizontalAdvance(texto),
           h = medida.height();
    QPointF punta = centro + QPointF(dx, dy) * (radio + 10);
    // The side that faces the pie stands at punta: the left edge for dx 1, the right edge for dx
    // -1, the middle for dx 0; the same goes for the height.
    QRectF r(punta.x() + (dx - 1) * w / 2 + (dx > 0 ? 2 : -2), punta.y() + (dy - 1) * h / 2, w, h);
    rotulos.push_back({parte, {dx, dy}, r, texto});
  }
  // Larger slices choose first. A mark that would cover another moves up or down; without room it is left
  // out, and the legend still tells the value.
  std::ranges::stable_sort(rotulos, std::ranges::greater(), &Rotulo::parte);
  const auto junto = [](const QPointF& a, const QRectF& r) {
    return QPointF(std::clamp(a.x(), r.left(), r.right()), std::clamp(a.y(), r.top(), r.bottom()));
  };
  std::vector<QRectF> puestos;
  p.setFont(Letra(11));
  for (const Rotulo& rotulo : rotulos) {
    const auto movido = [&](int lineas) { return rotulo.lugar.translated(0, lineas * medida.height()); };
    // The first place is checked only against the marks already there; a moved one could slide
    // into the circle or out of lugar, so it must pass these tests too.
    const auto cabe = [&](int lineas) {
      const QRectF r = movido(lineas);
      return std::ranges::none_of(puestos, [&](const QRectF& otro) { return r.intersects(otro); }) &&
             (lineas == 0 ||
              (QRectF(lugar).contains(r) && QLineF(centro, junto(centro, r)).length() > radio + 4));
    };
    constexpr int LINEAS[] = {0, -1, 1, -2, 2};
    const auto lineas = std::ranges::find_if(LINEAS, cabe);
    if (lineas == std::end(LINEAS)) continue;
    const QRectF r = puestos.emplace_back(movido(*lineas));
    const QPointF borde = centro + rotulo.direccion * (radio + 1);
    p.setPen(Colores::ejes);
    p.drawLine(borde, borde + (junto(borde, r) - borde) * 0.8);
    p.setPen(Colores::texto);
    p.drawText(r.adjusted(-2, 0, 4, 0), Qt::AlignVCenter | Qt::AlignHCenter, rotulo.texto);
  }
  p.restore();
}
