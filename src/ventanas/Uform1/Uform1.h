#pragma once
// Main window: the project's variants, the title tab, and the way to the other windows. Its controls come
// from Uform1.tabla. What needs no control is a free function of the core.
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "plataforma/imagen.h"
#include "plataforma/numero.h"
#include "plataforma/ruta.h"
#include "plataforma/servicios.h"
#include "proyecto/abrir.h"
#include "proyecto/guardar.h"
#include "Uform1/marco.h"

class TForm1 : public TMarco {
public:
  TForm1(); // out of line: it makes hundreds of controls
  ~TForm1() override;
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Uform1/Uform1.tabla"
#undef CONTROL
  DialogoFichero OpenDialog1;

  // Shared with the engine, which runs without a window.
  GestorEdifActivo*& GestorEdificios = entorno.GestorEdificios;
  std::string& CarpetaProyectos = entorno.CarpetaProyectos; // of the open and save dialogs
  std::string& CodigoCerramiento = entorno.CodigoCerramiento;
  bool& UsarCurvasEquipos = entorno.UsarCurvasEquipos;

  // Shared with the other windows.
  std::string PaginaPedida, PaginaSiguiente;             // paginas.h
  std::string CerrarPrograma;                            // "Si": the program closes behind the page window
  std::string RespuestaEventos;                          // "Si": edit handlers act
  std::string ColorFondo;                                // "Gris": silver panels
  std::string FicheroProyecto;                           // last one opened or saved
  std::string GrupoComposicion;                          // of the element under edit
  std::array<std::string, 10> SeleccionGraficasHorarias; // variables of the chart with two axes; "": none
  std::array<int, 366> CalendarioTiposDia{};
  bool ElegirMarcaEquipos = false, MostrarRecordatorioCertificado = true;
  DatosProyecto Proyecto; // date and pictures

  // Start and end (Uform1.cpp)
  void FormCreate(TObject*) override;
  void FormDestroy(TObject*) override;
  void FormResize(TObject*) override;
  void FormCloseQuery(TObject*, bool& puedeCerrar) override;
  bool PuedeCerrarse(); // a page asks before it closes with the program; then nobody asks again
  void ConfirmarTodo() override;
  bool PuedeAcabarSesion(); // the desktop wants to end the program; false: the user stays
  void AplicarColorFondo(const std::string& esquema);
  std::string AsignarGrupoComposicion(const std::string& codigo); // that of the slot, else the one before

  // Pages (paginas.cpp)
  void PageControl1Change(TObject*) override;
  void AbrirPagina(const std::string& clave);
  std::string CarpetaActual() const;                  // the project's
  bool SePuedeCalcular();                             // the active variant; false: already told why
  bool Calcular(const std::function<bool()>& pasada); // what a run stores in the project is no edit

  // Project and variants (ordenes.cpp)
  void AbrirProyecto(Apertura modo);
  void AnadirEdificios();
  void AbrirInforme();
  bool AbrirFicheroProyecto(const std::string& ruta, Apertura modo);
  // Into the project's own file; one that has none yet gets a name first. false: cancelled or not written.
  bool GuardarProyecto();
  bool GuardarProyectoComo(); // asks for the name
  // The active variant's file for the administration, under a name of its own; the project stays where it is.
  bool GuardarCertificado(const EscritorCertificado& certificado);
  void ImprimirProyecto();
  void NuevoProyecto();
  void DuplicarEdificio();
  void BorrarEdificio();
  void ActivarEdificioElegido();
  void MostrarEdificio(); // another one than before
  bool OtroEdificio = false;
  void ActualizarListaEdificios(); // the selector, and what is there for several variants only
  void SBDuplicarClick(TObject*) override;
  void RGEdificioClick(TObject*) override;

  // Title tab (titulo.cpp): controls <- active variant, active variant <- controls
  void CargarPestanaTitulo();
  void GuardarPestanaTitulo();
  void TSTituloAutorShow(TObject*) override;
  void TSTituloAutorExit(TObject*) override;
  void RBCertificacionClick(TObject*);
  void RBCertificacionSoloClick(TObject*);
  void RBSimulacionClick(TObject*);
  void CBUsoChange(TObject*);
  void RGCertificacionClick(TObject*);
  void RGModo_VisionClick(TObject*);
  void CBTipoCalculoHEChange(TObject*);
  void CBModoCalculoInstDefectoClick(TObject*);

  // Listings of the definition (definicion.cpp)
  void TSDefinicionShow(TObject*) override;
  void TBDefinicionDShow(TObject*) override;
  void CBEdificioAChange(TObject*);
  void CBTipoCompa2Change(TObject*);
  void RefrescarDefinicion(); // of the active building, when in sight

  // Place and climate (lugar.cpp). clase: "Edificio" or "Certificador"
  void CargarProvincias();
  void CargarMunicipios(const std::string& provincia, const std::string& clase);
  int IndiceProvincia(const std::string& nombre, const std::string& clase);
  int IndiceMunicipio(const std::string& nombre, const std::string& clase);
  void ActualizarZonaClimatica(const std::string& provincia, const std::string& municipio,
                               const std::string& cota); // "SI": altitude of the table
  void SeleccionarZonaClimatica(const std::string& zona);
  void AsignarZonaClimatica(const std::string& zona);
  void CBProvinciaxmlClick(TObject*);
  void CBProvinciaxmlChange(TObject*);
  void CBCiudadxmlChange(TObject*);
  void EEdifCPChange(TObject*);
  void EEdifCPExit(TObject*);
  void CBDatabaseChange(TObject*);
  void EasnmxmlChange(TObject*);
  void EasnmxmlExit(TObject*);
  void CBZonaclimaticaClick(TObject*);
  void CBEZTChange(TObject*);
  void RadioButton2Click(TObject*);
  void RBPresiontotalClick(TObject*);
  void CBmesminChange(TObject*);
  void CBmesmaxChange(TObject*);

  // Express wizard (express.cpp)
  void SpeedButton16Click(TObject*);
  void ConstruirEdificioExpress();
  void OpcionesInstalacionExpress();
  void CalcularMurosNetos();
  void RadioButton1Click(TObject*);
  void RadioButton3Click(TObject*);
  std::optional<ClaseUso> usoExpress; // what it was filled for; none: another building, or nothing yet
  std::string antesExpress;           // text of the field in hand before it was typed in
  void DatoExpressEnter(TObject*);
  void AMURON1_2Exit(TObject*);
  void BitBtnBaseDatosClick(TObject*);
  void BitBtn8Click(TObject*);

  // Certifier (certificador.cpp)
  bool CertificadorCompleto();
  bool RecuperarCertificador(); // false: none is stored
  void SpeedButton1Click(TObject*);
  void SpeedButton2Click(TObject*);
  void ECertificadorProvinciaChange(TObject*);
  void ECertificadorLocalidadChange(TObject*) { GuardarPestanaTitulo(); }
  void CBTitulacionChange(TObject*) { GuardarPestanaTitulo(); }

  // About panel and help pictures (ayudas.cpp)
  void Image5Click(TObject*);
  void Label144Click(TObject*) { Image5Click(nullptr); }
  void SBAcercaClick(TObject*) override;
  void BBZonaClimaticaClick(TObject*);
  void BitBtn1Click(TObject*);
  void BitBtn3Click(TObject*);
  void BitBtn4Click(TObject*);
  void BitBtn5Click(TObject*);
  void BitBtn7Click(TObject*);
  void BitBtn9Click(TObject*);
  void BitBtn10Click(TObject*);
  void BitBtn59Click(TObject*);

private:
  void Iniciar();
  void CambiarModo(const char* modo);
  void MostrarModo();
  void MostrarLocalizacion();
  void MostrarPresion(float altitud);
  TObject* CampoEnBlanco(); // of the certifier
  void MostrarMunicipio(const std::string& nombre, const std::string& clase);
  void PonerZonasDelLugar();
  void MostrarProyecto(const std::string& titulo);
  std::string ContenidoProyecto();
  bool PreguntarGuardar(); // false: the user stays
  bool PuedeDejarse();     // the same, asked only when something has changed
  // Asked when that loses what stands there. Only the project may take the place of its own file unasked.
  bool PuedeReemplazarse(const std::string& fichero, bool certificado = false) const;
  bool EscribirProyecto(const std::string& fichero);
  std::optional<std::string> PedirFichero(const std::string& propuesto); // beside the project
  void PrepararEntrada();
  void ColocarPortada();
  void QuitarPortada();
  void CargarImagenAyuda(const char* fichero);
  void MostrarAyuda(const char* fichero);

  GestorEdifActivo gestor;
  std::string contenidoGuardado;
  std::string ficheroAbierto;    // that the project came from or went to; "": none that it may replace
  std::size_t huellaAbierto = 0; // of what it held then: somebody else may have written there since
  bool cierreAcordado = false;
  TObject* focoAnterior = nullptr; // before a help picture came over it
};

extern TForm1* Form1;

// Sets the gate for a scope.
class Puerta {
public:
  explicit Puerta(const char* valor) : anterior(Form1->RespuestaEventos) { Form1->RespuestaEventos = valor; }
  ~Puerta() { Form1->RespuestaEventos = anterior; }
  Puerta(const Puerta&) = delete;

private:
  std::string anterior;
};
