#include "deposito.h"
#include <algorithm>
#include <cmath>

namespace {
constexpr double MINUTO = 60; // s
}

DepositoACS::DepositoACS(float volumen, float ua, float relacionLD, float calorEspecifico)
    : cp(calorEspecifico) {
  const double m3 = 0.001 * std::max(volumen, 0.001f), ld = relacionLD > 0 ? relacionLD : 1;
  capacidad = m3 * 983 * 0.2 * cp;
  const double radio = std::pow(m3 / (6.2832 * ld), 0.333333), altura = 2 * radio * ld;
  const double lateral = 6.2832 * radio * altura * 0.2, tapa = radio * radio * 3.1416;
  const double u = ua / (2 * tapa + 5 * lateral);
  perdida = {u * (lateral + tapa), u * lateral, u * lateral, u * lateral, u * (lateral + tapa)};
  conduccion = 0.66 * tapa / (0.2 * altura);
}

void DepositoACS::PrepararCaudales(const EntradaDepositoACS& e) {
  const std::array<float, 13> clave{e.CaudalConsumo,
                                    e.CaudalRecirculacion,
                                    e.CaudalEntrada1,
                                    e.CaudalEntrada2,
                                    e.CaudalSerpentin1,
                                    e.CaudalSerpentin2,
                                    e.AreaSerpentin1,
                                    e.AreaSerpentin2,
                                    float(e.NodoEntrada1),
                                    float(e.NodoEntrada2),
                                    float(e.NodoRecirculacion),
                                    e.CalorEspecificoSerpentin1,
                                    e.CalorEspecificoSerpentin2};
  if (clave == caudales) return;
  caudales = clave;

  const auto serpentin = [](float area, float caudal, float calor) {
    Serpentin s;
    s.w = double(caudal) * calor;
    s.f = caudal > 0 && area > 0 ? std::exp(-200.0 * area / (3 * s.w)) : 0;
    s.e = 1 - s.f;
    return s;
  };
  serpentin1 = serpentin(e.AreaSerpentin1, e.CaudalSerpentin1, e.CalorEspecificoSerpentin1);
  serpentin2 = serpentin(e.AreaSerpentin2, e.CaudalSerpentin2, e.CalorEspecificoSerpentin2);

  // The draw rises from the bottom, what is fed in leaves there.
  for (int i = 0; i < 4; ++i) {
    const int capa = i + 1;
    double f = e.CaudalConsumo;
    if (capa < e.NodoRecirculacion) f += e.CaudalRecirculacion;
    if (capa >= e.NodoEntrada1) f -= e.CaudalEntrada1;
    if (capa >= e.NodoEntrada2) f -= e.CaudalEntrada2;
    sube[i] = std::max(f, 0.0) * cp;
    baja[i] = std::max(-f, 0.0) * cp;
  }
  for (int i = 0; i < 5; ++i) {
    const int capa = i + 1;
    k[i] = perdida[i] + (i == 0 || i == 4 ? 1 : 2) * conduccion;
    if (capa == e.NodoEntrada1) k[i] += e.CaudalEntrada1 * cp;
    if (capa == e.NodoEntrada2) k[i] += e.CaudalEntrada2 * cp;
    if (capa == e.NodoRecirculacion) k[i] += e.CaudalRecirculacion * cp;
    if (i == 4) k[i] += e.CaudalConsumo * cp;
    if (i < 4) k[i] += sube[i];
    if (i > 0) k[i] += baja[i - 1];
    if (i >= 2) k[i] += serpentin1.w * serpentin1.e + serpentin2.w * serpentin2.e;
    const double x = k[i] * MINUTO / capacidad;
    resto[i] = std::exp(-x);
    medio[i] = (1 - resto[i]) / x;
  }
}

SalidaDepositoACS DepositoACS::Avanzar(const EntradaDepositoACS& e) {
  PrepararCaudales(e);
  using Capas = std::array<double, 5>;
  const Capas inicio{e.TD[0], e.TD[1], e.TD[2], e.TD[3], e.TD[4]};

  Capas fijas; // sources that no layer changes
  for (int i = 0; i < 5; ++i) fijas[i] = perdida[i] * e.TemperaturaAmbiente;
  const auto anadir = [&](int capa, double w) {
    if (capa >= 1 && capa <= 5) fijas[capa - 1] += w;
  };
  anadir(e.NodoResistencia, e.PotenciaResistencia);
  anadir(e.NodoEntrada1, e.CaudalEntrada1 * cp * e.TemperaturaEntrada1);
  anadir(e.NodoEntrada2, e.CaudalEntrada2 * cp * e.TemperaturaEntrada2);
  anadir(e.NodoRecirculacion, e.CaudalRecirculacion * cp * e.TemperaturaRecirculacion);
  anadir(5, e.CaudalConsumo * cp * e.TemperaturaAguaFria);

  const auto fuentes = [&](const Capas& t) {
    Capas s = fijas;
    for (int i = 0; i < 4; ++i) {
      s[i] += (conduccion + sube[i]) * t[i + 1];
      s[i + 1] += (conduccion + baja[i]) * t[i];
    }
    const auto calentar = [&](const Serpentin& c, double entrada) {
      if (c.w <= 0) return;
      const double cuarta = c.f * entrada + c.e * t[2], quinta = c.f * cuarta + c.e * t[3];
      s[2] += c.w * c.e * entrada;
      s[3] += c.w * c.e * cuarta;
      s[4] += c.w * c.e * quinta;
    };
    calentar(serpentin1, e.TemperaturaEntrada1);
    calentar(serpentin2, e.TemperaturaEntrada2);
    return s;
  };

  // Each layer by the exact solution of its own balance: first with the neighbours as they were, then with
  // the mean of that and of what came out.
  Capas s = fuentes(inicio), t, media;
  for (int i = 0; i < 5; ++i) t[i] = s[i] / k[i] + (inicio[i] - s[i] / k[i]) * resto[i];
  const Capas s2 = fuentes(t);
  for (int i = 0; i < 5; ++i) {
    const double equilibrio = (s[i] + s2[i]) / 2 / k[i];
    t[i] = equilibrio + (inicio[i] - equilibrio) * resto[i];
    media[i] = equilibrio + (inicio[i] - equilibrio) * medio[i];
  }

  // Warm water rises until no layer is warmer than the one above. A bounded number of rounds: halving the
  // differences has no exact end.
  for (int i = 3, rondas = 0; i >= 0 && rondas < 200; ++rondas) {
    if (t[i + 1] > t[i] + 1e-6) {
      t[i] = t[i + 1] = (t[i] + t[i + 1]) / 2;
      i = 3;
    } else
      --i;
  }

  const auto salidaSerpentin = [](const Serpentin& c, double entrada, const Capas& x) {
    return c.f * c.f * c.f * entrada + c.e * (c.f * c.f * x[2] + c.f * x[3] + x[4]);
  };
  SalidaDepositoACS r;
  const auto julios = [](double w) { return float(w * MINUTO); };
  r.EnergiaEntrada1 = julios(e.CaudalEntrada1 * cp * (e.TemperaturaEntrada1 - media[4]));
  r.EnergiaEntrada2 = julios(e.CaudalEntrada2 * cp * (e.TemperaturaEntrada2 - media[4]));
  r.EnergiaConsumo = julios(e.CaudalConsumo * cp * (e.TemperaturaAguaFria - media[0]));
  r.EnergiaRecirculacion = julios(e.CaudalRecirculacion * cp * (e.TemperaturaRecirculacion - media[0]));
  r.EnergiaSerpentin1 = julios(
      serpentin1.w * (e.TemperaturaEntrada1 - salidaSerpentin(serpentin1, e.TemperaturaEntrada1, media)));
  r.EnergiaSerpentin2 = julios(
      serpentin2.w * (e.TemperaturaEntrada2 - salidaSerpentin(serpentin2, e.TemperaturaEntrada2, media)));
  double ambiente = 0, cambio = 0;
  for (int i = 0; i < 5; ++i) {
    ambiente += perdida[i] * (e.TemperaturaAmbiente - media[i]);
    cambio += capacidad * (t[i] - inicio[i]);
  }
  r.EnergiaAmbiente = julios(ambiente);
  r.EnergiaResistencia = julios(e.PotenciaResistencia);

  // What is stored agrees with what went in and out.
  const double suma = double(r.EnergiaEntrada1) + r.EnergiaEntrada2 + r.EnergiaConsumo +
                      r.EnergiaRecirculacion + r.EnergiaSerpentin1 + r.EnergiaSerpentin2 + r.EnergiaAmbiente +
                      r.EnergiaResistencia;
  const double desequilibrio = cambio != 0 ? (cambio - suma) / cambio : 0;
  if (desequilibrio > -0.5 && desequilibrio < 0.5)
    for (int i = 0; i < 5; ++i) t[i] -= (t[i] - inicio[i]) * desequilibrio;

  for (int i = 0; i < 5; ++i) r.TD[i] = float(t[i]);
  r.TSalidaSerpentin1 = float(salidaSerpentin(serpentin1, e.TemperaturaEntrada1, t));
  r.TSalidaSerpentin2 = float(salidaSerpentin(serpentin2, e.TemperaturaEntrada2, t));
  return r;
}

SalidaDepositoACS calculo::SimularDepositoACS(const EntradaDepositoACS& entrada) {
  return DepositoACS(entrada.Volumen, entrada.UA, entrada.RelacionLD, entrada.CalorEspecificoAgua)
      .Avanzar(entrada);
}

void calculo::CalcularIntercambiador(float CaudalLado1, float CalorEspecificoLado1, float TEntradaLado1,
                                     float& TSalidaLado1, float Eficacia, float CaudalLado2,
                                     float CalorEspecificoLado2, float TEntradaLado2, float& TSalidaLado2) {
  TSalidaLado1 = TEntradaLado1;
  TSalidaLado2 = TEntradaLado2;
  if (!(CaudalLado1 > 0) || !(CaudalLado2 > 0)) return;
  const double c1 = double(CaudalLado1) * CalorEspecificoLado1,
               c2 = double(CaudalLado2) * CalorEspecificoLado2;
  const double q = Eficacia * std::min(c1, c2) * (double(TEntradaLado1) - TEntradaLado2); // W
  TSalidaLado1 = float(TEntradaLado1 - q / c1);
  TSalidaLado2 = float(TEntradaLado2 + q / c2);
}
