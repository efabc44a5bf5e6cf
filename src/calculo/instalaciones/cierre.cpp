// Brings the heat captured by the solar collectors into agreement with what hot water took and lost.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"

float calculo::CierreBalance() {
  const Recinto& zona = *m_ptredificio->ObtenerRecinto(0);
  double servido = 0; // by the generators and the default equipment
  for (int h = 1; h <= 8760; ++h) servido += zona.QACSHora[h] + zona.DACSD[h] * 0.001;

  double captada = 0, necesaria = 0;
  for (int m = 1; m <= 12; ++m) {
    captada += EnergiaCaptada[m];
    necesaria += double(zona.Suelo_habitable_m2) * DemandaACS[m] + PerdidasDepositoACS[m] +
                 PerdidasRecirculacion[m] + PerdidasTuberiasCampo[m] + PerdidasDepositoSolar[m];
  }

  float factor = captada > 0 ? float((necesaria - servido) / captada) : 1;
  if (!(factor >= 0.9 && factor <= 1.1)) factor = 1; // beyond that it is no rounding of the simulation
  for (int m = 1; m <= 12; ++m) EnergiaCaptada[m] *= factor;
  return factor;
}
