#pragma once
// A sample project, opened from the program's folder and calculated as often as a test changes it.
#include "calculo/calculo.h"
#include "calculo/instalaciones/curvas.h"
#include "calculo/paralelo.h"
#include "calculo/variantes.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "Edificio/textos.h"
#include "muestras.h"
#include "plataforma/servicios.h"
#include "proyecto/abrir.h"
#include <gtest/gtest.h>

struct Muestra {
  ServiciosPrueba dicho;
  GestorEdifActivo gestor;
  DatosProyecto proyecto;

  explicit Muestra(const std::string& nombre) {
    entorno = {};
    entorno.GestorEdificios = &gestor;
    entorno.CarpetaPrograma = CARPETA_PROGRAMA;
    EXPECT_TRUE(AbrirFichero(std::string(CARPETA_PROGRAMA "/proyectos/") + nombre + ".xml", Apertura::Nuevo,
                             proyecto));
  }
  ~Muestra() {
    gestor.EliminarTodos();
    entorno = {};
  }
  Muestra(const Muestra&) = delete;

  Edificio& edificio() { return *gestor.EdificioActivo; }
  Recinto& zona() { return *edificio().ObtenerRecinto(0); }
  Instalaciones& equipo(int sistema = 0) {
    return *edificio().ObtenerSistema(sistema)->ObtenerInstalacion(0);
  }
  template <class F> void Datos(F cambiar) {
    DatosGenerales d = edificio().ObtenerDatosGenerales();
    cambiar(d);
    edificio().AsignarDatosGenerales(d);
  }
  const calculo& Calcular() {
    TFunBas::InvalidarResultados(&edificio());
    EXPECT_TRUE(CalcularVariantes({&edificio()}));
    for (const auto& m : dicho.Mensajes) ADD_FAILURE() << m.texto;
    return *edificio().ObtenerCalculo();
  }
};
