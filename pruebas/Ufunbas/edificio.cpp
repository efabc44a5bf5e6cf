// Functions that read a building.
#include "calculo/calculo.h"
#include "calculo/cargas/ventiladores.h"
#include "comun/edificio_prueba.h"
#include "Edificio/textos.h"
#include "Ufunbas/aire_humedo.h"
#include "Ufunbas/cargas_internas.h"
#include "Ufunbas/indicadores_he1.h"
#include "Ufunbas/puentes_termicos.h"
#include "Ufunbas/sombras.h"
#include "Ufunbas/transmitancias.h"

namespace {

// Standard atmosphere.
TEST(AireHumedo, PresionAtmosferica) {
  EXPECT_FLOAT_EQ(TFunBas::PresionAtmosferica(0), 101325);
  EXPECT_NEAR(TFunBas::PresionAtmosferica(1000), 89874.5, 1);
}

// In Madrid the noon sun stands 26.6 degrees high at the winter solstice and 73.4 at the summer one.
TEST(Sombras, DelAleroAMediodia) {
  DatosHuecos ventana;
  // The window is 1 m high, so metres of shadow and shaded fraction are the same number.
  ventana.Ancho_m = 2, ventana.Alto_m = 1, ventana.Longitud_alero_m = 0.5f;
  const auto sol = [&](int hora, const char* orientacion, int dia) {
    return TFunBas::CalcularFraccionSombreadaHueco(40, dia, hora, orientacion, ventana);
  };
  const SolHueco invierno = sol(12, "S", 355), verano = sol(12, "S", 172), norte = sol(12, "N", 355),
                 noche = sol(4, "E", 355);
  EXPECT_NEAR(invierno.sombreada, 0.25, 0.002); // 0.5 tan 26.6
  EXPECT_NEAR(invierno.altura, 26.55, 0.05);
  // The shadow would reach 0.5 tan 73.4 = 1.68 m down a window of 1 m; the fraction stops at 1.
  EXPECT_EQ(verano.sombreada, 1);
  EXPECT_TRUE(invierno.incide && verano.incide);
  // A facade turned away from the sun also counts as fully shaded. Only incide tells it from the
  // summer case, where the sun does reach the wall but the overhang covers the window.
  EXPECT_EQ(norte.sombreada, 1);
  EXPECT_EQ(norte.azimutFachada, 180);
  EXPECT_EQ(noche.sombreada, 1);
  EXPECT_EQ(noche.altura, 0);
  EXPECT_FALSE(norte.incide || noche.incide);
}

TEST_F(EdificioPrueba, GananciaDeVentanaSinSombras) {
  ventana.FS_cristal_tanto_por_uno = 0.6f, ventana.Fraccion_marco_tanto_por_cien = 20;
  // 100 * 0.6 * (1 - 0.2) * 0.5 = 24: irradiation, glass factor, share of glass and the last
  // argument.
  EXPECT_NEAR(TFunBas::GananciaSolarHueco(100, "S", ventana, 0.5f), 24, 1e-4);
  ventana.Indice_tipo_sombra_fija = 7; // louvres 0.53, overhang 0.64, reveal 0.67 to the south
  ventana.Ancho_m = 1, ventana.Alto_m = 1, ventana.Longitud_alero_m = 0.75f,
  ventana.Distancia_alero_m = 0.35f;
  ventana.Retranqueo_m = 0.15f;
  EXPECT_NEAR(TFunBas::GananciaSolarHueco(100, "S", ventana, 1), 48 * 0.53 * 0.64 * 0.67, 1e-3);
}

TEST_F(EdificioPrueba, UDeLaVentanaEntera) {
  // A frame share of 36 % leaves 64 % of glass, so each side shrinks by the square root, 0.8: 1 by
  // 1.5 m becomes 0.8 by 1.2 m.
  ventana.Ancho_m = 1, ventana.Alto_m = 1.5f, ventana.Indice_tipo_cristal = 1, ventana.Indice_marco = 3;
  ventana.U_cristal_W_m2K = 2.8f, ventana.U_marco_W_m2K = 2, ventana.Fraccion_marco_tanto_por_cien = 36;
  // Glass 0.8 by 1.2 m: 0.96 m2, 4 m of edge.
  EXPECT_NEAR(TFunBas::CalcularUHueco(ventana), (0.96 * 2.8 + 0.54 * 2 + 4 * 0.05) / 1.5, 1e-5);
  EXPECT_NEAR(TFunBas::CalcularUHueco(ventana, 1, 3), (0.96 * 1 + 0.54 * 3 + 4 * 0.05) / 1.5, 1e-5);
  // With Existe_Caja_persiana at 0 the box counts. It adds 0.2 m * 1 m to the area, which becomes
  // 1.7 m2, and is not cut out of the window.
  ventana.Existe_Caja_persiana = 0, ventana.Altura_Caja_de_persiana_m = 0.2f,
  ventana.U_Caja_de_persiana_W_m2K = 1.5f;
  EXPECT_NEAR(TFunBas::CalcularUHueco(ventana), (0.96 * 2.8 + 0.54 * 2 + 4 * 0.05 + 0.2 * 1.5) / 1.7, 1e-5);
  // Without width there is no area to divide by. The result falls back to the frame and glass
  // shares, without edge or box.
  ventana.Ancho_m = 0;
  EXPECT_NEAR(TFunBas::CalcularUHueco(ventana), 0.36 * 2 + 0.64 * 2.8, 1e-5);
}

TEST_F(EdificioPrueba, PuentesTermicosPorDefecto) {
  // Sets up zone and options, applies the defaults and returns a copy of the result, so two calls
  // can be compared although both write to the same building. The 7 marks three fields beforehand:
  // a 7 that comes back means the defaults left that field alone.
  const auto calcular = [&](const char* zona, int definicion, int pilar, int ventanas) {
    Localizar([&](Localizacion& l) { l.zona_temperatura = zona; });
    Construir([&](Construccion& c) {
      c.Def_Puentes_termicos = definicion, c.Def_Puentes_termicos_pilares = pilar;
      c.Def_Puentes_termicos_ventanas = ventanas;
      c.U_L_Puentes_forjados = c.fi_Puentes_suelo_terreno = c.U_L_Puentes_pilares = 7;
    });
    TFunBas::UPorDefectoZona(edificio);
    return edificio.ObtenerConstruccion();
  };
  Construccion c = calcular("D3", 0, 3, 1);
  EXPECT_FLOAT_EQ(c.U_L_Puentes_forjados, 0.41f);
  EXPECT_FLOAT_EQ(c.fi_Puentes_forjados, 0.76f);
  EXPECT_FLOAT_EQ(c.fi_Puentes_suelo_terreno, 0.72f);
  EXPECT_EQ(c.U_L_Puentes_pilares, 0);
  EXPECT_EQ(c.fi_Puentes_pilares, 100);
  EXPECT_FLOAT_EQ(c.U_L_Puentes_ventanas, 0.02f);
  EXPECT_FLOAT_EQ(c.fi_Puentes_ventanas, 0.80f);
  EXPECT_EQ(calcular("E1", 4, 0, 0).U_L_Puentes_pilares, 7); // typed, beside a factor that nobody gave

  c = calcular("alfa3c", 2, 0, 0);
  EXPECT_FLOAT_EQ(c.U_L_Puentes_forjados, -0.05f);
  EXPECT_FLOAT_EQ(c.U_L_Puentes_pilares, 0.87f);

  c = calcular("B3c", 5, 0, 0);
  EXPECT_FLOAT_EQ(c.U_L_Puentes_cubiertas, 0.46f);
  EXPECT_FLOAT_EQ(c.U_L_Puentes_ventanas, 0.27f);
  EXPECT_FLOAT_EQ(c.U_L_Puentes_pilares, 0.87f);
  EXPECT_FLOAT_EQ(c.fi_Puentes_suelo_terreno, 0.73f);
  // Seven pairs of U and fi. The fields above come from the same figures: 0.46 at index 4 is the
  // roof, 0.27 at 8 the windows, 0.87 at 10 the pillars and 0.73 at 13 the ground floor factor.
  std::array<float, 14> lider{};
  TFunBas::ObtenerPuentesTermicosLider("B3c", lider);
  EXPECT_EQ(lider, (std::array{0.42f, 0.72f, 0.46f, 0.71f, 0.43f, 0.71f, 0.16f, 0.78f, 0.27f, 0.63f, 0.87f,
                               0.59f, 0.13f, 0.73f}));

  // An improvement betters what it names: pillars from 0.77 to 0.04, frames from 0.41 to 0.19.
  const struct {
    // mejora 2 betters both junctions, 3 the pillars alone and 4 the frames alone. The value
    // reached depends on the frame option too: 0.19 with option 2, 0.11 with option 0.
    int mejora, marco;
    float pilares, ventanas;
  } mejoras[] = {{2, 2, 0.04f, 0.19f}, {3, 2, 0.04f, 0.41f}, {4, 2, 0.77f, 0.19f}, {4, 0, 0.77f, 0.11f}};
  for (const auto& m : mejoras) {
    c = calcular("D3", 0, 0, m.marco);
    TFunBas::MejorarPuentesTermicos(c, "D3", m.mejora);
    EXPECT_FLOAT_EQ(c.U_L_Puentes_pilares, m.pilares) << m.mejora;
    EXPECT_FLOAT_EQ(c.U_L_Puentes_ventanas, m.ventanas) << m.mejora;
  }

  // The harder the winter, the better the junction and the warmer its corner.
  for (int definicion : {0, 1, 2})
    for (int pilar : {0, 1, 2}) {
      // suave moves on with each zone, so a zone is compared with the next milder one and not with
      // A3 throughout.
      Construccion suave = calcular("A3", definicion, pilar, 0);
      for (const char* zona : {"B3", "C3", "D3", "E1"}) {
        const Construccion dura = calcular(zona, definicion, pilar, 0);
        EXPECT_LE(dura.U_L_Puentes_pilares, suave.U_L_Puentes_pilares) << zona << pilar;
        for (auto fi : {&Construccion::fi_Puentes_forjados, &Construccion::fi_Puentes_cubiertas,
                        &Construccion::fi_Puentes_suelo_exterior, &Construccion::fi_Puentes_esquina_saliente,
                        &Construccion::fi_Puentes_suelo_terreno, &Construccion::fi_Puentes_pilares}) {
          EXPECT_GE(dura.*fi, suave.*fi) << zona << definicion << pilar;
          EXPECT_LE(dura.*fi, suave.*fi + 0.13f) << zona << definicion << pilar;
        }
        suave = dura;
      }
    }

  // Every zone of the islands has the bridges of its winter.
  for (const std::string zona : ZONAS_CLIMATICAS)
    for (int definicion : {0, 1, 2, 5}) {
      // alfa zones take the winter of A; the others are known by their first letter, so "B3c"
      // becomes "B" and is compared with "B3".
      const std::string invierno = zona.starts_with("alfa") ? "A" : zona.substr(0, 1);
      EXPECT_EQ(calcular(zona.c_str(), definicion, 0, 0).U_L_Puentes_forjados,
                calcular((invierno + "3").c_str(), definicion, 0, 0).U_L_Puentes_forjados)
          << zona << definicion;
      // Two untouched fields would both be 7 and pass the comparison above; this rules that out.
      // Which of the two calls ran last does not matter, since their results are equal.
      EXPECT_NE(edificio.ObtenerConstruccion().U_L_Puentes_forjados, 7) << zona << definicion;
    }
  for (const auto& [zona, definicion] : {std::pair{"D3", 4}, {"", 5}, {"", 0}})
    EXPECT_EQ(calcular(zona, definicion, 0, 0).U_L_Puentes_forjados, 7) << zona << definicion;
}

// A box of 10 by 10 m, 3 m a storey.
class CajaPrueba : public EdificioPrueba {
protected:
  // Sides of 10 m and a height of 3 m give four walls of 30 m2 and 300 m3 over 100 m2. The mode
  // "Estimados" is needed, since the estimate leaves the lengths alone under "Facilitados".
  CajaPrueba() {
    zona.Volumen_total_m3 = 300, zona.Suelo_habitable_m2 = 100;
    zona.Suelo_al_terreno_m2(1) = zona.Cubierta_horiz_sol_m2(1) = 100;
    paredes(30);
    ventana.Ancho_m = 2, ventana.Alto_m = 1;
    ventana.Columna_sur->AnadirVentanas(3, &zona);
    Construir([](Construccion& c) { c.Longitud_puentes_termicos_modo = "Estimados"; });
  }
  void paredes(float area) {
    // Orientations 0, 1, 3 and 5 are north, west, south and east.
    for (const int o : {0, 1, 3, 5}) zona.Muro_ext_m2(1, o) = area;
  }
  const Construccion& estimar() {
    TFunBas::EstimarLongitudesPuentesTermicos(edificio);
    return edificio.ObtenerConstruccion();
  }
};

TEST_F(CajaPrueba, LongitudesDeUnaPlanta) {
  const Construccion& c = estimar();
  for (const float pilar :
       {c.Long_pilares_Norte, c.Long_pilares_Oeste, c.Long_pilares_Sur, c.Long_pilares_Este})
    EXPECT_EQ(pilar, 5);
  EXPECT_EQ(c.Long_pilares_SurOeste, 0);
  EXPECT_EQ(c.Longitud_esquinas_sal_menos_ent, 12);
  EXPECT_EQ(c.Perimetro_forjados, 0);
  EXPECT_EQ(c.Perimetro_cubiertas, 40);
  EXPECT_EQ(c.Perimetro_suelo_terreno, 40);
  EXPECT_EQ(c.Perimetro_suelo_ext, 0);
  // Three windows of 2 by 1 m have 6 m of edge each.
  EXPECT_EQ(c.Perimetro_huecos, 18);
  EXPECT_EQ(TFunBas::EstimarAlturaEdificio(edificio), 3);
}

TEST_F(CajaPrueba, DosPlantasYMedianeras) {
  // Twice the floor on the same ground and roof makes two storeys: corners grow to 4 * 6 m and the
  // height to 600 / 100 = 6 m.
  zona.Suelo_habitable_m2 = 200, zona.Volumen_total_m3 = 600;
  paredes(60);
  EXPECT_EQ(estimar().Perimetro_forjados, 40); // the slab between the storeys
  EXPECT_EQ(estimar().Long_pilares_Sur, 10);
  EXPECT_EQ(estimar().Longitud_esquinas_sal_menos_ent, 24);
  EXPECT_EQ(TFunBas::EstimarAlturaEdificio(edificio), 6);

  // Party walls as large as all facades together, 120 m2 each, halve the corners from 12 to 6 m.
  zona.Suelo_habitable_m2 = 100, zona.Volumen_total_m3 = 300, zona.Muro_adiabatico_m2(2) = 120;
  paredes(30);
  EXPECT_EQ(estimar().Longitud_esquinas_sal_menos_ent, 6);
  EXPECT_EQ(estimar().Long_pilares_Sur, 2);
}

// Roofs and floors are squares; slab fronts are as drawn: the facades, less what their windows take.
TEST_F(CajaPrueba, BordesJuntoAVecinos) {
  // Worked for the block between two others: 40 m * 5 * 2.6 m less 6 m2 of windows is 514 m2, or
  // 39.5 m on each storey, and four slabs lie between five storeys: 158 m. Its roof of 240 m2
  // counts as a square of 15.5 m, with an edge of 62 m.
  struct {
    const char* nombre;
    float ancho, fondo, fachada, medianera; // m, of one storey
    int plantas;
    bool vecinoDebajo, vecinoEncima;
    float forjados, cubiertas, terreno; // m
  } const casos[] = {{"corner flat", 10, 8, 18, 18, 1, true, true, 15, 0, 0},
                     {"the same without its neighbours' walls", 10, 8, 18, 0, 1, true, true, 15, 0, 0},
                     {"terraced house", 6, 10, 12, 20, 2, false, false, 10, 30, 30},
                     {"penthouse", 12, 8, 28, 12, 1, true, false, 25, 39, 0},
                     {"block between two others", 20, 12, 40, 24, 5, false, false, 158, 61, 61},
                     {"block standing free", 16, 16, 64, 0, 5, false, false, 253, 64, 64}};
  for (const auto& c : casos) {
    constexpr float ALTO = 2.6f, VENTANAS = 6; // m, m2
    const float planta = c.ancho * c.fondo;
    // Clears only the area part of the zone. The facade goes on the south wall alone, so the 30 m2
    // walls of the constructor must not remain on the other sides.
    static_cast<AreasRecinto&>(zona) = {};
    zona.Suelo_habitable_m2 = planta * c.plantas, zona.Volumen_total_m3 = planta * c.plantas * ALTO;
    zona.Muro_ext_m2(1, SUR) = c.fachada * c.plantas * ALTO - VENTANAS;
    zona.Muro_adiabatico_m2(1) = c.medianera * c.plantas * ALTO;
    (c.vecinoDebajo ? zona.Suelo_adiabatico_m2(1) : zona.Suelo_al_terreno_m2(1)) = planta;
    (c.vecinoEncima ? zona.Cubierta_adiabatico_m2(1) : zona.Cubierta_horiz_sol_m2(1)) = planta;
    EXPECT_NEAR(estimar().Perimetro_forjados, c.forjados, 1) << c.nombre;
    EXPECT_NEAR(estimar().Perimetro_cubiertas, c.cubiertas, 1) << c.nombre;
    EXPECT_NEAR(estimar().Perimetro_suelo_terreno, c.terreno, 1) << c.nombre;
  }
}

// Works on the envelope are held to less than a new building.
TEST_F(CajaPrueba, LimiteDeKSegunLaObra) {
  for (const auto& [trabajo, obra, limite] : {std::tuple(TRABAJO_NUEVO, "", 0.58f),
                                              {TRABAJO_EXISTENTE, HE_AMPLIACION, 0.58f},
                                              {TRABAJO_EXISTENTE, HE_CAMBIO, 0.83f},
                                              {TRABAJO_EXISTENTE, HE_MAS_CLIMA, 0.83f}}) {
    Datos([&, t = trabajo, o = obra](DatosGenerales& d) { d.Modo_trabajo = t, d.TipoCalculoHE = o; });
    EXPECT_FLOAT_EQ(CalcularIndicadoresHE1(edificio).KLimite, limite) << trabajo << obra;
  }
}

TEST_F(CajaPrueba, SobreVacioSanitario) {
  // The walls keep their 120 m2 from the constructor, 40 m at 3 m height, around a floor of 8 by 8
  // m with 32 m of edge.
  zona.Suelo_al_terreno_m2(1) = 0, zona.Suelo_vacio_sanitario_m2(1) = zona.Suelo_habitable_m2 = 64;
  zona.Volumen_total_m3 = 192;
  EXPECT_EQ(estimar().Perimetro_forjados, 27); // 32 m beside an unheated space, and 8 m of wall left
  EXPECT_EQ(estimar().Perimetro_suelo_terreno, 0);
  EXPECT_EQ(estimar().Long_pilares_Este, 3);
}

TEST_F(CajaPrueba, SinDatosNoCambiaNada) {
  // 99 is a mark: it must survive both a zone without floor area and the mode "Facilitados".
  Construir([](Construccion& c) { c.Perimetro_huecos = 99; });
  zona.Suelo_habitable_m2 = 0;
  EXPECT_EQ(estimar().Perimetro_huecos, 99);
  EXPECT_EQ(TFunBas::EstimarAlturaEdificio(edificio), 0);
  zona.Suelo_habitable_m2 = 100;
  Construir([](Construccion& c) { c.Longitud_puentes_termicos_modo = "Facilitados"; });
  EXPECT_EQ(estimar().Perimetro_huecos, 99);
}

TEST_F(EdificioPrueba, CargaInternaMedia) {
  Datos([](DatosGenerales& d) {
    d.Tipologia_edificio = 4;
    d.Sensibleocupantes = 10, d.Iluminacion = 5, d.Equipos = 3;
    d.CalendarioDias.fill(1);
    for (const int familia : {PERFIL_C1, PERFIL_CIlu, PERFIL_CEq}) {
      d.Perfil(familia, 1).fill(100);
      d.Perfil(familia, 3).fill(50);
      // Hour 0 is not a real hour; the huge value would show in the mean if it were read.
      // CalendarioDias[0] gets a similar trap below.
      d.Perfil(familia, 1)[0] = 1e6f;
    }
  });
  EXPECT_NEAR(TFunBas::CalcularCargaInternaMedia(edificio.ObtenerDatosGenerales()), 18, 1e-4);
  Datos([](DatosGenerales& d) {
    // 73 of 365 days at 50 % give 1 - 0.2 * 0.5 = 0.9 of the full 18 W/m2.
    for (int dia = 1; dia <= 73; ++dia) d.CalendarioDias[dia] = 3; // a fifth of the year at half load
    d.CalendarioDias[0] = 3;
  });
  EXPECT_NEAR(TFunBas::CalcularCargaInternaMedia(edificio.ObtenerDatosGenerales()), 18 * 0.9, 1e-4);
  Datos([](DatosGenerales& d) { d.Tipologia_edificio = 1; }); // dwellings: the profiles are W/m2
  EXPECT_NEAR(TFunBas::CalcularCargaInternaMedia(edificio.ObtenerDatosGenerales()), 300 * 0.9, 1e-3);
  Datos([](DatosGenerales& d) { d.CalendarioDias.fill(10); });
  EXPECT_EQ(TFunBas::CalcularCargaInternaMedia(edificio.ObtenerDatosGenerales()), 0);
}

class VentiladoresPrueba : public EdificioPrueba {
protected:
  VentiladoresPrueba() {
    new calculo(&edificio);
    Datos([](DatosGenerales& d) {
      // 100 applies with the heat recovery in use and 25 while it is by-passed, between 15 and 30
      // C outside.
      d.WRecuperador = 100, d.WRecuperadorr = 25, d.Teminrec = 15, d.Temaxrec = 30, d.TminImp = 14;
      d.TipoVentilacion2 = "Mecanica", d.ManejoVentanas2 = "Abiertas", d.Recuperador = "SensibleConBypass";
      d.ControlVent = "Variador de frecuencia";
    });
    Ventilacion v = edificio.ObtenerVentilacion();
    // 10 and 6 add up to the 16 dwellings of the tests below.
    v.N_viviendas = 10, v.Tipologias[2][0] = 6, v.nrenovventilacion = 2;
    edificio.AsignarVentilacion(v);
    zona.Volumen_total_m3 = 500;
    zona.CAE.fill(1000);
    zona.CUTA.fill(2000);
  }
  float energia(int hora, float t, const char* modo = "SinFreecooling", float nrr = 100) {
    const float e = TFunBas::EnergiaVentilacion(edificio, hora, nrr, t, modo);
    EXPECT_EQ(zona.CV[hora], e);
    return e;
  }
};

TEST_F(VentiladoresPrueba, Residencial) {
  EXPECT_EQ(energia(1, 20), 25);
  EXPECT_EQ(zona.HBP[1], 1);
  // The by-pass limits are exclusive: exactly 15 or 30 C still goes through the recovery.
  EXPECT_EQ(energia(2, 15), 100);
  EXPECT_EQ(energia(3, 30), 100);
  EXPECT_EQ(zona.HBP[2] + zona.HBP[3], 0);
  EXPECT_EQ(energia(4, 20, "SinFreecooling", 400), 0); // open windows
  Datos([](DatosGenerales& d) { d.Tipologia_edificio = 1, d.Recuperador = "No"; });
  EXPECT_EQ(energia(4, 20), 1600);
  Datos([](DatosGenerales& d) { d.Tipologia_edificio = 0, d.TipoVentilacion2 = "Hibrida"; });
  EXPECT_EQ(energia(4, 20), 0);
  edificio.ObtenerCalculo()->MejoraEficienciaRecuperador = 75;
  zona.CAE.fill(360); // 0.1 m3/s against 1145 Pa, twice
  EXPECT_NEAR(energia(4, 20), 229, 1e-3);
  EXPECT_EQ(energia(4, 20, "SinFreecooling", 400), 0);
  Datos([](DatosGenerales& d) { d.Tipologia_edificio = 1; }); // 16 dwellings, each with its own
  zona.CAE.fill(16 * 360);
  EXPECT_NEAR(energia(4, 20), 16 * 229, 1e-2);
}

TEST_F(VentiladoresPrueba, Terciario) {
  Datos([](DatosGenerales& d) {
    d.Tipologia_edificio = 5, d.ManejoVentilacion = "TomaUT";
    d.Ventilacion = 3600, d.PerdPresionToma = 200, d.RendVentToma = 0.5f;
    d.CaudalUTA = 4000, d.Recuperador = "EntalpicoConBypass";
  });
  // 3600 m3/h is 1 m3/s; 1 * 200 Pa / 0.5 = 400 W.
  EXPECT_NEAR(energia(1, 20), 400, 0.01);
  Datos([](DatosGenerales& d) { d.RendVentToma = 0; });
  EXPECT_EQ(energia(1, 20), 0);

  // 2000 of 4000 m3/h in the air handling unit is half load, about 0.228 of full power.
  const float media = TFunBas::FraccionPotenciaVentilador(50, "Variador de frecuencia");
  EXPECT_NEAR(media, 3.5417 / 8 - 5.125 / 4 + 3.0333 / 2 - 0.45, 1e-5);
  Datos([](DatosGenerales& d) { d.ManejoVentilacion = "UTA"; });
  EXPECT_NEAR(energia(2, 10), 100 * media, 1e-3);
  EXPECT_EQ(zona.HBP[2], 0);
  EXPECT_NEAR(energia(2, 10, "ConFreecooling"), 25 * media, 1e-3);
  EXPECT_EQ(zona.HBP[2], 1);
  Datos([](DatosGenerales& d) { d.ManejoVentilacion = "UTAprimario_a_unid_terminales"; });
  EXPECT_NEAR(energia(3, 10, "ConFreecooling"), 100, 0.01); // full outdoor air, too cold to by-pass
  // 15 C is just above TminImp, 14; the 10 C of the line before is below it.
  EXPECT_NEAR(energia(3, 15, "ConFreecooling"), 25, 0.01);
  // An improvement brings its own fans: 1450 W for each m3/s, 2300 in a unit that moves all the air.
  edificio.ObtenerCalculo()->MejoraEficienciaRecuperador = 84;
  // Takes the 1000 m3/h of CAE; the next case takes the 2000 of CUTA, because there the unit moves
  // all the air.
  EXPECT_NEAR(energia(4, 10), 1000 * 1450 / 3600.0, 0.05);
  Datos([](DatosGenerales& d) { d.ManejoVentilacion = "UTA"; });
  EXPECT_NEAR(energia(4, 10), 2000 * 2300 / 3600.0, 0.05);
}

TEST(Ventiladores, FraccionDePotencia) {
  const auto fraccion = TFunBas::FraccionPotenciaVentilador;
  for (const char* control : {"Variador de frecuencia", "Control por compuertas"}) {
    EXPECT_NEAR(fraccion(100, control), 1, 1e-3);
    EXPECT_EQ(fraccion(0, control), 0);
    // Below 30 % the fraction stays constant down to, but not including, 0, where it is zero.
    EXPECT_EQ(fraccion(10, control), fraccion(29.9f, control));
  }
  EXPECT_NEAR(fraccion(30, "Variador de frecuencia"), 0.094, 1e-3);
  EXPECT_NEAR(fraccion(30, "Control por compuertas"), 0.668, 1e-3);
  EXPECT_EQ(fraccion(50, "otro"), 0);
}

TEST(NoHabitables, FactorDeReduccion) {
  const auto b = TFunBas::InterpolarFactorReduccion;
  // Up to 3 the table is interpolated; beyond it the factor drops at once, from 0.43 at 3 to 0.39
  // at 3.01.
  const struct {
    float relacion;
    const char *aislamiento, *ventilacion;
    float esperado;
  } casos[] = {{0.1f, "= Aislado", "Poco Vent", 0.94f},   {0.375f, "= Aislado", "Poco Vent", 0.895f},
               {3, "= Aislado", "Poco Vent", 0.43f},      {3.01f, "= Aislado", "Poco Vent", 0.39f},
               {1.625f, "- Aislado", "Muy Vent", 0.705f}, {0.75f, "+ Aislado", "Muy Vent", 0.98f}};
  for (const auto& c : casos) EXPECT_NEAR(b(c.relacion, c.aislamiento, c.ventilacion), c.esperado, 1e-6);

  const auto f = TFunBas::FactorVentilacionLocal;
  EXPECT_FLOAT_EQ(f(10, 10, 0), 0.5f);
  EXPECT_NEAR(f(10, 10, 4), 2.5 / 3.5, 1e-6);
  EXPECT_EQ(f(0, 10, 1), 1);
  EXPECT_FLOAT_EQ(f(10, 0, 1), 0.28f);
  // With no exchange on either side the quotient would be 0/0; the result is 0.
  EXPECT_EQ(f(0, 0, 1), 0);
}

} // namespace
