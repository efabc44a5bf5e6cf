/*
 * Advances a hot-water store of five equal layers, the top one first, by one minute at a time. The
 * constructor turns size and loss into values per layer, PrepararCaudales turns the flows into
 * coefficients for the minute, and Avanzar applies these to the temperatures it is given. The
 * object keeps coefficients but no temperatures, so the TD of one result has to be passed in again
 * for the next minute. At the end, CalcularIntercambiador stands apart and solves a heat exchanger
 * outside the store.
 */
#include "deposito.h"
#include <algorithm>
#include <cmath>

namespace {
constexpr double MINUTO = 60; // s

// (x - 1 + exp(-x)) / x2. Nearly always x is small, and the flows change every minute of a draw.
double resto2(double x) {
  // For small x the subtraction would cancel most digits, so the power series takes over below
  // 0.5. The first term left out is about 1e-9 at both limits: x^4/720 at 0.03 and x^8/3628800 at
  // 0.5.
  if (x > 0.5) return (x - 1 + std::exp(-x)) / (x * x);
  const double x2 = x * x;
  const double corta = (1 / 2. - x / 6) + (1 / 24. - x / 120) * x2;
  if (x < 0.03) return corta;
  return corta + ((1 / 720. - x / 5040) + (1 / 40320. - x / 362880) * x2) * (x2 * x2);
}
} // namespace

DepositoACS::DepositoACS(float volumen, float ua, float relacionLD, float calorEspecifico)
    : cp(calorEspecifico) {
  // The lower bound on the volume keeps capacidad above zero, since the minute is later divided by
  // it.
  const double m3 = 0.001 * std::max(volumen, 0.001f), ld = relacionLD > 0 ? relacionLD : 1;
  capacidad = m3 * 983 * 0.2 * cp;
  // From volume = pi r2 h with h = 2 r ld. For 200 litres and ld = 1 the radius is 0.317 m and the
  // height 0.634 m.
  const double radio = std::pow(m3 / (6.2832 * ld), 0.333333), altura = 2 * radio * ld;
  const double lateral = 6.2832 * radio * altura * 0.2, tapa = radio * radio * 3.1416;
  // Spread over the whole surface, so that the five losses add up to ua again; the end layers also
  // carry a lid.
  const double u = ua / (2 * tapa + 5 * lateral);
  perdida = {u * (lateral + tapa), u * lateral, u * lateral, u * lateral, u * (lateral + tapa)};
  conduccion = 0.66 * tapa / (0.2 * altura);
}

void DepositoACS::Serpentin::Preparar(float area_, float caudal_, float calor_) {
  if (area_ == area && caudal_ == caudal && calor_ == calor) return;
  area = area_, caudal = caudal_, calor = calor_;
  w = double(caudal) * calor;
  // The fluid crosses three layers and meets a third of the area in each. With 1 m2 and w = 418.6
  // W/K, f is 0.853 and e 0.147. Without flow f is 0 and w is 0, so the coil gives nothing.
  f = caudal > 0 && area > 0 ? std::exp(-200.0 * area / (3 * w)) : 0;
  e = 1 - f;
}

void DepositoACS::PrepararCaudales(const EntradaDepositoACS& e) {
  // Whatever this function reads from e must belong to CaudalesDeposito; a field outside it could
  // change and leave old coefficients in use. The initial CaudalConsumo of -1 makes the first real
  // draw differ.
  if (static_cast<const CaudalesDeposito&>(e) == caudales) return;
  caudales = e;
  serpentin1.Preparar(e.AreaSerpentin1, e.CaudalSerpentin1, e.CalorEspecificoSerpentin1);
  serpentin2.Preparar(e.AreaSerpentin2, e.CaudalSerpentin2, e.CalorEspecificoSerpentin2);

  // The draw rises from the bottom, what is fed in leaves there.
  std::array<double, 5> k = perdida;
  for (int i = 0; i < 4; ++i) {
    const int capa = i + 1;
    // Net flow upwards between capa and capa + 1. Recirculation leaves at the top, so it crosses
    // the boundaries above its node; both inlets leave at the bottom and cross those below theirs.
    // A draw of 0.1 against 0.3 entering at node 2 gives 0.1 at the first boundary and -0.2 at the
    // others.
    double f = e.CaudalConsumo;
    if (capa < e.NodoRecirculacion) f += e.CaudalRecirculacion;
    if (capa >= e.NodoEntrada1) f -= e.CaudalEntrada1;
    if (capa >= e.NodoEntrada2) f -= e.CaudalEntrada2;
    // Only the layer downstream is tied to its neighbour by the flow; conduction acts both ways.
    arriba[i] = conduccion + std::max(f, 0.0) * cp;
    abajo[i] = conduccion + std::max(-f, 0.0) * cp;
    k[i] += arriba[i];
    k[i + 1] += abajo[i];
  }
  // k gathers the W/K that tie a layer to all its sources. Nodes count from 1, and the check keeps
  // others from writing outside the array.
  const auto entra = [&](int capa, float caudal) {
    if (capa >= 1 && capa <= 5) k[capa - 1] += caudal * cp;
  };
  entra(e.NodoEntrada1, e.CaudalEntrada1);
  entra(e.NodoEntrada2, e.CaudalEntrada2);
  entra(e.NodoRecirculacion, e.CaudalRecirculacion);
  entra(5, e.CaudalConsumo);
  if (const double w = serpentin1.w * serpentin1.e + serpentin2.w * serpentin2.e; w > 0)
    for (int i = 2; i < 5; ++i) k[i] += w;

  // Where a layer ends and what it is on average in the minute: its share of the start, and of its sources.
  const double c = MINUTO / capacidad;
  for (int i = 0; i < 5; ++i) {
    // With x = 0.1, dos is 0.4837, medio 0.9516 and resto 0.9048, which is exp(-0.1). Working from
    // dos avoids dividing by k, which may be zero.
    const double x = k[i] * c, dos = resto2(x);
    medio[i] = 1 - x * dos;
    resto[i] = 1 - x * medio[i];
    final[i] = medio[i] * c;
    promedio[i] = dos * c;
  }
}

// Warm water rises until no layer is warmer than the one above.
void DepositoACS::Mezclar(std::array<double, 5>& t) {
  if (t[0] >= t[1] && t[1] >= t[2] && t[2] >= t[3] && t[3] >= t[4]) return;
  double suma[5];
  int capas[5], n = 0; // layers that have mixed, from the top
  for (const double x : t) {
    suma[n] = x, capas[n] = 1;
    // Compares the means of two groups without dividing. A merged group may now be warmer than the
    // one above it, hence the loop. 50, 60, 40, 45, 30 becomes 55, 55, 42.5, 42.5, 30, with the
    // same sum and so the same heat.
    for (; n > 0 && suma[n] * capas[n - 1] > suma[n - 1] * capas[n]; --n)
      suma[n - 1] += suma[n], capas[n - 1] += capas[n];
    ++n;
  }
  for (int i = 0, capa = 0; i < n; ++i)
    for (int j = 0; j < capas[i]; ++j) t[capa++] = suma[i] / capas[i];
}

SalidaDepositoACS DepositoACS::Avanzar(const EntradaDepositoACS& e) {
  PrepararCaudales(e);
  using Capas = std::array<double, 5>;
  const Capas inicio{e.TD[0], e.TD[1], e.TD[2], e.TD[3], e.TD[4]};
  const bool hay1 = serpentin1.w > 0, hay2 = serpentin2.w > 0;

  // What each layer receives from its neighbours, and from the fluid of a coil on its way down.
  const auto vecinos = [&](Capas& s, const Capas& t) {
    for (int i = 0; i < 4; ++i) s[i] += arriba[i] * t[i + 1];
    for (int i = 0; i < 4; ++i) s[i + 1] += abajo[i] * t[i];
  };
  // Adds only the part that comes from the fluid; what the layer's own temperature takes away is
  // already in k. With f = 0.85, fluid at 80 and the third layer at 50, it reaches the fourth at
  // 75.5.
  const auto calentar = [](Capas& s, const Serpentin& c, double entrada, const Capas& t) {
    const double cuarta = c.f * entrada + c.e * t[2], quinta = c.f * cuarta + c.e * t[3], w = c.w * c.e;
    s[2] += w * entrada;
    s[3] += w * cuarta;
    s[4] += w * quinta;
  };
  const auto fuentes = [&](const Capas& fijas, const Capas& t) {
    Capas s = fijas;
    vecinos(s, t);
    if (hay1) calentar(s, serpentin1, e.TemperaturaEntrada1, t);
    if (hay2) calentar(s, serpentin2, e.TemperaturaEntrada2, t);
    return s;
  };

  Capas fijas; // sources that no layer changes
  for (int i = 0; i < 5; ++i) fijas[i] = perdida[i] * e.TemperaturaAmbiente;
  const auto anadir = [&](int capa, double w) {
    if (w != 0 && capa >= 1 && capa <= 5) fijas[capa - 1] += w;
  };
  anadir(e.NodoResistencia, e.PotenciaResistencia);
  anadir(e.NodoEntrada1, e.CaudalEntrada1 * cp * e.TemperaturaEntrada1);
  anadir(e.NodoEntrada2, e.CaudalEntrada2 * cp * e.TemperaturaEntrada2);
  anadir(e.NodoRecirculacion, e.CaudalRecirculacion * cp * e.TemperaturaRecirculacion);
  anadir(5, e.CaudalConsumo * cp * e.TemperaturaAguaFria);

  // Each layer by the exact solution of its own balance: first with the neighbours as they were, then with
  // the mean of that and of what came out.
  const Capas s = fuentes(fijas, inicio);
  Capas t, media;
  for (int i = 0; i < 5; ++i) t[i] = s[i] * final[i] + inicio[i] * resto[i];
  const Capas s2 = fuentes(fijas, t);
  for (int i = 0; i < 5; ++i) {
    const double fuente = (s[i] + s2[i]) * 0.5;
    t[i] = fuente * final[i] + inicio[i] * resto[i];
    // The exchanges below use this mean of the minute, taken before mixing. Mixing only moves heat
    // between layers, so the total stored is not affected.
    media[i] = fuente * promedio[i] + inicio[i] * medio[i];
  }
  Mezclar(t);

  // The three steps of calentar written out. The weights add up to 1: for f = 0.85, 0.614 for the
  // inlet and 0.386 for the layers.
  const auto salida = [](const Serpentin& c, double entrada, const Capas& x) {
    return c.f * c.f * c.f * entrada + c.e * (c.f * c.f * x[2] + c.f * x[3] + x[4]);
  };
  // Positive heats the store. Each stream is charged from its inlet to the layer where it leaves:
  // the bottom for the inlets, the top for draw and recirculation.
  const double w1 = e.CaudalEntrada1 * cp * (e.TemperaturaEntrada1 - media[4]),
               w2 = e.CaudalEntrada2 * cp * (e.TemperaturaEntrada2 - media[4]),
               consumo = e.CaudalConsumo * cp * (e.TemperaturaAguaFria - media[0]),
               recirculado = e.CaudalRecirculacion * cp * (e.TemperaturaRecirculacion - media[0]);
  const double s1 = hay1 ? serpentin1.w *
                               (e.TemperaturaEntrada1 - salida(serpentin1, e.TemperaturaEntrada1, media))
                         : 0,
               s3 = hay2 ? serpentin2.w *
                               (e.TemperaturaEntrada2 - salida(serpentin2, e.TemperaturaEntrada2, media))
                         : 0;
  std::array<double, 5> p, d;
  for (int i = 0; i < 5; ++i) {
    p[i] = perdida[i] * (e.TemperaturaAmbiente - media[i]);
    d[i] = t[i] - inicio[i];
  }
  const double ambiente = (p[0] + p[1]) + (p[2] + p[3]) + p[4];

  // What is stored agrees with what went in and out.
  const double cambio = ((d[0] + d[1]) + (d[2] + d[3]) + d[4]) * capacidad;
  const double suma =
      ((w1 + w2) + (consumo + recirculado) + (s1 + s3) + (ambiente + e.PotenciaResistencia)) * MINUTO;
  const double parte = cambio != 0 ? suma / cambio : 0;
  // If 90 kJ came in and the layers show 100, a rise of 2 K becomes 1.8 K. When the change is near
  // zero the ratio means little, and the temperatures stay as they are.
  if (parte > 0.5 && parte < 1.5)
    for (int i = 0; i < 5; ++i) t[i] = inicio[i] + d[i] * parte;

  SalidaDepositoACS r;
  const auto julios = [](double w) { return float(w * MINUTO); };
  r.EnergiaEntrada1 = julios(w1);
  r.EnergiaEntrada2 = julios(w2);
  r.EnergiaConsumo = julios(consumo);
  r.EnergiaRecirculacion = julios(recirculado);
  r.EnergiaSerpentin1 = julios(s1);
  r.EnergiaSerpentin2 = julios(s3);
  r.EnergiaAmbiente = julios(ambiente);
  r.EnergiaResistencia = julios(e.PotenciaResistencia);
  for (int i = 0; i < 5; ++i) r.TD[i] = float(t[i]);
  // Taken from the layers at the end of the minute, whereas the coil energies use the mean.
  // Without flow this is the temperature of the bottom layer.
  r.TSalidaSerpentin1 = float(salida(serpentin1, e.TemperaturaEntrada1, t));
  r.TSalidaSerpentin2 = float(salida(serpentin2, e.TemperaturaEntrada2, t));
  return r;
}

SalidaDepositoACS calculo::SimularDepositoACS(const EntradaDepositoACS& entrada) {
  return DepositoACS(entrada.Volumen, entrada.UA, entrada.RelacionLD, entrada.CalorEspecificoAgua)
      .Avanzar(entrada);
}

void calculo::CalcularIntercambiador(float CaudalLado1, float CalorEspecificoLado1, float TEntradaLado1,
                                     float& TSalidaLado1, float Eficacia, float CaudalLado2,
                                     float CalorEspecificoLado2, float TEntradaLado2, float& TSalidaLado2) {
  // Set first, so that a side without flow returns both inlets unchanged and nothing is divided by
  // zero.
  TSalidaLado1 = TEntradaLado1;
  TSalidaLado2 = TEntradaLado2;
  if (!(CaudalLado1 > 0) || !(CaudalLado2 > 0)) return;
  const double c1 = double(CaudalLado1) * CalorEspecificoLado1,
               c2 = double(CaudalLado2) * CalorEspecificoLado2;
  // The weaker stream limits the heat. With c1 = 400, c2 = 800, 80 against 20 degrees and 0.7, q
  // is 16800 W and the outlets are 38 and 41. If side 2 is the warmer one, q turns negative and
  // heat flows back.
  const double q = Eficacia * std::min(c1, c2) * (double(TEntradaLado1) - TEntradaLado2); // W
  TSalidaLado1 = float(TEntradaLado1 - q / c1);
  TSalidaLado2 = float(TEntradaLado2 + q / c2);
}
