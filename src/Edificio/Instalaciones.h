#pragma once
// One piece of equipment of a system.
#include <array>
#include <string>

// What the editor fills and the project file keeps. Capacities per unit, kW; efficiencies as ratios.
struct DatosInstalacion {
  std::string Texto0;    // copy of Seleccion
  std::string Seleccion; // generator kind
  // "Individual/Vivienda" or "Centralizada/Bloque" (shown "Centralizada/Edificio")
  std::string TipoInstalacionesG;
  std::string TipoGenerador1, TipoGenerador2; // boiler technology of generator 1 and 2
  std::string TipoBC1, TipoBC12;              // heat-pump kind of generator 1 and 2 (TipoBC12, not TipoBC2)
  // store or distribution layout; Distribucion2 only for "1 Calentador"
  std::string Distribucion, Distribucion2;
  std::string Retorno; // "Con retorno" or "Sin retorno"
  // water feed; which of the four counts depends on the layout
  std::string Alimentacion, Alimentacion2, Alimentacion3, Alimentacion4;
  // outdoor temperature above which the heat pump of a hybrid runs, °C
  float EControlTe = 0;
  int NEmisores = 0;                              // emitters per unit
  std::string Emisor;                             // emitter kind
  std::string ConsumoEmisor;                      // indoor fan consumption included or added
  int NEquipos = 0;                               // identical units
  float Long_tuberias = 0, Pot_perdida_m_tub = 0; // recirculation pipe, m; loss, W/(m·K)
  int NHretorno = 0;                              // recirculation: 0 "24 horas", 1 "Consumo", others never
  // split heat pump: distance, m; efficiency loss, %/m
  float Distanciaext_int = 0, Perdida_m_tub_ext_int = 0;
  float Volumen = 0, UA_deposito = 0, LD_deposito = 0; // store: litres, W/K, height/diameter
  float TaltaD = 0, TbajaD = 0;                        // store thermostat: off and on temperature, °C
  float AintermbD = 0, AintermbD2 = 0;                 // area of the first and second coil, m²
  float EfiIntercamb = 0;                              // exchanger effectiveness, %
  // Pumps: flow l/h, temperature difference K, head m, efficiency; control law
  float CaudalSBZ = 0, DTSBZ = 0, PSBZ = 0, RendSBZ = 0; // zones (secondary pump)
  std::string controlSBZ;
  float CaudalGEN1 = 0, DTGEN1 = 0, PGEN1 = 0, RendGEN1 = 0; // generator 1
  std::string controlGEN1;
  float CaudalGEN2 = 0, DTGEN2 = 0, PGEN2 = 0, RendGEN2 = 0; // generator 2
  std::string controlGEN2;
  float CaudalDEP = 0, DTDEP = 0, PDEP = 0, RendDEP = 0; // store
  std::string controlDEP;
  float CaudalINT = 0, DTINT = 0, PINT = 0, RendINT = 0; // exchanger
  std::string controlINT;
  float CaudalRET = 0, DTRET = 0, PRET = 0, RendRET = 0; // return
  std::string controlRET;

  float TimpCalor = 0;             // heating supply temperature, °C
  float saltoGenerador = 0;        // generator temperature difference, K
  float TimpACS = 0, TimpFrio = 0; // supply temperature of hot water and of cooling water, °C
  float saltoZona = 0;             // zone temperature difference, K
  float CaudalVent = 0, SaltoPVent = 0, rendVent = 0; // emitter fan: m³/h, Pa, ratio
  float QcalorCaldera1 = 0, RendCalor1 = 0;           // boiler 1
  // its fuel; its biomass kind, used when TipoGenerador1 is "Biomasa"
  std::string CombCalor1, CombCalorBio1;
  float RadiadorElectrico = 0; // electric radiator power, kW
  // dwelling typology that a hot-water record serves, 0..5 = A..F
  int Nradiadores = 0;
  float QcalorCaldera2 = 0, RendCalor2 = 0; // boiler 2 (the boiler of a hybrid)
  // its fuel; its biomass kind, used when TipoGenerador2 is "Biomasa"
  std::string CombCalor2, CombCalorBio2;
  // heat pumps: heating capacity and input
  float QcalorBC1 = 0, WeCalor1 = 0, QcalorBC2 = 0, WeCalor2 = 0;
  float RendCalorEst = 0, RendFrioEst = 0, RendACSEst = 0; // seasonal efficiencies entered
  float SCOP = 0; // seasonal performance of "1 BC aire-agua dedicada"
  // cooling: sensible and total capacity, input
  float QFrioSen1 = 0, QFrioTot1 = 0, WeFrio1 = 0, QFrioSen2 = 0, QFrioTot2 = 0, WeFrio2 = 0;
  float QApoyoEquipo = 0;         // electric heater of the water-heater kinds
  float QApoyoTermo = 0;          // back-up heater of the store
  std::string CombEst;            // carrier of the seasonal-efficiency kinds
  std::string Fabricante, Modelo; // catalogue maker ("Defecto" = default curves) and model

  // Performance curves. Form B: s0 + s1 x + s2 x² + s3 y + s4 y² + s5 x y.
  float aaQ0 = 0, aaQ1 = 0, aaQ2 = 0, aaQ3 = 0, aaQ4 = 0,
        aaQ5 = 0; // heating capacity, form B, outdoor wet bulb above TeCambio
  float abQ0 = 0, abQ1 = 0, abQ2 = 0, abQ3 = 0, abQ4 = 0, abQ5 = 0; // the same at or below TeCambio
  float baQ0 = 0, baQ1 = 0, baQ2 = 0, baQ3 = 0, baQ4 = 0, baQ5 = 0; // heating input, form B, above TeCambio
  float bbQ0 = 0, bbQ1 = 0, bbQ2 = 0, bbQ3 = 0, bbQ4 = 0, bbQ5 = 0; // the same at or below
  float cQ0 = 0, cQ1 = 0, cQ2 = 0, cQ3 = 0;                         // heating input against part load, cubic
  float aR0 = 0, aR1 = 0, aR2 = 0, aR3 = 0, aR4 = 0, aR5 = 0;       // total cooling capacity, form B
  float eR0 = 0, eR1 = 0, eR2 = 0, eR3 = 0, eR4 = 0, eR5 = 0,
        eR6 = 0;                                              // sensible cooling capacity, seven terms
  float bR0 = 0, bR1 = 0, bR2 = 0, bR3 = 0, bR4 = 0, bR5 = 0; // cooling input, form B
  float cR0 = 0, cR1 = 0, cR2 = 0, cR3 = 0;                   // cooling input against part load, cubic
  float cC0 = 0, cC1 = 0, cC2 = 0, cC3 = 0;                   // boiler efficiency against part load, cubic
  float gC0 = 0, gC1 = 0, gC2 = 0, gC3 = 0; // boiler efficiency against water temperature, cubic
  float TeCambio = 0; // change-over outdoor temperature of the heating curves, °C; not EControlTe, the
                      // hybrid's switch-over

  bool operator==(const DatosInstalacion&) const = default;
};

// State of the main store during a run.
struct EstadoDeposito {
  std::array<float, 5> TemperaturasDeposito{}; // node temperatures of the main store, °C, node 1 (top) first
  float CaudalEntrada1Deposito = 0;            // direct charging flow, kg/s
  float CaudalSerpentin1Deposito = 0;          // flow through the first coil, kg/s
  float PotenciaResistenciaDeposito = 0;       // heater power, W
  float CaudalGeneradorDeposito = 0;           // generator side of the external exchanger, kg/s
};

// Sums of the last run, kWh. Cleared with one assignment.
struct SumasInstalacion {
  float ConsumoACSAcumulado = 0;                              // hot water, final energy, generator 1
  float ACSCubiertoAcumulado = 0;                             // hot water covered, generator 1
  float ConsumoCalorAcumulado = 0;                            // heating, final energy, generator 1
  float CalorCubiertoAcumulado = 0;                           // heating covered, generator 1
  float ConsumoFrioAcumulado = 0;                             // cooling, final energy
  float FrioCubiertoAcumulado = 0;                            // cooling covered (sensible)
  float ConsumoACSAcumulado2 = 0;                             // hot water, final energy, boiler of a hybrid
  float ACSCubiertoAcumulado2 = 0;                            // hot water covered, boiler of a hybrid
  float ConsumoCalorAcumulado2 = 0;                           // heating, final energy, boiler of a hybrid
  float CalorCubiertoAcumulado2 = 0;                          // heating covered, boiler of a hybrid
  float AmbienteACSAcumulado = 0, AmbienteCalorAcumulado = 0; // heat from outdoors
  float ConsumoAcumulado = 0;                                 // all final energy of the record
  float EnergiaProducidaAcumulada = 0; // energy produced, all services (cooling: total heat)
  float EnergiaCubiertaAcumulada = 0;  // load covered; for "ACS+Calefaccion" heating only
};

class Instalaciones : public DatosInstalacion, public EstadoDeposito, public SumasInstalacion {
public:
  std::string Servicio; // service kind of the owning system; assignment leaves it alone

  Instalaciones() = default;
  Instalaciones(const Instalaciones&) = default;
  Instalaciones& operator=(const Instalaciones& o) {
    DatosInstalacion::operator=(o);
    EstadoDeposito::operator=(o);
    SumasInstalacion::operator=(o);
    return *this;
  }
};
