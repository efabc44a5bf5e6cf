/*
 * Checks the minimum fresh air of dwellings, the fresh air by IDA class and the heat given off by
 * activity. The air tests fill an Edificio through its Asignar methods, set the volume straight on
 * enclosure 0 and compare flows or air changes. Litres a second become changes an hour by 3.6 /
 * volume, and a missing volume must give 0.
 */
#include "Ufunbas/ventilacion_minima.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include <gtest/gtest.h>

namespace {

// Litres a second of table 2.1, worked out by hand.
TEST(Ocupacion, AireMinimoDeLasViviendas) {
  using Filas = std::vector<std::array<int, 4>>; // dwellings, bedrooms, living rooms, wet rooms
  const struct {
    Filas tipos;
    int ultima;
    float volumen, litros;
  } casos[] = {{{{1, 1, 0, 1}}, 0, 216, 12},                            // the least of one bedroom
               {{{1, 0, 1, 3}}, 0, 150, 18},                            // three wet rooms of 6
               {{{1, 2, 1, 1}}, 0, 200, 24},                            // 8 + 12 = 20 dry
               {{{1, 5, 1, 2}}, 0, 300, 34},                            // 10 + 8 + 4 x 4
               {{{4, 3, 2, 1}, {2, 2, 1, 2}}, 1, 720, 4 * 36 + 2 * 24}, // two types
               {{{4, 3, 2, 1}, {2, 2, 1, 2}}, 0, 720, 4 * 36},          // the second one out of use
               {{{0, 3, 2, 1}}, 0, 300, 0}};
  for (const auto& c : casos) {
    Edificio e;
    Ventilacion v;
    for (std::size_t t = 0; t < c.tipos.size(); ++t)
      for (int i = 0; i < 4; ++i) v.Cuenta(int(t), i) = c.tipos[t][i];
    // An index, not a count: with 0 only the first type is in use, although the second has been
    // filled in.
    v.UltimaTipologia = c.ultima;
    e.AsignarVentilacion(v);
    e.ObtenerRecinto(0)->Volumen_total_m3 = c.volumen;
    // The first case gives 12 * 3.6 / 216 = 0.2 changes an hour.
    EXPECT_FLOAT_EQ(CaudalMinimoHS3(e), c.litros * 3.6f / c.volumen) << c.litros;
    e.ObtenerRecinto(0)->Volumen_total_m3 = 0;
    EXPECT_EQ(CaudalMinimoHS3(e), 0);
  }
  Edificio oficina;
  DatosGenerales d;
  d.Tipologia_edificio = 3;
  oficina.AsignarDatosGenerales(d);
  EXPECT_EQ(CaudalMinimoHS3(oficina), 0);
}

TEST(Ocupacion, AirePorCalidad) {
  Edificio e; // 100 m2, 300 m3
  DatosGenerales d;
  // 100 m2 at 10 m2 a person are 10 people, so IDA1 is 72 m3/h each, or 20 l/s; IDA2 gives 450
  // m3/h over 300 m3, hence 1.5.
  d.Nm2_p = 10;
  e.AsignarDatosGenerales(d);
  EXPECT_FLOAT_EQ(CalcularCaudalVentilacionIDA(e, "IDA1"), 720);
  EXPECT_FLOAT_EQ(CalcularRenovacionesIDA(e, "IDA2"), 1.5f);
  EXPECT_FLOAT_EQ(CalcularCaudalVentilacionIDA(e, "IDA3"), 288);
  EXPECT_EQ(CalcularCaudalVentilacionIDA(e, "IDA4"), 0);
  e.ObtenerRecinto(0)->Volumen_total_m3 = 0;
  EXPECT_EQ(CalcularRenovacionesIDA(e, "IDA1"), 0);
  e.AsignarDatosGenerales({}); // nobody
  EXPECT_EQ(CalcularCaudalVentilacionIDA(e, "IDA1"), 0);
}

TEST(Ocupacion, CalorPorActividad) {
  EXPECT_FALSE(CalorDeActividad("Otro").conocido || CalorDeActividad("").conocido);
  EXPECT_EQ(CalorDeActividad("Certificación").sensible, 60);
  // Takes the last entry of ACTIVIDADES, so one added at the end changes the figure expected here.
  EXPECT_EQ(CalorDeActividad(std::end(ACTIVIDADES)[-1]).latente, 383);
}

} // namespace
