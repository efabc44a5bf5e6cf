#pragma once
// A user who does anything that the window in sight allows, from a seed. After some actions each time, the
// project must save and come back, and the variants that nobody worked on must be as they were.
#include "comun/muestras.h"
#include "comun/ventana_principal.h"
#include "plataforma/controles/tabla.h"
#include <random>

class ServiciosAlAzar : public ServiciosPrueba {
public:
  ServiciosAlAzar(std::mt19937& azar, std::string carpeta) : azar(azar), carpeta(std::move(carpeta)) {}

  Respuesta Mensaje(const std::string& texto, const std::string& titulo, Botones botones) override {
    Mensajes.push_back({texto, titulo, botones});
    if (azar() % 20 == 0 && !revisando) Form1->PuedeAcabarSesion();
    switch (botones) {
    case Botones::Aceptar:
      return Respuesta::Aceptar;
    case Botones::AceptarCancelar:
      return Una({Respuesta::Aceptar, Respuesta::Cancelar});
    case Botones::SiNo:
      return Una({Respuesta::Si, Respuesta::No});
    case Botones::NoAceptarCancelar:
      return Una({Respuesta::No, Respuesta::Aceptar, Respuesta::Cancelar});
    }
    return Respuesta::Aceptar;
  }
  void Error(const std::string& texto) override { errores.push_back(texto); }
  std::optional<std::string> AbrirFichero(DialogoFichero&) override {
    if (azar() % 4 == 0) return {};
    if (Danar) return Danar();
    if (azar() % 3 == 0) return carpeta + "/proyectos/mono.xml"; // it may not be there
    return carpeta + "/proyectos/" + MUESTRAS[azar() % std::size(MUESTRAS)] + ".xml";
  }
  std::optional<std::string> GuardarFichero(DialogoFichero& dialogo) override {
    if (azar() % 4 == 0) return {};
    return carpeta + "/proyectos/mono" + (dialogo.extension.empty() ? ".xml" : "." + dialogo.extension);
  }
  std::function<std::string()> Danar; // makes the files that are opened
  std::vector<std::string> errores;   // exceptions that left a handler
  bool revisando = false;             // what is asked comes from a project that no window shows

private:
  Respuesta Una(std::initializer_list<Respuesta> cuales) { return cuales.begin()[azar() % cuales.size()]; }
  std::mt19937& azar;
  const std::string carpeta;
};

class Mono : public VentanaPrincipal {
protected:
  void Actuar(unsigned semilla, int acciones);
  // As Actuar, on files of all formats in which values stand that no program wrote.
  void ActuarConDanos(unsigned semilla, int acciones);

  std::mt19937 azar;
  std::size_t Al(std::size_t n) { return n ? azar() % n : 0; }
  static std::vector<TObject*> AMano(const TForm& form); // what the mouse reaches
  void Tocar(TObject& control);
  static std::vector<std::string> VariantesEscritas(); // but for what a run or the others rule
  static std::string PrimeraDiferencia(const std::string& antes, const std::string& despues);

private:
  struct Dedos : Pantalla { // acts in each window that opens, then closes it
    explicit Dedos(Mono& mono) : mono(mono) { UsarPantalla(this); }
    void Modal(TForm& form) override { mono.Usar(form); }
    Mono& mono;
  };

  std::string Texto();
  std::string FicheroDanado();
  void Usar(TForm& form);
  void Accion(TForm& form);
  static bool Tapado(const TObject& control);
  void MirarVariantes();
  void MirarProyecto();
  void MirarCifras(const TForm& form);

  ServiciosAlAzar alAzar{azar, programa.ruta};
  int quedan = 0, hechas = 0;
  std::vector<Edificio*> vistas; // the variants at the last look, and what they held
  std::vector<std::string> copias;
  const Edificio* activo = nullptr;
  std::deque<std::string> rastro; // the last actions
};
