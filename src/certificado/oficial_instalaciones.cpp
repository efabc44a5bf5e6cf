// Generators of heating, cooling and hot water, unit by unit; air, pumps and lighting of tertiary buildings.
#include "calculo/instalaciones/combustibles.h"
#include "certificado/oficial_secciones.h"
#include "Edificio/textos.h"
#include <numeric>

namespace {
using Equipo = ::Instalaciones;

struct Valores {
  std::string tipo;
  double potencia, nominal, estacional; // kW; efficiencies
  std::string portador = COMB_ELECTRICIDAD;
};

// What the last run made of the energy that it took.
double Total(const Equipo& e) { return Cociente(e.EnergiaProducidaAcumulada, e.ConsumoAcumulado); }
double Calor(const Equipo& e) { return Cociente(e.CalorCubiertoAcumulado, e.ConsumoCalorAcumulado); }
double Frio(const Equipo& e) { return Cociente(e.FrioCubiertoAcumulado, e.ConsumoFrioAcumulado); }

// Of the seasonal kinds: the efficiency that was entered where nothing ran.
double SiNo(double rendimiento, double dado) { return rendimiento ? rendimiento : dado; }
std::string Medio(const Equipo& e) { return e.Seleccion == GEN_EST_AGUA ? "agua" : "refrigerante"; }

Valores Caldera(const Equipo& e) {
  return {e.TipoGenerador1, e.QcalorCaldera1, e.RendCalor1, Total(e), std::string(CombustibleCaldera(e, 1))};
}
Valores CalderaHibrida(const Equipo& e) {
  return {e.TipoGenerador2, e.QcalorCaldera2, e.RendCalor2, Total(e), std::string(CombustibleCaldera(e, 2))};
}
Valores Bomba(const Equipo& e) {
  return {e.Seleccion == GEN_HIBRIDO ? "BC aire-agua" : "aire-agua", e.QcalorBC1,
          Cociente(e.QcalorBC1, e.WeCalor1), Total(e)};
}
Valores BombaDedicada(const Equipo& e) { return {"dedicada", 0, e.SCOP, e.SCOP}; }
Valores Termo(const Equipo& e) {
  return {e.Seleccion == GEN_INTERACUMULADOR ? "Interacumulador" : "Termo", e.QApoyoEquipo, 1, 1};
}
Valores Radiadores(const Equipo& e) { return {"Termo", e.RadiadorElectrico, 1, 1}; }
Valores EstacionalACS(const Equipo& e) { return {"agua", 0, e.RendACSEst, e.RendACSEst, e.CombEst}; }
Valores EstacionalCalor(const Equipo& e) {
  return {Medio(e), 0, e.RendCalorEst, SiNo(Calor(e), e.RendCalorEst), e.CombEst};
}
Valores EstacionalFrio(const Equipo& e) {
  return {Medio(e), 0, e.RendFrioEst, SiNo(Frio(e), e.RendFrioEst), e.CombEst};
}
Valores ReversibleCalor(const Equipo& e) {
  return {e.Seleccion == GEN_BC ? "aire-agua" : "refrigerante", e.QcalorBC1,
          Cociente(e.QcalorBC1, e.WeCalor1), Calor(e)};
}
Valores MaquinaFrio(const Equipo& e) {
  return {e.Seleccion == GEN_BC || e.Seleccion == GEN_ENFRIADORA ? "agua" : "refrigerante", e.QFrioTot1,
          Cociente(e.QFrioTot1, e.WeFrio1), Frio(e)};
}

constexpr const char* SERVICIOS[] = {SERV_ACS, SERV_CALEFACCION, SERV_REFRIGERACION, SERV_CALREF,
                                     SERV_ACSCAL};
enum Servicio : unsigned { ACS = 1, CAL = 2, REF = 4, CALREF = 8, ACSCAL = 16 }; // sets of these

struct Generador {
  unsigned servicios;
  const char* seleccion;
  Valores (*valores)(const Equipo&);
};

const std::vector<Generador> CALOR = {{CAL | ACSCAL, GEN_CALDERA, Caldera},
                                      {ACSCAL, GEN_CALDERA_MIXTA, Caldera},
                                      {CAL | ACSCAL, GEN_BC, Bomba},
                                      {CAL | ACSCAL, GEN_HIBRIDO, Bomba},
                                      {ACSCAL, GEN_EST_AGUA, EstacionalACS},
                                      {CAL, GEN_RADIADORES, Radiadores},
                                      {CAL | CALREF, GEN_EST_AGUA, EstacionalCalor},
                                      {CAL | CALREF, GEN_EST_REFRIGERANTE, EstacionalCalor},
                                      {CAL | CALREF, GEN_EST, EstacionalCalor},
                                      {CALREF, GEN_VENTANA, ReversibleCalor},
                                      {CALREF, GEN_SPLIT, ReversibleCalor},
                                      {CALREF, GEN_CONDUCTOS, ReversibleCalor},
                                      {CALREF, GEN_MULTISPLIT, ReversibleCalor},
                                      {CALREF, GEN_VRV, ReversibleCalor},
                                      {CALREF, GEN_BC, ReversibleCalor},
                                      {CALREF, GEN_ROOFTOP, ReversibleCalor}};

const std::vector<Generador> FRIO = {
    {REF | CALREF, GEN_VENTANA, MaquinaFrio},     {REF | CALREF, GEN_SPLIT, MaquinaFrio},
    {REF | CALREF, GEN_CONDUCTOS, MaquinaFrio},   {REF | CALREF, GEN_MULTISPLIT, MaquinaFrio},
    {REF | CALREF, GEN_VRV, MaquinaFrio},         {REF | CALREF, GEN_BC, MaquinaFrio},
    {REF, GEN_ENFRIADORA, MaquinaFrio},           {REF | CALREF, GEN_ROOFTOP, MaquinaFrio},
    {REF | CALREF, GEN_EST_AGUA, EstacionalFrio}, {REF | CALREF, GEN_EST_REFRIGERANTE, EstacionalFrio},
    {REF | CALREF, GEN_EST, EstacionalFrio}};

const std::vector<Generador> AGUA = {{ACS | ACSCAL, GEN_CALDERA, Caldera},
                                     {ACS, GEN_CALENTADOR, Caldera},
                                     {ACSCAL, GEN_CALDERA_MIXTA, Caldera},
                                     {ACS, GEN_BC_DEDICADA, BombaDedicada},
                                     {ACS | ACSCAL, GEN_BC, Bomba},
                                     {ACS, GEN_TERMO, Termo},
                                     {ACS, GEN_INTERACUMULADOR, Termo},
                                     {ACS | ACSCAL, GEN_HIBRIDO, Bomba},
                                     {ACS | ACSCAL, GEN_EST_AGUA, EstacionalACS}};

const struct {
  const char *grupo, *elemento;
  unsigned servicios;
  const std::vector<Generador>& generadores;
} GRUPOS[] = {{"GeneradoresDeCalefaccion", "Generador", CAL | ACSCAL | CALREF, CALOR},
              {"GeneradoresDeRefrigeracion", "Generador", REF | CALREF, FRIO},
              {"InstalacionesACS", "Instalacion", ACS | ACSCAL, AGUA}};

unsigned ServicioDe(const SistemaResidencial& sistema) {
  for (std::size_t i = 0; i < std::size(SERVICIOS); ++i)
    if (sistema.ObtenerTipoSistema() == SERVICIOS[i]) return 1u << i;
  return 0;
}

void EscribirGenerador(XMLNode padre, const char* elemento, const std::string& nombre, const Valores& v,
                       const std::string& provincia) {
  XMLNode g = padre.AnadirHijo(elemento);
  Texto(g, "Nombre", nombre);
  Texto(g, "Tipo", v.tipo);
  Numero(g, "PotenciaNominal", v.potencia);
  Numero(g, "RendimientoNominal", v.nominal);
  Numero(g, "RendimientoEstacional", v.estacional);
  Texto(g, "VectorEnergetico", NombreVectorEnergetico(v.portador, provincia));
  Texto(g, "ModoDeObtencion", "Usuario");
}

// By the way in which outdoor air reaches the rooms.
constexpr struct {
  const char *manejo, *tipo, *ventiladores;
} AIRE[] = {{AIRE_PRIMARIO_INDEP, "Ventilacion independiente", "Ventiladores UTAPrimario ventilacion indep."},
            {AIRE_PRIMARIO_UT, "A unidades terminales", "Ventiladores UTAPrimario a unid. terminales"},
            {AIRE_UTA, "A UTA. Sistema todo aire", "Ventiladores UTA. Sistema todo aire"},
            {AIRE_TOMAUT, "", "Ventiladores Toma directa en unid. terminales"},
            {"", "", ""}};

const auto& Aire(const DatosGenerales& datos) {
  for (const auto& a : AIRE)
    if (datos.ManejoVentilacion == a.manejo) return a;
  return std::end(AIRE)[-1];
}

void EscribirSecundarios(XMLNode padre, const DatosGenerales& datos) {
  const std::string& control = datos.TipoCO2;
  const auto siNo = [](bool si) { return si ? "Si" : "No"; };
  XMLNode s = padre.AnadirHijo("SistemasSecundariosCalefaccionRefrigeracion").AnadirHijo("Sistema");
  Texto(s, "Nombre", "UTAprimario");
  Texto(s, "Tipo", Aire(datos).tipo);
  Texto(s, "ZonaAsociada", "Unica");
  for (const char* nombre : {"PotenciaCalor", "PotenciaFrio", "RendimientoCalor", "RendimientoFrio",
                             "RendimientoEstacionalCalor", "RendimientoEstacionalFrio"})
    Numero(s, nombre, 0);
  Texto(s, "EnfriamientoGratuito", siNo(control == CO2_COEF_FREE || control == CO2_SONDA_FREE));
  Texto(s, "EnfriamientoEvaporativo", "No");
  Texto(s, "RecuperacionEnergia", siNo(datos.Recuperador != REC_NO));
  Texto(s, "TipoControl",
        control == CO2_SONDA || control == CO2_SONDA_FREE ? "Ventilacion con sonda CO2"
                                                          : "Ventilacion fijada en coef, operacionales");
}

double Meses(const TablaMensual& t) { return std::accumulate(t.begin() + 1, t.end(), 0.0); }

void EscribirBombeo(XMLNode padre, const Certificado& c) {
  const struct {
    const char *nombre, *tipo, *servicio;
    double consumo; // kWh
  } sistemas[] = {
      {"BombasACS", "Bombas", "ACS", Meses(c.c.ConsumoElectricoBombasACS)},
      {"BombasCalef", "Bombas", "Calefaccion", Meses(c.c.ConsumoElectricoBombasCalefaccion)},
      {"VentiladoresCalef", "Ventiladores", "Calefaccion",
       Meses(c.c.ConsumoElectricoVentiladoresCalefaccion)},
      {"BombasRefrigeracion", "Bombas", "Refrigeracion", Meses(c.c.ConsumoElectricoBombasRefrigeracion)},
      {"VentiladoresRefrigeracion", "Ventiladores", "Refrigeracion",
       Meses(c.c.ConsumoElectricoVentiladoresRefrigeracion)},
      {Aire(c.datos).ventiladores, "Ventiladores", "Ventilacion",
       double(c.zona.Suelo_habitable_m2) * c.c.EnergiaFinalVentilacion[0]}};
  XMLNode grupo;
  for (const auto& s : sistemas) {
    if (!(s.consumo > 0)) continue;
    if (!grupo) grupo = padre.AnadirHijo("VentilacionyBombeo");
    XMLNode sistema = grupo.AnadirHijo("Sistema");
    Texto(sistema, "Nombre", s.nombre);
    Texto(sistema, "Tipo", s.tipo);
    Texto(sistema, "ServicioAsociado", s.servicio);
    Numero(sistema, "ConsumoDeEnergia", s.consumo);
  }
}
} // namespace

void Certificado::Instalaciones(XMLNode raiz) const {
  XMLNode s = raiz.AnadirHijo("InstalacionesTermicas");
  for (const auto& grupo : GRUPOS) {
    XMLNode lista;
    for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
      const SistemaResidencial& sistema = *edificio.ObtenerSistema(i);
      const unsigned servicio = ServicioDe(sistema);
      if (!(servicio & grupo.servicios) || sistema.NumeroInstalaciones() == 0) continue;
      if (!lista) lista = s.AnadirHijo(grupo.grupo);
      const Equipo& equipo = *sistema.ObtenerInstalacion(0);
      for (const Generador& g : grupo.generadores) {
        if (!(servicio & g.servicios) || equipo.Seleccion != g.seleccion) continue;
        for (int k = 1; k <= equipo.NEquipos; ++k) {
          const std::string numero = equipo.NEquipos > 1 ? "_" + std::to_string(k) : "";
          EscribirGenerador(lista, grupo.elemento, equipo.Seleccion + numero, g.valores(equipo), provincia);
          if (equipo.Seleccion == GEN_HIBRIDO)
            EscribirGenerador(lista, grupo.elemento, equipo.Seleccion, CalderaHibrida(equipo), provincia);
        }
      }
    }
  }
  if (!terciario) return;
  if (datos.ManejoVentilacion != AIRE_TOMAUT) EscribirSecundarios(s, datos);
  EscribirBombeo(s, *this);
}

void Certificado::Iluminacion(XMLNode raiz) const {
  XMLNode s = raiz.AnadirHijo("InstalacionesIluminacion");
  Numero(s, "PotenciaTotalInstalada", datos.EPotIluMax);
  XMLNode espacio = s.AnadirHijo("Espacio");
  Texto(espacio, "Nombre", "Unico");
  Numero(espacio, "PotenciaInstalada", datos.EPotIluMax);
  Numero(espacio, "VEEI", datos.VEII);
  Numero(espacio, "IluminanciaMedia", 100 * Cociente(datos.EPotIluMax, datos.VEII));
  Texto(espacio, "ModoDeObtencion", "Usuario");
}
