#pragma once
// The opaque elements that a space can have, as one table, and the element map by space: the hourly steps
// ask for every element 8760 times and must not look for texts.
#include "calculo/calculo.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include <vector>

// How the hourly heat flow of an element follows from its response series.
enum class FlujoOpaco {
  Sol,         // sunlit part by its own series, shaded part by that of its family
  Local,       // reduced by the unheated room behind
  Sanitario,   // floor over a crawl space
  MuroTerreno, // monthly ground model
  SueloTerreno,
  SueloExterior
};

struct ElementoOpaco {
  const FamiliaCerramientos* cerramiento;
  const FamiliaAreas* segunda; // shaded part, part behind the first facade plane, or skin of the room behind
  int tipo, o;
  std::string sufijo, familia, elemento, orientacion, porcion; // the last one: its slice of the pies
  FlujoOpaco flujo;
  SerieHoraria calculo::*serie;
  SerieHoraria calculo::*sombra;
};

const std::vector<ElementoOpaco>& ElementosOpacos(); // in the order of the pies

struct EntradaOpaca {
  const ElementoOpaco* elemento;
  Valores* valores;
  float u;      // W/m2K
  float factor; // of the unheated room
  float area;   // of the space's own record, m2
};

struct EntradaHueco {
  Valores* valores;
  int grupo;                // from 0
  int columna;              // of Huecos::Columnas
  bool lucernario;          // also any horizontal opening
  std::vector<float> sol{}; // gain of each hour before the conduction joins it, W
};

struct EntradasRecinto {
  Recinto* recinto;
  std::vector<EntradaOpaca> opacas{};
  std::vector<EntradaHueco> huecos{};
  Valores *cargaInterna = nullptr, *puentes = nullptr, *ventilacion = nullptr;
};

void RegistrarOpacos(const calculo& c, valores_type& mapa);      // before CalcularTransmitancias
void RegistrarSemitransparentes(calculo& c, valores_type& mapa); // after it
void RegistrarOtrosElementos(const calculo& c, valores_type& mapa);
// By space, once the envelope is prepared; good as long as the map stands.
std::vector<EntradasRecinto> EntradasDe(calculo& c, valores_type& mapa);
