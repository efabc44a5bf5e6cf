/*
 * Conversions between the quantities that describe moist air: temperature t, humidity ratio w,
 * relative humidity hr, enthalpy h and total pressure p. Known values lead to a further one, and
 * several relations are declared in both directions, as between enthalpy and humidity ratio. The
 * last declarations go beyond a single state, to sensible heat factors, the apparatus dew point
 * and a coil process.
 */
#pragma once
// Moist air: C, %, Pa, kg/kg, kJ/kg, m3/kg.

namespace TFunBas {
// Works in double, where the other functions here take and return float.
double PresionSaturacion(double t);
float HumedadEspecificaDePresionVapor(float pv, float p);
float CalcularHumedadEspecifica(float t, float hr, float p);
float HumedadEspecificaSaturacion(float t, float p);
float PresionVaporDeHumedad(float w, float p);
float CalcularHumedadRelativa(float t, float w, float p);
float CalcularEntalpia(float t, float w);
float HumedadEspecificaDeEntalpia(float t, float h);
float CalcularVolumenEspecifico(float t, float w, float p);
float CalcularTemperaturaRocio(float w, float p);
float EstimarTemperaturaHumeda(float t, float w, float wsHumeda);
float HumedadEspecificaPsicrometrica(float t, float tHumeda, float wsHumeda);
float HumedadEspecificaDeTemperaturaHumeda(float t, float tHumeda, float p);
float CalcularTemperaturaHumeda(float t, float w, float p);
float TemperaturaDeEntalpiaYHumedadRelativa(float hr, float h, float p);
float CalcularPuntoRocioAparato(float fcs, float t1, float w1, float p);
float CalcularFactorCalorSensible(float t1, float hr1, float p, float t2);
float PresionAtmosferica(float altitud); // m
// Point 1 rated, 2 operating; relative to qs1. te1 and te2 have no effect.
float ProcesoBateria(float ts1, float th1, float te1, float qt1, float qs1, float p, float ts2, float th2,
                     float te2, float qt2);
} // namespace TFunBas
