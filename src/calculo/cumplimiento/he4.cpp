// How much of the hot water's heat is renewable.
#include "calculo/calculo.h"
#include "calculo/calificacion/conversion.h"
#include "calculo/calificacion/totales.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include <algorithm>

namespace {
using S = ServicioEnergia;
constexpr float LITROS_EXIGENCIA = 100; // a day; buildings that use less are free

// Hot water demand is held per m2 and is multiplied by the floor area; the losses of store and
// pipes are added as they come.
CuadroMensual Demanda(const Edificio& e) {
  const calculo& c = *e.ObtenerCalculo();
  CuadroMensual cuadro{"Demanda kWh", "", {{"Demanda ACS"}, {"Depósito ACS"}, {"Recirculación"}, {"Total"}}};
  for (int m = 1; m <= 12; ++m) {
    const float agua = e.ObtenerRecinto(0)->Suelo_habitable_m2 * c.Demanda[S::ACS][m],
                deposito = c.PerdidasDepositoACS[m], recirculacion = c.PerdidasRecirculacion[m];
    auto fila = cuadro.filas.begin();
    // The values have to follow the order of the rows above, since the iterator moves on one row
    // with each.
    for (float valor : {agua, deposito, recirculacion, agua + recirculacion + deposito})
      fila->anual += valor, fila++->meses[m - 1] = valor;
  }
  return cuadro;
}

// Converts what each source delivers for hot water to renewable primary energy, month by month,
// before adding it up.
CuadroMensual Renovable(const calculo& c) {
  CuadroMensual cuadro{
      "Aportes kWh",
      "",
      {{"Medio Ambiente"}, {"Solar Térmica"}, {"Solar Fotovoltáica"}, {"Biomasa"}, {"Total"}}};
  for (int m = 1; m <= 12; ++m) {
    // Fuels of the biomass class are converted one by one, each under its own name, and share a
    // single row.
    float biomasa = 0;
    for (const Portador& f : COMBUSTIBLES)
      if (f.clase == Portador::Biomasa) biomasa += ConvertirEPR(c, f.nombre, c.Consumo[f.vector][S::ACS][m]);
    const float aportes[] = {ConvertirEPR(c, COMB_AMBIENTE, c.ConsumoMedioAmbiente[S::ACS][m]),
                             ConvertirEPR(c, COMB_SOLAR_TERMICA, AporteSolar(c, m)),
                             ConvertirEPR(c, COMB_FOTOVOLTAICA, c.FV[S::ACS][m]), biomasa};
    // Each contribution goes to its own row and to row 4, the total, so the total cannot drift
    // from its parts.
    for (int i = 0; i < 4; ++i)
      for (FilaMensual* f : {&cuadro.filas[i], &cuadro.filas[4]}) {
        f->meses[m - 1] += aportes[i];
        f->anual += aportes[i];
      }
  }
  return cuadro;
}
} // namespace

ComprobacionHE4 ComprobarHE4(const Edificio& e) {
  ComprobacionHE4 r;
  r.demanda = Demanda(e);
  r.renovable = Renovable(*e.ObtenerCalculo());

  const float demanda = r.demanda.filas[0].anual, aporte = r.renovable.filas.back().anual;
  // Without demand the share is 0 and nothing is divided; contributions above the demand stop at
  // 100 %.
  r.aporte.valor = demanda > 0 ? std::min(100 * aporte / demanda, 100.0f) : 0;
  r.aporte.limite = TemperaturaAcumulacion(e);
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  // Either daily figure under 100 litres leaves the verdict at NoAplicable. The comparison drops
  // the decimals of both sides: against a limit of 60, a share of 59.9 fails and 60.0 passes.
  if (ObraDe(d).HE4 && std::min(DemandaDiariaACS(e), d.ConsumoAgua_litros_dia) >= LITROS_EXIGENCIA)
    r.aporte.veredicto =
        int(r.aporte.valor) >= int(r.aporte.limite) ? Veredicto::Cumple : Veredicto::NoCumple;
  return r;
}
