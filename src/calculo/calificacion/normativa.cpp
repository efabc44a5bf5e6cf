// What the regulation asks of a building and how it rates it; stale results.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/Ufunbas.h"
#include <algorithm>

namespace {
// The position of a name here selects the flag in Intervencion::aplica, so both orders must change
// together.
constexpr const char* EXIGENCIAS[4] = {"HE0", "HE1Kq", "HE1Klim", "HE4"};

struct Intervencion {
  const char* tipo;
  bool aplica[4]; // as EXIGENCIAS
};

constexpr Intervencion INTERVENCIONES[] = {
    {HE_AMPLIACION, {true, true, true, false}},    {HE_CAMBIO, {true, true, true, true}},
    {HE_MAS_CLIMA_ACS, {true, true, false, true}}, {HE_MENOS_CLIMA_ACS, {false, false, false, true}},
    {HE_MAS_CLIMA, {true, true, false, false}},    {HE_MENOS_CLIMA, {false, false, false, false}},
    {HE_MAS_ACS, {true, true, false, true}},       {HE_MENOS_ACS, {false, false, false, true}},
    {HE_MAS, {false, true, false, false}},         {HE_MENOS, {false, false, false, false}},
};

// In the order of the columns of LimitesClase.
constexpr const char* INDICADORES[12] = {
    "EmisionesTotales",     "DemandaCalefaccion",     "DemandaRefrigeracion",
    "EmisionesCalefaccion", "EmisionesRefrigeracion", "EmisionesACS",
    "EPriNoRCalefaccion",   "EPriNoRRefrigeracion",   "EPriNoRACS",
    "EPriNoRTotales",       "EmisionesIlu",           "EPriNoRIlu"};
} // namespace

// Clears the flag and a few leading figures only. Other results and the letters keep their old
// content, so whoever reads them has to look at TieneResultados first.
void TFunBas::InvalidarResultados(Edificio* e) {
  calculo* c = e->ObtenerCalculo();
  if (!c) return;
  c->TieneResultados = false;
  c->EmisionesTotales = 0;
  c->DemandaACSAnual = 0;
  c->DemandaRefrigeracion[0] = 0;
  c->DemandaCalefaccion[0] = 0;
}

// New buildings get "SI" before clave is even looked at. For existing ones the table decides:
// HE_MENOS_ACS gives "SI" for "HE4" and "NO" for "HE0". Another work mode, an unknown requirement
// or an unknown intervention gives an empty text.
std::string TFunBas::AplicaExigencia(const DatosGenerales& datos, const std::string& clave) {
  if (datos.Modo_trabajo == TRABAJO_NUEVO) return "SI";
  if (datos.Modo_trabajo != TRABAJO_EXISTENTE) return "";
  auto exigencia = std::find(std::begin(EXIGENCIAS), std::end(EXIGENCIAS), clave);
  if (exigencia == std::end(EXIGENCIAS)) return "";
  for (auto& i : INTERVENCIONES)
    if (datos.TipoCalculoHE == i.tipo) return i.aplica[exigencia - EXIGENCIAS] ? "SI" : "NO";
  return "";
}

std::string TFunBas::LetraCalificacion(const Edificio& edificio, const std::string& clave, float valor) {
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  const std::string& zona = edificio.ObtenerLocalizacion().zona_temperatura;
  int columna = int(std::find(std::begin(INDICADORES), std::end(INDICADORES), clave) - INDICADORES);
  // A name that is not in INDICADORES ends up one past the last column and is rated on the scale
  // of total emissions.
  if (columna == 12) columna = 0;

  // Dwellings in zones without summer are not rated for cooling.
  bool refrigeracion = columna == 2 || columna == 4 || columna == 7;
  if (refrigeracion && datos.Tipologia_edificio < 3 && (zona == "C1" || zona == "D1" || zona == "E1"))
    return "( - )";

  const auto& limites = edificio.ObtenerCalculo()->LimitesClase;
  // The fourth bound stands for the whole scale. Written as a negation, the test also turns away a
  // bound that is not a number.
  if (!(limites[3][columna] > 0)) return "( - )"; // it has no scale
  // New buildings end at E, and so do indicators without a limit for F.
  int ultima = datos.Modo_trabajo == TRABAJO_NUEVO || limites[5][columna] == 0 ? 4 : 6;
  // With bounds 10, 20, 30 and 40 a value of 20 passes the first two and stops at 30, which is C.
  // The last letter is reached without a comparison, so there is no upper end to E or G.
  int letra = 0;
  while (letra < ultima && !(valor < limites[letra][columna])) ++letra;
  return std::string(1, char('A' + letra));
}
