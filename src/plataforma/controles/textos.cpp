/*
 * Holds the text of edits and memos and the items of lists; a changed text is told to the view
 * before OnChange runs, while lists tell the view alone.
 */
#include "plataforma/controles/textos.h"
#include "plataforma/texto.h"
#include <algorithm>

void TEdit::Text(std::string nuevo) {
  if (nuevo == texto) return;
  texto = std::move(nuevo);
  Avisar(Cambio::Texto);
  Lanzar(OnChange);
}

std::vector<std::string> TMemo::Lines() const {
  std::vector<std::string> lineas = Partir(texto, '\n');
  // Lines(...) ends each line with '\n', so "a\nb\n" splits into a, b and an empty piece, which is
  // dropped.
  if (lineas.back().empty()) lineas.pop_back();
  return lineas;
}

void TMemo::Lines(const std::vector<std::string>& lineas) {
  std::string todo;
  for (const auto& linea : lineas) (todo += linea) += '\n';
  Text(std::move(todo));
}

int TList::IndexOf(std::string_view item) const {
  const auto i = std::find(items.begin(), items.end(), item);
  return i == items.end() ? -1 : int(i - items.begin());
}

void TList::Items(std::vector<std::string> nuevos) {
  items = std::move(nuevos);
  indice = -1;
  Avisar(Cambio::Contenido);
}

void TList::Add(std::string item) {
  items.push_back(std::move(item));
  Avisar(Cambio::Contenido);
}

void TList::ItemIndex(int nuevo) {
  // Out of range selects nothing, unlike TRadios, which takes the nearest valid index.
  indice = nuevo >= 0 && nuevo < int(items.size()) ? nuevo : -1;
  Avisar(Cambio::Seleccion);
}

const std::string& TList::Text() const {
  // Static, so that a reference can be returned when nothing is selected.
  static const std::string vacio;
  return indice < 0 ? vacio : items[indice];
}
