/*
 * Turns short texts of strokes into icons. Icono looks a name up in the table, has Dibujar paint
 * it at several sizes, enabled and disabled, and keeps the result for later calls; Dibujar scales
 * the square of 24 to the picture and lets Trazos read the strokes of each part. IconoPrograma
 * uses neither the table nor the store and paints its shapes on a square of 16. Both need a
 * running Qt application, since they paint on pixmaps.
 */
#include "plataforma/qt/iconos.h"
#include "plataforma/qt/apariencia.h"
#include <map>
#include <QPainter>
#include <QPainterPath>

namespace {

// Strokes in a square of 24: M move, L line, Z close, C circle (centre, radius), R rectangle (corner, size).
// The part behind "|" takes the accent colour.
const std::map<std::string, const char*> dibujos = {
    {"nuevo",
     "M 6 3 L 14 3 L 19 8 L 19 21 L 6 21 Z M 14 3 L 14 8 L 19 8 | M 12.5 11 L 12.5 17 M 9.5 14 L 15.5 14"},
    {"abrir", "M 3 19 L 3 5 L 9 5 L 11 7 L 19 7 L 19 10 M 3 19 L 6 10 L 22 10 L 19 19 Z"},
    {"guardar", "M 4 4 L 17 4 L 20 7 L 20 20 L 4 20 Z M 8 4 L 8 9 L 15 9 L 15 4 | R 7.5 13 9 7"},
    {"guardar como",
     "M 11 20 L 4 20 L 4 4 L 17 4 L 20 7 L 20 10 M 8 4 L 8 9 L 15 9 L 15 4 | M 13 20 L 13 17 L 19 "
     "11 L 22 14 L 16 20 Z"},
    {"borrar",
     "M 4 7 L 20 7 M 9 7 L 9 4 L 15 4 L 15 7 M 6 7 L 7 21 L 17 21 L 18 7 | M 10 11 L 10 17 M 14 11 L 14 17"},
    {"duplicar", "M 3 12 L 9 6 L 15 12 M 5 10.5 L 5 19 L 13 19 L 13 10.5 | M 19 4 L 19 12 M 15 8 L 23 8"},
    {"imprimir", "M 7 8 L 7 3 L 17 3 L 17 8 M 7 17 L 4 17 L 4 8 L 20 8 L 20 17 L 17 17 | R 7 14 10 7"},
    {"copiar", "R 8 8 12 13 | M 5 16 L 4 16 L 4 3 L 16 3 L 16 5"},
    {"informe", "M 6 3 L 14 3 L 19 8 L 19 21 L 6 21 Z M 14 3 L 14 8 L 19 8 | M 9 12 L 16 12 M 9 15 L 16 15 M "
                "9 18 L 13 18"},
    {"express", "M 3 12 L 12 4 L 21 12 M 6 10 L 6 20 L 18 20 L 18 10 | M 13 9 L 10 14 L 14 14 L 11 18"},
    {"acerca", "C 12 12 9 | M 12 11 L 12 17 M 12 7.4 L 12 7.5"},
    {"capas", "R 4 4 4 16 R 14 4 6 16 | M 8 8 L 14 5 M 8 12 L 14 9 M 8 16 L 14 13 M 8 20 L 14 17"},
    {"ojo",
     "M 2 12 L 6 8 L 10 6.2 L 14 6.2 L 18 8 L 22 12 L 18 16 L 14 17.8 L 10 17.8 L 6 16 Z | C 12 12 2.8"},
    {"ojo cerrado", "M 2 10 L 6 13.5 L 10 15 L 14 15 L 18 13.5 L 22 10 | M 6 13.5 L 4.5 16 M 10 15 L 9.5 18 "
                    "M 14 15 L 14.5 18 M 18 13.5 L 19.5 16"},
    {"mas", "M 12 5 L 12 19 M 5 12 L 19 12"},
    {"subir", "M 12 19 L 12 5 M 6 11 L 12 5 L 18 11"},
    {"bajar", "M 12 5 L 12 19 M 6 13 L 12 19 L 18 13"},
};

// Gathers all strokes of a part in one path and draws it once. Words must be separated by blanks,
// and each letter needs all its numbers behind it, for they are read without looking for the end.
// The painter has no brush here, so closed shapes stay outlines.
void Trazos(QPainter& p, const QString& texto) {
  const QStringList t = texto.split(' ', Qt::SkipEmptyParts);
  QPainterPath camino;
  for (int i = 0; i < t.size(); ++i) {
    // Moves the loop's own index on: after "L 19 8" it stands on the 8, and the next round begins
    // with the next letter.
    auto n = [&] { return t[++i].toDouble(); };
    if (t[i] == "Z")
      camino.closeSubpath();
    else if (t[i] == "M") {
      // x is read in a statement of its own because C++ doesn't fix the order in which arguments
      // are evaluated; two calls inside moveTo could swap x and y.
      double x = n();
      camino.moveTo(x, n());
    } else if (t[i] == "L") {
      double x = n();
      camino.lineTo(x, n());
    } else if (t[i] == "C") {
      double x = n(), y = n(), r = n();
      camino.addEllipse(QPointF(x, y), r, r);
    } else if (t[i] == "R") {
      double x = n(), y = n(), w = n();
      camino.addRect(x, y, w, n());
    }
  }
  p.drawPath(camino);
}

QPixmap Dibujar(const char* dibujo, int lado, bool activo) {
  QPixmap imagen(lado, lado);
  imagen.fill(Qt::transparent);
  QPainter p(&imagen);
  p.setRenderHint(QPainter::Antialiasing);
  // The pen is scaled too: its 1.6 become about 1.1 pixels at size 16 and 3.2 at 48.
  p.scale(lado / 24.0, lado / 24.0);
  const QStringList partes = QString(dibujo).split('|');
  for (int i = 0; i < partes.size(); ++i) {
    // The first part has the text colour and those after "|" the accent; when disabled, all share
    // the border colour.
    QColor color = !activo ? Colores::borde : i ? Colores::acento : Colores::texto;
    p.setPen(QPen(color, 1.6, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    Trazos(p, partes[i]);
  }
  return imagen;
}

} // namespace

QIcon Icono(const std::string& nombre) {
  static std::map<std::string, QIcon> hechos;
  // A new name makes an empty icon here, which isNull then has filled. A name that isn't in the
  // table makes at() throw.
  QIcon& icono = hechos[nombre];
  if (icono.isNull())
    for (int lado : {16, 20, 24, 32, 40, 64}) {
      icono.addPixmap(Dibujar(dibujos.at(nombre), lado, true));
      icono.addPixmap(Dibujar(dibujos.at(nombre), lado, false), QIcon::Disabled);
    }
  return icono;
}

// Built anew at each call, so a caller that needs it often should keep it.
QIcon IconoPrograma() {
  QIcon icono;
  for (int lado : {16, 24, 32, 48, 64, 128, 256}) {
    QPixmap imagen(lado, lado);
    imagen.fill(Qt::transparent);
    QPainter p(&imagen);
    p.setRenderHint(QPainter::Antialiasing);
    p.scale(lado / 16.0, lado / 16.0);
    p.setPen(QPen(Colores::acento, 1, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    p.setBrush(Colores::acento);
    p.drawPolygon(
        QPolygonF({{8, 0.9}, {15.2, 7.2}, {13.5, 7.2}, {13.5, 15.2}, {2.5, 15.2}, {2.5, 7.2}, {0.8, 7.2}}));
    p.setPen(Qt::NoPen);
    // Each pair is a length and a colour. The bars start at x 4 and have their tips at 8, 10 and
    // 12; they are 2 high and 3 apart, which leaves a gap of 1.
    const std::pair<double, QRgb> letras[] = {{4, 0xff6cc04a}, {6, 0xffffd94a}, {8, 0xffef6a4a}};
    double y = 6;
    for (auto [largo, color] : letras) { // longer for each worse letter
      p.setBrush(QColor(color));
      p.drawPolygon(QPolygonF({{4, y}, {3 + largo, y}, {4 + largo, y + 1}, {3 + largo, y + 2}, {4, y + 2}}));
      y += 3;
    }
    icono.addPixmap(imagen);
  }
  return icono;
}
