#pragma once
// The building that a tertiary one is rated by: its geometry and use, with the envelope of the regulation.
#include "calculo/Valores.h"
#include <string>

class calculo;
class Edificio;

// Per m2 and year, all positive.
struct DemandaReferencia {
  float calefaccion = 0, refrigeracion = 0, acs = 0, iluminacion = 0; // kWh
};

// Brings the active variant up to date, letters included, with its reference building where it is rated by
// one. Nothing runs when its results stand. false: refused or failed, already told.
bool CalcularVariante(valores_type& mapa);

// Tertiary ones, but for a plain simulation.
bool SeComparaConReferencia(const Edificio& edificio);
// Reference values and letters of the active variant after both runs.
void CalificarConReferencia(calculo& c, const DemandaReferencia& demanda);

// Anew for the active variant, into the slot "Referencia"; the variant stays active. false: already told.
bool CalcularEdificioReferencia(valores_type& mapa, DemandaReferencia& demanda);
void GenerarEdificioReferencia(); // turns the active building, a copy of the base one, into it

// By the winter letter, the glazed share of the facade and its orientation "N", "O"... W/m2K.
float UHuecoLimiteReferencia(const std::string& letraZona, float fraccionHuecos,
                             const std::string& orientacion);
float FactorSolarVidrioSegunU(float u);
// By the whole zone text; exactly 1: no limit.
float FactorSolarLimiteReferencia(const std::string& zona, float fraccionHuecos,
                                  const std::string& orientacion, int tipologia);

// alfa 0, A 1 ... E 5; -1 for a text that is no zone.
int GrupoZonaInvierno(const std::string& zona);
