// What comes from renewable sources, and what the building emits by electricity and by fuels.
#include "calculo/calculo.h"
#include "certificado/valores.h"
#include "Edificio/Edificio.h"
#include "plataforma/numero.h"
#include <algorithm>
#include <numeric>

namespace {
using T = TablasMensuales;
using Tabla = TablaMensual T::*;

float Meses(const TablaMensual& t) { return std::accumulate(t.begin() + 1, t.end(), 0.0f); }
float Meses(const calculo& c, std::initializer_list<Tabla> tablas) {
  float suma = 0;
  for (Tabla t : tablas) suma += Meses(c.*t);
  return suma;
}

double Parte(float de, float total) { return total > 0 ? 100.0 * de / total : 0; }
} // namespace

void ValoresRenovables(EscritorValores& v, const Edificio& e) {
  const calculo& c = *e.ObtenerCalculo();
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const float superficie = e.ObtenerRecinto(0)->Suelo_habitable_m2;

  // kWh and year
  const float biomasaCal =
                  Meses(c, {&T::ConsumoBiomasaPelletCalefaccion, &T::ConsumoBiomasaOtrosCalefaccion}),
              ambienteCal = Meses(c.ConsumoMedioAmbienteCalefaccion),
              calefaccion = biomasaCal + ambienteCal +
                            Meses(c, {&T::ConsumoElectricoEquiposCalefaccion,
                                      &T::ConsumoElectricoVentiladoresCalefaccion,
                                      &T::ConsumoElectricoBombasCalefaccion, &T::ConsumoGasNaturalCalefaccion,
                                      &T::ConsumoGasoleoCCalefaccion, &T::ConsumoGLPCalefaccion,
                                      &T::ConsumoCarbonCalefaccion, &T::ConsumoDefectoCalefaccion});
  const float biomasaACS = Meses(c, {&T::ConsumoBiomasaPelletACS, &T::ConsumoBiomasaOtrosACS}),
              ambienteACS = Meses(c.ConsumoMedioAmbienteACS),
              solar = std::max(0.0f, Meses(c.EnergiaCaptada) - Meses(c.PerdidasTuberiasCampo) -
                                         Meses(c.PerdidasDepositoSolar)),
              acs = biomasaACS + ambienteACS + solar +
                    Meses(c, {&T::ConsumoElectricoEquiposACS, &T::ConsumoElectricoBombasACS,
                              &T::ConsumoGasNaturalACS, &T::ConsumoGasoleoCACS, &T::ConsumoGLPACS,
                              &T::ConsumoCarbonACS, &T::ConsumoDefectoACS}),
              demandaACS = superficie * c.DemandaACS[0];

  v.Fijo("DEMACS", d.ConsumoAgua_litros_dia, 0);
  v.Fijo("BIOCAL", Parte(biomasaCal, calefaccion));
  v.Fijo("BCCAL", Parte(ambienteCal, calefaccion));
  v.Fijo("TOTCALREN", Parte(biomasaCal + ambienteCal, calefaccion));
  v.Fijo("BIOACS", Parte(biomasaACS, acs));
  v.Fijo("BCACS", Parte(ambienteACS, acs));
  v.Fijo("SOLARACS", Parte(solar, acs));
  v.Fijo("TOTACSREN", Parte(biomasaACS + ambienteACS + solar, acs));
  v.Fijo("BIODEMACS", Parte(biomasaACS, demandaACS));
  v.Fijo("BCDEMACS", Parte(ambienteACS, demandaACS));
  v.Fijo("SOLARDEMACS", Parte(solar, demandaACS));
  v.Fijo("TOTDEMACS", Parte(biomasaACS + ambienteACS + solar, demandaACS));
  for (const char* ninguna : {"BIOREF", "BCREF", "SOLARCAL", "SOLARREF", "TOTREFREN"}) v.Fijo(ninguna, 0);

  const float fotovoltaica =
      Meses(c, {&T::FVACS, &T::FVCalefaccion, &T::FVRefrigeracion, &T::FVVentilacion}) +
      (d.EsTerciario() ? Meses(c.FVIluminacion) : 0);
  v.Texto("FOTOVOLT", FormatearDecimal(fotovoltaica, 2));
  v.Texto("TOTALFOTOVOLT", FormatearDecimal(fotovoltaica, 2));

  const float combustibles = c.EmisionesTotales - c.EmisionesElectricidad;
  v.Fijo("CO2ELECM2", c.EmisionesElectricidad);
  v.Fijo("CO2ELEC", superficie * c.EmisionesElectricidad);
  v.Fijo("CO2COMBM2", combustibles);
  v.Fijo("CO2COMB", superficie * combustibles);
}

void ListarProducciones(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& e) {
  const calculo& c = *e.ObtenerCalculo();
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  if (d.PotPico_FV + d.PotPico_FV2 + d.PotPico_FV3 == 0) return;
  const struct {
    const char* servicio;
    const TablaMensual& tabla;
  } servicios[] = {{"ACS", c.FVACS}, {"CAL", c.FVCalefaccion}, {"REF", c.FVRefrigeracion}};
  for (const auto& s : servicios)
    modelo.ListaProducciones.push_back(
        {"Fotovoltaica insitu", "ELECTRICIDAD", s.servicio, FormatearCincoCifras(Meses(s.tabla), 0)});
}
