#pragma once
// Settings and results of one building variant. Editors copy the record out of the building's calculo,
// change the copy and assign it back whole.
#include "Edificio/portadores.h"
#include "Edificio/Ranura.h"
#include <array>
#include <optional>
#include <string>

// [0] the year, [1] to [12] January to December.
using TablaMensual = std::array<float, 13>;

enum class ServicioEnergia { Refrigeracion, Calefaccion, ACS, Iluminacion, Ventilacion };
// What a run says of each: what it uses, what that costs, and last what it asks for.
enum class Magnitud { EnergiaFinal, EPTotal, EPriNoR, EPriR, Emisiones, Demanda };
// All but the demand, as windows and files list them.
inline constexpr Magnitud CONSUMOS[] = {Magnitud::EnergiaFinal, Magnitud::EPTotal, Magnitud::EPriNoR,
                                        Magnitud::EPriR, Magnitud::Emisiones};

// One value for each item of an enum, which is its index.
template <class Enum, class T, int N> struct Indexados {
  T valores[N]{};
  constexpr T& operator[](Enum i) { return valores[int(i)]; }
  constexpr const T& operator[](Enum i) const { return valores[int(i)]; }
};
template <class T> using PorServicio = Indexados<ServicioEnergia, T, 5>;
using TablasServicio = PorServicio<TablaMensual>;
template <class T> struct ConTotal { // [{}]: of all services
  PorServicio<T> servicios;
  T total{};
  T& operator[](std::optional<ServicioEnergia> s) { return s ? servicios[*s] : total; }
  const T& operator[](std::optional<ServicioEnergia> s) const { return s ? servicios[*s] : total; }
};

// What a run fills month by month, and nothing else.
struct TablasMensuales {
  // Months of cooling, heating and hot water: whole building, kWh or kg CO2, with the year per m2.
  // Ventilation, and lighting of tertiary buildings: months per m2 too, but for the final energy.
  TablasServicio Emisiones, EPTotal, EnergiaFinal, EPriNoR, EPriR;

  // Whole building, kWh, losses positive; the year stays 0 unless noted in the simulation's totals.
  // Ventilation and lighting have nothing but their photovoltaic credit here.
  TablasServicio ConsumoElectrico; // of equipment, fans and pumps, credit included
  TablasServicio ConsumoElectricoVentiladores, ConsumoElectricoBombas;
  TablasServicio FV; // photovoltaic credit
  TablasServicio ConsumoMedioAmbiente, ConsumoDefecto;
  Indexados<VectorEnergetico, TablasServicio, VECTORES.size()> Consumo; // of the generators
  TablaMensual ProduccionFotovoltaica{};
  TablaMensual PerdidasDepositoACS{}, PerdidasDepositoSolar{}, PerdidasRecirculacion{},
      PerdidasTuberiasCampo{};
  TablaMensual EnergiaCaptada{}, RadiacionCaptadores{}, AcumuladoBiomasa{};

  // kWh/m2. Heating: months negative, year positive.
  TablasServicio Demanda;

  TablasServicio& operator[](Magnitud m) { return this->*TABLAS[m]; }
  const TablasServicio& operator[](Magnitud m) const { return this->*TABLAS[m]; }

  // All the electricity of a service, credit included.
  const TablaMensual& Electricidad(ServicioEnergia s) const {
    return s < ServicioEnergia::Iluminacion ? ConsumoElectrico[s] : EnergiaFinal[s];
  }

private:
  using T = TablasMensuales;
  static constexpr Indexados<Magnitud, TablasServicio T::*, 6> TABLAS = {
      &T::EnergiaFinal, &T::EPTotal, &T::EPriNoR, &T::EPriR, &T::Emisiones, &T::Demanda};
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
  PorServicio<std::string> Modo, Combustible;
  PorServicio<float> Rendimiento;

  // Default equipment: efficiency and carrier. Not the notional generator above.
  PorServicio<float> RendimientoDefecto;
  PorServicio<std::string> CombustibleDefecto;

  float U[Ranura::NUMERO] = {};  // W/m2K; 0 = empty slot
  float LongitudPilares[6] = {}; // m, N O SO S SE E

  // By orientation: N O SO S SE E and roof. m2; the last one in %.
  float SuperficieOpaca[7] = {}, SuperficieCajasPersiana[7] = {}, SuperficieHuecos[7] = {};
  float PorcentajeHuecos[7] = {};

  // "A" to "G" or "( - )".
  PorServicio<std::string> LetraDemanda, LetraEmisiones, LetraEPriNoR;
  std::string LetraEmisionesTotales, LetraEPriNoRTotales;

  float EmisionesTotales = 0;      // kg CO2/m2 and year
  float EmisionesElectricidad = 0; // kg CO2/m2 and year
  float EPriNoRTotales = 0;        // kWh/m2 and year
  float DemandaACSAnual = 0;       // kWh/m2 and year

  // Reference building of tertiary use, per m2 and year.
  PorServicio<float> RefDemanda, RefEmisiones, RefEPriNoR;
  float RefEmisionesTotales = 0, RefEPriNoRTotales = 0;

  // What a letter compares with, per m2 and year: the reference, and the upper bounds of A to F.
  Indexados<Magnitud, ConTotal<float>, 6> ValoresReferencia;
  Indexados<Magnitud, ConTotal<std::array<float, 6>>, 6> LimitesClase;

  // Final energy of grid electricity and fuels, kWh/m2 and year.
  PorServicio<float> ConsumoConvencional;

  // Occupied hours more than 1 K off the set point.
  float HorasFueraConsignaCalefaccion = 0, HorasFueraConsignaRefrigeracion = 0;

  // kWh: covered by the systems in the whole run; then of the present hour: given to the systems and not
  // met, on floor without system, and the sum of both.
  PorServicio<float> DemandaCubierta, NoCubierta, SinSistema, CargaDefectoHora;

  // Limits by zone and building state, kWh/m2 and year.
  float LimiteCalefaccion = 0, LimiteRefrigeracion = 0, LimiteEPNoR = 0, LimiteEPTotal = 0;

  // Written by the envelope check.
  float KEdificio = 0, KLimite = 0;         // W/m2K
  float Compacidad = 0;                     // m3/m2
  float N50Edificio = 0, N50Limite = 0;     // 1/h; 0 = not applicable
  float QSolJulio = 0, QSolJulioLimite = 0; // kWh/m2 month

  // Per kWh of final energy, by Portador::factor.
  float FactorCO2[NUMERO_FACTORES] = {}, FactorEPR[NUMERO_FACTORES] = {}, FactorEPNoR[NUMERO_FACTORES] = {},
        FactorEPTotal[NUMERO_FACTORES] = {};
};
