// What the building code asks of each kind of work.
#include "Ufunbas/alcance.h"
#include "comun/edificio_prueba.h"
#include "Edificio/textos.h"

namespace {
// Gives the suite its own name over the shared building fixture.
class Alcance : public EdificioPrueba {};

// HE0, K and sun, every element, hot water.
TEST_F(Alcance, CadaObraSusExigencias) {
  // The mode counts before the text: "Reforma <25% envolvente" asks for everything as new work and
  // for nothing as work on an existing building.
  constexpr struct {
    const char *modo, *obra, *exige;
  } OBRAS[] = {{TRABAJO_NUEVO, "Reforma <25% envolvente", "1111"},
               {TRABAJO_EXISTENTE, "Ampliación", "1110"},
               {TRABAJO_EXISTENTE, "Cambio de uso", "1111"},
               {TRABAJO_EXISTENTE, "Reforma >25% envolvente + Clima + ACS", "1101"},
               {TRABAJO_EXISTENTE, "Reforma <25% envolvente + Clima + ACS", "0001"},
               {TRABAJO_EXISTENTE, "Reforma >25% envolvente + Clima", "1100"},
               {TRABAJO_EXISTENTE, "Reforma <25% envolvente + Clima", "0000"},
               {TRABAJO_EXISTENTE, "Reforma >25% envolvente + ACS", "1101"},
               {TRABAJO_EXISTENTE, "Reforma <25% envolvente + ACS", "0001"},
               {TRABAJO_EXISTENTE, "Reforma >25% envolvente", "0100"},
               {TRABAJO_EXISTENTE, "Reforma <25% envolvente", "0000"}};
  for (const auto& k : OBRAS) {
    // ObraDe reads the general data, so mode and kind of work must be stored in the building
    // first.
    Datos([&](DatosGenerales& d) { d.Modo_trabajo = k.modo, d.TipoCalculoHE = k.obra; });
    const ObraHE& o = ObraDe(edificio.ObtenerDatosGenerales());
    std::string exige;
    for (bool si : {o.HE0, o.HE1Kq, o.HE1Klim, o.HE4}) exige += si ? '1' : '0';
    EXPECT_EQ(exige, k.exige) << k.obra;
    // Juzga(1) holds for each row, even where no requirement applies; Juzga(0) follows HE1Klim.
    EXPECT_TRUE(o.Juzga(1));
    EXPECT_EQ(o.Juzga(0), o.HE1Klim);
  }
}
} // namespace
