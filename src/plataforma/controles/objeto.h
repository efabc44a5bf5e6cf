#pragma once
// What every control has in common, and how it tells its view that something changed.
#include "plataforma/color.h"
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

class TForm;
class TObject;
class TGrid;
struct FilaControl;

enum class Clase : std::uint8_t {
  Form,
  Pages,
  Tab,
  ToolBar,
  Speed,
  Button,
  Panel,
  Group,
  Label,
  Edit,
  Memo,
  List,
  Check,
  Radio,
  Radios,
  Image,
  Grid,
  Tree,
  ListView,
  CheckList,
  Chart,
  Gauge,
  Date,
  ScrollBox
};

enum class Cambio : std::uint8_t {
  Texto,   // Caption, Text
  Visible, // Visible, TabVisible
  Enabled,
  Aspecto,   // colours, fonts, ReadOnly, Hint
  Contenido, // items, cells, nodes, series, picture
  Seleccion, // ItemIndex, Checked, ActivePage, current cell, progress, date
  Lugar,     // Left, Top, Width, Height, the cell that a floating editor covers
  Foco,      // told to the form's view: ActiveControl is another one; to a field's: it was taken over
  Cierre     // told to the form's view: its modal life ends
};

// What draws a control. The display layer has one per control; without a display there is none.
class Vista {
public:
  virtual ~Vista() = default;
  virtual void Actualizar(TObject& control, Cambio que) = 0;
  virtual void RepintarYa(TObject&) {} // paints before returning, takes no input
  // Of a form: what the user asked for is through. Until then what changes may be gathered.
  virtual void Terminar() {}
};

using Evento = std::function<void(TObject* Sender)>;

class TObject {
public:
  explicit TObject(Clase clase);
  virtual ~TObject() = default;
  TObject(const TObject&) = delete;
  TObject& operator=(const TObject&) = delete;

  const Clase clase;
  const char* Name = "";
  Evento OnClick, OnChange, OnEnter, OnExit;

  TForm* Form() const { return form; }
  TObject* Parent() const { return padre; }
  const std::vector<TObject*>& Hijos() const { return hijos; } // in the order of the table
  void Parent(TObject* nuevo);
  // How the table describes the control (place, unit, width); nothing for a control made by hand.
  const FilaControl* Fila() const { return fila; }
  bool Es(int estado) const; // one of tabla.h, as the table gives it

  const std::string& Caption() const { return caption; }
  void Caption(std::string texto);
  // The control's own flag, whatever its parents show.
  bool Visible() const { return visible; }
  void Visible(bool si);
  void Show() { Visible(true); }
  void Hide() { Visible(false); }
  bool Enabled() const { return enabled; }
  void Enabled(bool si);
  bool ReadOnly() const { return readOnly; }
  void ReadOnly(bool si);
  const std::string& Hint() const { return hint; }
  void Hint(std::string texto);
  TColor Color() const { return colorFondo; }
  void Color(TColor nuevo);
  TColor FontColor() const { return colorTexto; }
  void FontColor(TColor nuevo);
  bool Bold() const { return negrita; }
  void Bold(bool si);
  int FontSize() const { return cuerpo; } // points; 0: the program's
  void FontSize(int puntos);

  // Pixels within the parent, -1: the layout decides. Only for what a window places or sizes at run time.
  int Left() const { return left; }
  int Top() const { return top; }
  int Width() const { return width; }
  int Height() const { return height; }
  void Left(int x) { SetBounds(x, top, width, height); }
  void Top(int y) { SetBounds(left, y, width, height); }
  void Width(int ancho) { SetBounds(left, top, ancho, height); }
  void Height(int alto) { SetBounds(left, top, width, alto); }
  void SetBounds(int x, int y, int ancho, int alto);

  // Lays a floating editor over a grid's cell, wherever that grid stands.
  struct CeldaTabla {
    TGrid* tabla = nullptr;
    int col = 0, fila = 0;
  };
  const CeldaTabla& Cubre() const { return cubierta; }
  void Cubrir(TGrid& tabla, int col, int fila);

  // Moves the focus here as the user would: the exit and enter handlers run.
  void SetFocus();
  // What was typed here was refused: the cursor comes back, unless a button or a tab was pressed. What is
  // typed again would land in the next field.
  void Reclamar();
  bool Focused() const;
  // Whether the user can reach it now: form, pages and parents shown, nothing disabled on the way.
  bool Alcanzable() const;
  bool EsContenedor() const;
  bool TomaFoco() const;
  bool EsAyuda() const;                     // a button that explains the row where it stands
  bool Contiene(const TObject* otro) const; // itself included
  // Paints now, in the middle of a run, without taking input.
  void Repaint();

  void Lanzar(const Evento& evento); // runs a handler, unless the form is silenced
  bool Callada() const;              // it is
  void Avisar(Cambio que) {
    if (vista) vista->Actualizar(*this, que);
    if (clase == Clase::Tab && padre) padre->Avisar(que); // the row of tabs shows it, built or not
  }
  Vista* vista = nullptr; // belongs to the display layer

protected:
  friend class TForm;
  friend struct Montaje;
  virtual void TextoInicial(const char*) {} // the table's Texto and Items, before any handler is bound
  virtual void ItemsIniciales(const std::vector<std::string>&) {}

  std::string caption, hint;
  TForm* form = nullptr;
  TObject* padre = nullptr;
  std::vector<TObject*> hijos;
  const FilaControl* fila = nullptr;
  TColor colorFondo = clAutomatico, colorTexto = clAutomatico;
  int left = -1, top = -1, width = -1, height = -1;
  CeldaTabla cubierta;
  std::uint8_t cuerpo = 0;
  bool visible = true, enabled = true, readOnly = false, negrita = false;
};
