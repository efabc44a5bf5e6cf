#pragma once
// How long the random tests search. More than they do by themselves: SEMILLA=100 SEMILLAS=50, and what each
// test names.
#include <cstdlib>
#include <gtest/gtest.h>

inline int Numero(const char* variable, int normal) {
  const char* valor = getenv(variable);
  return valor ? atoi(valor) : normal;
}
inline auto Semillas() {
  return testing::Range(Numero("SEMILLA", 1), Numero("SEMILLA", 1) + Numero("SEMILLAS", 4));
}
