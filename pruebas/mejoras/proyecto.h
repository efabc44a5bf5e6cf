#pragma once
// A sample project in a program folder of its own, so that nobody else writes its hourly files.
#include "../calificacion/muestra.h"
#include "../comun/programa.h"

struct ProyectoMuestra : Muestra {
  CarpetaProgramaPrueba programa;
  valores_type mapa;

  explicit ProyectoMuestra(const std::string& nombre) : Muestra(nombre) { entorno.GestorEdificios = &gestor; }
  const EstudioModificaciones& estudio() { return edificio().ObtenerEstudioModificaciones(); }
};
