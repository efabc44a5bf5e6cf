#include "calculo/instalaciones/equipo_nuevo.h"
#include "calculo/instalaciones/curvas.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "catalogo/equipos.h"
#include "Edificio/clases_generador.h"
#include "Edificio/portadores.h"
#include "formulas_equipo.h"
#include <algorithm>

namespace {
using D = DatosInstalacion;
using Maquina = ClaseGenerador::Maquina;
using Interior = ClaseGenerador::Interior;

bool EsCaldera(const D& e) { return MaquinaDe(e.Seleccion) == Maquina::Caldera; }
bool EsEstacional(const D& e) { return ClaseDe(e.Seleccion).Estacional(); }
bool EsAparato(const std::string& clase) { // one for each room
  return MaquinaDe(clase) == Maquina::AireAire && ClaseDe(clase).interior.Es(Interior::Sala);
}
bool ConDeposito(const std::string& servicio) { return Es(servicio, {SERV_ACS, SERV_ACSCAL}); }

constexpr double SENSIBLE = 0.7; // share of what a coil takes

constexpr double MENOR_DEPOSITO = 50; // l; a smaller one runs empty

// Until the demand is entered, what the rules give.
float LitrosDia(const Edificio& edificio) {
  const float litros = edificio.ObtenerDatosGenerales().ConsumoAgua_litros_dia;
  return litros > 0 ? litros : DemandaDiariaACS(edificio);
}

// Others heat and cool the rooms all that this service does, and the air passes a unit of its own.
bool SoloElAire(const Edificio& edificio, const std::string& servicio) {
  if (!Es(edificio.ObtenerDatosGenerales().ManejoVentilacion, {AIRE_PRIMARIO_UT, AIRE_PRIMARIO_INDEP}))
    return false;
  for (const char* parte : {SERV_CALEFACCION, SERV_REFRIGERACION}) {
    bool otros = servicio.find(parte) == std::string::npos;
    for (int i = 0; i < edificio.NumeroSistemas() && !otros; ++i) {
      const SistemaResidencial& s = *edificio.ObtenerSistema(i);
      otros = s.Tipo_sistema.find(parte) != std::string::npos && s.NumeroInstalaciones() > 0 &&
              !ClaseDe(s.ObtenerInstalacion(0)->Seleccion).interior.Es(Interior::Aire) &&
              s.ObtenerInstalacion(0)->Emisor != EMI_SV;
    }
    if (!otros) return false;
  }
  return true;
}

// Of as many dwellings, those that no other system heats or cools where this one would.
int SinServicio(const Edificio& edificio, const std::string& servicio, int viviendas, const D* propio) {
  if (edificio.ObtenerDatosGenerales().EsTerciario()) return viviendas; // there power is shared
  int atendidas = 0;
  for (const char* parte : {SERV_CALEFACCION, SERV_REFRIGERACION}) {
    if (servicio.find(parte) == std::string::npos) continue;
    double suyas = 0;
    for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
      const SistemaResidencial& s = *edificio.ObtenerSistema(i);
      if (s.NumeroInstalaciones() == 0 || s.Tipo_sistema.find(parte) == std::string::npos) continue;
      const D& e = *s.ObtenerInstalacion(0);
      if (&e == propio || e.Seleccion == GEN_EST) continue; // a stove leaves the other rooms
      const int unidades = UnidadesPorVivienda(edificio, s.Tipo_sistema, e.Seleccion);
      if (e.TipoInstalacionesG == TIPOL_CENTRALIZADA)
        suyas += viviendas;
      else if (unidades == 1 || e.NEquipos < viviendas || e.NEquipos / unidades >= viviendas)
        suyas += e.NEquipos / unidades; // otherwise there are some in each, and not enough in any
    }
    atendidas = std::max(atendidas, int(std::min(suyas, double(viviendas))));
  }
  return viviendas - atendidas;
}

// What one installation has to serve, kW.
struct Necesidad {
  const std::string& servicio;
  const Edificio& edificio;
  int iguales;     // installations like this one
  int sinServicio; // and how many of them stand where nothing else does
  double litros, calor, frio, acs;
  bool existente;

  Necesidad(const Edificio& e, const std::string& servicio, const std::string& tipologia,
            const D* propio = nullptr)
      : servicio(servicio), edificio(e), iguales(InstalacionesIguales(e, tipologia)),
        sinServicio(SinServicio(e, servicio, iguales, propio)),
        litros(LitrosDia(e) * ViviendasServidas(e, tipologia) / iguales),
        calor(PotenciaCalefaccionZona(e, tipologia)),
        frio(PotenciaRefrigeracionZona(e, tipologia) / SENSIBLE), acs(PotenciaACS(litros)),
        existente(e.ObtenerDatosGenerales().Modo_trabajo == TRABAJO_EXISTENTE) {}

  // Of each unit, where so many share it.
  Necesidad Entre(const D& e) const {
    Necesidad una = *this;
    const double partes = e.NEquipos / double(iguales * UnidadesPorVivienda(edificio, servicio, e.Seleccion));
    if (partes > 1) una.litros /= partes, una.calor /= partes, una.frio /= partes, una.acs /= partes;
    return una;
  }
  int Unidades(const std::string& clase) const { // beside other equipment one in each dwelling
    return sinServicio > 0 ? sinServicio * UnidadesPorVivienda(edificio, servicio, clase) : iguales;
  }
  double Total() const {
    return servicio == SERV_ACS             ? acs
           : servicio == SERV_ACSCAL        ? calor + acs
           : servicio == SERV_REFRIGERACION ? frio
           : servicio == SERV_CALEFACCION   ? calor
                                            : std::max(calor, frio);
  }
};

// What a kilowatt gives.
struct Rendimientos {
  double COP, EER;
};

// What is bought today is as good as the usual model of the catalogue that comes nearest; what stands in an
// old building isn't.
Rendimientos RendimientosBomba(const std::string& clase, double kW, bool existente) {
  Rendimientos r = EsAparato(clase) ? Rendimientos{2, 2 / 0.9} : Rendimientos{3, 2.5};
  if (existente) return r;
  double distancia = INFINITY;
  try {
    for (const ModeloEquipo& m : ModelosEquipo(MARCA_GENERICA, clase))
      if (const double otra = std::abs(std::max(m.PotCal, m.PotTotRef) - kW); otra < distancia) {
        distancia = otra;
        if (m.COP() > 0) r.COP = m.COP();
        if (m.EER() > 0) r.EER = m.EER();
      }
  } catch (const ErrorXML&) { // equipment can be described without a catalogue
  }
  return r;
}

// Coil of a store, m2. Beyond the largest one the litres stand in several.
double AreaSerpentin(double litros) {
  constexpr double MAYOR = 3500;
  const double x = 0.01 * std::min(litros, MAYOR);
  return (-0.0051 * x * x + 0.3569 * x + 0.2701) * std::max(litros / MAYOR, 1.0);
}

// Which emitter, fuel, capacities and units go with a kind.
void Dimensionar(D& e, const Necesidad& n) {
  const std::string& clase = e.Seleccion;
  const double Q = n.Total();
  const bool ambos = n.servicio == SERV_CALREF;
  const bool viviendas = !n.edificio.ObtenerDatosGenerales().EsTerciario();
  e.Emisor = ClaseDe(clase).interior.Es(Interior::Aire)
                 ? SoloElAire(n.edificio, n.servicio) ? EMI_SV : EMI_CONDUCTOS
             : ClaseDe(clase).interior.Es(Interior::Propia) ? EMI_INTERIOR
             : EsCaldera(e) && viviendas                    ? EMI_RADIADORES
                                                            : EMI_FANCOIL;
  e.RendCalor1 = RendimientoCaldera(e.TipoGenerador1);
  e.RendCalor2 = RendimientoCaldera(e.TipoGenerador2);
  e.CombCalor1 = EsCaldera(e) ? COMB_GAS : COMB_ELECTRICIDAD;
  e.TaltaD = EsCaldera(e) ? 60 : 53; // heat pumps and heaters reach no more
  const bool electrico = e.CombEst == COMB_ELECTRICIDAD;
  e.RendCalorEst = electrico ? 3.6f : 0.9f;
  e.RendFrioEst = electrico ? (ambos ? 3.6f : 3) : 0.9f;

  double caldera = std::max(Q, 16.0);
  if (n.servicio == SERV_ACS && (Q < 16 || clase == GEN_CALENTADOR))
    caldera = !Es(clase, {GEN_CALDERA, GEN_CALENTADOR, GEN_HIBRIDO})    ? Q
              : n.edificio.ObtenerVentilacion().N_cuartos_de_banyo <= 2 ? std::max(Q, 10.0)
                                                                        : std::max(Q, 16.0);
  e.QcalorCaldera1 = e.QcalorCaldera2 = float(caldera);

  // The ventilation air alone is less than a third of it.
  const double parte = MaquinaDe(clase) == Maquina::Hibrido ? 0.4 : e.Emisor == EMI_SV ? 0.3 : 1;
  const bool aparato = EsAparato(clase);
  const Rendimientos r = RendimientosBomba(clase, aparato ? POTENCIA_APARATO : parte * Q, n.existente);
  e.QcalorBC1 = float(aparato ? POTENCIA_APARATO : Q > 0 ? parte * Q : 1); // none has 0 kW
  e.WeCalor1 = float(e.QcalorBC1 / r.COP);
  e.QFrioTot1 = float(aparato ? POTENCIA_APARATO : parte * Q);
  e.QFrioSen1 = float(aparato ? 1.5 : SENSIBLE * parte * Q);
  e.WeFrio1 = float(e.QFrioTot1 / r.EER);
  e.RadiadorElectrico = POTENCIA_APARATO;
}

// Supply temperature, spread and fan pressure of the emitters.
void Emitir(D& e, const Necesidad& n) {
  constexpr struct {
    std::string_view emisor;
    float impulsion, salto, presion; // C, K, Pa
  } EMISORES[] = {{EMI_RADIADORES, 60, 15, 125},
                  {EMI_FANCOIL, 50, 5, 125},
                  {EMI_CONDUCTOS, 50, 5, 250},
                  {EMI_SUELO, 40, 5, 125}};
  const bool calefaccion = n.servicio == SERV_CALEFACCION;
  e.TimpCalor = calefaccion ? 60 : 50;
  e.saltoZona = calefaccion ? 15 : 5;
  e.SaltoPVent = 125;
  for (const auto& x : EMISORES)
    if (e.Emisor.starts_with(x.emisor))
      e.TimpCalor = x.impulsion, e.saltoZona = x.salto, e.SaltoPVent = x.presion;
  if (e.Emisor.starts_with(EMI_RADIADORES) && EsCaldera(e) && n.existente) e.TimpCalor = 70, e.saltoZona = 20;
}

float DistanciaUnidades(const D& e) { // m
  const ClaseGenerador& clase = ClaseDe(e.Seleccion);
  return clase.BombaAgua() && e.TipoBC1 != BC_MONOBLOCK ? 10 : clase.interior.tuberia;
}

// The smallest boiler gives more than a flat's emitters take; one that somebody chose larger serves more of
// them.
double Emitido(const D& e, const Necesidad& n, double Q) {
  const bool porAgua =
      EsCaldera(e) || MaquinaDe(e.Seleccion) == Maquina::Hibrido || n.servicio == SERV_ACSCAL;
  if (!porAgua || !(n.calor > 0)) return Q;
  D usual = e;
  Dimensionar(usual, n);
  const double propuesta = EsCaldera(e) ? usual.QcalorCaldera1 : usual.QcalorBC1;
  return propuesta > 0 ? n.calor * std::max(Q / propuesta, 1.0) : n.calor;
}

// What the rooms of one unit can need, kW: a larger one moves no more air through them.
double Necesitado(const Necesidad& n) {
  const double Q = n.servicio == SERV_ACSCAL ? n.calor : n.Total();
  return Q > 0 ? Q : INFINITY;
}

// What follows from emitter, capacities and store.
void Derivar(D& e, const Necesidad& n) {
  Emitir(e, n);
  e.Distanciaext_int = DistanciaUnidades(e);

  const bool frio = Es(n.servicio, {SERV_REFRIGERACION, SERV_CALREF}), acs = n.servicio == SERV_ACS;
  double Q = EsCaldera(e) ? e.QcalorCaldera1 : e.QcalorBC1;
  if (frio) Q = n.servicio == SERV_REFRIGERACION ? e.QFrioTot1 : std::max(e.QcalorBC1, e.QFrioTot1);
  if (EsEstacional(e)) Q = n.Total();
  const float saltoCaldera = acs || n.existente ? 20 : 15;
  e.saltoGenerador = EsCaldera(e) ? saltoCaldera : 5;
  const double emitido = Emitido(e, n, Q);
  e.CaudalVent = CaudalAire(std::min(emitido, Necesitado(n)));
  e.CaudalGEN1 = CaudalAgua(Q, e.saltoGenerador);
  e.CaudalGEN2 = CaudalAgua(e.QcalorCaldera2, saltoCaldera);
  e.CaudalSBZ = CaudalAgua(emitido, e.saltoZona);
  if (!ConDeposito(n.servicio)) return;

  // The store's own circuit takes ten minutes or more to renew it.
  e.CaudalDEP = std::min(0.5f * e.CaudalGEN1, 6 * e.Volumen);
  e.CaudalINT = acs ? e.CaudalGEN1 : e.CaudalDEP;
  // Carries the loss of the pipes at 2 K.
  const double perdida = e.Long_tuberias * e.Pot_perdida_m_tub * 0.001 * std::max(e.TimpACS - 20, 0.0f);
  e.CaudalRET = std::max(CaudalAgua(perdida, 2), 250.0f);
  e.UA_deposito = float(PerdidaDeposito(e.Volumen, e.LD_deposito));
  e.AintermbD = e.AintermbD2 = float(AreaSerpentin(e.Volumen));
}

// The fields that Dimensionar and Derivar propose.
constexpr float D::*PROPUESTOS[] = {
    &D::TaltaD,         &D::RendCalor1,       &D::RendCalor2,        &D::RendCalorEst, &D::RendFrioEst,
    &D::QcalorCaldera1, &D::QcalorCaldera2,   &D::QcalorBC1,         &D::WeCalor1,     &D::QFrioTot1,
    &D::QFrioSen1,      &D::WeFrio1,          &D::RadiadorElectrico, &D::TimpCalor,    &D::saltoZona,
    &D::SaltoPVent,     &D::Distanciaext_int, &D::saltoGenerador,    &D::CaudalVent,   &D::CaudalGEN1,
    &D::CaudalGEN2,     &D::CaudalSBZ,        &D::CaudalDEP,         &D::CaudalINT,    &D::CaudalRET,
    &D::UA_deposito,    &D::AintermbD,        &D::AintermbD2};

// Takes over what `proponer` says otherwise now than it did for `antes`.
void Seguir(D& e, D antes, const Necesidad& nAntes, const Necesidad& n,
            void (*proponer)(D&, const Necesidad&)) {
  D ahora = e;
  const std::string emisor = antes.Emisor;
  const bool mismoDeposito = e.Volumen == antes.Volumen;
  proponer(antes, nAntes);
  proponer(ahora, n);
  // A loss that somebody typed is that of the store, however slender it is.
  if (mismoDeposito && std::abs(e.UA_deposito - antes.UA_deposito) > 0.01f)
    ahora.UA_deposito = antes.UA_deposito;
  const auto adoptar = [&](auto campo) {
    if (antes.*campo != ahora.*campo) e.*campo = ahora.*campo;
  };
  for (const auto campo : PROPUESTOS) adoptar(campo);
  adoptar(&D::CombCalor1);
  // One that somebody chose stays in the rooms when the generator gives way to another.
  const auto posibles =
      EmisoresGenerador(n.servicio, e.Seleccion, n.edificio.ObtenerDatosGenerales().EsTerciario());
  if (emisor == antes.Emisor || std::ranges::find(posibles, e.Emisor) == posibles.end()) adoptar(&D::Emisor);
}

constexpr float TERMOSTATO = 45; // a store is warmed from here on, C

// The same for every building.
Instalaciones Base(const std::string& servicio, const std::string& tipologia, const std::string& generador) {
  Instalaciones e;
  e.Servicio = servicio;
  e.Seleccion = e.Texto0 = generador;
  e.TipoInstalacionesG = tipologia;
  e.TipoGenerador1 = e.TipoGenerador2 = CALDERA_CONDENSACION;
  if (generador == GEN_CALENTADOR) e.TipoGenerador1 = CALDERA_CONVENCIONAL;
  e.CombCalor2 = COMB_GAS, e.CombCalorBio1 = e.CombCalorBio2 = COMB_BIO_PELLET, e.CombEst = COMB_ELECTRICIDAD;
  e.TipoBC1 = e.TipoBC12 = BC_MONOBLOCK;
  e.SCOP = 2.65f, e.RendACSEst = 0.9f, e.EControlTe = 7;
  e.Distribucion = servicio == SERV_ACS      ? DIS_INTERCAMB_DEPOSITO
                   : servicio == SERV_ACSCAL ? DIS_DEPOSITO
                                             : DIS_CON_COLECTOR;
  e.Distribucion2 = DIS_DIRECTO, e.Retorno = RET_SIN, e.NHretorno = 1;
  e.Alimentacion = e.Alimentacion4 = ALI_RED;
  e.Alimentacion2 = ALI_REC_SOLAR, e.Alimentacion3 = ALI_REC_INTERCAMBIADOR;
  e.ConsumoEmisor = VENT_INCLUIDO, e.NEmisores = 1, e.rendVent = 0.6f;
  e.Perdida_m_tub_ext_int = 0.3f, e.Pot_perdida_m_tub = 0.2f;
  e.TbajaD = TERMOSTATO, e.LD_deposito = 2, e.EfiIntercamb = 75;
  e.TimpACS = 60, e.TimpFrio = 7;
  e.PGEN1 = e.PGEN2 = e.PDEP = e.PINT = e.PRET = 2;
  e.RendSBZ = e.RendGEN1 = e.RendGEN2 = e.RendDEP = e.RendINT = e.RendRET = 0.55f;
  e.controlSBZ = e.controlGEN1 = e.controlGEN2 = e.controlDEP = e.controlINT = e.controlRET = BOMBA_CTE;
  return e;
}

// In a block each dwelling type has installations of its own for hot water: those of the first that lacks
// some.
void PonerTipoVivienda(D& e, const Edificio& edificio) {
  for (int tipo = 0; tipo < 6; ++tipo) {
    int faltan = edificio.ObtenerVentilacion().Cuenta(tipo, 0);
    for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
      const SistemaResidencial& s = *edificio.ObtenerSistema(i);
      for (const auto& otro : s.Instalaciones)
        if (ConDeposito(s.Tipo_sistema) && otro->Nradiadores == tipo) faltan -= otro->NEquipos;
    }
    if (faltan <= 0) continue;
    e.Nradiadores = tipo, e.NEquipos = faltan;
    return;
  }
}

void Acumular(D& e, const Necesidad& n) {
  const bool individual = e.TipoInstalacionesG == TIPOL_INDIVIDUAL, acs = n.servicio == SERV_ACS;
  e.Volumen = float(std::max(n.litros * (individual ? 1 : 0.5), MENOR_DEPOSITO));
  constexpr double HOGAR = 300; // l a day that a heater at a household's socket warms
  e.QApoyoTermo = !acs ? 2 : n.litros > HOGAR ? float(n.acs) : float(std::min(int(0.01 * e.Volumen + 1), 3));
  e.QApoyoEquipo = e.QApoyoTermo;
}

// Store and pipes: only a new record gets them, the building alone decides.
void Almacenar(D& e, const Necesidad& n) {
  const bool individual = e.TipoInstalacionesG == TIPOL_INDIVIDUAL, acs = n.servicio == SERV_ACS;
  const double suelo = n.edificio.ObtenerRecinto(0)->Suelo_habitable_m2;
  e.PSBZ = float(0.12 * std::sqrt(suelo) + 2);
  if (!ConDeposito(n.servicio)) return;
  if (individual && n.edificio.ObtenerDatosGenerales().EsBloque()) PonerTipoVivienda(e, n.edificio);
  Acumular(e, n);
  const double servido = suelo * (acs ? ViviendasServidas(n.edificio, e.TipoInstalacionesG) : 1);
  e.Long_tuberias = float(std::max(3 * std::sqrt(servido) / n.iguales, 15.0));
}

// More units share what fewer were proposed for. Powers that somebody typed, or that a model has, are those
// of each.
void RepartirEntre(D& e, const Necesidad& nAntes, const Necesidad& n) {
  if (!e.Fabricante.empty() && e.Fabricante != MARCA_DEFECTO) return;
  D antes = e, ahora = e;
  for (const auto& [propuesta, necesidad] : {std::pair(&antes, &nAntes), std::pair(&ahora, &n)}) {
    Dimensionar(*propuesta, *necesidad);
    if (ConDeposito(n.servicio)) Acumular(*propuesta, *necesidad);
  }
  constexpr struct {
    float D::*principal, D::*otras[2];
  } CIFRAS[] = {{&D::QcalorCaldera1, {}},
                {&D::QcalorCaldera2, {}},
                {&D::QcalorBC1, {&D::WeCalor1}},
                {&D::QFrioTot1, {&D::QFrioSen1, &D::WeFrio1}},
                {&D::Volumen, {}},
                {&D::QApoyoTermo, {}},
                {&D::QApoyoEquipo, {}}};
  const auto propuesta = [&](auto cifra) { // as fields round them
    return std::abs(e.*cifra - antes.*cifra) <= 0.006f + 1e-4f * antes.*cifra;
  };
  for (const auto& [principal, otras] : CIFRAS) {
    if (!(antes.*principal > 0 && propuesta(principal))) continue;
    for (const auto otra : otras)
      if (otra) e.*otra = propuesta(otra) ? ahora.*otra : e.*otra * ahora.*principal / antes.*principal;
    e.*principal = ahora.*principal;
  }
}
} // namespace

int UnidadesPorVivienda(const Edificio& edificio, const std::string& servicio, const std::string& generador) {
  const bool radiadores = ClaseDe(generador).cifra == ClaseGenerador::Cifra::Radiador;
  if (!radiadores && !EsAparato(generador)) return 1;
  double kW = 0;
  if (servicio.find(SERV_CALEFACCION) != std::string::npos)
    kW = PotenciaCalefaccionZona(edificio, TIPOL_INDIVIDUAL);
  if (servicio.find(SERV_REFRIGERACION) != std::string::npos)
    kW = std::max(kW, PotenciaRefrigeracionZona(edificio, TIPOL_INDIVIDUAL) / SENSIBLE);
  return radiadores ? std::max(int(kW / POTENCIA_APARATO), 1) : int(kW / POTENCIA_APARATO + 1);
}

Instalaciones EquipoNuevo(const Edificio& edificio, const std::string& servicio, const std::string& tipologia,
                          const std::string& generador, const std::string& combustible) {
  Instalaciones e = Base(servicio, tipologia, generador);
  const Necesidad n(edificio, servicio, tipologia);
  const bool segunda = MaquinaDe(generador) == Maquina::Hibrido,
             quema = !combustible.empty() && (EsCaldera(e) || segunda),
             biomasa = quema && EsBiomasa(combustible);
  if (!combustible.empty()) e.CombEst = combustible;
  if (biomasa) (segunda ? e.TipoGenerador2 : e.TipoGenerador1) = CALDERA_BIOMASA;
  Dimensionar(e, n);
  e.NEquipos = n.Unidades(generador);
  if (quema)
    (segunda   ? biomasa ? e.CombCalorBio2 : e.CombCalor2
     : biomasa ? e.CombCalorBio1
               : e.CombCalor1) = combustible;
  Almacenar(e, n);
  Derivar(e, n);
  AsignarCurvasDefecto(e);
  DimensionarBombas(e, servicio, edificio);
  return e;
}

std::unique_ptr<SistemaResidencial> SistemaNuevo(const Edificio& edificio, const std::string& servicio,
                                                 const std::string& tipologia, const std::string& generador,
                                                 const std::string& combustible) {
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
    auto sistema = std::make_unique<SistemaResidencial>(s.nombre, s.acs * suelo, s.calor * suelo,
                                                        s.frio * suelo, servicio);
    sistema->AnadirInstalacion(EquipoNuevo(edificio, servicio, tipologia, generador, combustible));
    return sistema;
  }
  return nullptr;
}

std::vector<std::string> RellenarEquipo(Instalaciones& e, const DatosInstalacion& antes,
                                        const std::string& servicio, const Edificio& edificio) {
  const Necesidad todas(edificio, servicio, e.TipoInstalacionesG, &e);
  if (const int unidades = todas.Unidades(e.Seleccion); unidades != todas.Unidades(antes.Seleccion))
    e.NEquipos = unidades;
  const Necesidad nAntes = todas.Entre(antes), n = todas.Entre(e);
  std::vector<std::string> avisos;
  const auto alMenos = [&](float& potencia, float minimo, const char* aviso) {
    if (potencia >= minimo) return;
    potencia = minimo;
    avisos.emplace_back(aviso);
  };
  if (e.NEquipos != antes.NEquipos && e.Seleccion == antes.Seleccion) RepartirEntre(e, nAntes, n);
  Seguir(e, antes, n, n, Dimensionar);
  // A store that was kept hotter than the new generator can.
  if (e.Seleccion != antes.Seleccion && e.TbajaD > e.TaltaD) e.TbajaD = TERMOSTATO;
  if (ClaseDe(e.Seleccion).SinSensible()) e.QFrioSen1 = float(SENSIBLE * e.QFrioTot1); // not asked
  if (e.TipoGenerador1 == CALDERA_BIOMASA && e.CombCalorBio1.empty()) e.CombCalorBio1 = COMB_BIO_PELLET;
  if (e.TipoGenerador2 == CALDERA_BIOMASA && e.CombCalorBio2.empty()) e.CombCalorBio2 = COMB_BIO_PELLET;
  if (servicio == SERV_ACS && e.Seleccion == GEN_CALENTADOR) {
    if (edificio.ObtenerVentilacion().N_cuartos_de_banyo <= 2)
      alMenos(e.QcalorCaldera1, 10,
              "En viviendas con 1 baño se considera una potencia mínima de calentador de 10 kW");
    else
      alMenos(e.QcalorCaldera1, 16,
              "En viviendas con 2 baños se considera una potencia mínima de calentador de 16 kW");
  }
  if (servicio == SERV_ACS && Es(e.Seleccion, {GEN_TERMO, GEN_INTERACUMULADOR}))
    alMenos(e.QApoyoEquipo, 1,
            "Se obliga como mínimo a que la potencia de la resistencia eléctrica seade 1 kW");
  Seguir(e, antes, nAntes, n, Derivar);
  if (e.CaudalVent != antes.CaudalVent) e.NEmisores = 1; // it is that of all of them

  SeguirCurvas(e, antes);
  DimensionarBombas(e, servicio, edificio);
  return avisos;
}

void DimensionarBombas(DatosInstalacion& e, const std::string& servicio, const Edificio& edificio) {
  const auto salto = [](float& dt, double kW, float caudal) {
    constexpr double mayor = 100; // K, that a file takes
    if (caudal > 0.01f) dt = float(std::min(kW * 3600 / (4.18 * caudal), mayor));
  };
  if (ClaseDe(e.Seleccion).Agua()) {
    const bool frio = Es(servicio, {SERV_REFRIGERACION, SERV_CALREF});
    double Q = EsCaldera(e) ? e.QcalorCaldera1 : e.QcalorBC1;
    if (frio) Q = servicio == SERV_REFRIGERACION ? e.QFrioTot1 : std::max(e.QcalorBC1, e.QFrioTot1);
    const Necesidad n = Necesidad(edificio, servicio, e.TipoInstalacionesG).Entre(e);
    if (EsEstacional(e)) Q = n.Total();
    salto(e.DTSBZ, Emitido(e, n, Q), e.CaudalSBZ), salto(e.DTGEN1, Q, e.CaudalGEN1);
    salto(e.DTDEP, Q, e.CaudalDEP), salto(e.DTINT, Q, e.CaudalINT);
    if (MaquinaDe(e.Seleccion) == Maquina::Hibrido) salto(e.DTGEN2, e.QcalorCaldera2, e.CaudalGEN2);
  }
  if (ConDeposito(servicio) && e.Retorno == RET_CON)
    salto(e.DTRET, e.Long_tuberias * e.Pot_perdida_m_tub * 0.001 * (e.TimpACS - 20), e.CaudalRET);
}
