#pragma once
// The one ventilation of a building.
class Edificio;

int UnidadesVentilacion(const Edificio& edificio); // 1 at least; one a dwelling where fans serve a block
float CaudalExterior(const Edificio& edificio);    // m3/h, whole building

struct PotenciaVentiladores { // W: of one unit in dwellings, of all of them elsewhere
  float recuperando, bypass;
};
// What the fans of such a ventilation usually take, in whole watts.
PotenciaVentiladores ConsumoVentiladores(const Edificio& edificio);
