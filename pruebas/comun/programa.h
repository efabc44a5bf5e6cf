#pragma once
// The project that the program starts with.
#include "proyecto/nuevo.h"
#include "proyecto_prueba.h"

struct ProyectoNuevo : ProyectoPrueba {
  ProyectoNuevo() { IniciarProyecto(); }
};
