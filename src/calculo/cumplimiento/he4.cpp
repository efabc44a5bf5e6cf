// How much of the hot water's heat is renewable.
#include "calculo/calculo.h"
#include "calculo/calificacion/conversion.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "calculo/instalaciones/rendimientos.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include <algorithm>

namespace {
using S = ServicioEnergia;
constexpr float LITROS_EXIGENCIA = 100; // a day; buildings that use no more are free
constexpr float LITROS_GRANDE = 5000;   // from here on a larger share is asked for

// Of the ambient heat in the water, the part that counts: from heat pumps of a good seasonal efficiency.
float ParteAmbiente(const Edificio& e) {
  constexpr double ESTACIONAL_MINIMO = 2.5;
  float todo = 0, cuenta = 0;
  for (int i = 0; i < e.NumeroSistemas(); ++i)
    if (const auto agua = GeneradoresDe(*e.ObtenerSistema(i), S::ACS); !agua.empty()) {
      const float ambiente = e.ObtenerSistema(i)->ObtenerInstalacion(0)->AmbienteACSAcumulado;
      todo += ambiente;
      if (agua[0].estacional > ESTACIONAL_MINIMO) cuenta += ambiente;
    }
  return todo > 0 ? cuenta / todo : 1;
}

CuadroMensual Renovable(const calculo& c) {
  const float parteAmbiente = ParteAmbiente(*c.m_ptredificio);
  CuadroMensual cuadro{
      "Aportes kWh",
      "",
      {{"Medio Ambiente"}, {"Solar Térmica"}, {"Solar Fotovoltáica"}, {"Biomasa"}, {"Total"}}};
  for (int m = 1; m <= 12; ++m) {
    const float solar = c.EnergiaCaptada[m] - c.PerdidasTuberiasCampo[m] - c.PerdidasDepositoSolar[m];
    float biomasa = 0;
    for (const Portador& f : COMBUSTIBLES)
      if (f.clase == Portador::Biomasa) biomasa += ConvertirEPR(c, f.nombre, c.Consumo[f.vector][S::ACS][m]);
    const float aportes[] = {
        ConvertirEPR(c, COMB_AMBIENTE, parteAmbiente * c.ConsumoMedioAmbiente[S::ACS][m]),
        ConvertirEPR(c, COMB_SOLAR_TERMICA, solar), ConvertirEPR(c, COMB_FOTOVOLTAICA, c.FV[S::ACS][m]),
        biomasa};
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
  r.demanda = CuadrosMensuales(e, SeleccionMensual::DemandaYSolar)[0];
  r.demanda.titulo = "Demanda kWh";
  const char* rotulos[] = {"Demanda ACS", "Depósito ACS", "Recirculación", "Total"};
  for (int i = 0; i < 4; ++i) r.demanda.filas[i].rotulo = rotulos[i];
  r.renovable = Renovable(*e.ObtenerCalculo());

  const float demanda = r.Necesaria(), aporte = r.renovable.filas.back().anual;
  r.aporte.valor = demanda > 0 ? std::min(100 * aporte / demanda, 100.0f) : 0;
  // A use without a demand of its own is judged by what somebody gave.
  const float dados = e.ObtenerDatosGenerales().ConsumoAgua_litros_dia, regla = DemandaDiariaACS(e),
              litros = regla > 0 ? regla : dados;
  r.aporte.limite = litros >= LITROS_GRANDE ? 70 : 60;
  if (!ObraDe(e.ObtenerDatosGenerales()).HE4 || std::min(litros, dados) <= LITROS_EXIGENCIA) return r;
  r.aporte.veredicto = int(r.aporte.valor) >= int(r.aporte.limite) ? Veredicto::Cumple : Veredicto::NoCumple;
  if (r.aporte.Falla()) // panels feed no flame
    r.aporte.motivo =
        std::string("Añadir captadores solares, bomba de calor") +
        (e.ObtenerCalculo()->ConsumoElectrico[S::ACS][0] > 0.1f * demanda ? ", fotovoltaica" : "") +
        " o biomasa para el agua caliente";
  return r;
}
