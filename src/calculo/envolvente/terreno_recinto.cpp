/*
 * Works out for each zone the steady and periodic ground coefficients of three floor slabs and two
 * buried walls. It reads c.U, so CalcularTransmitancias has to run first.
 */
#include "calculo/calculo.h"
#include "calculo/envolvente/preparacion.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Ufunbas/terreno.h"

void CalcularParametrosTerreno(calculo& c) {
  const Construccion& obra = c.m_ptredificio->ObtenerConstruccion();
  for (int i = 0; i < c.m_ptredificio->NumeroRecintos(); ++i) {
    Recinto& z = *c.m_ptredificio->ObtenerRecinto(i);
    for (int k = 0; k < 3; ++k) {
      const Solera& s = SOLERAS[k];
      // k counts from 0 and the types of the areas from 1. The slots of the three slabs have to be
      // consecutive.
      const float u = c.U[Ranura::SueloTerr1 + k], area = z.Suelo_al_terreno_m2(k + 1),
                  perimetro = z.Perimetro_Ext_Suelo_Terreno_m(k + 1);
      // Hands the same seven arguments to three functions, which have to take them in this order.
      const auto coeficiente = [&](auto funcion) {
        return funcion(u, area, perimetro, obra.*s.profundidad, obra.*s.ancho, obra.*s.resistencia,
                       obra.*s.aislamiento);
      };
      z.Soleras[k] = {coeficiente(TFunBas::CalcularCoefEstacionarioSolera),
                      coeficiente(TFunBas::CalcularCoefPeriodicoInteriorSolera),
                      coeficiente(TFunBas::CalcularCoefPeriodicoExteriorSolera)};
    }
    for (int k = 0; k < 2; ++k) {
      const float u = c.U[Ranura::MuroTerr1 + k], profundidad = obra.*PROFUNDIDAD_MUROS[k];
      const float area = z.Muro_al_terreno_m2(k + 1), descuento = c.FraccionDescuentoMuros;
      // Stored by position: steady, inner periodic, outer periodic, as for the slabs. The inner
      // one doesn't depend on the depth.
      z.MurosEnterrados[k] = {
          TFunBas::CalcularCoefEstacionarioMuroEnterrado(u, area, profundidad, descuento),
          TFunBas::CalcularCoefPeriodicoInteriorMuroEnterrado(u, area, descuento),
          TFunBas::CalcularCoefPeriodicoExteriorMuroEnterrado(u, area, profundidad, descuento)};
    }
  }
}
