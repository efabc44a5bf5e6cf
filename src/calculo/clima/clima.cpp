/*
 * Builds the hourly climate of a building and the response of its walls, roofs, glass and floor to
 * it. CargarClima opens the .met file, takes over its latitude, gets the humidity series from a
 * cache shared between threads and fills the weather series of calculo. LeerFicheroMet stops
 * there, while GenerarClimaHorario goes on to read transfer coefficients and turn sol-air
 * temperatures into delayed differences from indoors. The weather series must be filled first,
 * since the radiation helpers read the sun angles and irradiance from them.
 */
#include "calculo/clima/clima.h"
#include "calculo/calculo.h"
#include "calculo/clima/fichero_met.h"
#include "calculo/clima/series_horarias.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "plataforma/xml.h"
#include "Ufunbas/aire_humedo.h"
#include "Ufunbas/entrada.h"
#include "Ufunbas/sol.h"

#include <algorithm>
#include <cmath>
#include <mutex>
#include <numeric>

namespace {

constexpr int HORAS = 8760;
// Indoor temperature that the responses and COND are measured from.
constexpr float T_INTERIOR = 22.5f;

// The hours and the pressure are the key of the cached result, the two series the result itself.
// The series count from 1, the vector of hours from 0.
struct HumedadExterior {
  std::vector<HoraMet> horas;
  float presion = 0;
  SerieHoraria especifica{}, temperaturaHumeda{};
};

// The slow part of a climate. The variants of a project mostly share it, so the last one is kept for all.
std::shared_ptr<const HumedadExterior> CalcularHumedad(const std::vector<HoraMet>& horas, float presion) {
  // The lock is held during the calculation too, so a second thread with the same climate waits
  // and then finds it done. Callers share ownership, so a result stays alive after another
  // replaces it here.
  static std::mutex cerrojo;
  static std::shared_ptr<const HumedadExterior> ultima;
  const std::lock_guard turno(cerrojo);
  // Compares the hours by value, so a file with changed figures is calculated again even under the
  // same name.
  if (ultima && ultima->presion == presion && ultima->horas == horas) return ultima;
  const auto humedad = std::make_shared<HumedadExterior>();
  humedad->horas = horas;
  humedad->presion = presion;
  for (int h = 1; h <= HORAS; h++) {
    const HoraMet& hora = horas[h - 1];
    humedad->especifica[h] =
        TFunBas::CalcularHumedadEspecifica(hora.Temperatura, hora.HumedadRelativa, presion);
    humedad->temperaturaHumeda[h] =
        TFunBas::CalcularTemperaturaHumeda(hora.Temperatura, hora.Humedad, presion);
  }
  return ultima = humedad;
}

// Fills the climate series from the file of the building, which takes its latitude.
bool CargarClima(calculo& c, const char* consecuencia) {
  Edificio& edificio = *c.m_ptredificio;
  const FicheroMet met = AbrirFicheroMet(RutaClima(edificio));
  if (!met.Error.empty()) {
    entorno.Avisar(met.Error + consecuencia, "fichero entrada datos ambientales");
    return false;
  }

  Localizacion lugar = edificio.ObtenerLocalizacion();
  // A location line without a latitude leaves the one the building already has.
  if (!met.Latitud.empty()) {
    lugar.latitud = TFunBas::ComprobarValor(met.Latitud, "Latitud");
    edificio.AsignarLocalizacion(lugar);
  }

  // A Pt of exactly 101325 keeps that pressure at any altitude; otherwise the pressure follows
  // from asnm.
  const float presion = lugar.Pt == 101325 ? 101325 : TFunBas::PresionAtmosferica(lugar.asnm);
  const auto humedad = CalcularHumedad(met.Horas, presion);
  for (int h = 1; h <= HORAS; h++) {
    const HoraMet& hora = met.Horas[h - 1];
    c.TSE[h] = hora.Temperatura;
    c.TCIE[h] = hora.Cielo;
    c.FIE[h] = hora.HumedadRelativa;
    c.WE[h] = humedad->especifica[h];
    c.THE[h] = humedad->temperaturaHumeda[h];
    c.AZIMUTS[h] = hora.Azimut;
    c.CENITS[h] = hora.Cenit;
    c.IDIFUSA[h] = hora.Difusa;
    // 3.1416 puts a sun on the horizon below it. No sky lets more than 1100 W/m2 through: the low sun of a
    // rounded angle, so the hour before holds.
    const float coseno = std::cos(hora.Cenit * 3.1416 / 180);
    // From the horizontal to the plane facing the sun: 200 W/m2 at a zenith of 60 degrees become
    // 400. With the sun on or below the horizon the division is skipped.
    c.IDIRECTA[h] = coseno > 0 ? hora.Directa / coseno : 0;
    // The hour before has already passed this test, so a run of such hours repeats the last
    // accepted value.
    if (c.IDIRECTA[h] > 1100) c.IDIRECTA[h] = c.IDIRECTA[h - 1];
  }
  return true;
}

// Ties an azimuth to the wall, roof and glass series it fills. The members are pointers into
// calculo, so one loop serves all orientations.
struct Orientacion {
  float azimut;
  SerieHoraria calculo::*muro, calculo::*cubierta, calculo::*vidrio;
};

// Degrees from south, negative towards the east and positive towards the west.
constexpr Orientacion orientaciones[] = {
    {0, &calculo::MLIGEROS, &calculo::CLIGEROS, &calculo::IRADS},
    {-45, &calculo::MLIGEROSE, &calculo::CLIGEROSE, &calculo::IRADSE},
    {-90, &calculo::MLIGEROE, &calculo::CLIGEROE, &calculo::IRADE},
    {180, &calculo::MLIGERON, &calculo::CLIGERON, &calculo::IRADN},
    {90, &calculo::MLIGEROO, &calculo::CLIGEROO, &calculo::IRADO},
    {45, &calculo::MLIGEROSO, &calculo::CLIGEROSO, &calculo::IRADSO},
};

// Share of each of the last 48 hours in what a construction passes on now: they make one. Nothing where one
// is missing.
using Transferencia = std::array<double, 48>;

// Returns 48 weights that add up to 1, or all zeros when an attribute is missing or the sum is 0.
// GenerarClimaHorario takes the zeros as a reason to stop.
Transferencia LeerTransferencia(const XMLNode& base, const char* tipo, LectorCifras& lector) {
  const XMLNode elemento = base.Hijo("L", "Tipo", tipo);
  Transferencia t;
  bool entera = true;
  for (std::size_t j = 0; j < t.size(); j++) {
    const std::string nombre = "A" + std::to_string(j);
    t[j] = lector.Leer(elemento, nombre);
    // A missing attribute reads as 0 without counting as a fault in the lector, so it has to be
    // caught here.
    entera &= !elemento.Atributo(nombre).empty();
  }
  const double suma = std::accumulate(t.begin(), t.end(), 0.0);
  // Scales to a sum of 1: with a sum of 0.5, a coefficient of 0.1 becomes 0.2.
  for (double& coeficiente : t) coeficiente = entera && suma != 0 ? coeficiente / suma : 0;
  return t;
}

double Absortancia(int color) { return color == 1 ? 0.7 : color == 2 ? 0.8 : 0.6; }

} // namespace

bool LeerFicheroMet(calculo& c) { return CargarClima(c, ""); }

bool GenerarClimaHorario(calculo& c) {
  constexpr float pesos[] = {0.30f, 0.17f, 0.11f, 0.08f, 0.07f, 0.06f, 0.05f, 0.04f, 0.04f, 0.04f, 0.03f};
  std::copy(std::begin(pesos), std::end(pesos), c.SerieRadianteHuecos);
  if (!CargarClima(c, ". No se calcula")) return false;

  const XMLNode base = XMLNode::Abrir(RutaDatos("database/CoefTransf.xml"), "CoefTransf");
  LectorCifras lector("CoefTransf.xml");
  const Transferencia muro = LeerTransferencia(base, "MuroLigero", lector);
  const Transferencia cubierta = LeerTransferencia(base, "TechoMedio", lector);
  // Asked after both constructions are read, so that one message counts the bad figures of the
  // two.
  lector.Avisar(". No se calcula");
  if (!lector.Limpio()) return false;
  // A usable response adds up to 1, so a sum of 0 means LeerTransferencia rejected it.
  const auto vacia = [](const Transferencia& t) { return std::accumulate(t.begin(), t.end(), 0.0) == 0; };
  if (vacia(muro) || vacia(cubierta)) {
    entorno.Avisar("CoefTransf.xml no tiene la respuesta de muros y cubiertas. No se calcula",
                   "Datos horarios");
    return false;
  }

  const Construccion& construccion = c.m_ptredificio->ObtenerConstruccion();
  const double absortanciaMuro = Absortancia(construccion.NColorMurosExt);
  const double absortanciaCubierta = Absortancia(construccion.NColorCubiertasExt);
  // Surface coefficients, W/m2K: of either, 5 are radiant, half of them towards the ground at a wall.
  constexpr double hMuro = 17, hCubierta = 25;
  const auto radiacion = [&](int h, float inclinacion, float azimut) {
    return TFunBas::RadiacionSuperficieInclinada(inclinacion, azimut, c.AZIMUTS[h], c.CENITS[h],
                                                 c.IDIRECTA[h], c.IDIFUSA[h]);
  };
  const auto trasVidrio = [&](int h, float inclinacion, float azimut) {
    return TFunBas::CalcularRadiacionTrasVidrio(inclinacion, azimut, c.AZIMUTS[h], c.CENITS[h], c.IDIRECTA[h],
                                                c.IDIFUSA[h]);
  };
  // Response to the sol-air temperature that `solAire` gives for an hour.
  const auto responder = [](const Transferencia& t, auto solAire) {
    // The indoor temperature comes off after the spreading, which gives the same as before it
    // because the weights add up to 1. Rounding stays last, so that it doesn't enter the sum.
    SerieHoraria serie{};
    for (int h = 1; h <= HORAS; h++) serie[h] = solAire(h);
    serie = Repartir(serie, t);
    for (int h = 1; h <= HORAS; h++) serie[h] -= T_INTERIOR;
    RedondearSerie(serie);
    return serie;
  };
  // The radiant half that faces the ground counts at air temperature, hence 17 - 2.5 = 14.5. Air
  // at 10 and sky at -5 give (145 - 12.5) / 17 = 7.8.
  const auto exteriorMuro = [&](int h) { return (14.5 * c.TSE[h] + 2.5 * c.TCIE[h]) / hMuro; };
  // A roof has its whole radiant part towards the sky: air at 10 and sky at -5 give (200 - 25) /
  // 25 = 7.
  const auto exteriorCubierta = [&](int h) { return (20.0 * c.TSE[h] + 5.0 * c.TCIE[h]) / hCubierta; };

  // Walls and glass stand at 90 degrees, the roofs of an orientation slope at 30.
  for (const Orientacion& o : orientaciones) {
    c.*o.muro = responder(
        muro, [&](int h) { return absortanciaMuro * radiacion(h, 90, o.azimut) / hMuro + exteriorMuro(h); });
    c.*o.cubierta = responder(cubierta, [&](int h) {
      return absortanciaCubierta * radiacion(h, 30, o.azimut) / hCubierta + exteriorCubierta(h);
    });
    for (int h = 1; h <= HORAS; h++) (c.*o.vidrio)[h] = trasVidrio(h, 90, o.azimut);
  }
  // RADH has to be filled before the response of the flat roof below, which reads it.
  for (int h = 1; h <= HORAS; h++) {
    c.RADH[h] = radiacion(h, 0, 0);
    c.IRADH[h] = trasVidrio(h, 0, 0);
    c.COND[h] = c.TSE[h] - T_INTERIOR;
  }
  RedondearSerie(c.COND);
  c.CLIGEROH = responder(
      cubierta, [&](int h) { return absortanciaCubierta * c.RADH[h] / hCubierta + exteriorCubierta(h); });
  // The floor takes the roof's response but just diffuse radiation, with an absorptance of 0.8 and
  // no sky term.
  c.SUELOEXT = responder(cubierta, [&](int h) { return 0.8 * c.IDIFUSA[h] / hCubierta + c.TSE[h]; });
  return true;
}
