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
    if (m.wParam) Acabar();
    acordado = false;
  } else if (m.message != WM_QUERYENDSESSION) {
    return false;
  } else if (!acordado && !preguntada) {
    preguntada = m.hwnd;
    acordado = Preguntar(!(m.lParam & ENDSESSION_CRITICAL)); // which waits for nobody
    preguntada = nullptr;
    *respuesta = acordado;
  } else {
    *respuesta =
        acordado || preguntada != m.hwnd; // the same window: tried once more, the question still open
  }
  return true;
}
#else
Sesion::Sesion() {
  QObject::connect(
      qApp, &QGuiApplication::commitDataRequest, qApp,
      [this](QSessionManager& escritorio) {
        if (!Preguntar(escritorio.allowsInteraction())) escritorio.cancel();
      },
      Qt::DirectConnection);
}

bool Sesion::nativeEventFilter(const QByteArray&, void*, qintptr*) { return false; }
#endif

bool Sesion::Preguntar(bool aAlguien) {
  try {
    return Puede(aAlguien);
  } catch (const std::exception& e) {
    servicios().Error(e.what());
    return false;
  }
}

void Sesion::Acabar() {
  Preguntar(false);
  servicios().Terminar(0);
}
