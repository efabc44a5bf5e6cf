#pragma once
// Controls that hold a text or a choice from a list.
#include "plataforma/controles/objeto.h"

// A text different from the former one runs OnChange inside the assignment.
class TEdit : public TObject {
public:
  TEdit() : TObject(Clase::Edit) {}
  const std::string& Text() const { return texto; }
  void Text(std::string nuevo);
  void Clear() { Text({}); }

protected:
  explicit TEdit(Clase clase) : TObject(clase) {}
  void TextoInicial(const char* t) override { texto = t; }
  std::string texto;
};

class TMemo : public TEdit {
public:
  TMemo() : TEdit(Clase::Memo) {}
  int Columnas = 0; // characters a line when it wraps; 0: lines stay whole
  // Lines as shown, so wrapped ones count one by one.
  std::vector<std::string> Lines() const;
  void Lines(const std::vector<std::string>& lineas);
};

// List with typed text. Nothing that code does runs a handler.
class TCombo : public TObject {
public:
  TCombo() : TObject(Clase::Combo) {}
  const std::vector<std::string>& Items() const { return items; }
  void Items(std::vector<std::string> nuevos); // keeps a typed text, loses the selection
  void Add(std::string item);
  int ItemIndex() const { return indice; }
  void ItemIndex(int nuevo); // past the end: -1 and an empty text
  const std::string& Text() const { return texto; }
  void Text(std::string nuevo); // selects the item of that text, if there is one
  int IndexOf(std::string_view item) const;

protected:
  explicit TCombo(Clase clase) : TObject(clase) {}
  void TextoInicial(const char* t) override { Text(t); }
  void ItemsIniciales(const std::vector<std::string>& nuevos) override { Items(nuevos); }
  std::vector<std::string> items;
  std::string texto;
  int indice = -1;
};

// Drop-down without typing: its text is always one of the items, or none.
class TList : public TCombo {
public:
  TList() : TCombo(Clase::List) {}
};
