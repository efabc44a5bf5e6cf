// Lighting and photovoltaic power: what the user gave against the limits of the code.
#include "calculo/cumplimiento/cumplimiento.h"
#include "Edificio/Edificio.h"
#include "Ufunbas/ventilacion_minima.h"
#include <algorithm>

namespace {
constexpr float SUPERFICIE_EXIGENCIA = 1000; // m2; buildings that have no more are free

float Cubierta(const Recinto& zona) {
  float area = 0;
  for (const FamiliaAreas* f : {&CUBIERTA_HORIZ_SOL, &CUBIERTA_INCL})
    for (int tipo = 1; tipo <= f->tipos; ++tipo)
      for (int o = 0; o < f->orientaciones; ++o) area += zona.Area(*f, tipo, o);
  return area;
}
} // namespace

ComprobacionHE3 ComprobarHE3(const Edificio& edificio) {
  const DatosGenerales& d = edificio.ObtenerDatosGenerales();
  const bool aplica = AlcanceDe(edificio).HE3;
  return {Juzgar(d.EPotIluMax, PotenciaLuzMaxima(d.Lux), aplica,
                 "Reducir la potencia instalada: luminarias de mayor rendimiento"),
          Juzgar(d.VEII, d.VEIIMax, aplica,
                 "Menos potencia para los mismos lux: luminarias de mayor rendimiento")};
}

ComprobacionHE5 ComprobarHE5(const Edificio& edificio) {
  const DatosGenerales& d = edificio.ObtenerDatosGenerales();
  ComprobacionHE5 r;
  const Exigida exigida = AlcanceDe(edificio).HE5;
  r.aplicable = exigida == Exigida::Aqui;
  if (exigida == Exigida::DelEdificio) r.potencia.veredicto = Veredicto::DelEdificio;
  const Recinto& zona = *edificio.ObtenerRecinto(0);
  r.superficie = std::max(d.SuperficieTotalHE5, zona.Suelo_habitable_m2);
  r.cubierta = d.SuperficieCubiertaHE5 > 0 ? d.SuperficieCubiertaHE5 : Cubierta(zona);
  r.captadores = d.SuperficieCaptadorestermHE5 > 0 ? d.SuperficieCaptadorestermHE5
                                                   : float(d.N_colec_term) * d.Sup_colec_term;
  r.obligatoria = r.aplicable && r.superficie > SUPERFICIE_EXIGENCIA;
  r.porSuperficie = float(r.superficie * (d.EsTerciario() ? 0.01 : 0.005));
  r.porCubierta = float(std::max((0.5 * r.cubierta - r.captadores) * 0.1, 0.0));
  r.potencia.valor = d.PotPico_FV + d.PotPico_FV2 + d.PotPico_FV3;
  r.potencia.limite = std::min(r.porSuperficie, r.porCubierta);
  if (!r.obligatoria) return r;
  r.potencia.veredicto = r.potencia.valor >= r.potencia.limite ? Veredicto::Cumple : Veredicto::NoCumple;
  if (r.potencia.Falla()) r.potencia.motivo = "Ampliar la instalación fotovoltaica (Instalaciones)";
  return r;
}
