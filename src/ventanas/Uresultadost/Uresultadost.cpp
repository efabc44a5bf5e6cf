/*
 * Sets up the results window: the page keys it answers to, the function that fills each tab, and
 * the tabs and services that suit the variant in hand. FormCreate calculates the variants first
 * and prepares the pages only if that succeeds. MostrarHojas then adapts the tabs to the active
 * building, whose purpose and use can differ from one variant to the next.
 */
#include "Uresultadost/Uresultadost.h"
#include "calculo/series/series.h"
#include "Edificio/textos.h"
#include "Uform1/paginas.h"
#include "Uform1/Uform1.h"

TResultadosT* ResultadosT = nullptr;

TResultadosT::TResultadosT() = default;
TResultadosT::~TResultadosT() = default;

#define VENTANA TResultadosT
#define MARCO "Uform1/marco_pagina.tabla"
#define TABLA "Uresultadost/Uresultadost.tabla"
#include "plataforma/controles/montar.inc"

namespace {
// Each row gives a tab, the method that fills it and the one that saves it. The last is null where
// the page has nothing of its own to save; the two pages of notes have one.
const std::initializer_list<Pagina<TResultadosT>> PAGINAS = {
    {&TResultadosT::TabSheet3, &TResultadosT::MostrarCalificacion, nullptr},
    {&TResultadosT::TabSheet2, &TResultadosT::RellenarTablasMensuales, nullptr},
    {&TResultadosT::TabSheet9, &TResultadosT::RefrescarHorarios, nullptr},
    {&TResultadosT::TabSheet4, &TResultadosT::RellenarDetalle, nullptr},
    {&TResultadosT::TabSheet5, &TResultadosT::MostrarMejoras, nullptr},
    {&TResultadosT::TabSheet8, &TResultadosT::RellenarNotasMejoras, &TResultadosT::GuardarNotasMejoras},
    {&TResultadosT::TabSheet1, &TResultadosT::MostrarVisitas, &TResultadosT::GuardarVisitas},
    {&TResultadosT::TabSheet7, &TResultadosT::MostrarObjetoReferencia, nullptr},
    {&TResultadosT::TSComparacion, &TResultadosT::RellenarComparacion, nullptr},
};
} // namespace

bool TResultadosT::EsMia(const std::string& clave) const {
  return clave == PAG_RESULTADOS || clave == PAG_COMPARACION;
}

void TResultadosT::FormCreate(TObject*) {
  if (CalcularVariantes()) Preparar(PAGINAS);
}

// Each variant has its own use and purpose.
void TResultadosT::MostrarHojas() {
  if (!MostrarSiHayResultados(PageControl4, LSinResultados)) return;
  const DatosGenerales& d = EdificioActivo()->ObtenerDatosGenerales();
  const bool certifica = d.Tiposimulacion != SIM_SIMULACION, terciario = d.EsTerciario();
  const Silencio silencio(this);
  for (TTab* hoja : {&TabSheet3, &TabSheet5, &TabSheet1}) hoja->TabVisible(certifica);
  TabSheet7.TabVisible(certifica && terciario);

  // The two lists have different orders on purpose of their readers: detalle must follow SERVICIOS
  // in graficas.cpp, which is read by the index chosen here.
  std::vector<std::string> mes{"Total", "Calefacción", "Refrigeración", "Ventilación", "ACS"},
      detalle{"Total", "ACS", "Calefacción", "Refrigeración", "Ventilación"};
  if (terciario)
    for (auto* servicios : {&mes, &detalle}) servicios->push_back("Iluminación");
  // An unchanged list means the user's choice can stay. Comparing mes is enough for both, because
  // the two differ between variants just by the lighting entry.
  if (RGServicioMes.Items() == mes) return;
  RGServicioMes.Items(mes);
  RGServicioMes.ItemIndex(0);
  RGServicio2.Items(detalle);
  RGServicio2.ItemIndex(0);
}
