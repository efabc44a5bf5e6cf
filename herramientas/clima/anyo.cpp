/*
 * Builds 365 days of hourly weather from twelve monthly means. Two random series with day-to-day
 * correlation are reduced to ranks within each month, and the ranks pick each day's mean
 * temperature and clearness from distributions with the month's mean and spread. Clearness and the
 * sun's position give direct and diffuse radiation, which is scaled to the monthly totals. Once
 * all months are done, the hourly temperatures are drawn through the days, and humidity, sky
 * temperature and wind follow from them. The generator starts from a fixed state in each call, so
 * equal input gives an equal year.
 */
#include "anyo.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>
#include <numbers>

#include "Ufunbas/calendario.h"
#include "Ufunbas/sol.h"

namespace {

constexpr int DIAS = 365, HORAS = 24;
// Top of the daily clearness distribution. A month's mean clearness must stay below it, since the
// difference is a divisor.
constexpr double claridadMaxima = 0.80;
// In Pa, the same for every site whatever its altitude.
constexpr double presion = 101325;

using Dias = std::array<double, DIAS>;
using Horas = std::array<std::array<double, HORAS>, DIAS>;

// Our own generator: the standard distributions differ between libraries.
class Azar {
public:
  // Linear congruential generator: the unsigned overflow wraps modulo 2^32 and is part of the
  // method. The low 8 bits are dropped and the other 24 divided by 2^24, so results run from 0 up
  // to but excluding 1.
  double sortear() {
    estado = 1664525u * estado + 1013904223u;
    return (estado >> 8) / 16777216.0;
  }

  // Twelve uniform draws minus 6 are close to a normal value of mean 0 and variance 1, and the
  // square root keeps that variance whatever the persistence, which must lie between -1 and 1. The
  // first 30 values are thrown away so the start at 0 fades: with 0.7, its weight is down to about
  // 0.00002.
  Dias serie(double persistencia) {
    constexpr int descartados = 30;
    Dias dias;
    double x = 0;
    for (int i = -descartados; i < DIAS; i++) {
      double e = -6;
      for (int k = 0; k < 12; k++) e += sortear();
      x = persistencia * x + std::sqrt(1 - persistencia * persistencia) * e;
      if (i >= 0) dias[i] = x;
    }
    return dias;
  }

private:
  std::uint32_t estado = 5471;
};

// Halves go up, also below zero: -0.25 with scale 10 gives -0.2.
double redondear(double x, double escala) { return std::floor(x * escala + 0.5) / escala; }

double seno(double grados) { return std::sin(grados * std::numbers::pi / 180); }
double coseno(double grados) { return std::cos(grados * std::numbers::pi / 180); }

// Rank of each day of the month, from 0 to 1: what a random series decides.
std::vector<double> rangos(const std::vector<double>& valores) {
  std::vector<double> q;
  for (double v : valores) {
    // Counts the smaller values, so {3, 1, 2} gives 0.83, 0.17 and 0.5. Equal values share a rank.
    const auto menores = std::count_if(valores.begin(), valores.end(), [v](double otro) { return otro < v; });
    q.push_back((menores + 0.5) / valores.size());
  }
  return q;
}

// Hyland and Wexler, over water and over ice.
double presionSaturacion(double t) {
  // Takes degrees Celsius and returns Pa; the formulas work in kelvin.
  const double k = t + 273.15;
  if (t >= -0.0606)
    return std::exp(-5.8002206e3 / k + 1.3914993 - 4.8640239e-2 * k + 4.1764768e-5 * k * k -
                    1.4452093e-8 * k * k * k + 6.5459673 * std::log(k));
  return std::exp(-5.6745359e3 / k + 6.3925247 - 9.677843e-3 * k + 6.2215701e-7 * k * k +
                  2.0747825e-9 * k * k * k - 9.484024e-13 * k * k * k * k + 4.1635019 * std::log(k));
}

// Kilograms of vapour per kilogram of dry air: 20 degrees at 50 % give about 0.0073.
double humedadEspecifica(double t, double hr) {
  const double pv = hr / 100 * presionSaturacion(t);
  return 18.015268 / 28.966 * pv / (presion - pv);
}

struct Sol {
  Horas coseno{}, cenit{}, azimut{}, extraterrestre{};
  Dias mediaJornada;

  explicit Sol(double latitud) {
    for (int d = 0; d < DIAS; d++) {
      const double declinacion = sol::declinacion(d + 1);
      // Half the day length in hours: a declination of 0 gives 90 degrees, hence 6 hours.
      // Latitudes with polar day or night would leave the range of acos.
      mediaJornada[d] =
          std::acos(-std::tan(latitud * sol::grado) * std::tan(declinacion * sol::grado)) / sol::grado / 15;
      for (int h = 0; h < HORAS; h++) {
        // Taken at the middle of the hour in solar time: index 11 gives -7.5 degrees, index 12
        // gives 7.5.
        const double angulo = 15 * (h - 11.5);
        const double c = sol::cosenoCenit(latitud, angulo, declinacion);
        // Hours with the sun down keep zenith 90 and zeros elsewhere.
        cenit[d][h] = 90;
        if (c <= 0) continue;
        coseno[d][h] = c;
        cenit[d][h] = std::acos(c) / sol::grado;
        azimut[d][h] = sol::azimut(90 - cenit[d][h], latitud, angulo, declinacion);
        extraterrestre[d][h] = sol::constanteSolar * sol::excentricidad(d + 1) * c;
      }
    }
  }
};

// Hours of a day: a sine from sunrise to the maximum, half a wave to sunset, a line to the next sunrise.
// Four passes, since the night of one day falls into the mean of the next.
Horas temperaturas(const Dias& media, const Dias& amplitud, const Dias& mediaJornada) {
  Horas t{};
  Dias centro = media;
  for (int pasada = 0; pasada < 4; pasada++) {
    for (int d = 0; d < DIAS; d++) {
      const int sig = (d + 1) % DIAS;
      const double minima = centro[d] - amplitud[d] / 2, maxima = centro[d] + amplitud[d] / 2;
      const double siguiente = centro[sig] - amplitud[sig] / 2;
      // The temperature at sunset has lost 38 % of the fall to the next minimum: from 30 towards
      // 15 it is 24.3.
      const double ocaso = maxima - 0.38 * (maxima - siguiente);
      const double tr = 12 - mediaJornada[d], tx = 12 + 0.35 * mediaJornada[d], ts = 12 + mediaJornada[d];
      // Next sunrise counted from this day's midnight, so 30 for a sunrise at 6.
      const double te = 36 - mediaJornada[sig];
      for (int h = 0; h < 2 * HORAS; h++) {
        const double x = h + 0.5;
        // Hours before sunrise belong to the previous day's curve, which writes them through the
        // index sig; 31 December wraps to 1 January.
        if (x < tr || x >= te) continue;
        double& hora = h < HORAS ? t[d][h] : t[sig][h - HORAS];
        if (x < tx)
          hora = minima + (maxima - minima) * seno(90 * (x - tr) / (tx - tr));
        else if (x < ts)
          hora = maxima - (maxima - ocaso) * (1 - coseno(90 * (x - tx) / (ts - tx)));
        else
          hora = ocaso + (siguiente - ocaso) * (x - ts) / (te - ts);
      }
    }
    for (int d = 0; d < DIAS; d++) {
      double suma = 0;
      for (double hora : t[d]) suma += hora;
      // Moves the day's centre by the error of its 24-hour mean: a day that came out at 14.6
      // instead of 15 starts the next pass 0.4 higher.
      centro[d] += media[d] - suma / HORAS;
    }
  }
  return t;
}

// Brings the month to its measured total, below what a clear sky lets through.
void ajustarRadiacion(Horas& directa, Horas& difusa, const Sol& sol, int primero, int dias,
                      const MesClima& mes) {
  // The cap on direct radiation takes away part of the total, so further passes spread the
  // shortfall over the hours below the cap. The monthly figures are daily means in kWh, hence the
  // factor 1000.
  for (int pasada = 0; pasada < 3; pasada++) {
    double sumaDirecta = 0, sumaDifusa = 0;
    for (int d = primero; d < primero + dias; d++)
      for (int h = 0; h < HORAS; h++) {
        sumaDirecta += directa[d][h];
        sumaDifusa += difusa[d][h];
      }
    for (int d = primero; d < primero + dias; d++)
      for (int h = 0; h < HORAS; h++) {
        directa[d][h] =
            std::min(directa[d][h] * (1000 * dias * mes.directa / sumaDirecta), 1080 * sol.coseno[d][h]);
        difusa[d][h] *= 1000 * dias * mes.difusa / sumaDifusa;
      }
  }
}

} // namespace

std::vector<HoraClima> generarAnyo(const std::array<MesClima, 12>& meses, const Emplazamiento& lugar,
                                   double calentamiento) {
  Azar azar;
  // The order of the draws is part of the result: moving or adding one changes everything drawn
  // after it.
  const Dias x = azar.serie(lugar.persist_t), y = azar.serie(lugar.persist_claridad);
  const Sol sol(lugar.latitud);

  Dias media, claridad, amplitud, claridadMes;
  Horas directa{}, difusa{};
  for (int m = 0; m < 12; m++) {
    const MesClima& mes = meses[m];
    const int dias = TFunBas::MESES[m].dias, primero = TFunBas::MESES[m].anteriores;
    // Kelvin per day, over the 60 days or so between the middles of the neighbouring months: 10
    // before and 16 after give 0.1.
    const double tendencia = (meses[(m + 1) % 12].t_media - meses[(m + 11) % 12].t_media) / 60;
    std::vector<double> orden, ordenClaridad(y.begin() + primero, y.begin() + primero + dias);
    for (int i = 0; i < dias; i++)
      orden.push_back(tendencia * (i - (dias - 1) / 2.0) + mes.t_desv * x[primero + i]);
    const auto q = rangos(orden), qClaridad = rangos(ordenClaridad);

    double extraterrestre = 0;
    for (int d = primero; d < primero + dias; d++)
      for (double hora : sol.extraterrestre[d]) extraterrestre += hora;
    const double km = 1000 * dias * (mes.directa + mes.difusa) / extraterrestre;
    // With q uniform, (1 + p) * q^p has mean 1 and variance p² / (2p + 1). Setting that variance
    // to a and solving for p gives this root, so clearness has mean km and the month's deviation.
    // For km 0.5 and deviation 0.15, a is 0.25 and p about 0.81.
    const double a = std::pow(mes.claridad_desv / (claridadMaxima - km), 2), p = a + std::sqrt(a * a + a);
    // Width over which evenly spaced ranks have exactly the deviation t_desv: for 30 days and 2 K,
    // about 6.93 K.
    const double ancho = mes.t_desv * std::sqrt(12.0 * dias * dias / (dias * dias - 1.0));

    for (int i = 0; i < dias; i++) {
      const int d = primero + i;
      media[d] = mes.t_media + calentamiento + (q[i] - 0.5) * ancho;
      claridadMes[d] = km;
      claridad[d] =
          std::max(0.05, claridadMaxima - (claridadMaxima - km) * (1 + p) * std::pow(qClaridad[i], p));
      amplitud[d] = std::max(1.5, mes.t_amplitud + lugar.ampl_claridad * (claridad[d] - km));
      for (int h = 0; h < HORAS; h++) {
        // Drawn before the night check, so each day uses 24 numbers at any latitude and all sites
        // share one sequence.
        const double u = azar.sortear(), c = sol.coseno[d][h];
        if (c <= 0) continue;
        // The random spread is widest at clearness 0.5, and a low sun lowers the value.
        const double k = std::clamp((claridad[d] + claridad[d] * (1 - claridad[d]) * (2 * u - 1)) * 1.07 *
                                        (1 - 0.67 * std::exp(-3.3 * c)),
                                    0.02, 0.88);
        // Half is diffuse at k = 0.5, about 11 % at 0.8.
        const double fraccionDifusa = 1 / (1 + std::exp(7 * (k - 0.5)));
        directa[d][h] = k * (1 - fraccionDifusa) * sol.extraterrestre[d][h];
        difusa[d][h] = k * fraccionDifusa * sol.extraterrestre[d][h];
      }
    }
    ajustarRadiacion(directa, difusa, sol, primero, dias, mes);
  }

  // Needs all twelve months, as each night runs towards the next day's minimum.
  const Horas t = temperaturas(media, amplitud, sol.mediaJornada);
  std::vector<HoraClima> anyo;
  for (int m = 0, d = 0; m < 12; m++)
    for (int dia = 1; dia <= TFunBas::MESES[m].dias; dia++, d++)
      for (int h = 0; h < HORAS; h++) {
        // What depends on the temperature is taken from the figure that the file holds, so that its fields
        // agree.
        const double tr = redondear(t[d][h], 10);
        // Relative humidity falls as the hour is warmer than its day and the day clearer than its
        // month: 5 K above the mean takes off 14.5 points.
        const double hr = redondear(
            std::clamp(meses[m].hr_media - 2.9 * (t[d][h] - media[d]) - 26 * (claridad[d] - claridadMes[d]),
                       18.0, 98.0),
            10);
        anyo.push_back({m + 1, dia, h + 1, tr, tr - 13.4 + 0.165 * tr + 0.07 * hr - 9.5 * claridad[d],
                        directa[d][h], difusa[d][h], humedadEspecifica(tr, hr), hr,
                        2.9 + 0.7 * coseno(15 * (h + 1 - 16)), sol.azimut[d][h], sol.cenit[d][h]});
      }
  return anyo;
}
