// A year of the installations. The hot-water store goes minute by minute, half a million steps.
#include "../calculo/ano_instalacion.h"
#include <benchmark/benchmark.h>

static void AguaCalienteSolar(benchmark::State& estado) {
  AnoInstalacion ano;
  ano.Solar();
  Instalaciones e = EquipoUsual(SERV_ACS, GEN_CALDERA);
  e.Alimentacion4 = ALI_DIR_INTERCAMBIADOR;
  for (auto _ : estado) ano.Simular(SERV_ACS, e, true);
}
BENCHMARK(AguaCalienteSolar)->Unit(benchmark::kMillisecond);

static void AguaCalienteSolarRecirculada(benchmark::State& estado) {
  AnoInstalacion ano;
  ano.Solar();
  Instalaciones e = EquipoUsual(SERV_ACS, GEN_BC);
  e.Alimentacion4 = ALI_REC_INTERACUMULADOR, e.Distribucion = DIS_INTERACU_GENERADOR, e.Retorno = RET_CON;
  for (auto _ : estado) ano.Simular(SERV_ACS, e, true);
}
BENCHMARK(AguaCalienteSolarRecirculada)->Unit(benchmark::kMillisecond);

static void CalorYFrio(benchmark::State& estado) {
  AnoInstalacion ano;
  const Instalaciones e = EquipoUsual(SERV_CALREF, GEN_BC);
  for (auto _ : estado) ano.Simular(SERV_CALREF, e, true);
}
BENCHMARK(CalorYFrio)->Unit(benchmark::kMillisecond);
