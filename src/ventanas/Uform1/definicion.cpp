// The two tabs that say what a building's definition holds.
#include "Udefinicion/Udefinicion.h"
#include "Uform1.h"
#include "Ufunbas/puentes_termicos.h"

namespace {
// Takes the lines by value, so the title goes into a copy and the listing keeps its own.
void Mostrar(TMemo& memo, std::vector<std::string> lineas, const std::string& titulo, int margen) {
  lineas.insert(lineas.begin(), std::string(margen, ' ') + titulo);
  memo.Lines(lineas);
}
} // namespace

void TForm1::TBDefinicionDShow(TObject*) {
  CBTipoCompa.ItemIndex(0);
  CBTipoCompa2Change(nullptr);
}

void TForm1::CBTipoCompa2Change(TObject*) {
  // Estimated before the listing is made, so that it is built from a building that already has
  // these lengths.
  TFunBas::EstimarLongitudesPuentesTermicos(*EdificioActivo());
  TFDefinicion listado(*EdificioActivo());
  listado.RellenarListadoDefinicion(CBTipoCompa2.Text());
  Mostrar(MemoD, listado.MemoD, "Edificio", 11);
}

// Proposes the first two variants. With only one there is no second entry, and CBEdificioAChange
// compares the building with itself.
void TForm1::TSDefinicionShow(TObject*) {
  CBEdificioA.Items(RGEdificio.Items());
  CBEdificioB.Items(RGEdificio.Items());
  CBEdificioA.ItemIndex(0);
  CBEdificioB.ItemIndex(1);
  CBEdificioAChange(nullptr);
}

void TForm1::CBEdificioAChange(TObject*) {
  const std::vector<Edificio*> variantes = GestorEdificios->Variantes();
  for (Edificio* e : variantes) TFunBas::EstimarLongitudesPuentesTermicos(*e);
  // No choice, or an index beyond the variants, falls back to the first: with two variants, both
  // -1 and 2 give variant 0. There must be at least one variant.
  const auto elegida = [&](const TList& lista) -> const Edificio& {
    const int i = lista.ItemIndex();
    return *variantes[i > 0 && i < int(variantes.size()) ? i : 0];
  };
  TFDefinicion listado(elegida(CBEdificioA), elegida(CBEdificioB));
  listado.RellenarListadoDefinicion(CBTipoCompa.Text());
  const std::string &deA = CBEdificioA.Text(), &deB = CBEdificioB.Text();
  // The titles cross over: each memo names its own building first and the other as the reference.
  Mostrar(MemoA, listado.MemoA, "Edificio " + deA + " comparado con Edificio " + deB + "\n", 13);
  Mostrar(MemoB, listado.MemoB, "Edificio " + deB + " comparado con Edificio " + deA + "\n", 13);
}

// Out of sight nothing is done, because TBDefinicionDShow makes the listing anew when the tab is
// shown.
void TForm1::RefrescarDefinicion() {
  if (PageControl1.ActivePage() == &TBDefinicionD) CBTipoCompa2Change(nullptr);
}
