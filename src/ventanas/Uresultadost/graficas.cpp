// Pies of where the energy goes, and the variants side by side.
#include "calculo/resultados/comparacion.h"
#include "calculo/resultados/desglose.h"
#include "Uform1/Uform1.h"
#include "Uresultadost/Uresultadost.h"
#include <algorithm>
#include <cmath>

namespace {
using M = Magnitud;
using S = ServicioEnergia;

// The items of RGTipoSalida, the last one by carrier, and of RGServicio2.
constexpr M SALIDAS[] = {M::Demanda, M::Emisiones, M::EPTotal, M::EPriR, M::EPriNoR, M::EnergiaFinal};
// The empty first entry stands for the total. The order must match the list detalle that
// MostrarHojas puts into RGServicio2, where lighting comes last because some variants don't offer
// it.
constexpr std::optional<S> SERVICIOS[] = {
    {}, S::ACS, S::Calefaccion, S::Refrigeracion, S::Ventilacion, S::Iluminacion};
} // namespace

// Replaces whatever the chart held with one pie. The slices carry the value, the label and the
// colour; their x is 0 throughout because a pie has no use for it.
void TResultadosT::MostrarTarta(TChart& chart, const Tarta& tarta) {
  chart.titulo = {tarta.titulo};
  chart.tituloLeyenda = tarta.leyenda;
  chart.leyenda = LugarLeyenda::Abajo;
  SerieGrafica serie(ClaseSerie::Tarta);
  serie.marcas = true;
  serie.porcentaje = true;
  for (const Porcion& p : tarta.porciones) serie.AddXY(0, p.valor, p.rotulo, p.color);
  chart.series = {serie};
  chart.Refresh();
}

void TResultadosT::RellenarDetalle() {
  const Silencio silencio(this);
  // With nothing chosen the index is -1, which is raised to 0 and so falls on demand.
  const M magnitud = SALIDAS[std::max(RGTipoSalida.ItemIndex(), 0)];
  const bool fuentes = magnitud == M::EnergiaFinal;
  // Final energy is split by carrier and has no breakdown by element. Setting the first option
  // here also means that going back to another magnitude starts from the totals.
  if (fuentes) RadioGroup7.ItemIndex(0);
  const int reparto = RadioGroup7.ItemIndex(); // all, heating and cooling, or both in one
  const bool totales = reparto == 0;
  RadioGroup7.Visible(!fuentes);
  RGServicio2.Visible(fuentes);
  RBTipoAnalisis.Visible(!totales);

  // Three sources fill the same list: by carrier for one service, by service for the totals, or by
  // building element. Only the last can give a pie for heating and another for cooling; the first
  // two always give one.
  std::vector<Tarta> tartas;
  if (fuentes)
    tartas = {DesglosePorFuente(*EdificioActivo(), SERVICIOS[std::max(RGServicio2.ItemIndex(), 0)])};
  else if (totales)
    tartas = {DesglosePorServicio(*EdificioActivo(), magnitud)};
  else
    tartas = DesglosePorElemento(*EdificioActivo(), magnitud,
                                 AnalisisDetalle(std::max(RBTipoAnalisis.ItemIndex(), 0)), reparto == 2);
  // Two pies go side by side in their own panels and a single one takes the common panel. With no
  // pie at all, Chart3 isn't redrawn.
  const bool dos = tartas.size() == 2;
  PanelCalefaccion.Visible(dos);
  PanelRefrigeracion.Visible(dos);
  PanelTotal.Visible(!dos);
  if (dos) {
    MostrarTarta(Chart1, tartas[0]);
    MostrarTarta(Chart2, tartas[1]);
  } else if (!tartas.empty())
    MostrarTarta(Chart3, tartas[0]);
}

void TResultadosT::RellenarComparacion() {
  const ComparacionVariantes c =
      CompararVariantes(CONSUMOS[std::max(RGTipoResul.ItemIndex(), 0)], RGTipoValor.ItemIndex() == 1);
  // The charts are matched to c.graficas by position, so both must keep the same order and
  // graficas needs an entry for each chart.
  TChart* const charts[] = {&ChartDemandaCale,     &ChartDemandaRefri, &ChartEmisionesCale,
                            &ChartEmisionesRefri,  &ChartEmisionesACS, &ChartEmisionesVent,
                            &ChartEmisionesTotales};
  for (std::size_t i = 0; i < std::size(charts); ++i) {
    const GraficaVariantes& g = c.graficas[i];
    charts[i]->titulo = {g.titulo};
    charts[i]->izquierda.titulo = g.eje;
    SerieGrafica serie(ClaseSerie::Barras);
    serie.marcas = true;
    // A variant without results gets NAN instead of 0, so it keeps its place and name without
    // passing for a real zero. With more than three bars the odd ones start their label on a
    // second line: of four, bars 1 and 3 go down.
    for (std::size_t b = 0; b < g.barras.size(); ++b)
      serie.AddXY(double(b), g.barras[b].calculada ? g.barras[b].valor : NAN,
                  (g.barras.size() > 3 && b % 2 ? "\n" : "") +
                      g.barras[b].nombre, // side by side they overlap
                  g.barras[b].color);
    charts[i]->series = {serie};
    charts[i]->Refresh();
  }
  const std::pair<TLabel*, TColor> letras[] = {
      {&LabelLetraActual, clBlack},  {&LabelLetraMejorado1, clGray},  {&LabelLetraMejorado2, clFuchsia},
      {&LabelLetraMejorado3, clRed}, {&LabelLetraMejorado4, clGreen}, {&LabelLetraMejorado5, clBlue}};
  // There are six labels, one a variant. With three letters the first three are shown, and the
  // rest are hidden and emptied so that no letter of an earlier comparison remains.
  for (std::size_t i = 0; i < std::size(letras); ++i) {
    const auto [rotulo, color] = letras[i];
    rotulo->Visible(i < c.letras.size());
    rotulo->Caption(i < c.letras.size() ? c.letras[i] : "");
    rotulo->FontColor(color);
    rotulo->Bold(true);
  }
  Label219.Visible(!c.letras.empty());
}
