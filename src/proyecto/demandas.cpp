#include "proyecto/demandas.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "proyecto/tablas.h"
#include "Ufunbas/ventilacion_minima.h"
#include <algorithm>
#include <cmath>

namespace {
constexpr float LITROS_PERSONA = 28;

float Litros(const Edificio& e, const std::string& regla) {
  return regla == ACS_INDIVIDUAL ? PersonasPorTipo(e.ObtenerVentilacion(), "Total") * LITROS_PERSONA
                                 : DemandaDiariaACS(e);
}

// As round as it is shown, and no more than its field takes; 0 when the rule doesn't apply.
float Renovaciones(const Edificio& e, const std::string& regla) {
  const float n = regla == REGLA_SI ? CaudalMinimoHS3(e) : RenovacionesIDA(e, regla);
  return std::min(LeerReal(FormatearDecimal(n, 2)), limites("Renov").maximo);
}

// A house or a flat is one dwelling of the first type; types out of use have none.
void ContarViviendas(Edificio& e) {
  Ventilacion v = e.ObtenerVentilacion();
  if (const DatosGenerales& d = e.ObtenerDatosGenerales(); d.EsUnifamiliar() || d.EsPiso()) {
    for (int t = 1; t < 6 && v.N_viviendas == 0; ++t) // the first type that has it
      for (int i = 0; i < 4 && v.Cuenta(t, 0) > 0; ++i) v.Cuenta(0, i) = v.Cuenta(t, i);
    v.UltimaTipologia = 0, v.N_viviendas = 1;
  }
  for (int t = std::clamp(v.UltimaTipologia, 0, 5) + 1; t < 6; ++t) v.Cuenta(t, 0) = 0;
  e.AsignarVentilacion(v);
}
} // namespace

void SeguirDatos(Edificio& e) {
  ContarViviendas(e);
  Ventilacion v = e.ObtenerVentilacion();
  if (const float n = Renovaciones(e, v.Calcular_Renov_h_segun_HS3); n > 0) v.nrenovventilacion = n;
  e.AsignarVentilacion(v);

  DatosGenerales d = e.ObtenerDatosGenerales();
  const std::string& regla = d.Calcular_ACS_segun_HE4;
  const bool sinCriterio = d.EsTerciario() && LitrosPersona(d.CriterioACS) == 0; // the last figure stays
  if (regla != REGLA_NO && !sinCriterio) d.ConsumoAgua_litros_dia = Litros(e, regla);
  if (d.EsTerciario()) d.Iluminacion = CargaIluminacion(d, e.ObtenerRecinto(0)->Suelo_habitable_m2);
  d.Ventilacion = CaudalAireExterior(e);
  e.AsignarDatosGenerales(d);
}

void ProponerAire(Edificio& e) {
  Ventilacion v = e.ObtenerVentilacion();
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const bool tecleado = v.Calcular_Renov_h_segun_HS3 == REGLA_NO && v.nrenovventilacion != AIRE_USUAL;
  if (!d.EsTerciario() && !tecleado) {
    v.Calcular_Renov_h_segun_HS3 = d.Modo_trabajo == TRABAJO_NUEVO ? REGLA_SI : REGLA_NO;
    v.nrenovventilacion = AIRE_USUAL;
    e.AsignarVentilacion(v);
  }
  SeguirDatos(e);
}

std::string ExigirAgua(Edificio& e) {
  if (!FaltaACS(e)) return "";
  DatosGenerales d = e.ObtenerDatosGenerales();
  d.Calcular_ACS_segun_HE4 = REGLA_SI;
  e.AsignarDatosGenerales(d);
  SeguirDatos(e);
  return "El consumo de agua caliente no puede ser menor que la demanda de CTE-HE4, se toman " +
         FormatearDecimal(e.ObtenerDatosGenerales().ConsumoAgua_litros_dia, 0) + " litros/día";
}

std::string ExigirAire(Edificio& e) {
  Ventilacion v = e.ObtenerVentilacion();
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const float minimo = std::min(RenovacionesExigidas(e), limites("Renov").maximo); // 0 but for dwellings
  if (d.Tiposimulacion == SIM_SIMULACION || v.nrenovventilacion >= minimo) return "";
  const bool nuevo = d.Modo_trabajo == TRABAJO_NUEVO;
  v.Calcular_Renov_h_segun_HS3 = nuevo ? REGLA_SI : REGLA_NO;
  v.nrenovventilacion = minimo;
  e.AsignarVentilacion(v);
  SeguirDatos(e);
  return (nuevo ? "Un edificio nuevo debe cumplir como mínimo CTE-HS3, se toman "
                : "Ninguna vivienda se califica sin aire: se toman ") +
         FormatearDecimal(minimo, 2) + " renovaciones/hora";
}

void CuadrarIluminacion(DatosGenerales& d) {
  const double redondeo = 0.0051 * (1 + (double(d.Lux) + d.VEII) / 100);
  if (!(std::abs(double(d.VEII) * d.Lux / 100 - d.EPotIluMax) <= redondeo))
    d.VEII = d.Lux > 0 ? d.EPotIluMax * 100 / d.Lux : 0;
}

void ReconocerReglas(Edificio& e) {
  ContarViviendas(e);
  Ventilacion v = e.ObtenerVentilacion();
  DatosGenerales d = e.ObtenerDatosGenerales();
  // No field leaves them apart, or empty.
  if (d.EsTerciario() && d.EPotIluMax > 0)
    d.Iluminacion = CargaIluminacion(d, e.ObtenerRecinto(0)->Suelo_habitable_m2);
  if (d.EsTerciario() && d.ManejoVentilacion == AIRE_UTA && d.CaudalUTA == 0)
    d.CaudalUTA = std::round(std::max(CaudalUTAZona(e), CaudalAireExterior(e)));
  e.AsignarDatosGenerales(d);
  if (d.EsTerciario() && v.Calcular_Renov_h_segun_HS3 == REGLA_SI) { // a class that older files don't tell
    const auto clase = std::ranges::find_if(CLASES_IDA, [&](const char* c) {
      return std::abs(Renovaciones(e, c) - v.nrenovventilacion) < 0.006f;
    });
    v.Calcular_Renov_h_segun_HS3 = clase == std::end(CLASES_IDA) ? REGLA_NO : *clase;
    e.AsignarVentilacion(v);
  }
  if (!d.Calcular_ACS_segun_HE4.empty()) return;
  const float demanda = DemandaDiariaACS(e);
  if (FaltaACS(e) && d.ConsumoAgua_litros_dia == 0) d.ConsumoAgua_litros_dia = demanda; // never entered
  const bool suya = std::abs(d.ConsumoAgua_litros_dia - demanda) < 0.5f;
  d.Calcular_ACS_segun_HE4 = suya ? REGLA_SI : REGLA_NO;
  e.AsignarDatosGenerales(d);
}
