#include "Uimpresor/Uimpresor.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/escala.h"
#include "certificado/imprimir.h"
#include "Edificio/textos.h"
#include "plataforma/ruta.h"
#include "plataforma/texto.h"
#include "proyecto/guardar.h"
#include "Uform1/paginas.h"
#include "Uform1/Uform1.h"

TImpresor* Impresor = nullptr;

TImpresor::TImpresor(TComponent* dueno) : TForm(dueno) { Caption("Impresor"); }
TImpresor::~TImpresor() = default;

#define VENTANA TImpresor
#define TABLA "Uimpresor/Uimpresor.tabla"
#include "plataforma/controles/montar.inc"

void TImpresor::FormCreate(TObject*) {
  const bool nuevo = EdificioActivo()->ObtenerDatosGenerales().Modo_trabajo == TRABAJO_NUEVO;
  if (Form1->PaginaSiguiente == PAG_HE) documento = Documento::Informe;
  const bool informe = documento == Documento::Informe;
  tipo = informe ? "NUEVO" : nuevo ? "NUEVOS. PROYECTO" : "EXISTENTES";
  PDocumento.Caption(informe ? "CTE-HE"
                     : nuevo ? "Certificado energético edificio nuevo"
                             : "Certificado energético edificio existente");
  Label12.Visible(!informe);
  EFichero.Text(RutaVisible(Propuesto()));
}

std::string TImpresor::Propuesto() const {
  return FicheroImpreso(Form1->CarpetaActual() + "/" + NombreDe(FicheroVariante(Form1->Caption())),
                        documento);
}

void TImpresor::BB_ImprimirClick(TObject*) {
  std::string fichero = Recortar(EFichero.Text());
  if (fichero.empty()) fichero = Propuesto();
  if (NombreDe(fichero) == fichero) fichero = Form1->CarpetaActual() + "/" + fichero;
  if (!IgualSinCaja(ExtensionDe(fichero), ".pdf")) fichero += ".pdf";
  if (ExisteFichero(fichero) && // it may be signed
      servicios().Mensaje(
          "El fichero ya existe:\n" + RutaVisible(fichero) +
              "\n¿Quiere reemplazarlo? Si está firmado, se pierde la firma. Puede escribir otro nombre "
              "en «Fichero pdf».",
          "AVISO", Botones::AceptarCancelar) != Respuesta::Aceptar)
    return;
  if (documento == Documento::Certificado && EdificioActivo()->ObtenerCalculo()->EscalaEstimada)
    servicios().Mensaje(AVISO_ESCALA_ESTIMADA, "AVISO");
  CGauge5.Show();
  CGauge5.Progress(6);
  std::string problema;
  try {
    const Espera espera;
    problema = Imprimir(*EdificioActivo(), documento, tipo, Form1->Proyecto, fichero);
  } catch (const std::exception& e) {
    problema = e.what();
  }
  CGauge5.Progress(problema.empty() ? 100 : 0);
  if (!problema.empty()) return void(servicios().Mensaje(problema, "Atención"));
  EFichero.Text(RutaVisible(fichero));
  Caption("Documento escrito en " + RutaVisible(CarpetaDe(fichero)));
  servicios().AbrirConVisor(fichero);
}
