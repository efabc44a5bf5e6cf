#pragma once
// What the engine needs from outside. The main window fills it (its members of the same names refer to
// these); a test or a batch run fills what it uses. Everything works without a window.
#include <atomic>
#include <functional>
#include <string>
#include <vector>

class Edificio;
class GestorEdifActivo;

struct Entorno {
  GestorEdifActivo* GestorEdificios = nullptr; // all variants and the active one
  std::string CarpetaPrograma;                 // what comes with the program; without final separator
  std::string CarpetaUsuario;                  // what the user or the program changes of it; "": the same
  std::string CarpetaProyectos;                // of the dialogs
  bool UsarCurvasEquipos = true;
  std::string CodigoCerramiento;    // slot code of the element under edit
  bool CalculoInterrumpido = false; // a run was refused; the windows that show results clear it

  struct Aviso {
    std::string texto, titulo;
    bool operator==(const Aviso&) const = default;
  };
  void Avisar(const std::string& texto, const std::string& titulo); // message box with one OK button
  std::function<void(bool visible)> MostrarProgreso = [](bool) {};
  std::function<void(int porCiento)> AvanzarProgreso = [](int) {};
};
extern Entorno entorno;

// A calculation beside others, in a thread of its own: its messages wait for the thread of the windows, which
// moves the gauge.
struct Ejecucion {
  std::vector<Entorno::Aviso> avisos;
  std::atomic<int> porCiento = 0;
};
extern thread_local Ejecucion* ejecucion; // null in the thread of the windows

// For several variants: what is said of each of them alike comes once, at the end.
void AvisarUnaVez(const std::function<void()>& hacer);

void BuscarCarpetas(); // fills the first two, unless they are known

// A file of the program's data, "database/Defecto.xml": to read, the user's own where there is one; to write.
std::string RutaDatos(const std::string& nombre);
std::string RutaPropia(const std::string& nombre);

Edificio* EdificioActivo(); // what windows show and edit; no calculation asks for it
