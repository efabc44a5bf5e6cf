#pragma once
// Shade that obstacles and the building itself cast on windows and walls. It depends on the month alone:
// the simulation asks once a month.
#include "calculo/envolvente/elementos.h"

void CalcularSolarHuecosHora(const calculo& c, int mes, std::vector<EntradasRecinto>& recintos);
void CalcularSolarMurosHora(const calculo& c, int mes, std::vector<EntradasRecinto>& recintos);

// Facades and directions "O", "SO", "S", "SE", "E"; grupo from 1.
int VentanasSombreadasObstaculo(const Edificio& edificio, const std::string& fachada,
                                const std::string& direccion, int mes, int grupo);
// -1 = the sun is never there.
float FraccionSombraObstaculoRemoto(const calculo& c, const std::string& direccion, int mes);
// m2. A: wall, V: part of it behind the first facade plane, w: share in the shade of the obstacles.
float SuperficieSombraMuro(const std::string& estacion, float w, float A, float V, int tipologia);
