// A hand that knows nothing of the program types and clicks at random: no command fails, the program still
// closes, and the project that is left opens again.
#include "comun/ventana_principal.h"
#include "Edificio/GestorEdifActivo.h"
#include "persona.h"
#include "proyecto/abrir.h"
#include "proyecto/guardar.h"
#include <QAbstractItemView>
#include <QToolButton>
#include <random>

namespace {
using namespace persona;

// Makes one random gesture per turn of the event loop and, when they run out, closes what is open.
// The generator is seeded, so a given seed draws the same numbers in each run, and `diario` tells
// what came just before a failure.
class Mano {
public:
  Mano(unsigned semilla, int gestos) : azar(semilla), quedan(gestos) {}
  std::string diario; // the last gestures, to find out

  void Actuar() {
    VentanaQt* ventana = VentanaQt::EnUso();
    if (!ventana) return;
    // Set before the gesture, because a gesture may open a modal window and not return until that
    // closes: the next turn then runs inside its loop. With no window in use the chain ends above.
    // `vida` is the context of the timer, so none fires once the Mano is gone.
    QTimer::singleShot(0, &vida, [this] { Actuar(); }); // also within what this one opens
    // A window whose loop isn't running yet gets no gesture, and the turn isn't counted.
    if (!ventana->Bucle.isRunning()) return;
    if (quedan-- > 0) return Gesto(*ventana);
    // With no gestures left, each turn closes the open list and the window in use, until none is
    // left.
    if (QWidget* lista = QApplication::activePopupWidget()) lista->close();
    ventana->window()->close();
  }

private:
  // Each entry is as likely as another, so a repeated one weighs more: Tab has 3 of the 14 in
  // TECLAS.
  template <class T, std::size_t N> const T& UnoDe(const T (&todos)[N]) { return todos[azar() % N]; }
  void Anotar(const std::string& que) {
    diario += que + "\n";
    // Drops the oldest line when the text passes 600 characters.
    if (diario.size() > 600) diario.erase(0, diario.find('\n') + 1);
  }

  void Gesto(VentanaQt& ventana) {
    static constexpr Qt::Key TECLAS[] = {Qt::Key_Tab,    Qt::Key_Tab,   Qt::Key_Tab,   Qt::Key_Backtab,
                                         Qt::Key_Down,   Qt::Key_Down,  Qt::Key_Up,    Qt::Key_Left,
                                         Qt::Key_Right,  Qt::Key_Space, Qt::Key_Enter, Qt::Key_Escape,
                                         Qt::Key_Delete, Qt::Key_F4};
    static constexpr const char* TEXTOS[] = {"1", "25", "0", "-3", "2,5", "abc", ".", "1e9", "7", "100"};
    if (QWidget* lista = QApplication::activePopupWidget()) {
      auto* filas = lista->findChild<QAbstractItemView*>();
      constexpr Qt::Key teclas[] = {Qt::Key_Down, Qt::Key_Return, Qt::Key_Escape};
      QTest::keyClick(filas ? filas : lista, UnoDe(teclas));
      return;
    }
    QWidget* foco = QApplication::focusWidget();
    // With a focus, 0 to 3 press a key, 4 and 5 type a text, and 6 to 9 click; without one it
    // clicks whatever the number.
    const unsigned dado = azar() % 10;
    if (foco && dado < 4) {
      const Qt::Key tecla = UnoDe(TECLAS);
      Anotar("key " + std::to_string(tecla));
      QTest::keyClick(foco, tecla);
    } else if (foco && dado < 6) {
      const char* texto = UnoDe(TEXTOS);
      Anotar(texto);
      QTest::keyClicks(foco, texto);
    } else
      Pulsar(ventana);
  }

  void Pulsar(VentanaQt& ventana) {
    QWidgetList alcance;
    // Candidates are what a user could click now. Tool buttons are let in by type, as they may
    // take no focus and would be left out.
    for (QWidget* w : ventana.findChildren<QWidget*>())
      if (w->isVisible() && w->isEnabled() && !w->visibleRegion().isEmpty() &&
          (w->focusPolicy() != Qt::NoFocus || qobject_cast<QToolButton*>(w)))
        alcance << w;
    if (alcance.isEmpty()) return;
    QWidget* w = alcance[azar() % unsigned(alcance.size())];
    // The point lies in the part that shows, not under a scrolled edge. Empty regions were left
    // out above, so neither remainder divides by zero.
    const QRect r = w->visibleRegion().boundingRect();
    const QPoint donde(r.x() + int(azar() % unsigned(r.width())), r.y() + int(azar() % unsigned(r.height())));
    const TObject* activo = TForm::Activa()->ActiveControl();
    Anotar(std::string("click ") + w->metaObject()->className() + " from " + (activo ? activo->Name : "-"));
    QTest::mouseClick(w, Qt::LeftButton, {}, donde);
  }

  std::mt19937 azar;
  int quedan;
  QObject vida;
};

class Azar : public testing::TestWithParam<const char*> {};

TEST_P(Azar, NadaFalla) {
  Programa programa;
  ServiciosPrueba servicios;
  const std::string fichero = programa.ruta + "/proyectos/azar.xml";
  // The seed is the length of the sample's name, so each sample gets its own sequence: 10, 16 and
  // 7.
  Mano mano(unsigned(std::string(GetParam()).size()), 1500);
  servicios.AlMensaje = [&](const ServiciosPrueba::Dicho& m) {
    EXPECT_NE(m.titulo, "Error") << m.texto << "\n" << mano.diario;
    if (m.botones == Botones::NoAceptarCancelar) servicios.Respuestas = {Respuesta::No};
  };
  {
    const auto ventana = CrearVentana(Form1);
    // Queued now, it runs once ShowModal has its loop going. ShowModal returns when the hand has
    // closed the window, and the project is written while Form1 still exists.
    QTimer::singleShot(0, [&] {
      ASSERT_TRUE(QTest::qWaitForWindowActive(De(*Form1)->window()));
      Tecla(Qt::Key_Return);
      servicios.Ficheros = {programa.Copia(GetParam())};
      Tecla(Qt::Key_O, Qt::ControlModifier);
      mano.Actuar();
    });
    ventana->ShowModal();
    EXPECT_TRUE(EscribirDocumentoXML(fichero, Form1->Proyecto));
  }
  // A fresh manager, so that what is opened comes from the file and not from the window's memory.
  GestorEdifActivo gestor;
  entorno.GestorEdificios = &gestor;
  DatosProyecto proyecto;
  EXPECT_TRUE(AbrirFichero(fichero, Apertura::Nuevo, proyecto)) << mano.diario;
  entorno = {};
}

INSTANTIATE_TEST_SUITE_P(, Azar, testing::Values("casa-nueva", "bloque-existente", "oficina"));

} // namespace
