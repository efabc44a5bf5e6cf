#pragma once
// The building that a tertiary one is rated by: its geometry and use, with the envelope of the regulation.
#include <memory>
#include <string>

class calculo;
class Edificio;

// Tertiary ones, but for a plain simulation.
bool SeComparaConReferencia(const Edificio& edificio);

// Of one variant, which gives its shape, place and general data.
std::unique_ptr<Edificio> GenerarEdificioReferencia(const Edificio& variante);
// Of two that have no results yet: they would be the same.
bool IgualReferencia(const Edificio& a, const Edificio& b);

// Gives it a calculation. false: refused or failed, already told.
bool CalcularEdificioReferencia(Edificio& referencia);
// What the reference building takes with the default equipment, from its demand, kWh/m2, all positive.
void CalcularResultadosReferencia(calculo& c, float demandaCalefaccion, float demandaRefrigeracion,
                                  float demandaACS, float iluminacion);
// Reference values and letters of a variant after both runs.
void CalificarConReferencia(calculo& c, const calculo& referencia);

// By the winter letter, the glazed share of the facade and its orientation "N", "O"... W/m2K.
float UHuecoLimiteReferencia(const std::string& letraZona, float fraccionHuecos,
                             const std::string& orientacion);
float FactorSolarVidrioSegunU(float u);
// By the whole zone text; exactly 1: no limit.
float FactorSolarLimiteReferencia(const std::string& zona, float fraccionHuecos,
                                  const std::string& orientacion, bool cargaBaja);

// alfa 0, A 1 ... E 5; -1 for a text that is no zone.
int GrupoZonaInvierno(const std::string& zona);
