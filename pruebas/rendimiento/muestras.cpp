// The four sample projects: all read, calculated and reported in under 2 s and 150 MB; each run under 0,3 s.
#include "comun/carpetas.h"
#include "comun/muestra.h"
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
  const std::string orden = "cd '" + carpeta + "' && '" + (CARPETA_PROGRAMA + "/dasno' bateria >/dev/null");
  std::filesystem::copy(CARPETA_PROGRAMA + "/proyectos", carpeta);
  for (auto _ : estado)
    if (std::system(orden.c_str())) estado.SkipWithError("no calcula");
  std::filesystem::remove_all(carpeta);
  rusage uso;
  getrusage(RUSAGE_CHILDREN, &uso);
  estado.counters["MB"] = double(uso.ru_maxrss) / 1024;
  if (uso.ru_maxrss > 150 * 1024) estado.SkipWithError("más de 150 MB");
}
BENCHMARK(BateriaMuestras)->UseRealTime()->Unit(benchmark::kMillisecond);
