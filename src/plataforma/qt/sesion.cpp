#include "plataforma/qt/sesion.h"
#include "plataforma/servicios.h"
#include <QGuiApplication>
#include <QSessionManager>
#include <utility>
#ifdef Q_OS_WIN
#include <windows.h>
#else
#include <csignal>
#include <cstdlib>
#include <fcntl.h>
#include <QSocketNotifier>
#include <unistd.h>
#endif

#ifdef Q_OS_WIN
Sesion::Sesion() { qApp->installNativeEventFilter(this); }
Sesion::~Sesion() = default;
void Sesion::Preparar(std::function<bool(bool)> puede) { Puede = std::move(puede); }

// Qt's own answer stays "no" for ever after a first one. Windows asks each window, and each has to agree; who
// has agreed hears how it ended.
bool Sesion::nativeEventFilter(const QByteArray&, void* mensaje, qintptr* respuesta) {
  const MSG& m = *static_cast<MSG*>(mensaje);
  if (m.message == WM_ENDSESSION) {
    if (m.wParam) Acabar();
    acordado = false;
  } else if (m.message != WM_QUERYENDSESSION) {
    return false;
  } else if (preguntando) {
    *respuesta = preguntada != m.hwnd; // the same window: tried once more, the question still open
  } else {
    preguntada = m.hwnd;
    const bool espera = !(m.lParam & ENDSESSION_CRITICAL);
    *respuesta = acordado || Preguntar([&] { return espera; });
  }
  return true;
}
#else
namespace {
Sesion* enMarcha = nullptr;
int aviso[2]; // a pipe: a signal may do hardly anything by itself
} // namespace

Sesion::Sesion() {
  enMarcha = this;
  QObject::connect(
      qApp, &QGuiApplication::commitDataRequest, qApp,
      [this](QSessionManager& escritorio) {
        // Which waits while another program asks.
        if (preguntando || !Preguntar([&] { return escritorio.allowsInteraction(); })) escritorio.cancel();
      },
      Qt::DirectConnection);
  // Some desktops only stop what still runs.
  if (pipe2(aviso, O_CLOEXEC) != 0) return;
  QObject::connect(new QSocketNotifier(aviso[0], QSocketNotifier::Read, qApp), &QSocketNotifier::activated,
                   qApp, [this] { Acabar(); });
  for (const int senal : {SIGTERM, SIGHUP, SIGINT})
    std::signal(senal, [](int) { [[maybe_unused]] const auto escrito = write(aviso[1], "", 1); });
}

Sesion::~Sesion() { enMarcha = nullptr; }

// Where the desktop itself is gone, Qt leaves by exit.
void Sesion::Preparar(std::function<bool(bool)> puede) {
  Puede = std::move(puede);
  std::atexit([] {
    if (enMarcha) enMarcha->Despedir();
  });
}

bool Sesion::nativeEventFilter(const QByteArray&, void*, qintptr*) { return false; }
#endif

bool Sesion::Preguntar(const std::function<bool()>& sePuede) {
  const bool abierta = std::exchange(preguntando, true);
  acordado = false;
  try {
    acordado = Puede(false) && (!sePuede() || Puede(true));
  } catch (const std::exception& e) {
    servicios().Error(e.what());
  }
  preguntando = abierta;
  return acordado;
}

void Sesion::Despedir() {
  if (!acordado) Preguntar([] { return false; });
}

void Sesion::Acabar() {
  Despedir();
  servicios().Terminar(0);
}
