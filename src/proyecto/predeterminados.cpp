/*
 * Writes fixed starting values for ventilation, air treatment, solar collectors and photovoltaic
 * fields into a general data record. The functions overwrite their fields whatever these held, and
 * storing the record in a building is left to the caller.
 */
#include "proyecto/predeterminados.h"

namespace {
void DefectosAire(DatosGenerales& d) {
  // Not the same field as WRecuperador, with one r less at its end, which DefectosRecuperador
  // sets.
  d.WRecuperadorr = 25;
  d.Teminrec = 15;
  d.Temaxrec = 30;
  d.TminImp = 14;
  d.HRmin = 30;
  d.NEquiposVent = 1;
  d.ManejoVentilacion = AIRE_TOMAUT;
  d.TipoCO2 = CO2_COEF;
  d.ControlVent = FAN_COMPUERTAS;
  d.TminFreeCooling = 10;
  d.CaudalUTA = 0;
  d.RendVentToma = 0.6f;
  d.PerdPresionToma = 75;
  d.SuperficieTotalHE5 = d.SuperficieCubiertaHE5 = d.SuperficieCaptadorestermHE5 = 0;
}
} // namespace

void DefectosRecuperador(DatosGenerales& d, float consumo) {
  d.TipoVentilacion2 = VENT_HIBRIDA;
  d.ManejoVentanas2 = VENTANAS_ABIERTAS;
  d.Recuperador = REC_NO;
  d.Eficiencia_recuperador = 75;
  d.Eficiencia_recuperador_Ental = 25;
  d.ERelaMasa = 1;
  d.WRecuperador = consumo;
}

void DefectosFotovoltaica(DatosGenerales& d) {
  d.PotPico_FV = d.PotPico_FV2 = d.PotPico_FV3 = 0;
  d.Super_FV = d.Super_FV2 = d.Super_FV3 = 0;
  d.Az_FV = d.Az_FV2 = d.Az_FV3 = 0;
  d.Incli_FV = d.Incli_FV2 = d.Incli_FV3 = 40;
  d.PSuciedad_FV = 6;
  d.PTcelula_FV = 9;
  d.PConversor_FV = 4;
}

void DefectosColectores(DatosGenerales& d) {
  d.Sup_colec_term = 2;
  d.AA_colec_term = 0.6722f;
  d.BB_colec_term = 3.8074f;
  d.CC_colec_term = 0.0098f;
  d.PerdP_Col_ST = 4;
  d.PerdP_Dep_ST = 2;
  d.Long_Tub_ST = 60;
  d.PerdCalor_Tub_ST = 0.2f;
  d.Control_Tmin_ST = 2;
  d.Efi_Inter_ST = 70;
}

void DefectosTratamientoAire(DatosGenerales& d) {
  DefectosAire(d);
  d.UTAFreeCooling = FREE_TERMICO;
  d.UTAHumectacion = HUM_NO;
  d.RehabIntegralHE5 = "No";
}

// Changes less than a new building gets: collectors, UTAFreeCooling, UTAHumectacion and
// RehabIntegralHE5 stay as the file had them, and the consumption is 25 instead of 100.
void EnmendarInstalaciones4(DatosGenerales& d) {
  DefectosAire(d);
  DefectosRecuperador(d, 25);
  DefectosFotovoltaica(d);
}
