// The pictures that windows and certificates load by name: each one there, and of the size that lets those
// shown side by side join.
#include "base.h"
#include "comun/carpetas.h"
#include "plataforma/imagen.h"
#include "Ufunbas/codigos.h"
#include <sstream>

namespace {

// Loads bitmaps from the program's folder and compares their sizes with a table whose rows hold a
// folder, a size and a list of names. The second test tries each pair of capital letters, loads
// two pictures for the pairs that TieneDibujoMaterial accepts, and then walks the layers of the
// constructions to see that none stretches its picture too far. Paths are built by plain joining,
// so this one ends in a slash.
const std::string bmp = CARPETA_PROGRAMA + "/bmp/";

// By the names that the windows compose.
const struct {
  // Relative to bmp: either empty or ending in a slash, as the name is joined straight on.
  const char* carpeta;
  // In pixels, and exact: no margin is allowed.
  int ancho, alto;
  // One string with the names separated by spaces and without extension. Adjacent literals are
  // joined with nothing between them, so a line that continues must end in a space; without it,
  // the last name and the next one fuse into a file that doesn't exist.
  const char* nombres;
} grupos[] = {
    {"Equipos/", 180, 150,
     "1BC1CalACS 1BC1CalACSPart 1BCRever 1BCReverPart1 1BCfrioPart 1Frio ACSDeposito ACSDepositoBC "
     "ACSDepositoResistBC ACSDepositoRet ACSDepositoRetBC ACSDepositoRetResistBC ACSDepositoSolar "
     "ACSDepositoSolar2 ACSDepositoSolar2BC ACSDepositoSolarBC ACSDepositoSolarResist2BC "
     "ACSDepositoSolarResistBC ACSDepositoSolarResistRet2BC ACSDepositoSolarResistRetBC "
     "ACSDepositoSolarRet ACSDepositoSolarRet2 ACSDepositoSolarRet2BC ACSDepositoSolarRetBC ACSInteracumu "
     "ACSInteracumu3 ACSInteracumuRet ACSInteracumuRet3 ACSInteracumuSolar ACSInteracumuSolar2 "
     "ACSInteracumuSolar3 ACSInteracumuSolar4 ACSInteracumuSolarResist ACSInteracumuSolarResistRet "
     "ACSInteracumuSolarRet ACSInteracumuSolarRet2 ACSInteracumuSolarRet3 ACSInteracumuSolarRet4 "
     "BBCACSDirectoRed BBCACSDirectoRedRet BBCACSDirectoSolar BBCACSDirectoSolarRet BCACS BCACSPart "
     "CalACSDeposito CalMixtaDescDirectoRed CalMixtaDescDirectoRedRet CalMixtaDescDirectoSolar "
     "CalMixtaDescDirectoSolarRet CalMixtaDirectoRed CalMixtaDirectoRedRet CalMixtaDirectoSolar "
     "CalMixtaDirectoSolarRet CaleConColector CaleSinColector CalenACSDirectoRed CalenACSDirectoRedRet "
     "CalenACSDirectoSolar CalenACSDirectoSolarRet Colectorfrio Colectorfriocalor Conductosfrio "
     "Conductosfriocalor ConsumoACS ConsumoACSRet DescACSDeposito DescFrio DescRefri DescRever "
     "Directo_solar_interacumuladorP Directo_solar_intercambiadorP DistriBCfriocalor Distrifrio "
     "FancoilCalor FancoilFrioCalor Fancoilfrio InterACSDirectoSolar2 InterACSDirectoSolarRet2 Intercamb "
     "IntercambRet MixtaDirectoRed MixtaDirectoRedRet MixtaDirectoSolar MixtaDirectoSolarRet "
     "MixtoDepositoIRedRet MixtoDepositoIRedRetResis MixtoDepositoISolar MixtoDepositoISolarResis "
     "MixtoDepositoRed MixtoDepositoRedResis MixtoDepositoSolarRet MixtoDepositoSolarRetResis "
     "MixtoInteracumuRed MixtoInteracumuRedResis MixtoInteracumuRedRet MixtoInteracumuRedRetResis "
     "MixtoInteracumuSolar MixtoInteracumuSolarResis MixtoInteracumuSolarRet MixtoInteracumuSolarRetResis "
     "MultiSplitDistri MultiSplitGfrio MultiSplitGfriocalor MultiSplitfrio MultiSplitfriocalor "
     "PasoACSDirecto PasoACSDirectoRet PasoACSDirectoSolar PasoACSDirectoSolarRet "
     "PasoACSInterDirectoSolar PasoACSInterDirectoSolarRet RadiadorCalor RadiadorElectrico "
     "Recirculado_solarP Recirculado_solar_DepIntercambiadorP Recirculado_solar_interacumuladorP "
     "SplitDistri SplitGfrio SplitGfriocalor Splitfrio Splitfriocalor SueloCalor TCole TColeRetRed "
     "TColeRetSolar TColeSolar TConductosCalor TConductosFrio TConductosFrioCalor TDescRed TDescRetRed "
     "TDescRetSolar TDescSolar TDire TDireRetRed TDireRetSolar TDireSolar TMonoRed TMonoRetRed "
     "TMonoRetSolar TMonoSolar TPartRed TPartRetRed TPartRetSolar TPartSolar TermoDirecto TermoDirectoRet "
     "TermoDirectoSolar TermoDirectoSolarRet UTACalor UTACalorFrio UTAFrio UTAVRV VRVfrio VRVfriocalor "
     "Ventana"},
    {"Equipos/", 120, 150,
     "Bateria0 Bateria0Frecu Bateria1Calor Bateria1CalorFrecu Bateria1Frio Bateria1FrioFrecu "
     "Bateria2FrioCalor Bateria2FrioCalorFrecu Filtros Humectador HumectadorNo MezclaConByPass "
     "MezclaSinByPass RecupEnt RecupNo RecupSen SinMezcla SinMezclaByPass Ventilador VentiladorFrecu"},
    {"Equipos/", 360, 300,
     "Directo_solar_interacumulador Directo_solar_intercambiador Recirculado_solar "
     "Recirculado_solar_DepIntercambiador Recirculado_solar_interacumulador"},
    {"Equipos/", 430, 150, "UTA UTAP_A_UT UTAP_Indep Ventilacion_en_unidades_terminales"},
    {"", 160, 130,
     "FrenteForjadoNoAislado2 FrenteForjadoNoAislado3 FrenteForjadoAislado2 FrenteForjadoAislado3 "
     "AislamientoContinuoFachada2 AislamientoContinuoFachada3 PuenteTerrenoNormal VentanaSinAislFachada2 "
     "VentanaAislContinuoMarco2 VentanaNoAislContinuoMarco2 PilarNoAislado PilarAisladoExterior "
     "PilarAisladoInterior ParticularFachada2 ParticularFachada3 ParticularTerreno ParticularVentana2 "
     "ParticularPilar LiderFachada2 LiderFachada3 LiderTerreno LiderVentana2 LiderPilar"},
    {"", 60, 150, "flechaA flechaB flechaC flechaD flechaE flechaF flechaG"},
    {"", 150, 150, "escala"},
    {"", 260, 310, "calificacionN calificacionE"},
    {"", 18, 18, "marcado blanco"},
    {"", 241, 249, "blancolimpio"},
    {"", 780, 390, "JuntaMarco"},
    {"", 480, 320,
     "1Planofachada MuroOtro MuroTerreno CubiertaHz Techo_Inclinado CubiertaOtro SueloTerreno SueloOtro "
     "suelo_al_exterior"},
    {"", 980, 620,
     "Toldos Persianas Renovaciones_hora caratulaglobal AplicacionHE0 "
     "AplicacionHE1 AplicacionHE4 Aplicabilidad MapaTesoro UCTE UCTEAconsejado "
     "Kqlim U Nivel_estanqueidad Construccion_2013 NBECT79 Construccion_Antigua MURO_EXTERIOR MURO_INTERIOR "
     "MURO_TERRENO CUBIERTA_EXTERIOR CUBIERTA_INTERIOR CUBIERTA_TERRENO SUELO_EXTERIOR SUELO_INTERIOR "
     "SUELO_TERRENO"}};

TEST(Dibujos, EstanTodosConSuTamano) {
  for (const auto& grupo : grupos) {
    std::istringstream nombres(grupo.nombres);
    // Extraction splits at white space and the loop ends when no name is left, so line breaks in
    // the table and repeated spaces don't matter.
    for (std::string nombre; nombres >> nombre;) {
      const auto dibujo = Bitmap::Cargar(bmp + grupo.carpeta + nombre + ".bmp");
      // Fatal, because the next lines dereference the picture. The first one missing ends the
      // test, and the names after it are not tried; a wrong size lets the rest go on.
      ASSERT_TRUE(dibujo) << nombre;
      EXPECT_EQ(dibujo->Ancho(), grupo.ancho) << nombre;
      EXPECT_EQ(dibujo->Alto(), grupo.alto) << nombre;
    }
  }
  // Names with spaces would be cut to pieces by the extraction above, so they have a list of their
  // own. These are only asked to load, at whatever size.
  for (const char* nombre :
       {"zona termica radiacion", "Dibujo", "Concepto de grupo", "envolvente termica", "Vacio sanitario"})
    EXPECT_TRUE(Bitmap::Cargar(bmp + nombre + ".bmp")) << nombre;
}

TEST(Dibujos, CapasDeMateriales) {
  int conDibujo = 0;
  // All 676 pairs are put to the function itself, so there is no second list of codes to keep in
  // step with it. A newly accepted pair is tested at once, but the count below must then change
  // too.
  for (char a = 'A'; a <= 'Z'; ++a)
    for (char b = 'A'; b <= 'Z'; ++b) {
      const std::string iniciales = {a, b};
      if (!TFunBas::TieneDibujoMaterial(iniciales)) continue;
      ++conDibujo;
      // The extension is in capitals here and in small letters for other pictures, which matters
      // where the file system tells them apart.
      const auto muro = Bitmap::Cargar(bmp + "Materiales/" + iniciales + ".BMP");
      const auto forjado = Bitmap::Cargar(bmp + "MaterialesT/" + iniciales + ".BMP");
      ASSERT_TRUE(muro && forjado) << iniciales;
      // Only the side that doesn't follow the thickness of the layer is fixed: the height in a
      // wall, the width in a floor. The width of the wall pictures is looked at further down,
      // against real thicknesses.
      EXPECT_EQ(muro->Alto(), 74);
      EXPECT_EQ(forjado->Ancho(), 200);
    }
  // Without this count, a function that rejected every pair would pass with no picture loaded.
  EXPECT_EQ(conDibujo, 117);
  // Outside the two-letter scheme, so the loop above can't reach them: the layer without a picture
  // of its own, and the ground.
  for (const char* nombre : {"Materiales/CapaSinDibujo.bmp", "MaterialesT/CapaSinDibujo.bmp",
                             "Materiales/TerrenoPared.BMP", "MaterialesT/TerrenoSuelo.BMP"})
    EXPECT_TRUE(Bitmap::Cargar(bmp + nombre)) << nombre;

  // Stretched to the thickness of a real layer, a picture drawn for a thin one is a smear.
  const XMLNode raiz = Base("Composiciones", "ComposicionesDasno");
  // Visits every group under the root by position, so a new group is covered without being named
  // here.
  for (int g = 0; g < raiz.NumeroHijos(); ++g)
    for (int s = 0; s < raiz.Hijo(g).NumeroHijos(); ++s)
      for (int c = 0; c < raiz.Hijo(g).Hijo(s).NumeroHijos(); ++c) {
        const XMLNode capas = raiz.Hijo(g).Hijo(s).Hijo(c);
        for (int i = 0; i < capas.NumeroHijos(); ++i) {
          const std::string iniciales = capas.Hijo(i).Atributo("ini");
          // A layer without a picture has nothing to stretch.
          if (!TFunBas::TieneDibujoMaterial(iniciales)) continue;
          // At 200 pixels a metre, a layer of 0.1 m takes 20.
          const double pixeles = Cifra(capas.Hijo(i), "espesor") * 200;
          // Up to 6 pixels, or 3 cm, any picture will do.
          if (pixeles <= 6) continue;
          // At most three times its own width: a layer of 0.2 m takes 40 pixels and needs a
          // picture at least 14 wide. The picture is dereferenced unchecked, so this must stay
          // after the loop above, which ends the test if an accepted pair of letters has no file.
          EXPECT_LE(pixeles, 3 * Bitmap::Cargar(bmp + "Materiales/" + iniciales + ".BMP")->Ancho())
              << capas.Atributo("name") << " " << iniciales;
        }
      }
}

} // namespace
