#pragma once
// A project with one building and its calculation in a given climate, as the engine finds it in the program.
#include "calculo/calculo.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "plataforma/servicios.h"

struct ProyectoPrueba {
  ServiciosPrueba dicho;
  GestorEdifActivo gestor;

  explicit ProyectoPrueba(const std::string& zona = "D3", const std::string& provincia = "Madrid") {
    entorno.GestorEdificios = &gestor;
    entorno.CarpetaPrograma = CARPETA_PROGRAMA;
    gestor.Reiniciar();
    Lugar(zona, provincia);
    new calculo(gestor.EdificioActivo);
  }
  ~ProyectoPrueba() { entorno.GestorEdificios = nullptr; }

  Edificio& edificio() { return *gestor.EdificioActivo; }
  calculo& c() { return *gestor.EdificioActivo->ObtenerCalculo(); }

  void Lugar(const std::string& zona, const std::string& provincia) {
    Localizacion l = edificio().ObtenerLocalizacion();
    l.zona_temperatura = zona;
    l.Provincia = provincia;
    edificio().AsignarLocalizacion(l);
  }
  template <class F> void Datos(F cambiar) {
    DatosGenerales d = edificio().ObtenerDatosGenerales();
    cambiar(d);
    edificio().AsignarDatosGenerales(d);
  }
};
