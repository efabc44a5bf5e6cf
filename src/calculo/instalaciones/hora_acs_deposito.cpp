// The main store of a hot-water installation, minute by minute: what it gives and what keeps it warm.
#include "calculo/instalaciones/demanda_acs.h"
#include "calculo/instalaciones/hora_acs.h"
#include "calculo/instalaciones/reparto_cargas.h"
#include <algorithm>

// Advances the main store by one minute and books what it gives, loses and fails to serve. The
// conditions are gathered in the member entrada: draw, return circuit, cold water and solar input
// here, then the heat source in TermoElectrico or CargarDeposito. Both end in AvanzarDeposito,
// which runs the tank model and leaves the new temperatures in siguiente, while td keeps those of
// the minute's start. The solar half must have run before, since llegada, caudalCaptadores and
// tdsSiguiente are read here. SinDeposito takes the place of this path where there is no store.
void HoraACS::Deposito(int minuto) {
  EntradaDepositoACS& e = entrada;
  e.TD = td;
  e.CaudalConsumo = float(caudal * fraccion);
  e.NodoRecirculacion = 2;
  e.CaudalRecirculacion = 0;
  e.TemperaturaRecirculacion = td[0];
  // NHretorno 0 runs the return circuit whether or not water is drawn, 1 just while it is. The
  // test on CaudalRET also keeps a zero flow out of the division below.
  if (conRetorno && !calentando && equipo.CaudalRET > 0 &&
      (equipo.NHretorno == 0 || (equipo.NHretorno == 1 && caudal > 0))) {
    // With 50 m of pipe at 0.2 W per metre and degree and td[0] at 60, the loss is 50 * 0.2 * 40 =
    // 400 W; over flow times CP it gives the degrees lost on the way back.
    const double perdida = double(equipo.Long_tuberias) * equipo.Pot_perdida_m_tub * (td[0] - 20); // W
    e.CaudalRecirculacion = equipo.CaudalRET / 3600;
    e.TemperaturaRecirculacion = float(td[0] - perdida / (e.CaudalRecirculacion * CP));
    ret.Marcha(true);
  }
  e.TemperaturaAguaFria = d.apoyo == Apoyo::Directo ? tdsSiguiente[0] : float(red);

  // Warm water from the solar store, into the tank or through its second coil.
  if (d.apoyo == Apoyo::Recirculado || d.apoyo == Apoyo::RecirculadoS) {
    // The flow is for the dwellings together, so one store gets its share: 720 an hour for 10 of
    // them is 0.02 a second. AvanzarDepositoSolar compares the same td[4] and tds[0], so both
    // stores agree on when the water circulates.
    const float recirculado = td[4] < tds[0] ? float(g.Caudal_Rec_ST / (3600 * viviendas)) : 0.0f;
    e.TemperaturaEntrada2 = tds[0];
    if (d.apoyo == Apoyo::Recirculado) {
      e.CaudalEntrada2 = recirculado;
      e.NodoEntrada2 = 3;
    } else {
      e.CaudalSerpentin2 = recirculado;
      e.AreaSerpentin2 = equipo.AintermbD2;
    }
  }
  if (d.apoyo == Apoyo::Serpentin) {
    e.CaudalSerpentin2 = float(caudalCaptadores / viviendas);
    e.AreaSerpentin2 = equipo.AintermbD2;
    e.TemperaturaEntrada2 = float(llegada);
  }
  if (d.termoElectrico)
    TermoElectrico(e);
  else
    CargarDeposito(e, minuto);
  if (equipo.TbajaD > siguiente[0])
    r.noServida += e.CaudalConsumo * CP * (equipo.TbajaD - siguiente[0]) * 0.001 / 60;
}

SalidaDepositoACS HoraACS::AvanzarDeposito(const EntradaDepositoACS& e) {
  const SalidaDepositoACS s = tanque.SimularDepositoACS(e);
  siguiente = s.TD;
  salidaSerpentin = s.TSalidaSerpentin2;
  const int iguales = InstalacionesACS(g, equipo);
  if (!calentando) r.deposito += iguales * double(s.EnergiaAmbiente);
  r.retorno -= iguales * s.EnergiaRecirculacion * KWH; // what the store really gives to the pipes
  // W times 60 seconds are joules, and 0.001 makes them kJ: 100 W of pipe loss add 6 kJ before
  // parteSolar is applied.
  if (!calentando && d.apoyo == Apoyo::Serpentin)
    r.solar += 0.001 * parteSolar * (s.EnergiaSerpentin2 * viviendas + perdidas * 60);
  return s;
}

void HoraACS::TermoElectrico(EntradaDepositoACS& e) {
  e.NodoResistencia = termo ? 5 : 2;
  // A reference into equipo, so the power outlasts the minute: between TbajaD and TaltaD neither
  // test writes it and the resistance goes on as it was.
  float& potencia = equipo.PotenciaResistenciaDeposito;
  const float sonda = td[e.NodoResistencia - 1];
  if (sonda < equipo.TbajaD) potencia = 1000 * std::max(equipo.QApoyoEquipo, 0.0f);
  if (sonda > equipo.TaltaD) potencia = 0;
  e.PotenciaResistencia = potencia;

  const SalidaDepositoACS s = AvanzarDeposito(e);
  r.generador += s.EnergiaResistencia * KWH;
  if (td[0] + 2 < equipo.TbajaD)
    AnotarAvisoEquipos(c, "En algún momento no se consigue la temperatura mínima del ACS. Aumentar potencia "
                          "resistencia eléctrica. Es «Resist.apoyo» en «Instalaciones»");
}

// What keeps the store warm: a circuit of the boiler switched by the thermostat, or a generator of its own.
void HoraACS::CargarDeposito(EntradaDepositoACS& e, int minuto) {
  const bool propio = d.almacen == Almacen::Generador || d.almacen == Almacen::IntercambDeposito;
  float &directo = equipo.CaudalEntrada1Deposito, &serpentin = equipo.CaudalSerpentin1Deposito;
  float& primario = equipo.CaudalGeneradorDeposito;
  const double caliente = equipo.TaltaD + 5;
  // Works with a dead band: with limits 55 and 60, a td[1] of 57 leaves the flow as it was. That
  // is why the flows are references into equipo and not locals.
  const auto termostato = [&](float& flujo, float encendido) {
    if (td[1] < equipo.TbajaD) flujo = std::max(encendido, 0.0f) / 3600;
    if (td[1] > equipo.TaltaD) flujo = 0;
  };

  GeneradorDeposito::Minuto m;
  e.NodoEntrada1 = 1;
  e.NodoResistencia = 0;
  e.AreaSerpentin1 = 0;
  if (propio) {
    float& flujo = d.almacen == Almacen::Generador ? serpentin : directo;
    m = generadorDeposito->SimularGeneradorACS({td[1], td[2], td[3], td[4]}, minuto, flujo, primario);
    e.TemperaturaEntrada1 = m.temperatura;
    if (d.almacen == Almacen::Generador) e.AreaSerpentin1 = equipo.AintermbD;
    equipo.PotenciaResistenciaDeposito = m.apoyo;
    if (bomba) {
      e.NodoEntrada1 = 3;
      e.NodoResistencia = 2;
    }
    const bool marcha = (d.almacen == Almacen::Generador ? serpentin : primario) != 0;
    // With EControlTe at 5, an outdoor temperature of 3 gives the pump time to gen2 and one of 8
    // to gen1; at exactly 5 it is gen2.
    const bool segundo = hibrido && !(equipo.EControlTe < c.TSE[hora]);
    (segundo ? gen2 : gen1).Marcha(marcha);
    if (d.almacen == Almacen::IntercambDeposito) dep.Marcha(directo != 0);
  } else if (d.almacen == Almacen::Interacumulador) {
    termostato(serpentin, equipo.CaudalDEP);
    e.AreaSerpentin1 = equipo.AintermbD;
    e.TemperaturaEntrada1 = serpentin != 0 ? float(caliente) : 0;
    gen1.Marcha(serpentin != 0);
    dep.Marcha(serpentin != 0);
  } else if (d.almacen == Almacen::Deposito && calefaccion) {
    termostato(directo, equipo.CaudalDEP);
    termostato(primario, equipo.CaudalINT);
    e.TemperaturaEntrada1 = CalcularIntercambiador({primario, CP, float(caliente)}, {directo, CP, td[4]},
                                                   equipo.EfiIntercamb * 0.01f)
                                .lado2;
    gen1.Marcha(directo != 0);
    dep.Marcha(primario != 0);
    interc.Marcha(primario != 0);
  } else if (d.almacen == Almacen::Deposito || d.almacen == Almacen::Solar) {
    termostato(directo, equipo.CaudalGEN1);
    e.TemperaturaEntrada1 = directo != 0 ? float(caliente) : 0;
    gen1.Marcha(directo != 0);
  }
  e.CaudalEntrada1 = std::min(directo, equipo.Volumen / 240); // small stores: a quarter in a minute
  e.CaudalSerpentin1 = serpentin;
  e.PotenciaResistencia = equipo.PotenciaResistenciaDeposito;

  const SalidaDepositoACS s = AvanzarDeposito(e);
  const double directa = std::max(0.0f, s.EnergiaEntrada1) * KWH, porSerpentin = s.EnergiaSerpentin1 * KWH;
  const double calor = serpentin != 0 ? porSerpentin : directa;
  r.generador += calor;
  // Consumption follows the heat the store really took: 1 used for 4 given becomes 0.75 when 3 are
  // taken. The test also avoids a division by zero.
  if (m.calor > 0) r.consumo += m.consumo / m.calor * calor;
  if (propio) r.apoyo += s.EnergiaResistencia * KWH;
}

// Without a store the generator heats the water as it runs.
void HoraACS::SinDeposito() {
  const double fria = !d.depositoSolar                       ? red
                      : d.almacen == Almacen::Intercambiador ? AlPaso().lado1
                                                             : tdsSiguiente[0];
  // Water that arrives hotter than TimpACS adds nothing, so the sum cannot fall.
  if (equipo.TimpACS >= fria && caudal > 0)
    r.generador += caudal * fraccion * CP * (equipo.TimpACS - fria) * 0.001 / 60;
}
