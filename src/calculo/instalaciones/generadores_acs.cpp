// Hot water: what the installation asks of its generator, and the generators that serve nothing else.
#include "calculo/instalaciones/bombas.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "calculo/instalaciones/disposicion_acs.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include "Edificio/clases_generador.h"
#include <algorithm>

namespace {
// The loss is in kW over the hour; the month sums it as kWh and the row shows W.
void escribirPerdidaRetorno(HoraInstalacion& h) {
  h.motor.PerdidasRecirculacion[h.mes] += h.agua.retorno;
  h.Escribir("PRET", h.agua.retorno * 1000);
}

// The return loop of an installation without a store; a store simulates its own.
void simularRetorno(HoraInstalacion& h) {
  const Instalaciones& e = h.instalacion;
  float bomba = 0; // W
  // 0 runs the loop in every hour, 1 only in hours with draw; any other value leaves it off, and
  // the rows are still written.
  if (e.NHretorno == 0 || (e.NHretorno == 1 && h.caudalACS > 0)) {
    const float lazos = InstalacionesACS(h.motor.m_ptredificio->ObtenerDatosGenerales(), e) / h.divisorBloque;
    bomba = lazos * PotenciaBomba(e.CaudalRET, e.PRET, e.RendRET, e.controlRET, 1) * 1000;
    // Loss against surroundings at 20 C: 50 m at 0.2 W/m K with water at 60 C lose 50 * 0.2 *
    // 0.001 * 40 = 0.4 kW per loop. The two limits keep odd input from turning the loss into a
    // gain.
    h.agua.retorno = lazos * std::max(e.Long_tuberias * e.Pot_perdida_m_tub * 0.001f, 0.0f) *
                     std::max(e.TimpACS - 20, 0.0f);
  }
  h.EscribirBomba("WRET", bomba);
  h.zona.ConsumoBombasACS[h.hora] += bomba;
  escribirPerdidaRetorno(h);
}

void cerrarACS(HoraInstalacion& h) {
  h.EscribirFila("ACS", h.cubierta.acs, h.consumo.acs);
  h.zona.QACSHora[h.hora] += h.cubierta.acs;
}

void calentador(HoraInstalacion& h) {
  // Without load the boiler is not simulated, but the row is written all the same.
  if (h.carga.acs > 0) {
    const Generado g = SimularCaldera(h, 1, h.carga.acs, 0);
    AnotarGenerado(h, g);
    AnotarCombustible1(h, 1);
    h.resto.acs = g.r.restanteACS;
  }
  cerrarACS(h);
}

void bombaDedicada(HoraInstalacion& h) {
  h.resto.acs = h.carga.acs;
  // With SCOP 3, a load of 3 kWh consumes 1 and takes 2 from the surroundings. Without SCOP the
  // whole load stays unserved.
  if (h.carga.acs > 0 && h.instalacion.SCOP > 0) {
    h.cubierta.acs = h.carga.acs;
    h.consumo.acs = h.carga.acs / h.instalacion.SCOP;
    h.ambiente.acs = h.cubierta.acs - h.consumo.acs;
    h.resto.acs = 0;
  }
  h.combustible1 = COMB_ELECTRICIDAD;
  cerrarACS(h);
}

void termoElectrico(HoraInstalacion& h) {
  // Has to come first: it fills h.agua, from which the rest of the method reads.
  h.SimularACS();
  if (h.instalacion.Retorno == RET_CON) escribirPerdidaRetorno(h);
  h.resto.acs = h.agua.noServida;
  // Resistance heat: what the store receives is what is consumed, with nothing from the
  // surroundings.
  h.cubierta.acs = h.consumo.acs = h.agua.generador;
  h.combustible1 = COMB_ELECTRICIDAD;
  cerrarACS(h);
  h.EscribirDeposito();
}

// Only these arrangements exist; another from an old file leaves the generator off.
bool tieneDeposito(const Instalaciones& e) {
  // A plain store counts only with a heat pump on its own, and the arrangement that is read must
  // have a store too.
  return (e.Distribucion == DIS_INTERACU_GENERADOR || e.Distribucion == DIS_INTERCAMB_DEPOSITO ||
          e.Distribucion == DIS_INTERACU_SOLAR ||
          (e.Distribucion == DIS_DEPOSITO && ClaseDe(e.Seleccion).BombaSola())) &&
         LeerDisposicion(e, SERV_ACS).deposito;
}

void generadorDeposito(HoraInstalacion& h) {
  Instalaciones& e = h.instalacion;
  h.SimularACS();
  if (e.Retorno == RET_CON) escribirPerdidaRetorno(h);
  h.resto.acs = h.agua.noServida;

  const bool hibrido = h.EsHibrido();
  // Same limit as in GeneradorDeposito: at equal temperatures the boiler runs.
  const bool quema = e.Seleccion == GEN_CALDERA || (hibrido && e.EControlTe >= h.TempSecaExt);
  const int caldera = hibrido ? 2 : 1;
  // Enough for a coil or exchanger of the generator's own, where the minute steps have already
  // worked out the consumption. The other two arrangements replace it below.
  Generado g{{h.agua.generador, 0, 0, 0, 0}, h.agua.consumo};
  if (e.Distribucion != DIS_INTERACU_GENERADOR && e.Distribucion != DIS_INTERCAMB_DEPOSITO) {
    // This store tells what it takes, not what that costs.
    g = quema ? SimularCaldera(h, caldera, h.agua.generador, 0)
              : SimularBombaCalorACS(h, h.agua.generador, 0);
    // Added to what the store could not serve, not put in its place.
    h.resto.acs += g.r.restanteACS;
  }
  AnotarGenerado(h, g);
  if (quema)
    AnotarCombustible1(h, caldera);
  else {
    h.combustible1 = COMB_ELECTRICIDAD;
    h.ambiente.acs = h.cubierta.acs - h.consumo.acs;
  }

  // Q and C keep the generator's share before the back-up joins the totals, since the rows may
  // show them apart. The back-up adds the same to heat and consumption: 3 from 1 with 0.5 more
  // becomes 3.5 from 1.5, and the ambient heat stays 2.
  const float Q = h.cubierta.acs, C = h.consumo.acs, R = quema ? 0 : h.agua.apoyo;
  h.cubierta.acs += R;
  h.consumo.acs += R;
  h.zona.QACSHora[h.hora] += h.cubierta.acs;
  if (!quema) h.zona.ApoyoACSHora[h.hora] += R * 1000;
  // A hybrid writes both rows every hour, with zeros for the half that rests, and sums each half
  // on its own.
  if (hibrido) {
    (quema ? e.ConsumoACSAcumulado2 : e.ConsumoACSAcumulado) += h.consumo.acs;
    (quema ? e.ACSCubiertoAcumulado2 : e.ACSCubiertoAcumulado) += h.cubierta.acs;
    h.EscribirFila("ACS", quema ? 0 : Q + R, quema ? 0 : C + R, "BC");
    h.EscribirFila("ACS", quema ? Q : 0, quema ? C : 0, "CA");
  } else {
    h.EscribirFila("ACS", Q, C);
    if (!quema) h.EscribirFila("ACS", R, R, "RA");
  }
  h.EscribirDeposito();
}
} // namespace

void SoloACS(HoraInstalacion& h) {
  const Instalaciones& e = h.instalacion;
  const std::string& clase = e.Seleccion;
  if (clase == GEN_TERMO || clase == GEN_INTERACUMULADOR) return termoElectrico(h);
  if (ClaseDe(clase).ConDeposito()) {
    // Without a valid store nothing is simulated or written for the hour.
    if (tieneDeposito(e)) generadorDeposito(h);
    return;
  }
  const bool dedicada = clase == GEN_BC_DEDICADA;
  // These cases replace the load by what the minute simulation asks of the generator. The others,
  // such as a central installation, keep the load that the hour came with.
  if (dedicada || (e.TipoInstalacionesG == TIPOL_INDIVIDUAL &&
                   (e.Distribucion2 == DIS_DIRECTO || e.Distribucion2 == DIS_INTERCAMBIADOR))) {
    h.SimularACS();
    h.carga.acs = h.agua.generador;
    h.resto.acs = 0;
    if (e.Retorno == RET_CON) {
      simularRetorno(h);
      // The loop's loss is load for the generator too, so it has to be added before the generator
      // runs.
      h.carga.acs += h.agua.retorno;
    }
  }
  dedicada ? bombaDedicada(h) : calentador(h);
}

// Only prepares the hot-water load; the generator that also heats is run elsewhere.
void CabezaACSCalefaccion(HoraInstalacion& h) {
  const Instalaciones& e = h.instalacion;
  h.SimularACS();
  h.EscribirDeposito();
  h.carga.acs = h.agua.generador;
  h.resto.acs = 0;
  if (e.Retorno != RET_CON) return;
  // A temperature other than 0 tells that there is a store. Its simulation has dealt with the
  // loop, so the loss is only reported and not added to the load again.
  if (e.TemperaturasDeposito[0] != 0) return escribirPerdidaRetorno(h);
  simularRetorno(h); // without a store the generator warms the loop
  h.carga.acs += h.agua.retorno;
}
