/*
 * Solves the moisture balance of the air as a decay towards equilibrium from the content of the
 * hour before, so hours must run in order. The result is then bounded by saturation, the coil and
 * the humidifier, and stays in WL, with the heat of humidifying in QEH. TSL and CAE of the hour
 * must be set beforehand.
 */
#include "calculo/cargas/humedad.h"
#include "calculo/calculo.h"
#include "calculo/cargas/recuperador.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/aire_humedo.h"
#include <cmath>

void CalcularBalanceHumedad(calculo& c, int hora, float calorLatente, float eficaciaLatente) {
  Recinto& z = *c.m_ptredificio->ObtenerRecinto(0);
  const DatosGenerales& general = c.m_ptredificio->ObtenerDatosGenerales();
  const double volumen = z.Volumen_total_m3, t = z.TSL[hora];
  z.QEH[hora] = 0;
  if (!(volumen > 0)) return;
  const bool abiertas = general.VentanasAbiertas(c.NRR[hora]);
  double n = abiertas ? c.NRR[hora] * 0.01 : z.CAE[hora] / volumen; // 1/h
  // The rate divides in the first hour's start and in the solution below, so it can't be 0.
  if (n == 0) n = 0.01;
  const double vaporizacion = 2501 + 1.86 * t;                            // kJ/kg
  const double ganancia = z.Suelo_habitable_m2 * c.QOCUPLh[hora] * 0.001; // kW
  const double inicial = hora == 1
                             ? c.WE[1] + ganancia * 1000 * 0.8333333333333334 / (volumen * vaporizacion * n)
                             : z.WL[hora - 1];
  const double entrante =
      abiertas ? c.WE[hora] : c.WE[hora] - eficaciaLatente * 0.01 * (c.WE[hora] - inicial);
  const float p = TFunBas::PresionAtmosferica(c.m_ptredificio->ObtenerLocalizacion().asnm);
  const double masa = volumen / TFunBas::CalcularVolumenEspecifico(float(t), float(inicial), p); // kg

  // Per second: dw/dt = ritmo * w + fuente. Over the hour a share exp(-n) of the initial content
  // remains, about 0.37 for n = 1.
  const double ritmo = -n / 3600, aporte = entrante * n / 3600;
  const double fuente = (ganancia - calorLatente * 0.001) / vaporizacion / masa + aporte;
  const double resto = std::exp(3600 * ritmo);
  double w = resto * (inicial + fuente / ritmo) - fuente / ritmo;

  if (const double saturada = TFunBas::CalcularHumedadEspecifica(float(t), 100, p); w > saturada)
    w = saturada;
  // A coil doesn't dry the air below its own surface, 10 C.
  if (const double bateria = TFunBas::CalcularHumedadEspecifica(10, 100, p); calorLatente > 0 && w < bateria)
    w = bateria;
  if (ConUTA(general) && general.UTAHumectacion != HUM_NO) {
    const double minima = TFunBas::CalcularHumedadEspecifica(float(t), general.HRmin, p);
    if (w < minima) {
      w = minima;
      // The solution above turned round: the constant source that ends the hour exactly at the
      // minimum. Outdoor air and people are then taken off, and what the coil removes is added.
      const double necesaria = (inicial * resto - minima) * ritmo / (1 - resto);
      z.QEH[hora] = float(1000 * ((necesaria - aporte) * masa * vaporizacion - ganancia) + calorLatente);
    }
  }
  z.WL[hora] = float(w);
}
