/*
 * Calculates the variants before a window of results opens, shows its sheets or the reason why
 * there are none, and serves its charts and tables. CalcularVariantes runs the calculation from
 * Form1 and then takes over the progress display, which FormDestroy hands back to Form1. When no
 * variant has results it goes to the title page instead. Rellenar puts the figures in a grid, and
 * CifrasDraw styles each cell from the text it finds there.
 */
#include "Uresultadost/pagina_resultados.h"
#include "calculo/calculo.h"
#include "calculo/impedimentos.h"
#include "calculo/validacion.h"
#include "calculo/variantes.h"
#include "plataforma/texto.h"
#include "Uform1/paginas.h"
#include "Uform1/Uform1.h"
#include <algorithm>

TPaginaResultados::~TPaginaResultados() = default;

bool TPaginaResultados::CalcularVariantes() {
  {
    const Espera espera;
    Form1->Calcular(CalcularTodasVariantes);
  }
  MostrarProgresoAqui();
  entorno.CalculoInterrumpido = false;
  // One variant with results is enough; the active one may still have none, which
  // MostrarSiHayResultados deals with.
  for (Edificio* e : entorno.GestorEdificios->Variantes())
    if (e->ObtenerCalculo()->TieneResultados) return true;
  IrAPagina(*this, PAG_TITULO);
  return false;
}

bool TPaginaResultados::MostrarSiHayResultados(TPages& hojas, TLabel& motivo) {
  const Edificio& e = *EdificioActivo();
  const bool hay = e.ObtenerCalculo()->TieneResultados;
  hojas.Visible(hay);
  motivo.Visible(!hay);
  motivo.FontColor(clRed);
  motivo.Caption(hay ? "" : ImpedimentoCalificacion(e));
  return hay;
}

void TPaginaResultados::FormDestroy(TObject*) { Form1->MostrarProgresoAqui(); }

void TPaginaResultados::SBImpresorClick(TObject* Sender) {
  const std::string faltan = DatosGeneralesQueFaltan(EdificioActivo()->ObtenerDatosGenerales());
  if (faltan.empty())
    TPagina::SBImpresorClick(Sender);
  else
    servicios().Mensaje(
        "No se imprime nada. Faltan datos generales obligatorios del edificio y(o del certificador: " +
            faltan + ". Escríbalos en «Titulo»",
        "AVISO");
}

static const Grafica& GraficaDe(const TObject& boton) {
  // Takes the first chart among the button's siblings and uses what find returns directly, so the
  // parent must hold one.
  return static_cast<TChart&>(**std::ranges::find(boton.Parent()->Hijos(), Clase::Chart, &TObject::clase));
}
void TPaginaResultados::CopiarGraficaClick(TObject* Sender) { servicios().CopiarGrafica(GraficaDe(*Sender)); }
void TPaginaResultados::ImprimirGraficaClick(TObject* Sender) { servicios().VistaPrevia(GraficaDe(*Sender)); }

// The figures that count stand out: totals are bold, zeros pale.
void TPaginaResultados::CifrasDraw(TObject* Sender, int col, int fila, EstiloCelda& estilo) {
  const TGrid& g = *static_cast<TGrid*>(Sender);
  if (col > 0) estilo.alineacion = fila ? Alineacion::Derecha : Alineacion::Centro;
  estilo.negrita = fila > 0 && IgualSinCaja(g.Cells(0, fila), "TOTAL");
  // "0" and "0,00" go grey; "0,05" doesn't, because of its 5.
  if (const std::string& texto = g.Cells(col, fila);
      !estilo.negrita && texto.starts_with("0") && texto.find_first_not_of("0,") == texto.npos)
    estilo.texto = clGray;
}

void TPaginaResultados::Rellenar(TGrid& g, const Celdas& celdas) {
  if (celdas.empty()) return g.Clear();
  // The first row sets the width; the others need at least as many cells.
  g.Size(int(celdas[0].size()), int(celdas.size()));
  for (int f = 0; f < g.RowCount(); ++f)
    for (int c = 0; c < g.ColCount(); ++c) g.Cells(c, f, celdas[f][c]);
}
