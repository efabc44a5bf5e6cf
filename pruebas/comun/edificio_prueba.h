#pragma once
// A project with one new building, active, for tests of what reads the active building.
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include <gtest/gtest.h>

class EdificioPrueba : public testing::Test {
protected:
  GestorEdifActivo gestor;
  Entorno anterior = entorno;
  Edificio& edificio = *(gestor.Reiniciar(), gestor.EdificioActivo);
  Recinto& zona = *edificio.ObtenerRecinto(0);
  Huecos& ventana = *edificio.ObtenerHuecos(0);

  EdificioPrueba() {
    entorno.GestorEdificios = &gestor;
    entorno.CarpetaPrograma = CARPETA_PROGRAMA;
    localizar([](Localizacion& l) { l.zona_temperatura = "B3"; });
  }
  ~EdificioPrueba() { entorno = anterior; }

  template <class Cambio> void localizar(Cambio cambio) {
    Localizacion r = edificio.ObtenerLocalizacion();
    cambio(r);
    edificio.AsignarLocalizacion(r);
  }
  template <class Cambio> void construir(Cambio cambio) {
    Construccion r = edificio.ObtenerConstruccion();
    cambio(r);
    edificio.AsignarConstruccion(r);
  }
  template <class Cambio> void datos(Cambio cambio) {
    DatosGenerales r = edificio.ObtenerDatosGenerales();
    cambio(r);
    edificio.AsignarDatosGenerales(r);
  }
};
