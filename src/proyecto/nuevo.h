#pragma once
// What a new building starts with, and the standard operating conditions of each use.
// All work on entorno.GestorEdificios or the building given; none needs a window.
#include "Edificio/GestorEdifActivo.h"

// Profiles, calendar, months, loads and air changes of a use, by UsoEdificio::horario.
void AplicarUsoModo(Edificio& edificio, const std::string& horario);
// That would replace profiles, a calendar, months, loads or air changes that somebody typed.
bool PierdeHorarios(const Edificio& edificio, const std::string& horario);

// June to September, which only a free simulation may choose otherwise.
void PonerVeranoOficial(Edificio& edificio);

// What every building starts with, wherever it stands.
void ValoresEdificio(Edificio& edificio);
// Records of the building that the program starts with, in Valencia.
void ValoresInicio(Edificio& edificio);

// The project that the program starts with: one complete base building with its calculation.
void IniciarProyecto();
// "Nuevo proyecto": all variants go, place and climate of the active one stay. `fecha`: of the certificate.
void NuevoProyecto(const std::string& fecha);

// Variants. Each keeps a calculation of its own.
void DuplicarVariante(); // the copy becomes active; at most five
void BorrarVariante();   // the active one; the base building is active then
void CrearCalculos();    // for the variants that have none yet, after anything that made or moved some
