#pragma once
// A hand that chooses and types on all pages of a building, found by their tables of controls, and an eye
// that reads them.
#include "comun/ventana_principal.h"
#include <map>
#include <random>
#include <set>

struct Dato {
  std::string nombre, valor;
  bool libre; // somebody can set it; else it follows from what stands elsewhere
};
// By place and control. A place is a way through tabs and items of trees: "TSEquipos/TabSheet1/LVSistemas=2".
using Paginas = std::map<std::string, Dato>;
using Papel = std::vector<std::string>; // its lines; none: refused

struct Gesto {
  std::string lugar, control, nombre, valor;
};
using Gestos = std::vector<Gesto>;

// What reads otherwise, a line each. Decimals that no field shows may differ.
std::string Distinto(const Paginas& era, const Paginas& es, bool libre);
std::string Distinto(const Papel& era, const Papel& es);
Papel Lineas(const std::string& fichero);

class Mano : public VentanaPrincipal, private Pantalla {
protected:
  explicit Mano(unsigned semilla);

  // Rounds of gestures on one building. `fallo` makes them, its own when there are none, tells what is wrong,
  // and leaves a building for the next round. What it tells is reported with no more gestures than show it.
  void Probar(int rondas, const std::function<std::string(Gestos&)>& fallo);
  bool acepta = false; // what is asked; else the hand replaces nothing that somebody would miss
  std::string base;    // the file of the building at the start of a round,
  Paginas antes;       // what stood on its pages then,
  Papel papel;         // and its certificate at the very start

  Gestos Teclear(); // new values for a dozen fields of a page
  Gestos Rodear();  // goes through all lists of a page, and some that come with a choice
  Gestos Repetir(); // enters again what stands there, on all pages
  void Hacer(const Gestos& gestos, const std::function<void(TForm&)>& alFinal = {});
  Paginas Reponer(); // all as it was, by hand; what stands there then, nothing if there is no way
  Paginas Leer(bool resultados = false);
  // Opens the place, acts there, comes back to the title tab.
  void En(const std::string& lugar, const std::function<void(TForm&)>& hacer);

  Papel Imprimir(TForm& form);
  std::string Guardar();                  // into a new file
  void Abrir(const std::string& fichero); // in a program started afresh

private:
  struct Papeles : ServiciosPrueba {
    explicit Papeles(const bool& acepta) : acepta(acepta) {}
    std::string impreso;
    const bool& acepta;
    Respuesta Mensaje(const std::string&, const std::string&, Botones botones) override {
      if (acepta || botones == Botones::Aceptar)
        return botones == Botones::SiNo ? Respuesta::Si : Respuesta::Aceptar;
      return botones == Botones::AceptarCancelar ? Respuesta::Cancelar : Respuesta::No;
    }
    std::error_code GuardarPDF(const std::string& html, const std::string& izquierda,
                               const std::string& centro, const std::string&) override {
      impreso = html + "<" + izquierda + "<" + centro;
      return {};
    }
  };
  void Modal(TForm& form) override;
  void Construir(); // of any use, with systems of any kind; it can be rated
  void Recorrer(bool resultados, const std::function<void(TForm&, const std::string& lugar)>& ver);
  std::string Lugar(); // the next one, so that each control has its turn
  std::size_t Al(std::size_t n) { return azar() % n; }

  std::mt19937 azar;
  Papeles papeles{acepta};
  const std::string muestra;
  std::set<std::string> hechos; // controls that had it
  int guardados = 0;
  std::function<void(TForm&)> enPagina;
};
