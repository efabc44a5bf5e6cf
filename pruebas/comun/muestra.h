/*
 * Opens a sample project by name and recalculates it on demand, turning program messages into test
 * failures. Muestra loads the file into the project of its base; Calcular drops the old results,
 * runs the active building and returns its calculation. ProyectoConMejoras goes on from there with
 * a chain of variants and leaves Rehab_2 active.
 */
#pragma once
// A sample project, opened from the program's folder and calculated as often as a test changes it.
#include "calculo/instalaciones/curvas.h"
#include "calculo/paralelo.h"
#include "calculo/variantes.h"
#include "comun/carpetas.h"
#include "Edificio/textos.h"
#include "muestras.h"
#include "proyecto/abrir.h"
#include "proyecto/nuevo.h"
#include "proyecto_prueba.h"
#include <functional>
#include <gtest/gtest.h>

struct Muestra : ProyectoPrueba {
  DatosProyecto proyecto;

  explicit Muestra(const std::string& nombre) {
    // GoogleTest's ASSERT macros cannot be used in a constructor, so a failed opening is reported
    // and construction goes on.
    EXPECT_TRUE(AbrirFichero(CARPETA_PROGRAMA + "/proyectos/" + nombre + ".xml", Apertura::Nuevo, proyecto));
  }

  const EstudioModificaciones& estudio() { return edificio().ObtenerEstudioModificaciones(); }
  Instalaciones& equipo(int sistema = 0) {
    return *edificio().ObtenerSistema(sistema)->ObtenerInstalacion(0);
  }
  const calculo& Calcular() {
    TFunBas::InvalidarResultados(&edificio());
    EXPECT_TRUE(CalcularVariantes({&edificio()}));
    // The messages are not cleared, so one recorded while opening fails here too, and again at
    // later calls.
    for (const auto& m : servicios.Mensajes) ADD_FAILURE() << m.texto;
    return *edificio().ObtenerCalculo();
  }
};

// The sample with five improved variants, each with one thing more than the one before.
struct ProyectoConMejoras : Muestra {
  explicit ProyectoConMejoras(const std::string& nombre) : Muestra(nombre) {
    // Each step asks for edificio() when it runs, so it changes the building active at that
    // moment. The wall is halved twice, which leaves a quarter of its first U in the last variant.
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
