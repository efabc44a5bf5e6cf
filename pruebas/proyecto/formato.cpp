// A file with a different value in each element, checked line by line against the description of the format:
// casos/proyecto.xml. Areas, renovation marks, typologies, profiles and days tell their place; the slot i has
// U = 1 + i / 100.
#include "comun/carpetas.h"
#include "Edificio/cerramientos.h"
#include "proyecto.h"
#include <variant>

namespace {
// Opening takes these two from the town.
void PonerLoQueSoloSeEscribe() {
  // The location is taken as a copy, changed and handed back, so the rest of it stays as it was
  // read. The two values have to match those in proyecto.xml, because the tests compare the saved
  // text with the whole file.
  Localizacion lugar = EdificioActivo()->ObtenerLocalizacion();
  lugar.latitud = 5.13f;
  lugar.zona_radiante = "t7";
  EdificioActivo()->AsignarLocalizacion(lugar);
}
} // namespace

// Checks the reading member by member, then saves and compares the whole text, which also reaches
// elements that no line here names. As a value is worked out from its place, one that lands in a
// neighbouring member shows up.
TEST_F(Proyecto, CadaElementoTieneSuMiembro) {
  const std::string caso = CARPETA_CASOS + "/proyecto.xml";
  Leer(caso);
  EXPECT_TRUE(servicios.Mensajes.empty());
  const Edificio& e = *gestor.Viejo;

  const Recinto& zona = *e.ObtenerRecinto(0);
  // Families count from 0 here and types from 1: f = 2, type 1, orientation 3 stands for 30 + 1 +
  // 0.3 = 31.3.
  for (int f = 0; f < int(std::size(FAMILIAS_AREAS)); ++f)
    for (int tipo = 1; tipo <= FAMILIAS_AREAS[f]->tipos; ++tipo)
      for (int o = 0; o < FAMILIAS_AREAS[f]->orientaciones; ++o)
        EXPECT_FLOAT_EQ(zona.Area(*FAMILIAS_AREAS[f], tipo, o),
                        FAMILIAS_AREAS[f] == &MURO_EXT_VAR && o == NORTE ? 0
                                                                         : 10 * (f + 1) + tipo + 0.1f * o);
  // A slot without a limit has to stay at 0; slot 4, if it has one, holds 5.
  for (int i = 0; i < Ranura::NUMERO; ++i) EXPECT_EQ(zona.Reh[i], CerramientoDe(i).limite ? i + 1 : 0);
  for (int i = 0; i < Ranura::NUMERO; ++i)
    EXPECT_NEAR(e.ObtenerComposicion(i)->U_W_m2K, 1 + i / 100.0, 1e-6) << RANURAS[i].codigo;

  const Ventilacion& v = e.ObtenerVentilacion();
  EXPECT_EQ(v.N_cuartos_de_banyo, 13);
  // The rows run from 20..23 for k = 0 to 60..63 for k = 4.
  for (int k = 0; k < 5; ++k)
    for (int c = 0; c < 4; ++c) EXPECT_EQ(v.Tipologias[k][c], 10 * (k + 2) + c);
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  // Family 2, day 3, hour 14 gives 3000 + 300 + 14 = 3314. Day and hour add up to 924 at most, so
  // no two places share a value. ASSERT stops at the first wrong one instead of printing up to
  // 1728.
  for (int familia = 0; familia < 8; ++familia)
    for (int dia = 1; dia <= 9; ++dia)
      for (int hora = 1; hora <= 24; ++hora)
        ASSERT_EQ(d.Perfil(familia, dia)[hora], 1000 * (familia + 1) + 100 * dia + hora);
  // The integer division moves the pattern on by one every ten days: day 9 gives 9, day 10 gives 1
  // and day 20 gives 2. With dia % 10 alone, a calendar shifted by ten days would pass.
  for (int dia = 1; dia <= 365; ++dia) ASSERT_EQ(d.CalendarioDias[dia], (dia + dia / 10) % 10);
  EXPECT_EQ(d.AccionMes[11], MES_NADA);

  const Construccion& c = e.ObtenerConstruccion();
  // These codes are positions, from 0, in the lists of texts of the next test: "Dar valores" is
  // the fifth of its list, so 4.
  EXPECT_EQ(c.Def_Puentes_termicos, 4);         // "Dar valores"
  EXPECT_EQ(c.Def_Puentes_termicos_pilares, 2); // "Pilares aislados int"
  EXPECT_EQ(c.Clase_de_higrometria, 1);         // 4
  EXPECT_EQ(c.Renovacion_Otro_Local_suelo2, 4); // "renovh=10"
  EXPECT_EQ(c.Orientacion_Otro_Local1, 2);      // "SurOeste"
  EXPECT_EQ(c.UltimoMuroExt, 4);
  const Huecos& h = *e.ObtenerHuecos(0);
  EXPECT_EQ(h.Tipo_de_U_Caja_persiana, 3);                          // "Se falicita U"
  EXPECT_EQ(h.Columna_sur_oeste->Altura_obstaculo_anterior, 2.11f); // toward the west
  EXPECT_EQ(h.Columna_sur->Distancia_obstaculo_siguiente, 3.32f);
  EXPECT_EQ(h.Columna_Hz->NumeroVentanas(), 8);
  EXPECT_EQ(e.ObtenerComposicion(Ranura::MuroExt1)->Capas[1]->Nombre_material, "Lana mineral");
  // Both indexes start at 0, so this is note 10 of visit 2.
  EXPECT_EQ(e.ObtenerEstudioModificaciones().NotasVisitas[1][9], "visita 2.10");
  EXPECT_EQ(e.ObtenerEstudioModificaciones().precio[198], 80.5f);

  PonerLoQueSoloSeEscribe();
  EXPECT_EQ(Guardar("otra.xml"), LeerFichero(caso));
}

// The texts that stand for a code, in the order of the codes.
TEST_F(Proyecto, TextosDeLosCodigos) {
  using C = Construccion;
  using H = DatosHuecos;
  const std::vector<const char*> renovacion{"renovh=0.", "renovh=05", "renovh=1.", "renovh=5", "renovh=10"};
  // A null text marks a code that has none, such as 3 in Def_Puentes_termicos. The variant is
  // needed because the members belong to two different classes.
  const struct {
    const char* elemento;
    std::variant<int C::*, int H::*> miembro;
    std::vector<const char*> textos;
  } codigos[] = {
      {"Def_Puentes_termicos",
       &C::Def_Puentes_termicos,
       {"No aislado", "Aislado", "Continuo", nullptr, "Dar valores", "Lider"}},
      {"Def_Puentes_termicos_pilares",
       &C::Def_Puentes_termicos_pilares,
       {"Pilares no aislados", "Pilares aislados ext", "Pilares aislados int", "Sin pilares"}},
      {"Existencia_pilares", &C::Existencia_pilares, {"Con pilares", "Sin pilares"}},
      {"Def_Puentes_termicos_ventanas",
       &C::Def_Puentes_termicos_ventanas,
       {"Sin aislamiento", "Aislamiento en contacto marco", "Aislamiento sin contacto marco"}},
      {"Clase_de_higrometria", &C::Clase_de_higrometria, {"3", "4", "5"}},
      {"Renovacion_Buhardilla", &C::Renovacion_Buhardilla1, renovacion},
      {"Renovacion_Otro_Local", &C::Renovacion_Otro_Local1, renovacion},
      {"Renovacion_Otro_Local_suelo", &C::Renovacion_Otro_Local_suelo1, renovacion},
      {"Orientacion_Otro_Local",
       &C::Orientacion_Otro_Local1,
       {"Norte", "Oeste", "SurOeste", "Sur", "SurEste", "Este"}},
      {"Existe_Caja_persiana", &H::Existe_Caja_persiana, {"Existe", "No existe"}},
      {"Tipo_de_U_Caja_persiana",
       &H::Tipo_de_U_Caja_persiana,
       {"Sin aislamiento", "1-2 cm aislamiento", "2-4 cm aislamiento", "Se falicita U"}},
      {"Tipo_de_Vinf_Caja_persiana",
       &H::Tipo_de_Vinf_Caja_persiana,
       {"Estanco", "1 mm rendija", "2 mm rendija", "Se facilita V"}},
      {"Tipo_de_hueco", &H::Tipo_de_hueco, {"Ventana", "Puerta", "Lucernario", "Escaparate"}},
  };
  // Six passes cover the longest list; each pass puts the same code into every element that has a
  // text for it.
  for (std::size_t codigo = 0; codigo < 6; ++codigo) {
    // Read afresh in each pass, so an element without a text for this code keeps the one of the
    // case file, not the one of the pass before.
    std::string fichero = LeerFichero(CARPETA_CASOS + "/proyecto.xml").value();
    auto conTexto = [&](const auto& c) { return codigo < c.textos.size() && c.textos[codigo]; };
    for (const auto& c : codigos) {
      if (!conTexto(c)) continue;
      // The name is followed at once by the attribute, so Def_Puentes_termicos does not match
      // Def_Puentes_termicos_pilares. Just the first element found is changed, which is why the
      // members checked are those ending in 1 and the first group of windows.
      const std::string busca = "<" + std::string(c.elemento) + " name=\"";
      const std::size_t desde = fichero.find(busca) + busca.size();
      fichero.replace(desde, fichero.find('"', desde) - desde, c.textos[codigo]);
    }
    ASSERT_FALSE(EscribirFichero(Ruta("caso.xml"), fichero));
    Leer(Ruta("caso.xml"));
    const Construccion& construccion = gestor.Viejo->ObtenerConstruccion();
    const Huecos& huecos = *gestor.Viejo->ObtenerHuecos(0);
    for (const auto& c : codigos) {
      // get_if gives null when the member belongs to Construccion. Otherwise it points to the
      // member pointer, hence the two stars below.
      const int H::*const* deHuecos = std::get_if<int H::*>(&c.miembro);
      const int leido = deHuecos ? huecos.**deHuecos : construccion.*std::get<int C::*>(c.miembro);
      EXPECT_TRUE(!conTexto(c) || leido == int(codigo)) << c.elemento << " " << leido;
    }
    PonerLoQueSoloSeEscribe();
    EXPECT_EQ(Guardar("otra.xml"), fichero);
  }
}
