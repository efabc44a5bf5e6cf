/*
 * Gives the share of heat that the recovery unit returns in one hour. CalcularRecuperadorCalor
 * first decides whether the unit works at all, from the type of building, the windows, the bypass
 * and the outdoor temperature; each early return there means no recovery.
 * CalcularEficaciaRecuperador then corrects the nominal figure for the airflow. In tertiary
 * buildings CAE must already hold the flow of the hour.
 */
#include "calculo/cargas/recuperador.h"
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include <cmath>

bool EsPrimaria(const DatosGenerales& g) {
  return g.ManejoVentilacion == AIRE_PRIMARIO_UT || g.ManejoVentilacion == AIRE_PRIMARIO_INDEP;
}

bool ConUTA(const DatosGenerales& g) {
  return g.EsTerciario() && (g.ManejoVentilacion == AIRE_UTA || EsPrimaria(g));
}

EficaciaRecuperador CalcularRecuperadorCalor(const calculo& c, int hora, const std::string& freecooling) {
  const DatosGenerales& g = c.m_ptredificio->ObtenerDatosGenerales();
  const bool conBypass = g.Recuperador == REC_SENSIBLE_BP || g.Recuperador == REC_ENTALPICO_BP;
  // Between these limits, both excluded, a unit with bypass lets the air past.
  const bool enBanda = c.TSE[hora] > g.Teminrec && c.TSE[hora] < g.Temaxrec;
  EficaciaRecuperador eficacia;
  if (!g.EsTerciario()) {
    if (g.VentanasAbiertas(c.NRR[hora])) return eficacia;
    // An improvement brings its own unit, without bypass, whatever the building had.
    if (c.MejoraEficienciaRecuperador > 0)
      eficacia.sensible = c.MejoraEficienciaRecuperador;
    else if (g.TipoVentilacion2 != VENT_HIBRIDA &&
             (g.Recuperador == REC_SENSIBLE || (g.Recuperador == REC_SENSIBLE_BP && !enBanda)))
      eficacia.sensible = CalcularEficaciaRecuperador(g, g.Eficiencia_recuperador, 1, 100);
    return eficacia;
  }
  const bool uta = g.ManejoVentilacion == AIRE_UTA, mejora = c.MejoraEficienciaRecuperador > 0;
  // An improvement replaces the enthalpy unit too, so the latent share stays at 0 with it.
  const bool entalpico = !mejora && (g.Recuperador == REC_ENTALPICO || g.Recuperador == REC_ENTALPICO_BP);
  if (!(uta || EsPrimaria(g)) ||
      !(mejora || entalpico || g.Recuperador == REC_SENSIBLE || g.Recuperador == REC_SENSIBLE_BP))
    return eficacia;
  // The unit of an improvement has a bypass here, or it would warm the air that comes to cool.
  if ((mejora || conBypass) && (freecooling == MODO_CON_FREE ? uta || c.TSE[hora] > g.TminImp : enBanda))
    return eficacia;
  const Recinto& z = *c.m_ptredificio->ObtenerRecinto(0);
  const double caudalNominal =
      double(z.Volumen_total_m3) * c.m_ptredificio->ObtenerVentilacion().nrenovventilacion;
  // 300 m3/h of a nominal 400 are 75 %.
  const float porCiento = caudalNominal > 0 ? float(z.CAE[hora] * 100 / caudalNominal) : 0.0f;
  eficacia.sensible = CalcularEficaciaRecuperador(
      g, mejora ? c.MejoraEficienciaRecuperador : g.Eficiencia_recuperador, g.ERelaMasa, porCiento);
  if (entalpico)
    eficacia.latente = CalcularEficaciaRecuperador(g, g.Eficiencia_recuperador_Ental, g.ERelaMasa, porCiento);
  return eficacia;
}

// The nominal figure holds for full flow and equal streams. It gives the size of the unit in
// transfer units, NTU, which the flow and the mass ratio of the hour then correct. Residential
// units keep the nominal figure.
float CalcularEficaciaRecuperador(const DatosGenerales& g, float EficienciaNominal, float RelacionMasas,
                                  float PorcentajeCaudal) {
  if (!(PorcentajeCaudal > 0) || !(EficienciaNominal > 0)) return 0;
  if (!g.EsTerciario()) return EficienciaNominal;
  if (!(RelacionMasas > 0)) return 0;
  const double e = 0.01 * EficienciaNominal, r = RelacionMasas, caudal = 0.01 * PorcentajeCaudal;
  if (EficienciaNominal < 63) { // counter-flow
    // At 50 % nominal the NTU is 1. Half the flow doubles it, and 2 / (1 + 2) gives 66.7 %. Equal
    // streams need their own formula, as the general one becomes 0 / 0.
    const double ntu = e / (1 - e) / caudal, resto = std::exp(-ntu * (1 - r));
    return float(100 * r * (r == 1 ? ntu / (1 + ntu) : (1 - resto) / (1 - r * resto)));
  }
  // Cross-flow, both streams unmixed.
  const auto cruzado = [](double ntu, double relacion) {
    return 1 - std::exp(std::pow(ntu, 0.22) / relacion * (std::exp(-relacion * std::pow(ntu, 0.78)) - 1));
  };
  // The formula can't be solved for NTU, but it grows with it, so halving the interval 60 times
  // finds the value that gives the nominal figure.
  double minimo = 0, maximo = 1000;
  for (int i = 0; i < 60; ++i) {
    const double medio = (minimo + maximo) / 2;
    (cruzado(medio, 1) < e ? minimo : maximo) = medio;
  }
  // NTU goes with the inverse of the flow: less air, more recovery.
  return float(100 * r * cruzado(maximo / caudal, r));
}
