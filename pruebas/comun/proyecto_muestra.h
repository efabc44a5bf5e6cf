#pragma once
// A sample project in a program folder of its own, so that nobody else writes its hourly files.
#include "muestra.h"
#include "programa.h"

struct ProyectoMuestra : Muestra {
  CarpetaProgramaPrueba programa;

  explicit ProyectoMuestra(const std::string& nombre) : Muestra(nombre) { entorno.GestorEdificios = &gestor; }
  const EstudioModificaciones& estudio() { return edificio().ObtenerEstudioModificaciones(); }
};

// The sample with five improved variants, each with one thing more than the one before.
struct ProyectoConMejoras : ProyectoMuestra {
  explicit ProyectoConMejoras(const std::string& nombre) : ProyectoMuestra(nombre) {
    const std::function<void()> mejoras[] = {
        [&] { edificio().ObtenerComposicion(Ranura::MuroExt1)->U_W_m2K *= 0.5f; },
        [&] { edificio().ObtenerHuecos(0)->U_cristal_W_m2K = 1; },
        [&] { edificio().ObtenerHuecos(0)->Permeabilidad_Ventanas = 3; },
        [&] { Datos([](DatosGenerales& d) { d.PotPico_FV += 2; }); },
        [&] { edificio().ObtenerComposicion(Ranura::MuroExt1)->U_W_m2K *= 0.5f; }};
    for (const auto& mejora : mejoras) {
      DuplicarVariante();
      mejora();
    }
    gestor.Activar("Rehab_2");
  }
};
