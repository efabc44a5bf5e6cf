// A container: places what stands in it on the common grid and writes captions, units and titles.
#pragma once
#include "plataforma/controles/tabla.h"
#include "plataforma/qt/apariencia.h"
#include "plataforma/qt/reparto.h"
#include "plataforma/qt/vista.h"

class QScrollArea;

class Caja : public QWidget {
public:
  Caja(TObject& contenedor, QWidget* padre, int margen = 0);
  ~Caja() override;

  QSize Natural() const; // wished size, title and margin included
  int Minimo() const;    // least width: longer texts end in "…" then
  int CreceX() const, CreceY() const;
  void Poblar();                  // views of children that have none yet
  void Encadenar(QWidget* antes); // the tab key goes through them as they stand, behind that one
  void Recolocar();               // soon: gathered like the changes of controls
  static void RecolocarPendientes();
  bool Ampliable() const { return ampliable; }
  double Aumento() const { return aumento; }
  static void Ampliar(const QWidget& ventana); // has another size
  static double AumentoDe(const QWidget& ventana, const TForm& form);
  double AumentoEn(const QWidget& ventana) const; // as far as this one follows it

  TObject& contenedor;

protected:
  bool event(QEvent* suceso) override;
  void paintEvent(QPaintEvent*) override;
  void resizeEvent(QResizeEvent*) override;
  bool eventFilter(QObject* marco, QEvent* suceso) override;
  void mouseReleaseEvent(QMouseEvent*) override;

private:
  void Acoger(VistaQt* v); // that stood in another box
  void Medir();            // which pieces, how large
  void Colocar();          // where
  void ColocarFlotantes();
  Pieza Medida(VistaQt& v, const Puesto& celda) const;
  void OlvidarOcultas();      // columns and last rows of a table of which nothing is seen
  void AlinearGrupos();       // groups above each other have their fields at one edge
  void AlinearTablas();       // tables side by side have their rows at one height
  QScrollArea* Marco() const; // that shows it, or null
  bool EsTabla() const { return !cabezas.isEmpty(); }
  QRect Dentro() const;
  int AltoTitulo() const, AltoCabezas() const;
  std::vector<int> AltosFilas() const; // of a table

  void PintarTitulo(QPainter& p);
  void PintarCabezas(QPainter& p);
  void PintarRotulo(QPainter& p, const VistaQt& v, int hueco);
  void Escribir(QPainter& p, QRect donde, int como, const QString& texto); // shortened where it must be

  std::vector<VistaQt*> hijos, flotantes; // in the grid, over it
  // Those in the grid, as the pieces; buttons in a row are one. The hidden ones of a table keep their cell.
  std::vector<std::vector<VistaQt*>> puestos;
  std::vector<Pieza> piezas;
  Reparto reparto;
  QStringList cabezas;
  std::vector<std::pair<QRect, QString>> recortados; // texts shown short, to be read whole under the mouse
  struct Alturas {                                   // above the rows, and of each
    int titulo = 0, cabezas = 0;
    std::vector<int> filas;
    bool operator==(const Alturas&) const = default;
  } propias, comunes;   // its own, and with the tables at its side
  const bool ampliable; // a page that grows with the window, or in one
  double aumento = 1;
  int margen;
  int borde = 0, sangria = 0; // of its fields: by its own captions, and as the groups around want it
  Filas modo = Filas::Juntas;
  bool medida = false;
};

// Floats over the window rather than within a panel that does.
bool Suelta(const TObject& control);
// Covers its parent while it is visible.
bool EsTapa(const TObject& control);

// What stands beside a control: its caption without blanks at the end, and its unit.
QString RotuloDe(const VistaQt& v);
QString UnidadDe(const VistaQt& v);
QSize Mide(const QString& texto, const QFont& letra = Letra());
constexpr int sobreRotulo = 4; // between the lines of a caption above its body and that body

VistaQt* CrearCaja(TObject& control, QWidget* padre);
// Puts a container's content into a room that scrolls when it is too small.
QWidget* Desplazable(Caja* caja, QWidget* padre);
