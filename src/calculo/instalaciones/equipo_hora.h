#pragma once
// One equipment record of a system in one hour: where it stands and what it is asked for.
#include "plataforma/xml.h"

class Instalaciones;

struct AmbienteHora {
  int hora;
  float TempHumedaExt, TempHumedaInt, TempConsigna, TempSecaExt; // C
  XMLNode item;                                                  // of the detail file; may be empty
};

struct EquipoHora : AmbienteHora {
  Instalaciones& instalacion;
  const std::string& servicio;
  int sistema; // from 0
};

struct CargasHora { // kWh
  float acs = 0, calor = 0, frio = 0;
};
