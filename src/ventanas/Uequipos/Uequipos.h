#pragma once
// The installations of the active variant: tree of systems, equipment editors, ventilation, solar tabs.
// Its controls stand in a table a page; each page has its handlers in a file of the table's name.
#include "catalogo/equipos.h"
#include "Uequipos/disposicion_equipo.h"
#include "Uform1/marco.h"

class TTEquipos : public TPagina {
public:
  TTEquipos(); // out of line: it makes hundreds of controls
  ~TTEquipos() override;
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Uequipos/Uequipos.tabla"
#undef CONTROL

  // Frame (Uequipos.cpp)
  void FormCreate(TObject*) override;
  bool EsMia(const std::string& clave) const override;
  void MostrarHojas() override; // collectors: while some hot water comes from the sun
  void SBDuplicarClick(TObject*) override;

  // Tree, new systems, view mode (arbol.cpp)
  int SistemaEnEditor = 0;           // counted from 1; 0: none
  bool MostrarDetalleEquipo = false; // the eye is open
  void RefrescarInstalaciones();
  void RellenarArbolSistemas(); // its captions follow the data; the same node stays chosen
  void MostrarNodoSeleccionado();
  void SeleccionarNodo(int posicion); // and shows it
  void ActualizarTiposGeneradorCreacion();
  void LVSistemasClick(TObject*) { MostrarNodoSeleccionado(); }
  void RGTipoServicioClick(TObject*) { ActualizarTiposGeneradorCreacion(); }
  void RGTipologiaInstalacionClick(TObject*) { ActualizarTiposGeneradorCreacion(); }
  void BitBtn3Click(TObject*);
  void BBEliminaServicioClick(TObject*);
  void RGModo_Vision2Click(TObject*);
  void SBOjoAbiertoClick(TObject*) { AbrirOjo(true); }
  void SBOjocerradoClick(TObject*) { AbrirOjo(false); }

  // The equipment in the editor (equipo.cpp)
  Instalaciones* EquipoEnEditor() const; // null: none
  void CargarInstalacion();              // record -> panel
  void ColocarPanelesEquipo();           // what applies to it
  void GuardarInstalacion();             // what was typed -> record, and what follows from it
  void CambioControlEquipo(TObject* Sender);
  void EditfExit(TObject*) { GuardarInstalacion(); }

  // Catalogue, curves and notes on estimated figures (catalogo.cpp)
  void RellenarMarcas(); // of the equipment in the editor, with the one that it has
  void RellenarModelosMarca();
  void CBElecMarcaChange(TObject* Sender);
  void Button1Click(TObject*);
  void Button2Click(TObject*);
  void SGEquiposMarcaDrawCell(TObject*, int col, int fila, EstiloCelda& estilo);
  void SBCurvasClick(TObject*) { MostrarCurvas(1); }
  void SBCurvas2Click(TObject*) { MostrarCurvas(2); }
  void BitBtn1islamMixtoClick(TObject*);
  void BitBtn4mixto2Click(TObject*);
  void BitBtnRadiaTClick(TObject*);

  void GuardarPagina(); // whichever editor is in sight
  void EquiposCambiados();
  void CambiarDatosGenerales(const DatosGenerales& datos); // results go when they are other ones

  // Ventilation (ventilacion.cpp)
  void RefrescarVentilacion();
  void GuardarVentilacion();
  void RellenarConsumoVentiladores();
  void OpcionVentilacionClick(TObject*);
  void RGCaudalMovidoClick(TObject*); // where the outdoor air comes in
  void EEfiRecupeExit(TObject*) { GuardarVentilacion(); }
  void SpeedButton1Click(TObject*);
  void BitBtn1Click(TObject*);
  void BitBtn9Click(TObject*);

  // Photovoltaic arrays (fotovoltaica.cpp)
  void RefrescarFotovoltaica();
  void GuardarFotovoltaica();
  void EPotPicoExit(TObject*) { GuardarFotovoltaica(); }

  // Solar collectors (solar.cpp)
  void RefrescarSolarTermica();
  void GuardarSolarTermica();
  void EditNcolectoresExit(TObject*) { GuardarSolarTermica(); }
  void EditAzimutColectorExit(TObject*) { GuardarSolarTermica(); }
  void RGTipoColectorClick(TObject*);
  void SpeedButton17Click(TObject*);

  // Pumps of the equipment in the editor (bombas.cpp)
  void CargarBombas(const DisposicionEquipo& disposicion); // a row for each
  bool GuardarBombas(DatosInstalacion& equipo);
  void E_11Exit(TObject*) { GuardarInstalacion(); }

  // Help (ayudas.cpp)
  void SBAcercaClick(TObject*) override;
  void BitBtn6Click(TObject*);
  void BitBtn7Click(TObject* Sender) { BitBtn6Click(Sender); }

private:
  void AbrirOjo(bool si);
  void CambiarVentilacion(DatosGenerales nuevos);
  void PonerCaptadores(int antes);
  void ColocarDetalleSolar();
  void RecalcularValoresDefecto(const DatosInstalacion& antes, bool eleccion = false);
  void MostrarEsquema(TImage& imagen, const std::string& nombre);
  std::vector<std::string> bombas; // codes, by row
  bool faltaEsquema = false;       // told once

  std::string ServicioEnEditor() const;
  TList& ListaMarcas() const;
  void MostrarCurvas(int generador);
  std::vector<ModeloEquipo> modelos; // in SGEquiposMarca
  bool conModelo = false;            // the catalogue has the brand of the equipment
};

extern TTEquipos* TEquipos;
