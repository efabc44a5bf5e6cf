// One control on the screen: copies the control's state to its widget and forwards what the user does.
#pragma once
#include "plataforma/controles/usuario.h"
#include "plataforma/qt/texto_qt.h"
#include <optional>
#include <QPointer>
#include <QWidget>

class Caja;

constexpr unsigned Bit(Cambio c) { return 1u << static_cast<int>(c); }

class VistaQt : public QObject, public Vista {
public:
  VistaQt(TObject& control, QWidget* widget);
  ~VistaQt() override;

  // Changes are gathered and reach the widget when the handler that made them is through.
  void Actualizar(TObject&, Cambio que) override;
  void RepintarYa(TObject&) override;
  void Terminar() override;
  void CopiarTodo(); // soon: its scale is another
  static void Vaciar();
  static const VistaQt* De(const QWidget* parte); // whose it is; null: nobody's

  QSize Natural() const;  // wished size of the body, caption and unit aside
  int Minimo() const;     // least width
  bool Numerico() const;  // a figure or a date
  bool DeUnaVez() const;  // these and codes, which are typed as a whole
  double Aumento() const; // scale of the page on which it stands

  TObject& control;
  const QPointer<QWidget> widget;
  Caja* caja = nullptr; // where it stands

  enum class Rotulo { Ninguno, Izquierda, Encima } rotulo = Rotulo::Ninguno;
  bool campo = true, llena = false;
  bool seAjusta = false;        // its size follows what it holds, though it has a caption
  bool dibujo = false;          // label, picture or shape: can be clicked all the same
  int creceX = 0, creceY = 0;   // its share of the room that is left: lists 1, fields and tables 2, charts 4
  std::function<QSize()> medir; // unset: the widget's own hint
  std::function<int()> minimo;  // width that does when room is short; unset: as wide as wished
  std::function<void(unsigned cambios)> copiar; // what the common part below doesn't cover

  std::function<QRect(int col, int fila)> celda; // of a grid: where a cell stands in the widget

  void Escuchar(QWidget* parte); // its focus is the control's
  void Marcar();                 // its text: what is typed replaces it
  bool seguia = false;           // somebody was in the middle of its text when it was left

protected:
  bool eventFilter(QObject* objeto, QEvent* suceso) override;

private:
  void Copiar(unsigned cambios);
  bool PrimerClic(QWidget* parte, QMouseEvent& suceso);
  unsigned pendientes = 0;
  std::optional<QPoint> agarre; // where the first click was pressed; until then, that it may come
};

// The small button that opens the database of a row; this key does it from any field of the row.
constexpr Qt::Key teclaConsulta = Qt::Key_F4;
constexpr Qt::Key teclaAyuda = Qt::Key_F1; // opens the help beside a field

// The view of a control, by its kind. Children of containers come with them, those of a sheet when it is
// shown.
VistaQt* CrearVista(TObject& control, QWidget* padre);
VistaQt* CrearCampo(TObject& control, QWidget* padre);
VistaQt* CrearOpcion(TObject& control, QWidget* padre);
VistaQt* CrearLista(TObject& control, QWidget* padre);
VistaQt* CrearPaginas(TPages& control, QWidget* padre);
VistaQt* CrearGrafica(TChart& control, QWidget* padre);
VistaQt* CrearSencillo(TObject& control, QWidget* padre);

// Colours of fields and texts: the named ones in the tone of the program.
QColor FondoDe(TColor c);
