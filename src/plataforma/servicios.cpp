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

Respuesta ServiciosPrueba::Mensaje(const std::string& texto, const std::string& titulo, Botones botones) {
  Mensajes.push_back({texto, titulo, botones});
  if (AlMensaje) AlMensaje(Dicho(Mensajes.back()));
  if (!Respuestas.empty()) {
    const Respuesta respuesta = Respuestas.front();
    Respuestas.pop_front();
    return respuesta;
  }
  return botones == Botones::SiNo || botones == Botones::SiNoCancelar ? Respuesta::Si : Respuesta::Aceptar;
}

std::optional<std::string> ServiciosPrueba::AbrirFichero(DialogoFichero& dialogo) {
  Dialogos.push_back(dialogo);
  if (Ficheros.empty()) return {};
  std::string fichero = std::move(Ficheros.front());
  Ficheros.pop_front();
  if (fichero.empty()) return {};
  return fichero;
}

std::optional<std::string> ServiciosPrueba::GuardarFichero(DialogoFichero& dialogo) {
  return AbrirFichero(dialogo);
}
