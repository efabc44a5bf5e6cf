#include "calculo/calificacion/letras.h"
#include "calculo/calculo.h"
#include "calculo/impedimentos.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include <algorithm>

namespace {
using S = ServicioEnergia;

using C = BaseCalculo;
constexpr struct {
  const char* indicador;
  S servicio;
  TablasServicio C::*tabla; // its year counts
  PorServicio<std::string> C::*letra;
} LETRAS[] = {{"DemandaCalefaccion", S::Calefaccion, &C::Demanda, &C::LetraDemanda},
              {"DemandaRefrigeracion", S::Refrigeracion, &C::Demanda, &C::LetraDemanda},
              {"EmisionesCalefaccion", S::Calefaccion, &C::Emisiones, &C::LetraEmisiones},
              {"EmisionesRefrigeracion", S::Refrigeracion, &C::Emisiones, &C::LetraEmisiones},
              {"EmisionesACS", S::ACS, &C::Emisiones, &C::LetraEmisiones},
              {"EPriNoRCalefaccion", S::Calefaccion, &C::EPriNoR, &C::LetraEPriNoR},
              {"EPriNoRRefrigeracion", S::Refrigeracion, &C::EPriNoR, &C::LetraEPriNoR},
              {"EPriNoRACS", S::ACS, &C::EPriNoR, &C::LetraEPriNoR}};
} // namespace

std::string TFunBas::LetraCalificacion(const Edificio& edificio, const std::string& clave, float valor) {
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  const std::string& zona = edificio.ObtenerLocalizacion().zona_temperatura;
  int columna =
      int(std::find(std::begin(INDICADORES_CALIFICACION), std::end(INDICADORES_CALIFICACION), clave) -
          INDICADORES_CALIFICACION);
  if (columna == 12) columna = 0;

  // Dwellings in zones without summer are not rated for cooling.
  bool refrigeracion = columna == 2 || columna == 4 || columna == 7;
  if (refrigeracion && !datos.EsTerciario() && (zona == "C1" || zona == "D1" || zona == "E1")) return "( - )";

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
  bool terciario = datos.EsTerciario();
  bool sinVerano =
      !terciario && (zona == "C1" || zona == "D1" || zona == "E1") && datos.Tiposimulacion != SIM_SIMULACION;
  const auto total = [&](const TablasServicio& t) {
    return float(double(t[S::Calefaccion][0]) + (sinVerano ? 0 : t[S::Refrigeracion][0]) + t[S::ACS][0] +
                 t[S::Ventilacion][0] + (terciario ? t[S::Iluminacion][0] : 0));
  };
  c.EmisionesTotales = total(c.Emisiones);
  c.EPriNoRTotales = total(c.EPriNoR);

  const auto letra = [&](const char* indicador, float valor) {
    return TFunBas::LetraCalificacion(*c.m_ptredificio, indicador, valor);
  };
  for (const auto& l : LETRAS) (c.*l.letra)[l.servicio] = letra(l.indicador, (c.*l.tabla)[l.servicio][0]);
  c.LetraEmisionesTotales = letra("EmisionesTotales", c.EmisionesTotales);
  c.LetraEPriNoRTotales = letra("EPriNoRTotales", c.EPriNoRTotales);
}

void Calificar(calculo& c) {
  CalcularLetras(c);
  if (!ImpedimentoCalificacion(*c.m_ptredificio).empty()) OlvidarLetras(c);
}

void OlvidarLetras(calculo& c) {
  c.LetraDemanda = c.LetraEmisiones = c.LetraEPriNoR = PorServicio<std::string>{};
  c.LetraEmisionesTotales = c.LetraEPriNoRTotales = "";
}
