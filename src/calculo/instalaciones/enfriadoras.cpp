// Cold water for coils: chillers, and heat pumps in cooling.
#include "calculo/instalaciones/curvas.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include "Edificio/textos.h"
#include "Ufunbas/aire_humedo.h"

// Takes the air of the zone in this hour and the mean water temperature in the coil: supply at 7 C
// with a spread of 5 K gives 9.5 C.
float FactorCalorSensible(const HoraInstalacion& h) {
  if (h.hora == 1) return FACTOR_SENSIBLE;
  const Instalaciones& e = h.instalacion;
  const float presion = TFunBas::PresionAtmosferica(h.motor.m_ptredificio->ObtenerLocalizacion().asnm),
              T = h.zona.TSL[h.hora];
  return TFunBas::CalcularFactorCalorSensible(T,
                                              TFunBas::CalcularHumedadRelativa(T, h.zona.WL[h.hora], presion),
                                              presion, e.TimpFrio + e.DTGEN1 * 0.5f);
}

void EnfriadoraAgua(HoraInstalacion& h) {
  const Instalaciones& e = h.instalacion;
  float x = 0;
  if (h.carga.frio > 0) {
    const bool combinado = h.servicio == SERV_CALREF;
    const float sensible = combinado && h.hora == 4167 ? FACTOR_SENSIBLE : FactorCalorSensible(h);
    const float nominal = h.Total(e.QFrioTot1);
    float capacidad = FactorCapacidadEnfriadora(e.TimpFrio, h.TempSecaExt, e) * (nominal * sensible);
    if (e.TipoBC1 == BC_PARTIDA) capacidad -= e.Distanciaext_int * e.Perdida_m_tub_ext_int * nominal * 0.01f;
    Reparto r = Repartir(h.carga.frio, capacidad);
    const float plena =
        e.WeFrio1 > 0 ? FactorEEREnfriadora(e.TimpFrio, h.TempSecaExt, e) * (e.QFrioTot1 / e.WeFrio1) : 0;
    const float EER = FraccionFuncionamientoEnfriadora(LimitarUnidad(r.x), e) * plena;
    // Without a positive EER there is no capacity to share out. This also keeps the division below
    // from running with zero, and the negated test catches a NaN.
    if (!(EER > 0)) r = Repartir(h.carga.frio, 0);
    x = r.x;
    h.cubierta.frio = r.cubierta;
    h.resto.frio = r.restante;
    // The load is sensible, the machine also pays for the latent part: 7 kWh covered at a sensible
    // share of 0.7 are 10 kWh in total, and with an EER of 4 they cost 2.5 kWh.
    h.calorTotalFrio = r.cubierta / sensible;
    h.consumo.frio = r.cubierta > 0 ? h.calorTotalFrio / EER : 0;
  }
  h.combustible1 = COMB_ELECTRICIDAD;
  EmisionAgua(h, x);
  h.EscribirFilaFrio();
}
