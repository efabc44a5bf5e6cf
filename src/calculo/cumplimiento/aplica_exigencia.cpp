// Which sections of the building code hold for a piece of work.
#include "calculo/cumplimiento/cumplimiento.h"
#include "Edificio/DatosGenerales.h"
#include "Edificio/textos.h"
#include <algorithm>

namespace {
// The position here is the index into aplica, so both orders must change together.
constexpr const char* EXIGENCIAS[4] = {"HE0", "HE1Kq", "HE1Klim", "HE4"};

struct Intervencion {
  const char* tipo;
  bool aplica[4]; // as EXIGENCIAS
};

// One row for each kind of work, matched by its text in TipoCalculoHE.
constexpr Intervencion INTERVENCIONES[] = {
    {HE_AMPLIACION, {true, true, true, false}},    {HE_CAMBIO, {true, true, true, true}},
    {HE_MAS_CLIMA_ACS, {true, true, false, true}}, {HE_MENOS_CLIMA_ACS, {false, false, false, true}},
    {HE_MAS_CLIMA, {true, true, false, false}},    {HE_MENOS_CLIMA, {false, false, false, false}},
    {HE_MAS_ACS, {true, true, false, true}},       {HE_MENOS_ACS, {false, false, false, true}},
    {HE_MAS, {false, true, false, false}},         {HE_MENOS, {false, false, false, false}},
};
} // namespace

// New work answers "SI" before the key is looked at, even for an unknown one. Existing buildings
// go by the table and get "SI" or "NO". An empty text means no answer: another mode of work, an
// unknown key or a kind of work without a row.
std::string TFunBas::AplicaExigencia(const DatosGenerales& datos, const std::string& clave) {
  if (datos.Modo_trabajo == TRABAJO_NUEVO) return "SI";
  if (datos.Modo_trabajo != TRABAJO_EXISTENTE) return "";
  auto exigencia = std::find(std::begin(EXIGENCIAS), std::end(EXIGENCIAS), clave);
  if (exigencia == std::end(EXIGENCIAS)) return "";
  for (auto& i : INTERVENCIONES)
    if (datos.TipoCalculoHE == i.tipo) return i.aplica[exigencia - EXIGENCIAS] ? "SI" : "NO";
  return "";
}
