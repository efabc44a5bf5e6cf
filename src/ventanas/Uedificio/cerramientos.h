#pragma once
// The pages of walls, roofs and floors as tables: which control shows what of the model. One routine fills
// and stores them all (cerramientos.cpp).
#include "Edificio/campos.h"
#include "Edificio/cerramientos.h"
#include "Uedificio/Uedificio.h"
#include <array>
#include <vector>

// A control of each type of an element, null beyond the last one.
template <class T> using PorTipo = std::array<T TDefEdificio::*, 5>;
using ValorTipo = Valor (*)(FichaEdificio&, int tipo);

struct Medida {
  PorTipo<TEdit> campo;
  ValorTipo valor;
  entrada::Clave clave = "Area";
  int decimales = 1;
  bool parte = false; // of the one before it, so never more
};

struct Cerramiento {
  const FamiliaCerramientos& fila;
  const char* imagen; // of its kind; may be null
  PorTipo<TEdit> u, nombre;
  PorTipo<TSpeed> base;
  PorTipo<TCheck> reh = {};
  TEdit TDefEdificio::*limite = nullptr;
  std::vector<Medida> medidas = {};
  PorTipo<TEdit> uComprobada = {}; // where it isn't the U itself
};

// Elements whose types come and go together.
struct Familia {
  TList TDefEdificio::*numero;
  int Construccion::*ultimo; // type in use, from 0
  PorTipo<TGroup> caja;
  std::vector<Cerramiento> cerramientos;
  ValorTipo otro = nullptr;    // what else a type loses with its figures
  PorTipo<TRadios> nivel = {}; // air-tightness of the unheated room
  ValorTipo valorNivel = nullptr;
};

struct PaginaCerramientos {
  TTab TDefEdificio::*hoja;
  TPanel TDefEdificio::*existentes; // help for existing buildings
  TGroup TDefEdificio::*enMano;     // the row in hand: its kind, section and layers
  std::array<TImage TDefEdificio::*, 2> imagen; // the second where there are many types
  TImage TDefEdificio::*seccion;
  TMemo TDefEdificio::*capas;
  std::vector<Familia> familias;
  TList TDefEdificio::*color = nullptr;
  int Construccion::*valorColor = nullptr;
  const char *excede = "", *tituloExcede = ""; // a part larger than the whole
};

extern const std::array<PaginaCerramientos, 3> PAGINAS_CERRAMIENTOS; // walls, roofs, floors
