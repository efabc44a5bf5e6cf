// Solar thermal collectors and the solar fraction that the building code requires.
#include "Ufunbas/captadores.h"
#include "Ufunbas/numerico.h"
#include <algorithm>

// Looks for the mean temperature at which two relations agree: the power given at that mean, and
// the mean of inlet and outlet that this power produces. Substitution starts from the inlet
// temperature, and bisection takes over if 50 passes don't settle it to 0.1 K.
float TFunBas::CalcularPotenciaCaptadores(float n, float area, float eta0, float a1, float a2,
                                          float caudalPorM2, float tEntrada, float g, float tExterior,
                                          float dtMinimo, float cp) {
  if (g == 0 || n == 0 || area == 0 || caudalPorM2 == 0) return 0;
  const double superficie = double(n) * area;
  const auto potencia = [&](double tMedia) {
    const double dt = tMedia - tExterior;
    return (double(eta0) * g - (a1 + a2 * dt) * dt) * superficie;
  };
  // Outlet rise for each watt: flow 50, 2 m2 and cp 4180 give 3600 / 418000 = 0.0086 K/W, so 1000
  // W warm the water by 8.6 K.
  const double porVatio = 3600 / (caudalPorM2 * superficie * cp); // K/W
  const auto salida = [&](double p) { return tEntrada + p * porVatio; };
  // Written as a negation so that a NaN also ends here. Collectors that gain nothing at inlet
  // temperature give 0.
  if (!(potencia(tEntrada) > 0)) return 0;

  double tMedia = tEntrada, p = 0, cambio = 1;
  for (int i = 0; i < 50 && !(cambio <= 0.1); ++i) {
    const double anterior = tMedia;
    p = potencia(tMedia);
    tMedia = (salida(p) + tEntrada) / 2;
    cambio = std::abs(anterior - tMedia);
  }
  if (!(cambio <= 0.1)) {
    // With very little flow the substitution swings ever wider; the balance lies between inlet and first
    // guess.
    const double limite = (salida(potencia(tEntrada)) + tEntrada) / 2;
    p = potencia(bisecar(tEntrada, limite, 1e-4, [&](double t) {
                   return (salida(potencia(t)) + tEntrada) / 2 > t;
                 }).medio());
  }
  // The outlet has to pass the inlet by more than dtMinimo, or the power counts as 0.
  return salida(p) > double(tEntrada) + dtMinimo ? finito(p) : 0;
}

float TFunBas::ContribucionSolarMinima(const std::string& zona, float litrosDia) {
  constexpr const char* zonas[] = {"I", "II", "III", "IV", "V"};
  constexpr double limites[] = {50, 5000, 10000};
  constexpr int porCiento[4][5] = {
      {0, 0, 0, 0, 0}, {30, 30, 40, 50, 60}, {30, 40, 50, 60, 70}, {30, 50, 60, 70, 70}};
  const auto i = std::find(std::begin(zonas), std::end(zonas), zona) - std::begin(zonas);
  // An unknown zone leaves i at 5, which must not reach the five columns of the table.
  return i < 5 ? porCiento[banda(limites, litrosDia)][i] * 0.01 : 0;
}
