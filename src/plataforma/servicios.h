#pragma once
// What a program asks of the desktop: questions, files, clipboard, printer, other programs. One service
// answers for all; tests and the batch run put theirs in its place.
#include <deque>
#include <functional>
#include <optional>
#include <string>
#include <system_error>
#include <vector>

class Bitmap;
struct Grafica;

// AceptarCancelar asks before something is deleted or replaced: Enter cancels.
enum class Botones { Aceptar, AceptarCancelar, SiNo, SiNoCancelar, NoAceptarCancelar };
enum class Respuesta { Aceptar, Cancelar, Si, No };

struct DialogoFichero {
  struct Filtro {
    std::string nombre, patron; // "Proyectos", "*.xml"
  };
  std::string titulo, carpeta, nombre; // nombre: proposed
  std::vector<Filtro> filtros;
  int filtro = 0;        // chosen at the start, and by the user afterwards
  std::string extension; // added to a name without one; "": none
};

class Servicios {
public:
  virtual ~Servicios() = default;

  virtual Respuesta Mensaje(const std::string& texto, const std::string& titulo,
                            Botones botones = Botones::Aceptar) = 0;
  // An exception that left a handler.
  virtual void Error(const std::string& texto) { Mensaje(texto, "Error"); }

  // Says that something is done, where nothing else would show it: seen for a while, asks for no click.
  virtual void Nota(const std::string&) {}

  // The path, or nothing when the user cancels.
  virtual std::optional<std::string> AbrirFichero(DialogoFichero& dialogo) = 0;
  virtual std::optional<std::string> GuardarFichero(DialogoFichero& dialogo) = 0;

  virtual void CopiarGrafica(const Grafica& grafica) = 0;
  virtual void VistaPrevia(const Grafica& grafica) = 0; // from which it can be printed
  virtual void VistaPrevia(const std::string& html, const std::string& titulo) = 0;

  // On A4, with a footer on each page: left, centre, and the page number.
  virtual std::error_code GuardarPDF(const std::string& html, const std::string& pieIzquierdo,
                                     const std::string& pieCentro, const std::string& ruta);

  virtual void AbrirConVisor(const std::string& ruta) = 0;
  virtual std::string CarpetaDocumentos() { return "."; } // where people look for what they made

  virtual void CursorEspera(bool) {}
  [[noreturn]] virtual void Terminar(int codigo);
};

Servicios& servicios();

// Puts another service in place while it lives.
class UsarServicios {
public:
  explicit UsarServicios(Servicios& nuevos);
  ~UsarServicios();
  UsarServicios(const UsarServicios&) = delete;

private:
  Servicios* anteriores;
};

// Wait cursor for a scope.
class Espera {
public:
  Espera() { servicios().CursorEspera(true); }
  ~Espera() { servicios().CursorEspera(false); }
  Espera(const Espera&) = delete;
};

// For the batch run: messages to standard output, every question gets its safest answer, no dialogs.
class ServiciosConsola : public Servicios {
public:
  Respuesta Mensaje(const std::string& texto, const std::string& titulo, Botones botones) override;
  std::optional<std::string> AbrirFichero(DialogoFichero&) override { return {}; }
  std::optional<std::string> GuardarFichero(DialogoFichero&) override { return {}; }
  void CopiarGrafica(const Grafica&) override {}
  void VistaPrevia(const Grafica&) override {}
  void VistaPrevia(const std::string&, const std::string&) override {}
  void AbrirConVisor(const std::string&) override {}
};

// Thrown by the tests' service in place of ending the program. No std::exception: the error box lets it pass.
struct ProgramaTerminado {
  int codigo;
};

// For tests: records what was asked and gives the answers put in before; without one, Aceptar or Si, and no
// file. In place from its construction on.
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

  Respuesta Mensaje(const std::string& texto, const std::string& titulo, Botones botones) override;
  void Nota(const std::string& texto) override { Notas.push_back(texto); }
  std::optional<std::string> AbrirFichero(DialogoFichero& dialogo) override;
  std::optional<std::string> GuardarFichero(DialogoFichero& dialogo) override;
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
