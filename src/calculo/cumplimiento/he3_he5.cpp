// Lighting and photovoltaic power: what the user gave against the limits of the code.
#include "calculo/cumplimiento/cumplimiento.h"
#include "calculo/instalaciones/disposicion_acs.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Ufunbas/ventilacion_minima.h"
#include <algorithm>

namespace {
constexpr float SUPERFICIE_EXIGENCIA = 1000; // m2; buildings that have no more are free
// Built for each m2 that is lived in: with walls, and in blocks with stairs and corridors too.
constexpr float CONSTRUIDA = 1.1f, CONSTRUIDA_EN_BLOQUE = 1.2f;

float Vigente(float dada, float propia) { return dada == 0 ? propia : dada == SIN_SUPERFICIE ? 0 : dada; }
} // namespace

SuperficiesHE5 SuperficiesPropias(const Edificio& e) {
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const Recinto& zona = *e.ObtenerRecinto(0);
  constexpr int BLOQUE = 1;
  return {zona.Suelo_habitable_m2 * (d.Tipologia_edificio == BLOQUE ? CONSTRUIDA_EN_BLOQUE : CONSTRUIDA),
          SumarAreas(zona, Parte::Cubierta, Contacto::Exterior) +
              SumarAreas(zona, Parte::Cubierta, Contacto::PielLocal) +
              SumarAreas(zona, Parte::Cubierta, Contacto::Terreno), // a garden on top
          TomaSol(e) ? float(d.N_colec_term) * d.Sup_colec_term : 0};
}

ComprobacionHE3 ComprobarHE3(const Edificio& edificio) {
  const DatosGenerales& d = edificio.ObtenerDatosGenerales();
  const bool aplica = d.EsTerciario();
  return {Juzgar(d.EPotIluMax, PotenciaLuzMaxima(d.Lux), aplica,
                 "Reducir la potencia instalada: luminarias de mayor rendimiento"),
          Juzgar(d.VEII, d.VEIIMax, aplica,
                 "Menos potencia para los mismos lux: luminarias de mayor rendimiento")};
}

ComprobacionHE5 ComprobarHE5(const Edificio& edificio) {
  const DatosGenerales& d = edificio.ObtenerDatosGenerales();
  ComprobacionHE5 r;
  r.aplicable = d.Modo_trabajo == TRABAJO_NUEVO || d.TipoCalculoHE == HE_CAMBIO || d.RehabIntegralHE5 == "Si";
  const SuperficiesHE5 propias = SuperficiesPropias(edificio);
  // What is lived in isn't all that is built: older projects hold that figure unasked.
  r.estimada = d.SuperficieTotalHE5 < edificio.ObtenerRecinto(0)->Suelo_habitable_m2 + 0.01f;
  r.superficies = {r.estimada ? propias.total : d.SuperficieTotalHE5,
                   Vigente(d.SuperficieCubiertaHE5, propias.cubierta),
                   Vigente(d.SuperficieCaptadorestermHE5, propias.captadores)};
  const auto& [total, cubierta, captadores] = r.superficies;
  r.obligatoria = r.aplicable && total > SUPERFICIE_EXIGENCIA;
  r.porSuperficie = float(total * (d.EsTerciario() ? 0.01 : 0.005));
  r.porCubierta = float(std::max((0.5 * cubierta - captadores) * 0.1, 0.0));
  r.potencia.valor = d.PotPico_FV + d.PotPico_FV2 + d.PotPico_FV3;
  r.potencia.limite = std::min(r.porSuperficie, r.porCubierta);
  if (!r.obligatoria) return r;
  r.potencia.veredicto = r.potencia.valor >= r.potencia.limite ? Veredicto::Cumple : Veredicto::NoCumple;
  if (r.potencia.Falla()) r.potencia.motivo = "Ampliar la instalación fotovoltaica en «Instalaciones»";
  return r;
}
