/*
 * Gives a run its reference data: monthly figures worked out from the hourly climate, default
 * equipment, and the mains water and January weather of the provincial capital.
 * CargarDatosHorarios needs the outdoor temperature series filled beforehand, and calls the
 * loaders of limits, factors, equipment and scales in turn. Climate data is changed in a copy,
 * which reaches the building only when it is assigned back.
 */
#include "calculo/bases_datos.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/conversion.h"
#include "calculo/calificacion/escala.h"
#include "calculo/cumplimiento/limites.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "plataforma/xml.h"
#include "Ufunbas/aire_humedo.h"
#include "Ufunbas/calendario.h"
#include "Ufunbas/entrada.h"
#include <algorithm>
#include <cmath>
#include <numeric>

// Attribute names are put together from quantity, service and use: the hot-water efficiency is
// RENDACST in a tertiary building and RENDACSR in a dwelling.
void CargarValoresDefecto(calculo& c) {
  const XMLNode valores = XMLNode::Abrir(RutaDatos("database/Defecto.xml"), "DEFECTO").Hijo("DEFECTO");
  const char* uso = c.m_ptredificio->ObtenerDatosGenerales().EsTerciario() ? "T" : "R";
  using S = ServicioEnergia;
  for (const auto& [servicio, nombre] :
       {std::pair<S, std::string>(S::ACS, "ACS"), {S::Calefaccion, "CALE"}, {S::Refrigeracion, "REFRI"}}) {
    c.RendimientoDefecto[servicio] = TFunBas::TextoAReal(valores.Atributo("REND" + nombre + uso));
    c.CombustibleDefecto[servicio] = valores.Atributo("COMB" + nombre + uso);
  }
  float& frio = c.RendimientoDefecto[S::Refrigeracion];
  // The loop has just read the nominal value afresh, so a second call doesn't apply the 0.7 twice.
  // A nominal 2.5 becomes 1.75.
  frio = float(frio * 0.7); // nominal to seasonal
}

// An unknown province leaves the climate data as it was. The loop doesn't stop at a match, so with
// a repeated province the last record wins.
bool CargarCapitales(calculo& c) {
  const Localizacion& lugar = c.m_ptredificio->ObtenerLocalizacion();
  DatosClimaticos clima = c.m_ptredificio->ObtenerDatosClimaticos();
  const XMLNode capitales = XMLNode::Abrir(RutaDatos("database/Capitales.xml"), "CAPITALES");
  const int numero = capitales.NumeroHijos();
  bool conocida = false;
  for (int i = 0; i < numero; ++i) {
    const XMLNode capital = capitales.Hijo(i);
    if (capital.Atributo("P") != lugar.Provincia) continue;
    conocida = true;
    const auto leer = [&](std::string_view clave) { return TFunBas::TextoAReal(capital.Atributo(clave)); };

    // Positive when the building lies above the capital.
    const int cota = int(leer("Cota")), desnivel = lugar.asnm - cota;
    double media = 0;
    for (int m = 1; m <= 12; ++m) {
      const TFunBas::MesAnyo& mes = TFunBas::MESES[m - 1];
      const double gradiente = m >= 4 && m <= 9 ? 0.0033 : 0.0066; // K per metre above the capital
      // 300 m above the capital takes off 0.99 K from April to September and 1.98 K in the other
      // months. A building below it gets warmer water.
      clima.TemperaturaAguaRed[m] = float(leer(std::string("TR") + mes.sigla) - desnivel * gradiente);
      media += mes.dias * double(clima.TemperaturaAguaRed[m]);
    }
    // The year is weighted by the days of each month.
    clima.TemperaturaAguaRed[0] = float(media / 365);

    // Higher up it is colder, with the same vapour in the air.
    const float t = leer("TMEDENE"), hr = leer("HUMENE");
    const double presion = TFunBas::PresionSaturacion(t) * hr * 0.01;
    clima.TemperaturaEneroCapital = clima.TemperaturaEnero = t;
    clima.HumedadEneroCapital = clima.HumedadEnero = hr;
    // 200 m higher is 2 K colder. The same vapour pressure over a lower saturation pressure raises
    // the relative humidity, capped at 100 %. At or below the capital its values stay.
    if (desnivel > 0) {
      clima.TemperaturaEnero = float(t - desnivel * 0.01);
      clima.HumedadEnero =
          float(std::min(100.0, 100 * presion / TFunBas::PresionSaturacion(clima.TemperaturaEnero)));
    }
    clima.CotaCapital = cota;
    // Worked out from the final pair, so where the cap applied it is lower than the capital's
    // pressure.
    clima.PresionVaporEnero =
        float(TFunBas::PresionSaturacion(clima.TemperaturaEnero) * clima.HumedadEnero * 0.01);
  }
  c.m_ptredificio->AsignarDatosClimaticos(clima);
  return conocida;
}

// The series themselves are in place.
void CargarDatosHorarios(calculo& c) {
  double suma[13] = {};
  int horas[13] = {};
  for (int h = 1; h <= 8760; h++) {
    const int mes = TFunBas::MesDeHora(h);
    suma[mes] += c.TSE[h];
    horas[mes]++;
  }
  for (int mes = 1; mes <= 12; mes++) c.TemperaturaMediaMensual[mes] = suma[mes] / horas[mes];

  DatosClimaticos clima = c.m_ptredificio->ObtenerDatosClimaticos();
  const float* meses = c.TemperaturaMediaMensual + 1;
  // Here each month weighs the same, whatever its days. The pointer starts at January, as [0]
  // isn't a month.
  clima.TemperaturaMediaAnual = std::accumulate(meses, meses + 12, 0.0) / 12;
  // Cleared first, or a larger value of an earlier climate would survive the maximum. With a mean
  // of 15, a January of 6 and a July of 25, the result is 10.
  clima.AmplitudTemperaturaMensual = 0;
  for (int mes = 1; mes <= 12; mes++)
    clima.AmplitudTemperaturaMensual =
        std::max(clima.AmplitudTemperaturaMensual,
                 std::abs(c.TemperaturaMediaMensual[mes] - clima.TemperaturaMediaAnual));
  c.m_ptredificio->AsignarDatosClimaticos(clima);

  CalcularLimites(c);
  // The loader writes only the entries its file has, so the rest must be cleared here.
  for (auto* factores : {&c.FactorCO2, &c.FactorEPR, &c.FactorEPNoR, &c.FactorEPTotal})
    std::fill(std::begin(*factores), std::end(*factores), 0); // those of an earlier run
  CargarFactoresConversion(c);
  CargarValoresDefecto(c);
  // A tertiary building gets its reference values at the end of CalcularResultadosReferencia
  // instead.
  if (!c.m_ptredificio->ObtenerDatosGenerales().EsTerciario()) CargarValoresReferencia(c);
}
