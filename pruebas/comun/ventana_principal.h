#pragma once
// The main window without a display, past its start panel, with a user's folder that goes with the test.
// Other windows' tests start from it as well: they need Form1 and a project.
#include "carpeta_prueba.h"
#include "pantalla_guion.h"
#include "servicios_prueba.h"
#include "Uform1/Uform1.h"
#include <gtest/gtest.h>

class VentanaPrincipal : public testing::Test {
protected:
  CarpetaPrueba programa;
  ServiciosPrueba servicios;
  PantallaGuion pantalla;
  decltype(CrearVentana(Form1)) ventana{nullptr, {&Form1}};

  VentanaPrincipal() { Arrancar(); }
  void Arrancar() { // the program, after the one that ran before
    ventana.reset();
    ventana = CrearVentana(Form1);
    Form1->Panel44.Hide();
    Form1->Aparecer();
  }
  static Edificio& edificio() { return *EdificioActivo(); }
  static const DatosGenerales& datos() { return edificio().ObtenerDatosGenerales(); }
  static const Localizacion& lugar() { return edificio().ObtenerLocalizacion(); }
  // Titles of the boxes shown since the last call.
  std::string Titulos() {
    std::string todos;
    for (const auto& m : servicios.Mensajes) todos += m.titulo + "/";
    servicios.Mensajes.clear();
    return todos;
  }
};

// A house that can be calculated: floor on the ground, hot water.
inline void HacerCasa(Edificio& e) {
  e.ObtenerRecinto(0)->Suelo_al_terreno_m2(1) = 100;
  e.ObtenerComposicion(Ranura::SueloTerr1)->U_W_m2K = 1;
  auto* acs = new SistemaResidencial("ACS", 100, 0, 0, "ACS");
  Instalaciones equipo;
  equipo.Seleccion = "1 Calentador";
  equipo.TipoInstalacionesG = "Individual/Vivienda";
  equipo.NEquipos = 1;
  equipo.CombCalor1 = "GasNatural";
  equipo.TimpACS = 60;
  acs->AnadirInstalacion(equipo);
  e.AnadirSistema(acs);
}
