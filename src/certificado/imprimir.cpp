#include "imprimir.h"
#include "calculo/impedimentos.h"
#include "certificado/escribir.h"
#include "certificado/rellenar.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/ruta.h"
#include "plataforma/servicios.h"
#include "proyecto/imagenes.h"

std::string FicheroImpreso(const std::string& proyecto, Documento documento) {
  const std::string extension = ExtensionDe(proyecto);
  return proyecto.substr(0, proyecto.size() - extension.size()) +
         (documento == Documento::Informe ? "_HE.pdf" : ".pdf");
}

std::string Imprimir(Edificio& edificio, Documento documento, const std::string& tipo,
                     const DatosProyecto& proyecto, const std::string& fichero) {
  if (std::string motivo = ImpedimentoCalificacion(edificio); !motivo.empty()) return motivo;
  std::string textos[2];
  const char* const plantillas[] = {documento == Documento::Informe ? "PLANTILLA_INFORME_HE.html"
                                                                    : "PLANTILLA_CERTIFICADO.html",
                                    "PLANTILLA_MEJORAS.html"};
  for (int i = 0; i < 2; ++i) {
    const std::string ruta = RutaDatos(std::string("database/") + plantillas[i]);
    const auto texto = LeerFichero(ruta);
    if (!texto) return "No se puede leer la plantilla " + RutaVisible(ruta);
    textos[i] = *texto;
  }
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  DASNO_TO_MODELOCERTIFICADO modelo;
  RellenarVariablesCertificado(modelo, edificio, tipo, proyecto);
  RellenarSeccionesCertificado(modelo, edificio, documento);
  const std::error_code error = servicios().GuardarPDF(
      RellenarPlantilla(textos[0], textos[1], modelo), "Fecha " + FormatearFecha(proyecto.FechaCertificado),
      "Ref. Catastral " + datos.ReferenciaCatastral, fichero);
  return error ? "No se pudo escribir " + RutaVisible(fichero) + ": " + MotivoFichero(error) : "";
}
