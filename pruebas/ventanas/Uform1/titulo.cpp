// The title tab, used as a certifier uses it.
#include "calculo/calculo.h"
#include "comun/edificios.h"
#include "comun/ventana_principal.h"
#include "lugares/lugares.h"
#include "Ufunbas/puentes_termicos.h"
#include <ctime>

namespace {

using Titulo = VentanaPrincipal;

// Pins the state a project starts with, on which later tests lean: one building, placed in
// Valencia, with nothing said to the user. Titulos() gives the titles of the messages shown, each
// followed by a slash, and empties the list as it is read, so every call reports only what came
// since the one before.
TEST_F(Titulo, Arranque) {
  EXPECT_EQ(Form1->Caption(), "Nuevo.xml");
  EXPECT_EQ(Form1->GestorEdificios->NumeroEdificios(), 1);
  EXPECT_EQ(Form1->RespuestaEventos, "Si");
  EXPECT_FALSE(Form1->RGEdificio.Visible());
  EXPECT_FALSE(Form1->TSComparacion.TabVisible());
  EXPECT_EQ(Form1->CBProvinciaxml.Text(), "Valencia/València");
  EXPECT_EQ(Form1->CBCiudadxml.Text(), "Valencia");
  EXPECT_EQ(Form1->EEdifCA.Text(), "Comunitat Valenciana");
  EXPECT_EQ(Form1->RGCertificacion.ItemIndex(), 1);
  EXPECT_EQ(Titulos(), "");

  const std::clock_t antes = std::clock(); // the processor's time: other programs don't count
  // The old window goes before the new one is made, so the half second has to cover both the
  // teardown and the creation.
  ventana.reset();
  ventana = CrearVentana(Form1);
  EXPECT_LT(double(std::clock() - antes) / CLOCKS_PER_SEC, 0.5);
}

// Whatever a variant holds, known to the lists or not, showing it leaves it as it is.
TEST_F(Titulo, LlenarNoCambiaElModelo) {
  LlenarEdificio(edificio());
  // The cases go from values that agree with each other to ones that no list offers: a town called
  // Macondo, a use numbered 99, empty texts. A list that can't find its value must not write a
  // neighbour's back.
  const struct {
    const char *simulacion, *trabajo, *obra, *equipos, *vision, *provincia, *ciudad, *zona, *cp;
    int uso, presion;
  } casos[] = {{SIM_CERTIFICACION, TRABAJO_EXISTENTE, HE_MENOS, "SI", VISION_COMPLETO, "Madrid", "Madrid",
                "E1", "28001", 0, 101325},
               {SIM_CERTIFICACION_SOLO, TRABAJO_NUEVO, HE_MAS, "NO", VISION_SIMPLIFICADO, "León", "León",
                "E1", "", 7, 93000},
               {SIM_SIMULACION, TRABAJO_NUEVO, HE_CAMBIO, "NO", VISION_COMPLETO, "Madrid", "Macondo", "D9",
                "-2012", 15, 101325},
               {SIM_NO_EXISTE, "", "", "", "", "", "", "", "-", 99, 0}};
  for (const auto& c : casos) {
    // This is a copy, so what is changed in it reaches the building only when
    // AsignarDatosGenerales hands it back. The place works the same way further down.
    DatosGenerales d = datos();
    d.Tiposimulacion = c.simulacion;
    d.Modo_trabajo = c.trabajo;
    d.TipoCalculoHE = c.obra;
    d.Equipos_Defecto = c.equipos;
    d.Modo_Vision = c.vision;
    d.Certificador_Provincia = c.provincia;
    d.Certificador_Localidad = c.ciudad;
    d.Edificio_CP = c.cp;
    d.Tipologia_edificio = c.uso;
    edificio().AsignarDatosGenerales(d);
    Localizacion l = lugar();
    l.Provincia = c.provincia;
    l.Ciudad = c.ciudad;
    l.zona_temperatura = c.zona;
    l.Pt = c.presion;
    edificio().AsignarLocalizacion(l);
    // The 7 is a marker. A change of the model that discards results sets the emissions to 0, as
    // the test of the municipality shows, so a 7 that survives proves that showing the tab
    // discarded nothing.
    edificio().ObtenerCalculo()->EmisionesTotales = 7;

    // Taken after the case is set up and before the tab is filled, so that the only differences it
    // can reveal are those made by the two calls below.
    const Edificio antes(edificio());
    Form1->CargarPestanaTitulo();
    Form1->ActualizarListaEdificios();
    EXPECT_EQ(Diferencias(antes, edificio()), std::vector<std::string>()) << c.simulacion;
    EXPECT_EQ(edificio().ObtenerCalculo()->EmisionesTotales, 7) << c.simulacion;

    // Neither does storing what was shown, but for the date, which belongs to the project.
    Form1->GuardarPestanaTitulo();
    DatosGenerales despues = datos();
    // The date is compared with the picker, not with the copy made before, because storing the tab
    // does write it.
    EXPECT_EQ(despues.FechaCreacion, FormatearFecha(Form1->DateTimePicker1.Date()));
    EXPECT_EQ(despues.Modo_trabajo, c.trabajo);
    EXPECT_EQ(despues.TipoCalculoHE, c.obra);
    EXPECT_EQ(despues.Modo_Vision, c.vision);
    EXPECT_EQ(despues.Certificador_Localidad, c.ciudad);
    // The place is compared whole, so a zone or a pressure that storing had tidied up would fail
    // here too.
    EXPECT_EQ(lugar(), l) << c.simulacion;
  }
}

// Ties an edit box to the text it is stored in, through pointers to members, so that one loop can
// type into a box and another can read the model. A new text field of the tab needs just one more
// row in the table below.
struct Campo {
  TEdit TForm1::*control;
  std::string DatosGenerales::*campo;
};
constexpr Campo CAMPOS[] = {{&TForm1::EEdifTitulo, &DatosGenerales::Edificio_Titulo},
                            {&TForm1::EEdifDireccion, &DatosGenerales::Edificio_Direccion},
                            {&TForm1::EEdifCP, &DatosGenerales::Edificio_CP},
                            {&TForm1::ERefCatastral, &DatosGenerales::ReferenciaCatastral},
                            {&TForm1::EAnoConstruccion, &DatosGenerales::AnoConstruccion},
                            {&TForm1::ELegislacion, &DatosGenerales::NormativaVigente},
                            {&TForm1::ECertificadorNombre, &DatosGenerales::Certificador_Nombre},
                            {&TForm1::ECertificadorNIF, &DatosGenerales::Certificador_NIF},
                            {&TForm1::ECertificadorEmpresa, &DatosGenerales::Certificador_Empresa},
                            {&TForm1::ECIFCertificador, &DatosGenerales::Certificador_CIF},
                            {&TForm1::ECertificadorDireccion, &DatosGenerales::Certificador_Direccion},
                            {&TForm1::ECertificadorCP, &DatosGenerales::Certificador_CP},
                            {&TForm1::ECertificadoremail, &DatosGenerales::Certificador_email},
                            {&TForm1::ECertificadorMovil, &DatosGenerales::Certificador_Movil}};

TEST_F(Titulo, CadaCampoLlegaAlModeloYAlFichero) {
  int n = 0;
  // Every box gets a text of its own, 46100 for the first row and 46113 for the last, so two
  // fields stored in each other's place are noticed. They are all digits because the postal code
  // refuses letters.
  const auto texto = [](int i) { return "46" + std::to_string(100 + i); };
  for (const Campo& c : CAMPOS) {
    ASSERT_TRUE(usuario::Escribir(Form1->*c.control, texto(n++)));
    usuario::Enfocar(Form1->CBUso); // typed text is stored when the next field is entered or the tab left
  }
  ASSERT_TRUE(usuario::Elegir(Form1->CBTitulacion, "Ingeniero Industrial"));
  ASSERT_TRUE(usuario::Elegir(Form1->ECertificadorProvincia, "Sevilla"));
  ASSERT_TRUE(usuario::Elegir(Form1->CBTipoCalculoHE, "Reforma <25% envolvente "));
  ASSERT_TRUE(usuario::Elegir(Form1->RGModo_Vision, "Completo"));
  // A project starts with this box ticked, so one press leaves Equipos_Defecto at "NO".
  ASSERT_TRUE(usuario::Pulsar(Form1->CBModoCalculoInstDefecto));
  ASSERT_TRUE(usuario::Pulsar(Form1->RBPresiontotal));
  ASSERT_TRUE(usuario::ElegirFecha(Form1->DateTimePicker1, *LeerFecha("05/03/2026")));
  // The last one still has the focus when the button is pressed.
  ASSERT_TRUE(usuario::Escribir(Form1->Easnmxml, "1000"));
  // The path has no extension, yet the file is opened further down as obra.xml: saving has to add
  // it.
  servicios.Ficheros = {programa.ruta + "/proyectos/obra"};
  ASSERT_TRUE(usuario::Pulsar(Form1->SBGuardar));

  // Run once on the model as typed and once after reading the file back. It sets n to 0 again so
  // that each row meets the same text it was given, in the order of the table.
  const auto comprobar = [&](const char* cuando) {
    SCOPED_TRACE(cuando);
    n = 0;
    for (const Campo& c : CAMPOS) EXPECT_EQ(datos().*c.campo, texto(n++));
    EXPECT_EQ(datos().Certificador_Profesion, "Ingeniero Industrial");
    EXPECT_EQ(datos().Certificador_Provincia, "Sevilla");
    // Nobody chose this town: choosing the province brought its capital.
    EXPECT_EQ(datos().Certificador_Localidad, "Sevilla");
    EXPECT_EQ(datos().TipoCalculoHE, HE_MENOS);
    EXPECT_EQ(datos().Modo_Vision, VISION_COMPLETO);
    EXPECT_EQ(datos().Equipos_Defecto, "NO");
    EXPECT_EQ(lugar().asnm, 1000);
    // The building still stands in Valencia, whose zone is B3 at the altitude it starts with; the
    // 1000 m typed last move it to E1.
    EXPECT_EQ(lugar().zona_temperatura, "E1");
    // The pressure follows the altitude as well: 90011 at 1000 m, against 101325 at sea level.
    EXPECT_EQ(lugar().Pt, 90011);
    EXPECT_EQ(Form1->DateTimePicker1.Date(), *LeerFecha("05/03/2026"));
  };
  comprobar("typed");
  EXPECT_EQ(Titulos(), "");
  usuario::Pulsar(Form1->SBNuevo);
  // The model must be empty here, or the second check could pass on what was left in memory
  // instead of on what the file holds.
  EXPECT_EQ(datos().Edificio_Titulo, "");
  servicios.Ficheros = {programa.ruta + "/proyectos/obra.xml"};
  usuario::Pulsar(Form1->SBAbrir);
  comprobar("opened again");
  EXPECT_EQ(Titulos(), "");
}

TEST_F(Titulo, LaZonaSigueAlMunicipio) {
  // Spain's fifty provinces, with Ceuta and Melilla.
  ASSERT_EQ(Form1->CBProvinciaxml.Items().size(), 52u);
  for (const std::string& provincia : Provincias()) {
    // One choice sets off a chain: the province brings its capital, the capital its altitude, and
    // the altitude the zone. The checks below follow that chain, both on the screen and in the
    // model.
    ASSERT_TRUE(usuario::Elegir(Form1->CBProvinciaxml, provincia));
    EXPECT_EQ(Form1->CBCiudadxml.Text(), CapitalDeProvincia(provincia)) << provincia;
    EXPECT_EQ(lugar().Ciudad, CapitalDeProvincia(provincia));
    EXPECT_EQ(Form1->CBCiudadxml.Items(), MunicipiosDe(provincia));
    EXPECT_EQ(Form1->EZTxml.Text(), lugar().zona_temperatura);
    EXPECT_EQ(lugar().zona_temperatura, ZonaClimaticaPorAltitud(provincia, lugar().asnm)) << provincia;
  }
  EXPECT_EQ(Titulos(), ""); // every zone has its climate file

  usuario::Elegir(Form1->CBProvinciaxml, "Valencia/València");
  // A marker again, but here it has to go: another town means another climate, and the old
  // emissions would belong to the wrong place.
  edificio().ObtenerCalculo()->EmisionesTotales = 7;
  usuario::Elegir(Form1->CBCiudadxml, "Requena");
  EXPECT_EQ(Form1->EZTxml.Text(), "D2");
  EXPECT_EQ(Form1->Easnmxml.Text(), "694");
  EXPECT_EQ(edificio().ObtenerCalculo()->EmisionesTotales, 0);

  // Within a province the altitude decides: Requena's 694 m give D2, and 40 m give B3. The box
  // with the zone follows the typing, while the model is looked at once the field has been left.
  usuario::Escribir(Form1->Easnmxml, "40");
  EXPECT_EQ(Form1->EZTxml.Text(), "B3"); // seen while typing
  usuario::Enfocar(Form1->CBUso);
  EXPECT_EQ(lugar().zona_temperatura, "B3");
}

TEST_F(Titulo, AltitudMalEscrita) {
  // The order of the rows matters, because a refused text gives way to the last good one. The
  // first two fall back to the 23 of Valencia; "12,5" is complained about but leaves its whole
  // part, and that 12 is what 3001 and -1 fall back to.
  const struct {
    const char *escrito, *queda;
    const char* aviso;
  } casos[] = {{"alto", "23", "Se espera un nº entero y no una letra/"},
               {"", "23", "Se espera un nº entero y no una letra/"},
               {"12,5", "12", "Se espera un nº entero y no un real/"},
               {"3001", "12", "Se espera un menor o igual al máximo/"},
               {"-1", "12", "Se espera un mayor o igual al mínimo/"},
               {"1200", "1200", ""}};
  for (const auto& c : casos) {
    usuario::Escribir(Form1->Easnmxml, c.escrito);
    // A half-typed number is no mistake yet, so the complaint may come only when the field is
    // left.
    EXPECT_EQ(Titulos(), "") << "while typing " << c.escrito;
    usuario::Enfocar(Form1->CBUso);
    EXPECT_EQ(Titulos(), c.aviso) << c.escrito;
    EXPECT_EQ(Form1->Easnmxml.Text(), c.queda);
    EXPECT_EQ(lugar().asnm, std::atoi(c.queda));
  }
}

// While nobody chooses it by hand, every variant has the zone of its place, with its thermal bridges.
TEST_F(Titulo, ZonaElegidaAMano) {
  const auto comprobar = [&](const char* zona) {
    for (Edificio* e : Form1->GestorEdificios->Variantes()) {
      EXPECT_EQ(e->ObtenerLocalizacion().zona_temperatura, zona);
      // The defaults are worked out on a copy, so the variant under test keeps what it has. If its
      // construction differs from the copy's, its zone was changed without renewing what depends
      // on it.
      Edificio fresco(*e);
      TFunBas::UPorDefectoZona(fresco);
      EXPECT_EQ(e->ObtenerConstruccion(), fresco.ObtenerConstruccion()) << zona;
    }
  };
  HacerCasa(edificio());
  usuario::Elegir(Form1->CBProvinciaxml, "León");
  comprobar("E1");
  usuario::Elegir(Form1->CBProvinciaxml, "Valencia/València");
  usuario::Elegir(Form1->CBCiudadxml, "Requena");
  usuario::Escribir(Form1->Easnmxml, "650");
  // Ticking this box hands the zone over to the user. The variant duplicated next must take the
  // chosen D1 with it.
  usuario::Pulsar(Form1->CBZonaclimatica);
  ASSERT_TRUE(usuario::Elegir(Form1->CBEZT, "D1"));
  usuario::Pulsar(Form1->SBDuplicar);
  comprobar("D1");
  // The new town brings its altitude, 731, but not its zone: D1 was chosen by hand and stays in
  // both variants.
  usuario::Elegir(Form1->CBCiudadxml, "Utiel");
  EXPECT_EQ(lugar().asnm, 731);
  comprobar("D1");
  usuario::Elegir(Form1->RGEdificio, "Base");
  // Unticked in the base, while the copy was the one in use until now: both variants must go back
  // to the zone of Utiel, D2.
  usuario::Pulsar(Form1->CBZonaclimatica);
  comprobar("D2");
  EXPECT_EQ(Form1->EZTxml.Text(), "D2");
  EXPECT_EQ(lugar().asnm, 731); // all variants stand in Utiel
  EXPECT_FALSE(Form1->CBEZT.Enabled());

  // A detour through another climate: a postal code of -1 opens the list of databases, and A4 is
  // chosen there. Back at the official one, the zone must again be that of the place and not the
  // A4 left over.
  usuario::Escribir(Form1->EEdifCP, "-1");
  usuario::Elegir(Form1->CBDatabase, "2012");
  usuario::Elegir(Form1->CBEZT, "A4");
  usuario::Elegir(Form1->CBDatabase, "Oficial");
  comprobar("D2");
  EXPECT_EQ(Titulos(), "");
}

// An address that is corrected in one is right on the papers of all; each keeps its name.
TEST_F(Titulo, DireccionYCertificadorSonDeTodos) {
  HacerCasa(edificio());
  usuario::Pulsar(Form1->SBDuplicar);
  // The first element names its type so that the bare braces after it can be taken as a pair too.
  // The correction is made once from each variant, as it has to travel both ways.
  for (const auto& [donde, direccion] : {std::pair{"Base", "Calle Mayor 1"}, {"Rehab_1", "Calle Mayor 3"}}) {
    usuario::Elegir(Form1->RGEdificio, donde);
    usuario::Escribir(Form1->EEdifTitulo, donde);
    usuario::Escribir(Form1->EEdifDireccion, direccion);
    usuario::Elegir(Form1->CBTitulacion, "Ingeniero Industrial");
    usuario::Enfocar(Form1->EEdifTitulo);
    for (Edificio* e : Form1->GestorEdificios->Variantes()) {
      EXPECT_EQ(e->ObtenerDatosGenerales().Edificio_Direccion, direccion);
      EXPECT_EQ(e->ObtenerDatosGenerales().Certificador_Profesion, "Ingeniero Industrial");
      // Two truths are compared: the variant in use must have the new title, and the other must
      // not have it.
      EXPECT_EQ(e->ObtenerDatosGenerales().Edificio_Titulo == donde, e == &edificio());
    }
  }
}

// Nor is one certificate signed by two halves.
TEST_F(Titulo, ElCertificadorEsUnaPersona) {
  HacerCasa(edificio());
  // Joins name and number for each variant, in order, so that one comparison shows who signs all
  // of them.
  const auto firmas = [] {
    std::string todas;
    for (const Edificio* e : Form1->GestorEdificios->Variantes())
      todas +=
          e->ObtenerDatosGenerales().Certificador_Nombre + e->ObtenerDatosGenerales().Certificador_NIF + " ";
    return todas;
  };
  const auto firmar = [](const char* nombre, const char* nif) {
    usuario::Escribir(Form1->ECertificadorNombre, nombre);
    usuario::Escribir(Form1->ECertificadorNIF, nif);
    usuario::Enfocar(Form1->EEdifTitulo);
  };
  usuario::Pulsar(Form1->SBDuplicar);
  usuario::Pulsar(Form1->RBSimulacion);
  // The variant in use is now a simulation, and its certifier still reaches the base.
  firmar("Ana", "1");
  EXPECT_EQ(firmas(), "Ana1 Ana1 ");
  usuario::Elegir(Form1->RGEdificio, "Base");
  Edificio& otro = *Form1->GestorEdificios->Variantes()[1];
  DatosGenerales suyos = otro.ObtenerDatosGenerales();
  suyos.Certificador_Nombre = "Eva"; // with the same number, as a file may have it
  otro.AsignarDatosGenerales(suyos);
  // Before this the numbers agree, 1 and 1, but the names don't, so these are two people. Passing
  // on the changed number by itself would make "Eva2", somebody who doesn't exist.
  firmar("Ana", "2");
  EXPECT_EQ(firmas(), "Ana2 Eva1 ");
}

// The climate of a simulation is its own: neither the certificate's zone nor how it came to be changes.
TEST_F(Titulo, SimularNoTocaLaZonaDelCertificado) {
  HacerCasa(edificio());
  // The first round leaves the base's zone to its place, the second fixes it by hand at C2. The
  // duplicate of the first round is still there, so the second one is called Rehab_2.
  for (const bool elegida : {false, true}) {
    SCOPED_TRACE(elegida);
    const char* variante = elegida ? "Rehab_2" : "Rehab_1";
    usuario::Elegir(Form1->RGEdificio, "Base");
    if (elegida) {
      usuario::Pulsar(Form1->CBZonaclimatica);
      ASSERT_TRUE(usuario::Elegir(Form1->CBEZT, "C2"));
    }
    usuario::Pulsar(Form1->SBDuplicar);
    usuario::Pulsar(Form1->RBSimulacion);
    usuario::Escribir(Form1->EEdifCP, "-1");
    ASSERT_TRUE(usuario::Elegir(Form1->CBDatabase, "2012"));
    ASSERT_TRUE(usuario::Elegir(Form1->CBEZT, "A4"));
    usuario::Elegir(Form1->RGEdificio, "Base");
    // Choosing a climate in the simulated variant ticks this box there; the base must still show
    // its own state.
    EXPECT_EQ(Form1->CBZonaclimatica.Checked(), elegida);
    // The move tells the two states apart: a zone that follows the place becomes E1, and one
    // chosen by hand stays C2. The provinces differ so that the second round is a real move too.
    ASSERT_TRUE(usuario::Elegir(Form1->CBProvinciaxml, elegida ? "León" : "Burgos"));
    EXPECT_EQ(lugar().zona_temperatura, elegida ? "C2" : "E1");
    usuario::Elegir(Form1->RGEdificio, variante);
    EXPECT_EQ(lugar().zona_temperatura, "A4");
    usuario::Pulsar(Form1->RBCertificacion);
    EXPECT_EQ(lugar().zona_temperatura, "A4");
  }
  EXPECT_EQ(Titulos(), "");
}

TEST_F(Titulo, OtroAnyoDeClima) {
  // A single temperature serves as the fingerprint of the climate loaded: it must differ under
  // 2012 and return to exactly this value with the official one.
  const float antes = edificio().ObtenerCalculo()->TSE[4000];
  EXPECT_FALSE(Form1->CBDatabase.Visible());
  // The postal code doubles as the switch for the climate. A negative number shows the list of
  // databases: -2012 stands for 2012 and -1 for the official one. Choosing from the list writes
  // the code in turn.
  for (const auto& [cp, anyo] : {std::pair("-2012", "2012"), {"-1", "Oficial"}}) {
    usuario::Escribir(Form1->EEdifCP, cp);
    EXPECT_EQ(Form1->CBDatabase.Text(), anyo);
  }
  ASSERT_TRUE(usuario::Elegir(Form1->CBDatabase, "2012"));
  EXPECT_EQ(datos().Edificio_CP, "-2012");
  EXPECT_NE(edificio().ObtenerCalculo()->TSE[4000], antes);
  EXPECT_TRUE(Form1->Easnmxml.ReadOnly());
  EXPECT_TRUE(Form1->CBZonaclimatica.Checked());
  EXPECT_EQ(Form1->Label11.Caption(), "Zona B3 - 2012");
  usuario::Elegir(Form1->CBEZT, "C2");
  EXPECT_EQ(Form1->Label11.Caption(), "Zona C2 - 2012");
  usuario::Elegir(Form1->CBEZT, "B3");

  // Each variant has its own.
  HacerCasa(edificio());
  usuario::Pulsar(Form1->SBDuplicar);
  // Emptying the code brings the copy back to the official climate, while the base keeps its
  // "-2012".
  usuario::Escribir(Form1->EEdifCP, "");
  usuario::Elegir(Form1->RGEdificio, "Base");
  EXPECT_EQ(Form1->CBDatabase.Text(), "2012");
  EXPECT_TRUE(Form1->CBDatabase.Visible());
  usuario::Elegir(Form1->RGEdificio, "Rehab_1");
  EXPECT_FALSE(Form1->CBDatabase.Visible());
  EXPECT_FALSE(Form1->CBZonaclimatica.Checked()); // or the zone would no longer follow the town
  EXPECT_EQ(edificio().ObtenerCalculo()->TSE[4000], antes);
  usuario::Elegir(Form1->RGEdificio, "Base");

  ASSERT_TRUE(usuario::Elegir(Form1->CBDatabase, "Oficial"));
  // Choosing the official climate empties the code instead of writing -1, and with that the list
  // is hidden again.
  EXPECT_EQ(datos().Edificio_CP, "");
  EXPECT_EQ(edificio().ObtenerCalculo()->TSE[4000], antes);
  EXPECT_FALSE(Form1->CBDatabase.Visible());
  EXPECT_FALSE(Form1->CBZonaclimatica.Checked());

  // A certificate has the official summer, and the climate that was chosen.
  usuario::Pulsar(Form1->RBSimulacion);
  usuario::Escribir(Form1->EEdifCP, "-1");
  ASSERT_TRUE(usuario::Elegir(Form1->CBDatabase, "2022"));
  usuario::Elegir(Form1->CBmesmin, 1);
  usuario::Pulsar(Form1->RBCertificacion);
  EXPECT_EQ(datos().Edificio_CP, "-2022");
  // The summer chosen for the simulation is replaced on returning to a certificate, whereas the
  // year of the climate stays, as the code above shows.
  EXPECT_EQ(lugar().mesmin, 6);
  EXPECT_NE(edificio().ObtenerCalculo()->TSE[4000], antes);
  EXPECT_EQ(Titulos(), "");
}

// It acts whatever the purpose, so it is seen.
TEST_F(Titulo, EquiposPorDefecto) {
  EXPECT_EQ(datos().Equipos_Defecto, "SI");
  usuario::Pulsar(Form1->CBModoCalculoInstDefecto);
  EXPECT_EQ(datos().Equipos_Defecto, "NO");
  for (TRadio* modo : {&Form1->RBSimulacion, &Form1->RBCertificacionSolo, &Form1->RBCertificacion})
    for (const char* estado : {"Nuevo", "Existente"}) {
      usuario::Pulsar(*modo);
      usuario::Elegir(Form1->RGCertificacion, estado);
      EXPECT_TRUE(Form1->CBModoCalculoInstDefecto.Alcanzable()) << modo->Caption() << ", " << estado;
    }
  // Answers are queued before the press that will ask for them.
  servicios.Respuestas = {Respuesta::No};
  usuario::Pulsar(Form1->SBNuevo);
  EXPECT_TRUE(Form1->CBModoCalculoInstDefecto.Checked());
  EXPECT_EQ(datos().Equipos_Defecto, "SI");
}

TEST_F(Titulo, UnMunicipioQueNadieConoceSeVe) {
  // The town is put straight into the model, since the list has no such entry to choose. An empty
  // box would hide from the user where the building stands.
  Localizacion l = lugar();
  l.Ciudad = "Macondo";
  edificio().AsignarLocalizacion(l);
  Form1->CargarPestanaTitulo();
  EXPECT_EQ(Form1->CBCiudadxml.Text(), "Macondo");
}

TEST_F(Titulo, ModosYUsos) {
  HacerCasa(edificio());
  usuario::Escribir(Form1->EEdifTitulo, "Casa");
  usuario::Pulsar(Form1->RBSimulacion);
  EXPECT_EQ(datos().Edificio_Titulo, "Casa");
  EXPECT_EQ(datos().Tiposimulacion, SIM_SIMULACION);
  EXPECT_EQ(Form1->TSResultados.Caption(), "Simulación");
  EXPECT_FALSE(Form1->TSHE1.TabVisible());
  EXPECT_TRUE(Form1->CBmesmin.Alcanzable());

  DatosGenerales d = datos();
  d.Perfil(PERFIL_C1, LABORABLE)[1] = 50;
  edificio().AsignarDatosGenerales(d);
  // One answer for each of the two presses below. Cancelling must leave the button, the mode and
  // the schedule as they were; accepting changes all three.
  servicios.Respuestas = {Respuesta::Cancelar, Respuesta::Aceptar}; // its schedules would go
  usuario::Pulsar(Form1->RBCertificacionSolo);
  EXPECT_TRUE(Form1->RBSimulacion.Checked());
  EXPECT_EQ(datos().Tiposimulacion, SIM_SIMULACION);
  EXPECT_EQ(datos().Perfil(PERFIL_C1, LABORABLE)[1], 50);
  usuario::Pulsar(Form1->RBCertificacionSolo);
  EXPECT_EQ(Titulos(), "AVISO/AVISO/");
  EXPECT_FLOAT_EQ(datos().Perfil(PERFIL_C1, LABORABLE)[1],
                  2.15f); // a certificate takes the standard conditions
  // The group is shown for a certificate of an existing building: it goes with the other mode,
  // comes back with this one, and goes again for a new building.
  EXPECT_FALSE(Form1->GroupBox1.Visible());
  usuario::Pulsar(Form1->RBCertificacion);
  EXPECT_TRUE(Form1->GroupBox1.Visible());
  usuario::Elegir(Form1->RGCertificacion, "Nuevo");
  EXPECT_FALSE(Form1->GroupBox1.Visible());

  usuario::Elegir(Form1->CBUso, "Edificios en Bloque");
  EXPECT_EQ(edificio().NumeroSistemas(), 1);
  servicios.Respuestas = {Respuesta::Cancelar, Respuesta::Aceptar}; // its installations would go
  usuario::Escribir(Form1->EEdifTitulo, "Casa de los tilos");
  usuario::Elegir(Form1->CBUso, "Terciario 12h Carga interna Media");
  EXPECT_EQ(edificio().NumeroSistemas(), 1);
  // After cancelling, the list has to return to the old use, or the screen would show one that the
  // model doesn't have.
  EXPECT_EQ(Form1->CBUso.Text(), "Edificios en Bloque");
  usuario::Elegir(Form1->CBUso, "Terciario 12h Carga interna Media");
  EXPECT_EQ(edificio().NumeroSistemas(), 0);
  EXPECT_EQ(Titulos(), "AVISO/AVISO/");
  EXPECT_EQ(datos().Tipo, TIPO_TERCIARIO);
  EXPECT_EQ(datos().Nm2_p, 10);
  EXPECT_EQ(Form1->EEdifTitulo.Text(), "Casa de los tilos"); // typed, and its field not left
  usuario::Pulsar(Form1->RBCertificacionSolo);
  EXPECT_EQ(datos().Edificio_Titulo, "Casa de los tilos");
}

TEST_F(Titulo, LosHorariosEscritosNoSePierdenSinPreguntar) {
  usuario::Elegir(Form1->CBUso, "Terciario Perfil Usuario"); // starts from a day of shops, in per cent
  EXPECT_EQ(datos().Perfil(PERFIL_CIlu, LABORABLE)[10], 100);
  DatosGenerales d = datos();
  // A 40 in place of the standard 100 marks the schedule as written by hand. Choosing this use
  // asked nothing, as the two warnings counted at the end belong to the two changes below.
  d.Perfil(PERFIL_CIlu, LABORABLE)[10] = 40;
  edificio().AsignarDatosGenerales(d);
  servicios.Respuestas = {Respuesta::Cancelar, Respuesta::Aceptar};
  usuario::Elegir(Form1->CBUso, "Terciario 8h Carga interna Alta");
  EXPECT_EQ(datos().Perfil(PERFIL_CIlu, LABORABLE)[10], 40);
  EXPECT_EQ(Form1->CBUso.Text(), "Terciario Perfil Usuario");
  usuario::Elegir(Form1->CBUso, "Terciario 8h Carga interna Alta");
  EXPECT_EQ(datos().Perfil(PERFIL_CIlu, LABORABLE)[10], 100);
  EXPECT_EQ(Titulos(), "AVISO/AVISO/");
}

TEST_F(Titulo, ElUsoTraeSuAgua) {
  usuario::Elegir(Form1->CBUso, "Edificios en Bloque");
  Ventilacion v = edificio().ObtenerVentilacion();
  v.N_viviendas = 20, v.N_dormitorios_dobles = 3;
  edificio().AsignarVentilacion(v);
  DatosGenerales d = datos();
  // 20 x 4 x 28 = 2240 litres a day. When one dwelling remains, 4 x 28 = 112 must remain as well.
  d.ConsumoAgua_litros_dia = 20 * 4 * 28; // each dwelling heats its own
  edificio().AsignarDatosGenerales(d);
  servicios.Respuestas = {Respuesta::Cancelar, Respuesta::Aceptar}; // nineteen would go
  usuario::Elegir(Form1->CBUso, "Vivienda Unifamiliar");
  EXPECT_EQ(edificio().ObtenerVentilacion().N_viviendas, 20);
  usuario::Elegir(Form1->CBUso, "Vivienda Unifamiliar");
  EXPECT_EQ(Titulos(), "AVISO/AVISO/");
  EXPECT_EQ(edificio().ObtenerVentilacion().N_viviendas, 1);
  EXPECT_FLOAT_EQ(datos().ConsumoAgua_litros_dia, 112);
  usuario::Elegir(Form1->CBUso, "Terciario 12h Carga interna Media");
  EXPECT_FLOAT_EQ(datos().ConsumoAgua_litros_dia, 20); // ten people of an office
  EXPECT_FLOAT_EQ(edificio().ObtenerVentilacion().nrenovventilacion, 1.5f);
  usuario::Elegir(Form1->CBUso, "Vivienda Unifamiliar");
  EXPECT_FLOAT_EQ(datos().ConsumoAgua_litros_dia, 112);
  EXPECT_FLOAT_EQ(edificio().ObtenerVentilacion().nrenovventilacion, 0.63f); // a new dwelling's
  // The changes since the last reading asked nothing: water and air were the ones each use had
  // brought, so no typed value was at stake.
  EXPECT_EQ(Titulos(), "");
}

TEST_F(Titulo, ElUsoTraeSuGenteYSusVentiladores) {
  usuario::Elegir(Form1->CBUso, "Terciario 12h Carga interna Media");
  DatosGenerales d = datos();
  d.Actividad = "De pie trabajo muy pesado (gimnasio)", d.QOCUPSSimple = 139, d.QOCUPLSimple = 383;
  d.WRecuperador = 8889;
  edificio().AsignarDatosGenerales(d);
  usuario::Elegir(Form1->CBUso, "Terciario 8h Carga interna Baja");
  // From one tertiary use to another the activity and its heat go back to those of the
  // certificate, but the power of the fans, 8889, is kept until the building becomes a dwelling.
  EXPECT_EQ(datos().Actividad, "Certificación");
  EXPECT_FLOAT_EQ(datos().QOCUPSSimple, 60);
  EXPECT_FLOAT_EQ(datos().QOCUPLSimple, 37.88f);
  EXPECT_EQ(datos().WRecuperador, 8889);
  edificio().ObtenerRecinto(0)->Volumen_total_m3 = 360; // and 0,63 of its air an hour: 0,063 m3/s
  usuario::Elegir(Form1->CBUso, "Vivienda Unifamiliar");
  // 360 x 0,63 / 3600 gives 0,063 m3/s; then 1100 + 60 - 9,45 = 1150,55, and times 0,063 that is
  // 72,48, kept as 72.
  EXPECT_EQ(datos().WRecuperador, 72); // (1100 + 3000 x 0,02 - 300 x 0,063 / 2) x 0,063
}

TEST_F(Titulo, ElAireEscritoNoSePierdeSinPreguntar) {
  // This order makes every choice a real change: the first pass ends on the dwelling, so the
  // second starts by leaving it for the tertiary use.
  const auto usos = {"Terciario 12h Carga interna Media", "Vivienda Unifamiliar"};
  for (const char* uso : usos) usuario::Elegir(Form1->CBUso, uso);
  EXPECT_EQ(Titulos(), ""); // nobody had typed any
  for (const char* uso : usos) {
    Ventilacion v = edificio().ObtenerVentilacion();
    v.nrenovventilacion = 0.4f;
    edificio().AsignarVentilacion(v);
    servicios.Respuestas = {Respuesta::Cancelar, Respuesta::Aceptar};
    usuario::Elegir(Form1->CBUso, uso);
    EXPECT_FLOAT_EQ(edificio().ObtenerVentilacion().nrenovventilacion, 0.4f) << uso;
    usuario::Elegir(Form1->CBUso, uso);
    EXPECT_EQ(Titulos(), "AVISO/AVISO/") << uso;
  }
}

TEST_F(Titulo, UnCodigoPostalEsUnNumero) {
  usuario::Escribir(Form1->EEdifCP, "46001");
  usuario::Enfocar(Form1->EEdifTitulo);
  // With two letters o for zeros. The text is refused when the field is left, and the model keeps
  // the last good code.
  usuario::Escribir(Form1->EEdifCP, "46oo1");
  usuario::Enfocar(Form1->EEdifTitulo);
  EXPECT_EQ(Titulos(), "Se espera un nº real y no una letra/");
  EXPECT_EQ(datos().Edificio_CP, "46001");
  std::string climas[2]; // as it is typed
  for (const int i : {0, 1}) {
    // The field isn't left between the two, so the label must follow the text itself and not the
    // stored code.
    usuario::Escribir(Form1->EEdifCP, i ? "-2012" : "-1992");
    climas[i] = Form1->Label11.Caption();
  }
  EXPECT_NE(climas[0], climas[1]);
}

// Or the letter of an improvement would be that of another climate.
TEST_F(Titulo, LasVariantesEstanEnUnMismoSitio) {
  HacerCasa(edificio());
  usuario::Pulsar(Form1->SBDuplicar);
  const auto ciudades = [] {
    std::string todas;
    for (const Edificio* e : Form1->GestorEdificios->Variantes())
      todas += e->ObtenerLocalizacion().Ciudad + " " + e->ObtenerLocalizacion().zona_temperatura + " ";
    return todas;
  };
  usuario::Elegir(Form1->CBProvinciaxml, "León");
  EXPECT_EQ(ciudades(), "León E1 León E1 ");
  // From here this variant is simulated, and its place is its own: Sevilla doesn't reach the base.
  // Returning to a certificate moves neither of them.
  usuario::Pulsar(Form1->RBSimulacion);
  usuario::Elegir(Form1->CBProvinciaxml, "Sevilla");
  EXPECT_EQ(ciudades(), "León E1 Sevilla B4 ");
  usuario::Pulsar(Form1->RBCertificacion);
  EXPECT_EQ(ciudades(), "León E1 Sevilla B4 ");
  EXPECT_EQ(Titulos(), "");
}

TEST_F(Titulo, CertificadorUnaSolaVez) {
  usuario::Escribir(Form1->ECertificadorNombre, "Lucía");
  // Storing an incomplete certifier is refused, with the focus on what has to be filled in.
  // Nothing was written, so the next button finds nobody to bring back and must leave the typed
  // name alone.
  usuario::Pulsar(Form1->SpeedButton1);
  EXPECT_EQ(Titulos(), "Atención./");
  EXPECT_TRUE(Form1->ECertificadorNIF.Focused()); // the first that is missing
  usuario::Pulsar(Form1->SpeedButton2);
  EXPECT_EQ(Titulos(), "Atención./"); // nothing to bring back
  EXPECT_EQ(Form1->ECertificadorNombre.Text(), "Lucía");
  for (const Campo& c : CAMPOS)
    if (c.control != &TForm1::ECIFCertificador)
      usuario::Escribir(Form1->*c.control, "1"); // he has no company
  // A single point is how the company's number is taken away: the model then holds an empty text,
  // and the certifier can be stored without it.
  for (const char* cif : {"B1", "."}) {          // any more
    usuario::Escribir(Form1->ECIFCertificador, cif);
    usuario::Enfocar(Form1->EEdifTitulo);
  }
  usuario::Elegir(Form1->ECertificadorProvincia, "Soria");
  usuario::Elegir(Form1->CBTitulacion, "Aparejador");
  usuario::Pulsar(Form1->SpeedButton1);
  EXPECT_EQ(Titulos(), "");
  EXPECT_EQ(datos().Certificador_CIF, ""); // nor have the papers a point
  servicios.Respuestas = {Respuesta::No};
  usuario::Pulsar(Form1->SBNuevo);
  // The new project starts with the stored certifier, while the building's title, typed in the
  // same loop, is gone.
  EXPECT_EQ(Form1->ECertificadorNombre.Text(), "1");
  EXPECT_EQ(Form1->ECertificadorLocalidad.Text(), "Soria");
  EXPECT_EQ(Form1->CBTitulacion.Text(), "Aparejador");
  EXPECT_EQ(Form1->EEdifTitulo.Text(), "");

  // Drops the messages so far, so that the check below sees those of the damaged file alone.
  Titulos();
  ASSERT_FALSE(EscribirFichero(programa.ruta + "/database/Certificador.xml", "<CERTIF"));
  usuario::Pulsar(Form1->SpeedButton2);
  EXPECT_EQ(Titulos(), "AVISO/Atención./"); // damaged; nothing else to bring back
  EXPECT_EQ(Form1->ECertificadorNombre.Text(), "1");
}

} // namespace
