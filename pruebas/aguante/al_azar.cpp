#include "mono.h"
#include "semillas.h"

namespace {

class AlAzar : public Mono, public testing::WithParamInterface<int> {};

// Best under the sanitizers, and with RASTRO=1.
TEST_P(AlAzar, NadaSeRompe) { Actuar(unsigned(GetParam()), Numero("ACCIONES", 300)); }
TEST_P(AlAzar, FicherosConValoresImposibles) {
  ActuarConDanos(unsigned(GetParam()), Numero("ACCIONES", 300));
}
INSTANTIATE_TEST_SUITE_P(Semillas, AlAzar, Semillas());

} // namespace
