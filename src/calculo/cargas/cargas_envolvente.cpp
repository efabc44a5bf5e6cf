// Heat through the envelope of a space in one hour.
#include "calculo/cargas/demanda_hora.h"
#include "calculo/envolvente/huecos_recinto.h"
#include "Edificio/orientaciones.h"
#include "Edificio/textos.h"
#include "Ufunbas/calendario.h"
#include "Ufunbas/sol.h"
#include "Ufunbas/sombras.h"
#include <algorithm>
#include <cmath>

// Fills the hourly value of each opaque element by its kind of flow. Elements with a series use U
// times area, while those against the ground take coefficients that already include both, and so
// have no e.u.
void CalcularCargasOpacosHora(const calculo& c, const EntradasRecinto& recinto, int hora) {
  const Recinto& z = *recinto.recinto;
  const DatosClimaticos& clima = c.m_ptredificio->ObtenerDatosClimaticos();
  for (const EntradaOpaca& e : recinto.opacas) {
    const ElementoOpaco& d = *e.elemento;
    const double area = e.valores->Superficie, sombra = e.valores->SuperficieSombraRemota;
    // Some kinds have no series of their own; the null pointer to member must not be applied.
    const double propia = d.serie ? (c.*d.serie)[hora] : 0;
    double flujo = 0;
    switch (d.flujo) {
    case FlujoOpaco::Sol:
      // The area under remote shade follows the shaded series and the rest its own.
      flujo = (sombra * (c.*d.sombra)[hora] + (area - sombra) * propia) * e.u;
      break;
    case FlujoOpaco::Local: {
      // A room beside the walls sees the four main orientations alike.
      const double serie =
          d.serie ? propia
                  : 0.25 * (c.MLIGERON[hora] + c.MLIGEROS[hora] + c.MLIGEROE[hora] + c.MLIGEROO[hora]);
      flujo = e.area * (e.factor * serie) * e.u;
      break;
    }
    case FlujoOpaco::Sanitario:
      flujo = e.area * (0.35 * propia) * e.u;
      break;
    case FlujoOpaco::MuroTerreno:
      // Types count from 1, the vectors of ground elements from 0.
      flujo = FlujoTerrenoMuro(z.MurosEnterrados[d.tipo - 1], clima, hora);
      break;
    case FlujoOpaco::SueloTerreno:
      flujo = FactorTemperaturaSueloTerreno(z, hora) * FlujoTerrenoSuelo(z.Soleras[d.tipo - 1], clima, hora);
      break;
    case FlujoOpaco::SueloExterior:
      flujo = area * (FactorTemperaturaSueloExterior(z, hora) * propia) * e.u;
      break;
    }
    e.valores->ValorHora[hora] = float(flujo);
  }
}

// Monthly model: steady loss to the yearly mean, and the swing of both sides with a month of delay outside.
float FlujoTerrenoMuro(const CoeficientesTerreno& h, const DatosClimaticos& clima, int hora) {
  constexpr float Ai = 3; // K, indoors
  const int mes = TFunBas::MesDeHora(float(hora));
  // Radians per month, so that twelve months make a full turn.
  const double anyo = 6.2832 / 12;
  // Negative is heat lost. The indoor swing is largest in January and reduces the loss, the
  // outdoor one peaks in February and adds to it. With a mean of 15 C, an amplitude of 8 and
  // coefficients 10, 5 and 4, January gives -(70 - 15 + 27.7) = -82.7.
  return float(-((22.0 - clima.TemperaturaMediaAnual) * h.estacionario -
                 double(h.interior) * Ai * std::cos(anyo * (mes - 1)) +
                 double(h.exterior) * clima.AmplitudTemperaturaMensual * std::cos(anyo * (mes - 2))));
}

// The colder the room was, the less its floor gives away.
float FactorTemperaturaSueloTerreno(const Recinto& z, int hora) {
  // Uses the temperature of the hour before, so hours must be calculated in order; the first one
  // starts from 20 C.
  const double t = hora > 1 ? z.TSL[hora - 1] : 20.0;
  // At 20 C or less the factor is 0.5, at 22.5 it is 1 and from 25 on it is 1.5.
  return float(std::clamp(0.5 + (t - 20) / 5, 0.5, 1.5));
}

// Sun through the windows. Part of it warms the room at once, the rest in the ten hours that follow.
void CalcularCargasHuecosHora(calculo& c, EntradasRecinto& recinto, int hora) {
  static const std::string ESTACIONES[] = {ESTACION_INVIERNO, ESTACION_VERANO};
  // Azimuth from south, west positive, in the same order of columns as irradiancias: N, O, SO, S,
  // SE, E. Both must change together.
  constexpr float AZIMUT[] = {180, 90, 45, 0, -45, -90};
  constexpr double INMEDIATA = 0.67;

  const bool verano = c.m_ptredificio->ObtenerLocalizacion().EsVerano(TFunBas::MesDeHora(float(hora)));
  const std::string& estacion = ESTACIONES[verano];
  const bool residencial = !c.m_ptredificio->ObtenerDatosGenerales().EsTerciario();
  const double irradiancias[] = {c.IRADN[hora], c.IRADO[hora],  c.IRADSO[hora],
                                 c.IRADS[hora], c.IRADSE[hora], c.IRADE[hora]};
  const double horizontal = c.IRADH[hora];
  // Dwellings have a default shade by hour and season; in tertiary buildings it counts as 0.
  const double cortina = residencial ? TFunBas::CalcularFraccionActivaSombraDefecto(hora, estacion) : 0;

  for (EntradaHueco& e : recinto.huecos) {
    Huecos& grupo = *c.m_ptredificio->ObtenerHuecos(e.grupo);
    ColumnaHuecos& columna = grupo.Columnas[e.columna];
    const double area = e.valores->Superficie;
    // The column's solar factor correction acts in summer alone, for example the regulation's
    // limit in the reference building.
    double fs = FactorSolarHueco(grupo, c, verano ? columna.Factor_FS : 1);
    if (verano && c.MejoraFSVerano > 0) fs *= c.MejoraFSVerano;

    if (e.lucernario) {
      const double pozo =
          TFunBas::FactorSombraLucernario(grupo.Ancho_m, grupo.Alto_m, grupo.Longitud_alero_m);
      // Column 7 is a flat skylight. The others mix facade and horizontal sun: 400 and 600 W/m2
      // give 540.
      const double sol = e.columna == 7 ? horizontal : 0.3 * irradiancias[e.columna] + 0.7 * horizontal;
      // Skylight gains count whole in their hour and skip the history used for windows.
      e.valores->ValorHora[hora] = e.sol[hora] = float(area * fs * pozo * sol);
      continue;
    }

    const double norte = irradiancias[0], fachada = irradiancias[e.columna];
    double q = 0;
    // In the dark q stays 0, but the history below still has to advance.
    if (norte > 0 || fachada > 0) {
      double soleada = 0; // all of a north window counts as shaded
      if (e.columna > 0)
        soleada =
            (area - e.valores->SuperficieSombraRemota) *
            TFunBas::CalcularFraccionSoleadaHueco(
                c.AZIMUTS[hora], c.CENITS[hora], LETRAS_ORIENTACION[e.columna], grupo.Retranqueo_m,
                grupo.Longitud_alero_m, grupo.Distancia_alero_m, grupo.Ancho_m, grupo.Alto_m) *
            TFunBas::CalcularFactorSombraLamas(grupo.Indice_tipo_sombra_fija, LETRAS_ORIENTACION[e.columna]);
      // Shaded glass receives the north irradiance. With 500 on the facade, 80 on the north and 3
      // of 5 m2 in the sun, that makes 1500 + 160 = 1660 W.
      const double energia = fachada * soleada + norte * (area - soleada);
      const double y = energia * (1 - cortina) * fs;
      q = y;
      if (grupo.Indice_tipo_sombra_movil != 0) {
        const float incidente = TFunBas::RadiacionSuperficieInclinada(
            90, AZIMUT[e.columna], c.AZIMUTS[hora], c.CENITS[hora], c.IDIRECTA[hora], c.IDIFUSA[hora]);
        const double activa = TFunBas::CalcularFraccionActivaSombraMovil(
            hora, estacion, grupo.Indice_tipo_control_Verano, grupo.Indice_tipo_control_Invierno, incidente);
        const double movil = TFunBas::CalcularFactorSombraMovil(
            grupo.Indice_tipo_sombra_movil, grupo.Indice_tipo_cristal, grupo.U_cristal_W_m2K);
        // Weighted by how much of the shade is active: with 0.6 for the bare glass, 0.2 with the
        // shade and half of it active, the factor is 0.4.
        q = energia * ((1 - activa) * fs + activa * movil);
        // Compared with the gain under the default shade, summer keeps the smaller and winter the
        // larger.
        q = verano ? std::min(q, y) : std::max(q, y);
      }
    }

    auto& historial = columna.Historial;
    double anterior = 0;
    // Position k holds the gain of k hours ago, so the history needs positions 1 to 10. What it
    // returns now is the delayed third of each, weighted by the radiant series.
    for (int k = 1; k <= 10; ++k) anterior += historial[k] * c.SerieRadianteHuecos[k] * (1 - INMEDIATA);
    e.valores->ValorHora[hora] = e.sol[hora] =
        float((INMEDIATA + (1 - INMEDIATA) * c.SerieRadianteHuecos[0]) * q + anterior);
    // Moves each gain one hour back and drops the oldest; backwards, because source and target
    // overlap. It comes after the sum above, and a second call for the same hour would age the
    // history twice.
    std::copy_backward(historial.begin() + 1, historial.end() - 1, historial.end());
    historial[1] = float(q);
  }
}
