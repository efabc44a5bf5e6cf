/*
 * Turns the monthly tables of a finished run into final energy, primary energy and emissions by
 * service. TotalizarServicios first adds up the electricity of each month and shares the
 * photovoltaic production among its uses, then converts ventilation and lighting, and last hot
 * water, heating and cooling with their fuels, solar heat and ambient heat. Services with an
 * imposed efficiency have their consumption replaced just before that last conversion.
 * CierreBalance corrects the captured solar heat that AporteSolar reads, so it has to run before
 * the totals if they are to reflect it. In the tables, months are 1 to 12 and position 0 holds the
 * year.
 */
#include "calculo/calificacion/totales.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/conversion.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include <algorithm>

namespace {
using S = ServicioEnergia;
using M = Magnitud;
// Those with generators.
constexpr S SERVICIOS[] = {S::ACS, S::Calefaccion, S::Refrigeracion};

// Skips position 0, so the result can be stored there and computed again without counting the year
// twice.
float SumaMeses(const TablaMensual& t) {
  float suma = 0;
  for (int m = 1; m <= 12; ++m) suma += t[m];
  return suma;
}

// Leaves out the default equipment, which the callers add under their own conditions.
float ElectricidadEquipos(const BaseCalculo& c, S s, int mes) {
  return c.Consumo[VectorEnergetico::Electricidad][s][mes] + c.ConsumoElectricoVentiladores[s][mes] +
         c.ConsumoElectricoBombas[s][mes];
}

// Ventilation and lighting: grid electricity and photovoltaic credit, per m2.
void ConvertirElectrico(calculo& c, S servicio, int mes, float superficie) {
  // The yearly entries grow month by month here. Consumption keeps its months for the whole
  // building and has its year per m2, the photovoltaic year stays undivided, and the converted
  // tables are per m2 throughout.
  TablaMensual& consumo = c.EnergiaFinal[servicio];
  const float sol = c.FV[servicio][mes], red = consumo[mes] - sol;
  c.FV[servicio][0] += sol;
  consumo[0] += consumo[mes] / superficie;
  for (M m : {M::EPTotal, M::EPriNoR, M::EPriR, M::Emisiones}) {
    TablaMensual& tabla = c[m][servicio];
    tabla[mes] =
        (ConvertirEnergia(c, COMB_ELECTRICIDAD, m, red) + ConvertirEnergia(c, COMB_FOTOVOLTAICA, m, sol)) /
        superficie;
    tabla[0] += tabla[mes];
  }
}

// A service imposed by a carrier and an efficiency instead of the building's systems, but for its collectors.
void ImponerServicio(calculo& c, S s, int mes, float superficie) {
  // Read before the collector tables are cleared below, which would make it 0. It is per m2
  // because the demand it is subtracted from is too.
  const float sol = s == S::ACS ? AporteSolar(c, mes) / superficie : 0;
  c.ConsumoElectrico[s][mes] = c.ConsumoMedioAmbiente[s][mes] = c.ConsumoDefecto[s][mes] = 0;
  for (const Portador& f : COMBUSTIBLES) c.Consumo[f.vector][s][mes] = 0;
  if (s == S::ACS)
    for (TablaMensual* t : {&c.PerdidasDepositoSolar, &c.PerdidasDepositoACS, &c.PerdidasRecirculacion,
                            &c.PerdidasTuberiasCampo, &c.EnergiaCaptada, &c.RadiacionCaptadores})
      (*t)[mes] = 0;
  // Without a positive efficiency the service stays at the zeros just written, and the division
  // below is avoided.
  if (!(c.Rendimiento[s] > 0)) return;
  // Heating demand is stored as negative, hence the sign. A demand of -10 kWh/m2 over 100 m2 with
  // an efficiency of 0.8 takes 1250 kWh. For hot water, sun beyond the demand is cut at 0 instead
  // of giving a negative consumption.
  const float demanda = s == S::Calefaccion ? -c.Demanda[s][mes] : std::max(c.Demanda[s][mes] - sol, 0.0f),
              consumo = superficie * demanda / c.Rendimiento[s];
  if (c.Combustible[s] == COMB_ELECTRICIDAD) c.ConsumoElectrico[s][mes] = consumo;
  if (s == S::Refrigeracion) return; // cold comes from electricity alone
  for (const Portador& f : COMBUSTIBLES)
    if (c.Combustible[s] == f.nombre) c.Consumo[f.vector][s][mes] = consumo;
}
} // namespace

// Net of the losses of field pipes and solar tank, so it may be negative in a month of little sun.
// It is 0 after ImponerServicio has cleared hot water.
float AporteSolar(const BaseCalculo& c, int mes) {
  return c.EnergiaCaptada[mes] - c.PerdidasTuberiasCampo[mes] - c.PerdidasDepositoSolar[mes];
}

// Cooling is electric in both kinds of building, hot water only in tertiary ones. The rest burns
// gasoleo in tertiary buildings and gas in dwellings.
const char* PortadorDefecto(S servicio, bool terciario) {
  if (servicio == S::Refrigeracion || (servicio == S::ACS && terciario)) return COMB_ELECTRICIDAD;
  return terciario ? COMB_GASOLEO : COMB_GAS;
}

// Meant to run once per calculation: the yearly hot water demand is divided by the floor area in
// place, and a second call would divide it again.
void TotalizarServicios(calculo& c) {
  const DatosGenerales& general = c.m_ptredificio->ObtenerDatosGenerales();
  const float superficie = c.m_ptredificio->ObtenerRecinto(0)->Suelo_habitable_m2;
  const bool terciario = general.EsTerciario(), porDefecto = general.Equipos_Defecto == "SI";
  c.DemandaACSAnual /= superficie;
  c.Demanda[S::ACS][0] = SumaMeses(c.Demanda[S::ACS]);
  for (S s : SERVICIOS) c.ConsumoElectricoBombas[s][0] = SumaMeses(c.ConsumoElectricoBombas[s]);
  // ConvertirElectrico adds to these entries. In dwellings lighting is not converted, so its year
  // stays at the 0 set here.
  c.EnergiaFinal[S::Ventilacion][0] = c.EnergiaFinal[S::Iluminacion][0] = 0;
  for (TablasServicio* t : {&c.Emisiones, &c.EPriNoR, &c.EPriR, &c.EPTotal}) (*t)[S::Iluminacion][0] = 0;

  for (int mes = 1; mes <= 12; ++mes) {
    float uso = c.EnergiaFinal[S::Ventilacion][mes] + (terciario ? c.EnergiaFinal[S::Iluminacion][mes] : 0);
    for (S s : SERVICIOS) {
      float& electricidad = c.ConsumoElectrico[s][mes];
      electricidad = ElectricidadEquipos(c, s, mes);
      // Default equipment that runs on electricity.
      if (s == S::ACS ? terciario : s == S::Refrigeracion && general.Equipos_Defecto != "NO")
        electricidad += c.ConsumoDefecto[s][mes];
      uso += electricidad;
    }
    // Production is credited month by month up to the use of that month; a surplus is not carried
    // to another one.
    const float produccion = c.ProduccionFotovoltaica[mes], credito = produccion > uso ? uso : produccion;
    // The ratio first: where the sun covers all, exactly nothing is left for the grid.
    const auto parte = [&](float consumo) { return uso != 0 ? consumo * (credito / uso) : 0; };
    // With 400 kWh used and 100 produced, a use of 200 kWh gets 50. These shares must be in place
    // before the conversions, which subtract them from the grid.
    for (S s : {S::ACS, S::Calefaccion, S::Refrigeracion, S::Ventilacion, S::Iluminacion})
      c.FV[s][mes] = parte(c.Electricidad(s)[mes]);
    ConvertirElectrico(c, S::Ventilacion, mes, superficie);
    if (terciario) ConvertirElectrico(c, S::Iluminacion, mes, superficie);
  }

  // Starts with the uses already converted; the grid electricity of the other services is added in
  // the loop that follows.
  c.EmisionesElectricidad = c.Emisiones[S::Ventilacion][0] + (terciario ? c.Emisiones[S::Iluminacion][0] : 0);
  for (S s : SERVICIOS) {
    if (c.Modo[s] == SRV_CONCRETO)
      for (int mes = 1; mes <= 12; ++mes) ImponerServicio(c, s, mes, superficie);

    // Held as std::string so that the comparison below is of text and not of addresses.
    const std::string portadorDefecto = PortadorDefecto(s, terciario);
    // Decides where the default consumption enters: with grid electricity, from which the sun is
    // subtracted, or as a fuel of its own. The two cases exclude each other, so it is counted
    // once.
    const bool defectoElectrico = porDefecto && portadorDefecto == COMB_ELECTRICIDAD;
    float convencional = 0;
    for (M m : CONSUMOS) {
      TablaMensual& tabla = c[m][s];
      float anual = 0;
      for (int mes = 1; mes <= 12; ++mes) {
        const float sol = c.FV[s][mes];
        const float consumoDefecto = c.ConsumoDefecto[s][mes];
        const float red =
            ConvertirEnergia(c, COMB_ELECTRICIDAD, m,
                             ElectricidadEquipos(c, s, mes) + (defectoElectrico ? consumoDefecto : 0) - sol);
        float z = red;
        for (const Portador& f : COMBUSTIBLES)
          z += ConvertirEnergia(c, f.nombre, m, c.Consumo[f.vector][s][mes]);
        const float defecto =
            porDefecto && !defectoElectrico ? ConvertirEnergia(c, portadorDefecto, m, consumoDefecto) : 0;
        // Taken before solar heat, ambient heat and photovoltaics join z, so the conventional
        // consumption holds just grid electricity and fuels. It is gathered in the pass for final
        // energy alone.
        if (m == M::EnergiaFinal) convencional += z + defecto;
        if (m == M::Emisiones) c.EmisionesElectricidad += red / superficie;
        if (s == S::ACS) z += ConvertirEnergia(c, COMB_SOLAR_TERMICA, m, AporteSolar(c, mes));
        z += ConvertirEnergia(c, COMB_AMBIENTE, m, c.ConsumoMedioAmbiente[s][mes]) +
             ConvertirEnergia(c, COMB_FOTOVOLTAICA, m, sol) + defecto;
        tabla[mes] = z;
        anual += z;
      }
      // The months of these tables are for the whole building and the year is per m2.
      tabla[0] = anual / superficie;
    }
    c.ConsumoConvencional[s] = convencional / superficie;
    c.ConsumoDefecto[s][0] = SumaMeses(c.ConsumoDefecto[s]) / superficie;
  }
  // The year of final energy is already per m2, but that of the photovoltaic share is not, hence
  // the single division.
  for (S s : {S::Ventilacion, S::Iluminacion})
    c.ConsumoConvencional[s] = c.EnergiaFinal[s][0] - c.FV[s][0] / superficie;
}

// Solves the yearly balance for the captured heat: needs and losses less what was served. With
// 3000 kWh needed, 1960 served and 1000 captured the factor is 1.04; with 2500 served it would be
// 0.5, which is discarded for 1.
float CierreBalance(calculo& c) {
  const Recinto& zona = *c.m_ptredificio->ObtenerRecinto(0);
  double servido = 0; // by the generators and the default equipment
  // Default equipment is kept in Wh and the generators in kWh.
  for (int h = 1; h <= 8760; ++h) servido += zona.QACSHora[h] + zona.DACSD[h] * 0.001;

  double captada = 0, necesaria = 0;
  for (int m = 1; m <= 12; ++m) {
    captada += c.EnergiaCaptada[m];
    necesaria += double(zona.Suelo_habitable_m2) * c.Demanda[S::ACS][m] + c.PerdidasDepositoACS[m] +
                 c.PerdidasRecirculacion[m] + c.PerdidasTuberiasCampo[m] + c.PerdidasDepositoSolar[m];
  }

  float factor = captada > 0 ? float((necesaria - servido) / captada) : 1;
  // Written as a negation so that a factor that is not a number also becomes 1.
  if (!(factor >= 0.9 && factor <= 1.1)) factor = 1; // beyond that it is no rounding of the simulation
  for (int m = 1; m <= 12; ++m) c.EnergiaCaptada[m] *= factor;
  return factor;
}
