// A run of one building: input, loads of each hour at the set points, systems that meet them, totals.
#include "calculo/bases_datos.h"
#include "calculo/calificacion/letras.h"
#include "calculo/calificacion/totales.h"
#include "calculo/cargas/cargas_internas.h"
#include "calculo/cargas/demanda_hora.h"
#include "calculo/cargas/humedad.h"
#include "calculo/cargas/iluminacion.h"
#include "calculo/clima/clima.h"
#include "calculo/envolvente/preparacion.h"
#include "calculo/envolvente/sombras_remotas.h"
#include "calculo/impedimentos.h"
#include "calculo/instalaciones/fotovoltaica.h"
#include "calculo/instalaciones/reparto_cargas.h"
#include "Edificio/clases_generador.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "Ufunbas/aire_humedo.h"
#include "Ufunbas/calendario.h"
#include "Ufunbas/puentes_termicos.h"

namespace {
using S = ServicioEnergia;

// Of the gauge. pasada: 0 loads, 1 systems.
void ActualizarProgreso(int hora, int pasada) {
  const int mes = TFunBas::MesDeHora(float(hora)), anterior = TFunBas::MesDeHora(float(hora - 1));
  // Loads fill the first half and systems the second, in steps of whole months by integer
  // division: January gives 4 and then 54, December 50 and then 100.
  const int porCiento = mes * 50 / 12 + (pasada == 1 ? 50 : 0);
  if (ejecucion) {
    ejecucion->porCiento = porCiento;
    return;
  }
  if (pasada == 0 && hora == 1) entorno.MostrarProgreso(true);
  if (mes != anterior) entorno.AvanzarProgreso(porCiento);
  if (pasada == 1 && anterior == 12 && hora > 1) entorno.MostrarProgreso(false);
}

// Carries what the two passes over the year share. Preparar must come first, since it clears the
// totals that the passes add to and builds recintos. Sistemas starts from the air and demand that
// Cargas settled, so the passes can't be swapped.
class Simulacion {
public:
  // Needs a building with at least one space, as zona is bound here. Hours run from 1 to 8760 and
  // serve as index, so aire has 8761 places and the one at 0 stays unused.
  Simulacion(calculo& c, valores_type& mapa)
      : c(c), mapa(mapa), edificio(*c.m_ptredificio), general(edificio.ObtenerDatosGenerales()),
        zona(*edificio.ObtenerRecinto(0)), aire(8761) {}

  void Preparar();
  void Cargas();
  void Sistemas();

private:
  void Aire(int hora, const char* modo);
  void Demanda(int hora, int recinto);
  bool ConvieneAireExterior(int hora, const Recinto& z) const;
  void CargasRecinto(int hora, int recinto);
  void DesviacionConsigna(int hora, int mes);

  calculo& c;
  valores_type& mapa;
  Edificio& edificio;
  const DatosGenerales general; // as the run found it
  Recinto& zona;
  std::vector<EntradasRecinto> recintos;
  std::vector<AireHora> aire; // as the loads pass settled it; the systems pass returns to it
  AireHora ahora;
  float diferencia = 0; // cooling less heating demand, W
  bool freecooling = false;
};

// Nothing else asks for the room's wet-bulb temperature, which takes long.
bool ConExpansionDirecta(const Edificio& edificio) {
  for (int i = 0; i < edificio.NumeroSistemas(); ++i)
    for (const auto& equipo : edificio.ObtenerSistema(i)->Instalaciones)
      if (MaquinaDe(equipo->Seleccion) == ClaseGenerador::Maquina::AireAire) return true;
  return false;
}

// Puts results back to zero before anything adds to them, then works out what does not change with
// the hour. The entries in recintos are built after the calls that work on c and mapa.
void Simulacion::Preparar() {
  // Results of the last run.
  static_cast<TablasMensuales&>(c) = {};
  c.AvisosEquipos.clear();
  c.Detalle = {};
  static const SeriesRecinto SIN_SERIES{};
  static const SeriesGeneradores SIN_GENERADORES{};
  for (int i = 0; i < edificio.NumeroRecintos(); ++i) {
    Recinto& z = *edificio.ObtenerRecinto(i);
    static_cast<SeriesRecinto&>(z) = SIN_SERIES;
    static_cast<SeriesGeneradores&>(z) = SIN_GENERADORES;
    z.HorasUso = 0;
  }
  c.HorasFueraConsignaCalefaccion = c.HorasFueraConsignaRefrigeracion = 0;
  c.DemandaCubierta = c.NoCubierta = c.SinSistema = c.CargaDefectoHora = {};
  CalcularConsumoIluminacion(c);

  SumarSuperficiesVolumenes(c);
  mapa.clear();
  RegistrarOpacos(c, mapa);
  CalcularTransmitancias(c);
  RegistrarSemitransparentes(c, mapa);
  RegistrarOtrosElementos(c, mapa);
  CalcularFactoresRespuesta(c);
  CalcularParametrosTerreno(c);
  TFunBas::EstimarLongitudesPuentesTermicos(edificio);
  CalcularParametrosZonaClimatica(c);
  SumarResultadosRecintos(c);
  CalcularPermeabilidadHuecos(c);
  CalcularFactoresSombraHuecos(c);
  CalcularPerfilesHuecos(c);
  c.AlturaEdificio = TFunBas::EstimarAlturaEdificio(edificio);
  recintos = EntradasDe(c, mapa);
  // Sistemas adds to this hour by hour, so without the reset a second run would pile up on the
  // first.
  c.DemandaACSAnual = 0;

  // All of these must hold at once. If one fails, ConvieneAireExterior answers no for the whole
  // run and the loads pass skips its humidity balance as well.
  freecooling = general.EsTerciario() && !general.SuUso().sinFreeCooling &&
                (general.TipoCO2 == CO2_SONDA_FREE || general.TipoCO2 == CO2_COEF_FREE) &&
                (general.ManejoVentilacion == AIRE_PRIMARIO_UT ||
                 general.ManejoVentilacion == AIRE_PRIMARIO_INDEP || general.ManejoVentilacion == AIRE_UTA);
}

// diferencia is an input here, so set it before the call when the air should follow a new demand.
void Simulacion::Aire(int hora, const char* modo) {
  ahora = CalcularVentilacionHora(c, hora, modo, diferencia);
}

// Reads ahora, so Aire must have run for the same hour.
void Simulacion::Demanda(int hora, int recinto) { DesglosarDemandaHora(c, recintos[recinto], hora, ahora); }

// The first space's moisture stands for all.
bool Simulacion::ConvieneAireExterior(int hora, const Recinto& z) const {
  // Outside air is considered with a cooling demand and a room warmer than outside: 25 °C against
  // 18 °C passes, equal temperatures do not. Just the sign of the demand counts, so the test holds
  // in the loads pass, in W, and in the systems pass, in kW.
  if (!freecooling || !(z.DemandaRefrigeracion[hora] > 0) || !(z.TSL[hora] > c.TSE[hora])) return false;
  if (general.UTAFreeCooling == FREE_TERMICO) return true;
  // Enthalpy counts moisture too, so outside air that is cooler but much damper than the room can
  // still be turned down.
  return general.UTAFreeCooling == FREE_ENTALPICO &&
         TFunBas::CalcularEntalpia(c.TSE[hora], c.WE[hora]) <
             TFunBas::CalcularEntalpia(z.TSL[hora], zona.WL[hora]);
}

// Air and demand depend on each other, so the demand is worked out up to three times: with the
// first air, with the air for the new difference, and with outside air if that pays. The last one
// stands.
void Simulacion::CargasRecinto(int hora, int recinto) {
  Recinto& z = *edificio.ObtenerRecinto(recinto);
  // diferencia still has the value of the space or hour before, or 0 at the start of the run.
  Aire(hora, MODO_SIN_FREE);
  CalcularCargasOpacosHora(c, recintos[recinto], hora);
  CalcularCargasHuecosHora(c, recintos[recinto], hora);
  Demanda(hora, recinto);
  diferencia = z.DemandaRefrigeracion[hora] - z.DemandaCalefaccion[hora];
  if (general.ManejoVentilacion == AIRE_UTA && general.ControlVent != FAN_COMPUERTAS && diferencia != 0) {
    Aire(hora, MODO_SIN_FREE);
    Demanda(hora, recinto);
  }
  // The room's humidity without any cooling coil; the systems pass settles it.
  if (freecooling && recinto == 0) CalcularBalanceHumedad(c, hora, 0, ahora.recuperador.latente);
  // Comes after the humidity balance because enthalpy control reads this hour's moisture of the
  // first space.
  if (ConvieneAireExterior(hora, z)) {
    Aire(hora, MODO_CON_FREE);
    Demanda(hora, recinto);
  }
  if (recinto == 0) aire[hora] = ahora;

  // From here on in kW.
  z.DCAL[hora] = z.DemandaCalefaccion[hora] *= 0.001f;
  // Negative cooling is cut to zero: -300 W gives 0 and 2500 W gives 2.5 kW.
  z.DREF[hora] = z.DemandaRefrigeracion[hora] = std::max(z.DemandaRefrigeracion[hora], 0.0f) * 0.001f;
  z.DVENT[hora] *= 0.001f;
  // Place 0 gathers the year, per m² of the space. Heating is kept as a negative number, so it is
  // subtracted: -2 kW for the hour over 100 m² adds 0.02.
  c.Demanda[S::Calefaccion][0] -= z.DCAL[hora] / z.Suelo_habitable_m2;
  c.Demanda[S::Refrigeracion][0] += z.DREF[hora] / z.Suelo_habitable_m2;
}

void Simulacion::Cargas() {
  int mes = 0;
  for (int hora = 1; hora <= 8760; ++hora) {
    ActualizarProgreso(hora, 0);
    // The solar terms are worked out once a month; mes starts at 0, which is no month, so hour 1
    // already triggers them.
    if (const int m = TFunBas::MesDeHora(float(hora)); m != mes) {
      mes = m;
      CalcularSolarHuecosHora(c, mes, recintos);
      CalcularSolarMurosHora(c, mes, recintos);
    }
    for (int s = 0; s < edificio.NumeroRecintos(); ++s) CargasRecinto(hora, s);
  }
}

// Leaves a negative deviation when the room is too cold and a positive one when it is too hot;
// Sistemas tells the two apart by that sign. An hour without people, without a set point above 0
// or outside the months of that service leaves DIFT alone.
void Simulacion::DesviacionConsigna(int hora, int mes) {
  const std::string& accion = general.AccionMes[mes];
  const float t = zona.TSL[hora];
  const bool ocupada = c.QOCUPShT[hora] > 0;
  if (c.TCR[hora] > 0 && t < c.TCR[hora] && (accion == MES_CALE || accion == MES_AMBOS) && ocupada)
    zona.DIFT[hora] = t - c.TCR[hora];
  else if (c.TRR[hora] > 0 && t > c.TRR[hora] && (accion == MES_REFRI || accion == MES_AMBOS) && ocupada)
    zona.DIFT[hora] = t - c.TRR[hora];
}

void Simulacion::Sistemas() {
  const DatosClimaticos clima = edificio.ObtenerDatosClimaticos();
  const float superficie = zona.Suelo_habitable_m2;
  const float presion = TFunBas::PresionAtmosferica(edificio.ObtenerLocalizacion().asnm);
  const bool expansionDirecta = ConExpansionDirecta(edificio);

  RepartirSuperficiesSistemas(c);
  for (int hora = 1; hora <= 8760; ++hora) {
    ActualizarProgreso(hora, 1);
    const int mes = TFunBas::MesDeHora(float(hora));

    // Hot water: each zone gets the whole demand of the building, which has one zone.
    const float q = float(c.CCACh[hora] * 0.01 * general.ConsumoAgua_litros_dia *
                          (60 - clima.TemperaturaAguaRed[mes]) * 4.184 / 3600);
    // With 100 litres a day, 5 % of them in this hour and mains water at 10 °C, q is 5 × 50 ×
    // 4.184 / 3600, about 0.29 kWh.
    for (int s = 0; s < edificio.NumeroRecintos(); ++s) {
      edificio.ObtenerRecinto(s)->DACS[hora] = edificio.ObtenerRecinto(s)->CargaACS[hora] = q;
      c.DemandaACSAnual += q;
    }
    c.Demanda[S::Calefaccion][mes] += zona.DCAL[hora] / superficie;
    c.Demanda[S::Refrigeracion][mes] += zona.DREF[hora] / superficie;
    c.Demanda[S::ACS][mes] += zona.CargaACS[hora] / superficie;

    // Takes back the air of the loads pass, since balancing the hour before may have left other
    // air in ahora.
    ahora = aire[hora];
    // Cooling coils see the room as the last hour left it.
    zona.WL[hora] = hora == 1 ? c.WE[1] : zona.WL[hora - 1];
    const float humeda =
        hora == 1 || !expansionDirecta
            ? 15.0f
            : TFunBas::CalcularTemperaturaHumeda(zona.TSL[hora - 1], zona.WL[hora - 1], presion);
    const float consigna = zona.DemandaCalefaccion[hora] < 0     ? c.TCR[hora]
                           : zona.DemandaRefrigeracion[hora] > 0 ? c.TRR[hora]
                                                                 : 0;
    SimularSistemasHora(c, {hora, c.THE[hora], humeda, consigna, c.TSE[hora], c.Detalle});

    // Load that the systems leave uncovered moves the room away from its set point here, so the
    // hour is balanced again and the deviation noted.
    if (general.Equipos_Defecto == "NO") {
      const float calor = c.CargaDefectoHora[S::Calefaccion] * 1000,
                  frio = c.CargaDefectoHora[S::Refrigeracion] * 1000;
      // Heating left over goes in as negative W and wins over cooling: 1.5 kW of heating gives
      // -1500, and 0.8 kW of cooling alone gives 800.
      const float noCubierta = calor != 0 ? -calor : frio;
      if (noCubierta != 0) {
        EquilibrarHora(c, recintos[0], hora, ahora, noCubierta);
        // Asked again because the balance may have changed the room temperature. The demands are
        // in kW by now, hence the 1000 to give Aire its W.
        if (ConvieneAireExterior(hora, zona)) {
          diferencia = 1000 * (zona.DemandaRefrigeracion[hora] - zona.DemandaCalefaccion[hora]);
          Aire(hora, MODO_CON_FREE);
          EquilibrarHora(c, recintos[0], hora, ahora, noCubierta);
        }
        DesviacionConsigna(hora, mes);
      }
    }
    if (c.QOCUPShT[hora] > 0) zona.HorasUso += 1;

    const float latente =
        float(zona.QFrioTotalHora[hora] - zona.QFrioSensibleHora[hora] + zona.DREFD[hora] * 0.3 / 0.7);
    // Settles this hour's moisture, from which the next hour starts, so it has to stay after the
    // systems.
    CalcularBalanceHumedad(c, hora, latente, ahora.recuperador.latente);

    c.EnergiaFinal[S::Ventilacion][mes] += zona.CV[hora] * 0.001f;
    c.ProduccionFotovoltaica[mes] += ProduccionFVHora(c, hora);
    c.ConsumoElectricoBombas[S::ACS][mes] += zona.ConsumoBombasACS[hora] * 0.001f;
    c.ConsumoElectricoBombas[S::Calefaccion][mes] += zona.ConsumoBombasCalefaccion[hora] * 0.001f;
    c.ConsumoElectricoBombas[S::Refrigeracion][mes] += zona.ConsumoBombasRefrigeracion[hora] * 0.001f;
    // Up to one degree off is let pass: -0.8 does not count, while -1.5 adds an hour to heating.
    if (zona.DIFT[hora] < -1) c.HorasFueraConsignaCalefaccion += 1;
    if (zona.DIFT[hora] > 1) c.HorasFueraConsignaRefrigeracion += 1;
  }
}

void SimularEdificio(calculo& c, valores_type& mapa) {
  Simulacion simulacion(c, mapa);
  simulacion.Preparar();
  simulacion.Cargas();
  simulacion.Sistemas();
  TotalizarServicios(c);
}
} // namespace

bool calculo::CalcularEdificio(valores_type& mapa, const std::string& modo) {
  if (TieneResultados) return true;
  // True means refused and told. An empty reason counts as no refusal, and the callers return the
  // opposite.
  const auto rechazada = [this](const std::string& motivo) {
    if (!motivo.empty()) entorno.Avisar(motivo + ". No se calcula", "AVISO");
    return !motivo.empty();
  };
  const auto calcular = [&] {
    // A measure changes neither climate nor loads: those of the building's own run stand.
    if (modo == RUN_TODO) {
      CargarCargasResidencial(*this);
      if (!GenerarClimaHorario(*this)) return false;
      GenerarCargasInternas(*this);
      CargarDatosHorarios(*this);
      if (!CargarCapitales(*this))
        return !rechazada("No hay datos de la provincia \"" + m_ptredificio->ObtenerLocalizacion().Provincia +
                          "\"");
      if (const std::string bases = ImpedimentoBases(*this); !bases.empty())
        return !rechazada(bases + ". Vuelva a instalar Dasno");
      Modo[S::ACS] = Modo[S::Calefaccion] = Modo[S::Refrigeracion] = SRV_NORMALES;
    }
    SimularEdificio(*this, mapa);
    FactorCierreBalance = CierreBalance(*this);
    TieneResultados = true;
    Calificar(*this);
    if (!Finitos(*this)) return !rechazada("Los datos del edificio no dan un resultado posible");
    if (modo == RUN_TODO) AvisarEquipos(*this); // a measure's run says nothing
    return true;
  };
  if (calcular()) return true;
  OlvidarResultados();
  return false;
}
