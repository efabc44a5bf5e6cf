#pragma once
// A project with one new building, active, on the assembled program folder; messages are recorded. What a
// test needs more (a calculation, a house, a sample) derives from it.
#include "calculo/calculo.h"
#include "comun/carpeta_prueba.h"
#include "comun/servicios_prueba.h"
#include "Edificio/GestorEdifActivo.h"

struct ProyectoPrueba {
  const CarpetaPrueba programa;
  ServiciosPrueba servicios;
  GestorEdifActivo gestor;

  ProyectoPrueba() {
    entorno.GestorEdificios = &gestor;
    gestor.Reiniciar();
  }
  ~ProyectoPrueba() {
    gestor.EliminarTodos();
    entorno = {};
  }
  ProyectoPrueba(const ProyectoPrueba&) = delete;

  Edificio& edificio() { return *gestor.EdificioActivo; }
  Recinto& zona() { return *edificio().ObtenerRecinto(0); }
  calculo& c() { return *edificio().ObtenerCalculo(); }

  template <class F> void Datos(F cambiar) {
    DatosGenerales d = edificio().ObtenerDatosGenerales();
    cambiar(d);
    edificio().AsignarDatosGenerales(d);
  }
  template <class F> void Construir(F cambiar) {
    Construccion d = edificio().ObtenerConstruccion();
    cambiar(d);
    edificio().AsignarConstruccion(d);
  }
  template <class F> void Localizar(F cambiar) {
    Localizacion l = edificio().ObtenerLocalizacion();
    cambiar(l);
    edificio().AsignarLocalizacion(l);
  }
  void Lugar(const std::string& zona, const std::string& provincia) {
    Localizar([&](Localizacion& l) { l.zona_temperatura = zona, l.Provincia = provincia; });
  }
};

// With its calculation, in a given climate.
struct ProyectoConCalculo : ProyectoPrueba {
  explicit ProyectoConCalculo(const std::string& zona = "D3", const std::string& provincia = "Madrid") {
    Lugar(zona, provincia);
    new calculo(&edificio());
  }
};
