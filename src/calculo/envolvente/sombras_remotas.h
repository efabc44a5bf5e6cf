#pragma once
// Shade that obstacles and the building itself cast on windows and walls. It depends on the month alone:
// the simulation asks once a month.
#include "calculo/envolvente/elementos.h"

void CalcularSolarHuecosHora(const calculo& c, int mes, std::vector<EntradasRecinto>& recintos);
void CalcularSolarMurosHora(const calculo& c, int mes, std::vector<EntradasRecinto>& recintos);

// Facades and directions: the window columns 1 to 5, west to east.
int VentanasSombreadasObstaculo(const Edificio& edificio, int grupo, int fachada, int direccion, int mes);
float FraccionSombraObstaculoRemoto(const calculo& c, int direccion, int mes); // -1 = the sun is never there
// m2. A: wall, V: part of it behind the first facade plane, w: share in the shade of the obstacles.
float SuperficieSombraMuro(bool verano, float w, float A, float V, bool media);
