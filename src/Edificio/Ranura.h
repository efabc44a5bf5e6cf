#pragma once
// The composition slots of a building: code in files, position and the class that the editors show.
#include <string_view>

struct Ranura {
  enum : int {
#define RANURA(codigo, clase) codigo,
#include "Edificio/ranuras.tabla"
#undef RANURA
    NUMERO
  };

  const char* codigo;
  const char* clase; // element class of the composition editors; empty for nine slots
};

inline constexpr Ranura RANURAS[Ranura::NUMERO] = {
#define RANURA(codigo, clase) {#codigo, clase},
#include "Edificio/ranuras.tabla"
#undef RANURA
};

// Position of a code, -1 when it is none: codes come from files.
constexpr int IndiceRanura(std::string_view codigo) {
  for (int i = 0; i < Ranura::NUMERO; ++i)
    if (codigo == RANURAS[i].codigo) return i;
  return -1;
}
