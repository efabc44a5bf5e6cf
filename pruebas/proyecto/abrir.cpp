// What the reader makes of files of older versions, of files edited by hand and of those it cannot read.
#include "calculo/calculo.h"
#include "calculo/instalaciones/curvas.h"
#include "plataforma/texto.h"
#include "proyecto.h"
#include "proyecto/lectura.h"
#include "proyecto/nuevo.h"
#include "proyecto/zona.h"

namespace {
// Saves one filled building when it is constructed and keeps the file's text in original; the
// tests then open altered copies of it and look at gestor, datos and servicios.Mensajes. A test
// that needs another starting point assigns original anew before it calls AbrirCambiado.
class Abrir : public Proyecto {
protected:
  std::string original;

  Abrir() {
    LlenarEdificio(*gestor.Viejo);
    Completar(*gestor.Viejo);
    // The search texts in the tests are UTF-8, so the saved bytes are decoded before anything is
    // looked for in them.
    original = DecodificarTexto(Guardar("casa.xml"));
  }

  // The saved file with texts replaced; each must be there.
  using Cambios = std::vector<std::pair<std::string, std::string>>;
  // Each change replaces only the first occurrence, in the text that the earlier changes left. The
  // same pair given twice therefore alters two places, one in each of two buildings. A text that
  // isn't found fails the test but the file is opened all the same. The messages are cleared just
  // before opening, so those found afterwards come from this opening.
  bool AbrirCambiado(const Cambios& cambios, Apertura modo = Apertura::Nuevo) {
    std::string texto = original;
    for (const auto& [busca, pone] : cambios) {
      const std::size_t sitio = texto.find(busca);
      EXPECT_NE(sitio, std::string::npos) << busca;
      if (sitio != std::string::npos) texto.replace(sitio, busca.size(), pone);
    }
    EXPECT_FALSE(EscribirFichero(Ruta("cambiado.xml"), texto));
    servicios.Mensajes.clear();
    return Proyecto::Abrir("cambiado.xml", modo);
  }
  const DatosGenerales& Generales() const { return gestor.Viejo->ObtenerDatosGenerales(); }
};
// A change for AbrirCambiado that alters only the version mark; the rest of the file keeps its
// present form.
const std::pair<std::string, std::string> V42{"DASNOPLUS v6.1", "DASNOPLUS v4.2"};
} // namespace

TEST_F(Abrir, VersionesAnteriores) {
  ASSERT_TRUE(AbrirCambiado({V42,
                             {"<N_dormitorios_dobles name=\"1\"/>",
                              "<N_dormitorios_dobles name=\"7\"/><N_dormitorios_simples name=\"3\"/>"},
                             {"<Recuperador name=\"No\"/>", "<Recuperador name=\"EntalpicoSinBypass\"/>"}}));
  // Of the 7 and the 3 put into the file, the 3 arrives here, although it stands under
  // N_dormitorios_simples.
  EXPECT_EQ(gestor.Viejo->ObtenerVentilacion().N_dormitorios_dobles, 3);
  EXPECT_EQ(gestor.Viejo->ObtenerVentilacion().N_cuartos_de_banyo, 2); // 1 in the file
  EXPECT_EQ(Generales().Recuperador, REC_NO);
  EXPECT_EQ(Generales().WRecuperador, 25);
  EXPECT_EQ(Generales().Incli_FV3, 40);
  // The saved installations are given up for this version, and a single notice tells the user.
  EXPECT_EQ(gestor.Viejo->NumeroSistemas(), 0);
  ASSERT_EQ(servicios.Mensajes.size(), 1u);
  EXPECT_EQ(
      servicios.Mensajes[0].texto,
      "No se leen las instalaciones, por cambiar completamente su definición. Créelas en «Instalaciones»");
  EXPECT_EQ(servicios.Mensajes[0].titulo, "AVISO Versión antigua");

  // The number is how many notices are expected. Both versions keep their installations and turn
  // the old recuperator word into the present one; only the first of them gives a notice.
  for (const auto& [version, avisos] : {std::pair{"v5.08", 1u}, {"v5.10", 0u}}) {
    ASSERT_TRUE(AbrirCambiado({{"DASNOPLUS v6.1", std::string("DASNOPLUS ") + version},
                               {"<Recuperador name=\"No\"/>", "<Recuperador name=\"ConFreecooling\"/>"}}));
    EXPECT_EQ(Generales().Recuperador, REC_SENSIBLE_BP);
    EXPECT_EQ(gestor.Viejo->NumeroSistemas(), 1);
    EXPECT_EQ(servicios.Mensajes.size(), avisos);
  }
}

TEST_F(Abrir, FormasAntiguasDelFichero) {
  // All the old forms go into one file, as each touches a field of its own. The order matters for
  // RendVentToma: the present one is renamed first, so that the element inserted afterwards is the
  // only one of that name.
  ASSERT_TRUE(AbrirCambiado({
      // marks of the second types under the first one's name
      {"<RCubiertaOLocal2Reh name=\"0\"/>", "<RCubiertaOLocal1Reh name=\"1\"/>"},
      {"<RSueloVacio2Reh name=\"0\"/>", "<RSueloVacio1Reh name=\"1\"/>"},
      {"<C1Laborable C1=\"1,25\"", "<C1Laborable 1=\"9,5\""}, // series numbered without letter
      {"RendVentToma", "x"},
      {"<Eficiencia_recuperador name", "<RendVentToma name=\"0,7\"/><Eficiencia_recuperador name"},
      {"<Fabricante name", "<Otro name"}, // before the catalogue
  }));
  const Recinto& zona = *gestor.Viejo->ObtenerRecinto(0);
  // The mark written under the first type's name must still reach the slot of the second type, and
  // the same goes for SueloOtro3 below.
  EXPECT_EQ(zona.Reh[Ranura::TechoVent3], 1);
  EXPECT_EQ(zona.Reh[Ranura::TechoVent1], 1);
  EXPECT_EQ(zona.Reh[Ranura::SueloOtro3], 1);
  // The old "1" and the new "C2" stand side by side in one element: index 1 takes the 9,5 and
  // index 2 keeps what it had.
  EXPECT_EQ(Generales().Perfil(PERFIL_C1, LABORABLE)[1], 9.5f);
  EXPECT_EQ(Generales().Perfil(PERFIL_C1, LABORABLE)[2], 1.5f);
  EXPECT_EQ(Generales().RendVentToma, 0.7f);
  const Instalaciones& equipo = *gestor.Viejo->ObtenerSistema(0)->ObtenerInstalacion(0);
  // The expected curves come from AsignarCurvasDefecto for the same Seleccion and not from
  // literals, so a change to the default set doesn't break this test.
  Instalaciones defecto;
  defecto.Seleccion = equipo.Seleccion;
  defecto.TipoGenerador1 = CALDERA_CONDENSACION;
  AsignarCurvasDefecto(defecto);
  EXPECT_EQ(equipo.Fabricante, MARCA_DEFECTO);
  EXPECT_EQ(equipo.cC0, defecto.cC0);
  // Without this, two coefficients left at zero would pass as equal.
  EXPECT_NE(equipo.cC0, 0);
}

// One coefficient of the default set once had the wrong sign.
TEST_F(Abrir, LasCurvasPorDefectoDeAntes) {
  ASSERT_TRUE(AbrirCambiado({{"<eR4 name=\"0,00000000\"/>", "<eR4 name=\"0,00003428\"/>"}}));
  // The file gives the value with a plus sign and the reader hands it back with a minus.
  EXPECT_EQ(gestor.Viejo->ObtenerSistema(0)->ObtenerInstalacion(0)->eR4, -0.00003428f);
}

TEST_F(Abrir, ValoresQueFaltanODesconocidos) {
  // Four fields are missing or under a name the reader doesn't know, and one differs only in case.
  ASSERT_TRUE(AbrirCambiado({{"<Pt name=\"93600\"/>", ""},
                             {"<Fecha name", "<Dia name"},
                             {"<Certificador_Movil name=\"600123123\"/>", ""},
                             {"<Suelo_habitable_m2 name=\"480,5\"/>", ""},
                             {"<TipoVentilacion2 name", "<tipoventilacion2 NAME"}}));
  EXPECT_EQ(gestor.Viejo->ObtenerLocalizacion().Pt, 101325);
  EXPECT_EQ(datos.FechaCertificado, Hoy());
  EXPECT_EQ(Generales().Certificador_Movil, "");
  EXPECT_EQ(gestor.Viejo->ObtenerRecinto(0)->Suelo_habitable_m2, 0);
  // Only the missing date is worth a notice; the other gaps are filled silently, and the field in
  // other case is no gap at all.
  ASSERT_EQ(servicios.Mensajes.size(), 1u);
  EXPECT_NE(servicios.Mensajes[0].texto.find("el certificado lleva la de hoy"), std::string::npos);
}

// Nothing then asks what a text means that no list has: it is the default, which whoever wrote it is told.
TEST_F(Abrir, UnaPalabraDesconocidaEsLaDeDefecto) {
  // Each field with the text of its default. An empty one means that the field is left blank.
  const std::pair<std::string, std::string> campos[] = {{"Modo_trabajo", "Existente"},
                                                        {"Equipos_Defecto", "SI"},
                                                        {"TipoCalculoHE", ""},
                                                        {"Tiposimulacion", "Certificacion"},
                                                        {"ManejoVentilacion", "TomaUT"},
                                                        {"ControlVent", "Control por compuertas"},
                                                        {"Longitud_puentes_termicos_modo", "Estimados"},
                                                        {"Tipon50", "Teorico"},
                                                        {"TipoVentilacion2", "Hibrida"},
                                                        {"ManejoVentanas2", "Abiertas"},
                                                        {"Recuperador", "No"},
                                                        {"Seleccion", ""},
                                                        {"TipoInstalacionesG", "Individual/Vivienda"},
                                                        {"TipoGenerador1", "Condensacion"},
                                                        {"Distribucion", "Depósito"},
                                                        {"Alimentacion4", "Alimentación agua red"},
                                                        {"AccionMes C1", "Sólo Cale"},
                                                        {"TaltaD", "60,00"},
                                                        {"TbajaD", "45,00"},
                                                        {"TimpACS", "60"}};
  for (const auto& [campo, defecto] : campos) {
    SCOPED_TRACE(campo);
    // A field is either an element with its value in name, or an attribute. "AccionMes C1" is the
    // second kind, an element and its attribute, and gives the key AccionMes C1=" to look for.
    const bool elemento = original.find("<" + campo + " name=\"") != original.npos;
    const std::string clave = campo + (elemento ? " name=\"" : "=\"");
    const std::size_t desde = original.find(clave);
    ASSERT_NE(desde, original.npos);
    // The field up to its closing quote, which stays in the file: for example Recuperador name="No
    // without the last quote. It begins with clave, so the search in AbrirCambiado stops at this
    // same place.
    const std::string dice = original.substr(desde, original.find('"', desde + clave.size()) - desde);
    ASSERT_TRUE(AbrirCambiado({{dice, clave + defecto}}));
    // A copy, because the openings that follow put another building in gestor.Viejo.
    const Edificio esperado(*gestor.Viejo);
    EXPECT_TRUE(servicios.Mensajes.empty());

    // First the field is absent, with its value under a name that nobody reads; then it is present
    // but empty. Both must give the same building as the default written out, and no notice.
    for (const std::string& falta : {(elemento ? "Otro name=\"" : campo + "0=\"") + defecto, clave}) {
      ASSERT_TRUE(AbrirCambiado({{dice, falta}}));
      EXPECT_EQ(Diferencias(*gestor.Viejo, esperado), std::vector<std::string>{});
      EXPECT_TRUE(servicios.Mensajes.empty());
    }
    // The numeric defaults are the ones with a zero in them, 60,00, 45,00 and 60, and no word in
    // the table has one. A new entry must keep to this.
    if (defecto.find("0") != defecto.npos) continue; // a number

    ASSERT_TRUE(AbrirCambiado({{dice, clave + "a mano"}}));
    EXPECT_EQ(Diferencias(*gestor.Viejo, esperado), std::vector<std::string>{});
    ASSERT_EQ(servicios.Mensajes.size(), 1u);
    EXPECT_EQ(servicios.Mensajes[0].titulo, "Valor incorrecto");
    // The notice names the element alone, so the key is cut at the blank: "AccionMes C1" is
    // reported as AccionMes.
    EXPECT_TRUE(
        servicios.Mensajes[0].texto.ends_with(campo.substr(0, campo.find(' ')) + ": \"a mano\", se " +
                                              (defecto.empty() ? "deja en blanco" : "toma " + defecto)))
        << servicios.Mensajes[0].texto;
  }

  for (const char* antes : {"0", ""}) { // as older versions wrote it
    ASSERT_TRUE(AbrirCambiado(
        {{"ManejoVentilacion=\"TomaUT\"", std::string("ManejoVentilacion=\"") + antes + "\""},
         {"TipoCO2=\"Coef. operacionales\"", "TipoCO2=\"Caudal definido en coef. operacionales\""}}));
    // Joined so that one comparison covers both fields: the old forms must be read as the present
    // constants, without a notice.
    EXPECT_EQ(Generales().ManejoVentilacion + Generales().TipoCO2, std::string(AIRE_TOMAUT) + CO2_COEF);
    EXPECT_TRUE(servicios.Mensajes.empty());
  }
}

// A certificate shows no field for them.
TEST_F(Abrir, LosMesesDeVeranoSonLosOficialesSalvoEnUnaSimulacion) {
  const std::pair<std::string, std::string> verano{"<mesmin name=\"6\"/>", "<mesmin name=\"8\"/>"};
  ASSERT_TRUE(AbrirCambiado({verano}));
  EXPECT_EQ(gestor.Viejo->ObtenerLocalizacion().mesmin, 6);
  // The same month is kept once the project is a simulation, where before it went back to 6.
  ASSERT_TRUE(AbrirCambiado({verano, {"name=\"Certificacion\"", "name=\"Simulacion\""}}));
  EXPECT_EQ(gestor.Viejo->ObtenerLocalizacion().mesmin, 8);
}

TEST_F(Abrir, SinUsoSeAplicaElResidencial) {
  ASSERT_TRUE(AbrirCambiado({{"<Tipo name=\"Residencial\"/>", "<Tipo/>"}}));
  EXPECT_EQ(Generales().Tiposimulacion, SIM_CERTIFICACION);
  // With Tipo empty, the schedule and the two fan figures below must be those of the residential
  // use.
  EXPECT_EQ(Generales().Perfil(PERFIL_CTCh, LABORABLE)[1], 17);
  EXPECT_EQ(Generales().RendVentToma, 0.6f);
  EXPECT_EQ(Generales().PerdPresionToma, 75);
}

// One value lost: whoever saves it again loses no variant.
TEST_F(Abrir, UnProyectoDanadoConservaSusVariantes) {
  // Opens the file unchanged, so that the variants are made from a project that was read and not
  // from the one built in memory.
  ASSERT_TRUE(AbrirCambiado({}));
  DuplicarVariante();
  DuplicarVariante();
  std::string danado = Guardar("tres.xml");
  const std::string_view perdido = "<mesmin name=\"6\"/>";
  ASSERT_NE(danado.find(perdido), std::string::npos);
  // Only the first occurrence goes, so the damage is in one variant and the other two are whole.
  danado.erase(danado.find(perdido), perdido.size());
  EXPECT_FALSE(EscribirFichero(Ruta("tres.xml"), danado));
  ASSERT_TRUE(Proyecto::Abrir("tres.xml"));
  EXPECT_EQ(gestor.NumeroEdificios(), 3);
  // The last variant is checked by one of its values, as a count of three could also hide empty
  // buildings.
  EXPECT_EQ(gestor.Rehab_2->ObtenerRecinto(0)->Suelo_habitable_m2, 480.5f);
}

TEST_F(Abrir, LaIluminacionDeUnTerciarioEsCoherente) {
  const std::string vacia = "VEII=\"0,00\" Lux=\"0,00\" EPotIluMax=\"0,00\"";
  const std::pair<std::string, std::string> terciario{"<Tipologia_edificio name=\"1\"/>",
                                                      "<Tipologia_edificio name=\"3\"/>"};
  ASSERT_TRUE(AbrirCambiado({terciario, {vacia, "VEII=\"7,00\" Lux=\"500,00\" EPotIluMax=\"10,00\""}}));
  // The three figures must agree, and VEII gives way: 10 W/m² for 500 lux is 10 · 100 / 500 = 2,
  // not the 7 in the file.
  EXPECT_EQ(Generales().VEII, 2);
  ASSERT_TRUE(AbrirCambiado({terciario, {vacia, "VEII=\"2,50\" EPotIluMax=\"10,00\""}}));
  // Here Lux is missing and follows from the other two: 10 · 100 / 2.5 = 400.
  EXPECT_EQ(Generales().Lux, 400);
  EXPECT_EQ(Generales().TipoVEIIMax, "VIEElim=(Definir)    Otros (iluminancia media)");
}

// Two materials of a file that are equal become one; the layers keep theirs.
TEST_F(Abrir, LosMaterialesIgualesNoDesplazanLasCapas) {
  Edificio& e = *gestor.Viejo;
  // Three layers that differ only in thickness. The change below makes the second equal to the
  // first, and the third shows whether the indices have shifted.
  for (float espesor : {0.011f, 0.012f, 0.3f})
    e.AnadirMaterial(new material("Yeso", espesor, 0.5f, 0, 0, "", 0, 0, "", "", "", ""),
                     e.ObtenerComposicion(Ranura::TechoInt1));
  original = Guardar("capas.xml");
  ASSERT_TRUE(AbrirCambiado({{"<Espesor name=\"0,012\"/>", "<Espesor name=\"0,011\"/>"}}));
  const composicion& leida = *gestor.Viejo->ObtenerComposicion(Ranura::TechoInt1);
  ASSERT_EQ(leida.NumeroCapas(), 3);
  // Both layers point to the same material, whose NumeroUsos then counts two. The third must still
  // find its own, although the file numbers the materials as they were before the merging.
  EXPECT_EQ(leida.Capas[0], leida.Capas[1]);
  EXPECT_EQ(leida.Capas[2]->Espesor, 0.3f);
  EXPECT_EQ(leida.Capas[0]->NumeroUsos, 2);
}

TEST_F(Abrir, UnaSolucionSinNombreEstaDefinida) {
  for (const char* nombre : {"", "No definido"}) {
    Edificio& e = *gestor.Viejo;
    // Emptied first, so that each round saves a composition with exactly one layer.
    e.VaciarComposicion(Ranura::TechoInt1);
    e.AnadirMaterial(new material, e.ObtenerComposicion(Ranura::TechoInt1));
    e.ObtenerComposicion(Ranura::TechoInt1)->Nombre = nombre;
    Guardar("capas.xml");
    ASSERT_TRUE(Proyecto::Abrir("capas.xml"));
    EXPECT_EQ(gestor.Viejo->ObtenerComposicion(Ranura::TechoInt1)->Nombre, "");
    // "No definido" still stands for a composition that nobody has filled; having a layer is what
    // makes the other one defined, whatever name was saved.
    EXPECT_EQ(gestor.Viejo->ObtenerComposicion(Ranura::TechoInt2)->Nombre, "No definido");
  }
}

TEST_F(Abrir, LoDudosoSeDiceUnaVez) {
  // Two numbers that can't be read, two outside the range from 0 to 999, an unknown application
  // and a material index with no material.
  ASSERT_TRUE(
      AbrirCambiado({{"<Volumen_total_m3 name=\"1440,0\"/>", "<Volumen_total_m3 name=\"mil\"/>"},
                     {"<Ancho_m name=\"1,20\"/>", "<Ancho_m name=\"1,2 m\"/>"},
                     {"<Numero_ventanas_sur name=\"5\"/>", "<Numero_ventanas_sur name=\"2000000000\"/>"},
                     {"<Numero_ventanas_norte name=\"2\"/>", "<Numero_ventanas_norte name=\"-3\"/>"},
                     {"<Aplicacion name=\"SueloInt4\"/>", "<Aplicacion name=\"Tejado\"/>"},
                     {"<IndiceMaterial name=\"2\"/>", "<IndiceMaterial name=\"99\"/>"}}));
  EXPECT_EQ(gestor.Viejo->ObtenerRecinto(0)->Volumen_total_m3, 0);
  EXPECT_EQ(gestor.Viejo->ObtenerHuecos(0)->Ancho_m, 0);
  EXPECT_EQ(gestor.Viejo->ObtenerHuecos(0)->Columna_sur->NumeroVentanas(), 999);
  EXPECT_EQ(gestor.Viejo->ObtenerHuecos(0)->Columna_norte->NumeroVentanas(), 0);
  EXPECT_EQ(gestor.Viejo->ObtenerComposicion(Ranura::MuroExt1)->NumeroCapas(), 2);
  ASSERT_EQ(servicios.Mensajes.size(), 1u);
  // One message gathers the values, in the order of reading and not in that of the changes above:
  // north comes before south. It ends with these four lines, so the application and the material
  // index aren't listed there.
  EXPECT_TRUE(servicios.Mensajes[0].texto.ends_with(
      "Hay valores en el fichero que el programa no admite. Revíselos:\n"
      "Volumen_total_m3: \"mil\", se toma 0\n"
      "Ancho_m: \"1,2 m\", se toma 0\n"
      "Numero_ventanas_norte: \"-3\", se toma 0\n"
      "Numero_ventanas_sur: \"2000000000\", se toma 999"));
}

TEST_F(Abrir, UnaImagenIlegibleVuelveAlFichero) {
  // Both stop after a few bytes, so neither can be shown. One goes in as a section and the other
  // as plain text, and both must come back from saving as sections.
  const std::string jpeg = "data:image/jpeg;base64,/9j/4AAQSkZJRg==",
                    cortada = "data:image/png;base64,iVBORw0K";
  ASSERT_TRUE(AbrirCambiado({{"<Imagen/>", "<Imagen><![CDATA[" + jpeg + "]]></Imagen>"},
                             {"<Plano/>", "<Plano>" + cortada + "</Plano>"}}));
  ASSERT_EQ(servicios.Mensajes.size(), 1u);
  EXPECT_TRUE(servicios.Mensajes[0].texto.starts_with(
      "No se puede mostrar la imagen del edificio. El fichero la conserva como estaba."));
  // No bytes are held for the picture, yet the text is written again below, so it must be kept
  // apart from them.
  EXPECT_TRUE(datos.BytesImagen.empty());
  const std::string guardado = Guardar("otra vez.xml");
  EXPECT_NE(guardado.find("<![CDATA[" + jpeg + "]]>"), std::string::npos);
  EXPECT_NE(guardado.find("<![CDATA[" + cortada + "]]>"), std::string::npos);
  datos.BytesImagen = Bitmap(2, 2).CodificarBMP(); // another one takes its place
  // Once there is a new picture the kept text must go, or the file would bring back the old one.
  EXPECT_EQ(Guardar("con foto.xml").find(jpeg), std::string::npos);
}

TEST_F(Abrir, AnadirDejaLoQueHabia) {
  datos.BytesPlano = Bitmap(2, 2).CodificarBMP();
  original = DecodificarTexto(Guardar("con plano.xml"));
  // After the swap the file has a plan that the open project lacks, and the project has a photo
  // that the file lacks. Adding must neither bring in the first nor remove the second.
  std::swap(datos.BytesImagen, datos.BytesPlano); // the project has a photo and no plan
  const DatosProyecto antes = datos;
  Edificio* const base = gestor.Viejo;
  // The title, date and zone mark of the file are made to differ from those of the open project,
  // to show which of them come over with the added building.
  ASSERT_TRUE(
      AbrirCambiado({{"<Edificio_Titulo name=\"Bloque", "<Edificio_Titulo name=\"Añadido"},
                     {"<Fecha name=\"", "<Fecha name=\"01/01/2020 "},
                     {"<Cambio_zona_temperatura name=\"NO\"/>", "<Cambio_zona_temperatura name=\"SI\"/>"}},
                    Apertura::Anadir));
  // The same object as before, and still the active one: pointers to it stay valid when a file is
  // added.
  EXPECT_EQ(gestor.Viejo, base);
  EXPECT_EQ(gestor.EdificioActivo, base);
  ASSERT_TRUE(gestor.Rehab_1);
  EXPECT_EQ(gestor.Rehab_1->ObtenerDatosGenerales().Edificio_Titulo.find("Añadido"), 0u);
  EXPECT_EQ(datos.BytesImagen, antes.BytesImagen);
  EXPECT_TRUE(datos.BytesPlano.empty());
  // The date belongs to the project and stays; the title and the chosen zone belong to the
  // building and come with it.
  EXPECT_EQ(datos.FechaCertificado, antes.FechaCertificado);
  EXPECT_TRUE(gestor.Rehab_1->ObtenerLocalizacion().ZonaElegida);
  EXPECT_TRUE(servicios.Mensajes.empty());
}

TEST_F(Abrir, LaZonaClimaticaEsLaDelLugar) {
  // This value for the pillars is saved with both variants, and shows later whether a change of
  // zone reaches the construction data.
  Construccion obra = gestor.Viejo->ObtenerConstruccion();
  obra.Def_Puentes_termicos = 5;
  obra.fi_Puentes_pilares = 0.77f;
  gestor.Viejo->AsignarConstruccion(obra);
  gestor.DuplicarActivo();
  original = DecodificarTexto(Guardar("dos.xml"));
  // Only the province changes. The height stays at 667 m, which is D3 in Madrid and E1 in León,
  // while the file goes on saying D3.
  const std::pair<std::string, std::string> aLeon{"<Provincia name=\"Madrid\"/>",
                                                  "<Provincia name=\"León\"/>"};
  const auto zonas = [&] {
    return gestor.Viejo->ObtenerLocalizacion().zona_temperatura + " " +
           gestor.Rehab_1->ObtenerLocalizacion().zona_temperatura;
  };

  ASSERT_TRUE(AbrirCambiado({}));
  EXPECT_EQ(zonas(), "D3 D3");
  EXPECT_TRUE(servicios.Mensajes.empty());

  // The second variant as well, though the window shows the first.
  original = Sustituir(original, aLeon.first, aLeon.second);
  ASSERT_TRUE(AbrirCambiado({}));
  EXPECT_EQ(zonas(), "E1 E1");
  EXPECT_EQ(gestor.Viejo->ObtenerCalculo()->TSE, gestor.Rehab_1->ObtenerCalculo()->TSE);
  // The new zone also replaces the saved 0.77.
  EXPECT_EQ(gestor.Viejo->ObtenerConstruccion().fi_Puentes_pilares, 0.67f);
  // One notice, although two variants were corrected.
  ASSERT_EQ(servicios.Mensajes.size(), 1u);
  EXPECT_NE(servicios.Mensajes[0].texto.find("Madrid, 667 m: E1 en lugar de \"D3\""), std::string::npos);

  const std::pair<std::string, std::string> cp{"<Fecha name", "<Edificio_CP name=\"-2022\"/><Fecha name"};
  const std::pair<std::string, std::string> manual{"<Cambio_zona_temperatura name=\"NO\"/>",
                                                   "<Cambio_zona_temperatura name=\"SI\"/>"};
  // The code goes in before the first Fecha only, so the first variant keeps the zone from the
  // file and the second is corrected.
  ASSERT_TRUE(AbrirCambiado({cp}));
  EXPECT_EQ(zonas(), "D3 E1");
  // A zone marked as chosen by hand is left alone, even where the place would give another, and
  // there is nothing to tell.
  ASSERT_TRUE(AbrirCambiado({manual, manual})); // in both
  EXPECT_EQ(zonas(), "D3 D3");
  EXPECT_TRUE(servicios.Mensajes.empty());

  // A zone without climate is told once, when both are opened and when both move there.
  const std::pair<std::string, std::string> sinClima{"<zona_temperatura name=\"D3\"/>",
                                                     "<zona_temperatura name=\"Z9\"/>"};
  // With the zones marked as chosen by hand, Z9 isn't corrected in either variant.
  ASSERT_TRUE(AbrirCambiado({manual, manual, sinClima, sinClima}));
  EXPECT_EQ(servicios.Mensajes.size(), 1u);
  Localizacion lugar = gestor.Viejo->ObtenerLocalizacion();
  lugar.zona_temperatura = "Z8";
  Trasladar(lugar);
  EXPECT_EQ(zonas(), "Z8 Z8");
  // Nothing was cleared after the opening, so this is its one notice and one more for the move of
  // both.
  EXPECT_EQ(servicios.Mensajes.size(), 2u);
}

TEST_F(Abrir, SeisEdificiosComoMucho) {
  while (gestor.NumeroEdificios() < 5) gestor.DuplicarActivo();
  Guardar("cinco.xml");
  ASSERT_TRUE(Proyecto::Abrir("casa.xml"));
  // One building and five more make six, which is still allowed.
  ASSERT_TRUE(Proyecto::Abrir("cinco.xml", Apertura::Anadir));
  EXPECT_EQ(gestor.NumeroEdificios(), 6);
  ASSERT_TRUE(Proyecto::Abrir("cinco.xml"));
  EXPECT_EQ(gestor.NumeroEdificios(), 5);
  // Five and five would be ten. The file is refused whole: none of its buildings is added to fill
  // the places up to six.
  EXPECT_FALSE(Proyecto::Abrir("cinco.xml", Apertura::Anadir));
  EXPECT_EQ(gestor.NumeroEdificios(), 5);
  ASSERT_EQ(servicios.Mensajes.size(), 1u);
  EXPECT_EQ(servicios.Mensajes[0].texto, "El nº total de edificios sería mayor de 6");
  EXPECT_EQ(servicios.Mensajes[0].titulo, "No se abre ningún fichero nuevo");
}

TEST_F(Abrir, LoQueNoSeAbreDejaElProyecto) {
  const std::string antes = Guardar("antes.xml");
  // The file has already been tried when this runs, since the argument is evaluated first. It
  // expects one message with the given reason, and then saves the project again: the text must
  // equal that of antes, so a refusal may leave no trace. The message is cleared for the next
  // call.
  auto rechazar = [&](bool abierto, const std::string& motivo) {
    EXPECT_FALSE(abierto);
    ASSERT_EQ(servicios.Mensajes.size(), 1u) << motivo;
    EXPECT_NE(servicios.Mensajes[0].texto.find(motivo), std::string::npos) << servicios.Mensajes[0].texto;
    servicios.Mensajes.clear();
    EXPECT_EQ(Guardar("despues.xml"), antes);
  };
  // Unlike the fields that fall back to 0 with a notice, a height that isn't a whole number, or is
  // missing, stops the opening.
  rechazar(AbrirCambiado({{"<asnm name=\"667\"/>", "<asnm name=\"667,5\"/>"}}),
           "asnm debe ser un número entero y el fichero dice \"667,5\"");
  rechazar(AbrirCambiado({{"<asnm name=\"667\"/>", ""}}), "asnm debe ser un número entero");
  rechazar(AbrirCambiado({{"</Datos_Uso>", "</Datos_Usos>"}}), "XML Parsing error");
  rechazar(Proyecto::Abrir("no existe.xml"), "no se puede leer");

  struct Ajeno {
    const char *nombre, *contenido, *motivo;
  };
  // Files that belong to something else or hold no project, each with the part of the message that
  // tells why. The ending decides how a file is read, in capitals too: obra.TXT gets as far as its
  // version and fails only for want of buildings.
  for (const Ajeno& a :
       {Ajeno{"vacio.xml", "", "XML Parsing error"},
        {"otro.xml", "<html><body/></html>", "First Tag should be"},
        {"certificado.xml", "<DatosEnergeticosDelEdificio version=\"2.0\"/>", "ningún edificio"},
        {"notas.txt", "Comprar pan\n", "No es un fichero de proyecto"},
        {"vacio.txt", "", "No es un fichero de proyecto"},
        {"obra.TXT", "*[S] Version\r\nDASNO v5.09\r\n", "ningún edificio"},
        {"futuro.txt", "*[S] Version\nDASNO v9\n", "desconocida, \"DASNO v9\""}}) {
    ASSERT_FALSE(EscribirFichero(Ruta(a.nombre), a.contenido));
    rechazar(Proyecto::Abrir(a.nombre), a.motivo);
  }
}
