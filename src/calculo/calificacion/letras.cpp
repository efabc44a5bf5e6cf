// The letter of each indicator; stale results.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/Ufunbas.h"
#include <algorithm>

namespace {
// In the order of the columns of LimitesClase.
constexpr const char* INDICADORES[12] = {
    "EmisionesTotales",     "DemandaCalefaccion",     "DemandaRefrigeracion",
    "EmisionesCalefaccion", "EmisionesRefrigeracion", "EmisionesACS",
    "EPriNoRCalefaccion",   "EPriNoRRefrigeracion",   "EPriNoRACS",
    "EPriNoRTotales",       "EmisionesIlu",           "EPriNoRIlu"};
} // namespace

void TFunBas::InvalidarResultados(Edificio* e) {
  calculo* c = e->ObtenerCalculo();
  if (!c) return;
  c->TieneResultados = false;
  c->EmisionesTotales = 0;
  c->DemandaACSAnual = 0;
  c->DemandaRefrigeracion[0] = 0;
  c->DemandaCalefaccion[0] = 0;
}

std::string TFunBas::LetraCalificacion(const Edificio& edificio, const std::string& clave, float valor) {
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  const std::string& zona = edificio.ObtenerLocalizacion().zona_temperatura;
  int columna = int(std::find(std::begin(INDICADORES), std::end(INDICADORES), clave) - INDICADORES);
  if (columna == 12) columna = 0;

  // Dwellings in zones without summer are not rated for cooling.
  bool refrigeracion = columna == 2 || columna == 4 || columna == 7;
  if (refrigeracion && datos.Tipologia_edificio < 3 && (zona == "C1" || zona == "D1" || zona == "E1"))
    return "( - )";

  const auto& limites = edificio.ObtenerCalculo()->LimitesClase;
  if (!(limites[3][columna] > 0)) return "( - )"; // it has no scale
  // New buildings end at E, and so do indicators without a limit for F.
  int ultima = datos.Modo_trabajo == TRABAJO_NUEVO || limites[5][columna] == 0 ? 4 : 6;
  int letra = 0;
  while (letra < ultima && !(valor < limites[letra][columna])) ++letra;
  return std::string(1, char('A' + letra));
}
