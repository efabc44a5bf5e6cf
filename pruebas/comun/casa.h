/*
 * Sets up a fixed house and runs its calculation, with weather that a test can replace by its own.
 * Casa fills the first zone and window group of the new project, then sets the place, which
 * reloads the climate. ClimaPropio builds the text of a climate file when constructed; Usar puts
 * it in the program folder of a Casa and moves that house to zone B3.
 */
#pragma once
// A detached house of 100 m2, and a climate that the test writes.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "programa.h"
#include <functional>
#include <sstream>

struct Casa : ProyectoNuevo {
  valores_type mapa;
  // Bound once the base has started the project; a later change of the active building does not
  // move these references.
  Recinto& z = *edificio().ObtenerRecinto(0);
  Huecos& ventana = *edificio().ObtenerHuecos(0);

  explicit Casa(const std::string& zona = "D3", const std::string& provincia = "Madrid") {
    z.Suelo_habitable_m2 = 100;
    z.Volumen_total_m3 = 270;
    for (int o : {0, 1, 3, 5}) z.Muro_ext_m2(1, o) = 24;
    z.Cubierta_horiz_sol_m2(1) = 100;
    edificio().ObtenerComposicion(Ranura::MuroExt1)->U_W_m2K = 0.5f;
    edificio().ObtenerComposicion(Ranura::TechoExt1)->U_W_m2K = 0.4f;
    ventana.Ancho_m = 1.5f;
    ventana.Alto_m = 1.2f;
    ventana.U_cristal_W_m2K = 2.7f;
    ventana.U_marco_W_m2K = 2.2f;
    ventana.FS_cristal_tanto_por_uno = 0.7f;
    ventana.Permeabilidad_Ventanas = 27;
    Lugar(zona, provincia);
  }

  void Lugar(const std::string& zona, const std::string& provincia) {
    ProyectoNuevo::Lugar(zona, provincia);
    // The climate follows the place, so it is reloaded after the new zone is stored.
    c().RecargarClima();
  }
  // Always anew.
  bool Calcular() {
    TFunBas::InvalidarResultados(&edificio());
    return c().CalcularEdificio(mapa, "Todo");
  }
};

// A climate of one's own for the zone B3, in place of the program's.
struct ClimaPropio {
  struct Hora {
    double temperatura, directa = 0, difusa = 0, azimut = 0, cenit = 90; // C; W/m2 on the horizontal; degrees
  };
  std::string fichero;

  explicit ClimaPropio(const std::function<Hora(int horaDia)>& clima) {
    std::ostringstream met;
    met << "Prueba\n40\t-\t0\t-\n";
    for (int h = 0; h < 8760; ++h) {
      // Hours run from 1 to 24 and every day is alike: h = 23 gives 24, h = 24 gives 1 again.
      const Hora x = clima(h % 24 + 1);
      met << "1\t1\t" << h % 24 + 1 << '\t' << x.temperatura << '\t' << x.temperatura << '\t' << x.directa
          << '\t' << x.difusa << "\t0.004\t50\t0\t0\t" << x.azimut << '\t' << x.cenit << '\n';
    }
    fichero = met.str();
  }
  void Usar(Casa& casa) const {
    // Written before Lugar, whose reload would otherwise come too early for this file.
    casa.programa.Escribir("databaseCTE/ZonaB3.met", fichero);
    casa.Lugar("B3", "Valencia/València");
  }
};
