// Generators by service, what they take in a year, and the equipment that the code puts where none is.
#include "calculo/calculo.h"
#include "certificado/escribir.h"
#include "certificado/valores.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Ufunbas/Ufunbas.h"
#include <algorithm>

namespace {
using I = Instalaciones;
using Modelo = DASNO_TO_MODELOCERTIFICADO;

struct Generador {
  std::string nombre, combustible; // the fuel by its key
  float potencia = 0;              // kW, of all units; 0 = not known
  double rendimiento = 0;
};

std::string Rotulo(const I& e, const std::string& nombre) {
  return "(" + std::to_string(e.NEquipos) + "x) " + nombre;
}
std::string SinNumero(const std::string& seleccion) {
  return seleccion.starts_with("1 ") ? seleccion.substr(2) : seleccion;
}
double Cociente(double a, double b) { return b > 0 ? a / b : 0; }

bool EsCaldera(const std::string& s) {
  return s == GEN_CALDERA || s == GEN_CALDERA_MIXTA || s == GEN_CALENTADOR;
}
bool EsEstacional(const std::string& s) { return s.starts_with(GEN_EST); }
bool EsHibrido(const I& e) { return e.Seleccion == GEN_HIBRIDO; }
// Takes heat from the outdoor air.
bool EsBomba(const I& e) {
  const std::string& s = e.Seleccion;
  if (EsEstacional(s)) return e.CombEst == COMB_ELECTRICIDAD;
  return !EsCaldera(s) && s != GEN_RADIADORES && s != GEN_TERMO && s != GEN_INTERACUMULADOR;
}

Generador Caldera1(const I& e) {
  return {SinNumero(e.Seleccion), e.TipoGenerador1 == CALDERA_BIOMASA ? e.CombCalorBio1 : e.CombCalor1,
          e.NEquipos * e.QcalorCaldera1, e.RendCalor1};
}
Generador Caldera2(const I& e) { // of a hybrid
  return {"Caldera", e.TipoGenerador2 == CALDERA_BIOMASA ? e.CombCalorBio2 : e.CombCalor2,
          e.NEquipos * e.QcalorCaldera2, e.RendCalor2};
}

Generador GeneradorCalor(const I& e) {
  const std::string& s = e.Seleccion;
  if (EsCaldera(s)) return Caldera1(e);
  if (EsEstacional(s)) return {s, e.CombEst, 0, e.RendCalorEst};
  const std::string nombre = EsHibrido(e) ? "BC aire-agua" : SinNumero(s);
  if (s == GEN_BC_DEDICADA) return {nombre, COMB_ELECTRICIDAD, 0, e.SCOP};
  if (s == GEN_RADIADORES) return {nombre, COMB_ELECTRICIDAD, e.NEquipos * e.RadiadorElectrico, 1};
  if (s == GEN_TERMO || s == GEN_INTERACUMULADOR)
    return {nombre, COMB_ELECTRICIDAD, e.NEquipos * e.QApoyoEquipo, 1};
  return {nombre, COMB_ELECTRICIDAD, e.NEquipos * e.QcalorBC1, Cociente(e.QcalorBC1, e.WeCalor1)};
}
Generador GeneradorFrio(const I& e) {
  if (EsEstacional(e.Seleccion)) return {e.Seleccion, e.CombEst, 0, e.RendFrioEst};
  return {SinNumero(e.Seleccion), COMB_ELECTRICIDAD, e.NEquipos * e.QFrioTot1,
          Cociente(e.QFrioTot1, e.WeFrio1)};
}

struct Servicio {
  std::initializer_list<const char*> sistemas; // that give it
  std::vector<EQUIPO> Modelo::*lista;
  Generador (*generador)(const I&);
  float I::*util; // of the year, first generator and boiler of a hybrid
  float I::*consumo;
  float I::*util2;
  float I::*consumo2;
  float BaseCalculo::*rendimientoDefecto;
  std::string BaseCalculo::*combustibleDefecto;
  std::initializer_list<const char*> totales; // names of the total power
  // Of the report's consumption: its code, what default equipment takes, and of what.
  const char* codigo;
  TablaMensual BaseCalculo::*defecto;
  const char *residencial, *terciario;
};
// Hot water counts all that its installation makes.
const Servicio CALEFACCION = {{SERV_ACSCAL, SERV_CALEFACCION, SERV_CALREF},
                              &Modelo::ListaEquiposCalefaccion,
                              GeneradorCalor,
                              &I::CalorCubiertoAcumulado,
                              &I::ConsumoCalorAcumulado,
                              &I::CalorCubiertoAcumulado2,
                              &I::ConsumoCalorAcumulado2,
                              &BaseCalculo::RENDCALE,
                              &BaseCalculo::COMBCALE,
                              {"POTNOMCALEF", "TOTALPOTCAL"},
                              "CAL",
                              &BaseCalculo::ConsumoDefectoCalefaccion,
                              COMB_GAS,
                              COMB_GASOLEO};
const Servicio REFRIGERACION = {{SERV_CALREF, SERV_REFRIGERACION},
                                &Modelo::ListaEquiposRefrigeracion,
                                GeneradorFrio,
                                &I::FrioCubiertoAcumulado,
                                &I::ConsumoFrioAcumulado,
                                nullptr,
                                nullptr,
                                &BaseCalculo::RENDREFRI,
                                &BaseCalculo::COMBREFRI,
                                {"POTNOMREF", "TOTALPOTREF"},
                                "REF",
                                &BaseCalculo::ConsumoDefectoRefrigeracion,
                                COMB_ELECTRICIDAD,
                                COMB_ELECTRICIDAD};
const Servicio ACS = {{SERV_ACS, SERV_ACSCAL},
                      &Modelo::ListaEquiposACS,
                      GeneradorCalor,
                      &I::EnergiaProducidaAcumulada,
                      &I::ConsumoAcumulado,
                      &I::ACSCubiertoAcumulado2,
                      &I::ConsumoACSAcumulado2,
                      &BaseCalculo::RENDACS,
                      &BaseCalculo::COMBACS,
                      {"TOTALPOTACS"},
                      "ACS",
                      &BaseCalculo::ConsumoDefectoACS,
                      COMB_GAS,
                      COMB_ELECTRICIDAD};

bool Da(const SistemaResidencial& s, const Servicio& servicio) {
  return s.NumeroInstalaciones() > 0 &&
         std::ranges::find(servicio.sistemas, s.Tipo_sistema) != servicio.sistemas.end();
}

std::string Potencia(float kW) { return kW > 0 ? General(kW) : SIN_VALOR; }

void ListarServicio(Modelo& modelo, const Edificio& e, const Servicio& servicio, bool informe) {
  const int tantos = informe ? 1 : 100; // the certificate shows %
  const auto cifra = [&](double rendimiento) {
    return rendimiento > 0 ? General(tantos * rendimiento, 4) : SIN_VALOR;
  };
  std::vector<EQUIPO>& lista = modelo.*servicio.lista;
  float total = 0;
  for (int i = 0; i < e.NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *e.ObtenerSistema(i);
    if (!Da(s, servicio)) continue;
    const I& equipo = *s.ObtenerInstalacion(0);
    const auto fila = [&](const Generador& g, float util, float consumo) {
      total += g.potencia;
      // What was typed as seasonal stands; the rest is what the year gave.
      const std::string nominal = cifra(g.rendimiento), estacional = EsEstacional(equipo.Seleccion)
                                                                         ? nominal
                                                                         : cifra(Cociente(util, consumo));
      const std::string tipo = Rotulo(equipo, g.nombre), potencia = Potencia(g.potencia);
      if (informe)
        lista.push_back({s.Tipo_sistema, tipo, potencia, nominal, estacional, g.combustible});
      else
        lista.push_back({s.Tipo_sistema, tipo, potencia, estacional, g.combustible, "Definido por usuario"});
    };
    fila(servicio.generador(equipo), equipo.*servicio.util, equipo.*servicio.consumo);
    if (EsHibrido(equipo) && servicio.util2)
      fila(Caldera2(equipo), equipo.*servicio.util2, equipo.*servicio.consumo2);
  }
  if (const calculo& c = *e.ObtenerCalculo(); e.ObtenerDatosGenerales().Equipos_Defecto == "SI") {
    const std::string rendimiento = cifra(c.*servicio.rendimientoDefecto),
                      &combustible = c.*servicio.combustibleDefecto;
    if (informe)
      lista.push_back(
          {"Sistema sustitución", "Rend. constante", SIN_VALOR, rendimiento, rendimiento, combustible});
    else
      lista.push_back({"Sistema sustitución", "Rend. constante", SIN_VALOR, rendimiento, combustible,
                       "Definido por defecto"});
  }
  for (const char* nombre : servicio.totales) modelo.ListaVariables.push_back({nombre, Potencia(total)});
}

std::string Kwh(double valor) { return FormatearCincoCifras(valor, 0); }

void ListarConsumosSistema(Modelo& modelo, const SistemaResidencial& s) {
  const I& e = *s.ObtenerInstalacion(0);
  const auto fila = [&](const std::string& nombre, const std::string& energia, const char* servicio,
                        double valor) {
    modelo.ListaConsumos.push_back({Rotulo(e, nombre), energia, servicio, Kwh(valor)});
  };
  const bool calor = Da(s, CALEFACCION), agua = Da(s, ACS), frio = Da(s, REFRIGERACION);
  if (calor || agua) {
    const Generador g = GeneradorCalor(e);
    const std::string energia = TFunBas::EtiquetaCombustible(g.combustible);
    if (calor) fila(g.nombre, energia, "CAL", e.ConsumoCalorAcumulado);
    if (agua) fila(g.nombre, energia, "ACS", e.ConsumoACSAcumulado);
    const auto ambiente = [&](const char* servicio, float util, float consumo) {
      fila(g.nombre, "MEDIOAMBIENTE", servicio, std::max(0.0, double(util) - consumo));
    };
    if (calor && EsBomba(e)) ambiente("CAL", e.CalorCubiertoAcumulado, e.ConsumoCalorAcumulado);
    if (agua && EsBomba(e)) ambiente("ACS", e.ACSCubiertoAcumulado, e.ConsumoACSAcumulado);
  }
  if (EsHibrido(e)) {
    const Generador g = Caldera2(e);
    const std::string energia = TFunBas::EtiquetaCombustible(g.combustible);
    if (calor) fila(g.nombre, energia, "CAL", e.ConsumoCalorAcumulado2);
    if (agua) fila(g.nombre, energia, "ACS", e.ConsumoACSAcumulado2);
  }
  if (frio) {
    const Generador g = GeneradorFrio(e);
    fila(g.nombre, TFunBas::EtiquetaCombustible(g.combustible), "REF", e.ConsumoFrioAcumulado);
  }
}
} // namespace

void ListarEquipos(Modelo& modelo, const Edificio& e, Documento documento) {
  for (const Servicio* s : {&CALEFACCION, &REFRIGERACION, &ACS})
    ListarServicio(modelo, e, *s, documento == Documento::Informe);
}

void ListarConsumos(Modelo& modelo, const Edificio& e) {
  const calculo& c = *e.ObtenerCalculo();
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const float superficie = e.ObtenerRecinto(0)->Suelo_habitable_m2;
  bool agua = false;
  for (int i = 0; i < e.NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *e.ObtenerSistema(i);
    if (!s.NumeroInstalaciones()) continue;
    ListarConsumosSistema(modelo, s);
    agua |= Da(s, ACS);
  }
  if (agua && d.N_colec_term > 0) {
    float sol = 0;
    for (int m = 1; m <= 12; ++m)
      sol += c.EnergiaCaptada[m] - c.PerdidasTuberiasCampo[m] - c.PerdidasDepositoSolar[m];
    modelo.ListaConsumos.push_back({"Inst.solar termica", "MEDIOAMBIENTE", "ACS", Kwh(sol)});
  }
  for (const Servicio* s : {&ACS, &CALEFACCION, &REFRIGERACION})
    if (const float consumo = (c.*s->defecto)[0]; consumo != 0 && d.Equipos_Defecto == "SI")
      modelo.ListaConsumos.push_back(
          {"Sistema sustitución",
           TFunBas::EtiquetaCombustible(d.EsTerciario() ? s->terciario : s->residencial), s->codigo,
           Kwh(double(superficie) * consumo)});
  if (d.TipoVentilacion2 == VENT_MECANICA)
    modelo.ListaConsumos.push_back({"EQUIPO EXCLUSIVO VENTILACION", "ELECTRICIDAD", "VEN",
                                    Kwh(double(superficie) * c.EnergiaFinalVentilacion[0])});
}
