// Moist air as a perfect-gas mixture (ASHRAE Handbook, Fundamentals) and the cooling coil.
#include "Ufunbas/aire_humedo.h"
#include "Ufunbas/numerico.h"
#include <algorithm>
#include <array>

namespace {

constexpr double cpAire = 1.006, cpVapor = 1.86, cpAgua = 4.186, calorVaporizacion = 2501; // kJ/(kg K), kJ/kg
constexpr double cero = 273.15;
constexpr double masaAire = 28.966, masaAgua = 18.015268, relacionMasas = masaAgua / masaAire;
// In J/(kg K), about 287.04, unlike the kJ of the heats above; with pressures in Pa it gives
// volumes in m3/kg.
constexpr double constanteAire = 8314.472 / masaAire;

// Takes C and gives Pa, with one fit over liquid water and another over ice. The fits work in
// kelvin, hence the shift; at 20 C the result is about 2339 Pa.
double presionSaturacion(double t) {
  const double T = t + cero;
  if (t >= -0.0606)
    return std::exp(6.5459673 * std::log(T) - 5.8002206e3 / T + 1.3914993 +
                    T * (-4.8640239e-2 + T * (4.1764768e-5 - T * 1.4452093e-8)));
  return std::exp(4.1635019 * std::log(T) - 5.6745359e3 / T + 6.3925247 +
                  T * (-9.677843e-3 + T * (6.2215701e-7 + T * (2.0747825e-9 - T * 9.484024e-13))));
}

// Pressures share one unit. With 1000 Pa of vapour in 101325 Pa, 0.622 * 1000 / 100325 gives
// 0.0062 kg/kg. The result grows without bound as pv nears p; presionVapor is the inverse.
double humedadDePresion(double pv, double p) { return relacionMasas * pv / (p - pv); }
double humedadSaturacion(double t, double p) { return humedadDePresion(presionSaturacion(t), p); }
double presionVapor(double w, double p) { return w * p / (relacionMasas + w); }
// Zero for dry air at 0 C. Air at 20 C with 0.010 kg/kg has 25.4 + 20.1 = 45.5 kJ/kg.
double entalpia(double t, double w) { return (cpVapor * t + calorVaporizacion) * w + cpAire * t; }
double humedadDeEntalpia(double t, double h) { return (h - cpAire * t) / (cpVapor * t + calorVaporizacion); }
double volumenEspecifico(double t, double w, double p) {
  return constanteAire * (t + cero) / (p - presionVapor(w, p));
}

// Energy balance of the wet bulb; wsHumeda must be the saturation humidity at tHumeda. With
// tHumeda equal to t it returns wsHumeda itself.
double humedadPsicrometrica(double t, double tHumeda, double wsHumeda) {
  return ((tHumeda - t) * cpAire + (calorVaporizacion - (cpAgua - cpVapor) * tHumeda) * wsHumeda) /
         (cpVapor * t + calorVaporizacion - cpAgua * tHumeda);
}

// The same balance solved for the wet bulb. It is only an estimate unless wsHumeda belongs to the
// temperature that comes out, which is what CalcularTemperaturaHumeda searches for.
double estimarHumeda(double t, double w, double wsHumeda) {
  return ((cpAire + cpVapor * w) * t + calorVaporizacion * (w - wsHumeda)) /
         (cpAire + cpAgua * w - (cpAgua - cpVapor) * wsHumeda);
}

double humedadRelativa(double t, double w, double p) {
  if (t == 0 && w == 0) return 0;
  const double ps = presionSaturacion(t);
  return std::min(ps == 0 ? 50 : 100 * presionVapor(w, p) / ps, 100.0);
}

double temperaturaRocio(double w, double p) {
  constexpr double seco = -60;
  if (w == 0) return seco;
  const double pv = presionVapor(w, p);
  // Written as a negation so that a NaN pressure also ends here, before the logarithm.
  if (!(pv > 1)) return seco;
  const double l = std::log10(pv);
  // A closed formula gives the start and the search refines it within 3 degrees on either side.
  // For 1000 Pa, l is 3 and t0 about 6.98 C.
  const double t0 = (35.85 * l - 2148.496) / (l - 10.2858) - cero;
  return bisecar(t0 - 3, t0 + 3, 0.001, [&](double t) { return presionSaturacion(t) < pv; }).ensayo;
}

double temperaturaSaturacion(double hr, double h, double p) {
  // The number h serves as the upper temperature: for positive h and no negative humidity, t
  // cannot exceed h / 1.006. With 50 kJ/kg that is 49.7 C.
  return bisecar(-40, h, 0.001,
                 [&](double t) { return humedadRelativa(t, humedadDeEntalpia(t, h), p) >= hr; })
      .ensayo;
}

// Walks down the saturation curve from the dew point, where the sensible share is close to 1,
// until the share drops to fcs. It also stops at 6 C or after 20000 steps. The step is taken
// before the test, so the result lies 0.01 below the last point tried.
double buscarPuntoRocioAparato(double fcs, double t1, double w1, double p) {
  const double h1 = entalpia(t1, w1);
  double t = temperaturaRocio(w1, p), fcsPrueba;
  int pasos = 0;
  do {
    const double wa = humedadSaturacion(t, p), ha = entalpia(t, wa);
    fcsPrueba = (entalpia(t1, wa) - ha) / (h1 - ha);
    t -= 0.01;
  } while (fcsPrueba > fcs && t > 6 && ++pasos < 20000);
  return t;
}

// The hours of a run ask again and again for the rating point of the same unit.
double puntoRocioAparato(double fcs, double t1, double w1, double p) {
  using Punto = std::array<double, 4>;
  // One point is kept per thread, so no lock is needed; two units asked in turn are searched anew
  // each time. Key and result start as a matching pair.
  thread_local Punto ultimo{};
  thread_local double aparato = buscarPuntoRocioAparato(0, 0, 0, 0);
  if (const Punto punto{fcs, t1, w1, p}; punto != ultimo) {
    aparato = buscarPuntoRocioAparato(fcs, t1, w1, p);
    ultimo = punto;
  }
  return aparato;
}

} // namespace

double TFunBas::PresionSaturacion(double t) { return finito(presionSaturacion(t)); }

float TFunBas::HumedadEspecificaDePresionVapor(float pv, float p) { return finito(humedadDePresion(pv, p)); }

float TFunBas::CalcularHumedadEspecifica(float t, float hr, float p) {
  return finito(humedadDePresion(hr * 0.01 * presionSaturacion(t), p));
}

float TFunBas::HumedadEspecificaSaturacion(float t, float p) { return finito(humedadSaturacion(t, p)); }

float TFunBas::PresionVaporDeHumedad(float w, float p) { return finito(presionVapor(w, p)); }

float TFunBas::CalcularHumedadRelativa(float t, float w, float p) { return finito(humedadRelativa(t, w, p)); }

float TFunBas::CalcularEntalpia(float t, float w) { return entalpia(t, w); }

float TFunBas::HumedadEspecificaDeEntalpia(float t, float h) { return finito(humedadDeEntalpia(t, h)); }

float TFunBas::CalcularVolumenEspecifico(float t, float w, float p) {
  return finito(volumenEspecifico(t, w, p));
}

float TFunBas::CalcularTemperaturaRocio(float w, float p) { return finito(temperaturaRocio(w, p), -60); }

float TFunBas::EstimarTemperaturaHumeda(float t, float w, float wsHumeda) {
  return finito(estimarHumeda(t, w, wsHumeda), t);
}

float TFunBas::HumedadEspecificaPsicrometrica(float t, float tHumeda, float wsHumeda) {
  return finito(humedadPsicrometrica(t, tHumeda, wsHumeda));
}

float TFunBas::HumedadEspecificaDeTemperaturaHumeda(float t, float tHumeda, float p) {
  return finito(humedadPsicrometrica(t, tHumeda, humedadSaturacion(tHumeda, p)));
}

float TFunBas::CalcularTemperaturaHumeda(float t, float w, float p) {
  const double rocio = temperaturaRocio(w, p);
  bool fallo = false;
  // The wet bulb lies between dew point and dry bulb. The test holds while the trial is too cold,
  // that is, while the balance answers with a higher temperature.
  const Busqueda b = bisecar(rocio, t, 0.001, [&](double humeda) {
    const double estimada = estimarHumeda(t, w, humedadSaturacion(humeda, p));
    // A NaN would compare as false and steer the search unnoticed, so one such estimate is enough
    // to return the dry bulb.
    fallo |= !std::isfinite(estimada);
    return estimada > humeda;
  });
  return fallo ? t : finito(b.medio(), t);
}

float TFunBas::TemperaturaDeEntalpiaYHumedadRelativa(float hr, float h, float p) {
  return finito(temperaturaSaturacion(hr, h, p));
}

float TFunBas::CalcularPuntoRocioAparato(float fcs, float t1, float w1, float p) {
  return finito(puntoRocioAparato(fcs, t1, w1, p));
}

float TFunBas::CalcularFactorCalorSensible(float t1, float hr1, float p, float t2) {
  const double w1 = humedadDePresion(hr1 * 0.01 * presionSaturacion(t1), p), h1 = entalpia(t1, w1);
  const double w2 = humedadSaturacion(t2, p), h2 = entalpia(t2, w2);
  // Without both drying and loss of enthalpy the whole load counts as sensible. Otherwise the
  // share is held at 0.7 or above: 0.6 returns 0.7.
  if (!(w1 > w2 && h1 > h2)) return 1;
  return std::max(finito((entalpia(t1, w2) - h2) / (h1 - h2)), 0.7);
}

float TFunBas::PresionAtmosferica(float altitud) {
  // Gives 101325 Pa at sea level and about 89870 Pa at 1000 m.
  return finito(101325 * std::pow(1 - 2.25577e-5 * altitud, 5.2559));
}

// The coil moves a constant volume of air and lets it out saturated.
float TFunBas::ProcesoBateria(float ts1, float th1, float, float qt1, float qs1, float p, float ts2,
                              float th2, float, float qt2) {
  const double w1 = HumedadEspecificaDeTemperaturaHumeda(ts1, th1, p), h1 = entalpia(ts1, w1);
  const double aparato = puntoRocioAparato(double(qs1) / qt1, ts1, w1, p);
  const double ha = entalpia(aparato, humedadSaturacion(aparato, p));
  const double w2 = HumedadEspecificaDeTemperaturaHumeda(ts2, th2, p), h2 = entalpia(ts2, w2);
  const double volumenes = volumenEspecifico(ts2, w2, p) / volumenEspecifico(ts1, w1, p);
  // At constant volume the mass flow goes with the inverse of the specific volume, so thinner air
  // changes more per kg. With 90% of the rated load, a volume ratio of 1.02 and a rated drop of 20
  // kJ/kg, the drop is 18.36.
  const double salida = h2 - qt2 / double(qt1) * volumenes * (h1 - ha);
  const double ws = humedadDeEntalpia(temperaturaSaturacion(100, salida, p), salida);
  // A coil that does not dry would give a share above 1, hence the cap.
  const double fcs = std::min((entalpia(ts2, ws) - salida) / (h2 - salida), 1.0);
  // Sensible load over the rated one: a share of 0.8 of 9 kW against 7.5 kW gives 0.96.
  return finito(fcs * qt2 / qs1);
}
