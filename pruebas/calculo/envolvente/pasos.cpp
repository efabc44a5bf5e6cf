// Steps that prepare the envelope, each with figures worked by hand.
#include "calculo/cargas/demanda_hora.h"
#include "calculo/envolvente/elementos.h"
#include "calculo/envolvente/preparacion.h"
#include "calculo/envolvente/sombras_remotas.h"
#include "comun/casa.h"
#include "Ufunbas/transmitancias.h"
#include "Ufunbas/u_cerramiento.h"
#include <gtest/gtest.h>
#include <numeric>

namespace {
// The lambda works on a local Construccion, which then goes back whole through
// AsignarConstruccion. Fields it leaves alone return as they were read.
template <class Cambio> void Construir(Casa& casa, Cambio cambio) {
  Construccion obra = casa.edificio().ObtenerConstruccion();
  cambio(obra);
  casa.edificio().AsignarConstruccion(obra);
}
} // namespace

// One house goes through two texts and two improvement settings. Each call has to start again from
// the U of the composition: built on the U of the pass before, the added resistances would pile
// up.
TEST(Envolvente, TransmitanciaConSusResistenciasSuperficiales) {
  Casa casa;
  SumarSuperficiesVolumenes(casa.c());
  EXPECT_NEAR(casa.c().FactorAlturaLibre, 2.5 / 2.7, 1e-6);
  const struct {
    int ranura;
    // An anadida of 0 marks elements that the improvements must not reach, such as TechoInt1 or
    // MuroExt6.
    double rs, anadida; // of each element; what an improvement adds
  } casos[] = {
      {Ranura::TechoExt1, 0.14, 1},    {Ranura::TechoVent1, 0.20, 1},  {Ranura::TechoInt1, 0.20, 0},
      {Ranura::MuroExt1, 0.17, 0.5},   {Ranura::MuroExt6, 0.17, 0},    {Ranura::MuroTerr1, 0.13, 0.5},
      {Ranura::MuroOtro1, 0.26, 0},    {Ranura::SueloExt1, 0.21, 1.5}, {Ranura::SueloTerr1, 0.17, 1.5},
      {Ranura::SueloVent1, 0.34, 1.5}, {Ranura::SueloInt3, 0.34, 0},   {Ranura::MuroExt8, 0.34, 0}};
  for (const auto& caso : casos) casa.edificio().ObtenerComposicion(caso.ranura)->U_W_m2K = 0.5f;
  for (const char* real : {"Si", "No"}) {
    Construir(casa, [&](Construccion& o) { o.TextoSi = real; });
    for (const bool mejora : {false, true}) {
      casa.c().MejoraRCubiertas = mejora;
      casa.c().MejoraRMuros = mejora * 0.5f;
      casa.c().MejoraRSuelos = mejora * 1.5f;
      CalcularTransmitancias(casa.c());
      for (const auto& caso : casos) {
        // A U of 0.5 is a resistance of 2. With "Si" it stands as entered; with "No" 0.17 is taken
        // out and the element's own rs put in. TechoExt1: 2 - (0.17 - 0.14) = 1.97, so U = 0.5076;
        // improved, 2.97 and 0.3367.
        const double r = 2 - (std::string(real) == "Si" ? 0 : 0.17 - caso.rs) + mejora * caso.anadida;
        EXPECT_NEAR(casa.c().U[caso.ranura], 1 / r, 1e-5) << RANURAS[caso.ranura].codigo << real << mejora;
      }
    }
  }
  // The last pass left the improvements on, yet a composition with U 0 must stay at 0 and not turn
  // into the inverse of the added resistance.
  casa.edificio().ObtenerComposicion(Ranura::MuroExt1)->U_W_m2K = 0;
  CalcularTransmitancias(casa.c());
  EXPECT_EQ(casa.c().U[Ranura::MuroExt1], 0);
}

TEST(Envolvente, RespuestaDeLosMuros) {
  Casa casa;
  // Assigning through the base reference clears the areas and leaves the rest of the zone as Casa
  // set it.
  static_cast<AreasRecinto&>(casa.z) = {};
  casa.z.Muro_ext_m2(1, NORTE) = 10;
  CalcularTransmitancias(casa.c());
  CalcularFactoresRespuesta(casa.c());
  const auto& norte = casa.z.FactoresRespuesta[1];
  EXPECT_NEAR(norte[0], -50.613235, 1e-4);
  EXPECT_NEAR(norte[1], 17.919012, 1e-4);
  EXPECT_NEAR(norte[3], 6.320832, 1e-4);
  EXPECT_NEAR(std::accumulate(norte.begin(), norte.end(), 0.0), -5, 1e-4); // minus the conductance
  // Row 0 holds the total over the elements, so with a single wall in the house it equals row 1
  // exactly.
  EXPECT_EQ(casa.z.FactoresRespuesta[0], norte);
  EXPECT_NEAR(casa.z.UAElementos[0], 5, 1e-5);
  // Slabs keep heat, they lose none.
  const auto& forjados = casa.z.FactoresRespuestaForjados;
  EXPECT_NEAR(std::accumulate(forjados.begin(), forjados.end(), 0.0), 0, 1e-2);

  // A crawl space counts as a well ventilated room as large as the floor.
  casa.z.Suelo_vacio_sanitario_m2(1) = 20;
  casa.edificio().ObtenerComposicion(Ranura::SueloOtro1)->U_W_m2K = 1;
  CalcularTransmitancias(casa.c());
  CalcularFactoresRespuesta(casa.c());
  // The composition alone would give 20 W/K. The space beneath raises its resistance from 1 to
  // 1.4, which leaves 14.29 W/K.
  EXPECT_NEAR(casa.z.UAElementos[16], 20 / 1.4, 1e-4);
  for (int j = 0; j < 24; ++j) {
    double suma = 0;
    // The sum starts at row 1, since row 0 is the total that it is compared with.
    for (int fila = 1; fila < 19; ++fila) suma += casa.z.FactoresRespuesta[fila][j];
    EXPECT_NEAR(casa.z.FactoresRespuesta[0][j], suma, 1e-4);
  }
}

// Behind an element towards an unheated room stands its own outer skin, and no other.
TEST(Envolvente, CadaLocalTieneSuPielExterior) {
  const struct {
    const FamiliaAreas &elemento, &piel;
    int tipo, ranura, exterior;
  } locales[] = {
      {MURO_OTRO_LOCAL, MURO_OTRO_LOCAL_EXT, 1, Ranura::MuroOtro3, Ranura::MuroExt6},
      {MURO_OTRO_LOCAL, MURO_OTRO_LOCAL_EXT, 2, Ranura::MuroOtro7, Ranura::MuroExt7},
      {CUBIERTA_TECHO_VENTILADO, CUBIERTA_BUHARDILLA_EXT, 1, Ranura::TechoVent1, Ranura::TechoVent2},
      {CUBIERTA_TECHO_VENTILADO, CUBIERTA_BUHARDILLA_EXT, 2, Ranura::TechoVent3, Ranura::TechoVent4},
      {SUELO_OTRO_LOCAL, SUELO_OTRO_LOCAL_EXT, 1, Ranura::SueloVent1, Ranura::MuroExt8},
      {SUELO_OTRO_LOCAL, SUELO_OTRO_LOCAL_EXT, 2, Ranura::SueloVent3, Ranura::MuroExt9}};
  for (const auto& l : locales) {
    Casa casa;
    static_cast<AreasRecinto&>(casa.z) = {};
    casa.z.Area(l.elemento, l.tipo) = casa.z.Area(l.piel, l.tipo) = 20;
    // With the same U everywhere, a change in the loss can come from nothing but the one skin
    // altered below.
    for (int i = 0; i < Ranura::NUMERO; ++i) casa.edificio().ObtenerComposicion(i)->U_W_m2K = 1;
    // Response factors are built on the transmittances, so both steps run again, in this order,
    // after a U changes. Minus the sum of row 0 is the steady loss of the zone per degree.
    const auto perdida = [&] {
      CalcularTransmitancias(casa.c());
      CalcularFactoresRespuesta(casa.c());
      const auto& todos = casa.z.FactoresRespuesta[0];
      return -std::accumulate(todos.begin(), todos.end(), 0.0);
    };
    const double antes = perdida();
    EXPECT_GT(antes, 0);
    for (const auto& otro : locales) {
      float& u = casa.edificio().ObtenerComposicion(otro.exterior)->U_W_m2K;
      u = 0.2f;
      // Both loops walk the same array by reference, so equal addresses mean the room's own skin.
      // Its fall from 1 to 0.2 must save over a tenth; the skins of the other rows must leave the
      // very same number.
      if (&otro == &l)
        EXPECT_LT(perdida(), 0.9 * antes) << RANURAS[otro.exterior].codigo;
      else
        EXPECT_EQ(perdida(), antes) << RANURAS[otro.exterior].codigo;
      // Back to 1, or the next skin would be tried with this one still insulated and could not
      // match antes.
      u = 1;
    }
  }
}

TEST(Envolvente, PuentesTermicos) {
  Casa casa("C3", "Granada");
  Construir(casa, [](Construccion& o) {
    o.Def_Puentes_termicos = 0;
    o.Long_pilares_Norte = 4;
    o.Long_pilares_Este = 6;
    o.Longitud_esquinas_sal_menos_ent = 20;
    o.Perimetro_forjados = 40;
    o.Perimetro_suelo_terreno = 30;
    o.Perimetro_suelo_ext = 0;
    o.Perimetro_cubiertas = 50;
    o.Perimetro_huecos = 60;
    o.U_L_Puentes_pilares = 0.5f;
    o.U_L_Puentes_esquina_saliente = 0.1f;
    o.U_L_Puentes_forjados = 0.6f;
    o.U_L_Puentes_suelo_terreno = 0.3f;
    o.U_L_Puentes_suelo_exterior = 0.9f;
    o.U_L_Puentes_cubiertas = 0.4f;
    o.U_L_Puentes_ventanas = 0.2f;
  });
  // Mode 0 uses the coefficients entered above: pillars (4 + 6) x 0.5 = 5, corners 20 x 0.1 = 2,
  // slabs 40 x 0.6 = 24, roofs 50 x 0.4 = 20, openings 60 x 0.2 = 12. Mode 3 lowers the pillars to
  // 0.4, mode 4 the openings to 11.4, mode 2 both, and mode 1 changes the other terms as well.
  const struct {
    int modo;
    double h;
  } casos[] = {{0, 5 + 2 + 24 + 3 + 20 + 12},
               {1, 0.4 + 3.2 - 1.2 + 1.2 + 9.5 + 11.4},
               {2, 0.4 + 2 + 24 + 3 + 20 + 11.4},
               {3, 0.4 + 2 + 24 + 3 + 20 + 12},
               {4, 5 + 2 + 24 + 3 + 20 + 11.4}};
  for (const auto& caso : casos) {
    casa.c().MejoraPuentesTermicos = float(caso.modo);
    // The same house serves the five modes, so the coefficient must be worked out afresh here; a
    // sum carried over would show in the second case.
    CalcularParametrosZonaClimatica(casa.c());
    EXPECT_NEAR(casa.z.CoefPuentesTermicos, caso.h, 1e-4) << caso.modo;
  }
}

TEST(Envolvente, HuecosAntesDelCalculo) {
  Casa casa;
  auto& v = casa.ventana;
  v.Ancho_m = 2;
  v.Alto_m = 1;
  // At 0 the boxes do count: 3 boxes x 4.6 m x 3 m3/h give the 41.4 expected below.
  v.Existe_Caja_persiana = 0;
  v.Vinf_Caja_de_persiana_m3_h = 3;
  v.Columna_sur->AnadirVentanas(3, &casa.z);
  valores_type mapa;
  RegistrarSemitransparentes(casa.c(), mapa);
  CalcularPermeabilidadHuecos(casa.c());
  EXPECT_NEAR(casa.z.InfiltracionCajasPersiana, 41.4, 1e-4); // 3 boxes, twice 2,3 m each
  EXPECT_NEAR(casa.z.InfiltracionVentanas, 27 * 6, 1e-4);

  CalcularFactoresSombraHuecos(casa.c());
  CalcularPerfilesHuecos(casa.c());
  // A lowered blind adds a resistance of 0.165 over 30 % of the window, and 1 / (1/u + 0.165) is u
  // / (1 + 0.165 u). With u = 3 the factor would be 0.3 / 1.495 + 0.7 = 0.90.
  const double u = TFunBas::CalcularUHueco(v), bajada = 0.3 / (1 + 0.165 * u) + 0.7;
  for (int h = 1; h <= 24; ++h) { // blinds are down by day in summer, by night in winter
    EXPECT_NEAR(casa.z.UAHuecosVerano[h], 6 * u * (h >= 6 && h <= 21 ? bajada : 1), 1e-4) << h;
    EXPECT_NEAR(casa.z.UAHuecosInvierno[h], 6 * u * (h >= 8 && h <= 15 ? 1 : bajada), 1e-4) << h;
  }
  EXPECT_NEAR(v.FS_hueco, 0.9 * 0.7 + 0.1 * 0.028 * 2.2, 1e-5);

  // Whatever is drawn before the glass keeps it warm.
  v.Indice_tipo_control_Invierno = 3;
  // Copied before the loop, because each pass works out the hourly values again. Here the divisor
  // applies in full, without the 30 % share of the blind.
  const double plano = v.U_horas_invierno[1];
  for (const int sombra : {2, 5, 8, 11, 13}) {
    v.Indice_tipo_sombra_movil = sombra;
    CalcularFactoresSombraHuecos(casa.c());
    EXPECT_NEAR(v.U_horas_invierno[1], plano / (1 + 0.165 * u), 1e-4) << sombra;
  }
}

TEST(Envolvente, MapaDeElementos) {
  Casa casa;
  // Roofs and walls are scaled by this factor, 50 m2 to 46.67 and 30 to 28, while the ground floor
  // keeps its 80.
  casa.c().FactorAlturaLibre = 0.9333333f;
  auto& z = casa.z;
  static_cast<AreasRecinto&>(z) = {};
  z.Cubierta_horiz_sol_m2(1) = 50;
  z.Cubierta_horiz_sombra_m2(1) = 20;
  z.Cubierta_incl_m2(3, SUROESTE) = 10;
  z.Cubierta_buhardilla_ext_m2(1) = 25; // an attic whose ceiling is missing
  z.Cubierta_terreno_m2(2) = 40;
  z.Muro_ext_m2(1, OESTE) = 30;
  z.Muro_ext_Var_m2(1, OESTE) = 10;
  // Adiabatic walls get no entry in the map, so these 90 m2 must not turn up below.
  z.Muro_adiabatico_m2(1) = 90;
  z.Suelo_al_terreno_m2(3) = 80;
  casa.ventana.Tipo_de_hueco = 2;
  casa.ventana.Columna_sur->AnadirVentanas(2, &z);
  valores_type mapa;
  RegistrarOpacos(casa.c(), mapa);
  RegistrarSemitransparentes(casa.c(), mapa);
  RegistrarOtrosElementos(casa.c(), mapa);
  const struct {
    const char *clave, *familia, *elemento, *orientacion;
    // What segunda holds depends on the family: the shaded part of a flat roof, the Var area of a
    // wall, the outer skin of an attic.
    double superficie, segunda;
  } casos[] = {{"0-CargaInterna", "CargaInterna", "", "", 0, 0},
               {"0-CubAbuarL_B", "Cubiertas", "AbuarL_B1", "", 0, 23.33333},
               {"0-CubHzExt", "Cubiertas", "HzExt1", "HORIZONTAL", 46.66667, 18.66667},
               {"0-CubIncli30SO3", "Cubiertas", "Incli303", "SUROESTE", 9.333333, 0},
               {"0-CubTerreno2", "Cubiertas", "Terreno2", "", 37.33333, 37.33333},
               {"0-LS-G-1", "G-1", "1", "SUR", 3.6, 0},
               {"0-Muro1O", "Muros", "Muro1", "OESTE", 28, 9.333333},
               {"0-PuentesT", "PuentesT", "", "", 0, 0},
               {"0-SueloTerreno3", "Suelos", "Terreno3", "", 80, 0},
               {"0-Ventilacion", "Ventilacion", "", "", 0, 0}};
  // This has to stop the test on a mismatch, since the loop advances through map and table
  // together and would run past the end of a shorter map. The table is sorted by key, as the map
  // yields its entries.
  ASSERT_EQ(mapa.size(), std::size(casos));
  auto entrada = mapa.begin();
  for (const auto& caso : casos) {
    const auto& [clave, v] = *entrada++;
    EXPECT_EQ(clave, caso.clave);
    EXPECT_EQ(v.Familia, caso.familia) << clave;
    EXPECT_EQ(v.Elemento, caso.elemento) << clave;
    EXPECT_EQ(v.Orientacion, caso.orientacion) << clave;
    EXPECT_NEAR(v.Superficie, caso.superficie, 1e-4) << clave;
    EXPECT_NEAR(v.SuperficieSombraRemota, caso.segunda, 1e-4) << clave;
  }
}

TEST(Envolvente, SombraDeObstaculos) {
  enum { O = 1, SO, S, SE, E };
  Casa casa;
  Localizacion l = casa.edificio().ObtenerLocalizacion();
  l.latitud = 40;
  casa.edificio().AsignarLocalizacion(l);
  auto& v = casa.ventana;
  for (ColumnaHuecos* columna : {v.Columna_sur, v.Columna_oeste}) {
    columna->AnadirVentanas(7, &casa.z);
    columna->Separacion_ventanas_vertical = 3;
    columna->Altura_obstaculo_propio = 20;
  }
  // In December the shadow reaches 20 - 12 x tan 26.55 = 14.0 m up the front. Windows 3 m apart
  // start at 0, 3, 6, 9 and 12 m, so five are touched. In June the result is negative and none is.
  v.Columna_sur->Distancia_obstaculo_propio = 12;
  // In June 20 - 10 x tan 38.25 = 12.1 m, just enough to touch the fifth window.
  v.Columna_oeste->Distancia_obstaculo_propio = 10;
  // The sun stands 26,55 degrees high in the south in December, 73,45 in June; 38,25 in the west in June.
  EXPECT_EQ(VentanasSombreadasObstaculo(casa.edificio(), 0, S, S, 12), 5);
  EXPECT_EQ(VentanasSombreadasObstaculo(casa.edificio(), 0, S, S, 6), 0);
  EXPECT_EQ(VentanasSombreadasObstaculo(casa.edificio(), 0, O, O, 6), 5);
  EXPECT_EQ(VentanasSombreadasObstaculo(casa.edificio(), 0, O, O, 12), 0); // it never gets there

  ObstaculosRemotos r;
  r.Sur_Altura = 20;
  r.Sur_Distancia = 12;
  casa.edificio().AsignarObstaculosRemotos(r);
  casa.c().AlturaEdificio = 15;
  // The same 14.0 m of shadow over a building of 15 m: 0.934.
  EXPECT_NEAR(FraccionSombraObstaculoRemoto(casa.c(), S, 12), 0.934, 0.001);
  EXPECT_EQ(FraccionSombraObstaculoRemoto(casa.c(), S, 6), 0);
  // East, where no obstacle was entered, answers -1, which a caller must tell apart from the 0 of
  // an obstacle that casts no shade.
  EXPECT_EQ(FraccionSombraObstaculoRemoto(casa.c(), E, 12), -1);
  EXPECT_NEAR(SuperficieSombraMuro(true, 0.5f, 30, 10, false), 15, 1e-5);
  EXPECT_NEAR(SuperficieSombraMuro(false, 0.5f, 30, 10, false), 20, 1e-5);
  EXPECT_NEAR(SuperficieSombraMuro(true, 0.5f, 30, 10, true), 17.5, 1e-5);
  // At the equator and in the far north it ends with a number of windows.
  for (float latitud : {0.0f, 70.0f, 90.0f, -90.0f}) {
    l.latitud = latitud;
    casa.edificio().AsignarLocalizacion(l);
    // The whole year is needed: at the poles the sun stays below the horizon for half of it, and
    // at the equator it passes to the north.
    for (int mes = 1; mes <= 12; ++mes)
      for (const int d : {S, SO, SE}) {
        const int n = VentanasSombreadasObstaculo(casa.edificio(), 0, S, d, mes);
        EXPECT_TRUE(n >= 0 && n <= 7);
      }
  }
}

TEST(Envolvente, FlujoPorElTerreno) {
  DatosClimaticos clima;
  clima.TemperaturaMediaAnual = 15, clima.AmplitudTemperaturaMensual = 8;
  EXPECT_NEAR(FlujoTerrenoMuro({10, 2, 3}, clima, 1), -84.78, 0.01);
  EXPECT_NEAR(FlujoTerrenoSuelo({10, 2, 3}, clima, 4400), -55.22, 0.01); // July
  Casa casa;
  // The factor rises in a straight line from 0.5 at 20 degrees to 1.5 at 25 and is held at both
  // ends: 0.5 + (22.5 - 20) / 5 = 1.
  const std::pair<float, float> factores[] = {{18, 0.5f}, {20, 0.5f}, {22.5f, 1}, {25, 1.5f}, {30, 1.5f}};
  for (auto [t, factor] : factores) {
    // The factor asked for hour 10 reads entry 9, the one before it.
    casa.z.TSL[9] = t;
    EXPECT_NEAR(FactorTemperaturaSueloTerreno(casa.z, 10), factor, 1e-6);
  }
}
