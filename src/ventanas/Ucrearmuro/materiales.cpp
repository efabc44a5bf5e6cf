// Materials from which the layers are taken, and the two ways to make a new one.
#include "plataforma/numero.h"
#include "plataforma/ruta.h"
#include "plataforma/texto.h"
#include "Ucrearmuro/Ucrearmuro.h"
#include "Uform1/campos.h"
#include "Uform1/Uform1.h"
#include <algorithm>

namespace {

// Sold in one thickness only.
constexpr const char* SIN_MAS_ESPESORES[] = {"Fábricas de bloque cerámico de arcilla aligerada",
                                             "Fábricas de bloque de hormigón convencional",
                                             "Fábricas de bloque de hormigón aligerado"};

// Ties the full name of a material to the hint shown beside the field for a new thickness. The
// name must match the catalogue letter by letter, or no hint appears.
struct RangoEspesor {
  const char *material, *texto;
};
constexpr const char *MEDIO_PIE = "Espesor entre 0,115 y 0,13 m)", *UN_PIE = "Espesor entre 0,24 y 0,28 m)";
constexpr RangoEspesor RANGOS[] = {
    {"Tabique de LH sencillo [40 mm < Espesor < 60 mm]", "Espesor entre 0,04 y 0,06 m)"},
    {"Tabicón de LH doble [60 mm < E < 90 mm]", "Espesor entre 0,06 y 0,09 m)"},
    {"Tabicón de LH triple [100 mm < E < 110 mm]", "Espesor entre 0,1 y 0,11 m)"},
    {"Tabique de LH sencillo Gran Formato [40 mm < E < 60 mm]", "Espesor entre 0,04 y 0,06 m)"},
    {"Tabicón de LH doble Gran Formato 60 mm < E < 90 mm", "Espesor entre 0,06 y 0,09 m)"},
    {"Tabicón de LH triple Gran Formato 100 mm < E < 110 mm", "Espesor entre 0,1 y 0,11 m)"},
    {"1/2 pie LP métrico o catalán 40 mm < G < 60 mm", MEDIO_PIE},
    {"1/2 pie LP métrico o catalán 60 mm < G < 80 mm", MEDIO_PIE},
    {"1/2 pie LP métrico o catalán 80 mm < G < 100 mm", MEDIO_PIE},
    {"1 pie LP métrico o catalán 40 mm < G < 60 mm", UN_PIE},
    {"1 pie LP métrico o catalán 60 mm < G < 80 mm", UN_PIE},
    {"1 pie LP métrico o catalán 80 mm < G < 100 mm", UN_PIE},
    {"1/2 pie LM métrico o catalán 40 mm < G < 50 mm", MEDIO_PIE},
    {"1 pie LM métrico o catalán 40 mm < G < 50 mm", UN_PIE}};

// Joins each number field of the new material to the key under which LeerCampo reads it. A field
// left out of this list would keep whatever is typed in it.
constexpr struct {
  TEdit TFCrearMuro::*campo;
  entrada::Clave clave;
} CIFRAS[] = {{&TFCrearMuro::EMespesor, "MaterialEspesor"}, {&TFCrearMuro::EMk, "MaterialK"},
              {&TFCrearMuro::EMden, "MaterialDen"},         {&TFCrearMuro::EMcp, "MaterialCP"},
              {&TFCrearMuro::EMnu, "MaterialVapor"},        {&TFCrearMuro::EMResistT, "MaterialR"}};

// Index 1 means the materials outside the catalogue; any other index, also that of no choice,
// gives "cte".
const char* Origen(const TRadios& cte) { return cte.ItemIndex() == 1 ? "nocte" : "cte"; }

} // namespace

// The pointer leads into materiales and dies when CargarMaterialesBD fills that list anew, so it
// must not be used after a reload. Null for the heads and for the blank row of an empty group.
const Capa* TFCrearMuro::MaterialElegido() const {
  const int i = SG_Capa.Row() - 1;
  return i >= 0 && i < int(materiales.size()) ? &materiales[i] : nullptr;
}

// Counts the rows with the same name in the loaded group, the chosen one included: 1 means that it
// has no other thickness, 0 that nothing is chosen.
int TFCrearMuro::MaterialRepetido() const {
  const Capa* m = MaterialElegido();
  return m ? int(std::ranges::count(materiales, m->especificacion, &Capa::especificacion)) : 0;
}

void TFCrearMuro::CargarGruposMateriales() {
  // The groups depend on the origin, so a change of origin starts again at the first group and its
  // materials.
  ComboBoxMaterial.Items(Materiales(Form1->GrupoComposicion).Grupos(Origen(DGCTE)));
  ComboBoxMaterial.ItemIndex(0);
  CargarMaterialesBD();
}

void TFCrearMuro::DGCTEClick(TObject*) { CargarGruposMateriales(); }

// Reads the group again from the database and selects the material at index fila, counted from 0
// without the heads. The commands that change the database pass here the index that it gives back.
void TFCrearMuro::CargarMaterialesBD(int fila) {
  materiales = Materiales(Form1->GrupoComposicion).Lista(ComboBoxMaterial.Text(), Origen(DGCTE));
  // Done before the rows are counted, so that row r of the grid stays materiales[r - 1] and
  // MaterialElegido finds the right one.
  std::erase_if(materiales, [](const Capa& c) { return c.espesor.empty(); });
  const int n = int(materiales.size());
  SG_Capa.RowCount(std::max(n, 1) + 1);
  for (int col = 0; col < 7 && !n; ++col) SG_Capa.Cells(col, 1, "");
  for (int i = 0; i < n; ++i) {
    const Capa& c = materiales[i];
    auto entero = [](const std::string& texto) { return FormatearDecimal(LeerReal(texto), 0); };
    const bool conduce = Conduce(c.grupo);
    // Without conduction, conductivity, density and heat capacity are left blank, and the
    // resistance describes the material.
    const std::string textos[] = {c.especificacion + " (" + c.espesor + " m)",
                                  conduce ? c.k : "",
                                  conduce ? entero(c.den) : "",
                                  conduce ? entero(c.cp) : "",
                                  entero(c.rvapor),
                                  c.rterm,
                                  TextoEspesor(c.Espesor())};
    for (int col = 0; col < 7; ++col) SG_Capa.Cells(col, i + 1, textos[col]);
  }
  // Keeps the choice within the list: with 5 materials an index of 7 selects row 5, and one of -1
  // selects row 1. An empty group gets its blank row.
  SG_Capa.Row(std::clamp(fila + 1, 1, std::max(n, 1)));
  // Comes last, because the buttons depend on the chosen row and on the materials just loaded.
  MostrarOrdenes();
}

// No group loses its last material, nor the catalogue one that has a single thickness.
void TFCrearMuro::MostrarOrdenes() {
  const std::string& grupo = ComboBoxMaterial.Text();
  // With all groups on show, nothing can be moved, created or removed; the note LNotaGrupo appears
  // in place of the buttons.
  const bool todos = grupo == Materiales::TODOS, catalogo = DGCTE.ItemIndex() == 0;
  const bool unico = std::ranges::any_of(SIN_MAS_ESPESORES, [&](const char* g) { return grupo == g; });
  const bool propio = grupo == SIN_INERCIA || grupo == "Con inercia";
  SBMoverDatoArriba.Visible(!todos);
  SBMoverDatoAbajo.Visible(!todos);
  // In the catalogue a new thickness can be made unless the group has a fixed one; outside it, new
  // materials go just into the two groups tested above. Both need a material to start from.
  BBCrearCapa.Visible(!todos && (catalogo ? !unico : propio) && MaterialElegido());
  // In the catalogue what counts is the same name: with two thicknesses one may go, and the other
  // then stays. Outside it, the group must hold at least two materials.
  BBEliminarMaterial.Visible(!todos && (catalogo ? MaterialRepetido() > 1 : materiales.size() > 1));
  LNotaGrupo.Visible(todos);
}

// Shows one thing at a time: either panel or the construction. The visibility of
// GroupBoxCerramiento also tells AMedias that a new material is under way.
void TFCrearMuro::PonerPanel(TGroup* panel) {
  PNuevoEspesor.Visible(panel == &PNuevoEspesor);
  Panel1.Visible(panel == &Panel1);
  GroupBoxCerramiento.Visible(!panel);
  PSalida.Visible(!panel);
  GroupBox3.Enabled(!panel); // the new one starts from the material chosen there
}

void TFCrearMuro::BBCrearCapaClick(TObject*) {
  const Capa* m = MaterialElegido();
  if (!m) return;
  auto poner = [](TEdit& campo, const std::string& valor, int decimales) {
    campo.Text(FormatearDecimal(LeerReal(valor), decimales));
  };
  // A catalogue material can get a new thickness alone, so one field is enough. The rest of the
  // method fills the whole form for a material of one's own.
  if (DGCTE.ItemIndex() == 0) {
    const auto r = std::ranges::find(RANGOS, m->especificacion, &RangoEspesor::material);
    const bool conocido = r != std::end(RANGOS);
    Rango.Visible(conocido);
    if (conocido) Rango.Caption(r->texto);
    ENuevoEspesor.Text(TextoEspesor(m->Espesor()));
    PonerPanel(&PNuevoEspesor);
    ENuevoEspesor.SetFocus();
    return;
  }
  // With inertia the material is given by conductivity, density and heat capacity, without it by
  // its resistance. The fields of the other kind are filled too, though hidden, because
  // BitBtn2NClick reads them all.
  const bool conInercia = m->grupo != SIN_INERCIA;
  LGrupo.Text(m->grupo);
  EEspesificacion.Text(m->especificacion);
  EMespesor.Text(TextoEspesor(m->Espesor()));
  poner(EMk, m->k, 3);
  poner(EMden, m->den, 0);
  poner(EMcp, m->cp, 0);
  poner(EMnu, m->rvapor, 0);
  poner(EMResistT, m->rterm, 3);
  EMini.Text(m->ini);
  for (TEdit* e : {&EMk, &EMden, &EMcp}) e->Visible(conInercia);
  EMResistT.Visible(!conInercia);
  PonerPanel(&Panel1);
  EEspesificacion.SetFocus();
}

void TFCrearMuro::BitBtn3Click(TObject*) {
  PonerPanel(nullptr);
  EEspesificacion.Text(""); // the next one's name is typed over its proposal
  SG_Capa.SetFocus();
}

void TFCrearMuro::ENuevoEspesorExit(TObject*) {
  // Puts the number into the usual form for thicknesses; what can't be read is left to LeerCampo,
  // which gets the earlier text.
  if (const auto espesor = LeerCampo(ENuevoEspesor, "EspesorNuevo", antes))
    ENuevoEspesor.Text(TextoEspesor(*espesor));
}

// Shared by several fields. One member is enough for the old text, since one field at a time is
// being typed in.
void TFCrearMuro::EMespesorEnter(TObject* Sender) { antes = static_cast<TEdit*>(Sender)->Text(); }

void TFCrearMuro::EMespesorExit(TObject* Sender) {
  for (const auto& c : CIFRAS)
    if (TEdit& campo = this->*c.campo; &campo == Sender && campo.Text() != antes)
      if (const auto valor = LeerCampo(campo, c.clave, antes)) campo.Text(FormatearExacto(*valor, 0));
}

void TFCrearMuro::BBNuevoMaterialClick(TObject*) {
  if (const Capa* m = MaterialElegido())
    CargarMaterialesBD(Materiales(Form1->GrupoComposicion).AnadirEspesor(*m, LeerReal(ENuevoEspesor.Text())));
  BitBtn3Click(nullptr);
}

void TFCrearMuro::BitBtn2NClick(TObject*) {
  const Capa* m = MaterialElegido();
  if (!m) return;
  // A name made of blanks counts as empty. The panel stays open with what was typed, and the name
  // gets the focus.
  if (Recortar(EEspesificacion.Text()).empty()) {
    servicios().Mensaje("Escriba el nombre del material", "Valor incorrecto");
    return EEspesificacion.SetFocus();
  }
  // Starts as a copy so that what has no field here, such as the group, comes from the chosen
  // material.
  Capa nuevo = *m;
  nuevo.especificacion = EEspesificacion.Text();
  nuevo.espesor = EMespesor.Text();
  nuevo.k = EMk.Text();
  nuevo.den = EMden.Text();
  nuevo.cp = EMcp.Text();
  nuevo.rvapor = EMnu.Text();
  nuevo.rterm = EMResistT.Text();
  nuevo.ini = EMini.Text();
  CargarMaterialesBD(Materiales(Form1->GrupoComposicion).AnadirMaterial(*m, nuevo));
  BitBtn3Click(nullptr);
}

void TFCrearMuro::BBEliminarMaterialClick(TObject*) {
  // The pointer is used for the question and for the removal, both before the list is loaded
  // again.
  const Capa* m = MaterialElegido();
  if (!m || servicios().Mensaje("¿Eliminar \"" + m->especificacion + " (" + m->espesor +
                                    " m)\" de la base de datos?",
                                "AVISO", Botones::AceptarCancelar) != Respuesta::Aceptar)
    return;
  CargarMaterialesBD(Materiales(Form1->GrupoComposicion).Eliminar(*m));
}

void TFCrearMuro::MoverMaterialBD(int paso) {
  if (const Capa* m = MaterialElegido())
    CargarMaterialesBD(Materiales(Form1->GrupoComposicion).Mover(*m, paso));
}

void TFCrearMuro::SpeedButton1Click(TObject*) {
  // If the file can't be read, the list is empty and the panel opens all the same.
  const auto tabla = LeerFichero(RutaDatos("database/Iniciales.csv"));
  std::vector<std::string> lineas;
  for (const std::string& linea : Partir(tabla.value_or(""), '\n'))
    if (const std::size_t reservada = linea.find(",sí,"); reservada != std::string::npos) {
      // Keeps what stands before ",sí," and sets a space after each comma. A quoted name that had
      // one already then has two, which the next line reduces before it takes the quotes away:
      // X,"Uno, dos" becomes X, "Uno,  dos" and ends as X, Uno, dos.
      const std::string separada = Sustituir(linea.substr(0, reservada), ",", ", ");
      lineas.push_back(Sustituir(Sustituir(separada, ",  ", ", "), "\"", "")); // of a name with a comma
    }
  MIniciales.Lines(lineas);
  PanelInicialesMateriales.Show();
  BitBtn1.SetFocus();
}
