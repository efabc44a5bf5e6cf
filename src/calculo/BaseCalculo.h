#pragma once
// Settings and results of one building variant. Editors copy the record out of the building's calculo,
// change the copy and assign it back whole.
#include <array>
#include <string>

// [0] the year, [1] to [12] January to December.
using TablaMensual = std::array<float, 13>;

enum class ServicioEnergia { Refrigeracion, Calefaccion, ACS, Iluminacion, Ventilacion };
enum class VectorEnergetico {
  Electricidad,
  GasNatural,
  Gasoleo_C,
  GLP,
  Carbon,
  Biomasa_Pellet,
  Biomasa_Otros
};

// What a run fills month by month.
struct TablasMensuales {
  // Monthly results. Months of cooling, heating and hot water: whole building, kWh or kg CO2, with the
  // year per m2. Ventilation, and lighting of tertiary buildings: months per m2 too, but for the final
  // energy.
  TablaMensual EmisionesRefrigeracion{}, EmisionesCalefaccion{}, EmisionesACS{}, EmisionesIluminacion{},
      EmisionesVentilacion{};
  TablaMensual EPTotalRefrigeracion{}, EPTotalCalefaccion{}, EPTotalACS{}, EPTotalIluminacion{},
      EPTotalVentilacion{};
  TablaMensual EnergiaFinalRefrigeracion{}, EnergiaFinalCalefaccion{}, EnergiaFinalACS{},
      EnergiaFinalIluminacion{}, EnergiaFinalVentilacion{};
  TablaMensual EPriNoRRefrigeracion{}, EPriNoRCalefaccion{}, EPriNoRACS{}, EPriNoRIluminacion{},
      EPriNoRVentilacion{};
  TablaMensual EPriRRefrigeracion{}, EPriRCalefaccion{}, EPriRACS{}, EPriRIluminacion{}, EPriRVentilacion{};

  // Whole building, kWh, losses positive; the year stays 0 unless noted in the simulation's totals.
  TablaMensual ConsumoElectricoRefrigeracion{}, ConsumoElectricoEquiposRefrigeracion{},
      ConsumoElectricoVentiladoresRefrigeracion{}, ConsumoElectricoBombasRefrigeracion{};
  TablaMensual ConsumoElectricoCalefaccion{}, ConsumoElectricoEquiposCalefaccion{},
      ConsumoElectricoVentiladoresCalefaccion{}, ConsumoElectricoBombasCalefaccion{};
  TablaMensual ConsumoElectricoACS{}, ConsumoElectricoEquiposACS{}, ConsumoElectricoBombasACS{};
  TablaMensual FVACS{}, FVCalefaccion{}, FVRefrigeracion{}, FVVentilacion{}, FVIluminacion{};
  TablaMensual ConsumoGasNaturalRefrigeracion{}, ConsumoGasNaturalCalefaccion{}, ConsumoGasNaturalACS{};
  TablaMensual ConsumoGasoleoCRefrigeracion{}, ConsumoGasoleoCCalefaccion{}, ConsumoGasoleoCACS{};
  TablaMensual ConsumoGLPRefrigeracion{}, ConsumoGLPCalefaccion{}, ConsumoGLPACS{};
  TablaMensual ConsumoCarbonRefrigeracion{}, ConsumoCarbonCalefaccion{}, ConsumoCarbonACS{};
  TablaMensual ConsumoBiomasaPelletRefrigeracion{}, ConsumoBiomasaOtrosRefrigeracion{};
  TablaMensual ConsumoBiomasaPelletCalefaccion{}, ConsumoBiomasaOtrosCalefaccion{};
  TablaMensual ConsumoBiomasaPelletACS{}, ConsumoBiomasaOtrosACS{};
  TablaMensual ConsumoMedioAmbienteRefrigeracion{}, ConsumoMedioAmbienteCalefaccion{},
      ConsumoMedioAmbienteACS{};
  TablaMensual ConsumoDefectoCalefaccion{}, ConsumoDefectoRefrigeracion{}, ConsumoDefectoACS{};
  TablaMensual ProduccionFotovoltaica{};
  TablaMensual PerdidasDepositoACS{}, PerdidasDepositoSolar{}, PerdidasRecirculacion{},
      PerdidasTuberiasCampo{};
  TablaMensual EnergiaCaptada{}, RadiacionCaptadores{}, AcumuladoBiomasa{};

  // kWh/m2. Heating: months negative, year positive.
  TablaMensual DemandaRefrigeracion{}, DemandaCalefaccion{}, DemandaACS{};
};

class BaseCalculo : public TablasMensuales {
public:
  float Volumen = 0;           // m3, all zones
  float Superficie = 0;        // m2 of floor, all zones
  float FactorAlturaLibre = 0; // (storey height - slab) / storey height

  // Set by an improvement measure, 0 otherwise.
  float MejoraRCubiertas = 0;            // resistance in series, m2K/W
  float MejoraRMuros = 0;                // m2K/W
  float MejoraPotenciaFV = 0;            // added to photovoltaic array 1, kWp
  float MejoraRSuelos = 0;               // m2K/W
  float MejoraUVidrio = 0;               // of every window group, W/m2K
  float MejoraUMarco = 0;                // of every window group, W/m2K
  float MejoraPuentesTermicos = 0;       // mode 0 to 4
  float MejoraFSVerano = 0;              // multiplier of the window solar factor in summer, used when > 0
  float MejoraPermeabilidad = 0;         // of every window group, m3/h m2 at 100 Pa
  float MejoraFSVidrio = 0;              // of every window group, 0 to 1
  float ReduccionSuperficieHuecos = 0;   // fraction taken off the openings
  float FraccionDescuentoMuros = 0;      // fraction taken off the walls
  float MejoraEficienciaRecuperador = 0; // sensible heat recovery, %

  // "Normales": the building's own installations; "CasoConcreto": one notional generator.
  std::string ModoACS, CombustibleACS;
  float RendimientoACS = 0;
  std::string ModoCalefaccion, CombustibleCalefaccion;
  float RendimientoCalefaccion = 0;
  std::string ModoRefrigeracion, CombustibleRefrigeracion;
  float RendimientoRefrigeracion = 0;

  // Default equipment: efficiency and carrier. Not the notional generator above.
  float RENDACS = 0;
  std::string COMBACS;
  float RENDCALE = 0;
  std::string COMBCALE;
  float RENDREFRI = 0;
  std::string COMBREFRI;

  // U value of each composition slot, W/m2K; 0 = empty slot. UElementos() takes the slot number, 0 to 51.
  float UMuroExt1 = 0, UMuroExt2 = 0, UMuroExt3 = 0, UMuroExt4 = 0, UMuroExt5 = 0, UMuroExt6 = 0,
        UMuroExt7 = 0, UMuroExt8 = 0, UMuroExt9 = 0, UMuroOtro1 = 0, UMuroOtro2 = 0, UMuroOtro3 = 0,
        UMuroOtro5 = 0, UMuroOtro6 = 0, UMuroOtro7 = 0, UMuroOtro8 = 0, UMuroOtro9 = 0, UMuroTerr1 = 0,
        UMuroTerr2 = 0;
  float UTechoExt1 = 0, UTechoExt2 = 0, UTechoExt3 = 0, UTechoInc1 = 0, UTechoInc2 = 0, UTechoInc3 = 0,
        UTechoInt1 = 0, UTechoInt2 = 0, UTechoInt3 = 0, UTechoInt4 = 0, UTechoOtro1 = 0, UTechoOtro2 = 0,
        UTechoTerr1 = 0, UTechoTerr2 = 0, UTechoVent1 = 0, UTechoVent2 = 0, UTechoVent3 = 0, UTechoVent4 = 0;
  float USueloExt1 = 0, USueloExt2 = 0, USueloInt1 = 0, USueloInt2 = 0, USueloInt3 = 0, USueloInt4 = 0,
        USueloOtro1 = 0, USueloOtro2 = 0, USueloOtro3 = 0, USueloOtro4 = 0, USueloTerr1 = 0, USueloTerr2 = 0,
        USueloTerr3 = 0, USueloVent1 = 0, USueloVent3 = 0;
  float LongitudPilares[6] = {}; // m, N O SO S SE E

  // By orientation: N O SO S SE E and roof. m2; the last one in %.
  float SuperficieOpaca[7] = {}, SuperficieCajasPersiana[7] = {}, SuperficieHuecos[7] = {};
  float PorcentajeHuecos[7] = {};

  // "A" to "G" or "( - )".
  std::string LetraDemandaCalefaccion, LetraDemandaRefrigeracion;
  std::string LetraEmisionesCalefaccion, LetraEmisionesRefrigeracion, LetraEmisionesACS;
  std::string LetraEPriNoRCalefaccion, LetraEPriNoRRefrigeracion, LetraEPriNoRACS;
  std::string LetraEmisionesTotales, LetraEPriNoRTotales;

  float EmisionesTotales = 0;      // kg CO2/m2 and year
  float EmisionesElectricidad = 0; // kg CO2/m2 and year
  float EPriNoRTotales = 0;        // kWh/m2 and year
  float DemandaACSAnual = 0;       // kWh/m2 and year

  // Residential scale: [0] to [2] CO2 of heating, hot water, cooling; [3] to [5] non-renewable energy of the
  // same; [6] to [8] demand of heating, cooling, hot water; [9] hot water less the minimum solar share;
  // [10] total CO2; [11] total non-renewable energy.
  float ValoresReferencia[12] = {};

  // Reference building of tertiary use, per m2 and year.
  float RefDemandaCalefaccion = 0, RefDemandaRefrigeracion = 0, RefDemandaACS = 0;
  float RefEnergiaIluminacion = 0, RefEnergiaVentilacion = 0;
  float RefEmisionesCalefaccion = 0, RefEmisionesRefrigeracion = 0, RefEmisionesACS = 0;
  float RefEmisionesIluminacion = 0, RefEmisionesVentilacion = 0, RefEmisionesTotales = 0;
  float RefEPriNoRCalefaccion = 0, RefEPriNoRRefrigeracion = 0, RefEPriNoRACS = 0;
  float RefEPriNoRIluminacion = 0, RefEPriNoRVentilacion = 0, RefEPriNoRTotales = 0;

  // Row = upper bound of the letters A to F. Columns: EmisionesTotales, DemandaCalefaccion,
  // DemandaRefrigeracion, EmisionesCalefaccion, EmisionesRefrigeracion, EmisionesACS, EPriNoRCalefaccion,
  // EPriNoRRefrigeracion, EPriNoRACS, EPriNoRTotales, EmisionesIlu, EPriNoRIlu.
  float LimitesClase[6][12] = {};

  // Final energy of grid electricity and fuels, kWh/m2 and year.
  float ConsumoConvencionalACS = 0, ConsumoConvencionalCalefaccion = 0, ConsumoConvencionalRefrigeracion = 0;

  // Occupied hours more than 1 K off the set point.
  float HorasFueraConsignaCalefaccion = 0, HorasFueraConsignaRefrigeracion = 0;

  // kWh: covered by the systems in the whole run; then of the present hour: given to the systems and not
  // met, on floor without system, and the sum of both.
  float DemandaCubiertaCalefaccion = 0, DemandaCubiertaRefrigeracion = 0, DemandaCubiertaACS = 0;
  float NoCubiertaCalefaccion = 0, NoCubiertaRefrigeracion = 0, NoCubiertaACS = 0;
  float SinSistemaCalefaccion = 0, SinSistemaRefrigeracion = 0, SinSistemaACS = 0;
  float CargaDefectoCalefaccionHora = 0, CargaDefectoRefrigeracionHora = 0, CargaDefectoACSHora = 0;

  // Limits by zone and building state, kWh/m2 and year.
  float LimiteCalefaccion = 0, LimiteRefrigeracion = 0, LimiteEPNoR = 0, LimiteEPTotal = 0;

  // Written by the envelope check.
  float KEdificio = 0, KLimite = 0;         // W/m2K
  float Compacidad = 0;                     // m3/m2
  float N50Edificio = 0, N50Limite = 0;     // 1/h; 0 = not applicable
  float QSolJulio = 0, QSolJulioLimite = 0; // kWh/m2 month

  // Per kWh of final energy; slots: PORTADORES in conversion.cpp.
  float FactorCO2[13] = {}, FactorEPR[13] = {}, FactorEPNoR[13] = {}, FactorEPTotal[13] = {};

  float& UElementos(int ranura);
  float UElementos(int ranura) const { return yo().UElementos(ranura); }

  TablaMensual& Emisiones(ServicioEnergia s);
  TablaMensual& EPTotal(ServicioEnergia s);
  TablaMensual& EnergiaFinal(ServicioEnergia s);
  TablaMensual& EPriNoR(ServicioEnergia s);
  TablaMensual& EPriR(ServicioEnergia s);
  const TablaMensual& Emisiones(ServicioEnergia s) const { return yo().Emisiones(s); }
  const TablaMensual& EPTotal(ServicioEnergia s) const { return yo().EPTotal(s); }
  const TablaMensual& EnergiaFinal(ServicioEnergia s) const { return yo().EnergiaFinal(s); }
  const TablaMensual& EPriNoR(ServicioEnergia s) const { return yo().EPriNoR(s); }
  const TablaMensual& EPriR(ServicioEnergia s) const { return yo().EPriR(s); }

  // Generator energy of a carrier; cooling, heating and hot water only.
  TablaMensual& ConsumoServicioMes(VectorEnergetico v, ServicioEnergia s);
  const TablaMensual& ConsumoServicioMes(VectorEnergetico v, ServicioEnergia s) const {
    return yo().ConsumoServicioMes(v, s);
  }

private:
  BaseCalculo& yo() const { return const_cast<BaseCalculo&>(*this); }
};
