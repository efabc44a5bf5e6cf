#pragma once
// What a run settles of the envelope before its hours; the U values come first.
class calculo;

void SumarSuperficiesVolumenes(calculo& c);
void CalcularTransmitancias(calculo& c);
void CalcularFactoresRespuesta(const calculo& c);
void CalcularParametrosTerreno(const calculo& c);
void CalcularParametrosZonaClimatica(calculo& c); // thermal bridges
void SumarResultadosRecintos(calculo& c);         // areas by orientation, and the share of the openings
void CalcularPermeabilidadHuecos(const calculo& c);
void CalcularFactoresSombraHuecos(const calculo& c);
void CalcularPerfilesHuecos(const calculo& c);
