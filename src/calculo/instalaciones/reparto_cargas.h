#pragma once
// The systems of a building: who serves which part of its loads, and what is left for default equipment.
#include "calculo/instalaciones/equipo_hora.h"
#include <string_view>

class calculo;
class Edificio;
class SistemaResidencial;

void RepartirSuperficiesSistemas(calculo& c); // before the year, which starts from nothing
// It treats the ventilation air alone; others serve the rooms. Where all air passes one unit, all serve
// alike.
bool TrataElAire(const Edificio& edificio, const SistemaResidencial& sistema);
void SimularSistemasHora(calculo& c, const AmbienteHora& ambiente);

void AnotarAvisoEquipos(calculo& c, std::string_view texto); // once a run
void AvisarEquipos(calculo& c);                              // what the run before hasn't said
