#pragma once
// One equipment record during one hour: what it is asked for, what it did, and the steps that the generators
// share. Every generator is a free function on this object; the frame chooses it, closes the service and
// books the energy by carrier.
#include "calculo/calculo.h"
#include "calculo/instalaciones/combustibles.h"
#include "calculo/instalaciones/instalacion_acs.h"
#include "Edificio/Edificio.h"
#include <string_view>

// Gives what is left of the load.
CargasHora SimularInstalacionHora(calculo& c, const EquipoHora& equipo, const CargasHora& carga);

struct HoraInstalacion : EquipoHora {
  calculo& motor;   // its monthly tables take the results directly
  CargasHora carga; // the head of a hot-water service puts in what its generator is asked for
  CargasHora resto; // the whole load until a generator covers it

  Recinto& zona; // zone 0: the series of the whole building
  int mes = 1;
  float divisorBloque = 1; // divides capacities, fans and pumps: a block is simulated by dwelling
  float caudalACS = 0;     // draw, l/s

  // Side that runs: which load, series and tables the emission takes, and the end of its codes.
  bool frio = false;
  const char* sufijo = "";

  // What generator 1 did, kWh. `ambiente` = covered - consumed, where the generator takes heat from outside.
  CargasHora cubierta{}, consumo{}, ambiente{}; // cold: the sensible part
  float calorTotalFrio = 0;                     // with the latent one
  float energiaBiomasa1 = 0;                    // hot water served from biomass
  std::string_view combustible1{};              // carrier; empty = nothing to book
  // Boiler of a hybrid, for what the heat pump left.
  CargasHora cubierta2{}, consumo2{};
  float energiaBiomasa2 = 0;
  std::string_view combustible2{};

  ResultadoACS agua{}; // of the store and its circuits
  bool acsSimulada = false;

  float temperaturaAgua = 0; // C; set by the heat pump of a hybrid for its boiler

  // Fills `agua`. Once an hour: a second call changes nothing.
  void SimularACS();

  float Carga() const { return frio ? carga.frio : carga.calor; }
  float Cubierta() const { return frio ? cubierta.frio : cubierta.calor; }
  bool EsHibrido() const;
  // Nominal figure of one unit, kW or W, as the record counts in this hour.
  float Total(float unidad) const { return instalacion.NEquipos * unidad / divisorBloque; }

  // Into the detail. codigo "ACS", "ACC", "CAL" or "REF"; parte "", "RA", "BC" or "CA".
  void EscribirFila(const char* codigo, float calor, float consumo, const char* parte = "") const;
  void EscribirFilaFrio() const;
  void EscribirFilaACSCalor(const char* parte = "");     // generator 1; also into the series of hot water
  void EscribirBomba(const char* codigo, float W) const; // the code takes the suffix of the side
};

// Whether a service knows a generator kind. Others leave their load unmet.
bool SirveServicio(const std::string& seleccion, const std::string& servicio);
bool Funciona(const SistemaResidencial& sistema);

// A load against a capacity, kWh. x = load ratio, not clipped. Nothing is covered without capacity.
struct Reparto {
  float cubierta = 0, restante = 0, x = 0;
};
Reparto Repartir(float carga, float capacidad);

// One capacity for both loads, hot water first.
struct RepartoACS {
  float cubiertaACS = 0, cubiertaCalor = 0, restanteACS = 0, restanteCalor = 0, x = 0;
};
RepartoACS RepartirConPrioridad(float cargaACS, float cargaCalor, float capacidad);

// Sensible part of the heat that a coil takes, where nothing tells more.
constexpr float FACTOR_SENSIBLE = 0.7f;

// Fans of the emitters and pumps of the water circuits; each power is written, and added to its series and
// tables.
enum class BombaGEN1 {
  Normal,
  Apagada, // the row is written with 0
  SinFila
};
// After a generator of one service through water, also without load. x = load ratio, for the zone pump.
void EmisionAgua(HoraInstalacion& h, float x, BombaGEN1 gen1 = BombaGEN1::Normal);
// After a generator of hot water and heating. The emission runs when `calor` > 0.
void EmisionACSCalefaccion(HoraInstalacion& h, float calor, float x, BombaGEN1 gen1);
// After a variable-flow or multi-split unit.
void VentiladorInterior(HoraInstalacion& h);
// Boiler circuit of a hybrid; with hot water, half of it counts there.
void BombaCalderaHibrido(HoraInstalacion& h, bool enMarcha);

// What one generator did with the loads that it was given, kWh.
struct Generado {
  RepartoACS r;
  float consumoACS = 0, consumoCalor = 0;
};
// As generator 1; leaves the remaining loads alone.
void AnotarGenerado(HoraInstalacion& h, const Generado& g);

// Generators. Each covers the loads of the hour, sets the values above and the remaining loads, runs the
// emission and writes its rows. What has no capacity, efficiency or consumption counts as off.

// generadores_estacionales.cpp
void EstacionalCalor(HoraInstalacion& h);
void EstacionalFrio(HoraInstalacion& h);
void EstacionalACSCalor(HoraInstalacion& h);
void RadiadoresElectricos(HoraInstalacion& h);

// generadores_acs.cpp
void SoloACS(HoraInstalacion& h);              // the whole service "ACS"
void CabezaACSCalefaccion(HoraInstalacion& h); // store and return pipe, before the generator

// calderas.cpp
Generado SimularCaldera(const HoraInstalacion& h, int caldera, float cargaACS, float cargaCalor);
void AnotarCombustible1(HoraInstalacion& h, int caldera);
void CalderaCalor(HoraInstalacion& h);
void CalderaMixta(HoraInstalacion& h);
void CalderaACSCalor(HoraInstalacion& h);

// hibridos.cpp
void HibridoCalor(HoraInstalacion& h);
void HibridoACSCalor(HoraInstalacion& h);

// bombas_calor.cpp
// Sets what generator 1 did and the water temperature; leaves the remaining loads alone.
Generado SimularBombaCalorACS(HoraInstalacion& h, float cargaACS, float cargaCalor);
// The generators without their rows of results, for the hybrids.
void SimularBombaCalor(HoraInstalacion& h);
void SimularBombaCalorACS(HoraInstalacion& h);
void BombaCalor(HoraInstalacion& h);
void BombaCalorACS(HoraInstalacion& h);

// expansion_directa.cpp
void ExpansionDirectaFrio(HoraInstalacion& h);
void ExpansionDirectaCalor(HoraInstalacion& h);

// enfriadoras.cpp
float FactorCalorSensible(const HoraInstalacion& h); // of a coil fed with cold water, in the air of zone 0
void EnfriadoraAgua(HoraInstalacion& h);             // also the heat pump in cooling
