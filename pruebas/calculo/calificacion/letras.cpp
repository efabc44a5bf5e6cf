/*
 * Pins how a value becomes a class letter, which services enter the total of emissions, and what
 * an edit of the building clears. The tests write limits and yearly values straight into the
 * project's calculation. They then ask LetraCalificacion for one letter, or let CalcularLetras
 * fill in the totals and letters that are read back.
 */
#include "calculo/calificacion/letras.h"
#include "calculo/calculo.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "comun/proyecto_prueba.h"
#include <cmath>
#include <gtest/gtest.h>

namespace {
using S = ServicioEnergia;
using M = Magnitud;

TEST(Calificacion, LetrasEnSusLimites) {
  ProyectoConCalculo p;
  // A reference, so each later change of limites is what the next call of letra reads.
  std::array<float, 6>& limites = p.c().LimitesClase[M::Emisiones][S::Calefaccion];
  limites = {10, 20, 30, 40, 50, 60};
  auto letra = [&](float x) {
    return TFunBas::LetraCalificacion(p.edificio(), M::Emisiones, S::Calefaccion, x);
  };
  // The largest float below x: a value just under 10 is still A, while 10 itself is B.
  auto antes = [](float x) { return std::nextafter(x, 0.0f); };

  p.Datos([](auto& d) { d.Modo_trabajo = "Existente"; });
  std::string letras = "ABCDEFG";
  for (int i = 0; i < 6; ++i) {
    EXPECT_EQ(letra(antes(10.0f * (i + 1))), letras.substr(i, 1));
    EXPECT_EQ(letra(10.0f * (i + 1)), letras.substr(i + 1, 1));
  }
  limites[5] = 0; // no scale beyond E
  // A zero in the last limit ends the scale at E, although 1000 also passes the fifth limit of 50.
  EXPECT_EQ(letra(1000), "E");
  EXPECT_EQ(letra(35), "D");

  limites[5] = 60;
  p.Datos([](auto& d) { d.Modo_trabajo = "Nuevo"; });
  EXPECT_EQ(letra(antes(40)), "D");
  // A new building stops at E even with all six limits set.
  EXPECT_EQ(letra(1000), "E");

  limites = {}; // no scale at all
  EXPECT_EQ(letra(0) + letra(1000), "( - )( - )");
}

// Cooling of dwellings counts only where there is a summer, or in a free simulation.
TEST(Calificacion, TotalesSegunUsoYZona) {
  struct {
    const char* zona;
    int tipo;
    const char* modo;
    float emisiones;
    const char* letraRefrigeracion;
  } casos[] = {
      {"D1", 0, "Certificacion", 1 + 4 + 16, "( - )"}, {"C1", 0, "Certificacion", 1 + 4 + 16, "( - )"},
      {"E1", 2, "Certificacion", 1 + 4 + 16, "( - )"}, {"D1", 0, "Simulacion", 1 + 2 + 4 + 16, "( - )"},
      {"D2", 1, "Certificacion", 1 + 2 + 4 + 16, "A"}, {"C1", 5, "Certificacion", 1 + 2 + 4 + 8 + 16, "A"}};
  ProyectoConCalculo p;
  calculo& c = p.c();
  // Powers of two, so the sum tells which services were counted: 21 lacks cooling (2) and lighting
  // (8), 31 has all five.
  c.Emisiones[S::Calefaccion][0] = 1, c.Emisiones[S::Refrigeracion][0] = 2, c.Emisiones[S::ACS][0] = 4;
  c.Emisiones[S::Iluminacion][0] = 8, c.Emisiones[S::Ventilacion][0] = 16;
  for (S s : {S::Calefaccion, S::Refrigeracion}) c.LimitesClase[M::Emisiones][s].fill(100);
  for (auto& caso : casos) {
    p.Lugar(caso.zona, "Burgos");
    p.Datos([&](auto& d) { d.Tipologia_edificio = caso.tipo, d.Tiposimulacion = caso.modo; });
    CalcularLetras(c);
    EXPECT_EQ(c.EmisionesTotales, caso.emisiones) << caso.zona << " " << caso.modo;
    EXPECT_EQ(c.LetraEmisiones[S::Refrigeracion], caso.letraRefrigeracion) << caso.zona << " " << caso.modo;
    EXPECT_EQ(c.LetraEmisiones[S::Calefaccion], "A");
  }
}

TEST(Calificacion, UnaEdicionInvalidaLosResultados) {
  ProyectoConCalculo p;
  calculo& c = p.c();
  c.EmisionesTotales = c.DemandaACSAnual = c.Demanda[S::Calefaccion][0] = c.Demanda[S::Refrigeracion][0] = 5;
  c.Demanda[S::Calefaccion][1] = -3;
  TFunBas::InvalidarResultados(&p.edificio());
  EXPECT_EQ(c.EmisionesTotales, 0);
  EXPECT_EQ(c.Demanda[S::Calefaccion][0] + c.Demanda[S::Refrigeracion][0] + c.DemandaACSAnual, 0);
  // Only the yearly value at index 0 is cleared; index 1 has to keep its -3.
  EXPECT_EQ(c.Demanda[S::Calefaccion][1], -3);

  Edificio suelto; // a variant that was just moved has no calculation yet
  // Nothing to compare: the call only has to return without a calculation to clear.
  TFunBas::InvalidarResultados(&suelto);
}
} // namespace
