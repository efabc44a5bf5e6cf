// Choices: check box, radio button, radio group.
#include "plataforma/controles/tabla.h"
#include "plataforma/qt/apariencia.h"
#include "plataforma/qt/recorte.h"
#include "plataforma/qt/vista.h"
#include <QButtonGroup>
#include <QCheckBox>
#include <QGridLayout>
#include <QRadioButton>

namespace {

// The radio buttons of one container belong together; by itself Qt would add those of the boxes within it,
// which the tab key then skips.
void Agrupar(QAbstractButton* boton) {
  QWidget* padre = boton->parentWidget();
  auto* grupo = padre->findChild<QButtonGroup*>(QString(), Qt::FindDirectChildrenOnly);
  (grupo ? grupo : new QButtonGroup(padre))->addButton(boton);
}

// Qt lets nobody untick the only choice of a set; the model may.
void Poner(QAbstractButton* boton, bool si) {
  QSignalBlocker callado(boton);
  if (boton->group()) boton->group()->setExclusive(false);
  boton->setChecked(si);
  if (boton->group()) boton->group()->setExclusive(true);
}

VistaQt* Casilla(TCheck& c, QWidget* padre) {
  QAbstractButton* w = nullptr;
  if (c.clase == Clase::Check)
    w = new Opcion<QCheckBox>(padre);
  else
    Agrupar(w = new Opcion<QRadioButton>(padre));
  w->setFocusPolicy(Qt::TabFocus); // a click focuses through the control, before it acts
  auto* v = new VistaQt(c, w);
  v->minimo = [] { return Medidas::texto; };
  v->copiar = [&c, w](unsigned cambios) {
    if (cambios & Bit(Cambio::Texto)) w->setText(Q(c.Caption()));
    Poner(w, c.Checked());
  };
  QObject::connect(w, &QAbstractButton::clicked, v, [&c, v] {
    v->Actualizar(c, Cambio::Seleccion); // whatever the click did to the widget, the control decides
    usuario::Pulsar(c);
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
    const int n = int(control.Items().size()), columnas = std::clamp(control.Columns, 1, std::max(n, 1));
    const int filas = (n + columnas - 1) / columnas;
    for (; int(botones.size()) > n; botones.pop_back()) {
      botones.back()->group()->removeButton(botones.back());
      botones.back()->hide();
      botones.back()->deleteLater(); // its own click may have changed the items
    }
    for (int i = 0; i < n; ++i) {
      if (i == int(botones.size())) botones.push_back(Nuevo(v, i));
      botones[i]->setText(Q(control.Items()[i]));
      rejilla->addWidget(botones[i], filas > 1 ? i % filas : 0, filas > 1 ? i / filas : i);
    }
    for (int c = 0; c < rejilla->columnCount(); ++c) rejilla->setColumnStretch(c, c == columnas);
  }
  TRadios& control;
  QGridLayout* rejilla;
  std::vector<QRadioButton*> botones;

private:
  QRadioButton* Nuevo(VistaQt* v, int i) {
    // Items may come late, but the tab key finds them where the group stands.
    QWidget* antes = i ? static_cast<QWidget*>(botones.back()) : previousInFocusChain();
    while (antes != this && !(antes->focusPolicy() & Qt::TabFocus)) antes = antes->previousInFocusChain();
    auto* b = new Opcion<QRadioButton>(this);
    Agrupar(b);
    b->setFocusPolicy(Qt::TabFocus);
    if (antes != this) setTabOrder(antes, b);
    v->Escuchar(b);
    QObject::connect(b, &QAbstractButton::clicked, v, [this, i] { usuario::Elegir(control, i); });
    b->show();
    return b;
  }
};

VistaQt* Radios(TRadios& c, QWidget* padre) {
  auto* w = new GrupoRadios(c, padre);
  auto* v = new VistaQt(c, w);
  // Under its caption it begins where that begins.
  v->campo = !c.Es(tabla::RotuloArriba);
  v->rotulo = v->campo ? VistaQt::Rotulo::Izquierda : VistaQt::Rotulo::Encima;
  v->medir = [w] {
    w->rejilla->activate();
    return w->rejilla->sizeHint().expandedTo({0, Medidas::campo}); // empty at first
  };
  v->minimo = [&c] { return Medidas::texto * std::max(c.Columns, 1); };
  v->copiar = [&c, w, v](unsigned cambios) {
    if (cambios & Bit(Cambio::Contenido)) w->Rehacer(v);
    QWidget* elegido = w->botones.empty() ? nullptr : w->botones[std::max(c.ItemIndex(), 0)];
    for (int i = 0; i < int(w->botones.size()); ++i) {
      Poner(w->botones[i], i == c.ItemIndex());
      if (w->botones[i]->hasFocus())                    // a blank typed elsewhere would choose again
        elegido->setFocus(Qt::ActiveWindowFocusReason); // where the user is, not where he comes to
    }
    w->setFocusProxy(elegido);
  };
  v->copiar(~0u);
  return v;
}

} // namespace

VistaQt* CrearOpcion(TObject& c, QWidget* padre) {
  if (c.clase == Clase::Radios) return Radios(static_cast<TRadios&>(c), padre);
  return Casilla(static_cast<TCheck&>(c), padre);
}
