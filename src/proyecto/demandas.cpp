/*
 * Keeps dwelling counts, daily hot water, lighting and ventilation in step with a building's other
 * data. Values are changed in copies and assigned back, and the demand functions read the building
 * itself, so the order of assignments matters. Hot water typed by the user is kept where it covers
 * the demand.
 */
#include "proyecto/demandas.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "Edificio/Edificio.h"
#include "Ufunbas/ventilacion_minima.h"
#include <algorithm>
#include <cmath>

void CuadrarViviendas(Edificio& e) {
  DatosGenerales d = e.ObtenerDatosGenerales();
  Ventilacion v = e.ObtenerVentilacion();
  if (d.EsUnifamiliar() || d.EsPiso()) v.UltimaTipologia = 0, v.N_viviendas = 1;
  // Clears the counts beyond the last type in use: 2 clears 3 to 5, a negative value acts as 0,
  // and 5 or more clears none.
  for (int t = std::clamp(v.UltimaTipologia, 0, 5) + 1; t < 6; ++t) v.Cuenta(t, 0) = 0;
  e.AsignarVentilacion(v);
  if (d.EsTerciario() || d.ConsumoAgua_litros_dia > 0) return;
  d.ConsumoAgua_litros_dia = DemandaDiariaACS(e);
  e.AsignarDatosGenerales(d);
}

void SeguirDatos(Edificio& e, float demandaAntes) {
  CuadrarViviendas(e);
  DatosGenerales d = e.ObtenerDatosGenerales();
  float& litros = d.ConsumoAgua_litros_dia;
  const float demanda = DemandaDiariaACS(e); // 0: nobody says how much such a use needs
  const bool faltan = !d.EsTerciario() && demanda != demandaAntes && litros < demanda;
  // Litres that matched the old demand follow the new one, up or down: 112 of 112 becomes 84.
  // Other amounts are raised if a changed demand exceeds them, so 200 stays at a demand of 140.
  if (demanda > 0 && (faltan || std::round(litros) == std::round(demandaAntes))) litros = demanda;
  if (d.EsTerciario()) d.Iluminacion = CargaIluminacion(d, e.ObtenerRecinto(0)->Suelo_habitable_m2);
  d.Ventilacion = CaudalAireExterior(e);
  e.AsignarDatosGenerales(d);
}

void SeguirDatos(Edificio& e, const Edificio& antes) {
  const float litros = antes.ObtenerDatosGenerales().ConsumoAgua_litros_dia,
              demanda = DemandaDiariaACS(antes);
  // The litres are those of DemandaIndividualACS and not of the whole block. Passing them on as
  // the old demand makes them count as matching; the new individual figure then replaces the
  // result.
  const bool individual = antes.ObtenerDatosGenerales().EsBloque() &&
                          std::round(litros) != std::round(demanda) &&
                          std::round(litros) == std::round(DemandaIndividualACS(antes.ObtenerVentilacion()));
  SeguirDatos(e, individual ? litros : demanda);
  DatosGenerales d = e.ObtenerDatosGenerales();
  const float suyos = DemandaIndividualACS(e.ObtenerVentilacion());
  if (!individual || !d.EsBloque() || !(suyos > 0)) return;
  d.ConsumoAgua_litros_dia = suyos;
  e.AsignarDatosGenerales(d);
}
