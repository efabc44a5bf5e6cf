#pragma once
// What a run settles of the envelope before its hours; the U values come first.
class calculo;

void SumarSuperficiesVolumenes(calculo& c);
void CalcularTransmitancias(calculo& c);
void CalcularFactoresRespuesta(calculo& c);
void CalcularParametrosTerreno(calculo& c);
void CalcularParametrosZonaClimatica(calculo& c); // thermal bridges
void SumarResultadosRecintos(calculo& c);         // areas by orientation, and the share of the openings
void CalcularPermeabilidadHuecos(calculo& c);
void CalcularFactoresSombraHuecos(calculo& c);
void CalcularPerfilesHuecos(calculo& c);
