// How the elements of a report share the few sets of a building; dwellings, places and counts of odd reports.
#include "proyecto/informe_secciones.h"
#include "comun/edificios.h"
#include "comun/programa.h"
#include "plataforma/ruta.h"
#include "proyecto/informe.h"
#include <gtest/gtest.h>

namespace {

using A = AreasRecinto;
using C = Construccion;

// The shaded area is a fixed 1 whatever the total, so the shaded sum of a set counts the roofs in
// it: the third set of the first case ends with 2, from the roofs of 4 and 8.
std::string Plana(const std::string& u, const std::string& area) {
  return "<c situacion='CONTACTO_EXTERIOR_PLANA'><transmitancia valor='" + u +
         "'/><area_cubierta area_total='" + area + "' area_sombra='1'/></c>";
}
std::string Sur(const std::string& area) { return "<f indice='4' area_total='" + area + "'/>"; }
// An empty u leaves the U element out altogether, which isn't the same as a U of 0. Several
// pitches are given by joining the strings of Sur, one <f> each.
std::string Inclinada(const std::string& u, const std::string& faldones) {
  return "<c situacion='CONTACTO_EXTERIOR_INCLINADA'>" +
         (u.empty() ? "" : "<transmitancia valor='" + u + "'/>") + faldones + "</c>";
}
const std::string INTERIOR = "<u estimado='Habitable/No habitable' valor='1.2'/>";
const std::string EXTERIOR = "<u estimado='No habitable/Exterior' valor='3'/>";
std::string Buhardilla(const std::string& us) {
  return "<c situacion='CONTACTO_NO_HABITABLE'><f indice='7' area_total='5'/>" + us + "</c>";
}
// The areas come as ready attributes, such as NorteTotal='1'. An empty string gives a facade with
// a U and no area, which still takes up a set.
std::string Fachada(const std::string& u, const std::string& areas) {
  return "<f><transmitancia valor='" + u + "'/><area_fachada " + areas + "/></f>";
}
// The depth counts as much as the U: two walls of the same U at depths of 2 and 3 must not share a
// set.
std::string MuroTerreno(const std::string& u, const std::string& fondo, const std::string& area) {
  return "<m situacion='CONTACTO_TERRENO'><transmitancia valor='" + u + "'/><area_muro dim_muro='" + fondo +
         "' contacto_terreno='" + area + "'/></m>";
}
// The U is the same in all of these walls, so only the area towards the other side, the first
// argument, can tell two of them apart.
std::string MuroLocal(const std::string& exterior, const std::string& area) {
  return "<m situacion='CONTACTO_NO_HABITABLE'><area_muro contacto_habitable='" + area +
         "' contacto_no_habitable='" + exterior + "'/><u estimado='Habitable/No habitable' valor='2'/></m>";
}
std::string Suelo(const std::string& situacion, const std::string& area) {
  return "<s situacion='" + situacion + "'><area_suelo area='" + area + "'/><transmitancia valor='1'/></s>";
}

// A row checks just the areas, U and counters it lists, but avisos is the complete list of
// messages. Where the areas of a row are powers of two, a sum tells which elements went into it:
// 12 is 4 + 8 and nothing else.
struct Caso {
  const char *nombre, *seccion;
  std::vector<std::string> elementos;
  // Sets are numbered from 1 here. The orientation is given just for the fields that have one.
  std::vector<Superficie> areas;
  std::vector<std::pair<int, float>> us;
  // These are indices from 0 of the last set in use: three flat roofs give 2. Pointers to members
  // let one table serve the counters of all the sections.
  std::vector<std::pair<int C::*, int>> ultimos;
  std::vector<std::string> avisos;
};

TEST(InformeSecciones, JuntaLosElementosIguales) {
  // In the first case the U of 0.4, 0.5 and 0.6 take the three sets, and the roof of 8 joins the
  // last one. The roof of 16 equals the first set and is left out all the same; after that even
  // the roof of 32, equal to the last set, stays out, which makes the 2 of the message. Among the
  // facades the final 0.3 comes when all five sets are taken, so the north of set 1 stays at 1.
  const Caso casos[] = {
      {"a full row of flat roofs takes only what equals the last, until something was left out",
       "cubiertas",
       {Plana("0.4", "1"), Plana("0.5", "2"), Plana("0.6", "4"), Plana("0.6", "8"), Plana("0.4", "16"),
        Plana("0.6", "32")},
       {{&A::Cubierta_horiz_sol_m2, 1, 1},
        {&A::Cubierta_horiz_sol_m2, 3, 12},
        {&A::Cubierta_horiz_sombra_m2, 3, 2}},
       {},
       {{&C::UltimaCubiertaHz, 2}},
       {"Existen 2 cubiertas horizontales no leidas"}},
      {"of two pitches alike the last counts, but both are added to a roof in use",
       "cubiertas",
       {Inclinada("0.7", Sur("5") + Sur("7")), Plana("0.1", "1"), Inclinada("0.7", Sur("1") + Sur("2")),
        Inclinada("0.8", Sur("5") + Sur("7"))},
       {{&A::Cubierta_incl_m2, 1, 10, SUR}, {&A::Cubierta_incl_m2, 2, 7, SUR}},
       {{Ranura::TechoInc2, 0.8f}},
       {{&C::UltimaCubiertaIncl, 1}},
       {}},
      {"an inclined roof without U follows the one before, and takes up a set all the same",
       "cubiertas",
       {Inclinada("0.7", Sur("5")), Inclinada("", Sur("7")), Inclinada("0.8", Sur("1")),
        Inclinada("0.7", Sur("1"))},
       {{&A::Cubierta_incl_m2, 1, 12, SUR},
        {&A::Cubierta_incl_m2, 2, 0, SUR},
        {&A::Cubierta_incl_m2, 3, 1, SUR}},
       {{Ranura::TechoInc2, 0}, {Ranura::TechoInc3, 0.8f}},
       {{&C::UltimaCubiertaIncl, 2}},
       {"Existen 1 cubiertas inlcinadas no leidas"}},
      {"the two U of an attic are told apart by their order",
       "cubiertas",
       {Buhardilla(EXTERIOR + EXTERIOR), Buhardilla(INTERIOR + "<u estimado='' valor='0'/>"), Buhardilla("")},
       {{&A::Cubierta_techo_ventilado_m2, 2, 5}},
       {{Ranura::TechoVent1, 0},
        {Ranura::TechoVent2, 3},
        {Ranura::TechoVent3, 1.2f},
        {Ranura::TechoVent4, 1.2f}},
       {{&C::UltimaCubiertaOtra, 1}},
       {"Existen 1 cubiertas a locales no habitables no leidas"}},
      {"facades are compared while there is room",
       "fachadas",
       {Fachada("0.3", "NorteTotal='1'"), Fachada("0.4", "NorteTotal='1'"), Fachada("0.5", "EsteTotal='2'"),
        Fachada("0.4", "OesteTotal='4'"), Fachada("0.6", ""), Fachada("0.7", "NorteTotal='1'"),
        Fachada("0.8", "NorteTotal='1'"), Fachada("0.3", "NorteTotal='1'")},
       {{&A::Muro_ext_m2, 1, 1, NORTE}, {&A::Muro_ext_m2, 2, 4, OESTE}, {&A::Muro_ext_m2, 3, 2, ESTE}},
       {{Ranura::MuroExt4, 0.6f}, {Ranura::MuroExt5, 0.7f}},
       {{&C::UltimoMuroExt, 4}},
       {"Existen 2 fachadas no leidas"}},
      {"a facade needs a U, but none to the north",
       "fachadas",
       {Fachada("0.3", "SurTotal='9'"), "<f/>", Fachada("0.4", "NorteTotal='1'")},
       {{&A::Muro_ext_m2, 1, 9, SUR}, {&A::Muro_ext_m2, 2, 1, NORTE}},
       {{Ranura::MuroExt1, 0.3f}, {Ranura::MuroExt2, 0.4f}},
       {{&C::UltimoMuroExt, 1}},
       {"Existen 1 fachadas no leidas"}},
      {"walls join any set in use",
       "muros",
       {MuroTerreno("1", "2", "1"), MuroTerreno("1", "3", "2"), MuroTerreno("2", "3", "4"),
        MuroTerreno("1", "2", "8"), MuroTerreno("1", "3", "16"), MuroLocal("20", "1"), MuroLocal("20", "2"),
        MuroLocal("21", "4")},
       {{&A::Muro_al_terreno_m2, 1, 9},
        {&A::Muro_al_terreno_m2, 2, 18},
        {&A::Muro_otro_local_m2, 1, 3},
        {&A::Muro_otro_local_ext_m2, 1, 20},
        {&A::Muro_otro_local_m2, 2, 4}},
       {{Ranura::MuroOtro3, 2}},
       {{&C::UltimoMuroOtro, 1}},
       {"Existen 1 muros al terreno no leidas"}},
      {"floors do not, but for the adiabatic ones",
       "suelos",
       {Suelo("CONTACTO_AMBIENTE_EXTERIOR", "1"), Suelo("CONTACTO_AMBIENTE_EXTERIOR", "2"),
        Suelo("CONTACTO_AMBIENTE_EXTERIOR", "4"), Suelo("CONTACTO_TERRENO", "1"),
        Suelo("CONTACTO_TERRENO", "2"), Suelo("CONTACTO_TERRENO", "4"), Suelo("CONTACTO_TERRENO", "8"),
        Suelo("ADIABATICO", "1"), Suelo("ADIABATICO", "2")},
       {{&A::Suelo_ext_m2, 2, 2}, {&A::Suelo_al_terreno_m2, 3, 4}, {&A::Suelo_adiabatico_m2, 1, 3}},
       {},
       {{&C::UltimoSueloOtro, 1}, {&C::UltimoSueloTerreno, 2}},
       {"Existen 1 suelos exteriores no leidas\n\nExisten 1 suelos al terreno no leidas"}},
  };
  // Building, warnings and recorded messages are made anew for each case, so that nothing read in
  // one row shows up in the next.
  for (const Caso& caso : casos) {
    SCOPED_TRACE(caso.nombre);
    ServiciosPrueba servicios;
    AvisosLectura avisos;
    FichaEdificio ficha;
    // The section goes to the parser as a string, with no file in between, so just the reading of
    // roofs, facades, walls and floors is tried here.
    std::string xml = std::string("<expediente><") + caso.seccion + ">";
    for (const std::string& elemento : caso.elementos) xml += elemento;
    LeerCerramientosIEE(XMLNode::Analizar(xml + "</" + caso.seccion + "></expediente>"), ficha, avisos);

    int n = 0;
    // Floats can be compared exactly because the areas are small whole numbers, which a float
    // holds and adds without rounding.
    for (const Superficie& s : caso.areas) EXPECT_EQ(s.En(ficha), s.m2) << "area " << n++;
    for (const auto& [ranura, valor] : caso.us) EXPECT_EQ(ficha.U[ranura], valor) << RANURAS[ranura].codigo;
    for (const auto& [campo, valor] : caso.ultimos) EXPECT_EQ(ficha.*campo, valor);
    // Warnings are gathered while reading and reach the recorded messages only through this call.
    // Several are joined in one message: the two about floors arrive as a single text with a blank
    // line between them. Without warnings there must be no message at all.
    avisos.Mostrar();
    std::vector<std::string> textos;
    for (const auto& m : servicios.Mensajes) {
      textos.push_back(m.texto);
      EXPECT_EQ(m.titulo, "Valor incorrecto");
    }
    EXPECT_EQ(textos, caso.avisos);
  }
}

// Unlike the test above, which hands over one section, these tests write a small report to disk
// and read it whole with LeerInformeIEE.
struct InformeSuelto : testing::Test {
  ProyectoNuevo proyecto;
  // The write is checked with EXPECT because ASSERT can only be used in functions that return
  // void. Each call writes over the report of the previous one.
  InformeIEE Leer(const std::string& contenido) {
    const std::string ruta = proyecto.programa.ruta + "/informe.xml";
    EXPECT_FALSE(EscribirFichero(ruta, "<expediente>" + contenido + "</expediente>"));
    return LeerInformeIEE(ruta);
  }
};

// Whatever the codes, no dwelling is lost, made up or outside the types in use.
TEST_F(InformeSuelto, TiposDeVivienda) {
  // The first number is N_viviendas and the rest are the dwellings of the further types: {0, 5} is
  // none in the first and 3 + 2 in the next. A count of 1e9 stops at 9999 and one of -4 at 0. The
  // lower-case 'a' isn't taken for 'A', so its 8 dwellings don't appear and one remains. The use
  // is 1 in the rows with a further type and 0 in the others.
  const struct {
    std::string tipos;
    std::vector<int> viviendas;
    int uso;
  } casos[] = {{"<t codigo='B' numero='3'/><t codigo='B' numero='2'/>", {0, 5}, 1},
               {"<t codigo='C' numero='1'/><t codigo='A' numero='0.5'/>", {1}, 0},
               {"<t codigo='A' numero='1e9'/><t codigo='B' numero='-4'/>", {9999, 0}, 1},
               {"<t codigo='a' numero='8' superficie='10'/>", {1}, 0}};
  for (const auto& c : casos) {
    const auto informe = Leer("<datos_generales><datos_edificio><tipos_vivienda>" + c.tipos +
                              "</tipos_vivienda></datos_edificio></datos_generales>");
    const Ventilacion& v = informe.edificio->ObtenerVentilacion();
    std::vector<int> viviendas = {v.N_viviendas};
    // Here UltimaTipologia is the number of further types, 0 for none, and not an index like the
    // counters of roofs and walls.
    for (int k = 0; k < v.UltimaTipologia; ++k) viviendas.push_back(v.Tipologias[k][0]);
    EXPECT_EQ(viviendas, c.viviendas) << c.tipos;
    EXPECT_EQ(informe.edificio->ObtenerDatosGenerales().Tipologia_edificio, c.uso) << c.tipos;
  }
}

TEST_F(InformeSuelto, Lugares) {
  constexpr int SIN_ENCONTRAR = 23; // altitude of a new building
  const struct {
    const char *provincia, *municipio, *ciudad;
    int altitud;
  } casos[] = {{"VALENCIA", "CORTES DE PALLÁS", "Cortes de Pallás", 423},
               {"VALENCIA", "CANET D'EN BERENGUER", "Canet d'En Berenguer", 10},
               {"ALICANTE", "L'ALQUERIA D'ASNAR", "Alqueria d'Asnar (l')", 363},
               {"ALICANTE", "LA TORRE DE LES MANÇANES", "Torremanzanas/Torre de les Maçanes (la)", 782},
               {"CASTELLÓN", "LA TORRE D'EN BESORA", "Torre d'En Besora (la)", 639},
               {"CASTELLÓN", "SIN LISTAR", "Castellón de la Plana/Castelló de la Plana", 27},
               {"TERUEL", "ALBARRACÍN", "ALBARRACÍN", SIN_ENCONTRAR},
               {"", "", "", SIN_ENCONTRAR}};
  for (const auto& c : casos) {
    auto informe = Leer(std::string("<portada><infoadtva provincia=\"") + c.provincia + "\" municipio=\"" +
                        c.municipio + "\"/></portada>");
    EXPECT_EQ(informe.edificio->ObtenerLocalizacion().Ciudad, c.ciudad);
    EXPECT_EQ(informe.edificio->ObtenerLocalizacion().asnm, c.altitud) << c.ciudad;
    // Drops whatever was recorded before, so that the count below is that of Mostrar alone.
    proyecto.servicios.Mensajes.clear();
    informe.avisos.Mostrar();
    // The altitude doubles as the mark of a place not found: those rows must give one message and
    // the others none. An unlisted town of Castellón counts as found, since it takes the
    // provincial capital and its 27 m.
    EXPECT_EQ(proyecto.servicios.Mensajes.size(), c.altitud == SIN_ENCONTRAR ? 1u : 0u) << c.ciudad;
  }
}

TEST_F(InformeSuelto, CuentasDesmedidas) {
  // The first element asks for 1e9 equal groups and gets 999, which leaves no room for the other
  // two. That is why the last group, index 998, still has the north windows of the first element.
  const auto informe =
      Leer("<huecos><h Fachada='' orientacion='N' grupos_iguales='1e9' num_huecos='1e9' "
           "carpinteria_permeabilidad='-7' sombra_elementos='88'/><h/><h grupos_iguales='-3'/></huecos>");
  // This has to be an ASSERT: the next line dereferences the group at 998, which must exist.
  ASSERT_EQ(informe.edificio->NumeroHuecos(), 999);
  const Huecos& h = *informe.edificio->ObtenerHuecos(998);
  EXPECT_EQ(h.Columna_norte->NumeroVentanas(), 999);
  // Options out of range have to end as usable indices: -7 becomes 0, and 88 something up to 10.
  EXPECT_EQ(h.Indice_tipo_junta, 0);
  EXPECT_LE(h.Indice_tipo_sombra_fija, 10);
}

TEST(InformeNombres, Municipios) {
  // Names are matched in the capitals of the report. "Aldaia" in small letters isn't found and
  // gives the capital of the province, and so does a town under another province, such as ALDAIA
  // in Alicante. With CASTELLON, lacking its accent, the province is unknown too and the name
  // comes back as it was. One name keeps an á as an entity here; in the project read by the test
  // Lugares it is a plain letter.
  const char* casos[][3] = {{"VALENCIA", "ALBALAT DE LA RIBERA", "Albalat de la Ribera"},
                            {"VALENCIA", "BONREPÒS I MIRAMBELL", "Bonrepòs i Mirambell"},
                            {"VALENCIA", "RIBA-ROJA DE TÚRIA", "Riba-roja de Túria"},
                            {"VALENCIA", "SAGUNT", "Sagunto/Sagunt"},
                            {"VALENCIA", "CORTES DE PALLÁS", "Cortes de Pall&#225;s"},
                            {"VALENCIA", "Aldaia", "Valencia"},
                            {"ALICANTE", "CALLOSA D'EN SARRIÀ", "Callosa d'En Sarrià"},
                            {"ALICANTE", "ALDAIA", "Alicante/Alacant"},
                            {"ALICANTE", "ELX", "Elche/Elx"},
                            {"CASTELLÓN", "CANET LO ROIG", "Canet lo Roig"},
                            {"CASTELLÓN", "ZUCAINA", "Zucaina"},
                            {"CASTELLON", "ZUCAINA", "ZUCAINA"}};
  for (const auto& [provincia, municipio, nombre] : casos)
    EXPECT_EQ(NombreMunicipioIEE(provincia, municipio), nombre);
  // A province is also matched by capitals and accent: written as "Valencia" it comes back
  // unchanged, without its second name.
  EXPECT_EQ(NombreProvinciaIEE("CASTELLÓN"), "Castellón/Castelló");
  EXPECT_EQ(NombreProvinciaIEE("Valencia"), "Valencia");
}

} // namespace
