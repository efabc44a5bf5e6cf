#pragma once
// What a generator gives for what it takes, as certificate, report and register tell it.
#include "calculo/BaseCalculo.h"
#include "Edificio/SistemaResidencial.h"

struct Generador {
  std::string nombre;      // of its kind
  std::string tipo;        // as the registers call it
  std::string combustible; // by its key
  float potencia;          // kW, one unit; 0 = not known
  double nominal;
  // Of the last run, as papers and as registers have it: hot water by all that the equipment gives. 0 =
  // nothing ran; registers get what was entered, where the record is a seasonal efficiency.
  double estacional = 0, deConjunto = 0;
};

// Of heating, cooling or hot water: one, or the heat pump and the boiler of a hybrid. None when the system
// doesn't give that service or has no equipment.
std::vector<Generador> GeneradoresDe(const SistemaResidencial& sistema, ServicioEnergia servicio);

// The registers know this kind of generator in a system of this kind.
bool ConocidoEnRegistro(const SistemaResidencial& sistema);
