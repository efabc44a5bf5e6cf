#pragma once
// Areas, perimeters and renovation marks of a zone's envelope, and tables to loop over them.
#include "Edificio/orientaciones.h"
#include "Edificio/Ranura.h"
#include <array>

// By type, from 1, and orientation: Muro_ext_m2(2, SUR). m²; perimeters in m.
struct Areas {
  float valores[5][6] = {};

  float& operator()(int tipo, int orientacion = 0) { return valores[tipo - 1][orientacion]; }
  float operator()(int tipo, int orientacion = 0) const { return valores[tipo - 1][orientacion]; }
  bool operator==(const Areas&) const = default;
};

struct AreasRecinto {
#define AREAS(miembro, ...) Areas miembro;
#include "Edificio/areas.tabla"
#undef AREAS
  std::array<int, Ranura::NUMERO> Reh{}; // 1: element renovated in this variant

  bool operator==(const AreasRecinto&) const = default;
};

struct FamiliaAreas {
  Areas AreasRecinto::*areas;
  int tipos, orientaciones;
  const char* nombre; // in files; a star stands for the orientation
};

#define AREAS(miembro, familia, ...)                                                                         \
  inline constexpr FamiliaAreas familia{&AreasRecinto::miembro, __VA_ARGS__};
#include "Edificio/areas.tabla"
#undef AREAS

inline constexpr const FamiliaAreas* FAMILIAS_AREAS[] = {
#define AREAS(miembro, familia, ...) &familia,
#include "Edificio/areas.tabla"
#undef AREAS
};
