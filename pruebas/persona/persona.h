#pragma once
// A person at the screen: key presses and clicks on the real widgets of the window in front.
#include "comun/carpeta_prueba.h"
#include "plataforma/controles/controles.h"
#include "plataforma/qt/aplicacion.h"
#include "plataforma/qt/ventana.h"
#include "plataforma/qt/vista.h"
#include <deque>
#include <gtest/gtest.h>
#include <QAbstractButton>
#include <QAbstractItemView>
#include <QApplication>
#include <QElapsedTimer>
#include <QTabBar>
#include <QTest>
#include <QTimer>

namespace persona {

// The program before the person, in a folder of the test's own.
struct Programa : CarpetaPrueba {
  int n = (qputenv("QT_QPA_PLATFORM", "offscreen"), 1);
  char nombre[6] = "dasno", *argumentos[2] = {nombre, nullptr};
  AplicacionQt aplicacion{n, argumentos};
};

inline QWidget* De(TObject& c) { return static_cast<VistaQt*>(c.vista)->widget; }

inline int clics = 0; // of the test so far
inline void Pinchar(QWidget* donde, QPoint punto = {}) {
  ++clics;
  if (punto.isNull()) punto = donde->rect().center();
  EXPECT_TRUE(donde->visibleRegion().contains(punto)) << "covered: " << donde->objectName().toStdString();
  QTest::mouseClick(donde, Qt::LeftButton, {}, punto);
}

inline void Clic(TObject& c) {
  ASSERT_TRUE(c.vista && De(c)->isVisible()) << c.Name;
  Pinchar(De(c), QPoint(8, De(c)->height() / 2));
  VistaQt::Vaciar();
}

inline void ClicEnCelda(TGrid& tabla, int col, int fila) {
  auto* vista = qobject_cast<QAbstractItemView*>(De(tabla));
  if (!vista) vista = De(tabla)->findChild<QAbstractItemView*>();
  ASSERT_TRUE(vista);
  const QRect celda =
      vista->visualRect(vista->model()->index(fila - tabla.FixedRows(), col)); // no head there
  Pinchar(vista->viewport(), celda.center());
  VistaQt::Vaciar();
}

inline void Opcion(TRadios& grupo, int cual) {
  const auto botones = De(grupo)->findChildren<QAbstractButton*>();
  ASSERT_LT(cual, botones.size()) << grupo.Name;
  Pinchar(botones[cual]);
}

inline void Pestana(TTab& hoja) {
  auto* barra = De(*hoja.PageControl())->findChild<QTabBar*>();
  for (int i = 0; i < barra->count(); ++i)
    if (barra->isTabVisible(i) && barra->tabText(i).remove('&').toStdString() == hoja.Caption())
      return Pinchar(barra, barra->tabRect(i).center());
  ADD_FAILURE() << "no tab " << hoja.Caption();
}

// Who gets the next key. The tests' desktop leaves it to a list that has closed; a real one never did.
inline QWidget* ConTeclado() {
  const VentanaQt* v = VentanaQt::EnUso();
  if (v && !QApplication::activePopupWidget() && QApplication::activeModalWidget() == v->window())
    v->window()->activateWindow();
  return QApplication::focusWidget();
}

inline void Tecla(Qt::Key tecla, Qt::KeyboardModifiers con = {}) {
  QWidget* w = ConTeclado();
  QTest::keyClick(w ? w : QApplication::activeWindow(), tecla, con);
}

// With the tab key, which must not take a tour for it.
inline void IrA(TObject& c, int pasos = 12) {
  std::string camino;
  for (int i = 0; i < pasos && !c.Focused(); ++i) {
    Tecla(Qt::Key_Tab);
    const TObject* activo = c.Form()->ActiveControl();
    camino += std::string(activo ? activo->Name : "-") + " ";
  }
  ASSERT_TRUE(c.Focused()) << c.Name << " not behind " << camino;
}

inline void Teclear(const char* texto) {
  for (const QChar letra : QString(texto)) QTest::keyClicks(ConTeclado(), letra);
}

// Replaces what stands there; lists find their item by its first letters.
inline void Escribir(TObject& c, const char* texto, int pasos = 12) {
  if (c.Focused())
    Tecla(Qt::Key_A, Qt::ControlModifier);
  else
    IrA(c, pasos);
  Teclear(texto);
}

// What is done in each window, one after the other. The last thing done in one leads to the next, and returns
// only when that has closed.
class Guion {
public:
  void En(std::function<TForm*()> ventana, std::function<void()> hacer) {
    pasos.push_back({std::move(ventana), std::move(hacer)});
  }
  // Shows the main window until it closes. `salir` closes it when a window doesn't come.
  void Representar(TForm& principal, std::function<void()> salir) {
    alFaltar = std::move(salir);
    espera.start();
    QTimer::singleShot(0, &vida, [&] { Seguir(); });
    principal.ShowModal();
    EXPECT_TRUE(pasos.empty()) << pasos.size() << " windows were not reached";
  }

private:
  struct Paso {
    std::function<TForm*()> ventana;
    std::function<void()> hacer;
  };
  void Seguir() {
    if (pasos.empty()) return;
    const TForm* ventana = pasos.front().ventana();
    const VentanaQt* enUso = VentanaQt::EnUso();
    const bool abierta = ventana && TForm::Activa() == ventana && enUso && enUso->Bucle.isRunning();
    // A desktop gives it the keys a moment after it has opened; what is typed before goes nowhere.
    if (abierta && QApplication::activeWindow() != enUso->window()) enUso->window()->activateWindow();
    if (!abierta || QApplication::activeWindow() != enUso->window()) {
      if (espera.elapsed() > 60000) return alFaltar();
      QTimer::singleShot(5, &vida, [&] { Seguir(); });
      return;
    }
    if (ventana->Maximizada) enUso->window()->resize(1366, 720); // what a laptop leaves
    const Paso paso = std::move(pasos.front());
    pasos.pop_front();
    espera.start();
    QTimer::singleShot(0, &vida, [&] { Seguir(); }); // also within the window that this opens
    paso.hacer();
  }
  std::deque<Paso> pasos;
  std::function<void()> alFaltar;
  QElapsedTimer espera;
  QObject vida; // no turn comes after it
};

} // namespace persona
