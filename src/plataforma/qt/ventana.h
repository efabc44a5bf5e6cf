// Forms on the screen: one window each, shown until its form closes.
#pragma once
#include "plataforma/controles/formulario.h"
#include <QEventLoop>
#include <QWidget>

class Caja;

class VentanaQt : public QWidget {
public:
  VentanaQt(TForm& form, QWidget* sobre);
  void Mostrar();
  // Shown without a loop: pictures and tests.
  void MostrarA(QSize tamano);
  QEventLoop Bucle;

protected:
  void closeEvent(QCloseEvent* suceso) override;
  void resizeEvent(QResizeEvent*) override;
  void keyPressEvent(QKeyEvent* suceso) override;
  bool focusNextPrevChild(bool siguiente) override;

private:
  void PonerFoco();
  TForm& form;
  Caja* caja;
  QWidget* marco;
};

class PantallaQt : public Pantalla {
public:
  PantallaQt() { UsarPantalla(this); }
  ~PantallaQt() override { UsarPantalla(nullptr); }
  void Modal(TForm& form) override;
};
