// The generated climate years against the totals of the official reference years.
#include "calculo/clima/fichero_met.h"
#include "comun/carpetas.h"
#include "comun/casa.h"
#include "plataforma/ruta.h"
#include "plataforma/texto.h"
#include "Ufunbas/aire_humedo.h"
#include "Ufunbas/indicadores_he1.h"
#include "Ufunbas/sol.h"

#include <algorithm>
#include <cmath>
#include <gtest/gtest.h>

namespace {

// Reads the file anew on each call. A failure comes back in Error with the result, so the tests
// that depend on it check that first.
FicheroMet Abrir(const std::string& conjunto, const std::string& zona) {
  return AbrirFicheroMet(CARPETA_PROGRAMA + "/" + conjunto + "/Zona" + zona + ".met");
}

// Of the official years: heating degree days on 20, cooling degree hours over 26, severity of winter and
// summer.
struct Zona {
  const char* nombre;
  double gradosDia, gradosHora, invierno, verano;
};
constexpr Zona zonas[] = {
    {"A4", 1324, 5198, 0.08, 1.69},     {"A3", 1380, 3416, 0.08, 1.26},    {"B4", 1617, 5080, 0.28, 1.69},
    {"B3", 1669, 3458, 0.27, 1.26},     {"C1", 2510, 502, 0.74, 0.34},     {"C2", 2359, 1250, 0.74, 0.73},
    {"C3", 2230, 3197, 0.74, 1.27},     {"C4", 2174, 4979, 0.74, 1.69},    {"D1", 3115, 464, 1.19, 0.34},
    {"D2", 2964, 1226, 1.19, 0.71},     {"D3", 2838, 3176, 1.19, 1.27},    {"E1", 3643, 497, 1.67, 0.33},
    {"alfa1c", 672, 62, -0.35, -0.01},  {"alfa2c", 469, 110, -0.33, 0.52}, {"alfa3c", 425, 589, -0.34, 1.02},
    {"alfa4c", 383, 1524, -0.35, 1.42}, {"A1c", 1344, 14, 0.14, 0.05},     {"A2c", 1272, 105, 0.13, 0.33},
    {"A3c", 1162, 694, 0.13, 0.94},     {"A4c", 1144, 1950, 0.13, 1.46},   {"B1c", 1892, 13, 0.42, -0.01},
    {"B2c", 1585, 106, 0.33, 0.33},     {"B3c", 1478, 718, 0.33, 0.94},    {"B4c", 1455, 1939, 0.33, 1.46},
    {"C1c", 2320, 25, 0.77, -0.05},     {"C2c", 2182, 113, 0.78, 0.33},    {"C3c", 2077, 663, 0.78, 0.95},
    {"C4c", 2052, 1968, 0.78, 1.46},    {"D1c", 2887, 32, 1.24, -0.07},    {"D2c", 2808, 118, 1.24, 0.33},
    {"D3c", 2703, 685, 1.24, 0.94},     {"E1c", 3529, 5, 1.72, -0.01}};

// The file gives direct sun on the horizontal, so it is divided by the cosine of the zenith to get
// the beam. Azimuth 0 is south, -90 east and 90 west.
float EnSuperficie(const HoraMet& h, float inclinacion, float azimut) {
  const double coseno = std::cos(h.Cenit * 3.1416 / 180);
  // Close to the horizon the cosine nears 0 and the quotient grows without bound: 20 W/m2 at 89
  // degrees would be a beam of 1146, hence the cap at 1100. With the sun below the horizon there
  // is no beam.
  const float normal = coseno > 0 ? std::min(1100.0, h.Directa / coseno) : 0;
  return TFunBas::RadiacionSuperficieInclinada(inclinacion, azimut, h.Azimut, h.Cenit, normal, h.Difusa);
}

} // namespace

TEST(AnyosClimaticos, ReproducenLosOficiales) {
  for (const Zona& zona : zonas) {
    const FicheroMet met = Abrir("databaseCTE", zona.nombre);
    ASSERT_EQ(met.Error, "");
    double gradosDia = 0, gradosHora = 0;
    for (const HoraMet& h : met.Horas) {
      // Each hour adds its own deficit, a 24th of a degree day per degree: an hour at 8 C gives 12
      // / 24 = 0.5. A warm hour adds 0 and can't make up for a cold one, as it would in a daily
      // mean.
      gradosDia += std::max(0.0f, 20 - h.Temperatura) / 24;
      gradosHora += std::max(0.0f, h.Temperatura - 26);
    }
    // The fixed 7 rules up to some 2333 degree days; colder zones get 0.3 %.
    EXPECT_NEAR(gradosDia, zona.gradosDia, std::max(7.0, 0.003 * zona.gradosDia)) << zona.nombre;
    // Where few hours are that hot, their sum is the least certain figure.
    EXPECT_NEAR(gradosHora, zona.gradosHora, std::max(180.0, 0.03 * zona.gradosHora)) << zona.nombre;
  }
}

// The two parts of the building code's zone name come from the year's own weather.
TEST(AnyosClimaticos, CadaUnoTieneElRigorDeSuZona) {
  for (const Zona& zona : zonas) {
    SCOPED_TRACE(zona.nombre);
    double frio = 0, calor = 0, dia = 0, sol = 0;
    int hora = 0;
    for (const HoraMet& h : Abrir("databaseCTE", zona.nombre).Horas) {
      // Days count from 0 in a year of 365: 151 is the first of June and 273 the first of October,
      // which is already out. The hour has to advance here, before the summer leaves the loop body
      // early, or the dates would slip.
      if (const int d = hora++ / 24; d >= 151 && d < 273) { // June to September
        calor += std::max(0.0f, h.Temperatura - 20) / 24;
        continue;
      }
      frio += std::max(0.0f, 20 - h.Temperatura) / 24;
      dia += h.Cenit < 90;
      // An hour is sunny when the beam passes 120 W/m2. Multiplying the limit by the cosine
      // compares it with the horizontal value and avoids a division by nearly 0 at sunrise.
      sol += h.Cenit < 90 && h.Directa > 120 * std::cos(h.Cenit * 3.14159265 / 180);
    }
    // Severities and class limits of the code's description of its reference climates.
    const double n = sol / dia;
    // For example, 2500 degree days and sun in half of the daytime hours give 0.887 - 0.202 +
    // 0.525 - 0.018 - 0.114 = 1.08. That passes four of the limits below, which is letter D.
    const double invierno =
        3.546e-4 * frio - 4.043e-1 * n + 8.394e-8 * frio * frio - 7.325e-2 * n * n - 1.137e-1;
    // 500 degree days over 20 give 1.495 - 0.029 - 0.171 = 1.29, past two of the three limits:
    // summer 3.
    const double verano = 2.990e-3 * calor - 1.1597e-7 * calor * calor - 1.713e-1;
    EXPECT_NEAR(invierno, zona.invierno, 0.03);
    EXPECT_NEAR(verano, zona.verano, 0.03);

    // The class is the number of limits passed; a value right on a limit stays in the lower class.
    const auto clase = [](double rigor, std::initializer_list<double> limites) {
      return std::ranges::count_if(limites, [rigor](double limite) { return rigor > limite; });
    };
    const std::string nombre = zona.nombre;
    // Position of the summer digit: 1 after a single letter, 4 after alfa, which is how the
    // mildest winter is told apart. That one passes no limit and counts as 0, while A is 1 and E
    // is 5.
    const auto cifra = nombre.find_first_of("1234");
    EXPECT_EQ(clase(invierno, {0, 0.23, 0.5, 0.93, 1.51}), cifra == 4 ? 0 : nombre[0] - 'A' + 1);
    // Nor do the official years of these islands reach a summer of class 2.
    const bool suave = nombre.ends_with("2c") && cifra == 1;
    // The digit 1 stands for no limit passed, so it is subtracted. The exception leaves out
    // alfa2c, whose digit is at 4: its 0.52 does pass the first limit.
    EXPECT_EQ(clase(verano, {0.5, 0.83, 1.38}), suave ? 0 : nombre[cifra] - '1');
  }
}

TEST(AnyosClimaticos, ReproducenCadaMes) {
  struct Mes {
    double temperatura, gradosDia, gradosHora, directa, difusa, sur; // kWh/m2
  };
  struct Anyo {
    const char* zona;
    Mes meses[12];
  };
  constexpr Anyo oficiales[] = {{"D3",
                                 {{4.9, 469, 0, 26.1, 28.0, 73.4},
                                  {6.4, 380, 0, 40.6, 33.2, 87.8},
                                  {8.3, 362, 0, 67.7, 48.1, 101.0},
                                  {10.6, 284, 0, 84.4, 58.9, 87.5},
                                  {14.4, 190, 18, 114.5, 65.9, 82.7},
                                  {20.8, 60, 410, 141.4, 63.1, 80.1},
                                  {24.3, 24, 1178, 159.9, 60.0, 89.5},
                                  {24.5, 18, 1101, 142.9, 55.3, 105.5},
                                  {21.7, 41, 470, 101.4, 49.0, 116.1},
                                  {13.8, 196, 0, 59.6, 40.2, 104.8},
                                  {8.1, 356, 0, 33.3, 28.4, 83.3},
                                  {5.3, 457, 0, 21.8, 25.2, 69.2}}},
                                {"B4",
                                 {{10.8, 286, 0, 44.2, 29.8, 115.0},
                                  {11.7, 233, 0, 53.3, 35.8, 107.8},
                                  {13.1, 219, 0, 80.3, 50.4, 112.1},
                                  {14.9, 162, 6, 98.5, 58.4, 94.4},
                                  {18.2, 102, 183, 128.4, 66.0, 89.1},
                                  {22.3, 42, 633, 150.5, 64.3, 83.6},
                                  {26.3, 12, 1842, 177.2, 57.6, 94.0},
                                  {26.1, 10, 1630, 158.0, 53.4, 112.3},
                                  {23.2, 25, 717, 108.2, 48.4, 121.7},
                                  {18.9, 74, 70, 71.8, 42.2, 121.2},
                                  {14.0, 185, 0, 48.3, 30.8, 114.8},
                                  {11.4, 268, 0, 38.2, 27.9, 109.9}}}};
  constexpr int largo[] = {31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31};
  for (const auto& [zona, meses] : oficiales) {
    const FicheroMet met = Abrir("databaseCTE", zona);
    for (int m = 0, hora = 0; m < 12; m++) {
      SCOPED_TRACE(std::string(zona) + " " + std::to_string(m + 1));
      Mes suma{};
      // hora goes on from month to month, and fin is fixed before the loop moves it: January ends
      // at 744, February at 1416. at() throws if the file is short of hours.
      for (const int fin = hora + 24 * largo[m]; hora < fin; hora++) {
        const HoraMet& h = met.Horas.at(hora);
        suma.temperatura += h.Temperatura / (24 * largo[m]);
        suma.gradosDia += std::max(0.0f, 20 - h.Temperatura) / 24;
        suma.gradosHora += std::max(0.0f, h.Temperatura - 26);
        suma.directa += h.Directa / 1000;
        suma.difusa += h.Difusa / 1000;
        suma.sur += EnSuperficie(h, 90, 0) / 1000;
      }
      EXPECT_NEAR(suma.temperatura, meses[m].temperatura, 0.11);
      EXPECT_NEAR(suma.gradosDia, meses[m].gradosDia, 5);
      // A margin in degree hours and not in percent, because many months have an official sum of 0
      // and would allow no deviation at all.
      EXPECT_NEAR(suma.gradosHora, meses[m].gradosHora, 85);
      EXPECT_NEAR(suma.directa, meses[m].directa, 0.2);
      EXPECT_NEAR(suma.difusa, meses[m].difusa, 0.2);
      // Relative, as the months range from 69 to 122 kWh/m2; for the lowest it allows 3.6.
      EXPECT_NEAR(suma.sur, meses[m].sur, 0.052 * meses[m].sur);
    }
  }
}

// Lines that another implementation of the method gave.
TEST(AnyosClimaticos, SonLosMismosEnCualquierMaquina) {
  const auto lineas = Partir(LeerFichero(CARPETA_PROGRAMA + "/databaseCTE/ZonaD3.met").value(), '\n');
  const std::pair<int, const char*> esperadas[] = {
      {12, "1 1 12 11.3 -1.0 30 142 0.00491 59.3 3.3 225 -7.7 64.1"},
      {4350, "7 1 6 21.0 9.7 46 60 0.00902 58.2 2.3 225 -112.4 80.5"},
      {4359, "7 1 15 31.9 20.2 426 229 0.00785 26.7 3.6 225 72.4 36.0"},
      {8760, "12 31 24 3.1 -6.5 0 0 0.00347 73.7 2.6 225 0.0 90.0"}};
  // Hours count from 1 and two lines come before the first one, so hour 12 is at index 13. Whole
  // lines are compared as text, which also catches a change in the rounding of any column.
  for (const auto& [hora, linea] : esperadas) EXPECT_EQ(Sustituir(lineas.at(hora + 1), "\t", " "), linea);
}

// On the flat the yearly sum is just direct plus diffuse, so 0.2 % is enough. The facades also
// depend on how the sky's radiation is carried over to a wall, and get 1.5 %.
TEST(AnyosClimaticos, RadiacionEnElPlanoYEnLasFachadas) {
  struct Caso {
    const char* zona;
    float inclinacion, azimut;
    double kWh; // of the official year
    double tolerancia;
  };
  constexpr Caso casos[] = {
      {"D3", 0, 0, 994 + 555, 0.002}, {"D3", 90, 0, 1081, 0.015},  {"D3", 90, -90, 893, 0.015},
      {"D3", 90, 90, 899, 0.015},     {"D3", 90, 180, 464, 0.015}, {"B4", 0, 0, 1157 + 565, 0.002},
      {"B4", 90, 0, 1276, 0.015},     {"B4", 90, -90, 987, 0.015}, {"B4", 90, 90, 1002, 0.015},
      {"B4", 90, 180, 490, 0.015},
  };
  for (const Caso& caso : casos) {
    double suma = 0;
    for (const HoraMet& h : Abrir("databaseCTE", caso.zona).Horas)
      suma += EnSuperficie(h, caso.inclinacion, caso.azimut);
    EXPECT_NEAR(suma / 1000, caso.kWh, caso.tolerancia * caso.kWh) << caso.zona << " " << caso.azimut;
  }
}

TEST(AnyosClimaticos, TodosEstanCompletosYTienenSentidoFisico) {
  // databaseCTE has to come first: its 0 marks the set whose mean temperature the others are
  // compared with. The other figures are the degrees by which each set must be warmer.
  const std::pair<const char*, double> conjuntos[] = {{"databaseCTE", 0},
                                                      {"database1992", 0.3},
                                                      {"database2002", 0.6},
                                                      {"database2012", 0.9},
                                                      {"database2022", 1.2}};
  for (const Zona& zona : zonas) {
    double mediaOficial = 0;
    for (const auto& [conjunto, calentamiento] : conjuntos) {
      SCOPED_TRACE(std::string(conjunto) + " " + zona.nombre);
      const FicheroMet met = Abrir(conjunto, zona.nombre);
      ASSERT_EQ(met.Error, "");
      EXPECT_EQ(met.Latitud, ""); // the building keeps its own place
      double media = 0;
      int malas = 0;
      for (const HoraMet& h : met.Horas) {
        media += h.Temperatura / 8760;
        const bool noche = h.Cenit >= 90;
        // The most that can reach a horizontal surface at that zenith. The file gives the angle to
        // a tenth, so the sun may be up to 0.05 higher. At 60 degrees this allows 707 W/m2, and
        // the comparison adds 1 for direct and diffuse, each rounded to whole watts.
        const double extraterrestre = 1412 * std::cos((h.Cenit - 0.05) * 3.14159265 / 180);
        const bool sol = noche ? h.Directa == 0 && h.Difusa == 0 : h.Directa + h.Difusa <= extraterrestre + 1;
        // The humidity column must agree with temperature and relative humidity at sea level
        // pressure, whatever the height of the zone. It has five decimals, so rounding alone can
        // take 5e-6 of the 6e-6 allowed.
        const float w = TFunBas::CalcularHumedadEspecifica(h.Temperatura, h.HumedadRelativa, 101325);
        const bool aire =
            std::abs(w - h.Humedad) < 6e-6 && h.HumedadRelativa >= 18 && h.HumedadRelativa <= 98;
        // Counted, so that a faulty year gives one message instead of thousands. The sky also has
        // to be colder than the air at every hour.
        malas += !sol || !aire || h.Cielo >= h.Temperatura;
      }
      EXPECT_EQ(malas, 0);
      if (!calentamiento) mediaOficial = media;
      // For the first set this compares the mean with itself; from the second on it checks the
      // warming, such as 1.2 for database2022.
      EXPECT_NEAR(media - mediaOficial, calentamiento, 0.005);
    }
  }
}

// A final c of the zone means the year of the Canaries there alone.
TEST(AnyosClimaticos, CadaLugarTieneElSolDeSuLatitud) {
  const struct {
    const char *provincia, *zona, *clima;
  } casos[] = {{"Illes Balears", "B3c", "B3"}, {"Illes Balears", "C3c", "C3"},  {"Ceuta", "B3c", "B3"},
               {"Melilla", "A3c", "A3"},       {"Melilla", "alfa3c", "alfa3c"}, // the mainland has none
               {"Las Palmas", "B3c", "B3c"}};
  // Joins what the sun brings in July with its azimuth on one afternoon of that month. The first
  // tells which climate file was read, the second which latitude the sun's path was worked out
  // for.
  const auto julio = [](const char* provincia, const char* zona) {
    Casa casa(zona, provincia);
    // Without windows there would be no sun to add up.
    casa.ventana.Columna_sur->AnadirVentanas(4, &casa.z);
    return std::pair(CalcularIndicadoresHE1(casa.edificio()).solIncidente[3], casa.c().AZIMUTS[4600]);
  };
  // Exact equality is meant: both places must read the same year and use the same path of the sun,
  // not similar ones.
  for (const auto& c : casos) EXPECT_EQ(julio(c.provincia, c.zona), julio("Madrid", c.clima)) << c.provincia;
  // Pairs compare their first value first, so this is about the radiation. Further south the July
  // sun stands higher and gives less to a south window.
  EXPECT_GT(julio("Ceuta", "B3c"), julio("Las Palmas", "B3c"));
}
