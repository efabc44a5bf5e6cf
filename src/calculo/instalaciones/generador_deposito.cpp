/*
 * Works out, for one minute at a time, the heat that a boiler or heat pump gives a hot-water store
 * and what it consumes for it. The constructor settles the machine, its nominal power and its
 * limits for the hour. Each minute the thermostat first sets the flows, then the flow temperature
 * follows from the exchanger or the coil, capped at the highest allowed, and the curves turn heat
 * into consumption. The object keeps no state between minutes: the caller passes the two flows
 * back in, and they are the thermostat's memory.
 */
#include "calculo/instalaciones/generador_deposito.h"
#include "calculo/instalaciones/curvas.h"
#include "Edificio/clases_generador.h"
#include "Edificio/Instalaciones.h"
#include <algorithm>
#include <cmath>

GeneradorDeposito::GeneradorDeposito(const calculo& c, const Instalaciones& equipo, int hora,
                                     float calorEspecifico)
    : equipo(equipo), cp(calorEspecifico), tope(equipo.TaltaD + 5.0),
      intercambiador(equipo.Distribucion == DIS_INTERCAMB_DEPOSITO),
      serpentin(equipo.Distribucion == DIS_INTERACU_GENERADOR), hibrido(equipo.Seleccion == GEN_HIBRIDO),
      apoyo(ClaseDe(equipo.Seleccion).BombaSola() ? 1000 * std::max(equipo.QApoyoTermo, 0.0f) : 0),
      humeda(c.THE[hora]), entradaInicial(hora == 1 ? 60 : equipo.TemperaturasDeposito[0]) {
  // A hybrid runs its heat pump only while the outdoor air is warmer than EControlTe; at equal
  // temperatures the boiler takes over.
  const bool bomba = ClaseDe(equipo.Seleccion).BombaSola() || (hibrido && equipo.EControlTe < c.TSE[hora]);
  if (bomba) {
    potencia = 1000.0 * equipo.QcalorBC1;
    // The connecting pipe takes a percentage per unit of length: 20 of length at 0.5 leave 90 % of
    // the power.
    if (equipo.TipoBC1 == BC_PARTIDA)
      potencia *= 1 - 0.01 * equipo.Distanciaext_int * equipo.Perdida_m_tub_ext_int;
    // Only lets the heat pump pass the check below; its consumption comes from WeCalor1 and the
    // curves.
    rendimiento = 1;
  } else if (hibrido || equipo.Seleccion == GEN_CALDERA) {
    potencia = 1000.0 * (hibrido ? equipo.QcalorCaldera2 : equipo.QcalorCaldera1);
    rendimiento = hibrido ? equipo.RendCalor2 : equipo.RendCalor1;
  }
  // Later steps divide by what the exchanger or coil passes, so one that passes nothing must leave
  // the type at Ninguno.
  const bool transmite = (intercambiador && equipo.EfiIntercamb > 0) || (serpentin && equipo.AintermbD > 0);
  if (potencia > 0 && rendimiento > 0 && transmite) tipo = bomba ? Tipo::BombaCalor : Tipo::Caldera;
}

// Exchanger outside the store: as much as it passes below the highest flow temperature.
GeneradorDeposito::Paso GeneradorDeposito::Intercambio(double p, double entrada, double minimo,
                                                       double caudalDeposito) const {
  // With 0.1 kg/s and 80 %, 335 W/K pass. From 40 C, 10 kW would need 69.9 C; capped at 65 C, 335
  // * 25 = 8.4 kW pass, and the same 0.1 kg/s return to the store at 60 C.
  const double paso = minimo * cp * equipo.EfiIntercamb * 0.01; // W/K
  const double impulsion = std::min(entrada + p / paso, tope);
  const double calor = impulsion < tope ? p : std::min(p, paso * (impulsion - entrada));
  return {calor, impulsion, entrada + calor / (caudalDeposito * cp)};
}

GeneradorDeposito::Minuto GeneradorDeposito::Caldera(const Paso& paso) const {
  const double r = rendimiento * FactorCargaParcialCaldera(float(paso.calor / potencia), equipo) *
                   FactorTemperaturaCaldera(float(paso.impulsion), equipo);
  // The empty result has temperature 0, which makes the caller stop the pumps.
  if (!(r > 0)) return {};
  return {float(paso.calor), float(paso.calor / r), 0, float(paso.temperatura)};
}

GeneradorDeposito::Minuto GeneradorDeposito::SimularGeneradorACS(const std::array<float, 4>& nodos,
                                                                 int minuto, float& caudalDeposito,
                                                                 float& caudalGenerador) const {
  const float sonda = nodos[0];
  // Hysteresis: with TbajaD 50 and TaltaD 60 the flows start below 52 C and stop from 60 C; in
  // between they stay as the last minute left them. With a coil, the generator's own flow is the
  // one kept in caudalDeposito.
  if (sonda < equipo.TbajaD + 2) {
    caudalDeposito = (intercambiador ? equipo.CaudalDEP : equipo.CaudalGEN1) / 3600;
    if (intercambiador) caudalGenerador = equipo.CaudalGEN1 / 3600;
  }
  if (sonda >= equipo.TaltaD) {
    caudalDeposito = 0;
    if (intercambiador) caudalGenerador = 0;
  }

  Minuto m;
  if (tipo != Tipo::Ninguno && caudalDeposito > 0 && (!intercambiador || caudalGenerador > 0)) {
    const double minimo = std::min(caudalDeposito, caudalGenerador);
    const double entrada = minuto == 1 ? entradaInicial : nodos[3];
    // A third of the coil lies in each of the layers 3 to 5; the water passes them in that order.
    const double f = intercambiador ? 0 : std::exp(-equipo.AintermbD * 200 / 3 / (caudalDeposito * cp)),
                 f3 = f * f * f;
    // f is the part of the temperature difference left after one layer. Water entering at t leaves
    // at f3 * t + s, so giving p needs t = (p / (flow * cp) + s) / (1 - f3). With f 0.5, layers at
    // 50 C, 400 W/K and 7 kW: s = 43.75 and t = 61.25 / 0.875 = 70 C.
    const double s = (1 - f) * (nodos[3] + f * nodos[2] + f * f * nodos[1]);
    const auto porSerpentin = [&](double p) { return (p / (caudalDeposito * cp) + s) / (1 - f3); };
    const auto limitado = [&](double t, double p) -> Paso {
      if (t <= tope) return {p, t, t};
      return {std::min(p, caudalDeposito * cp * ((1 - f3) * tope - s)), tope, tope};
    };

    if (tipo == Tipo::Caldera)
      m = Caldera(intercambiador ? Intercambio(potencia, entrada, minimo, caudalDeposito)
                                 : limitado(porSerpentin(potencia), potencia));
    else {
      // The capacity depends on the flow temperature and that on the power, so the temperature is
      // estimated once at nominal power, without iterating.
      const double estimada = intercambiador ? entrada + potencia / (minimo * cp * equipo.EfiIntercamb * 0.01)
                                             : porSerpentin(potencia);
      const double disponible =
          potencia * FactorCapacidadCalefaccionBC(float(estimada), float(humeda), equipo);
      if (disponible > 0) {
        const Paso paso = intercambiador ? Intercambio(disponible, entrada, minimo, caudalDeposito)
                                         : limitado(estimada, disponible);
        const double carga = std::min(paso.calor / disponible, 1.0);
        const double consumo = FactorConsumoCalefaccionBC(float(paso.impulsion), float(humeda), equipo) *
                               1000.0 * equipo.WeCalor1 * FactorConsumoCargaParcialBC(float(carga), equipo);
        if (consumo > 0 || paso.calor <= 0) // no heat is free
          m = {float(paso.calor), float(consumo), 0, float(paso.temperatura)};
      }
    }
  }
  // Pumps without a generator behind them would cool the store.
  if (m.temperatura == 0) {
    // Temperature 0 marks a minute without a result. Clearing the flows also resets the
    // thermostat: next minute they start again only if the probe is below TbajaD + 2.
    caudalDeposito = 0;
    if (intercambiador) caudalGenerador = 0;
  }
  // The back-up starts 2 K lower than the generator, so the generator gets the first chance.
  if (sonda < equipo.TbajaD) m.apoyo = apoyo;
  return m;
}
