// Outdoor air of one hour: how much enters by fans and leaks, what the heat recovery gives back, and the
// conductances that the heat balance takes.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/Ufunbas.h"
#include <algorithm>
#include <cmath>

namespace {
// From kJ to Wh. Times kg/m3 and m3/h it gives W/K: 100 m3/h at 1.2 kg/m3 carry about 34 W/K.
constexpr double CALOR_AIRE = 1.018 / 3.6; // Wh/kg K
// Gas constant of dry air, J/kg K, and 0 C in kelvin.
constexpr double GAS_AIRE = 287, CERO_ABSOLUTO = 273.15;

bool EsPrimaria(const DatosGenerales& g) {
  return g.ManejoVentilacion == AIRE_PRIMARIO_UT || g.ManejoVentilacion == AIRE_PRIMARIO_INDEP;
}
bool ConSonda(const DatosGenerales& g) { return g.TipoCO2 == CO2_SONDA || g.TipoCO2 == CO2_SONDA_FREE; }
bool PorCoeficientes(const DatosGenerales& g) { return g.TipoCO2 == CO2_COEF || g.TipoCO2 == CO2_COEF_FREE; }
} // namespace

// Works in a fixed order: the outdoor density, which the control of the fans needs; the flows,
// which also leave CAE in the first space; the recovery, which reads that CAE; and last the
// conductances. The results go out through the references.
void calculo::CalcularVentilacionHora(int Hora, float& ConductanciaInfiltracion,
                                      float& ConductanciaVentilacion, float& CapacidadAire,
                                      float& EficaciaSensible, float& EficaciaLatente,
                                      const std::string& ModoFreeCooling, float CargaLocal,
                                      float& DensidadAireExterior) {
  const Localizacion& lugar = m_ptredificio->ObtenerLocalizacion();
  // Pa, falling with altitude: about 90000 at 1000 m.
  const double presion = 101325 * std::exp(-0.0001184 * lugar.asnm);
  // Partial pressure of the vapour from the humidity ratio: 0.01 kg/kg at sea level is about 1600
  // Pa. Taking it off leaves the density of the dry air alone.
  const double vapor = presion * WE[Hora] / (WE[Hora] + 0.62198);
  DensidadAireExterior = float((presion - vapor) / (GAS_AIRE * (TSE[Hora] + CERO_ABSOLUTO)));

  const int mes = TFunBas::MesDeHora(float(Hora));
  // 25 C from mesmin to mesmax, both included, and 20 C in the other months.
  const double consigna = mes < lugar.mesmin || mes > lugar.mesmax ? 20 : 25;
  static const double saturacion20 = TFunBas::PresionSaturacion(20),
                      saturacion25 = TFunBas::PresionSaturacion(25);
  // Density of the indoor air at 50 % humidity, for the heat that the air of the space stores.
  const double interior = (presion - 0.5 * (consigna == 20 ? saturacion20 : saturacion25)) /
                          (GAS_AIRE * (consigna + CERO_ABSOLUTO));

  float ventilacion = 0, infiltracion = 0; // m3/h
  ControlarAireExterior(Hora, ventilacion, infiltracion, ModoFreeCooling, CargaLocal, DensidadAireExterior);
  CalcularRecuperadorCalor(Hora, EficaciaSensible, EficaciaLatente, ModoFreeCooling);
  TFunBas::EnergiaVentilacion(*m_ptredificio, Hora, NRR[Hora], TSE[Hora], ModoFreeCooling);
  // Flows in m3/h become W/K. The capacity below is in Wh/K, which over a step of one hour counts
  // as W/K in the balance.
  ConductanciaVentilacion = float(DensidadAireExterior * ventilacion * CALOR_AIRE);
  ConductanciaInfiltracion = float(DensidadAireExterior * infiltracion * CALOR_AIRE);
  CapacidadAire =
      float(m_ptredificio->ObtenerRecinto(0)->Volumen_total_m3 * interior * FactorAlturaLibre * CALOR_AIRE);
}

// Sets the flows of the hour in m3/h and records in the first space the outdoor air by fans (CAE),
// the air moved by the unit (CUTA) and the hours of free cooling (HFC). The rate it settles on,
// tasa, then gives the infiltration.
void calculo::ControlarAireExterior(int Hora, float& CaudalVentilacion, float& CaudalInfiltracion,
                                    const std::string& ModoFreeCooling, float CargaLocal,
                                    float DensidadAireExterior) {
  const DatosGenerales& g = m_ptredificio->ObtenerDatosGenerales();
  Recinto& z = *m_ptredificio->ObtenerRecinto(0);
  const float nominal = m_ptredificio->ObtenerVentilacion().nrenovventilacion, volumen = z.Volumen_total_m3;
  const double control = NRR[Hora], exterior = TSE[Hora];
  // Share of the people present, from the copy taken before the radiant part is delayed. Without a
  // maximum it is 0.
  const double ocupacion = g.Sensibleocupantes > 0 ? QOCUPShT[Hora] / g.Sensibleocupantes : 0;

  float tasa = 0; // 1/h
  if (g.Tipologia_edificio < 3) {
    // 400 in NRR stands for open windows, and 400 * 0.01 makes 4 changes per hour. Below 14 C
    // outdoors the nominal rate applies instead.
    const bool abiertas = control == 400 && g.ManejoVentanas2 == VENTANAS_ABIERTAS && exterior >= 14;
    tasa = abiertas ? float(control * 0.01) : nominal;
    CaudalVentilacion = z.CAE[Hora] = z.CUTA[Hora] = volumen * tasa;
  } else {
    // In tertiary buildings NRR is a percentage: 50 of a nominal 2 gives 1 change per hour.
    tasa = float(nominal * control * 0.01);
    CaudalVentilacion = volumen * tasa;
    z.CUTA[Hora] = 0;
    // What the control asks for, and whether free cooling may replace it this hour.
    const bool sonda = ConSonda(g), coeficientes = PorCoeficientes(g);
    // The probe follows the people; the other controls follow the row of the ventilation.
    const double pedida = sonda ? nominal * ocupacion : nominal * control * 0.01;
    // An hour without use or without people gets no free cooling.
    const bool libre = ModoFreeCooling == MODO_CON_FREE && ((g.TipoCO2 == CO2_COEF_FREE && control != 0) ||
                                                            (g.TipoCO2 == CO2_SONDA_FREE && ocupacion != 0));
    if (EsPrimaria(g)) {
      if (sonda || coeficientes) tasa = float(pedida);
      // This branch doesn't mix in return air, so outdoor air must reach the least supply
      // temperature by itself.
      if (libre && exterior >= g.TminImp) {
        tasa = std::max(tasa, nominal);
        z.HFC[Hora] = 1;
      }
      CaudalVentilacion = z.CUTA[Hora] = volumen * tasa;
    } else if (g.ManejoVentilacion == AIRE_UTA) {
      if (tasa > 0) {
        // Heat that the full flow of the unit carries over 10 K.
        const double capacidad = DensidadAireExterior * g.CaudalUTA * 10 * CALOR_AIRE; // W over 10 K
        // The fan follows the load between 30 and 100 %: 4 kW of a capacity of 10 kW give 0.4, and
        // no load gives 0.3. With dampers the flow stays whole.
        const double f = capacidad > 0 ? std::clamp(CargaLocal / capacidad, 0.3, 1.0) : 0.3;
        z.CUTA[Hora] = g.ControlVent == FAN_COMPUERTAS ? g.CaudalUTA : float(g.CaudalUTA * f);
      }
      if (sonda || coeficientes) CaudalVentilacion = float(volumen * pedida);
      if (libre) {
        z.HFC[Hora] = 1;
        // Below the least supply temperature, outdoor air is mixed with return air at 25 C.
        const double mezcla = exterior >= g.TminImp ? 1 : (25 - g.TminImp) / (25 - exterior);
        // With a least supply of 15 C and 5 C outdoors, the share is 10 / 20 = 0.5, and equal
        // parts at 5 and 25 C do give 15. The maximum keeps the flow that the control asks for.
        CaudalVentilacion = std::max(CaudalVentilacion, float(z.CUTA[Hora] * mezcla));
      }
      // The unit can't move less air than the outdoor air it brings in, even when the load asks
      // for less.
      z.CUTA[Hora] = std::max(z.CUTA[Hora], CaudalVentilacion);
    }
    z.CAE[Hora] = CaudalVentilacion;
  }

  // For the infiltration alone: the flows recorded above stay at 0.
  if (tasa == 0) tasa = 0.01f;
  // Results are kept by rate, since many hours share one. They also depend on the volume and the
  // leaks of the building, so a run has to begin at hour 1 to drop the old ones.
  if (Hora == 1) CaudalesTeoricos.clear();
  const auto [teorico, nuevo] = CaudalesTeoricos.try_emplace(tasa);
  if (nuevo)
    teorico->second = CalcularInfiltracionTeorica(tasa, volumen, z.InfiltracionVentanas,
                                                  z.InfiltracionCajasPersiana, g.Tipologia_edificio);
  const double mecanico = double(volumen) * tasa;
  // Half of what the theoretical flow exceeds the fans: 100 m3/h of fans and 160 in theory give
  // 130 - 100 = 30. When the fans cover it all, nothing leaks in.
  CaudalInfiltracion = float(std::max(0.0, (mecanico + teorico->second) * 0.5 - mecanico));
}

// Must follow ControlarAireExterior, whose CAE sets the share of the nominal flow. Both figures
// start at 0, so every early return means no recovery.
void calculo::CalcularRecuperadorCalor(int Hora, float& EficaciaSensible, float& EficaciaLatente,
                                       const std::string& ModoFreeCooling) {
  const DatosGenerales& g = m_ptredificio->ObtenerDatosGenerales();
  const bool conBypass = g.Recuperador == REC_SENSIBLE_BP || g.Recuperador == REC_ENTALPICO_BP;
  const bool enBanda = TSE[Hora] > g.Teminrec && TSE[Hora] < g.Temaxrec;
  EficaciaSensible = EficaciaLatente = 0;
  if (g.Tipologia_edificio < 3) {
    if (NRR[Hora] == 400 && g.ManejoVentanas2 == VENTANAS_ABIERTAS) return;
    // An improvement brings its own unit, without bypass, whatever the building had.
    if (MejoraEficienciaRecuperador > 0)
      EficaciaSensible = MejoraEficienciaRecuperador;
    else if (g.TipoVentilacion2 != VENT_HIBRIDA &&
             (g.Recuperador == REC_SENSIBLE || (g.Recuperador == REC_SENSIBLE_BP && !enBanda)))
      EficaciaSensible = CalcularEficaciaRecuperador(g.Eficiencia_recuperador, 1, 100);
    return;
  }
  const bool uta = g.ManejoVentilacion == AIRE_UTA, mejora = MejoraEficienciaRecuperador > 0;
  // With an improvement only sensible heat is recovered, even where the building had an enthalpy
  // unit.
  const bool entalpico = !mejora && (g.Recuperador == REC_ENTALPICO || g.Recuperador == REC_ENTALPICO_BP);
  if (!(uta || EsPrimaria(g)) ||
      !(mejora || entalpico || g.Recuperador == REC_SENSIBLE || g.Recuperador == REC_SENSIBLE_BP))
    return;
  // The unit of an improvement has a bypass here, or free cooling would be lost.
  if ((mejora || conBypass) && (ModoFreeCooling == MODO_CON_FREE ? uta || TSE[Hora] > g.TminImp : enBanda))
    return;
  const Recinto& z = *m_ptredificio->ObtenerRecinto(0);
  const double caudalNominal =
      double(z.Volumen_total_m3) * m_ptredificio->ObtenerVentilacion().nrenovventilacion;
  const float porCiento = caudalNominal > 0 ? float(z.CAE[Hora] * 100 / caudalNominal) : 0.0f;
  EficaciaSensible = CalcularEficaciaRecuperador(
      mejora ? MejoraEficienciaRecuperador : g.Eficiencia_recuperador, g.ERelaMasa, porCiento);
  if (entalpico)
    EficaciaLatente = CalcularEficaciaRecuperador(g.Eficiencia_recuperador_Ental, g.ERelaMasa, porCiento);
}

// Corrects a nominal effectiveness in % for the airflow and the mass ratio, by way of the NTU of
// the unit. Without flow or nominal figure there is no recovery.
float calculo::CalcularEficaciaRecuperador(float EficienciaNominal, float RelacionMasas,
                                           float PorcentajeCaudal) {
  if (!(PorcentajeCaudal > 0) || !(EficienciaNominal > 0)) return 0;
  if (m_ptredificio->ObtenerDatosGenerales().Tipologia_edificio < 3) return EficienciaNominal;
  if (!(RelacionMasas > 0)) return 0;
  const double e = 0.01 * EficienciaNominal, r = RelacionMasas, caudal = 0.01 * PorcentajeCaudal;
  if (EficienciaNominal < 63) { // counter-flow
    // Nominal 60 % means an NTU of 0.6 / 0.4 = 1.5. At half the flow it is 3, and equal streams
    // then recover 3 / 4 = 75 %.
    const double ntu = e / (1 - e) / caudal, resto = std::exp(-ntu * (1 - r));
    // With r = 1 the general formula would divide 0 by 0.
    return float(100 * r * (r == 1 ? ntu / (1 + ntu) : (1 - resto) / (1 - r * resto)));
  }
  // Cross-flow, both streams unmixed.
  const auto cruzado = [](double ntu, double relacion) {
    return 1 - std::exp(std::pow(ntu, 0.22) / relacion * (std::exp(-relacion * std::pow(ntu, 0.78)) - 1));
  };
  // Searches for the NTU whose effectiveness with equal streams is the nominal one. The formula
  // rises with NTU, so each halving keeps the side that holds the answer.
  double minimo = 0, maximo = 1000;
  for (int i = 0; i < 60; ++i) {
    const double medio = (minimo + maximo) / 2;
    (cruzado(medio, 1) < e ? minimo : maximo) = medio;
  }
  // At full flow and r = 1 this returns the nominal figure again.
  return float(100 * r * cruzado(maximo / caudal, r));
}
