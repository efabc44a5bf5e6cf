// Texts for which there is no room end in "…", and are read whole under the mouse.
#pragma once
#include "plataforma/qt/medidas.h"
#include <functional>
#include <QFontMetrics>
#include <QHelpEvent>
#include <QLabel>
#include <QLineEdit>
#include <QStyledItemDelegate>
#include <QStyleOptionButton>
#include <QToolTip>

// Line by line.
QString Recortar(const QFontMetrics& letra, const QString& texto, int ancho);

template <class Base> class Recortado : public Base {
public:
  using Base::Base;

protected:
  virtual bool Corto() const = 0;
  bool event(QEvent* suceso) override {
    if (suceso->type() != QEvent::ToolTip || !this->toolTip().isEmpty() || !Corto())
      return Base::event(suceso);
    QToolTip::showText(static_cast<QHelpEvent*>(suceso)->globalPos(), this->text(), this);
    return true;
  }
};

// A check box or radio button.
template <class Boton> class Opcion : public Recortado<Boton> {
public:
  using Recortado<Boton>::Recortado;
  // Qt's own would take the shortened text.
  QSize sizeHint() const override { return {Texto() + marca + 2, Alto()}; }
  QSize minimumSizeHint() const override { return {Medidas::numero, Alto()}; }

protected:
  static constexpr int marca = 15 + 6; // and the gap behind it
  int Alto() const { return 22 * this->fontInfo().pixelSize() / Medidas::letra; }
  int Texto() const { return this->fontMetrics().size(Qt::TextShowMnemonic, this->text()).width(); }
  bool Corto() const override { return Texto() > this->width() - marca; }
  void initStyleOption(QStyleOptionButton* o) const override {
    Boton::initStyleOption(o);
    if (Corto()) o->text = Recortar(this->fontMetrics(), o->text, this->width() - marca);
  }
};

class Renglon : public Recortado<QLabel> {
public:
  using Recortado::Recortado;
  std::function<void()> OtraAltura; // a paragraph has other lines in its new width
  int Ancho = 0;                    // that it was given; 0: none yet

protected:
  void resizeEvent(QResizeEvent* suceso) override {
    Recortado::resizeEvent(suceso);
    Ancho = width();
    if (wordWrap() && heightForWidth(Ancho) != height()) OtraAltura();
  }
  bool Corto() const override {
    return !wordWrap() && fontMetrics().size(0, text()).width() > contentsRect().width();
  }
  void paintEvent(QPaintEvent* suceso) override;
};

// Of a list, tree or table.
class Elemento : public QStyledItemDelegate {
public:
  using QStyledItemDelegate::QStyledItemDelegate;
  bool helpEvent(QHelpEvent* suceso, QAbstractItemView* lista, const QStyleOptionViewItem& o,
                 const QModelIndex& i) override;
};

// Without the focus; figures stay whole.
class Linea : public Recortado<QLineEdit> {
public:
  using Recortado::Recortado;

protected:
  QRect Hueco() const;
  bool Corto() const override;
  void paintEvent(QPaintEvent* suceso) override;
};
