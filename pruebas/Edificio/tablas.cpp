#include "comun/edificios.h"
#include "Edificio/campos.h"
#include <gtest/gtest.h>
#include <set>

TEST(Tablas, LasAreasLleganACadaCampoUnaVez) {
  Recinto zona;
  std::set<const void*> vistos;
  for (const FamiliaAreas* familia : FAMILIAS_AREAS)
    for (int k = 1; k <= familia->tipos; ++k)
      for (int o = 0; o < familia->orientaciones; ++o)
        if (familia->campo[k - 1][o]) {
          EXPECT_TRUE(vistos.insert(&zona.Area(*familia, k, o)).second);
        }
  EXPECT_EQ(vistos.size(), 131u);
  for (const Ranura& r : RANURAS)
    if (r.reh) {
      EXPECT_TRUE(vistos.insert(&(zona.*r.reh)).second);
    }
  EXPECT_EQ(vistos.size() * sizeof(float), sizeof(AreasRecinto));

  EXPECT_EQ(&zona.Muro_ext_m2(4, 2), &zona.Muro_ext_sur_oeste_m2_4);
  EXPECT_EQ(&zona.Muro_ext_Var_m2(2, 5), &zona.Muro_ext_Var_este_m2_2);
  EXPECT_EQ(&zona.Cubierta_incl_Sombra_m2(3, 0), &zona.Cubierta_incl_norte_Sombra_m2_3);
  EXPECT_EQ(std::as_const(zona).Muro_ext_Var_m2(1, 0), 0);
}

TEST(Tablas, LosCodigosDeRanuraSonSuPosicion) {
  for (int i = 0; i < Ranura::NUMERO; ++i) EXPECT_EQ(IndiceRanura(RANURAS[i].codigo), i);
  EXPECT_EQ(IndiceRanura("MuroOtro5"), 8);
  EXPECT_EQ(IndiceRanura("MuroOtro2"), 9);
  EXPECT_EQ(IndiceRanura("SueloOtro3"), 41);
  EXPECT_EQ(IndiceRanura("MuroExt9"), Ranura::MuroExt9);
  for (const char* ajeno : {"", "MuroOtro4", "muroext1", "MuroExt1 "}) EXPECT_EQ(IndiceRanura(ajeno), -1);
}

TEST(Tablas, LosPerfilesPorFamiliaYTipoDeDia) {
  DatosGenerales g;
  std::set<const void*> vistos;
  for (int f = 0; f < 8; ++f)
    for (int d = 1; d <= 9; ++d) vistos.insert(&g.Perfil(f, d));
  EXPECT_EQ(vistos.size(), 72u);
  EXPECT_EQ(&g.Perfil(PERFIL_CTRh, 3), &g.CTRhDomingo);
  EXPECT_EQ(std::as_const(g).Perfil(PERFIL_CIlu, 0), PerfilHorario{});
}

TEST(Campos, UnaSeccionMezclaRegistros) {
  static constexpr Campo<FichaEdificio> seccion[] = {
      {"Provincia", dato<&Localizacion::Provincia>},
      {"Volumen_total_m3", dato<&DatosRecinto::Volumen_total_m3>, 1},
      {"Muro_ext_sur_m2", area<MURO_EXT, 3>, 1},
      {"U_Muro_ext_W_m2K", [](FichaEdificio& f, int k) -> Valor { return &f.U[Ranura::MuroExt1 + k - 1]; },
       2},
      {"Renovacion_Buhardilla",
       dato<&Construccion::Renovacion_Buhardilla1, &Construccion::Renovacion_Buhardilla2>, 0, 0, "",
       NIVELES_RENOVACION},
  };
  Edificio e;
  LlenarEdificio(e);
  FichaEdificio ficha(e);
  *std::get<std::string*>(seccion[0].valor(ficha, 0)) = "Soria";
  *std::get<float*>(seccion[1].valor(ficha, 0)) = 99;
  *std::get<float*>(seccion[2].valor(ficha, 5)) = 7;
  *std::get<float*>(seccion[3].valor(ficha, 2)) = 0.4f;
  *std::get<int*>(seccion[4].valor(ficha, 2)) = 3;

  Edificio cambiado(e);
  ficha.Guardar(cambiado);
  EXPECT_EQ(Diferencias(e, cambiado),
            (std::vector<std::string>{"Localizacion", "Construccion", "Recinto 0", "composicion MuroExt2"}));
  EXPECT_EQ(cambiado.ObtenerLocalizacion().Provincia, "Soria");
  EXPECT_EQ(cambiado.ObtenerRecinto(0)->Volumen_total_m3, 99);
  EXPECT_EQ(cambiado.ObtenerRecinto(0)->Muro_ext_sur_m2_5, 7);
  EXPECT_EQ(cambiado.ObtenerComposicion(Ranura::MuroExt2)->U_W_m2K, 0.4f);
  EXPECT_EQ(cambiado.ObtenerConstruccion().Renovacion_Buhardilla2, 3);
}
