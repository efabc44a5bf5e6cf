// The building as one space: its use, what its pumps, fans and lamps take, its air, and photovoltaic power.
#include "calculo/calculo.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "certificado/comunes.h"
#include "certificado/valores.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"

namespace {
using S = ServicioEnergia;

// The order matters: the required and installed power are compared only once the section is both
// applicable and compulsory. The two earlier cases end in "Cumple" whatever the figures are.
std::string FraseHE5(const Edificio& e) {
  const ComprobacionHE5 x = ComprobarHE5(e);
  if (!x.aplicable) return "No es de aplicación en este caso.  Cumple";
  if (!x.obligatoria)
    return "No es de aplicacion por ser la superficie util construida + aparcamientos menor de 1000 m2. "
           "Cumple";
  return "Pot.fotovoltaica requerida = " + FormatearCincoCifras(x.potencia.limite, 1) +
         " kW  Pot.fotovoltaica instalada = " + FormatearCincoCifras(x.potencia.valor, 1) +
         (x.potencia.Falla() ? " kW. No Cumple" : " kW. Cumple");
}
} // namespace

// Names are given a value even where the building has nothing to show, because SustituirVariables
// leaves an unknown name standing in the document.
void RellenarEspaciosSistemasCertificado(EscritorValores& v, const Edificio& e) {
  const calculo& c = *e.ObtenerCalculo();
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const Recinto& zona = *e.ObtenerRecinto(0);
  const bool terciario = d.EsTerciario();

  v.Texto("NOMBREESP", "Espacio");
  v.Texto("SUPERFICIEESP", General(zona.Suelo_habitable_m2));
  v.Texto("VOLUMENESP", General(zona.Volumen_total_m3));
  v.Texto("PERFILUSO", d.SuUso().perfil);
  v.Texto("ACONDESP", "ACOND");
  // Volume times air changes: 250 m3 at 0.5 gives 125.
  v.Texto("VENTILACIONESP", General(zona.Volumen_total_m3 * e.ObtenerVentilacion().nrenovventilacion));
  v.Texto("OPERACIONESP", terciario ? "20-25" : "17/20-25/27");
  v.Fijo("CONSUMOBOMBAACS", Meses(c.ConsumoElectricoBombas[S::ACS]));
  v.Fijo("CONSUMOBOMBACAL", Meses(c.ConsumoElectricoBombas[S::Calefaccion]));
  v.Fijo("CONSUMOBOMBAREF", Meses(c.ConsumoElectricoBombas[S::Refrigeracion]));
  v.Fijo("CONSUMOVENTCAL", Meses(c.ConsumoElectricoVentiladores[S::Calefaccion]));
  v.Fijo("CONSUMOVENTREF", Meses(c.ConsumoElectricoVentiladores[S::Refrigeracion]));
  // This figure is per square metre and needs the floor area to become that of the building,
  // unlike the pumps and fans above, which are sums over the months.
  v.Fijo("CONSUMOVENTREC", zona.Suelo_habitable_m2 * c.EnergiaFinal[S::Ventilacion][0]);
  // No cooling tower is worked out here, so its names are filled with SIN_VALOR for any building.
  for (const char* torre : {"NOMBRETORRE", "TIPOTORRE", "SERVICIOTORRE", "CONSUMOTORRE"})
    v.Texto(torre, SIN_VALOR);
  v.Texto("POTILU", General(d.EPotIluMax));
  v.Texto("VEEI", General(d.VEII));
  // VEEI is the power per square metre for each 100 lux, so 10 W/m2 with a VEEI of 2 gives 500
  // lux. A VEEI of zero would divide by zero and shows SIN_VALOR.
  v.Texto("ILUMINACIONESP", d.VEII != 0 ? General(100 * d.EPotIluMax / d.VEII) : SIN_VALOR); // lux
  v.Texto("TORREREFRIGERACION", terciario ? "No existen" : "Solo en terciario");
  // The text continues a title of the template: it is empty when a tertiary building has a central
  // unit, since the table then speaks for itself.
  v.Texto("SISTEMASSECUNDARIOS", !terciario ? "Solo en terciario" : AireDe(d).central ? "" : ": no existen");
  v.Texto("H5FRASE", FraseHE5(e));
  v.Texto("VENTYBOMB", "");

  const AireExterior aire = AireDe(d);
  // The kind of building is asked for as well, so that a dwelling does not show a unit whatever
  // AireDe answers for it.
  const bool central = terciario && aire.central;
  const struct {
    const char *nombre, *texto;
  } secundario[] = {{"NOMBRESECUNDARIO", "UTAprimario"},
                    {"TIPOSECUNDARIO", aire.tipo},
                    {"ZONASECUNDARIO", "Unica"},
                    {"POTCALSEC", SIN_VALOR},
                    {"POTFRIOSEC", SIN_VALOR},
                    {"RENDCALSEC", SIN_VALOR},
                    {"RENDFRIOSEC", SIN_VALOR},
                    {"ENFGRATUITO", aire.gratuito ? "Si" : "No"},
                    {"ENFEVAP", "No"},
                    {"RECEENE", aire.recupera ? "Si" : "No"},
                    {"CONTROLSEC", aire.control}};
  // The table describes the central unit. Without one every entry falls back to SIN_VALOR,
  // including the fixed texts such as "Unica".
  for (const auto& s : secundario) v.Texto(s.nombre, central ? s.texto : SIN_VALOR);
}
