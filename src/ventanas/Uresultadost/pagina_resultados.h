#pragma once
// What the windows of results share: every variant calculated before they open, charts to copy and print,
// tables of figures.
#include "calculo/resultados/mensuales.h"
#include "Uform1/marco.h"

class TPaginaResultados : public TPagina {
public:
  ~TPaginaResultados() override;
  void FormDestroy(TObject*) override;
  void SBImpresorClick(TObject*) override;
  void CopiarGraficaClick(TObject* Sender); // the chart that stands with the button
  void ImprimirGraficaClick(TObject* Sender);
  void CifrasDraw(TObject* Sender, int col, int fila, EstiloCelda& estilo); // figures right, heads centred

protected:
  // Call it first in FormCreate, while the window before is still in sight with its gauge. false: no variant
  // has results and the window is closing.
  bool CalcularVariantes();
  // The sheets of the active variant; why it has none in their place.
  static bool MostrarSiHayResultados(TPages& hojas, TLabel& motivo);
  static void Rellenar(TGrid& g, const Celdas& celdas);
};
