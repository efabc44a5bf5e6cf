// Walls, roofs and floors, typed as a certifier types them.
#include "calculo/calculo.h"
#include "comun/carpetas.h"
#include "comun/edificios.h"
#include "comun/ventana_edificio.h"
#include "plataforma/numero.h"
#include "plataforma/xml.h"
#include "Umuros/Umuros.h"
#include <ctime>

namespace {

// The tests type areas, U values and constructions into the pages for walls, roofs and floors, and
// check the fields, the warnings and the data of the building. The fixture prepares the building
// first and then opens the window on the walls page. A change made directly in the building is
// followed by opening the window or the page again before the fields are read. Most checks that
// follow typing first move the focus, because a field is checked and stored when it is left.
// Titulos gives the messages since it was last called, so each call also clears the way for the
// next.
class Cerramientos : public VentanaEdificio {
protected:
  // In a new building of zone D3, whose every element has its limit.
  Cerramientos() {
    Datos(TRABAJO_NUEVO, SIM_CERTIFICACION);
    Localizacion l = lugar();
    l.zona_temperatura = "D3";
    edificio().AsignarLocalizacion(l);
    Abrir(PAG_MUROS);
  }
  // Changes the building only; a test that needs the window to follow calls Abrir again.
  static void Datos(const char* trabajo, const char* simulacion) {
    DatosGenerales d = datos();
    d.Modo_trabajo = trabajo;
    d.Tiposimulacion = simulacion;
    edificio().AsignarDatosGenerales(d);
  }
  static const Construccion& c() { return edificio().ObtenerConstruccion(); }
  static const Recinto& zona() { return *edificio().ObtenerRecinto(0); }
  static float U(int ranura) { return edificio().ObtenerComposicion(ranura)->U_W_m2K; }

  // Pages in order, each field that can be typed in.
  template <class F> void CadaCampo(F hacer) {
    // Each page is opened before its controls are looked at, because only those that can be
    // reached count: rows hidden by the type lists are left out. The order of the controls is the
    // order of typing.
    for (TTab* hoja : {&DefEdificio->TSMuros, &DefEdificio->TSCubiertas, &DefEdificio->TSSuelos}) {
      usuario::Pulsar(*hoja);
      for (TObject* control : DefEdificio->Controles())
        if (control->clase == Clase::Edit && hoja->Contiene(control) && control->Alcanzable() &&
            !control->ReadOnly())
          hacer(static_cast<TEdit&>(*control));
    }
  }
  // Chooses a construction from the library for the row of the button.
  void Componer(const char* boton, const std::string& nombre) {
    // Queued before the button is pressed, since the library opens inside that press. The copy
    // capture gives the step its own nombre. If the name is not in the library, fila ends at
    // RowCount and the choice fails with the name in the message.
    pantalla.Pasos.push_back([=](TForm&) {
      int fila = 0;
      while (fila < FMuros->SG_Compo.RowCount() && FMuros->SG_Compo.Cells(0, fila) != nombre) ++fila;
      EXPECT_TRUE(usuario::ElegirCelda(FMuros->SG_Compo, 0, fila)) << nombre;
      usuario::Pulsar(FMuros->BitBtnBaseDatos);
    });
    EXPECT_TRUE(usuario::Pulsar(*DefEdificio->Buscar(boton))) << boton;
  }
};

TEST_F(Cerramientos, LasMuestrasTecleadasDanSuFichero) {
  // Saves the project and compares five sections, as text, with those of the sample. The ASSERT
  // leaves only this lambda, so the test goes on.
  const auto comparar = [&](const std::string& muestra) {
    const std::string fichero = Guardado();
    for (const char* seccion : {"Cubiertas", "Muros", "Suelos", "Composiciones", "Capas_materiales"}) {
      const XMLNode suya = Envolvente(CARPETA_PROGRAMA + "/proyectos/" + muestra, seccion);
      ASSERT_TRUE(suya) << seccion;
      EXPECT_EQ(Envolvente(fichero, seccion).Escribir(), suya.Escribir()) << muestra << " " << seccion;
    }
  };
  Componer("SBMuroExt1", "Aislamiento exterior de 12 cm con grafito sobre bloque cerámico");
  Teclear(DefEdificio->TSMuros,
          {{"AMURON1", "51,8"}, {"AMUROO1", "38,9"}, {"AMUROS1", "42,4"}, {"AMUROE1", "36,4"}});
  Teclear(DefEdificio->TSCubiertas, {{"ACUBIERTAN1", "37"}, {"ACUBIERTAS1", "37"}});
  Componer("SBTechoIncExt1", "Teja sobre forjado inclinado con lana mineral de 14 cm");
  Teclear(DefEdificio->TSSuelos, {{"ASUELOTE1", "70"}, {"EPerimetroSueloTerreno", "34"}});
  Componer("SBSueloTerr1", "Suelo radiante sobre 10 cm de aislamiento y solera");
  // Before Ra1, which stays hidden until an insulation is chosen.
  usuario::Pulsar(DefEdificio->RBContinuo);
  Escribir(DefEdificio->Ra1, "2,94");
  comparar("casa-nueva.xml");

  Form1->NuevoProyecto();
  Abrir(PAG_MUROS);
  usuario::Elegir(DefEdificio->CBColorMuro, "Medio");
  Componer("SBMuroExt1", "Medio pie visto, cámara y tabique");
  Componer("SBMuroMedianera1", "Medio pie de ladrillo perforado enlucido");
  // The whole areas go before their "Var" parts. A part larger than its whole is cut down to it,
  // so 30 typed while AMUROSO1 is still 0 would be lost.
  Teclear(DefEdificio->TSMuros, {{"AMURON1", "348"},
                                 {"AMUROSO1", "33"},
                                 {"AMUROSE1", "285"},
                                 {"AMUROSO1Var", "30"},
                                 {"AMUROSE1Var", "30"},
                                 {"AMUROADI", "420"}});
  Teclear(DefEdificio->TSCubiertas, {{"ACUBIERTAH1", "340"}});
  Componer("SBTechoHzExt1", "Azotea con tabiquillos y cámara");
  Teclear(DefEdificio->TSSuelos, {{"ASUELOOL1", "340"}, {"ASUELOOL3", "230"}});
  Componer("SBSueloLN1", "Terrazo sobre forjado cerámico");
  Componer("SBSueloNE1", "Medio pie de ladrillo perforado visto");
  usuario::Elegir(DefEdificio->RGLNASuelo, "3 (renov/h=1)");
  std::filesystem::remove(programa.ruta + "/proyectos/prueba.xml");
  comparar("bloque-existente.xml");
  EXPECT_EQ(Titulos(), "");
}

// A look at the library moves nothing; behind a construction that is taken comes its first figure.
TEST_F(Cerramientos, QuienSoloMiraSigueDondeEstaba) {
  // The focus goes to the first area of the row, since the U now comes from the construction.
  Componer("SBMuroExt1", "Medio pie visto, cámara y tabique");
  EXPECT_EQ(DefEdificio->ActiveControl(), &DefEdificio->AMURON1);
  usuario::Enfocar(DefEdificio->AMUROS1);
  Componer("SBMuroPart1", "Medio pie de ladrillo perforado enlucido"); // whose row has no other figure
  EXPECT_EQ(DefEdificio->ActiveControl(), &DefEdificio->UMUROPI);
  usuario::Enfocar(DefEdificio->AMUROS1);
  // Stands for a finished calculation: leaving the library without taking anything must keep both
  // the results and the focus.
  edificio().ObtenerCalculo()->TieneResultados = true;
  pantalla.Pasos.push_back([](TForm&) { usuario::Pulsar(FMuros->BitBtn1); });
  usuario::Pulsar(DefEdificio->SBMuroMedianera1);
  EXPECT_EQ(DefEdificio->ActiveControl(), &DefEdificio->AMUROS1);
  EXPECT_TRUE(edificio().ObtenerCalculo()->TieneResultados);
}

TEST_F(Cerramientos, CadaCampoLlegaAlFicheroYVuelve) {
  // The last item of each list shows the most rows, so that CadaCampo can reach the fields in
  // them. The page with the list has to be open for the choice to work.
  for (const char* lista : {"CBMurosTipo", "CBMurosOtrosTipo", "CBTechosHzTipo", "CBTechosInclTipo",
                            "CBTechosOtrosTipo", "CBSuelosTipo", "CBSuelosOtrosTipo"}) {
    auto& tipos = DefEdificio->Control<TList>(lista);
    for (TTab* hoja : {&DefEdificio->TSMuros, &DefEdificio->TSCubiertas, &DefEdificio->TSSuelos})
      if (hoja->Contiene(&tipos)) usuario::Pulsar(*hoja);
    EXPECT_TRUE(usuario::Elegir(tipos, int(tipos.Items().size()) - 1)) << lista;
  }
  usuario::Pulsar(DefEdificio->TSSuelos);
  for (TRadio* tipo : {&DefEdificio->RBPeriferico, &DefEdificio->RBPeriferico2, &DefEdificio->RBPeriferico3})
    usuario::Pulsar(*tipo);

  // A figure of its own in each; the parts, typed after their wholes, stay below them.
  std::map<std::string, std::string> puesto;
  int n = 0;
  CadaCampo([&](TEdit& campo) {
    const std::string nombre = campo.Name;
    // The start or end of the name tells what the field holds and so which figures it can take.
    // Resistances, "Ra", go with the U values because both are typed with two decimals.
    const bool u = nombre[0] == 'U' || nombre.starts_with("Ra"), fondo = nombre.starts_with("Prof");
    const bool parte =
        nombre.ends_with("Var") || nombre.ends_with("Sombra") || nombre.starts_with("ACUBIERTAH2");
    ++n;
    // Number 37 would get 0,3 as a depth, 0,37 as a U, 3,7 as a part and 137,0 as a whole area.
    // Wholes start above 100 and parts end at 19,4 with 194 fields, so no part passes its whole.
    // Depths run from 0,1 to 0,5 and repeat.
    const std::string texto = FormatearDecimal(fondo   ? 0.1f * (n % 5 + 1)
                                               : u     ? 0.01f * n
                                               : parte ? 0.1f * n
                                                       : 100.0f + n,
                                               u ? 2 : 1);
    Escribir(campo, texto);
    puesto[nombre] = texto;
  });
  EXPECT_EQ(puesto.size(), 194u);
  EXPECT_EQ(Titulos(), "");
  // Looks straight into the building, because two fields that were crossed both on saving and on
  // loading would still pass the round trip below. The names do not always match the place: the U
  // of USUELOOL32, a floor field, is kept in the slot MuroExt9.
  EXPECT_FLOAT_EQ(zona().Muro_ext_m2(3, SUROESTE), LeerReal(puesto["AMUROSO3"]));
  EXPECT_FLOAT_EQ(zona().Muro_ext_Var_m2(5, ESTE), LeerReal(puesto["AMUROE5Var"]));
  EXPECT_FLOAT_EQ(zona().Muro_otro_local_ext_m2(2), LeerReal(puesto["AMUROOL32"]));
  EXPECT_FLOAT_EQ(zona().Cubierta_incl_Sombra_m2(2, SURESTE), LeerReal(puesto["ACUBIERTASE12Sombra"]));
  EXPECT_FLOAT_EQ(zona().Cubierta_horiz_sombra_m2(3), LeerReal(puesto["ACUBIERTAH23"]));
  EXPECT_FLOAT_EQ(zona().Suelo_vacio_sanitario_m2(1), LeerReal(puesto["ASUELOOL2"]));
  EXPECT_FLOAT_EQ(c().Profundidad_muro_enterrado_m2, LeerReal(puesto["ProfundidadMuro12"]));
  EXPECT_FLOAT_EQ(c().Ra_Resitencia_aislante_m2K_W3, LeerReal(puesto["Ra13"]));
  EXPECT_FLOAT_EQ(U(Ranura::MuroExt5), LeerReal(puesto["UMURO5"]));
  EXPECT_FLOAT_EQ(U(Ranura::MuroExt9), LeerReal(puesto["USUELOOL32"]));
  EXPECT_FLOAT_EQ(U(Ranura::TechoInt4), LeerReal(puesto["UCUBIERTAPID2"]));

  const std::string fichero = Guardado();
  // An empty project in between, so that the values seen afterwards can only come from the file.
  Form1->NuevoProyecto();
  ASSERT_TRUE(Form1->AbrirFicheroProyecto(fichero, Apertura::Nuevo));
  // Drops the messages of the opening, which are not what is tested here.
  Titulos();
  // Copied before the window opens, to show that filling the fields writes nothing back.
  const Edificio antes(edificio());
  Abrir(PAG_MUROS);
  // The type lists are not chosen again: the rows have to appear from what was loaded.
  CadaCampo([&](TEdit& campo) { EXPECT_EQ(campo.Text(), puesto[campo.Name]) << campo.Name; });
  EXPECT_EQ(Diferencias(antes, edificio()), std::vector<std::string>()); // filling changed nothing
  EXPECT_EQ(Titulos(), "");
}

TEST_F(Cerramientos, CadaVarianteConservaLosSuyos) {
  TDefEdificio& v = *DefEdificio;
  Teclear(v.TSMuros, {{"UMURO1", "1,2"}, {"AMURON1", "50"}});
  // Leaves AMURON1, so that its 50 is stored before the building is copied.
  usuario::Enfocar(v.CBMurosTipo);
  Form1->DuplicarEdificio(); // active now, the base keeps its wall
  Abrir(PAG_MUROS);
  usuario::Enfocar(DefEdificio->UMURO1);
  Escribir(DefEdificio->UMURO1, "0,3"); // not left yet
  // The pending 0,3 belongs to the variant and has to be stored there before the base is shown.
  // Stored after the switch, it would overwrite the 1,2 of the base.
  usuario::Elegir(DefEdificio->RGEdificio, 0);
  EXPECT_EQ(DefEdificio->UMURO1.Text(), "1,20");
  EXPECT_FLOAT_EQ(U(Ranura::MuroExt1), 1.2f);
  usuario::Elegir(DefEdificio->RGEdificio, 1);
  EXPECT_EQ(DefEdificio->UMURO1.Text(), "0,30");
  EXPECT_EQ(DefEdificio->AMURON1.Text(), "50,0");
}

TEST_F(Cerramientos, LoImposibleSeAvisaYSeCorrige) {
  // The cases run in order on one window, so each starts from what the last one left: the empty
  // text falls back to the 12346,0 typed just before. Figures are rounded before they are
  // compared. With a whole of 10,0, a part of 10,02 becomes 10,0 and fits, while 10,06 becomes
  // 10,1, is warned about and comes down to 10,0.
  const struct {
    const char *campo, *texto, *avisos, *queda;
  } casos[] = {
      {"UMURO1", "x", "Se espera un nº real y no una letra/", "0,00"},
      {"UMURO1", "10,5", "Se espera un menor o igual al máximo/", "0,00"},
      {"UMURO1", "0.456", "", "0,46"},
      {"AMURON1", "-3", "Se espera un mayor o igual al mínimo/", "0,0"},
      {"AMURON1", "1e9", "Se espera un menor o igual al máximo/", "0,0"},
      {"AMURON1", "12345,67", "", "12346,0"},
      {"AMURON1", "", "Se espera un nº real y no una letra/", "12346,0"},
      {"AMUROO1", "10,04", "", "10,0"},
      {"AMUROO1Var", "10,02", "", "10,0"},
      {"AMUROO1Var", "10,06", "Atención. Se pone como area 1º plano la nueva area total/", "10,0"},
      {"ProfundidadMuro1", "0,04", "Valor incorrecto/", "1,0"},
      {"ProfundidadMuro1", "-1", "Se espera un mayor o igual al mínimo/", "1,0"},
  };
  for (const auto& caso : casos) {
    auto& campo = DefEdificio->Control<TEdit>(caso.campo);
    Escribir(campo, caso.texto);
    // Any other control would do; the check runs when the field is left.
    usuario::Enfocar(DefEdificio->CBMurosTipo);
    EXPECT_EQ(Titulos(), caso.avisos) << caso.campo << " " << caso.texto;
    EXPECT_EQ(campo.Text(), caso.queda) << caso.texto;
  }
  EXPECT_FLOAT_EQ(zona().Muro_ext_m2(1, OESTE), 10);
  EXPECT_FLOAT_EQ(zona().Muro_ext_Var_m2(1, OESTE), 10);

  // The whole is 9.96 but is shown as 10,0. Typing 10 as its part must raise no warning, as the
  // user sees two equal figures, and the part takes the exact 9.96 so that it does not pass the
  // whole.
  edificio().ObtenerRecinto(0)->Muro_ext_m2(1, SUR) = 9.96f; // of a file: shown as 10,0
  Abrir(PAG_MUROS);
  Escribir(DefEdificio->AMUROS1Var, "10");
  usuario::Enfocar(DefEdificio->CBMurosTipo);
  EXPECT_EQ(Titulos(), "");
  EXPECT_FLOAT_EQ(zona().Muro_ext_Var_m2(1, SUR), 9.96f);
}

TEST_F(Cerramientos, LoQuePasaDelLimiteEsRojo) {
  TDefEdificio* v = DefEdificio;
  // Types a U, leaves the field so that it is checked, and returns the colour it was given.
  const auto color = [&](const char* u) {
    Escribir(v->UMURO1, u);
    usuario::Enfocar(v->AMURON1);
    return v->UMURO1.Color();
  };
  EXPECT_EQ(v->EUmaxCTEMuroExterior.Text(), "0,41");
  // The limit itself still passes; red starts above it.
  EXPECT_EQ(color("0,41"), clWhite);
  EXPECT_EQ(color("0,42"), clRed);

  // Against the ground counts what the earth leaves of it.
  Teclear(v->TSMuros, {{"UMUROTE1", "1"}, {"ProfundidadMuro1", "0,5"}});
  // The same U of 1 is too high at a depth of 0,5 and passes at 6, because a deeper wall has more
  // earth to help it.
  usuario::Enfocar(v->AMURON1);
  EXPECT_EQ(v->EUCTEMuroTerreno.Color(), clRed);
  Escribir(v->ProfundidadMuro1, "6");
  usuario::Enfocar(v->AMURON1);
  EXPECT_EQ(v->EUCTEMuroTerreno.Color(), clWhite);

  // The U of other air films follows at once.
  Teclear(v->TSMuros, {{"UMUROOL1", "2"}, {"AMUROOL1", "20"}, {"UMUROOL3", "2"}, {"AMUROOL3", "20"}});
  usuario::Pulsar(v->BBU);
  // Kept as text, to see that the first figure returns exactly after changing to the other films
  // and back.
  const std::string real = v->EUCTEMuroOLocal.Text();
  usuario::Pulsar(v->RBULider);
  EXPECT_NE(v->EUCTEMuroOLocal.Text(), real);
  usuario::Pulsar(v->RBUreal);
  EXPECT_EQ(v->EUCTEMuroOLocal.Text(), real);
  usuario::Pulsar(v->BBPanelu);

  // In an existing building what is renovated counts; where nothing is checked, nothing.
  Datos(TRABAJO_EXISTENTE, SIM_CERTIFICACION);
  Abrir(PAG_MUROS);
  // Taken again, because Abrir has opened the window anew.
  v = DefEdificio;
  // The wall still has the 0,42 that was red in the new building; it turns red again only when it
  // is marked as renovated.
  EXPECT_NE(v->UMURO1.Color(), clRed);
  usuario::Pulsar(v->CBMuroExt1);
  EXPECT_EQ(zona().Reh[Ranura::MuroExt1], 1);
  EXPECT_EQ(v->UMURO1.Color(), clRed);
  Datos(TRABAJO_EXISTENTE, SIM_CERTIFICACION_SOLO);
  Abrir(PAG_MUROS);
  EXPECT_NE(DefEdificio->UMURO1.Color(), clRed);
  EXPECT_FALSE(DefEdificio->CBMuroExt1.Visible());
  EXPECT_TRUE(DefEdificio->PUDefectoMurosExistentes.Visible());
}

TEST_F(Cerramientos, SinTablaDeLimitesSeAvisaUnaVezYSeSigue) {
  // In turn: a file cut short, another root, no row for zone D3, a zone in lower case with a
  // decimal point, and a limit that is not a number. The zone is matched without regard to case. A
  // limit that cannot be read is still shown as it stands, but it colours nothing.
  const struct {
    const char *contenido, *avisos, *limite;
  } casos[] = {
      {"<VALORMAXIMOU><L HE1=", "XML Parsing error/", ""},
      {"<OTRA/>", "XML Parsing error/", ""},
      {"<VALORMAXIMOU><L HE1='E1' MuroMax='0,3'/></VALORMAXIMOU>", "", ""},
      {"<VALORMAXIMOU><L HE1='d3' MuroMax='0.5'/></VALORMAXIMOU>", "", "0.5"},
      {"<VALORMAXIMOU><L HE1='D3' MuroMax='mucho'/></VALORMAXIMOU>", "Se espera un nº real y no una letra/",
       "mucho"},
  };
  for (const auto& caso : casos) {
    // Written before Abrir, so that the window opens with this table.
    programa.Escribir("database/ValorMaximoU.xml", caso.contenido);
    Abrir(PAG_MUROS);
    Teclear(DefEdificio->TSMuros, {{"UMURO1", "0,6"}, {"AMURON1", "20"}, {"AMUROS1", "30"}});
    Teclear(DefEdificio->TSCubiertas, {{"ACUBIERTAH1", "40"}});
    usuario::Pulsar(DefEdificio->TSMuros);
    // Several fields were typed by now, and the warning must still have come once.
    EXPECT_EQ(Titulos(), caso.avisos);
    EXPECT_EQ(DefEdificio->EUmaxCTEMuroExterior.Text(), caso.limite);
    // Only the case with 0.5 gives a limit to compare with, and 0,6 is above it.
    EXPECT_EQ(DefEdificio->UMURO1.Color() == clRed, std::string(caso.limite) == "0.5");
    EXPECT_FLOAT_EQ(zona().Muro_ext_m2(1, SUR), 30);
    EXPECT_FLOAT_EQ(zona().Cubierta_horiz_sol_m2(1), 40);
  }
}

TEST_F(Cerramientos, UnTipoQueSeDejaPierdeLoSuyo) {
  TDefEdificio& v = *DefEdificio;
  LlenarEdificio(edificio());
  // The building was filled behind the open window; going to another page and back makes this one
  // show the new data.
  usuario::Pulsar(v.TSSuelos);
  usuario::Pulsar(v.TSMuros);
  // A copy of the areas, which keeps the old figures when the zone changes.
  const AreasRecinto antes = zona();
  // One answer, for the first question only. The second choice asks again and goes ahead, which is
  // why two warnings are counted further down.
  servicios.Respuestas = {Respuesta::Cancelar};
  usuario::Elegir(v.CBMurosTipo, "2"); // thought better of
  EXPECT_EQ(v.CBMurosTipo.Text(), "5");
  EXPECT_EQ(zona().Muro_ext_m2(3, SUR), antes.Muro_ext_m2(3, SUR));
  usuario::Elegir(v.CBMurosTipo, "2");
  EXPECT_EQ(Titulos(), "AVISO/AVISO/");
  EXPECT_TRUE(v.GBMurosTipo2.Visible());
  EXPECT_FALSE(v.GBMurosTipo3.Visible());
  // Walls up to the chosen number keep their data; those above it lose areas, renovation mark and
  // construction, so the type 5 chosen later brings them back empty.
  EXPECT_EQ(zona().Muro_ext_m2(2, SUR), antes.Muro_ext_m2(2, SUR));
  EXPECT_EQ(zona().Muro_ext_m2(3, SUR) + zona().Muro_ext_Var_m2(5, ESTE), 0);
  EXPECT_EQ(zona().Reh[Ranura::MuroExt4], 0); // another wall, should it come back
  usuario::Elegir(v.CBMurosTipo, "5");
  EXPECT_EQ(v.AMUROS3.Text(), "0,0");
  EXPECT_EQ(v.NombreMuroExt3.Text(), "No definido");
  usuario::Elegir(v.CBMurosTipo, "2"); // nothing to lose
  edificio().ObtenerComposicion(Ranura::MuroExt5)->U_W_m2K = 1; // older files tell it without any area
  usuario::Elegir(v.CBColorMuro, 2);
  EXPECT_EQ(Titulos(), "");
  usuario::Elegir(v.CBMurosOtrosTipo, "1");
  // The depth of the second buried wall goes back to 1 and not to 0, while its area becomes 0.
  EXPECT_EQ(c().Profundidad_muro_enterrado_m2, 1);
  EXPECT_EQ(zona().Muro_al_terreno_m2(2), 0);
  EXPECT_EQ(zona().Muro_al_terreno_m2(1), antes.Muro_al_terreno_m2(1));

  usuario::Pulsar(v.TSSuelos);
  usuario::Elegir(v.CBSuelosTipo, "1");
  EXPECT_EQ(c().Tipo_aislamiento_suelo2, AISL_SIN);
  EXPECT_EQ(zona().Perimetro_Ext_Suelo_Terreno_m(3), 0);
}

TEST_F(Cerramientos, LaSeccionSigueALaFilaYALasCapas) {
  TDefEdificio& v = *DefEdificio;
  const std::string ladrillo = "Medio pie de ladrillo perforado visto";
  // Left pending on purpose: the construction taken next must win over it, and its U, 2,72, can no
  // longer be typed over.
  Escribir(v.UMURO1, "2"); // not left yet
  Componer("SBMuroExt1", ladrillo);
  EXPECT_EQ(v.UMURO1.Text(), "2,72");
  EXPECT_TRUE(v.UMURO1.ReadOnly());
  EXPECT_EQ(v.NombreMuroExt1.Text(), ladrillo);
  EXPECT_TRUE(v.ImageBaseDatosMuros.Visible());
  // The layers are listed from the outer air film to the inner one.
  EXPECT_EQ(v.DatosMuros.Lines().front(), "he= 25,00 W/m2K");
  EXPECT_EQ(v.DatosMuros.Lines().back(), "hi= 7,69 W/m2K");

  usuario::Enfocar(v.UMUROTE1); // typed by hand: no layers
  EXPECT_TRUE(v.ImageMuro.Visible() && !v.DatosMuros.Visible());
  // With five walls the rows take the room of the drawing, and a narrower one stands in for it
  // once a row has the focus.
  usuario::Elegir(v.CBMurosTipo, "5");
  EXPECT_FALSE(v.ImageMuro.Visible() || v.ImageMuroApretada.Visible());
  usuario::Enfocar(v.UMURO4);
  EXPECT_TRUE(v.ImageMuroApretada.Visible() && !v.ImageMuro.Visible());
  // Back in the row with a construction, its layers return: the section follows the focus, not the
  // last choice.
  usuario::Enfocar(v.AMUROS1);
  EXPECT_TRUE(v.DatosMuros.Visible());

  usuario::Pulsar(v.TSSuelos);
  Componer("SBSueloNE1", ladrillo); // a wall, but of a room below the floor
  EXPECT_EQ(v.NombreSueloNE1.Text(), ladrillo);
  EXPECT_TRUE(v.DatosSuelos.Visible());
}

TEST_F(Cerramientos, AislamientoDelBordeDeLaSolera) {
  TDefEdificio& v = *DefEdificio;
  Teclear(v.TSSuelos, {{"USUELOTE1", "0,8"}, {"ASUELOTE1", "100"}, {"EPerimetroSueloTerreno", "40"}});
  EXPECT_FALSE(v.D1.Visible() || v.Ra1.Visible());
  usuario::Pulsar(v.RBContinuo);
  EXPECT_EQ(c().Tipo_aislamiento_suelo1, AISL_CONTINUO);
  EXPECT_TRUE(v.Ra1.Visible() && !v.D1.Visible());
  // The U of the floor before any resistance is typed. It is read as a number below, since
  // comparing the texts would not compare the values.
  const std::string sinAislar = v.EUCTESueloTerreno.Text();
  Escribir(v.Ra1, "2,5");
  Escribir(v.Profundidad1, "0,5");
  EXPECT_LT(LeerReal(v.EUCTESueloTerreno.Text()), LeerReal(sinAislar));
  EXPECT_TRUE(v.GBAislamiento.Visible());
  // 0,5 still counts as insulation of the edge and 0,6 no longer does; the group goes once the
  // field is left.
  Escribir(v.Profundidad1, "0,6");
  usuario::Enfocar(v.ASUELOTE1);
  EXPECT_FALSE(v.GBAislamiento.Visible()); // too deep to matter
}

TEST_F(Cerramientos, SonRapidos) {
  // A full building, so that the opening is timed with many rows to fill.
  LlenarEdificio(edificio());
  // clock() counts processor time, so waiting for other programs does not add to the figure.
  std::clock_t antes = std::clock();
  Abrir(PAG_MUROS);
  EXPECT_LT(double(std::clock() - antes) / CLOCKS_PER_SEC, 0.3);
  usuario::Enfocar(DefEdificio->AMURON1);
  antes = std::clock();
  for (int i = 0; i < 10; ++i) {
    Escribir(DefEdificio->AMUROO1, "12,5");
    Escribir(DefEdificio->AMURON1, "12,5");
  }
  // Ten rounds of two fields with four keys each make 80 keys, so the limit allows 1.6 seconds for
  // the whole loop.
  EXPECT_LT(double(std::clock() - antes) / CLOCKS_PER_SEC / 80, 0.02); // a key, the change of field included
}

} // namespace
