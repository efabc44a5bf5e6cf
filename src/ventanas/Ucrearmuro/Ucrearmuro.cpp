/*
 * Builds a construction layer by layer in capas, shows its totals and section, and adds it to the
 * database of constructions. FormCreate starts from the one chosen in FMuros, if there is one. A
 * change to the layers ends in CalcularTotalesCerramiento, which rewrites grid, figures and
 * drawing, so the grid is a mere view: its row r stands for capas[r - 1]. OKBtnClick stores the
 * result, leaves its answer in FMuros->RespuestaCreacion and closes, and FormCloseQuery reads that
 * answer.
 */
#include "Ucrearmuro/Ucrearmuro.h"
#include "catalogo/composiciones.h"
#include "plataforma/numero.h"
#include "Uform1/campos.h"
#include "Uform1/Uform1.h"
#include "Ufunbas/codigos.h"
#include "Ufunbas/seccion.h"
#include "Umuros/Umuros.h"
#include <algorithm>

TFCrearMuro* FCrearMuro = nullptr;

TFCrearMuro::TFCrearMuro() { Maximizada = OcupaVentana = true; }
TFCrearMuro::~TFCrearMuro() = default;

#define VENTANA TFCrearMuro
#define TABLA "Ucrearmuro/Ucrearmuro.tabla"
#include "plataforma/controles/montar.inc"

namespace {

// How the sides of an element are called. Null: that side has no coefficient to show.
struct TipoElemento {
  const char *clase, *titulo, *he, *hi, *fuera, *dentro;
};
constexpr const char *EXTERIOR = "Coef. convección exterior (W/m2K)",
                     *INTERIOR = "Coef. convección interior (W/m2K)",
                     *OTRO = "Coef. convección otro local (W/m2K)",
                     *SUPERIOR = "Coef. convección superior (W/m2K)",
                     *INFERIOR = "Coef. convección inferior (W/m2K)";
// The code is compared whole, and its beginning counts as well: "Muro" puts the names of the sides
// left and right, any other puts them above and below. In each row fuera goes with he and dentro
// with hi.
constexpr TipoElemento CLASES[] = {
    {"MuroExt", "Muro Exterior", EXTERIOR, INTERIOR, "EXTERIOR", "INTERIOR"},
    {"MuroInt", "Partición Interior", OTRO, INTERIOR, "OTRO LOCAL", "INTERIOR"},
    {"MuroOtro", "Partición Interior", OTRO, INTERIOR, "OTRO LOCAL", "INTERIOR"},
    {"MuroTerr", "Muro Terreno", nullptr, INTERIOR, "TERRENO", "INTERIOR"},
    {"TechoExt", "Techo Exterior", SUPERIOR, INFERIOR, "SUPERIOR", "INFERIOR"},
    {"TechoInc", "Techo Exterior", SUPERIOR, INFERIOR, "SUPERIOR", "INFERIOR"},
    {"TechoInt", "Forjado Interior", SUPERIOR, INFERIOR, "SUPERIOR", "INFERIOR"},
    {"TechoOtro", "Forjado Interior", SUPERIOR, INFERIOR, "SUPERIOR", "INFERIOR"},
    {"SueloInt", "Forjado Interior", SUPERIOR, INFERIOR, "SUPERIOR", "INFERIOR"},
    {"SueloOtro", "Forjado Interior", SUPERIOR, INFERIOR, "SUPERIOR", "INFERIOR"},
    {"TechoTerr", "Azotea ajardinada", SUPERIOR, INFERIOR, "TERRENO", "INFERIOR"},
    {"SueloExt", "Suelo Exterior", SUPERIOR, INFERIOR, "SUPERIOR", "INFERIOR"},
    {"SueloTerr", "Suelo Terreno", INFERIOR, nullptr, "SUPERIOR", "TERRENO"}};

// FormCreate adds it and AMedias expects it, so both must use the same text; otherwise a
// construction that nobody touched would count as changed.
constexpr const char* COPIA = "(D)"; // ends the name that is proposed

// Groups of materials whose thickness is part of what they are.
constexpr const char* ESPESOR_FIJO[] = {"Fábricas de bloque cerámico de arcilla aligerada",
                                        "Fábricas de bloque de hormigón convencional",
                                        "Fábricas de bloque de hormigón aligerado"};

} // namespace

void TFCrearMuro::FormCreate(TObject*) {
  Caption("Crear un cerramiento");
  // Must come before the coefficients are read below, because it sets the composition group from
  // which they are taken.
  ConfigurarTipoCerramiento();
  SG_Capa.RowSelect = SG_CompoPro.RowSelect = true;
  SG_Capa.DefaultColWidth(92);
  SG_Capa.ColWidth(0, 550);
  SG_CompoPro.DefaultColWidth(92);
  SG_CompoPro.ColWidth(0, 375);
  SG_CompoPro.Height(180); // seven layers: a new one moves no button
  const char* const cabezas[] = {"", "k W/mK", "den kg/m3", "cp J/kgK", "rvapor", "rterm m2K/W", "esp m"};
  for (int i = 0; i < 7; ++i) SG_Capa.Cells(i, 0, cabezas[i]);
  const char* const cabezasCapas[] = {"", "esp m", "k W/mK", "rterm m2K/W", "rvapor", "masa kg/m2"};
  for (int i = 0; i < 6; ++i) SG_CompoPro.Cells(i, 0, cabezasCapas[i]);

  Clasificacion.Text(FMuros->SubtipoElegido());
  const Composiciones base(Form1->GrupoComposicion);
  MostrarCampo(EdithExt, base.he, 2);
  MostrarCampo(EdithInt, base.hi, 2);
  // Without a chosen construction the window starts with no layers and no proposed name.
  if (const Solucion* s = FMuros->Elegida()) {
    EditNombreMuro.Text(s->nombre + COPIA);
    capas = s->capas;
  }
  // Reads the two coefficients from their fields, so it has to wait until they are filled.
  CalcularTotalesCerramiento();
  CargarGruposMateriales();
}

// All the room that there is, however many materials a group has: what stands below keeps its place.
void TFCrearMuro::FormResize(TObject*) { SG_Capa.Height(std::max(Height() - 392, 240)); }

// Esc or a click too many would lose what somebody has just made.
void TFCrearMuro::FormCloseQuery(TObject*, bool& puedeCerrar) {
  // OKBtnClick fills the answer before it calls Close, so a stored construction closes without a
  // question.
  if (!FMuros->RespuestaCreacion.empty()) return; // stored
  puedeCerrar = !AMedias() || servicios().Mensaje("¿Cerrar «" + Caption() + "» sin almacenar el cerramiento?",
                                                  "AVISO", Botones::AceptarCancelar) == Respuesta::Aceptar;
}

bool TFCrearMuro::AMedias() const {
  const Solucion* s = FMuros->Elegida();
  // With nothing chosen at the start this is true even while the list is empty, so closing asks. A
  // hidden GroupBoxCerramiento means that a panel for a new material is open, whose fields would
  // be lost too.
  return !s || capas != s->capas || EditNombreMuro.Text() != s->nombre + COPIA ||
         !GroupBoxCerramiento.Visible();
}

void TFCrearMuro::ConfigurarTipoCerramiento() {
  Form1->AsignarGrupoComposicion(Form1->CodigoCerramiento);
  const std::string clase = TFunBas::ObtenerClaseCerramientoActual();
  const auto c = std::ranges::find_if(CLASES, [&](const TipoElemento& x) { return clase == x.clase; });
  // An unknown class leaves captions and labels as they are; the composition group has been set by
  // then.
  if (c == std::end(CLASES)) return;
  Caption(c->titulo);
  EdithExt.Visible(c->he);
  EdithInt.Visible(c->hi);
  if (c->he) EdithExt.Caption(c->he);
  if (c->hi) EdithInt.Caption(c->hi);
  const bool muro = std::string_view(c->clase).starts_with("Muro");
  for (auto [lado, texto, si] : {std::tuple(&LExt, c->fuera, !muro),
                                 {&LInt, c->dentro, !muro},
                                 {&LIzquierda, c->fuera, muro},
                                 {&LDerecha, c->dentro, muro}}) {
    lado->Caption(texto);
    lado->Visible(si);
  }
}

// Rebuilds all that depends on capas. Call it after a change to the list and before choosing a
// row, as the number of rows is set here.
void TFCrearMuro::CalcularTotalesCerramiento() {
  const int n = int(capas.size());
  // One row stays under the heads even without layers, and the next line blanks it, so the last
  // layer removed doesn't remain on show.
  SG_CompoPro.RowCount(std::max(n, 1) + 1);
  for (int col = 0; col < 6 && !n; ++col) SG_CompoPro.Cells(col, 1, "");
  for (int i = 0; i < n; ++i) {
    const Capa& c = capas[i];
    const std::string espesor = TextoEspesor(c.Espesor());
    // Vapour resistance grows with thickness: a factor of 10 over 0.02 m shows 0.20. Conductivity
    // is left blank for groups that don't conduct, where the resistance alone counts.
    const std::string textos[] = {c.especificacion + " (" + espesor + " m)",
                                  espesor,
                                  Conduce(c.grupo) ? c.k : "",
                                  c.rterm,
                                  FormatearDecimal(LeerReal(c.rvapor) * c.Espesor(), 2),
                                  FormatearDecimal(c.Masa(), 0)};
    for (int col = 0; col < 6; ++col) SG_CompoPro.Cells(col, i + 1, textos[col]);
  }
  const TotalesCerramiento t = CalcularTotales(capas, LeerReal(EdithExt.Text()), LeerReal(EdithInt.Text()));
  LabelK.Text(FormatearDecimal(t.U, 2));
  LabelPeso.Text(FormatearDecimal(t.peso, 0));
  LabelRV.Text(FormatearDecimal(t.vapor, 1));
  // Layers are in metres and this total in centimetres: 0.245 m shows as 24.5.
  LabelEsp.Text(FormatearDecimal(t.espesor * 100, 1));
  OKBtn.Enabled(n);
  BBEliminarCapa.Enabled(n);
  DibujarCerramiento();
}

// Both lists have one entry for each layer, in the same order; the drawing pairs them by position.
void TFCrearMuro::DibujarCerramiento() {
  std::vector<std::string> iniciales, espesores;
  for (const Capa& c : capas) {
    iniciales.push_back(c.ini);
    espesores.push_back(TextoEspesor(c.Espesor()));
  }
  Image3.Picture(DibujarSeccionCerramiento(iniciales, espesores, int(capas.size()), Form1->GrupoComposicion));
}

// Figures stand right, heads in the middle.
void TFCrearMuro::SG_CapaDraw(TObject*, int col, int fila, EstiloCelda& estilo) {
  if (col > 0) estilo.alineacion = fila ? Alineacion::Derecha : Alineacion::Centro;
}

void TFCrearMuro::SpeedButton9Click(TObject*) {
  const Capa* m = MaterialElegido();
  if (!m) return;
  capas.push_back(*m);
  CalcularTotalesCerramiento();
  // The size is also the row of the last layer, because row 0 holds the heads. The new layer is
  // thus selected and can be moved or removed at once.
  SG_CompoPro.Row(int(capas.size()));
}

void TFCrearMuro::BBEliminarCapaClick(TObject*) {
  const int capa = SG_CompoPro.Row() - 1;
  // Also stops the blank row of an empty list: row 1 gives index 0, which isn't below a size of 0.
  if (capa < 0 || capa >= int(capas.size())) return;
  capas.erase(capas.begin() + capa);
  CalcularTotalesCerramiento();
}

void TFCrearMuro::BBEliminarcerramientoClick(TObject*) {
  const Solucion* s = FMuros->Elegida(); // what it began with can be had again
  if (!capas.empty() && !(s && capas == s->capas) &&
      servicios().Mensaje("¿Quitar todas las capas del cerramiento?", "AVISO", Botones::AceptarCancelar) !=
          Respuesta::Aceptar)
    return;
  capas.clear();
  CalcularTotalesCerramiento();
}

// A step beyond either end does nothing. The selection goes along with the layer, so pressing
// again carries it further: from row 3, a step of -1 swaps indexes 2 and 1 and selects row 2.
void TFCrearMuro::MoverCapa(int paso) {
  const int capa = SG_CompoPro.Row() - 1, destino = capa + paso;
  if (destino < 0 || destino >= int(capas.size())) return;
  std::swap(capas[capa], capas[destino]);
  CalcularTotalesCerramiento();
  SG_CompoPro.Row(destino + 1);
}

void TFCrearMuro::SG_CompoProDblClick(TObject*) {
  // Kept as a member because sEspesorExit runs later, when another row may be selected.
  FilaEdicionEspesor = SG_CompoPro.Row() - 1;
  if (FilaEdicionEspesor >= int(capas.size())) return;
  const Capa& c = capas[FilaEdicionEspesor];
  const bool fijo =
      c.EsCamara() || std::ranges::any_of(ESPESOR_FIJO, [&](const char* t) { return c.grupo == t; });
  // A conductivity above zero is needed, as sEspesorExit divides by it to get the new resistance.
  if (fijo || LeerReal(c.k) <= 0 || !Conduce(c.grupo)) return; // the resistance belongs to that thickness
  sEspesor.Cubrir(SG_CompoPro, 1, FilaEdicionEspesor + 1);
  sEspesor.Text(TextoEspesor(c.Espesor()));
  sEspesor.Show();
  sEspesor.SetFocus();
}

void TFCrearMuro::sEspesorExit(TObject*) {
  if (!sEspesor.Visible() || FilaEdicionEspesor >= int(capas.size())) return;
  Capa& c = capas[FilaEdicionEspesor];
  const std::string antes = TextoEspesor(c.Espesor());
  const bool otro = sEspesor.Text() != antes; // what nobody typed isn't judged
  // Not typed, refused or equal to the old thickness: in these cases the layer keeps its texts,
  // and its resistance isn't rounded anew.
  if (const auto espesor = otro ? LeerCampo(sEspesor, "EspesorNuevo", antes) : std::nullopt;
      espesor && *espesor != c.Espesor()) {
    // Thickness and resistance must change together, since both are stored as text: 0.12 m with a
    // conductivity of 0.4 gives 0.300.
    c.espesor = TextoEspesor(*espesor);
    c.rterm = FormatearDecimal(*espesor / LeerReal(c.k), 3);
  }
  if (!sEspesor.Focused()) sEspesor.Hide(); // or it was refused, and is typed again
  CalcularTotalesCerramiento();
}

void TFCrearMuro::OKBtnClick(TObject*) {
  const char* problema = nullptr;
  // Shows the message and notes it in problema, so a check that has spoken also stops the storing
  // below.
  auto avisar = [&](const char* texto) { servicios().Mensaje(problema = texto, "Atención"); };
  if (capas.empty()) {
    avisar("El cerramiento debe contener almenos una capa");
  } else {
    // The two ends are checked apart, so a single layer of air brings both messages. The empty
    // list was sorted out before, as front and back need a layer.
    if (capas.front().EsCamara()) avisar("El cerramiento no puede empezar por una cpaa de aire");
    if (capas.back().EsCamara()) avisar("El cerramiento no puede terminar con una capa de aire");
  }
  if (problema) return;
  Composiciones(Form1->GrupoComposicion).Anadir(Clasificacion.Text(), EditNombreMuro.Text(), capas);
  // Has to precede Close, whose FormCloseQuery would otherwise ask about a construction already
  // stored.
  FMuros->RespuestaCreacion = "Aceptar";
  Close();
}
