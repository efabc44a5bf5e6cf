// Choosing a model for the equipment in the editor, and changing its curves.
#include "calculo/calculo.h"
#include "comun/ventana_equipos.h"
#include "Dbequipos/Dbequipos.h"

namespace {
// Chooses a catalogue model for the equipment in the editor and opens the windows with its curves.
// The fixture turns the choice of brands on, opens a house and clears its systems, so that
// Equipo() is the one a test creates. The tests then pick a brand, accept or cancel in the grid of
// models, and compare record, fields and emissions. Emissions set to 7 tell whether results were
// discarded: looking keeps them, a change brings them to 0.
class Catalogo : public VentanaEquipos {
protected:
  Catalogo() {
    Form1->ElegirMarcaEquipos = true; // which no command does
    Abrir("casa-nueva.xml");
    EliminarTodos();
  }
  // The brand lists are named alike but for the panel's suffix: "ACS" gives CBElecMarcaACS.
  static TList& Lista(const char* sufijo) {
    return TEquipos->Control<TList>(std::string("CBElecMarca") + sufijo);
  }
  // Returns a reference, so a test can both plant the marker and read it.
  static float& Emisiones() { return edificio().ObtenerCalculo()->EmisionesTotales; }
};

TEST_F(Catalogo, ElModeloElegidoLlenaElEquipo) {
  TTEquipos& v = *TEquipos;
  Crear("Calefacción + Refrigeración", "Individual/Vivienda", GEN_SPLIT);
  TList& marcas = Lista("CaleRefri");
  const DatosInstalacion antes = Equipo();
  Emisiones() = 7;

  EXPECT_TRUE(usuario::Elegir(marcas, "Genérico"));
  ASSERT_TRUE(v.GBEquiposMarca.Visible());
  // Row 0 holds the headings, so four rows are three models, at 1 to 3.
  EXPECT_EQ(v.SGEquiposMarca.RowCount(), 4);
  std::string fila;
  for (int c = 0; c < 8; ++c) fila += v.SGEquiposMarca.Cells(c, 1) + "|";
  EXPECT_EQ(fila, "Split 2,5 kW|2,5|1,8|0,6|3,8|3,2|0,8|4,1|");
  // Leaving the grid without accepting puts the list back on "Defecto".
  EXPECT_TRUE(usuario::Pulsar(v.Button2));
  EXPECT_FALSE(v.GBEquiposMarca.Visible());
  EXPECT_EQ(marcas.Text(), "Defecto");
  usuario::Elegir(marcas, "Defecto");
  EXPECT_TRUE(antes == Equipo());
  EXPECT_EQ(Emisiones(), 7); // looking changes nothing

  usuario::Elegir(marcas, "Genérico");
  // Column 0, row 3: the last model of the grid.
  usuario::ElegirCelda(v.SGEquiposMarca, 0, 3);
  EXPECT_TRUE(usuario::Pulsar(v.Button1));
  EXPECT_EQ(Equipo().Modelo, "Split 5 kW");
  EXPECT_EQ(v.Control<TEdit>("EditNombreEqCaleRefri").Text(), "Split 5 kW");
  EXPECT_EQ(v.Control<TEdit>("EditQTRefCaleRefri").Text(), "5,00");
  EXPECT_EQ(marcas.Text(), "Genérico");
  EXPECT_EQ(Emisiones(), 0);
  for (const char* marca : {"Otra", "Genérico"}) {
    // Set in the record directly, so the node has to be shown again. A brand that the list doesn't
    // know hides the model's name.
    Equipo().Fabricante = marca;
    v.MostrarNodoSeleccionado();
    EXPECT_EQ(v.Control<TEdit>("EditNombreEqCaleRefri").Visible(), marca == std::string("Genérico"));
  }

  Emisiones() = 7;
  usuario::Elegir(marcas, "Defecto");
  // The joined text shows at once that the brand is the default and that no model name is left.
  EXPECT_EQ(Equipo().Fabricante + Equipo().Modelo, "Defecto");
  // Going back to the default keeps the figures of the model, yet it counts as a change and drops
  // the results.
  EXPECT_EQ(Equipo().QFrioTot1, 5);
  EXPECT_EQ(Emisiones(), 0);
}

TEST_F(Catalogo, SinCatalogoQuedanLasCurvasPorDefecto) {
  Crear("ACS", "Individual/Vivienda", GEN_CALDERA);
  EXPECT_TRUE(Lista("ACS").Visible());
  // Points the program at the test's own folder, where the catalogue can't be read.
  entorno.CarpetaPrograma = programa.ruta; // without pictures either
  // Shown three times, but the reading error and the picture notice are expected once.
  for (int i = 0; i < 3; ++i) TEquipos->MostrarNodoSeleccionado();
  EXPECT_EQ(Titulos(), "XML Parsing error/AVISO/");
  EXPECT_TRUE(TEquipos->Buscar("GeneradorACS")->Visible());
}

TEST_F(Catalogo, LasCurvasDeCadaGenerador) {
  Crear("ACS", "Individual/Vivienda", GEN_HIBRIDO);
  Emisiones() = 7;
  int abiertas = 0;
  for (int generador : {1, 2}) {
    // Queued before the button is pressed, because the curves window opens and has to be closed
    // within that press. The number is captured by value, so the step keeps its own generator.
    pantalla.Pasos.push_back([&, generador](TForm&) {
      ++abiertas;
      EXPECT_EQ(bdEquipos->TSGeneradores.TabVisible(), generador == 2);
      EXPECT_EQ(bdEquipos->TSCalor.TabVisible(), generador == 1);
      usuario::Pulsar(bdEquipos->BitBtn21);
    });
    EXPECT_TRUE(usuario::Pulsar(*TEquipos->Buscar(generador == 1 ? "SBCurvasACS" : "SBCurvasACS2")));
  }
  // The expectations inside the steps count for nothing if no window opens; this proves that both
  // ran.
  EXPECT_EQ(abiertas, 2);
  EXPECT_EQ(Emisiones(), 7);
}
} // namespace
