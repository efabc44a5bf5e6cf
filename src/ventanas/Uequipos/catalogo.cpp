// Brand and model of the equipment in the editor, its performance curves, and how to estimate what no
// catalogue says.
#include "calculo/instalaciones/curvas.h"
#include "Dbequipos/Dbequipos.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Uequipos/Uequipos.h"
#include "Uform1/Uform1.h"
#include <algorithm>

namespace {
// A catalogue that can't be read leaves the default curves alone, and is told once.
std::vector<std::string> Marcas(const std::string& generador) {
  // The last message shown, kept between calls and shared by every generator. The same failure
  // isn't told again, but a different one is: failures A, A, B, A bring up three messages.
  static std::string contado;
  try {
    return MarcasEquipo(generador);
  } catch (const ErrorXML& error) {
    if (error.what() != contado) servicios().Mensaje(contado = error.what(), "XML Parsing error");
    // The default brand alone, so the list still has an entry to choose.
    return {MARCA_DEFECTO};
  }
}
} // namespace

// SistemaEnEditor counts from 1 and ObtenerSistema from 0. The range isn't checked here;
// EquipoEnEditor is what checks it.
std::string TTEquipos::ServicioEnEditor() const {
  return EdificioActivo()->ObtenerSistema(SistemaEnEditor - 1)->Tipo_sistema;
}

TList& TTEquipos::ListaMarcas() const {
  return Control<TList>(NombreControl("CBElecMarca*", PanelDe(ServicioEnEditor())));
}

// CargarInstalacion runs this before it fills the other controls. It also sets conModelo, which
// ColocarPanelesEquipo reads later.
void TTEquipos::RellenarMarcas() {
  const Instalaciones* equipo = EquipoEnEditor();
  if (!equipo) return;
  const Silencio silencio(this);
  std::vector<std::string> marcas = Marcas(equipo->Seleccion);
  const std::string marca = equipo->Fabricante.empty() ? MARCA_DEFECTO : equipo->Fabricante;
  // Looked up before the brand is added to the list; afterwards it would be found every time and
  // conModelo would hold for brands the catalogue lacks.
  const bool suya = std::ranges::find(marcas, marca) != marcas.end();
  if (!suya) marcas.push_back(marca); // of another catalogue
  conModelo = suya && marca != MARCA_DEFECTO;
  ListaMarcas().Items(std::move(marcas));
  ListaMarcas().Text(marca);
  Control<TEdit>(NombreControl("EditNombreEq*", PanelDe(ServicioEnEditor()))).Text(equipo->Modelo);
}

// The default brand takes effect at once. Any other only opens the grid of its models, and the
// record keeps its data until Button1Click accepts one.
void TTEquipos::CBElecMarcaChange(TObject* Sender) {
  Instalaciones* equipo = EquipoEnEditor();
  if (!equipo) return;
  const std::string marca = static_cast<TList*>(Sender)->Text();
  if (marca == MARCA_DEFECTO) {
    const DatosInstalacion antes = *equipo;
    AsignarCurvasDefecto(*equipo);
    // Curves that were the default ones already leave the record equal, and nothing is
    // recalculated.
    if (antes != *equipo) RecalcularValoresDefecto(antes);
    return;
  }
  // Reloading puts the recorded brand back in the list, which is why marca was read from the
  // control before this.
  CargarInstalacion(); // until a model is accepted, the list says what the equipment is
  modelos = ModelosEquipo(marca, equipo->Seleccion);
  if (modelos.empty()) return;
  RellenarModelosMarca();
  for (TObject* c : PEditor.Hijos()) c->Visible(c == &GBEquiposMarca);
  SGEquiposMarca.SetFocus();
}

// Row 0 holds the headings, so model i is in row i + 1; Button1Click counts back from that. The
// values of each row must keep the order of cabezas.
void TTEquipos::RellenarModelosMarca() {
  const char* const cabezas[] = {"Modelo", "CapTRef(kW)", "CapSenRef(kW)", "ConRef(kW)",
                                 "EER",    "CapCal(kW)",  "ConCal(kW)",    "COP"};
  TGrid& g = SGEquiposMarca;
  g.RowSelect = true;
  g.RowCount(int(modelos.size()) + 1);
  for (int c = 0; c < 8; ++c) g.Cells(c, 0, cabezas[c]);
  for (int fila = 1; const ModeloEquipo& m : modelos) {
    g.Cells(0, fila, m.nombre);
    for (int c = 1; float valor : {m.PotTotRef, m.PotSenRef, m.ConRef, m.EER(), m.PotCal, m.ConCal, m.COP()})
      g.Cells(c++, fila, FormatearDecimal(valor, 1));
    ++fila;
  }
  // The first model starts out selected, so the grid can be accepted straight away.
  g.Row(1);
}

void TTEquipos::SGEquiposMarcaDrawCell(TObject*, int col, int fila, EstiloCelda& estilo) {
  if (col > 0) estilo.alineacion = fila ? Alineacion::Derecha : Alineacion::Centro;
}

void TTEquipos::Button1Click(TObject*) {
  Instalaciones* equipo = EquipoEnEditor();
  // With row 0 the unsigned subtraction wraps round to the largest value, so the test against
  // modelos.size() also turns down the headings and a row of -1.
  const std::size_t elegido = std::size_t(SGEquiposMarca.Row()) - 1;
  if (!equipo || elegido >= modelos.size()) return;
  const DatosInstalacion antes = *equipo;
  LeerCurvasModelo(modelos[elegido], *equipo);
  // This also reloads the controls and lays out the panels, which closes the grid.
  RecalcularValoresDefecto(antes);
  ListaMarcas().SetFocus();
}

// Giving up a choice only needs the panels laid out again, as the record hasn't been touched.
void TTEquipos::Button2Click(TObject*) {
  ColocarPanelesEquipo();
  ListaMarcas().SetFocus();
}

void TTEquipos::MostrarCurvas(int generador) {
  // What has been typed is stored first, so the curves are those of the current figures and the
  // reload below doesn't lose them.
  GuardarInstalacion();
  Instalaciones* equipo = EquipoEnEditor();
  if (!equipo) return;
  MostrarCurvasEquipo(*equipo, generador, ServicioEnEditor());
  CargarInstalacion();
  ColocarPanelesEquipo();
}

void TTEquipos::BitBtn1islamMixtoClick(TObject*) {
  Explicar(
      "El valor de calor perdido (W/mºC) se puede estimar mediante el programa AISLAM en un caso "
      "concreto.  www.idae.es\n\nA mano: 6,28 / (ln(D/d) / k + 0,2 / D), con el diámetro de la tubería (d) y "
      "con aislamiento (D) en metros y la conductividad de éste (k) en W/mºC.",
      "AVISO");
}

// Watts over W/K leave kelvin, so the 45 is a temperature difference: a label of 90 W gives a UA
// of 2 W/K.
void TTEquipos::BitBtn4mixto2Click(TObject*) {
  Explicar("El valor de UA del depósito (W/ºC ó W/K, que es lo mismo) se puede estimar mediante el programa "
           "AISLAM en un caso concreto.  www.idae.es\n\nA mano: las pérdidas estáticas en W de su etiqueta "
           "energética, divididas por 45.",
           "AVISO");
}

void TTEquipos::BitBtnRadiaTClick(TObject*) {
  Explicar("Los cálculos de suelo radiante son aproximados, no se contempla inercia.", "AVISO");
}
