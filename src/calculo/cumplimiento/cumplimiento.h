#pragma once
// Whether a building meets sections HE0 to HE5 of the building code: from its data and its last run,
// without a window. The limits come from the reference databases; a damaged one throws ErrorXML.
#include "calculo/resultados/mensuales.h"
#include "plataforma/numero.h"
#include "Ufunbas/alcance.h"
#include "Ufunbas/indicadores_he1.h"

class Edificio;

enum class Veredicto { NoAplicable, Cumple, NoCumple };

// A figure against its limit.
struct Exigencia {
  float valor = 0, limite = 0;
  Veredicto veredicto = Veredicto::NoAplicable;

  bool Falla() const { return veredicto == Veredicto::NoCumple; }
};
// A figure equal to its largest value passes.
inline Exigencia Juzgar(float valor, float maximo, bool aplica) {
  using V = Veredicto;
  return {valor, maximo, !aplica ? V::NoAplicable : Supera(valor, maximo) ? V::NoCumple : V::Cumple};
}

// HE0: primary energy, kWh/m2 and year, and hours off the set point, at most 4 % of those of use.
struct ComprobacionHE0 {
  Exigencia noRenovable, total, horas;
  float horasCalefaccion = 0, horasRefrigeracion = 0, horasUso = 0;
  std::string sinCalentar; // why neither energy complies, though it is below its limit: cold water is free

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

  // Element, U of the worst one, largest U, verdict.
  Celdas valoresMaximos;
  // Two rows a construction: vapour pressure, then saturation pressure between its layers, Pa.
  Celdas condensacion;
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
};
ComprobacionHE4 ComprobarHE4(const Edificio& edificio);

// HE5: photovoltaic power, kW; the smaller one of both limits is asked for.
struct ComprobacionHE5 {
  float superficie = 0;                        // m2: built, at least what is lived in
  bool aplicable = false, obligatoria = false; // the kind of work; and from 1000 m2 on
  float porSuperficie = 0, porCubierta = 0;
  Exigencia potencia;
};
ComprobacionHE5 ComprobarHE5(const Edificio& edificio);
