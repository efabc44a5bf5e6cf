#pragma once
// One equipment record of a system in one hour: where it stands, what it is asked for, and what it tells.
#include "calculo/instalaciones/detalle_horario.h"

class Instalaciones;

struct AmbienteHora {
  int hora;
  float TempHumedaExt, TempHumedaInt, TempConsigna, TempSecaExt; // C
  DetalleHorario& detalle;
};

struct EquipoHora : AmbienteHora {
  Instalaciones& instalacion;
  const std::string& servicio;
  int sistema; // from 0

  // Into the detail: a figure of the system, and one that the building has once. kWh; pumps Wh.
  void Escribir(std::string_view codigo, float valor, int decimales = 4) const {
    detalle.Anotar(hora, sistema + 1, codigo, valor, decimales);
  }
  void EscribirComun(std::string_view codigo, float valor, int decimales = 4) const {
    detalle.Anotar(hora, 0, codigo, valor, decimales);
  }
  // Heat or cold, consumption and efficiency. total: of cold, with the latent part. Some kinds have two
  // generators: parte "RA", "BC" or "CA".
  void EscribirGenerador(std::string_view servicio, float util, float total, float consumo,
                         std::string_view parte = "") const;
  void EscribirDeposito() const; // the temperatures of its store
};

struct CargasHora { // kWh
  float acs = 0, calor = 0, frio = 0;
};
