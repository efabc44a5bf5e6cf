// Puts a chart's series and axes into a plot; titles and legend are painted around it (lienzo.h).
#pragma once
#include "plataforma/graficas/grafica.h"
#include <QPen>

class QCustomPlot;

void Trazar(const Grafica& grafica, QCustomPlot& trazado);
QColor Relleno(QColor color); // of an area below its line: what lies behind shines through
QPen PlumaDe(const Grafica& grafica, std::size_t serie);
