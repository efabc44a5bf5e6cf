// A year of the installations. The hot-water store goes minute by minute, half a million steps.
#include "comun/ano_instalacion.h"
#include "comun/casa.h"
#include <benchmark/benchmark.h>

// The year and the equipment are prepared once, outside the timed loop, so each pass measures
// Simular alone, on the same objects as the pass before.
static void AguaCalienteSolar(benchmark::State& estado) {
  AnoInstalacion ano;
  ano.Solar();
  Instalaciones e = EquipoUsual(SERV_ACS, GEN_CALDERA);
  e.Alimentacion4 = ALI_DIR_INTERCAMBIADOR;
  for (auto _ : estado) ano.Simular(SERV_ACS, e);
}
BENCHMARK(AguaCalienteSolar)->Unit(benchmark::kMillisecond);

static void AguaCalienteSolarRecirculada(benchmark::State& estado) {
  AnoInstalacion ano;
  ano.Solar();
  Instalaciones e = EquipoUsual(SERV_ACS, GEN_BC);
  // The generator differs from the benchmark above as well as the piping, so the gap between the
  // two times is not due to the recirculation alone.
  e.Alimentacion4 = ALI_REC_INTERACUMULADOR, e.Distribucion = DIS_INTERACU_GENERADOR, e.Retorno = RET_CON;
  for (auto _ : estado) ano.Simular(SERV_ACS, e);
}
BENCHMARK(AguaCalienteSolarRecirculada)->Unit(benchmark::kMillisecond);

// One piece of equipment serves heating and cooling, and the year is left without Solar().
static void CalorYFrio(benchmark::State& estado) {
  AnoInstalacion ano;
  const Instalaciones e = EquipoUsual(SERV_CALREF, GEN_BC);
  for (auto _ : estado) ano.Simular(SERV_CALREF, e);
}
BENCHMARK(CalorYFrio)->Unit(benchmark::kMillisecond);

// The whole run of a house: loads, systems and their hourly detail.
static void CasaConTodo(benchmark::State& estado) {
  Casa casa;
  casa.Datos([](DatosGenerales& d) { d.ConsumoAgua_litros_dia = 112; });
  // Each call makes a system with a single installation for the given service and hands it to the
  // house by pointer. Both systems must be in place before the loop, as Calcular() is timed with
  // them.
  const auto anadir = [&](const char* servicio, const char* clase) {
    auto* s = new SistemaResidencial(servicio, 100, 100, 100, servicio);
    s->AnadirInstalacion(EquipoUsual(servicio, clase));
    casa.edificio().AnadirSistema(s);
  };
  anadir(SERV_ACSCAL, GEN_BC);
  anadir(SERV_REFRIGERACION, GEN_SPLIT);
  for (auto _ : estado) casa.Calcular();
}
BENCHMARK(CasaConTodo)->Unit(benchmark::kMillisecond);
