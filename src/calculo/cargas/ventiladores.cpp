// Electricity of the ventilation fans in one hour.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/numerico.h"
#include "Ufunbas/Ufunbas.h"

namespace {

struct CurvaVentilador {
  const char* control;
  double cubo, cuadrado, lineal, fijo;
};

constexpr CurvaVentilador curvas[] = {{FAN_VARIADOR, 3.5417, -5.125, 3.0333, -0.45},
                                      {FAN_COMPUERTAS, 0.8333, -2.5, 2.5667, 0.1}};

constexpr double ventanasAbiertas = 400; // mark in the residential ventilation profile

bool enBanda(const DatosGenerales& d, double t) { return d.Teminrec < t && t < d.Temaxrec; }

// An imposed recovery unit works against its own pressure drop, more at higher efficiency.
double residencialConMejora(double eficiencia, double caudal, int n) {
  const double presion = (eficiencia * 0.01 - 0.73) * 3000 + 1100 - caudal / 3600 * 300 / n * 0.5;
  return 2 * presion * caudal / n / 3600;
}

} // namespace

float TFunBas::FraccionPotenciaVentilador(float caudalPorCien, const std::string& control) {
  if (caudalPorCien == 0) return 0;
  const double b = caudalPorCien >= 30 ? caudalPorCien * 0.01 : 0.3;
  for (const CurvaVentilador& c : curvas)
    if (control == c.control) return finito(((c.cubo * b + c.cuadrado) * b + c.lineal) * b + c.fijo);
  return 0;
}

float TFunBas::EnergiaVentilacion(const Edificio& edificio, int hora, float nrr, float tExterior,
                                  const std::string& freecooling) {
  const DatosGenerales& d = edificio.ObtenerDatosGenerales();
  const Ventilacion& ventilacion = edificio.ObtenerVentilacion();
  Recinto& zona = *edificio.ObtenerRecinto(0);
  const double mejora = edificio.ObtenerCalculo()->MejoraEficienciaRecuperador;
  const double caudalExterior = zona.CAE[hora], caudalUTA = zona.CUTA[hora];
  const std::string& recuperador = d.Recuperador;
  const bool conBypass = recuperador == REC_SENSIBLE_BP || recuperador == REC_ENTALPICO_BP;
  const bool sinBypass = recuperador == REC_NO || recuperador == REC_SENSIBLE || recuperador == REC_ENTALPICO;

  const auto potencia = [&](bool bypass) -> double {
    if (bypass) zona.HBP[hora] = 1;
    return bypass ? d.WRecuperadorr : d.WRecuperador;
  };

  double p = 0;
  if (d.Tipologia_edificio < 3) {
    const int n = d.Tipologia_edificio == 1 ? ventilacion.Viviendas() : 1;
    if (!(d.ManejoVentanas2 == VENTANAS_ABIERTAS && nrr == ventanasAbiertas)) {
      const bool entalpico = recuperador == REC_ENTALPICO || recuperador == REC_ENTALPICO_BP;
      if (d.TipoVentilacion2 == VENT_MECANICA && !entalpico && (sinBypass || conBypass))
        p = potencia(conBypass && enBanda(d, tExterior)) * n;
      if (mejora > 0) p = residencialConMejora(mejora, caudalExterior, n);
    }
  } else {
    const double porCienExterior =
        caudalExterior * 100 / (double(zona.Volumen_total_m3) * ventilacion.nrenovventilacion);
    const bool uta = d.ManejoVentilacion == AIRE_UTA;
    if (!uta && d.ManejoVentilacion != AIRE_PRIMARIO_UT && d.ManejoVentilacion != AIRE_PRIMARIO_INDEP) {
      p = porCienExterior * 0.01 * d.Ventilacion / 3600 * d.PerdPresionToma / d.RendVentToma;
    } else {
      const auto fraccion = [&] {
        return FraccionPotenciaVentilador(finito(uta ? caudalUTA * 100 / d.CaudalUTA : porCienExterior),
                                          d.ControlVent);
      };
      if (mejora != 0) {
        p = uta ? caudalUTA * 2300 / 3600 : caudalExterior * 1450 / 3600 * fraccion();
      } else if (sinBypass) {
        p = potencia(false) * fraccion();
      } else if (conBypass && freecooling == MODO_SIN_FREE) {
        p = potencia(enBanda(d, tExterior)) * fraccion();
      } else if (conBypass && freecooling == MODO_CON_FREE) {
        p = potencia(uta || tExterior > d.TminImp) * fraccion();
      }
    }
  }
  return zona.CV[hora] = finito(p);
}
