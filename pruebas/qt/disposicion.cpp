// Every page of every window, at the smallest and at a large size: nothing sticks out, overlaps or is cut.
#include "plataforma/controles/tabla.h"
#include "plataforma/qt/captura.h"
#include "plataforma/qt/ventana.h"
#include "plataforma/qt/vista.h"
#include "plataforma/servicios.h"
#include "Uform1/Uform1.h"
#include "ventana_prueba.h"
#include <gtest/gtest.h>
#include <QApplication>
#include <QLabel>
#include <QLineEdit>

// Declared here because the test calls it before it builds a window: Qt needs its application
// object before the first widget.
QApplication& Aplicacion();

namespace {

// Null stands for a control without a view, a hidden one, or one of no size, so Defectos looks
// only at what can be seen on the current page.
QWidget* De(const TObject& c) {
  QWidget* w = c.vista ? static_cast<VistaQt*>(c.vista)->widget.data() : nullptr;
  return w && w->isVisible() && !w->size().isEmpty() ? w : nullptr; // a picture may still be missing
}

bool EnRejilla(const TObject& c) { return c.Left() < 0 && c.Top() < 0 && !c.Cubre().tabla; }

// Compares the room that the text needs in the widget's own font with the room it has. The
// allowances are in pixels: a check box 100 wide counts as cut once its text passes 82.
bool Cortado(const TObject& c, const QWidget& w) {
  const QSize texto = w.fontMetrics().size(0, Q(c.Caption()));
  switch (c.clase) {
  case Clase::Label:
    // A wrapped label has no single line to measure, so the height it needs at its present width
    // decides.
    if (static_cast<const QLabel&>(w).wordWrap()) return w.heightForWidth(w.width()) > w.height();
    [[fallthrough]];
  case Clase::Button:
    return texto.width() > w.width() || texto.height() > w.height() + 2;
  case Clase::Check:
  case Clase::Radio:
    // Without the first test an empty caption in a box narrower than 18 would count as cut, as 0
    // is greater than a negative width.
    return texto.width() > 0 && texto.width() > w.width() - 18;
  case Clase::Edit:
    return static_cast<VistaQt*>(c.vista)->Numerico() &&
           w.fontMetrics().horizontalAdvance(static_cast<const QLineEdit&>(w).text()) > w.width() - 8;
  default:
    return false;
  }
}

std::string Defectos(const TForm& form) {
  std::string defectos;
  for (const TObject* c : form.Controles()) {
    const QWidget* w = De(*c);
    if (!w || c->clase == Clase::Tab) continue;
    // Both rectangles are in the parent's coordinates, so they can be compared directly.
    if (!w->parentWidget()->rect().contains(w->geometry()))
      defectos += std::string(c->Name) + " sticks out\n";
    if (Cortado(*c, *w)) defectos += std::string(c->Name) + " is cut\n";
    for (const TObject* otro : c->Parent()->Hijos()) {
      // Stopping at the control itself compares each pair of siblings once.
      if (otro == c) break;
      const QWidget* v = De(*otro);
      if (v && EnRejilla(*c) && EnRejilla(*otro) && v->parentWidget() == w->parentWidget() &&
          !(c->Fila() && c->Fila()->Lugar.modo == Lugar::EsEncima) && v->geometry().intersects(w->geometry()))
        defectos += std::string(c->Name) + " covers " + otro->Name + "\n";
    }
  }
  return defectos;
}

template <class> class Disposicion : public testing::Test {};
template <auto& puntero> struct Ventana { // by its global pointer
  static auto Crear() { return CrearVentana(puntero); }
};
using Ventanas = testing::Types<Ventana<VentanaPrueba>, Ventana<Form1>>;
TYPED_TEST_SUITE(Disposicion, Ventanas);

TYPED_TEST(Disposicion, TodoCabe) {
  Aplicacion();
  ServiciosPrueba servicios;
  entorno.CarpetaPrograma = CARPETA_PROGRAMA;
  auto v = TypeParam::Crear();
  v->Aparecer();
  for (QSize tamano : {QSize(1366, 768), QSize(2560, 1440)}) {
    VentanaQt ventana(*v, nullptr);
    ventana.MostrarA(tamano);
    RecorrerPaginas(*v, [&](const std::string& pagina) {
      // Handling one batch of events can queue another, so the layout gets three rounds to settle
      // before it is measured.
      for (int i = 0; i < 3; ++i) QCoreApplication::processEvents(), VistaQt::Vaciar();
      EXPECT_EQ(Defectos(*v), "") << pagina << " at " << tamano.width();
    });
  }
}

} // namespace
