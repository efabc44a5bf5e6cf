#include "Ufunbas/carta_solar.h"
#include "Edificio/registros.h"
#include <algorithm>
#include <gtest/gtest.h>

namespace {

// Worked out with tan A = sin w / (cos w sin lat - tan decl cos lat), another form than the program's.
TEST(CartaSolar, PosicionDelSolEnTresFechas) {
  const struct {
    int mes, hora;
    double azimut, altura;
  } casos[] = {{6, 12, 0, 73.45}, {9, 9, -57.27, 32.80}, {12, 10, -29.36, 20.66}, {12, 14, 29.36, 20.66}};
  for (const auto& c : casos) {
    const auto linea = SolALaHora(40, c.hora);
    ASSERT_EQ(linea.size(), 7u); // June to December
    EXPECT_NEAR(linea[c.mes - 6].azimut, c.azimut, 0.02) << c.mes << " " << c.hora;
    EXPECT_NEAR(linea[c.mes - 6].altura, c.altura, 0.02) << c.mes << " " << c.hora;
  }
}

TEST(CartaSolar, RecorridoDeHorizonteAHorizonte) {
  for (auto [mes, orto] : {std::pair{6, -121.3}, {3, -90.0}, {12, -58.7}}) { // cos A = sin decl / cos lat
    const auto dia = RecorridoSol(40, mes);
    EXPECT_NEAR(dia.front().azimut, orto, 0.1) << mes;
    EXPECT_NEAR(dia.back().azimut, -orto, 0.1) << mes;
    EXPECT_NEAR(dia.front().altura, 0, 0.01);
    EXPECT_TRUE(std::ranges::is_sorted(dia, {}, &PuntoCielo::azimut));
  }
  EXPECT_TRUE(RecorridoSol(80, 12).empty()); // polar night
  EXPECT_GT(RecorridoSol(80, 6).front().altura, 10);
  EXPECT_EQ(SolALaHora(40, 6).size(), 3u); // June to August; in September it rises just then
}

TEST(CartaSolar, PerfilDelEntorno) {
  ObstaculosRemotos o;
  o.Sur_Altura = o.Sur_Distancia = 10;
  o.Este_Altura = 10, o.Este_Distancia = 17.3205f;
  o.Oeste_Altura = 10; // without distance: none
  o.SurOeste_Altura = 17.3205f, o.SurOeste_Distancia = 10;
  const auto perfil = PerfilObstaculos(o);
  const double alturas[] = {0, 30, 0, 45, 60, 0, 0}, azimutes[] = {-120, -90, -45, 0, 45, 90, 120};
  for (int i = 0; i < 7; ++i) {
    EXPECT_NEAR(perfil[i].altura, alturas[i], 1e-3) << i;
    EXPECT_EQ(perfil[i].azimut, azimutes[i]);
  }
}

} // namespace
