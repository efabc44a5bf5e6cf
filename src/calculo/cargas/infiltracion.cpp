#include "calculo/cargas/infiltracion.h"
#include "Edificio/DatosGenerales.h"
#include "Edificio/textos.h"
#include <cmath>

float CalcularInfiltracionTeorica(const DatosGenerales& general, float n, float V, float Cw, float Cb) {
  constexpr double BARLOVENTO = 2.4, SOTAVENTO = -4.8; // Pa, wind of 4 m/s
  const bool teorico = general.Tipon50 == N50_TEORICO;
  const double renovaciones100 =
      teorico ? (general.EsUnifamiliar() ? 5.25 : 6.58f) : general.Valorn50 * 1.5698587127158556;
  const double caudal = double(n) * V, envolvente = renovaciones100 * V;
  const double ventanas = teorico ? Cw : 0, cajas = teorico ? Cb : 0;

  // Each leak lies half on each side. Positive flows enter.
  const auto flujo = [&](double presion) {
    const double d = std::abs(presion) * 0.01, signo = presion < 0 ? -1 : 1;
    return 0.5 * signo *
           ((envolvente + ventanas) * std::pow(d, 0.67) +
            (caudal * std::sqrt(5.0) + cajas * std::sqrt(10.0)) * std::sqrt(d));
  };
  // The indoor pressure falls until what enters covers the fans; above 20 Pa the vents alone do.
  float interior = 2.39f;
  double entra = 0, sale = 0;
  for (int paso = 0; paso < 3000; ++paso) {
    interior -= 0.01f;
    entra = flujo(BARLOVENTO - interior);
    sale = flujo(SOTAVENTO - interior);
    if (entra + sale - caudal >= 0) break;
  }
  return float(0.5 * (std::abs(entra) + std::abs(sale) + caudal));
}
