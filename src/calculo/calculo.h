#pragma once
// The calculation of one building variant: its results record, the hourly series of a run and every step
// of the simulation. Each step is implemented in a file of its own.
#include "calculo/BaseCalculo.h"
#include "calculo/Valores.h"
#include <memory>
#include <string_view>
#include <vector>

class Edificio;
class Instalaciones;
struct EntradasMapa;
struct EntradasRecinto;
struct SolarHora;
class XMLNode;

// One minute of a stratified store of five nodes. Temperatures C, flows l/s as their callers give them.
struct CaudalesDeposito {
  float CaudalRecirculacion = 0, CaudalEntrada1 = 0, CaudalEntrada2 = 0;
  float CaudalSerpentin1 = 0, CaudalSerpentin2 = 0, AreaSerpentin1 = 0, AreaSerpentin2 = 0;
  float CalorEspecificoSerpentin1 = 0, CalorEspecificoSerpentin2 = 0;
  int NodoRecirculacion = 0, NodoEntrada1 = 0, NodoEntrada2 = 0;

  bool operator==(const CaudalesDeposito&) const = default;
};

struct EntradaDepositoACS : CaudalesDeposito {
  float Volumen = 0, UA = 0, TemperaturaAmbiente = 0, CalorEspecificoAgua = 0, RelacionLD = 0;
  float PotenciaResistencia = 0;
  int NodoResistencia = 0;
  float CaudalConsumo = 0;
  float TemperaturaAguaFria = 0, TemperaturaRecirculacion = 0, TemperaturaEntrada1 = 0,
        TemperaturaEntrada2 = 0;
  float CalorEntrada1 =
      0; // W that inflow 1 gets on its way from the bottom; then it has no temperature given
  std::array<float, 5> TD{}; // TD1 to TD5
};

struct SalidaDepositoACS {
  std::array<float, 5> TD{}; // at the end of the minute
  float TSalidaSerpentin1 = 0, TSalidaSerpentin2 = 0;
  float EnergiaEntrada1 = 0, EnergiaEntrada2 = 0, EnergiaConsumo = 0, EnergiaRecirculacion = 0;
  float EnergiaSerpentin1 = 0, EnergiaSerpentin2 = 0, EnergiaAmbiente = 0, EnergiaResistencia = 0;
};

class calculo : public BaseCalculo {
public:
  // Binds itself to the building and reads its climate.
  explicit calculo(Edificio* edificio);
  ~calculo();
  calculo(const calculo&) = delete;
  calculo& operator=(const calculo&) = delete;

  // Input and driver.
  void RecargarClima();
  bool LeerFicheroMet();      // false: no climate file, already told
  bool GenerarClimaHorario(); // false: the same
  void CargarCargasResidencial();
  bool GenerarCargasInternas(); // false: the hourly file can't be written, already told
  void CargarDatosHorarios();
  void CargarFactoresConversion();
  void CargarValoresDefecto();
  bool CargarCapitales();          // false: unknown province
  bool TieneResultados = false;    // a run would return at once
  std::string MotivoSinResultados; // what the last run said that was refused
  // modo RUN_TODO or RUN_BUCLE; returns at once when results are stored.
  // false: refused or failed, already told; the building is left without results.
  bool CalcularEdificio(valores_type& mapa, const std::string& modo);
  bool SimularEdificio(valores_type& mapa); // false: the same
  void OlvidarResultados();                 // no figure and no letter of a run that failed
  void AvisarUnaVez(const std::string& texto);
  void TotalizarServicios();                     // ends the simulation: energy and emissions of each service
  void ActualizarProgreso(int hora, int pasada); // pasada 0 loads, 1 systems
  void CalcularBalanceHumedad(int hora, float calorLatente, float eficaciaLatente); // W; %
  void SumarResultadosRecintos();                                                   // areas by orientation
  float CalcularInfiltracionTeorica(float n, float V, float Cw, float Cb, int tipologia); // m3/h
  // Ground heat flow into the zone, W.
  static float FlujoTerrenoMuro(float Hs, float Hpi, float Hpe, float Tm, float Ai, float Ae, int hora);
  static float FlujoTerrenoSuelo(float Hs, float Hpi, float Hpe, float Tm, float Ai, float Ae, int hora);
  float FactorTemperaturaSueloTerreno(int hora, int recinto);
  void DesglosarDemandaHora(valores_type& mapa, int recinto, int hora, float conductanciaVentilacion,
                            float conductanciaInfiltracion, float capacidadAire, float& calefaccionM2,
                            float& refrigeracionM2, float cargaNoCubierta, float eficaciaSensible);
  float ProduccionFVHora(int hora); // kWh; also writes the series of zone 0
  float ProduccionFVAnual();        // loss by temperature, %, not a production

  // Envelope and element map.
  void SumarSuperficiesVolumenes();
  void CalcularTransmitancias();
  void CalcularFactoresRespuesta();
  void CalcularParametrosTerreno();
  void CalcularParametrosZonaClimatica(); // thermal bridges
  void CalcularPermeabilidadHuecos();
  void CalcularFactoresSombraHuecos();
  void CalcularPerfilesHuecos();
  void RegistrarOpacos(valores_type& mapa);            // before CalcularTransmitancias
  void RegistrarSemitransparentes(valores_type& mapa); // after it
  void RegistrarOtrosElementos(valores_type& mapa);
  void CalcularSolarHuecosHora(int mes, valores_type& mapa);
  void CalcularSolarMurosHora(int mes, valores_type& mapa);
  // Facades and directions "O", "SO", "S", "SE", "E"; grupo from 1.
  int VentanasSombreadasObstaculo(const std::string& fachada, const std::string& direccion, int mes,
                                  int grupo);
  float FraccionSoleadaVoladizoMes(const std::string& fachada, int mes, int grupo);
  // -1 = the sun is never there.
  float FraccionSombraObstaculoRemoto(const std::string& fachada, const std::string& direccion, int mes);
  // m2.
  static float SuperficieSombraMuro(const std::string& estacion, float w, float A, float V, int tipologia);
  void CalcularCargasOpacosHora(int hora, int recinto, valores_type& mapa);
  void CalcularCargasHuecosHora(int hora, int recinto, valores_type& mapa);
  EntradasRecinto& Entradas(valores_type& mapa, int recinto); // elementos.h

  // Ventilation, dispatch of the systems, hot water.
  // CargaLocal = cooling - heating demand, W. Infiltration comes first here, last in DesglosarDemandaHora.
  void CalcularVentilacionHora(int Hora, float& ConductanciaInfiltracion, float& ConductanciaVentilacion,
                               float& CapacidadAire, float& EficaciaSensible, float& EficaciaLatente,
                               const std::string& ModoFreeCooling, float CargaLocal,
                               float& DensidadAireExterior);
  // Air flows, m3/h.
  void ControlarAireExterior(int Hora, float& CaudalVentilacion, float& CaudalInfiltracion,
                             const std::string& ModoFreeCooling, float CargaLocal,
                             float DensidadAireExterior);
  // Efficiencies, %.
  void CalcularRecuperadorCalor(int Hora, float& EficaciaSensible, float& EficaciaLatente,
                                const std::string& ModoFreeCooling);
  float CalcularEficaciaRecuperador(float EficienciaNominal, float RelacionMasas, float PorcentajeCaudal);
  void RepartirSuperficiesSistemas();
  void AnotarAvisoEquipos(std::string_view texto); // once a run
  void AnotarSistemasSinEfecto(); // after the year: systems that covered nothing of what they were asked
  void AvisarEquipos();           // what was noted and is not what the run before said
  void SimularSistemasHora(float TemperaturaHumedaExterior, float TemperaturaHumedaInterior,
                           float ConsignaHora, float TemperaturaExterior, int Hora, XMLNode ItemHora);
  // kWh, but: PerdidasDeposito and PerdidasDepositoSolar J, negative = loss; PerdidasTuberiaSolar W x
  // minutes; RadiacionCaptadores Wh; AporteSolar kJ; PotenciaBombaGenerador W.
  float SimularACSHora(int Hora, float& EnergiaNoServida, Instalaciones& equipo, float& CargaGenerador,
                       const std::string& Servicio, float& PerdidasDeposito, float& PerdidasDepositoSolar,
                       float& PerdidasRetorno, float& PerdidasTuberiaSolar, float& RadiacionCaptadores,
                       float& AporteSolar, float& EnergiaApoyo, float& ConsumoEquipo, XMLNode ItemHora,
                       int IndiceSistema, float& PotenciaBombaGenerador);
  static SalidaDepositoACS SimularDepositoACS(const EntradaDepositoACS& entrada);
  float SimularGeneradorACS(const Instalaciones& equipo, float CalorEspecificoAgua, float TemperaturaSonda,
                            float TemperaturaNodo3, float TemperaturaNodo4, float TemperaturaNodo5,
                            float& CalorAportado, float& ConsumoGenerador, float& PotenciaApoyo, int Hora,
                            int Minuto, float& CaudalDeposito, float& CaudalGenerador);
  // Draw, l/s.
  float ConsumoACSHora(int Hora, const Instalaciones& equipo, bool HayDeposito, float TemperaturaDeposito,
                       bool HayDepositoSolar, float TemperaturaDepositoSolar, float& TemperaturaUso);
  static void CalcularIntercambiador(float CaudalLado1, float CalorEspecificoLado1, float TEntradaLado1,
                                     float& TSalidaLado1, float Eficacia, float CaudalLado2,
                                     float CalorEspecificoLado2, float TEntradaLado2, float& TSalidaLado2);
  // PotenciaAcumulada: W summed over 60 minutes.
  static void CalcularEnergiaBombasACS(const std::string& Circuito, float PotenciaAcumulada, int Tipologia,
                                       int NEquipos, const std::string& TipoInstalaciones,
                                       int NViviendasBloque, XMLNode ItemHora, int IndiceSistema);
  // Writers of the hourly results file. kWh; pumps Wh; draws l/h and C; store losses as passed.
  static void EscribirRendimientoXML(const std::string& CodigoServicio, const std::string& TipoEquipo,
                                     float EnergiaUtil, float EnergiaUtilTotal, float Consumo,
                                     XMLNode ItemHora, int IndiceSistema, const std::string& Generador);
  static void EscribirBombaXML(const std::string& Circuito, float Energia, XMLNode ItemHora,
                               int IndiceSistema);
  static void EscribirPerdidasXML(const std::string& Perdida, float Energia, XMLNode ItemHora,
                                  int IndiceSistema);
  static void EscribirCaptadoresXML(const std::string& Clave, float Energia, XMLNode ItemHora,
                                    int IndiceSistema);
  static void EscribirConsumoACSXML(const std::string& Clave, float Valor, XMLNode ItemHora,
                                    int IndiceSistema);
  static void EscribirVentiladoresXML(const std::string& Clave, float Energia, XMLNode ItemHora,
                                      int IndiceSistema);
  static void EscribirTemperaturasDepositoXML(float TD1, float TD2, float TD3, float TD4, float TD5,
                                              XMLNode ItemHora, int IndiceSistema);

  // Installation of the hour, pumps, performance curves.
  // Loads and what is left of them, kWh.
  void SimularInstalacionHora(float TempHumedaExt, float TempHumedaInt, float TempConsigna, float TempSecaExt,
                              Instalaciones& instalacion, const std::string& servicio, float cargaACS,
                              float cargaCalefaccion, float cargaRefrigeracion, float& restanteACS,
                              float& restanteCalefaccion, float& restanteRefrigeracion, int hora,
                              XMLNode item, int sistema);
  // kW from l/h and m.
  static float PotenciaBomba(float caudal, float altura, float rendimiento, const std::string& control,
                             float x);
  // kW from m3/h and Pa.
  static float PotenciaVentiladoresEmisores(int n, float caudal, float presion, float rendimiento);
  static float FactorCargaParcialCaldera(float x, const Instalaciones& equipo);
  static float FactorTemperaturaCaldera(float T, const Instalaciones& equipo);
  static float FactorCargaParcialCalderaDefecto(const std::string& tecnologia, float x);
  static float FactorTemperaturaCalderaDefecto(const std::string& tecnologia, float T);
  static float FactorAdicionalCalderaDefecto(const std::string& tecnologia, float x);
  // Heat pumps: W water, B outdoor wet bulb, C.
  static float FactorCapacidadCalefaccionBC(float W, float B, const Instalaciones& equipo);
  static float FactorConsumoCalefaccionBC(float W, float B, const Instalaciones& equipo);
  static float FactorConsumoCargaParcialBC(float x, const Instalaciones& equipo);
  static float FactorCapacidadCalefaccionBCDefecto(float W, float B);
  static float FactorConsumoCalefaccionBCDefecto(float W, float B);
  static float FactorConsumoCargaParcialBCDefecto(float x);
  static float LimitarUnidad(float x);
  // Direct expansion: A indoor wet bulb, D indoor dry bulb, O outdoor dry bulb, C; heating: B outdoor wet
  // bulb.
  static float FactorCapacidadTotalRefrigeracion(float A, float O, const Instalaciones& equipo);
  static float FactorCapacidadSensibleRefrigeracion(float A, float D, float O, const Instalaciones& equipo);
  static float FactorConsumoRefrigeracion(float A, float O, const Instalaciones& equipo);
  static float FactorConsumoCargaParcialRefrigeracion(float x, const Instalaciones& equipo);
  static float FactorCapacidadTotalRefrigeracionDefecto(float A, float O);
  static float FactorCapacidadSensibleRefrigeracionDefecto(float A, float D, float O);
  static float FactorConsumoRefrigeracionDefecto(float A, float O);
  static float FactorConsumoCargaParcialRefrigeracionDefecto(float x);
  static float FactorCapacidadCalefaccionAA(float D, float B, const Instalaciones& equipo);
  static float FactorConsumoCalefaccionAA(float D, float B, const Instalaciones& equipo);
  static float FactorConsumoCargaParcialCalefaccionAA(float x, const Instalaciones& equipo);
  static float FactorCapacidadCalefaccionAADefecto(float D, float B);
  static float FactorConsumoCalefaccionAADefecto(float B);
  static float FactorConsumoCargaParcialCalefaccionAADefecto(float x);
  // Chillers, and air-water heat pumps in cooling.
  static float FactorCapacidadEnfriadora(float W, float O, const Instalaciones& equipo);
  static float FactorConsumoEnfriadora(float W, float O, const Instalaciones& equipo);
  static float FactorEEREnfriadora(float W, float O, const Instalaciones& equipo);
  static float FactorCargaParcialEnfriadora(float x, const Instalaciones& equipo);
  static float FraccionFuncionamientoEnfriadora(float x, const Instalaciones& equipo);
  static float FactorCapacidadEnfriadoraDefecto(float W, float O);
  static float FactorEEREnfriadoraDefecto(float W, float O);
  static float FraccionFuncionamientoDefecto(float x);

  // Conversion, limits, reference values, letters.
  // kg CO2 and primary kWh from final kWh.
  float ConvertirCO2(const std::string& portador, float energia);
  float ConvertirEPTotal(const std::string& portador, float energia);
  float ConvertirEPR(const std::string& portador, float energia);
  float ConvertirEPNoR(const std::string& portador, float energia);
  // clase 0 unchanged, 1 EP total, 2 EP non-renewable, 3 EP renewable, 4 CO2.
  float ConvertirEnergia(const std::string& portador, int clase, float energia);
  float CierreBalance();
  void CalcularLimites();
  void CargarValoresReferencia(); // and LimitesClase
  void CalcularLetras();
  void Calificar(); // the same, where the gate lets the variant through; no letter elsewhere
  void OlvidarLetras();
  float EnergiaAnualACS(); // kWh/year
  // kWh/m2, all positive.
  void CalcularResultadosReferencia(float demandaCalefaccion, float demandaRefrigeracion, float demandaACS,
                                    float iluminacion);
  float CalcularConsumoIluminacion(); // kWh/m2 and year; fills the lighting tables of a run
  float ConsumoIluminacionM2() const; // the same figure after a run, tables untouched

  Edificio* m_ptredificio = nullptr; // not owned; it owns this object
  valores_type Elementos;            // the element map of the last run
  std::size_t HuellaDetalle = 0;     // of what it wrote into its file of the installations' hours
  bool FicherosHorarios = true;      // false: a run leaves no hourly files behind

  // Climate.
  SerieHoraria TSE{};                 // outdoor dry bulb, C
  SerieHoraria WE{};                  // outdoor humidity ratio, kg/kg
  SerieHoraria THE{};                 // outdoor wet bulb, C
  SerieHoraria IDIRECTA{}, IDIFUSA{}; // beam normal, diffuse horizontal, W/m2
  SerieHoraria CENITS{}, AZIMUTS{};   // degrees; south 0, east negative
  // For the hourly file alone: relative humidity, %; sky, C; global on the horizontal, W/m2.
  SerieHoraria FIE{}, TCIE{}, RADH{};
  float TemperaturaMediaMensual[13] = {};

  // Irradiance behind glass, vertical by orientation and horizontal, W/m2.
  SerieHoraria IRADN{}, IRADO{}, IRADSO{}, IRADS{}, IRADSE{}, IRADE{}, IRADH{};

  // Profiles of use. ...T = before the radiant series; QOCUPShT > 0 marks an occupied hour.
  SerieHoraria QOCUPSh{}, QOCUPLh{}, QILUh{}, QEQh{}; // W/m2 of floor
  SerieHoraria QOCUPShT{}, QILUhT{}, QEQhT{};         // W/m2 of floor
  SerieHoraria NRR{};                                 // ventilation, % of the design flow; 400 = windows open
  SerieHoraria TCR{}, TRR{};                          // heating and cooling set points, C; 0 = off
  SerieHoraria CCACh{};                               // hot-water draw, % of the daily volume

  // Hourly response of the envelope, K. North roofs use CLIGEROH.
  SerieHoraria COND{}, SUELOEXT{};
  SerieHoraria MLIGERON{}, MLIGEROO{}, MLIGEROSO{}, MLIGEROS{}, MLIGEROSE{}, MLIGEROE{};
  SerieHoraria CLIGEROH{}, CLIGERON{}, CLIGEROO{}, CLIGEROSO{}, CLIGEROS{}, CLIGEROSE{}, CLIGEROE{},
      CLIGEROSS{};

  // Weights of the hour and the ten before it for the sun behind glass.
  float SerieRadianteHuecos[11] = {};
  float AlturaEdificio = 0;                // m
  float FactorCierreBalance = 0;           // see CierreBalance
  std::map<float, float> CaudalesTeoricos; // m3/h by air-change rate; of this run

  std::vector<std::string> AvisosEquipos, AvisosDados; // of this run; as last told

private:
  std::unique_ptr<EntradasMapa> entradas;
  std::unique_ptr<SolarHora> solarHora; // instalacion_acs.h
};

float IndiceEscaparates(const Edificio& edificio); // lighting with the shop windows, W/m2
