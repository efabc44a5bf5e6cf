/*
 * Holds the tables that describe a building to what they promise: area families, slot codes and
 * enclosure families must cover their subject once and without gaps. The last test follows edits
 * through a set of field descriptors into a sheet and from there into a building.
 */
#include "comun/edificios.h"
#include "Edificio/campos.h"
#include "Edificio/cerramientos.h"
#include <algorithm>
#include <gtest/gtest.h>
#include <set>

TEST(Tablas, LasFamiliasSonTodasLasAreas) {
  const Recinto zona;
  std::set<const void*> vistos;
  // The set keeps addresses, so two families that name the same member count once and the size sum
  // below falls short.
  for (const FamiliaAreas* familia : FAMILIAS_AREAS) vistos.insert(&(zona.*familia->areas));
  EXPECT_EQ(vistos.size() * sizeof(Areas) + sizeof zona.Reh, sizeof(AreasRecinto));
}

TEST(Tablas, LosCodigosDeRanuraSonSuPosicion) {
  for (int i = 0; i < Ranura::NUMERO; ++i) EXPECT_EQ(IndiceRanura(RANURAS[i].codigo), i);
  // The position follows the table and not the digit: MuroOtro5 stands at 8, before MuroOtro2 at
  // 9.
  EXPECT_EQ(IndiceRanura("MuroOtro5"), 8);
  EXPECT_EQ(IndiceRanura("MuroOtro2"), 9);
  EXPECT_EQ(IndiceRanura("SueloOtro3"), 41);
  EXPECT_EQ(IndiceRanura("MuroExt9"), Ranura::MuroExt9);
  for (const char* ajeno : {"", "MuroOtro4", "muroext1", "MuroExt1 "}) EXPECT_EQ(IndiceRanura(ajeno), -1);
}

TEST(Tablas, CadaRanuraEsDeUnCerramiento) {
  for (int i = 0; i < Ranura::NUMERO; ++i)
    EXPECT_EQ(std::ranges::count_if(CERRAMIENTOS, [&](auto& f) { return f.TipoDe(i) > 0; }), 1)
        << RANURAS[i].codigo;
  for (const FamiliaCerramientos& f : CERRAMIENTOS)
    if (f.contacto == Contacto::Local) {
      EXPECT_EQ(PielDe(f).contacto, Contacto::PielLocal) << f.clave;
      EXPECT_EQ(PielDe(f).parte, f.parte) << f.clave;
    }
}

TEST(Campos, UnaSeccionMezclaRegistros) {
  // Each getter takes the sheet and an index and yields a typed pointer. Index 2 selects MuroExt2
  // in the U field, since the lambda subtracts 1, and the second of the two Renovacion members.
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

  // Copied from e after the writes above; the differences found below show that the edits stay in
  // the sheet until Guardar.
  Edificio cambiado(e);
  ficha.Guardar(cambiado);
  EXPECT_EQ(Diferencias(e, cambiado),
            (std::vector<std::string>{"Localizacion", "Construccion", "Recinto 0", "composicion MuroExt2"}));
  EXPECT_EQ(cambiado.ObtenerLocalizacion().Provincia, "Soria");
  EXPECT_EQ(cambiado.ObtenerRecinto(0)->Volumen_total_m3, 99);
  EXPECT_EQ(cambiado.ObtenerRecinto(0)->Muro_ext_m2(5, SUR), 7);
  EXPECT_EQ(cambiado.ObtenerComposicion(Ranura::MuroExt2)->U_W_m2K, 0.4f);
  EXPECT_EQ(cambiado.ObtenerConstruccion().Renovacion_Buhardilla2, 3);
}
