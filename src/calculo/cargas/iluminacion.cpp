/*
 * Turns the lighting load per m2 in QILUhT into electricity. One function fills the monthly tables
 * of energy, emissions and primary energy; the other only adds up the year. Both need
 * GenerarCargasInternas to have run.
 */
#include "calculo/cargas/iluminacion.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/conversion.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/calendario.h"

float ConsumoIluminacionM2(const calculo& c) {
  double wh = 0;
  for (int h = 1; h <= 8760; ++h) wh += c.QILUhT[h];
  return float(wh * 0.001);
}

float CalcularConsumoIluminacion(calculo& c) {
  double superficie = c.m_ptredificio->ObtenerRecinto(0)->Suelo_habitable_m2;
  std::array<double, 13> meses{};
  // W/m2 over one hour, times m2 and 0.001, give kWh. Months go from 1 to 12.
  for (int h = 1; h <= 8760; ++h) meses[TFunBas::MesDeHora(float(h))] += superficie * c.QILUhT[h] * 0.001;

  double total = 0;
  for (int m = 1; m <= 12; ++m) {
    float energia = float(meses[m]);
    total += energia;
    c.EnergiaFinal[ServicioEnergia::Iluminacion][m] = energia;
    c.Emisiones[ServicioEnergia::Iluminacion][m] = ConvertirCO2(c, COMB_ELECTRICIDAD, energia);
    c.EPriNoR[ServicioEnergia::Iluminacion][m] = ConvertirEPNoR(c, COMB_ELECTRICIDAD, energia);
  }
  // Element 0 holds the year.
  c.EnergiaFinal[ServicioEnergia::Iluminacion][0] = float(total);
  return superficie > 0 ? float(total / superficie) : 0;
}
