// Which generators serve what, and what gives their heat and cold to the rooms.
#include "calculo/instalaciones/equipo_nuevo.h"
#include "Edificio/textos.h"
#include "formulas_equipo.h"

namespace {
enum : std::uint8_t { _, C = 1, I = 2, CI = 3, T = 4 }; // one for the building, one a dwelling, tertiary only

constexpr const char* SERVICIOS[] = {SERV_ACS,           SERV_ACSCAL, SERV_CALEFACCION,
                                     SERV_REFRIGERACION, SERV_CALREF, SERV_ACSCALREF};
// clang-format off
constexpr struct {
  const char* clase;
  std::uint8_t oferta[6]; // by service
} GENERADORES[] = {
    {GEN_CALENTADOR,       {I}},
    {GEN_VENTANA,          {_,  _,  _,  I,  I}},
    {GEN_SPLIT,            {_,  _,  _,  I,  I}},
    {GEN_CONDUCTOS,        {_,  _,  _,  I,  I}},
    {GEN_MULTISPLIT,       {_,  _,  _,  I,  I}},
    {GEN_VRV,              {_,  _,  _,  I,  I}},
    {GEN_CALDERA,          {CI, CI, CI}},
    {GEN_BC,               {CI, CI, CI, CI, CI, CI}},
    {GEN_HIBRIDO,          {CI, CI, CI}},
    {GEN_CALDERA_MIXTA,    {_,  I}},
    {GEN_BC_DEDICADA,      {I}},
    {GEN_TERMO,            {I}},
    {GEN_INTERACUMULADOR,  {I}},
    {GEN_ENFRIADORA,       {_,  _,  _,  CI}},
    {GEN_RADIADORES,       {_,  _,  I}},
    {GEN_ROOFTOP,          {_,  _,  T,  T,  T}},
    {GEN_EST_AGUA,         {_,  _,  CI, CI, CI}},
    {GEN_EST_REFRIGERANTE, {_,  _,  C,  CI, CI}},
    {GEN_EST,              {_,  _,  I}},
    {GEN_EST_CONOCIDO,     {_,  _,  _,  _,  _,  CI}},
};
// clang-format on
} // namespace

std::vector<std::string> TiposGenerador(const std::string& servicio, const std::string& tipologia,
                                        bool terciario) {
  std::vector<std::string> tipos;
  const auto columna =
      std::find(std::begin(SERVICIOS), std::end(SERVICIOS), servicio) - std::begin(SERVICIOS);
  const int pedida = tipologia == TIPOL_CENTRALIZADA ? C
                     : tipologia == TIPOL_INDIVIDUAL ? (terciario ? I | T : I)
                                                     : _;
  if (columna < 6)
    for (const auto& g : GENERADORES)
      if (g.oferta[columna] & pedida) tipos.push_back(g.clase);
  return tipos;
}

std::vector<std::string> EmisoresGenerador(const std::string& servicio, const std::string& generador,
                                           bool terciario) {
  std::vector<std::string> emisores;
  if (servicio == SERV_ACSCALREF) return {EMI_FANCOIL, EMI_CONDUCTOS, EMI_SUELO_REFRESCANTE};
  if (Es(generador, {GEN_VRV, GEN_EST_REFRIGERANTE, GEN_EST}))
    emisores = {EMI_INTERIOR};
  else if (Es(servicio, {SERV_CALEFACCION, SERV_ACSCAL}))
    emisores = {EMI_RADIADORES, EMI_FANCOIL, EMI_CONDUCTOS, EMI_SUELO};
  else
    emisores = {EMI_FANCOIL, EMI_CONDUCTOS};
  if (terciario && servicio != SERV_ACSCAL) { // the ventilation air may take part, or do it alone
    for (std::size_t i = 0, n = emisores.size(); i < n; ++i) emisores.push_back(emisores[i] + " + " + EMI_SV);
    emisores.push_back(EMI_SV);
  }
  return emisores;
}
