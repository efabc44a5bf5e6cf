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
  // A line goes on until it is ended, however many rows the window folds it into.
  std::vector<std::string> Lines() const;
  void Lines(const std::vector<std::string>& lineas);
};

// Drop-down: its text is always one of the items, or none. Nothing that code does runs a handler.
class TList : public TObject {
public:
  TList() : TObject(Clase::List) {}
  const std::vector<std::string>& Items() const { return items; }
  void Items(std::vector<std::string> nuevos); // nothing is selected then
  void Add(std::string item);
  int ItemIndex() const { return indice; }
  void ItemIndex(int nuevo); // past the end: -1
  const std::string& Text() const;
  void Text(std::string_view item) { ItemIndex(IndexOf(item)); }
  int IndexOf(std::string_view item) const;

protected:
  void TextoInicial(const char* t) override { Text(t); }
  void ItemsIniciales(const std::vector<std::string>& nuevos) override { Items(nuevos); }
  std::vector<std::string> items;
  int indice = -1;
};
