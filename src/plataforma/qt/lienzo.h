// Paints a whole chart: titles and legend around a plot or a pie; on the screen, as a picture and on
// paper.
#pragma once
#include "plataforma/graficas/grafica.h"
#include <functional>
#include <QImage>
#include <QWidget>

class QCustomPlot;
class QCPPainter;
class QPrinter;

class LienzoGrafica : public QWidget {
public:
  // The chart must outlive the canvas; call Refrescar after changing it.
  explicit LienzoGrafica(Grafica& grafica, QWidget* padre = nullptr);
  void Refrescar(double aumento = 1);                // of letters and lines
  void Esquina(QWidget* boton, int x, QSize tamano); // stays in the lower left corner
  std::function<void(PuntoEjes)> alMover;

  static QImage Imagen(const Grafica& grafica, QSize tamano, double escala = 2);
  static void Imprimir(const Grafica& grafica, QPrinter& impresora);

protected:
  void paintEvent(QPaintEvent*) override;
  void resizeEvent(QResizeEvent*) override;
  void mousePressEvent(QMouseEvent* suceso) override;
  void mouseMoveEvent(QMouseEvent* suceso) override;
  bool eventFilter(QObject* objeto, QEvent* suceso) override;

private:
  void Colocar();
  void ColocarEsquina();
  Grafica& grafica; // read only, but for the angle of a surface
  double aumento = 1;
  QPoint agarre;
  QCustomPlot* trazado;
  std::vector<std::pair<QWidget*, QRect>> esquina;
  bool pendiente = true; // traced when it is next painted: a hidden chart costs nothing
};
