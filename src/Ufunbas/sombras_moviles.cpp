// Blinds, awnings and curtains: solar factor while deployed, and how long they are deployed.
#include "Edificio/textos.h"
#include "Ufunbas/numerico.h"
#include "Ufunbas/sombras.h"

namespace {

// Columns: single glass, double, low-emissivity, and below 1.6 W/m2K.
constexpr float desplegados[13][4] = {
    {0.06f, 0.05f, 0.03f, 0.03f}, {0.11f, 0.08f, 0.05f, 0.05f}, {0.15f, 0.11f, 0.08f, 0.06f},
    {0.22f, 0.20f, 0.17f, 0.13f}, {0.27f, 0.23f, 0.20f, 0.15f}, {0.31f, 0.26f, 0.22f, 0.16f},
    {0.34f, 0.34f, 0.34f, 0.30f}, {0.43f, 0.43f, 0.42f, 0.34f}, {0.54f, 0.53f, 0.51f, 0.38f},
    {0.53f, 0.51f, 0.49f, 0.37f}, {0.59f, 0.56f, 0.53f, 0.38f}, {0.65f, 0.61f, 0.58f, 0.40f},
    {0.06f, 0.05f, 0.03f, 0.03f},
};

// A family from 0 to 4 settles the column by itself, and none of them leads to the last one. Any
// other value, such as -1, leaves the choice to `u`: 2.7 is below 3 but not below 1.6, so column
// 2.
int columnaVidrio(int familia, float u) {
  constexpr int porFamilia[] = {0, 1, 2, 2, 2};
  if (familia >= 0 && familia < 5) return porFamilia[familia];
  return u > 5 ? 0 : u >= 3 ? 1 : u >= 1.6 ? 2 : 3;
}

// `fraccion` applies only while the irradiance is above `radiacion`, and with `soloDeDia` only in
// daytime hours.
struct ControlVerano {
  float fraccion, radiacion;
  bool soloDeDia;
  float estimada; // without irradiance data
};

// The last control, "Defecto (30% activa)", never acts on the hourly gains.
constexpr ControlVerano controlesVerano[] = {
    {0.5f, 300, true, 0.1f}, {0.5f, 500, true, 0.2f}, {0.7f, 300, true, 0.3f}, {0.7f, 500, true, 0.2f},
    {0.9f, 300, true, 0.3f}, {0.9f, 500, true, 0.4f}, {0.5f, 0, false, 0.3f},  {0.7f, 0, false, 0.4f},
    {0.9f, 0, false, 0.5f},  {0, 0, true, 0.3f},
};

constexpr float controlesInvierno[] = {0.5f, 0.7f, 0.9f, 1};

float fraccionInvierno(int control) { return control >= 0 && control < 4 ? controlesInvierno[control] : 0; }

// Both limits are excluded: hours 9 to 19 are day, 8 and 20 are already night.
bool esDeDia(int hora) { return hora > 8 && hora < 20; }

} // namespace

// Types 1 to 13 are rows 0 to 12, so type 4 with family 1 reads desplegados[3][1], 0.20. No shade
// (0) gives 1, but a type out of range gives 0.
float TFunBas::CalcularFactorSombraMovil(int tipo, int familiaVidrio, float uVidrio) {
  if (tipo == 0) return 1;
  return tipo > 0 && tipo <= 13 ? desplegados[tipo - 1][columnaVidrio(familiaVidrio, uVidrio)] : 0;
}

float TFunBas::CalcularFraccionActivaSombraMovil(int horaAnyo, const std::string& estacion, int controlVerano,
                                                 int controlInvierno, float radiacion) {
  // Any season text but the summer one counts as winter, when the least irradiance retracts the
  // shade.
  if (estacion != ESTACION_VERANO) return radiacion > 0 ? 0 : fraccionInvierno(controlInvierno);
  if (controlVerano < 0 || controlVerano > 9) return 0;
  const ControlVerano& c = controlesVerano[controlVerano];
  // The limit itself does not deploy: control 2 at hour 36, which is noon, gives 0.7 with 350 and
  // 0 with 300.
  return radiacion > c.radiacion && (esDeDia(horaAnyo % 24) || !c.soloDeDia) ? c.fraccion : 0;
}

// The hour must already be within the day, since it is not reduced by 24 as in the hourly
// calculation.
float TFunBas::EstimarFraccionActivaSombraMovil(int horaDia, const std::string& estacion, int controlVerano,
                                                int controlInvierno) {
  if (estacion != ESTACION_VERANO) return esDeDia(horaDia) ? fraccionInvierno(controlInvierno) : 1;
  if (!esDeDia(horaDia) || controlVerano < 0 || controlVerano > 9) return 0;
  return controlesVerano[controlVerano].estimada;
}

float TFunBas::CalcularFraccionActivaSombraDefecto(int horaAnyo, const std::string& estacion) {
  const bool dia = esDeDia(horaAnyo % 24);
  return estacion == ESTACION_VERANO ? (dia ? 0.3f : 0) : (dia ? 0 : 1);
}
