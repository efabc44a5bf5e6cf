#pragma once
// The same as a fixture, for tests that write to the parts of the building all the time.
#include "proyecto_prueba.h"
#include <gtest/gtest.h>

class EdificioPrueba : public testing::Test, protected ProyectoPrueba {
protected:
  Edificio& edificio = ProyectoPrueba::edificio();
  Recinto& zona = *edificio.ObtenerRecinto(0);
  Huecos& ventana = *edificio.ObtenerHuecos(0);

  EdificioPrueba() {
    Localizar([](Localizacion& l) { l.zona_temperatura = "B3"; });
  }
};
