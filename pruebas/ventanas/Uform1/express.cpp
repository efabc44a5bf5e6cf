// The express wizard as a certifier uses it.
#include "calculo/calculo.h"
#include "calculo/variantes.h"
#include "comun/carpetas.h"
#include "comun/ventana_principal.h"
#include "Edificio/textos.h"

namespace {

class Express : public VentanaPrincipal {
protected:
  // Types a house of 270 m3 with four façades of 27 m2, two windows to the north and three to the
  // south. It needs the panel open, and leaves the other fields as they were, so a test can call
  // it again to put right what it spoiled.
  static void Casa() {
    usuario::Escribir(Form1->EVAcond_2, "270");
    for (TEdit* fachada : {&Form1->AMURON1_2, &Form1->AMUROO1_2, &Form1->AMUROS1_2, &Form1->AMUROE1_2})
      usuario::Escribir(*fachada, "27");
    usuario::Escribir(Form1->ENHUECON_2, "2");
    usuario::Escribir(Form1->ENHUECOS_5, "3");
  }
};

TEST_F(Express, DeNadaALaPrimeraLetra) {
  usuario::Elegir(Form1->RGCertificacion, "Existente");
  ASSERT_TRUE(usuario::Pulsar(Form1->SpeedButton16));
  // The period proposed comes from "Existente" above. A new building gets another one, as
  // SegunElUso checks.
  EXPECT_EQ(Form1->CBAnoConst.Text(), "Antes_1979");
  EXPECT_TRUE(Form1->EVAcond_2.Focused());
  Casa();
  // Three windows of 1,5 x 2 take 9 m2, which don't fit in 8.
  usuario::Escribir(Form1->AMUROS1_2, "8");
  usuario::Pulsar(Form1->BitBtnBaseDatos);
  EXPECT_EQ(Titulos(), "AVISO/"); // less than its windows
  // The panel stays open after the warning, with what was typed, so that it can be put right.
  EXPECT_TRUE(Form1->GBMagico.Visible());
  Casa();
  // Moves the focus off the last window count, so that the net areas take it into account.
  usuario::Enfocar(Form1->EAncho_2);
  EXPECT_EQ(Form1->MURONNeta.Text(), "24,50"); // 27 - 2 x 1 x 1,25
  EXPECT_EQ(Form1->MUROSNeta.Text(), "18,00"); // 27 - 3 x 1,5 x 2
  ASSERT_TRUE(usuario::Escribir(Form1->AMUROADI_2, "11") && usuario::Escribir(Form1->AMUROOL1_2, "7"));
  usuario::Pulsar(Form1->SBAcerca); // help comes and goes, the panel stays
  usuario::Pulsar(Form1->BBZonaClimatica);
  EXPECT_TRUE(Form1->GBMagico.Visible());
  usuario::Pulsar(Form1->BitBtnBaseDatos);
  EXPECT_EQ(Titulos(), "");
  EXPECT_FALSE(Form1->GBMagico.Visible());
  // Walls that touch a neighbour or another local have their own surfaces in the enclosure and
  // must not end up among the façades.
  EXPECT_EQ(edificio().ObtenerRecinto(0)->Muro_adiabatico_m2(1), 11);
  EXPECT_EQ(edificio().ObtenerRecinto(0)->Muro_otro_local_m2(1), 7);
  ASSERT_TRUE(CalcularVariante(edificio()));
  EXPECT_EQ(Titulos(), "");
  EXPECT_EQ(edificio().ObtenerCalculo()->LetraEmisionesTotales.size(), 1u);
}

// Closed over a half-filled form, the window takes it away as "Cancelar" does, and asks the next time.
TEST_F(Express, CerrarQuitaAntesElFormulario) {
  usuario::Pulsar(Form1->SpeedButton16);
  Casa();
  bool puede = true;
  // The answer comes back through the second argument. The first call must turn it to false and
  // hide the panel instead of closing the window.
  Form1->FormCloseQuery(nullptr, puede);
  EXPECT_FALSE(puede || Form1->GBMagico.Visible());
  // The assignment gives back puede itself, so the call still receives the variable and can change
  // it.
  Form1->FormCloseQuery(nullptr, puede = true);
  EXPECT_TRUE(puede);
  usuario::Pulsar(Form1->SpeedButton16);
  // Taking the panel away didn't empty it: the volume typed before closing is still there.
  EXPECT_EQ(Form1->EVAcond_2.Text(), "270");
}

TEST_F(Express, NadaSePierdeSinPreguntar) {
  HacerCasa(edificio());
  DatosGenerales conPaneles = datos();
  // Solar panels are a thing that the wizard could lose on making the building again, which the
  // second half checks.
  conPaneles.PotPico_FV = 3, conPaneles.Incli_FV = 45;
  edificio().AsignarDatosGenerales(conPaneles);
  usuario::Pulsar(Form1->SpeedButton16);
  Casa();
  // The answer waits here until the warning asks for it. With "Cancelar" the house of 300 m3 must
  // stay as it was and the panel open.
  servicios.Respuestas = {Respuesta::Cancelar};
  usuario::Pulsar(Form1->BitBtnBaseDatos);
  EXPECT_EQ(Titulos(), "AVISO/");
  EXPECT_TRUE(Form1->GBMagico.Visible());
  EXPECT_EQ(edificio().ObtenerRecinto(0)->Volumen_total_m3, 300);
  usuario::Pulsar(Form1->BitBtn8);
  EXPECT_FALSE(Form1->GBMagico.Visible());
  EXPECT_EQ(edificio().ObtenerSistema(0)->ObtenerInstalacion(0)->Seleccion, GEN_CALENTADOR);

  usuario::Pulsar(Form1->SpeedButton16);
  // An empty field means that nothing is said about solar panels, so the 3 kWp and their tilt
  // stay. The rest of the house is replaced.
  usuario::Escribir(Form1->EditFV, "");
  usuario::Pulsar(Form1->BitBtnBaseDatos);
  EXPECT_EQ(datos().PotPico_FV, 3);
  EXPECT_EQ(datos().Incli_FV, 45);
  EXPECT_EQ(edificio().ObtenerRecinto(0)->Volumen_total_m3, 270);
  EXPECT_EQ(edificio().ObtenerSistema(0)->ObtenerInstalacion(0)->Seleccion, GEN_TERMO);
}

TEST_F(Express, UnaCifraImposibleSeDiceUnaVez) {
  usuario::Pulsar(Form1->SpeedButton16);
  usuario::Escribir(Form1->AMURON1_2, "veinte");
  // The number is judged when the focus leaves the field. The text is then replaced by 0, so
  // passing through other fields doesn't bring the message again.
  usuario::Enfocar(Form1->AMUROO1_2);
  EXPECT_EQ(servicios.Mensajes.size(), 1u);
  EXPECT_EQ(Form1->AMURON1_2.Text(), "0");
  usuario::Enfocar(Form1->AMUROSO1_2);
  EXPECT_EQ(servicios.Mensajes.size(), 1u);
  Casa();
  // With both a dot and a comma it isn't taken as a number. The building gets the 270 that Casa
  // had typed before, and the second message is the last.
  usuario::Escribir(Form1->EVAcond_2, "1.234,5");
  usuario::Pulsar(Form1->BitBtnBaseDatos);
  EXPECT_EQ(servicios.Mensajes.size(), 2u);
  EXPECT_EQ(edificio().ObtenerRecinto(0)->Volumen_total_m3, 270); // which the message told
}

TEST_F(Express, LoQueSeVeEsLoQueCuenta) {
  usuario::Pulsar(Form1->SpeedButton16);
  usuario::Escribir(Form1->ESAcond_2, "85,5");
  // A lone dot counts as the decimal mark, so this is 1.3. The field is rewritten as "1,3" on
  // leaving it, so that whoever meant thousands can see it.
  usuario::Escribir(Form1->AMURON1_2, "1.300");
  usuario::Enfocar(Form1->AMUROO1_2);
  EXPECT_EQ(Form1->AMURON1_2.Text(), "1,3");
}

// What is asked, and what is proposed, by use.
TEST_F(Express, SegunElUso) {
  // The radio buttons are given as pointers to members of the form, the roof's and the floor's
  // expected by each use. The first use comes again at the end, to see that its proposals return
  // after others have changed them.
  struct {
    const char* uso;
    bool bloque, terciario;
    TRadio TForm1::*cubierta;
    TRadio TForm1::*suelo;
  } casos[] = {{"Vivienda Unifamiliar", false, false, &TForm1::RBTExt, &TForm1::RBSVS},
               {"Edificios en Bloque", true, false, &TForm1::RBTExt, &TForm1::RBST},
               {"Vivienda dentro de un Bloque", true, false, &TForm1::RBTaLA, &TForm1::RBSaLA},
               {"Terciario 8h Carga interna Media", false, true, &TForm1::RBTExt, &TForm1::RBST},
               {"Vivienda Unifamiliar", false, false, &TForm1::RBTExt, &TForm1::RBSVS}};
  for (const auto& caso : casos) {
    SCOPED_TRACE(caso.uso);
    usuario::Elegir(Form1->CBUso, caso.uso);
    usuario::Pulsar(Form1->SpeedButton16);
    EXPECT_EQ(Form1->ENVBloque_2.Alcanzable(), caso.bloque);
    EXPECT_EQ(Form1->ComboBox1.Alcanzable(), caso.terciario);
    EXPECT_EQ(Form1->Enrenov2.Alcanzable(), !caso.terciario);
    EXPECT_TRUE((Form1->*caso.cubierta).Checked());
    EXPECT_TRUE((Form1->*caso.suelo).Checked());
    EXPECT_EQ(Form1->CBInstalacion.Text(), GEN_TERMO);
    // Cancelled in each turn, so the next use is met by a panel that opens anew.
    usuario::Pulsar(Form1->BitBtn8);
  }
  usuario::Elegir(Form1->CBUso, "Edificios en Bloque");
  usuario::Pulsar(Form1->SpeedButton16);
  // This button changes which installations are offered, and the first of the new list must be the
  // one chosen.
  usuario::Pulsar(Form1->RadioButton3);
  EXPECT_EQ(Form1->CBInstalacion.Items(), (std::vector<std::string>{GEN_CALDERA, GEN_BC}));
  EXPECT_EQ(Form1->CBInstalacion.Text(), GEN_CALDERA);

  // What is typed stays from one opening to the next, the period doesn't.
  usuario::Escribir(Form1->EditDD_2, "2");
  usuario::Elegir(Form1->CBAnoConst, "2013-2019");
  usuario::Pulsar(Form1->BitBtn8);
  // Inside this loop edificio is the text from the pair and hides the function of the same name.
  for (const auto& [edificio, periodo] : {std::pair("Nuevo", "Despues_2019"), {"Existente", "Antes_1979"}}) {
    usuario::Elegir(Form1->RGCertificacion, edificio);
    usuario::Pulsar(Form1->SpeedButton16);
    EXPECT_EQ(Form1->CBAnoConst.Text(), periodo);
    EXPECT_EQ(Form1->EditDD_2.Text(), "2");
    usuario::Pulsar(Form1->BitBtn8);
  }
}

// Who goes on with an office between two heated storeys doesn't say so again.
TEST_F(Express, LaOficinaSigueDondeEstaba) {
  usuario::Elegir(Form1->CBUso, "Terciario 8h Carga interna Media");
  for (const bool otraVez : {false, true}) {
    usuario::Pulsar(Form1->SpeedButton16);
    // The first time the two aren't both marked. After accepting once they must be, without having
    // been pressed again.
    EXPECT_EQ(Form1->RBTaLA.Checked() && Form1->RBSaLA.Checked(), otraVez);
    ASSERT_TRUE(usuario::Pulsar(Form1->RBTaLA) && usuario::Pulsar(Form1->RBSaLA));
    // Accepted, not cancelled, because what has to be remembered is the building's answer.
    usuario::Pulsar(Form1->BitBtnBaseDatos);
  }
}

// Whatever was typed for one building, the next one finds the panel as in a program that has just started.
TEST_F(Express, OtroEdificioLoEncuentraComoNuevo) {
  // Puts something other than the usual in the panel's fields, so that anything left over for the
  // next building shows up in the comparison.
  const auto teclear = [] {
    usuario::Pulsar(Form1->SpeedButton16);
    for (TObject* c : Form1->Controles()) {
      // The form has many more controls, and touching those would change other things than the
      // panel.
      if (!Form1->GBMagico.Contiene(c)) continue;
      if (c->clase == Clase::Edit && !c->ReadOnly()) usuario::Escribir(*c, "3");
      if (c->clase == Clase::List) usuario::Elegir(*c, 1);
      if (c->clase == Clase::Radio) usuario::Pulsar(*c); // the last one of each group stays
    }
  };
  // Gives one text that holds both the state of the panel and the project it makes. A leftover
  // that isn't visible in a control can still be noticed in what is built.
  const auto panel = [] { // what it shows, and what it makes
    usuario::Pulsar(Form1->SpeedButton16);
    std::string todo;
    for (const TObject* c : Form1->Controles()) {
      if (!Form1->GBMagico.Contiene(c)) continue;
      todo += c->Name + std::string(c->Visible() ? " " : " hidden ");
      if (const auto* campo = dynamic_cast<const TEdit*>(c)) todo += campo->Text();
      if (const auto* lista = dynamic_cast<const TList*>(c)) todo += lista->Text();
      if (const auto* boton = dynamic_cast<const TRadio*>(c)) todo += boton->Checked() ? "x" : "";
      todo += "\n";
    }
    // Pressed after the controls have been read, since accepting closes the panel and changes the
    // building written below.
    usuario::Pulsar(Form1->BitBtnBaseDatos);
    return todo + EscribirRaizProyecto({}).Escribir();
  };
  const std::string oficina = programa.Copia("oficina"), informe = CARPETA_CASOS + "/informe/bloque.xml";
  // Ways in which the user ends up with another building. The second column is the file that the
  // order will ask for, empty where it isn't expected to need one.
  const struct {
    const char* orden;
    std::string fichero;
  } casos[] = {{"SBNuevo", ""},    {"SBAbrir", oficina}, {"SpeedButton4", oficina}, {"SBABrirICE", informe},
               {"SBDuplicar", ""}, {"SBBorrar", ""},     {"RGEdificio", ""},        {"TSEdificio", ""}};
  for (const auto& caso : casos) {
    SCOPED_TRACE(caso.orden);
    // A new start for each case, so that nothing is left from the one before.
    Arrancar();
    Form1->AbrirFicheroProyecto(programa.Copia("piso-en-bloque"), Apertura::Nuevo);
    // A second variant is needed: SBBorrar must leave one behind, and RGEdificio must have "Base"
    // to go back to.
    usuario::Pulsar(Form1->SBDuplicar);
    usuario::Pulsar(Form1->SBGuardar);
    teclear();
    servicios.Ficheros = {caso.fichero};
    // For the order that opens another page: its window picks the base building there and returns
    // to the title page.
    pantalla.Pasos = {[](TForm& pagina) { // the selector is there as well
      usuario::Elegir(pagina.Control<TRadios>("RGEdificio"), "Base");
      usuario::Pulsar(pagina.Control<TTab>("TSTituloAutor"));
    }};
    TObject& orden = *Form1->Buscar(caso.orden);
    // The variant selector is chosen from, while the other orders are pressed. An order that can't
    // be given stops the test.
    ASSERT_TRUE(orden.clase == Clase::Radios ? usuario::Elegir(orden, "Base") : usuario::Pulsar(orden));

    const std::string fichero = programa.ruta + "/proyectos/otro.xml";
    servicios.Ficheros = {fichero};
    // Saves the building that the order left, before the panel touches it, so that the second
    // start has the same one to open.
    usuario::Pulsar(Form1->SBGuardarComo);
    // The variant's name is taken before panel() runs, since that accepts the wizard and makes the
    // building anew.
    const std::string variante = edificio().Variante, visto = panel();
    Arrancar();
    // Opens the file without going through the form's own order, so the variant has to be
    // activated and the title page loaded by hand below.
    ASSERT_TRUE(AbrirFichero(fichero, Apertura::Nuevo, Form1->Proyecto));
    Form1->GestorEdificios->Activar(variante);
    Form1->CargarPestanaTitulo();
    // On the left is the panel of a program that has been used, on the right that of one just
    // started, over the same building.
    EXPECT_EQ(visto, panel());
  }
}

} // namespace
