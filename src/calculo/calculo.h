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
class XMLNode;

// The building's solar store in the present hour. The first hot-water equipment advances it, the others find
// its temperatures here.
struct DepositoSolarHora {
  int hora = 0;
  std::array<std::array<float, 5>, 62> TD{}; // [1] to [61]: start of each minute and end of the hour
  std::array<float, 61> salida{};            // of the water that each minute heated on its way, C
  // J in the hour. The first equipment answers for all: what the others took more or less, the store makes
  // good in the next hour.
  double cedido = 0, recibido = 0;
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
  bool TieneResultados = false;    // a run would return at once
  std::string MotivoSinResultados; // what the last run said that was refused
  // modo RUN_TODO or RUN_BUCLE; returns at once when results are stored.
  // false: refused or failed, already told; the building is left without results.
  bool CalcularEdificio(valores_type& mapa, const std::string& modo);
  bool SimularEdificio(valores_type& mapa); // false: the same
  void OlvidarResultados();                 // no figure and no letter of a run that failed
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
  SerieHoraria COND{};
  SerieHoraria SUELOEXT{}, SUELOAIRE{}; // shaded roofs and rooms behind; floors over outside air
  SerieHoraria MLIGERON{}, MLIGEROO{}, MLIGEROSO{}, MLIGEROS{}, MLIGEROSE{}, MLIGEROE{};
  SerieHoraria CLIGEROH{}, CLIGERON{}, CLIGEROO{}, CLIGEROSO{}, CLIGEROS{}, CLIGEROSE{}, CLIGEROE{},
      CLIGEROSS{};

  // Weights of the hour and the ten before it for the sun behind glass.
  float SerieRadianteHuecos[11] = {};
  float AlturaEdificio = 0;                // m
  float FactorCierreBalance = 0;           // see CierreBalance
  std::map<float, float> CaudalesTeoricos; // m3/h by air-change rate; of this run
  DepositoSolarHora SolarHora;

  std::vector<std::string> AvisosEquipos, AvisosDados; // of this run; as last told

private:
  std::unique_ptr<EntradasMapa> entradas;
};
