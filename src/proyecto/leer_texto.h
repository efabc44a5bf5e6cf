#pragma once
// Places as the keyed-text projects number them.
#include <string>

struct LugarAntiguo {
  std::string provincia, ciudad; // "" for a number that none has
};
LugarAntiguo LugarPorNumeros(int provincia, int ciudad);
