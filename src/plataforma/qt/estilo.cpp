/*
 * Draws frames, buttons, marks, heads and tabs flat, in the colours of Colores and of the option's
 * palette. Each override picks out the elements it changes and hands the others to QProxyStyle; in
 * drawPrimitive a case that returns has finished its element, while one that breaks goes on to the
 * base drawing. The sizes given by pixelMetric are those that the drawing code then receives as
 * rectangles, so the two belong together.
 */
#include "plataforma/qt/estilo.h"
#include "plataforma/qt/apariencia.h"
#include <QCoreApplication>
#include <QPainter>
#include <QStyleOption>
#include <QTreeView>

namespace {
// The outline is moved half a pixel inwards so that a pen one pixel wide fills whole pixels and
// stays inside: a box 20 wide is stroked from 0.5 to 19.5. The painter is left as it was found.
void Caja(QPainter* p, QRect r, const QColor& borde, const QBrush& relleno, double radio = 3) {
  p->save();
  p->setRenderHint(QPainter::Antialiasing);
  p->setPen(borde);
  p->setBrush(relleno);
  p->drawRoundedRect(QRectF(r).adjusted(0.5, 0.5, -0.5, -0.5), radio, radio);
  p->restore();
}

QColor BordeDe(const QStyleOption* o) {
  return o->state & QStyle::State_HasFocus ? Colores::acento : Colores::borde;
}
} // namespace

void Estilo::drawPrimitive(PrimitiveElement elemento, const QStyleOption* o, QPainter* p,
                           const QWidget* w) const {
  // Something disabled doesn't react to the mouse, so hovering counts only together with
  // State_Enabled.
  bool activo = o->state & State_Enabled, encima = activo && o->state & State_MouseOver;
  switch (elemento) {
  case PE_PanelLineEdit:
    // A field with lineWidth 0 has no frame of its own and is left to the base style.
    if (auto* marco = qstyleoption_cast<const QStyleOptionFrame*>(o); marco && marco->lineWidth > 0)
      return Caja(p, o->rect, BordeDe(o), o->palette.base());
    break;
  case PE_FrameLineEdit:
    return Caja(p, o->rect, BordeDe(o), Qt::NoBrush);
  case PE_PanelButtonCommand: {
    // Pressed or checked goes before focus, and focus before hovering; the first that holds
    // decides the look.
    if (o->state & State_On || o->state & State_Sunken)
      return Caja(p, o->rect, Colores::acento, Colores::acentoSuave);
    // The accent belongs to the focus alone: two fields that look chosen send a letter astray.
    return Caja(p, o->rect,
                o->state & State_HasFocus ? Colores::acento
                : encima                  ? Colores::ejes
                                          : Colores::borde,
                activo ? o->palette.button() : QBrush(Colores::fondo));
  }
  // Flat at rest: without hovering, pressing or checking nothing is painted, and the base style
  // isn't asked either.
  case PE_PanelButtonTool:
    if (o->state & (State_Sunken | State_On)) return Caja(p, o->rect, Colores::acento, Colores::acentoSuave);
    if (encima) return Caja(p, o->rect, Colores::borde, Colores::papel);
    return;
  case PE_PanelItemViewRow: // tables mark the cell in force themselves
    if (w && w->inherits("QTableView")) return;
    break;
  case PE_IndicatorBranch: // seen on the colour of the chosen row as well
    if (auto* arbol = qobject_cast<const QTreeView*>(w);
        arbol && arbol->selectionModel()->isSelected(arbol->indexAt(o->rect.center()))) {
      // The option is const and shared with the caller, so the lighter colour goes into a copy.
      QStyleOption claro = *o;
      claro.palette.setBrush(QPalette::WindowText, o->palette.highlightedText());
      return QProxyStyle::drawPrimitive(elemento, &claro, p, w);
    }
    break;
  case PE_FrameFocusRect:
    // A button shows its focus by the accent border drawn in PE_PanelButtonCommand, so a second
    // mark is left out.
    if (w && w->inherits("QPushButton")) return;
    if (w && w->inherits("QTabBar") && !(o->state & State_KeyboardFocusChange))
      return; // clicked: seen anyway
    break;
  // Only the top edge is drawn; the other three sides stay open.
  case PE_FrameGroupBox:
    p->setPen(Colores::borde);
    p->drawLine(o->rect.topLeft(), o->rect.topRight());
    return;
  case PE_FrameTabWidget:
    p->setPen(Colores::borde);
    p->drawLine(o->rect.topLeft(), o->rect.topRight());
    return;
  case PE_IndicatorCheckBox: {
    QRect r = o->rect.adjusted(0, 0, -1, -1);
    bool marcada = o->state & State_On;
    // When enabled, a marked box is filled with the accent and an empty one with paper; when
    // disabled, with the border colour or the fixed one. Hovering changes only the outline.
    Caja(p, r.adjusted(0, 0, 1, 1),
         marcada && activo ? Colores::acento
         : encima          ? Colores::acento
                           : Colores::borde,
         marcada  ? (activo ? Colores::acento : Colores::borde)
         : activo ? Colores::papel
                  : Colores::fijo,
         2);
    if (marcada) {
      p->save();
      p->setRenderHint(QPainter::Antialiasing);
      p->setPen(QPen(Colores::papel, 2, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
      QRectF q(o->rect);
      // The tick goes down from the left and up to the right. In the 15 pixels of
      // PM_IndicatorWidth its points are (3.5, 7.5), (6.3, 10.8) and (11.7, 4). Some distances are
      // fixed and others in proportion, so another size changes its shape.
      p->drawPolyline(QPolygonF({q.topLeft() + QPointF(3.5, q.height() / 2),
                                 q.topLeft() + QPointF(q.width() * 0.42, q.height() - 4.2),
                                 q.topLeft() + QPointF(q.width() - 3.3, 4)}));
      p->restore();
    }
    return;
  }
  case PE_IndicatorRadioButton: {
    p->save();
    p->setRenderHint(QPainter::Antialiasing);
    QRectF r = QRectF(o->rect).adjusted(0.5, 0.5, -0.5, -0.5);
    bool marcado = o->state & State_On;
    QColor color = activo ? Colores::acento : Colores::ejes;
    p->setPen(marcado || encima ? color : Colores::ejes.lighter(130));
    p->setBrush(activo ? Colores::papel : Colores::fijo);
    p->drawEllipse(r);
    if (marcado) {
      // Without a pen the dot keeps its exact size: in 15 pixels the ring is 14 across and the dot
      // 8.
      p->setPen(Qt::NoPen);
      p->setBrush(color);
      p->drawEllipse(r.adjusted(3, 3, -3, -3));
    }
    p->restore();
    return;
  }
  default:
    break;
  }
  QProxyStyle::drawPrimitive(elemento, o, p, w);
}

void Estilo::drawControl(ControlElement elemento, const QStyleOption* o, QPainter* p,
                         const QWidget* w) const {
  // Each section draws only its lower and right edges, so neighbours share one line instead of
  // showing two.
  if (elemento == CE_HeaderSection) {
    p->fillRect(o->rect, Colores::cabeza);
    p->setPen(Colores::borde);
    p->drawLine(o->rect.bottomLeft(), o->rect.bottomRight());
    p->drawLine(o->rect.topRight(), o->rect.bottomRight());
    return;
  }
  if (auto* cabeza = qstyleoption_cast<const QStyleOptionHeader*>(o); cabeza && elemento == CE_HeaderLabel) {
    QStyleOptionHeader igual = *cabeza; // on one line with the cells, whose room ends above their grid
    // Lifts the text by the spare height, 2 pixels at most: 20 high with a font of 19 gives 1, 30
    // with 15 gives 2, and no spare height gives 0, so that the text isn't cut.
    igual.rect.adjust(0, 0, 0, -std::clamp(igual.rect.height() - igual.fontMetrics.height(), 0, 2));
    return QProxyStyle::drawControl(elemento, &igual, p, w);
  }
  if (auto* marco = qstyleoption_cast<const QStyleOptionFrame*>(o);
      marco && elemento == CE_ShapedFrame && marco->frameShape == QFrame::Box) { // of a panel over a page
    p->setPen(Colores::ejes);
    p->drawRect(o->rect.adjusted(0, 0, -1, -1));
    return;
  }
  if (elemento == CE_TabBarTabShape) {
    // A tab bar with the property "sinElegida" shows none of its tabs as chosen, though Qt still
    // marks one as selected.
    bool elegida = o->state & State_Selected && !(w && w->property("sinElegida").toBool());
    QRect r = o->rect;
    if (elegida) {
      p->fillRect(r, Colores::fondo);
      p->setPen(Colores::borde);
      p->drawLine(r.topLeft(), r.bottomLeft());
      p->drawLine(r.topRight(), r.bottomRight());
      // Painted after the side lines so that the accent strip covers their upper ends.
      p->fillRect(QRect(r.left(), r.top(), r.width(), 3), Colores::acento);
    } else if (o->state & State_MouseOver && o->state & State_Enabled)
      p->fillRect(r.adjusted(0, 3, 0, -1), Colores::acentoSuave);
    return;
  }
  QProxyStyle::drawControl(elemento, o, p, w);
}

QSize Estilo::sizeFromContents(ContentsType tipo, const QStyleOption* o, const QSize& dentro,
                               const QWidget* w) const {
  QSize s = QProxyStyle::sizeFromContents(tipo, o, dentro, w);
  // Only the height has a floor: 15 becomes 20, while 24 stays.
  if (tipo == CT_ItemViewItem) s.setHeight(std::max(s.height(), 20)); // room to hit the right one
  return s;
}

int Estilo::pixelMetric(PixelMetric medida, const QStyleOption* o, const QWidget* w) const {
  switch (medida) {
  // With these at zero a tab keeps its place when chosen and a button's content doesn't move when
  // pressed.
  case PM_TabBarTabShiftVertical:
  case PM_TabBarTabShiftHorizontal:
  case PM_TabBarTabOverlap:
  case PM_ButtonShiftHorizontal:
  case PM_ButtonShiftVertical:
    return 0;
  case PM_TabBarTabHSpace:
    return 24;
  case PM_TabBarTabVSpace:
    return 12;
  // Check boxes and radio buttons share one size, so that they line up; the tick in drawPrimitive
  // is fitted to it.
  case PM_IndicatorWidth:
  case PM_IndicatorHeight:
  case PM_ExclusiveIndicatorWidth:
  case PM_ExclusiveIndicatorHeight:
    return 15;
  case PM_ScrollBarExtent:
    return 13;
  default:
    return QProxyStyle::pixelMetric(medida, o, w);
  }
}

int Estilo::styleHint(StyleHint gesto, const QStyleOption* o, const QWidget* w, QStyleHintReturn* mas) const {
  switch (gesto) {
  case SH_EtchDisabledText:
  case SH_DitherDisabledText:
  case SH_TabBar_AllowWheelScrolling: // would turn the page
  case SH_ComboBox_Popup:             // the list opens below its field
    return 0;
  case SH_UnderlineShortcut: // while Alt is held
    // A property that was never set reads as false, so the lines under the letters are hidden
    // until something sets it.
    return qApp->property("alt").toBool();
  case SH_ToolTip_WakeUpDelay:
    return 500;
  default:
    return QProxyStyle::styleHint(gesto, o, w, mas);
  }
}
