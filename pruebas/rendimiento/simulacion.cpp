// A year of a house of one zone: at most 60 ms for the loads at the set points, 300 ms for everything.
#include "comun/casa.h"
#include <benchmark/benchmark.h>

static void Anyo(benchmark::State& estado) {
  Casa casa;
  for (int i = 0; i < estado.range(0); ++i) {
    Huecos& grupo = i ? *new Huecos(&casa.edificio()) : casa.ventana;
    grupo.Columna_sur->AnadirVentanas(4, &casa.z);
    grupo.Columna_oeste->AnadirVentanas(2, &casa.z);
  }
  for (auto _ : estado)
    if (!casa.Calcular()) estado.SkipWithError("no calcula");
}
BENCHMARK(Anyo)->Arg(1)->Arg(4)->Arg(8)->Unit(benchmark::kMillisecond);
