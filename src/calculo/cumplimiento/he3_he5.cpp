// Lighting and photovoltaic power: what the user gave against the limits of the code.
#include "calculo/cumplimiento/cumplimiento.h"
#include "Edificio/Edificio.h"
#include "Ufunbas/ventilacion_minima.h"
#include <algorithm>

ComprobacionHE3 ComprobarHE3(const Edificio& edificio) {
  const DatosGenerales& d = edificio.ObtenerDatosGenerales();
  // Outside tertiary buildings the figures and limits are still filled in, but do not apply.
  return {Juzgar(d.EPotIluMax, PotenciaLuzMaxima(d.Lux), d.EsTerciario()),
          Juzgar(d.VEII, d.VEIIMax, d.EsTerciario())};
}

ComprobacionHE5 ComprobarHE5(const Edificio& edificio) {
  constexpr float SUPERFICIE_EXIGENCIA = 1000; // m2
  const DatosGenerales& d = edificio.ObtenerDatosGenerales();
  ComprobacionHE5 r;
  r.superficie = std::max(d.SuperficieTotalHE5, edificio.ObtenerRecinto(0)->Suelo_habitable_m2);
  r.aplicable = d.Modo_trabajo == TRABAJO_NUEVO || d.TipoCalculoHE == HE_CAMBIO || d.RehabIntegralHE5 == "Si";
  r.obligatoria = r.aplicable && r.superficie >= SUPERFICIE_EXIGENCIA;
  // For 2000 m2 this gives 20 kW in a tertiary building and 10 kW in another.
  r.porSuperficie = float(r.superficie * (d.EsTerciario() ? 0.01 : 0.005));
  // A roof of 300 m2 with 50 m2 of thermal collectors gives (150 - 50) * 0.1 = 10 kW. Collectors
  // beyond half the roof would make it negative, hence the 0.
  r.porCubierta = float(std::max((0.5 * d.SuperficieCubiertaHE5 - d.SuperficieCaptadorestermHE5) * 0.1, 0.0));
  r.potencia.valor = d.PotPico_FV + d.PotPico_FV2 + d.PotPico_FV3;
  r.potencia.limite = std::min(r.porSuperficie, r.porCubierta);
  // The limit is a minimum here, so Juzgar does not serve and Supera takes its arguments the other
  // way round; power equal to the limit passes.
  if (r.obligatoria)
    r.potencia.veredicto =
        Supera(r.potencia.limite, r.potencia.valor) ? Veredicto::NoCumple : Veredicto::Cumple;
  return r;
}
