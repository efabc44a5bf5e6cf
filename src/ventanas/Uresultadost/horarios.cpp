// The hours of the year: one variable, two against each other, ten on two axes, or a table of them.
#include "calculo/series/periodo.h"
#include "calculo/series/series.h"
#include "proyecto/exportar.h"
#include "Uform1/Uform1.h"
#include "Ufunbas/calendario.h"
#include "Uresultadost/Uresultadost.h"
#include <algorithm>
#include <set>

namespace {

using V = TResultadosT;
// PRIMERA is compared with the texts of the variable tree, so it must match its entry to the
// letter. HORA and NINGUNO are no variables: they take the first place of the lists for the axes.
constexpr const char *PRIMERA = "Demanda calef+refrig. DT(kWh)", *HORA = "hora", *NINGUNO = "Ninguno";

// The period controls of one chart tab, as member pointers, so that Periodo and the filling of the
// lists serve the three tabs with the same code.
struct Selectores {
  TRadios V::*periodo;
  TList V::*mes, V::*semana, V::*dia;
};
constexpr Selectores SELECTORES[] = {{&V::RGperiodo, &V::CBmes, &V::CBSemana, &V::CBDia},
                                     {&V::RGperiodo2, &V::CBmes2, &V::CBSemana2, &V::CBDia2},
                                     {&V::RGperiodo3, &V::CBmes3, &V::CBSemana3, &V::CBDia3}};
// Left axis, then right.
constexpr struct {
  // The first five entries belong to the left axis and the last five to the right, as
  // DibujarGraficaDobleEje splits the table in half. The index is also the place in
  // Form1->SeleccionGraficasHorarias, so moving a row moves a remembered choice.
  TList V::*variable;
  Trazo trazo;
  TColor color;
} DOBLE_EJE[] = {
    {&V::CBIzq1, Trazo::Continuo, clAutomatico}, {&V::CBIzq2, Trazo::Continuo, clAutomatico},
    {&V::CBIzq3, Trazo::Continuo, clBlack},      {&V::CBIzq4, Trazo::Continuo, ColorRGB(0, 0, 160)},
    {&V::CBIzq5, Trazo::Continuo, clFuchsia},    {&V::CBDer1, Trazo::Rayas, clGreen},
    {&V::CBDer2, Trazo::RayaPunto, clBlack},     {&V::CBDer3, Trazo::RayaPunto, ColorRGB(0, 0, 160)},
    {&V::CBDer4, Trazo::RayaPunto, clRed},       {&V::CBDer5, Trazo::RayaPunto, ColorRGB(255, 0, 128)}};

// Sets the lower axis again each time, because the surface and the XY chart change its title or
// format after this call.
void Vaciar(TChart& chart, const std::string& titulo) {
  chart.titulo = {titulo};
  chart.series.clear();
  chart.abajo.titulo = "hora del año";
  chart.abajo.formato = "#";
}

// The chart stays as it was.
void NoDibujar(const char* porque = "Ese día no existe") { servicios().Mensaje(porque, "AVISO"); }

} // namespace

PeriodoElegido TResultadosT::Periodo(int cual) {
  // The number runs from 1 to 3 and the table from 0, hence the subtraction.
  const Selectores& s = SELECTORES[cual - 1];
  // The order is kind of period, month, week and day, each raised to 0 when nothing is chosen. The
  // lists are then shown by kind: a day needs month and day, a month just its own list, a week its
  // own, and other kinds none.
  const PeriodoElegido p{std::max((this->*s.periodo).ItemIndex(), 0), std::max((this->*s.mes).ItemIndex(), 0),
                         std::max((this->*s.semana).ItemIndex(), 0), std::max((this->*s.dia).ItemIndex(), 0)};
  (this->*s.mes).Visible(p.clase == PeriodoElegido::Mensual || p.clase == PeriodoElegido::Diario);
  (this->*s.semana).Visible(p.clase == PeriodoElegido::Semanal);
  (this->*s.dia).Visible(p.clase == PeriodoElegido::Diario);
  return p;
}

void TResultadosT::RefrescarHorarios() {
  const Espera espera;
  // The series belong to one variant, so they are made anew from the active building before
  // anything below reads them.
  series = std::make_unique<SeriesHorarias>(*EdificioActivo());
  // The marks live in the text of the tree, so they must be gathered before it is cleared. They
  // are kept unmarked, to be comparable with the plain names of the new variables.
  std::set<std::string> marcadas; // they stay, whatever was looked at meanwhile
  for (int i = 0; i < LVVariables.Count(); ++i)
    if (const std::string& t = LVVariables.Items(i).Text; EsVariableMarcada(t))
      marcadas.insert(AlternarMarcaVariable(t));
  LVVariables.Clear();
  int elegida = -1, primera = -1;
  // Nodes are added in the order of ArbolVariables, one item each. LVVariablesClick uses the
  // tree's index in that list, so none may be skipped or sorted here.
  for (const NodoVariable& n : series->ArbolVariables()) {
    const int i =
        LVVariables.Add(n.nivel, marcadas.contains(n.texto) ? AlternarMarcaVariable(n.texto) : n.texto);
    if (n.texto == VariableSeleccionada) elegida = i;
    if (n.texto == PRIMERA) primera = i;
  }
  LVVariables.FullExpand();
  // If the new variant lacks the variable chosen before, PRIMERA is highlighted;
  // VariableSeleccionada isn't changed, so a later variant can find it again.
  LVVariables.Selected(elegida >= 0 ? elegida : primera);
  // Filled only while the week list is empty, that is, the first time. Later variants keep the
  // period the user picked.
  for (const Selectores& s : SELECTORES)
    if ((this->*s.semana).Items().empty()) {
      (this->*s.semana).Items(NombresSemanas());
      (this->*s.semana).ItemIndex(0);
      for (const TFunBas::MesAnyo& mes : TFunBas::MESES) (this->*s.mes).Add(mes.nombre);
      (this->*s.mes).ItemIndex(0);
    }
  PageControl3Change(nullptr);
}

void TResultadosT::PageControl3Change(TObject*) {
  // The tab can change before any series have been made, and filling the lists reads them.
  if (series) RellenarCombosEjes();
  DibujarHorarios();
}

// Headings stand between the variables, marked.
void TResultadosT::RellenarCombosEjes() {
  // Headings get the mark that elsewhere means a chosen variable. In these lists EsVariableMarcada
  // therefore tells a heading, which the chart methods refuse to draw.
  std::vector<std::string> nodos;
  for (const NodoVariable& n : series->ArbolVariables())
    nodos.push_back(n.EsVariable() ? n.texto : AlternarMarcaVariable(n.texto));
  CBY.Items(nodos);
  CBY.ItemIndex(1);
  // CBY has been filled already, so node k is item k there but item k + 1 in CBX and in the ten
  // lists below.
  nodos.insert(nodos.begin(), HORA);
  CBX.Items(nodos);
  CBX.ItemIndex(0);
  // Takes the place of HORA, which makes index 0 mean that no variable is chosen.
  nodos[0] = NINGUNO;
  for (std::size_t i = 0; i < std::size(DOBLE_EJE); ++i) {
    TList& lista = this->*DOBLE_EJE[i].variable;
    lista.Items(nodos);
    // A remembered variable that this variant lacks falls back to "Ninguno" in the list, while the
    // remembered text itself is left alone.
    lista.ItemIndex(std::max(lista.IndexOf(Form1->SeleccionGraficasHorarias[i]), 0));
  }
}

void TResultadosT::LVVariablesClick(TObject*) {
  const int i = LVVariables.Selected();
  const std::vector<NodoVariable>& arbol = series->ArbolVariables();
  if (i < 0 || i >= int(arbol.size()) || !arbol[i].EsVariable()) return; // a heading
  // Taken from the tree data and not from the list, whose text may carry a mark and would then
  // match no variable.
  VariableSeleccionada = arbol[i].texto;
  // On the tab of the table a click only marks or unmarks. The table isn't made again here; that
  // is left to Button2Click.
  if (PageControl3.ActivePage() == &TSNumerico)
    return LVVariables.Text(i, AlternarMarcaVariable(LVVariables.Items(i).Text));
  DibujarHorarios();
}

void TResultadosT::DibujarHorarios() {
  const TTab* hoja = PageControl3.ActivePage();
  LVVariables.Visible(hoja == &TSGrafica || hoja == &TSNumerico);
  if (!series) return;
  if (hoja == &TSGrafica) { // what this variant lacks, the next may have
    DibujarGraficaHoraria(series->Buscar(VariableSeleccionada) ? VariableSeleccionada : PRIMERA);
  }
  if (hoja == &TSXY) DibujarGraficaXY();
  if (hoja == &TSNumerico) Button2Click(nullptr);
  if (hoja == &TabSheet18) DibujarGraficaDobleEje();
}

void TResultadosT::DibujarGraficaHoraria(const std::string& variable) {
  const PeriodoElegido p = Periodo(1);
  // Checked before the chart is touched, so a date such as 30 February leaves the previous drawing
  // in place.
  if (!p.EsDiaValido()) return NoDibujar();
  const bool plana = RGTipoGraficaTemp.ItemIndex() == 0;
  // The surface sets days against hours, and a single day would give it just one position along
  // the days.
  if (!plana && p.clase == PeriodoElegido::Diario)
    return NoDibujar("No se puede representar una gráficaen 3D para un sólo día");
  PChart8.Visible(plana);
  PChart5D.Visible(!plana);
  Edit1.Visible(plana);
  const SerieHoraria& valores = series->LeerSerieHoraria(variable);
  TChart& chart = plana ? Chart8 : Chart5D;
  Vaciar(chart, TituloSerie(*series, variable, p));
  chart.izquierda.titulo = variable;
  SerieGrafica serie(plana ? ClaseSerie::Linea : ClaseSerie::Superficie, variable, clRed);
  // Hours count from 1 and index the series directly. On the surface hour 24 is still day 1 and
  // hour 25 is day 2. The day counts from the start of the year but the hour from the start of the
  // period: with Desde at 745, the first point is day 32, hour 1.
  for (int h = p.Desde(); h <= p.Hasta(); ++h)
    if (plana)
      serie.AddXY(h, valores[h]);
    else
      serie.AddXYZ((h - 1) / 24 + 1, valores[h], (h - p.Desde()) % 24 + 1);
  if (!plana) {
    chart.abajo.titulo = "dia";
    chart.fondo.titulo = "hora";
  }
  chart.series.push_back(std::move(serie));
  chart.Refresh();
}

void TResultadosT::DibujarGraficaXY() {
  const PeriodoElegido p = Periodo(2);
  if (!p.EsDiaValido()) return NoDibujar();
  Vaciar(Chart5, p.Texto());
  Chart5.abajo.titulo = CBX.Text();
  const bool porHora = CBX.Text() == HORA;
  // The format left by Vaciar is meant for hour numbers and doesn't suit the values of a variable.
  if (!porHora) Chart5.abajo.formato = "";
  Chart5.izquierda.titulo = CBY.Text();
  const bool variables = !EsVariableMarcada(CBX.Text()) && !EsVariableMarcada(CBY.Text());
  PChart5.Visible(variables);
  // A heading on either axis has no values to read, so the panel is hidden and the method leaves
  // before asking for a series.
  if (!variables) return;
  // Against the hour x stays empty; the loop below then uses h itself and never indexes it.
  const SerieHoraria x = porHora ? SerieHoraria{} : series->LeerSerieHoraria(CBX.Text());
  const SerieHoraria& y = series->LeerSerieHoraria(CBY.Text());
  SerieGrafica serie(ClaseSerie::Puntos, CBY.Text(), clRed);
  for (int h = p.Desde(); h <= p.Hasta(); ++h) serie.AddXY(porHora ? h : x[h], y[h]);
  Chart5.series.push_back(std::move(serie));
  Chart5.Refresh();
}

void TResultadosT::DibujarGraficaDobleEje() {
  const PeriodoElegido p = Periodo(3);
  if (!p.EsDiaValido()) return NoDibujar();
  Vaciar(Chart6, p.Texto());
  std::string unidades[2];
  bool distintas = false;
  // Starting from 0 makes the range of each axis include it: values from 5 to 20 give an axis from
  // 0 to 20.
  double extremos[2][2]{}; // every axis shows zero
  for (std::size_t i = 0; i < std::size(DOBLE_EJE); ++i) {
    const auto& [variable, trazo, color] = DOBLE_EJE[i];
    const TList& lista = this->*variable;
    std::string& elegida = Form1->SeleccionGraficasHorarias[i];
    if (lista.ItemIndex() <= 0) {
      // The remembered choice is forgotten only if this list offers it, because then "Ninguno" was
      // picked on purpose. If the variant lacks the variable, the text is kept.
      if (lista.IndexOf(elegida) > 0) elegida.clear(); // what this variant lacks, the next may have
      continue;
    }
    // Stored before the test for headings, so a heading that was picked is also found again when
    // the lists are refilled.
    elegida = lista.Text();
    if (EsVariableMarcada(elegida)) continue;
    // With ten entries, 0 to 4 go left and 5 to 9 right. The flag doubles as the index into
    // unidades and extremos.
    const bool derecha = i >= std::size(DOBLE_EJE) / 2;
    const std::string unidad = ExtraerUnidad(lista.Text());
    // Must come before the assignment below, which overwrites the unit it compares with. The first
    // variable of an axis finds an empty text and so can't clash; each axis is judged apart from
    // the other.
    distintas |= !unidades[derecha].empty() && unidades[derecha] != unidad;
    unidades[derecha] = unidad;
    SerieGrafica serie(ClaseSerie::Linea, lista.Text(), color);
    serie.trazo = trazo;
    serie.lado = derecha ? LadoEje::Derecho : LadoEje::Izquierdo;
    const SerieHoraria& valores = series->LeerSerieHoraria(lista.Text());
    // Bound by reference, so the loop widens the range of the axis itself and several variables
    // share it.
    auto& [minimo, maximo] = extremos[derecha];
    for (int h = p.Desde(); h <= p.Hasta(); ++h) {
      serie.AddXY(h, valores[h]);
      minimo = std::min<double>(minimo, valores[h]);
      maximo = std::max<double>(maximo, valores[h]);
    }
    Chart6.series.push_back(std::move(serie));
  }
  for (const bool derecha : {false, true}) {
    const auto [minimo, maximo] = extremos[derecha];
    // Leaves 5 % of the range free at both ends: from 0 to 20 the margin is 1 and the axis runs
    // from -1 to 21.
    const double holgura = 0.05 * (maximo - minimo);
    EjeGrafica& eje = derecha ? Chart6.derecha : Chart6.izquierda;
    eje.titulo = unidades[derecha];
    eje.SetMinMax(minimo - holgura, maximo + holgura);
  }
  // A single variable puts its name in the title and needs no legend. This is settled before the
  // series may be cleared below, so the count is that of the variables chosen.
  const bool una = Chart6.series.size() == 1;
  if (una) Chart6.titulo = {p.Texto() + "    " + Chart6.series[0].titulo};
  Chart6.leyenda = una ? LugarLeyenda::Ninguno : LugarLeyenda::Abajo;
  // Mixed units on one axis leave the chart empty rather than misleading. It is refreshed before
  // the message, so the old curves are gone while the user reads it.
  if (distintas) Chart6.series.clear();
  Chart6.Refresh();
  if (distintas)
    servicios().Mensaje("En cada eje solo se representan variables con las mismas unidades", "AVISO");
}

void TResultadosT::Chart8MouseMove(TObject*, const PuntoEjes& donde) {
  Edit1.Text(TextoInstante(float(donde.x)));
}
void TResultadosT::Chart6MouseMove(TObject*, const PuntoEjes& donde) {
  Edit2.Text(TextoInstante(float(donde.x)));
}

void TResultadosT::Button2Click(TObject*) {
  const Espera espera;
  std::vector<std::string> marcadas;
  // Goes from the bottom of the tree to the top, so the names reach GenerarTablaNumerica in
  // reverse order. Toggling takes the mark off, which leaves the plain name of the variable.
  for (int i = LVVariables.Count() - 1; i >= 0; --i)
    if (const std::string& t = LVVariables.Items(i).Text; EsVariableMarcada(t))
      marcadas.push_back(AlternarMarcaVariable(t));
  const Celdas celdas = series->GenerarTablaNumerica(marcadas);
  SGResultados.DefaultColWidth(80);
  for (int c = 0; c < 4; ++c) SGResultados.ColWidth(c, 44);
  // The first row sets the number of columns, so the table must have at least one row, and no
  // later row may be longer. Celdas is indexed by row and then column, the grid by column and then
  // row.
  SGResultados.Size(int(celdas[0].size()), int(celdas.size()));
  for (std::size_t f = 0; f < celdas.size(); ++f)
    for (std::size_t c = 0; c < celdas[f].size(); ++c) SGResultados.Cells(int(c), int(f), celdas[f][c]);
}

void TResultadosT::Button1Click(TObject*) {
  // Makes the table again first, because marks changed in the tree since the last time aren't in
  // the grid yet and would be missing from the export.
  Button2Click(nullptr);
  Celdas celdas(SGResultados.RowCount());
  for (int f = 0; f < SGResultados.RowCount(); ++f)
    for (int c = 0; c < SGResultados.ColCount(); ++c) celdas[f].push_back(SGResultados.Cells(c, f));
  ExportarTexto(TextoCeldas(celdas));
}
