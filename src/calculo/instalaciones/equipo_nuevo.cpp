/*
 * Proposes complete equipment data from service, typology and generator kind, sized by what the
 * building needs. A new record starts from fixed values and then gets its capacities, flows,
 * store, curves and pump spreads, in an order where later steps read what earlier ones have set.
 * After a change, the same rules run on copies of the old and the new record, and the differences
 * between both proposals tell which fields to replace. The lists of kinds and emitters on offer
 * come from the table of generator classes, and the emitter list also serves to correct a record
 * whose emitter no longer fits.
 */
#include "calculo/instalaciones/equipo_nuevo.h"
#include "calculo/instalaciones/curvas.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "Edificio/clases_generador.h"
#include "formulas_equipo.h"
#include <algorithm>

namespace {
using D = DatosInstalacion;
using Maquina = ClaseGenerador::Maquina;
using Interior = ClaseGenerador::Interior;

bool EsCaldera(const D& e) { return MaquinaDe(e.Seleccion) == Maquina::Caldera; }
bool EsHibrido(const D& e) { return MaquinaDe(e.Seleccion) == Maquina::Hibrido; }
// Such kinds are known by a yearly efficiency and not by a capacity, so Capacidad and
// DimensionarBombas ask the zone for their power.
bool EsEstacional(const D& e) { return ClaseDe(e.Seleccion).Estacional(); }
bool ConDeposito(const std::string& servicio) { return Es(servicio, {SERV_ACS, SERV_ACSCAL}); }

constexpr double SENSIBLE = 0.7; // share of what a coil takes

// What one installation has to serve, kW.
struct Necesidad {
  int iguales;   // installations like this one
  double litros; // a day; until somebody says how many, what the rules give
  double calor, frio, acs, total;

  // The demand of the zone for cold is sensible; divided by 0.7 it becomes what the coil takes in
  // total, so 7 kW turn into 10 kW.
  Necesidad(const Edificio& e, const std::string& servicio, const std::string& tipologia)
      : iguales(InstalacionesIguales(e, tipologia)),
        litros(e.ObtenerDatosGenerales().ConsumoAgua_litros_dia > 0
                   ? e.ObtenerDatosGenerales().ConsumoAgua_litros_dia
                   : DemandaDiariaACS(e)),
        calor(PotenciaCalefaccionZona(e, tipologia)),
        frio(PotenciaRefrigeracionZona(e, tipologia) / SENSIBLE) {
    // From the litres of one dwelling to those of one installation: 200 l with 10 dwellings served
    // by 2 installations are 1000 l. PotenciaACS has to come after this, as it needs the scaled
    // litres.
    litros *= ViviendasServidas(e, tipologia) / iguales;
    acs = PotenciaACS(litros);
    // Hot water and heating add up. A machine that heats and cools is sized by the larger of both,
    // since it doesn't do them at once.
    total = servicio == SERV_ACS             ? acs
            : servicio == SERV_ACSCAL        ? calor + acs
            : servicio == SERV_REFRIGERACION ? frio
            : servicio == SERV_CALEFACCION   ? calor
                                             : std::max(calor, frio);
  }
};

constexpr float TERMOSTATO = 45; // a store is warmed from here on, C

// The emitter that a kind brings along when nobody has chosen one; water systems get fan coils.
const char* EmisorPropio(const std::string& generador) {
  const Interior& interior = ClaseDe(generador).interior;
  return interior.Es(Interior::Aire) ? EMI_SV : interior.Es(Interior::Propia) ? EMI_INTERIOR : EMI_FANCOIL;
}

// What goes with a kind and its carrier.
void Acompanar(D& e, const std::string& servicio) {
  e.CombCalor1 = EsCaldera(e) ? COMB_GAS : COMB_ELECTRICIDAD;
  e.TaltaD = EsCaldera(e) ? 60 : 53; // heat pumps and heaters reach no more
  // CombEst must be set before this runs, as the proposed yearly efficiencies hang on it.
  const bool electrico = e.CombEst == COMB_ELECTRICIDAD;
  e.RendCalorEst = electrico ? 3.6f : 0.9f;
  e.RendFrioEst = electrico ? (servicio == SERV_REFRIGERACION ? 3 : 3.6f) : 0.9f;
}

// Reads Seleccion and TipoBC1, so both have to be in the record beforehand. A monobloc has its
// outdoor and indoor side in one, and falls back on the pipe length of its class.
float DistanciaUnidades(const D& e) { // m
  const ClaseGenerador& clase = ClaseDe(e.Seleccion);
  return clase.BombaAgua() && e.TipoBC1 != BC_MONOBLOCK ? 10 : clase.interior.tuberia;
}

// Coil of a store, m2. Beyond the largest one the litres stand in several.
double AreaSerpentin(double litros) {
  // x is in hundreds of litres: 200 l give x = 2 and about 0.96 m2. The parabola has its top near
  // x = 35, so without the limit a larger store would get a smaller coil. Beyond it the area grows
  // with the number of stores: 7000 l give twice the 6.51 m2 of 3500 l.
  constexpr double MAYOR = 3500;
  const double x = 0.01 * std::min(litros, MAYOR);
  return (-0.0051 * x * x + 0.3569 * x + 0.2701) * std::max(litros / MAYOR, 1.0);
}

// The pipes lose heat to surroundings at 20 C: 15 m at 0.2 W/mK with water at 60 C lose 0.12 kW.
// Small losses end at the lower limit of 250.
float CaudalRetorno(const D& e) { // carries the loss of the pipes at 2 K
  return std::max(CaudalAgua(e.Long_tuberias * e.Pot_perdida_m_tub * 0.001 * (e.TimpACS - 20), 2), 250.0f);
}

// The same for every building.
Instalaciones Base(const std::string& servicio, const std::string& tipologia, const std::string& generador) {
  // Needs no building, so EquipoInicial can return it as it is. Capacities and flows are left to
  // Dimensionar and Mover.
  Instalaciones e;
  e.Servicio = servicio;
  e.Seleccion = e.Texto0 = generador;
  e.TipoInstalacionesG = tipologia;
  e.TipoGenerador1 = e.TipoGenerador2 = CALDERA_CONDENSACION;
  e.RendCalor1 = e.RendCalor2 = 0.95f;
  e.CombCalor2 = COMB_GAS, e.CombCalorBio1 = e.CombCalorBio2 = COMB_BIO_PELLET, e.CombEst = COMB_ELECTRICIDAD;
  e.TipoBC1 = e.TipoBC12 = BC_MONOBLOCK;
  e.SCOP = 2.65f, e.RendACSEst = 0.9f, e.EControlTe = 7, e.RadiadorElectrico = 2;
  e.Distribucion = servicio == SERV_ACS      ? DIS_INTERCAMB_DEPOSITO
                   : servicio == SERV_ACSCAL ? DIS_DEPOSITO
                                             : DIS_CON_COLECTOR;
  e.Distribucion2 = DIS_DIRECTO, e.Retorno = RET_SIN, e.NHretorno = 1;
  e.Alimentacion = e.Alimentacion4 = ALI_RED;
  e.Alimentacion2 = ALI_REC_SOLAR, e.Alimentacion3 = ALI_REC_INTERCAMBIADOR;
  e.ConsumoEmisor = VENT_INCLUIDO, e.NEmisores = 1, e.SaltoPVent = 125, e.rendVent = 0.6f;
  e.Distanciaext_int = DistanciaUnidades(e), e.Perdida_m_tub_ext_int = 0.3f, e.Pot_perdida_m_tub = 0.2f;
  e.TbajaD = TERMOSTATO, e.LD_deposito = 2, e.EfiIntercamb = 75;
  e.TimpCalor = 50, e.TimpACS = 60, e.TimpFrio = 7, e.saltoZona = 5;
  e.PGEN1 = e.PGEN2 = e.PDEP = e.PINT = e.PRET = 2;
  e.RendSBZ = e.RendGEN1 = e.RendGEN2 = e.RendDEP = e.RendINT = e.RendRET = 0.55f;
  e.controlSBZ = e.controlGEN1 = e.controlGEN2 = e.controlDEP = e.controlINT = e.controlRET = BOMBA_CTE;
  e.Emisor = EmisorPropio(generador);
  // Comes last because it reads the kind and CombEst from the fields above.
  Acompanar(e, servicio);
  return e;
}

// Units and capacities, kW.
void Dimensionar(D& e, const Necesidad& n, const std::string& servicio, const Edificio& edificio) {
  constexpr double MENOR_CALDERA = 16;
  const double Q = n.total;
  const bool ambos = servicio == SERV_CALREF, acs = servicio == SERV_ACS;
  const bool aparato = MaquinaDe(e.Seleccion) == Maquina::AireAire &&
                       ClaseDe(e.Seleccion).interior.Es(Interior::Sala); // one for each room
  // Units of one installation times the number of equal installations. Room units cover about 2 kW
  // each: Q = 5 kW gives int(3.5) = 3 units, and 6 with two installations. Electric radiators
  // round down but keep at least one.
  e.NEquipos = n.iguales * (aparato                         ? int(0.5 * Q + 1)
                            : e.Seleccion == GEN_RADIADORES ? std::max(int(0.5 * Q), 1)
                                                            : 1);

  // The rooftop that heats and cools the fresh air alone, the heat pump that a boiler helps.
  const double parte = EsHibrido(e) ? 0.4 : ambos && e.Seleccion == GEN_ROOFTOP ? 0.3 : 1;
  // Figures of one unit, so a room unit has a fixed size and the count takes up the need.
  // Otherwise 10 kW for heating and cooling give 10 kW of heat for 4 kW of electricity, and 7 kW
  // of sensible cold. In a hybrid the heat pump gets 4 kW of those 10.
  e.QcalorBC1 = aparato ? 2 : float(parte * Q);
  e.WeCalor1 = aparato ? 1 : float(parte * Q * (ambos ? 0.4 : 1 / 3.0));
  e.QFrioTot1 = aparato ? 2 : float(parte * Q);
  e.QFrioSen1 = aparato ? 1.5f : float(SENSIBLE * parte * Q);
  e.WeFrio1 = aparato ? 0.9f : float(0.4 * parte * Q);

  // Boilers start at 16 kW where they heat. For hot water alone the power follows the need, except
  // for instant heaters and for small boilers and hybrids, where the bathrooms decide. The value
  // is filled in for kinds without a boiler too.
  double caldera = acs ? Q : std::max(Q, MENOR_CALDERA);
  if (acs &&
      (e.Seleccion == GEN_CALENTADOR || (Q < MENOR_CALDERA && Es(e.Seleccion, {GEN_CALDERA, GEN_HIBRIDO}))))
    caldera = edificio.ObtenerVentilacion().N_cuartos_de_banyo <= 2 ? 10 : 16;
  e.QcalorCaldera1 = e.QcalorCaldera2 = float(caldera);
}

// Another kind that comes in another number, as one machine after one in each room, has its own size.
void Redimensionar(D& e, const D& antes, const std::string& servicio, const Edificio& edificio) {
  // The old and the new kind are sized for the same need, so a difference comes from the kind
  // alone and not from what somebody typed.
  const Necesidad n(edificio, servicio, e.TipoInstalacionesG);
  D entonces = antes, ahora = e;
  Dimensionar(entonces, n, servicio, edificio), Dimensionar(ahora, n, servicio, edificio);
  const auto porSala = [](const D& x) { return ClaseDe(x.Seleccion).interior.Es(Interior::Sala); };
  // The count isn't enough: a need of 1.5 kW gives one unit both for a central machine and for a
  // room unit, yet their sizes differ. If both tests agree, the capacities stay as they are.
  if (entonces.NEquipos == ahora.NEquipos && porSala(antes) == porSala(e)) return;
  e.NEquipos = ahora.NEquipos;
  for (const auto kW : {&D::QcalorBC1, &D::WeCalor1, &D::QFrioTot1, &D::QFrioSen1, &D::WeFrio1})
    if (entonces.*kW != ahora.*kW) e.*kW = ahora.*kW;
}

// Store and pipes of the hot water.
void Almacenar(D& e, const Necesidad& n, const std::string& servicio, const Edificio& edificio) {
  const bool acs = servicio == SERV_ACS;
  // An individual store holds the litres of a day, a shared one half of them. The lower limit of 1
  // l keeps the volume above zero for the formulas that follow, which read it from the record.
  e.Volumen = float(std::max(n.litros * (e.TipoInstalacionesG == TIPOL_INDIVIDUAL ? 1 : 0.5), 1.0));
  // One kW more for each full 100 l, up to 3 kW: 150 l give 2 kW.
  e.QApoyoTermo = acs ? float(std::min(int(0.01 * e.Volumen + 1), 3)) : 2;
  e.QApoyoEquipo = e.QApoyoTermo;
  e.AintermbD = e.AintermbD2 = float(AreaSerpentin(e.Volumen));
  e.UA_deposito = float(PerdidaDeposito(e.Volumen, e.LD_deposito));
  const double servido = edificio.ObtenerRecinto(0)->Suelo_habitable_m2 *
                         (acs ? ViviendasServidas(edificio, e.TipoInstalacionesG) : 1);
  // Grows with the side of the floor area: 100 m2 with a single installation give 30 m, and no
  // installation goes below 15 m. CaudalRetorno reads this length, so it has to follow.
  e.Long_tuberias = float(std::max(3 * std::sqrt(servido) / n.iguales, 15.0));
  e.CaudalRET = CaudalRetorno(e);
}

// Air and water of its circuits.
void Mover(D& e, const Necesidad& n, const std::string& servicio, const Edificio& edificio) {
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  const bool acs = servicio == SERV_ACS;
  const float saltoCaldera = acs || datos.Modo_trabajo == TRABAJO_EXISTENTE ? 20 : 15;
  // Needs the capacities from Dimensionar. In a hybrid the GEN1 circuit belongs to the heat pump
  // and GEN2 to the boiler, hence its own power here and a spread of 5 K for CaudalGEN1, although
  // saltoGenerador holds that of the boiler when it heats.
  const double Q = EsCaldera(e) ? e.QcalorCaldera1 : EsHibrido(e) ? e.QcalorBC1 : n.total;
  e.saltoGenerador = EsCaldera(e) || (EsHibrido(e) && !acs) ? saltoCaldera : 5;
  e.CaudalVent = CaudalAire(n.total);
  e.CaudalGEN1 = CaudalAgua(Q, EsCaldera(e) ? saltoCaldera : 5);
  e.CaudalGEN2 = CaudalAgua(e.QcalorCaldera2, saltoCaldera);
  // With hot water in the same system, the emitters still carry only the heating part.
  e.CaudalSBZ = CaudalAgua(servicio == SERV_ACSCAL ? n.calor : Q, 5);
  e.PSBZ = float(0.12 * std::sqrt(edificio.ObtenerRecinto(0)->Suelo_habitable_m2) + 2);
  e.CaudalDEP = 0.5f * e.CaudalGEN1;
  e.CaudalINT = acs ? e.CaudalGEN1 : e.CaudalDEP;
}

// The sensible cold where nobody is asked for it, and an emitter in place of one that no list shows. Where
// nobody chooses, only the air of the ventilation would still take its load.
void PonerOcultos(D& e, const std::string& servicio, const Edificio& edificio) {
  if (ClaseDe(e.Seleccion).SinSensible()) e.QFrioSen1 = float(SENSIBLE * e.QFrioTot1);
  const auto suyos = EmisoresGenerador(servicio, e.Seleccion, edificio.ObtenerDatosGenerales().EsTerciario());
  // A list with a single entry means that nobody could choose, so a differing emitter is left
  // alone there, unless it ends in the ventilation air.
  if ((suyos.size() > 1 || e.Emisor.ends_with(EMI_SV)) && std::ranges::find(suyos, e.Emisor) == suyos.end())
    e.Emisor = EmisorPropio(e.Seleccion);
}

// Supply temperature and spread of the emitters, pressure of their fans.
void Emitir(D& e, const std::string& servicio, const Edificio& edificio) {
  constexpr struct {
    std::string_view emisor, conAire;
    float impulsion, salto, presion; // C, K, Pa; 0: no fan
  } EMISORES[] = {{EMI_FANCOIL, EMI_FANCOIL_SV, 50, 5, 125},
                  {EMI_CONDUCTOS, EMI_CONDUCTOS_SV, 50, 5, 250},
                  {EMI_SUELO, EMI_SUELO, 40, 5, 0},
                  {EMI_RADIADORES, EMI_RADIADORES, 60, 15, 0}};
  // Services with cooling don't count here: they keep their supply temperature and get a spread of
  // 5 K, but still take the fan pressure from the table.
  const bool calienta = Es(servicio, {SERV_CALEFACCION, SERV_ACSCAL});
  // A starting point for emitters that the table doesn't list; a match below overwrites it.
  if (servicio == SERV_CALEFACCION) e.TimpCalor = 60, e.saltoZona = 15;
  if (!calienta) e.saltoZona = 5;
  for (const auto& x : EMISORES) {
    if (!Es(e.Emisor, {x.emisor, x.conAire})) continue;
    if (calienta) e.TimpCalor = x.impulsion, e.saltoZona = x.salto;
    if (x.presion > 0) e.SaltoPVent = x.presion;
  }
  const bool existente = edificio.ObtenerDatosGenerales().Modo_trabajo == TRABAJO_EXISTENTE;
  // Has to follow the loop, which would otherwise put the 60 C and 15 K of radiators back.
  if (calienta && existente && e.Emisor == EMI_RADIADORES && EsCaldera(e)) e.TimpCalor = 70, e.saltoZona = 20;
}

// Of the generator, kW; where only an efficiency is known, what the zone asks for.
double Capacidad(const D& e, const std::string& servicio, const Edificio& edificio, double frio) {
  // The caller chooses which cold counts: Derivar gives the sensible part, which sizes the air
  // flow, and DimensionarBombas the total, which the water has to carry. Heating 8 kW and cooling
  // 10 kW with one machine gives 10 kW.
  const double calor = EsEstacional(e) ? PotenciaCalefaccionZona(edificio, e.TipoInstalacionesG)
                       : EsCaldera(e)  ? e.QcalorCaldera1
                                       : e.QcalorBC1;
  return servicio == SERV_REFRIGERACION ? frio : servicio == SERV_CALREF ? std::max(calor, frio) : calor;
}

// What follows from the choices and capacities of a record.
void Derivar(D& e, const std::string& servicio, const Edificio& edificio) {
  const bool acs = servicio == SERV_ACS;
  const double Q =
      Capacidad(e, servicio, edificio,
                EsEstacional(e) ? PotenciaRefrigeracionZona(edificio, e.TipoInstalacionesG) : e.QFrioSen1);
  // Goes first, because the flow of the zone circuit below divides by the spread that the emitter
  // sets.
  Emitir(e, servicio, edificio);
  e.Distanciaext_int = DistanciaUnidades(e);
  e.saltoGenerador = EsCaldera(e) || (EsHibrido(e) && !acs) ? 20 : 5;
  e.CaudalVent = CaudalAire(Q);
  e.CaudalGEN1 = CaudalAgua(Q, EsHibrido(e) ? 5 : e.saltoGenerador);
  e.CaudalGEN2 = CaudalAgua(e.QcalorCaldera2, 20);
  e.CaudalSBZ = CaudalAgua(Q, e.saltoZona);
  e.CaudalDEP = 0.5f * e.CaudalGEN1;
  e.CaudalINT = e.CaudalGEN1;
  // Return pipes, losses and coil belong to a store. Other services keep whatever their record
  // holds in these fields.
  if (!ConDeposito(servicio)) return;
  e.CaudalRET = CaudalRetorno(e);
  e.UA_deposito = float(PerdidaDeposito(e.Volumen, e.LD_deposito));
  if (acs) e.AintermbD = e.AintermbD2 = float(AreaSerpentin(e.Volumen));
}

// Takes over what `proponer` says otherwise now than it did for `antes`. What somebody typed stays.
template <class Regla> void Adoptar(D& e, const D& antes, Regla proponer) {
  // Fields that a rule may replace. A rule that starts to set another field has no effect through
  // Adoptar until that field is listed here.
  constexpr float D::*CIFRAS[] = {&D::TaltaD,     &D::RendCalorEst, &D::RendFrioEst,      &D::TimpCalor,
                                  &D::saltoZona,  &D::SaltoPVent,   &D::Distanciaext_int, &D::saltoGenerador,
                                  &D::CaudalVent, &D::CaudalGEN1,   &D::CaudalGEN2,       &D::CaudalSBZ,
                                  &D::CaudalDEP,  &D::CaudalINT,    &D::CaudalRET};
  // These are replaced only if the old value matches the old proposal within the rounding: a coil
  // of 0.9635 m2 read back as 0.96 still counts as proposed, while a typed 1.20 stays.
  constexpr float D::*DEL_DEPOSITO[] = {&D::UA_deposito, &D::AintermbD, &D::AintermbD2};
  // Both proposals are made on copies, so e changes only field by field. A typed flow of 700 stays
  // while the rule says 600 before and after; once the rule goes from 600 to 800, the flow becomes
  // 800.
  D entonces = antes, ahora = e;
  proponer(entonces), proponer(ahora);
  const auto adoptar = [&](auto campo) {
    if (entonces.*campo != ahora.*campo) e.*campo = ahora.*campo;
  };
  for (const auto cifra : CIFRAS) adoptar(cifra);
  // A typed one is the store's own, whatever its volume; of the others a file keeps two decimals.
  for (const auto cifra : DEL_DEPOSITO)
    if (std::abs(antes.*cifra - entonces.*cifra) < 0.0051f) adoptar(cifra);
  adoptar(&D::CombCalor1);
}
} // namespace

std::vector<std::string> TiposGenerador(const std::string& servicio, const std::string& tipologia,
                                        bool terciario) {
  std::vector<std::string> tipos;
  // An unknown service gives the position past the end. The test before the loop then leaves the
  // list empty.
  const auto columna = std::ranges::find(SERVICIOS_SISTEMA, servicio) - std::begin(SERVICIOS_SISTEMA);
  using G = ClaseGenerador;
  const unsigned pedida = tipologia == TIPOL_CENTRALIZADA ? G::C
                          : tipologia == TIPOL_INDIVIDUAL ? (terciario ? G::I | G::T : G::I)
                                                          : 0;
  if (columna < std::ssize(SERVICIOS_SISTEMA))
    for (const G& g : CLASES_GENERADOR)
      if (g.Ofrece(columna, pedida)) tipos.push_back(g.nombre);
  return tipos;
}

std::vector<std::string> EmisoresGenerador(const std::string& servicio, const std::string& generador,
                                           bool terciario) {
  // Independent of the generator, which isn't even looked up.
  if (servicio == SERV_ACSCALREF) return {EMI_FANCOIL, EMI_CONDUCTOS, EMI_SUELO_REFRESCANTE};
  const ClaseGenerador& clase = ClaseDe(generador);
  std::vector<std::string> emisores = {EmisorPropio(generador)};
  if (clase.Agua()) {
    // Radiators and heating floors are offered only where the water does no cooling.
    emisores = {EMI_FANCOIL, EMI_CONDUCTOS};
    if (Es(servicio, {SERV_CALEFACCION, SERV_ACSCAL}))
      emisores = {EMI_RADIADORES, EMI_FANCOIL, EMI_CONDUCTOS, EMI_SUELO};
  } else if (!clase.interior.Es(Interior::Propia))
    return emisores;                          // nobody chooses
  if (terciario && servicio != SERV_ACSCAL) { // the ventilation air may take part, or do it alone
    // The size is taken before the loop, as the list grows inside it. Two emitters A and B become
    // A, B, A with ventilation, B with ventilation, and ventilation alone. The joined names end in
    // EMI_SV, which PonerOcultos tests for.
    for (std::size_t i = 0, n = emisores.size(); i < n; ++i) emisores.push_back(emisores[i] + " + " + EMI_SV);
    emisores.push_back(EMI_SV);
  }
  return emisores;
}

Instalaciones EquipoInicial(const std::string& servicio, const std::string& tipologia,
                            const std::string& generador) {
  return Base(servicio, tipologia, generador);
}

Instalaciones EquipoNuevo(const Edificio& edificio, const std::string& servicio, const std::string& tipologia,
                          const std::string& generador) {
  // Mover and Almacenar read the record as Dimensionar leaves it, and DimensionarBombas needs the
  // finished flows and store pipes.
  Instalaciones e = Base(servicio, tipologia, generador);
  const Necesidad n(edificio, servicio, tipologia);
  Dimensionar(e, n, servicio, edificio);
  Mover(e, n, servicio, edificio);
  if (ConDeposito(servicio)) Almacenar(e, n, servicio, edificio);
  AsignarCurvasDefecto(e);
  DimensionarBombas(e, servicio, edificio);
  return e;
}

std::unique_ptr<SistemaResidencial> CrearSistema(const Edificio& edificio, const std::string& servicio,
                                                 const std::string& tipologia, const std::string& generador) {
  constexpr struct {
    std::string_view servicio;
    const char* nombre;
    bool acs, calor, frio;
  } SERVICIOS[] = {{SERV_ACS, "ACS", true, false, false},
                   {SERV_ACSCAL, "ACS+Calef", true, true, false},
                   {SERV_CALEFACCION, "Calefacción", false, true, false},
                   {SERV_REFRIGERACION, "Refrigeración", false, false, true},
                   {SERV_CALREF, "Calef+Refrig", false, true, true},
                   {SERV_ACSCALREF, "ACS+Calef+Refrig", true, true, true}};
  const float suelo = edificio.ObtenerRecinto(0)->Suelo_habitable_m2;
  for (const auto& s : SERVICIOS) {
    if (servicio != s.servicio) continue;
    // A flag times the floor area gives the area served or zero: for 100 m2, hot water with
    // heating gives 100, 100 and 0.
    auto sistema = std::make_unique<SistemaResidencial>(s.nombre, s.acs * suelo, s.calor * suelo,
                                                        s.frio * suelo, servicio);
    sistema->AnadirInstalacion(EquipoNuevo(edificio, servicio, tipologia, generador));
    return sistema;
  }
  return nullptr;
}

std::vector<std::string> RellenarValoresDefecto(Instalaciones& e, const DatosInstalacion& antes,
                                                const std::string& servicio, const Edificio& edificio) {
  const bool otro = e.Seleccion != antes.Seleccion;
  // The new size comes before PonerOcultos, which derives the sensible cold from the total.
  if (otro) e.TbajaD = TERMOSTATO, Redimensionar(e, antes, servicio, edificio);
  PonerOcultos(e, servicio, edificio);
  // As string views the texts are compared; two plain pointers would compare addresses.
  if (std::string_view(EmisorPropio(antes.Seleccion)) != EmisorPropio(e.Seleccion))
    e.Emisor = EmisorPropio(e.Seleccion);
  Adoptar(e, antes, [&](D& x) { Acompanar(x, servicio); });
  // By now e has its final emitter, so temperatures and spreads that hang on it differ from those
  // of `antes` and are taken over.
  Adoptar(e, antes, [&](D& x) { Derivar(x, servicio, edificio); });
  if (e.CaudalVent != antes.CaudalVent) e.NEmisores = 1; // it is that of all of them
  if (otro || e.TipoGenerador1 != antes.TipoGenerador1 || e.TipoGenerador2 != antes.TipoGenerador2)
    AsignarCurvasDefecto(e);
  DimensionarBombas(e, servicio, edificio);

  std::vector<std::string> avisos;
  // A power below the minimum that was there before, with the same generator, stays and gives no
  // notice. Otherwise it is raised in the record and the notice goes to the caller.
  const auto alMenos = [&](float D::*potencia, float minimo, const char* aviso) { // new, or just typed
    if (e.*potencia >= minimo || (!otro && e.*potencia == antes.*potencia)) return;
    e.*potencia = minimo;
    avisos.emplace_back(aviso);
  };
  if (servicio == SERV_ACS && e.Seleccion == GEN_CALENTADOR) {
    if (edificio.ObtenerVentilacion().N_cuartos_de_banyo <= 2)
      alMenos(&D::QcalorCaldera1, 10,
              "En viviendas con 1 baño se considera una potencia mínima de calentador de 10 kW");
    else
      alMenos(&D::QcalorCaldera1, 16,
              "En viviendas con 2 baños se considera una potencia mínima de calentador de 16 kW");
  }
  if (servicio == SERV_ACS && Es(e.Seleccion, {GEN_TERMO, GEN_INTERACUMULADOR}))
    alMenos(&D::QApoyoEquipo, 1,
            "Se obliga como mínimo a que la potencia de la resistencia eléctrica seade 1 kW");
  return avisos;
}

void DimensionarBombas(DatosInstalacion& e, const std::string& servicio, const Edificio& edificio) {
  // Spread from power in kW and flow in l/h: 10 kW at 1720 l/h give about 5 K. With hardly any
  // flow the old spread stays, which avoids a division by zero.
  const auto salto = [](float& dt, double kW, float caudal) {
    if (caudal > 0.01f) dt = float(kW * 3600 / (4.18 * caudal));
  };
  PonerOcultos(e, servicio, edificio);
  if (ClaseDe(e.Seleccion).Agua() && servicio != SERV_ACSCALREF) {
    const double Q = Capacidad(
        e, servicio, edificio,
        EsEstacional(e) ? PotenciaRefrigeracionZona(edificio, e.TipoInstalacionesG) / SENSIBLE : e.QFrioTot1);
    // Who knows its yearly efficiency alone has pumps all the same.
    for (float* caudal : {&e.CaudalSBZ, &e.CaudalGEN1})
      if (EsEstacional(e) && !ConDeposito(servicio) && *caudal <= 0.01f) *caudal = CaudalAgua(Q, 5);
    // Follows the loop above, so that flows just filled in get their spread too. Q is the heat
    // pump's in a hybrid; its boiler circuit has a power of its own.
    salto(e.DTSBZ, Q, e.CaudalSBZ), salto(e.DTGEN1, Q, e.CaudalGEN1);
    salto(e.DTDEP, Q, e.CaudalDEP), salto(e.DTINT, Q, e.CaudalINT);
    if (EsHibrido(e)) salto(e.DTGEN2, e.QcalorCaldera2, e.CaudalGEN2);
  }
  if (ConDeposito(servicio) && e.Retorno == RET_CON)
    salto(e.DTRET, e.Long_tuberias * e.Pot_perdida_m_tub * 0.001 * (e.TimpACS - 20), e.CaudalRET);
}
