#include "plataforma/qt/sesion.h"
#include "plataforma/servicios.h"
#include <QGuiApplication>
#include <QSessionManager>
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
    if (m.wParam) servicios().Terminar(0);
    acordado = false;
  } else if (m.message != WM_QUERYENDSESSION) {
    return false;
  } else if (preguntando) {
    *respuesta = preguntada != m.hwnd; // the same window: tried once more, the question still open
  } else {
    preguntada = m.hwnd;
    *respuesta = acordado || Preguntar();
  }
  return true;
}
#else
Sesion::Sesion() {
  QObject::connect(
      qApp, &QGuiApplication::commitDataRequest, qApp,
      [this](QSessionManager& escritorio) {
        // Which waits while another program asks.
        if (preguntando || (escritorio.allowsInteraction() && !Preguntar())) escritorio.cancel();
      },
      Qt::DirectConnection);
}

bool Sesion::nativeEventFilter(const QByteArray&, void*, qintptr*) { return false; }
#endif

bool Sesion::Preguntar() {
  preguntando = true;
  acordado = false;
  try {
    acordado = Puede();
  } catch (const std::exception& e) {
    servicios().Error(e.what());
  }
  preguntando = false;
  return acordado;
}
