#include "plataforma/controles/textos.h"
#include <algorithm>

void TEdit::Text(std::string nuevo) {
  if (nuevo == texto) return;
  texto = std::move(nuevo);
  Avisar(Cambio::Texto);
  Lanzar(OnChange);
}

std::vector<std::string> TMemo::Lines() const {
  std::vector<std::string> lineas;
  if (texto.empty()) return lineas;
  const auto continua = [](char c) { return (static_cast<unsigned char>(c) & 0xC0) == 0x80; };
  std::size_t inicio = 0;
  while (inicio <= texto.size()) {
    std::size_t fin = std::min(texto.find('\n', inicio), texto.size());
    std::string_view linea(texto.data() + inicio, fin - inicio);
    if (!linea.empty() && linea.back() == '\r') linea.remove_suffix(1);
    // Wraps behind the last blank that fits; a longer word is cut. Characters count, not bytes.
    while (Columnas > 0) {
      std::size_t byte = 0, corte = 0;
      for (int n = 0; byte < linea.size() && n < Columnas; ++n) {
        do ++byte;
        while (byte < linea.size() && continua(linea[byte]));
        if (linea[byte - 1] == ' ') corte = byte;
      }
      if (byte == linea.size()) break;
      if (linea[byte] == ' ') corte = byte + 1; // the blank hangs over the edge
      if (corte == linea.size()) break;
      if (corte == 0) corte = byte;
      lineas.emplace_back(linea.substr(0, corte));
      linea.remove_prefix(corte);
    }
    lineas.emplace_back(linea);
    inicio = fin + 1;
  }
  if (texto.back() == '\n') lineas.pop_back();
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
  indice = nuevo >= 0 && nuevo < int(items.size()) ? nuevo : -1;
  Avisar(Cambio::Seleccion);
}

const std::string& TList::Text() const {
  static const std::string vacio;
  return indice < 0 ? vacio : items[indice];
}
