// The frame of a chart: places and paints titles and legend, and leaves the middle free.
#pragma once
#include "plataforma/graficas/grafica.h"
#include <QPainter>

// Paints the frame and returns the room that is left. Without a painter it only measures.
QRect PintarMarco(const Grafica& grafica, QRect lugar, QPainter* pintor);
void PintarTarta(const Grafica& grafica, QRect lugar, QPainter& pintor);
