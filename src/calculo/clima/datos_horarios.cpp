/*
 * Derives monthly and yearly outdoor temperatures from TSE, which must be filled before, and then
 * loads limits, conversion factors and default equipment. Reference values follow for typologies
 * below 3.
 */
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Ufunbas/Ufunbas.h"

#include <algorithm>
#include <cmath>
#include <numeric>

// The series themselves are in place: what the hourly file holds was taken over when it was written.
void calculo::CargarDatosHorarios() {
  double suma[13] = {};
  int horas[13] = {};
  for (int h = 1; h <= 8760; h++) {
    const int mes = TFunBas::MesDeHora(h);
    suma[mes] += TSE[h];
    horas[mes]++;
  }
  for (int mes = 1; mes <= 12; mes++) TemperaturaMediaMensual[mes] = suma[mes] / horas[mes];

  DatosClimaticos clima = m_ptredificio->ObtenerDatosClimaticos();
  const float* meses = TemperaturaMediaMensual + 1;
  // Mean of the twelve monthly means, so short months weigh as much as long ones. The amplitude is
  // the largest distance of a month from it, either way.
  clima.TemperaturaMediaAnual = std::accumulate(meses, meses + 12, 0.0) / 12;
  clima.AmplitudTemperaturaMensual = 0;
  for (int mes = 1; mes <= 12; mes++)
    clima.AmplitudTemperaturaMensual =
        std::max(clima.AmplitudTemperaturaMensual,
                 std::abs(TemperaturaMediaMensual[mes] - clima.TemperaturaMediaAnual));
  m_ptredificio->AsignarDatosClimaticos(clima);

  CalcularLimites();
  // The loader may fill fewer entries than the arrays hold.
  for (auto* factores : {&FactorCO2, &FactorEPR, &FactorEPNoR, &FactorEPTotal})
    std::fill(std::begin(*factores), std::end(*factores), 0); // those of an earlier run
  CargarFactoresConversion();
  CargarValoresDefecto();
  if (m_ptredificio->ObtenerDatosGenerales().Tipologia_edificio < 3) CargarValoresReferencia();
}
