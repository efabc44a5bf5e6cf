#pragma once
// Where the fixtures and the built program lie. Constants of one file, so that the others are compiled alike
// in every checkout.
#include <string>

struct Carpeta {
  const char* ruta;
  operator const char*() const { return ruta; }
  std::string operator+(const char* resto) const { return std::string(ruta) + resto; }
};
extern const Carpeta CARPETA_CASOS, CARPETA_PROGRAMA;
