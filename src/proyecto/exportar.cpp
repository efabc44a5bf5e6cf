/*
 * Settles the final name before anything is asked or written, so that the question about replacing
 * and the writing itself concern the same file.
 */
#include "proyecto/exportar.h"
#include "Edificio/entorno.h"
#include "plataforma/ruta.h"
#include "plataforma/servicios.h"
#include "plataforma/texto.h"

std::string FicheroTexto(const std::string& elegido) {
  const std::string nombre = NombreDe(elegido);
  // Without ".txt" in the name rfind gives npos and substr keeps all of it: "casa" and "casa.txt"
  // both end as "casa.txt".
  return elegido.substr(0, elegido.size() - nombre.size()) + nombre.substr(0, nombre.rfind(".txt")) + ".txt";
}

bool ExportarTexto(const std::string& texto) {
  DialogoFichero dialogo;
  dialogo.carpeta = entorno.CarpetaProyectos;
  dialogo.filtros = {{"Text files", "*.txt"}};
  const auto elegido = servicios().GuardarFichero(dialogo);
  if (!elegido) return false;
  const std::string fichero = FicheroTexto(*elegido);
  // Asked here because the name with its ".txt" can be another than the one chosen in the dialog.
  if (ExisteFichero(fichero) &&
      servicios().Mensaje("El fichero ya existe:\n" + RutaVisible(fichero) + "\n¿Quiere reemplazarlo?",
                          "AVISO", Botones::AceptarCancelar) != Respuesta::Aceptar)
    return false;
  const Espera espera;
  const std::error_code error = EscribirFichero(fichero, AWindows1252(texto));
  if (error)
    servicios().Mensaje("Los datos no se han guardado en\n" + RutaVisible(fichero) + "\n" +
                            MotivoFichero(error) + ".",
                        "No se guarda el fichero");
  else
    servicios().Nota("Guardado en " + RutaVisible(fichero));
  return !error;
}
