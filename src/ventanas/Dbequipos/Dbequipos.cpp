/*
 * Draws the correction curves of one heating or cooling equipment and lets their coefficients be
 * edited on a copy. Cargar keeps the address of the record, copies it, picks the tabs, fills the
 * grids and draws. An edit goes from the cell editor through Coeficiente into the copy, marks it
 * as changed and redraws the charts. The record itself is written by BitBtn74Click, which
 * FormCloseQuery also calls when the user answers yes. FILAS ties grids, editor and write-back
 * together. Cargar has to run before the rest, because original is null until then.
 */
#include "Dbequipos/Dbequipos.h"
#include "calculo/calculo.h"
#include "calculo/instalaciones/curvas.h"
#include "Edificio/clases_generador.h"
#include "Edificio/Edificio.h"
#include "plataforma/numero.h"
#include "Uform1/campos.h"
#include "Uform1/Uform1.h"
#include <cmath>

TbdEquipos* bdEquipos = nullptr;

TbdEquipos::TbdEquipos() { Maximizada = OcupaVentana = true; }
TbdEquipos::~TbdEquipos() = default;

#define VENTANA TbdEquipos
#define TABLA "Dbequipos/Dbequipos.tabla"
#include "plataforma/controles/montar.inc"

namespace {

using V = TbdEquipos;
using I = Instalaciones;
using Curva = float (*)(float, float, const I&);

// The coefficients are pointers to members, not values, so one row serves both the working copy
// and the original record: Coeficiente applies them to the first, BitBtn74Click to both.
struct FilaCurva {
  TGrid V::*tabla;
  const char* rotulo;
  std::vector<float I::*> coeficientes;
};
// Pastes the digit onto the name: SEIS(aaQ) lists &I::aaQ0 to &I::aaQ5, so the members must be
// numbered from 0 without gaps.
#define SEIS(f)                                                                                              \
  { &I::f##0, &I::f##1, &I::f##2, &I::f##3, &I::f##4, &I::f##5 }
#define CUATRO(f)                                                                                            \
  { &I::f##0, &I::f##1, &I::f##2, &I::f##3 }
// The order matters: the n-th entry of a grid is its row n, under the heads. "Consumo según carga
// parcial" is the fifth of SGCalor and so its row 5. Entries of different grids may be mixed, as
// each grid counts its own.
const FilaCurva FILAS[] = {{&V::SGCalor, "Capacidad, The > cambio", SEIS(aaQ)},
                           {&V::SGCalor, "Capacidad, The <= cambio", SEIS(abQ)},
                           {&V::SGCalor, "Consumo, The > cambio", SEIS(baQ)},
                           {&V::SGCalor, "Consumo, The <= cambio", SEIS(bbQ)},
                           {&V::SGCalor, "Consumo según carga parcial", CUATRO(cQ)},
                           {&V::SGFrio, "Capacidad total", SEIS(aR)},
                           {&V::SGFrio, "Consumo", SEIS(bR)},
                           {&V::SGFrio, "Consumo según carga parcial", CUATRO(cR)},
                           {&V::SGGenerador, "Rendimiento generador(fcp)", CUATRO(cC)},
                           {&V::SGGenerador, "Rendimiento generador(Timp)", CUATRO(gC)}};
#undef SEIS
#undef CUATRO

// How a machine answers to the outdoor temperature, for three states of what it heats or cools.
struct Maquina {
  // The three values in calor and frio are the first argument of the curves and give one line each
  // in a chart; the variable names go before them in the legend. desdeFrio and hastaFrio bound the
  // outdoor temperatures of the cooling charts, both included.
  const char *defectoCalor, *defectoFrio;
  const char *nominalCalor, *nominalFrio;
  const char *variableCalor, *variableFrio;
  float calor[3], frio[3];
  Curva capacidadCalor, consumoCalor, capacidadFrio, consumoFrio;
  int desdeFrio, hastaFrio;
};
constexpr Maquina AIRE = {
    "Comportamiento equipos por defecto Aire-Aire Calener VyP",
    "Comportamiento equipos por defecto Aire-Aire Calener VyP",
    "Temp.seca ext = Te = 7ºC    Temp.húmeda ext = The = 6ºC    Temp.seca int Ti = 20ºC",
    "Temp.seca int = Ti = 27ºC    Temp.húmeda int = Thi = 19ºC    Temp.seca ext Te = 35ºC",
    "Ti",
    "Thi",
    {20, 22, 25},
    {17, 19, 21},
    FactorCapacidadCalefaccionAA,
    FactorConsumoCalefaccionAA,
    FactorCapacidadTotalRefrigeracion,
    FactorConsumoRefrigeracion,
    20,
    45};
// Serves whatever isn't air to air, since Dibujar has just these two to choose from; a boiler gets
// it too, although its machine tabs are hidden.
constexpr Maquina AGUA = {
    "Comportamiento equipos por defecto Aire-Agua Calener VyP",
    "Comportamiento equipos por defecto Aire-Agua Calener GT",
    "Temp.seca ext = Te = 7ºC    Temp.húmeda ext = The = 6ºC    Temp.agua entrada Twi = 40ºC    "
    "Temp.agua salidaa Tws = 45ºC",
    "Temp.seca ext = Te = 35ºC    Temp.agua entrada Twi = 12ºC    Temp.agua salida Tws = 7ºC",
    "Tws",
    "Tws",
    {35, 45, 55},
    {7, 10, 15},
    FactorCapacidadCalefaccionBC,
    FactorConsumoCalefaccionBC,
    FactorCapacidadEnfriadora,
    FactorConsumoEnfriadora,
    15,
    40};

// Leaves the chart with empty series, so a redraw doesn't add its points to the old ones. If
// valores is given it must hold as many numbers as there are series; "Ti" with 20 is then called
// "Ti=20ºC". A single series needs no legend.
void Preparar(TChart& chart, const char* abajo, const char* izquierda, int series, const char* variable = "",
              const float* valores = nullptr) {
  chart.titulo = {izquierda};
  chart.abajo.titulo = abajo;
  chart.leyenda = series > 1 ? LugarLeyenda::Arriba : LugarLeyenda::Ninguno;
  chart.series.clear();
  for (int i = 0; i < series; ++i)
    chart.series.emplace_back(ClaseSerie::Linea,
                              valores ? std::string(variable) + "=" + FormatearDecimal(valores[i], 0) + "ºC"
                                      : izquierda);
}

// Gives 0 instead of a point that can't be drawn: for a divisor of zero, below zero or NaN, as the
// comparison is false for NaN as well, and for a dividend that isn't finite.
float Cociente(float a, float b) { return b > 0 && std::isfinite(a) ? a / b : 0; }

// Capacity, input and their ratio over the outdoor temperature.
void DibujarTemperaturas(TChart& capacidad, TChart& consumo, TChart& rendimiento, const char* (&titulos)[3],
                         const char* eje, const char* variable, const float (&valores)[3], int desde,
                         int hasta, Curva fCapacidad, Curva fConsumo, const I& e) {
  // Holds the charts in the order of titulos: capacity, input, ratio. All three get the same axis
  // and legend, as they are drawn over the same temperatures.
  TChart* const charts[] = {&capacidad, &consumo, &rendimiento};
  for (int i = 0; i < 3; ++i) Preparar(*charts[i], eje, titulos[i], 3, variable, valores);
  for (int t = desde; t <= hasta; ++t)
    for (int n = 0; n < 3; ++n) {
      // The state of what is heated or cooled goes first and the outdoor temperature second; the
      // curves take both as plain floats, so the compiler wouldn't notice an exchange. With q =
      // 0.9 and w = 1.2 the third chart gets 0.75.
      const float q = fCapacidad(valores[n], float(t), e), w = fConsumo(valores[n], float(t), e);
      capacidad.series[n].AddXY(t, q);
      consumo.series[n].AddXY(t, w);
      rendimiento.series[n].AddXY(t, Cociente(q, w));
    }
  for (TChart* c : charts) c->Refresh();
}

// Steps through the load in whole per cents, 101 points. The second chart is load over input: at
// 50 % with a factor of 0.625 it shows 0.5 / 0.625 = 0.8. At no load the ratio is 0, whatever the
// curve gives.
void DibujarCargaParcial(TChart& consumo, TChart& rendimiento, const char* tConsumo, const char* tRendimiento,
                         float (*parcial)(float, const I&), const I& e) {
  Preparar(consumo, "fcp (%)", tConsumo, 1);
  Preparar(rendimiento, "fcp (%)", tRendimiento, 1);
  for (int i = 0; i <= 100; ++i) {
    const float f = 0.01f * float(i), g = parcial(f, e);
    consumo.series[0].AddXY(i, g); // of that at full load
    rendimiento.series[0].AddXY(i, Cociente(f, g));
  }
  consumo.Refresh();
  rendimiento.Refresh();
}
} // namespace

// Returns when the window closes. The window keeps the address of equipo and may write to it until
// then, so the record must not move or be destroyed meanwhile.
void MostrarCurvasEquipo(Instalaciones& equipo, int generador, const std::string& servicio) {
  auto ventana = CrearVentana(bdEquipos);
  bdEquipos->Cargar(equipo, generador, servicio);
  ventana->ShowModal();
}

void TbdEquipos::Cargar(Instalaciones& e, int generador, const std::string& servicio) {
  // From here on the window edits and draws the copy; the address is kept for BitBtn74Click alone.
  original = &e;
  equipo = e;
  Caption("Curvas de " + e.Seleccion);
  using M = ClaseGenerador::Maquina;
  const M clase = MaquinaDe(e.Seleccion);
  // A hybrid has two faces: with generador 2 its boiler curves are shown, with another value its
  // heat pump, through the test for maquina below. A plain boiler shows its curves when generador
  // isn't 2.
  const bool caldera = clase == (generador == 2 ? M::Hibrido : M::Caldera);
  const bool maquina =
      generador != 2 && (clase == M::AireAire || clase == M::AireAgua || clase == M::Hibrido);
  TSGeneradores.TabVisible(caldera);
  // The service takes away the side that it doesn't use: cooling alone hides the heating tab,
  // while heating, hot water or both hide the cooling one. Any other service leaves a machine
  // both.
  TSCalor.TabVisible(maquina && servicio != SERV_REFRIGERACION);
  TSFrio.TabVisible(maquina && servicio != SERV_CALEFACCION && servicio != SERV_ACS &&
                    servicio != SERV_ACSCAL);
  // Each visible tab replaces the one before as active, so the last one wins: heating before
  // cooling, and cooling before the boiler.
  for (TTab* hoja : {&TSGeneradores, &TSFrio, &TSCalor})
    if (hoja->TabVisible()) PageControl1.ActivePage(hoja);
  MostrarCoeficientes();
  Dibujar();
}

// Finds the coefficient behind a cell of the grid. The count in fila goes down at entries of that
// grid alone, because the left side of the && is tested first. SGCalor, column 2, row 5 gives cQ1;
// column 5 of that row gives null, as the curve has four. Row 0 drops to -1 at once and never
// meets 0, so the heads give null too.
float* TbdEquipos::Coeficiente(const TGrid& tabla, int col, int fila) {
  for (const FilaCurva& f : FILAS)
    if (&(this->*f.tabla) == &tabla && --fila == 0)
      return col >= 1 && col <= int(f.coeficientes.size()) ? &(equipo.*f.coeficientes[col - 1]) : nullptr;
  return nullptr;
}

void TbdEquipos::MostrarCoeficientes() {
  // The heads run from c0 to c5 while the columns run from 1 to 6, because column 0 holds the
  // names of the curves.
  for (TGrid* g : {&SGCalor, &SGFrio, &SGGenerador}) {
    g->DefaultColWidth(120);
    g->ColWidth(0, 230);
    for (int c = 1; c <= 6; ++c) g->Cells(c, 0, "c" + std::to_string(c - 1));
    int fila = 1;
    for (const FilaCurva& f : FILAS) {
      if (&(this->*f.tabla) != g) continue;
      g->Cells(0, fila, f.rotulo);
      for (int c = 1; c <= 6; ++c) {
        const float* valor = Coeficiente(*g, c, fila);
        // The cell holds a text rounded to eight decimals, while the copy keeps its float. A cell
        // without coefficient is left blank, which tells it from one whose value is 0.
        g->Cells(c, fila, !valor ? "" : *valor == 0 ? "0" : FormatearDecimal(*valor, 8));
      }
      ++fila;
    }
  }
  EditTeCambio.Text(FormatearDecimal(equipo.TeCambio, 1));
}

// Redraws the charts of hidden tabs as well, from the working copy, so changes show before they
// are accepted.
void TbdEquipos::Dibujar() {
  // Has to stay a reference: the test for the sensible capacity below compares its address with
  // that of AIRE, and a copy would never match.
  const Maquina& m = MaquinaDe(equipo.Seleccion) == ClaseGenerador::Maquina::AireAire ? AIRE : AGUA;
  for (auto [etiqueta, defecto, nominal] : {std::tuple(&LNominalCalor, m.defectoCalor, m.nominalCalor),
                                            {&LNominalFrio, m.defectoFrio, m.nominalFrio}})
    etiqueta->Caption(std::string(defecto) + "\nCondiciones nominales: " + nominal);
  const char* calor[] = {"CapCal_T", "ConCal_T", "COP_T"};
  DibujarTemperaturas(ChartCapCal_T, ChartConCal_T, ChartCOP_T, calor, "The (ºC)", m.variableCalor, m.calor,
                      -15, 25, m.capacidadCalor, m.consumoCalor, equipo);
  DibujarCargaParcial(ChartConCal_F, ChartCOP_F, "ConCal_F", "COP_F", FactorConsumoCargaParcialBC, equipo);
  const bool sensible = &m == &AIRE;
  const char* frio[] = {sensible ? "CapTRef_T" : "CapRef_T", "ConRef_T", "EER_T"};
  DibujarTemperaturas(ChartCapRef_T, ChartConRef_T, ChartEER_T, frio, "Te (ºC)", m.variableFrio, m.frio,
                      m.desdeFrio, m.hastaFrio, m.capacidadFrio, m.consumoFrio, equipo);
  DibujarCargaParcial(ChartConRef_F, ChartEER_F, "ConRef_F", "EER_F", FactorConsumoCargaParcialRefrigeracion,
                      equipo);

  // Sensible capacity also depends on the indoor dry temperature, hence one chart for 27 and
  // another for 25 degrees, each with the three wet temperatures of m.frio. For other machines
  // both charts are hidden and not computed.
  const std::pair<TChart*, float> sensibles[] = {{&CapSenRef_TAA_Ti27, 27}, {&CapSenRef_TAA_Ti25, 25}};
  for (auto [chart, interior] : sensibles) {
    chart->Visible(sensible);
    if (!sensible) continue;
    Preparar(*chart, "Te (ºC)", interior == 27 ? "CapSenRef_T_Ti27ºC" : "CapSenRef_T_Ti25ºC", 3,
             m.variableFrio, m.frio);
    for (int t = m.desdeFrio; t <= m.hastaFrio; ++t)
      for (int n = 0; n < 3; ++n)
        chart->series[n].AddXY(t,
                               FactorCapacidadSensibleRefrigeracion(m.frio[n], interior, float(t), equipo));
    chart->Refresh();
  }

  Preparar(ChartRend, "fcp (%)", "Rend _F", 1);
  Preparar(ChartRendT, "Timp", "Rend _T", 1);
  for (int i = 0; i <= 100; ++i)
    ChartRend.series[0].AddXY(i, FactorCargaParcialCaldera(0.01f * float(i), equipo));
  for (int t = 30; t <= 90; ++t) ChartRendT.series[0].AddXY(t, FactorTemperaturaCaldera(float(t), equipo));
  for (TChart* c : {&ChartRend, &ChartRendT}) {
    // A fixed scale keeps the curves comparable from one edit to the next; an automatic one would
    // stretch with them.
    c->izquierda.SetMinMax(0, 1.2);
    c->Refresh();
  }
}

void TbdEquipos::SGCurvasDraw(TObject*, int col, int fila, EstiloCelda& estilo) {
  if (col > 0) estilo.alineacion = fila ? Alineacion::Derecha : Alineacion::Centro;
}

// Lays the editor over the chosen cell if a coefficient stands behind it, and hides it over heads,
// names and blanks. Sender is cast without a check, so this handler is for grids alone.
void TbdEquipos::SGCurvasClick(TObject* Sender) {
  TGrid& g = *static_cast<TGrid*>(Sender);
  const bool editable = Coeficiente(g, g.Col(), g.Row());
  const Silencio silencio(this);
  if (editable) {
    ECoeficiente.Cubrir(g, g.Col(), g.Row());
    ECoeficiente.Text(g.Cells(g.Col(), g.Row()));
  }
  ECoeficiente.Visible(editable);
}

void TbdEquipos::ECoeficienteExit(TObject*) {
  TGrid* g = ECoeficiente.Cubre().tabla;
  const int col = ECoeficiente.Cubre().col, fila = ECoeficiente.Cubre().fila;
  // Text that wasn't changed ends here. Otherwise passing through a cell would replace the float
  // by its rounded text and mark the curves as changed.
  if (!ECoeficiente.Visible() || !g || ECoeficiente.Text() == g->Cells(col, fila)) return;
  // The pointer needs no test: SGCurvasClick shows the editor just over cells that have a
  // coefficient. If no value can be read, copy and mark stay as they were.
  if (const auto valor = LeerCampo(ECoeficiente, "Coeficiente", g->Cells(col, fila)))
    *Coeficiente(*g, col, fila) = *valor, cambiado = true;
  // The grid goes first, since the field then takes its text from the cell. After that both agree,
  // and leaving the field again changes nothing.
  MostrarCoeficientes();
  {
    const Silencio silencio(this);
    ECoeficiente.Text(g->Cells(col, fila));
  }
  Dibujar();
}

void TbdEquipos::EditTeCambioExit(TObject*) {
  const float tecleado = ValidarCampo(EditTeCambio, "Coeficiente", 1, equipo.TeCambio);
  if (tecleado == equipo.TeCambio) return;
  equipo.TeCambio = tecleado;
  cambiado = true;
  Dibujar();
}

// Copies the coefficients named in FILAS and the temperature of change, not the whole record, so
// its other fields keep what they hold. The results are invalidated after the write, as they came
// from the old curves.
void TbdEquipos::BitBtn74Click(TObject*) {
  for (const FilaCurva& f : FILAS)
    for (float I::*c : f.coeficientes) original->*c = equipo.*c;
  original->TeCambio = equipo.TeCambio;
  TFunBas::InvalidarResultados(EdificioActivo());
  cambiado = false;
}

void TbdEquipos::FormCloseQuery(TObject*, bool&) {
  // Comes before the test, so that a value still being typed can count as a change. Answering no
  // doesn't keep the window open: the flag for closing isn't touched, and the edits are lost with
  // the copy.
  ConfirmarEdicion();
  if (cambiado && servicios().Mensaje("¿Aceptar las modificaciones de las curvas?", "Confirmación",
                                      Botones::SiNo) == Respuesta::Si)
    BitBtn74Click(nullptr);
}
