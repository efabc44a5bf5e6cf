#include "plataforma/servicios.h"
#include <cstdio>
#include <cstdlib>
#ifdef _WIN32
#include <process.h>
#else
#include <spawn.h>
#include <sys/wait.h>
extern char** environ;
#endif

namespace {

Servicios* actuales = nullptr;

#ifdef _WIN32
// There the list becomes one command line, which the program cuts up again.
std::string EntreComillas(const std::string& texto) {
  std::string salida = "\"";
  std::size_t barras = 0;
  for (char c : texto) {
    if (c == '"') salida.append(barras + 1, '\\');
    barras = c == '\\' ? barras + 1 : 0;
    salida += c;
  }
  return salida.append(barras, '\\') + '"';
}
#endif

} // namespace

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

int Servicios::Ejecutar(const std::vector<std::string>& argumentos) {
  std::vector<std::string> textos = argumentos;
#ifdef _WIN32
  for (std::size_t i = 1; i < textos.size(); ++i) textos[i] = EntreComillas(textos[i]);
#endif
  std::vector<char*> lista;
  for (auto& texto : textos) lista.push_back(texto.data());
  lista.push_back(nullptr);
#ifdef _WIN32
  return int(_spawnvp(_P_WAIT, argumentos[0].c_str(), lista.data()));
#else
  pid_t proceso;
  if (posix_spawnp(&proceso, lista[0], nullptr, nullptr, lista.data(), environ) != 0) return -1;
  int estado = 0;
  while (waitpid(proceso, &estado, 0) < 0)
    if (errno != EINTR) return -1;
  return WIFEXITED(estado) ? WEXITSTATUS(estado) : -1;
#endif
}

void Servicios::Terminar(int codigo) { std::exit(codigo); }

Respuesta ServiciosConsola::Mensaje(const std::string& texto, const std::string& titulo, Botones botones) {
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

int ServiciosPrueba::Ejecutar(const std::vector<std::string>& argumentos) {
  Programas.push_back(argumentos);
  return AlEjecutar ? AlEjecutar(argumentos) : 0;
}
