/*
 * Advances a hot-water store by one minute per call and, apart from that, solves a heat exchanger
 * between two streams. The constructor turns size and losses into constants for each layer. Each
 * step first compares its flows with those of the step before and runs Preparar only when they
 * differ, then solves the layers, mixes inverted ones and fits the result to the energies. Layer
 * temperatures stay with the caller, who passes TD in and gets the new ones back.
 */
#include "calculo/instalaciones/deposito.h"
#include <algorithm>
#include <cmath>
#include <functional>

namespace {
using Capas = std::array<double, 5>;
constexpr double MINUTO = 60; // s

// (x - 1 + exp(-x)) / x2. Nearly always x is small, and the flows change every minute of a draw.
double Resto2(double x) {
  // Near 0 the closed form subtracts almost equal numbers, so a series takes over; at x = 0 it
  // gives 1/2. For x = 0.1 both come to 0.48374.
  if (x > 0.2) return (x - 1 + std::exp(-x)) / (x * x);
  return 1 / 2. - x * (1 / 6. - x * (1 / 24. - x * (1 / 120. - x * (1 / 720.))));
}

// Warm water rises until no layer is warmer than the one above.
void Mezclar(Capas& t) {
  if (std::ranges::is_sorted(t, std::greater{})) return;
  int primera[5], n = 0; // of the layers that have mixed, from the top
  for (int capa = 0; capa < 5; ++capa) {
    int desde = capa;
    // A warmer layer joins the group above it, weighted by layer counts, and the new mean is
    // tested against the next group up. {50, 52, 60} gives 51 for the first two, then (60 * 1 + 51
    // * 2) / 3 = 54 for all three.
    for (; n > 0 && t[capa] > t[primera[n - 1]]; --n) {
      const int otras = desde - primera[n - 1], estas = capa + 1 - desde;
      t[capa] = (t[capa] * estas + t[primera[n - 1]] * otras) / (estas + otras);
      desde = primera[n - 1];
    }
    std::fill(t.begin() + desde, t.begin() + capa, t[capa]);
    primera[n++] = desde;
  }
}
} // namespace

DepositoACS::DepositoACS(float volumen, float ua, float relacionLD, float calorEspecifico)
    : cp(calorEspecifico) {
  const double m3 = 0.001 * std::max(volumen, 0.001f), ld = relacionLD > 0 ? relacionLD : 1;
  capacidad = m3 * 983 * 0.2 * cp;
  // From V = pi r2 h with h = 2 r ld: 200 l at ld = 2 give a radius of about 0.25 m and a height
  // of 1 m.
  const double radio = std::pow(m3 / (6.2832 * ld), 0.333333), altura = 2 * radio * ld;
  const double lateral = 6.2832 * radio * altura * 0.2, tapa = radio * radio * 3.1416;
  // Spread over the whole surface, so that the losses of the five layers add up to ua; the end
  // layers carry a lid as well.
  const double u = ua / (2 * tapa + 5 * lateral);
  perdida = {u * (lateral + tapa), u * lateral, u * lateral, u * lateral, u * (lateral + tapa)};
  conduccion = 0.66 * tapa / (0.2 * altura);
}

DepositoACS::Serpentin::Serpentin(double area, double w) : w(w) {
  // The coil spans the three lowest layers with a third of its area in each. 1.5 m2 and 200 W/K
  // give f = exp(-0.5) = 0.61.
  if (w > 0 && area > 0) f = std::exp(-200 * area / (3 * w));
  e = 1 - f;
}

void DepositoACS::Serpentin::Calentar(Capas& fuentes, double entrada, const Capas& t) const {
  for (int i = 2; i < 5; ++i) {
    // Only the incoming part of w * e * (entrada - t[i]); the part that follows the layer's own
    // temperature is in k, added by Preparar.
    fuentes[i] += w * e * entrada;
    entrada = f * entrada + e * t[i];
  }
}

double DepositoACS::Serpentin::Salida(double entrada, const Capas& t) const {
  return w > 0 ? f * f * f * entrada + e * (f * f * t[2] + f * t[3] + t[4]) : t[4];
}

void DepositoACS::Preparar(const CaudalesDeposito& q) {
  caudales = q;
  serpentin1 = {q.AreaSerpentin1, q.CaudalSerpentin1 * cp};
  serpentin2 = {q.AreaSerpentin2, q.CaudalSerpentin2 * cp};
  Capas k = perdida; // W/K of all that a layer receives
  for (int i = 2; i < 5; ++i) k[i] += serpentin1.w * serpentin1.e + serpentin2.w * serpentin2.e;
  k[4] += q.CaudalConsumo * cp;
  if (q.NodoEntrada1 > 0) k[q.NodoEntrada1 - 1] += q.CaudalEntrada1 * cp;
  if (q.NodoEntrada2 > 0) k[q.NodoEntrada2 - 1] += q.CaudalEntrada2 * cp;
  if (q.NodoRecirculacion > 0) k[q.NodoRecirculacion - 1] += q.CaudalRecirculacion * cp;
  for (int i = 0; i < 4; ++i) { // through the lower end of each layer
    // Net flow decides which neighbour feeds which. With a draw of 0.10 kg/s and 0.15 entering at
    // node 2, 0.10 rises into the first layer and 0.05 sinks through each boundary below the
    // second.
    double asciende = q.CaudalConsumo * cp;
    if (i + 1 < q.NodoRecirculacion) asciende += q.CaudalRecirculacion * cp;
    if (i + 1 >= q.NodoEntrada1) asciende -= q.CaudalEntrada1 * cp;
    if (i + 1 >= q.NodoEntrada2) asciende -= q.CaudalEntrada2 * cp;
    k[i] += sube[i] = conduccion + std::max(asciende, 0.0);
    k[i + 1] += baja[i + 1] = conduccion + std::max(-asciende, 0.0);
  }
  const double c = MINUTO / capacidad;
  for (int i = 0; i < 5; ++i) {
    const double x = k[i] * c, dos = Resto2(x);
    // These equal (1 - exp(-x)) / x and exp(-x), reached without dividing by x, so a layer that
    // exchanges nothing is no special case.
    medio[i] = 1 - x * dos;
    resto[i] = 1 - x * medio[i];
    final[i] = medio[i] * c;
    promedio[i] = dos * c;
  }
}

SalidaDepositoACS DepositoACS::SimularDepositoACS(const EntradaDepositoACS& e) {
  // The stored flows start with a node of -1, so a first call with all flows at 0 still prepares
  // the coefficients.
  if (const CaudalesDeposito& q = e; q != caudales) Preparar(q);
  const Capas inicio{e.TD[0], e.TD[1], e.TD[2], e.TD[3], e.TD[4]};

  // Sources that no layer changes, W.
  Capas fijas;
  for (int i = 0; i < 5; ++i) fijas[i] = perdida[i] * e.TemperaturaAmbiente;
  const auto entrar = [&](int nodo, double w) {
    if (nodo > 0) fijas[nodo - 1] += w;
  };
  entrar(e.NodoResistencia, e.PotenciaResistencia);
  entrar(e.NodoEntrada1, e.CaudalEntrada1 * cp * e.TemperaturaEntrada1);
  entrar(e.NodoEntrada2, e.CaudalEntrada2 * cp * e.TemperaturaEntrada2);
  entrar(e.NodoRecirculacion, e.CaudalRecirculacion * cp * e.TemperaturaRecirculacion);
  entrar(5, e.CaudalConsumo * cp * e.TemperaturaAguaFria);
  // With what each layer receives from its neighbours and from the coils.
  const auto fuentes = [&](const Capas& t) {
    Capas s{fijas[0] + sube[0] * t[1], fijas[1] + sube[1] * t[2] + baja[1] * t[0],
            fijas[2] + sube[2] * t[3] + baja[2] * t[1], fijas[3] + sube[3] * t[4] + baja[3] * t[2],
            fijas[4] + baja[4] * t[3]};
    if (serpentin1.w > 0) serpentin1.Calentar(s, e.TemperaturaEntrada1, t);
    if (serpentin2.w > 0) serpentin2.Calentar(s, e.TemperaturaEntrada2, t);
    return s;
  };

  // Each layer by the exact solution of its own balance: first with the neighbours as they were, then with
  // the mean of that and of what came out.
  Capas s = fuentes(inicio), t, media;
  for (int i = 0; i < 5; ++i) t[i] = inicio[i] * resto[i] + s[i] * final[i];
  const Capas despues = fuentes(t);
  for (int i = 0; i < 5; ++i) {
    s[i] = (s[i] + despues[i]) / 2;
    t[i] = inicio[i] * resto[i] + s[i] * final[i];
    media[i] = inicio[i] * medio[i] + s[i] * promedio[i];
  }
  Mezclar(t);

  double ambiente = 0, cambio = 0; // W; J
  for (int i = 0; i < 5; ++i) {
    ambiente += perdida[i] * (e.TemperaturaAmbiente - media[i]);
    cambio += capacidad * (t[i] - inicio[i]);
  }
  const auto cedido = [&](const Serpentin& c, double entrada) {
    return c.w * (entrada - c.Salida(entrada, media));
  };
  // Each stream is charged against the layer it leaves by, at its mean over the minute: the bottom
  // for inputs 1 and 2, the top for draw and recirculation.
  const double w1 = e.CaudalEntrada1 * cp * (e.TemperaturaEntrada1 - media[4]),
               w2 = e.CaudalEntrada2 * cp * (e.TemperaturaEntrada2 - media[4]),
               consumo = e.CaudalConsumo * cp * (e.TemperaturaAguaFria - media[0]),
               recirculado = e.CaudalRecirculacion * cp * (e.TemperaturaRecirculacion - media[0]),
               s1 = cedido(serpentin1, e.TemperaturaEntrada1), s2 = cedido(serpentin2, e.TemperaturaEntrada2);
  const auto julios = [](double w) { return float(w * MINUTO); };
  SalidaDepositoACS r{.EnergiaEntrada1 = julios(w1),
                      .EnergiaEntrada2 = julios(w2),
                      .EnergiaConsumo = julios(consumo),
                      .EnergiaRecirculacion = julios(recirculado),
                      .EnergiaSerpentin1 = julios(s1),
                      .EnergiaSerpentin2 = julios(s2),
                      .EnergiaAmbiente = julios(ambiente),
                      .EnergiaResistencia = julios(e.PotenciaResistencia)};

  // What is stored agrees with what went in and out.
  const double suma = (w1 + w2 + consumo + recirculado + s1 + s2 + ambiente + e.PotenciaResistencia) * MINUTO,
               parte = cambio != 0 ? suma / cambio : 0;
  // Scales each layer's change: if 90 kJ went in but the layers gained 100, a rise of 2 K becomes
  // 1.8 K. A ratio far from 1, as when the change is close to 0, is not applied.
  if (parte > 0.5 && parte < 1.5)
    for (int i = 0; i < 5; ++i) t[i] = inicio[i] + (t[i] - inicio[i]) * parte;
  for (int i = 0; i < 5; ++i) r.TD[i] = float(t[i]);
  r.TSalidaSerpentin2 = float(serpentin2.Salida(e.TemperaturaEntrada2, t));
  return r;
}

SalidasIntercambiador CalcularIntercambiador(const LadoIntercambiador& a, const LadoIntercambiador& b,
                                             float eficacia) {
  if (!(a.caudal > 0) || !(b.caudal > 0)) return {a.entrada, b.entrada};
  const double c1 = double(a.caudal) * a.calorEspecifico, c2 = double(b.caudal) * b.calorEspecifico;
  // The smaller heat capacity flow limits the exchange. 400 and 800 W/K, 60 and 20 C, efficacy
  // 0.5: q = 8000 W, and the sides leave at 40 and 30 C. A warmer b makes q negative.
  const double q = std::clamp(eficacia, 0.0f, 1.0f) * std::min(c1, c2) * (double(a.entrada) - b.entrada); // W
  return {float(a.entrada - q / c1), float(b.entrada + q / c2)};
}
