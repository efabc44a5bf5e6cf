#include "mono.h"

namespace {

class AlAzar : public Mono, public testing::WithParamInterface<int> {};

int Numero(const char* variable, int normal) {
  const char* valor = getenv(variable);
  return valor ? atoi(valor) : normal;
}

// A long search, best under the sanitizers: SEMILLA=100 SEMILLAS=50 ACCIONES=5000 RASTRO=1
TEST_P(AlAzar, NadaSeRompe) { Actuar(unsigned(GetParam()), Numero("ACCIONES", 300)); }
TEST_P(AlAzar, FicherosConValoresImposibles) {
  ActuarConDanos(unsigned(GetParam()), Numero("ACCIONES", 300));
}
INSTANTIATE_TEST_SUITE_P(Semillas, AlAzar,
                         testing::Range(Numero("SEMILLA", 1), Numero("SEMILLA", 1) + Numero("SEMILLAS", 4)));

} // namespace
