#pragma once
// A sample project, opened from the program's folder and calculated as often as a test changes it.
#include "calculo/instalaciones/curvas.h"
#include "calculo/paralelo.h"
#include "calculo/variantes.h"
#include "comun/carpetas.h"
#include "Edificio/textos.h"
#include "muestras.h"
#include "proyecto/abrir.h"
#include "proyecto_prueba.h"
#include <gtest/gtest.h>

struct Muestra : ProyectoPrueba {
  DatosProyecto proyecto;

  explicit Muestra(const std::string& nombre) {
    EXPECT_TRUE(AbrirFichero(CARPETA_PROGRAMA + "/proyectos/" + nombre + ".xml", Apertura::Nuevo, proyecto));
  }

  Instalaciones& equipo(int sistema = 0) {
    return *edificio().ObtenerSistema(sistema)->ObtenerInstalacion(0);
  }
  const calculo& Calcular() {
    TFunBas::InvalidarResultados(&edificio());
    EXPECT_TRUE(CalcularVariantes({&edificio()}));
    for (const auto& m : servicios.Mensajes) ADD_FAILURE() << m.texto;
    return *edificio().ObtenerCalculo();
  }
};
