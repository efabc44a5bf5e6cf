// What comes from renewable sources, and what the building emits by electricity and by fuels.
#include "calculo/calculo.h"
#include "certificado/comunes.h"
#include "certificado/valores.h"
#include "Edificio/Edificio.h"
#include "plataforma/numero.h"

void ValoresRenovables(EscritorValores& v, const Edificio& e) {
  const calculo& c = *e.ObtenerCalculo();
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const float superficie = e.ObtenerRecinto(0)->Suelo_habitable_m2;

  // One sum serves all the percentages, so shares by consumption and by demand start from the same
  // energy.
  const AportesRenovables r = SumarRenovables(e);
  v.Fijo("DEMACS", d.ConsumoAgua_litros_dia, 0);
  // Share of the service's consumption: 300 of biomass in a total of 1200 is 25.
  v.Fijo("BIOCAL", Porcentaje(r.calefaccion.biomasa, r.calefaccion.total));
  v.Fijo("BCCAL", Porcentaje(r.calefaccion.ambiente, r.calefaccion.total));
  v.Fijo("TOTCALREN", Porcentaje(r.calefaccion.Renovable(), r.calefaccion.total));
  v.Fijo("BIOACS", Porcentaje(r.acs.biomasa, r.acs.total));
  v.Fijo("BCACS", Porcentaje(r.acs.ambiente, r.acs.total));
  v.Fijo("SOLARACS", Porcentaje(r.acs.solar, r.acs.total));
  v.Fijo("TOTACSREN", Porcentaje(r.acs.Renovable(), r.acs.total));
  // From here the base is the demand for hot water instead of its consumption.
  v.Fijo("BIODEMACS", Porcentaje(r.acs.biomasa, r.demandaACS));
  v.Fijo("BCDEMACS", Porcentaje(r.acs.ambiente, r.demandaACS));
  v.Fijo("SOLARDEMACS", Porcentaje(r.acs.solar, r.demandaACS));
  v.Fijo("TOTDEMACS", Porcentaje(r.acs.Renovable(), r.demandaACS));
  // No source is counted for these here, but the names still get a 0.
  for (const char* ninguna : {"BIOREF", "BCREF", "SOLARCAL", "SOLARREF", "TOTREFREN"}) v.Fijo(ninguna, 0);

  v.Texto("FOTOVOLT", FormatearDecimal(r.fotovoltaica, 2));
  // Photovoltaic is the one electric source counted, so the total repeats it.
  v.Texto("TOTALFOTOVOLT", FormatearDecimal(r.fotovoltaica, 2));

  const double combustibles = EmisionesCombustibles(c);
  // The run keeps emissions by m2; the figures for the whole building are these times its floor
  // area.
  v.Fijo("CO2ELECM2", c.EmisionesElectricidad);
  v.Fijo("CO2ELEC", superficie * c.EmisionesElectricidad);
  v.Fijo("CO2COMBM2", combustibles);
  v.Fijo("CO2COMB", superficie * combustibles);
}

void RellenarProduccionesCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& e) {
  const calculo& c = *e.ObtenerCalculo();
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  // When the three peak powers add up to 0 no row is added.
  if (d.PotPico_FV + d.PotPico_FV2 + d.PotPico_FV3 == 0) return;
  constexpr std::pair<const char*, ServicioEnergia> SERVICIOS[] = {{"ACS", ServicioEnergia::ACS},
                                                                   {"CAL", ServicioEnergia::Calefaccion},
                                                                   {"REF", ServicioEnergia::Refrigeracion}};
  // One row by service, even where the panels gave it 0, with the months summed and no decimals.
  // Services outside the table have no row.
  for (const auto& [codigo, servicio] : SERVICIOS)
    modelo.ListaProducciones.push_back(
        {"Fotovoltaica insitu", "ELECTRICIDAD", codigo, FormatearCincoCifras(Meses(c.FV[servicio]), 0)});
}
