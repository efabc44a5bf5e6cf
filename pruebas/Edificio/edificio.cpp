/*
 * Checks how a building owns, copies, compares and discards its parts. Several tests fill a
 * building with the shared helper, copy it and ask Diferencias for the names of the parts that
 * differ, an empty list meaning none. The others follow the links between parts: materials shared
 * by constructions, and windows that each point to a zone. Those links must lead into the building
 * that holds them, also after a copy or a removal.
 */
#include "comun/edificios.h"
#include <functional>
#include <gtest/gtest.h>

using Lista = std::vector<std::string>;

TEST(Edificio, NuevoTieneLoMinimo) {
  Edificio e;
  EXPECT_EQ(e.NumeroRecintos(), 1);
  EXPECT_EQ(e.ObtenerRecinto(0)->Edificio, &e);
  EXPECT_EQ(e.NumeroHuecos(), 1);
  EXPECT_EQ(e.ObtenerHuecos(0)->Edificio, &e);
  EXPECT_EQ(e.NumeroMateriales() + e.NumeroSistemas(), 0);
  EXPECT_EQ(e.ObtenerCalculo(), nullptr);
  for (int i = 0; i < Ranura::NUMERO; ++i) EXPECT_EQ(e.ObtenerComposicion(i)->Nombre, "No definido");
  EXPECT_EQ(e.ObtenerDatosGenerales().FechaCreacion.size(), 10u);
}

TEST(Edificio, CopiaTodoLoQueLoDescribe) {
  Edificio original;
  original.AnadirRecinto(new Recinto);
  LlenarEdificio(original);
  Recinto& zona = *original.ObtenerRecinto(1);
  zona.Nombre_recinto = "Locales";
  // Three values of 3 at distant positions: the sum of 9 expected below needs them all to survive
  // the copy.
  zona.DACS[1] = zona.DIFT[8760] = zona.TDS5[8761] = 3;
  zona.ASF[1] = zona.CV[1] = 5;
  zona.UAHuecosVerano = {1, 2};
  original.ObtenerHuecos(0)->Columna_norte->AnadirVentanas(1, &zona);
  original.ObtenerHuecos(0)->U_hueco = 2.9f;
  original.ObtenerSistema(0)->ObtenerInstalacion(0)->Servicio = "ACS";
  original.AnadirMaterial(new material("Sin usar", 1, 1, 1, 1, "", 0, 0, "", "", "", ""), nullptr);

  Edificio copia(original);
  // Empty although the unused material and several results are not carried over, as the checks
  // below show: the comparison passes over those.
  EXPECT_EQ(Diferencias(original, copia), Lista{});
  EXPECT_EQ(original.NumeroHuecos(), 2);
  // The window added above belongs to the second zone. The copy must point to its own zones, in
  // the same order, not to those of the original.
  EXPECT_EQ(copia.ObtenerHuecos(0)->Columna_norte->Recintos,
            (std::vector{copia.ObtenerRecinto(0), copia.ObtenerRecinto(0), copia.ObtenerRecinto(1)}));
  EXPECT_EQ(copia.NumeroMateriales(), 2); // without the unused one; both brick layers share theirs
  EXPECT_EQ(copia.ObtenerMaterial(0)->ObtenerUsos(), 2);

  // Of the results, what a copy keeps and what it leaves.
  const Recinto& otra = *copia.ObtenerRecinto(1);
  EXPECT_EQ(otra.Edificio, &copia);
  EXPECT_EQ(otra.DACS[1] + otra.DIFT[8760] + otra.TDS5[8761], 9);
  EXPECT_EQ(otra.ASF[1] + otra.CV[1], 0);
  EXPECT_EQ(otra.UAHuecosVerano[0], 0);
  EXPECT_EQ(otra.UAHuecosVerano[1], 2);
  EXPECT_EQ(copia.ObtenerHuecos(0)->U_hueco, 0);
  EXPECT_EQ(copia.ObtenerSistema(0)->ObtenerInstalacion(0)->Servicio, "");
}

// Each change in a copy shows in the comparison and leaves the original alone.
TEST(Edificio, LaComparacionVeCadaCambio) {
  struct Caso {
    Lista diferencias;
    std::function<void(Edificio&)> cambiar;
  };
  // Makes a change out of three steps: read a record, edit it, store it. The captures are copies,
  // so the function returned can be kept in the table after this call ends.
  auto registro = [](auto leer, auto guardar, auto cambiar) {
    return [=](Edificio& e) {
      // A plain auto holds a copy even if the getter returns a reference, so nothing reaches the
      // building until guardar runs.
      auto r = std::invoke(leer, e);
      cambiar(r);
      std::invoke(guardar, e, r);
    };
  };
  // Each list must match in full, so a change may report its own part and nothing else. Columns
  // are named by number: Columna_sur is 3 and Columna_este 5.
  const Caso casos[] = {
      {{"Localizacion"},
       registro([](Edificio& e) { return e.ObtenerLocalizacion(); }, &Edificio::AsignarLocalizacion,
                [](auto& r) { r.asnm = 1; })},
      {{"DatosGenerales"},
       registro([](Edificio& e) { return e.ObtenerDatosGenerales(); }, &Edificio::AsignarDatosGenerales,
                [](auto& r) { r.Perfil(PERFIL_CCAC, 9)[24] = -1; })},
      {{"Construccion"},
       registro([](Edificio& e) { return e.ObtenerConstruccion(); }, &Edificio::AsignarConstruccion,
                [](auto& r) { r.Anchura_pilar = 1; })},
      {{"EstudioModificaciones"},
       registro([](Edificio& e) { return e.ObtenerEstudioModificaciones(); },
                &Edificio::AsignarEstudioModificaciones, [](auto& r) { r.LetraEmisionesIlu[286] = "B"; })},
      {{"Recinto 0"}, [](Edificio& e) { e.ObtenerRecinto(0)->Reh[Ranura::SueloInt4] = 7; }},
      {{"Huecos 1"}, [](Edificio& e) { e.ObtenerHuecos(1)->Retranqueo_m = 1; }},
      {{"Huecos 0, columna 3"}, [](Edificio& e) { e.ObtenerHuecos(0)->Columna_sur->Factor_U = 2; }},
      {{"Huecos 0, columna 5, ventanas"},
       [](Edificio& e) { e.ObtenerHuecos(0)->Columna_este->AnadirVentanas(1, e.ObtenerRecinto(0)); }},
      {{"composicion MuroExt1"}, [](Edificio& e) { e.ObtenerMaterial(1)->Densidad = 1; }},
      {{"composicion MuroExt1"}, [](Edificio& e) { e.ObtenerComposicion(0)->QuitarMaterial(1); }},
      {{"SistemaResidencial 1"}, [](Edificio& e) { e.ObtenerSistema(1)->AsignarSuperficieACS(1); }},
      {{"SistemaResidencial 0, instalacion 0"},
       [](Edificio& e) { e.ObtenerSistema(0)->ObtenerInstalacion(0)->cC0 = 1; }},
      {{"NumeroSistemas"}, [](Edificio& e) { e.EliminarSistema(1); }},
  };
  // intacto is filled in the same way and never changed. It is the yardstick at the end for
  // whether a change in a copy leaked into the original.
  Edificio original, intacto;
  LlenarEdificio(original);
  LlenarEdificio(intacto);
  for (const Caso& caso : casos) {
    // A new copy for each case keeps the changes from adding up.
    Edificio copia(original);
    caso.cambiar(copia);
    EXPECT_EQ(Diferencias(original, copia), caso.diferencias);
  }
  EXPECT_EQ(Diferencias(original, intacto), Lista{});
}

TEST(Edificio, LosMaterialesSeCompartenYSePurgan) {
  Edificio e;
  auto yeso = [](float densidad, float espesor = 0.02f) {
    return new material("Yeso", espesor, 0.57f, densidad, 1000, "YE", 0, 6, "", "", "", "");
  };
  composicion *muro = e.ObtenerComposicion(0), *techo = e.ObtenerComposicion(Ranura::TechoExt1);
  e.AnadirMaterial(yeso(1150), muro);
  e.AnadirMaterial(yeso(1150), techo);
  // Equal materials are merged even across constructions, so wall and roof share one entry with
  // two uses.
  EXPECT_EQ(e.NumeroMateriales(), 1);
  e.AnadirMaterial(yeso(900), techo); // corrected since
  e.AnadirMaterial(yeso(1150, 0.03f), techo);
  // A different density or thickness makes a separate entry: 1150 at 0.02 m, 900 at 0.02 m and
  // 1150 at 0.03 m.
  EXPECT_EQ(e.NumeroMateriales(), 3);
  EXPECT_EQ(techo->ObtenerMaterial(1)->Densidad, 900);
  e.AnadirMaterial(yeso(1, 1), nullptr);
  e.AnadirMaterial(yeso(1, 2), nullptr);

  e.VaciarComposicion(Ranura::TechoExt1);
  // Emptying the roof removes its two own materials and the two that no construction used. The
  // shared one stays with the wall as its single use. ASSERT, because the next line needs that
  // entry to exist.
  ASSERT_EQ(e.NumeroMateriales(), 1);
  EXPECT_EQ(e.ObtenerMaterial(0)->ObtenerUsos(), 1);
  EXPECT_EQ(techo->Nombre, "No definido");
  e.VaciarComposicion(0);
  EXPECT_EQ(e.NumeroMateriales(), 0);
}

TEST(Edificio, LasVentanasSiguenASuZona) {
  Edificio e;
  auto* segunda = new Recinto;
  e.AnadirRecinto(segunda);
  // Adding the same zone again changes nothing: the count stays at 2.
  e.AnadirRecinto(segunda);
  EXPECT_EQ(e.NumeroRecintos(), 2);
  ColumnaHuecos& sur = *e.ObtenerHuecos(0)->Columna_sur;
  sur.AnadirVentanas(2, e.ObtenerRecinto(0));
  sur.AnadirVentanas(3, segunda);
  sur.AnadirVentanas(0, segunda);

  Edificio menor; // takes a group whose second zone it does not have
  menor.AdoptarHuecos(new Huecos(*e.ObtenerHuecos(0)), &e);
  // Of the 2 + 3 windows only the two of the first zone arrive, now tied to menor's own zone. The
  // group is number 1 because a new building already has one.
  EXPECT_EQ(menor.ObtenerHuecos(1)->Columna_sur->Recintos, std::vector(2, menor.ObtenerRecinto(0)));
  EXPECT_EQ(e.NumeroHuecos(), 1);

  // The removed zone passes to the caller, and suelta keeps it alive for the lookup below. Its
  // three windows leave the column with it.
  std::unique_ptr<Recinto> suelta(e.QuitarRecinto(segunda));
  EXPECT_EQ(sur.Recintos, std::vector(2, e.ObtenerRecinto(0)));
  EXPECT_EQ(e.IndiceRecinto(segunda), 1); // not listed: the count

  ColumnaHuecos otra(1, 3, 0, &e);
  otra = sur;
  EXPECT_EQ(otra.NumeroVentanas(), 3);
  // Asking for more than there are empties the column and stops at zero.
  otra.QuitarVentanas(9);
  EXPECT_EQ(otra.NumeroVentanas(), 0);
}

TEST(Edificio, UnEquipoAsignadoConservaSuServicio) {
  Instalaciones caldera, destino;
  caldera.Servicio = "ACS";
  caldera.Modelo = "X";
  caldera.ConsumoAcumulado = 4;
  destino.Servicio = "Calefaccion";
  // Assignment replaces the equipment's data but not the service it is installed for; copy
  // construction, checked last, takes the service too.
  destino = caldera;
  EXPECT_EQ(destino.Servicio, "Calefaccion");
  EXPECT_EQ(destino.Modelo, "X");
  EXPECT_EQ(destino.ConsumoAcumulado, 4);
  EXPECT_EQ(Instalaciones(caldera).Servicio, "ACS");
}
