#include "plataforma/controles/paginas.h"
#include "plataforma/controles/formulario.h"
#include <algorithm>

TPages* TTab::PageControl() const { return static_cast<TPages*>(padre); }

int TTab::PageIndex() const {
  const auto& todas = padre->Hijos();
  return int(std::find(todas.begin(), todas.end(), this) - todas.begin());
}

void TTab::TabVisible(bool si) {
  if (si == conPestana) return;
  conPestana = si;
  Avisar(Cambio::Visible);
  TPages* libro = PageControl();
  if (!libro) return;
  if (si) {
    if (!libro->activa) libro->ActivePage(this);
  } else if (libro->activa == this) {
    // Its neighbour takes the place: the next tab, or the last one before.
    const auto hojas = libro->Paginas();
    TTab* vecina = nullptr;
    for (TTab* hoja : hojas)
      if (hoja->conPestana && (!vecina || vecina->PageIndex() < PageIndex())) vecina = hoja;
    libro->ActivePage(vecina);
  }
}

void TTab::Highlighted(bool si) {
  if (si == resaltada) return;
  resaltada = si;
  Avisar(Cambio::Aspecto);
}

std::vector<TTab*> TPages::Paginas() const {
  std::vector<TTab*> hojas;
  for (TObject* hijo : hijos) hojas.push_back(static_cast<TTab*>(hijo));
  return hojas;
}

void TPages::Acoger(TTab* hoja) {
  if (!activa && hoja->conPestana) activa = hoja;
}

TTab* TPages::ActivePage() const { return activa; }

void TPages::ActivePage(TTab* hoja) {
  if (hoja == activa) return;
  // What was typed on the page that goes is left first, not later, when other data may be shown.
  if (form && activa && activa->Contiene(form->ActiveControl())) form->ActiveControl(this);
  activa = hoja;
  Avisar(Cambio::Seleccion);
  if (hoja && form) form->HojaNueva(hoja);
}
