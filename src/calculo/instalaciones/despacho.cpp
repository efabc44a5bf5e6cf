// The building's loads of one hour, shared among its systems by the area each serves.
#include "calculo/calculo.h"
#include "calculo/instalaciones/instalacion_acs.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/xml.h"
#include "Ufunbas/Ufunbas.h"
#include <algorithm>

namespace {
// The powers weigh the systems when the floor is shared, and tell whether a system can do anything
// at all. They do not cap a load here.
struct Potencias {
  float calor = 0, frio = 0; // kW
  bool estacional = false;   // described by an efficiency: no capacity, serves the whole floor
};

bool EsExpansionDirecta(const std::string& s) {
  return s == GEN_VENTANA || s == GEN_SPLIT || s == GEN_CONDUCTOS || s == GEN_MULTISPLIT || s == GEN_VRV ||
         s == GEN_ROOFTOP;
}

// Reads the first record alone, so callers must check that there is one. A selection that does not
// go with the service leaves both powers at 0, and such a system then gets no floor area.
Potencias PotenciasSistema(const SistemaResidencial& sistema) {
  const Instalaciones& e = *sistema.ObtenerInstalacion(0);
  const std::string &s = e.Seleccion, &servicio = sistema.Tipo_sistema;
  if (s == GEN_EST_AGUA || s == GEN_EST_REFRIGERANTE || s == GEN_EST) return {0, 0, true};
  const bool acsCalor = servicio == SERV_ACSCAL, calor = servicio == SERV_CALEFACCION;
  const bool frio = servicio == SERV_REFRIGERACION, ambos = servicio == SERV_CALREF;
  Potencias p;
  if (s == GEN_CALDERA && (acsCalor || calor)) p.calor = e.QcalorCaldera1;
  if (s == GEN_CALDERA_MIXTA && acsCalor) p.calor = e.QcalorCaldera1;
  // A hybrid counts the mean of its two generators: 24 and 8 kW weigh as 16.
  if (s == GEN_HIBRIDO && (acsCalor || calor)) p.calor = (e.QcalorCaldera1 + e.QcalorBC1) * 0.5f;
  if (s == GEN_RADIADORES && calor) p.calor = e.RadiadorElectrico;
  if (s == GEN_BC && (acsCalor || calor || ambos)) p.calor = e.QcalorBC1;
  // Under the service for heating and cooling all direct expansion units heat; under heating alone
  // only the rooftop unit counts.
  if (EsExpansionDirecta(s) && (ambos || (calor && s == GEN_ROOFTOP))) p.calor = e.QcalorBC1;
  if ((s == GEN_BC || EsExpansionDirecta(s)) && (frio || ambos)) p.frio = e.QFrioTot1;
  if (s == GEN_ENFRIADORA && frio) p.frio = e.QFrioTot1;
  p.calor *= e.NEquipos;
  p.frio *= e.NEquipos;
  return p;
}

bool EsDeVentilacion(const SistemaResidencial& sistema) {
  const Instalaciones& e = *sistema.ObtenerInstalacion(0);
  return e.Emisor == EMI_SV || e.Seleccion == GEN_ROOFTOP;
}

struct Cargas {
  float acs = 0, calor = 0, frio = 0; // kWh
};
// Drops the residue that float subtraction leaves, and negative values with it.
float Despreciar(float x) { return x < 0.001f ? 0 : x; }
} // namespace

// Belongs before the first hour: it clears what the records accumulate and sets the areas that
// SimularSistemasHora divides by. The totals of a group must be complete before a share can be
// taken, hence two passes. Each group shares the full floor on its own: on 100 m2, plain systems
// of 6 and 2 kW get 75 and 25 m2, while a single system with EMI_SV still gets 100.
void calculo::RepartirSuperficiesSistemas() {
  Edificio& edificio = *m_ptredificio;
  const float superficie = edificio.ObtenerRecinto(0)->Suelo_habitable_m2;
  *solarHora = {};
  Potencias grupo[2]; // plain systems, those that treat the ventilation air
  for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
    SistemaResidencial& s = *edificio.ObtenerSistema(i);
    for (auto& equipo : s.Instalaciones) {
      // Assigning through the base classes clears just those parts; the rest of the record stays
      // as it was.
      static_cast<SumasInstalacion&>(*equipo) = {};
      static_cast<EstadoDeposito&>(*equipo) = {};
    }
    if (s.NumeroInstalaciones() == 0) continue;
    const Potencias p = PotenciasSistema(s);
    Potencias& g = grupo[s.ObtenerInstalacion(0)->Emisor == EMI_SV];
    g.calor += p.calor;
    g.frio += p.frio;
  }
  for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
    SistemaResidencial& s = *edificio.ObtenerSistema(i);
    if (s.NumeroInstalaciones() == 0) continue;
    const Instalaciones& e = *s.ObtenerInstalacion(0);
    const Potencias p = PotenciasSistema(s), &g = grupo[e.Emisor == EMI_SV];
    if (!p.estacional) {
      s.Sup_Calefaccion = g.calor > 0 ? superficie * p.calor / g.calor : 0;
      s.Sup_Refrigeracion = g.frio > 0 ? superficie * p.frio / g.frio : 0;
      continue;
    }
    const std::string& servicio = s.Tipo_sistema;
    // Having no capacity to weigh, these take the whole floor for what they serve. GEN_EST_AGUA
    // also heats under the service that joins hot water and heating; GEN_EST gets an area for
    // plain heating only.
    const bool agua = e.Seleccion == GEN_EST_AGUA, individual = e.Seleccion == GEN_EST;
    const bool ambos = servicio == SERV_CALREF && !individual;
    if (servicio == SERV_CALEFACCION || ambos || (servicio == SERV_ACSCAL && agua))
      s.Sup_Calefaccion = superficie;
    if (ambos || (servicio == SERV_REFRIGERACION && !individual)) s.Sup_Refrigeracion = superficie;
  }
}

// Lists each system that covered nothing of a service it is meant to give, though the building has
// a demand for it.
void calculo::AvisarSistemasSinEfecto() const {
  std::string lista;
  for (int i = 0; i < m_ptredificio->NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *m_ptredificio->ObtenerSistema(i);
    if (s.NumeroInstalaciones() == 0) continue;
    Cargas cubierta, resto;
    for (const auto& e : s.Instalaciones) {
      cubierta.acs += e->ACSCubiertoAcumulado + e->ACSCubiertoAcumulado2;
      cubierta.calor += e->CalorCubiertoAcumulado + e->CalorCubiertoAcumulado2;
      cubierta.frio += e->FrioCubiertoAcumulado;
      // Cover adds up over the records, but what is left is overwritten, so the last record
      // decides, as it does in the hourly run.
      resto = {e->ACSSinCubrir, e->CalorSinCubrir, e->FrioSinCubrir};
    }
    // Without capacity a system is not even asked.
    const Potencias p = PotenciasSistema(s);
    const auto apagado = [&](const char* servicio, float demanda, float potencia, float cubierta,
                             float resto) {
      // The service is searched as part of the text, so a combined service is tested for each of
      // its halves. Silence needs a cause: more than 1 kWh left over, or no capacity. Hot water
      // passes a power of 1, so there only the remainder counts.
      return s.Tipo_sistema.find(servicio) != std::string::npos && demanda > 0 && !(cubierta > 0) &&
             (resto > 1 || !(potencia > 0 || p.estacional));
    };
    if (apagado("ACS", DemandaACSAnual, 1, cubierta.acs, resto.acs) ||
        apagado("Calefaccion", DemandaCalefaccion[0], p.calor, cubierta.calor, resto.calor) ||
        apagado("Refrigeracion", DemandaRefrigeracion[0], p.frio, cubierta.frio, resto.frio))
      lista += "\n" + s.Nombre_sistema + ": " + s.ObtenerInstalacion(0)->Seleccion;
  }
  // The list is remembered, so the same warning does not come back after every calculation. An
  // empty list is stored too, and a fault that returns later is told again.
  if (!lista.empty() && lista != entorno.SistemasSinEfecto)
    entorno.Avisar(
        "No cubren nada de lo que se les pide. Revise su potencia, su rendimiento y, si lo tienen, "
        "su depósito:" +
            lista,
        "AVISO");
  entorno.SistemasSinEfecto = lista;
}

// Loads come signed: QC is negative when heat is needed, QR positive when cooling is, and QV
// positive for heating the ventilation air and negative for cooling it. Systems are served in
// index order, each offered no more than is still left, and the remainder goes to the default
// equipment. The areas must have been shared out before, and the floor area must not be 0.
void calculo::SimularSistemasHora(float TemperaturaHumedaExterior, float TemperaturaHumedaInterior,
                                  float ConsignaHora, float TemperaturaExterior, int Hora, XMLNode ItemHora,
                                  bool HaySistVent) {
  ActualizarProgreso(Hora, 1);
  Edificio& edificio = *m_ptredificio;
  const DatosGenerales& general = edificio.ObtenerDatosGenerales();
  Recinto& z = *edificio.ObtenerRecinto(0);
  const float A = z.Suelo_habitable_m2;
  const float QA = z.CargaACS[Hora], QC = z.DCAL[Hora], QR = z.DREF[Hora], QV = z.DVENT[Hora];
  const int n = edificio.NumeroSistemas();

  float SA = 0, SC = 0, SR = 0;
  for (int i = 0; i < n; ++i) {
    const SistemaResidencial& s = *edificio.ObtenerSistema(i);
    SA += s.Sup_ACS;
    SC += s.Sup_Calefaccion;
    SR += s.Sup_Refrigeracion;
  }
  // Areas may overlap and add up to more than the floor; without the cap more than the whole load
  // would be handed out.
  SA = std::min(SA, A);
  SC = std::min(SC, A);
  SR = std::min(SR, A);

  // Every record of a system gets the same shares; what the last one leaves counts.
  const auto simular = [&](int i, const Cargas& parte) {
    Cargas resto = parte;
    SistemaResidencial& s = *edificio.ObtenerSistema(i);
    for (int j = 0; j < s.NumeroInstalaciones(); ++j)
      SimularInstalacionHora(TemperaturaHumedaExterior, TemperaturaHumedaInterior, ConsignaHora,
                             TemperaturaExterior, *s.ObtenerInstalacion(j), s.Tipo_sistema, parte.acs,
                             parte.calor, parte.frio, resto.acs, resto.calor, resto.frio, Hora, ItemHora, i);
    return resto;
  };

  // Systems that treat the ventilation air take its share of the load first, but under an air-handling unit.
  const bool porAire = HaySistVent && general.ManejoVentilacion != AIRE_UTA;
  Cargas dada{QA * SA / A, -QC * SC / A, QR * SR / A};
  float calorTotal = -QC, frioTotal = QR;
  if (porAire) {
    float sobraCalor = 0, sobraFrio = 0;
    for (int i = 0; i < n; ++i) {
      const SistemaResidencial& s = *edificio.ObtenerSistema(i);
      if (s.NumeroInstalaciones() == 0 || !EsDeVentilacion(s)) continue;
      Cargas parte;
      if (QV > 0 && s.Sup_Calefaccion != 0) parte.calor = QV * s.Sup_Calefaccion / SC;
      if (QV < 0 && s.Sup_Refrigeracion != 0) parte.frio = -QV * s.Sup_Refrigeracion / SR;
      const Cargas resto = simular(i, parte);
      sobraCalor += resto.calor;
      sobraFrio += resto.frio;
    }
    // QC and QV have opposite signs when heating: with QC = -5 and QV = 1, the ventilation systems
    // are offered 1 kWh and the others share 4. What the former left over joins the balance below.
    calorTotal = -(QC + QV);
    frioTotal = QR + QV;
    dada.calor = QV > 0 ? sobraCalor + calorTotal * SC / A : 0;
    dada.frio = QV > 0 ? 0 : frioTotal * SR / A + sobraFrio;
  }

  Cargas queda = dada;
  for (int i = 0; i < n; ++i) {
    const SistemaResidencial& s = *edificio.ObtenerSistema(i);
    if (s.NumeroInstalaciones() == 0 || (porAire && EsDeVentilacion(s))) continue;
    Cargas parte;
    // The minimum matters when areas overlap. Two systems with 100 m2 each on a floor of 100 are
    // both due the full 5 kWh; if the first covers 3, the second is offered the 2 that remain.
    if (dada.acs != 0 && s.Sup_ACS != 0) parte.acs = std::min(dada.acs * s.Sup_ACS / SA, queda.acs);
    if (QC != 0 && s.Sup_Calefaccion != 0)
      parte.calor = std::min(calorTotal * s.Sup_Calefaccion / SC, queda.calor);
    if (QR != 0 && s.Sup_Refrigeracion != 0)
      parte.frio = std::min(frioTotal * s.Sup_Refrigeracion / SR, queda.frio);
    const Cargas resto = simular(i, parte);
    // Takes off what was covered, which is the part offered less what came back.
    queda.acs += resto.acs - parte.acs;
    queda.calor += resto.calor - parte.calor;
    queda.frio += resto.frio - parte.frio;
  }

  NoCubiertaACS = Despreciar(queda.acs);
  NoCubiertaCalefaccion = Despreciar(queda.calor);
  NoCubiertaRefrigeracion = Despreciar(queda.frio);
  DemandaCubiertaACS += dada.acs - NoCubiertaACS;
  DemandaCubiertaCalefaccion += dada.calor - NoCubiertaCalefaccion;
  DemandaCubiertaRefrigeracion += dada.frio - NoCubiertaRefrigeracion;
  // With 80 of 100 m2 served, a fifth of the load has no system. This load was never offered to
  // one, so it is kept apart from the uncovered one.
  SinSistemaACS = QA * (A - SA) / A;
  SinSistemaCalefaccion = QC == 0 ? 0 : -(HaySistVent ? QC + QV : QC) * (A - SC) / A;
  SinSistemaRefrigeracion = QR == 0 ? 0 : (HaySistVent ? QR + QV : QR) * (A - SR) / A;
  CargaDefectoACSHora = NoCubiertaACS + SinSistemaACS;
  CargaDefectoCalefaccionHora = NoCubiertaCalefaccion + SinSistemaCalefaccion;
  CargaDefectoRefrigeracionHora = NoCubiertaRefrigeracion + SinSistemaRefrigeracion;

  // Default equipment covers the rest where the project says so.
  const int mes = TFunBas::MesDeHora(float(Hora));
  // Recorded in Wh whatever the project says. Hot water is charged to default equipment unless the
  // setting is "NO", heating and cooling only when it is "SI"; any other text therefore means hot
  // water alone.
  z.DACSD[Hora] = CargaDefectoACSHora * 1000;
  if (general.Equipos_Defecto != "NO") ConsumoDefectoACS[mes] += CargaDefectoACSHora / RENDACS;
  if (general.Equipos_Defecto == "SI") {
    ConsumoDefectoCalefaccion[mes] += CargaDefectoCalefaccionHora / RENDCALE;
    ConsumoDefectoRefrigeracion[mes] += CargaDefectoRefrigeracionHora / RENDREFRI;
    z.DCALD[Hora] = CargaDefectoCalefaccionHora * 1000;
    z.DREFD[Hora] = CargaDefectoRefrigeracionHora * 1000;
  }
}
