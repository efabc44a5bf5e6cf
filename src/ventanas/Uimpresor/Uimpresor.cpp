/*
 * Writes the chosen document of the active building to a file and opens its PDF. FormCreate
 * settles which document it is and its type text, and the print button later uses both, so the
 * form must have been created for the page in sight. Printing goes from the file names to a
 * question about files that would be replaced, then to the writing itself. A failure comes back as
 * a text, whether returned or thrown, and ends in a message instead of the viewer.
 */
#include "Uimpresor/Uimpresor.h"
#include "certificado/imprimir.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/ruta.h"
#include "proyecto/guardar.h"
#include "Uform1/paginas.h"
#include "Uform1/Uform1.h"

TImpresor* Impresor = nullptr;

TImpresor::TImpresor() { Caption("Impresor"); }
TImpresor::~TImpresor() = default;

// These two names are the input of the include below, so they have to be defined before it.
#define VENTANA TImpresor
#define TABLA "Uimpresor/Uimpresor.tabla"
#include "plataforma/controles/montar.inc"

void TImpresor::FormCreate(TObject*) {
  const bool nuevo = EdificioActivo()->ObtenerDatosGenerales().Modo_trabajo == TRABAJO_NUEVO;
  if (Form1->PaginaSiguiente == PAG_HE) documento = Documento::Informe;
  const bool informe = documento == Documento::Informe;
  // The report wins over the kind of building: a report on an existing building still gets
  // "NUEVO".
  tipo = informe ? "NUEVO" : nuevo ? "NUEVOS. PROYECTO" : "EXISTENTES";
  if (informe) {
    PDocumento.Caption("CTE-HE");
    Label7.Caption("- El documento sale con la fecha que se especifica en la pestaña Titulo. (Si se quiere "
                   "cambiar modifique dicha fecha)");
  } else if (!nuevo) {
    PDocumento.Caption("Certificado energético edificio existente ");
  }
  for (TObject* suyo : std::initializer_list<TObject*>{&Label12, &Label13, &Image1}) suyo->Visible(!informe);
  // A picture that can't be loaded is replaced by an empty one, so the window still opens.
  Image1.Picture(Bitmap::Cargar(RutaDatos(nuevo ? "bmp/calificacionN.bmp" : "bmp/calificacionE.bmp"))
                     .value_or(Bitmap()));
}

void TImpresor::BB_ImprimirClick(TObject*) {
  const std::string fichero =
                        FicheroImpreso(Form1->CarpetaActual() + "/" + NombreDe(Form1->Caption()), documento),
                    pdf = PDFDe(fichero);
  std::string existen;
  // Both names are looked up because either file may be left alone from an earlier run; one
  // question then covers what was found.
  for (const std::string& f : {fichero, pdf})
    if (ExisteFichero(f)) existen += RutaVisible(f) + "\n";
  if (!existen.empty() && // it may be signed
      servicios().Mensaje("Ya existe:\n" + existen +
                              "¿Quiere reemplazarlo? Si está firmado, se pierde la firma.",
                          "AVISO", Botones::AceptarCancelar) != Respuesta::Aceptar)
    return;
  CGauge5.Show();
  CGauge5.Progress(6);
  std::string problema;
  // An exception becomes the same kind of text that Imprimir returns, so a single path below
  // handles both. Espera lives inside the block and has ended before any message is shown.
  try {
    const Espera espera;
    problema = Imprimir(*EdificioActivo(), documento, tipo, Form1->Proyecto, fichero);
  } catch (const std::exception& e) {
    problema = e.what();
  }
  CGauge5.Progress(problema.empty() ? 100 : 0);
  // The cast to void drops the answer of the message, which lets the method show it and leave in
  // one statement.
  if (!problema.empty()) return void(servicios().Mensaje(problema, "Atención"));
  Caption("Documento escrito en " + RutaVisible(CarpetaDe(fichero)));
  servicios().AbrirConVisor(pdf);
}
