/*
 * Holds the texts, widths and choices of grids, trees and tick lists, apart from any drawing. A
 * change is stored first and then announced through Avisar with its kind, so that whoever listens
 * finds the new state. Choices are kept valid in two ways: a grid pulls them to the nearest data
 * cell, while trees and lists turn a position that doesn't exist into -1. No handler is launched
 * from here.
 */
#include "plataforma/controles/listas.h"
#include <algorithm>

// Texts lie row by row in one vector, which stays empty until the first write. With the same
// number of columns a resize keeps each text in place; otherwise the index of a cell changes and
// the texts must move. From 5 columns to 3, column 1 of row 2 goes from index 11 to 7.
void TGrid::Size(int nuevasColumnas, int nuevasFilas) {
  nuevasColumnas = std::max(nuevasColumnas, 1), nuevasFilas = std::max(nuevasFilas, 1);
  if (nuevasColumnas == columnas && nuevasFilas == filas) return;
  if (!celdas.empty()) {
    if (nuevasColumnas != columnas) {
      std::vector<std::string> otras(std::size_t(nuevasColumnas) * nuevasFilas);
      for (int f = 0; f < std::min(filas, nuevasFilas); ++f)
        for (int c = 0; c < std::min(columnas, nuevasColumnas); ++c)
          otras[std::size_t(f) * nuevasColumnas + c] = std::move(celdas[std::size_t(f) * columnas + c]);
      celdas = std::move(otras);
    } else {
      celdas.resize(std::size_t(nuevasColumnas) * nuevasFilas);
    }
  }
  columnas = nuevasColumnas, filas = nuevasFilas;
  // Needs the new counts already stored: it brings a choice that fell outside back to the last
  // column or row.
  Select(col, fila);
  Avisar(Cambio::Contenido);
}

void TGrid::Fixed(int nuevasColumnas, int nuevasFilas) {
  columnasFijas = nuevasColumnas, filasFijas = nuevasFilas;
  // A choice that now lies under the fixed cells moves out of them.
  Select(col, fila);
  Avisar(Cambio::Contenido);
}

// The reference points into the grid: copy the text before writing, resizing or clearing.
const std::string& TGrid::Cells(int c, int f) const {
  static const std::string vacia;
  if (c < 0 || f < 0 || c >= columnas || f >= filas || celdas.empty()) return vacia;
  return celdas[std::size_t(f) * columnas + c];
}

void TGrid::Cells(int c, int f, std::string texto) {
  if (c < 0 || f < 0 || c >= columnas || f >= filas) return;
  if (celdas.empty()) celdas.resize(std::size_t(columnas) * filas);
  celdas[std::size_t(f) * columnas + c] = std::move(texto);
  Avisar(Cambio::Contenido);
}

void TGrid::Clear() {
  celdas.clear();
  Avisar(Cambio::Contenido);
}

void TGrid::Select(int c, int f) {
  // The inner min keeps the lower bound from passing the upper one, which std::clamp doesn't
  // allow. With 2 fixed columns out of 1, the bounds are 0 and 0.
  c = std::clamp(c, std::min(columnasFijas, columnas - 1), columnas - 1);
  f = std::clamp(f, std::min(filasFijas, filas - 1), filas - 1);
  if (c == col && f == fila) return;
  col = c, fila = f;
  Avisar(Cambio::Seleccion);
}

int TGrid::ColWidth(int c) const {
  return c >= 0 && c < int(anchos.size()) && anchos[c] >= 0 ? anchos[c] : anchoComun;
}

void TGrid::ColWidth(int c, int pixels) {
  // Columns skipped on the way get -1, which means no width of their own, so they go on following
  // anchoComun. A 0 is a width that was set.
  if (c >= int(anchos.size())) anchos.resize(c + 1, -1);
  anchos[c] = pixels;
  Avisar(Cambio::Lugar);
}

void TGrid::DefaultColWidth(int pixels) {
  // Widths set for single columns are dropped too.
  anchos.clear();
  anchoComun = pixels;
  Avisar(Cambio::Lugar);
}

int TTree::Add(int nivel, std::string texto) {
  nodos.push_back({std::move(texto), nivel, false});
  Avisar(Cambio::Contenido);
  return Count() - 1;
}

// The position must exist; it isn't checked, nor is it in Expand.
void TTree::Text(int indice, std::string texto) {
  nodos[indice].Text = std::move(texto);
  Avisar(Cambio::Contenido);
}

void TTree::Clear() {
  nodos.clear();
  // The old position would point at nothing, or later at another node.
  elegido = -1;
  Avisar(Cambio::Contenido);
}

void TTree::Expand(int indice, bool si) {
  nodos[indice].Expanded = si;
  Avisar(Cambio::Contenido);
}

void TTree::FullExpand() {
  for (Nodo& nodo : nodos) nodo.Expanded = true;
  Avisar(Cambio::Contenido);
}

void TTree::Selected(int indice) {
  if (indice < 0 || indice >= Count()) indice = -1;
  if (indice == elegido) return;
  elegido = indice;
  Avisar(Cambio::Seleccion);
}

void TCheckList::Add(std::string texto, bool marcada) {
  filas.push_back({std::move(texto), marcada});
  Avisar(Cambio::Contenido);
}

void TCheckList::Clear() {
  filas.clear();
  elegida = -1;
  Avisar(Cambio::Contenido);
}

void TCheckList::Checked(int indice, bool si) {
  // Setting the same tick again announces nothing.
  if (filas[indice].Checked == si) return;
  filas[indice].Checked = si;
  Avisar(Cambio::Contenido);
}

void TCheckList::ItemIndex(int indice) {
  if (indice < 0 || indice >= Count()) indice = -1;
  if (indice == elegida) return;
  elegida = indice;
  Avisar(Cambio::Seleccion);
}
