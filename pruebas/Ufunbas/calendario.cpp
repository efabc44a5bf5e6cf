/*
 * Checks the conversions between hour of the year, day, month and the cell of a monthly calendar
 * grid, for a year of 365 days. Hours, days, months and cells count from 1.
 */
#include "Ufunbas/calendario.h"
#include <gtest/gtest.h>

namespace {
TEST(Calendario, HorasDelAnyo) {
  int dias[] = {31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31};
  int h = 0;
  for (int mes = 1; mes <= 12; ++mes)
    for (int dia = 1; dia <= dias[mes - 1]; ++dia)
      for (int hora = 1; hora <= 24; ++hora) {
        float x = float(++h);
        // ASSERT stops at the first wrong hour instead of reporting thousands.
        ASSERT_EQ(TFunBas::MesDeHora(x), mes) << h;
        ASSERT_EQ(TFunBas::DiaDelMesDeHora(x), dia) << h;
        ASSERT_EQ(TFunBas::HoraDelDia(x), hora) << h;
      }
  EXPECT_EQ(h, 8760);
  EXPECT_EQ(TFunBas::MesDeHora(744.5f), 1);
  EXPECT_EQ(TFunBas::MesDeHora(2880.5f), 5);
  EXPECT_EQ(TFunBas::MesDeHora(0), 1);
}

TEST(Calendario, RejillaDelAnyo) {
  for (int dia = 1; dia <= 365; ++dia) {
    int celda = TFunBas::CeldaCalendarioDeDia(dia);
    EXPECT_EQ(TFunBas::DiaDelAnyoDeCelda(TFunBas::MesDeDia(dia), celda), dia);
    EXPECT_EQ(celda % 7, TFunBas::ObtenerColumnaCalendario(dia)) << "weekday of day " << dia;
  }
  EXPECT_EQ(TFunBas::CeldaCalendarioDeDia(365), 36);
  EXPECT_EQ(TFunBas::DiaDelMes(60), 1);
  EXPECT_EQ(TFunBas::DiaDelMes(366), 0);
  EXPECT_EQ(TFunBas::MesDeDia(366), 0);
  // February 1 lies in cell 4 and February 28 in cell 31, so 3 and 32 are blank; December 31 fills
  // cell 36. Months 0 and 13 do not exist.
  struct {
    int mes, celda;
  } vacias[] = {{2, 3}, {2, 32}, {12, 37}, {13, 5}, {0, 1}};
  for (auto [mes, celda] : vacias)
    EXPECT_EQ(TFunBas::DiaDelAnyoDeCelda(mes, celda), 0) << mes << " " << celda;
  EXPECT_EQ(TFunBas::ObtenerFilaCalendario(7), 0);
  EXPECT_EQ(TFunBas::ObtenerFilaCalendario(8), 1);
}
} // namespace
