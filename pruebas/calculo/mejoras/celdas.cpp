// What the improvements tab shows of a study.
#include "calculo/mejoras/celdas.h"
#include "Edificio/DatosGenerales.h"
#include "Edificio/EstudioModificaciones.h"
#include <gtest/gtest.h>
#include <ostream>

// EXPECT_EQ compares whole cells with this, so a right figure in the wrong colour fails too. It
// stands at file scope, like PrintTo below it, because gtest finds both by argument-dependent
// lookup, which does not look inside the unnamed namespace.
static bool operator==(const CeldaMejora& a, const CeldaMejora& b) {
  return a.texto == b.texto && a.color == b.color;
}
static void PrintTo(const CeldaMejora& c, std::ostream* o) { *o << c.texto << " " << c.color; }

namespace {
constexpr TColor PEOR = clSilver;

TEST(Celdas, ValoresAhorrosYLetras) {
  EstudioModificaciones e;
  // The base case; a saving; a loss; all of it saved; neither. Number 11 was never run.
  const struct {
    int numero;
    float demanda, final, emisiones;
    const char* letra;
  } medidas[] = {{1, 50, 80, 20, "D"},
                 {3, 40, 70, 12.5f, "B"},
                 {5, 55, 90, 25, "E"},
                 {165, 50, 60, 0, "A"},
                 {9, 50, 80, 20, "D"}};
  for (const auto& m : medidas) {
    e.DemandaTotal[m.numero] = m.demanda;
    e.EnergiaFinalTotal[m.numero] = m.final;
    e.EmisionesTotales[m.numero] = m.emisiones;
    e.LetraEmisionesTotales[m.numero] = m.letra;
  }
  // Savings are percentages of measure 1, the base: measure 3 gives (50 - 40) / 50 = 20,00, and
  // measure 5 gives (50 - 55) / 50 = -10,00, whose loss turns the cell PEOR. Measure 165 emits
  // nothing, hence 100,00. The base cell carries the unit, the others the bare figure.
  const struct {
    const char* tabla;
    int dato, numero;
    CeldaMejora celda;
  } casos[] = {{"TodoDemanda", 0, 1, {"50,00 kWh/m2 año", clWhite}},
               {"TodoDemanda", 0, 3, {"40,00", clWhite}},
               {"TodoDemanda", 1, 1, {"50,00 kWh/m2 año", clWhite}},
               {"TodoDemanda", 1, 3, {"20,00", clWhite}},
               {"CombDemanda", 1, 5, {"-10,00", PEOR}},
               {"CombDemanda", 1, 11, {"0,00", clWhite}},
               {"TodoDemanda", 6, 1, {"20,00 kgCO2/m2 año", clWhite}},
               {"TodoDemanda", 8, 3, {"B 12,50", ColorRGB(77, 255, 0)}},
               {"TodoDemanda", 8, 5, {"E 25,00", PEOR}},
               {"TodoDemanda", 8, 11, {" 0,00", clWhite}},
               {"TodoSistema", 6, 3, {"B 12,50", ColorRGB(77, 255, 0)}},
               {"TodoSistema", 5, 165, {"100,00", clWhite}},
               {"TodoSistema", 4, 9, {"20,00", clWhite}}};
  for (const auto& c : casos) {
    SCOPED_TRACE(c.tabla + std::to_string(c.dato));
    // The result is indexed by the measure's number, not by its place in a list.
    EXPECT_EQ(CeldasMejoras(e, c.tabla, c.dato)[c.numero], c.celda);
  }
  EXPECT_TRUE(CeldasMejoras(e, "TodoSistema", 8).empty());
  EXPECT_TRUE(CeldasMejoras(e, "TodoDemanda", -1).empty());
}
} // namespace
