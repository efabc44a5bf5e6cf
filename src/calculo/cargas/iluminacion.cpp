// Lighting electricity, which follows from the hourly load of the building's use alone.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/Ufunbas.h"

float calculo::ConsumoIluminacionM2() const {
  double wh = 0;
  for (int h = 1; h <= 8760; ++h) wh += QILUhT[h];
  return float(wh * 0.001);
}

float calculo::CalcularConsumoIluminacion() {
  double superficie = m_ptredificio->ObtenerRecinto(0)->Suelo_habitable_m2;
  std::array<double, 13> meses{};
  for (int h = 1; h <= 8760; ++h) meses[TFunBas::MesDeHora(float(h))] += superficie * QILUhT[h] * 0.001;

  double total = 0;
  for (int m = 1; m <= 12; ++m) {
    float energia = float(meses[m]);
    total += energia;
    EnergiaFinalIluminacion[m] = energia;
    EmisionesIluminacion[m] = ConvertirCO2(COMB_ELECTRICIDAD, energia);
    EPriNoRIluminacion[m] = ConvertirEPNoR(COMB_ELECTRICIDAD, energia);
  }
  EnergiaFinalIluminacion[0] = float(total);
  return superficie > 0 ? float(total / superficie) : 0;
}

float IndiceEscaparates(const Edificio& edificio) {
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  float superficie = edificio.ObtenerRecinto(0)->Suelo_habitable_m2;
  return superficie > 0 ? datos.Qescaparates / superficie + datos.Iluminacion : datos.Iluminacion;
}
