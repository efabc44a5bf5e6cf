/*
 * Draws shapes and text on an image through one QPainter, whose transform is shared by all the
 * drawing methods. Ampliar sets the size of the whole and Situar places what follows inside it.
 * Marco, Flecha and Parrafo are built from the simpler strokes, polygons and texts, while Arco and
 * Redondeada only compute points for the caller to draw.
 */
#include "lienzo.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <QPainterPath>
#include <sstream>

namespace {

constexpr int Cuerpo = 100; // pixels: letters are outlines, scaled like all else

// Without hinting the outlines keep their proportions, so the width measured at 100 pixels can
// simply be scaled to any size.
QFont Fuente(bool negrita) {
  QFont fuente("DejaVu Sans");
  fuente.setPixelSize(Cuerpo);
  fuente.setBold(negrita);
  fuente.setHintingPreference(QFont::PreferNoHinting);
  return fuente;
}

QPolygonF Linea(const Puntos& puntos) {
  QPolygonF linea;
  for (const Punto& p : puntos) linea << QPointF(p.x, p.y);
  return linea;
}

} // namespace

// Mixes each 8-bit channel by itself. parte has to stay between 0 and 1, or a channel could spill
// into the next; black and white at 0.5 give 0x808080.
Color Mezclar(Color a, Color b, double parte) {
  Color salida = 0;
  for (int c = 0; c < 24; c += 8) {
    const double x = a >> c & 255, y = b >> c & 255;
    salida |= Color(std::lround(x + (y - x) * parte)) << c;
  }
  return salida;
}

Lienzo::Lienzo(int ancho, int alto, Color fondo) : imagen(ancho, alto, QImage::Format_RGB32) {
  imagen.fill(fondo);
  // The image is declared before the painter in the class, so the painter is destroyed first and
  // never outlives what it paints on.
  pintor.begin(&imagen);
  pintor.setRenderHint(QPainter::Antialiasing);
}

// Starts from scratch, so calls do not add up. A point p lands at ampliacion * (x + escala * p.x):
// with 2, 10 and 3, an x of 1 goes to 26.
void Lienzo::Situar(double x, double y, double escala) {
  pintor.resetTransform();
  pintor.scale(ampliacion, ampliacion);
  pintor.translate(x, y);
  pintor.scale(escala, escala);
}

void Lienzo::Ampliar(double factor) {
  ampliacion = factor;
  // Applies the new factor at once and drops any earlier placement.
  Situar(0, 0);
}

void Lienzo::Poligono(const Puntos& puntos, Color color) {
  pintor.setPen(Qt::NoPen);
  pintor.setBrush(QColor(color));
  pintor.drawPolygon(Linea(puntos), Qt::WindingFill);
}

void Lienzo::Caja(double x, double y, double w, double h, Color color) {
  pintor.fillRect(QRectF(x, y, w, h), QColor(color));
}

void Lienzo::Marco(double x, double y, double w, double h, Color color, double grosor) {
  Trazo({{x, y}, {x + w, y}, {x + w, y + h}, {x, y + h}, {x, y}}, color, grosor);
}

void Lienzo::Disco(double x, double y, double radio, Color color) {
  pintor.setPen(Qt::NoPen);
  pintor.setBrush(QColor(color));
  pintor.drawEllipse(QPointF(x, y), radio, radio);
}

void Lienzo::Aro(double x, double y, double radio, Color color, double grosor) {
  pintor.setPen(QPen(QColor(color), grosor));
  pintor.setBrush(Qt::NoBrush);
  pintor.drawEllipse(QPointF(x, y), radio, radio);
}

void Lienzo::Trazo(const Puntos& puntos, Color color, double grosor) {
  pintor.setPen(QPen(QColor(color), grosor, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
  pintor.drawPolyline(Linea(puntos));
}

void Lienzo::Flecha(Punto a, Punto b, Color color, double grosor) {
  // The head is 7.8 long for a stroke of 1.6, but no longer than the arrow itself. The two ends
  // must differ, as largo is a divisor below.
  const double largo = std::hypot(b.x - a.x, b.y - a.y), punta = std::min(largo, 3 + grosor * 3);
  const double ux = (b.x - a.x) / largo, uy = (b.y - a.y) / largo;
  const Punto base{b.x - ux * punta, b.y - uy * punta};
  // The shaft stops at the base of the head, so its round end does not blunt the tip.
  Trazo({a, base}, color, grosor);
  const double media = punta * 0.55;
  Poligono({b, {base.x - uy * media, base.y + ux * media}, {base.x + uy * media, base.y - ux * media}},
           color);
}

double Lienzo::AnchoTexto(const std::string& texto, const Letra& letra) {
  return QFontMetricsF(Fuente(letra.negrita)).horizontalAdvance(QString::fromStdString(texto)) *
         letra.tamanyo / Cuerpo;
}

void Lienzo::Texto(double x, double y, const std::string& texto, const Letra& letra) {
  const double ancho = AnchoTexto(texto, letra), escala = letra.tamanyo / Cuerpo;
  if (letra.lado == Lado::Centro) x -= ancho / 2;
  if (letra.lado == Lado::Derecha) x -= ancho;
  QPainterPath contornos;
  contornos.addText(0, 0, Fuente(letra.negrita), QString::fromStdString(texto));
  pintor.fillPath(QTransform(escala, 0, 0, escala, x, y).map(contornos), QColor(letra.color));
}

// A word wider than the paragraph is not split: it gets a line of its own and sticks out.
double Lienzo::Parrafo(double x, double y, double ancho, const std::string& texto, const Letra& letra) {
  const double paso = letra.tamanyo * 1.4;
  std::istringstream palabras(texto);
  std::string linea;
  for (std::string palabra; palabras >> palabra;) {
    const std::string larga = linea.empty() ? palabra : linea + " " + palabra;
    if (!linea.empty() && AnchoTexto(larga, letra) > ancho) {
      Texto(x, y, linea, letra);
      y += paso;
      linea = palabra;
    } else {
      linea = larga;
    }
  }
  // The loop paints a line only when the next word does not fit, so the last one is still pending
  // here.
  Texto(x, y, linea, letra);
  return y + paso;
}

// The corners go anticlockwise from the top right, and the straight sides come from joining the
// end of one arc to the start of the next.
Puntos Redondeada(double x, double y, double w, double h, double r) {
  Puntos puntos;
  const Punto centros[] = {{x + w - r, y + r}, {x + r, y + r}, {x + r, y + h - r}, {x + w - r, y + h - r}};
  for (int i = 0; i < 4; ++i)
    for (const Punto& p : Arco(centros[i].x, centros[i].y, r, i * 90, i * 90 + 90)) puntos.push_back(p);
  return puntos;
}

Puntos Arco(double x, double y, double radio, double desde, double hasta) {
  // Pieces grow with the length of the arc: radius 100 over 90 degrees gives 50, and small arcs
  // still get 8.
  const int partes = std::clamp(int(std::abs(radio) * std::abs(hasta - desde) / 180), 8, 90);
  Puntos puntos;
  for (int i = 0; i <= partes; ++i) {
    const double a = (desde + (hasta - desde) * i / partes) * std::numbers::pi / 180;
    // Angles start at the right and go anticlockwise on screen, hence the minus in y.
    puntos.push_back({x + radio * std::cos(a), y - radio * std::sin(a)});
  }
  return puntos;
}
