// The solar half of a hot-water installation, minute by minute: collectors, their pipes and their store.
#include "calculo/instalaciones/hora_acs.h"
#include "calculo/instalaciones/reparto_cargas.h"
#include "Ufunbas/captadores.h"
#include <cmath>

// Collector field, its pipes and, where there is one, the exchanger to the store.
void HoraACS::Captadores() {
  // Written as negations so that a NaN stops the field too. The zero flows also stop the coil or
  // inlet that the stores would be fed through; perdidas and bruta are already 0 from the start of
  // the minute.
  if (!(g_ > 0) || !(area > 0) || !(g.Caudal_Col_ST > 0)) {
    potenciaNeta = caudalCaptadores = caudalIntercambiador = 0;
    return;
  }
  caudalCaptadores = g.Caudal_Col_ST / 3600;
  r.radiacion += parteSolar * area * g_ / 60 / (g.EsPiso() ? bloque : 1);
  const double fondo = tds[4];
  // The water returns to the field as the last minute left it: from the main store's coil, the
  // bottom of the solar store, or the solar store's own coil.
  const double inicio = d.apoyo == Apoyo::Serpentin ? salidaSerpentin
                        : d.intercambiador          ? fondo
                                                    : salidaSerpentinSolar;

  // Half the length goes to each leg, out and back, so tuberia is the loss of one leg in W per
  // degree.
  const double exterior = c.TSE[n], tuberia = g.Long_Tub_ST * 0.5 * g.PerdCalor_Tub_ST,
               w = caudalCaptadores * CP;
  // From the water that comes back to the field to the water that arrives at the store side.
  const auto pasar = [&](double retorno, double enfriada) {
    // With tuberia 5, exterior 10, w 200 and both arguments 40, ida is 150 W and the field gets
    // 39.25. A bruta of 2000 W raises that to 49.25, vuelta is 196.25 W, and potenciaNeta is
    // 1653.75 W.
    const double ida = tuberia * (retorno - exterior), entradaCampo = enfriada - ida / w;
    bruta = TFunBas::CalcularPotenciaCaptadores(float(g.N_colec_term), g.Sup_colec_term, g.AA_colec_term,
                                                g.BB_colec_term, g.CC_colec_term,
                                                float(g.Caudal_Col_ST / area), float(entradaCampo), float(g_),
                                                float(exterior), g.Control_Tmin_ST, CP);
    const double salidaCampo = entradaCampo + bruta / w, vuelta = tuberia * (salidaCampo - exterior);
    llegada = salidaCampo - vuelta / w;
    perdidas = ida + vuelta;
    potenciaNeta = bruta - perdidas;
  };
  pasar(inicio, inicio);
  captadores.Marcha(potenciaNeta > 0);

  if (d.intercambiador) {
    caudalIntercambiador = g.Caudal_Dep_ST / 3600;
    const auto intercambiar = [&] {
      return CalcularIntercambiador({float(caudalCaptadores), CP, float(llegada)},
                                    {float(caudalIntercambiador), CP, float(fondo)}, g.Efi_Inter_ST * 0.01f);
    };
    float retorno = float(inicio), hacia = float(fondo);
    // Field and exchanger depend on each other's outlet, so they are solved in turns, at most 11.
    // It ends early when the heat given to the store is within 1 % of the net power, 10 W in 1000,
    // or when the field gives nothing.
    for (int pase = 0; pase < 11; ++pase) {
      const float anterior = retorno;
      retorno = intercambiar().lado1;
      pasar(anterior, retorno);
      hacia = intercambiar().lado2;
      const double calor = caudalIntercambiador * CP * (hacia - fondo);
      if (bruta == 0 || std::abs(calor - potenciaNeta) < 0.01 * std::abs(potenciaNeta)) break;
    }
    // From here llegada is the water that enters the store, no longer what comes from the
    // collectors.
    llegada = hacia;
    intercambiadorSolar.Marcha(bruta != 0 && potenciaNeta > 0);
  }
  // A coil also takes what the pipes gain from warm air; an exchanger stands still without the collectors.
  if (potenciaNeta > 0 && !(d.intercambiador && bruta == 0))
    r.tuberiaSolar += parteSolar * perdidas;
  else
    potenciaNeta = caudalCaptadores = caudalIntercambiador = perdidas = 0;
}

// The water runs through an exchanger that the solar store feeds.
SalidasIntercambiador HoraACS::AlPaso() const {
  // Side 1 is the mains water being warmed, side 2 the solar water that cools. SinDeposito and
  // AvanzarDepositoSolar both ask in the same minute and agree because tds has not moved on yet.
  return CalcularIntercambiador({float(caudalEdificio), CP, float(red)}, {g.Caudal_Rec_ST / 3600, CP, tds[0]},
                                equipo.EfiIntercamb * 0.01f);
}

void HoraACS::AvanzarDepositoSolar() {
  EntradaDepositoACS& e = entradaSolar;
  e.TD = tds;
  e.TemperaturaEntrada2 = float(llegada);
  if (d.intercambiador) {
    e.CaudalEntrada2 = float(caudalIntercambiador);
    e.NodoEntrada2 = 3;
  } else {
    e.AreaSerpentin2 = g.Area_Serp_ST;
    e.CaudalSerpentin2 = float(caudalCaptadores);
  }
  if (d.apoyo == Apoyo::Directo) { // the water passes through on its way
    e.CaudalConsumo = float(caudalEdificio);
    e.TemperaturaAguaFria = float(red);
  } else {
    const float recirculado = g.Caudal_Rec_ST / 3600;
    bool marcha;
    if (d.almacen == Almacen::Intercambiador) {
      marcha = caudalEdificio > 0 && recirculado > 0;
      e.TemperaturaAguaFria = AlPaso().lado2;
    } else {
      marcha = td[4] < tds[0] && recirculado > 0;
      // salidaSerpentin is still that of the previous minute, as the main store advances after
      // this one.
      e.TemperaturaAguaFria = d.apoyo == Apoyo::RecirculadoS ? salidaSerpentin : td[4];
    }
    e.CaudalConsumo = marcha ? recirculado : 0;
    recirculacionSolar.Marcha(marcha);
  }
  const SalidaDepositoACS s = tanqueSolar.SimularDepositoACS(e);
  // Kept apart from tds, because the main store still has to read the temperatures of the minute's
  // start.
  tdsSiguiente = s.TD;
  salidaSerpentinSolar = s.TSalidaSerpentin2;
  if (!calentando) {
    r.depositoSolar += s.EnergiaAmbiente;
    r.solar += 0.001 * (s.EnergiaSerpentin2 + s.EnergiaEntrada2 + perdidas * 60);
  }
  if (s.TD[0] > 95)
    AnotarAvisoEquipos(
        c, "Demasiados colectores térmicos solares, la instalación llega al estancamiento. La "
           "simulación de la instalación de ACS puede ser no correcta. Reduzca «Número captadores» en "
           "«Instalaciones», «E.Solar térmica  (sistema centralizado)»");
}
