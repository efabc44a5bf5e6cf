#include "plataforma/qt/aplicacion.h"
#include "plataforma/qt/apariencia.h"
#include "plataforma/qt/iconos.h"
#include "plataforma/qt/servicios_qt.h"
#include "plataforma/qt/sesion.h"
#include "plataforma/qt/texto_qt.h"
#include "plataforma/qt/ventana.h"
#include <QApplication>
#include <QKeyEvent>
#include <QLocale>
#include <QTranslator>

namespace {

// Handlers are guarded where they start; this catches what goes wrong while painting or copying.
class Aplicacion : public QApplication {
public:
  using QApplication::QApplication;
  Sesion sesion;

  bool notify(QObject* a, QEvent* suceso) override {
    try {
      const bool pulsa = suceso->type() == QEvent::KeyPress, suelta = suceso->type() == QEvent::KeyRelease;
      if ((pulsa || suelta) && static_cast<QKeyEvent*>(suceso)->key() == Qt::Key_Alt) MostrarTeclas(pulsa);
      if (suceso->type() == QEvent::ApplicationDeactivate) MostrarTeclas(false);
      if (suceso->type() == QEvent::Quit) servicios().Terminar(0);
      if (suceso->type() == QEvent::MouseButtonPress && activeWindow())
        activeWindow()->setAttribute(Qt::WA_KeyboardFocusChange, false); // Qt never takes it back
      return QApplication::notify(a, suceso);
    } catch (const std::exception& e) {
      servicios().Error(e.what());
      return true;
    }
  }

private:
  // While Alt is held, the letters that go with it are underlined.
  void MostrarTeclas(bool si) {
    if (property("alt").toBool() == si) return;
    setProperty("alt", si);
    if (activeWindow()) activeWindow()->update();
  }
};

} // namespace

struct AplicacionQt::Partes {
  Partes(int& n, char** argumentos) : aplicacion(n, argumentos) {
#ifdef Q_OS_WIN // which knows no general names; the first is as wide as the letters on Debian
    QFont::insertSubstitutions("sans-serif", {"Verdana", "DejaVu Sans", "Arial"});
#endif
    PonerApariencia(aplicacion);
    aplicacion.setWindowIcon(IconoPrograma());
    aplicacion.setQuitOnLastWindowClosed(false); // the main form's own loop decides
    aplicacion.setKeyboardInputInterval(800);    // ms between the letters by which a list is searched
    // Months, days and figures of calendars and dialogs, whatever the machine speaks.
    QLocale::setDefault(QLocale(QLocale::Spanish, QLocale::Spain));
    if (traductor.load(":/qtbase_es.qm")) aplicacion.installTranslator(&traductor);
  }
  Aplicacion aplicacion;
  QTranslator traductor;
  ServiciosQt escritorio;
  UsarServicios enUso{escritorio};
  PantallaQt pantalla;
};

AplicacionQt::AplicacionQt(int& n, char** argumentos) : partes(std::make_unique<Partes>(n, argumentos)) {}
AplicacionQt::~AplicacionQt() = default;

std::vector<std::string> AplicacionQt::Argumentos() const {
  std::vector<std::string> todos;
  for (const QString& a : QCoreApplication::arguments().mid(1)) todos.push_back(DeQ(a));
  return todos;
}

void AplicacionQt::AlAcabarSesion(std::function<bool()> puede) {
  partes->aplicacion.sesion.Puede = std::move(puede);
}
