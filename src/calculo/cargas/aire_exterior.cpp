/*
 * Works out the outdoor air of one hour and turns it into conductances for the heat balance.
 * CalcularVentilacionHora obtains the density of the outdoor air, has ControlarAireExterior choose
 * the flows by building type and control, asks for the heat recovery and multiplies flows by
 * density and specific heat. Leaks come from a pressure balance that is costly to solve, so its
 * results are kept in the calculation by air change rate. That store is emptied at hour 1, so a
 * run has to begin there. The flows of each hour are also left in the space, in CUTA, CAE and HFC.
 */
#include "calculo/cargas/aire_exterior.h"
#include "calculo/calculo.h"
#include "calculo/cargas/ventiladores.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/aire_humedo.h"
#include "Ufunbas/calendario.h"
#include <algorithm>
#include <cmath>

// Lowers the indoor pressure in steps of 0.01 Pa until inflow less outflow equals the fans' flow.
float CalcularInfiltracionTeorica(const DatosGenerales& general, float n, float V, float Cw, float Cb) {
  constexpr double BARLOVENTO = 2.4, SOTAVENTO = -4.8; // Pa, wind of 4 m/s
  const bool teorico = !general.MideN50();
  // Both sources are taken as air changes at 100 Pa, the pressure at which d in flujo is 1.
  const double renovaciones100 =
      teorico ? (general.EsUnifamiliar() ? 5.25 : 6.58f) : general.Valorn50 * 1.5698587127158556;
  const double caudal = double(n) * V, envolvente = renovaciones100 * V;
  // A measured value stands for the whole envelope, so windows and shutter boxes add nothing to
  // it.
  const double ventanas = teorico ? Cw : 0, cajas = teorico ? Cb : 0;

  // Each leak lies half on each side. Positive flows enter.
  const auto flujo = [&](double presion) {
    // Pressure in units of 100 Pa. The root factors refer the vents to 20 Pa and the shutter boxes
    // to 10 Pa: at those pressures their two halves together pass exactly the given flow.
    const double d = std::abs(presion) * 0.01, signo = presion < 0 ? -1 : 1;
    return 0.5 * signo *
           ((envolvente + ventanas) * std::pow(d, 0.67) +
            (caudal * std::sqrt(5.0) + cajas * std::sqrt(10.0)) * std::sqrt(d));
  };
  // The indoor pressure falls until what enters covers the fans; above 20 Pa the vents alone do.
  float interior = 2.39f;
  double entra = 0, sale = 0;
  // The first step tries 2.38 Pa, just under the windward pressure, and the last about -27.6. By
  // -24.8 both sides have at least 20 Pa and the vents alone cover the fans, so the range is
  // enough.
  for (int paso = 0; paso < 3000; ++paso) {
    interior -= 0.01f;
    entra = flujo(BARLOVENTO - interior);
    sale = flujo(SOTAVENTO - interior);
    if (entra + sale - caudal >= 0) break;
  }
  // At balance this is the air that enters: with 150 in, 50 out and 100 by the fans, half of 300
  // is 150. If air enters on both sides it equals the fans' flow.
  return float(0.5 * (std::abs(entra) + std::abs(sale) + caudal));
}

namespace {
constexpr double CALOR_AIRE = 1.018 / 3.6; // Wh/kg K
constexpr double GAS_AIRE = 287, CERO_ABSOLUTO = 273.15;

bool ConSonda(const DatosGenerales& g) { return g.TipoCO2 == CO2_SONDA || g.TipoCO2 == CO2_SONDA_FREE; }
bool PorCoeficientes(const DatosGenerales& g) { return g.TipoCO2 == CO2_COEF || g.TipoCO2 == CO2_COEF_FREE; }
} // namespace

// The flows are m3/h, so density times specific heat in Wh gives W/K: 100 m3/h at 1.2 kg/m3 are
// about 34 W/K.
AireHora CalcularVentilacionHora(calculo& c, int hora, const std::string& freecooling, float cargaLocal) {
  const Localizacion& lugar = c.m_ptredificio->ObtenerLocalizacion();
  const double presion = 101325 * std::exp(-0.0001184 * lugar.asnm);
  const double vapor = presion * c.WE[hora] / (c.WE[hora] + 0.62198);
  // Density of the dry part of the air, which is why the vapour pressure is taken off.
  const float densidad = float((presion - vapor) / (GAS_AIRE * (c.TSE[hora] + CERO_ABSOLUTO)));

  const double consigna = lugar.EsVerano(TFunBas::MesDeHora(float(hora))) ? 25 : 20;
  // Computed once, as the function runs every hour and the set point has just these two values.
  static const double saturacion20 = TFunBas::PresionSaturacion(20),
                      saturacion25 = TFunBas::PresionSaturacion(25);
  // Indoor air at the set point and half saturated; it gives the heat capacity of the room's air.
  const double interior = (presion - 0.5 * (consigna == 20 ? saturacion20 : saturacion25)) /
                          (GAS_AIRE * (consigna + CERO_ABSOLUTO));

  const CaudalesAire caudal = ControlarAireExterior(c, hora, freecooling, cargaLocal, densidad);
  const EficaciaRecuperador recuperador = CalcularRecuperadorCalor(c, hora, freecooling);
  TFunBas::EnergiaVentilacion(*c.m_ptredificio, hora, c.NRR[hora], c.TSE[hora], freecooling);
  return {float(densidad * caudal.infiltracion * CALOR_AIRE),
          float(densidad * caudal.ventilacion * CALOR_AIRE),
          float(c.m_ptredificio->ObtenerRecinto(0)->Volumen_total_m3 * interior * c.FactorAlturaLibre *
                CALOR_AIRE),
          recuperador};
}

CaudalesAire ControlarAireExterior(calculo& c, int hora, const std::string& freecooling, float cargaLocal,
                                   float densidad) {
  const DatosGenerales& g = c.m_ptredificio->ObtenerDatosGenerales();
  Recinto& z = *c.m_ptredificio->ObtenerRecinto(0);
  const float nominal = c.m_ptredificio->ObtenerVentilacion().nrenovventilacion, volumen = z.Volumen_total_m3;
  const double control = c.NRR[hora], exterior = c.TSE[hora];
  // Fraction of full occupancy in this hour, from the sensible heat of the occupants; 0 where none
  // is defined.
  const double ocupacion = g.Sensibleocupantes > 0 ? c.QOCUPShT[hora] / g.Sensibleocupantes : 0;

  CaudalesAire caudal;
  float tasa = 0; // 1/h
  if (!g.EsTerciario()) {
    // Open windows replace the nominal rate by the schedule, in hundredths of an air change; below
    // 14 C outdoors the nominal rate stays.
    const bool abiertas = g.VentanasAbiertas(c.NRR[hora]) && exterior >= 14;
    tasa = abiertas ? float(control * 0.01) : nominal;
    caudal.ventilacion = z.CAE[hora] = z.CUTA[hora] = volumen * tasa;
  } else {
    tasa = float(nominal * control * 0.01);
    caudal.ventilacion = volumen * tasa;
    z.CUTA[hora] = 0;
    // What the control asks for, and whether free cooling may replace it this hour.
    const bool sonda = ConSonda(g), coeficientes = PorCoeficientes(g);
    // A probe follows the occupancy, other controls the schedule in percent: a nominal rate of 2
    // with half the occupants asks for 1 air change.
    const double pedida = sonda ? nominal * ocupacion : nominal * control * 0.01;
    const bool libre = freecooling == MODO_CON_FREE && ((g.TipoCO2 == CO2_COEF_FREE && control != 0) ||
                                                        (g.TipoCO2 == CO2_SONDA_FREE && ocupacion != 0));
    if (EsPrimaria(g)) {
      if (sonda || coeficientes) tasa = float(pedida);
      // Free cooling in a primary air system raises the flow to the nominal rate at least, and
      // does not start when it is colder outside than the least supply temperature.
      if (libre && exterior >= g.TminImp) {
        tasa = std::max(tasa, nominal);
        z.HFC[hora] = 1;
      }
      caudal.ventilacion = z.CUTA[hora] = volumen * tasa;
    } else if (g.ManejoVentilacion == AIRE_UTA) {
      if (tasa > 0) {
        const double capacidad = densidad * g.CaudalUTA * 10 * CALOR_AIRE; // W over 10 K
        // Share of the fan flow that the load needs over 10 K. With 1000 m3/h at 1.2 kg/m3 the
        // capacity is about 3390 W, so 1700 W give 0.5. A heating load is negative here and ends
        // at the minimum of 0.3.
        const double f = capacidad > 0 ? std::clamp(cargaLocal / capacidad, 0.3, 1.0) : 0.3;
        z.CUTA[hora] = g.ControlVent == FAN_COMPUERTAS ? g.CaudalUTA : float(g.CaudalUTA * f);
      }
      if (sonda || coeficientes) caudal.ventilacion = float(volumen * pedida);
      if (libre) {
        z.HFC[hora] = 1;
        // Below the least supply temperature, outdoor air is mixed with return air at 25 C.
        const double mezcla = exterior >= g.TminImp ? 1 : (25 - g.TminImp) / (25 - exterior);
        // With a least supply temperature of 14 C and 5 C outdoors, 11 / 20 = 0.55 of the flow is
        // outdoor air.
        caudal.ventilacion = std::max(caudal.ventilacion, float(z.CUTA[hora] * mezcla));
      }
      // The unit moves at least the outdoor air that it brings in.
      z.CUTA[hora] = std::max(z.CUTA[hora], caudal.ventilacion);
    }
    z.CAE[hora] = caudal.ventilacion;
  }

  // Still air keeps a tiny rate, so leaks are worked out for hours without fans too.
  if (tasa == 0) tasa = 0.01f;
  if (hora == 1) c.CaudalesTeoricos.clear();
  // Inserts an empty place and tells whether the rate is new; only then is the balance solved.
  // Volume and leaks are not part of the key, so they must not change during a run.
  const auto [teorico, nuevo] = c.CaudalesTeoricos.try_emplace(tasa);
  if (nuevo)
    teorico->second =
        CalcularInfiltracionTeorica(g, tasa, volumen, z.InfiltracionVentanas, z.InfiltracionCajasPersiana);
  const double mecanico = double(volumen) * tasa;
  // Half of what the theoretical flow exceeds the fans by, not below 0: with 100 m3/h of fans and
  // 160 of theory, 30 leak in.
  caudal.infiltracion = float(std::max(0.0, (mecanico + teorico->second) * 0.5 - mecanico));
  return caudal;
}
