// The page "Global": use, storeys, dwellings or people, outdoor air, hot water, photo and plan.
#include "calculo/calculo.h"
#include "calculo/instalaciones/solar_nueva.h"
#include "comun/carpetas.h"
#include "comun/edificios.h"
#include "comun/ventana_edificio.h"
#include <ctime>

namespace {

// Drives the page as a person would, typing, choosing and pressing, then checks what it shows,
// what the building holds and what a saved file brings back. Global reaches the window, the
// ventilation and the first zone through the current building, so its accessors still serve after
// another project is opened. The tests share the fixture's queues: answers and file names are
// queued before the press that asks for them, and messages pile up until Titulos reads them. A
// typed value counts as entered once the focus goes elsewhere, which is why so many steps end by
// focusing another field.
class Global : public VentanaEdificio {
protected:
  // Looks the window up at each call, so no test holds a reference to a window from before a
  // project was opened.
  TDefEdificio& v() { return *DefEdificio; }
  static const Ventilacion& aire() { return edificio().ObtenerVentilacion(); }
  static Recinto& zona() { return *edificio().ObtenerRecinto(0); }

  // Loads a sample as a new project but leaves the page closed, so the caller can duplicate the
  // building or start a clock before calling Abrir. ASSERT_TRUE leaves only this helper when it
  // fails, not the test that called it.
  static void AbrirMuestra(const std::string& nombre) {
    ASSERT_TRUE(
        Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/" + nombre + ".xml", Apertura::Nuevo));
  }
  // The use is chosen before the page is opened, because it decides which fields the page offers.
  void Usar(int uso) {
    usuario::Elegir(Form1->CBUso, uso);
    Abrir();
  }
};

// An element of a project file with all that it holds.
std::string Elemento(const std::string& fichero, const std::string& nombre) {
  const std::string texto = LeerFichero(fichero).value();
  // Finds the first tag that begins with the name, so a longer name with the same start would
  // match too. If there is none, substr below throws and the test fails instead of comparing two
  // empty texts.
  const std::size_t desde = texto.find("<" + nombre);
  const std::string cierre = "</" + nombre + ">";
  // An element without a closing tag ends at its own "/>". The end mark is left out of the result,
  // which does no harm as both sides of a comparison are cut alike.
  const std::size_t fin = texto.find(texto.find(cierre) == texto.npos ? "/>" : cierre, desde);
  return texto.substr(desde, fin - desde);
}

// An empty project, filled in as a person would: the samples come out.
TEST_F(Global, LasMuestrasTecleadas) {
  // One row for each sample, with the figures a person would type. A null in viviendas skips that
  // field, which a house doesn't show.
  const struct {
    const char *muestra, *modo;
    int uso;
    const char *volumen, *suelo, *plantas, *viviendas;
    const char* cuentas[3];
    const char* renovaciones; // null: those of the regulation
  } casos[] = {{"casa-nueva", "Nuevo", 0, "406", "140", "2", nullptr, {"3", "1", "3"}, nullptr},
               {"bloque-existente", "Existente", 1, "4640", "1600", "6", "20", {"3", "1", "2"}, "0,63"}};
  for (const auto& c : casos) {
    SCOPED_TRACE(c.muestra);
    edificioAbierto.reset();
    servicios.Respuestas = {Respuesta::No}; // the last one isn't kept
    usuario::Pulsar(Form1->SBNuevo);
    usuario::Elegir(Form1->RGCertificacion, c.modo);
    usuario::Elegir(Form1->RGModo_Vision, "Completo");
    Usar(c.uso);
    Escribir(v().EVAcond, c.volumen);
    Escribir(v().ESAcond, c.suelo);
    usuario::Elegir(v().CBSobreRasante, c.plantas);
    if (c.viviendas) Escribir(v().ENViviendas, c.viviendas);
    // The order of these fields is that of the figures in cuentas: "3", "1", "3" go to EditDD,
    // EditEC and EditCB.
    TEdit* const cuentas[] = {&v().EditDD, &v().EditEC, &v().EditCB};
    for (int i = 0; i < 3; ++i) Escribir(*cuentas[i], c.cuentas[i]);
    if (c.renovaciones)
      Escribir(v().Enrenov, c.renovaciones); // still being typed when the file is written
    else
      usuario::Pulsar(v().BBAceptarRenov);
    // Drops what was said while filling in, so that the check after saving counts only the
    // messages of the saving itself.
    servicios.Mensajes.clear();
    const std::string fichero = programa.ruta + "/proyectos/" + c.muestra + ".xml",
                      muestra = CARPETA_PROGRAMA + "/proyectos/" + std::string(c.muestra) + ".xml";
    servicios.Ficheros = {fichero};
    usuario::Pulsar(v().SBGuardarComo);
    EXPECT_EQ(Titulos(), "");
    // Just the elements that this page fills in are compared, not the whole file.
    for (const char* elemento : {"Datos_Globales", "Clase_de_higrometria", "ConsumoAgua_litros_dia"})
      EXPECT_EQ(Elemento(fichero, elemento), Elemento(muestra, elemento));
  }
}

// Whatever can be typed or chosen, each with a value of its own, is there again when the file is opened.
TEST_F(Global, CadaCampoVuelveDelFichero) {
  for (int uso : {0, 1, 2, 8}) {
    SCOPED_TRACE(uso);
    edificioAbierto.reset();
    servicios.Respuestas = {Respuesta::No};
    usuario::Pulsar(Form1->SBNuevo);
    usuario::Elegir(Form1->RGModo_Vision, "Completo");
    Usar(uso);
    // Gathers the fields of the first tab that a person could change at this moment. It has to be
    // asked again after each round of choices, because they show, hide or lock fields.
    const auto campos = [&] {
      std::vector<TObject*> lista;
      for (TObject* c : v().Controles())
        if (v().TabSheet1.Contiene(c) && c->Alcanzable() && !c->ReadOnly()) lista.push_back(c);
      return lista;
    };
    // Chosen before the fields are gathered, since the number of types decides which groups of
    // fields can be reached.
    usuario::Elegir(v().CBTipologia, "6");
    // Counts up before each use, so the fields get 2, 3, 4 and so on. Two fields swapped in the
    // file would therefore show.
    int n = 1;
    for (TObject* c : campos()) {
      if (c->clase == Clase::Edit) Escribir(*c, std::to_string(++n));
      // These two lists are left out because they change which fields are there or can be written,
      // while the loop still walks the list gathered at its start.
      if (c->clase == Clase::List && c != &v().CBTipologia && c != &v().CBActividad) usuario::Elegir(*c, 7);
      if (c->clase == Clase::Radios) usuario::Elegir(*c, 2);
    }
    // With this activity the heat of the occupants can be typed, so those fields count in textos,
    // which passes over read-only ones.
    if (uso > 2) usuario::Elegir(v().CBActividad, "Otro");
    // Typed after the rest and well above any need, because a change of dwellers may put the
    // demand in place of a lower figure.
    Escribir(v().EditConsumoCTEACS3, "98765");
    // Joins all that the fields show into one text, to be compared before and after. The radio
    // group has no text here, so its index goes at the end.
    const auto textos = [&] {
      std::string todos;
      for (TObject* c : campos()) {
        if (c->clase == Clase::Edit) todos += static_cast<TEdit*>(c)->Text() + " ";
        if (c->clase == Clase::List) todos += static_cast<TList*>(c)->Text() + " ";
      }
      return todos + std::to_string(v().RGClaseHigro.ItemIndex());
    };
    const std::string fichero = programa.ruta + "/proyectos/uso" + std::to_string(uso) + ".xml";
    // The same name twice: one for the dialog that saves, one for the dialog that opens.
    servicios.Ficheros = {fichero, fichero};
    usuario::Pulsar(v().SBGuardarComo);
    // Shows the values as they are stored, for instance with their decimals, so that both texts
    // are written in the same form.
    v().RefrescarPagina();
    const std::string antes = textos();
    edificioAbierto.reset();
    // An empty project comes in between, so what is seen later can only come from the file.
    usuario::Pulsar(Form1->SBNuevo);
    usuario::Pulsar(Form1->SBAbrir);
    Abrir();
    EXPECT_EQ(textos(), antes);
    // Two empty texts would be equal as well. This figure and the count below, at least four
    // fields typed, show that there was something to compare.
    EXPECT_NE(antes.find("98765 "), antes.npos) << antes;
    EXPECT_GT(n, 4);
  }
}

// More digits than the page shows are kept until somebody types others.
TEST_F(Global, LoQueNoSeTocaConservaSusDecimales) {
  // A float holds 123456.25 exactly, so the test can ask for the very same value later. Storing
  // the shown "123456,0" would lose the quarter.
  zona().Volumen_total_m3 = 123456.25f;
  Abrir();
  EXPECT_EQ(v().EVAcond.Text(), "123456,0");
  usuario::Enfocar(v().EVAcond);
  // A typed figure is another matter: 80,26 becomes 80,3 on the page, and 80.3 is also what the
  // zone stores.
  Escribir(v().ESAcond, "80,26");
  usuario::Enfocar(v().Enrenov);
  EXPECT_EQ(zona().Volumen_total_m3, 123456.25f);
  EXPECT_EQ(v().ESAcond.Text(), "80,3");
  EXPECT_FLOAT_EQ(zona().Suelo_habitable_m2, 80.3f);
}

// The copy is the building in hand after duplicating, so 5000 and 2 belong to it. Going to the
// first one must put the pending 2 into the copy before the page is filled with the other's
// values; otherwise the sample's 3 would be overwritten or the 2 lost.
TEST_F(Global, CadaVarianteTieneSusValores) {
  AbrirMuestra("bloque-existente");
  Form1->DuplicarEdificio();
  Abrir();
  Escribir(v().EVAcond, "5000");
  Escribir(v().EditDD, "2");
  usuario::Elegir(v().RGEdificio, 0); // with the last field still being typed
  EXPECT_EQ(v().EVAcond.Text(), "4640,0");
  EXPECT_EQ(v().EditDD.Text(), "3");
  EXPECT_EQ(aire().N_dormitorios_dobles, 3);
  usuario::Elegir(v().RGEdificio, 1);
  EXPECT_EQ(v().EVAcond.Text(), "5000,0");
  EXPECT_EQ(aire().N_dormitorios_dobles, 2);
  EXPECT_EQ(Titulos(), "");
}

// One long visit to a block of flats in which each step starts from what the last one left. In
// Cuenta the first index is the type, from 0, and the second tells dwellings (0) from double
// bedrooms (1).
TEST_F(Global, Tipologias) {
  Usar(1);
  Escribir(v().EVAcond, "720");
  Escribir(v().ENViviendas, "4");
  Escribir(v().EditDD, "3");
  Escribir(v().EditEC, "2");
  // 0,72 of 720 m3 is 518,4 m3/h, or 144 l/s: 36 for each of the four dwellings.
  EXPECT_EQ(v().LabelRenov.Caption(), "0,72"); // as it is typed
  usuario::Elegir(v().CBTipologia, "3");
  EXPECT_TRUE(v().GBTipoC.Visible() && !v().GBTipoD.Visible());
  EXPECT_TRUE(aire().Cuenta(1, 0) == 1 && aire().Cuenta(1, 1) == 1); // one, with a bedroom
  Escribir(v().ENViviendasB, "2");
  Escribir(v().EditDDB, "4");
  EXPECT_EQ(v().ENPersonasB.Text(), "5,0");
  Escribir(v().ENViviendasB, "0");
  usuario::Elegir(v().CBTipologia, "4"); // each type has one at least, and keeps its rooms
  // The two texts are joined: "1" dwelling, raised from the 0 that was typed, and "4" bedrooms,
  // kept.
  EXPECT_EQ(v().ENViviendasB.Text() + v().EditDDB.Text(), "14");
  Escribir(v().ENViviendasB, "2");
  usuario::Elegir(v().CBTipologia, "2");
  EXPECT_EQ(aire().Cuenta(2, 0), 0);
  EXPECT_EQ(v().EditNper2.Text(), "26,0"); // 4 x 4 + 2 x 5
  EXPECT_EQ(v().EditFcentra2.Text(), "0,95");
  EXPECT_EQ(v().LabelConsumoACS.Caption(), "692"); // 26 x 28 x 0,95
  EXPECT_EQ(v().EditConsumoCTEACS3.Text(), "692"); // what the regulation asks, up and down
  // After this button the litres are 26 x 28 = 728, without the 0,95.
  usuario::Pulsar(v().BitBtn39);
  EXPECT_FLOAT_EQ(datos().ConsumoAgua_litros_dia, 728);
  // Eight dwellings of 4 people and two of 5 make 42 people, and 42 x 28 = 1176. Back at four
  // dwellings the water comes down to 728 again.
  for (const auto& [viviendas, litros] : {std::pair("8", 1176), {"4", 728}}) { // each has its own: 42 persons
    Escribir(v().ENViviendas, viviendas);
    usuario::Enfocar(v().EditDD);
    EXPECT_FLOAT_EQ(datos().ConsumoAgua_litros_dia, float(litros));
  }

  // A house of the same data is one dwelling.
  EXPECT_EQ(Titulos(), "");
  Usar(0);
  // No answer was queued, and the change goes ahead after the warning. Titulos also takes away
  // what it reads, so the last check of this test finds only later messages.
  EXPECT_EQ(Titulos(), "AVISO/"); // five would go
  EXPECT_EQ(aire().UltimaTipologia, 0);
  EXPECT_EQ(v().EditNper2.Text(), "4,0");
  EXPECT_FALSE(v().CBTipologia.Visible() || v().ENViviendas.Visible() || v().GBTipoB.Visible());
  EXPECT_EQ(Titulos(), "");
}

// Fewer types means that some dwellings go. The page asks only if one of them holds something
// typed: types 3, 2 and 3 again pass in silence, while a 4 in EditDDC brings the question.
TEST_F(Global, LasViviendasEscritasNoSePierdenSinPreguntar) {
  Usar(1);
  usuario::Elegir(v().CBTipologia, "3");
  usuario::Elegir(v().CBTipologia, "2");
  usuario::Elegir(v().CBTipologia, "3");
  EXPECT_EQ(Titulos(), ""); // nobody had typed anything
  Escribir(v().EditDDC, "4");
  // One answer for each try: the first leaves the list at 3 with the 4 still there, the second
  // lets the type go and leaves one dwelling in each of two types.
  servicios.Respuestas = {Respuesta::Cancelar, Respuesta::Aceptar};
  usuario::Elegir(v().CBTipologia, "2");
  EXPECT_EQ(v().CBTipologia.Text() + v().EditDDC.Text(), "34");
  EXPECT_EQ(aire().Cuenta(2, 1), 4);
  usuario::Elegir(v().CBTipologia, "2");
  EXPECT_EQ(aire().Viviendas(), 2);
  EXPECT_EQ(Titulos(), "AVISO/AVISO/");
}

TEST_F(Global, LosCaptadoresPropuestosSiguenAlAgua) {
  // Puts a solar installation straight into the data, with the proposed number of collectors or
  // with one of somebody's own. The tilt is set by hand to see that a new proposal leaves it
  // alone.
  const auto poner = [](int captadores) { // 0: those that are proposed
    DatosGenerales d = datos();
    RellenarSolarTermicaDefecto(d, SOLAR_SERPENTIN);
    if (captadores) d.N_colec_term = captadores;
    d.Incli_colec_term = 30; // the roof's
    edificio().AsignarDatosGenerales(d);
  };
  Usar(1);
  Escribir(v().EditDD, "3");
  poner(0);
  EXPECT_EQ(datos().N_colec_term, 1);
  // That is about 2285 litres a day. The proposal grows from 1 collector to 20 and the tank to
  // 3000, and goes back to 1 for a single house.
  Escribir(v().ENViviendas, "24"); // 24 x 4 x 28 x 0,85 l
  usuario::Enfocar(v().EVAcond);
  EXPECT_EQ(datos().N_colec_term, 20);
  EXPECT_EQ(datos().Volumen_Dep_ST, 3000);
  EXPECT_EQ(datos().Incli_colec_term, 30);
  Usar(0);
  EXPECT_EQ(datos().N_colec_term, 1);
  // Five isn't what would be proposed, so it counts as somebody's choice and more water doesn't
  // change it.
  poner(5); // typed
  Escribir(v().EditConsumoCTEACS3, "800");
  usuario::Enfocar(v().EVAcond);
  EXPECT_EQ(datos().N_colec_term, 5);
}

// Litres a day that dwellings need: 28 for each of 1,5 people in one bedroom, 3 in two, 4 in three, 5 in
// four.
TEST_F(Global, ElAguaNoBajaDeLaDemanda) {
  Abrir();
  // Each row goes on from the one before. Three bedrooms ask 4 x 28 = 112; 200 is more than the
  // 140 of four bedrooms and stays; 50 is lifted to 140. As the field then holds just the demand,
  // it follows it down to 1,5 x 28 = 42. The member pointer lets a row name its field.
  const struct {
    TEdit TDefEdificio::*campo;
    const char *escrito, *litros;
  } casos[] = {{&TDefEdificio::EditDD, "3", "112"}, // as before: just the demand
               {&TDefEdificio::EditConsumoCTEACS3, "200", "200"},
               {&TDefEdificio::EditDD, "4", "200"}, // typed: no neighbour replaces it
               {&TDefEdificio::EditConsumoCTEACS3, "50", "140"},
               {&TDefEdificio::EditDD, "0", "42"}}; // a studio
  for (const auto& c : casos) {
    Escribir(v().*c.campo, c.escrito);
    usuario::Enfocar(v().EVAcond);
    EXPECT_EQ(v().EditConsumoCTEACS3.Text(), c.litros) << c.escrito;
    EXPECT_FLOAT_EQ(datos().ConsumoAgua_litros_dia, std::stof(c.litros));
  }

  // A gymnasium of 100 m2 with 10 m2 a person, 21 litres each.
  Usar(4);
  EXPECT_EQ(v().EditConsumoCTEACS3.Text(), "20");  // as an office
  usuario::Elegir(v().CBCriterioACS, "Gimnasios"); // says how much, and waits for the button
  EXPECT_EQ(v().LabelConsumoACS.Caption() + " " + v().EditConsumoCTEACS3.Text(), "210 20");
  usuario::Elegir(v().CBCriterioACS, "Otros"); // nobody says how much
  EXPECT_EQ(v().LabelConsumoACS.Caption(), "0");
  usuario::Elegir(v().CBCriterioACS, "Oficinas");
  // Outside dwellings there is no lower bound: 5 and 0 stay although ten people in an office need
  // 20. Trying another criterion and coming back leaves the typed figure too, and only the button
  // replaces it.
  for (const char* litros : {"20", "300", "5", "0"}) {
    Escribir(v().EditConsumoCTEACS3, litros);
    for (const char* criterio : {"Hotel ***", "Oficinas"}) usuario::Elegir(v().CBCriterioACS, criterio);
    EXPECT_EQ(v().EditConsumoCTEACS3.Text(), litros);
  }
  usuario::Pulsar(v().BBConsumoACS);
  EXPECT_FLOAT_EQ(datos().ConsumoAgua_litros_dia, 20);
  EXPECT_EQ(Titulos(), "");
}

// A certified house keeps its litres, and its letter, until somebody changes them or its dwellers.
TEST_F(Global, ElAguaGuardadaSeAbreComoEsta) {
  AbrirMuestra("casa-nueva"); // three bedrooms, 112 litres
  // The 50 litres go straight into the data, because the field would lift them to the demand of
  // 112.
  DatosGenerales pocos = datos();
  pocos.ConsumoAgua_litros_dia = 50;
  edificio().AsignarDatosGenerales(pocos);
  Abrir();
  servicios.Ficheros = {Guardado()};
  edificioAbierto.reset();
  usuario::Pulsar(Form1->SBAbrir);
  Abrir();
  // Typing the same 50 again is no change, and neither is a new volume, so the low figure stays. A
  // fourth bedroom changes the dwellers and brings 5 x 28 = 140, and from then on 60 is lifted as
  // well.
  const struct {
    TEdit TDefEdificio::*campo;
    const char *escrito, *litros;
  } casos[] = {{&TDefEdificio::EditConsumoCTEACS3, "50", "50"},
               {&TDefEdificio::EVAcond, "410", "50"},
               {&TDefEdificio::EditDD, "4", "140"},
               {&TDefEdificio::EditConsumoCTEACS3, "60", "140"}};
  for (const auto& c : casos) {
    Escribir(v().*c.campo, c.escrito);
    usuario::Enfocar(v().Enrenov);
    EXPECT_EQ(v().EditConsumoCTEACS3.Text(), c.litros) << c.escrito;
    EXPECT_FLOAT_EQ(datos().ConsumoAgua_litros_dia, std::stof(c.litros));
  }
  EXPECT_EQ(Titulos(), "");
}

// One bedroom needs 12 l/s, 43,2 m3/h; two need 24.
TEST_F(Global, LasViviendasTraenSuAireEnElModoSimplificado) {
  Abrir();
  Escribir(v().EVAcond, "216");
  usuario::Enfocar(v().Enrenov);
  EXPECT_EQ(v().Enrenov.Text(), "0,63"); // the volume brings none
  // Two bedrooms need 24 l/s, that is 86,4 m3/h, and 86,4 / 216 = 0,40.
  Escribir(v().EditDD, "2");
  usuario::Enfocar(v().EVAcond);
  EXPECT_EQ(v().Enrenov.Text(), "0,40");
  Usar(1);
  Escribir(v().Enrenov, "0,8"); // typed: a further type leaves it alone
  usuario::Elegir(v().CBTipologia, "2");
  EXPECT_EQ(v().Enrenov.Text(), "0,80");
  Escribir(v().Enrenov, "0,4");
  usuario::Elegir(v().CBTipologia, "1");
  Usar(0);
  // In the full mode the bedrooms no longer bring their air: one would need 0,20, but the rate
  // stays at 0,40 and the flow at 0,4 x 216 = 86,4.
  usuario::Elegir(Form1->RGModo_Vision, "Completo");
  Abrir();
  Escribir(v().EditDD, "1");
  usuario::Enfocar(v().EVAcond);
  EXPECT_EQ(v().Enrenov.Text(), "0,40");
  EXPECT_FLOAT_EQ(datos().Ventilacion, 86.4f);
}

// The label only proposes, 43,2 / 216 = 0,20, and the button accepts it. The "Si" or "No" records
// whether the rate comes from the regulation, and typing another turns it to "No".
TEST_F(Global, AireDeLaVivienda) {
  Abrir();
  Escribir(v().EVAcond, "216");
  EXPECT_EQ(v().LabelRenov.Caption(), "0,20"); // 12 l/s
  usuario::Pulsar(v().BBAceptarRenov);
  EXPECT_FLOAT_EQ(aire().nrenovventilacion, 0.2f);
  EXPECT_EQ(aire().Calcular_Renov_h_segun_HS3, "Si");
  Escribir(v().Enrenov, "0,5");
  usuario::Enfocar(v().EVAcond);
  EXPECT_EQ(v().Label201.Caption(), "Lo que supone 108 m3/h");
  EXPECT_FLOAT_EQ(datos().Ventilacion, 108);
  EXPECT_EQ(aire().Calcular_Renov_h_segun_HS3, "No");
}

TEST_F(Global, OtrosUsos) {
  Usar(4);
  EXPECT_TRUE(v().TabSheetIlu.TabVisible());
  EXPECT_FALSE(v().PResidencial.Visible());
  Escribir(v().EVAcond, "3500");
  Escribir(v().ESAcond, "1000");
  // 1000 m2 at 5 m2 a person are the 200 people on whom the water, the air and the heat below
  // depend.
  Escribir(v().ENpT_m2, "5");
  EXPECT_EQ(v().LabelConsumoACS.Caption(), "400"); // 200 people, 2 litres
  usuario::Pulsar(v().BitBtn64);
  EXPECT_EQ(v().Enrenov.Text(), "4,11");
  // 4,11 x 3500 = 14385: the flow is made from the rate as shown, with its two decimals.
  EXPECT_FLOAT_EQ(datos().Ventilacion, 14385);
  usuario::Elegir(v().CBActividad, "De pie sin movimiento");
  EXPECT_FLOAT_EQ(datos().Sensibleocupantes, 15);
  EXPECT_TRUE(v().EQS_P.ReadOnly());
  // "Otro" unlocks the figure and starts from the one that was there, 75 a person, which over 5 m2
  // made the 15 above. With 120 it is 120 / 5 = 24.
  usuario::Elegir(v().CBActividad, "Otro");
  EXPECT_EQ(v().EQS_P.Text(), "75,00");
  Escribir(v().EQS_P, "120");
  usuario::Enfocar(v().ENpT_m2);
  EXPECT_FLOAT_EQ(datos().Sensibleocupantes, 24);
  EXPECT_FLOAT_EQ(datos().QOCUPLSimple, 49);
  usuario::Elegir(v().CBCriterioACS, "Gimnasios");
  usuario::Pulsar(v().BBConsumoACS);
  EXPECT_FLOAT_EQ(datos().ConsumoAgua_litros_dia, 4200);
  // Zero m2 a person would be a division by zero; the heat and the water must come out as 0.
  Escribir(v().ENpT_m2, "0"); // nobody
  usuario::Enfocar(v().EVAcond);
  EXPECT_EQ(datos().Sensibleocupantes, 0);
  EXPECT_EQ(v().LabelConsumoACS.Caption(), "0");
  EXPECT_EQ(Titulos(), "");

  servicios.Ficheros = {programa.ruta + "/proyectos/gimnasio.xml", programa.ruta + "/proyectos/gimnasio.xml"};
  usuario::Pulsar(v().SBGuardarComo);
  // A copy, since the project it comes from is closed on the next line.
  const DatosGenerales antes = datos();
  edificioAbierto.reset();
  usuario::Pulsar(Form1->SBNuevo);
  usuario::Pulsar(Form1->SBAbrir);
  EXPECT_EQ(datos().CriterioACS, "Gimnasios");
  EXPECT_EQ(datos().Actividad, "Otro");
  EXPECT_FLOAT_EQ(datos().QOCUPSSimple, antes.QOCUPSSimple);
  EXPECT_FLOAT_EQ(datos().ConsumoAgua_litros_dia, antes.ConsumoAgua_litros_dia);
}

TEST_F(Global, LoImposibleSeDiceAlSalir) {
  Usar(2);
  // Each row gives the text typed, what the field shows once left, and the number of warnings.
  // Wrong text brings back the last good value, 2,7 is cut to 2 with a warning, and 0,634 is
  // rounded without one. The rows build on each other: the 84 litres are those of the two bedrooms
  // left by the earlier rows, 3 x 28.
  const struct {
    TEdit TDefEdificio::*campo;
    const char *texto, *queda;
    int avisos;
  } casos[] = {
      {&TDefEdificio::EVAcond, "abc", "300,0", 1},     {&TDefEdificio::EVAcond, "-5", "300,0", 1},
      {&TDefEdificio::EVAcond, "9999999", "300,0", 1}, {&TDefEdificio::EVAcond, "300", "300,0", 0},
      {&TDefEdificio::ESAcond, "", "100,0", 1},        {&TDefEdificio::ESAcond, "90", "90,0", 0},
      {&TDefEdificio::Enrenov, "31", "0,63", 1},       {&TDefEdificio::Enrenov, "x", "0,63", 1},
      {&TDefEdificio::Enrenov, "0,634", "0,63", 0},    {&TDefEdificio::EditDD, "2,7", "2", 1},
      {&TDefEdificio::EditDD, "-1", "2", 1},           {&TDefEdificio::EditCB, "2000000000", "1", 1},
      {&TDefEdificio::ENVBloque, "0", "1", 1},         {&TDefEdificio::EditConsumoCTEACS3, "-7", "84", 1}};
  for (const auto& c : casos) {
    SCOPED_TRACE(std::string((v().*c.campo).Name) + " " + c.texto);
    Escribir(v().*c.campo, c.texto);
    EXPECT_EQ(servicios.Mensajes.size(), 0u); // nobody is interrupted while typing
    usuario::Enfocar(v().CBSobreRasante);
    EXPECT_EQ((v().*c.campo).Text(), c.queda);
    EXPECT_EQ(int(servicios.Mensajes.size()), c.avisos);
    servicios.Mensajes.clear();
  }
  EXPECT_EQ(zona().Volumen_total_m3, 300);
  EXPECT_EQ(datos().NVBloqueF, 1);
}

TEST_F(Global, LasSuperficiesServidasSiguenALaHabitable) {
  // A system's surface takes the new 80 m2 only for the uses that its service covers; the others
  // stay at 50. The surfaces of the last row, with a boiler, follow in the same way.
  const struct {
    const char *servicio, *generador;
    float acs, calor, frio; // 50 before
  } casos[] = {{SERV_CALEFACCION, GEN_EST_AGUA, 50, 80, 50},
               {SERV_CALREF, GEN_EST_REFRIGERANTE, 50, 80, 80},
               {SERV_ACS, GEN_BC_DEDICADA, 80, 50, 50},
               {SERV_ACSCAL, GEN_EST_AGUA, 80, 80, 50},
               {SERV_CALEFACCION, GEN_CALDERA, 50, 80, 50}};
  for (const auto& c : casos) {
    auto* s = new SistemaResidencial("s", 50, 50, 50, c.servicio);
    Instalaciones equipo;
    equipo.Seleccion = c.generador;
    s->AnadirInstalacion(equipo);
    edificio().AnadirSistema(s);
  }
  Abrir();
  // Left with the 100 it had on entering, the field counts as unchanged, so the systems keep their
  // 50 instead of passing through 1.
  Escribir(v().ESAcond, "1"); // a slip, mended before the field is left
  Escribir(v().ESAcond, "100");
  usuario::Enfocar(v().Enrenov);
  EXPECT_EQ(edificio().ObtenerSistema(0)->Sup_Calefaccion, 50);
  Escribir(v().ESAcond, "80");
  usuario::Enfocar(v().Enrenov);
  for (int i = 0; i < int(std::size(casos)); ++i) {
    const SistemaResidencial& s = *edificio().ObtenerSistema(i);
    EXPECT_EQ(s.Sup_ACS, casos[i].acs) << i;
    EXPECT_EQ(s.Sup_Calefaccion, casos[i].calor) << i;
    EXPECT_EQ(s.Sup_Refrigeracion, casos[i].frio) << i;
  }
}

TEST_F(Global, FotoYPlano) {
  const auto escribir = [&](const char* nombre, const Bytes& b) {
    const std::string ruta = programa.ruta + "/proyectos/" + nombre;
    EXPECT_FALSE(EscribirFichero(ruta, {reinterpret_cast<const char*>(b.data()), b.size()}));
    return ruta;
  };
  // The third one has the extension of a bitmap but not its contents, to be refused by what it
  // holds and not by its name.
  const std::string plano = escribir("plano.bmp", Bitmap(2000, 1000).CodificarBMP()),
                    foto = escribir("foto.bmp", Bitmap(100, 300).CodificarBMP()),
                    otro = escribir("foto.jpg.bmp", {'J', 'F', 'I', 'F'});
  Abrir();
  usuario::Pulsar(v().TabSheet2);
  EXPECT_FALSE(v().Button1.Visible());
  servicios.Ficheros = {plano, foto};
  usuario::Pulsar(v().B_PLANO);
  ASSERT_TRUE(v().ImagePlano.Picture());
  // Only the proportion of 2000 x 1000 is asked for, not the size.
  EXPECT_EQ(v().ImagePlano.Picture()->Ancho(), 2 * v().ImagePlano.Picture()->Alto());
  EXPECT_TRUE(v().Button1.Visible() && !v().Button2.Visible());
  usuario::Pulsar(v().B_EDIFICIO);
  ASSERT_EQ(servicios.Dialogos.size(), 2u);
  EXPECT_EQ(servicios.Dialogos[0].carpeta, Form1->CarpetaProyectos);
  EXPECT_EQ(servicios.Dialogos[1].carpeta, CarpetaDe(plano)); // the next one probably lies there too
  EXPECT_EQ(v().ImageEdificio.Picture()->Alto(), 300);

  const Bytes antes = Form1->Proyecto.BytesPlano;
  // A file that can't be read, one that doesn't exist and a cancelled dialog, in this order. None
  // of them may touch the plan already there.
  servicios.Ficheros = {otro, programa.ruta + "/no hay.bmp", ""};
  for (int i = 0; i < 3; ++i) usuario::Pulsar(v().B_PLANO);
  EXPECT_EQ(Titulos(), "AVISO/AVISO/"); // a cancelled dialog says nothing
  EXPECT_TRUE(Form1->Proyecto.BytesPlano == antes);
  usuario::Pulsar(v().Button1);
  EXPECT_TRUE(Form1->Proyecto.BytesPlano.empty() && !Form1->Proyecto.BytesImagen.empty());
  EXPECT_FALSE(v().Button1.Visible());
  servicios.Ficheros = {otro};
  // With no plan left, the warning mustn't speak of a former one. The two titles below are that of
  // the removal and that of this file.
  usuario::Pulsar(v().B_PLANO);
  EXPECT_EQ(servicios.Mensajes.back().texto.find("anterior"), std::string::npos); // there is none
  EXPECT_EQ(Titulos(), "AVISO/AVISO/");

  // One that the file keeps without showing it is told, and can go as well.
  Form1->Proyecto.PlanoIlegible = "data:image/jpeg;base64,/9j/4AAQSkZJRg==";
  v().RefrescarPagina();
  // Saved here, so that the question at the end can only come from taking the unreadable plan
  // away.
  Guardado();
  EXPECT_TRUE(v().LAvisoPlano.Visible() && !v().LAvisoEdificio.Visible());
  usuario::Pulsar(v().Button1);
  EXPECT_EQ(Titulos(), "AVISO/");
  EXPECT_EQ(Form1->Proyecto.PlanoIlegible, "");
  EXPECT_FALSE(v().LAvisoPlano.Visible() || v().Button1.Visible());
  servicios.Respuestas = {Respuesta::Cancelar};
  usuario::Pulsar(Form1->SBNuevo);
  EXPECT_EQ(Titulos(), "Confirmación/"); // there is something to save
}

TEST_F(Global, NadieEspera) {
  AbrirMuestra("bloque-existente");
  // Each call returns the seconds since the last one and starts counting anew, so opening the page
  // and typing are timed apart.
  auto segundos = [antes = std::clock()]() mutable { // the processor's time: other programs don't count
    const std::clock_t ahora = std::clock();
    return double(ahora - std::exchange(antes, ahora)) / CLOCKS_PER_SEC;
  };
  segundos();
  Abrir();
  EXPECT_LT(segundos(), 0.3);
  // Ten keys, with 0.02 seconds for each.
  usuario::Escribir(v().EVAcond, "1234567890");
  EXPECT_LT(segundos(), 10 * 0.02);
}

} // namespace
