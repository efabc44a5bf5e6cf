// A box on pillars beside a small model of its own: each side a slab behind its insulation, followed through
// the same climate year, with the same people and set points, in steps of two minutes. Its floor sees the
// outside air half as far from 22,5 degrees in a room of 20, and half as far again in one of 25. What the
// room gave it nine hours ago and before doesn't come back.
#include "comun/casa.h"
#include <cmath>
#include <gtest/gtest.h>

namespace {
constexpr double PASO = 120, CAPACIDAD = 2e6, CONDUCTIVIDAD = 1; // s; J/m3K; W/mK
// A floor takes 4,824 W/m2K in the first hour. All but its U comes back within a day, 3,57 % of it so late.
constexpr double TOMA = 4.824, TARDE = 0.0357;

struct Lado {
  double area, u, rsi, grueso, inclinacion, azimut; // degrees, 180 looks down
  std::array<double, 3> t{20, 20, 20};              // from the room to the insulation

  // Sun, sky and air as one temperature. The ground gives back a fifth of the sun; an underside takes the
  // diffuse light. Colours and surface
  // coefficients are the building's: light walls and roofs; 17 W/m2K at a wall, 25 elsewhere.
  double Fuera(const calculo& c, int h) const {
    const double grado = M_PI / 180, z = c.CENITS[h] * grado, i = inclinacion * grado;
    const double cielo = (1 + std::cos(i)) / 2, directa = c.IDIRECTA[h], difusa = c.IDIFUSA[h];
    const double incidencia =
        std::cos(z) * std::cos(i) + std::sin(z) * std::sin(i) * std::cos((c.AZIMUTS[h] - azimut) * grado);
    const double sol = inclinacion == 180
                           ? difusa
                           : directa * std::max(0.0, incidencia) + difusa * cielo +
                                 0.2 * (1 - cielo) * (difusa + directa * std::max(0.0, std::cos(z)));
    const double absortancia = inclinacion == 180 ? 0.8 : 0.6, superficie = inclinacion == 90 ? 17 : 25;
    return c.TSE[h] + (absortancia * sol + 5 * cielo * (c.TCIE[h] - c.TSE[h])) / superficie;
  }
  void Avanzar(double local, double fuera) {
    const double entre = 2 * CONDUCTIVIDAD / grueso;
    const double q[] = {(local - t[0]) / rsi, entre * (t[0] - t[1]), entre * (t[1] - t[2]),
                        (t[2] - fuera) / (1 / u - rsi - grueso / CONDUCTIVIDAD)};
    const double capa = CAPACIDAD * grueso / 4 / PASO;
    t[0] += (q[0] - q[1]) / capa;
    t[1] += (q[1] - q[2]) / (2 * capa);
    t[2] += (q[2] - q[3]) / capa;
  }
};

double Calefaccion(const calculo& c, double suelo, const SerieHoraria& aire) { // kWh/m2
  Lado lados[] = {{24, 0.5, 0.13, 0.05, 90, 180}, {24, 0.5, 0.13, 0.05, 90, 90},
                  {24, 0.5, 0.13, 0.05, 90, 0},   {24, 0.5, 0.13, 0.05, 90, -90},
                  {100, 0.4, 0.10, 0.1, 0, 0},    {100, suelo, 0.17, 0.1, 180, 0}};
  const double perdida = 100 * (TOMA - suelo) * TARDE; // W/K, from 0 degrees
  double calor = 0, local = 20;
  for (int h = 1; h <= 8760; ++h) {
    double fuera[6];
    for (int i = 0; i < 6; ++i) fuera[i] = lados[i].Fuera(c, h);
    fuera[5] = 22.5 + (fuera[5] - 22.5) * std::clamp(0.5 + (local - 20) / 5, 0.5, 1.5);
    const double ventilacion = aire[h] * 1.2 * 1006 / 3600;
    const double ganancias = 100 * (double(c.QOCUPShT[h]) + c.QILUhT[h] + c.QEQhT[h]);
    for (int paso = 0; paso < 3600 / PASO; ++paso) {
      double entra = ganancias + ventilacion * c.TSE[h], conductancia = ventilacion + perdida;
      for (const Lado& l : lados) {
        entra += l.area / l.rsi * l.t[0];
        conductancia += l.area / l.rsi;
      }
      local = entra / conductancia;
      if (local < c.TCR[h]) {
        local = c.TCR[h];
        calor += (conductancia * local - entra) * PASO;
      } else if (c.TRR[h] > 0 && local > c.TRR[h]) {
        local = c.TRR[h];
      }
      for (int i = 0; i < 6; ++i) lados[i].Avanzar(local, fuera[i]);
    }
  }
  return calor / 3.6e6 / 100;
}
} // namespace

TEST(SueloExterior, ComoUnModeloPropio) {
  const std::pair<const char*, const char*> lugares[] = {
      {"alfa3c", "Las Palmas"}, {"A3", "Málaga"}, {"B3", "Valencia/València"},
      {"C2", "Barcelona"},      {"D3", "Madrid"}, {"E1", "Burgos"}};
  for (const auto& [zona, provincia] : lugares) {
    Casa casa(zona, provincia);
    casa.z.Suelo_ext_m2(1) = 100;
    casa.Datos([](DatosGenerales& d) {
      d.Tipon50 = "Medido";
      d.Valorn50 = 1e-6f; // tight
      d.ManejoVentanas2 = "Cerradas";
    });
    Construccion obra = casa.edificio().ObtenerConstruccion();
    obra.Espesor_forjado = 0;
    obra.Longitud_puentes_termicos_modo = "Facilitados";
    casa.edificio().AsignarConstruccion(obra);
    for (float u : {0.1f, 0.5f, 1.0f, 2.0f}) {
      casa.edificio().ObtenerComposicion(Ranura::SueloExt1)->U_W_m2K = u;
      ASSERT_TRUE(casa.Calcular());
      const double esperada = Calefaccion(casa.c(), u, casa.z.CAE);
      // On the Canaries a well insulated box is hardly heated: tenths of a kWh/m2 are many per cent.
      EXPECT_NEAR(casa.c().Demanda[ServicioEnergia::Calefaccion][0], esperada, std::max(0.05 * esperada, 0.6))
          << zona << u;
    }
  }
}
