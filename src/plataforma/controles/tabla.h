#pragma once
// The columns of a window's table of controls, and where each control stands.
#include "plataforma/controles/objeto.h"

struct EstiloCelda;
struct PuntoEjes;

// Place within the parent, in a grid whose lines the layout keeps. A field's cell holds caption, field and
// unit.
struct Lugar {
  enum Modo : std::uint8_t {
    EsDebajo,
    EsDerecha,
    EsColumna,
    EsCelda,
    EsFijo,
    EsTodo,
    EsEncima
  } modo = EsDebajo;
  short a = 0, b = 0, c = 1, d = 1;
};
namespace tabla {
inline constexpr Lugar Debajo{}, // under the one before: the usual case
    Derecha{Lugar::EsDerecha},   // same row, next column
    Columna{Lugar::EsColumna},   // top of a new column
    Todo{Lugar::EsTodo},         // fills the rest of the parent
    Encima{Lugar::EsEncima};     // covers the parent while it is visible
constexpr Lugar Celda(short fila, short columna, short filas = 1, short columnas = 1) {
  return {Lugar::EsCelda, fila, columna, filas, columnas};
}
constexpr Lugar Fijo(short x, short y, short ancho, short alto) { // pixels: over drawings only
  return {Lugar::EsFijo, x, y, ancho, alto};
}

enum Estado : std::uint16_t { // add them up
  Oculto = 1,                 // a sheet: its tab
  Inactivo = 2,
  SoloLectura = 4,
  Calculado = 12, // read-only and silver
  Marcado = 16,
  RotuloArriba = 32, // a field's caption stands over it
  Ampliado = 64,     // pages that grow with the window: results, which are shown to others
  Repite = 128,      // a list: choosing again what is chosen is told too
  // What a control is for, whatever its caption says
  Sale = 256,      // the button by which one leaves without having done anything: Escape
  Acepta = 512,    // the one that takes what stands alone in a field: Enter
  Consulta = 1024, // opens the database of its row: F4
  Propio = 2048    // the window's code finds them by it
};
} // namespace tabla

enum class Ancho : std::uint8_t {
  Normal, // a number when Text is one or there is a unit, a short text otherwise
  Numero, // 60 pixels, aligned right
  Codigo, // as wide, aligned left: postcodes, years, climate zones; of a memo: letters of one width
  Texto,  // 160
  Largo,  // 320: names of constructions, descriptions; a label then folds its lines
  Resto   // what the row leaves: names, addresses; a label or memo then folds its lines
};

template <class... Mas> using ManejadorCon = void (*)(TForm&, TObject* Sender, Mas...);
using Manejador = ManejadorCon<>;

struct Cuadricula { // of a grid; 0 columns: its code decides
  short columnas = 0, filas = 0, columnasFijas = 0, filasFijas = 0;
};

// In a window's table they are named in this order. One that a kind of control doesn't take is an error when
// the window is built.
struct FilaControl {
  Clase clase;
  const char* Name;
  int padre; // position in the table, -1: the form
  const char* Caption;

  const char* Text = nullptr; // starting text or item; of a label: the name of the value that it shows
  // "Base|Mejorado". In a container, heads of its columns, which make it a table ("": one without heads):
  // each row has its height, also where nothing stands or is shown, and tables side by side share it.
  const char* Items = nullptr;
  int ItemIndex = -1;     // starting item by its position: radio groups, lists
  int Columnas = 0;       // of a radio group's buttons
  Cuadricula Celdas = {}; // .Celdas = {15, 12, 1, 1}: columns, rows, how many of them are heads
  const char* Unidad = nullptr;
  const char* Hint = nullptr;
  const char* Glyph = nullptr; // of a button: an icon of the display layer
  int Estado = 0;
  TColor Color = clAutomatico;
  ::Ancho Ancho = ::Ancho::Normal;
  ::Lugar Lugar = {};
  int Abarca = 1; // columns
  // Handlers, all as EV(Method). Those without a comment get the Sender alone; Show is of sheets, DblClick of
  // grids.
  Manejador Click = nullptr, Change = nullptr, Enter = nullptr, Exit = nullptr, Show = nullptr,
            DblClick = nullptr;
  ManejadorCon<int, int, EstiloCelda&> Draw =
      nullptr; // grid: (Sender, int col, int fila, EstiloCelda& estilo)
  ManejadorCon<const PuntoEjes&> MouseMove = nullptr; // chart: (Sender, const PuntoEjes& donde)
};

template <auto Metodo> struct Enlace;
template <class F, class... Mas, void (F::*M)(TObject*, Mas...)> struct Enlace<M> {
  static void Llamar(TForm& form, TObject* Sender, Mas... mas) { (static_cast<F&>(form).*M)(Sender, mas...); }
};

struct Montaje {
  static void Montar(TForm& form, const FilaControl* tabla, int filas);
  // Texts and choices within it start again from the table. No handler runs.
  static void Reponer(TObject& contenedor);

private:
  static void Empezar(TObject& control);
};

// Cells of a container's children, worked out from their places.
struct Puesto {
  TObject* control;
  int fila, columna, filas, columnas;
};
std::vector<Puesto> Colocar(const TObject& contenedor); // without the fixed ones and those on top

// How a reader calls a field: its caption, or what stands left of it, then the head of its column.
std::string NombreCampo(const TObject& campo);
