#pragma once
// What a construction is made of, as every window shows it: its section and its layers, from side to side.
#include "catalogo/composiciones.h"
#include "plataforma/controles/controles.h"

void MostrarCapas(const std::vector<Capa>& capas, const Composiciones& base, TImage& seccion, TMemo& lineas);
