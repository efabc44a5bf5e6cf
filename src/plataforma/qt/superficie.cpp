/*
 * Paints the first surface series of a chart as a coloured sheet inside a box seen at an angle.
 * PintarSuperficie sorts the points into a Malla and gives it to an Escena, which fits a Vista3D
 * into the place and projects everything through it. Nothing checks depth: what is painted later
 * covers what came before, so the far walls come first, then the cells from back to front, then
 * the axes.
 */
#include "plataforma/qt/superficie.h"
#include "plataforma/qt/apariencia.h"
#include "plataforma/qt/texto_qt.h"
#include <algorithm>
#include <array>
#include <cmath>

namespace {

// Proportions of the box: 2 wide, 1.2 deep and 0.75 high before scaling.
constexpr double medioLargo = 1, medioFondo = 0.6, alto = 0.75;

// From the box (x along, z deep, both -1 to 1; y up, 0 to 1) to the paper.
struct Vista3D {
  // Encajar measures with these starting values, scale 1 and centre 0, so it is to be called once
  // on a fresh view.
  double seno, coseno, senoAltura, cosenoAltura, escalaX = 1, escalaY = 1;
  QPointF centro;

  Vista3D(int giro, int altura)
      : seno(std::sin(giro * M_PI / 180)), coseno(std::cos(giro * M_PI / 180)),
        senoAltura(std::sin(altura * M_PI / 180)), cosenoAltura(std::cos(altura * M_PI / 180)) {}
  // Grows towards the viewer. Seen from above, what is nearer lies lower on the paper, where Qt's
  // y grows downwards.
  double Cerca(double x, double z) const { return x * medioLargo * seno + z * medioFondo * coseno; }
  QPointF operator()(double x, double y, double z) const {
    const double lado = x * medioLargo * coseno - z * medioFondo * seno;
    return centro + QPointF(escalaX * lado, escalaY * (Cerca(x, z) * senoAltura - y * alto * cosenoAltura));
  }
  void Encajar(QRectF sitio) {
    QRectF caja;
    // The bits of i choose one of the eight corners. The tiny size is needed because united()
    // ignores a rectangle without width and height.
    for (int i = 0; i < 8; ++i) {
      const QPointF p = (*this)(i & 1 ? 1 : -1, i & 2 ? 1 : 0, i & 4 ? 1 : -1);
      caja = i ? caja.united(QRectF(p, QSizeF(1e-9, 1e-9))) : QRectF(p, QSizeF(1e-9, 1e-9));
    }
    const double aLoAncho = sitio.width() / caja.width(), aLoAlto = sitio.height() / caja.height();
    // A unit box 2 wide and 1 high in a place of 600 by 200 could grow 300 times across and 200
    // up; 300 is within 1.6 times 200, so it fills the whole width.
    escalaX = std::min(aLoAncho, 1.6 * aLoAlto); // a wide place is used, as far as it still looks like a box
    escalaY = std::min(aLoAncho, aLoAlto);
    centro = sitio.center() - QPointF(escalaX * caja.center().x(), escalaY * caja.center().y());
  }
};

// A full grid made from loose points: x and z hold each value once, ascending, and the height for
// x[i], z[k] is at i * z.size() + k. With 24 values of z, i = 2 and k = 5 give 53. Of two points
// at the same place the later one counts.
struct Malla {
  std::vector<double> x, z, y; // y by rows of x; NaN where there is no point

  explicit Malla(const std::vector<PuntoGrafica>& puntos) {
    for (const auto& p : puntos) x.push_back(p.x), z.push_back(p.z);
    for (auto* eje : {&x, &z}) {
      std::sort(eje->begin(), eje->end());
      eje->erase(std::unique(eje->begin(), eje->end()), eje->end());
    }
    y.assign(x.size() * z.size(), NAN);
    auto lugar = [](const std::vector<double>& eje, double v) {
      return std::size_t(std::lower_bound(eje.begin(), eje.end(), v) - eje.begin());
    };
    for (const auto& p : puntos) y[lugar(x, p.x) * z.size() + lugar(z, p.z)] = p.y;
  }
  // With a single value on an axis there is no cell to paint, and Escena::Sitio would divide by
  // zero.
  bool Vacia() const { return x.size() < 2 || z.size() < 2; }
};

// 21 steps from navy, the least, through yellow to red.
QColor Tono(double parte) {
  constexpr int tonos[][3] = {{38, 63, 143},   {58, 128, 180}, {136, 192, 172},
                              {244, 216, 116}, {232, 144, 64}, {188, 44, 48}};
  // Rounds to twentieths and stretches to the five gaps between colours: 0.52 becomes 0.5, then
  // 2.5, halfway between the third and the fourth colour.
  const double paso = std::round(std::clamp(parte, 0.0, 1.0) * 20) / 20 * 5;
  // At 1 the fifth gap is used to its end, so i + 1 stays inside the table.
  const int i = std::min(int(paso), 4);
  auto mezcla = [&](int canal) {
    return int(tonos[i][canal] + (paso - i) * (tonos[i + 1][canal] - tonos[i][canal]));
  };
  return QColor(mezcla(0), mezcla(1), mezcla(2));
}

// v must be above zero. 21.7 has base 10 and resto 2.17, which gives 20.
double Redondo(double v) { // step of an axis: 1, 2 or 5 times a power of ten
  const double base = std::pow(10, std::floor(std::log10(v))), resto = v / base;
  return base * (resto < 1.5 ? 1 : resto < 3.5 ? 2 : resto < 7.5 ? 5 : 10);
}

class Escena {
public:
  Escena(const Grafica& g, const Malla& m, Rango rango, QRect lugar, QPainter& p)
      : g(g), m(m), rango(rango), p(p), v(g.Giro, g.Altura), cercaX(v.seno >= 0 ? 1 : -1),
        cercaZ(v.coseno >= 0 ? 1 : -1) {
    // The margins are for the values and title at the left and the marks below; those are drawn
    // outside the fitted box.
    v.Encajar(QRectF(lugar).adjusted(64, 4, -40, -36));
  }

  void Pintar() {
    p.save();
    p.setRenderHint(QPainter::Antialiasing);
    p.setFont(Letra(11));
    Paredes();
    Superficie();
    Eje(m.x, g.abajo, true);
    Eje(m.z, g.fondo, false);
    p.restore();
  }

private:
  // From a value to the box's -1 to 1: on an axis from 0 to 20, 5 gives -0.5.
  static double Sitio(const std::vector<double>& eje, double valor) {
    return 2 * (valor - eje.front()) / (eje.back() - eje.front()) - 1;
  }
  double Altura(double y) const { return (y - rango.minimo) / (rango.maximo - rango.minimo); }

  void Paredes() {
    p.setPen(QPen(Colores::borde));
    p.setBrush(Colores::fondo);
    // The floor, then the two walls on the far sides; near ones would hide the surface.
    p.drawPolygon(QPolygonF({v(-1, 0, -1), v(1, 0, -1), v(1, 0, 1), v(-1, 0, 1)}));
    p.drawPolygon(QPolygonF({v(-cercaX, 0, -1), v(-cercaX, 0, 1), v(-cercaX, 1, 1), v(-cercaX, 1, -1)}));
    p.drawPolygon(QPolygonF({v(-1, 0, -cercaZ), v(1, 0, -cercaZ), v(1, 1, -cercaZ), v(-1, 1, -cercaZ)}));
    // The values stand at the outer edge of a wall, whichever is on the left.
    QPointF uno = v(-cercaX, 0, cercaZ), otro = v(cercaX, 0, -cercaZ);
    const bool elUno = uno.x() < otro.x();
    const double paso = Redondo((rango.maximo - rango.minimo) / 6);
    // Starts at the first multiple of the step inside the range: -7 with steps of 5 starts at -5.
    for (double y = std::ceil(rango.minimo / paso) * paso; y <= rango.maximo; y += paso) {
      const double h = Altura(y);
      // Adding steps can leave a zero slightly off, hence the tolerance.
      p.setPen(QPen(std::abs(y) < paso / 1000 ? Colores::ejes : Colores::rejilla));
      p.drawPolyline(QPolygonF({v(-cercaX, h, cercaZ), v(-cercaX, h, -cercaZ), v(cercaX, h, -cercaZ)}));
      p.setPen(Colores::textoSuave);
      const QPointF q = elUno ? v(-cercaX, h, cercaZ) : v(cercaX, h, -cercaZ);
      p.drawText(QRectF(q.x() - 66, q.y() - 8, 60, 16), Qt::AlignRight | Qt::AlignVCenter,
                 Q(FormatearValor(y, "#,##0.####")));
    }
    p.save();
    p.setPen(Colores::texto);
    // Moves first and turns after, so the title reads upwards beside the middle of the wall.
    p.translate((elUno ? v(-cercaX, 0.5, cercaZ) : v(cercaX, 0.5, -cercaZ)) - QPointF(58, 0));
    p.rotate(-90);
    p.drawText(QRectF(-150, -8, 300, 16), Qt::AlignCenter, Q(g.izquierda.titulo));
    p.restore();
  }

  void Superficie() {
    const int nx = int(m.x.size()), nz = int(m.z.size());
    std::vector<QPointF> puntos(m.y.size());
    // Each point is projected once, though up to four cells share it.
    for (int i = 0; i < nx; ++i)
      for (int k = 0; k < nz; ++k)
        puntos[i * nz + k] = v(Sitio(m.x, m.x[i]), Altura(m.y[i * nz + k]), Sitio(m.z, m.z[k]));
    for (int a = 0; a + 1 < nx; ++a) // from the back to the front
      for (int b = 0; b + 1 < nz; ++b) {
        // Begins at the far side: with four values of x and the near side at -1, i runs 2, 1, 0.
        const int i = cercaX > 0 ? a : nx - 2 - a, k = cercaZ > 0 ? b : nz - 2 - b;
        // In order around the cell; row by row the outline would cross itself.
        const std::array<int, 4> esquinas{i * nz + k, (i + 1) * nz + k, (i + 1) * nz + k + 1, i * nz + k + 1};
        double media = 0;
        for (int e : esquinas) media += m.y[e] / 4;
        // One missing corner makes the mean NaN, and the cell stays a hole.
        if (!std::isfinite(media)) continue;
        const QColor color = Tono(Altura(media));
        p.setPen(QPen(color, 0.6)); // closes the seams
        p.setBrush(color);
        QPointF cuadro[4];
        for (int e = 0; e < 4; ++e) cuadro[e] = puntos[esquinas[e]];
        p.drawConvexPolygon(cuadro, 4);
      }
  }

  // Marks along the front edge of the floor.
  void Eje(const std::vector<double>& valores, const EjeGrafica& eje, bool largo) {
    // A point at s along the edge, fuera outside it. The projection multiplies z by medioFondo, so
    // dividing here makes marks equally long on both axes.
    auto punto = [&](double s, double fuera) {
      return largo ? v(s, 0, cercaZ * (1 + fuera / medioFondo)) : v(cercaX * (1 + fuera), 0, s);
    };
    const double ancho = valores.back() - valores.front();
    // A width of 364 gives steps of 50 and a depth of 23 steps of 5, unless eje.incremento asks
    // for more; never below 1.
    const double paso = std::max({Redondo(ancho / (largo ? 8 : 6)), eje.incremento, 1.0});
    for (double valor = std::ceil(valores.front() / paso) * paso; valor <= valores.back(); valor += paso) {
      const double s = Sitio(valores, valor);
      p.setPen(Colores::ejes);
      p.drawLine(punto(s, 0), punto(s, 0.03));
      p.setPen(Colores::textoSuave);
      p.drawText(QRectF(punto(s, 0.08) - QPointF(30, 8), QSizeF(60, 16)), Qt::AlignCenter,
                 Q(FormatearValor(valor, "#")));
    }
    p.setPen(Colores::texto);
    p.drawText(QRectF(punto(0, 0.2) - QPointF(60, 8), QSizeF(120, 16)), Qt::AlignCenter, Q(eje.titulo));
  }

  const Grafica& g;
  const Malla& m;
  const Rango rango;
  QPainter& p;
  // Must stay declared before cercaX and cercaZ, whose initial values read it.
  Vista3D v;
  const double cercaX, cercaZ; // side that faces us
};

} // namespace

void PintarSuperficie(const Grafica& g, QRect lugar, QPainter& p) {
  for (const auto& serie : g.series)
    if (serie.clase == ClaseSerie::Superficie) {
      const Malla malla(serie.Puntos());
      if (!malla.Vacia()) Escena(g, malla, g.RangoVertical(LadoEje::Izquierdo), lugar, p).Pintar();
      return;
    }
}
