/*
 * Describes the generators of an installation for one service: name, type, fuel, power, and
 * nominal and seasonal efficiency. A table gives each kind of equipment its services and its
 * class, and the class decides which fields of the record are read. Seasonal figures are ratios of
 * the sums accumulated in the record, so they are 0 until a simulation has filled them, save where
 * a fixed efficiency stands in. A hybrid yields two entries, heat pump first and boiler second.
 */
#include "calculo/instalaciones/generadores.h"
#include "calculo/instalaciones/combustibles.h"
#include "Edificio/Instalaciones.h"
#include "Edificio/textos.h"
#include <algorithm>

namespace {
using E = Instalaciones;
using S = ServicioEnergia;

// The order is tied to the bits below: position i here is bit 1 << i there. Both must change
// together, because ConocidoEnRegistro shifts by the position.
constexpr const char* SERVICIOS[] = {SERV_ACS, SERV_CALEFACCION, SERV_REFRIGERACION, SERV_CALREF,
                                     SERV_ACSCAL};
enum : unsigned { ACS = 1, CAL = 2, REF = 4, CALREF = 8, ACSCAL = 16, TODOS = 31 }; // sets of these

enum class Clase { Caldera, Bomba, Constante }; // the last one: one efficiency, whatever the weather
struct TipoEquipo {
  const char* seleccion;
  unsigned servicios;
  Clase clase;
  const char* tipo = "";         // as the registers call it; a boiler has its own text
  const char* tipoFrio = "agua"; // the same when it cools
};
// Looked up by the text of the selection. Rows without a type are boilers, whose type comes from
// the record, or equipment that only cools.
constexpr TipoEquipo TIPOS[] = {
    {GEN_CALDERA, ACS | CAL | ACSCAL, Clase::Caldera},
    {GEN_CALDERA_MIXTA, ACSCAL, Clase::Caldera},
    {GEN_CALENTADOR, ACS, Clase::Caldera},
    {GEN_BC, TODOS, Clase::Bomba, "aire-agua"},
    {GEN_HIBRIDO, ACS | CAL | ACSCAL, Clase::Bomba, "BC aire-agua"},
    {GEN_ENFRIADORA, REF, Clase::Bomba},
    {GEN_VENTANA, REF | CALREF, Clase::Bomba, "refrigerante", "refrigerante"},
    {GEN_SPLIT, REF | CALREF, Clase::Bomba, "refrigerante", "refrigerante"},
    {GEN_CONDUCTOS, REF | CALREF, Clase::Bomba, "refrigerante", "refrigerante"},
    {GEN_MULTISPLIT, REF | CALREF, Clase::Bomba, "refrigerante", "refrigerante"},
    {GEN_VRV, REF | CALREF, Clase::Bomba, "refrigerante", "refrigerante"},
    {GEN_ROOFTOP, CAL | REF | CALREF, Clase::Bomba, "refrigerante", "refrigerante"},
    {GEN_EST_AGUA, TODOS, Clase::Constante, "agua"},
    {GEN_EST_REFRIGERANTE, CAL | REF | CALREF, Clase::Constante, "refrigerante", "refrigerante"},
    {GEN_EST, CAL | REF | CALREF, Clase::Constante, "refrigerante", "refrigerante"},
    {GEN_BC_DEDICADA, ACS, Clase::Constante, "dedicada"},
    {GEN_TERMO, ACS, Clase::Constante, "Termo"},
    {GEN_INTERACUMULADOR, ACS, Clase::Constante, "Interacumulador"},
    {GEN_RADIADORES, CAL, Clase::Constante, "Termo"}};

const TipoEquipo& TipoDe(const E& e) {
  // Stands for an unknown selection: no services, so the register does not know it, yet it is
  // still described as a heat pump. Static, because a reference to it is returned.
  static constexpr TipoEquipo otro{"", 0, Clase::Bomba};
  const auto t = std::ranges::find(TIPOS, e.Seleccion, &TipoEquipo::seleccion);
  return t == std::end(TIPOS) ? otro : *t;
}

// No consumption gives 0, which GeneradoresDe reads as "no figure yet".
double Cociente(double a, double b) { return b > 0 ? a / b : 0; }

std::string Nombre(const E& e) {
  // The second half of a hybrid gets its name from Caldera.
  if (e.Seleccion == GEN_HIBRIDO) return "BC aire-agua";
  return e.Seleccion.starts_with("1 ") ? e.Seleccion.substr(2) : e.Seleccion;
}

Generador Caldera(const E& e, int cual) {
  const bool primera = cual == 1;
  return {primera ? Nombre(e) : "Caldera", primera ? e.TipoGenerador1 : e.TipoGenerador2,
          std::string(CombustibleCaldera(e, cual)), primera ? e.QcalorCaldera1 : e.QcalorCaldera2,
          primera ? e.RendCalor1 : e.RendCalor2};
}

// A heat pump of 8 kW that takes 2 kW has a nominal efficiency of 4.
Generador Calor(const E& e, const TipoEquipo& t) {
  if (t.clase == Clase::Caldera) return Caldera(e, 1);
  Generador g{Nombre(e), t.tipo, COMB_ELECTRICIDAD, e.QcalorBC1, Cociente(e.QcalorBC1, e.WeCalor1)};
  if (t.clase != Clase::Constante) return g;
  g.potencia = 0;
  // Electric resistance, one for one, unless a branch below says otherwise. A new constant kind
  // that matches none of them ends in the last branch, with QApoyoEquipo as its power.
  g.nominal = 1;
  if (e.Seleccion == GEN_RADIADORES)
    g.potencia = e.RadiadorElectrico;
  else if (e.Seleccion == GEN_BC_DEDICADA)
    g.nominal = e.SCOP;
  else if (e.Seleccion.starts_with(GEN_EST)) // one efficiency for heating and hot water
    g.nominal = e.RendCalorEst, g.combustible = e.CombEst;
  else
    g.potencia = e.QApoyoEquipo;
  return g;
}

Generador Frio(const E& e, const TipoEquipo& t) {
  if (t.clase == Clase::Constante) return {Nombre(e), t.tipoFrio, e.CombEst, 0, e.RendFrioEst};
  return {Nombre(e), t.tipoFrio, COMB_ELECTRICIDAD, e.QFrioTot1, Cociente(e.QFrioTot1, e.WeFrio1)};
}

// Combined systems count for both of their services; whatever is neither hot water nor cooling is
// treated as heating.
bool Da(const std::string& sistema, S servicio) {
  if (servicio == S::ACS) return sistema == SERV_ACS || sistema == SERV_ACSCAL;
  if (servicio == S::Refrigeracion) return sistema == SERV_REFRIGERACION || sistema == SERV_CALREF;
  return sistema == SERV_CALEFACCION || sistema == SERV_CALREF || sistema == SERV_ACSCAL;
}
} // namespace

std::vector<Generador> GeneradoresDe(const SistemaResidencial& sistema, S servicio) {
  // Only the first installation of the system is described.
  if (!sistema.NumeroInstalaciones()) return {};
  return GeneradoresDe(*sistema.ObtenerInstalacion(0), sistema.Tipo_sistema, servicio);
}

std::vector<Generador> GeneradoresDe(const E& e, const std::string& sistema, S servicio) {
  if (!Da(sistema, servicio)) return {};
  const TipoEquipo& t = TipoDe(e);
  // All that was produced over all that was consumed, whatever the service.
  const double conjunto = Cociente(e.EnergiaProducidaAcumulada, e.ConsumoAcumulado);
  std::vector<Generador> lista = {servicio == S::Refrigeracion ? Frio(e, t) : Calor(e, t)};
  Generador& g = lista[0];
  g.estacional = servicio == S::ACS             ? conjunto
                 : servicio == S::Refrigeracion ? Cociente(e.FrioCubiertoAcumulado, e.ConsumoFrioAcumulado)
                                                : Cociente(e.CalorCubiertoAcumulado, e.ConsumoCalorAcumulado);
  // A fixed efficiency replaces a missing ratio, and for hot water it replaces the ratio in any
  // case.
  if (t.clase == Clase::Constante && (g.estacional == 0 || servicio == S::ACS)) g.estacional = g.nominal;
  // What both heats and cools has no common efficiency.
  g.deConjunto = t.clase == Clase::Constante || sistema == SERV_CALREF || servicio == S::Refrigeracion
                     ? g.estacional
                     : conjunto;
  if (e.Seleccion == GEN_HIBRIDO && servicio != S::Refrigeracion) {
    // The list may move in memory here, so g must not be used from this line on.
    lista.push_back(Caldera(e, 2));
    lista[1].estacional = servicio == S::ACS ? Cociente(e.ACSCubiertoAcumulado2, e.ConsumoACSAcumulado2)
                                             : Cociente(e.CalorCubiertoAcumulado2, e.ConsumoCalorAcumulado2);
    // Both halves of the hybrid show the same joint figure, while estacional is the boiler's own.
    lista[1].deConjunto = conjunto;
  }
  return lista;
}

bool ConocidoEnRegistro(const SistemaResidencial& sistema) {
  // Example: cooling stands at position 2 and a chiller has servicios 4, and 4 >> 2 & 1 is 1. The
  // checks before the shift must stay first: they rule out an unknown service and a system without
  // installations.
  const auto s = std::ranges::find(SERVICIOS, sistema.Tipo_sistema);
  return s != std::end(SERVICIOS) && sistema.NumeroInstalaciones() > 0 &&
         TipoDe(*sistema.ObtenerInstalacion(0)).servicios >> (s - SERVICIOS) & 1;
}
