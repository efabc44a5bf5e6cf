// Demands beside published ones, and buildings of several spaces.
#include "comun/casa.h"
#include "Edificio/textos.h"
#include <gtest/gtest.h>
#include <numeric>

// A house of two storeys beside the official reference demands of new houses. They stand for the building
// code of 2006, stricter where winters are harder: one envelope for all zones would part from them. Windows:
// the limits of 2013.
TEST(Referencias, CasaNuevaEnCincoZonas) {
  const struct {
    const char *zona, *provincia;
    float muro, cubierta, suelo, hueco; // W/m2K
    double calor, frio;                 // kWh/m2
  } casos[] = {{"A3", "Málaga", 0.94f, 0.50f, 0.53f, 5.7f, 24.7, 21.5},
               {"B3", "Valencia/València", 0.82f, 0.45f, 0.52f, 4.2f, 33.5, 21.5},
               {"C2", "Barcelona", 0.73f, 0.41f, 0.50f, 3.1f, 53.3, 10.6},
               {"D3", "Madrid", 0.66f, 0.38f, 0.49f, 2.7f, 78.0, 21.5},
               {"E1", "Burgos", 0.57f, 0.35f, 0.48f, 2.5f, 103.3, 0}};
  for (const auto& caso : casos) {
    Casa casa(caso.zona, caso.provincia);
    casa.edificio().ObtenerComposicion(Ranura::MuroExt1)->U_W_m2K = caso.muro;
    casa.edificio().ObtenerComposicion(Ranura::TechoExt1)->U_W_m2K = caso.cubierta;
    casa.edificio().ObtenerComposicion(Ranura::SueloTerr1)->U_W_m2K = caso.suelo;
    casa.ventana.U_cristal_W_m2K = casa.ventana.U_marco_W_m2K = caso.hueco;
    casa.ventana.FS_cristal_tanto_por_uno = 0.75f;
    casa.z.Suelo_habitable_m2 = 140;
    casa.z.Volumen_total_m3 = 378;
    casa.z.Cubierta_horiz_sol_m2(1) = casa.z.Suelo_al_terreno_m2(1) = 70;
    casa.z.Perimetro_Ext_Suelo_Terreno_m(1) = 34;
    for (const auto& [orientacion, fachada, ventanas] :
         {std::tuple{0, 54.0f, 2}, {1, 37.8f, 2}, {3, 54.0f, 5}, {5, 37.8f, 2}}) {
      casa.ventana.Columnas[orientacion].AnadirVentanas(ventanas, &casa.z);
      casa.z.Muro_ext_m2(1, orientacion) = fachada - float(ventanas) * 1.8f;
    }
    Ventilacion v = casa.edificio().ObtenerVentilacion();
    v.nrenovventilacion = 0.63f;
    casa.edificio().AsignarVentilacion(v);
    ASSERT_TRUE(casa.Calcular());
    EXPECT_NEAR(casa.c().Demanda[ServicioEnergia::Calefaccion][0], caso.calor, 6) << caso.zona;
    EXPECT_NEAR(casa.c().Demanda[ServicioEnergia::Refrigeracion][0], caso.frio, 2.5) << caso.zona;
  }
}

// Outdoor air serves every space alike, though only the first one keeps an account of its moisture.
TEST(Referencias, RecintosIgualesPidenLoMismo) {
  Casa casa;
  AplicarUsoModo(casa.edificio(), "12hA");
  casa.Datos([](DatosGenerales& d) {
    d.Tipologia_edificio = 8;
    d.ManejoVentilacion = AIRE_PRIMARIO_INDEP;
    d.TipoCO2 = CO2_COEF_FREE;
    d.UTAFreeCooling = FREE_ENTALPICO;
    for (float& parte : d.Perfil(PERFIL_CNR, 1)) parte *= 0.3f; // what free cooling may raise
  });
  Construccion obra = casa.edificio().ObtenerConstruccion();
  obra.Longitud_puentes_termicos_modo = "Facilitados"; // the first space takes them all
  casa.edificio().AsignarConstruccion(obra);
  auto* otro = new Recinto(casa.z);
  casa.edificio().AnadirRecinto(otro);
  ASSERT_TRUE(casa.Calcular());
  const auto frio = [](const Recinto& z) { return std::accumulate(z.DREF.begin(), z.DREF.end(), 0.0); };
  EXPECT_GT(frio(casa.z), 1000);
  EXPECT_NEAR(frio(*otro), frio(casa.z), 1);
}
