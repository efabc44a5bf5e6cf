// A container: places what stands in it on the common grid and writes captions, units and titles.
#pragma once
#include "plataforma/qt/reparto.h"
#include "plataforma/qt/vista.h"

class QScrollArea;

class Caja : public QWidget {
public:
  Caja(TObject& contenedor, QWidget* padre, int margen = 0);
  ~Caja() override;

  QSize Natural() const; // least size, title and margin included
  int CreceX() const, CreceY() const;
  void Poblar();    // views of children that have none yet
  void Recolocar(); // soon: gathered like the changes of controls
  static void RecolocarPendientes();

  TObject& contenedor;

protected:
  void paintEvent(QPaintEvent*) override;
  void resizeEvent(QResizeEvent*) override;
  bool eventFilter(QObject* marco, QEvent* suceso) override;
  void mouseReleaseEvent(QMouseEvent*) override;

private:
  void Medir();   // which pieces, how large
  void Colocar(); // where
  void ColocarFlotantes();
  QScrollArea* Marco() const; // that shows it, or null
  QRect Dentro() const;
  int AltoTitulo() const, AltoCabezas() const;
  void AlinearGrupos(); // groups above each other have their fields at one edge

  std::vector<VistaQt*> hijos, flotantes; // in the grid, over it
  std::vector<std::vector<VistaQt*>>
      puestos; // visible ones in the grid, as the pieces; buttons in a row are one
  std::vector<Pieza> piezas;
  Reparto reparto;
  QStringList cabezas;
  int margen, sangria = 0;
  bool apilada = false, medida = false;
};

// Floats over the window rather than within a panel that does.
bool Suelta(const TObject& control);
// Covers its parent while it is visible.
bool EsTapa(const TObject& control);

VistaQt* CrearCaja(TObject& control, QWidget* padre);
// Puts a container's content into a room that scrolls when it is too small.
QWidget* Desplazable(Caja* caja, QWidget* padre);
