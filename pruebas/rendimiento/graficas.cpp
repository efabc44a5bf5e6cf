// Ten hourly series stay fluid: a redraw takes less than a blink.
#include "plataforma/qt/lienzo.h"
#include <benchmark/benchmark.h>
#include <cmath>
#include <QCoreApplication>

void ConAplicacion(); // pantalla.cpp

static void RedibujarAnyo(benchmark::State& estado) {
  ConAplicacion();
  Grafica g;
  for (int i = 0; i < 10; ++i) {
    auto& serie = g.series.emplace_back(ClaseSerie::Linea, "Temp.interior (ºC)");
    // Series 5 to 9 go to the right axis with dashes, so both axes and both kinds of stroke are
    // drawn.
    if (i > 4) serie.lado = LadoEje::Derecho, serie.trazo = Trazo::Rayas;
    // The first cosine takes a year (8760 hours) and the second a day: at h = 12 the latter is -1
    // and adds 5 degrees.
    for (int h = 1; h <= 8760; ++h)
      serie.AddXY(h, i - 9 * std::cos(h * M_PI / 4380) - 5 * std::cos(h * M_PI / 12) +
                         3 * std::sin(h * 0.013 * i));
  }
  LienzoGrafica lienzo(g);
  lienzo.resize(int(estado.range(0)), int(estado.range(1)));
  lienzo.show();
  for (auto _ : estado) {
    // The data are filled in before the loop, so only the redraw is timed; repaint() paints at
    // once instead of queuing.
    lienzo.Refrescar();
    QCoreApplication::processEvents();
    lienzo.repaint();
  }
}
BENCHMARK(RedibujarAnyo)->Args({1000, 600})->Args({2400, 1200})->Unit(benchmark::kMillisecond);
