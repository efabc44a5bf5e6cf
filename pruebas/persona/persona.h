#pragma once
// A person at the screen: key presses and clicks on the real widgets of the window in front.
#include "plataforma/controles/controles.h"
#include "plataforma/qt/ventana.h"
#include "plataforma/qt/vista.h"
#include <deque>
#include <gtest/gtest.h>
#include <QAbstractButton>
#include <QApplication>
#include <QElapsedTimer>
#include <QTabBar>
#include <QTest>
#include <QTimer>

namespace persona {

inline QWidget* De(TObject& c) { return static_cast<VistaQt*>(c.vista)->widget; }

inline void Clic(TObject& c) {
  ASSERT_TRUE(c.vista && De(c)->isVisible()) << c.Name;
  QTest::mouseClick(De(c), Qt::LeftButton, {}, QPoint(8, De(c)->height() / 2));
  VistaQt::Vaciar();
}

inline void Opcion(TRadios& grupo, int cual) {
  const auto botones = De(grupo)->findChildren<QAbstractButton*>();
  ASSERT_LT(cual, botones.size()) << grupo.Name;
  QTest::mouseClick(botones[cual], Qt::LeftButton);
}

inline void Pestana(TTab& hoja) {
  auto* barra = De(*hoja.PageControl())->findChild<QTabBar*>();
  for (int i = 0; i < barra->count(); ++i)
    if (barra->isTabVisible(i) && barra->tabText(i).remove('&').toStdString() == hoja.Caption())
      return QTest::mouseClick(barra, Qt::LeftButton, {}, barra->tabRect(i).center());
  ADD_FAILURE() << "no tab " << hoja.Caption();
}

inline void Tecla(Qt::Key tecla, Qt::KeyboardModifiers con = {}) {
  QWidget* w = QApplication::focusWidget();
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

// Replaces what stands there; lists find their item by its first letters.
inline void Escribir(TObject& c, const char* texto, int pasos = 12) {
  if (c.Focused())
    Tecla(Qt::Key_A, Qt::ControlModifier);
  else
    IrA(c, pasos);
  QTest::keyClicks(QApplication::focusWidget(), texto);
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
    if (!ventana || TForm::Activa() != ventana || !enUso || !enUso->Bucle.isRunning()) {
      if (espera.elapsed() > 60000) return alFaltar();
      QTimer::singleShot(5, &vida, [&] { Seguir(); });
      return;
    }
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
