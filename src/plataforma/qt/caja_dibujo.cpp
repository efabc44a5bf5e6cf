// What a container writes itself: its title, the heads of its columns, captions and units.
#include "plataforma/qt/caja.h"
#include "plataforma/qt/recorte.h"
#include <QPainter>

// Writes the whole container again whatever part was asked for, so recortados is complete after
// each painting. The painter is not scaled, so the rectangles kept there are in the same
// coordinates as the mouse positions that event() compares with them.
void Caja::paintEvent(QPaintEvent*) {
  const Ampliacion ampliacion(aumento);
  QPainter p(this);
  recortados.clear();
  if (Suelta(contenedor) && !EsTapa(contenedor)) {
    p.setPen(Colores::ejes);
    p.drawRect(rect().adjusted(0, 0, -1, -1));
  }
  PintarTitulo(p);
  p.setFont(Letra());
  PintarCabezas(p);
  // puestos and piezas run in step: one index gives the views of a piece and its column. The first
  // view speaks for the piece, with its caption and its unit. The column's `alto` serves as a
  // width here, the room for captions left of the fields.
  for (std::size_t i = 0; i < puestos.size(); ++i)
    if (const VistaQt& v = *puestos[i].front(); v.control.Visible()) {
      p.setPen(isEnabled() && v.control.Enabled() ? Colores::texto : Colores::ejes);
      PintarRotulo(p, v, reparto.columnas[piezas[i].columna].alto);
      const QRect r = v.widget->geometry();
      if (const QString unidad = UnidadDe(v); !unidad.isEmpty())
        p.drawText(QRect(r.right() + 7, r.top(), 1000, r.height()), Qt::AlignLeft | Qt::AlignVCenter, unidad);
    }
}

void Caja::PintarTitulo(QPainter& p) {
  const QString titulo = Q(contenedor.Caption());
  if (titulo.isEmpty()) return;
  // A title with room of its own stands at the top with a line under it: for margen 0 and alto 30
  // the text starts at 4 and the line is at 25. Without that room a panel has it centred over its
  // whole area.
  if (const int alto = AltoTitulo()) {
    p.setFont(Letra(12, true));
    p.setPen(isEnabled() ? Colores::texto : Colores::ejes);
    Escribir(p, QRect(margen, margen + 4, width() - 2 * margen, alto - 10), Qt::AlignLeft | Qt::AlignTop,
             titulo);
    p.setPen(Colores::borde);
    p.drawLine(margen, margen + alto - 5, width() - margen - 1, margen + alto - 5);
  } else if (contenedor.clase == Clase::Panel) {
    p.setPen(palette().color(QPalette::WindowText));
    p.drawText(rect(), Qt::AlignCenter, titulo);
  }
}

void Caja::PintarCabezas(QPainter& p) {
  if (!EsTabla()) return;
  const QRect dentro = Dentro();
  p.setPen(Colores::textoSuave);
  for (int c = 0; c < cabezas.size() && c < int(reparto.columnas.size()); ++c) {
    const Sitio& s = reparto.columnas[c];
    // Heads may reach 20 pixels past their column on either side: a column at 100, 60 wide, gets
    // room from 80 to 180.
    if (s.ancho > 0) // a column that shows nothing has no head
      p.drawText(QRect(dentro.x() + s.x - 20, dentro.y() - AltoCabezas(), s.ancho + 40, AltoCabezas() - 4),
                 Qt::AlignHCenter | Qt::AlignBottom, cabezas[c]);
  }
  p.setPen(Colores::rejilla);
  // A line below each fifth row except the last row: ten rows get one line, after the fifth.
  for (std::size_t f = 4; f + 1 < reparto.filas.size(); f += 5) {
    const int y = dentro.y() + reparto.filas[f].y + reparto.filas[f].alto + 1;
    p.drawLine(dentro.left(), y, dentro.left() + reparto.ancho, y);
  }
}

void Caja::PintarRotulo(QPainter& p, const VistaQt& v, int hueco) {
  const QString rotulo = RotuloDe(v);
  if (rotulo.isEmpty()) return;
  const QRect r = v.widget->geometry();
  const int alto = Mide(rotulo).height();
  if (v.rotulo == VistaQt::Rotulo::Izquierda) // beside the first line of what has several
    Escribir(p, QRect(r.left() - hueco, r.top(), hueco - Medidas::rejilla, std::max(Medidas::campo, alto)),
             Qt::AlignRight | Qt::AlignVCenter, rotulo);
  else
    p.drawText(QRect(r.left(), r.top() - alto - sobreRotulo, 1000, alto + sobreRotulo),
               Qt::AlignLeft | Qt::AlignVCenter, rotulo);
}

// Measures with the font set in the painter, so callers choose the font first.
void Caja::Escribir(QPainter& p, QRect donde, int como, const QString& texto) {
  const QFontMetrics medidas = p.fontMetrics();
  if (medidas.size(0, texto).width() <= donde.width() + 1) {
    p.drawText(donde, como, texto);
    return;
  }
  p.drawText(donde, como, Recortar(medidas, texto, donde.width()));
  recortados.emplace_back(donde, texto);
}

bool Caja::event(QEvent* suceso) {
  if (suceso->type() == QEvent::ToolTip) {
    auto* ayuda = static_cast<QHelpEvent*>(suceso);
    for (const auto& [donde, texto] : recortados)
      if (donde.contains(ayuda->pos())) {
        // Giving the rectangle as well lets Qt hide the tip once the mouse leaves that text.
        QToolTip::showText(ayuda->globalPos(), texto, this, donde);
        return true;
      }
  }
  return QWidget::event(suceso);
}
