#pragma once
// How a hot-water installation is laid out: the texts of its record, read once an hour.
#include "Edificio/Instalaciones.h"

struct DisposicionACS {
  enum class Almacen {
    Ninguno,
    Directo,
    Deposito,
    IntercambDeposito,
    Generador,
    Solar,
    Interacumulador,
    Intercambiador
  };
  // What the collectors heat: the water on its way, a store that gives to the main one, one that gives to its
  // coil, or that coil itself.
  enum class Apoyo { Ninguno, Directo, Recirculado, RecirculadoS, Serpentin };

  Almacen almacen = Almacen::Ninguno;
  Apoyo apoyo = Apoyo::Ninguno;
  bool intercambiador = false; // the collectors heat their store through an exchanger, not a coil
  bool deposito = false, depositoSolar = false, captadores = false, termoElectrico = false;
};

DisposicionACS LeerDisposicion(const Instalaciones& equipo, const std::string& servicio);
