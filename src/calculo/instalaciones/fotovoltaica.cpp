// Electricity of the building's photovoltaic arrays.
#include "calculo/instalaciones/fotovoltaica.h"
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Ufunbas/calendario.h"
#include "Ufunbas/sol.h"
#include <array>

namespace {
struct CampoFV {
  float potencia, azimut, inclinacion;
};
// An array without power stays in the list as an entry of 0, which the loops below skip.
std::array<CampoFV, 3> Campos(const DatosGenerales& g) {
  return {{{g.PotPico_FV, g.Az_FV, g.Incli_FV},
           {g.PotPico_FV2, g.Az_FV2, g.Incli_FV2},
           {g.PotPico_FV3, g.Az_FV3, g.Incli_FV3}}};
}

// The cells stand above the air by the sun on them.
double TemperaturaCelula(double irradiancia, double aire) { return 0.03 * irradiancia + aire; }
constexpr double PERDIDA_GRADO = 0.4; // %/K

double Irradiancia(const calculo& c, const CampoFV& campo, int hora) {
  return TFunBas::RadiacionSuperficieInclinada(campo.inclinacion, campo.azimut, c.AZIMUTS[hora],
                                               c.CENITS[hora], c.IDIRECTA[hora], c.IDIFUSA[hora]);
}

double Energia(const calculo& c, const DatosGenerales& g, int hora) { // kWh
  double energia = 0;
  double extra = c.MejoraPotenciaFV;
  for (const CampoFV& campo : Campos(g)) {
    // The extra power joins the first array alone and takes its azimuth and tilt, even if that
    // array had none of its own: 0 + 2 counts as 2 there, and the other two keep theirs.
    const double potencia = campo.potencia + extra;
    extra = 0;
    if (potencia == 0) continue;
    const double irradiancia = Irradiancia(c, campo, hora);
    // What they are colder than 25 C is a gain.
    const double perdida = (TemperaturaCelula(irradiancia, c.TSE[hora]) - 25) * PERDIDA_GRADO;
    // The losses are points of the same 100, so they add up instead of multiplying. With 800 W/m2,
    // air at 20 C and 2 kW, the cell is at 44 C and loses 7.6 %; with 3 % for dirt and 5 % for the
    // converter, 800 * 2 * 84.4 * 0.00001 = 1.35 kWh.
    energia += irradiancia * potencia * (100 - g.PSuciedad_FV - perdida - g.PConversor_FV) * 0.01 * 0.001;
  }
  return energia;
}

// Mean of the year, night included, by the area of the panels.
float PerdidaTemperatura(const calculo& c, const DatosGenerales& g) {
  double perdida = 0, potencia = 0;
  for (const CampoFV& campo : Campos(g)) {
    if (campo.potencia == 0) continue;
    potencia += campo.potencia;
    for (int hora = 1; hora <= 8760; ++hora)
      perdida += campo.potencia * TemperaturaCelula(Irradiancia(c, campo, hora), c.TSE[hora]) * PERDIDA_GRADO;
  }
  // Each array weighs by its peak power, so 3 kW and 1 kW count three to one. Without any power
  // the result is 0, not a division by zero.
  return potencia > 0 ? float(perdida / 8760 / potencia) : 0.0f;
}
} // namespace

float ProduccionFVHora(calculo& c, int hora) {
  const DatosGenerales& g = c.m_ptredificio->ObtenerDatosGenerales();
  // Zone 0 carries the series of the whole building; the caller gets the same rounded value that
  // is stored.
  return c.m_ptredificio->ObtenerRecinto(0)->ASF[hora] = float(Energia(c, g, hora));
}

RendimientoFV ProduccionFVAnual(const Edificio& edificio) {
  const calculo* const c = edificio.ObtenerCalculo();
  if (!c) return {};
  const DatosGenerales& g = edificio.ObtenerDatosGenerales();
  // Slot 0 is the year, 1 to 12 the months. The sums run in double because thousands of float
  // additions would lose digits.
  double suma[13] = {};
  for (int hora = 1; hora <= 8760; ++hora) {
    const double energia = Energia(*c, g, hora);
    suma[0] += energia;
    suma[TFunBas::MesDeHora(float(hora))] += energia;
  }
  RendimientoFV r{.perdidaTemperatura = PerdidaTemperatura(*c, g)};
  for (int mes = 0; mes <= 12; ++mes) r.energia[mes] = float(suma[mes]);
  return r;
}

// One m2 carries 0.17 kWp, so 3.4 kWp take 20 m2.
float AreaPaneles(float potenciaPico) { return float(potenciaPico / 0.17); }
