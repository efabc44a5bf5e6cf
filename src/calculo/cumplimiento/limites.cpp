/*
 * Works out the limits of demand and primary energy from the climate zone, the floor area and the
 * kind of building, and stores them in the calculation, where the HE0 check finds the two for
 * energy.
 */
#include "calculo/cumplimiento/limites.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/referencia.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/alcance.h"
#include "Ufunbas/cargas_internas.h"

namespace {
struct Limites {
  float demanda, demandaPorSuperficie;        // heating: a + b / floor area
  float nuevo[2], existente[2], terciario[2]; // non-renewable and total primary energy
};
// Winter zones alfa, A to E.
constexpr Limites ZONAS[6] = {
    {15, 0, {25, 46}, {50, 63.25f}, {70, 165}}, {15, 0, {25, 50}, {50, 75}, {55, 155}},
    {15, 0, {28, 56}, {55, 80}, {50, 150}},     {20, 1000, {32, 64}, {65, 90}, {35, 140}},
    {27, 2000, {38, 76}, {70, 105}, {20, 130}}, {40, 3000, {43, 86}, {80, 115}, {10, 120}}};
// Indices into ZONAS, so they depend on the order of its rows.
constexpr int ALFA = 0, C = 3;
} // namespace

void CalcularLimites(calculo& c) {
  const DatosGenerales& datos = c.m_ptredificio->ObtenerDatosGenerales();
  const Localizacion& lugar = c.m_ptredificio->ObtenerLocalizacion();
  const std::string& texto = lugar.zona_temperatura;
  // Cleared first, so that an unknown zone leaves zeros and not the limits of an earlier run.
  c.LimiteCalefaccion = c.LimiteRefrigeracion = c.LimiteEPNoR = c.LimiteEPTotal = 0;
  const int zona = GrupoZonaInvierno(texto);
  if (zona < 0) return;

  const Limites& z = ZONAS[zona];
  float superficie = c.m_ptredificio->ObtenerRecinto(0)->Suelo_habitable_m2;
  // In zone C, 100 m2 give 20 + 1000 / 100 = 30. Without floor area only the fixed part remains.
  c.LimiteCalefaccion =
      superficie > 0 ? float(z.demanda + double(z.demandaPorSuperficie) / superficie) : z.demanda;
  c.LimiteRefrigeracion = texto.find('4') != std::string::npos ? 20 : 15;

  bool isla = texto.back() == 'c';
  bool ciudad = lugar.Provincia == "Ceuta" || lugar.Provincia == "Melilla";
  const float* limites;
  double cargaInterna = 0, factorNoR = 1, factorTotal = 1;
  if (!datos.EsTerciario()) {
    limites = ComoNuevo(datos) ? z.nuevo : z.existente;
    // Ceuta and Melilla get the increase up to zone C, islands in every zone but alfa.
    if (zona != ALFA && (isla || (ciudad && zona <= C))) factorNoR = 1.25, factorTotal = 1.15;
  } else {
    limites = z.terciario;
    cargaInterna = TFunBas::CalcularCargaInternaMedia(datos);
    if (isla || ciudad) factorNoR = factorTotal = 1.4;
  }
  // Tertiary, zone C, internal load 5: 35 + 40 = 75 and 140 + 45 = 185; with the factor 1.4, 105
  // and 259.
  c.LimiteEPNoR = float((limites[0] + 8 * cargaInterna) * factorNoR);
  c.LimiteEPTotal = float((limites[1] + 9 * cargaInterna) * factorTotal);
}
