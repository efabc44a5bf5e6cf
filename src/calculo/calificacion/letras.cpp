/*
 * Adds up the yearly totals of a calculation and turns its figures into letters. CalcularLetras
 * needs the results and the scale in place: it stores both totals first, then passes them and
 * entry 0 of each service table to LetraCalificacion. Calificar does the same and afterwards
 * erases the letters if ImpedimentoCalificacion returns a text; the totals stay.
 */
#include "calculo/calificacion/letras.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/escala.h"
#include "calculo/impedimentos.h"
#include "Edificio/Edificio.h"
#include <algorithm>

namespace {
using S = ServicioEnergia;
using C = BaseCalculo;
using M = Magnitud;
// Ties each magnitude to the member that receives its letters, so that one loop can fill the three
// tables.
constexpr std::pair<M, PorServicio<std::string> C::*> LETRAS[] = {
    {M::Demanda, &C::LetraDemanda}, {M::Emisiones, &C::LetraEmisiones}, {M::EPriNoR, &C::LetraEPriNoR}};
} // namespace

std::string TFunBas::LetraCalificacion(const Edificio& edificio, M magnitud, std::optional<S> servicio,
                                       float valor) {
  if (servicio == S::Refrigeracion && edificio.SinLetraRefrigeracion()) return "( - )";

  const std::span limites = EscalaDe(edificio, magnitud, servicio);
  if (limites.empty()) return "( - )";
  // Bounds are exclusive: with 10, 20, 30 and 40 a value of 20 gets a C. A value below none of
  // them yields the end position, one letter past the last bound: E for four, G for six.
  const auto suyo = std::ranges::find_if(limites, [&](float limite) { return valor < limite; });
  return std::string(1, char('A' + (suyo - limites.begin())));
}

void CalcularLetras(calculo& c) {
  bool terciario = c.m_ptredificio->ObtenerDatosGenerales().EsTerciario();
  bool sinFrio = c.m_ptredificio->SinRefrigeracion();
  const auto total = [&](const TablasServicio& t) {
    // Cooling is left out where the building has none, and lighting counts only in tertiary
    // buildings. The sum runs in double and is rounded once.
    return float(double(t[S::Calefaccion][0]) + (sinFrio ? 0 : t[S::Refrigeracion][0]) + t[S::ACS][0] +
                 t[S::Ventilacion][0] + (terciario ? t[S::Iluminacion][0] : 0));
  };
  c.EmisionesTotales = total(c.Emisiones);
  c.EPriNoRTotales = total(c.EPriNoR);

  const auto letra = [&](M m, std::optional<S> s, float valor) {
    return TFunBas::LetraCalificacion(*c.m_ptredificio, m, s, valor);
  };
  for (const auto& [m, letras] : LETRAS)
    for (S s : {S::Calefaccion, S::Refrigeracion, S::ACS}) (c.*letras)[s] = letra(m, s, c[m][s][0]);
  c.LetraEmisionesTotales = letra(M::Emisiones, {}, c.EmisionesTotales);
  c.LetraEPriNoRTotales = letra(M::EPriNoR, {}, c.EPriNoRTotales);
}

void Calificar(calculo& c) {
  CalcularLetras(c);
  if (!ImpedimentoCalificacion(*c.m_ptredificio).empty()) OlvidarLetras(c);
}

void OlvidarLetras(calculo& c) {
  c.LetraDemanda = c.LetraEmisiones = c.LetraEPriNoR = PorServicio<std::string>{};
  c.LetraEmisionesTotales = c.LetraEPriNoRTotales = "";
}
