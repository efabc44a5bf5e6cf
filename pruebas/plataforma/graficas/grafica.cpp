/*
 * Checks what a chart computes before it is drawn: the text of its values, the order of its
 * points, the ranges of its axes and the marks and colours of a pie. Each test fills its series by
 * hand and asks them directly, without a window. Later checks in a test build on the points added
 * before them.
 */
#include "plataforma/graficas/grafica.h"
#include <cmath>
#include <gtest/gtest.h>

TEST(Grafica, FormatoDeValores) {
  struct {
    double valor;
    const char *formato, *texto;
  } casos[] = {
      {1234567.891, "#,##0.##", "1.234.567,89"},
      {1000, "#,##0.##", "1.000"},
      {12.5, "#,##0.##", "12,5"},
      {0, "#,##0.##", "0"},
      {-0.001, "#,##0.##", "0"},
      {-1234.5, "#,##0.##", "-1.234,5"},
      {8759.6, "#", "8760"},
      {3.14159, "##0.#", "3,1"},
      {999.999, "#,##0.##", "1.000"},
      {NAN, "0", ""},
  };
  for (const auto& c : casos)
    EXPECT_EQ(FormatearValor(c.valor, c.formato), c.texto) << c.valor << " " << c.formato;
}

TEST(Grafica, LosPuntosSeOrdenanPorXYLasPorcionesNo) {
  SerieGrafica linea, tarta(ClaseSerie::Tarta);
  for (auto* s : {&linea, &tarta}) {
    s->AddXY(3, 30, "c");
    s->AddXY(1, 10, "a");
    // A second point at x = 3: the line has to keep c before d, so points with equal x stay in the
    // order they were added.
    s->AddXY(3, 31, "d");
    s->AddXY(2, 20, "b");
  }
  std::string enLinea, enTarta;
  for (const auto& p : linea.Puntos()) enLinea += p.rotulo;
  for (const auto& p : tarta.Puntos()) enTarta += p.rotulo;
  EXPECT_EQ(enLinea, "abcd");
  EXPECT_EQ(enTarta, "cadb");
}

TEST(Grafica, RangosSiempreDibujables) {
  Grafica g;
  g.series.resize(2);
  auto r = g.RangoVertical(LadoEje::Izquierdo); // empty chart
  EXPECT_LT(r.minimo, r.maximo);

  // Infinity and NAN don't count, so 7 stands alone and the range has to be widened on both sides
  // of it.
  g.series[0].AddXY(1, INFINITY);
  g.series[0].AddXY(2, 7);
  g.series[0].AddXY(3, NAN);
  r = g.RangoVertical(LadoEje::Izquierdo); // a single finite value
  EXPECT_LT(r.minimo, 7);
  EXPECT_GT(r.maximo, 7);
  EXPECT_TRUE(std::isfinite(r.minimo) && std::isfinite(r.maximo));

  g.series[1].lado = LadoEje::Derecho;
  g.series[1].AddXY(2, 1000);
  EXPECT_LT(g.RangoVertical(LadoEje::Izquierdo).maximo, 100);

  // Equal limits would leave a range without height, so they aren't taken; 0 to 1.2 is.
  g.izquierda.SetMinMax(0, 0); // an axis without variables
  r = g.RangoVertical(LadoEje::Izquierdo);
  EXPECT_LT(r.minimo, r.maximo);
  g.izquierda.SetMinMax(0, 1.2);
  EXPECT_EQ(g.RangoVertical(LadoEje::Izquierdo).maximo, 1.2);
}

TEST(Grafica, LasBarrasSalenDeCero) {
  Grafica g;
  g.series.emplace_back(ClaseSerie::Barras);
  g.series[0].AddXY(1, 80, "Viejo");
  g.series[0].AddXY(2, 60, "Rehab_1");
  auto r = g.RangoVertical(LadoEje::Izquierdo);
  EXPECT_EQ(r.minimo, 0);
  EXPECT_GT(r.maximo, 80);
  EXPECT_LT(g.RangoAbajo().minimo, 0.5);
  g.series[0].AddXY(3, -10, "Rehab_2");
  EXPECT_LT(g.RangoVertical(LadoEje::Izquierdo).minimo, -10);
}

TEST(Grafica, MarcasDeTarta) {
  Grafica g;
  g.series.emplace_back(ClaseSerie::Tarta);
  auto& s = g.series[0];
  s.porcentaje = true;
  // The comma adds the point before its mark is read; with a sum of 0 the share would be 0 / 0.
  EXPECT_EQ((s.AddXY(1, 0, "Nada"), s.Marca(0)), "0 %"); // nothing to share out
  s.AddXY(2, 30, "Muros", clRed);
  s.AddXY(3, 10, "Suelos");
  EXPECT_EQ(s.Marca(0), "0 %");
  // 30 of 0 + 30 + 10.
  EXPECT_EQ(s.Marca(1), "75 %");
  EXPECT_EQ(g.ColorDe(0, 1), clRed);
  EXPECT_NE(g.ColorDe(0, 0), g.ColorDe(0, 2));
}
