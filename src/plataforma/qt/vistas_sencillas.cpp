// Buttons, labels, pictures, gauge, and charts with the buttons in their corner.
#include "plataforma/controles/tabla.h"
#include "plataforma/imagen.h"
#include "plataforma/qt/apariencia.h"
#include "plataforma/qt/iconos.h"
#include "plataforma/qt/lienzo.h"
#include "plataforma/qt/recorte.h"
#include "plataforma/qt/vista.h"
#include <algorithm>
#include <map>
#include <QMouseEvent>
#include <QPainter>
#include <QPushButton>
#include <QShortcutEvent>
#include <QToolButton>

namespace {

// The width is measured from the text that copiar puts into the widget, so copiar has to run
// before medir for the size to fit the caption.
VistaQt* Boton(TButton& c, QWidget* padre) {
  auto* w = new QPushButton(padre);
  // A click leaves the field before through the control, then acts.
  w->setFocusPolicy(c.TomaFoco() ? Qt::TabFocus : Qt::NoFocus);
  w->setAutoDefault(true); // Enter presses it as well
  auto* v = new VistaQt(c, w);
  v->medir = [w, &c] {
    // A caption of length two or less, such as OK, takes this fixed size whatever the font; one of
    // three is as wide as its text and margin; from four on, 80 is the least.
    if (c.Caption().size() <= 2) return QSize(Medidas::fila, Medidas::campo); // help, or a picture alone
    const QSize texto = w->fontMetrics().size(0, w->text());
    const int minimo = c.Caption().size() > 3 ? 80 : 0;
    // The 22 more with a glyph leave room for the icon: a text 70 wide gives 94 without it and 116
    // with it.
    return QSize(std::max(texto.width() + (c.Glyph.empty() ? 24 : 46), minimo),
                 std::max(texto.height() + 8, Medidas::campo + 2));
  };
  v->copiar = [&c, w](unsigned) {
    w->setText(Q(c.EsAyuda() ? "?" : c.Caption()));
    if (c.EsAyuda()) w->setToolTip(Q(c.Hint()) + " (" + QKeySequence(teclaAyuda).toString() + ")");
    if (!c.Glyph.empty()) w->setIcon(Icono(c.Glyph));
  };
  QObject::connect(w, &QPushButton::clicked, v, [&c] { usuario::Pulsar(c); });
  return v;
}

// The usual keys of the commands in a tool bar.
QKeySequence Atajo(const TSpeed& c) {
  static const std::map<std::string, QKeySequence> teclas = {
      {"nuevo", QKeySequence::New},      {"abrir", QKeySequence::Open},
      {"guardar", QKeySequence::Save},   {"guardar como", {"Ctrl+Shift+S"}},
      {"imprimir", QKeySequence::Print}, {"mas", {"Ctrl+Shift+O"}},
      {"informe", {"Ctrl+I"}},           {"duplicar", {"Ctrl+D"}},
      {"borrar", {"Ctrl+Shift+D"}},      {"acerca", {"Shift+F1"}}};
  if (c.Es(tabla::Consulta)) return teclaConsulta;
  const auto t = teclas.find(c.Glyph);
  // The glyph alone isn't enough: borrar gives Ctrl+Shift+D on a tool bar, but an empty sequence
  // beside a field.
  return t != teclas.end() && c.Parent()->clase == Clase::ToolBar ? t->second : QKeySequence();
}

// Its key acts at once: Qt would press the button first and act a tenth of a second later, on what has been
// typed or opened meanwhile.
class BotonBarra : public QToolButton {
public:
  using QToolButton::QToolButton;

protected:
  // Qt sends a quick second press as a double click, which by default counts as another press and
  // would end in a second clicked.
  void mouseDoubleClickEvent(QMouseEvent*) override {} // one command
  bool event(QEvent* suceso) override {
    if (suceso->type() != QEvent::Shortcut || static_cast<QShortcutEvent*>(suceso)->isAmbiguous())
      return QToolButton::event(suceso);
    click();
    return true;
  }
};

VistaQt* BotonRapido(TSpeed& c, QWidget* padre) {
  auto* w = new BotonBarra(padre);
  w->setFocusPolicy(Qt::NoFocus);
  const bool enBarra = c.Parent()->clase == Clase::ToolBar; // elsewhere it fits the row of a field
  const int alto = enBarra ? 32 : Medidas::campo;
  w->setIconSize(enBarra ? QSize(20, 20) : QSize(16, 16));
  auto* v = new VistaQt(c, w);
  v->medir = [w, &c, alto] {
    const int texto = w->fontMetrics().horizontalAdvance(w->text()) + (c.Glyph.empty() ? 16 : 38);
    const int minimo = std::max(alto, Medidas::fila);
    return QSize(c.Caption().empty() ? minimo : std::max(minimo, texto), alto);
  };
  v->copiar = [&c, w, enBarra](unsigned) {
    w->setText(Q(c.Caption()));
    // Outside a tool bar only the Consulta key gets this far: the tip names it, but nothing is
    // bound here.
    if (const QKeySequence atajo = Atajo(c); !atajo.isEmpty()) {
      if (enBarra) w->setShortcut(atajo); // behind the text, which would take it off
      w->setToolTip(Q(c.Hint()) + " (" + atajo.toString(QKeySequence::NativeText) + ")");
    }
    if (!c.Glyph.empty()) w->setIcon(Icono(c.Glyph));
    w->setToolButtonStyle(c.Caption().empty() ? Qt::ToolButtonIconOnly
                          : c.Glyph.empty()   ? Qt::ToolButtonTextOnly
                                              : Qt::ToolButtonTextBesideIcon);
  };
  QObject::connect(w, &QToolButton::clicked, v, [&c] { usuario::Pulsar(c); });
  return v;
}

// Shows that it can be clicked.
void PonerDibujo(VistaQt* v) {
  v->dibujo = true;
  if (v->control.OnClick) v->widget->setCursor(Qt::PointingHandCursor);
}

// The row's Ancho and the control's colour and handler settle the kind of label once, at creation.
// The block for numbers comes last because it replaces the alignment and margins set before it,
// and it needs v->rotulo already decided.
VistaQt* Etiqueta(TLabel& c, QWidget* padre) {
  auto* w = new Renglon(padre);
  // Otherwise Qt guesses the format, and a caption that looks like HTML would be shown as markup.
  w->setTextFormat(Qt::PlainText);
  auto* v = new VistaQt(c, w);
  PonerDibujo(v);
  const Ancho ancho = c.Fila() ? c.Fila()->Ancho : Ancho::Normal;
  v->campo = ancho == Ancho::Numero || ancho == Ancho::Texto; // shows a value, in line with the fields
  if (ancho == Ancho::Resto || ancho == Ancho::Largo) {       // a paragraph, wrapped
    w->setWordWrap(true);
    w->setAlignment(Qt::AlignLeft | Qt::AlignTop);
    v->creceX = 2 * (ancho == Ancho::Resto);
    // The height of a wrapped text depends on its width, so another height is passed on as a
    // change of Lugar.
    w->OtraAltura = [&c, v] { v->Actualizar(c, Cambio::Lugar); };
  }
  v->minimo = [&c, w] { // a letter and its figure stay whole
    const bool letra = c.Bold() && c.Color() != clAutomatico;
    return letra ? w->fontMetrics().horizontalAdvance(w->text().section('\n', 0, 0)) + 10 : Medidas::texto;
  };
  const bool numero = ancho == Ancho::Numero;
  if (c.Fila() && c.Fila()->Text) v->rotulo = VistaQt::Rotulo::Izquierda;
  const bool pulsable = c.OnClick && c.Color() != clAutomatico; // a colour of its own makes it a button
  if (pulsable) w->setAlignment(Qt::AlignCenter);
  if (c.Color() != clAutomatico && !pulsable) w->setContentsMargins(4, 0, 4, 0);
  v->medir = [w, pulsable, numero] {
    // While w->Ancho is still 0 the height is reckoned for twice Medidas::texto. The width asked
    // for stays at that, so a long paragraph doesn't widen its column.
    if (const int ancho = 2 * Medidas::texto; w->wordWrap())
      return QSize(ancho, w->heightForWidth(w->Ancho ? w->Ancho : ancho));
    QSize s = w->fontMetrics().size(0, w->text());
    if (pulsable) s += QSize(6 * Medidas::rejilla, 2 * Medidas::rejilla);
    // A coloured label that can't be clicked, with a text 50 wide, comes to 50 + 2 + 4 + 4 = 60. A
    // number gets the margin of 5 instead and is at least Medidas::numero wide; for other labels
    // that product is 0.
    const int ancho = s.width() + 2 * !numero + w->contentsMargins().left() + w->contentsMargins().right();
    return QSize(std::max(ancho, numero * Medidas::numero), std::max(s.height(), Medidas::campo));
  };
  if (numero) {
    v->llena = v->rotulo == VistaQt::Rotulo::Ninguno; // a caption by itself ends where its column does
    w->setAlignment(Qt::AlignRight | Qt::AlignVCenter);
    w->setContentsMargins(0, 0, 5, 0); // its digits under those of the fields
  }
  v->copiar = [&c, w](unsigned) { w->setText(Q(c.Caption())); };
  return v;
}

// Measuring, growth and painting all ask this, so that they agree; a picture without a row doesn't
// fill.
bool LlenaElSitio(const TImage& c) {
  return c.Fila() && (c.Fila()->Lugar.modo == Lugar::EsTodo || c.Fila()->Ancho == Ancho::Resto);
}

// Paints from its own copy of the picture, so Copiar has to run after each change of the control's
// bitmap.
class Estampa : public QWidget {
public:
  Estampa(TImage& c, QWidget* padre) : QWidget(padre), c(c) {}
  void Copiar() {
    const Bitmap* b = c.Picture().get();
    // A QImage built on foreign memory only points to it; copy() takes the pixels over, so the
    // bitmap may change or go afterwards. The data must be four bytes a pixel, with no padding
    // between rows.
    imagen = b && !b->Vacio() ? QImage(reinterpret_cast<const uchar*>(b->Datos()), b->Ancho(), b->Alto(),
                                       QImage::Format_ARGB32)
                                    .copy()
                              : QImage();
    update();
  }
  QImage imagen;

protected:
  void paintEvent(QPaintEvent*) override {
    QPainter p(this);
    if (imagen.isNull()) { // where a picture is to come
      p.setPen(Colores::borde);
      p.drawRect(rect().adjusted(0, 0, -1, -1));
      return;
    }
    p.setRenderHint(QPainter::SmoothPixmapTransform);
    QSize s = imagen.size().scaled(size(), Qt::KeepAspectRatio);
    // A picture of 200 x 100 in a place of 900 x 900 scales to 900 x 450 and is held to 600 x 300;
    // one of 400 x 200 also stops at 600 x 300, by the factor 1.5.
    if (LlenaElSitio(c)) // more would blur letters; small ones are photos
      s = s.boundedTo(imagen.size() * (imagen.width() < 400 ? 3 : 1.5));
    const bool sola = c.Fila() && c.Fila()->Lugar.modo == Lugar::EsTodo; // others line up with what is around
    p.drawImage(QRect(sola ? QPoint((width() - s.width()) / 2, (height() - s.height()) / 2) : QPoint(), s),
                imagen);
  }

private:
  TImage& c;
};

VistaQt* Imagen(TImage& c, QWidget* padre) {
  auto* w = new Estampa(c, padre);
  auto* v = new VistaQt(c, w);
  PonerDibujo(v);
  v->campo = false;
  v->llena = LlenaElSitio(c);
  v->creceX = v->creceY = 2 * v->llena;
  // A picture that fills its place asks for a fixed size whatever its own, and relies on creceX
  // and creceY for more; another asks for its own pixels, or for nothing while there is none.
  v->medir = [w, &c] {
    if (LlenaElSitio(c)) return QSize(Medidas::texto, 4 * Medidas::fila);
    return w->imagen.isNull() ? QSize(0, 0) : w->imagen.size();
  };
  w->Copiar();
  v->copiar = [w](unsigned) { w->Copiar(); };
  return v;
}

// Keeps no value: each paint reads Progress from the control, so copiar need only ask for a
// repaint.
class Avance : public QWidget {
public:
  Avance(TGauge& c, QWidget* padre) : QWidget(padre), c(c) {}

protected:
  void paintEvent(QPaintEvent*) override {
    QPainter p(this);
    // Dividing by 100.0 keeps the fraction, 37 giving 0.37. The clamp holds both bar and figure,
    // so 150 shows as 100 %.
    const double parte = std::clamp(c.Progress() / 100.0, 0.0, 1.0);
    p.setRenderHint(QPainter::Antialiasing);
    QRectF r = QRectF(rect()).adjusted(0.5, 0.5, -0.5, -0.5);
    p.setPen(Colores::borde);
    p.setBrush(Colores::papel);
    p.drawRoundedRect(r, 3, 3);
    p.setPen(Qt::NoPen);
    p.setBrush(Colores::acentoSuave.darker(112));
    // Stays within the border: in a widget 102 wide r measures 101, the full bar 99, and half the
    // progress 49.5.
    p.drawRoundedRect(QRectF(r.x() + 1, r.y() + 1, (r.width() - 2) * parte, r.height() - 2), 2, 2);
    p.setPen(Colores::texto);
    p.drawText(rect(), Qt::AlignCenter, QString::number(qRound(parte * 100)) + " %");
  }

private:
  TGauge& c;
};

VistaQt* Barra(TGauge& c, QWidget* padre) {
  auto* w = new Avance(c, padre);
  auto* v = new VistaQt(c, w);
  v->medir = [] { return QSize(Medidas::texto, Medidas::campo); };
  v->copiar = [w](unsigned) { w->update(); };
  return v;
}

} // namespace

// Whatever has no case of its own is cast to TGauge, so callers may pass only these five classes,
// and a new one needs its case here.
VistaQt* CrearSencillo(TObject& c, QWidget* padre) {
  switch (c.clase) {
  case Clase::Button:
    return Boton(static_cast<TButton&>(c), padre);
  case Clase::Speed:
    return BotonRapido(static_cast<TSpeed&>(c), padre);
  case Clase::Label:
    return Etiqueta(static_cast<TLabel&>(c), padre);
  case Clase::Image:
    return Imagen(static_cast<TImage&>(c), padre);
  default:
    return Barra(static_cast<TGauge&>(c), padre);
  }
}

VistaQt* CrearGrafica(TChart& c, QWidget* padre) {
  auto* w = new LienzoGrafica(c, padre);
  auto* v = new VistaQt(c, w);
  v->campo = false;
  v->creceX = v->creceY = 4;
  v->medir = [] { return QSize(Medidas::Ampliada(280), Medidas::Ampliada(196)); };
  if (c.OnMouseMove) w->alMover = [&c](const PuntoEjes& donde) { usuario::Senalar(c, donde); };
  // This list is copied into copiar below, so a child added to the chart later isn't placed by it.
  std::vector<VistaQt*> botones;
  for (TObject* hijo : c.Hijos()) botones.push_back(CrearVista(*hijo, w));
  v->copiar = [w, botones](unsigned) {
    w->Refrescar(Medidas::aumento);
    // Buttons 30 and 50 wide stand at 4 and at 4 + 30 + 4 = 38. A hidden one takes no room:
    // without the first, the second moves to 4.
    int x = 4;
    for (VistaQt* b : botones) {
      QSize s = b->Natural();
      b->widget->setVisible(b->control.Visible());
      if (b->control.Visible()) w->Esquina(b->widget, x, s), x += s.width() + 4;
    }
  };
  return v;
}
