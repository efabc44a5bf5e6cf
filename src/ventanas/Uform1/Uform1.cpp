/*
 * Runs the life of the main window: start-up, layout by size, and the questions before closing.
 * `FormCreate` passes the work to `Iniciar`, which sets up the building manager, opens a new
 * project, fills the lists and last records the content as saved. On closing, pending edits are
 * confirmed before asking whether the project can be left. `FormDestroy` undoes the global links
 * made for the window.
 */
#include "Uform1.h"
#include "Edificio/valores_defecto.h"
#include "plataforma/ruta.h"
#include "plataforma/xml.h"
#include "proyecto/certificador.h"
#include "proyecto/nuevo.h"
#include <utility>

TForm1* Form1 = nullptr;

TForm1::TForm1() = default;
TForm1::~TForm1() = default;

// These three names must be defined before montar.inc is included, since the include takes the
// window and its tables from them.
#define VENTANA TForm1
#define MARCO "Uform1/marco.tabla"
#define TABLA "Uform1/Uform1.tabla"
#include "plataforma/controles/montar.inc"

namespace {
constexpr int ERROR_DE_DATOS = 255;

// Projects lie where people look for them, beside the samples.
std::string BuscarProyectos() {
  const std::string documentos = servicios().CarpetaDocumentos(), carpeta = documentos + "/Dasno",
                    muestras = entorno.CarpetaPrograma + "/proyectos";
  if (ExisteCarpeta(carpeta)) return carpeta;
  if (CrearCarpeta(carpeta)) return documentos;
  for (const std::string& nombre : ListarCarpeta(muestras))
    if (ExtensionDe(nombre) == ".xml" && CopiarFichero(muestras + "/" + nombre, carpeta + "/" + nombre))
      break;
  return carpeta;
}

} // namespace

void TForm1::FormCreate(TObject*) {
  try {
    Iniciar();
  } catch (const ErrorXML& error) { // without its reference data the program can't rate anything
    servicios().Mensaje(error.what(), "XML Parsing error");
    servicios().Terminar(ERROR_DE_DATOS);
  }
}

void TForm1::Iniciar() {
  Maximizada = true;
  RGEdificio.Columns = RGCertificacion.Columns = RGModo_Vision.Columns = 6; // in one row
  BuscarCarpetas();
  if (CarpetaProyectos.empty()) CarpetaProyectos = BuscarProyectos();
  // Set before `IniciarProyecto`, so the global pointer already leads to this window's manager
  // when the first project is made.
  GestorEdificios = &gestor;

  MostrarProgresoAqui();
  PrepararEntrada();
  try {
    CargarImagenAyuda("caratulaglobal.bmp");
    Image5.LoadFromFile(RutaDatos("bmp/Dibujo.bmp"));
  } catch (const std::exception&) { // the way in is written beside them
  }
  ColocarPortada();

  IniciarProyecto();
  Caption("Nuevo.xml");
  CargarProvincias();
  std::vector<std::string> usos;
  for (const UsoEdificio& uso : USOS_EDIFICIO) usos.push_back(uso.nombre);
  CBUso.Items(usos);
  CBTitulacion.Items({std::begin(TITULACIONES), std::end(TITULACIONES)});
  RecuperarCertificador();
  ActualizarListaEdificios();
  // Taken last, so what start-up itself fills in belongs to the saved content.
  contenidoGuardado = ContenidoProyecto();
}

void TForm1::FormDestroy(TObject*) {
  GestorEdificios = nullptr;
  // Goes back to the callbacks of a fresh `Entorno`, so later progress calls don't reach a
  // destroyed window.
  entorno.MostrarProgreso = Entorno().MostrarProgreso;
  entorno.AvanzarProgreso = Entorno().AvanzarProgreso;
}

// A large screen has room for what the choices of the title tab mean.
void TForm1::FormResize(TObject*) {
  ColocarPortada();
  const bool sobra = Width() >= 1800 && Height() >= 950;
  // Loaded the first time there's room, and not again on later resizes.
  if (sobra && !Image1.Picture()) Image1.LoadFromFile(RutaDatos("bmp/Aplicabilidad.bmp"));
  PReferencias.Visible(sobra);
}

void TForm1::FormCloseQuery(TObject*, bool& puedeCerrar) {
  // Uses up the consent given through `PuedeCerrarse`, so the question isn't put twice; a later
  // attempt asks again.
  if (std::exchange(cierreAcordado, false)) return;
  // An open panel takes the first attempt to close: its own button's handler runs and the window
  // stays.
  if (Panel44.Visible()) {
    BBZonaClimaticaClick(nullptr);
    puedeCerrar = false;
    return;
  }
  if (GBMagico.Alcanzable()) { // not behind another tab
    BitBtn8Click(nullptr);
    puedeCerrar = false;
    return;
  }
  ConfirmarTodo();
  puedeCerrar = PuedeDejarse();
}

void TForm1::ConfirmarTodo() {
  ConfirmarEdicion();
  GuardarPestanaTitulo();
}

// The assignment is meant: the answer is both returned and kept for the next `FormCloseQuery`.
bool TForm1::PuedeCerrarse() { return cierreAcordado = PuedeDejarse(); }

void TForm1::AplicarColorFondo(const std::string& esquema) {
  Panel9.Color(esquema == "Gris" ? clSilver : clAutomatico);
}

std::string TForm1::AsignarGrupoComposicion(const std::string& codigo) {
  // A slot without a group keeps the last one assigned.
  if (std::string grupo = GrupoDeRanura(codigo); !grupo.empty()) GrupoComposicion = std::move(grupo);
  return GrupoComposicion;
}
