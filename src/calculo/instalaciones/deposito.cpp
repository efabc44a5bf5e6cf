#include "calculo/instalaciones/deposito.h"
#include <algorithm>
#include <cmath>

namespace {
constexpr double MINUTO = 60; // s
constexpr double PASO = 0.5;  // times that a layer is renewed in one step at most
constexpr int PASOS = 100;

// 1 in one layer. Layer 0 is none.
Capas Solo(int capa) {
  static constexpr Capas UNO[6]{
      {}, {1, 0, 0, 0, 0}, {0, 1, 0, 0, 0}, {0, 0, 1, 0, 0}, {0, 0, 0, 1, 0}, {0, 0, 0, 0, 1}};
  return UNO[capa >= 1 && capa <= 5 ? capa : 0];
}

// (x - 1 + exp(-x)) / x2
double resto2(double x) {
  if (x > 0.5) return (x - 1 + std::exp(-x)) / (x * x);
  const double x2 = x * x;
  return (1 / 2. - x / 6) + (1 / 24. - x / 120) * x2 +
         ((1 / 720. - x / 5040) + (1 / 40320. - x / 362880) * x2) * (x2 * x2);
}
// The same for all layers. Nearly always x is small, and the flows change every minute of a draw.
Capas resto2(const Capas& x) {
  const Capas x2 = x * x, uno{1, 1, 1, 1, 1};
  if (std::max({x.a[0], x.a[1], x.b[0], x.b[1], x.c[0]}) < 0.1)
    return uno * (1 / 2.) - x * (1 / 6.) + (uno * (1 / 24.) - x * (1 / 120.)) * x2;
  return {resto2(x.a[0]), resto2(x.a[1]), resto2(x.b[0]), resto2(x.b[1]), resto2(x.c[0])};
}

// Warm water rises until no layer is warmer than the one above.
Capas Mezclar(const Capas& x) {
  if (x.a[0] >= x.a[1] && x.a[1] >= x.b[0] && x.b[0] >= x.b[1] && x.b[1] >= x.c[0]) return x;
  constexpr double PARTE[6] = {0, 1, 1 / 2., 1 / 3., 1 / 4., 1 / 5.};
  double t[5] = {x.a[0], x.a[1], x.b[0], x.b[1], x.c[0]}, suma[5];
  int capas[5], n = 0; // layers that have mixed, from the top
  for (const double x : t) {
    suma[n] = x, capas[n] = 1;
    for (; n > 0 && suma[n] * capas[n - 1] > suma[n - 1] * capas[n]; --n)
      suma[n - 1] += suma[n], capas[n - 1] += capas[n];
    ++n;
  }
  for (int i = 0, capa = 0; i < n; ++i)
    for (int j = 0; j < capas[i]; ++j) t[capa++] = suma[i] * PARTE[capas[i]];
  return {t[0], t[1], t[2], t[3], t[4]};
}
} // namespace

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

void DepositoACS::Serpentin::Preparar(float area_, float caudal_, float calor_) {
  if (area_ == area && caudal_ == caudal && calor_ == calor) return;
  area = area_, caudal = caudal_, calor = calor_;
  w = double(caudal) * calor;
  f = caudal > 0 && area > 0 ? std::exp(-200.0 * area / (3 * w)) : 0;
  e = 1 - f;
}

double DepositoACS::Serpentin::Salida(double entrada, const Capas& t) const {
  return f * f * f * entrada + e * (f * f * t.b[0] + f * t.b[1] + t.c[0]);
}

void DepositoACS::PrepararCircuitos(const CaudalesDeposito& e) {
  caudales = e;
  serpentin1.Preparar(e.AreaSerpentin1, e.CaudalSerpentin1, e.CalorEspecificoSerpentin1);
  serpentin2.Preparar(e.AreaSerpentin2, e.CaudalSerpentin2, e.CalorEspecificoSerpentin2);
  entrada1 = Solo(e.NodoEntrada1) * (e.CaudalEntrada1 * cp);
  entrada2 = Solo(e.NodoEntrada2) * (e.CaudalEntrada2 * cp);
  recirculacion = Solo(e.NodoRecirculacion) * (e.CaudalRecirculacion * cp);
  // What is fed in leaves at the bottom, what is recirculated at the top.
  const auto asciende = [&](int capa) {
    return (capa < e.NodoRecirculacion ? e.CaudalRecirculacion * cp : 0) -
           (capa >= e.NodoEntrada1 ? e.CaudalEntrada1 * cp : 0) -
           (capa >= e.NodoEntrada2 ? e.CaudalEntrada2 * cp : 0);
  };
  ascenso = {asciende(1), asciende(2), asciende(3), asciende(4), 0};
  const double w = serpentin1.w * serpentin1.e + serpentin2.w * serpentin2.e;
  salidas = perdida + Capas(0, 0, w, w, w) + entrada1 + entrada2 + recirculacion;
}

void DepositoACS::PrepararConsumo(float caudal) {
  consumo = caudal;
  const double q = caudal * cp, g = conduccion;
  const Capas f = ascenso + Capas(q, q, q, q, 0), entre{g, g, g, g, 0}; // the draw rises from the bottom
  sube = entre + f.Positivo();
  baja = (entre + (f * -1).Positivo()).DeArriba();

  // A strong circuit on a small store goes through it several times a minute.
  const Capas renovada = (salidas + sube + baja + Capas(0, 0, 0, 0, q)) * (MINUTO / capacidad);
  const double veces =
      std::max({renovada.a[0], renovada.a[1], renovada.b[0], renovada.b[1], renovada.c[0]}) / PASO;
  pasos = veces > 1 ? int(std::min(std::ceil(veces), double(PASOS))) : 1;

  // Where a layer ends and what it is on average in a step: its share of the start, and of its sources.
  const double c = MINUTO / pasos / capacidad;
  const Capas uno{1, 1, 1, 1, 1}, x = renovada * (1.0 / pasos), dos = resto2(x);
  medio = uno - x * dos;
  resto = uno - x * medio;
  final = medio * c;
  promedio = dos * c;
}

SalidaDepositoACS DepositoACS::Avanzar(const EntradaDepositoACS& e) {
  if (const CaudalesDeposito& circuitos = e; circuitos != caudales) {
    PrepararCircuitos(circuitos);
    PrepararConsumo(e.CaudalConsumo);
  } else if (e.CaudalConsumo != consumo)
    PrepararConsumo(e.CaudalConsumo);
  const Capas inicio{e.TD[0], e.TD[1], e.TD[2], e.TD[3], e.TD[4]};
  const bool hay1 = serpentin1.w > 0, hay2 = serpentin2.w > 0, cerrado = e.CalorEntrada1 != 0;

  // Sources that no layer changes, W.
  const Capas fijas = (perdida * e.TemperaturaAmbiente + Solo(e.NodoResistencia) * e.PotenciaResistencia) +
                      ((cerrado ? Solo(e.NodoEntrada1) * e.CalorEntrada1 : entrada1 * e.TemperaturaEntrada1) +
                       entrada2 * e.TemperaturaEntrada2) +
                      (recirculacion * e.TemperaturaRecirculacion +
                       Capas(0, 0, 0, 0, e.CaudalConsumo * cp * e.TemperaturaAguaFria));
  // With what each layer receives from its neighbours, and from the fluid of a coil on its way down.
  const auto calentar = [](const Serpentin& c, double entrada, const Capas& t) {
    const double cuarta = c.f * entrada + c.e * t.b[0], quinta = c.f * cuarta + c.e * t.b[1];
    return Capas(0, 0, entrada, cuarta, quinta) * (c.w * c.e);
  };
  const auto fuentes = [&](const Capas& t) {
    Capas s = fijas + sube * t.DeAbajo() + baja * t.DeArriba();
    if (cerrado) s = s + entrada1 * t.c[0];
    if (hay1) s = s + calentar(serpentin1, e.TemperaturaEntrada1, t);
    if (hay2) s = s + calentar(serpentin2, e.TemperaturaEntrada2, t);
    return s;
  };

  // Each layer by the exact solution of its own balance: first with the neighbours as they were, then with
  // the mean of that and of what came out.
  Capas t = inicio, media;
  for (int paso = 0; paso < pasos; ++paso) {
    const Capas s = fuentes(t), queda = t * resto;
    const Capas fuente = (s + fuentes(s * final + queda)) * 0.5;
    media = media + (fuente * promedio + t * medio) * (1.0 / pasos);
    t = Mezclar(fuente * final + queda);
  }

  const double arriba = media.a[0], fondo = media.c[0];
  const double w1 = cerrado ? e.CalorEntrada1 : e.CaudalEntrada1 * cp * (e.TemperaturaEntrada1 - fondo),
               w2 = e.CaudalEntrada2 * cp * (e.TemperaturaEntrada2 - fondo),
               extraido = e.CaudalConsumo * cp * (e.TemperaturaAguaFria - arriba),
               recirculado = e.CaudalRecirculacion * cp * (e.TemperaturaRecirculacion - arriba);
  const auto cedido = [&](const Serpentin& c, double entrada) {
    return c.w > 0 ? c.w * (entrada - c.Salida(entrada, media)) : 0;
  };
  const double s1 = cedido(serpentin1, e.TemperaturaEntrada1), s2 = cedido(serpentin2, e.TemperaturaEntrada2);
  const double a = e.TemperaturaAmbiente, ambiente = (perdida * (Capas(a, a, a, a, a) - media)).Suma();

  // What is stored agrees with what went in and out.
  const Capas d = t - inicio;
  const double cambio = d.Suma() * capacidad;
  const double suma =
      ((w1 + w2) + (extraido + recirculado) + (s1 + s2) + (ambiente + e.PotenciaResistencia)) * MINUTO;
  const double parte = cambio != 0 ? suma / cambio : 0, falta = (suma - cambio) / (5 * capacidad);
  t = parte > 0.5 && parte < 1.5 ? inicio + d * parte : t + Capas(falta, falta, falta, falta, falta);

  SalidaDepositoACS r;
  const auto julios = [](double w) { return float(w * MINUTO); };
  r.EnergiaEntrada1 = julios(w1);
  r.EnergiaEntrada2 = julios(w2);
  r.EnergiaConsumo = julios(extraido);
  r.EnergiaRecirculacion = julios(recirculado);
  r.EnergiaSerpentin1 = julios(s1);
  r.EnergiaSerpentin2 = julios(s2);
  r.EnergiaAmbiente = julios(ambiente);
  r.EnergiaResistencia = julios(e.PotenciaResistencia);
  r.TD = {float(t.a[0]), float(t.a[1]), float(t.b[0]), float(t.b[1]), float(t.c[0])};
  r.TSalidaSerpentin1 = float(serpentin1.Salida(e.TemperaturaEntrada1, t));
  r.TSalidaSerpentin2 = float(serpentin2.Salida(e.TemperaturaEntrada2, t));
  return r;
}

SalidasIntercambiador CalcularIntercambiador(const LadoIntercambiador& a, const LadoIntercambiador& b,
                                             float eficacia) {
  if (!(a.caudal > 0) || !(b.caudal > 0)) return {a.entrada, b.entrada};
  const double c1 = double(a.caudal) * a.calorEspecifico, c2 = double(b.caudal) * b.calorEspecifico;
  const double q = std::clamp(eficacia, 0.0f, 1.0f) * std::min(c1, c2) * (double(a.entrada) - b.entrada); // W
  return {float(a.entrada - q / c1), float(b.entrada + q / c2)};
}
