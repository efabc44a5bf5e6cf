#include "calculo/calculo.h"
#include "calculo/envolvente/preparacion.h"
#include "Edificio/Edificio.h"
#include "Ufunbas/terreno.h"

namespace {
struct SoleraRecinto {
  int ranura;
  float Construccion::*profundidad;
  std::string Construccion::*aislamiento;
  float Construccion::*ancho;
  float Construccion::*resistencia;
};
const SoleraRecinto SOLERAS[] = {
    {Ranura::SueloTerr1, &Construccion::Profundidad_suelo_enterrado_m1,
     &Construccion::Tipo_aislamiento_suelo1, &Construccion::D_Longitud_aislamiento_m1,
     &Construccion::Ra_Resitencia_aislante_m2K_W1},
    {Ranura::SueloTerr2, &Construccion::Profundidad_suelo_enterrado_m2,
     &Construccion::Tipo_aislamiento_suelo2, &Construccion::D_Longitud_aislamiento_m2,
     &Construccion::Ra_Resitencia_aislante_m2K_W2},
    {Ranura::SueloTerr3, &Construccion::Profundidad_suelo_enterrado_m3,
     &Construccion::Tipo_aislamiento_suelo3, &Construccion::D_Longitud_aislamiento_m3,
     &Construccion::Ra_Resitencia_aislante_m2K_W3},
};
} // namespace

void CalcularParametrosTerreno(const calculo& c) {
  const Construccion& obra = c.m_ptredificio->ObtenerConstruccion();
  for (int i = 0; i < c.m_ptredificio->NumeroRecintos(); ++i) {
    Recinto& z = *c.m_ptredificio->ObtenerRecinto(i);
    for (int k = 0; k < 3; ++k) {
      const SoleraRecinto& s = SOLERAS[k];
      const float u = c.U[s.ranura], area = z.Suelo_al_terreno_m2(k + 1),
                  perimetro = z.Perimetro_Ext_Suelo_Terreno_m(k + 1);
      const auto coeficiente = [&](auto funcion) {
        return funcion(u, area, perimetro, obra.*s.profundidad, obra.*s.ancho, obra.*s.resistencia,
                       obra.*s.aislamiento);
      };
      z.Soleras[k] = {coeficiente(TFunBas::CalcularCoefEstacionarioSolera),
                      coeficiente(TFunBas::CalcularCoefPeriodicoInteriorSolera),
                      coeficiente(TFunBas::CalcularCoefPeriodicoExteriorSolera)};
    }
    const std::pair<float, float> muros[] = {{c.U[Ranura::MuroTerr1], obra.Profundidad_muro_enterrado_m1},
                                             {c.U[Ranura::MuroTerr2], obra.Profundidad_muro_enterrado_m2}};
    for (int k = 0; k < 2; ++k) {
      const auto [u, profundidad] = muros[k];
      const float area = z.Muro_al_terreno_m2(k + 1), descuento = c.FraccionDescuentoMuros;
      z.MurosEnterrados[k] = {
          TFunBas::CalcularCoefEstacionarioMuroEnterrado(u, area, profundidad, descuento),
          TFunBas::CalcularCoefPeriodicoInteriorMuroEnterrado(u, area, descuento),
          TFunBas::CalcularCoefPeriodicoExteriorMuroEnterrado(u, area, profundidad, descuento)};
    }
  }
}
