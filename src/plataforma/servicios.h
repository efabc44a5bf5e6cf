#pragma once
// What a program asks of the desktop: questions, files, clipboard, printer, other programs. One service
// answers for all; tests and the batch run put theirs in its place.
#include <optional>
#include <string>
#include <system_error>
#include <vector>

class Bitmap;
struct Grafica;

// AceptarCancelar asks before something is deleted or replaced: Enter cancels.
enum class Botones { Aceptar, AceptarCancelar, SiNo, NoAceptarCancelar };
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
