/*
 * The widgets paint themselves as Qt does while their text fits. Once Corto says that it doesn't,
 * they draw a shortened copy and leave text() untouched, which is what the tooltip shows. Paint
 * and tooltip ask the same Corto, so a cut text is one that can be read whole.
 */
#include "plataforma/qt/recorte.h"
#include <QAbstractItemView>
#include <QPainter>
#include <QStyleOptionFrame>

QString Recortar(const QFontMetrics& letra, const QString& texto, int ancho) {
  QStringList lineas = texto.split('\n');
  for (QString& linea : lineas) linea = letra.elidedText(linea, Qt::ElideRight, ancho, Qt::TextShowMnemonic);
  return lineas.join('\n');
}

void Renglon::paintEvent(QPaintEvent* suceso) {
  if (!Corto()) return QLabel::paintEvent(suceso);
  QPainter p(this);
  p.setPen(palette().color(foregroundRole()));
  p.drawText(contentsRect(), int(alignment()), Recortar(fontMetrics(), text(), contentsRect().width()));
}

bool Elemento::helpEvent(QHelpEvent* suceso, QAbstractItemView* lista, const QStyleOptionViewItem& o,
                         const QModelIndex& i) {
  // The delegate has no Corto: it compares the width the item wishes with the one it got, with a
  // pixel of tolerance.
  const bool corta = suceso->type() == QEvent::ToolTip && sizeHint(o, i).width() > o.rect.width() + 1;
  if (!corta) return QStyledItemDelegate::helpEvent(suceso, lista, o, i);
  QToolTip::showText(suceso->globalPos(), i.data().toString(), lista);
  return true;
}

QRect Linea::Hueco() const {
  QStyleOptionFrame o;
  initStyleOption(&o);
  const QMargins m = textMargins();
  return style()
      ->subElementRect(QStyle::SE_LineEditContents, &o, this)
      .adjusted(m.left() + 2, m.top(), -m.right() - 2, -m.bottom()); // 2: as QLineEdit keeps free
}

// With the focus QLineEdit must paint, since the code below draws neither cursor nor selection.
bool Linea::Corto() const {
  return !hasFocus() && !(alignment() & Qt::AlignRight) &&
         fontMetrics().horizontalAdvance(text()) > Hueco().width() + 1;
}

void Linea::paintEvent(QPaintEvent* suceso) {
  if (!Corto()) return QLineEdit::paintEvent(suceso);
  QPainter p(this);
  QStyleOptionFrame o;
  initStyleOption(&o);
  style()->drawPrimitive(QStyle::PE_PanelLineEdit, &o, &p, this);
  const QRect hueco = Hueco();
  const QFontMetrics letra = fontMetrics();
  p.setPen(palette().color(QPalette::Text));
  p.drawText(hueco.x(), hueco.y() + (hueco.height() - letra.height() + 1) / 2 + letra.ascent(),
             letra.elidedText(text(), Qt::ElideRight, hueco.width()));
}
