#pragma once
// Whether a building meets sections HE0 to HE5 of the building code: from its data and its last run,
// without a window. The limits come from the reference databases; a damaged one throws ErrorXML.
#include "calculo/resultados/mensuales.h"
#include "Ufunbas/alcance.h"
#include "Ufunbas/indicadores_he1.h"

class Edificio;

enum class Veredicto { NoAplicable, Cumple, NoCumple };

// A figure against its limit.
struct Exigencia {
  float valor = 0, limite = 0;
  Veredicto veredicto = Veredicto::NoAplicable;
  std::string motivo; // what fails and where to mend it; "" while nothing does

  bool Falla() const { return veredicto == Veredicto::NoCumple; }
};
// A figure equal to its largest value passes.
inline Exigencia Juzgar(float valor, float maximo, bool aplica, const char* motivo) {
  if (!aplica) return {valor, maximo, Veredicto::NoAplicable, ""};
  if (valor > maximo) return {valor, maximo, Veredicto::NoCumple, motivo};
  return {valor, maximo, Veredicto::Cumple, ""};
}

// HE0: primary energy, kWh/m2 and year, and hours off the set point, at most 4 % of those of use.
struct ComprobacionHE0 {
  Exigencia noRenovable, total, horas;
  float horasCalefaccion = 0, horasRefrigeracion = 0, horasUso = 0;

  bool Falla() const { return noRenovable.Falla() || total.Falla() || horas.Falla(); }
};
ComprobacionHE0 ComprobarHE0(const Edificio& edificio);

struct VeredictosHE1 {
  bool CumpleUMaximos = true, CumpleK = true, CumpleN50 = true, CumpleControlSolar = true,
       CumpleCondensacionCerramientos = true, CumpleCondensacionPuentes = true;

  bool operator==(const VeredictosHE1&) const = default;
};

// HE1: the envelope. The tables have a row of heads and one texts' row for each thing examined, the verdict
// in the column COLUMNA_...; GuardarTablasHE1 keeps them for the certificate.
struct ComprobacionHE1 {
  VeredictosHE1 veredictos;
  IndicadoresHE1 envolvente;
  Exigencia K, n50, sol;
  bool demandaBaja = false; // too little heating and cooling for K to be asked
  bool conMaximos = false;  // some element is held to its largest U

  // Element, U of the worst one, largest U, verdict; then which one it is, for the screen alone.
  Celdas valoresMaximos;
  // Two rows a construction: vapour pressure, then saturation pressure between its layers, Pa.
  Celdas condensacion;
  std::vector<std::string> motivosCondensacion;
  Celdas puentes;
};

// Also notes K, n50, July sun and the least fRsi in the building; its results stand.
ComprobacionHE1 ComprobarHE1(Edificio& edificio);

// database/ValorMaximo.xml, Condensacion.xml and PuentesTermicos.xml. Throws, telling why.
void GuardarTablasHE1(const ComprobacionHE1& comprobacion);

// HE3: lighting of tertiary buildings, W/m2 and W/m2 for each 100 lux.
struct ComprobacionHE3 {
  Exigencia potencia, eficiencia;

  bool Falla() const { return potencia.Falla() || eficiencia.Falla(); }
};
ComprobacionHE3 ComprobarHE3(const Edificio& edificio);

// HE4: renewable share of the hot water, %.
struct ComprobacionHE4 {
  Exigencia aporte;
  // kWh of heat, with the losses of store and pipes; kWh of renewable primary energy, by source: ambient
  // heat, collectors, photovoltaics and biomass. Both end with their total.
  CuadroMensual demanda, renovable;

  float Necesaria() const { return demanda.filas.back().anual; }
};
ComprobacionHE4 ComprobarHE4(const Edificio& edificio);

// HE5: photovoltaic power, kW; the smaller one of both limits is asked for.
struct SuperficiesHE5 { // m2: built, of roof, and of collectors on it
  float total = 0, cubierta = 0, captadores = 0;
};
// In the building's data 0 says that nobody gave an area, this that there is none.
inline constexpr float SIN_SUPERFICIE = -1;
SuperficiesHE5 SuperficiesPropias(const Edificio& edificio); // the first one is an estimate

struct ComprobacionHE5 {
  SuperficiesHE5 superficies;                  // the building's own until somebody gives others
  bool estimada = false;                       // nobody gave the built area
  bool aplicable = false, obligatoria = false; // the kind of work; and above 1000 m2
  float porSuperficie = 0, porCubierta = 0;
  Exigencia potencia;
};
ComprobacionHE5 ComprobarHE5(const Edificio& edificio);

// All that fails of a building whose run stands, each with where to mend it.
std::vector<std::string> Incumplimientos(Edificio& edificio);
