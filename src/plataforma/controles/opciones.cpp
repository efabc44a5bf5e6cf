/*
 * Keeps the choice of check boxes and radio controls: a real change is stored, told to the view
 * and then handed to OnClick, so a handler reads the new state.
 */
#include "plataforma/controles/opciones.h"
#include <algorithm>

void TCheck::Checked(bool si) {
  if (si == marcado) return;
  marcado = si;
  Avisar(Cambio::Seleccion);
  if (!si) { // a radio button that gives way says nothing
    if (clase == Clase::Check) Lanzar(OnClick);
    return;
  }
  // Each call passes false and returns above, so the brothers are cleared before this button's
  // OnClick runs.
  if (clase == Clase::Radio && padre)
    for (TObject* otro : padre->Hijos())
      if (otro != this && otro->clase == Clase::Radio) static_cast<TRadio*>(otro)->Checked(false);
  Lanzar(OnClick);
}

void TRadios::Items(std::vector<std::string> nuevos) {
  items = std::move(nuevos);
  indice = -1;
  Avisar(Cambio::Contenido);
}

void TRadios::ItemIndex(int nuevo) {
  // Without items the upper bound is -1 too, so nothing is selected.
  nuevo = std::clamp(nuevo, -1, int(items.size()) - 1);
  if (nuevo == indice) return;
  indice = nuevo;
  Avisar(Cambio::Seleccion);
  Lanzar(OnClick);
}

void TRadios::TextoInicial(const char* t) {
  const auto i = std::find(items.begin(), items.end(), t);
  indice = i != items.end() ? int(i - items.begin()) : -1;
}
