// Puts a chart's series and axes into a plot; titles and legend are painted around it (lienzo.h).
#pragma once
#include "plataforma/graficas/grafica.h"
#include <QPen>

class QCustomPlot;

void Trazar(const Grafica& grafica, QCustomPlot& trazado);
QPen PlumaDe(const Grafica& grafica, std::size_t serie);
