// Surface over days and hours, seen at an angle.
#pragma once
#include "plataforma/graficas/grafica.h"
#include <QPainter>

void PintarSuperficie(const Grafica& grafica, QRect lugar, QPainter& pintor);
