// Ground and thermal bridges of a run: what each zone loses besides its plain elements.
#include "calculo/calculo.h"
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

void calculo::CalcularParametrosTerreno() {
  const Construccion& c = m_ptredificio->ObtenerConstruccion();
  for (int i = 0; i < m_ptredificio->NumeroRecintos(); ++i) {
    Recinto& z = *m_ptredificio->ObtenerRecinto(i);
    for (int k = 0; k < 3; ++k) {
      const SoleraRecinto& s = SOLERAS[k];
      const float u = UElementos(s.ranura), area = z.Suelo_al_terreno_m2(k + 1),
                  perimetro = z.Perimetro_Ext_Suelo_Terreno_m(k + 1);
      const auto coeficiente = [&](auto funcion) {
        return funcion(u, area, perimetro, c.*s.profundidad, c.*s.ancho, c.*s.resistencia, c.*s.aislamiento);
      };
      z.*s.estacionario = coeficiente(TFunBas::CalcularCoefEstacionarioSolera);
      z.*s.interior = coeficiente(TFunBas::CalcularCoefPeriodicoInteriorSolera);
      z.*s.exterior = coeficiente(TFunBas::CalcularCoefPeriodicoExteriorSolera);
    }
    const auto muro = [&](float u, int k, float profundidad, float& estacionario, float& exterior,
                          float& interior) {
      const float area = z.Muro_al_terreno_m2(k);
      estacionario =
          TFunBas::CalcularCoefEstacionarioMuroEnterrado(u, area, profundidad, FraccionDescuentoMuros);
      exterior =
          TFunBas::CalcularCoefPeriodicoExteriorMuroEnterrado(u, area, profundidad, FraccionDescuentoMuros);
      interior = TFunBas::CalcularCoefPeriodicoInteriorMuroEnterrado(u, area, FraccionDescuentoMuros);
    };
    muro(UMuroTerr1, 1, c.Profundidad_muro_enterrado_m1, z.CoefEstacionarioMuroEnterrado1,
         z.CoefPeriodicoExteriorMuroEnterrado1, z.CoefPeriodicoInteriorMuroEnterrado1);
    muro(UMuroTerr2, 2, c.Profundidad_muro_enterrado_m2, z.CoefEstacionarioMuroEnterrado2,
         z.CoefPeriodicoExteriorMuroEnterrado2, z.CoefPeriodicoInteriorMuroEnterrado2);
  }
}

void calculo::CalcularParametrosZonaClimatica() {
  Construccion c = m_ptredificio->ObtenerConstruccion();
  TFunBas::MejorarPuentesTermicos(c, m_ptredificio->ObtenerLocalizacion().zona_temperatura,
                                  int(MejoraPuentesTermicos));
  const float pilares[6] = {c.Long_pilares_Norte, c.Long_pilares_Oeste,   c.Long_pilares_SurOeste,
                            c.Long_pilares_Sur,   c.Long_pilares_SurEste, c.Long_pilares_Este};
  float longitud = 0;
  for (int o = 0; o < 6; ++o) longitud += LongitudPilares[o] = pilares[o];
  const bool daValores = c.Def_Puentes_termicos == 4 || c.Def_Puentes_termicos == 5;
  if (daValores && c.Existencia_pilares == 1) longitud = 0;

  float h = float(c.U_L_Puentes_pilares * longitud);
  h += float(c.U_L_Puentes_esquina_saliente * c.Longitud_esquinas_sal_menos_ent);
  h += float(c.U_L_Puentes_forjados * c.Perimetro_forjados);
  h += float(c.U_L_Puentes_suelo_terreno / 3.0 * c.Perimetro_suelo_terreno +
             double(c.U_L_Puentes_suelo_exterior) * c.Perimetro_suelo_ext);
  h += float(c.U_L_Puentes_cubiertas * c.Perimetro_cubiertas);
  h += float(c.U_L_Puentes_ventanas * c.Perimetro_huecos);
  if (m_ptredificio->NumeroRecintos() > 0) m_ptredificio->ObtenerRecinto(0)->CoefPuentesTermicos = h;
}
