// A quiet, flat style that looks the same on every desktop.
#pragma once
#include <QProxyStyle>

// What an override doesn't name goes on to the base style, so a new kind of control still gets a
// complete look.
class Estilo : public QProxyStyle {
public:
  // Naming the base matters: without a key QProxyStyle takes the desktop's own style, and the look
  // would differ.
  Estilo() : QProxyStyle("Fusion") {}
  void drawPrimitive(PrimitiveElement elemento, const QStyleOption* opcion, QPainter* p,
                     const QWidget* w) const override;
  void drawControl(ControlElement elemento, const QStyleOption* opcion, QPainter* p,
                   const QWidget* w) const override;
  QSize sizeFromContents(ContentsType tipo, const QStyleOption* opcion, const QSize& dentro,
                         const QWidget* w) const override;
  int pixelMetric(PixelMetric medida, const QStyleOption* opcion, const QWidget* w) const override;
  int styleHint(StyleHint gesto, const QStyleOption* opcion, const QWidget* w,
                QStyleHintReturn* mas) const override;
};
