#include "calculo/impedimentos.h"
#include "calculo/calculo.h"
#include "calculo/cargas/recuperador.h"
#include "calculo/clima/fichero_met.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "calculo/instalaciones/disposicion_acs.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include "calculo/instalaciones/rendimientos.h"
#include "calculo/instalaciones/ventilacion.h"
#include "calculo/piel.h"
#include "calculo/validacion.h"
#include "Edificio/cerramientos.h"
#include "Edificio/entorno.h"
#include "Edificio/filas_dia.h"
#include "Edificio/GestorEdifActivo.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Ufunbas/transmitancias.h"
#include "Ufunbas/ventilacion_minima.h"
#include <algorithm>
#include <cfloat>
#include <cmath>
#include <numeric>
#include <span>

namespace {
using S = ServicioEnergia;

// What a figure can be; without limits of its own anything from 0 on.
template <class R> struct Limite {
  float R::*dato;
  const char* nombre;
  double minimo = 0, maximo = FLT_MAX;
};

// Files and fields are checked where they enter; here stands what would give energy away.
using E = DatosInstalacion;
constexpr Limite<E> EQUIPO[] = {{&E::RendCalor1, "rendimiento de la caldera", 0, 1.2},
                                {&E::RendCalor2, "rendimiento de la caldera de apoyo", 0, 1.2},
                                {&E::EfiIntercamb, "eficacia del intercambiador", 0, 100},
                                {&E::RendSBZ, "rendimiento de la bomba de las zonas", 0, 1},
                                {&E::RendGEN1, "rendimiento de la bomba del generador", 0, 1},
                                {&E::RendGEN2, "rendimiento de la bomba del segundo generador", 0, 1},
                                {&E::RendDEP, "rendimiento de la bomba del depósito", 0, 1},
                                {&E::RendINT, "rendimiento de la bomba del intercambiador", 0, 1},
                                {&E::RendRET, "rendimiento de la bomba de retorno", 0, 1},
                                {&E::rendVent, "rendimiento del ventilador", 0, 1},
                                {&E::SaltoPVent, "presión del ventilador"},
                                {&E::CaudalVent, "caudal del ventilador"},
                                {&E::Distanciaext_int, "distancia entre unidades"},
                                {&E::Perdida_m_tub_ext_int, "pérdida entre unidades"},
                                {&E::UA_deposito, "pérdida del depósito"},
                                {&E::Long_tuberias, "longitud de la red de retorno"},
                                {&E::Pot_perdida_m_tub, "pérdida de la red de retorno"}};
using G = DatosGenerales;
constexpr Limite<G> GENERALES[] = {
    {&G::ConsumoAgua_litros_dia, "Consumo de agua caliente"},
    {&G::Eficiencia_recuperador, "Eficiencia del recuperador", 0, 100},
    {&G::Eficiencia_recuperador_Ental, "Eficiencia latente del recuperador", 0, 100},
    {&G::Valorn50, "Valor de n50"},
    {&G::PSuciedad_FV, "Pérdida fotovoltaica por suciedad", 0, 100},
    {&G::PConversor_FV, "Pérdida del inversor", 0, 100},
    {&G::AA_colec_term, "Rendimiento óptico de los captadores", 0, 1},
    {&G::BB_colec_term, "Pérdida lineal de los captadores"},
    {&G::CC_colec_term, "Pérdida cuadrática de los captadores"},
    {&G::UA_Dep_ST, "Pérdida del depósito solar"},
    {&G::Efi_Inter_ST, "Eficacia del intercambiador solar", 0, 100},
    {&G::Sup_colec_term, "Superficie de los captadores"},
    {&G::PotPico_FV, "Potencia fotovoltaica"},
    {&G::PotPico_FV2, "Potencia fotovoltaica"},
    {&G::PotPico_FV3, "Potencia fotovoltaica"},
    {&G::Sensibleocupantes, "Calor sensible de los ocupantes"},
    {&G::Latenteocupantes, "Calor latente de los ocupantes"},
    {&G::QOCUPSSimple, "Calor sensible por persona"},
    {&G::QOCUPLSimple, "Calor latente por persona"},
    {&G::Equipos, "Calor de los equipos"},
    {&G::Iluminacion, "Potencia de iluminación"},
    {&G::EPotIluMax, "Potencia de iluminación instalada"},
    {&G::Qescaparates, "Potencia de los escaparates"},
    {&G::VEII, "Eficiencia de la iluminación"},
    {&G::CaudalUTA, "Caudal de las UTA"},
    {&G::PerdPresionToma, "Presión de los ventiladores"},
    {&G::RendVentToma, "Rendimiento de los ventiladores", 0, 1},
    {&G::WRecuperador, "Consumo del recuperador"},
    {&G::WRecuperadorr, "Consumo del recuperador en by-pass"},
    {&G::ERelaMasa, "Relación de masas del recuperador", 0, 1}};
using H = DatosHuecos;
constexpr Limite<H> HUECO[] = {{&H::Ancho_m, "ancho"},
                               {&H::Alto_m, "alto"},
                               {&H::Permeabilidad_Ventanas, "permeabilidad"},
                               {&H::FS_cristal_tanto_por_uno, "factor solar del vidrio", 0, 1},
                               {&H::Fraccion_marco_tanto_por_cien, "fracción de marco", 0, 100}};

constexpr const char* MESES[] = {"",      "enero",  "febrero",    "marzo",   "abril",     "mayo",     "junio",
                                 "julio", "agosto", "septiembre", "octubre", "noviembre", "diciembre"};

// It carries the systems of the base building, but is asked for its demand alone.
bool EsReferencia(const Edificio& e) { return e.Variante == VAR_REFERENCIA; }

class Revision {
public:
  std::string texto; // one line each, the first ones

  void Anotar(const std::string& donde, const std::string& que) {
    constexpr int LINEAS = 10;
    if (++numero > LINEAS) return;
    texto += (numero > 1 ? "\n" : "") + donde + (donde.empty() ? "" : ": ") + que;
  }
  void Cifra(const std::string& donde, const char* nombre, double valor, double minimo = 0,
             double maximo = FLT_MAX, const char* nota = "") {
    // As fields and files hold them.
    if (float(valor) >= float(minimo) && float(valor) <= float(maximo)) return;
    std::string que =
        " imposible (" + FormatearConPunto(valor) + "), " +
        (maximo < FLT_MAX ? "entre " + FormatearConPunto(minimo) + " y " + FormatearConPunto(maximo)
                          : "como mínimo " + FormatearConPunto(minimo));
    std::ranges::replace(que, '.', ',');
    Anotar(donde, nombre + que + nota);
  }
  template <class R> void Cifras(const std::string& donde, std::span<const Limite<R>> limites, const R& r) {
    for (const Limite<R>& l : limites) Cifra(donde, l.nombre, r.*l.dato, l.minimo, l.maximo);
  }
  void Palabra(const char* nombre, const std::string& valor, std::initializer_list<const char*> conocidas) {
    if (std::find(conocidas.begin(), conocidas.end(), valor) == conocidas.end())
      Anotar("", std::string(nombre) + " desconocido (\"" + valor + "\")");
  }

private:
  int numero = 0;
};

// The best that there is: what works against the weather gives some times what it takes, flames less.
double RendimientoMaximo(const std::string& combustible) { return combustible == COMB_ELECTRICIDAD ? 10 : 2; }

void RevisarRendimientos(Revision& r, const std::string& donde, const std::string& sistema,
                         const Instalaciones& e) {
  constexpr std::pair<ServicioEnergia, const char*> FIGURAS[] = {{S::Calefaccion, "COP en calefacción"},
                                                                 {S::Refrigeracion, "EER en refrigeración"},
                                                                 {S::ACS, "COP en agua caliente"}};
  for (const auto& [servicio, nombre] : FIGURAS)
    for (const Generador& g : GeneradoresDe(e, sistema, servicio)) {
      r.Cifra(donde, nombre, g.nominal, 0, RendimientoMaximo(g.combustible),
              g.combustible == COMB_ELECTRICIDAD ? ": es su potencia entre la eléctrica que consume"
                                                 : "; con electricidad, hasta 10");
      if (servicio == S::Refrigeracion && g.potencia > 0 && e.QFrioSen1 > g.potencia)
        r.Anotar(donde, "la potencia sensible es mayor que la total");
    }
}

void RevisarEquipo(Revision& r, const DatosGenerales& g, const SistemaResidencial& s,
                   const Instalaciones& e) {
  constexpr float TIBIA = 30; // colder water is no hot water, C
  if (!SirveServicio(e.Seleccion, s.Tipo_sistema)) return;
  const std::string donde = s.Servicio() + ", " + e.Seleccion;
  if (const std::string combustible(CombustibleEquipo(e)); combustible.empty())
    r.Anotar(donde, "falta el combustible");
  else if (!VectorDe(combustible))
    r.Anotar(donde, "combustible desconocido (\"" + combustible + "\")");
  r.Cifras<DatosInstalacion>(donde, EQUIPO, e);
  RevisarRendimientos(r, donde, s.Tipo_sistema, e);
  if (s.Tipo_sistema != SERV_ACS && s.Tipo_sistema != SERV_ACSCAL) return;
  const DisposicionACS d = LeerDisposicion(e, s.Tipo_sistema);
  if (d.depositoSolar && !(g.Volumen_Dep_ST > 0))
    r.Anotar(
        donde,
        g.N_colec_term > 0
            ? "el depósito solar no puede tener un volumen nulo"
            : "faltan captadores. Escriba «Número captadores» en «Instalaciones», «E.Solar "
              "térmica  (sistema centralizado)», o elija \"Alimentación agua red\" en «Agua de entrada»");
  if (d.deposito) {
    if (!(e.Volumen > 0)) r.Anotar(donde, "el depósito no puede tener un volumen nulo");
    r.Cifra(donde, "temperatura mínima del depósito", e.TbajaD, TIBIA, 100);
    r.Cifra(donde, "temperatura máxima del depósito", e.TaltaD, TIBIA, 100);
    if (e.TbajaD > e.TaltaD)
      r.Anotar(donde, "«Temp. consigna baja» del depósito (" + FormatearDecimal(e.TbajaD, 0) +
                          " ºC) es mayor que «Temp. consigna alta» (" + FormatearDecimal(e.TaltaD, 0) +
                          " ºC)");
  } else
    r.Cifra(donde, "temperatura del agua caliente", e.TimpACS, TIBIA, 100);
}

// Their power is typed; an intake in each unit follows from its pressure.
bool ConVentiladores(const DatosGenerales& g) {
  return g.EsTerciario() ? ConUTA(g) : g.TipoVentilacion2 == VENT_MECANICA;
}

bool ConBypass(const DatosGenerales& g) {
  return g.Recuperador == REC_SENSIBLE_BP || g.Recuperador == REC_ENTALPICO_BP;
}

// What decides whether fans, heating and cooling count at all.
void RevisarUso(Revision& r, const DatosGenerales& g) {
  r.Cifras<DatosGenerales>("", GENERALES, g);
  r.Palabra("Uso de equipos por defecto", g.Equipos_Defecto, {"SI", "NO"});
  r.Palabra("Tipo de n50", g.Tipon50, {N50_TEORICO, N50_MEDIDO});
  // 200 lumen that arrive from each watt: the reference building would have brighter lights than anybody.
  if (g.EsTerciario() && g.VEII != 0)
    r.Cifra("", "Eficiencia de la iluminación", g.VEII, 0.5, FLT_MAX,
            ". Corrija «Potencia instalada» o «Iluminancia» en «Global», «Iluminación»");
  if (!g.EsTerciario()) r.Palabra("Tipo de ventilación", g.TipoVentilacion2, {VENT_HIBRIDA, VENT_MECANICA});
  if (ConVentiladores(g))
    r.Palabra("Tipo de recuperador", g.Recuperador,
              {REC_NO, REC_SENSIBLE, REC_SENSIBLE_BP, REC_ENTALPICO, REC_ENTALPICO_BP});
  if (ConVentiladores(g) && ConBypass(g) && g.Teminrec > g.Temaxrec)
    r.Anotar("", "El by-pass del recuperador no puede actuar entre " + FormatearDecimal(g.Teminrec, 1) +
                     " y " + FormatearDecimal(g.Temaxrec, 1) +
                     " ºC. Escriba primero la menor en «Instalaciones», línea \"Ventilación\"");
  if (g.EsTerciario() && ConVentiladores(g))
    r.Palabra("Control de los ventiladores", g.ControlVent, {FAN_COMPUERTAS, FAN_VARIADOR});
  for (int mes = 1; mes <= 12; ++mes)
    r.Palabra((std::string("Funcionamiento en ") + MESES[mes]).c_str(), g.AccionMes[mes],
              {MES_CALE, MES_REFRI, MES_AMBOS, MES_NADA});
  for (FamiliaPerfil f : {PERFIL_C1, PERFIL_C2, PERFIL_CIlu, PERFIL_CEq, PERFIL_CNR, PERFIL_CCAC})
    for (int dia = 1; dia <= 9; ++dia) {
      const PerfilHorario& perfil = g.Perfil(f, dia);
      const char* rotulo = RotuloPerfil(f, g.EsTerciario());
      const float maximo = MaximoFila(rotulo);
      const auto malo =
          std::find_if(perfil.begin() + 1, perfil.end(), [&](float x) { return !(x >= 0 && x <= maximo); });
      if (malo != perfil.end())
        r.Cifra(std::string("Día \"") + NOMBRES_DIA[dia] + "\"", rotulo, *malo, 0, maximo);
    }
}

// As the certificate calls it; the outer skin of an unheated room has its code alone.
std::string NombreDe(int ranura) {
  const FamiliaCerramientos& f = CerramientoDe(ranura);
  if (!f.nombreOficial) return RANURAS[ranura].codigo;
  return (f.tipo ? f.tipo + std::string(" ") : f.nombreOficial) + std::to_string(f.TipoDe(ranura));
}

void RevisarEnvolvente(Revision& r, const Edificio& e) {
  for (int i = 0; i < e.NumeroRecintos(); ++i) {
    const Recinto& z = *e.ObtenerRecinto(i);
    bool posible = true;
    for (const FamiliaAreas* familia : FAMILIAS_AREAS)
      for (int tipo = 1; tipo <= familia->tipos; ++tipo)
        for (int o = 0; o < familia->orientaciones; ++o) posible &= z.Area(*familia, tipo, o) >= 0;
    if (!posible) r.Anotar("", "Hay cerramientos con superficie negativa");
  }
  constexpr float U_MINIMA = 0.03f; // a metre of insulation
  for (int i = 0; i < Ranura::NUMERO; ++i)
    if (const float u = e.ObtenerComposicion(i)->U_W_m2K; u != 0) r.Cifra(NombreDe(i), "U", u, U_MINIMA);
  r.Cifra("", "Renovaciones de aire", e.ObtenerVentilacion().nrenovventilacion);
  for (int i = 0; i < e.NumeroHuecos(); ++i) {
    const Huecos& h = *e.ObtenerHuecos(i);
    if (std::ranges::any_of(h.Columnas, [](const ColumnaHuecos& c) { return c.NumeroVentanas() > 0; })) {
      const std::string donde = "Huecos \"" + h.Nombre_hueco + "\"";
      r.Cifras<DatosHuecos>(donde, HUECO, h);
      constexpr double MEJOR = 0.3; // W/m2K; nobody makes a better one
      if (h.Fraccion_marco_tanto_por_cien < 100) r.Cifra(donde, "U del vidrio", h.U_cristal_W_m2K, MEJOR);
      if (h.Fraccion_marco_tanto_por_cien > 0) r.Cifra(donde, "U del marco", h.U_marco_W_m2K, MEJOR);
      r.Cifra(donde, "U", TFunBas::CalcularUHueco(h), MEJOR);
    }
  }
}

// What the run made of nominal figures, by curves that somebody may have typed.
void RevisarEstacionales(Revision& r, const Edificio& e) {
  constexpr double LLAMA = 1.15, BOMBA = 1.6; // of the nominal figure, by part load and mild weather
  for (int i = 0; i < e.NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *e.ObtenerSistema(i);
    for (const S servicio : {S::Calefaccion, S::Refrigeracion, S::ACS})
      for (const Generador& g : GeneradoresDe(s, servicio))
        r.Cifra("Sistema \"" + s.Nombre_sistema + "\", " + g.nombre + ": revise sus curvas",
                "rendimiento estacional", g.estacional, 0,
                (g.combustible == COMB_ELECTRICIDAD ? BOMBA : LLAMA) * g.nominal);
  }
}

// Of a record that holds nothing but arrays of one kind.
template <class Serie, class Registro> bool Finitos(const Registro& r) {
  static_assert(std::is_trivially_copyable_v<Registro> && sizeof(Registro) % sizeof(Serie) == 0);
  const std::span series(reinterpret_cast<const Serie*>(&r), sizeof(Registro) / sizeof(Serie));
  return std::ranges::all_of(series, [](const Serie& serie) {
    return std::ranges::all_of(serie, [](float x) { return std::isfinite(x); });
  });
}

// Share of the hot water that the systems leave cold, where no default equipment stands behind them. Cold
// rooms show in the hours off the set point, this shows nowhere.
double AguaFria(const calculo& c) {
  const Edificio& e = *c.m_ptredificio;
  if (e.ObtenerDatosGenerales().Equipos_Defecto != "NO" || c.Modo[S::ACS] == SRV_CONCRETO) return 0;
  const Recinto& z = *e.ObtenerRecinto(0);
  double servida = 0, pedida = 0;
  for (int i = 0; i < e.NumeroSistemas(); ++i)
    if (const SistemaResidencial& s = *e.ObtenerSistema(i); s.Tipo_sistema.starts_with(SERV_ACS))
      servida += s.Sup_ACS;
  for (int h = 1; h <= 8760; ++h) pedida += z.CargaACS[h];
  // A building that nobody certifies may be left to itself, or a part of it.
  if (e.ObtenerDatosGenerales().Tiposimulacion == SIM_SIMULACION)
    pedida *= std::min(1.0, servida / z.Suelo_habitable_m2);
  return pedida > 0 ? 1 - c.DemandaCubierta[S::ACS] / pedida : 0;
}

std::string RemedioAguaFria(const Edificio& e) {
  constexpr const char* POR_DEFECTO = ", o marque «Con equipos por defecto» en «Titulo»";
  std::string remedio =
      std::string("Revise la potencia, el depósito y las consignas del sistema") + POR_DEFECTO;
  for (int i = 0; i < e.NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *e.ObtenerSistema(i);
    if (s.Tipo_sistema == SERV_ACSCALREF)
      return "Un sistema de ACS, calefacción y refrigeración a la vez no se simula: defina uno de ACS y "
             "calefacción y otro de refrigeración";
    if (s.Tipo_sistema == SERV_ACS && s.NumeroInstalaciones() &&
        s.ObtenerInstalacion(0)->Seleccion == GEN_HIBRIDO)
      remedio = std::string("La caldera no ayuda a la bomba de calor mientras ésta funciona: suba «Bomba de "
                            "calor si Text >» en «Instalaciones», dé más potencia a la bomba") +
                POR_DEFECTO;
  }
  return remedio;
}

// Hot water, air and a share of what a block has in common hang on how many dwellings there are.
std::string ViviendasImposibles(const Edificio& e) {
  constexpr float MAXIMO = 500, POR_DORMITORIO = 250; // m2 of floor
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const Recinto& zona = *e.ObtenerRecinto(0);
  const float suelo = zona.Suelo_habitable_m2;
  if (d.EsBloque()) {
    const int viviendas = e.ObtenerVentilacion().Viviendas();
    if (viviendas >= 2 && suelo <= MAXIMO * viviendas) return "";
    return "Un bloque de " + FormatearDecimal(suelo, 0) + " m2 no tiene " + std::to_string(viviendas) +
           (viviendas == 1 ? " vivienda" : " viviendas") +
           ". Escriba cuántas hay, con sus dormitorios, en «Global», «Nº de viviendas»";
  }
  if (d.EsTerciario()) return "";
  // A whole block, more likely: a new building is a house until somebody says what it is.
  if (const int n = std::max(e.ObtenerVentilacion().N_dormitorios_dobles, 1);
      suelo > POR_DORMITORIO * (n + 2))
    return "Ninguna vivienda de " + std::to_string(n) + (n == 1 ? " dormitorio" : " dormitorios") +
           " tiene " + FormatearDecimal(suelo, 0) +
           " m2. Corrija «Suelo habitable (m2)» o «nº dormitorios» en «Global», o elija el «Tipo edificio» "
           "de un bloque en «Titulo»";
  if (d.EsUnifamiliar() || d.NVBloqueF >= 2) return "";
  // Who lives under the roof may have panels of his own on it.
  constexpr float KWP_M2 = 0.25f;
  const float tejado = SumarAreas(zona, Parte::Cubierta, Contacto::Exterior) +
                       SumarAreas(zona, Parte::Cubierta, Contacto::Local);
  const char* comun =
      d.PotPico_FV + d.PotPico_FV2 + d.PotPico_FV3 > KWP_M2 * tejado ? "la energía fotovoltaica" : nullptr;
  for (int i = 0; i < e.NumeroSistemas(); ++i)
    for (const auto& equipo : e.ObtenerSistema(i)->Instalaciones)
      if (equipo->TipoInstalacionesG == TIPOL_CENTRALIZADA) comun = "el equipo centralizado";
  return comun ? std::string("El bloque comparte ") + comun +
                     ". Escriba entre cuántas viviendas en «Global», «Número viviendas del bloque»"
               : "";
}

std::string EscribirAgua(const Edificio& e) {
  return "Escriba " + FormatearDecimal(DemandaDiariaACS(e), 0) + " en «Global», «Caudal litros/día finales»";
}

// A tertiary building is compared with one of the same use, so that what nobody has would better its letter.
std::string UsoImposible(const calculo& c) {
  constexpr float CALOR_MAXIMO = 30, FRIO_MINIMO = 15; // C
  constexpr float LAVABO = 4;                          // l a person, which may be cold
  const Edificio& e = *c.m_ptredificio;
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  for (int h = 1; h <= 8760; ++h)
    if (const float calor = c.TCR[h], frio = c.TRR[h];
        calor > CALOR_MAXIMO || (frio > 0 && (frio < FRIO_MINIMO || calor >= frio)))
      return "Ningún edificio tiene estos termostatos: calefacción hasta 30 ºC, refrigeración desde 15 ºC, "
             "la primera por debajo de la segunda. Cámbielos en «Global», «Coef. operacionales y "
             "funcionales»";
  constexpr const char* HORAS = "en «Global», «Coef. operacionales y funcionales»";
  if (!(d.Nm2_p > 0)) return "Nadie usa el edificio. Escriba «Superficie por persona» en «Global»";
  if (!(e.ObtenerRecinto(0)->HorasUso > 0))
    return std::string("Nadie usa el edificio. Escriba ") +
           (d.QOCUPSSimple > 0 ? std::string("las horas de ocupación ") + HORAS
                               : "«Calor sensible (W/persona)» en «Global»");
  if (!(d.VEII > 0 && c.EnergiaFinal[S::Iluminacion][0] > 0))
    return std::string("El edificio no tiene iluminación. Escriba ") +
           (d.VEII > 0 ? std::string("sus horas ") + HORAS
                       : "«Potencia instalada» en «Global», «Iluminación»");
  if (d.ConsumoAgua_litros_dia == 0 && LitrosPersona(d.CriterioACS) > LAVABO)
    return d.CriterioACS + ": el consumo de agua caliente es 0. " + EscribirAgua(e);
  // Old rooms have the air that comes in by itself; full ones more than this.
  constexpr float AIRE_PERSONA = 10, RENOVACIONES = 0.3f; // m3/h, 1/h
  const Recinto& zona = *e.ObtenerRecinto(0);
  const float minimo =
      std::min(AIRE_PERSONA * zona.Suelo_habitable_m2 / d.Nm2_p, RENOVACIONES * zona.Volumen_total_m3);
  if (CaudalAireExterior(e) < 0.95f * minimo)
    return "Nadie trabaja con " + FormatearDecimal(e.ObtenerVentilacion().nrenovventilacion, 2) +
           " renovaciones/hora. Acepte las de IDA1, IDA2 o IDA3 en «Global», «Ventilación»";
  double gente = 0, conAire = 0, luz = 0; // %, summed over the year
  for (int h = 1; h <= 8760; ++h) {
    const float presente = 100 * c.QOCUPShT[h] / d.Sensibleocupantes;
    gente += presente;
    conAire += std::min(presente, c.NRR[h]);
    luz += 100 * c.QILUhT[h] / d.Iluminacion;
  }
  if (luz < 0.15 * gente) // sun and sensors save no more
    return std::string("Hay gente a oscuras. Escriba las horas de iluminación ") + HORAS;
  if (CaudalAireExterior(e) * conAire < 0.95 * minimo * gente)
    return std::string("Hay gente sin aire. Escriba las horas de ventilación ") + HORAS;
  if (const float aire = CaudalAireExterior(e); d.ManejoVentilacion == AIRE_UTA && d.CaudalUTA < aire - 1)
    return "Las UTA mueven " + FormatearDecimal(d.CaudalUTA, 0) +
           " m3/h, menos que su aire exterior. Escriba como mínimo " + FormatearDecimal(std::ceil(aire), 0) +
           " en «Instalaciones», línea \"Ventilación\": «Aire total, impulsión UTAs»";
  return "";
}

// The litres of a day are spread over its hours in percent: whoever takes some away takes water away.
std::string DiaSinAgua(const DatosGenerales& d) {
  if (!(d.ConsumoAgua_litros_dia > 0)) return "";
  for (int dia = 1; dia < int(std::size(TIPOS_DIA)); ++dia) {
    if (std::find(d.CalendarioDias.begin() + 1, d.CalendarioDias.end(), dia) == d.CalendarioDias.end())
      continue;
    const auto suma = [&](FamiliaPerfil f) {
      const PerfilHorario& perfil = d.Perfil(f, dia);
      return std::accumulate(perfil.begin() + 1, perfil.end(), 0.0);
    };
    const double agua = suma(PERFIL_CCAC);
    if (std::abs(agua - 100) <= 1 || (agua == 0 && suma(PERFIL_C1) == 0)) continue;
    return std::string("El agua caliente de un día \"") + NOMBRES_DIA[dia] + "\" suma " +
           FormatearDecimal(float(agua), 0) + " % en lugar de 100. " +
           (d.EsTerciario() || d.Tiposimulacion == SIM_SIMULACION
                ? "Corrija \"Cons.ACS (%/dia)\" en «Global», «Coef. operacionales y funcionales»"
                : "Vuelva a elegir «Tipo edificio» en «Titulo»");
  }
  return "";
}

// Less than any fan needs for the air that it moves: kW typed for W, or air that came later.
std::string VentiladoresImposibles(const Edificio& e) {
  constexpr double MINIMA = 150; // W for each m3/s: 100 Pa
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  if (!ConVentiladores(d)) return "";
  const double caudal =
                   (d.EsTerciario() && d.ManejoVentilacion == AIRE_UTA ? d.CaudalUTA : CaudalExterior(e)) /
                   (d.EsTerciario() ? 1 : UnidadesVentilacion(e)),
               minimo = MINIMA * caudal / 3600;
  const bool bypass = ConBypass(d);
  const float menor = bypass ? std::min(d.WRecuperador, d.WRecuperadorr) : d.WRecuperador;
  if (menor > 0 && menor >= minimo) return "";
  const PotenciaVentiladores usual = ConsumoVentiladores(e);
  return "Los ventiladores no mueven " + FormatearDecimal(float(caudal), 0) + " m3/h con " +
         FormatearDecimal(menor, 0) +
         " W. Escriba en «Instalaciones», línea \"Ventilación\", su «Consumo ventiladores»" +
         (bypass ? ", con y sin by-pass" : "") + "; lo usual son " + FormatearDecimal(usual.recuperando, 0) +
         " W";
}

std::string Nombrado(const std::string& variantes, const std::string& texto) {
  return variantes.empty() ? texto : variantes + ": " + texto;
}
} // namespace

std::string ImpedimentoDatos(const Edificio& e) {
  for (int i = 0; i < e.NumeroRecintos(); ++i) {
    const Recinto& z = *e.ObtenerRecinto(i);
    if (!(z.Suelo_habitable_m2 > 0)) return "La superficie habitable debe ser mayor que 0";
    if (!(z.Volumen_total_m3 > 0)) return "El volumen debe ser mayor que 0";
    if (!std::isfinite(z.Suelo_habitable_m2 * z.Volumen_total_m3))
      return "La superficie y el volumen deben tener un valor razonable";
  }
  Revision r;
  for (int i = 0; i < e.NumeroSistemas(); ++i)
    for (const auto& equipo : e.ObtenerSistema(i)->Instalaciones)
      RevisarEquipo(r, e.ObtenerDatosGenerales(), *e.ObtenerSistema(i), *equipo);
  const DatosGenerales& g = e.ObtenerDatosGenerales();
  RevisarUso(r, g);
  constexpr double CAPTADOR = 20; // m2; who has only one may mean them all
  if (g.N_colec_term > 1)
    r.Cifra("Energía solar térmica", "superficie de cada captador", g.Sup_colec_term, 0, CAPTADOR);
  RevisarEnvolvente(r, e);
  return r.texto;
}

std::string ImpedimentoBases(const calculo& c) {
  const auto posible = [&](S s) {
    const float rendimiento = c.RendimientoDefecto[s];
    const std::string& combustible = c.CombustibleDefecto[s];
    return rendimiento > 0 && rendimiento <= RendimientoMaximo(combustible) && VectorDe(combustible);
  };
  if (!posible(S::ACS) || !posible(S::Calefaccion) || !posible(S::Refrigeracion))
    return "Defecto.xml no tiene los rendimientos por defecto y sus combustibles";

  for (const Portador& p : PORTADORES) {
    if (!p.factor) continue;
    const double noRenovable = c.FactorEPNoR[p.factor], co2 = c.FactorCO2[p.factor],
                 total = c.FactorEPTotal[p.factor];
    const bool cuadra = std::abs(noRenovable + c.FactorEPR[p.factor] - total) < 0.01,
               fosil = p.clase == Portador::Electrico || p.clase == Portador::Fosil;
    if (!(total > 0) || !cuadra || (fosil && !(co2 > 0.1 * noRenovable && co2 < 0.6 * noRenovable)))
      return "FactoresConversion.xml no tiene todos los factores";
  }

  const DatosClimaticos& clima = c.m_ptredificio->ObtenerDatosClimaticos();
  constexpr float TIBIA = 30;
  if (std::any_of(clima.TemperaturaAguaRed.begin() + 1, clima.TemperaturaAguaRed.end(),
                  [](float t) { return !(t < TIBIA); }))
    return "Capitales.xml no tiene la temperatura del agua de red";

  if (c.m_ptredificio->ObtenerDatosGenerales().EsTerciario()) return "";
  if (!(c.LimitesClase[0][0] > 0)) return "La zona climática no tiene valores de referencia";
  for (int columna = 0; columna < 10; ++columna)
    for (int letra = 1; letra < 6; ++letra)
      if (const float limite = c.LimitesClase[letra][columna], anterior = c.LimitesClase[letra - 1][columna];
          !(limite > anterior) && (limite != 0 || (anterior != 0 && letra < 4)))
        return "Localidades.xml no tiene la escala de letras de la zona climática";
  return "";
}

std::string ImpedimentoResultados(const calculo& c) {
  constexpr float REDONDEO = -0.01f; // kWh
  const Edificio& e = *c.m_ptredificio;
  bool finitos =
      Finitos<TablaMensual, TablasMensuales>(c) && std::isfinite(c.EmisionesTotales + c.EPriNoRTotales);
  for (int i = 0; i < e.NumeroRecintos(); ++i)
    finitos &= Finitos<SerieHoraria, SeriesRecinto>(*e.ObtenerRecinto(i)) &&
               Finitos<SerieHoraria, SeriesGeneradores>(*e.ObtenerRecinto(i));
  if (!finitos) return "Los datos del edificio no dan un resultado posible";
  // Outer dimensions count corners twice, so that some bridges give back; together they can't heat.
  if (const Recinto& z = *e.ObtenerRecinto(0);
      !EsReferencia(e) && z.CoefPuentesTermicos < -0.1 * z.UAElementos[0])
    return "Los puentes térmicos suman menos que 0. Revise sus valores y longitudes en «Edificio», «Puentes "
           "Térmicos»";
  const std::pair<const TablaMensual&, const char*> positivas[] = {
      {c.ConsumoElectrico[S::Refrigeracion], "consumo de refrigeración"},
      {c.ConsumoElectrico[S::Calefaccion], "consumo de calefacción"},
      {c.ConsumoElectrico[S::ACS], "consumo de agua caliente"},
      {c.EnergiaFinal[S::Iluminacion], "consumo de iluminación"},
      {c.EnergiaFinal[S::Ventilacion], "consumo de ventilación"},
      {c.ProduccionFotovoltaica, "producción fotovoltaica"},
      {c.Demanda[S::ACS], "demanda de agua caliente"}};
  for (const auto& [tabla, nombre] : positivas)
    for (float mes : tabla)
      if (mes < REDONDEO)
        return std::string("Los datos del edificio no dan un resultado posible: ") + nombre + " menor que 0";
  if (Revision r; !EsReferencia(e)) {
    RevisarEstacionales(r, e);
    if (!r.texto.empty()) return r.texto;
  }
  constexpr double FRIA = 0.03; // small stores leave half a percent in their worst hours
  if (const double parte = EsReferencia(e) ? 0 : AguaFria(c); parte > FRIA)
    return "El " + FormatearDecimal(float(100 * parte), 0) + " % del agua caliente queda sin calentar. " +
           RemedioAguaFria(e);
  return "";
}

std::vector<Entorno::Aviso> ImpedimentosCalculo(const Edificio& e) {
  std::vector<Entorno::Aviso> avisos;
  if (std::string problema = ValidarProyecto(e); !problema.empty())
    avisos.push_back({std::move(problema), "Valor incorrecto"});
  const DatosGenerales& datos = e.ObtenerDatosGenerales();
  if (const std::string otro = OtroClima(e); !otro.empty() && datos.Tiposimulacion != SIM_SIMULACION)
    avisos.push_back(
        {"Con el clima de " + otro +
             " solo se hacen simulaciones libres. Escriba el «CP» del edificio en «Titulo». No se "
             "calcula",
         "AVISO"});
  if (!datos.EsTerciario()) {
    if (!ExisteACS(e))
      avisos.push_back({"Se debe definir una instalacion de ACS. No se calcula. Créela en "
                        "«Instalaciones», línea \"Edificio\"",
                        "AVISO"});
    if (const Huecos* h = Escaparate(e))
      avisos.push_back({"Existe un hueco definido como escaparate en un edificio residencial. No se calcula. "
                        "Cambie el «Tipo» de \"" +
                            h->Nombre_hueco + "\" en «Edificio», «Huecos»",
                        "AVISO"});
  }
  if (avisos.empty())
    if (std::string problema = ImpedimentoDatos(e); !problema.empty())
      avisos.push_back({std::move(problema) + ". No se calcula", "AVISO"});
  return avisos;
}

std::string ImpedimentoCalificacion(const Edificio& e) {
  constexpr float N50_MINIMO = 0.1f; // 1/h, the tightest houses that were ever measured
  const calculo& c = *e.ObtenerCalculo();
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  std::string motivo;
  if (const auto avisos = ImpedimentosCalculo(e); !avisos.empty())
    motivo = avisos[0].texto;
  else if (!c.TieneResultados)
    motivo = c.MotivoSinResultados.empty() ? "El edificio no está calculado" : c.MotivoSinResultados;
  else if (d.Tiposimulacion == SIM_SIMULACION)
    motivo = "Una simulación libre no se certifica. Elija «Certificación Energética» en «Titulo»";
  else if (std::string viviendas = ViviendasImposibles(e); !viviendas.empty())
    motivo = std::move(viviendas);
  else if (std::string piel = PielImposible(e); !piel.empty())
    motivo = std::move(piel);
  else if (std::string puentes = SinPuentes(e); !puentes.empty())
    motivo = std::move(puentes);
  else if (FaltaACS(e))
    motivo = "El consumo de agua caliente es menor que la demanda de CTE-HE4. " + EscribirAgua(e);
  else if (std::string dia = DiaSinAgua(d); !dia.empty())
    motivo = std::move(dia);
  else if (const float aire = RenovacionesExigidas(e); e.ObtenerVentilacion().nrenovventilacion < aire)
    motivo = "Una vivienda no se califica con menos de " + FormatearDecimal(aire, 2) +
             " renovaciones/hora. Escríbalas en «Global», «nº renov/hora finales»";
  else if (d.Tipon50 == N50_MEDIDO && !(d.Valorn50 >= N50_MINIMO))
    motivo = "Ningún edificio es tan estanco: el valor medido de n50 es " + FormatearDecimal(d.Valorn50, 2) +
             ". Escriba el del ensayo en «Edificio», «Huecos», «n50 (h-1)», o elija allí \"Teorico\"";
  else if (std::string ventiladores = VentiladoresImposibles(e); !ventiladores.empty())
    motivo = std::move(ventiladores);
  else if (const std::string uso = d.EsTerciario() ? UsoImposible(c) : ""; !uso.empty())
    motivo = uso;
  else if (const float porciento = PorcentajeFueraConsigna(e); porciento > 4)
    motivo = "Porcentaje horas fuera consigna = " + FormatearCincoCifras(porciento, 2) +
             " %. Certificación no válida. Añada los equipos que falten, dé más potencia a cada uno, o "
             "marque «Con "
             "equipos por defecto» en «Titulo»";
  return motivo.empty() ? "" : Nombrado(entorno.GestorEdificios->NombreDe(e), motivo);
}

void AvisosVariantes::Anotar(const Edificio& variante, const Entorno::Aviso& aviso) {
  const std::string nombre = entorno.GestorEdificios->NombreDe(variante);
  const auto igual = std::ranges::find(lista, aviso, &std::pair<Entorno::Aviso, std::string>::first);
  if (igual == lista.end())
    lista.emplace_back(aviso, nombre);
  else if (!igual->second.ends_with(nombre))
    igual->second += ", " + nombre;
}

void AvisosVariantes::Mostrar() const {
  for (const auto& [aviso, nombres] : lista) entorno.Avisar(Nombrado(nombres, aviso.texto), aviso.titulo);
}

float PorcentajeFueraConsigna(const Edificio& e) {
  const calculo& c = *e.ObtenerCalculo();
  const float uso = e.ObtenerRecinto(0)->HorasUso;
  return uso > 0 ? (c.HorasFueraConsignaCalefaccion + c.HorasFueraConsignaRefrigeracion) * 100 / uso : 0;
}
