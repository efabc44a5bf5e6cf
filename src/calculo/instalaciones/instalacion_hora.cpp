// Frame of the installation hour: which generator serves, and where its results go.
#include "calculo/instalaciones/instalacion_hora.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "Edificio/clases_generador.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "Ufunbas/calendario.h"

namespace {
using S = ServicioEnergia;

using Simulacion = void (*)(HoraInstalacion&);
// The last two are the cooling and heating sides of SERV_CALREF, which run one after the other in
// the same hour.
enum class Bloque { ACS, ACSCalefaccion, Calefaccion, Refrigeracion, FrioCombinado, CalorCombinado };

// The first row that fits runs, else what all machines with refrigerant to the rooms share. Kinds without
// either in their block leave the load unmet.
constexpr struct {
  Bloque bloque;
  const char* seleccion;
  Simulacion generador;
} GENERADORES[] = {
    {Bloque::ACS, GEN_CALENTADOR, SoloACS},
    {Bloque::ACS, GEN_CALDERA, SoloACS},
    {Bloque::ACS, GEN_BC, SoloACS},
    {Bloque::ACS, GEN_HIBRIDO, SoloACS},
    {Bloque::ACS, GEN_BC_DEDICADA, SoloACS},
    {Bloque::ACS, GEN_TERMO, SoloACS},
    {Bloque::ACS, GEN_INTERACUMULADOR, SoloACS},
    {Bloque::ACSCalefaccion, GEN_CALDERA_MIXTA, CalderaMixta},
    {Bloque::ACSCalefaccion, GEN_EST_AGUA, EstacionalACSCalor},
    {Bloque::ACSCalefaccion, GEN_CALDERA, CalderaACSCalor},
    {Bloque::ACSCalefaccion, GEN_BC, BombaCalorACS},
    {Bloque::ACSCalefaccion, GEN_HIBRIDO, HibridoACSCalor},
    {Bloque::Calefaccion, GEN_RADIADORES, RadiadoresElectricos},
    {Bloque::Calefaccion, GEN_EST_AGUA, EstacionalCalor},
    {Bloque::Calefaccion, GEN_EST_REFRIGERANTE, EstacionalCalor},
    {Bloque::Calefaccion, GEN_EST, EstacionalCalor},
    {Bloque::Calefaccion, GEN_CALDERA, CalderaCalor},
    {Bloque::Calefaccion, GEN_BC, BombaCalor},
    {Bloque::Calefaccion, GEN_HIBRIDO, HibridoCalor},
    {Bloque::Calefaccion, GEN_ROOFTOP, ExpansionDirectaCalor},
    {Bloque::Refrigeracion, GEN_BC, EnfriadoraAgua},
    {Bloque::Refrigeracion, GEN_ENFRIADORA, EnfriadoraAgua},
    {Bloque::Refrigeracion, GEN_EST_AGUA, EstacionalFrio},
    {Bloque::Refrigeracion, GEN_EST_REFRIGERANTE, EstacionalFrio},
    {Bloque::FrioCombinado, GEN_BC, EnfriadoraAgua},
    {Bloque::FrioCombinado, GEN_EST_AGUA, EstacionalFrio},
    {Bloque::FrioCombinado, GEN_EST_REFRIGERANTE, EstacionalFrio},
    {Bloque::CalorCombinado, GEN_BC, BombaCalor},
    {Bloque::CalorCombinado, GEN_EST_AGUA, EstacionalCalor},
    {Bloque::CalorCombinado, GEN_EST_REFRIGERANTE, EstacionalCalor},
};

// The table goes first, so a row beats the shared rule for air-to-air machines. Those get direct
// expansion for cooling in both cooling blocks, but for heating just in CalorCombinado; plain
// heating needs a row, as GEN_ROOFTOP has. A null result means that the kind does not serve the
// block.
Simulacion generador(Bloque bloque, const std::string& seleccion) {
  for (const auto& g : GENERADORES)
    if (g.bloque == bloque && seleccion == g.seleccion) return g.generador;
  if (MaquinaDe(seleccion) != ClaseGenerador::Maquina::AireAire) return nullptr;
  if (bloque == Bloque::Refrigeracion || bloque == Bloque::FrioCombinado) return ExpansionDirectaFrio;
  return bloque == Bloque::CalorCombinado ? ExpansionDirectaCalor : nullptr;
}

// With no generator nothing is simulated, yet the callers still close the hour with whatever the
// record holds.
void generar(HoraInstalacion& h, Bloque bloque) {
  if (const auto simular = generador(bloque, h.instalacion.Seleccion)) simular(h);
}

// Produced and covered are separate because cooling differs: the machine produces sensible and
// latent heat, and just the sensible part covers the load.
void sumarTotales(HoraInstalacion& h, float consumo, float producida, float cubierta) {
  h.instalacion.ConsumoAcumulado += consumo;
  h.instalacion.EnergiaProducidaAcumulada += producida;
  h.instalacion.EnergiaCubiertaAcumulada += cubierta;
}

// The generators of a hybrid add to their own sums.
void sumarACS(HoraInstalacion& h) {
  if (h.EsHibrido()) return;
  h.instalacion.ConsumoACSAcumulado += h.consumo.acs;
  h.instalacion.ACSCubiertoAcumulado += h.cubierta.acs;
}

void sumarCalor(HoraInstalacion& h) {
  // The zone gets both generators together, in Wh, hence the 1000. The sums of the installation
  // further down are for a single generator.
  const float cubierta = h.cubierta.calor + h.cubierta2.calor, consumo = h.consumo.calor + h.consumo2.calor;
  h.zona.QCalorHora[h.hora] += cubierta * 1000;
  h.zona.ConsumoCalorHora[h.hora] += consumo * 1000;
  if (!h.EsHibrido()) {
    h.instalacion.ConsumoCalorAcumulado += h.consumo.calor;
    h.instalacion.CalorCubiertoAcumulado += h.cubierta.calor;
    return;
  }
  // In cold hours the boiler runs alone, as generator 1.
  const bool soloCaldera = h.instalacion.EControlTe >= h.TempSecaExt;
  // With EControlTe at 5 and 3 degrees outdoors, the whole heat goes to the boiler's series; at 8
  // degrees just the part of generator 2 does.
  h.zona.QCalderaHibridoHora[h.hora] += (soloCaldera ? cubierta : h.cubierta2.calor) * 1000;
  h.zona.ConsumoCalderaHibridoHora[h.hora] += (soloCaldera ? consumo : h.consumo2.calor) * 1000;
}

void cerrarFrio(HoraInstalacion& h) {
  h.instalacion.ConsumoFrioAcumulado += h.consumo.frio;
  h.instalacion.FrioCubiertoAcumulado += h.cubierta.frio;
  // calorTotalFrio goes in as produced and cubierta.frio, the sensible part, as covered;
  // exchanging them would go unnoticed by the compiler.
  sumarTotales(h, h.consumo.frio, h.calorTotalFrio, h.cubierta.frio);
  h.zona.QFrioTotalHora[h.hora] += h.calorTotalFrio * 1000;
  h.zona.QFrioSensibleHora[h.hora] += h.cubierta.frio * 1000;
  h.zona.ConsumoFrioHora[h.hora] += h.consumo.frio * 1000;
}

void cerrarCalor(HoraInstalacion& h) {
  sumarCalor(h);
  sumarTotales(h, h.consumo.calor, h.cubierta.calor, h.cubierta.calor + h.cubierta2.calor);
}

// One side of the service that heats and cools with the same equipment.
void simularLado(HoraInstalacion& h, bool frio) {
  const ClaseGenerador& clase = ClaseDe(h.instalacion.Seleccion);
  // Set before anything is written, since EscribirBomba appends sufijo to its codes and the two
  // sides would otherwise share them.
  h.frio = frio;
  h.sufijo = frio ? "R" : "C";
  if (h.Carga() > 0) {
    generar(h, frio ? Bloque::FrioCombinado : Bloque::CalorCombinado);
    frio ? cerrarFrio(h) : cerrarCalor(h);
    return;
  }
  // An hour without load still has its fans and water circuit, and its row is written with zeros
  // so that the output has no gaps.
  if (clase.interior.Es(ClaseGenerador::Interior::Varias)) VentiladorInterior(h);
  if (clase.Agua()) EmisionAgua(h, 0);
  frio ? h.EscribirFilaFrio() : h.EscribirFila("CAL", 0, 0);
}

// Picks the path by the name of the service. In each one the generator runs first and its results
// are summed afterwards, because the sums read what it left in the record. A service with no
// branch here simulates nothing.
void simularServicio(HoraInstalacion& h) {
  if (h.servicio == SERV_ACS) {
    generar(h, Bloque::ACS);
    sumarACS(h);
    sumarTotales(h, h.consumo.acs, h.cubierta.acs, h.cubierta.acs);
  } else if (h.servicio == SERV_ACSCAL) {
    // Comes before the generator, which works on what this step leaves in the record.
    CabezaACSCalefaccion(h);
    generar(h, Bloque::ACSCalefaccion);
    h.resto.acs += h.agua.noServida; // the generator tells only of what the store asked for
    const float calor = h.cubierta.calor + h.cubierta2.calor;
    sumarACS(h);
    sumarCalor(h);
    sumarTotales(h, h.consumo.acs + h.consumo.calor + h.consumo2.calor, h.cubierta.acs + calor, calor);
  } else if (h.servicio == SERV_CALEFACCION) {
    generar(h, Bloque::Calefaccion);
    cerrarCalor(h);
  } else if (h.servicio == SERV_REFRIGERACION) {
    h.frio = true;
    generar(h, Bloque::Refrigeracion);
    cerrarFrio(h);
  } else if (h.servicio == SERV_CALREF) {
    // Both sides use the same record, but each closes just its own fields, cold or heat, so the
    // second does not count the first again.
    simularLado(h, true);
    simularLado(h, false);
  }
}

constexpr double julioEnKWh = 1 / 3.6e6;

// Store energies come in joules with losses below 0, so the sign is turned: -3.6e6 J becomes 1000
// Wh in the hourly values and 1 kWh in the monthly ones.
void cerrarPerdidasACS(HoraInstalacion& h) {
  const std::string& clase = h.instalacion.Seleccion;
  // For these two kinds no row of store losses is written; the sums below are made all the same.
  if (clase != GEN_CALENTADOR && clase != GEN_BC_DEDICADA)
    h.Escribir("PDACS", h.agua.deposito * -1000 * julioEnKWh);
  h.zona.PerdidaDepositoSolarHora[h.hora] += h.agua.depositoSolar * -1000 * julioEnKWh;
  h.motor.PerdidasDepositoACS[h.mes] -= h.agua.deposito * julioEnKWh;
  h.motor.PerdidasDepositoSolar[h.mes] -= h.agua.depositoSolar * julioEnKWh;
  // The inputs have different units: W x minutes over 60000, kJ over 3600 and Wh times 0.001 all
  // end as kWh.
  h.motor.PerdidasTuberiasCampo[h.mes] += h.agua.tuberiaSolar / 60000;
  h.motor.EnergiaCaptada[h.mes] += h.agua.solar / 3600;
  h.motor.RadiacionCaptadores[h.mes] += h.agua.radiacion * 0.001;
}

void anotarConsumo(HoraInstalacion& h, std::string_view combustible, float acs, float calor, float frio,
                   float biomasa) {
  // A fuel without an energy vector is left out of the monthly consumption, and its biomass too.
  const auto vector = VectorDe(combustible);
  if (!vector) return;
  h.motor.Consumo[*vector][S::ACS][h.mes] += acs;
  h.motor.Consumo[*vector][S::Calefaccion][h.mes] += calor;
  h.motor.Consumo[*vector][S::Refrigeracion][h.mes] += frio;
  if (EsBiomasa(combustible)) h.motor.AcumuladoBiomasa[h.mes] += biomasa;
}

void cerrarHora(HoraInstalacion& h) {
  // Reads the hot-water results, so it must follow simularServicio.
  if (h.servicio == SERV_ACS || h.servicio == SERV_ACSCAL || h.servicio == SERV_ACSCALREF)
    cerrarPerdidasACS(h);
  // Below 0 in an hour in which a machine takes more than it gives.
  h.motor.ConsumoMedioAmbiente[S::ACS][h.mes] += h.ambiente.acs;
  h.motor.ConsumoMedioAmbiente[S::Calefaccion][h.mes] += h.ambiente.calor;
  h.instalacion.AmbienteACSAcumulado += h.ambiente.acs;
  h.instalacion.AmbienteCalorAcumulado += h.ambiente.calor;
  anotarConsumo(h, h.combustible1, h.consumo.acs, h.consumo.calor, h.consumo.frio, h.energiaBiomasa1);
  // Generator 2 may burn another fuel, so a hybrid makes two entries. Its cooling is passed as 0,
  // as cooling is booked with generator 1.
  if (h.EsHibrido()) anotarConsumo(h, h.combustible2, h.consumo2.acs, h.consumo2.calor, 0, h.energiaBiomasa2);
}

} // namespace

// Asks the same function that the simulation uses, so the answer cannot drift from what really
// runs. For SERV_CALREF the cold side is enough: the kinds with a row there have one for heat as
// well, and the air-to-air rule serves both. An unknown service gives false.
bool SirveServicio(const std::string& seleccion, const std::string& servicio) {
  constexpr std::pair<const char*, Bloque> BLOQUES[] = {{SERV_ACS, Bloque::ACS},
                                                        {SERV_ACSCAL, Bloque::ACSCalefaccion},
                                                        {SERV_CALEFACCION, Bloque::Calefaccion},
                                                        {SERV_REFRIGERACION, Bloque::Refrigeracion},
                                                        {SERV_CALREF, Bloque::FrioCombinado}};
  for (const auto& [nombre, bloque] : BLOQUES)
    if (servicio == nombre) return generador(bloque, seleccion);
  return false;
}

bool Funciona(const SistemaResidencial& s) {
  // The count is tested first, so that installation 0 is not asked of an empty system. Just that
  // first installation decides.
  return s.NumeroInstalaciones() > 0 && SirveServicio(s.ObtenerInstalacion(0)->Seleccion, s.Tipo_sistema);
}

// Simulates one hour of one equipment and returns the load it leaves unmet, which can be offered
// to another. The load is given twice to the record: once as the demand and once as the remainder
// that the generators reduce.
CargasHora SimularInstalacionHora(calculo& c, const EquipoHora& equipo, const CargasHora& carga) {
  Edificio& edificio = *c.m_ptredificio;
  HoraInstalacion h{equipo, c, carga, carga, *edificio.ObtenerRecinto(0), TFunBas::MesDeHora(equipo.hora)};
  Instalaciones& instalacion = h.instalacion;
  h.caudalACS =
      float(CaudalDeUso(ConsumoACSHora(c, h.hora),
                        edificio.ObtenerDatosClimaticos().TemperaturaAguaRed[h.mes], instalacion.TimpACS));
  // From flow per second to flow per hour.
  h.EscribirComun("CW60", h.caudalACS * 3600, 0);

  const DatosGenerales& generales = edificio.ObtenerDatosGenerales();
  if (generales.EsPiso() && instalacion.TipoInstalacionesG == TIPOL_CENTRALIZADA)
    h.divisorBloque = std::max(int(generales.NVBloqueF), 1);

  // The totals run through the year, so they are cleared in its first hour, before this hour adds
  // to them.
  if (h.hora == 1)
    instalacion.ConsumoAcumulado = instalacion.EnergiaProducidaAcumulada =
        instalacion.EnergiaCubiertaAcumulada = 0;
  simularServicio(h);
  cerrarHora(h);
  return h.resto;
}

bool HoraInstalacion::EsHibrido() const { return instalacion.Seleccion == GEN_HIBRIDO; }

void HoraInstalacion::SimularACS() {
  // The simulation moves the stores on by an hour and adds pump consumption to the zone. A second
  // run in the same hour would do both twice, so later calls find agua already filled.
  if (acsSimulada) return;
  acsSimulada = true;
  agua = SimularACSHora(motor, *this);
}

void HoraInstalacion::EscribirFila(const char* codigo, float calor, float consumo, const char* parte) const {
  EscribirGenerador(codigo, calor, 0, consumo, parte);
}

void HoraInstalacion::EscribirFilaFrio() const {
  EscribirGenerador("REF", cubierta.frio, calorTotalFrio, consumo.frio);
}

void HoraInstalacion::EscribirFilaACSCalor(const char* parte) {
  EscribirFila("ACC", cubierta.acs + cubierta.calor, consumo.acs + consumo.calor, parte);
  // Writing the row also adds to the zone, so a second call in the hour would count the hot water
  // twice.
  zona.QACSHora[hora] += cubierta.acs;
}

void HoraInstalacion::EscribirBomba(const char* codigo, float W) const {
  // With the suffix C, WDEP is written as WDEPC.
  Escribir(codigo + std::string(sufijo), W);
}

// Gives what is covered, what remains and the load ratio. With capacity 5, a load of 8 gives 5, 3
// and 1.6, and a load of 4 gives 4, 0 and 0.8. The ratio is not cut at 1, so it tells how far the
// load exceeds the machine. Without capacity the whole load remains and nothing is divided.
Reparto Repartir(float carga, float capacidad) {
  if (!(capacidad > 0)) return {0, carga, 0};
  const float x = carga / capacidad;
  return x > 1 ? Reparto{capacidad, carga - capacidad, x} : Reparto{carga, 0, x};
}

// Hot water is served first and heating gets what is left. With capacity 10, hot water 4 and
// heating 8 give 4 and 6 covered, 0 and 2 left, ratio 1.2. Hot water 12 and heating 3 give 10 and
// 0 covered, 2 and 3 left, ratio 1.5. Covered plus left equals the load in each case.
RepartoACS RepartirConPrioridad(float acs, float calor, float capacidad) {
  if (!(capacidad > 0)) return {0, 0, acs, calor, 0};
  const float x = (acs + calor) / capacidad;
  if (!(x > 1)) return {acs, calor, 0, 0, x};
  if (acs / capacidad > 1) return {capacidad, 0, acs - capacidad, calor, x};
  return {acs, capacidad - acs, 0, calor + acs - capacidad, x};
}

// Assigns instead of adding, so a second call replaces the first. Cooling and the fields of
// generator 2 are not touched.
void AnotarGenerado(HoraInstalacion& h, const Generado& g) {
  h.cubierta.acs = g.r.cubiertaACS;
  h.cubierta.calor = g.r.cubiertaCalor;
  h.consumo.acs = g.consumoACS;
  h.consumo.calor = g.consumoCalor;
}
