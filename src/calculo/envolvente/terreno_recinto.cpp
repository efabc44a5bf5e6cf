#include "calculo/calculo.h"
#include "calculo/envolvente/preparacion.h"
#include "Edificio/Edificio.h"
#include "Ufunbas/Ufunbas.h"

namespace {
struct SoleraRecinto {
  int ranura;
  float Construccion::*profundidad;
  std::string Construccion::*aislamiento;
  float Construccion::*ancho;
  float Construccion::*resistencia;
  float Recinto::*estacionario;
  float Recinto::*interior;
  float Recinto::*exterior;
};
const SoleraRecinto SOLERAS[] = {
    {Ranura::SueloTerr1, &Construccion::Profundidad_suelo_enterrado_m1,
     &Construccion::Tipo_aislamiento_suelo1, &Construccion::D_Longitud_aislamiento_m1,
     &Construccion::Ra_Resitencia_aislante_m2K_W1, &Recinto::CoefEstacionarioSolera1,
     &Recinto::CoefPeriodicoInteriorSolera1, &Recinto::CoefPeriodicoExteriorSolera1},
    {Ranura::SueloTerr2, &Construccion::Profundidad_suelo_enterrado_m2,
     &Construccion::Tipo_aislamiento_suelo2, &Construccion::D_Longitud_aislamiento_m2,
     &Construccion::Ra_Resitencia_aislante_m2K_W2, &Recinto::CoefEstacionarioSolera2,
     &Recinto::CoefPeriodicoInteriorSolera2, &Recinto::CoefPeriodicoExteriorSolera2},
    {Ranura::SueloTerr3, &Construccion::Profundidad_suelo_enterrado_m3,
     &Construccion::Tipo_aislamiento_suelo3, &Construccion::D_Longitud_aislamiento_m3,
     &Construccion::Ra_Resitencia_aislante_m2K_W3, &Recinto::CoefEstacionarioSolera3,
     &Recinto::CoefPeriodicoInteriorSolera3, &Recinto::CoefPeriodicoExteriorSolera3},
};
} // namespace

void CalcularParametrosTerreno(const calculo& c) {
  const Construccion& obra = c.m_ptredificio->ObtenerConstruccion();
  for (int i = 0; i < c.m_ptredificio->NumeroRecintos(); ++i) {
    Recinto& z = *c.m_ptredificio->ObtenerRecinto(i);
    for (int k = 0; k < 3; ++k) {
      const SoleraRecinto& s = SOLERAS[k];
      const float u = c.UElementos(s.ranura), area = z.Suelo_al_terreno_m2(k + 1),
                  perimetro = z.Perimetro_Ext_Suelo_Terreno_m(k + 1);
      const auto coeficiente = [&](auto funcion) {
        return funcion(u, area, perimetro, obra.*s.profundidad, obra.*s.ancho, obra.*s.resistencia,
                       obra.*s.aislamiento);
      };
      z.*s.estacionario = coeficiente(TFunBas::CalcularCoefEstacionarioSolera);
      z.*s.interior = coeficiente(TFunBas::CalcularCoefPeriodicoInteriorSolera);
      z.*s.exterior = coeficiente(TFunBas::CalcularCoefPeriodicoExteriorSolera);
    }
    const auto muro = [&](float u, int k, float profundidad, float& estacionario, float& exterior,
                          float& interior) {
      const float area = z.Muro_al_terreno_m2(k);
      estacionario =
          TFunBas::CalcularCoefEstacionarioMuroEnterrado(u, area, profundidad, c.FraccionDescuentoMuros);
      exterior =
          TFunBas::CalcularCoefPeriodicoExteriorMuroEnterrado(u, area, profundidad, c.FraccionDescuentoMuros);
      interior = TFunBas::CalcularCoefPeriodicoInteriorMuroEnterrado(u, area, c.FraccionDescuentoMuros);
    };
    muro(c.UMuroTerr1, 1, obra.Profundidad_muro_enterrado_m1, z.CoefEstacionarioMuroEnterrado1,
         z.CoefPeriodicoExteriorMuroEnterrado1, z.CoefPeriodicoInteriorMuroEnterrado1);
    muro(c.UMuroTerr2, 2, obra.Profundidad_muro_enterrado_m2, z.CoefEstacionarioMuroEnterrado2,
         z.CoefPeriodicoExteriorMuroEnterrado2, z.CoefPeriodicoInteriorMuroEnterrado2);
  }
}
