// A day's work: a building described from nothing, rated, saved and opened again, by keyboard and mouse.
#include "comun/carpetas.h"
#include "comun/ventana_principal.h"
#include "persona.h"
#include "plataforma/numero.h"
#include "plataforma/ruta.h"
#include "plataforma/texto.h"
#include "proyecto/bateria.h"
#include "Uedificio/Uedificio.h"
#include "Uequipos/Uequipos.h"
#include "Umuros/Umuros.h"
#include "Uresultadost/Uresultadost.h"
#include <algorithm>
#include <cstring>
#include <QLineEdit>
#include <QWheelEvent>
#include <set>

namespace {
using namespace persona;

// Rellenar carries these out, and Comprobar later looks only at what ESCRIBIR typed, following
// PAGINA and CLIC to know what the page shows by then.
enum Gesto {
  ESCRIBIR, // in a field; in a list or a group, what stands there is chosen
  SOLUCION, // from the database behind the row of the field
  // It is reached with Tab and pressed with Return, so it also proves that the button can be had
  // without the mouse; CLIC goes straight to the control.
  ACEPTAR,  // a button, by its key
  CLIC,
  PAGINA
};
// The order of the members matters, as the tables fill them by position: a control and its text
// are enough for ESCRIBIR, while a page or a button needs an empty text to get to its gesture.
struct Dato {
  const char *control, *texto = "";
  Gesto gesto = ESCRIBIR;
};
// One list for each window the test goes through: Form1, DefEdificio and TEquipos. The name
// becomes both the file name and the end of the test's name, so it must be unique and made of
// letters, digits or underscores.
struct Encargo {
  const char* nombre;
  std::vector<Dato> titulo, edificio, equipos;
};
// GoogleTest finds this through the namespace of its argument, so it must stay beside Encargo;
// without it a failing case would be shown as raw bytes.
void PrintTo(const Encargo& v, std::ostream* salida) { *salida << v.nombre; }

// As the samples of the same names, but for what the program proposes.
const Encargo ENCARGOS[] = {
    {"casa",
     {{"CBUso", "Vivienda Unifamiliar"},
      {"RGCertificacion", "Nuevo"},
      {"EEdifTitulo", "Casa de la sierra"},
      {"EEdifCP", "28905"},
      {"CBProvinciaxml", "Madrid"},
      {"CBCiudadxml", "Getafe"}},
     {{"TSGlobales", "", PAGINA},
      {"EVAcond", "406"},
      {"ESAcond", "140"},
      {"CBSobreRasante", "2"},
      {"EditDD", "3"},
      {"EditEC", "1"},
      {"EditCB", "3"},
      {"BBAceptarRenov", "", ACEPTAR},
      {"BBConsumoACS", "", ACEPTAR},
      {"TSEdificio", "", PAGINA},
      {"UMURO1", "Aislamiento exterior de 12 cm con grafito sobre bloque cerámico", SOLUCION},
      {"AMURON1", "51,8"},
      {"AMUROO1", "38,9"},
      {"AMUROS1", "42,4"},
      {"AMUROE1", "36,4"},
      {"TSCubiertas", "", PAGINA},
      {"UCUBIERTAN", "Teja sobre forjado inclinado con lana mineral de 14 cm", SOLUCION},
      {"ACUBIERTAN1", "37"},
      {"ACUBIERTAS1", "37"},
      {"TSSuelos", "", PAGINA},
      {"USUELOTE1", "Suelo radiante sobre 10 cm de aislamiento y solera", SOLUCION},
      {"ASUELOTE1", "70"},
      {"EPerimetroSueloTerreno", "34"},
      {"TSHuecos", "", PAGINA},
      {"ENombreGrupo", "Ventanal"},
      {"EAncho", "2,4"},
      {"EAlto", "2,2"},
      {"ENHUECOS", "2"},
      {"CBCristal", "Dob.bajo emisivo <0.03"},
      {"CBMarco", "PVC TRES"},
      {"BVentanasMas", "", CLIC},
      {"ENombreGrupo", "Dormitorio"},
      {"EAncho", "1,4"},
      {"EAlto", "1,2"},
      {"ENHUECON", "1"},
      {"ENHUECOS", "3"},
      {"ENHUECOE", "2"},
      {"TSPT", "", PAGINA},
      {"EForjado", "0,3"}},
     {{"RGTipoServicio", "ACS + Calefacción"}, {"CBRaiz", "1 BC"}, {"BitBtn3", "", ACEPTAR}}},
    {"piso",
     {{"CBUso", "Vivienda dentro"},
      {"RGCertificacion", "Existente"},
      {"EEdifTitulo", "Piso del centro"},
      {"EEdifCP", "09006"},
      {"CBProvinciaxml", "Burgos"},
      {"CBCiudadxml", "Burgos"}},
     {{"TSGlobales", "", PAGINA},
      {"ENVBloque", "28"},
      {"EVAcond", "252"},
      {"ESAcond", "90"},
      {"EditDD", "3"},
      {"EditEC", "1"},
      {"EditCB", "3"},
      {"BBConsumoACS", "", ACEPTAR},
      {"TSEdificio", "", PAGINA},
      {"UMURO1", "Medio pie visto, lana mineral de 3 cm y tabique", SOLUCION},
      {"AMURON1", "20,2"},
      {"AMUROSO1", "18,5"},
      {"UMUROADI", "Dos tabicones con cámara", SOLUCION},
      {"AMUROADI", "56"},
      {"TSCubiertas", "", PAGINA},
      {"UCUBIERTAADI", "Baldosa sobre forjado de hormigón", SOLUCION},
      {"ACUBIERTAADI", "90"},
      {"TSSuelos", "", PAGINA},
      {"USUELOADI", "Baldosa sobre forjado de hormigón", SOLUCION},
      {"ASUELOADI", "90"},
      {"TSHuecos", "", PAGINA},
      {"EAncho", "1,4"},
      {"EAlto", "1,2"},
      {"ENHUECON", "2"},
      {"ENHUECOSO", "3"}},
     {{"RGTipoServicio", "ACS + Calefacción"}, {"BitBtn3", "", ACEPTAR}}},
    {"oficina",
     {{"CBUso", "Terciario 12h Carga interna Media"},
      {"RGCertificacion", "Existente"},
      {"EEdifTitulo", "Oficina del puerto"},
      {"EEdifCP", "41013"},
      {"CBProvinciaxml", "Sevilla"},
      {"CBCiudadxml", "Sevilla"}},
     {{"TSGlobales", "", PAGINA},
      {"EVAcond", "800"},
      {"ESAcond", "250"},
      {"ENpT_m2", "12"},
      {"BitBtn65", "", ACEPTAR},
      {"BBConsumoACS", "", ACEPTAR},
      {"TabSheetIlu", "", PAGINA},
      {"EPotIlu", "8"},
      {"ELux", "500"},
      {"TSEdificio", "", PAGINA},
      {"UMURO1", "Medio pie visto, lana mineral de 5 cm y tabicón", SOLUCION},
      {"AMURON1", "27,6"},
      {"AMUROO1", "32,8"},
      {"AMUROS1", "46"},
      {"AMUROE1", "32,8"},
      {"TSCubiertas", "", PAGINA},
      {"UCUBIERTAADI", "Baldosa flotante sobre lámina de impacto", SOLUCION},
      {"ACUBIERTAADI", "250"},
      {"TSSuelos", "", PAGINA},
      {"USUELOTE1", "Baldosa sobre 4 cm de aislamiento y solera", SOLUCION},
      {"ASUELOTE1", "250"},
      {"EPerimetroSueloTerreno", "57"},
      {"TSHuecos", "", PAGINA},
      {"EAncho", "2"},
      {"EAlto", "1,8"},
      {"ENHUECON", "3"},
      {"ENHUECOS", "5"}},
     {{"RGTipoServicio", "Calefacción + Refrigeración"}, {"CBRaiz", "Caudal"}, {"BitBtn3", "", ACEPTAR}}}};

// The choice is put on a timer before F4 is pressed, because that key press returns only when the
// list has closed; the timer then fires inside the list's own loop. It takes the name by
// reference, so it must have run before this function ends.
void ElegirSolucion(TObject& campo, const char* nombre) {
  IrA(campo, 40);
  QTimer::singleShot(0, [&] {
    TGrid& lista = FMuros->SG_Compo;
    EXPECT_TRUE(lista.Focused());
    // Goes down from whichever row is current, with at most RowCount presses, so a name that isn't
    // met ends in the failed comparison below and not in an endless loop.
    for (int i = 0; i < lista.RowCount() && lista.Cells(0, lista.Row()) != nombre; ++i) Tecla(Qt::Key_Down);
    EXPECT_EQ(lista.Cells(0, lista.Row()), nombre);
    Tecla(Qt::Key_Return);
  });
  Tecla(Qt::Key_F4);
  // The next entry is looked for with Tab from here, so the focus has to be back in the field.
  EXPECT_TRUE(campo.Focused()) << campo.Name << " lost the focus";
}

// The entries are worked through in their order, and each control must lie on the page opened
// last, within 40 presses of Tab from the one before.
void Rellenar(TForm& v, const std::vector<Dato>& datos) {
  for (const Dato& d : datos) {
    TObject* c = v.Buscar(d.control);
    ASSERT_TRUE(c) << d.control;
    if (d.gesto == PAGINA) Pestana(static_cast<TTab&>(*c));
    if (d.gesto == CLIC) Clic(*c);
    if (d.gesto == SOLUCION) ElegirSolucion(*c, d.texto);
    if (d.gesto == ACEPTAR) {
      IrA(*c, 40);
      Tecla(Qt::Key_Return);
    }
    // A group of options is moved through with the arrows, as a person would, and not set by its
    // index.
    if (d.gesto == ESCRIBIR && c->clase == Clase::Radios) {
      const auto& grupo = static_cast<const TRadios&>(*c);
      IrA(*c, 40);
      // A text that is not among the items gives their number as index, which no item has, so the
      // comparison after the loop fails.
      const int cual = int(std::ranges::find(grupo.Items(), d.texto) - grupo.Items().begin());
      const bool enFila = grupo.Columns > 1;
      // The distance is taken once, before the first press, and counts towards zero. From item 0
      // to item 2 it is 2, two presses of Down; from 2 to 0 it is -2, two of Up. With more than
      // one column, Right and Left take their place.
      for (int pasos = cual - grupo.ItemIndex(); pasos != 0; pasos += pasos < 0 ? 1 : -1)
        Tecla(pasos < 0 ? (enFila ? Qt::Key_Left : Qt::Key_Up) : (enFila ? Qt::Key_Right : Qt::Key_Down));
      EXPECT_EQ(grupo.ItemIndex(), cual) << c->Name;
    } else if (d.gesto == ESCRIBIR) {
      Escribir(*c, d.texto, 40);
      // Typing has only found the item by its beginning, as with "Vivienda dentro"; Return takes
      // it before Tab goes on to the next field.
      if (c->clase == Clase::List) Tecla(Qt::Key_Return);
    }
    // A failed ASSERT in IrA or Clic leaves only that helper. Without this check the remaining
    // entries would go on being typed, into whatever had the focus.
    if (testing::Test::HasFatalFailure()) return;
  }
}

// What was typed stands there. Of several groups of openings the first is in hand.
void Comprobar(TForm& v, const std::vector<Dato>& datos) {
  // After a CLIC the same fields are filled again for another group, and these values no longer
  // show once the file is reopened. In "casa", EAncho is compared with "2,4", the later "1,4" is
  // passed over, and the next PAGINA turns the comparing on again for EForjado.
  bool enMano = true;
  for (const Dato& d : datos) {
    TObject* c = v.Buscar(d.control);
    if (d.gesto == PAGINA) Pestana(static_cast<TTab&>(*c));
    if (d.gesto == PAGINA || d.gesto == CLIC) enMano = d.gesto == PAGINA;
    if (d.gesto != ESCRIBIR || !enMano) continue;
    if (auto* campo = dynamic_cast<TEdit*>(c)) {
      // A field may show a number in another form than it was typed, "37" as "37,0", so equal
      // values will do. The strict reading comes first, so that words are compared only as text.
      EXPECT_TRUE(campo->Text() == d.texto ||
                  (LeerRealEstricto(d.texto) && LeerReal(campo->Text()) == LeerReal(d.texto)))
          << d.control << " " << campo->Text();
    } else if (auto* lista = dynamic_cast<TList*>(c)) {
      // The tables give only the beginning of an item, such as "1 BC", so the whole text cannot be
      // asked for.
      EXPECT_TRUE(lista->Text().starts_with(d.texto)) << d.control << " " << lista->Text();
    }
  }
}

// The results page, and what the batch run says of the same file.
constexpr std::pair<const char*, const char*> CIFRAS[] = {
    {"LabefCOTotalLetra", "Emisiones totales="}, {"LabelDemCalefLetra", "Demanda Calef="},
    {"LabelDemRefrigLetra", "Demanda Refri="},   {"LabelDemACS", "Demanda ACS="},
    {"LabefCOCalefLetra", "Emisiones CO2 Cal="}, {"LabefCORefrigLetra", "Emisiones C02 Refri="},
    {"LabefCOACSLetra", "Emisiones CO2 ACS="}};

// The texts keep the order of CIFRAS, which lets CompararConBateria pair them by index. One more
// is added at the end: the total again, read after the second option of RGCalificacion has been
// chosen, which stays chosen.
std::vector<std::string> Cifras() {
  std::vector<std::string> textos;
  for (const auto& [control, bateria] : CIFRAS) {
    TObject* c = ResultadosT->Buscar(control);
    // A hidden control gives an empty text but keeps its place; leaving it out would shift the
    // ones behind it.
    textos.push_back(!De(*c)->isVisible()      ? "" // no cooling in the mountains
                     : c->clase == Clase::Edit ? static_cast<TEdit*>(c)->Text()
                                               : Recortar(c->Caption()));
  }
  Opcion(ResultadosT->RGCalificacion, 1);
  textos.push_back(Recortar(ResultadosT->LabefCOTotalLetra.Caption()));
  return textos;
}

// The batch run is given its list and leaves its report under bare file names, so the working
// folder is changed for it and put back afterwards. Up to there only EXPECT is used: an ASSERT
// would return early and leave the following tests in this folder.
void CompararConBateria(const std::string& carpeta, const char* fichero,
                        const std::vector<std::string>& cifras) {
  const auto anterior = std::filesystem::current_path();
  std::filesystem::current_path(carpeta);
  EXPECT_FALSE(EscribirFichero("bateria.txt", std::string("./ ") + fichero));
  EXPECT_EQ(EjecutarBateria(), 0);
  const std::string informe = LeerFichero("bateria.out").value_or("");
  std::filesystem::current_path(anterior);
  // Runs over CIFRAS and not over cifras, whose extra last text has no counterpart in the report.
  for (std::size_t i = 0; i < std::size(CIFRAS); ++i) {
    if (cifras[i].empty()) continue;
    const std::size_t donde = informe.find(CIFRAS[i].second);
    ASSERT_NE(donde, informe.npos) << CIFRAS[i].second;
    // "D 45,3" gives "45,3". Without a space rfind returns npos, which plus one is 0, and the
    // whole text is kept.
    const std::string cifra = cifras[i].substr(cifras[i].rfind(' ') + 1); // behind its letter
    // For "45,3" this is 4 - 2 - 1 = 1. The report's figure is then rounded to as many decimals as
    // the page shows, so that the two can be compared as text.
    const int decimales = int(cifra.size() - cifra.find(',') - 1);
    EXPECT_EQ(cifra,
              FormatearDecimal(LeerReal(informe.substr(donde + std::strlen(CIFRAS[i].second), 7)), decimales))
        << CIFRAS[i].second;
  }
}

// Puts the program in a folder of its own and makes any message box a failure, except the question
// about saving. That one is let through here, so a test that doesn't expect it must look in
// servicios.Mensajes itself.
class ConPrisa : public testing::Test {
protected:
  ConPrisa() {
    servicios.AlMensaje = [](const ServiciosPrueba::Dicho& m) {
      if (m.texto != "¿Quiere guardar el proyecto?") ADD_FAILURE() << "needless box: " << m.texto;
    };
  }
  // Stands first because members are made in the order of their declaration: carpeta is built from
  // its ruta, and the Qt application in it must exist before any window.
  Programa programa;
  ServiciosPrueba servicios;
  const std::string carpeta = programa.ruta + "/proyectos";

  // The name is laid ready before the keys are pressed, since the program asks for it while it
  // handles them.
  void Guardar(const std::string& fichero) {
    servicios.Ficheros = {fichero};
    Tecla(Qt::Key_S, Qt::ControlModifier | Qt::ShiftModifier);
    EXPECT_TRUE(ExisteFichero(fichero));
  }
  // The answer No is likewise given in advance, so changes not yet saved are dropped and the
  // window closes without waiting for anybody.
  void Salir() {
    servicios.Respuestas = {Respuesta::No};
    QApplication::activeWindow()->close();
  }
};

class EdificioNuevo : public ConPrisa, public testing::WithParamInterface<Encargo> {};

// These are functions and not plain pointers because the script is written before the windows
// open; Guion calls them at each look and so gets the form that is there at that moment.
TForm* Principal() { return Form1; }
TForm* DelEdificio() { return DefEdificio; }
TForm* DeEquipos() { return TEquipos; }
TForm* DeResultados() { return ResultadosT; }

// First everything is typed, rated and saved; then a second main window opens the file, must show
// the same data and figures, and saves a copy. The two files and the batch run are compared once
// both windows are gone.
TEST_P(EdificioNuevo, DeLaNadaALasLetras) {
  const Encargo& encargo = GetParam();
  const std::string fichero = carpeta + "/" + encargo.nombre + ".xml", copia = carpeta + "/copia.xml";
  // Declared outside the blocks, as the figures of the first round are what the second and the
  // batch run are measured against.
  std::vector<std::string> cifras;
  {
    const auto ventana = CrearVentana(Form1);
    Guion guion;
    guion.En(Principal, [&] {
      ASSERT_TRUE(QTest::qWaitForWindowActive(De(*Form1)->window()));
      Tecla(Qt::Key_Return); // past the start panel
      Tecla(Qt::Key_N, Qt::ControlModifier);
      Rellenar(*Form1, encargo.titulo);
      Pestana(Form1->TSGlobales);
    });
    guion.En(DelEdificio, [&] {
      Rellenar(*DefEdificio, encargo.edificio);
      Pestana(DefEdificio->TSEquipos);
    });
    guion.En(DeEquipos, [&] {
      Rellenar(*TEquipos, encargo.equipos);
      Pestana(TEquipos->TSResultados);
    });
    guion.En(DeResultados, [&] {
      cifras = Cifras();
      Guardar(fichero);
      Salir();
    });
    guion.Representar(*ventana, [&] { Salir(); });
  }
  // Stays empty when the results page was never reached, and then there is nothing for a second
  // round to compare.
  ASSERT_FALSE(cifras.empty());
  // Without cooling two texts are empty, its demand and its emissions. More would mean that a
  // figure which should be shown is hidden.
  EXPECT_LE(std::ranges::count(cifras, ""), 2);
  {
    const auto ventana = CrearVentana(Form1);
    Guion guion;
    guion.En(Principal, [&] {
      ASSERT_TRUE(QTest::qWaitForWindowActive(De(*Form1)->window()));
      Tecla(Qt::Key_Return);
      servicios.Ficheros = {fichero};
      Tecla(Qt::Key_O, Qt::ControlModifier);
      Comprobar(*Form1, encargo.titulo);
      Pestana(Form1->TSGlobales);
    });
    guion.En(DelEdificio, [&] {
      Comprobar(*DefEdificio, encargo.edificio);
      // The second round goes straight to the results. The equipment is not compared field by
      // field; it shows in the figures and in the saved copy.
      Pestana(DefEdificio->TSResultados);
    });
    guion.En(DeResultados, [&] {
      EXPECT_EQ(Cifras(), cifras);
      Guardar(copia);
      Salir();
    });
    guion.Representar(*ventana, [&] { Salir(); });
  }
  // Guardar has already checked that each file exists, so two missing files cannot pass here as
  // equal.
  EXPECT_EQ(LeerFichero(copia), LeerFichero(fichero));
  CompararConBateria(carpeta, (std::string(encargo.nombre) + ".xml").c_str(), cifras);
}

// A first letter from one page, typed from top to bottom.
TEST_F(ConPrisa, DefinicionExpress) {
  // Listed in tab order, because Rellenar gets from one field to the next with Tab; the button at
  // the end hands the whole page over.
  const std::vector<Dato> bloque = {{"EVAcond_2", "2700"},
                                    {"ESAcond_2", "1000"},
                                    {"CBAnoConst", "1979"},
                                    {"ENVBloque_2", "12"},
                                    {"EditDD_2", "2"},
                                    {"CBInstalacion", "1 Cald"},
                                    {"AMURON1_2", "270"},
                                    {"AMUROO1_2", "135"},
                                    {"AMUROS1_2", "270"},
                                    {"AMUROADI_2", "135"},
                                    {"ACUBIERTAH1_2", "200"},
                                    {"ASUELOTE1_2", "200"},
                                    {"ENHUECON_2", "20"},
                                    {"ENHUECOS_2", "10"},
                                    {"EAncho_2", "1,2"},
                                    {"ENHUECOS_3", "15"},
                                    {"BitBtnBaseDatos", "", ACEPTAR}};
  std::vector<std::string> cifras;
  const auto ventana = CrearVentana(Form1);
  Guion guion;
  guion.En(Principal, [&] {
    ASSERT_TRUE(QTest::qWaitForWindowActive(De(*Form1)->window()));
    Tecla(Qt::Key_Return);
    Tecla(Qt::Key_N, Qt::ControlModifier);
    Rellenar(*Form1, {{"CBUso", "Edificios en"}});
    IrA(Form1->SpeedButton16);
    Tecla(Qt::Key_Return);
    Rellenar(*Form1, bloque);
    EXPECT_FALSE(Form1->GBMagico.Visible());
    EXPECT_EQ(EdificioActivo()->ObtenerVentilacion().N_viviendas, 12);
    // The wall typed includes its openings: 20 windows of 1.2 by 1.25 m take 30 m² from 270 and
    // leave 240. Only the width was typed; the 1.25 comes from the program.
    EXPECT_FLOAT_EQ(EdificioActivo()->ObtenerRecinto(0)->Muro_ext_m2(1, NORTE), 270 - 20 * 1.2f * 1.25f);
    Pestana(Form1->TSResultados);
  });
  guion.En(DeResultados, [&] {
    cifras = Cifras();
    Salir();
  });
  guion.Representar(*ventana, [&] { Salir(); });
  ASSERT_FALSE(cifras.empty());
  // The first character of the first text is the letter of the total. If that text were empty, the
  // character would be a null, which is not in "DE", and the check would fail too.
  EXPECT_NE(std::string("DE").find(cifras[0][0]), std::string::npos)
      << cifras[0]; // of the eighties, with gas
}

// Keys and clicks as fast as they come: what was being typed belongs to the variant in which it was typed.
TEST_F(ConPrisa, NadaSePierde) {
  const std::string fichero = carpeta + "/prisa.xml";
  const auto ventana = CrearVentana(Form1);
  Guion guion;
  guion.En(Principal, [&] {
    ASSERT_TRUE(QTest::qWaitForWindowActive(De(*Form1)->window()));
    Tecla(Qt::Key_Return);
    servicios.Ficheros = {programa.Copia("casa-nueva")};
    Tecla(Qt::Key_O, Qt::ControlModifier);
    Escribir(Form1->EEdifTitulo, "Con prisa");
    // The title is still being edited when the variant is duplicated. "Con prisa" must stay with
    // the first variant and "Reformada" go to the new one; both are looked up at the end.
    Clic(Form1->SBDuplicar);
    Escribir(Form1->EEdifTitulo, "Reformada");
    Pestana(Form1->TSResultados);
  });
  // The route passes through the windows and back, so that the chosen variant has to survive each
  // change of window.
  guion.En(DeResultados, [&] { Pestana(ResultadosT->TSGlobales); });
  guion.En(DelEdificio, [&] {
    Tecla(Qt::Key_Space); // a new window begins behind the selector of variants
    EXPECT_EQ(DefEdificio->RGEdificio.ItemIndex(), 1);
    Pestana(DefEdificio->TSEquipos);
  });
  guion.En(DeEquipos, [&] { Pestana(TEquipos->TSEdificio); });
  guion.En(DelEdificio, [&] {
    TDefEdificio& v = *DefEdificio;
    IrA(v.AMURON1, 40);
    // Set before F4 for the same reason as in ElegirSolucion. Escape after moving in the list must
    // leave the value of the row as it was.
    QTimer::singleShot(0, [] { // looked up and thought better of
      Tecla(Qt::Key_Up);
      Tecla(Qt::Key_Escape);
    });
    Tecla(Qt::Key_F4);
    EXPECT_EQ(v.UMURO1.Text(), "0,21");
    Clic(v.SBAcerca);
    EXPECT_TRUE(v.PanelUFSMax.Visible());
    Tecla(Qt::Key_Escape);
    EXPECT_FALSE(v.PanelUFSMax.Visible());
    EXPECT_TRUE(v.AMURON1.Focused());
    Clic(v.BBU);
    Tecla(Qt::Key_F1); // what the panel covers has no help to give
    EXPECT_FALSE(v.PanelUFSMax.Visible());
    Tecla(Qt::Key_F1, Qt::ShiftModifier);
    // A control can count as visible and yet lie wholly under a panel; its visible region is empty
    // only when nothing of it shows.
    EXPECT_FALSE(De(v.BBZonaClimatica)->visibleRegion().isEmpty());
    Tecla(Qt::Key_Escape); // the uppermost goes first
    EXPECT_TRUE(v.PanelU.Visible() && !v.PanelUFSMax.Visible());
    Tecla(Qt::Key_Escape);
    EXPECT_FALSE(v.PanelU.Visible());
    IrA(v.AMURON1, 40);
    Escribir(v.AMURON1, "77");
    // The variant is changed with "77" still in the field. The figure must go to the variant being
    // left, while the field already shows the "51,8" of the other.
    Opcion(v.RGEdificio, 0);
    EXPECT_EQ(v.AMURON1.Text(), "51,8");
    // The space in front is deliberate: with the focus still on the selector it would press an
    // option there. The keys go to the widget that has the focus, with no step to the field first.
    QTest::keyClicks(QApplication::focusWidget(), " 52"); // goes to no other variant, and replaces its figure
    EXPECT_EQ(v.RGEdificio.ItemIndex(), 0);
    EXPECT_EQ(v.AMURON1.Text(), " 52");
    Escribir(v.AMUROE1, "33", 40);
    Pestana(v.TSSuelos);
    Escribir(v.ASUELOTE1, "71", 40);
    Pestana(v.TSMuros);
    // The page was changed while the field was being edited; the decimal shows that the figure was
    // taken in and written back.
    EXPECT_EQ(v.AMUROE1.Text(), "33,0");
    Opcion(v.RGEdificio, 1);
    EXPECT_EQ(v.AMURON1.Text(), "77,0");
    Escribir(v.AMUROS1, "44", 40); // saved from within the field
    Guardar(fichero);
    Escribir(v.AMUROS1, "45");
    // One answer for closing and one for the new project. The 45 typed after saving is what makes
    // both of them ask.
    servicios.Respuestas = {Respuesta::Cancelar, Respuesta::Cancelar};
    QApplication::activeWindow()->close();
    Tecla(Qt::Key_N, Qt::ControlModifier);
    EXPECT_TRUE(v.Showing()); // both thought better of
    EXPECT_EQ(v.AMUROS1.Text(), "45,0");
    Pestana(v.TSTituloAutor);
  });
  guion.En(Principal, [&] {
    // Belongs to the project now open and must not be used after the next one is opened below,
    // which is why base is fetched afresh.
    const Recinto& reformada = *EdificioActivo()->ObtenerRecinto(0);
    EXPECT_EQ(Form1->EEdifTitulo.Text(), "Reformada");
    EXPECT_FLOAT_EQ(reformada.Muro_ext_m2(1, NORTE), 77);
    EXPECT_FLOAT_EQ(reformada.Muro_ext_m2(1, SUR), 45);
    // Declines to save the 45, so that what follows is read from the file as Guardar left it.
    servicios.Respuestas = {Respuesta::No};
    servicios.Ficheros = {fichero};
    Tecla(Qt::Key_O, Qt::ControlModifier);
    Opcion(Form1->RGEdificio, 0);
    EXPECT_EQ(Form1->EEdifTitulo.Text(), "Con prisa");
    const Recinto& base = *EdificioActivo()->ObtenerRecinto(0);
    EXPECT_FLOAT_EQ(base.Muro_ext_m2(1, ESTE), 33);
    EXPECT_FLOAT_EQ(base.Suelo_al_terreno_m2(1), 71);
    EXPECT_FLOAT_EQ(base.Muro_ext_m2(1, NORTE), 52);
    Salir();
  });
  guion.Representar(*ventana, [&] { Salir(); });
}

// The wheel over whatever stands on the page; a click into a field, so that what is typed next replaces it,
// but for words, which somebody goes on with.
void Tocar(TForm& v) {
  // The wheel's effect is not checked here: a value turned by it would count as a change, and
  // NoCambiaNada finds that out at the end. Controls that are hidden or cannot be reached are
  // skipped.
  for (TObject* c : v.Controles()) {
    QWidget* w = c->vista && c->Alcanzable() ? De(*c) : nullptr;
    if (!w || !w->isVisible()) continue;
    const QPoint en(6, 6);
    QWheelEvent rueda(en, w->mapToGlobal(en), {}, {0, -120}, {}, {}, Qt::NoScrollPhase, false);
    // The innermost child under the pointer gets the event first, as with a real mouse; a control
    // made of several widgets might otherwise not react as it does in use.
    QWidget* debajo = w->childAt(en);
    QCoreApplication::sendEvent(debajo ? debajo : w, &rueda);
    auto* linea = qobject_cast<QLineEdit*>(w);
    if (!linea || c->ReadOnly() || c->Focused()) continue;
    QTest::mouseClick(linea, Qt::LeftButton);
    VistaQt::Vaciar();
    // Clicking into "51,8" selects all of it, whereas "Casa de la sierra" contains spaces and must
    // have nothing selected.
    EXPECT_EQ(linea->selectedText(), linea->text().contains(' ') ? "" : linea->text()) << c->Name;
  }
}

class Mirar : public ConPrisa, public testing::WithParamInterface<const char*> {};

// Every field of every page is entered and left; then another project may come without a question.
TEST_P(Mirar, NoCambiaNada) {
  const auto ventana = CrearVentana(Form1);
  // Tours a set of pages: on each one Tab is pressed until a control comes round again, then Tocar
  // passes over it, and Ctrl+Tab goes on from the page control to the next page until the first is
  // back.
  const auto pasear = [](TPages& paginas) {
    TForm& v = *paginas.Form();
    const TTab* primera = paginas.ActivePage();
    std::ptrdiff_t hojas = 0;
    do {
      std::set<const TObject*> vistos;
      // The set refuses a control it already holds, which ends the round even if the focus never
      // returns to where it began.
      do Tecla(Qt::Key_Tab);
      while (vistos.insert(v.ActiveControl()).second);
      Tocar(v);
      IrA(paginas, 200);
      Tecla(Qt::Key_Tab, Qt::ControlModifier);
    } while (paginas.ActivePage() != primera && ++hojas < 9);
    const auto conPestana = [](const TTab* hoja) { return hoja->TabVisible(); };
    EXPECT_EQ(hojas + 1, std::ranges::count_if(paginas.Paginas(), conPestana)) << paginas.Name;
  };
  Guion guion;
  guion.En(Principal, [&] {
    ASSERT_TRUE(QTest::qWaitForWindowActive(De(*Form1)->window()));
    Tecla(Qt::Key_Return);
    // The sample is opened where it lies and not from a copy, so nothing in this test may save.
    servicios.Ficheros = {CARPETA_PROGRAMA + "/proyectos/" + std::string(GetParam()) + ".xml"};
    Tecla(Qt::Key_O, Qt::ControlModifier);
    for (int i = 0; i < 40; ++i) Tecla(Qt::Key_Tab);
    Tocar(*Form1);
    Pestana(Form1->TSGlobales);
  });
  guion.En(DelEdificio, [&] {
    pasear(DefEdificio->PageControl2);
    Pestana(DefEdificio->TSEdificio);
    pasear(DefEdificio->PageControl4);
    Pestana(DefEdificio->TSEquipos);
  });
  guion.En(DeEquipos, [&] {
    // Each system in the list has its own data on the same pages, so the tour is repeated for
    // every row, with Down to move to the next.
    for (int i = 0; i < TEquipos->LVSistemas.Count(); ++i) {
      pasear(TEquipos->PageControl2);
      IrA(TEquipos->LVSistemas, 60);
      Tecla(Qt::Key_Down);
    }
    Pestana(TEquipos->TSResultados);
  });
  guion.En(DeResultados, [&] {
    pasear(ResultadosT->PageControl4);
    Pestana(ResultadosT->TSTituloAutor);
  });
  guion.En(Principal, [&] {
    Tecla(Qt::Key_N, Qt::ControlModifier);
    // A new project asks about saving only if something has changed. The fixture lets that
    // question pass, so it is looked for here; the text after the check is read only when it
    // fails, when there is a first message.
    EXPECT_TRUE(servicios.Mensajes.empty()) << servicios.Mensajes[0].texto;
    Salir();
  });
  guion.Representar(*ventana, [&] { Salir(); });
}

INSTANTIATE_TEST_SUITE_P(, Mirar, testing::Values("casa-nueva", "bloque-existente", "oficina"));
// Names the cases after their project instead of numbering them, so a failure tells at once which
// building it was.
INSTANTIATE_TEST_SUITE_P(, EdificioNuevo, testing::ValuesIn(ENCARGOS),
                         [](const auto& caso) { return std::string(caso.param.nombre); });

} // namespace
