// Electricity of the building's photovoltaic arrays.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Ufunbas/Ufunbas.h"

namespace {
struct CampoFV {
  float potencia, area, azimut, inclinacion;
};
std::array<CampoFV, 3> Campos(const DatosGenerales& g) {
  return {{{g.PotPico_FV, g.Super_FV, g.Az_FV, g.Incli_FV},
           {g.PotPico_FV2, g.Super_FV2, g.Az_FV2, g.Incli_FV2},
           {g.PotPico_FV3, g.Super_FV3, g.Az_FV3, g.Incli_FV3}}};
}
constexpr double K_POR_IRRADIANCIA = 0.03, PERDIDA_POR_K = 0.4; // K m2/W; %
} // namespace

float calculo::ProduccionFVHora(int hora) {
  const DatosGenerales& g = m_ptredificio->ObtenerDatosGenerales();
  double energia = 0;
  double extra = MejoraPotenciaFV;
  for (const CampoFV& campo : Campos(g)) {
    const double potencia = campo.potencia + extra;
    extra = 0;
    if (potencia == 0) continue;
    const double irradiancia = TFunBas::RadiacionSuperficieInclinada(
        campo.inclinacion, campo.azimut, AZIMUTS[hora], CENITS[hora], IDIRECTA[hora], IDIFUSA[hora]);
    const double perdida = (irradiancia * K_POR_IRRADIANCIA + (25 - TSE[hora])) * PERDIDA_POR_K;
    energia += irradiancia * potencia * (100 - g.PSuciedad_FV - perdida - g.PConversor_FV) * 0.01 * 0.001;
  }
  return m_ptredificio->ObtenerRecinto(0)->ASF[hora] = float(energia);
}

float calculo::ProduccionFVAnual() {
  DatosGenerales g = m_ptredificio->ObtenerDatosGenerales();
  double ponderada = 0, superficie = 0;
  for (const CampoFV& campo : Campos(g)) {
    double suma = 0;
    for (int hora = 1; hora <= 8760; ++hora)
      suma += (TFunBas::RadiacionSuperficieInclinada(campo.inclinacion, campo.azimut, AZIMUTS[hora],
                                                     CENITS[hora], IDIRECTA[hora], IDIFUSA[hora]) *
                   K_POR_IRRADIANCIA +
               TSE[hora]) *
              PERDIDA_POR_K;
    ponderada += suma / 8760 * campo.area;
    superficie += campo.area;
  }
  g.PTcelula_FV = superficie > 0 ? float(ponderada / superficie) : 0.0f;
  m_ptredificio->AsignarDatosGenerales(g);
  return g.PTcelula_FV;
}
