#pragma once
// Check boxes, radio buttons and radio groups. A real change runs OnClick, also when code makes it.
#include "plataforma/controles/objeto.h"

class TCheck : public TObject {
public:
  TCheck() : TObject(Clase::Check) {}
  bool Checked() const { return marcado; }
  void Checked(bool si);

protected:
  friend struct Montaje;
  explicit TCheck(Clase clase) : TObject(clase) {}
  bool marcado = false;
};

// Excludes its brothers: the radio buttons with the same parent.
class TRadio : public TCheck {
public:
  TRadio() : TCheck(Clase::Radio) {}
};

class TRadios : public TObject {
public:
  TRadios() : TObject(Clase::Radios) {}
  int Columns = 1;
  const std::vector<std::string>& Items() const { return items; }
  void Items(std::vector<std::string> nuevos); // nothing is selected then, silently
  void Clear() { Items({}); }
  int ItemIndex() const { return indice; }
  void ItemIndex(int nuevo); // too large: the last item

protected:
  void TextoInicial(const char* t) override;
  void ItemsIniciales(const std::vector<std::string>& nuevos) override { items = nuevos; }
  std::vector<std::string> items;
  int indice = -1;
};
