/*
 * Hands out the service in force: the one that a living UsarServicios has set, or else a console
 * one built at the first call. Setting and restoring goes through one plain pointer that all
 * callers share.
 */
#include "plataforma/servicios.h"
#include "plataforma/sistema.h"
#include <cstdio>
#include <cstdlib>

namespace {
Servicios* actuales = nullptr;
}

Servicios& servicios() {
  static ServiciosConsola consola;
  return actuales ? *actuales : consola;
}

UsarServicios::UsarServicios(Servicios& nuevos) : anteriores(actuales) { actuales = &nuevos; }
// Restores what its own constructor found, so these objects must end in reverse order, as scopes
// do.
UsarServicios::~UsarServicios() { actuales = anteriores; }

std::error_code Servicios::GuardarPDF(const std::string&, const std::string&, const std::string&,
                                      const std::string&) {
  return std::make_error_code(std::errc::not_supported);
}

void Servicios::Terminar(int codigo) { std::exit(codigo); }

Respuesta ServiciosConsola::Mensaje(const std::string& texto, const std::string& titulo, Botones botones) {
  PrepararSalida();
  std::printf("%s: %s\n", titulo.c_str(), texto.c_str());
  std::fflush(stdout);
  switch (botones) {
  case Botones::Aceptar:
    return Respuesta::Aceptar;
  case Botones::SiNo:
    return Respuesta::No;
  default:
    return Respuesta::Cancelar;
  }
}
