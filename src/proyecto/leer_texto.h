#pragma once
// Places as the keyed-text projects give them: by name or by number.
#include "Edificio/registros.h"
#include "proyecto/valores.h"

struct LugarAntiguo {
  std::string provincia, ciudad; // "" for a number that none has
};
LugarAntiguo LugarPorNumeros(int provincia, int ciudad);

// What a file says of its place, beside the names.
struct LugarTexto {
  int provincia = -1, ciudad = -1;
  bool conCota = false;
};
// Place and climate of a building that holds the file's names.
void Situar(Localizacion& lugar, const LugarTexto& leido, const std::string& version, AvisosLectura& avisos);
