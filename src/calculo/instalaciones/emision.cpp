// Auxiliary electricity of the distribution: emitter fans and the pumps of the water circuits.
#include "calculo/instalaciones/bombas.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include "Edificio/textos.h"

namespace {
// The _SV variants count as fan emitters too. Other emitters get neither fan consumption nor a
// WVEMI row from the two Emision functions.
bool EmisorConVentilador(const Instalaciones& e) {
  return e.Emisor == EMI_FANCOIL || e.Emisor == EMI_CONDUCTOS || e.Emisor == EMI_FANCOIL_SV ||
         e.Emisor == EMI_CONDUCTOS_SV;
}

// kW
float potenciaVentiladores(const HoraInstalacion& h) {
  const Instalaciones& e = h.instalacion;
  return h.Total(PotenciaVentiladoresEmisores(e.NEmisores, e.CaudalVent, e.SaltoPVent, e.rendVent));
}

// Adds the same hour to two tallies with different units: the month by service in kWh, the hour of
// the zone in Wh. So 0.15 kW adds 0.15 to the first and 150 to the second. Both accumulate, so a
// second call in the same hour would count the fans twice.
void anotarVentiladores(HoraInstalacion& h, float kW) {
  const auto servicio = h.frio ? ServicioEnergia::Refrigeracion : ServicioEnergia::Calefaccion;
  h.motor.ConsumoElectricoVentiladores[servicio][h.mes] += kW;
  (h.frio ? h.zona.VentiladoresFrioHora : h.zona.VentiladoresCalorHora)[h.hora] += kW * 1000;
}

void escribirVentiladores(const HoraInstalacion& h, float valor) {
  h.Escribir(std::string("WVEMI") + h.sufijo, valor);
}

// Hands out a reference into the cooling or heating series, so callers add with += and leave what
// is already booked for that hour.
float& bombasHora(HoraInstalacion& h) {
  return (h.frio ? h.zona.ConsumoBombasRefrigeracion : h.zona.ConsumoBombasCalefaccion)[h.hora];
}

// W
float PotenciaBombaGEN1(const HoraInstalacion& h) {
  // The generator circuits pass a part load of 1, whatever the load is; the zone pump takes the
  // real x. The factor 1000 turns kW into W.
  const Instalaciones& e = h.instalacion;
  return h.Total(PotenciaBomba(e.CaudalGEN1, e.PGEN1, e.RendGEN1, e.controlGEN1, 1) * 1000);
}
float PotenciaBombaGEN2(const HoraInstalacion& h) {
  const Instalaciones& e = h.instalacion;
  return h.Total(PotenciaBomba(e.CaudalGEN2, e.PGEN2, e.RendGEN2, e.controlGEN2, 1) * 1000);
}
float PotenciaBombaSBZ(const HoraInstalacion& h, float x) {
  const Instalaciones& e = h.instalacion;
  return h.Total(PotenciaBomba(e.CaudalSBZ, e.PSBZ, e.RendSBZ, e.controlSBZ, x) * 1000);
}
} // namespace

// Hours without load still write their rows, with zeros. The zone pump has a share only with a
// collector; otherwise WSBZ isn't written and the generator pump is the whole of the circuit.
void EmisionAgua(HoraInstalacion& h, float x, BombaGEN1 gen1) {
  // A generator that is off moves no water; what the heat pump of a hybrid leaves still goes round.
  const bool hayCarga = h.Carga() > 0 && (h.Cubierta() > 0 || h.EsHibrido());
  if (EmisorConVentilador(h.instalacion)) {
    const float kW = hayCarga ? potenciaVentiladores(h) : 0;
    anotarVentiladores(h, kW);
    escribirVentiladores(h, kW);
  }
  const float generador = hayCarga && gen1 == BombaGEN1::Normal ? PotenciaBombaGEN1(h) : 0;
  h.EscribirBomba("WGEN1", generador);
  float zonas = 0;
  if (h.instalacion.Distribucion == DIS_CON_COLECTOR) {
    if (hayCarga) zonas = PotenciaBombaSBZ(h, x);
    h.EscribirBomba("WSBZ", zonas);
  }
  bombasHora(h) += generador + zonas;
}

// Two different heats steer this: calor switches fans and zone pump, while h.carga decides about
// the generator pump.
void EmisionACSCalefaccion(HoraInstalacion& h, float calor, float x, BombaGEN1 gen1) {
  const bool ventilador = EmisorConVentilador(h.instalacion);
  if (calor > 0) {
    if (ventilador) {
      const float kW = potenciaVentiladores(h);
      anotarVentiladores(h, kW);
      escribirVentiladores(h, gen1 == BombaGEN1::SinFila ? kW * 1000 : kW);
    }
    const float zonas = PotenciaBombaSBZ(h, x);
    bombasHora(h) += zonas;
    h.EscribirBomba("WSBZ", zonas);
  } else {
    if (ventilador) escribirVentiladores(h, 0);
    h.EscribirBomba("WSBZ", 0);
  }

  if (gen1 == BombaGEN1::SinFila) return;
  float generador = 0;
  // The pump of the generator may already be partly booked by the store, so only the difference is
  // added: of 60 W with 20 W booked, 40 W. The row shows the full 60 W. With hot water alone
  // nothing is added and the row repeats the booked figure.
  if (gen1 == BombaGEN1::Normal && h.carga.calor > 0) {
    generador = PotenciaBombaGEN1(h);
    bombasHora(h) += generador - h.agua.bombaGenerador; // the store has counted its share of the circuit
  } else if (gen1 == BombaGEN1::Normal && h.carga.acs > 0) {
    generador = h.agua.bombaGenerador;
  }
  h.EscribirBomba("WGEN1", generador);
}

void VentiladorInterior(HoraInstalacion& h) {
  if (h.instalacion.ConsumoEmisor != VENT_ANADIR) return;
  const float kW = h.Cubierta() > 0 ? potenciaVentiladores(h) : 0;
  anotarVentiladores(h, kW);
  escribirVentiladores(h, kW);
}

// With hot water and heating together, the pump is split in halves between both services: 80 W
// gives 40 W to each, while the WGEN2 row keeps the 80 W.
void BombaCalderaHibrido(HoraInstalacion& h, bool enMarcha) {
  const float W = enMarcha ? PotenciaBombaGEN2(h) : 0;
  const bool conACS = h.servicio == SERV_ACSCAL;
  bombasHora(h) += conACS ? W / 2 : W;
  if (conACS) h.zona.ConsumoBombasACS[h.hora] += W / 2;
  h.EscribirBomba("WGEN2", W);
}
