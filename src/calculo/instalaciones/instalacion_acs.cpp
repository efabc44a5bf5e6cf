// The hour of a hot-water installation as a whole: who shares it, its minutes, and its sums.
#include "calculo/instalaciones/demanda_acs.h"
#include "calculo/instalaciones/hora_acs.h"
#include "Edificio/clases_generador.h"
#include "Ufunbas/calendario.h"
#include "Ufunbas/sol.h"
#include <algorithm>

namespace {
// Both ends are included, 161 hours. The last one leaves its solar temperatures at index 8761,
// where the real hour 1 picks them up.
constexpr int HORA_CALENTAMIENTO = 8600, ULTIMA = 8760; // the hours that warm the stores up
}

HoraACS::HoraACS(calculo& c, const EquipoHora& e)
    : EquipoHora(e), c(c), solarHora(c.SolarHora), edificio(*c.m_ptredificio),
      g(edificio.ObtenerDatosGenerales()), zona(*edificio.ObtenerRecinto(0)), equipo(e.instalacion),
      d(LeerDisposicion(equipo, e.servicio)), calefaccion(e.servicio == SERV_ACSCAL),
      bomba(ClaseDe(equipo.Seleccion).BombaSola()), hibrido(equipo.Seleccion == GEN_HIBRIDO),
      conRetorno(equipo.Retorno == RET_CON), termo(equipo.Seleccion == GEN_TERMO),
      bloque(std::max(1.0f, float(g.NVBloqueF))), central(equipo.TipoInstalacionesG == TIPOL_CENTRALIZADA) {
  fraccion = FraccionACS(edificio, equipo);
  // Dwellings that share the solar part. It is used as a divisor, hence the lower limit of 1; a
  // fraccion of 0.1 gives 10.
  viviendas = central || g.EsTerciario() || g.EsUnifamiliar() ? 1 / fraccion
              : g.EsPiso()                                    ? bloque
                           : std::max(edificio.ObtenerVentilacion().Viviendas(), 1);
  if (d.apoyo == Apoyo::Serpentin) parteSolar = Unidades() / viviendas;

  const int mes = TFunBas::MesDeHora(float(hora));
  const double interior = edificio.ObtenerLocalizacion().EsVerano(mes) ? 25 : 20;
  // The stores are taken to stand halfway between outdoors and a heated or cooled room: a month at
  // 10 with an interior of 20 gives 15.
  const float alrededor = float((c.TemperaturaMediaMensual[mes] + interior) * 0.5);
  entrada.TemperaturaAmbiente = entradaSolar.TemperaturaAmbiente = alrededor;
  if (d.deposito) {
    tanque = DepositoACS(equipo.Volumen, equipo.UA_deposito, equipo.LD_deposito, CP);
    gen1 = Fila(equipo.CaudalGEN1, equipo.PGEN1, equipo.RendGEN1, equipo.controlGEN1);
    gen2 = Fila(equipo.CaudalGEN2, equipo.PGEN2, equipo.RendGEN2, equipo.controlGEN2);
    dep = Fila(equipo.CaudalDEP, equipo.PDEP, equipo.RendDEP, equipo.controlDEP);
    interc = Fila(equipo.CaudalINT, equipo.PINT, equipo.RendINT, equipo.controlINT);
    ret = Fila(equipo.CaudalRET, equipo.PRET, equipo.RendRET, equipo.controlRET);
  }
  if (d.almacen == Almacen::Generador || d.almacen == Almacen::IntercambDeposito)
    generadorDeposito.emplace(c, equipo, hora, CP);
  if (d.captadores) {
    area = double(g.N_colec_term) * g.Sup_colec_term;
    captadores = Fila(g.Caudal_Col_ST, g.PerdP_Col_ST, 0.55f, BOMBA_CTE);
    // The collectors' pump is charged by the same share as their heat, so this installation does
    // not carry the consumption of the whole field.
    captadores.potencia *= parteSolar;
    intercambiadorSolar = Fila(g.Caudal_Dep_ST, g.PerdP_Dep_ST, 0.55f, BOMBA_CTE);
    recirculacionSolar = Fila(g.Caudal_Rec_ST, g.PerdP_Rec_ST, 0.55f, BOMBA_CTE);
  }
  if (d.depositoSolar) tanqueSolar = DepositoACS(g.Volumen_Dep_ST, g.UA_Dep_ST, g.LD_Dep_ST, CP);
}

bool HoraACS::Posible() const {
  // A store without volume cannot be simulated; SimularACSHora then skips the hour and returns the
  // record as it was built.
  return (!d.deposito || equipo.Volumen > 0) && (!d.depositoSolar || g.Volumen_Dep_ST > 0);
}

void HoraACS::Simular() {
  // The solar store may be shared by several installations. The first to arrive in an hour
  // advances it; the others find the hour already marked and read the minutes it left in
  // solarHora.
  propia = solarHora.hora != hora;
  // Hour 1 has no previous state, so the stores start from fixed temperatures and run through the
  // last hours of the year first. The sums of that run are thrown away with r, but the
  // temperatures stay.
  if (hora == 1) {
    static_cast<EstadoDeposito&>(equipo) = {};
    equipo.TemperaturasDeposito.fill(equipo.TimpACS);
    if (d.depositoSolar && propia)
      for (SerieHoraria* s : {&zona.TDS1, &zona.TDS2, &zona.TDS3, &zona.TDS4, &zona.TDS5})
        (*s)[HORA_CALENTAMIENTO] = 25;
    calentando = true;
    for (int h = HORA_CALENTAMIENTO; h <= ULTIMA; ++h) Hora(h);
    calentando = false;
    r = {};
    potenciaNeta = 0;
  }
  Hora(hora);
  CerrarHora();
  if (d.depositoSolar && propia) solarHora.hora = hora;
}

void HoraACS::Hora(int hora_) {
  // During the warm-up n runs through the climate hours while hora stays at 1, so climate and draw
  // must be read with n.
  n = hora_;
  const int mes = TFunBas::MesDeHora(float(n));
  red = edificio.ObtenerDatosClimaticos().TemperaturaAguaRed[mes];
  a60 = ConsumoACSHora(c, n);
  // In hour 1 the same object runs many hours, and the pump time of one must not reach the next.
  for (Bomba* b : {&gen1, &gen2, &dep, &interc, &ret, &captadores, &intercambiadorSolar, &recirculacionSolar})
    b->suma = 0;
  if (d.captadores)
    g_ = TFunBas::RadiacionSuperficieInclinada(g.Incli_colec_term, g.Azimut_colec_term, c.AZIMUTS[n],
                                               c.CENITS[n], c.IDIRECTA[n], c.IDIFUSA[n]);
  td = equipo.TemperaturasDeposito;
  if (d.depositoSolar) {
    // An hour reads its own index and writes the following one. The real hour 1 starts instead
    // from 8761, the end of the warm-up.
    const int inicio = n == 1 && !calentando ? ULTIMA + 1 : n;
    tds = {zona.TDS1[inicio], zona.TDS2[inicio], zona.TDS3[inicio], zona.TDS4[inicio], zona.TDS5[inicio]};
  }
  // There is no previous minute to take the coil outlets from, so they begin at the temperature of
  // the bottom node.
  salidaSerpentin = td[4];
  salidaSerpentinSolar = tds[4];

  for (int minuto = 1; minuto <= 60; ++minuto) {
    uso = equipo.TimpACS;
    if (d.deposito)
      uso = std::max(td[0], equipo.TbajaD);
    else if (d.depositoSolar)
      uso = std::max(tds[0], equipo.TimpACS);
    // The draw is converted at the temperature the store can give at this moment, so it is worked
    // out anew in each minute.
    const double demanda = a60 > 0 ? CaudalDeUso(a60, red, uso) : a60;
    if (!(a60 > 0)) uso = 60;
    // A dwelling within a block: its collectors serve all the block, its own boiler serves it alone.
    caudalEdificio = g.EsPiso() ? demanda * bloque : demanda;
    caudal = g.EsPiso() && central ? caudalEdificio : demanda;
    if (minuto == 60 && !calentando) {
      EscribirComun("CWT", float(demanda * 3600 * fraccion), 0);
      EscribirComun("TWC", float(uso), 0);
    }

    perdidas = bruta = 0;
    // Without a solar store to advance, the end of the minute equals its start, and the move of
    // tds further down changes nothing.
    tdsSiguiente = tds;
    // The order matters: the collectors set llegada and the flows, the solar store uses them and
    // sets tdsSiguiente, and the main store or SinDeposito reads both.
    if (d.captadores && (propia || !d.depositoSolar)) Captadores();
    if (d.depositoSolar) {
      if (propia) {
        AvanzarDepositoSolar();
        if (!calentando) {
          solarHora.TD[minuto] = tds;
          // Minute 60 fills slot 61 with the end of the hour, so the table needs one place more
          // than there are minutes.
          solarHora.TD[minuto + 1] = tdsSiguiente;
        }
      } else if (!calentando) {
        // Start and end are both taken over, so this installation meets the same solar store as
        // the one that simulated it.
        tds = solarHora.TD[minuto];
        tdsSiguiente = solarHora.TD[minuto + 1];
      }
    }
    if (d.deposito) {
      Deposito(minuto);
      td = siguiente;
    } else
      SinDeposito();
    tds = tdsSiguiente;
    if (minuto == 60 && !calentando) EscribirMinuto60();
  }

  if (d.depositoSolar && propia) {
    SerieHoraria* const series[] = {&zona.TDS1, &zona.TDS2, &zona.TDS3, &zona.TDS4, &zona.TDS5};
    for (int i = 0; i < 5; ++i) (*series[i])[n + 1] = tds[i];
  }
  // Handed back to equipo, from which the next hour takes its start.
  equipo.TemperaturasDeposito = d.deposito ? td : std::array<float, 5>{};
}

void HoraACS::EscribirMinuto60() {
  const double porBloque = g.EsPiso() ? bloque : 1;
  if (d.captadores && (propia || !d.depositoSolar)) {
    if (d.intercambiador) EscribirBombaSolar("WDEPS", intercambiadorSolar);
    EscribirBombaSolar("WCS", captadores);
    // Over the hour the pipes may gain heat from warm air; that counts as no loss. The clipped
    // value is also the one that CerrarHora passes on.
    r.tuberiaSolar = std::max(0.0, r.tuberiaSolar);
    // 6000 W x minutes are 0.1 kWh.
    EscribirComun("PTCS", float(r.tuberiaSolar * 0.001 / 60 / porBloque));
  }
  if (d.depositoSolar && propia) {
    if (d.apoyo != Apoyo::Directo) EscribirBombaSolar("WRECS", recirculacionSolar);
    EscribirComun("PDS", float(-r.depositoSolar * KWH / porBloque));
  }
  if (!d.deposito) return;
  if (conRetorno) EscribirBomba("WRET", ret);
  if (d.termoElectrico) return;
  const bool circuito =
      d.almacen == Almacen::Deposito && calefaccion; // its generator pump is written by the caller
  if (!circuito) EscribirBomba("WGEN1", gen1);
  if (hibrido && (d.almacen == Almacen::Generador || d.almacen == Almacen::IntercambDeposito))
    EscribirBomba("WGEN2", gen2);
  if (circuito || d.almacen == Almacen::Interacumulador || d.almacen == Almacen::IntercambDeposito)
    EscribirBomba("WDEP", dep);
  if (circuito) EscribirBomba("WINT", interc);
}

// Shares among dwellings, units of the record, and the block.
void HoraACS::CerrarHora() {
  const double porBloque = g.EsPiso() ? bloque : 1;
  r.tuberiaSolar /= porBloque;
  r.depositoSolar /= porBloque;
  r.solar /= porBloque; // below 0 in an hour in which the coil cools the store
  EscribirComun("EASC", float(r.solar / 3600));

  const double propias = gen1.suma + gen2.suma + dep.suma + interc.suma + ret.suma;
  const double solares = captadores.suma + intercambiadorSolar.suma + recirculacionSolar.suma;
  // From one equipment to what the record wants: a house counts its equipments, a dwelling with
  // its own boiler counts 1, and a central one in a block of 20 counts 0.05.
  const double factor = !g.EsPiso() ? equipo.NEquipos : central ? 1 / bloque : 1;
  // The sums hold 60 minutes of W, so dividing by 60 gives the mean of the hour.
  zona.ConsumoBombasACS[hora] += float((propias * factor + solares / porBloque) / 60);
  if (d.almacen == Almacen::Deposito && calefaccion && d.deposito) r.bombaGenerador = gen1.suma / 60 * factor;
  for (double* x : {&r.generador, &r.consumo, &r.noServida, &r.apoyo}) *x *= factor;
  // These two are left out of the loop above because AvanzarDeposito has already multiplied them
  // by the number of installations; just the division by the block remains.
  if (g.EsPiso() && central) {
    r.retorno /= bloque;
    r.deposito /= bloque;
  }
}

ResultadoACS HoraACS::Resultado() const {
  // Filled by position, so the order must follow the fields of ResultadoACS; two floats exchanged
  // here would still compile.
  return {float(r.noServida), float(r.generador), float(r.apoyo),         float(r.consumo),
          float(r.retorno),   float(r.deposito),  float(r.depositoSolar), float(r.tuberiaSolar),
          float(r.radiacion), float(r.solar),     float(r.bombaGenerador)};
}

ResultadoACS SimularACSHora(calculo& c, const EquipoHora& equipo) {
  HoraACS h(c, equipo);
  if (h.Posible()) h.Simular();
  return h.Resultado();
}
