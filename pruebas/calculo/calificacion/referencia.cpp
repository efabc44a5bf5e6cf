// The building that a tertiary one is rated by.
#include "calculo/calificacion/referencia.h"
#include "calculo/impedimentos.h"
#include "comun/muestra.h"

namespace {
using S = ServicioEnergia;

TEST(Referencia, LimitesDeLosHuecos) {
  struct {
    const char* letra;
    float fraccion;
    const char* orientacion;
    float u;
  } const us[] = {{"A", 0.35f, "N", 3.8f},  {"D", 0.05f, "S", 3.5f}, {"E", 0.8f, "E", 2.3f},
                  {"B", 0.5f, "O", 3.7f},   {"B", 0.51f, "O", 3.6f}, {"C", 0.2f, "SE", 4.3f}, // above 0,2
                  {"C", 0.19f, "SO", 4.4f}, {"", 0.3f, "N", 0}};
  for (const auto& c : us)
    EXPECT_EQ(UHuecoLimiteReferencia(c.letra, c.fraccion, c.orientacion), c.u) << c.letra << c.fraccion;

  for (auto [u, g] : {std::pair{6.0f, 0.86f},
                      {5.7f, 0.86f},
                      {3.4f, 0.75f},
                      {3.3f, 0.73f},
                      {3.1f, 0.72f},
                      {2.3f, 0.65f},
                      {2.2f, 0.65f},
                      {2.0f, 0.64f},
                      {1.5f, 0.63f}})
    EXPECT_NEAR(FactorSolarVidrioSegunU(u), g, 1e-6) << u;

  struct {
    const char* zona;
    float fraccion;
    const char* orientacion;
    int uso;
    float g;
  } const gs[] = {
      {"D2", 0.2f, "E", 4, 0.58f},   {"D2", 0.19f, "E", 4, 1},      {"D2", 0.5f, "O", 4, 0.38f},
      {"D2", 0.51f, "E", 5, 0.33f},  {"C3", 0.45f, "S", 5, 0.52f},  {"C3", 0.45f, "S", 15, 1},
      {"A3", 0.45f, "SE", 0, 0.60f}, {"A3", 0.45f, "SO", 4, 0.44f}, {"B4", 0.9f, "N", 4, 1},
      {"A3c", 0.9f, "E", 4, 0.36f},  {"C4", 0.9f, "SE", 14, 0.30f}, {"alfa3c", 0.9f, "E", 4, 0.36f}};
  for (const auto& c : gs)
    EXPECT_EQ(FactorSolarLimiteReferencia(c.zona, c.fraccion, c.orientacion, c.uso), c.g)
        << c.zona << c.fraccion << c.orientacion << c.uso;
}

// A glazed front to the south, a skylight, a garage and a cellar: all becomes the plain envelope of the
// regulation, with no more glass than it allows. The floor stays on the ground.
TEST(Referencia, SeGeneraDelEdificioBase) {
  Muestra m("oficina");
  Recinto& base = m.zona();
  base.Muro_ext_m2(1, 3) = 10;
  base.Muro_ext_m2(3, 3) = 2; // beside five windows of 3,6 m2: 60 % is exactly what they have
  base.Muro_otro_local_m2(1) = 12;
  base.Muro_otro_local_ext_m2(1) = 40;
  base.Muro_al_terreno_m2(2) = 8;
  base.Cubierta_techo_ventilado_m2(1) = 76;
  Huecos& lucernario = *new Huecos(&m.edificio());
  lucernario.Tipo_de_hueco = 2;
  lucernario.Ancho_m = lucernario.Alto_m = 2;
  lucernario.Columnas[0].AnadirVentanas(6, &base); // 24 of 100 m2
  Huecos& ventanal = *m.edificio().ObtenerHuecos(0);
  ventanal.Columnas[1].AnadirVentanas(16, &base); // west: 18 of 3,6 m2 beside 32,8 m2 of wall

  Edificio r(m.edificio());
  GenerarEdificioReferencia(r);
  Recinto& z = *r.ObtenerRecinto(0);
  EXPECT_FLOAT_EQ(z.Muro_ext_m2(1, 3), 12);
  EXPECT_FLOAT_EQ(z.Muro_ext_m2(1, 0), 27.6f + 12 + 8);
  EXPECT_EQ(z.Muro_otro_local_ext_m2(1), 0);
  EXPECT_EQ(z.Suelo_ext_m2(1), 0);
  EXPECT_FLOAT_EQ(z.Suelo_al_terreno_m2(1), 250);
  EXPECT_FLOAT_EQ(z.Cubierta_horiz_sol_m2(1), 95);
  EXPECT_FLOAT_EQ(r.ObtenerHuecos(1)->Alto_m * 2 * 6, 5);

  const double oeste = 18 * 3.6 + 32.8;
  const Huecos& h = *r.ObtenerHuecos(0);
  EXPECT_NEAR(z.Muro_ext_m2(1, 1), 0.4 * oeste, 1e-3);
  EXPECT_NEAR(h.Columnas[1].Factor_superficie * 18 * 3.6, 0.6 * oeste, 1e-3);
  EXPECT_EQ(h.Columnas[5].Factor_superficie, 1);
  EXPECT_EQ(h.Indice_tipo_sombra_movil, 0);
  EXPECT_EQ(h.Permeabilidad_Ventanas, 50);

  // Zone B4.
  EXPECT_FLOAT_EQ(r.ObtenerComposicion(Ranura::MuroExt1)->U_W_m2K, 0.84742963f);
  EXPECT_EQ(r.ObtenerComposicion(Ranura::MuroExt1)->NumeroCapas(), 0);
  EXPECT_FLOAT_EQ(r.ObtenerConstruccion().U_L_Puentes_forjados, 0.75f);
  EXPECT_FLOAT_EQ(r.ObtenerDatosGenerales().Iluminacion, 8 * 3 / 1.6f);

  EXPECT_EQ(base.Muro_otro_local_m2(1), 12);
  EXPECT_EQ(m.gestor.Viejo->ObtenerDatosGenerales().Iluminacion, 8);
}

// Else a bad building would be compared with another bad one.
TEST(Referencia, NoEmpeoraConElEdificio) {
  Muestra m("oficina");
  Recinto& z = m.zona();
  z.Suelo_al_terreno_m2(1) = z.Suelo_al_terreno_m2(3) = z.Suelo_ext_m2(2) = z.Suelo_otro_local_m2(1) =
      z.Suelo_vacio_sanitario_m2(2) = 50;
  z.Cubierta_horiz_sol_m2(1) = z.Cubierta_incl_m2(1, 3) = z.Cubierta_incl_m2(2, 0) =
      z.Cubierta_techo_ventilado_m2(1) = 50;
  z.Muro_otro_local_m2(1) = z.Muro_otro_local_ext_m2(1) = z.Suelo_otro_local_ext_m2(1) =
      z.Cubierta_buhardilla_ext_m2(1) = z.Muro_al_terreno_m2(1) = 20;
  const auto demanda = [&](float u, float n50) {
    for (int i = 0; i < Ranura::NUMERO; ++i) m.edificio().ObtenerComposicion(i)->U_W_m2K = u;
    m.Datos([&](DatosGenerales& d) { d.Tipon50 = N50_MEDIDO, d.Valorn50 = n50; });
    const calculo& c = m.Calcular();
    return std::pair(c.RefDemanda[S::Calefaccion], c.RefDemanda[S::Refrigeracion]);
  };
  const auto bueno = demanda(0.3f, 1);
  EXPECT_GT(bueno.first, 1);
  EXPECT_EQ(demanda(2.5f, 15), bueno);
}

// Its lights are scaled by the efficiency of the building's own.
TEST(Referencia, NadieIluminaMasQueSusLamparas) {
  Muestra m("oficina");
  for (const auto& [veii, posible] : {std::pair{1.f, true}, {0.3f, false}}) {
    m.Datos([&](DatosGenerales& d) { d.VEII = veii; });
    EXPECT_EQ(ImpedimentoDatos(m.edificio()).empty(), posible) << veii;
  }
}

TEST(Referencia, SoloParaTerciarioQueSeCertifica) {
  for (const char* modo : {SIM_CERTIFICACION, SIM_SIMULACION}) {
    Muestra m("oficina");
    m.Datos([&](DatosGenerales& d) { d.Tiposimulacion = modo; });
    const calculo& c = m.Calcular();
    const bool certifica = modo == std::string(SIM_CERTIFICACION);
    EXPECT_EQ(m.gestor.Referencia != nullptr, certifica);
    EXPECT_EQ(c.RefDemanda[S::Refrigeracion] > 0, certifica);
    EXPECT_EQ(m.gestor.EdificioActivo, m.gestor.Viejo);
  }
  Muestra vivienda("piso-en-bloque");
  vivienda.Calcular();
  EXPECT_EQ(vivienda.gestor.Referencia, nullptr);
}
} // namespace
