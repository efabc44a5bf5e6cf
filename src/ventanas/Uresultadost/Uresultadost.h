#pragma once
// The results: letters, where the energy goes, series, improvements, variants side by side.
// Its controls stand in a table a page; what the pages show comes ready from calculo/resultados, series and
// mejoras.
#include "calculo/resultados/mensuales.h"
#include "Uresultadost/pagina_resultados.h"
#include <memory>

class SeriesHorarias;
struct PeriodoElegido;
struct Tarta;

// Of the tables of measures: a group, heads, a note, or measures side by side.
struct LineaMejoras {
  std::vector<std::string> textos;
  std::vector<int> medidas;
  std::vector<TColor> colores; // of their results
  bool titulo = false;
};

class TResultadosT : public TPaginaResultados {
public:
  TResultadosT(); // out of line: it makes hundreds of controls
  ~TResultadosT() override;
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Uresultadost/Uresultadost.tabla"
#undef CONTROL

  // Frame (Uresultadost.cpp)
  void FormCreate(TObject*) override;
  void MostrarHojas() override;
  bool EsMia(const std::string& clave) const override;
  void FormResize(TObject*) override;

  // Letters (resumen.cpp)
  void MostrarCalificacion();
  void RGCalificacionClick(TObject*) { MostrarCalificacion(); }
  void BitBtn6Click(TObject*); // the file for the administration
  void Button3Click(TObject*);

  // Tables (tablas.cpp)
  std::vector<CuadroMensual> CuadrosElegidos() const;
  void RellenarTablasMensuales();
  void MostrarObjetoReferencia();
  void RGServicioMesClick(TObject*) { RellenarTablasMensuales(); }
  void RGUnidadesClick(TObject*) { MostrarObjetoReferencia(); }
  void SGRefDrawCell(TObject*, int col, int fila, EstiloCelda& estilo);
  void SpeedButton1Click(TObject*);
  void SpeedButton2Click(TObject*);
  void SpeedButton3Click(TObject*);

  // Charts of the year (graficas.cpp)
  void RellenarDetalle();
  void RellenarComparacion();
  void RGTipoSalidaClick(TObject*) { RellenarDetalle(); }
  void RGTipoResulClick(TObject*) { RellenarComparacion(); }

  // Hours (horarios.cpp)
  std::string VariableSeleccionada; // label of the variable last chosen in the tree
  void RefrescarHorarios();         // another variant, or the page comes into sight
  void DibujarHorarios();           // the tab in front
  void LVVariablesClick(TObject*);
  void PageControl3Change(TObject*);
  void PeriodoChange(TObject*) { DibujarHorarios(); }
  void Chart8MouseMove(TObject*, const PuntoEjes& donde);
  void Chart6MouseMove(TObject*, const PuntoEjes& donde);
  void Button2Click(TObject*);
  void Button1Click(TObject*);

  // Improvements (mejoras.cpp)
  void MostrarMejoras(); // the page comes into sight: with the results of what was chosen
  void RellenarTablasMejoras();
  void TipoDatosClick(TObject*) { RellenarTablasMejoras(); }
  void PageControl5Change(TObject*) { RellenarTablasMejoras(); }
  void SGMejorasClick(TObject* Sender);
  void SGMejorasDraw(TObject* Sender, int col, int fila, EstiloCelda& estilo);
  void ECosteExit(TObject*);
  void BBAnalisisPuntualClick(TObject*);

  // Notes for the certificate (anotaciones.cpp)
  void MostrarVisitas();
  void RellenarNotasMejoras();
  void GuardarNotasMejoras();
  void GuardarVisitas();
  void CBVisitasChange(TObject*);
  void FechaVisitaChange(TObject* Sender);
  void NotaExit(TObject* Sender);

private:
  void MostrarTarta(TChart& chart, const Tarta& tarta);
  void DibujarGraficaHoraria(const std::string& variable);
  void DibujarGraficaXY();
  void DibujarGraficaDobleEje();
  void RellenarCombosEjes();
  PeriodoElegido Periodo(int selectores); // 1 to 3; shows those that count
  void MostrarOcultarVisitas();
  std::unique_ptr<SeriesHorarias> series; // of the variant in sight, as soon as its hours are asked for
  std::array<std::vector<LineaMejoras>, 3> mejoras; // by table
  const LineaMejoras& LineaDe(const TObject& tabla, int fila) const;
  int MedidaEn(const TGrid& tabla, int col, int fila) const;
};

extern TResultadosT* ResultadosT;
