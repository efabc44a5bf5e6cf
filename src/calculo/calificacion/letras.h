#pragma once
// Totals and letters of a variant after its run.
#include <string>

class calculo;
class Edificio;

// In the order of the columns of LimitesClase.
inline constexpr const char* INDICADORES_CALIFICACION[12] = {
    "EmisionesTotales",     "DemandaCalefaccion",     "DemandaRefrigeracion",
    "EmisionesCalefaccion", "EmisionesRefrigeracion", "EmisionesACS",
    "EPriNoRCalefaccion",   "EPriNoRRefrigeracion",   "EPriNoRACS",
    "EPriNoRTotales",       "EmisionesIlu",           "EPriNoRIlu"};

void CalcularLetras(calculo& c);
void Calificar(calculo& c); // the same, where the gate lets the variant through; no letter elsewhere
void OlvidarLetras(calculo& c);

namespace TFunBas {
// Of one value: "A" to "G" or "( - )".
std::string LetraCalificacion(const Edificio& edificio, const std::string& clave, float valor);
} // namespace TFunBas
