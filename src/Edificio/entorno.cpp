/*
 * Holds the one shared Entorno and, for each thread, the pointer that decides where its messages
 * go: into the list of the current Ejecucion, or to a message box when it is null. Paths of data
 * files prefer the user's folder and fall back on the program's.
 */
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "plataforma/ruta.h"
#include "plataforma/servicios.h"
#include <algorithm>
#include <utility>

Entorno entorno;
thread_local Ejecucion* ejecucion = nullptr;

void Entorno::Avisar(const std::string& texto, const std::string& titulo) {
  if (ejecucion)
    ejecucion->avisos.push_back({texto, titulo});
  else
    servicios().Mensaje(texto, titulo);
}

void AvisarUnaVez(const std::function<void()>& hacer) {
  Ejecucion propia;
  // The earlier target is back before the loop below, so Avisar there reaches the outer list or
  // the box instead of growing propia.
  Ejecucion* const antes = std::exchange(ejecucion, &propia);
  hacer();
  ejecucion = antes;
  for (auto a = propia.avisos.begin(); a != propia.avisos.end(); ++a)
    if (std::find(propia.avisos.begin(), a, *a) == a) entorno.Avisar(a->texto, a->titulo);
}

void BuscarCarpetas() {
  // The program's folder alone decides: while it is empty, a user folder set beforehand is
  // replaced too.
  if (!entorno.CarpetaPrograma.empty()) return;
  entorno.CarpetaPrograma = CarpetaPrograma();
  entorno.CarpetaUsuario = CarpetaUsuario();
}

std::string RutaPropia(const std::string& nombre) {
  return (entorno.CarpetaUsuario.empty() ? entorno.CarpetaPrograma : entorno.CarpetaUsuario) + "/" + nombre;
}

std::string RutaDatos(const std::string& nombre) {
  const std::string propia = RutaPropia(nombre);
  return ExisteFichero(propia) ? propia : entorno.CarpetaPrograma + "/" + nombre;
}

Edificio* EdificioActivo() { return entorno.GestorEdificios->EdificioActivo; }
