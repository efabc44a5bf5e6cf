/*
 * Times the basic work behind the project's files: building a large XML tree, saving it, and
 * turning numbers into text and back. The two XML benchmarks share one generated tree; creating it
 * is the thing measured in the first and mere preparation in the second. The number benchmarks
 * report items per second, as a single call is too short to judge alone.
 */
#include <benchmark/benchmark.h>
#include <filesystem>

#include "plataforma/numero.h"
#include "plataforma/ruta.h"
#include "plataforma/xml.h"

// An hourly file: 8760 elements of 43 attributes, 6 MB.
static XMLNode FicheroHorario() {
  XMLNode raiz = XMLNode::Documento().AnadirHijo("DatosDASNO6.1");
  for (int hora = 0; hora < 8760; hora++) {
    XMLNode item = raiz.AnadirHijo("Item");
    // The two parts of the name keep the attributes of an element distinct: i = 0 gives 1QCAL_C0
    // and i = 42 gives 7QCAL_C4.
    for (int i = 0; i < 43; i++)
      item.AnadirAtributo(std::to_string(i % 9 + 1) + "QCAL_C" + std::to_string(i / 9),
                          FormatearCincoCifras(hora * 0.37 + i, 2));
  }
  return raiz;
}

static void CrearHorario(benchmark::State& estado) {
  for (auto _ : estado) benchmark::DoNotOptimize(FicheroHorario());
}
BENCHMARK(CrearHorario)->Unit(benchmark::kMillisecond);

static void GuardarHorario(benchmark::State& estado) {
  XMLNode raiz = FicheroHorario();
  std::string ruta = (std::filesystem::temp_directory_path() / "dasno-horario.xml").string();
  for (auto _ : estado)
    if (raiz.Guardar(ruta)) estado.SkipWithError("not written");
  // Guardar answers nonzero on failure; in either case the temporary file is removed once the loop
  // is over.
  BorrarFichero(ruta);
}
BENCHMARK(GuardarHorario)->Unit(benchmark::kMillisecond);

// The value grows by 1% a call from 0.001 to about 90000, some 1840 calls, and starts again, so
// the formatter meets many magnitudes rather than one.
template <class Funcion> static void PorSegundo(benchmark::State& estado, Funcion funcion) {
  float valor = 0.001f;
  for (auto _ : estado) {
    benchmark::DoNotOptimize(funcion(valor));
    valor = valor < 90000 ? valor * 1.01f : 0.001f;
  }
  estado.SetItemsProcessed(estado.iterations());
}
BENCHMARK_CAPTURE(PorSegundo, CincoCifras, [](float v) { return FormatearCincoCifras(v, 4); });
BENCHMARK_CAPTURE(PorSegundo, Decimal, [](float v) { return FormatearDecimal(v, 4); });

static void LeerNumeros(benchmark::State& estado) {
  // The texts take turns, covering the decimal comma, a whole number, a sign and an exponent.
  const char* textos[] = {"0,0000", "12,3456", "1500", "-3,25", "1,2346E5"};
  std::size_t i = 0;
  for (auto _ : estado) benchmark::DoNotOptimize(LeerReal(textos[i++ % 5]));
  estado.SetItemsProcessed(estado.iterations());
}
BENCHMARK(LeerNumeros);
