// Totals and letters of a building, and the results of the reference building that a tertiary one is rated
// by.
#include "calculo/calculo.h"
#include "calculo/impedimentos.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/Ufunbas.h"

// The totals come first because two of the letters are given to them. Element [0] of each table is
// the year.
void calculo::CalcularLetras() {
  const DatosGenerales& datos = m_ptredificio->ObtenerDatosGenerales();
  const std::string& zona = m_ptredificio->ObtenerLocalizacion().zona_temperatura;
  bool terciario = datos.Tipologia_edificio >= 3;
  // Dwellings in these three zones leave cooling out of their totals, unless the simulation type
  // is SIM_SIMULACION.
  bool sinVerano =
      !terciario && (zona == "C1" || zona == "D1" || zona == "E1") && datos.Tiposimulacion != SIM_SIMULACION;
  // Heating is the first parameter and cooling the second, the reverse of ServicioEnergia; swapped
  // arguments would drop heating in the zones above. With heating 20, cooling 5, hot water 8,
  // ventilation 1 and lighting 10, a dwelling gets 34, or 29 without cooling, and a tertiary
  // building 44.
  auto total = [&](const TablaMensual& calefaccion, const TablaMensual& refrigeracion,
                   const TablaMensual& acs, const TablaMensual& ventilacion,
                   const TablaMensual& iluminacion) {
    return float(double(calefaccion[0]) + (sinVerano ? 0 : refrigeracion[0]) + acs[0] + ventilacion[0] +
                 (terciario ? iluminacion[0] : 0));
  };
  EmisionesTotales = total(EmisionesCalefaccion, EmisionesRefrigeracion, EmisionesACS, EmisionesVentilacion,
                           EmisionesIluminacion);
  EPriNoRTotales =
      total(EPriNoRCalefaccion, EPriNoRRefrigeracion, EPriNoRACS, EPriNoRVentilacion, EPriNoRIluminacion);

  // The text names the indicator to be rated, so it must go with the figure beside it. Yearly
  // heating demand is positive, though its months are negative.
  LetraDemandaCalefaccion =
      TFunBas::LetraCalificacion(*m_ptredificio, "DemandaCalefaccion", DemandaCalefaccion[0]);
  // Cooling gets its own letters even where the totals leave it out.
  LetraDemandaRefrigeracion =
      TFunBas::LetraCalificacion(*m_ptredificio, "DemandaRefrigeracion", DemandaRefrigeracion[0]);
  LetraEmisionesCalefaccion =
      TFunBas::LetraCalificacion(*m_ptredificio, "EmisionesCalefaccion", EmisionesCalefaccion[0]);
  LetraEmisionesRefrigeracion =
      TFunBas::LetraCalificacion(*m_ptredificio, "EmisionesRefrigeracion", EmisionesRefrigeracion[0]);
  LetraEmisionesACS = TFunBas::LetraCalificacion(*m_ptredificio, "EmisionesACS", EmisionesACS[0]);
  LetraEmisionesTotales = TFunBas::LetraCalificacion(*m_ptredificio, "EmisionesTotales", EmisionesTotales);
  LetraEPriNoRCalefaccion =
      TFunBas::LetraCalificacion(*m_ptredificio, "EPriNoRCalefaccion", EPriNoRCalefaccion[0]);
  LetraEPriNoRRefrigeracion =
      TFunBas::LetraCalificacion(*m_ptredificio, "EPriNoRRefrigeracion", EPriNoRRefrigeracion[0]);
  LetraEPriNoRACS = TFunBas::LetraCalificacion(*m_ptredificio, "EPriNoRACS", EPriNoRACS[0]);
  LetraEPriNoRTotales = TFunBas::LetraCalificacion(*m_ptredificio, "EPriNoRTotales", EPriNoRTotales);
}

// Totals are worked out in either case; the letters are withdrawn when there is a reason not to
// rate.
void calculo::Calificar() {
  CalcularLetras();
  if (!ImpedimentoCalificacion(*m_ptredificio).empty()) OlvidarLetras();
}

// Takes the yearly demands and the lighting energy of the reference building and carries them
// through to primary energy and emissions. Default equipment and conversion factors must be loaded
// before, as both are used here.
void calculo::CalcularResultadosReferencia(float demandaCalefaccion, float demandaRefrigeracion,
                                           float demandaACS, float iluminacion) {
  double solar = TFunBas::ContribucionSolarMinima(m_ptredificio->ObtenerLocalizacion().zona_radiante,
                                                  DemandaDiariaACS(*m_ptredificio));
  RefDemandaCalefaccion = demandaCalefaccion;
  RefDemandaRefrigeracion = demandaRefrigeracion;
  // The solar share is a fraction: with 0.6, a demand of 20 leaves 8 for the equipment.
  RefDemandaACS = float(demandaACS * (1 - solar));
  RefEnergiaIluminacion = iluminacion;
  RefEnergiaVentilacion = 0;

  // The reference building has the default equipment.
  auto final = [](float demanda, float rendimiento) {
    // Without an efficiency the result is 0 instead of a division by zero. A demand of 46 at 0.92
    // takes 50 of final energy.
    return rendimiento > 0 ? float(double(demanda) / rendimiento) : 0;
  };
  float calefaccion = final(RefDemandaCalefaccion, RENDCALE);
  float refrigeracion = final(RefDemandaRefrigeracion, RENDREFRI);
  float acs = final(RefDemandaACS, RENDACS);

  RefEmisionesCalefaccion = ConvertirCO2(COMBCALE, calefaccion);
  RefEmisionesRefrigeracion = ConvertirCO2(COMBREFRI, refrigeracion);
  RefEmisionesACS = ConvertirCO2(COMBACS, acs);
  // Lighting is already final energy, so no efficiency applies, and its carrier is electricity.
  RefEmisionesIluminacion = ConvertirCO2(COMB_ELECTRICIDAD, iluminacion);
  RefEmisionesVentilacion = 0;
  // Ventilation is left out of the sum, being 0 just above. Adding in double rounds only once.
  RefEmisionesTotales = float(double(RefEmisionesACS) + RefEmisionesCalefaccion + RefEmisionesRefrigeracion +
                              RefEmisionesIluminacion);

  RefEPriNoRCalefaccion = ConvertirEPNoR(COMBCALE, calefaccion);
  RefEPriNoRRefrigeracion = ConvertirEPNoR(COMBREFRI, refrigeracion);
  RefEPriNoRACS = ConvertirEPNoR(COMBACS, acs);
  RefEPriNoRIluminacion = ConvertirEPNoR(COMB_ELECTRICIDAD, iluminacion);
  RefEPriNoRVentilacion = 0;
  RefEPriNoRTotales =
      float(double(RefEPriNoRACS) + RefEPriNoRCalefaccion + RefEPriNoRRefrigeracion + RefEPriNoRIluminacion);

  // Last, once every reference figure is set.
  CargarValoresReferencia();
}
