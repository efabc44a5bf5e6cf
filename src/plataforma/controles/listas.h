#pragma once
// Grids, trees and lists with ticks. Code fills and selects silently.
#include "plataforma/controles/objeto.h"

enum class Alineacion : std::uint8_t { Izquierda, Centro, Derecha };

struct EstiloCelda {
  Alineacion alineacion = Alineacion::Izquierda;
  TColor fondo = clAutomatico, texto = clAutomatico;
  bool negrita = false;
};

class TGrid : public TObject {
public:
  TGrid() : TObject(Clase::Grid) {}
  // Says how a cell looks; replaces painting by hand.
  std::function<void(TObject* Sender, int col, int fila, EstiloCelda& estilo)> OnDrawCell;
  Evento OnDblClick;

  int ColCount() const { return columnas; }
  int RowCount() const { return filas; }
  void ColCount(int n) { Size(n, filas); }
  void RowCount(int n) { Size(columnas, n); }
  void Size(int columnas, int filas); // the texts that still fit stay
  int FixedCols() const { return columnasFijas; }
  int FixedRows() const { return filasFijas; }
  void Fixed(int columnas, int filas);
  bool RowSelect = false;
  // Whether the choice that the handlers are told came from an arrow key, which may only pass by.
  bool PorTecla = false;

  // "" beyond the end; writing there does nothing.
  const std::string& Cells(int col, int fila) const;
  void Cells(int col, int fila, std::string texto);
  void Clear(); // the texts

  int Col() const { return col; }
  int Row() const { return fila; }
  void Select(int col, int fila); // kept within the data cells
  void Row(int n) { Select(col, n); }
  void Col(int n) { Select(n, fila); }

  int ColWidth(int col) const; // pixels; 0: by its content
  void ColWidth(int col, int pixels);
  void DefaultColWidth(int pixels);
  int RowHeight = 0; // pixels; 0: the program's

private:
  std::vector<std::string> celdas;
  std::vector<int> anchos;
  int anchoComun = 0;
  int columnas = 5, filas = 5, columnasFijas = 0, filasFijas = 0, col = 0, fila = 0;
};

// Nodes are addressed by their position in tree order.
class TTree : public TObject {
public:
  struct Nodo {
    std::string Text;
    int Level = 0;
    bool Expanded = false;
  };
  TTree() : TObject(Clase::Tree) {}
  int Count() const { return int(nodos.size()); }
  const Nodo& Items(int indice) const { return nodos[indice]; }
  int Add(int nivel, std::string texto); // behind the last one; returns its position
  void Text(int indice, std::string texto);
  void Clear();
  void Expand(int indice, bool si = true);
  void FullExpand();
  int Selected() const { return elegido; } // -1: none
  void Selected(int indice);

private:
  std::vector<Nodo> nodos;
  int elegido = -1;
};

// Rows that can be ticked and chosen.
class TCheckList : public TObject {
public:
  struct Fila {
    std::string Text;
    bool Checked = false;
  };
  TCheckList() : TObject(Clase::CheckList) {}
  int Count() const { return int(filas.size()); }
  const Fila& Items(int indice) const { return filas[indice]; }
  void Add(std::string texto, bool marcada = false);
  void Clear();
  bool Checked(int indice) const { return filas[indice].Checked; }
  void Checked(int indice, bool si);
  int ItemIndex() const { return elegida; }
  void ItemIndex(int indice);

protected:
  explicit TCheckList(Clase clase) : TObject(clase) {}
  void ItemsIniciales(const std::vector<std::string>& nuevos) override {
    for (const auto& texto : nuevos) filas.push_back({texto});
  }
  std::vector<Fila> filas;
  int elegida = -1;
};

class TListView : public TCheckList {
public:
  TListView() : TCheckList(Clase::ListView) {}
};
