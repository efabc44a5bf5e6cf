// Section HE2: demand, energy and efficiency of each service by month.
#include "calculo/cumplimiento/he2.h"
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Uhe1/Uhe1.h"
#include <algorithm>

void THE1::MostrarGrafica(TChart& chart, const GraficaServicios& datos, bool marcas) {
  constexpr std::pair<const char*, TColor> SERIES[] = {
      {"Calefacción", clRed}, {"Refrigeración", clBlue}, {"ACS", clYellow}};
  chart.titulo = {datos.titulo};
  chart.subtitulo = {datos.subtitulo};
  chart.abajo.titulo = "mes";
  chart.abajo.incremento = 1;
  chart.izquierda.titulo = datos.eje;
  chart.leyenda = LugarLeyenda::Abajo;
  // The chart is used again for each choice, so the old series go first.
  chart.series.clear();
  for (int s = 0; s < 3; ++s) {
    // The reference is used only within this turn, since the next emplace_back may move the
    // series.
    SerieGrafica& serie = chart.series.emplace_back(ClaseSerie::Barras, SERIES[s].first, SERIES[s].second);
    serie.marcas = marcas;
    serie.formato = "0";
    // Months are stored from 0 and drawn from 1 to 12.
    for (int m = 0; m < 12; ++m) serie.AddXY(m + 1, datos.meses[s][m]);
  }
  chart.Refresh();
}

void THE1::MostrarResultadosHE2() {
  using M = Magnitud;
  // The order is that of the items in RGTipoResultado. With nothing chosen the index is -1, which
  // max turns into 0, the demand.
  constexpr M TIPOS[] = {M::Demanda, M::EnergiaFinal, M::EPTotal, M::EPriNoR, M::EPriR, M::Emisiones};
  MostrarGrafica(Chart6, ResultadosHE2(*EdificioActivo(), TIPOS[std::max(RGTipoResultado.ItemIndex(), 0)]),
                 CBValores.Checked());
  // Only item 1 gives true; no choice counts as item 0.
  MostrarGrafica(Chart5, EficienciasHE2(*EdificioActivo(), RGTipoEficiencia.ItemIndex() == 1), true);
  Rellenar(SGCoefPaso, FactoresPaso(*EdificioActivo()->ObtenerCalculo()));
  SGCoefPaso.DefaultColWidth(210);
}
