// Every page of every window, at the smallest and at a large size: nothing sticks out, overlaps or is cut,
// and nobody has to scroll sideways.
#include "../../../herramientas/capturas/paginas.h"
#include "../../../herramientas/capturas/ventanas.h"
#include "comun/carpeta_prueba.h"
#include "comun/servicios_prueba.h"
#include "plataforma/qt/ventana.h"
#include "plataforma/qt/vista.h"
#include <gtest/gtest.h>
#include <QApplication>
#include <QLabel>
#include <QLineEdit>
#include <QScrollArea>
#include <QScrollBar>
#include <set>

QApplication& Aplicacion();

namespace {

// The windows show it; what they write goes with the test.
struct CasaNueva : CarpetaPrueba {
  CasaNueva() {
    muestra::Preparar(CARPETA_PROGRAMA);
    entorno.CarpetaUsuario = ruta;
  }
};

QWidget* De(const TObject& c) {
  QWidget* w = c.vista ? static_cast<VistaQt*>(c.vista)->widget.data() : nullptr;
  return w && w->isVisible() && !w->size().isEmpty() ? w : nullptr; // a picture may still be missing
}

bool UnaColumna(const TObject& c) { return c.Fila() && c.Fila()->Abarca == 1 && c.Fila()->Lugar.d == 1; }

bool EnRejilla(const TObject& c) { return c.Left() < 0 && c.Top() < 0 && !c.Cubre().tabla; }

// Texts of labels, options and captions are shortened with a hint; the others have to fit, and so has what is
// written in bold: letters and verdicts, with a name that may be short below.
bool Cortado(const TObject& c, const QWidget& w) {
  const QSize texto = w.fontMetrics().size(0, Q(c.Caption()));
  switch (c.clase) {
  case Clase::Label:
    if (c.Bold() &&
        w.fontMetrics().horizontalAdvance(Q(c.Caption()).section('\n', 0, 0)) > w.contentsRect().width())
      return true;
    return static_cast<const QLabel&>(w).wordWrap() ? w.heightForWidth(w.width()) > w.height()
                                                    : texto.height() > w.height() + 2;
  case Clase::Button:
    return texto.width() > w.width() || texto.height() > w.height() + 2;
  case Clase::Edit:
    return static_cast<VistaQt*>(c.vista)->Numerico() &&
           w.fontMetrics().horizontalAdvance(static_cast<const QLineEdit&>(w).text()) > w.width() - 8;
  default:
    return false;
  }
}

// Pages that have to be scrolled; a grid or a memo may be.
std::string Barras(const TForm& form, Qt::Orientation hacia) {
  std::string paginas;
  for (const QScrollBar* barra : static_cast<VistaQt*>(form.vista)->widget->findChildren<QScrollBar*>())
    if (barra->orientation() == hacia && barra->isVisible() && barra->maximum() > 0)
      if (auto* pagina = qobject_cast<const QScrollArea*>(barra->parentWidget()->parentWidget()))
        paginas += DeQ(pagina->objectName()) + " scrolls by " + std::to_string(barra->maximum()) + "\n";
  return paginas;
}

std::string Defectos(const TForm& form) {
  std::string defectos = Barras(form, Qt::Horizontal);
  for (const TObject* c : form.Controles()) {
    const QWidget* w = De(*c);
    if (!w || c->clase == Clase::Tab) continue;
    if (!w->parentWidget()->rect().contains(w->geometry()))
      defectos += std::string(c->Name) + " sticks out\n";
    if (Cortado(*c, *w)) defectos += std::string(c->Name) + " is cut\n";
    for (const TObject* otro : c->Parent()->Hijos()) {
      if (otro == c) break;
      const QWidget* v = De(*otro);
      if (v && EnRejilla(*c) && EnRejilla(*otro) && v->parentWidget() == w->parentWidget() &&
          !(c->Fila() && c->Fila()->Lugar.modo == Lugar::EsEncima) && v->geometry().intersects(w->geometry()))
        defectos += std::string(c->Name) + " covers " + otro->Name + "\n";
      if (v && c->clase == Clase::Group && otro->clase == Clase::Group && v->x() == w->x() &&
          v->width() != w->width() && UnaColumna(*c) && UnaColumna(*otro))
        defectos += std::string(c->Name) + " doesn't end where " + otro->Name + " does\n";
    }
  }
  return defectos;
}

// In place of the screen: looks at each page of each form that opens, and closes it.
class Examen : public Pantalla {
public:
  Examen() {
    UsarPantalla(this);
    servicios.Respuestas = {Respuesta::No}; // when it asks whether to save
  }
  ~Examen() override { UsarPantalla(nullptr); }
  std::string Faltas;
  std::string Largas; // pages that the small laptop doesn't show whole
  int Paginas = 0;
  ServiciosPrueba servicios;

  void Modal(TForm& form) override {
    // What the desktop leaves of a small laptop's screen; at 150 % that of one with 1920 x 1080.
    const bool ampliada = qApp->devicePixelRatio() > 1;
    for (QSize tamano : {ampliada ? QSize(1280, 640) : QSize(1366, 690), QSize(2560, 1440)}) {
      VentanaQt ventana(form, nullptr);
      ventana.MostrarA(tamano);
      const std::string cerradas = RecorrerPaginas(form, [&](const std::string& pagina) {
        for (int i = 0; i < 3; ++i) QCoreApplication::processEvents(), VistaQt::Vaciar();
        ++Paginas;
        if (tamano.width() < 2000) Largas += Barras(form, Qt::Vertical);
        if (const std::string d = Defectos(form); !d.empty())
          Faltas += pagina + " at " + std::to_string(tamano.width()) + ":\n" + d;
      });
      // A page may refuse to open, but says why.
      if (!cerradas.empty() && servicios.Mensajes.empty()) Faltas += "not shown: " + cerradas + "\n";
    }
    usuario::Cerrar(form);
  }
};

// Finds the pages that leave a large screen half empty, or don't suffice with it.
class Holgura : public Pantalla {
public:
  Holgura() { UsarPantalla(this); }
  ~Holgura() override { UsarPantalla(nullptr); }
  std::string Faltas;
  ServiciosPrueba servicios;

  void Modal(TForm& form) override {
    const QSize pantalla(1920, 1080);
    VentanaQt ventana(form, nullptr);
    ventana.MostrarA(pantalla);
    RecorrerPaginas(form, [&](const std::string& pagina) {
      for (int i = 0; i < 3; ++i) QCoreApplication::processEvents(), VistaQt::Vaciar();
      QRect ocupado;
      for (const TObject* c : form.Controles())
        if (const QWidget* w = De(*c); w && !c->EsContenedor()) {
          ocupado |= QRect(w->mapTo(&ventana, QPoint()), w->size());
          if (auto* tabla = dynamic_cast<const QAbstractScrollArea*>(w);
              tabla && c->clase == Clase::Grid && tabla->horizontalScrollBar()->maximum() > 0)
            Faltas += std::string(c->Name) + " scrolls sideways ";
        }
      if (pagina.ends_with("TSNumerico") || pagina.ends_with("TabSheet8")) return; // five columns, a sentence
      if (ocupado.width() < 0.84 * pantalla.width() || ocupado.height() < 0.84 * pantalla.height())
        Faltas += pagina + " ";
    });
    usuario::Cerrar(form);
  }
};

// They are shown to owners, on a beamer; the title page tells what its choices mean.
TEST(Resultados, LlenanUnaPantallaGrande) {
  Aplicacion();
  Holgura holgura;
  const CasaNueva casa;
  for (const auto& v : muestra::ventanas)
    if (const std::string nombre = v.nombre;
        nombre == "Uform1" || nombre == "Uresultadost" || nombre == "comparacion")
      v.abrir();
  EXPECT_EQ(holgura.Faltas, "");
}

class Disposicion : public testing::TestWithParam<int> {};

TEST_P(Disposicion, TodoCabe) {
  Aplicacion();
  Examen examen;
  const CasaNueva casa;
  muestra::ventanas[GetParam()].abrir();
  EXPECT_EQ(examen.Faltas, "");
  EXPECT_GT(examen.Paginas, 0);
}

// In place of the screen: chooses each kind of construction, whose lists are long and short.
struct Quieto : Pantalla {
  Quieto() { UsarPantalla(this); }
  ~Quieto() override { UsarPantalla(nullptr); }
  std::set<std::pair<int, int>> lugares; // of the first button below the list
  std::set<int> cancelar;                // with a construction to give up, and without

  void Modal(TForm& form) override {
    VentanaQt ventana(form, nullptr);
    ventana.MostrarA({1366, 690});
    auto& v = static_cast<TFMuros&>(form);
    for (int i = 0; i < int(v.CBSubtipo.Items().size()); ++i) {
      usuario::Elegir(v.CBSubtipo, i);
      v.BitBtn2.Visible(i % 2);
      for (int n = 0; n < 3; ++n) QCoreApplication::processEvents(), VistaQt::Vaciar();
      const QPoint lugar = De(v.BitBtnAnadirNuevoCerra)->mapTo(&ventana, QPoint());
      lugares.emplace(lugar.x(), lugar.y());
      cancelar.insert(De(v.BitBtn1)->mapTo(&ventana, QPoint()).x());
    }
    usuario::Cerrar(form);
  }
};

TEST(Construcciones, LosBotonesNoSeMueven) {
  Aplicacion();
  Quieto quieto;
  const CasaNueva casa;
  for (const auto& v : muestra::ventanas)
    if (v.nombre == std::string("Umuros")) v.abrir();
  EXPECT_EQ(quieto.lugares, std::set{*quieto.lugares.begin()});
  EXPECT_EQ(quieto.cancelar.size(), 1u);
}

// In place of the screen: what comes into sight under a click leaves the control where it was pressed.
struct Pulsado : Pantalla {
  Pulsado() { UsarPantalla(this); }
  ~Pulsado() override { UsarPantalla(nullptr); }
  const char* ventana = "";

  void Modal(TForm& form) override {
    VentanaQt vista(form, nullptr);
    const auto quieto = [&](TObject& c, const std::function<void()>& hacer) {
      const auto lugar = [&] {
        for (int n = 0; n < 3; ++n) QCoreApplication::processEvents(), VistaQt::Vaciar();
        return De(c)->mapTo(&vista, QPoint());
      };
      const QPoint antes = lugar();
      hacer();
      EXPECT_EQ(lugar(), antes) << ventana << " " << c.Name;
    };
    auto* muro = dynamic_cast<TFCrearMuro*>(&form);
    if (muro) {
      vista.Mostrar(); // as the program opens it, not at a size that it had from the start
      quieto(muro->SpeedButton9, [&] { EXPECT_TRUE(usuario::Elegir(muro->ComboBoxMaterial, "Metales")); });
      vista.showNormal();
    }
    vista.MostrarA({1366, 690});
    if (muro)
      for (TObject* boton : {&muro->SpeedButton9, &muro->BBEliminarCapa})
        quieto(*boton, [&] { usuario::Pulsar(*boton), usuario::Pulsar(*boton); });
    if (auto* equipos = dynamic_cast<TTEquipos*>(&form))
      quieto(equipos->PEditor, [&] {
        equipos->PCongruente.Caption(
            "La definición de equipos debe ser coherente con el sistema de ventilación definido.");
        equipos->PCongruente.Show();
      });
    usuario::Cerrar(form);
  }
};

TEST(LoQueAparece, NoMueveLoPulsado) {
  Aplicacion();
  Pulsado pulsado;
  ServiciosPrueba servicios;
  const CasaNueva casa;
  for (const auto& v : muestra::ventanas)
    if (const std::string nombre = pulsado.ventana = v.nombre; nombre == "Ucrearmuro" || nombre == "Uequipos")
      v.abrir();
}

// What is described every day is seen whole.
TEST(PaginasDeUnaCasa, SinBarras) {
  Aplicacion();
  for (const auto& v : muestra::ventanas)
    if (const std::string nombre = v.nombre; nombre == "Uedificio" || nombre == "Uequipos") {
      Examen examen;
      const CasaNueva casa;
      v.abrir();
      EXPECT_EQ(examen.Largas, "") << nombre;
    }
}

INSTANTIATE_TEST_SUITE_P(Cada, Disposicion, testing::Range(0, int(std::size(muestra::ventanas))),
                         [](const auto& caso) { return std::string(muestra::ventanas[caso.param].nombre); });

} // namespace
