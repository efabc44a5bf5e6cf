// Choices: check box, radio button, radio group.
#include "plataforma/qt/apariencia.h"
#include "plataforma/qt/vista.h"
#include <QCheckBox>
#include <QGridLayout>
#include <QLabel>
#include <QRadioButton>

namespace {

// Qt lets nobody untick the only choice of a set; the model may.
void Poner(QAbstractButton* boton, bool si) {
  QSignalBlocker callado(boton);
  const bool exclusivo = boton->autoExclusive();
  boton->setAutoExclusive(false);
  boton->setChecked(si);
  boton->setAutoExclusive(exclusivo);
}

VistaQt* Casilla(TCheck& c, QWidget* padre) {
  QAbstractButton* w =
      c.clase == Clase::Check ? static_cast<QAbstractButton*>(new QCheckBox(padre)) : new QRadioButton(padre);
  w->setFocusPolicy(Qt::TabFocus); // a click focuses through the control, before it acts
  auto* v = new VistaQt(c, w);
  v->medir = [w] { return QSize(w->sizeHint().width() + 2, Medidas::campo); };
  v->copiar = [&c, w](unsigned cambios) {
    if (cambios & Bit(Cambio::Texto)) w->setText(Q(c.Caption()));
    Poner(w, c.Checked());
  };
  QObject::connect(w, &QAbstractButton::clicked, v, [&c, v] {
    Reenviar([&] {
      v->Actualizar(c, Cambio::Seleccion); // whatever the click did to the widget, the control decides
      usuario::Pulsar(c);
    });
  });
  return v;
}

class GrupoRadios : public QWidget {
public:
  GrupoRadios(TRadios& c, QWidget* padre) : QWidget(padre), control(c) {
    rejilla = new QGridLayout(this);
    rejilla->setContentsMargins(0, 0, 0, 0);
    rejilla->setHorizontalSpacing(16);
    rejilla->setVerticalSpacing(0);
  }
  void Rehacer(VistaQt* v) {
    qDeleteAll(botones);
    botones.clear();
    const int n = int(control.Items().size()), columnas = std::clamp(control.Columns, 1, std::max(n, 1));
    const int filas = (n + columnas - 1) / columnas;
    for (int i = 0; i < n; ++i) {
      auto* b = new QRadioButton(Q(control.Items()[i]), this);
      b->setFocusPolicy(Qt::TabFocus);
      b->setFixedHeight(Medidas::campo);
      v->Escuchar(b);
      rejilla->addWidget(b, filas > 1 ? i % filas : 0, filas > 1 ? i / filas : i);
      QObject::connect(b, &QAbstractButton::clicked, v, [this, v, i] {
        Reenviar([&] {
          v->Actualizar(control, Cambio::Seleccion);
          usuario::Elegir(control, i);
        });
      });
      botones.push_back(b);
      b->show();
    }
    rejilla->setColumnStretch(columnas, 1);
  }
  TRadios& control;
  QGridLayout* rejilla;
  std::vector<QRadioButton*> botones;
};

VistaQt* Radios(TRadios& c, QWidget* padre) {
  auto* w = new GrupoRadios(c, padre);
  auto* v = new VistaQt(c, w);
  v->rotulo = VistaQt::Rotulo::Izquierda;
  v->medir = [w] {
    w->rejilla->activate();
    return w->rejilla->sizeHint().expandedTo({0, Medidas::campo}); // empty at first
  };
  v->copiar = [&c, w, v](unsigned cambios) {
    if (cambios & Bit(Cambio::Contenido)) w->Rehacer(v);
    for (int i = 0; i < int(w->botones.size()); ++i) Poner(w->botones[i], i == c.ItemIndex());
    w->setFocusProxy(w->botones.empty() ? nullptr : w->botones[std::max(c.ItemIndex(), 0)]);
  };
  v->copiar(~0u);
  return v;
}

} // namespace

VistaQt* CrearOpcion(TObject& c, QWidget* padre) {
  if (c.clase == Clase::Radios) return Radios(static_cast<TRadios&>(c), padre);
  return Casilla(static_cast<TCheck&>(c), padre);
}
