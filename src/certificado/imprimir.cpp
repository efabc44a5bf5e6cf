/*
 * Works out the output names for a project and prints one of its documents. Imprimir first checks
 * that the building may be printed, reads the templates from the database folder, fills a model
 * from the building and merges both into one HTML string, which goes to disk and then to the PDF
 * service. It leaves at the first step that fails, with a text for the user, so when the PDF fails
 * the HTML has already been written.
 */
#include "imprimir.h"
#include "calculo/calculo.h"
#include "calculo/impedimentos.h"
#include "certificado/escribir.h"
#include "certificado/rellenar.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/ruta.h"
#include "plataforma/servicios.h"
#include "plataforma/texto.h"
#include "proyecto/imagenes.h"

namespace {
// For dwellings and for other uses.
constexpr const char *CERTIFICADO[] = {"PLANTILLA_CERTIFICADO_VIVIENDA.html",
                                       "CERTIFICADO DE EFICIENCIA ENERGÉTICA DE EDIFICIOS EXISTENTES.html"},
                     *INFORME[] = {"PLANTILLA_CERTIFICADO_VIVIENDA_HE.html",
                                   "VERIFICACION_DE_REQUISITOS_DE_CTE-HE0_Y_HE1.html"},
                     *PAGINA_MEJORA[] = {"PLANTILLA_MEJORAS.html", "PLANTILLA_MEJORAS_TERCIARIO.html"};
} // namespace

std::string FicheroImpreso(const std::string& proyecto, Documento documento) {
  const std::string extension = ExtensionDe(proyecto);
  return proyecto.substr(0, proyecto.size() - extension.size()) +
         (documento == Documento::Informe ? "_HE.html" : ".html");
}

// Cuts at the last dot: "casa_HE.html" gives "casa_HE.pdf". Without a dot rfind returns npos,
// substr keeps the whole name and the ending is added to it.
std::string PDFDe(const std::string& html) { return html.substr(0, html.rfind('.')) + ".pdf"; }

std::string Imprimir(Edificio& edificio, Documento documento, const std::string& tipo,
                     const DatosProyecto& proyecto, const std::string& fichero) {
  // A certificate has to pass the check each time. A report with results skips it, so it can be
  // printed for a building that gets no rating.
  if (documento == Documento::Certificado || !edificio.ObtenerCalculo()->TieneResultados)
    if (std::string motivo = ImpedimentoCalificacion(edificio); !motivo.empty()) return motivo;
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  const bool terciario = datos.EsTerciario();
  std::string textos[2];
  // The flag is the index: false takes the first name of a pair, for dwellings, and true the
  // second.
  const char* const plantillas[] = {(documento == Documento::Informe ? INFORME : CERTIFICADO)[terciario],
                                    PAGINA_MEJORA[terciario]};
  // The report has no improvement page, so one template is read and textos[1] stays empty.
  for (int i = 0; i < (documento == Documento::Informe ? 1 : 2); ++i) {
    const std::string ruta = RutaDatos(std::string("database/") + plantillas[i]);
    const auto texto = LeerFichero(ruta);
    if (!texto) return "No se pudo abrir el fichero plantilla entrada html\n" + RutaVisible(ruta);
    textos[i] = DecodificarTexto(*texto);
  }
  DASNO_TO_MODELOCERTIFICADO modelo;
  RellenarVariablesCertificado(modelo, edificio, tipo, proyecto);
  RellenarSeccionesCertificado(modelo, edificio, documento);
  const std::string html = GenerarCertificadoHTML(textos[0], textos[1], modelo);
  // References, since a template may declare any encoding.
  if (const auto error = EscribirFichero(fichero, AReferencias(html)))
    return "No se pudo abrir el fichero de salida html\n" + RutaVisible(fichero) + ": " +
           MotivoFichero(error);
  const std::string pdf = PDFDe(fichero);
  // The PDF is made from the string as generated, not from the file just written, where characters
  // were turned into references.
  const std::error_code error =
      servicios().GuardarPDF(html, "Fecha " + FormatearFecha(proyecto.FechaCertificado),
                             "Ref. Catastral " + datos.ReferenciaCatastral, pdf);
  return error ? "No se pudo escribir " + RutaVisible(pdf) + ": " + MotivoFichero(error) : "";
}
