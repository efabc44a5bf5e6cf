/*
 * Turns the first equipment record of a system into the figures that papers and registers show.
 * The class that ClaseDe finds for the record decides which of its fields count: those of a
 * boiler, of a heat pump, or the single figure of a constant generator. GeneradoresDe takes the
 * entered values first and then divides the sums that a simulation left in the record, so seasonal
 * figures are 0 as long as those sums are. ConocidoEnRegistro asks the same class but needs no
 * figures.
 */
#include "calculo/instalaciones/rendimientos.h"
#include "calculo/instalaciones/combustibles.h"
#include "Edificio/clases_generador.h"
#include <algorithm>

namespace {
using E = Instalaciones;
using S = ServicioEnergia;

using Clase = ClaseGenerador::Registro;

using Cifra = ClaseGenerador::Cifra;

// 0 stands for "not known" or "didn't run", so that a missing consumption never leads to a
// division by zero.
double Cociente(double a, double b) { return b > 0 ? a / b : 0; }

std::string Nombre(const E& e) {
  // A leading "1 " is cut off the selection; a hybrid goes by the name of its heat pump, as its
  // boiler is listed apart.
  if (e.Seleccion == GEN_HIBRIDO) return "BC aire-agua";
  return e.Seleccion.starts_with("1 ") ? e.Seleccion.substr(2) : e.Seleccion;
}

// With `cual` 1 the boiler is the main generator of the record; otherwise it is the second one,
// with its own fields and a fixed name.
Generador Caldera(const E& e, int cual) {
  const bool primera = cual == 1;
  return {primera ? Nombre(e) : "Caldera", primera ? e.TipoGenerador1 : e.TipoGenerador2,
          std::string(CombustibleCaldera(e, cual)), primera ? e.QcalorCaldera1 : e.QcalorCaldera2,
          primera ? e.RendCalor1 : e.RendCalor2};
}

// Starts as an electric machine with nominal = heat / electricity: 9 kW from 3 kW give 3. Boilers
// leave before that, and constant generators replace the figures below.
Generador Calor(const E& e, const ClaseGenerador& t) {
  if (t.registro == Clase::Caldera) return Caldera(e, 1);
  Generador g{Nombre(e), t.tipo, COMB_ELECTRICIDAD, e.QcalorBC1, Cociente(e.QcalorBC1, e.WeCalor1)};
  if (t.registro != Clase::Constante) return g;
  // Unknown power and one kWh of heat per kWh taken, as a resistance gives; each case below
  // overwrites only what its record tells.
  g.potencia = 0;
  g.nominal = 1;
  if (t.cifra == Cifra::Radiador)
    g.potencia = e.RadiadorElectrico;
  else if (t.cifra == Cifra::SCOP)
    g.nominal = e.SCOP;
  else if (t.Conocida()) // one efficiency for heating and hot water
    g.nominal = e.RendCalorEst, g.combustible = e.CombEst;
  else
    g.potencia = e.QApoyoEquipo;
  return g;
}

Generador Frio(const E& e, const ClaseGenerador& t) {
  // A record of a constant efficiency has no cooling power, hence 0, and brings its own fuel.
  if (t.registro == Clase::Constante) return {Nombre(e), t.tipoFrio, e.CombEst, 0, e.RendFrioEst};
  return {Nombre(e), t.tipoFrio, COMB_ELECTRICIDAD, e.QFrioTot1, Cociente(e.QFrioTot1, e.WeFrio1)};
}

bool Da(const std::string& sistema, S servicio) {
  if (servicio == S::ACS) return sistema == SERV_ACS || sistema == SERV_ACSCAL;
  if (servicio == S::Refrigeracion) return sistema == SERV_REFRIGERACION || sistema == SERV_CALREF;
  return sistema == SERV_CALEFACCION || sistema == SERV_CALREF || sistema == SERV_ACSCAL;
}
} // namespace

std::vector<Generador> GeneradoresDe(const SistemaResidencial& sistema, S servicio) {
  // Only record 0 is read below, so a system without equipment has to leave here.
  if (!sistema.NumeroInstalaciones() || !Da(sistema.Tipo_sistema, servicio)) return {};
  const E& e = *sistema.ObtenerInstalacion(0);
  const ClaseGenerador& t = ClaseDe(e.Seleccion);
  // All the energy given by all that was consumed, whatever the service: 3000 kWh from 1000 give
  // 3.
  const double conjunto = Cociente(e.EnergiaProducidaAcumulada, e.ConsumoAcumulado);
  std::vector<Generador> lista = {servicio == S::Refrigeracion ? Frio(e, t) : Calor(e, t)};
  Generador& g = lista[0];
  g.estacional = servicio == S::ACS             ? conjunto
                 : servicio == S::Refrigeracion ? Cociente(e.FrioCubiertoAcumulado, e.ConsumoFrioAcumulado)
                                                : Cociente(e.CalorCubiertoAcumulado, e.ConsumoCalorAcumulado);
  // Registers want a figure where papers show none for what didn't run. What both heats and cools has no
  // common efficiency.
  g.deConjunto = t.registro == Clase::Constante ? (g.estacional > 0 ? g.estacional : g.nominal)
                 : sistema.Tipo_sistema == SERV_CALREF || servicio == S::Refrigeracion ? g.estacional
                                                                                       : conjunto;
  if (t.maquina == ClaseGenerador::Maquina::Hibrido && servicio != S::Refrigeracion) {
    // push_back may move the list, and `g` would then refer to freed memory. Everything about the
    // first generator must be set before this.
    lista.push_back(Caldera(e, 2));
    // The boiler keeps separate sums for hot water, while generator 1 takes the joint figure for
    // it.
    lista[1].estacional = servicio == S::ACS ? Cociente(e.ACSCubiertoAcumulado2, e.ConsumoACSAcumulado2)
                                             : Cociente(e.CalorCubiertoAcumulado2, e.ConsumoCalorAcumulado2);
    lista[1].deConjunto = conjunto;
  }
  return lista;
}

// The position in SERVICIOS_SISTEMA is what the class is asked for. The tests before it make sure
// that the position and record 0 exist.
bool ConocidoEnRegistro(const SistemaResidencial& sistema) {
  const auto s = std::ranges::find(SERVICIOS_SISTEMA, sistema.Tipo_sistema);
  return s != std::end(SERVICIOS_SISTEMA) && sistema.Tipo_sistema != SERV_ACSCALREF &&
         sistema.NumeroInstalaciones() > 0 &&
         ClaseDe(sistema.ObtenerInstalacion(0)->Seleccion).Ofrece(s - SERVICIOS_SISTEMA);
}
