/*
 * Adds up the yearly primary energy of the services and judges it, together with the hours off the
 * set point, against limits already stored in the calculation, so these have to be worked out
 * before.
 */
#include "calculo/calculo.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "calculo/impedimentos.h"
#include "Edificio/Edificio.h"

ComprobacionHE0 ComprobarHE0(const Edificio& edificio) {
  const calculo& c = *edificio.ObtenerCalculo();
  const bool aplica = ObraDe(edificio.ObtenerDatosGenerales()).HE0;
  const bool terciario = edificio.ObtenerDatosGenerales().EsTerciario();
  float noRenovable = 0, total = 0;
  using S = ServicioEnergia;
  for (S s : {S::Calefaccion, S::Refrigeracion, S::ACS, S::Ventilacion, S::Iluminacion}) {
    if (s == S::Iluminacion && !terciario) continue;
    noRenovable += c.EPriNoR[s][0];
    total += c.EPTotal[s][0];
  }
  ComprobacionHE0 r;
  r.horasCalefaccion = c.HorasFueraConsignaCalefaccion;
  r.horasRefrigeracion = c.HorasFueraConsignaRefrigeracion;
  r.horasUso = edificio.ObtenerRecinto(0)->HorasUso;
  r.noRenovable = Juzgar(noRenovable, c.LimiteEPNoR, aplica);
  r.total = Juzgar(total, c.LimiteEPTotal, aplica);
  // With 8760 hours of use, up to 350.4 hours pass, heating and cooling taken together.
  r.horas = Juzgar(r.horasCalefaccion + r.horasRefrigeracion, float(0.04 * r.horasUso), aplica);
  if (aplica) r.sinCalentar = AvisoAguaFria(edificio);
  // The notice is fetched only where HE0 applies, so this never overwrites NoAplicable. The hours
  // keep their own verdict.
  if (!r.sinCalentar.empty()) r.noRenovable.veredicto = r.total.veredicto = Veredicto::NoCumple;
  return r;
}
