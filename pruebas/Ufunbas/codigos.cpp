/*
 * Checks the lookups between codes and indices for orientations, glazing, enclosures, materials
 * and fuels. Several code tables are tested by a round trip from index to code and back, and
 * single values pin the ends of the tables and what an unknown text gives.
 */
#include "Ufunbas/codigos.h"
#include "Edificio/entorno.h"
#include <gtest/gtest.h>

namespace {
TEST(Codigos, Orientaciones) {
  // Case counts: "Hz" is 6, but "HZ" is unknown and gives -1.
  struct {
    const char* texto;
    int indice;
  } casos[] = {{"NORTE", 0}, {"SO", 2},     {"SURESTE", 4}, {"Hz", 6},
               {"HZ", -1},   {"SOMBRA", 7}, {"NE", -1},     {"", -1}};
  for (auto [texto, indice] : casos) EXPECT_EQ(TFunBas::IndiceOrientacion(texto), indice) << texto;
}

// Reports write "33,1a" where projects have "331a".
std::string ConComa(std::string codigo) {
  // The comma goes in after the second digit, so "4-12-331" turns into "4-12-33,1"; a code without
  // these glasses stays as it is.
  for (const char* vidrio : {"331", "441", "551", "661"})
    if (auto p = codigo.find(vidrio); p != std::string::npos) codigo.insert(p + 2, ",");
  return codigo;
}

TEST(Codigos, Vidrios) {
  for (int i = 0; i < 7; ++i)
    EXPECT_EQ(TFunBas::IndiceVidrioMonolitico(ConComa(TFunBas::CodigoVidrioMonolitico(i))), i);
  for (int i = 0; i < 30; ++i) {
    EXPECT_EQ(TFunBas::IndiceVidrioDoble(ConComa(TFunBas::CodigoVidrioDoble(i))), i);
    EXPECT_EQ(TFunBas::IndiceVidrioBajoEmisivo3(ConComa(TFunBas::CodigoVidrioBajoEmisivo3(i))), i);
  }
  // Text without a match gives 0 here, which is a valid index too, so 0 alone does not prove a
  // match.
  EXPECT_EQ(TFunBas::IndiceVidrioMonolitico("331a"), 0); // only the comma form
  // The same index means the same first pane and gap in related tables, with another second pane:
  // 12 is 4-12-4 or 4-12-331.
  EXPECT_EQ(TFunBas::CodigoVidrioDoble(12), "4-12-4");
  EXPECT_EQ(TFunBas::CodigoVidrioBajoEmisivo1(12), "4-12-331");
  EXPECT_EQ(TFunBas::CodigoVidrioBajoEmisivo2(6), "4-9-4");
  EXPECT_EQ(TFunBas::CodigoVidrioBajoEmisivo3(6), "4-9-331");
  EXPECT_EQ(TFunBas::CodigoVidrioBajoEmisivo2(30), "");
  EXPECT_EQ(TFunBas::CodigoVidrioMonolitico(-1), "");
}

TEST(Codigos, Cerramientos) {
  for (int i = 0; i < 52; ++i)
    EXPECT_EQ(TFunBas::IndiceTipoCerramiento(TFunBas::CodigoTipoCerramiento(i)), i);
  EXPECT_EQ(TFunBas::IndiceTipoCerramiento("MuroOtro5"), 8);
  EXPECT_EQ(TFunBas::IndiceTipoCerramiento("muroext1"), -1);
  EXPECT_EQ(TFunBas::CodigoTipoCerramiento(52), "");

  struct {
    const char *codigo, *clase;
  } casos[] = {{"TechoVent2", "TechoInc"},
               {"TechoVent1", "TechoInt"},
               {"SueloVent1", "TechoInt"},
               {"MuroOtro8", "MuroInt"},
               {"", ""}};
  for (auto [codigo, clase] : casos) {
    // The function takes no argument; it reads the code from the global entorno.
    entorno.CodigoCerramiento = codigo;
    EXPECT_EQ(TFunBas::ObtenerClaseCerramientoActual(), clase) << codigo;
  }
}

TEST(Codigos, MaterialesYCombustibles) {
  EXPECT_TRUE(TFunBas::TieneDibujoMaterial("AC"));
  for (const char* otro : {"ac", "A", "ACX", "", "ZZ"})
    EXPECT_FALSE(TFunBas::TieneDibujoMaterial(otro)) << otro;
  EXPECT_EQ(TFunBas::EtiquetaCombustible("Biomasa_Otros"), "BIOMASA");
  EXPECT_EQ(TFunBas::EtiquetaCombustible("Energiasolartermica"), "SOLAR TERMICA");
  EXPECT_EQ(TFunBas::EtiquetaCombustible("Biomasa"), "");
}
} // namespace
