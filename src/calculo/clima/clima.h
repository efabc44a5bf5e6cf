#pragma once
// The hourly climate of a building's place, and what it does to walls, roofs and glass.
class calculo;

// false: no climate file, already told.
bool LeerFicheroMet(calculo& c);
bool GenerarClimaHorario(calculo& c);
