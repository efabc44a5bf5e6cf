// Forms on the screen: each in a window of its own, or in the place of the form before it, until it closes.
#pragma once
#include "plataforma/controles/formulario.h"
#include <QEventLoop>
#include <QPointer>
#include <QWidget>

class Caja;

class VentanaQt : public QWidget {
public:
  // A form with OcupaVentana becomes a page of `debajo`, if there is one: title, size and close box of that
  // window are then its own.
  VentanaQt(TForm& form, VentanaQt* debajo);
  void Mostrar();
  void Retirar();
  // Shown without a loop: pictures and tests.
  void MostrarA(QSize tamano);
  QEventLoop Bucle;

  static VentanaQt* EnUso(); // the one that takes input, or null
  // When a page closes, its picture stays until the next one has opened, a question comes, or the form
  // beneath is through with the command that had opened it. This shows what is there now.
  static void Descubrir();

protected:
  void closeEvent(QCloseEvent* suceso) override;
  void resizeEvent(QResizeEvent*) override;
  void keyPressEvent(QKeyEvent* suceso) override;
  bool focusNextPrevChild(bool siguiente) override;

private:
  void PonerFoco();
  void EmpezarFoco();
  void PonerTitulo();
  TForm& form;
  VentanaQt* const debajo;     // whose place it takes, or null
  VentanaQt* encima = nullptr; // the page in its place
  bool cubierta = false;       // by the picture of a page that has closed
  Caja* caja;
  QWidget* marco;
};

class PantallaQt : public QObject, public Pantalla {
public:
  PantallaQt();
  ~PantallaQt() override { UsarPantalla(nullptr); }
  void Modal(TForm& form) override;

protected:
  // The second click of a double click is for what had the first, not for what has appeared in its place, and
  // a key held down is one command.
  bool eventFilter(QObject* ventana, QEvent* suceso) override;

private:
  QPointer<QWidget> pulsado, antes;
  bool ajeno = false;              // until the button is released
  std::pair<int, quint64> soltada; // the last key, and when
};
