// The four sample projects: all read, calculated and reported in under 2 s and 150 MB; each run under 0,3 s.
#include "calculo/calificacion/paralelo.h"
#include "comun/muestra.h"
#include "proyecto/nuevo.h"
#include <benchmark/benchmark.h>
#include <filesystem>
#include <sys/resource.h>

static void CalcularMuestra(benchmark::State& estado) {
  Muestra m(MUESTRAS[estado.range(0)]);
  valores_type mapa;
  for (auto _ : estado) {
    TFunBas::InvalidarResultados(&m.edificio());
    if (!m.edificio().ObtenerCalculo()->CalcularEdificio(mapa, RUN_TODO)) estado.SkipWithError("no calcula");
  }
  estado.SetLabel(MUESTRAS[estado.range(0)]);
}
BENCHMARK(CalcularMuestra)->DenseRange(0, 3)->Unit(benchmark::kMillisecond);

// The program itself, so that its memory is its own.
static void BateriaMuestras(benchmark::State& estado) {
  std::string carpeta = (std::filesystem::temp_directory_path() / "dasno-XXXXXX").string();
  setenv("XDG_DATA_HOME", mkdtemp(carpeta.data()), 1); // the user's data stay out of it
  const std::string orden = "cd '" + carpeta + "' && '" CARPETA_PROGRAMA "/dasno' bateria >/dev/null";
  std::filesystem::copy(CARPETA_PROGRAMA "/proyectos", carpeta);
  for (auto _ : estado)
    if (std::system(orden.c_str())) estado.SkipWithError("no calcula");
  std::filesystem::remove_all(carpeta);
  rusage uso;
  getrusage(RUSAGE_CHILDREN, &uso);
  estado.counters["MB"] = double(uso.ru_maxrss) / 1024;
  if (uso.ru_maxrss > 150 * 1024) estado.SkipWithError("más de 150 MB");
}
BENCHMARK(BateriaMuestras)->UseRealTime()->Unit(benchmark::kMillisecond);

// The base building and five variants of the office, each with its reference building.
static void DoceAnyos(benchmark::State& estado) {
  Muestra m("oficina");
  for (int i = 0; i < 5; ++i) DuplicarVariante();
  const std::vector<Edificio*> variantes = m.gestor.Variantes();
  const bool juntas = estado.range(0);
  for (auto _ : estado) {
    for (Edificio* e : variantes) TFunBas::InvalidarResultados(e);
    bool bien = !juntas || CalcularVariantes(variantes);
    for (Edificio* e : variantes) {
      m.gestor.EdificioActivo = e;
      bien = bien && CalcularVariante(e->ObtenerCalculo()->Elementos);
    }
    if (!bien) estado.SkipWithError("no calcula");
  }
  estado.SetLabel(juntas ? "a la vez" : "una tras otra");
}
BENCHMARK(DoceAnyos)->Arg(0)->Arg(1)->UseRealTime()->Unit(benchmark::kMillisecond);
