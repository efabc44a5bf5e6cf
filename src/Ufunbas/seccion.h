#pragma once
// Cross-section of a construction, drawn from its layers.
#include "plataforma/imagen.h"
#include <string>
#include <vector>

// Drawing codes and thickness texts (m) of the first n layers, outer side first; composition group.
// Walls stand side by side, 2 pixels a centimetre; slabs lie one on another, 1 pixel a centimetre.
Bitmap DibujarSeccionCerramiento(const std::vector<std::string>& iniciales,
                                 const std::vector<std::string>& espesores, int n, const std::string& grupo);
