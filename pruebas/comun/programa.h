#pragma once
// A project as the program starts with, on the assembled program folder, for tests that need no window.
#include "calculo/entorno.h"
#include "plataforma/servicios.h"
#include "proyecto/nuevo.h"

struct ProyectoNuevo {
  ServiciosPrueba servicios;
  GestorEdifActivo gestor;
  ProyectoNuevo() {
    entorno.CarpetaPrograma = CARPETA_PROGRAMA;
    entorno.GestorEdificios = &gestor;
    IniciarProyecto();
  }
  ~ProyectoNuevo() { entorno.GestorEdificios = nullptr; }
  Edificio& edificio() { return *gestor.EdificioActivo; }
};
