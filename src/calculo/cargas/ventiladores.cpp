// Electricity of the ventilation fans in one hour.
#include "calculo/cargas/ventiladores.h"
#include "calculo/calculo.h"
#include "calculo/cargas/recuperador.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/numerico.h"
#include <algorithm>

namespace {

// Coefficients of a cubic in the flow fraction, from the third power down to the constant. The
// text in control picks the curve.
struct CurvaVentilador {
  const char* control;
  double cubo, cuadrado, lineal, fijo;
};

constexpr CurvaVentilador curvas[] = {{FAN_VARIADOR, 3.5417, -5.125, 3.0333, -0.45},
                                      {FAN_COMPUERTAS, 0.8333, -2.5, 2.5667, 0.1}};

// Both limits are exclusive: at exactly Teminrec or Temaxrec the hour is out of the band.
bool enBanda(const DatosGenerales& d, double t) { return d.Teminrec < t && t < d.Temaxrec; }

} // namespace

// No flow gives 0, but any smaller flow than 30 % counts as 30 %, so 10 % draws as much as 30 %. A
// control that matches no curve also gives 0, and with it the consumption it multiplies.
float TFunBas::FraccionPotenciaVentilador(float caudalPorCien, const std::string& control) {
  if (caudalPorCien == 0) return 0;
  const double b = std::max(caudalPorCien * 0.01, 0.3);
  for (const CurvaVentilador& c : curvas)
    if (control == c.control) return finito(((c.cubo * b + c.cuadrado) * b + c.lineal) * b + c.fijo);
  return 0;
}

float TFunBas::EnergiaVentilacion(Edificio& edificio, int hora, float nrr, float tExterior,
                                  const std::string& freecooling) {
  const DatosGenerales& d = edificio.ObtenerDatosGenerales();
  const Ventilacion& ventilacion = edificio.ObtenerVentilacion();
  Recinto& zona = *edificio.ObtenerRecinto(0);
  const double mejora = edificio.ObtenerCalculo()->MejoraEficienciaRecuperador,
               caudalExterior = zona.CAE[hora], caudalUTA = zona.CUTA[hora];
  // Where the branches below ask for these two sets, a Recuperador in neither leaves p at 0.
  const bool conBypass = d.Recuperador == REC_SENSIBLE_BP || d.Recuperador == REC_ENTALPICO_BP;
  const bool sinBypass =
      d.Recuperador == REC_NO || d.Recuperador == REC_SENSIBLE || d.Recuperador == REC_ENTALPICO;

  const auto potencia = [&](bool bypass) -> double {
    // Marks the hour as bypassed in the zone. This function doesn't set it back to 0.
    if (bypass) zona.HBP[hora] = 1;
    return bypass ? d.WRecuperadorr : d.WRecuperador;
  };

  double p = 0;
  if (!d.EsTerciario()) {
    const int n = d.EsBloque() ? std::max(ventilacion.Viviendas(), 1) : 1;
    const bool entalpico = d.Recuperador == REC_ENTALPICO || d.Recuperador == REC_ENTALPICO_BP;
    if (d.VentanasAbiertas(nrr)) {
      // nothing runs
    } else if (mejora > 0) { // the unit of an improvement, one a dwelling
      // An hourly flow of 360 in one dwelling is 0.1 per second. With mejora at 73 the pressure is
      // 1100 - 15 = 1085, so p = 2 * 1085 * 0.1 = 217.
      const double caudal = caudalExterior / 3600 / n,
                   presion = (mejora * 0.01 - 0.73) * 3000 + 1100 - caudal * 300 * 0.5;
      p = 2 * presion * caudal * n;
    } else if (d.TipoVentilacion2 == VENT_MECANICA && !entalpico && (sinBypass || conBypass)) {
      p = potencia(conBypass && enBanda(d, tExterior)) * n;
    }
  } else {
    const double porCienExterior =
        caudalExterior * 100 / (double(zona.Volumen_total_m3) * ventilacion.nrenovventilacion);
    const bool uta = d.ManejoVentilacion == AIRE_UTA;
    const auto fraccion = [&] {
      return FraccionPotenciaVentilador(finito(uta ? caudalUTA * 100 / d.CaudalUTA : porCienExterior),
                                        d.ControlVent);
    };
    if (!ConUTA(d)) {
      p = porCienExterior * 0.01 * d.Ventilacion / 3600 * d.PerdPresionToma / d.RendVentToma;
    } else if (mejora > 0) {
      // The fraction multiplies just the outdoor-air case; with a UTA the flow enters p directly.
      p = uta ? caudalUTA * 2300 / 3600 : caudalExterior * 1450 / 3600 * fraccion();
    } else if (sinBypass) {
      p = potencia(false) * fraccion();
    } else if (conBypass && freecooling == MODO_SIN_FREE) {
      p = potencia(enBanda(d, tExterior)) * fraccion();
    } else if (conBypass && freecooling == MODO_CON_FREE) {
      // With a UTA this bypasses at any outdoor temperature, otherwise above TminImp.
      p = potencia(uta || tExterior > d.TminImp) * fraccion();
    }
  }
  return zona.CV[hora] = finito(p);
}
