#pragma once
// How a hot-water installation is laid out: the texts of its record, read here alone.
#include "Edificio/Instalaciones.h"

class Edificio;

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

  const std::string* alimentacion = nullptr; // of the record's four, the one that counts; null: none
  Almacen almacen = Almacen::Ninguno;
  Apoyo apoyo = Apoyo::Ninguno;
  bool intercambiador = false; // the collectors heat their store through an exchanger, not a coil
  bool deposito = false, depositoSolar = false, captadores = false, termoElectrico = false;
};

DisposicionACS LeerDisposicion(const DatosInstalacion& equipo, const std::string& servicio);
// A system of the building takes sun. Its collectors stay stored when none does.
bool TomaSol(const Edificio& edificio);
