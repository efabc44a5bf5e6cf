// Opening a window must not be felt: well under 50 ms for a thousand controls.
#include "Uform1/Uform1.h"
#include <benchmark/benchmark.h>

static void CrearVentanaPrincipal(benchmark::State& estado) { // with the data that it fills its lists from
  entorno.CarpetaPrograma = CARPETA_PROGRAMA;
  for (auto _ : estado) {
    auto v = CrearVentana(Form1);
    benchmark::DoNotOptimize(v->Controles().data());
  }
}
BENCHMARK(CrearVentanaPrincipal)->Unit(benchmark::kMicrosecond);
