#pragma once
// The building: use, air, hot water, envelope, windows, surroundings, schedules of the active variant.
// Its controls stand in a table a page; each page has its handlers in a file of the table's name.
#include "Edificio/Edificio.h"
#include "Edificio/opciones_huecos.h"
#include "plataforma/servicios.h"
#include "plataforma/xml.h"
#include "Uform1/marco.h"
#include "Ufunbas/entrada.h"
#include <functional>

struct PaginaCerramientos;

class TDefEdificio : public TPagina {
public:
  TDefEdificio(); // out of line: it makes hundreds of controls
  ~TDefEdificio() override;
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Uedificio/Uedificio.tabla"
#undef CONTROL

  // Frame (Uedificio.cpp)
  void FormCreate(TObject*) override;
  void PageControl1Change(TObject*) override;
  void FormResize(TObject*) override;
  bool EsMia(const std::string& clave) const override;
  void MostrarHojas() override;

  // Help: of the page in sight, and of each help button (ayudas.cpp)
  void SBAcercaClick(TObject*) override;
  void PrepararAyudas();

  // For all pages
  void CBUsoClick(TObject*); // edited: the results are stale. Only while the gate is open
  void EODClick(TObject*);   // always
  void MostrarRehabilitacion(const TTab& pagina); // its ticks "Reh.", where they mean something
  // Reads tables of the database; a broken one is told once, not at every field.
  void LeerTablas(const std::function<void()>& leer);

  // Use, storeys, dwellings or people, outdoor air, hot water (global.cpp)
  void RefrescarGlobal();
  void ConfirmarGlobal();
  void GlobalChange(TObject*);
  void GlobalExit(TObject*) { ConfirmarGlobal(); }
  void LeerGlobal(Edificio& e, bool dejado);
  void MostrarCalculado(const Edificio& e);
  void Seguir(const Edificio& antes);
  void CBTipologiaChange(TObject*);
  void CBSobreRasanteChange(TObject*);
  void CBBajoRasanteChange(TObject*);
  void RGClaseHigroClick(TObject*);
  void GuardarObra(int Construccion::*campo, int valor);
  void CBCriterioACSChange(TObject*);
  void AdoptarRenovaciones(float renovaciones);
  void BBAceptarRenovClick(TObject*);
  void AdoptarConsumo(float litros);
  void BBConsumoACSClick(TObject*);
  void BitBtn39Click(TObject*);

  // Photo and plan (imagenes.cpp)
  DialogoFichero OpenDialog1;
  void RefrescarImagenes();
  void ElegirImagen(TObject* Sender);
  void EliminarImagen(TObject* Sender);

  // Walls, roofs and floors: the page in sight (cerramientos.cpp)
  void GuardarCerramientos();
  void RefrescarCerramientos();
  void CerramientoExit(TObject*); // and on entering
  void CerramientoOpcionClick(TObject*);
  void CerramientoTiposChange(TObject*);
  XMLNode LimitesActivos(); // row of the U limits; may be empty
  // The row in hand (secciones.cpp)
  void MostrarCerramientos();
  void ReservarSeccion();
  void MostrarFila(const TObject* control);
  void CerramientoClick(TObject*);
  void SBCerramientoClick(TObject*);
  bool AbrirBaseDatosComposicion(const std::string& codigo); // whether the element has another one now
  void DibujarComposicion(const std::string& codigo);
  // How the U values were worked out
  void BBUClick(TObject*);
  void BBPaneluClick(TObject*);
  void RBUrealClick(TObject*);

  // Window groups, and the one in hand (huecos.cpp)
  int GrupoHuecoSeleccionado() const; // counted from 1
  Huecos* GrupoEnMano() const;        // null in a building without groups
  void RefrescarHuecos();
  void ConfirmarHuecos();
  void RellenarArbolHuecos();
  void CBVisualizacionChange(TObject*) { RellenarArbolHuecos(); }
  void LVHuecosClick(TObject*);
  void BVentanasMasClick(TObject*);
  void BVentanasMenosClick(TObject*);
  void HuecosExit(TObject*);
  void ListaHuecosChange(TObject* Sender);
  void RGTipoHuecoClick(TObject*);
  void OfrecerSombras(TObject*);
  void RGCajaPersianaClick(TObject*);
  // What the building code asks of them and of the envelope (indicadores.cpp)
  void MostrarIndicadores();
  void GuardarN50();
  void CBn50Change(TObject*);
  // Copied to other groups (propiedades.cpp)
  void BitBtn3Click(TObject*);
  void CBGTodosClick(TObject*);
  void BitBtnAplicarPropGruposClick(TObject*);
  void BitBtnOcultarPropGruposClick(TObject*);
  // Their shade (obstaculos.cpp)
  void ObstaculosClick(TObject* Sender);
  void MostrarObstaculos(const std::string& orientacion, int grupo); // "O", "SO", "S", "SE", "E"; from 1
  void ValidarObstaculosHueco();
  void EhOExit(TObject*) { ValidarObstaculosHueco(); }
  void BBObstaculosClick(TObject*);
  void DibujarPorcentajeSombra();
  void BBCalcularPorcSombraClick(TObject*);
  void RGOrientaClick(TObject*) { DibujarPorcentajeSombra(); }
  void BBOcultarPorcSombraClick(TObject*) { PanelSombrasRetran.Hide(); }
  void BitBtn31Click(TObject*);
  void BitBtn32Click(TObject*);

  // Surroundings and the sun's way over them (entorno.cpp)
  void RefrescarEntorno();
  void ValidarEntorno();
  void EEnthOExit(TObject*) { ValidarEntorno(); }
  void DibujarPosicionSol();
  void BBOcultarPosicionSolClick(TObject*) { ChartSombras.Hide(); }

  // Thermal bridges (puentes.cpp)
  void RefrescarPaginaPT();
  void ConfirmarPuentesTermicos();
  void RefrescarPuentesTermicos(); // the choices
  void RefrescarLongitudesPT();
  void RefrescarImagenesPT(); // values and pictures
  void GuardarEleccionPT();
  void ValidarPuentesTermicos();
  void ValidarLongitudesPT();
  void ValidarForjadoPilar();
  void RBPuentesTipicosClick(TObject*);
  void RBEstimadosClick(TObject*);
  void EFIFExit(TObject*) { ValidarPuentesTermicos(); }
  void ELPNEnter(TObject*) { ValidarLongitudesPT(); }
  void EForjadoEnter(TObject*) { ValidarForjadoPilar(); }

  // Schedules (programas.cpp)
  bool ProgramasEditables() const;
  void AjustarDias(); // to the size of the window
  void RellenarProgramas();
  void GuardarProgramas();
  void ConfirmarProgramas();
  void MostrarCargaInterna();
  void PonerPrograma(TGrid& tabla, int col, int fila, const std::string& valor);
  void CopiarProgramaDia(int origen, int destino); // day types 1 to 9
  void RellenarCalendario();
  void TabSheet5Show(TObject*);
  void TabSheet7Show(TObject*);
  void BitBtn63Click(TObject*);
  void ENuevoValorExit(TObject*);
  void SGUsoClick(TObject* Sender);
  void SGUsoDraw(TObject* Sender, int col, int fila, EstiloCelda& estilo);
  void sEspesorExit(TObject*);
  void RBFila(TObject*);
  void CopiarProgramaClick(TObject* Sender);
  void SGAnoDrawCell(TObject*, int col, int fila, EstiloCelda& estilo);
  void SGAnoClick(TObject*);
  void SGControlMesesClick(TObject*);
  void CBControlChange(TObject*);
  void Button74Click(TObject*);
  void EQEQhLExit(TObject*);

  // People and outdoor air of a tertiary building (terciario.cpp), for the page "Global"
  void RefrescarTerciario();
  void CalcularCaudalIDA(const Edificio& e);
  void CBActividadChange(TObject*);
  void BitBtn64Click(TObject*);
  void BitBtn65Click(TObject*);
  void BitBtn66Click(TObject*);

  // Lighting (iluminacion.cpp)
  static int IndiceVEElim(const std::string& local);
  void RefrescarIluminacion();
  void ConfirmarIluminacion();
  void EPotIluExit(TObject*);
  void ELuxExit(TObject*);
  void EVEIIMaxExit(TObject*);
  void EescaparatesExit(TObject*);
  void CBIEElimChange(TObject*);

private:
  void MostrarGrupo(const Huecos& grupo);
  void MostrarTipoHueco(const Huecos& grupo);
  std::string falloTablas; // as last told
  void GuardarIluminacion(TEdit& campo, float DatosGenerales::*valor, entrada::Clave clave, int decimales);
  bool programasCambiados = false; // and not accepted yet
  std::string nuevoValor = "-";    // what a click puts into a cell
  const PaginaCerramientos& PaginaEnVista() const;
  TObject* pidePanelU = nullptr; // the button
};

extern TDefEdificio* DefEdificio;
