#pragma once
// In place of the desktop: records what the program asks, and answers.
#include "plataforma/servicios.h"
#include <deque>
#include <functional>

// Thrown in place of ending the program. No std::exception: the error box lets it pass.
struct ProgramaTerminado {
  int codigo;
};

// Gives the answers put in before; without one, Aceptar or Si, and no file. In place from its construction
// on.
class ServiciosPrueba : public Servicios {
public:
  struct Dicho {
    std::string texto, titulo;
    Botones botones;
  };
  std::vector<Dicho> Mensajes;
  std::vector<std::string> Notas;
  std::vector<DialogoFichero> Dialogos;
  std::vector<std::string> Visores;
  std::string Portapapeles; // "grafica" for a chart; the text of a previewed document
  std::vector<const Grafica*> Previas;
  std::vector<std::pair<std::string, std::string>> PDF; // path and text
  std::error_code ErrorPDF;

  std::deque<Respuesta> Respuestas;
  std::deque<std::string> Ficheros;            // answers of both dialogs; "": cancelled
  std::function<void(const Dicho&)> AlMensaje; // while the box is open

  Respuesta Mensaje(const std::string& texto, const std::string& titulo, Botones botones) override {
    Mensajes.push_back({texto, titulo, botones});
    if (AlMensaje) AlMensaje(Dicho(Mensajes.back()));
    if (Respuestas.empty()) return botones == Botones::SiNo ? Respuesta::Si : Respuesta::Aceptar;
    const Respuesta respuesta = Respuestas.front();
    Respuestas.pop_front();
    return respuesta;
  }
  void Nota(const std::string& texto) override { Notas.push_back(texto); }
  std::optional<std::string> AbrirFichero(DialogoFichero& dialogo) override {
    Dialogos.push_back(dialogo);
    if (Ficheros.empty()) return {};
    std::string fichero = std::move(Ficheros.front());
    Ficheros.pop_front();
    if (fichero.empty()) return {};
    return fichero;
  }
  std::optional<std::string> GuardarFichero(DialogoFichero& dialogo) override {
    return AbrirFichero(dialogo);
  }
  void CopiarGrafica(const Grafica&) override { Portapapeles = "grafica"; }
  void VistaPrevia(const Grafica& grafica) override { Previas.push_back(&grafica); }
  void VistaPrevia(const std::string& html, const std::string&) override { Portapapeles = html; }
  std::error_code GuardarPDF(const std::string& html, const std::string&, const std::string&,
                             const std::string& ruta) override {
    PDF.emplace_back(ruta, html);
    return ErrorPDF;
  }
  void AbrirConVisor(const std::string& ruta) override { Visores.push_back(ruta); }
  [[noreturn]] void Terminar(int codigo) override { throw ProgramaTerminado{codigo}; }

private:
  UsarServicios enUso{*this};
};
