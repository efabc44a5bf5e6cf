// What the results window waits for: six variants up to date in under 1,5 s (the office, with its reference
// buildings) or 0,5 s (the block), ten hourly series in under 0,3 s.
#include "calculo/variantes.h"
#include "calculo/series/series.h"
#include "comun/muestra.h"
#include <benchmark/benchmark.h>

static void SeisVariantes(benchmark::State& estado, const char* muestra) {
  ProyectoConMejoras m(muestra);
  for (auto _ : estado) {
    for (Edificio* e : m.gestor.Variantes()) TFunBas::InvalidarResultados(e);
    if (!CalcularTodasVariantes()) estado.SkipWithError("no calcula");
  }
}
BENCHMARK_CAPTURE(SeisVariantes, bloque, "bloque-existente")
    ->MeasureProcessCPUTime()
    ->UseRealTime()
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(SeisVariantes, oficina, "oficina")
    ->MeasureProcessCPUTime()
    ->UseRealTime()
    ->Unit(benchmark::kMillisecond);

static void DiezSeries(benchmark::State& estado) {
  Muestra m("bloque-existente");
  if (!CalcularVariante(m.edificio())) estado.SkipWithError("no calcula");
  for (auto _ : estado) {
    SeriesHorarias series(m.edificio());
    int leidas = 0;
    for (const NodoVariable& n : series.ArbolVariables())
      if (n.EsVariable() && n.nivel == 2 && leidas < 10)
        benchmark::DoNotOptimize(series.LeerSerieHoraria(n.texto)[++leidas]);
    if (leidas < 10) estado.SkipWithError("faltan variables");
  }
}
BENCHMARK(DiezSeries)->Unit(benchmark::kMillisecond);
