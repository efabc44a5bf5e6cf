#pragma once
// Performance curves of the equipment: those of its record and the default ones.
#include "Edificio/Instalaciones.h"

// Maker "Defecto", no model, and the curves of the kind and boiler technology that the record holds.
void AsignarCurvasDefecto(Instalaciones& equipo);

float FactorCargaParcialCaldera(float x, const Instalaciones& equipo);
float FactorTemperaturaCaldera(float T, const Instalaciones& equipo);
float FactorCargaParcialCalderaDefecto(const std::string& tecnologia, float x);
float FactorTemperaturaCalderaDefecto(const std::string& tecnologia, float T);
float FactorAdicionalCalderaDefecto(const std::string& tecnologia, float x);
// Heat pumps: W water, B outdoor wet bulb, C.
float FactorCapacidadCalefaccionBC(float W, float B, const Instalaciones& equipo);
float FactorConsumoCalefaccionBC(float W, float B, const Instalaciones& equipo);
float FactorConsumoCargaParcialBC(float x, const Instalaciones& equipo);
float FactorCapacidadCalefaccionBCDefecto(float W, float B);
float FactorConsumoCalefaccionBCDefecto(float W, float B);
float FactorConsumoCargaParcialBCDefecto(float x);
float LimitarUnidad(float x);
// Direct expansion: A indoor wet bulb, D indoor dry bulb, O outdoor dry bulb, C; heating: B outdoor wet
// bulb.
float FactorCapacidadTotalRefrigeracion(float A, float O, const Instalaciones& equipo);
float FactorCapacidadSensibleRefrigeracion(float A, float D, float O, const Instalaciones& equipo);
float FactorConsumoRefrigeracion(float A, float O, const Instalaciones& equipo);
float FactorConsumoCargaParcialRefrigeracion(float x, const Instalaciones& equipo);
float FactorCapacidadTotalRefrigeracionDefecto(float A, float O);
float FactorCapacidadSensibleRefrigeracionDefecto(float A, float D, float O);
float FactorConsumoRefrigeracionDefecto(float A, float O);
float FactorConsumoCargaParcialRefrigeracionDefecto(float x);
float FactorCapacidadCalefaccionAA(float D, float B, const Instalaciones& equipo);
float FactorConsumoCalefaccionAA(float D, float B, const Instalaciones& equipo);
float FactorConsumoCargaParcialCalefaccionAA(float x, const Instalaciones& equipo);
float FactorCapacidadCalefaccionAADefecto(float D, float B);
float FactorConsumoCalefaccionAADefecto(float B);
float FactorConsumoCargaParcialCalefaccionAADefecto(float x);
// Chillers, and air-water heat pumps in cooling.
float FactorCapacidadEnfriadora(float W, float O, const Instalaciones& equipo);
float FactorConsumoEnfriadora(float W, float O, const Instalaciones& equipo);
float FactorEEREnfriadora(float W, float O, const Instalaciones& equipo);
float FactorCargaParcialEnfriadora(float x, const Instalaciones& equipo);
float FraccionFuncionamientoEnfriadora(float x, const Instalaciones& equipo);
float FactorCapacidadEnfriadoraDefecto(float W, float O);
float FactorEEREnfriadoraDefecto(float W, float O);
float FraccionFuncionamientoDefecto(float x);
