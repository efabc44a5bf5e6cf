// What keeps the heat in, or lets the sun on, never makes a house need more of it.
#include "comun/casa.h"
#include "Edificio/textos.h"
#include <gtest/gtest.h>

namespace {
using Cambio = void (*)(Casa&);

void U(Casa& c, int ranura, float u) { c.edificio().ObtenerComposicion(ranura)->U_W_m2K = u; }

// Works on a copy of the construction, which takes effect when it is assigned back; U, in
// contrast, writes straight into the building's own composition.
void Borde(Casa& c, float ancho) {
  Construccion obra = c.edificio().ObtenerConstruccion();
  obra.Tipo_aislamiento_suelo1 = AISL_PERIFERICO;
  obra.D_Longitud_aislamiento_m1 = ancho;
  obra.Ra_Resitencia_aislante_m2K_W1 = 3;
  c.edificio().AsignarConstruccion(obra);
}
} // namespace

TEST(Monotonia, Calefaccion) {
  const struct {
    const char* nombre;
    Cambio mejor, peor;
  } casos[] = {
      {"a wide strip of insulation along the edge", [](Casa& c) { Borde(c, 1.5f); },
       [](Casa& c) { Borde(c, 0.5f); }},
      {"insulated slab", [](Casa& c) { U(c, Ranura::SueloTerr1, 0.3f); },
       [](Casa& c) { U(c, Ranura::SueloTerr1, 2); }},
      {"insulated wall", [](Casa& c) { U(c, Ranura::MuroExt1, 0.2f); },
       [](Casa& c) { U(c, Ranura::MuroExt1, 2); }},
  };
  for (const auto& caso : casos) {
    float calor[2];
    for (const Cambio cambio : {caso.mejor, caso.peor}) {
      // A new house for each run, so that nothing of the better variant reaches the worse one.
      Casa casa;
      casa.z.Suelo_al_terreno_m2(1) = 100;
      casa.z.Perimetro_Ext_Suelo_Terreno_m(1) = 40;
      // These come before the change, because the slab case overwrites the same slot with 0,3 or
      // 2.
      U(casa, Ranura::SueloTerr1, 1);
      U(casa, Ranura::TechoInc1, 0.4f);
      cambio(casa);
      ASSERT_TRUE(casa.Calcular());
      // The comparison is the index: 0 for the better change, 1 for the worse.
      calor[cambio == caso.peor] = casa.c().Demanda[ServicioEnergia::Calefaccion][0];
    }
    // Strictly less: equal demands would mean that the change never reached the calculation.
    EXPECT_LT(calor[0], calor[1]) << caso.nombre;
  }
}
