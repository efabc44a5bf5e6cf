// Ground heat-transfer coefficients of EN ISO 13370, W/K: steady state and yearly swing, inside and outside.
#include "Edificio/textos.h"
#include "Ufunbas/numerico.h"
#include "Ufunbas/terreno.h"
#include <algorithm>

namespace {

constexpr double pi = 3.1416;   // the value that reference results were made with
constexpr double lambda = 2;    // W/(m K)
constexpr double calor = 2.0e6; // J/(m3 K)
// About 3.17 m: the depth over which the yearly swing falls to 1/e.
const double delta = std::sqrt(3.15e7 * lambda / (pi * calor));

// Per unit of area, for an equivalent thickness `d` that must be above 0. With d equal to delta
// the root is that of 2/5, 0.63, and so is lambda / d, which gives about 0.40.
double internoPeriodico(double d) { return lambda / d * std::sqrt(2 / (std::pow(1 + delta / d, 2) + 1)); }

struct Solera {
  // The order matters, because members are initialised as declared: `b` needs `perimetro` already
  // corrected.
  double area, perimetro, b, dt;

  // A perimeter of 0 is replaced by that of a square; `b` reads the member and not the parameter,
  // which may still be 0. With u 0.5 and area 100 the perimeter becomes 40, b 5 and dt 0.3 + 2 *
  // 2.04 = 4.38. `u` must not be 0.
  Solera(double u, double area, double perimetro)
      : area(area), perimetro(perimetro == 0 ? 4 * std::sqrt(area) : perimetro),
        b(2 * area / this->perimetro), dt(0.3 + lambda * (0.17 + std::max(1 / u - 0.17, 0.0) + 0.04)) {}
};

// The insulated strip along the perimeter: its width, and the depth of ground that it stands for.
struct Banda {
  double ancho, dAdicional;
  // Insulation only counts for what it resists beyond the 0.1 m of ground it displaces, 0.05: r
  // 1.05 adds 2 m, and r under 0.05 adds nothing rather than a negative depth.
  Banda(double d, double r) : ancho(d > 0 ? d : 0.1), dAdicional(std::max(r - 0.1 / lambda, 0.0) * lambda) {}
};

// The two formulas meet where they change over: with b and d both 4, each gives about 0.343.
double estacionarioPorArea(double b, double d) {
  return d >= b ? lambda / (0.457 * b + d) : 2 * lambda / (pi * b + d) * std::log(pi * b / d + 1);
}

// The clamp keeps the thickness at 0.42 or more, so a very high U cannot upset the divisions and
// logarithms.
double espesorMuro(double u) { return lambda * (0.17 + std::max(1 / u - 0.1, 0.0) + 0.04); }

// Floor over a crawl space, whatever the floor.
constexpr double dgVacio = lambda * (0.17 + 1.0 + 0.04) + 1.0, uxVacio = 0.5;

} // namespace

float TFunBas::CalcularCoefEstacionarioSolera(float u, float area, float perimetro, float z, float d, float r,
                                              const std::string& tipo) {
  if (u == 0 || area == 0) return 0;
  const Solera s(u, area, perimetro);
  // A deep slab adds half its depth to the thickness and leaves here, so its edge insulation is
  // not deducted.
  if (z > 0.5) return finito(area * estacionarioPorArea(s.b, s.dt + 0.5 * z));
  double h = area * estacionarioPorArea(s.b, s.dt);
  if (tipo == AISL_PERIFERICO) {
    const Banda borde(d, r);
    // What the strip saves along the perimeter. With no additional depth both logarithms are equal
    // and nothing is deducted.
    h -= s.perimetro * lambda / pi *
         (std::log(2 * borde.ancho / s.dt + 1) - std::log(2 * borde.ancho / (s.dt + borde.dAdicional) + 1));
  }
  return finito(h);
}

float TFunBas::CalcularCoefPeriodicoInteriorSolera(float u, float area, float perimetro, float z, float,
                                                   float, const std::string& tipo) {
  if (u == 0 || area == 0) return 0;
  // The type is only checked for shallow slabs; a deep one is calculated whatever its type.
  if (!(z > 0.5) && tipo != AISL_CONTINUO && tipo != AISL_SIN && tipo != AISL_PERIFERICO) return 0;
  return finito(area * internoPeriodico(Solera(u, area, perimetro).dt));
}

float TFunBas::CalcularCoefPeriodicoExteriorSolera(float u, float area, float perimetro, float z, float d,
                                                   float r, const std::string& tipo) {
  if (u == 0 || area == 0) return 0;
  const Solera s(u, area, perimetro);
  const double sinBorde = std::log(delta / s.dt + 1);
  double factor = 0;
  if (z > 0.5) {
    // The outside swing fades with depth: at z equal to delta about 37% is left.
    factor = sinBorde * std::exp(-z / delta);
  } else if (tipo == AISL_CONTINUO || tipo == AISL_SIN) {
    factor = sinBorde;
  } else if (tipo == AISL_PERIFERICO) {
    const Banda borde(d, r);
    const double e = std::exp(-2 * borde.ancho / delta);
    // Weights the insulated strip against the floor beyond it. A strip 1 m wide gives e = exp(-2 /
    // 3.17), about 0.53, so the insulated term weighs 0.47.
    factor = (1 - e) * std::log(delta / (s.dt + borde.dAdicional) + 1) + e * sinBorde;
  }
  return finito(0.37 * s.perimetro * lambda * factor);
}

float TFunBas::CalcularCoefEstacionarioMuroEnterrado(float u, float area, float z, float fraccion) {
  if (u == 0 || area == 0) return 0;
  // A depth of 0 is taken as 1 m, since the formula divides by it.
  const double dw = espesorMuro(u), prof = z == 0 ? 1 : z;
  return finito(2 * lambda / (pi * prof) * (1 + 0.5 * dw / (dw + prof)) * std::log(prof / dw + 1) * area *
                (1 - fraccion));
}

float TFunBas::CalcularCoefPeriodicoExteriorMuroEnterrado(float u, float area, float z, float fraccion) {
  if (u == 0 || area == 0) return 0;
  const double prof = z == 0 ? 1 : z;
  return finito((1 - fraccion) * area / prof * 0.37 * lambda * 2 * std::log(delta / espesorMuro(u) + 1) *
                (1 - std::exp(-prof / delta)));
}

float TFunBas::CalcularCoefPeriodicoInteriorMuroEnterrado(float u, float area, float fraccion) {
  if (u == 0 || area == 0) return 0;
  return finito((1 - fraccion) * area * internoPeriodico(espesorMuro(u)));
}

// Ground and ventilation losses of the space act in parallel, and in series with the floor. Area
// 100 gives b 5 and ug 0.36; with u 0.5 that is 100 / (2 + 1 / 0.86), about 31.6 W/K.
float TFunBas::CalcularCoefEstacionarioForjadoSanitario(float u, float area) {
  if (u == 0 || area == 0) return 0;
  const double b = std::sqrt(area) / 2;
  const double ug = 2 * lambda / (pi * b + dgVacio) * std::log(pi * b / dgVacio + 1);
  return finito(area / (1 / u + 1 / (ug + uxVacio)));
}

float TFunBas::CalcularCoefPeriodicoExteriorForjadoSanitario(float u, float area) {
  if (u == 0 || area == 0) return 0;
  const double perimetro = 4 * std::sqrt(area);
  return finito(u * (0.37 * perimetro * lambda * std::log(delta / dgVacio + 1) + uxVacio * area) /
                (lambda / delta + uxVacio + u));
}

// For the swing, lambda / delta takes the place of the steady ground value `ug`.
float TFunBas::CalcularCoefPeriodicoInteriorForjadoSanitario(float u, float area) {
  if (u == 0 || area == 0) return 0;
  return finito(area / (1 / u + 1 / (lambda / delta + uxVacio)));
}
