// One hour of a hot-water installation in sixty steps of a minute: draw, collectors, solar store, main store
// and what keeps it warm. The first hour of the year is preceded by the last week of it, so that the stores
// start as they would be.
#include "calculo/instalaciones/instalacion_acs.h"
#include "calculo/instalaciones/deposito.h"
#include "calculo/instalaciones/generador_deposito.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/xml.h"
#include "Ufunbas/Ufunbas.h"
#include <algorithm>
#include <cmath>
#include <optional>

namespace {
using Almacen = DisposicionACS::Almacen;
using Apoyo = DisposicionACS::Apoyo;
constexpr float CP = 4184;                              // J/kg K, of every stream
constexpr double KWH = 0.001 / 3600;                    // from J
constexpr int HORA_CALENTAMIENTO = 8600, ULTIMA = 8760; // the hours that warm the stores up

// The sums of an hour, as the caller takes them. Signs and units are its own.
struct Resultado {
  double noServida = 0, generador = 0, apoyo = 0, consumo = 0, retorno = 0; // kWh
  double deposito = 0, depositoSolar = 0;                                   // J, negative = loss
  double tuberiaSolar = 0;                                                  // W x minutes
  double radiacion = 0;                                                     // Wh
  double solar = 0;                                                         // kJ
};

class HoraACS {
public:
  HoraACS(calculo& c, SolarHora& solarHora, Instalaciones& equipo, const std::string& servicio, XMLNode item,
          int sistema, int hora);
  bool Posible(); // false: a store without volume
  void Simular();
  void NoServir(); // the whole draw of the hour
  Resultado r;
  double potenciaBombaGenerador = 0; // W, mean of the hour
  double potenciaNeta = 0;           // W, of the last minute with sun

private:
  void Compartir();
  // Installations like this one, of the dwelling or of all its block.
  double Unidades() const { return tipologia != 2 ? equipo.NEquipos : central ? 1 : bloque; }
  void Hora(int n);
  void Captadores();
  float AlPaso() const;
  void Recibir(double julios); // of the solar store, by one unit
  void AvanzarDepositoSolar();
  void Deposito(int minuto);
  SalidaDepositoACS AvanzarDeposito(const EntradaDepositoACS& e);
  void TermoElectrico(EntradaDepositoACS& e);
  void CargarDeposito(EntradaDepositoACS& e, int minuto);
  void SinDeposito();
  void CerrarHora();
  void EscribirMinuto60();

  // One pump row: its power while it runs, and the sum over the minutes, W.
  struct Bomba {
    double potencia = 0, suma = 0;
    void Marcha(bool si) { suma += si ? potencia : 0; }
  };
  Bomba Fila(float caudal, float altura, float rendimiento, const std::string& control) const {
    return {1000.0 * calculo::PotenciaBomba(caudal, altura, rendimiento, control, 1)};
  }
  void EscribirBomba(const char* circuito, const Bomba& b, int unidades) {
    calculo::CalcularEnergiaBombasACS(circuito, float(b.suma), tipologia, unidades, equipo.TipoInstalacionesG,
                                      int(bloque), item, sistema);
  }

  calculo& c;
  SolarHora& solarHora;
  Edificio& edificio;
  const DatosGenerales& g;
  Recinto& zona;
  Instalaciones& equipo;
  XMLNode item;
  const int sistema, hora;
  const DisposicionACS d;
  const bool calefaccion; // the generator also heats the building
  const bool bomba, hibrido, conRetorno, termo;

  const int tipologia;
  const double bloque;   // dwellings of the block
  const bool central;    // one installation for the block
  double viviendas = 1;  // installations of its kind that share the solar one
  double fraccion = 1;   // of the building's draw that one of them serves
  double parteSolar = 1; // of the collectors that work for this record

  int n = 0;                               // the hour being simulated
  bool calentando = false, propia = false; // warming up; this equipment advances the solar installation
  double red = 0, a60 = 0;                 // mains water, C; draw stated at 60 C, l/s
  double caudalEdificio = 0, caudal = 0;   // of the minute: for the solar store, and for this installation
  double uso = 60;

  DepositoACS tanque, tanqueSolar;
  std::optional<GeneradorDeposito> generadorDeposito; // where one serves the store alone
  EntradaDepositoACS entrada, entradaSolar;
  std::array<float, 5> td{}, siguiente{}, tds{}, tdsSiguiente{};
  // What left the coils on the solar side in the last minute, C: of the main store and of the solar one.
  float salidaSerpentin = 0, salidaSerpentinSolar = 0;

  // Collectors.
  double g_ = 0, area = 0; // W/m2; m2
  double caudalCaptadores = 0, caudalIntercambiador = 0, llegada = 0, bruta = 0, perdidas = 0;
  double retornoCaptadores = 0; // from the exchanger, C
  float salidaSolar = 0;        // of the water that the solar store heats on its way, C

  Bomba gen1, gen2, dep, interc, ret, captadores, intercambiadorSolar, recirculacionSolar;
};

HoraACS::HoraACS(calculo& c, SolarHora& solarHora, Instalaciones& equipo, const std::string& servicio,
                 XMLNode item, int sistema, int hora)
    : c(c), solarHora(solarHora), edificio(*c.m_ptredificio), g(edificio.ObtenerDatosGenerales()),
      zona(*edificio.ObtenerRecinto(0)), equipo(equipo), item(std::move(item)), sistema(sistema), hora(hora),
      d(LeerDisposicion(equipo, servicio)), calefaccion(servicio == SERV_ACSCAL),
      bomba(equipo.Seleccion == GEN_BC), hibrido(equipo.Seleccion == GEN_HIBRIDO),
      conRetorno(equipo.Retorno == RET_CON), termo(equipo.Seleccion == GEN_TERMO),
      tipologia(g.Tipologia_edificio), bloque(std::max(1.0f, float(g.NVBloqueF))),
      central(equipo.TipoInstalacionesG == TIPOL_CENTRALIZADA) {
  if (tipologia == 1 && !central) {
    const Ventilacion& v = edificio.ObtenerVentilacion();
    int total = v.N_viviendas;
    for (const auto& t : v.Tipologias) total += t[0];
    viviendas = std::max(total, 1);
    const float personas = calculo::PersonasPorTipo("Total");
    if (equipo.Nradiadores >= 0 && equipo.Nradiadores <= 5 && personas > 0)
      fraccion = calculo::PersonasPorTipo(std::string("Tipo") + char('A' + equipo.Nradiadores)) / personas;
  }
  if (tipologia != 1 || central) Compartir();
  if (d.apoyo == Apoyo::Serpentin) parteSolar = Unidades() / viviendas;

  const int mes = TFunBas::MesDeHora(float(hora));
  const Localizacion& lugar = edificio.ObtenerLocalizacion();
  const double interior = mes >= lugar.mesmin && mes <= lugar.mesmax ? 25 : 20;
  const float alrededor = float((c.TemperaturaMediaMensual[mes] + interior) * 0.5);
  for (EntradaDepositoACS* e : {&entrada, &entradaSolar}) {
    e->TemperaturaAmbiente = alrededor;
    e->CalorEspecificoAgua = e->CalorEspecificoSerpentin1 = e->CalorEspecificoSerpentin2 = CP;
  }
  if (d.deposito) {
    tanque = DepositoACS(equipo.Volumen, equipo.UA_deposito, equipo.LD_deposito, CP);
    gen1 = Fila(equipo.CaudalGEN1, equipo.PGEN1, equipo.RendGEN1, equipo.controlGEN1);
    gen2 = Fila(equipo.CaudalGEN2, equipo.PGEN2, equipo.RendGEN2, equipo.controlGEN2);
    dep = Fila(equipo.CaudalDEP, equipo.PDEP, equipo.RendDEP, equipo.controlDEP);
    interc = Fila(equipo.CaudalINT, equipo.PINT, equipo.RendINT, equipo.controlINT);
    ret = Fila(equipo.CaudalRET, equipo.PRET, equipo.RendRET, equipo.controlRET);
  }
  if (d.almacen == Almacen::Generador || d.almacen == Almacen::IntercambDeposito)
    generadorDeposito.emplace(c, equipo, hora, CP);
  if (d.captadores) {
    area = double(g.N_colec_term) * g.Sup_colec_term;
    captadores = Fila(g.Caudal_Col_ST, g.PerdP_Col_ST, 0.55f, BOMBA_CTE);
    captadores.potencia *= parteSolar;
    intercambiadorSolar = Fila(g.Caudal_Dep_ST, g.PerdP_Dep_ST, 0.55f, BOMBA_CTE);
    recirculacionSolar = Fila(g.Caudal_Rec_ST, g.PerdP_Rec_ST, 0.55f, BOMBA_CTE);
  }
  if (d.depositoSolar) tanqueSolar = DepositoACS(g.Volumen_Dep_ST, g.UA_Dep_ST, g.LD_Dep_ST, CP);
}

// Several systems share one draw: the units of a tertiary building equally, others by the areas they serve
// and the units of a system equally. Default equipment covers the area that none serves.
void HoraACS::Compartir() {
  const bool terciario = tipologia >= 3, suelto = sistema >= edificio.NumeroSistemas();
  float servida = 0;
  for (int i = 0; i < edificio.NumeroSistemas(); ++i) servida += edificio.ObtenerSistema(i)->Sup_ACS;
  double parte = 1;
  if (terciario)
    parte = 1 / std::max(1.0f, NumeroEquiposACS(edificio));
  else if (!suelto) {
    const SistemaResidencial& s = *edificio.ObtenerSistema(sistema);
    int unidades = 0;
    for (int i = 0; i < s.NumeroInstalaciones(); ++i)
      unidades += tipologia == 2 ? 1 : s.ObtenerInstalacion(i)->NEquipos;
    parte = servida > 0 ? double(s.Sup_ACS) / servida / std::max(unidades, 1) : 0;
  }
  fraccion = suelto ? parte : parte * std::min(1.0f, servida / zona.Suelo_habitable_m2);
  if (parte > 0) viviendas = (tipologia == 2 ? Unidades() : 1) / parte;
}

bool HoraACS::Posible() {
  bool posible = true;
  const auto comprobar = [&](bool hay, float volumen, const char* texto) {
    if (!hay || volumen > 0) return;
    posible = false;
    entorno.CalculoInterrumpido = true;
    if (hora == 1) entorno.Avisar(texto, "AVISO");
  };
  comprobar(d.deposito, equipo.Volumen,
            "El depósito no puede tener un volumen nulo. Los calculos no se realizan");
  comprobar(d.depositoSolar, g.Volumen_Dep_ST,
            "El depósito solar no puede tener un volumen nulo. Los calculos no se realizan");
  return posible;
}

void HoraACS::NoServir() {
  red = edificio.ObtenerDatosClimaticos().TemperaturaAguaRed[TFunBas::MesDeHora(float(hora))];
  r.noServida = c.CCACh[hora] * 0.01 * g.ConsumoAgua_litros_dia * (60 - red) * CP * KWH;
  r.noServida *= (tipologia != 2 ? equipo.NEquipos : 1) * fraccion;
}

void HoraACS::Simular() {
  propia = solarHora.hora != hora;
  if (hora == 1) {
    static_cast<EstadoDeposito&>(equipo) = {};
    equipo.TemperaturasDeposito.fill(equipo.TimpACS);
    if (d.depositoSolar && propia)
      for (SerieHoraria* s : {&zona.TDS1, &zona.TDS2, &zona.TDS3, &zona.TDS4, &zona.TDS5})
        (*s)[HORA_CALENTAMIENTO] = 25;
    calentando = true;
    for (int h = HORA_CALENTAMIENTO; h <= ULTIMA; ++h) Hora(h);
    calentando = false;
    r = {};
    potenciaNeta = 0;
  }
  if (d.depositoSolar && propia) {
    entradaSolar.NodoResistencia = 3;
    entradaSolar.PotenciaResistencia = float((solarHora.cedido - solarHora.recibido) / 3600);
    solarHora.cedido = solarHora.recibido = 0;
  }
  Hora(hora);
  CerrarHora();
  if (d.depositoSolar && propia) solarHora.hora = hora;
}

void HoraACS::Hora(int hora_) {
  n = hora_;
  const int mes = TFunBas::MesDeHora(float(n));
  red = edificio.ObtenerDatosClimaticos().TemperaturaAguaRed[mes];
  a60 = c.CCACh[n] * 0.01 * g.ConsumoAgua_litros_dia / 3600;
  for (Bomba* b : {&gen1, &gen2, &dep, &interc, &ret, &captadores, &intercambiadorSolar, &recirculacionSolar})
    b->suma = 0;
  if (d.captadores)
    g_ = TFunBas::RadiacionSuperficieInclinada(g.Incli_colec_term, g.Azimut_colec_term, c.AZIMUTS[n],
                                               c.CENITS[n], c.IDIRECTA[n], c.IDIFUSA[n]);
  td = equipo.TemperaturasDeposito;
  if (d.depositoSolar) {
    const int inicio = n == 1 && !calentando ? ULTIMA + 1 : n;
    tds = {zona.TDS1[inicio], zona.TDS2[inicio], zona.TDS3[inicio], zona.TDS4[inicio], zona.TDS5[inicio]};
  }
  salidaSerpentin = td[4];
  salidaSerpentinSolar = tds[4];

  for (int minuto = 1; minuto <= 60; ++minuto) {
    uso = equipo.TimpACS;
    if (d.deposito)
      uso = std::max(td[0], equipo.TbajaD);
    else if (d.depositoSolar)
      uso = std::max(d.almacen == Almacen::Intercambiador ? AlPaso() : tds[0], equipo.TimpACS);
    const double demanda = a60 > 0 ? CaudalDeUso(a60, red, uso) : a60;
    if (!(a60 > 0)) uso = 60;
    // A dwelling within a block: its collectors serve all the block, its own boiler serves it alone.
    caudalEdificio = tipologia == 2 ? demanda * bloque : demanda;
    caudal = tipologia == 2 && central ? caudalEdificio : demanda;
    if (minuto == 60 && !calentando) {
      c.EscribirConsumoACSXML("T", float(demanda * 3600 * fraccion), item, sistema);
      c.EscribirConsumoACSXML("Temp", float(uso), item, sistema);
    }

    perdidas = bruta = 0;
    tdsSiguiente = tds;
    if (d.captadores && (propia || !d.depositoSolar)) Captadores();
    if (d.depositoSolar) {
      if (propia) {
        AvanzarDepositoSolar();
        if (!calentando) {
          solarHora.TD[minuto] = tds;
          solarHora.TD[minuto + 1] = tdsSiguiente;
          solarHora.salida[minuto] = salidaSolar;
        }
      } else if (!calentando) {
        tds = solarHora.TD[minuto];
        tdsSiguiente = solarHora.TD[minuto + 1];
        salidaSolar = solarHora.salida[minuto];
      } else
        salidaSolar = tds[0];
    }
    if (d.deposito) {
      Deposito(minuto);
      td = siguiente;
    } else
      SinDeposito();
    tds = tdsSiguiente;
    if (minuto == 60 && !calentando) EscribirMinuto60();
  }

  if (d.depositoSolar && propia) {
    SerieHoraria* const series[] = {&zona.TDS1, &zona.TDS2, &zona.TDS3, &zona.TDS4, &zona.TDS5};
    for (int i = 0; i < 5; ++i) (*series[i])[n + 1] = tds[i];
  }
  equipo.TemperaturasDeposito = d.deposito ? td : std::array<float, 5>{};
}

// Collector field, its pipes and, where there is one, the exchanger to the store.
void HoraACS::Captadores() {
  if (!(g_ > 0) || !(area > 0) || !(g.Caudal_Col_ST > 0)) {
    potenciaNeta = caudalCaptadores = caudalIntercambiador = 0;
    return;
  }
  caudalCaptadores = g.Caudal_Col_ST / 3600;
  r.radiacion += parteSolar * area * g_ / 60 / (tipologia == 2 ? bloque : 1);
  const double fondo = tds[4];
  double inicio = d.apoyo == Apoyo::Serpentin ? salidaSerpentin
                  : d.intercambiador          ? fondo
                                              : salidaSerpentinSolar;
  if (d.intercambiador && potenciaNeta > 0) inicio = retornoCaptadores; // already close to where it settles

  const double exterior = c.TSE[n], tuberia = g.Long_Tub_ST * 0.5 * g.PerdCalor_Tub_ST,
               w = caudalCaptadores * CP;
  // From the water that comes back to the field to the water that arrives at the store side.
  const auto pasar = [&](double retorno, double enfriada) {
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
    float retorno = float(inicio), hacia = float(fondo);
    for (int pase = 0; pase < 11; ++pase) {
      const float anterior = retorno;
      float descartada;
      calculo::CalcularIntercambiador(float(caudalCaptadores), CP, float(llegada), retorno,
                                      g.Efi_Inter_ST * 0.01f, float(caudalIntercambiador), CP, float(fondo),
                                      descartada);
      pasar(anterior, retorno);
      calculo::CalcularIntercambiador(float(caudalCaptadores), CP, float(llegada), descartada,
                                      g.Efi_Inter_ST * 0.01f, float(caudalIntercambiador), CP, float(fondo),
                                      hacia);
      const double calor = caudalIntercambiador * CP * (hacia - fondo);
      if (bruta == 0 || std::abs(calor - potenciaNeta) < 0.01 * std::abs(potenciaNeta)) break;
    }
    llegada = hacia;
    retornoCaptadores = retorno;
    intercambiadorSolar.Marcha(bruta != 0 && potenciaNeta > 0);
  }
  // A coil also takes what the pipes gain from warm air; an exchanger stands still without the collectors.
  if (potenciaNeta > 0 && !(d.intercambiador && bruta == 0))
    r.tuberiaSolar += parteSolar * perdidas;
  else
    potenciaNeta = caudalCaptadores = caudalIntercambiador = perdidas = 0;
}

// Temperature that the solar store gives the water as it runs; 0 where it falls short of the draw.
float HoraACS::AlPaso() const {
  const double salida = red + equipo.EfiIntercamb * 0.01 * (tds[0] - red);
  const double extraido = CaudalDeUso(a60, red, salida) * (tipologia == 2 ? bloque : 1);
  return extraido * 3600 <= g.Caudal_Rec_ST ? float(salida) : 0;
}

void HoraACS::Recibir(double julios) {
  if (!calentando) solarHora.recibido += julios * Unidades();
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
    if (d.almacen == Almacen::Intercambiador) { // the water is heated as it runs
      marcha = caudalEdificio > 0 && recirculado > 0;
      float calentada;
      calculo::CalcularIntercambiador(float(caudalEdificio), CP, float(red), calentada,
                                      equipo.EfiIntercamb * 0.01f, recirculado, CP, tds[0],
                                      e.TemperaturaAguaFria);
    } else {
      marcha = td[4] < tds[0] && recirculado > 0;
      e.TemperaturaAguaFria = d.apoyo == Apoyo::RecirculadoS ? salidaSerpentin : td[4];
    }
    e.CaudalConsumo = marcha ? recirculado : 0;
    recirculacionSolar.Marcha(marcha);
  }
  const SalidaDepositoACS s = tanqueSolar.Avanzar(e);
  tdsSiguiente = s.TD;
  salidaSerpentinSolar = s.TSalidaSerpentin2;
  salidaSolar = float(red - (caudalEdificio > 0 ? s.EnergiaConsumo / (60 * caudalEdificio * CP) : 0));
  if (!calentando) {
    solarHora.cedido -= s.EnergiaConsumo;
    r.depositoSolar += s.EnergiaAmbiente;
    r.solar += 0.001 * (s.EnergiaSerpentin2 + s.EnergiaEntrada2 + perdidas * 60);
  }
  if (s.TD[0] > 95 && !entorno.AvisoEstancamientoDado) {
    entorno.AvisoEstancamientoDado = true;
    entorno.Avisar(
        "Demasiados colectores térmicos solares, la instalación llega al estancamiento. La simulación de "
        "la instalación de ACS puede ser no correcta",
        "AVISO");
  }
}

void HoraACS::Deposito(int minuto) {
  EntradaDepositoACS& e = entrada;
  e.TD = td;
  e.CaudalConsumo = float(caudal * fraccion);
  e.NodoRecirculacion = 2;
  e.CaudalRecirculacion = 0;
  e.TemperaturaRecirculacion = td[0];
  if (conRetorno && !calentando && equipo.CaudalRET > 0 &&
      (equipo.NHretorno == 0 || (equipo.NHretorno == 1 && caudal > 0))) {
    const double perdida = double(equipo.Long_tuberias) * equipo.Pot_perdida_m_tub * (td[0] - 20); // W
    e.CaudalRecirculacion = equipo.CaudalRET / 3600;
    e.TemperaturaRecirculacion = float(td[0] - perdida / (e.CaudalRecirculacion * CP));
    ret.Marcha(true);
  }
  e.TemperaturaAguaFria = d.apoyo == Apoyo::Directo ? salidaSolar : float(red);

  // Warm water from the solar store, into the tank or through its second coil.
  if (d.apoyo == Apoyo::Recirculado || d.apoyo == Apoyo::RecirculadoS) {
    const float recirculado = td[4] < tds[0] ? float(g.Caudal_Rec_ST / (3600 * viviendas)) : 0.0f;
    e.TemperaturaEntrada2 = tds[0];
    if (d.apoyo == Apoyo::Recirculado) {
      e.CaudalEntrada2 = recirculado;
      e.NodoEntrada2 = 3;
    } else {
      e.CaudalSerpentin2 = recirculado;
      e.AreaSerpentin2 = equipo.AintermbD2;
    }
  }
  if (d.apoyo == Apoyo::Serpentin) {
    e.CaudalSerpentin2 = float(caudalCaptadores / viviendas);
    e.AreaSerpentin2 = equipo.AintermbD2;
    e.TemperaturaEntrada2 = float(llegada);
  }
  if (d.termoElectrico)
    TermoElectrico(e);
  else
    CargarDeposito(e, minuto);
  if (equipo.TbajaD > siguiente[0])
    r.noServida += e.CaudalConsumo * CP * (equipo.TbajaD - siguiente[0]) * 0.001 / 60;
}

SalidaDepositoACS HoraACS::AvanzarDeposito(const EntradaDepositoACS& e) {
  const SalidaDepositoACS s = tanque.Avanzar(e);
  siguiente = s.TD;
  salidaSerpentin = s.TSalidaSerpentin2;
  if (d.depositoSolar)
    Recibir(60 * e.CaudalConsumo * CP * (e.TemperaturaAguaFria - red) + s.EnergiaEntrada2 +
            s.EnergiaSerpentin2);
  if (!calentando) r.deposito += s.EnergiaAmbiente * (tipologia == 2 ? 1.0 : equipo.NEquipos);
  r.retorno -= equipo.NEquipos * s.EnergiaRecirculacion * KWH; // what the store really gives to the pipes
  if (!calentando && d.apoyo == Apoyo::Serpentin)
    r.solar += 0.001 * parteSolar * (s.EnergiaSerpentin2 * viviendas + perdidas * 60);
  return s;
}

void HoraACS::TermoElectrico(EntradaDepositoACS& e) {
  e.NodoResistencia = termo ? 5 : 2;
  float& potencia = equipo.PotenciaResistenciaDeposito;
  const float sonda = td[e.NodoResistencia - 1];
  if (sonda < equipo.TbajaD) potencia = 1000 * std::max(equipo.QApoyoEquipo, 0.0f);
  if (sonda > equipo.TaltaD) potencia = 0;
  e.PotenciaResistencia = potencia;

  const SalidaDepositoACS s = AvanzarDeposito(e);
  r.generador += s.EnergiaResistencia * KWH;
  if (td[0] + 2 < equipo.TbajaD && !entorno.AvisoTemperaturaMinimaDado) {
    entorno.AvisoTemperaturaMinimaDado = true;
    entorno.Avisar(
        "En algún momento no se consigue la temperatura mínima del ACS. Aumentar potencia resistencia "
        "eléctrica.",
        "AVISO");
  }
}

// What keeps the store warm: a circuit of the boiler switched by the thermostat, or a generator of its own.
void HoraACS::CargarDeposito(EntradaDepositoACS& e, int minuto) {
  const bool propio = d.almacen == Almacen::Generador || d.almacen == Almacen::IntercambDeposito;
  float &directo = equipo.CaudalEntrada1Deposito, &serpentin = equipo.CaudalSerpentin1Deposito;
  float& primario = equipo.CaudalGeneradorDeposito;
  const double caliente = equipo.TaltaD + 5;
  const auto termostato = [&](float& flujo, float encendido) {
    if (td[1] < equipo.TbajaD) flujo = std::max(encendido, 0.0f) / 3600;
    if (td[1] > equipo.TaltaD) flujo = 0;
  };

  GeneradorDeposito::Minuto m;
  e.NodoEntrada1 = 1;
  e.NodoResistencia = 0;
  e.AreaSerpentin1 = 0;
  if (propio) {
    float& flujo = d.almacen == Almacen::Generador ? serpentin : directo;
    m = generadorDeposito->Avanzar({td[1], td[2], td[3], td[4]}, minuto, flujo, primario);
    e.TemperaturaEntrada1 = m.temperatura;
    if (d.almacen == Almacen::Generador) e.AreaSerpentin1 = equipo.AintermbD;
    equipo.PotenciaResistenciaDeposito = m.apoyo;
    if (bomba) {
      e.NodoEntrada1 = 3;
      e.NodoResistencia = 2;
    }
    const bool marcha = (d.almacen == Almacen::Generador ? serpentin : primario) != 0;
    const bool segundo = hibrido && !(equipo.EControlTe < c.TSE[hora]);
    (segundo ? gen2 : gen1).Marcha(marcha);
    if (d.almacen == Almacen::IntercambDeposito) dep.Marcha(directo != 0);
  } else if (d.almacen == Almacen::Interacumulador) {
    termostato(serpentin, equipo.CaudalDEP);
    e.AreaSerpentin1 = equipo.AintermbD;
    e.TemperaturaEntrada1 = serpentin != 0 ? float(caliente) : 0;
    gen1.Marcha(serpentin != 0);
    dep.Marcha(serpentin != 0);
  } else if (d.almacen == Almacen::Deposito && calefaccion) {
    termostato(directo, equipo.CaudalDEP);
    termostato(primario, equipo.CaudalINT);
    float descartada;
    calculo::CalcularIntercambiador(primario, CP, float(caliente), descartada, equipo.EfiIntercamb * 0.01f,
                                    directo, CP, td[4], e.TemperaturaEntrada1);
    gen1.Marcha(directo != 0);
    dep.Marcha(primario != 0);
    interc.Marcha(primario != 0);
  } else if (d.almacen == Almacen::Deposito || d.almacen == Almacen::Solar) {
    termostato(directo, equipo.CaudalGEN1);
    e.TemperaturaEntrada1 = directo != 0 ? float(caliente) : 0;
    gen1.Marcha(directo != 0);
  }
  e.CaudalEntrada1 = directo;
  e.CaudalSerpentin1 = serpentin;
  e.PotenciaResistencia = equipo.PotenciaResistenciaDeposito;

  const SalidaDepositoACS s = AvanzarDeposito(e);
  const double directa = std::max(0.0f, s.EnergiaEntrada1) * KWH, porSerpentin = s.EnergiaSerpentin1 * KWH;
  const double calor = serpentin != 0 ? porSerpentin : directa;
  r.generador += calor;
  if (m.calor > 0) r.consumo += m.consumo / m.calor * calor;
  if (propio) r.apoyo += s.EnergiaResistencia * KWH;
}

// Without a store the generator heats the water as it runs.
void HoraACS::SinDeposito() {
  double fria = red;
  if (d.depositoSolar) {
    fria = salidaSolar;
    Recibir(60 * caudal * fraccion * CP * (fria - red));
  }
  if (equipo.TimpACS >= fria && caudal > 0)
    r.generador += caudal * fraccion * CP * (equipo.TimpACS - fria) * 0.001 / 60;
}

void HoraACS::EscribirMinuto60() {
  const double porBloque = tipologia == 2 ? bloque : 1;
  if (d.captadores && (propia || !d.depositoSolar)) {
    if (d.intercambiador) EscribirBomba("CaudalDEPST", intercambiadorSolar, 0);
    EscribirBomba("CaudalCAPST", captadores, 0);
    r.tuberiaSolar = std::max(0.0, r.tuberiaSolar);
    c.EscribirPerdidasXML("perdidaTubCap", float(r.tuberiaSolar * 0.001 / 60 / porBloque), item, sistema);
  }
  if (d.depositoSolar && propia) {
    if (d.apoyo != Apoyo::Directo) EscribirBomba("CaudalRECST", recirculacionSolar, 0);
    c.EscribirPerdidasXML("perdidaDepSolar", float(-r.depositoSolar * KWH / porBloque), item, sistema);
  }
  if (!d.deposito) return;
  const int unidades = equipo.NEquipos;
  if (conRetorno) EscribirBomba("CaudalRET", ret, unidades);
  if (d.termoElectrico) return;
  const bool circuito =
      d.almacen == Almacen::Deposito && calefaccion; // its generator pump is written by the caller
  if (!circuito) EscribirBomba("CaudalGEN1", gen1, unidades);
  if (hibrido && (d.almacen == Almacen::Generador || d.almacen == Almacen::IntercambDeposito))
    EscribirBomba("CaudalGEN2", gen2, unidades);
  if (circuito || d.almacen == Almacen::Interacumulador || d.almacen == Almacen::IntercambDeposito)
    EscribirBomba("CaudalDEP", dep, unidades);
  if (circuito) EscribirBomba("CaudalINT", interc, unidades);
}

// Shares among dwellings, units of the record, and the block.
void HoraACS::CerrarHora() {
  const double porBloque = tipologia == 2 ? bloque : 1;
  r.tuberiaSolar /= porBloque;
  r.depositoSolar /= porBloque;
  r.solar /= porBloque; // below 0 in an hour in which the coil cools the store
  c.EscribirCaptadoresXML("EnergiaCaptadores", float(std::max(0.0, r.solar) / 3600), item, sistema);

  const double propias = gen1.suma + gen2.suma + dep.suma + interc.suma + ret.suma;
  const double solares = captadores.suma + intercambiadorSolar.suma + recirculacionSolar.suma;
  const double factor = tipologia != 2 ? equipo.NEquipos : central ? 1 / bloque : 1;
  zona.ConsumoBombasACS[hora] += float((propias * factor + solares / porBloque) / 60);
  if (d.almacen == Almacen::Deposito && calefaccion && d.deposito)
    potenciaBombaGenerador = gen1.suma / 60 * factor;
  for (double* x : {&r.generador, &r.consumo, &r.noServida, &r.apoyo}) *x *= factor;
  if (tipologia == 2 && central) {
    r.retorno /= bloque;
    r.deposito /= bloque;
  }
}
} // namespace

float calculo::SimularACSHora(int Hora, float& EnergiaNoServida, Instalaciones& equipo, float& CargaGenerador,
                              const std::string& Servicio, float& PerdidasDeposito,
                              float& PerdidasDepositoSolar, float& PerdidasRetorno,
                              float& PerdidasTuberiaSolar, float& RadiacionCaptadores, float& AporteSolar,
                              float& EnergiaApoyo, float& ConsumoEquipo, XMLNode ItemHora, int IndiceSistema,
                              float& PotenciaBombaGenerador) {
  HoraACS h(*this, *solarHora, equipo, Servicio, ItemHora, IndiceSistema, Hora);
  h.Posible() ? h.Simular() : h.NoServir();
  EnergiaNoServida = float(h.r.noServida);
  CargaGenerador = float(h.r.generador);
  PerdidasDeposito = float(h.r.deposito);
  PerdidasDepositoSolar = float(h.r.depositoSolar);
  PerdidasRetorno = float(h.r.retorno);
  PerdidasTuberiaSolar = float(h.r.tuberiaSolar);
  RadiacionCaptadores = float(h.r.radiacion);
  AporteSolar = float(h.r.solar);
  EnergiaApoyo = float(h.r.apoyo);
  ConsumoEquipo = float(h.r.consumo);
  PotenciaBombaGenerador = float(h.potenciaBombaGenerador);
  return float(h.potenciaNeta);
}
