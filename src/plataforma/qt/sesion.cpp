#include "plataforma/qt/sesion.h"
#include "plataforma/servicios.h"
#include <QGuiApplication>
#include <QSessionManager>
#include <utility>
#ifdef Q_OS_WIN
#include <windows.h>
#endif

#ifdef Q_OS_WIN
Sesion::Sesion() { qApp->installNativeEventFilter(this); }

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
    *respuesta = acordado || Preguntar(!(m.lParam & ENDSESSION_CRITICAL)); // which waits for nobody
  }
  return true;
}
#else
Sesion::Sesion() {
  QObject::connect(
      qApp, &QGuiApplication::commitDataRequest, qApp,
      [this](QSessionManager& escritorio) {
        if (preguntando || !Preguntar(escritorio.allowsInteraction())) escritorio.cancel();
      },
      Qt::DirectConnection);
}

bool Sesion::nativeEventFilter(const QByteArray&, void*, qintptr*) { return false; }
#endif

bool Sesion::Preguntar(bool aAlguien) {
  const bool abierta = std::exchange(preguntando, true);
  acordado = false;
  try {
    acordado = Puede(aAlguien);
  } catch (const std::exception& e) {
    servicios().Error(e.what());
  }
  preguntando = abierta;
  return acordado;
}

void Sesion::Acabar() {
  if (!acordado) Preguntar(false);
  servicios().Terminar(0);
}
