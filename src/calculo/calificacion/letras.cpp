#include "calculo/calificacion/letras.h"
#include "calculo/calculo.h"
#include "calculo/impedimentos.h"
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

using C = BaseCalculo;
constexpr struct {
  const char* indicador;
  std::string C::*letra;
  TablaMensual C::*tabla; // its year counts
  float C::*total = nullptr;
} LETRAS[] = {{"DemandaCalefaccion", &C::LetraDemandaCalefaccion, &C::DemandaCalefaccion},
              {"DemandaRefrigeracion", &C::LetraDemandaRefrigeracion, &C::DemandaRefrigeracion},
              {"EmisionesCalefaccion", &C::LetraEmisionesCalefaccion, &C::EmisionesCalefaccion},
              {"EmisionesRefrigeracion", &C::LetraEmisionesRefrigeracion, &C::EmisionesRefrigeracion},
              {"EmisionesACS", &C::LetraEmisionesACS, &C::EmisionesACS},
              {"EmisionesTotales", &C::LetraEmisionesTotales, nullptr, &C::EmisionesTotales},
              {"EPriNoRCalefaccion", &C::LetraEPriNoRCalefaccion, &C::EPriNoRCalefaccion},
              {"EPriNoRRefrigeracion", &C::LetraEPriNoRRefrigeracion, &C::EPriNoRRefrigeracion},
              {"EPriNoRACS", &C::LetraEPriNoRACS, &C::EPriNoRACS},
              {"EPriNoRTotales", &C::LetraEPriNoRTotales, nullptr, &C::EPriNoRTotales}};
} // namespace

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

void CalcularLetras(calculo& c) {
  const DatosGenerales& datos = c.m_ptredificio->ObtenerDatosGenerales();
  const std::string& zona = c.m_ptredificio->ObtenerLocalizacion().zona_temperatura;
  bool terciario = datos.Tipologia_edificio >= 3;
  bool sinVerano =
      !terciario && (zona == "C1" || zona == "D1" || zona == "E1") && datos.Tiposimulacion != SIM_SIMULACION;
  auto total = [&](const TablaMensual& calefaccion, const TablaMensual& refrigeracion,
                   const TablaMensual& acs, const TablaMensual& ventilacion,
                   const TablaMensual& iluminacion) {
    return float(double(calefaccion[0]) + (sinVerano ? 0 : refrigeracion[0]) + acs[0] + ventilacion[0] +
                 (terciario ? iluminacion[0] : 0));
  };
  c.EmisionesTotales = total(c.EmisionesCalefaccion, c.EmisionesRefrigeracion, c.EmisionesACS,
                             c.EmisionesVentilacion, c.EmisionesIluminacion);
  c.EPriNoRTotales = total(c.EPriNoRCalefaccion, c.EPriNoRRefrigeracion, c.EPriNoRACS, c.EPriNoRVentilacion,
                           c.EPriNoRIluminacion);

  for (const auto& l : LETRAS)
    c.*l.letra =
        TFunBas::LetraCalificacion(*c.m_ptredificio, l.indicador, l.total ? c.*l.total : (c.*l.tabla)[0]);
}

void Calificar(calculo& c) {
  CalcularLetras(c);
  if (!ImpedimentoCalificacion(*c.m_ptredificio).empty()) OlvidarLetras(c);
}

void OlvidarLetras(calculo& c) {
  for (const auto& l : LETRAS) (c.*l.letra).clear();
}
