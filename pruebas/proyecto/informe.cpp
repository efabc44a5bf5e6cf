// Two evaluation reports, worked out by hand, and files that are none.
#include "proyecto/informe.h"
#include "calculo/calculo.h"
#include "calculo/validacion.h"
#include "comun/carpetas.h"
#include "comun/edificios.h"
#include "comun/programa.h"
#include "Edificio/textos.h"
#include "plataforma/fecha.h"
#include "plataforma/ruta.h"
#include "proyecto/abrir.h"
#include "proyecto/guardar.h"
#include <gtest/gtest.h>
#include <map>

namespace {

// A new project plus one imported report. The references point into the building that informe
// holds, so informe has to be declared before them: members are built in the order of their
// declaration. When a test moves the pointer into the manager, the building itself stays where it
// is and the references go on working for as long as the manager keeps it.
struct Importacion : ProyectoNuevo {
  InformeIEE informe;
  const Edificio& e;
  const DatosGenerales& d;
  const Recinto& z;
  explicit Importacion(const std::string& fichero)
      : informe(LeerInformeIEE(fichero)), e(*informe.edificio), d(e.ObtenerDatosGenerales()),
        z(*e.ObtenerRecinto(0)) {}
  // Shows the warnings of the report through the services and gives back their texts. The messages
  // are cleared first, so earlier ones are not counted.
  std::vector<std::string> Avisos() {
    servicios.Mensajes.clear();
    informe.avisos.Mostrar();
    std::vector<std::string> textos;
    for (const auto& m : servicios.Mensajes) textos.push_back(m.texto);
    return textos;
  }
  float U(int ranura) const { return e.ObtenerComposicion(ranura)->U_W_m2K; }
};

// Follows the general data of one report into the members of the building: the people and
// addresses, the place, the dwellings, the obstacles and the thermal bridges. At the end there
// must be no warning, so nothing in the file was left without a meaning.
TEST(Informe, DatosDeUnBloque) {
  Importacion i(CARPETA_CASOS + "/informe/bloque.xml");
  const DatosGenerales& d = i.d;
  EXPECT_EQ(d.Edificio_Titulo, "bloque");
  EXPECT_EQ(d.Edificio_Direccion, "Calle Mayor 12");
  EXPECT_EQ(d.Edificio_CP, "46500");
  EXPECT_EQ(d.AnoConstruccion, "1975");
  EXPECT_EQ(d.ReferenciaCatastral, "1234567YJ2713S0001AB");
  EXPECT_EQ(d.NormativaVigente, "NBE-CT-79");
  EXPECT_EQ(d.FechaCreacion, "05/03/2014");
  // The blank at the end belongs to the expected text, as the comparison is exact.
  EXPECT_EQ(d.Certificador_Nombre, "Ana Soler ");
  EXPECT_EQ(d.Certificador_NIF, "12345678Z");
  EXPECT_EQ(d.Certificador_Profesion, "Arquitecto técnico");
  EXPECT_EQ(d.Certificador_Direccion, "Avenida del Puerto, 3");
  EXPECT_EQ(d.Certificador_Provincia, "Valencia/València");
  EXPECT_EQ(d.Certificador_Localidad, "Cortes de Pallás");
  EXPECT_EQ(d.Certificador_CP, "46199");
  EXPECT_EQ(d.Certificador_Colegio_Profesional, "COAATV");
  EXPECT_EQ(d.Certificador_Telefono, "960000000");
  EXPECT_EQ(d.Certificador_Movil, "600000000");
  EXPECT_EQ(d.Certificador_email, "ana@example.org");
  EXPECT_EQ(d.Modo_trabajo, TRABAJO_EXISTENTE);
  EXPECT_EQ(d.Modo_Vision, VISION_SIMPLIFICADO);

  const Localizacion& l = i.e.ObtenerLocalizacion();
  EXPECT_EQ(l.Provincia, "Valencia/València");
  EXPECT_EQ(l.Ciudad, "Sagunto/Sagunt");
  EXPECT_EQ(l.asnm, 49);
  EXPECT_FLOAT_EQ(l.latitud, 39.68f);
  EXPECT_EQ(l.zona_temperatura, "B3");

  EXPECT_EQ(d.Tipologia_edificio, 1);
  EXPECT_EQ(i.z.Suelo_habitable_m2, 1250); // 800 + 400 + 50
  EXPECT_FLOAT_EQ(i.z.Volumen_total_m3, 3500);
  const Ventilacion& v = i.e.ObtenerVentilacion();
  EXPECT_EQ(v.N_viviendas, 10);
  EXPECT_EQ(v.N_dormitorios_dobles, 2);
  EXPECT_EQ(v.N_salas_estar_comedor, 1);
  EXPECT_EQ(v.N_cuartos_de_banyo, 2);
  // The last three numbers agree with the double bedrooms, living rooms and bathrooms checked
  // above.
  EXPECT_EQ(v.Tipologias[0], (std::array<int, 4>{4, 2, 1, 2}));
  EXPECT_EQ(v.Tipologias[1][0], 0);
  EXPECT_EQ(v.UltimaTipologia, 1);
  EXPECT_EQ(v.nrenovventilacion, 0.63f);
  // This makes 1058.4 litres. The 14 agrees with the 10 of N_viviendas plus the 4 that opens the
  // first typology.
  EXPECT_NEAR(d.ConsumoAgua_litros_dia, 14 * 3 * 28 * 0.9, 0.01); // three persons a dwelling
  EXPECT_GT(d.Perfil(PERFIL_CTCh, 1)[12], 0);                     // the residential use

  EXPECT_EQ(i.e.ObtenerObstaculosRemotos(),
            (ObstaculosRemotos{3.5f, 8, 0, 0, 12, 20, 0, 0, 0, 0})); // height, distance from west to east
  const Construccion& c = i.e.ObtenerConstruccion();
  EXPECT_EQ(c.NPlantasSobreRasante, 5);
  EXPECT_EQ(c.NPlantasBajoRasante, 1);
  EXPECT_EQ(c.Def_Puentes_termicos, 2);
  EXPECT_EQ(c.Def_Puentes_termicos_pilares, 3);
  EXPECT_EQ(c.Existencia_pilares, 0);
  EXPECT_EQ(c.Def_Puentes_termicos_ventanas, 1);
  // Just shows that a value was filled in; which one depends on the tables of the zone.
  EXPECT_NE(c.U_L_Puentes_forjados, 0); // default values of the zone
  EXPECT_TRUE(i.Avisos().empty());
}

// Builds by hand the areas that the zone should have and compares whole families, so an area read
// into the wrong place fails twice: it is missing in one spot and left over in another. The
// transmittances are checked in the same way, slot by slot.
TEST(Informe, EnvolventeDeUnBloque) {
  const Importacion i(CARPETA_CASOS + "/informe/bloque.xml");
  AreasRecinto a; // every area that isn't here is 0
  a.Cubierta_horiz_sol_m2(1) = 120, a.Cubierta_horiz_sombra_m2(1) = 12;
  a.Cubierta_horiz_sol_m2(2) = 30, a.Cubierta_horiz_sombra_m2(2) = 3;
  a.Cubierta_incl_m2(1, NORTE) = 40, a.Cubierta_incl_Sombra_m2(1, NORTE) = 4;
  a.Cubierta_incl_m2(1, SUR) = 25, a.Cubierta_incl_Sombra_m2(1, SUR) = 5;
  a.Cubierta_techo_ventilado_m2(1) = 60, a.Cubierta_buhardilla_ext_m2(1) = 70;
  a.Muro_ext_m2(1, NORTE) = 120, a.Muro_ext_m2(1, SUR) = 120, a.Muro_ext_Var_m2(1, SUR) = 30;
  a.Muro_ext_m2(1, ESTE) = 15, a.Muro_ext_Var_m2(1, ESTE) = 5;
  a.Muro_ext_m2(2, OESTE) = 25, a.Muro_ext_m2(2, SUROESTE) = 26, a.Muro_ext_m2(2, SURESTE) = 27;
  a.Muro_ext_Var_m2(2, OESTE) = 1, a.Muro_ext_Var_m2(2, SUROESTE) = 2, a.Muro_ext_Var_m2(2, SURESTE) = 3;
  a.Muro_adiabatico_m2(1) = 75, a.Muro_al_terreno_m2(1) = 20, a.Muro_al_terreno_m2(2) = 9;
  a.Muro_otro_local_m2(1) = 15, a.Muro_otro_local_ext_m2(1) = 22;
  a.Suelo_adiabatico_m2(1) = 50, a.Suelo_ext_m2(1) = 11;
  a.Suelo_vacio_sanitario_m2(1) = 45, a.Perimetro_Ext_Vacio_Sanitario_m(1) = 27;
  a.Suelo_otro_local_m2(1) = 33, a.Suelo_otro_local_ext_m2(1) = 44;
  a.Suelo_al_terreno_m2(1) = 100, a.Perimetro_Ext_Suelo_Terreno_m(1) = 40;
  a.Cubierta_adiabatico_m2(1) = 60;
  // The field areas is a pointer to a member, so the same expression picks the family out of the
  // imported zone and out of the expected areas. Families are told apart by their index in the
  // message.
  for (std::size_t f = 0; f < std::size(FAMILIAS_AREAS); ++f)
    EXPECT_TRUE(i.z.*FAMILIAS_AREAS[f]->areas == a.*FAMILIAS_AREAS[f]->areas) << "family " << f;

  // Slots that are not listed must be 0.
  const std::map<int, float> us = {
      {Ranura::TechoExt1, 0.5f},  {Ranura::TechoExt2, 0.6f},  {Ranura::TechoInc1, 0.7f},
      {Ranura::TechoVent1, 1.2f}, {Ranura::TechoVent2, 1.2f}, {Ranura::MuroExt1, 0.6f},
      {Ranura::MuroExt2, 1.1f},   {Ranura::MuroOtro1, 1},     {Ranura::MuroTerr1, 1.3f},
      {Ranura::MuroTerr2, 1.3f},  {Ranura::MuroOtro3, 2.1f},  {Ranura::MuroExt6, 1.9f},
      {Ranura::SueloOtro2, 1},    {Ranura::SueloExt1, 0.9f},  {Ranura::SueloOtro1, 1.4f},
      {Ranura::SueloVent1, 1.6f}, {Ranura::MuroExt8, 2.6f},   {Ranura::SueloTerr1, 1.5f},
      {Ranura::TechoOtro1, 1}};
  for (int r = 0; r < Ranura::NUMERO; ++r)
    EXPECT_EQ(i.U(r), us.contains(r) ? us.at(r) : 0) << RANURAS[r].codigo;

  const Construccion& c = i.e.ObtenerConstruccion();
  // These indexes start at 0: two flat roofs have areas above, so the last is 1, while the only
  // pitched type gives 0.
  EXPECT_EQ(c.UltimaCubiertaHz, 1);
  EXPECT_EQ(c.UltimaCubiertaIncl, 0);
  EXPECT_EQ(c.UltimaCubiertaOtra, 0);
  EXPECT_EQ(c.UltimoMuroExt, 1);
  EXPECT_EQ(c.UltimoMuroOtro, 1);
  EXPECT_EQ(c.UltimoSueloOtro, 0);
  EXPECT_EQ(c.UltimoSueloTerreno, 0);
  EXPECT_EQ(c.Profundidad_muro_enterrado_m1, 2.5f);
  EXPECT_EQ(c.Profundidad_muro_enterrado_m2, 3);
  EXPECT_EQ(c.Profundidad_suelo_enterrado_m1, 0.5f);
  // Code 1 is the second text in the list of renovations of formato.cpp, "renovh=05".
  EXPECT_EQ(c.Renovacion_Buhardilla1, 1);
  EXPECT_EQ(c.Renovacion_Buhardilla2, 0);
  EXPECT_EQ(c.Renovacion_Otro_Local1, 1);
  EXPECT_EQ(c.Renovacion_Otro_Local_suelo1, 1);
}

// Goes through the window groups with a table of expected values, one row per group in the order
// of import, then looks closely at the first group and at the obstacles of three columns.
TEST(Informe, HuecosDeUnBloque) {
  const Importacion i(CARPETA_CASOS + "/informe/bloque.xml");
  const struct {
    const char* nombre;
    // The column is the index in Huecos::Columnas; 3 is the south, as the name given to the first
    // group below shows.
    int columna, ventanas;
    int tipo, marco, junta, familia, cristal, persiana, lamas;
    float permeabilidad, alero;
  } grupos[] = {
      {"Grupo_12_1", 3, 2, 0, 6, 3, 1, 16, 0, 1, 113, 1}, {"Grupo_12_2", 3, 2, 0, 6, 3, 1, 16, 0, 1, 113, 1},
      {"Grupo_12_3", 3, 2, 0, 6, 3, 1, 16, 0, 1, 113, 1}, {"Grupo_13", 1, 4, 0, 7, 1, 0, 1, 1, 0, 379, 0},
      {"Grupo_L1", 3, 1, 2, 3, 0, 5, 0, 1, 0, 50, 0.5f}, // on the last pitch that has an area
      {"Grupo_L2", 7, 2, 2, 7, 0, 5, 0, 1, 0, 50, 0}};   // without a permeability, as a new group
  // ASSERT and not EXPECT, since the loop uses k to index the table and further groups would run
  // past its end.
  ASSERT_EQ(i.e.NumeroHuecos(), int(std::size(grupos)));
  for (int k = 0; k < i.e.NumeroHuecos(); ++k) {
    const Huecos& h = *i.e.ObtenerHuecos(k);
    const auto& g = grupos[k];
    SCOPED_TRACE(g.nombre);
    EXPECT_EQ(h.Nombre_hueco, g.nombre);
    // A group has its windows in one column; the other seven must have none.
    for (int c = 0; c < 8; ++c)
      EXPECT_EQ(h.Columnas[c].NumeroVentanas(), c == g.columna ? g.ventanas : 0) << c;
    // Compares addresses: the column has to point to the zone of this same building, not to an
    // equal one.
    EXPECT_EQ(h.Columnas[g.columna].Recintos.at(0), &i.z);
    EXPECT_EQ(h.Tipo_de_hueco, g.tipo);
    EXPECT_EQ(h.Indice_marco, g.marco);
    EXPECT_EQ(h.Indice_tipo_junta, g.junta);
    EXPECT_EQ(h.Indice_tipo_cristal, g.familia);
    EXPECT_EQ(h.Indice_cristal_concreto, g.cristal);
    EXPECT_EQ(h.Existe_Caja_persiana, g.persiana);
    EXPECT_EQ(h.Indice_tipo_sombra_fija, g.lamas);
    EXPECT_EQ(h.Permeabilidad_Ventanas, g.permeabilidad);
    EXPECT_EQ(h.Longitud_alero_m, g.alero);
  }

  const Huecos& sur = *i.e.ObtenerHuecos(0);
  EXPECT_EQ(sur.Fraccion_marco_tanto_por_cien, 20);
  EXPECT_EQ(sur.FS_cristal_tanto_por_uno, 0.75f);
  EXPECT_EQ(sur.U_marco_W_m2K, 2.2f);
  EXPECT_EQ(sur.U_cristal_W_m2K, 2.8f);
  EXPECT_EQ(sur.Alto_m, 1.4f);
  EXPECT_EQ(sur.Ancho_m, 1.2f);
  EXPECT_EQ(sur.Retranqueo_m, 0.2f);
  EXPECT_EQ(sur.Distancia_alero_m, 0.3f);
  EXPECT_EQ(sur.U_Caja_de_persiana_W_m2K, 3.5f); // a box without insulation, with a gap of 2 mm
  EXPECT_EQ(sur.Vinf_Caja_de_persiana_m3_h, 2);

  // distances, then heights: next, own, previous orientation; vertical pitch
  const auto columna = [&](int grupo, int c) -> DatosColumna {
    // The return type cuts the column down to its DatosColumna, so the comparisons leave out
    // windows and spaces. That is why Grupo_L1, which has a window, can still equal an empty one.
    return i.e.ObtenerHuecos(grupo)->Columnas[c];
  };
  // In the order given above: the next orientation has an obstacle at 5 with height 2, its own one
  // at 10 with height 6, the previous one at 4 with height 3, and the pitch is 2.9.
  EXPECT_EQ(columna(2, 3), (DatosColumna{5, 10, 4, 2, 6, 3, 2.9f}));
  // The zeros in the third and sixth places mean that the previous orientation has no obstacle.
  EXPECT_EQ(columna(3, 1), (DatosColumna{4, 7, 0, 6, 1, 0, 3}));
  EXPECT_EQ(columna(4, 3), DatosColumna{}) << "a skylight has no obstacles";
}

// A report with little in it: what it lacks must get a usable value, and the building must still
// pass the validation and be fit for a calculation.
TEST(Informe, CasaConLoJusto) {
  Importacion i(CARPETA_CASOS + "/informe/casa.xml");
  // The date expected is the day on which the test runs.
  EXPECT_EQ(i.d.FechaCreacion, FormatearFecha(Hoy()));
  EXPECT_EQ(i.d.Edificio_Direccion, "Camí de la Font ");
  EXPECT_EQ(i.d.Certificador_Profesion, "Arquitecto");
  EXPECT_EQ(i.d.Tipologia_edificio, 0);
  EXPECT_EQ(i.z.Volumen_total_m3, 360);
  EXPECT_EQ(i.e.ObtenerVentilacion().UltimaTipologia, 0);
  // One dwelling: 3 persons by 28 litres make 84, without the factor 0.9 of the block.
  EXPECT_NEAR(i.d.ConsumoAgua_litros_dia, 84, 0.01);
  const Localizacion& l = i.e.ObtenerLocalizacion();
  EXPECT_EQ(l.Ciudad, "Fuentes de Ayódar");
  EXPECT_EQ(l.asnm, 506);
  EXPECT_EQ(l.zona_temperatura, "D3");
  // The standard pressure at sea level, although the town lies at 506 m.
  EXPECT_EQ(l.Pt, 101325);
  EXPECT_EQ(i.e.ObtenerConstruccion().Def_Puentes_termicos, 5);
  EXPECT_EQ(i.U(Ranura::SueloTerr1), 1.5f);
  EXPECT_EQ(i.z.Muro_ext_m2(1, SUR), 30);
  EXPECT_EQ(i.z.Muro_ext_m2(1, ESTE), 0);
  EXPECT_EQ(i.e.NumeroHuecos(), 0);
  EXPECT_EQ(ValidarProyecto(i.e), "");

  const auto avisos = i.Avisos();
  // One warning, which quotes the value that was not understood. It goes with the 0 expected above
  // for the wall to the east. ASSERT keeps the next line from reading an empty list.
  ASSERT_EQ(avisos.size(), 1u);
  EXPECT_NE(avisos[0].find("EsteTotal: \"muro medianero\""), std::string::npos) << avisos[0];

  // The manager is emptied first so that the imported building becomes Viejo, the one whose
  // calculation is read below.
  i.gestor.EliminarTodos();
  i.gestor.Anadir(std::move(i.informe.edificio));
  CrearCalculos();
  EXPECT_LT(i.gestor.Viejo->ObtenerCalculo()->TSE[24], 15); // a January night there
}

// Of a town that no table has, the sun and the zone are those that the saved project will have.
TEST(Informe, UnMunicipioDesconocidoTieneUnClima) {
  for (const auto& [provincia, latitud, zona] :
       {std::tuple{"Madrid", 40.41f, "D3"}, {"Lisboa", 39.48f, "B3"}}) { // a new building's
    // Needed before the import because it provides the folder for the report; the Importacion
    // below is a second new project with a manager of its own.
    ProyectoNuevo p;
    const std::string ruta = p.programa.ruta + "/informe.xml";
    // The smallest report for this case: a province and a town that does not exist.
    ASSERT_FALSE(EscribirFichero(ruta, "<expediente><portada><infoadtva provincia=\"" +
                                           std::string(provincia) +
                                           "\" municipio=\"Villanada\"/></portada></expediente>"));
    Importacion i(ruta);
    EXPECT_EQ(i.Avisos().size(), 1u);
    // Taken by value, because opening the project further down replaces the building that i.e
    // refers to.
    const Localizacion lugar = i.e.ObtenerLocalizacion();
    EXPECT_FLOAT_EQ(lugar.latitud, latitud);
    EXPECT_EQ(lugar.zona_temperatura, zona);
    i.gestor.EliminarTodos();
    i.gestor.Anadir(std::move(i.informe.edificio));
    DatosProyecto datos;
    // The project is written over the report, under the same name, and opened again from there.
    ASSERT_TRUE(EscribirDocumentoXML(ruta, datos));
    ASSERT_TRUE(AbrirFichero(ruta, Apertura::Nuevo, datos));
    // The whole location is compared, so whatever the import chose for the unknown town has to
    // survive saving and opening.
    EXPECT_EQ(i.gestor.Viejo->ObtenerLocalizacion(), lugar);
  }
}

// Four files that cannot be imported: XML cut in half, another root element, a missing file and a
// folder. Each has to end in ErrorXML, with the current project untouched.
TEST(Informe, LoQueNoEsUnInformeNoCambiaNada) {
  ProyectoNuevo p;
  const Edificio* antes = p.gestor.EdificioActivo;
  const std::string carpeta = p.programa.ruta + "/", cortado = carpeta + "informe_cortado.xml",
                    ajeno = carpeta + "informe_ajeno.xml";
  const std::string bueno = LeerFichero(CARPETA_CASOS + "/informe/bloque.xml").value();
  // EscribirFichero gives back something that counts as true when it fails, hence ASSERT_FALSE.
  ASSERT_FALSE(EscribirFichero(cortado, bueno.substr(0, bueno.size() / 2)));
  ASSERT_FALSE(EscribirFichero(ajeno, "<DatosEnergeticosDelEdificio/>"));
  for (const std::string& ruta : {cortado, ajeno, carpeta + "no existe.xml", carpeta})
    EXPECT_THROW(LeerInformeIEE(ruta), ErrorXML) << ruta;
  // The same pointer as before, so the active building was neither replaced nor rebuilt.
  EXPECT_EQ(p.gestor.EdificioActivo, antes);
  EXPECT_EQ(entorno.GestorEdificios, &p.gestor);
  // The failure travels in the exception alone; telling the user is left to the caller.
  EXPECT_TRUE(p.servicios.Mensajes.empty());
}

} // namespace
