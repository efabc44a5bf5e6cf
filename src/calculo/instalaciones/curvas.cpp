// Performance factors of boilers, heat pumps, direct-expansion units and chillers.
#include "calculo/instalaciones/curvas.h"
#include "calculo/calculo.h"
#include "Edificio/Instalaciones.h"
#include "Edificio/textos.h"
#include "Ufunbas/aire_humedo.h"
#include <algorithm>

namespace {

// Coefficients left out are 0, so a pair such as {0.97, 0.03} is a straight line: 0.985 at x =
// 0.5.
struct Cubica {
  double c0, c1, c2 = 0, c3 = 0;
  double operator()(double x) const { return c0 + x * (c1 + x * (c2 + x * c3)); }
};

// The order of the coefficients is that of the record: constant, x, x squared, y, y squared,
// product. In the curves below y is the outdoor temperature, so swapping the arguments gives a
// wrong factor without any error.
struct Bicuadratica {
  double s0, s1, s2, s3, s4, s5;
  double operator()(double x, double y) const {
    return s0 + s1 * x + s2 * x * x + s3 * y + s4 * y * y + s5 * x * y;
  }
};

// Part load of a compressor: nothing when off, no more than full.
double cargaParcial(const Cubica& curva, double x) { return x > 0 ? curva(std::min(x, 1.0)) : 0; }

// The default chiller curves are fitted in Fahrenheit while callers pass Celsius: 35 C becomes 95.
float fahrenheit(float t) { return t * 1.8 + 32; }

// Heating curves come in two sets, for mild and for cold weather.
bool templado(float humedaExterior, const Instalaciones& e) { return humedaExterior > e.TeCambio; }

// The set is chosen by outdoor wet bulb alone, and exactly TeCambio still counts as cold. With the
// default of 5, an hour at 5.0 uses the ab set and one at 5.1 the aa set. consumoCalor splits at
// the same point, so capacity and consumption come from matching sets.
Bicuadratica capacidadCalor(float B, const Instalaciones& e) {
  return templado(B, e) ? Bicuadratica{e.aaQ0, e.aaQ1, e.aaQ2, e.aaQ3, e.aaQ4, e.aaQ5}
                        : Bicuadratica{e.abQ0, e.abQ1, e.abQ2, e.abQ3, e.abQ4, e.abQ5};
}
Bicuadratica consumoCalor(float B, const Instalaciones& e) {
  return templado(B, e) ? Bicuadratica{e.baQ0, e.baQ1, e.baQ2, e.baQ3, e.baQ4, e.baQ5}
                        : Bicuadratica{e.bbQ0, e.bbQ1, e.bbQ2, e.bbQ3, e.bbQ4, e.bbQ5};
}
// Part load has one curve for both weathers, so it needs no outdoor temperature.
Cubica cargaParcialCalor(const Instalaciones& e) { return {e.cQ0, e.cQ1, e.cQ2, e.cQ3}; }
Bicuadratica capacidadFrio(const Instalaciones& e) { return {e.aR0, e.aR1, e.aR2, e.aR3, e.aR4, e.aR5}; }
Bicuadratica consumoFrio(const Instalaciones& e) { return {e.bR0, e.bR1, e.bR2, e.bR3, e.bR4, e.bR5}; }
Cubica cargaParcialFrio(const Instalaciones& e) { return {e.cR0, e.cR1, e.cR2, e.cR3}; }

// Each pair adds up to 1, which leaves the nominal efficiency untouched at full load. At half load
// the condensing boiler gains, 1.0914 - 0.0457 = 1.0457, while biomass falls to 0.858.
constexpr struct {
  const char* tecnologia;
  Cubica curva;
} calderas[] = {{"Electrica", {0.9363, 0.0637}},
                {"Estandar", {0.97, 0.03}},
                {CALDERA_BAJA, {1, 0}},
                {CALDERA_CONDENSACION, {1.0914, -0.0914}},
                {CALDERA_BIOMASA, {0.7159, 0.2841}}};

// Both default cooling curves give 1 at 19 C indoor wet bulb and 35 C outdoors, the nominal point.
// A replacement has to keep that, as the result multiplies nominal values.
constexpr Bicuadratica capacidadTotalDefecto{0.880784506,  0.014247648,  0.000554364,
                                             -0.007558056, 0.0000329832, -0.000191711};
constexpr Bicuadratica consumoFrioDefecto{0.1117801,   0.028493334, -0.000411156,
                                          0.021414276, 0.000161125, -0.000679104};

} // namespace

// No run calls the functions named "Defecto": the default curves in force are those that AsignarCurvasDefecto
// puts into the equipment's record.

// Boilers.
float FactorCargaParcialCaldera(float x, const Instalaciones& e) {
  // Unlike the compressor curves this one is not cut at either end: x = 0 gives cC0, and x above 1
  // extrapolates.
  return Cubica{e.cC0, e.cC1, e.cC2, e.cC3}(x);
}
float FactorTemperaturaCaldera(float T, const Instalaciones& e) {
  return Cubica{e.gC0, e.gC1, e.gC2, e.gC3}(T);
}
float FactorCargaParcialCalderaDefecto(const std::string& tecnologia, float x) {
  for (const auto& caldera : calderas)
    if (tecnologia == caldera.tecnologia) return caldera.curva(std::min(x, 1.0f));
  // An unknown technology goes uncorrected.
  return 1;
}
float FactorTemperaturaCalderaDefecto(const std::string&, float) { return 1; }
float FactorAdicionalCalderaDefecto(const std::string&, float) { return 1; }

// Air-to-water heat pumps in heating.
float FactorCapacidadCalefaccionBC(float W, float B, const Instalaciones& e) {
  // A share of nominal capacity, which the caller multiplies by the kW of the record. The heat
  // pump and air-to-air functions read the same coefficients; only the first argument differs,
  // water for one and indoor air for the other.
  return capacidadCalor(B, e)(W, B);
}
float FactorConsumoCalefaccionBC(float W, float B, const Instalaciones& e) {
  return consumoCalor(B, e)(W, B);
}
float FactorConsumoCargaParcialBC(float x, const Instalaciones& e) {
  // With the default curve, half load takes 0.529 of full-load consumption, and full load takes 1.
  // An x of 0 or less gives 0 instead of the constant term, so an idle machine uses nothing.
  return cargaParcial(cargaParcialCalor(e), x);
}
float FactorCapacidadCalefaccionBCDefecto(float, float B) { return Cubica{0.8232, 0.0281, 0.0002}(B); }
float FactorConsumoCalefaccionBCDefecto(float, float B) { return Cubica{0.9496, 0.009, -0.0001}(B); }
float FactorConsumoCargaParcialBCDefecto(float x) {
  return cargaParcial({0.0856522, 0.938814, -0.183436, 0.15897}, x);
}
// Limits from above only; a negative x passes unchanged.
float LimitarUnidad(float x) { return std::min(x, 1.0f); }

// Direct expansion in cooling.
float FactorCapacidadTotalRefrigeracion(float A, float O, const Instalaciones& e) {
  return capacidadFrio(e)(A, O);
}
float FactorConsumoRefrigeracion(float A, float O, const Instalaciones& e) { return consumoFrio(e)(A, O); }
float FactorConsumoCargaParcialRefrigeracion(float x, const Instalaciones& e) {
  return cargaParcial(cargaParcialFrio(e), x);
}
// Works in two ways. Units without a maker, or with the default one, use the eR polynomial of the
// record; units of a named maker, and GEN_VRV whoever makes it, go through the coil calculation
// with their nominal capacities.
float FactorCapacidadSensibleRefrigeracion(float A, float D, float O, const Instalaciones& e) {
  const bool caudalVariable = e.Seleccion == GEN_VRV;
  // The casts make the sums run in double; only the result is rounded to float.
  if (!caudalVariable && (e.Fabricante.empty() || e.Fabricante == MARCA_DEFECTO))
    return e.eR0 + A * (e.eR1 + double(A) * e.eR2) + D * (e.eR3 + double(D) * e.eR4) +
           O * (e.eR5 + double(O) * e.eR6);
  // For GEN_VRV the sensible capacity is taken as 70 % of the total, so 10 gives 7, and QFrioSen1
  // is not read.
  const float total = e.QFrioTot1, sensible = caudalVariable ? 0.7f * total : e.QFrioSen1;
  // The nominal point 27, 19, 35 comes as indoor dry bulb, indoor wet bulb, outdoor, the same
  // order as D, A, O further on. Total capacity at the hour's conditions follows the default
  // curve, not the aR coefficients.
  return TFunBas::ProcesoBateria(27, 19, 35, total, sensible, 101325, D, A, O,
                                 capacidadTotalDefecto(A, O) * total);
}
float FactorCapacidadTotalRefrigeracionDefecto(float A, float O) { return capacidadTotalDefecto(A, O); }
// A sum of one curve for each temperature, with the only constant in the first. It gives 1 at A =
// 19, D = 27, O = 35.
float FactorCapacidadSensibleRefrigeracionDefecto(float A, float D, float O) {
  return Cubica{0.500601825, -0.046438331, -0.000324724}(A) + Cubica{0, 0.069957819, -0.0000342756}(D) +
         Cubica{0, -0.013202081, 0.0000793065}(O);
}
float FactorConsumoRefrigeracionDefecto(float A, float O) { return consumoFrioDefecto(A, O); }
float FactorConsumoCargaParcialRefrigeracionDefecto(float x) {
  return cargaParcial({0.20123007, -0.0312175, 1.9504979, -1.1205104}, x);
}

// Direct expansion in heating.
float FactorCapacidadCalefaccionAA(float D, float B, const Instalaciones& e) {
  return capacidadCalor(B, e)(D, B);
}
float FactorConsumoCalefaccionAA(float D, float B, const Instalaciones& e) {
  return consumoCalor(B, e)(D, B);
}
float FactorConsumoCargaParcialCalefaccionAA(float x, const Instalaciones& e) {
  return cargaParcial(cargaParcialCalor(e), x);
}
// The first argument has no effect. At 6 C outdoor wet bulb this and the consumption curve below
// both give 1.
float FactorCapacidadCalefaccionAADefecto(float, float B) {
  return Cubica{0.8147414872, 0.030682602, 0.0000323028}(B);
}
float FactorConsumoCalefaccionAADefecto(float B) { return Cubica{1.201222828, -0.04006338, 0.0010877}(B); }
float FactorConsumoCargaParcialCalefaccionAADefecto(float x) {
  return cargaParcial({0.08565215, 0.93881371, -0.1834361, 0.15897022}, x);
}

// Chillers.
float FactorCapacidadEnfriadora(float W, float O, const Instalaciones& e) { return capacidadFrio(e)(W, O); }
float FactorConsumoEnfriadora(float W, float O, const Instalaciones& e) { return consumoFrio(e)(W, O); }
float FactorEEREnfriadora(float W, float O, const Instalaciones& e) {
  const double consumo = consumoFrio(e)(W, O);
  // Capacity share over consumption share: 0.9 / 1.2 multiplies the nominal EER by 0.75. Empty
  // curves give 0 rather than a division by zero.
  return consumo == 0 ? 0 : capacidadFrio(e)(W, O) / consumo;
}
float FactorCargaParcialEnfriadora(float x, const Instalaciones& e) {
  // Not cut at 1, unlike the other compressors: a load above full keeps following the curve.
  return x > 0 ? cargaParcialFrio(e)(x) : 0;
}
float FraccionFuncionamientoEnfriadora(float x, const Instalaciones& e) {
  const float parte = FactorCargaParcialEnfriadora(x, e);
  // Part of the hour that the machine runs. Under the default air-to-water curve half load gives
  // 0.5 / 0.529 = 0.945. An idle chiller has parte 0 and returns 0, which avoids 0 / 0.
  return parte == 0 ? 0 : x / parte;
}
float FactorCapacidadEnfriadoraDefecto(float W, float O) {
  return Bicuadratica{0.813499, 0.011955, 0.000115, -0.004194, 0.000003, -0.000046}(fahrenheit(W),
                                                                                    fahrenheit(O));
}
float FactorEEREnfriadoraDefecto(float W, float O) {
  // The curve tells consumption for each unit of cold, so its inverse is the EER factor: about 1
  // at 7 C water and 35 C outdoors.
  return 1 / Bicuadratica{0.631347, -0.009002, 0.000109, 0.004651, 0.000058, -0.000097}(fahrenheit(W),
                                                                                        fahrenheit(O));
}
float FraccionFuncionamientoDefecto(float x) { return x / Cubica{0.088065, 1.137742, -0.225806}(x); }
