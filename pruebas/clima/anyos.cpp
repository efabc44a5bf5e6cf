// The generated climate years against the totals of the official reference years.
#include "calculo/fichero_met.h"
#include "plataforma/ruta.h"
#include "plataforma/texto.h"
#include "Ufunbas/Ufunbas.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <gtest/gtest.h>

namespace {

// The zone's name is part of the file name: Abrir("databaseCTE", "D3") reads
// databaseCTE/ZonaD3.met under the program's folder. So the names in the table below must match
// the files letter for letter.
FicheroMet Abrir(const std::string& conjunto, const std::string& zona) {
  return AbrirFicheroMet(std::string(CARPETA_PROGRAMA) + "/" + conjunto + "/Zona" + zona + ".met");
}

// Of the official years: heating degree days on 20, cooling degree hours over 26.
struct Zona {
  const char* nombre;
  double gradosDia, gradosHora;
};
constexpr Zona zonas[] = {
    {"A4", 1324, 5198},  {"A3", 1380, 3416},   {"B4", 1617, 5080},   {"B3", 1669, 3458},
    {"C1", 2510, 502},   {"C2", 2359, 1250},   {"C3", 2230, 3197},   {"C4", 2174, 4979},
    {"D1", 3115, 464},   {"D2", 2964, 1226},   {"D3", 2838, 3176},   {"E1", 3643, 497},
    {"alfa1c", 672, 62}, {"alfa2c", 469, 110}, {"alfa3c", 425, 589}, {"alfa4c", 383, 1524},
    {"A1c", 1344, 14},   {"A2c", 1272, 105},   {"A3c", 1162, 694},   {"A4c", 1144, 1950},
    {"B1c", 1892, 13},   {"B2c", 1585, 106},   {"B3c", 1478, 718},   {"B4c", 1455, 1939},
    {"C1c", 2320, 25},   {"C2c", 2182, 113},   {"C3c", 2077, 663},   {"C4c", 2052, 1968},
    {"D1c", 2887, 32},   {"D2c", 2808, 118},   {"D3c", 2703, 685},   {"E1c", 3529, 5}};

} // namespace

TEST(AnyosClimaticos, ReproducenLosOficiales) {
  for (const Zona& zona : zonas) {
    const FicheroMet met = Abrir("databaseCTE", zona.nombre);
    ASSERT_EQ(met.Error, "");
    double gradosDia = 0, gradosHora = 0;
    // Each hour adds its shortfall under 20 as a 24th of a degree day, and its excess over 26
    // whole. An hour at 8 degrees adds 12 / 24 = 0.5 degree days; one at 30 adds 4 degree hours.
    for (const HoraMet& h : met.Horas) {
      gradosDia += std::max(0.0f, 20 - h.Temperatura) / 24;
      gradosHora += std::max(0.0f, h.Temperatura - 26);
    }
    // The floor of 7 rules up to some 2333 degree days; E1, with 3643, is allowed 10.9. In the
    // check below, the floor of 180 rules for every zone in the table, as even 3% of 5198 is only
    // 156.
    EXPECT_NEAR(gradosDia, zona.gradosDia, std::max(7.0, 0.003 * zona.gradosDia)) << zona.nombre;
    // Where few hours are that hot, their sum is the least certain figure.
    EXPECT_NEAR(gradosHora, zona.gradosHora, std::max(180.0, 0.03 * zona.gradosHora)) << zona.nombre;
  }
}

// Lines that another implementation of the method gave.
TEST(AnyosClimaticos, SonLosMismosEnCualquierMaquina) {
  const auto lineas =
      Partir(LeerFichero(std::string(CARPETA_PROGRAMA) + "/databaseCTE/ZonaD3.met").value(), '\n');
  const std::pair<int, const char*> esperadas[] = {
      {12, "1 1 12 11.3 -1.0 30 142 0.00491 59.3 3.3 225 -7.7 64.1"},
      {4350, "7 1 6 21.0 9.7 46 60 0.00902 58.2 2.3 225 -112.4 80.5"},
      {4359, "7 1 15 31.9 20.2 426 229 0.00785 26.7 3.6 225 72.4 36.0"},
      {8760, "12 31 24 3.1 -6.5 0 0 0.00347 73.7 2.6 225 0.0 90.0"}};
  // Two lines come before the hours, so hour 1 is at index 2 and hour 12 at index 13. Hours count
  // through the year: 1 July at 6 is 181 * 24 + 6 = 4350.
  for (const auto& [hora, linea] : esperadas) EXPECT_EQ(Sustituir(lineas.at(hora + 1), "\t", " "), linea);
}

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
    for (const HoraMet& h : Abrir("databaseCTE", caso.zona).Horas) {
      const double coseno = std::cos(h.Cenit * 3.1416 / 180);
      // The file's direct radiation is on the horizontal, and dividing by the cosine gives it
      // normal to the sun: 200 at a zenith of 60 becomes 400. Near the horizon the quotient shoots
      // up, so it is capped: 50 at 88 degrees would give 1433 and counts as 1100. With the sun at
      // or below the horizon it is 0.
      const float normal = coseno > 0 ? std::min(1100.0, h.Directa / coseno) : 0;
      suma += TFunBas::RadiacionSuperficieInclinada(caso.inclinacion, caso.azimut, h.Azimut, h.Cenit, normal,
                                                    h.Difusa);
    }
    EXPECT_NEAR(suma / 1000, caso.kWh, caso.tolerancia * caso.kWh) << caso.zona << " " << caso.azimut;
  }
}

TEST(AnyosClimaticos, TodosEstanCompletosYTienenSentidoFisico) {
  // The second figure is how much warmer the year's mean must be than that of databaseCTE. That
  // set must stay first, because its mean is the one that the others are compared with.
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
        // An upper bound for the sun on the horizontal. The zenith is written with one decimal, so
        // the real one may be 0.05 lower and the sun a little stronger; the 1 added below covers
        // the rounding of two whole numbers.
        const double extraterrestre = 1412 * std::cos((h.Cenit - 0.05) * 3.14159265 / 180);
        const bool sol = noche ? h.Directa == 0 && h.Difusa == 0 : h.Directa + h.Difusa <= extraterrestre + 1;
        const float w = TFunBas::CalcularHumedadEspecifica(h.Temperatura, h.HumedadRelativa, 101325);
        // The file keeps humidity with five decimals, so a recalculated value may differ by half a
        // unit of the last one, 5e-6, and a little more.
        const bool aire =
            std::abs(w - h.Humedad) < 6e-6 && h.HumedadRelativa >= 18 && h.HumedadRelativa <= 98;
        // An hour counts once however many of its checks fail, and the sky must be colder than the
        // air.
        malas += !sol || !aire || h.Cielo >= h.Temperatura;
      }
      EXPECT_EQ(malas, 0);
      if (!calentamiento) mediaOficial = media;
      EXPECT_NEAR(media - mediaOficial, calentamiento, 0.005);
    }
  }
}
