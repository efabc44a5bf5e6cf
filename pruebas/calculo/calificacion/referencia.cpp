// The building that a tertiary one is rated by.
#include "calculo/calificacion/referencia.h"
#include "comun/muestra.h"
#include "Ufunbas/puentes_termicos.h"
#include "Ufunbas/transmitancias.h"

namespace {
using S = ServicioEnergia;

// Limits of U and of solar factor depend on the share of glass in bands, so the rows sit on both
// sides of a band's edge. For B facing west, 0.5 still gives 3.7 and 0.51 gives 3.6.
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

  // The glass factor follows U, but with flat stretches: 5.7 and 6.0 share 0.86, 2.2 and 2.3 share
  // 0.65.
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

  // A limit of 1 lets all the sun in, which means no limit: north in B4 even at 90 % glass, or
  // east in D2 just below the band that starts at 0.2. The use matters only through its cargaBaja,
  // as uses 5 and 15 show with 0.52 and 1 for the same south facade in C3.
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
    EXPECT_EQ(FactorSolarLimiteReferencia(c.zona, c.fraccion, c.orientacion, UsoDe(c.uso).cargaBaja), c.g)
        << c.zona << c.fraccion << c.orientacion << c.uso;
}

// An office in B4 with a garage, a cellar, an attic and skylights. Its windows have 3,6 m2.
TEST(Referencia, SeGeneraDeSuVariante) {
  Muestra m("oficina");
  Recinto& base = m.zona();
  // The reference gathers these in the north wall of its first type: 27 + 3 + 12, and 8 against
  // the ground from below, make the 50 expected. The 40 of Muro_otro_local_ext_m2 are left out of
  // that sum.
  base.Muro_ext_m2(1, NORTE) = 27, base.Muro_ext_m2(4, NORTE) = 3;
  base.Muro_otro_local_m2(1) = 12, base.Muro_otro_local_ext_m2(1) = 40;
  base.Muro_al_terreno_m2(2) = 8;
  base.Muro_ext_m2(1, OESTE) = 7.2f; // beside eight windows: 80 % are glass
  base.Muro_ext_m2(1, ESTE) = 0;
  // With the 76 under the ventilated roof this gives the 150 m2 of roof; the 90 of the attic are
  // not added. Twelve skylights of 2 x 2 m bring 48 more, 198 in all.
  base.Cubierta_horiz_sol_m2(3) = 74;
  base.Cubierta_techo_ventilado_m2(1) = 76, base.Cubierta_buhardilla_ext_m2(1) = 90;
  base.Suelo_al_terreno_m2(3) = 30, base.Suelo_vacio_sanitario_m2(2) = 20; // beside 250 on the ground
  m.edificio().ObtenerHuecos(0)->Columna_oeste->AnadirVentanas(6, &base);
  Huecos& lucernario = *new Huecos(&m.edificio());
  lucernario.Tipo_de_hueco = 2;
  lucernario.Ancho_m = lucernario.Alto_m = 2;
  lucernario.Columna_Hz->AnadirVentanas(12, &base);
  m.Construir([](Construccion& c) { c.Perimetro_forjados = 77; });
  m.Datos([](DatosGenerales& d) {
    d.Tipon50 = N50_MEDIDO, d.Valorn50 = 7;
    d.Eficiencia_recuperador = 80, d.WRecuperador = 500;
    // 1500 spread over the 300 m2 of floor is 5 per m2, the same 5 that is added to Iluminacion
    // and that the reference must keep.
    d.Qescaparates = 1500, d.Iluminacion += 5;
  });

  const auto referencia = GenerarEdificioReferencia(m.edificio());
  // r and z refer into what referencia holds, so it has to live until the end of the test.
  const Edificio& r = *referencia;
  const Recinto& z = *r.ObtenerRecinto(0);
  const struct {
    float area, esperada;
  } areas[] = {{z.Muro_ext_m2(1, NORTE), 50},
               {z.Muro_ext_m2(1, SUR), 46},
               {z.Muro_ext_m2(1, OESTE), 14.4f}, // 40 % of 36
               {z.Muro_ext_m2(1, ESTE), 2.88f},
               {z.Cubierta_horiz_sol_m2(1), 188.1f}, // 95 % of 150 and 48 of skylights
               {z.Suelo_ext_m2(1), 300},
               {z.Muro_ext_m2(4, NORTE) + z.Muro_otro_local_m2(1) + z.Muro_otro_local_ext_m2(1) +
                    z.Muro_al_terreno_m2(2) + z.Cubierta_techo_ventilado_m2(1) +
                    z.Cubierta_buhardilla_ext_m2(1) + z.Suelo_al_terreno_m2(1),
                0},
               {r.ObtenerHuecos(1)->Alto_m, 0.4125f}}; // 9,9 m2 of them stay
  // Glass over 60 % of a facade turns into wall: the west has 28.8 of glass in 36, keeps 21.6 and
  // gets 14.4 of wall. Skylights keep 5 % of 198, that is 9.9, so twelve of them 2 m wide end up
  // 0.4125 m high. The long sum of 0 shows that the areas moved elsewhere don't count twice.
  for (const auto& a : areas) EXPECT_NEAR(a.area, a.esperada, 1e-4);

  for (auto [ranura, u] : {std::pair<int, float>{Ranura::MuroExt1, 0.84742963f},
                           {Ranura::TechoExt1, 0.48709205f},
                           {Ranura::SueloExt1, 0.52000242f},
                           {Ranura::MuroOtro1, 1.0372604f},
                           {Ranura::TechoOtro1, 5.5555553f}})
    EXPECT_EQ(r.ObtenerComposicion(ranura)->U_W_m2K, u);

  // One group of windows serves all facades, so what differs between them is held in factors of
  // each column.
  const Huecos& h = *r.ObtenerHuecos(0);
  const struct {
    int orientacion;
    float u, sol, superficie;
  } columnas[] = {{NORTE, 3.8f, 1, 1}, // 18 % glass
                  {SUR, 5.7f, 1, 1},   // 28 %
                  {OESTE, 3.6f, 0.32f / 0.765f, 0.75f},
                  {ESTE, 3.6f, 0.32f / 0.765f, 0.6f}};
  for (const auto& c : columnas) {
    const ColumnaHuecos& columna = h.Columnas[c.orientacion];
    // The factor times the U of the whole group must give the limit of that facade. North has 10.8
    // of glass in 60.8, 18 %, hence 3.8.
    EXPECT_NEAR(columna.Factor_U * TFunBas::CalcularUHueco(h), c.u, 1e-4) << c.orientacion;
    EXPECT_NEAR(columna.Factor_FS, c.sol, 1e-4) << c.orientacion;
    // Share of the glass that stays: 21.6 of 28.8 in the west is 0.75, and a facade of glass alone
    // keeps 0.6.
    EXPECT_NEAR(columna.Factor_superficie, c.superficie, 1e-4) << c.orientacion;
  }
  EXPECT_NEAR(h.FS_cristal_tanto_por_uno, 0.765, 1e-4);
  EXPECT_EQ(h.Indice_tipo_sombra_movil, 0);
  EXPECT_EQ(h.Longitud_alero_m, 0.8f);
  EXPECT_EQ(h.Permeabilidad_Ventanas, 50);

  const Construccion& obra = r.ObtenerConstruccion();
  EXPECT_EQ((std::array{obra.U_L_Puentes_forjados, obra.U_L_Puentes_cubiertas,
                        obra.U_L_Puentes_suelo_exterior, obra.U_L_Puentes_esquina_saliente,
                        obra.U_L_Puentes_ventanas, obra.U_L_Puentes_pilares, obra.U_L_Puentes_suelo_terreno}),
            (std::array{0.75f, 0.45f, 0.25f, 0.15f, 0.4f, 0.85f, 0.45f}));
  EXPECT_EQ(obra.Perimetro_forjados, 77);
  const DatosGenerales& d = r.ObtenerDatosGenerales();
  EXPECT_EQ(d.Eficiencia_recuperador + d.WRecuperador, 0);
  EXPECT_FALSE(d.MideN50()); // it leaks by its windows
  // 15 from the first term plus the 5 of the shop windows: 20.
  EXPECT_FLOAT_EQ(d.Iluminacion, 8 * 3 / 1.6f + 5);
}

// By hand, for the office: 33 m of pillars, 10 m of corners, 63 m of edge on the ground, a third of which
// counts, and 91 m around the windows. The reference's one floor lies in the air, but has the same edge.
TEST(Referencia, TieneLosPuentesDeSuEdificio) {
  // The coefficients are those of the reference, checked in the test before. Without pillars 1.5 +
  // 9.45 + 36.4 = 47.35, and with them 28.05 more, 75.4.
  constexpr double SIN = 0.15 * 10 + 0.45 * 63 / 3 + 0.4 * 91, CON = SIN + 0.85 * 33; // W/K
  const struct {
    int definicion, tipo, existencia;
    double perdida;
  } casos[] = {{1, 0, 0, CON}, {1, 3, 1, SIN}, {4, 0, 1, SIN}, {2, 3, 0, SIN}};
  // The first case alone expects the pillars. Both ways of stating the lengths must lose the same
  // heat.
  for (const auto& caso : casos)
    for (const char* modo : {PT_ESTIMADOS, PT_FACILITADOS}) {
      Muestra m("oficina");
      const auto longitudes = [&](const char* texto) {
        m.Construir([&](Construccion& c) { c.Longitud_puentes_termicos_modo = texto; });
        TFunBas::EstimarLongitudesPuentesTermicos(m.edificio());
      };
      // Estimated first in both rounds, so that the mode of given lengths finds the same metres
      // already filled in. Without that step the two modes would not start from equal lengths.
      longitudes(PT_ESTIMADOS), longitudes(modo);
      m.Construir([&](Construccion& c) {
        c.Def_Puentes_termicos = caso.definicion, c.Def_Puentes_termicos_pilares = caso.tipo;
        c.Existencia_pilares = caso.existencia;
      });
      const auto referencia = GenerarEdificioReferencia(m.edificio());
      ASSERT_TRUE(CalcularEdificioReferencia(*referencia));
      EXPECT_NEAR(referencia->ObtenerRecinto(0)->CoefPuentesTermicos, caso.perdida, 1e-3)
          << caso.definicion << modo;
    }
}

// An office of glass is measured by the same one with 60 % of it: 36 m2 of each facade's 60.
TEST(Referencia, LoQuePasaDel60PorCientoEsMuro) {
  // Filled in the order heating, cooling for 54 m2 of glass and then for 36, so 0 pairs with 2 and
  // 1 with 3.
  std::vector<float> demandas;
  for (const float cristal : {54.0f, 36.0f}) {
    Muestra m("oficina");
    // Estimated lengths would follow the edge of the windows, which is longer for the wide ones,
    // and the two offices would differ by their thermal bridges.
    m.Construir([](Construccion& c) { c.Longitud_puentes_termicos_modo = PT_FACILITADOS; });
    Huecos& grupo = *m.edificio().ObtenerHuecos(0);
    for (int o = 0; o < 6; ++o) {
      m.zona().Muro_ext_m2(1, o) = 60 - cristal;
      grupo.Columnas[o].Recintos.assign(10, &m.zona());
    }
    // Ten windows to a facade: 1.2 x 4.5 x 10 = 54 m2, or 1.2 x 3 x 10 = 36 m2. Wall and glass add
    // up to 60 in both.
    grupo.Alto_m = 1.2f, grupo.Ancho_m = cristal / 12;
    grupo.Longitud_alero_m = grupo.Retranqueo_m = 0; // they shade wide windows otherwise
    const auto referencia = GenerarEdificioReferencia(m.edificio());
    ASSERT_TRUE(CalcularEdificioReferencia(*referencia));
    for (const S s : {S::Calefaccion, S::Refrigeracion})
      demandas.push_back(referencia->ObtenerCalculo()->Demanda[s][0]);
  }
  EXPECT_NEAR(demandas[0], demandas[2], 1e-3);
  EXPECT_NEAR(demandas[1], demandas[3], 1e-3);
}

TEST(Referencia, SoloParaTerciarioQueSeCertifica) {
  for (const char* modo : {SIM_CERTIFICACION, SIM_SIMULACION}) {
    Muestra m("oficina");
    m.Datos([&](DatosGenerales& d) { d.Tiposimulacion = modo; });
    const calculo& c = m.Calcular();
    const bool certifica = modo == std::string(SIM_CERTIFICACION);
    EXPECT_EQ(m.gestor.Referencia != nullptr, certifica);
    EXPECT_EQ(c.RefDemanda[S::Refrigeracion] > 0, certifica);
    // Whether or not a reference was calculated, the active building must be the existing one
    // again afterwards.
    EXPECT_EQ(m.gestor.EdificioActivo, m.gestor.Viejo);
  }
  Muestra vivienda("piso-en-bloque");
  vivienda.Calcular();
  EXPECT_EQ(vivienda.gestor.Referencia, nullptr);

  Muestra perdida("oficina"); // in a zone without reference values
  Localizacion lugar = perdida.edificio().ObtenerLocalizacion();
  lugar.zona_temperatura = "";
  perdida.edificio().AsignarLocalizacion(lugar);
  // A reference that can't be made fails the calculation as a whole, instead of leaving the office
  // without a scale.
  EXPECT_FALSE(CalcularVariantes({&perdida.edificio()}));
}
} // namespace
