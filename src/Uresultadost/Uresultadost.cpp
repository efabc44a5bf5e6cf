/*
 * Runs the results window: it calculates the variants, shows the sheets that suit the building and
 * the kind of simulation, and links each sheet to the method that fills it. FormCreate follows a
 * strict order, with the calculation first, then the visibility of the sheets and the service
 * lists, and Preparar last. An interrupted calculation leaves before any of that. The remaining
 * handlers serve printing, the charts and the alignment of the tables.
 */
#include "Uresultadost/Uresultadost.h"
#include "calculo/series/series.h"
#include "calculo/variantes.h"
#include "Edificio/textos.h"
#include "Uform1/paginas.h"
#include "Uform1/Uform1.h"

TResultadosT* ResultadosT = nullptr;

TResultadosT::TResultadosT(TComponent* dueno) : TPagina(dueno) {}
TResultadosT::~TResultadosT() = default;

#define VENTANA TResultadosT
#define MARCO "Uform1/marco_pagina.tabla"
#define TABLA "Uresultadost/Uresultadost.tabla"
#include "plataforma/controles/montar.inc"

namespace {
// Each entry joins a sheet, the method that shows it and the one that saves it, null where the
// sheet has nothing to save. Only the improvement notes and the visits write back.
const std::initializer_list<Pagina<TResultadosT>> PAGINAS = {
    {&TResultadosT::TabSheet3, &TResultadosT::MostrarCalificacion, nullptr},
    {&TResultadosT::TabSheet2, &TResultadosT::RellenarTablasMensuales, nullptr},
    {&TResultadosT::TabSheet9, &TResultadosT::RefrescarHorarios, nullptr},
    {&TResultadosT::TabSheet4, &TResultadosT::RellenarDetalle, nullptr},
    {&TResultadosT::TabSheet5, &TResultadosT::RellenarMejoras, nullptr},
    {&TResultadosT::TabSheet8, &TResultadosT::RellenarNotasMejoras, &TResultadosT::GuardarNotasMejoras},
    {&TResultadosT::TabSheet1, &TResultadosT::MostrarVisitas, &TResultadosT::GuardarVisitas},
    {&TResultadosT::TabSheet7, &TResultadosT::MostrarObjetoReferencia, nullptr},
    {&TResultadosT::TSComparacion, &TResultadosT::RellenarComparacion, nullptr},
};

// Finds the first chart among the controls that share the button's parent. Both callers
// dereference the result, so a chart button must be placed beside its chart.
TChart* GraficaDe(const TObject& boton) {
  for (TObject* c : boton.Parent()->Hijos())
    if (c->clase == Clase::Chart) return static_cast<TChart*>(c);
  return nullptr;
}
} // namespace

bool TResultadosT::EsMia(const std::string& clave) const {
  return clave == PAG_RESULTADOS || clave == PAG_COMPARACION;
}

// The variants are calculated while the window before is still in sight, with its gauge.
void TResultadosT::FormCreate(TObject*) {
  {
    // Lives only in this inner block, so the wait ends before any change of page.
    const Espera espera;
    CalcularTodasVariantes();
  }
  if (entorno.CalculoInterrumpido) {
    // Cleared before leaving, so that the same interruption is not handled twice.
    entorno.CalculoInterrumpido = false;
    IrAPagina(*this, PAG_TITULO);
    return;
  }
  const DatosGenerales& d = EdificioActivo()->ObtenerDatosGenerales();
  const bool certifica = d.Tiposimulacion != SIM_SIMULACION;
  for (TTab* hoja : {&TabSheet3, &TabSheet5, &TabSheet1}) hoja->TabVisible(certifica);
  TabSheet7.TabVisible(certifica && d.EsTerciario());
  // TabSheet3 has just been hidden along with the other certification sheets, so a visible one is
  // made active.
  if (!certifica) PageControl4.ActivePage(&TabSheet2);
  if (d.EsTerciario()) {
    const Silencio silencio(this);
    // The two lists do not share an order: index 1 is heating here and hot water in RGServicio2,
    // so an index cannot be passed from one to the other.
    RGServicioMes.Items({"Total", "Calefacción", "Refrigeración", "Ventilación", "ACS", "Iluminación"});
    RGServicioMes.ItemIndex(0);
    RGServicio2.Items({"Total", "ACS", "Calefacción", "Refrigeración", "Ventilación", "Iluminación"});
    RGServicio2.ItemIndex(0);
  }
  // Progress is shown here only once the calculation is over; FormDestroy gives it back to Form1.
  MostrarProgresoAqui();
  Preparar(PAGINAS);
}

void TResultadosT::FormDestroy(TObject*) { Form1->MostrarProgresoAqui(); }

void TResultadosT::SBImpresorClick(TObject* Sender) {
  if (Form1->DatosGeneralesCompletos())
    TPagina::SBImpresorClick(Sender);
  else
    servicios().Mensaje(
        "No se imprime nada. Faltan datos generales obligatorios del edificio y(o del certificador", "AVISO");
}

void TResultadosT::CopiarGraficaClick(TObject* Sender) { servicios().CopiarGrafica(*GraficaDe(*Sender)); }
void TResultadosT::ImprimirGraficaClick(TObject* Sender) { servicios().VistaPrevia(*GraficaDe(*Sender)); }

void TResultadosT::CifrasDraw(TObject*, int col, int fila, EstiloCelda& estilo) {
  // Column 0 keeps its own alignment; in the others the heading row is centred and the figures go
  // to the right.
  if (col > 0) estilo.alineacion = fila ? Alineacion::Derecha : Alineacion::Centro;
}
