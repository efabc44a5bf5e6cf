// One Qt application for all tests of this program.
#include "plataforma/qt/apariencia.h"
#include <QApplication>

QApplication& Aplicacion() {
  static int n = 1;
  static char nombre[] = "pruebas_qt", *argumentos[] = {nombre, nullptr};
  static QApplication* aplicacion = [] {
    qputenv("QT_QPA_PLATFORM", "offscreen");
    auto* nueva = new QApplication(n, argumentos);
    PonerApariencia(*nueva);
    return nueva;
  }();
  return *aplicacion;
}
