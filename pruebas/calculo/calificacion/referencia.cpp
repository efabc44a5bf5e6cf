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
    EXPECT_EQ(FactorSolarLimiteReferencia(c.zona, c.fraccion, c.orientacion, UsoDe(c.uso).cargaBaja), c.g)
        << c.zona << c.fraccion << c.orientacion << c.uso;
}

// A glazed front to the south, a facade of nothing but glass, a skylight, a garage and a cellar: each element
// stays where it is, as the regulation wants it, with no more glass than it allows.
TEST(Referencia, SeGeneraDeSuVariante) {
  Muestra m("oficina");
  Recinto& base = m.zona();
  base.Muro_ext_m2(1, 3) = 10;
  base.Muro_ext_m2(3, 3) = 2; // beside five windows of 3,6 m2: 60 % is exactly what they have
  base.Muro_ext_m2(1, 5) = 0;
  base.Muro_otro_local_m2(1) = 12;
  base.Muro_al_terreno_m2(2) = 8;
  base.Suelo_al_terreno_m2(2) = 400;
  base.Perimetro_Ext_Suelo_Terreno_m(2) = 80;
  base.Cubierta_techo_ventilado_m2(1) = 76;
  const float cubierta = base.Cubierta_horiz_sol_m2(1);
  Huecos& lucernario = *new Huecos(&m.edificio());
  lucernario.Tipo_de_hueco = 2;
  lucernario.Ancho_m = lucernario.Alto_m = 2;
  lucernario.Columna_Hz->AnadirVentanas(25, &base); // 100 m2
  Huecos& ventanal = *m.edificio().ObtenerHuecos(0);
  ventanal.Columnas[1].AnadirVentanas(16, &base); // west: 18 of 3,6 m2 beside 32,8 m2 of wall

  const auto referencia = CrearEdificioReferencia(m.edificio());
  const Edificio& r = *referencia;
  const Recinto& z = *r.ObtenerRecinto(0);
  EXPECT_FLOAT_EQ(z.Muro_ext_m2(1, 3), 10);
  EXPECT_FLOAT_EQ(z.Muro_ext_m2(1, 0), base.Muro_ext_m2(1, 0));
  EXPECT_EQ(z.Muro_otro_local_m2(1), 12);
  EXPECT_EQ(z.Muro_al_terreno_m2(2), 8);
  const float lucernarios = 0.05f * (cubierta + 100);
  EXPECT_NEAR(r.ObtenerHuecos(1)->Columna_Hz->Factor_superficie * 100, lucernarios, 1e-3);
  EXPECT_NEAR(z.Cubierta_horiz_sol_m2(1), cubierta + 100 - lucernarios, 1e-3);

  const double oeste = 18 * 3.6 + 32.8;
  const Huecos& h = *r.ObtenerHuecos(0);
  EXPECT_NEAR(z.Muro_ext_m2(1, 1), 0.4 * oeste, 1e-3);
  EXPECT_NEAR(h.Columnas[1].Factor_superficie * 18 * 3.6, 0.6 * oeste, 1e-3);
  EXPECT_FLOAT_EQ(h.Columnas[5].Factor_superficie, 0.6f);
  // Zone B4, more than half of the west front.
  EXPECT_NEAR(h.Columnas[1].Factor_U * h.U_cristal_W_m2K, 3.6, 1e-5);
  EXPECT_EQ(h.Permeabilidad_Ventanas, 50);

  EXPECT_FLOAT_EQ(r.ObtenerComposicion(Ranura::MuroExt1)->U_W_m2K, 0.84742963f);
  EXPECT_EQ(r.ObtenerComposicion(Ranura::MuroExt1)->NumeroCapas(), 0);
  // The ground alone keeps a floor of 20 x 20 m below the limit: nobody insulates it.
  EXPECT_GT(r.ObtenerComposicion(Ranura::SueloTerr2)->U_W_m2K, 5);
  EXPECT_FLOAT_EQ(r.ObtenerConstruccion().U_L_Puentes_forjados, 0.75f);
  EXPECT_FLOAT_EQ(r.ObtenerDatosGenerales().Iluminacion, 8 * 3 / 1.6f);
}

// What makes a building better or worse counts in its letter alone.
TEST(Referencia, NoSigueALoQueMejoraOEmpeora) {
  using Cambio = void (*)(Muestra&);
  const auto obra = [](Muestra& m, auto cambiar) {
    Construccion c = m.edificio().ObtenerConstruccion();
    cambiar(c);
    m.edificio().AsignarConstruccion(c);
  };
  static const auto cambiarObra = obra;
  const std::pair<const char*, Cambio> casos[] = {
      {"envelope",
       [](Muestra& m) {
         for (int i = 0; i < Ranura::NUMERO; ++i) m.edificio().ObtenerComposicion(i)->U_W_m2K = 2.5f;
         m.Datos([](DatosGenerales& d) { d.Tipon50 = N50_MEDIDO, d.Valorn50 = 15; });
       }},
      {"bridges",
       [](Muestra& m) {
         cambiarObra(m, [](Construccion& c) {
           c.Longitud_puentes_termicos_modo = PT_FACILITADOS;
           c.Perimetro_forjados = c.Perimetro_cubiertas = c.Perimetro_huecos = 3000;
           c.U_L_Puentes_forjados = 2;
         });
       }},
      {"windows",
       [](Muestra& m) {
         Huecos& h = *m.edificio().ObtenerHuecos(0);
         h.Longitud_alero_m = 2, h.Retranqueo_m = 0.5f, h.Fraccion_marco_tanto_por_cien = 45;
         h.Indice_tipo_sombra_fija = 2, h.Valor_multiplicativo_FS_verano = 0.3f;
         h.Existe_Caja_persiana = 0, h.U_Caja_de_persiana_W_m2K = 3.5f, h.Vinf_Caja_de_persiana_m3_h = 2;
       }},
      {"lights that follow the sun",
       [](Muestra& m) {
         m.Datos([](DatosGenerales& d) {
           for (int hora = 10; hora <= 17; ++hora) d.Perfil(PERFIL_CIlu, LABORABLE)[hora] *= 0.4f;
         });
       }},
      {"air",
       [](Muestra& m) {
         m.Datos([](DatosGenerales& d) {
           d.ManejoVentilacion = AIRE_PRIMARIO_INDEP, d.Recuperador = REC_SENSIBLE;
           d.Eficiencia_recuperador = 80, d.WRecuperador = 500;
           d.TipoCO2 = CO2_SONDA_FREE, d.UTAFreeCooling = FREE_TERMICO;
         });
       }},
      {"less air than people",
       [](Muestra& m) {
         m.Datos([](DatosGenerales& d) {
           for (float& aire : d.Perfil(PERFIL_CNR, LABORABLE)) aire *= 0.5f;
         });
       }},
      {"windows called doors", [](Muestra& m) { m.edificio().ObtenerHuecos(0)->Tipo_de_hueco = 1; }},
      {"lights and fans for nobody",
       [](Muestra& m) {
         m.Datos([](DatosGenerales& d) {
           for (int hora = 1; hora <= 6; ++hora)
             d.Perfil(PERFIL_CIlu, LABORABLE)[hora] = d.Perfil(PERFIL_CNR, LABORABLE)[hora] = 100;
         });
       }},
      {"criterion of hot water", [](Muestra& m) { m.Datos([](auto& d) { d.CriterioACS = "Otros"; }); }}};
  Muestra m("oficina");
  while (m.edificio().NumeroSistemas() > 0) m.edificio().EliminarSistema(0);
  m.Datos([](DatosGenerales& d) {
    d.Equipos_Defecto = "SI";
    d.ConsumoAgua_litros_dia = 800; // enough for a solar share
    for (int hora : {7, 8}) d.Perfil(PERFIL_C1, LABORABLE)[hora] = 30;
  });
  const auto antes = m.Calcular().RefEPriNoR;
  EXPECT_GT(antes[S::Calefaccion], 1);
  EXPECT_GT(antes[S::ACS], 1);
  for (const auto& [nombre, cambiar] : casos) {
    cambiar(m); // one after another
    const auto ahora = m.Calcular().RefEPriNoR;
    for (S s : {S::Calefaccion, S::Refrigeracion, S::ACS, S::Iluminacion})
      EXPECT_EQ(ahora[s], antes[s]) << nombre << int(s);
  }
}

// A caretaker needs a lamp, and some air where a probe counts the people.
TEST(Referencia, UnVigilanteNoMejoraLaLetra) {
  for (const char* control : {CO2_COEF, CO2_SONDA}) {
    Muestra m("oficina");
    m.Datos([&](DatosGenerales& d) { d.ManejoVentilacion = AIRE_PRIMARIO_INDEP, d.TipoCO2 = control; });
    const auto indice = [&] {
      const calculo& c = m.Calcular();
      return c.EPriNoRTotales / c.RefEPriNoRTotales;
    };
    const float antes = indice();
    m.Datos([](DatosGenerales& d) {
      for (int hora = 1; hora <= 24; ++hora) {
        float& personas = d.Perfil(PERFIL_C1, LABORABLE)[hora];
        personas = std::max(personas, 2.0f);
        d.Perfil(PERFIL_CNR, LABORABLE)[hora] = 100;
      }
    });
    EXPECT_GT(indice(), 0.97f * antes) << control;
  }
}

// Fans turn at full speed for half the people as well, in the reference building too.
TEST(Referencia, LasHorasFlojasTienenTodoElAire) {
  Muestra m("oficina");
  m.Datos([](DatosGenerales& d) { d.ManejoVentilacion = AIRE_PRIMARIO_INDEP, d.WRecuperador = 500; });
  const auto indice = [&] {
    const calculo& c = m.Calcular();
    return c.EPriNoRTotales / c.RefEPriNoRTotales;
  };
  const float antes = indice();
  m.Datos([](DatosGenerales& d) {
    for (float& personas : d.Perfil(PERFIL_C1, LABORABLE)) personas *= 0.5f;
  });
  EXPECT_NEAR(indice(), antes, 0.02f * antes);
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

  Muestra perdida("oficina"); // in a zone without reference values
  Localizacion lugar = perdida.edificio().ObtenerLocalizacion();
  lugar.zona_temperatura = "";
  perdida.edificio().AsignarLocalizacion(lugar);
  EXPECT_FALSE(CalcularVariantes({&perdida.edificio()}));
}
} // namespace
