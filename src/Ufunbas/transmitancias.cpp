// Elements beside unheated spaces, and whole windows.
#include "Ufunbas/transmitancias.h"
#include "Edificio/Huecos.h"
#include "Ufunbas/numerico.h"
#include <algorithm>

namespace {

// Temperature-reduction factor b by area ratio. Columns in pairs, little and strongly ventilated: the
// partition better insulated than the outer envelope, equally, less.
constexpr double relaciones[] = {0.25, 0.5, 0.75, 1, 1.25, 2, 2.5, 3};
constexpr float reducciones[9][6] = {
    {0.99f, 1.00f, 0.94f, 0.97f, 0.91f, 0.96f}, {0.97f, 0.99f, 0.85f, 0.92f, 0.77f, 0.90f},
    {0.96f, 0.98f, 0.77f, 0.87f, 0.67f, 0.84f}, {0.94f, 0.97f, 0.70f, 0.83f, 0.59f, 0.79f},
    {0.92f, 0.96f, 0.65f, 0.79f, 0.53f, 0.74f}, {0.89f, 0.95f, 0.56f, 0.73f, 0.44f, 0.67f},
    {0.86f, 0.93f, 0.48f, 0.66f, 0.36f, 0.59f}, {0.83f, 0.91f, 0.43f, 0.61f, 0.32f, 0.54f},
    {0.81f, 0.90f, 0.39f, 0.57f, 0.28f, 0.50f}, // above the last ratio
};

constexpr double renovaciones[] = {0, 0.5, 1, 5, 10}; // 1/h, by air-tightness level

// Edge effect of the glazing, W/(m K): rows by glazing family, columns by frame kind.
constexpr float bordes[6][8] = {
    {0, 0, 0, 0, 0, 0, 0, 0},
    {0.01f, 0.06f, 0.06f, 0.05f, 0.05f, 0.05f, 0.05f, 0.05f},
    {0.04f, 0.08f, 0.08f, 0.06f, 0.06f, 0.06f, 0.06f, 0.06f},
    {0.04f, 0.08f, 0.08f, 0.06f, 0.06f, 0.06f, 0.06f, 0.06f},
    {0.04f, 0.08f, 0.08f, 0.06f, 0.06f, 0.06f, 0.06f, 0.06f},
    {0.06f, 0.06f, 0.06f, 0.06f, 0.06f, 0.06f, 0.06f, 0.06f},
};

} // namespace

float TFunBas::InterpolarFactorReduccion(float relacionAreas, const std::string& aislamiento,
                                         const std::string& ventilacion) {
  const int columna = (aislamiento == "+ Aislado"   ? 0
                       : aislamiento == "- Aislado" ? 4
                                                    : 2) +
                      (ventilacion != "Poco Vent");
  if (relacionAreas > 3) return reducciones[8][columna];
  return interpolar(tramo(relaciones, relacionAreas),
                    [&](std::size_t f) { return double(reducciones[f][columna]); });
}

float TFunBas::FactorVentilacionLocal(float hiu, float hue, int nivel) {
  if (!(hiu + hue > 0)) return 0;
  const double exterior = (1 + 0.15 * renovaciones[std::clamp(nivel, 0, 4)]) * hue;
  return std::clamp(finito(exterior / (hiu + exterior), 1), 0.28, 1.0);
}

// EN ISO 10077-1, with the shutter box added to the opening.
float TFunBas::CalcularUHueco(const DatosHuecos& h, float uVidrio, float uMarco) {
  if (uMarco == 0) uMarco = h.U_marco_W_m2K;
  if (uVidrio == 0) uVidrio = h.U_cristal_W_m2K;
  const double marco = h.Fraccion_marco_tanto_por_cien * 0.01, area = double(h.Alto_m) * h.Ancho_m;
  if (area == 0) return marco * uMarco + (1 - marco) * uVidrio;
  // The glass keeps the proportions of the opening.
  const double perimetro = 2 * std::sqrt(std::max(1 - marco, 0.0)) * (double(h.Alto_m) + h.Ancho_m);
  const double borde = bordes[std::clamp(h.Indice_tipo_cristal, 0, 5)][std::clamp(h.Indice_marco, 0, 7)];
  const bool hayCaja = h.Existe_Caja_persiana == 0;
  const double caja = hayCaja ? double(h.Ancho_m) * h.Altura_Caja_de_persiana_m : 0;
  return finito((area * (marco * uMarco + (1 - marco) * uVidrio) + borde * perimetro +
                 caja * h.U_Caja_de_persiana_W_m2K) /
                (area + caja));
}
