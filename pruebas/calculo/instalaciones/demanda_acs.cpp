// Litres a day at 60 C, by the tables of the building code.
#include "calculo/instalaciones/demanda_acs.h"
#include "comun/edificio_prueba.h"

// Checks the daily hot water demand of a building against two tables of expected litres. For
// dwellings each row is written as dwellings x persons x litres a person; for other uses the floor
// gives the persons and the named use the litres of each. Both tests write the inputs into the
// building of the fixture and ask DemandaDiariaACS again for each row.
TEST_F(EdificioPrueba, AguaCalienteDeLasViviendas) {
  // Bedrooms give the persons: 1 counts as 1.5, 4 as 5, 5 and 6 both as 6, 9 as 7. From 3 and 4
  // dwellings on, the rows stand on both sides of each step of the factor: 10 dwellings take 26.6
  // litres a person, 11 take 25.2.
  const struct {
    int viviendas, dormitorios;
    double litros;
  } casos[] = {{1, 1, 1.5 * 28},
               {1, 4, 5 * 28},
               {1, 5, 6 * 28},
               {1, 6, 6 * 28},
               {1, 9, 7 * 28},
               {3, 2, 3 * 3 * 28},
               {4, 2, 4 * 3 * 28 * 0.95},
               {10, 3, 10 * 4 * 26.6},
               {11, 3, 11 * 4 * 25.2},
               {20, 3, 20 * 4 * 25.2},
               {21, 3, 21 * 4 * 23.8},
               {50, 3, 50 * 4 * 23.8},
               {51, 3, 51 * 4 * 22.4},
               {75, 3, 75 * 4 * 22.4},
               {76, 3, 76 * 4 * 21},
               {100, 3, 100 * 4 * 21},
               {101, 3, 101 * 4 * 19.6}};
  for (const auto& c : casos) {
    Ventilacion v;
    v.N_viviendas = c.viviendas, v.N_dormitorios_dobles = c.dormitorios;
    edificio.AsignarVentilacion(v);
    EXPECT_NEAR(DemandaDiariaACS(edificio), c.litros, 0.01) << c.viviendas << " x " << c.dormitorios;
  }
}

TEST_F(EdificioPrueba, AguaCalienteDeOtrosUsos) {
  const std::pair<const char*, int> casos[] = {{"Hospitales y clínicas", 55},
                                               {"Ambulatorio y centro de salud", 41},
                                               {"Hotel *****", 69},
                                               {"Hotel ****", 55},
                                               {"Hotel ***", 41},
                                               {"Hotel/hostal **", 34},
                                               {"Hostal/pensión *", 28},
                                               {"Residencia", 41},
                                               {"Escuela con ducha", 21},
                                               {"Escuela sin ducha", 4},
                                               {"Oficinas", 2},
                                               {"Gimnasios", 21},
                                               {"Restaurantes", 8},
                                               {"Cafeterías", 1}};
  // At the 10 m2 a person set below, 200 m2 make the twenty persons. The products are whole
  // numbers, so the comparison can be exact.
  zona.Suelo_habitable_m2 = 200;
  for (const auto& [uso, litros] : casos) {
    Datos([uso = uso](DatosGenerales& d) { d.Tipologia_edificio = 5, d.Nm2_p = 10, d.CriterioACS = uso; });
    EXPECT_EQ(DemandaDiariaACS(edificio), 20 * litros) << uso; // twenty persons
  }
}
