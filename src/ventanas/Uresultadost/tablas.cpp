// The monthly tables, and the building beside its reference.
#include "calculo/resultados/colores.h"
#include "calculo/resultados/objeto_referencia.h"
#include "calculo/resultados/resumen.h"
#include "proyecto/exportar.h"
#include "Uform1/Uform1.h"
#include "Uresultadost/Uresultadost.h"
#include <algorithm>

namespace {
using V = TResultadosT;

// Of each choice, from top to bottom.
constexpr std::array<TGrid V::*, 3> TABLAS[] = {
    {&V::SGMensual_Cale, &V::SGDefecto},
    {&V::SGMensual_Cale, &V::SGMensual_Solar, &V::SGDemanda_Mensual},
    {&V::SGMensual_Cale, &V::SGDemanda_Mensual}};
} // namespace

// Shared by the screen and the SpeedButton3Click export, so both follow the same radio groups.
std::vector<CuadroMensual> TResultadosT::CuadrosElegidos() const {
  using S = ServicioEnergia;
  // Indexed by the position chosen in RGServicioMes, so the order must match its items: 0 is the
  // empty optional, meaning no single service, and 3 is Ventilacion.
  constexpr std::optional<S> SERVICIOS[] = {{},     S::Calefaccion, S::Refrigeracion, S::Ventilacion,
                                            S::ACS, S::Iluminacion};
  // A radio group with nothing chosen may give -1; max turns that into 0, the first option, and
  // keeps the array index from going negative.
  return CuadrosMensuales(*EdificioActivo(), SeleccionMensual(std::max(RGSeleccion.ItemIndex(), 0)),
                          SERVICIOS[std::max(RGServicioMes.ItemIndex(), 0)],
                          CONSUMOS[std::max(RGTipoResultado.ItemIndex(), 0)]);
}

void TResultadosT::RellenarTablasMensuales() {
  const auto seleccion = SeleccionMensual(std::max(RGSeleccion.ItemIndex(), 0));
  const bool porServicio = seleccion == SeleccionMensual::PorServicio;
  RGServicioMes.Visible(porServicio);
  RGTipoResultado.Visible(porServicio);
  Label39.Visible(seleccion == SeleccionMensual::Fotovoltaica);
  for (TLabel* rotulo : {&Label101, &Label39}) rotulo->Bold(true);
  const std::vector<CuadroMensual> cuadros = CuadrosElegidos();
  // The enum value is the row of TABLAS, so both must keep the same order.
  const auto& suyas = TABLAS[int(seleccion)];
  for (TGrid V::*grid : {&V::SGMensual_Cale, &V::SGMensual_Solar, &V::SGDefecto, &V::SGDemanda_Mensual}) {
    // The position in the row is also the index of the table to show. For row 1, SGMensual_Solar
    // gives 1 and takes cuadros[1]; SGDefecto is not found, gives 3 and is hidden, as long as
    // there are at most three tables.
    const auto i = std::size_t(std::ranges::find(suyas, grid) - suyas.begin());
    TGrid& g = this->*grid;
    g.Visible(i < cuadros.size());
    // A hidden grid keeps its old cells until it is next shown and refilled.
    if (i >= cuadros.size()) continue;
    g.DefaultColWidth(69);
    g.ColWidth(0, 290);
    Rellenar(g, CeldasCuadro(cuadros[i]));
  }
}

void TResultadosT::SpeedButton1Click(TObject*) { ExportarTexto(TextoMensuales(*EdificioActivo())); }

void TResultadosT::SpeedButton3Click(TObject*) { ExportarTexto(TextoMensuales(CuadrosElegidos())); }

void TResultadosT::MostrarObjetoReferencia() {
  SGRef.DefaultColWidth(120);
  SGRef.ColWidth(0, 340);
  SGRef.ColWidth(5, 180);
  Rellenar(SGRef, CeldasReferencia(*EdificioActivo(), RGUnidades.ItemIndex() == 1));
  Label38.Caption(ComprobarValidez(*EdificioActivo()).texto);
}

void TResultadosT::SGRefDrawCell(TObject*, int col, int fila, EstiloCelda& estilo) {
  // Only a single character in column 4 counts as a letter; longer or empty text keeps its
  // background.
  if (const std::string& letra = SGRef.Cells(4, fila); col == 4 && letra.size() == 1)
    estilo.fondo = ColorLetra(letra);
  // Column 0 below the header keeps the alignment it came with.
  if (fila == 0 || col > 3)
    estilo.alineacion = Alineacion::Centro;
  else if (col > 0)
    estilo.alineacion = Alineacion::Derecha;
}

void TResultadosT::SpeedButton2Click(TObject*) {
  // Reads the same unit choice as MostrarObjetoReferencia, so the export matches a freshly filled
  // grid.
  Celdas celdas = CeldasReferencia(*EdificioActivo(), RGUnidades.ItemIndex() == 1);
  // Shorter rows gain empty cells; one longer than 15 would be cut.
  for (auto& fila : celdas) fila.resize(15); // as wide as the monthly tables
  ExportarTexto("Detalle edificio objeto / referencia;\r\n" + TextoCeldas(celdas));
}
