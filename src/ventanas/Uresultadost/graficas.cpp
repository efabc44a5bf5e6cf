// Pies of where the energy goes, and the variants side by side.
#include "calculo/resultados/colores.h"
#include "calculo/resultados/comparacion.h"
#include "calculo/resultados/desglose.h"
#include "Edificio/textos.h"
#include "Uform1/Uform1.h"
#include "Uresultadost/Uresultadost.h"
#include <algorithm>
#include <cmath>

static std::pair<float, float> Extremos(const ComparacionVariantes& c, std::size_t desde, std::size_t hasta) {
  float menor = 0, mayor = 0;
  for (std::size_t i = desde; i < hasta; ++i)
    for (const BarraVariante& b : c.graficas[i].barras)
      if (b.calculada) menor = std::min(menor, b.valor), mayor = std::max(mayor, b.valor);
  return {menor, mayor};
}

void TResultadosT::MostrarTarta(TChart& chart, const Tarta& tarta) {
  chart.titulo = {tarta.titulo};
  chart.subtitulo = {Form1->GestorEdificios->TituloDe(*EdificioActivo())};
  chart.tituloLeyenda = tarta.leyenda;
  chart.leyenda = LugarLeyenda::Abajo;
  SerieGrafica serie(ClaseSerie::Tarta);
  serie.marcas = true;
  serie.marca = SerieGrafica::ClaseMarca::Porcentaje;
  for (const Porcion& p : tarta.porciones) serie.AddXY(0, p.valor, p.rotulo, p.color);
  chart.series = {serie};
  chart.Refresh();
}

void TResultadosT::RellenarDetalle() {
  const auto magnitud = Magnitud(std::max(RGTipoSalida.ItemIndex(), 0));
  const int reparto = RadioGroup7.ItemIndex(); // all, heating and cooling, or both in one
  const bool fuentes = magnitud == Magnitud::Fuentes, totales = fuentes || reparto == 0;
  RadioGroup7.Visible(!fuentes);
  RGServicio2.Visible(fuentes);
  RBTipoAnalisis.Visible(!totales);

  std::vector<Tarta> tartas;
  if (totales)
    tartas = {
        DesglosePorServicio(*EdificioActivo(), magnitud, std::max(RGServicio2.ItemIndex(), 0) * fuentes)};
  else
    tartas = DesglosePorElemento(*EdificioActivo(), magnitud,
                                 AnalisisDetalle(std::max(RBTipoAnalisis.ItemIndex(), 0)), reparto == 2);
  const bool dos = tartas.size() == 2;
  const auto hay = [](const Tarta& t) {
    return std::ranges::any_of(t.porciones, [](const Porcion& p) { return p.valor > 0; });
  };
  PanelCalefaccion.Visible(dos && (hay(tartas[0]) || !hay(tartas[1])));
  PanelRefrigeracion.Visible(dos && hay(tartas[1]));
  PanelTotal.Visible(!dos);
  if (dos) {
    MostrarTarta(Chart1, tartas[0]);
    MostrarTarta(Chart2, tartas[1]);
  } else if (!tartas.empty())
    MostrarTarta(Chart3, tartas[0]);
}

void TResultadosT::RellenarComparacion() {
  const ComparacionVariantes c =
      CompararVariantes(std::max(RGTipoResul.ItemIndex(), 0), RGTipoValor.ItemIndex() == 1);
  TChart* const charts[] = {&ChartDemandaCale,     &ChartDemandaRefri, &ChartEmisionesCale,
                            &ChartEmisionesRefri,  &ChartEmisionesACS, &ChartEmisionesVent,
                            &ChartEmisionesTotales};
  for (std::size_t i = 0; i < std::size(charts); ++i) {
    TChart& chart = *charts[i];
    const bool hay = i < c.graficas.size() && std::ranges::any_of(c.graficas[i].barras, [](const auto& b) {
                       return b.calculada && b.valor != 0;
                     });
    chart.Parent()->Visible(hay);
    if (!hay) continue;
    const GraficaVariantes& g = c.graficas[i];
    chart.titulo = {g.titulo};
    chart.izquierda.titulo = g.eje;
    // The demands share one scale, the services and their total another: bars can be compared across charts.
    const auto [menor, mayor] = Extremos(c, i < 2 ? 0 : 2, i < 2 ? 2 : c.graficas.size());
    // Marks need room beyond the bars; a loss too small to be seen needs none.
    const float sitio = 0.2f * (mayor - menor);
    chart.izquierda.SetMinMax(menor < -0.1f * sitio ? menor - sitio : 0, mayor + sitio);
    SerieGrafica serie(ClaseSerie::Barras);
    serie.marcas = true;
    for (std::size_t b = 0; b < g.barras.size(); ++b)
      serie.AddXY(double(b), g.barras[b].calculada ? g.barras[b].valor : NAN,
                  (g.barras.size() > 3 && b % 2 ? "\n" : "") +
                      g.barras[b].nombre, // side by side they overlap
                  g.barras[b].color);
    chart.series = {serie};
    chart.Refresh();
  }
  TLabel* const letras[] = {&LabelLetraActual,    &LabelLetraMejorado1, &LabelLetraMejorado2,
                            &LabelLetraMejorado3, &LabelLetraMejorado4, &LabelLetraMejorado5};
  for (std::size_t i = 0; i < std::size(letras); ++i) {
    letras[i]->Visible(i < c.letras.size());
    if (i >= c.letras.size()) continue;
    letras[i]->Caption(" " + c.letras[i].texto + " ");
    letras[i]->Color(ColorLetra(c.letras[i].letra));
    letras[i]->Bold(true);
  }
  Label219.Caption(c.titulo.empty() ? "Calificación" : "Calificación\n" + c.titulo);
  Label219.Visible(!c.letras.empty());
}
