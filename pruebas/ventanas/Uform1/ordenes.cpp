// Projects, variants, pages and the end of the program.
#include "calculo/calculo.h"
#include "comun/carpetas.h"
#include "comun/edificios.h"
#include "comun/ventana_principal.h"
#include "Uform1/paginas.h"

namespace {

using Ordenes = VentanaPrincipal;

// A copy becomes the building on display, so a title typed after duplicating belongs to the copy:
// "Casa aislada" lands in Rehab_1 and leaves Base as "Casa".
TEST_F(Ordenes, Variantes) {
  usuario::Pulsar(Form1->SBDuplicar);
  EXPECT_EQ(Titulos(), "Valor incorrecto/"); // no floor yet
  HacerCasa(edificio());
  usuario::Escribir(Form1->EEdifTitulo, "Casa");
  usuario::Pulsar(Form1->SBDuplicar);
  EXPECT_EQ(datos().Edificio_Titulo, "Casa");
  usuario::Escribir(Form1->EEdifTitulo, "Casa aislada");
  usuario::Pulsar(Form1->SBDuplicar);
  EXPECT_EQ(Form1->RGEdificio.Items(), (std::vector<std::string>{"Base", "Rehab_1", "Rehab_2"}));
  EXPECT_EQ(Form1->RGEdificio.ItemIndex(), 2);
  EXPECT_TRUE(Form1->TSComparacion.TabVisible());

  usuario::Elegir(Form1->RGEdificio, "Base");
  EXPECT_EQ(Form1->EEdifTitulo.Text(), "Casa");
  EXPECT_EQ(&edificio(), Form1->GestorEdificios->Viejo);
  usuario::Elegir(Form1->RGEdificio, "Rehab_1");
  EXPECT_EQ(Form1->EEdifTitulo.Text(), "Casa aislada");

  // The first deletion is cancelled and the three buildings stay; the second is accepted and
  // leaves two, with Base on display.
  servicios.Respuestas = {Respuesta::Cancelar, Respuesta::Aceptar};
  usuario::Pulsar(Form1->SBBorrar);
  EXPECT_NE(servicios.Mensajes.back().texto.find("Rehab_1: Casa aislada"), std::string::npos);
  EXPECT_EQ(Form1->GestorEdificios->NumeroEdificios(), 3);
  usuario::Pulsar(Form1->SBBorrar);
  EXPECT_EQ(Form1->GestorEdificios->NumeroEdificios(), 2);
  EXPECT_EQ(Form1->RGEdificio.ItemIndex(), 0);
  // Starting from two buildings, four more presses are enough to reach the limit at which the
  // button hides.
  for (int i = 0; i < 4; ++i) usuario::Pulsar(Form1->SBDuplicar);
  EXPECT_FALSE(Form1->SBDuplicar.Visible());
  EXPECT_TRUE(edificio().ObtenerCalculo());
}

TEST_F(Ordenes, NadaSePierdeSinPreguntar) {
  const std::string fichero = programa.ruta + "/proyectos/casa.xml";
  usuario::Pulsar(Form1->SBNuevo);
  EXPECT_EQ(Titulos(), ""); // nothing to lose
  usuario::Escribir(Form1->EEdifTitulo, "Casa");
  servicios.Respuestas = {Respuesta::Cancelar};
  usuario::Pulsar(Form1->SBNuevo);
  EXPECT_EQ(Titulos(), "Confirmación/");
  EXPECT_EQ(datos().Edificio_Titulo, "Casa");

  // Accepting means saving first, so the name for the dialog must be queued too. Only then is the
  // project emptied.
  servicios.Respuestas = {Respuesta::Aceptar};
  servicios.Ficheros = {fichero};
  usuario::Pulsar(Form1->SBNuevo);
  EXPECT_EQ(datos().Edificio_Titulo, "");
  EXPECT_TRUE(ExisteFichero(fichero));

  // An existing file is replaced only after asking, and a cancelled save changes nothing.
  const auto guardado = LeerFichero(fichero);
  Titulos();
  // Without its extension the name matches no file; the warning shows that .xml is added before
  // looking whether the file exists.
  servicios.Ficheros = {programa.ruta + "/proyectos/casa"};
  servicios.Respuestas = {Respuesta::Cancelar};
  usuario::Pulsar(Form1->SBGuardar);
  EXPECT_EQ(Titulos(), "AVISO/");
  EXPECT_EQ(LeerFichero(fichero), guardado);
  EXPECT_EQ(Form1->Caption(), "Nuevo.xml");

  // A file that is none leaves the open project alone.
  usuario::Escribir(Form1->EEdifTitulo, "Otra");
  ASSERT_FALSE(EscribirFichero(fichero, "<Datos"));
  servicios.Ficheros = {fichero};
  // Whether to save is asked before the file is read, so the user declines and then gets the
  // parsing error, still with his project.
  servicios.Respuestas = {Respuesta::No};
  usuario::Pulsar(Form1->SBAbrir);
  EXPECT_EQ(Titulos(), "Confirmación/XML Parsing error/");
  EXPECT_EQ(datos().Edificio_Titulo, "Otra");
}

TEST_F(Ordenes, AbrirVariosYAnadir) {
  const std::string fichero = programa.ruta + "/proyectos/dos.xml";
  HacerCasa(edificio());
  usuario::Pulsar(Form1->SBDuplicar);
  usuario::Escribir(Form1->EEdifTitulo, "Mejora");
  // One name each for saving, opening and adding, in that order.
  servicios.Ficheros = {fichero, fichero, fichero};
  usuario::Pulsar(Form1->SBGuardar);
  EXPECT_EQ(Form1->Caption(), fichero);
  Form1->Panel44.Show(); // keys work behind it as well
  usuario::Pulsar(Form1->SBAbrir);
  EXPECT_FALSE(Form1->Panel44.Visible());
  EXPECT_EQ(Form1->GestorEdificios->NumeroEdificios(), 2);
  EXPECT_TRUE(Form1->GestorEdificios->EsActivo("Viejo"));
  EXPECT_TRUE(Form1->SBBorrar.Visible());
  usuario::Pulsar(Form1->SpeedButton4);
  // The file's two buildings are added to the same two already open, so index 3 is the second copy
  // of "Mejora".
  EXPECT_EQ(Form1->GestorEdificios->NumeroEdificios(), 4);
  usuario::Elegir(Form1->RGEdificio, 3);
  EXPECT_EQ(Form1->EEdifTitulo.Text(), "Mejora");
  EXPECT_EQ(Titulos(), "");
}

// Who only looked around is not asked whether to save.
TEST_F(Ordenes, MirarNoCambiaNada) {
  for (const char* muestra : {"bloque-existente", "casa-nueva", "oficina", "piso-en-bloque"}) {
    SCOPED_TRACE(muestra);
    servicios.Ficheros = {CARPETA_PROGRAMA + "/proyectos/" + muestra + ".xml"};
    usuario::Pulsar(Form1->SBAbrir);
    // Entering and leaving a field must not count as an edit, even where the window would write
    // the value in another form.
    for (TObject* c : Form1->Controles())
      if (c->TomaFoco()) usuario::Enfocar(*c);
    // Goes from the last variant down to the base, so with three it picks 2, 1 and 0.
    for (int i = int(Form1->RGEdificio.Items().size()); i-- > 0;) usuario::Elegir(Form1->RGEdificio, i);
    usuario::Pulsar(Form1->SBNuevo);
    EXPECT_EQ(Titulos(), "");
  }
}

// A run stores lengths and areas that follow from the building.
TEST_F(Ordenes, MirarResultadosNoCambiaNada) {
  const std::string fichero = programa.ruta + "/proyectos/casa.xml";
  // The first round only looks at the results and must not be asked; the second also types a title
  // and must be, which shows that a run doesn't hide real edits.
  for (const bool escribe : {false, true}) {
    // The first name is for opening and the second for saving under another name.
    servicios.Ficheros = {CARPETA_PROGRAMA + "/proyectos/casa-nueva.xml", fichero};
    usuario::Pulsar(Form1->SBAbrir);
    // The new floor area no longer fits the stored lengths and areas, so the run has something to
    // store. It is saved before the run, so that it doesn't count as an edit itself.
    edificio().ObtenerRecinto(0)->Suelo_habitable_m2 += 5;
    usuario::Pulsar(Form1->SBGuardarComo);
    if (escribe) usuario::Escribir(Form1->EEdifTitulo, "Otra");
    Titulos();
    // Leaves the results page by its title tab; a page that is simply closed would end the
    // program.
    pantalla.Pasos.push_back([](TForm& v) { usuario::Pulsar(dynamic_cast<TPagina&>(v).TSTituloAutor); });
    usuario::Pulsar(Form1->TSResultados);
    usuario::Pulsar(Form1->TBDefinicionD);
    servicios.Respuestas = {Respuesta::No};
    usuario::Pulsar(Form1->SBNuevo);
    EXPECT_EQ(Titulos(), escribe ? "Confirmación/" : "");
    // The first round doesn't use its answer. Left in the queue, it would refuse the second
    // round's question about replacing casa.xml.
    servicios.Respuestas.clear();
  }
}

TEST_F(Ordenes, InformeDeEvaluacion) {
  usuario::Escribir(Form1->EEdifTitulo, "Casa");
  const std::string malo = programa.ruta + "/malo.xml";
  // Well-formed but empty: it is refused like a broken file, and the open project stays.
  ASSERT_FALSE(EscribirFichero(malo, "<DatosEnergeticosDelEdificio/>"));
  const std::string informe = programa.ruta + "/bloque.xml";
  ASSERT_FALSE(CopiarFichero(CARPETA_CASOS + "/informe/bloque.xml", informe));
  servicios.Ficheros = {malo, informe};
  servicios.Respuestas = {Respuesta::No, Respuesta::Aceptar, Respuesta::No};
  usuario::Pulsar(Form1->SBABrirICE);
  EXPECT_EQ(datos().Edificio_Titulo, "Casa");
  EXPECT_EQ(Titulos(), "Confirmación/XML Parsing error/");
  usuario::Pulsar(Form1->SBABrirICE);
  EXPECT_EQ(datos().Modo_trabajo, "Existente");
  EXPECT_EQ(Form1->EEdifDireccion.Text(), datos().Edificio_Direccion);
  EXPECT_NE(datos().Edificio_Direccion, "");
  // The project gets a name of its own, so it doesn't take the report's file for its own.
  EXPECT_EQ(NombreDe(Form1->Caption()), "bloque_IEE.xml");
  EXPECT_TRUE(edificio().ObtenerCalculo());
}

// Stands for a page window.
struct Pagina : TForm {};
Pagina* pagina = nullptr;

TEST_F(Ordenes, PaginasUnaTrasOtra) {
  std::string visitadas;
  // Global leads to Equipos and Equipos to the title page. Resultados has no entry, so its window
  // closes without naming a page, as if by its own box.
  std::map<std::string, std::string> siguiente{{PAG_GLOBAL, PAG_EQUIPOS}, {PAG_EQUIPOS, PAG_TITULO}};
  // The table of pages outlives this test, so it is copied here and put back at the end.
  auto paginas = Paginas(); // as they were
  // The key is captured by value because the loop variable changes; the rest lives as long as the
  // test and goes by reference.
  for (const char* clave : {PAG_GLOBAL, PAG_EQUIPOS, PAG_RESULTADOS})
    Paginas()[clave] = [&, clave] {
      visitadas += std::string(clave) + " ";
      // Queued before ShowModal, which returns only when the page is closed.
      pantalla.Pasos.push_back([&, clave](TForm& form) {
        if (siguiente.contains(clave)) IrAPagina(form, siguiente[clave]);
      });
      CrearVentana(pagina)->ShowModal();
    };

  usuario::Elegir(Form1->PageControl1, "Global");
  EXPECT_EQ(visitadas, "Global Equipos ");
  EXPECT_EQ(Form1->PageControl1.ActivePage(), &Form1->TSTituloAutor);
  EXPECT_TRUE(Form1->Showing());

  // What can't be calculated is told, and nothing opens.
  edificio().ObtenerHuecos(0)->Tipo_de_hueco = 3;
  usuario::Elegir(Form1->PageControl1, "Certificación");
  EXPECT_EQ(Titulos(), "Valor incorrecto/AVISO/AVISO/");
  EXPECT_EQ(visitadas, "Global Equipos ");
  edificio().ObtenerHuecos(0)->Tipo_de_hueco = 0;
  HacerCasa(edificio());

  // Closed by its own box, a page closes the program, unless the user stays; then nothing asks again.
  servicios.Respuestas = {Respuesta::Cancelar};
  // The page does open, as the list of visits shows, and closing it asks about the unsaved house.
  // Cancelling keeps the main window.
  usuario::Elegir(Form1->PageControl1, "Certificación");
  EXPECT_EQ(visitadas, "Global Equipos Resultados ");
  EXPECT_EQ(Titulos(), "Confirmación/");
  EXPECT_TRUE(Form1->Showing());
  usuario::Elegir(Form1->PageControl1, "Global");
  EXPECT_EQ(Titulos(), "");
  servicios.Respuestas = {Respuesta::No};
  usuario::Elegir(Form1->PageControl1, "Certificación");
  EXPECT_FALSE(Form1->Showing());
  Paginas() = paginas;
}

TEST_F(Ordenes, Cerrar) {
  // With the start picture showing, closing takes only the picture away; the window needs another
  // close.
  Form1->SBAcercaClick(nullptr);
  usuario::Cerrar(*Form1);
  EXPECT_FALSE(Form1->Panel44.Visible());
  EXPECT_TRUE(Form1->Showing());
  EXPECT_EQ(Titulos(), "");

  usuario::Escribir(Form1->EEdifTitulo, "Casa"); // the field keeps the focus
  servicios.Respuestas = {Respuesta::Aceptar, Respuesta::Aceptar};
  // The first close gets an empty name, which cancels the save and with it the closing. The second
  // gets a path and goes through.
  servicios.Ficheros = {"", programa.ruta + "/proyectos/casa.xml"};
  usuario::Cerrar(*Form1);
  EXPECT_TRUE(Form1->Showing()); // the save was cancelled
  usuario::Cerrar(*Form1);
  EXPECT_FALSE(Form1->Showing());
  // The quotes make sure that the whole title was stored, although its field had not been left.
  EXPECT_NE(LeerFichero(programa.ruta + "/proyectos/casa.xml")->find("\"Casa\""), std::string::npos);
}

// Whoever goes to a page from the start picture has seen it. The page is closed with the program, and nothing
// that was agreed then counts later.
TEST_F(Ordenes, DeLaPortadaAUnaPagina) {
  Form1->Panel44.Show();
  // A single step: the first page returns to the title tab, while the second finds no step, closes
  // and takes the program with it.
  pantalla.Pasos = {[](TForm& v) { usuario::Pulsar(dynamic_cast<TPagina&>(v).TSTituloAutor); }};
  usuario::Pulsar(Form1->TSGlobales);
  EXPECT_FALSE(Form1->Panel44.Visible());
  Form1->Panel44.Show();
  usuario::Pulsar(Form1->TSGlobales);
  EXPECT_FALSE(Form1->Showing());
  EXPECT_EQ(Titulos(), "");
}

// A damaged table is told and costs nobody his work.
TEST_F(Ordenes, PaginaSinSusTablas) {
  // The house can be calculated, so the failure comes from the table alone.
  HacerCasa(edificio());
  // Without contents given, the table is overwritten with something that can't be parsed.
  programa.Escribir("database/FactoresConversion.xml");
  // Both pages must report it: the first failure may not leave half-read tables that the second
  // would use.
  for (TTab* hoja : {&Form1->TSResultados, &Form1->TSHE1}) {
    usuario::Pulsar(*hoja);
    EXPECT_EQ(Titulos(), "XML Parsing error/");
    EXPECT_TRUE(Form1->Showing());
    EXPECT_EQ(Form1->PageControl1.ActivePage(), &Form1->TSTituloAutor);
  }
}

// The desktop ends the program: it asks as closing does, also behind a box.
TEST_F(Ordenes, FinDeSesion) {
  EXPECT_TRUE(Form1->PuedeAcabarSesion());
  EXPECT_EQ(Titulos(), "");
  usuario::Escribir(Form1->EEdifTitulo, "Casa"); // the field keeps the focus
  // Cancelling keeps the session alive; declining to save lets it end.
  servicios.Respuestas = {Respuesta::Cancelar, Respuesta::No};
  EXPECT_FALSE(Form1->PuedeAcabarSesion());
  EXPECT_TRUE(Form1->PuedeAcabarSesion());
  EXPECT_EQ(Titulos(), "Confirmación/Confirmación/");

  const std::string fichero = programa.ruta + "/proyectos/casa.xml";
  usuario::Escribir(Form1->EEdifTitulo, "Casa de la sierra");
  // Not a number, so leaving the field brings up a box, and the session ends while that box is
  // open.
  usuario::Escribir(Form1->Easnmxml, "muy alta");
  bool preguntado = false;
  servicios.AlMensaje = [&](const auto&) {
    // PuedeAcabarSesion shows a box too, which calls this again. Without the flag it would call
    // itself without end.
    if (std::exchange(preguntado, true)) return;
    servicios.Ficheros = {fichero};
    EXPECT_TRUE(Form1->PuedeAcabarSesion()); // "Aceptar"
  };
  // Moving the focus sets it all off: the field is checked, its box appears, and the handler above
  // runs inside it.
  usuario::Enfocar(Form1->EEdifCP);
  EXPECT_NE(LeerFichero(fichero).value_or("").find("\"Casa de la sierra\""), std::string::npos);
}

TEST_F(Ordenes, AyudasSobreLaVentana) {
  usuario::Pulsar(Form1->BitBtn4);
  EXPECT_TRUE(Form1->BBZonaClimatica.Focused());
  usuario::Pulsar(Form1->BBZonaClimatica);
  EXPECT_FALSE(Form1->Panel44.Visible());
  EXPECT_TRUE(Form1->BitBtn4.Focused()); // the work goes on where it was
  // At each size the picture must end left of the column of buttons and above the lower edge, and
  // the column must fit in the width.
  for (auto tamano : {std::pair(1366, 768), std::pair(2560, 1440), std::pair(1024, 600)}) {
    usuario::CambiarTamano(*Form1, tamano.first, tamano.second);
    for (TObject* boton : std::initializer_list<TObject*>{&Form1->SBAcerca, &Form1->BitBtn7}) {
      usuario::Pulsar(*boton);
      const TImage& imagen = Form1->Image7;
      const TPanel& columna = Form1->PEntrada;
      EXPECT_GT(columna.Left(), imagen.Left() + imagen.Width());
      EXPECT_LE(columna.Left() + columna.Width(), tamano.first);
      EXPECT_LE(imagen.Top() + imagen.Height(), tamano.second);
      usuario::Pulsar(Form1->Panel44); // a click anywhere sends it away
      EXPECT_FALSE(Form1->Panel44.Visible());
    }
  }
}

TEST_F(Ordenes, AyudaSinImagen) {
  // Overwrites the pictures with files that can't be shown.
  for (const char* imagen : {"AplicacionHE0", "caratulaglobal", "Dibujo"})
    programa.Escribir("bmp/" + std::string(imagen) + ".bmp");
  usuario::Pulsar(Form1->BitBtn3);
  // One message for the missing picture, and no empty panel left over the window.
  EXPECT_EQ(servicios.Mensajes.size(), 1u);
  EXPECT_FALSE(Form1->Panel44.Visible());
  // The old window must go first, since creating the new one sets Form1 again.
  ventana.reset();
  servicios.Mensajes.clear();
  ventana = CrearVentana(Form1); // the start picture neither
  EXPECT_EQ(Titulos(), "");
  EXPECT_EQ(Form1->Caption(), "Nuevo.xml");
}

// Stands outside the fixture because creating the window is what must fail. The folder and the
// services come first, as the window needs both.
TEST(Arranque, SinBasesDeDatosTermina) {
  CarpetaPrueba programa;
  ServiciosPrueba servicios;
  programa.Escribir("database/Capitales.xml");
  try {
    const auto ventana = CrearVentana(Form1);
    // Reached only if the window opens in spite of the damaged table.
    FAIL() << "goes on without its data";
  } catch (const ProgramaTerminado& fin) {
    EXPECT_EQ(fin.codigo, 255);
    ASSERT_EQ(servicios.Mensajes.size(), 1u);
    EXPECT_EQ(servicios.Mensajes[0].titulo, "XML Parsing error");
  }
}

} // namespace
