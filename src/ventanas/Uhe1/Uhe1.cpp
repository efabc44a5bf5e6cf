/*
 * Holds the active variant against the sections of the building code and shows the outcome tab by
 * tab. The variants are calculated before the tabs are prepared; MostrarHojas then makes the
 * checks together and keeps their outcomes in members, from which the methods of the single tabs
 * write labels, charts and grids. Verdicts share one way of being shown, red when they fail.
 */
#include "Uhe1/Uhe1.h"
#include "Uform1/campos.h"
#include "Uform1/paginas.h"
#include "Uform1/Uform1.h"

THE1* HE1 = nullptr;

THE1::THE1() = default;
THE1::~THE1() = default;

// These names are parameters of montar.inc and must stand before it. The table is the one that
// declares the controls in the class, so both follow the same list.
#define VENTANA THE1
#define MARCO "Uform1/marco_pagina.tabla"
#define TABLA "Uhe1/Uhe1.tabla"
#include "plataforma/controles/montar.inc"

namespace {
const std::initializer_list<Pagina<THE1>> PAGINAS = {
    {&THE1::TSimplificado, &THE1::MostrarHE0, nullptr},
    {&THE1::TCumlimientoG, &THE1::MostrarDemanda, nullptr},
    {&THE1::TMaximosG, &THE1::MostrarValoresMaximos, nullptr},
    {&THE1::TCondensacionesG, &THE1::MostrarCondensaciones, nullptr},
    {&THE1::Tlimite, &THE1::MostrarLimites, nullptr},
    {&THE1::TabSheet1, &THE1::MostrarResultadosHE2, nullptr},
    {&THE1::TabSheet4, &THE1::LlenarHE3, nullptr},
    {&THE1::TabSheet5, &THE1::LlenarHE4, nullptr},
    {&THE1::TabSheet6, &THE1::MostrarDatosHE5, nullptr},
};
} // namespace

bool THE1::EsMia(const std::string& clave) const { return clave == PAG_HE; }

void THE1::FormCreate(TObject*) {
  if (!CalcularVariantes()) return;
  PageControl5.ActivePage(&TMaximosG);
  Preparar(PAGINAS);
}

void THE1::MostrarHojas() {
  if (!MostrarSiHayResultados(PageControl4, LSinResultados)) return;
  const Edificio& edificio = *EdificioActivo();
  // Checked here and not when a tab opens, because a tab has to be highlighted before anyone looks
  // at it.
  he0 = ComprobarHE0(edificio);
  he3 = ComprobarHE3(edificio);
  he4 = ComprobarHE4(edificio);
  TSimplificado.Highlighted(he0.Falla());
  TabSheet4.Highlighted(he3.Falla());
  TabSheet5.Highlighted(he4.aporte.Falla());
  ComprobarHE1();
  ComprobarHE5();
}

void THE1::MostrarVeredicto(TLabel& rotulo, bool falla, const std::string& texto) {
  rotulo.Caption(texto);
  rotulo.FontColor(falla ? clRed : clAutomatico);
  rotulo.Bold(true);
}

void THE1::MostrarExigencia(const Exigencia& e, TEdit& valor, TEdit& limite, int decimales,
                            TLabel& veredicto) {
  // Indexed by the verdict's number, so the order must follow the enum Veredicto.
  constexpr const char* TEXTOS[] = {"No Aplicable", "Cumple", "No Cumple"};
  MostrarCampo(valor, e.valor, decimales);
  MostrarCampo(limite, e.limite, decimales);
  valor.Color(e.Falla() ? clRed : clSilver);
  MostrarVeredicto(veredicto, e.Falla(), TEXTOS[int(e.veredicto)]);
}

void THE1::CumplimientoDraw(TObject* Sender, int col, int fila, EstiloCelda& estilo) {
  const TGrid& g = *static_cast<TGrid*>(Sender);
  // Figures are known by their first character: "-3,2" and "12" go to the right, and so does
  // "---".
  const std::string& texto = g.Cells(col, fila);
  if (fila == 0)
    estilo.alineacion = Alineacion::Centro;
  else if (!texto.empty() && (texto[0] == '-' || (texto[0] >= '0' && texto[0] <= '9')))
    estilo.alineacion = Alineacion::Derecha;
  if (g.Cells(1, fila) == "---") estilo.texto = clGray; // the building has none
  for (int c = 0; c < g.ColCount(); ++c)
    if (g.Cells(c, fila) == "No cumple" || g.Cells(c, fila) == "No Cumple") estilo.fondo = clRed;
}
