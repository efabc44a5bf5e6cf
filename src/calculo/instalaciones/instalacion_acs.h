#pragma once
// How a hot-water installation is laid out: the texts of its record, read once an hour.
#include "Edificio/Instalaciones.h"
#include <algorithm>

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

  Almacen almacen = Almacen::Ninguno;
  Apoyo apoyo = Apoyo::Ninguno;
  bool intercambiador = false; // the collectors heat their store through an exchanger, not a coil
  bool deposito = false, depositoSolar = false, captadores = false, termoElectrico = false;
};

DisposicionACS LeerDisposicion(const Instalaciones& equipo, const std::string& servicio);

// Hot-water installations that a record stands for. A flat has one, however many heaters its record counts.
inline int InstalacionesACS(int tipologia, const Instalaciones& e) {
  return tipologia == 2 ? 1 : std::max(e.NEquipos, 0);
}

// What one of them serves. Those that run share the draw: in a block by the persons of their
// dwellings, in a tertiary building equally, elsewhere by the floor that they serve.
struct ParteACS {
  double sistemas = 0, edificio = 0; // of what all of them serve; of the whole draw
};
ParteACS RepartirACS(const Edificio& edificio, int sistema, const Instalaciones& equipo);

// Litres a second at the temperature of use for a draw stated at 60 C; `red`: mains water.
inline double CaudalDeUso(double a60, double red, double uso) {
  return uso > red ? a60 * (60 - red) / (uso - red) : a60;
}

// The building's solar store in the present hour. The first hot-water equipment advances it, the others find
// its temperatures here.
struct SolarHora {
  int hora = 0;
  std::array<std::array<float, 5>, 62> TD{}; // [1] to [61]: start of each minute and end of the hour
  std::array<float, 61> salida{};            // of the water that each minute heated on its way, C
  // J in the hour. The first equipment answers for all: what the others took more or less, the store makes
  // good in the next hour.
  double cedido = 0, recibido = 0;
};
