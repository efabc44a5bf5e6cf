// The page "Huecos": window groups, and all fields of the one in hand. What is typed is stored on leaving its
// field; choices bring along what follows from them.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/orientaciones.h"
#include "Edificio/textos.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/campos.h"
#include "Uform1/Uform1.h"
#include "Ufunbas/propiedades_hueco.h"
#include "Ufunbas/puentes_termicos.h"
#include "Ufunbas/transmitancias.h"
#include <algorithm>

namespace {

using V = TDefEdificio;
using H = DatosHuecos;

// MostrarGrupo fills these fields and ConfirmarHuecos reads them back. The key is not final: Clave
// swaps it for some fields of a skylight.
constexpr CampoNumero<V, H> CAMPOS[] = {
    {&V::EAncho, &H::Ancho_m, "Medida", 2},
    {&V::EAlto, &H::Alto_m, "Medida", 2},
    {&V::ERetranqueo, &H::Retranqueo_m, "Medida", 2},
    {&V::EOD, &H::Longitud_alero_m, "Medida", 2},
    {&V::EOB, &H::Distancia_alero_m, "Medida", 2},
    {&V::EUCRISTAL, &H::U_cristal_W_m2K, "CoefUH", 2},
    {&V::EFSCRISTAL, &H::FS_cristal_tanto_por_uno, "FSCristal", 2},
    {&V::EUMARCO, &H::U_marco_W_m2K, "CoefUH", 2},
    {&V::EFMARCO, &H::Fraccion_marco_tanto_por_cien, "FMarco", 0},
    {&V::EPermeabilidad, &H::Permeabilidad_Ventanas, "Permeabilidad", 0},
    {&V::EUCajaPersiana, &H::U_Caja_de_persiana_W_m2K, "CoefUCaja", 2},
    {&V::EVinfCajaPersiana, &H::Vinf_Caja_de_persiana_m3_h, "CoefVinfCaja", 2},
    {&V::EUAlturaPersiana, &H::Altura_Caja_de_persiana_m, "LongPer", 2}};

// The position is the glass family in Indice_tipo_cristal. FAMILIA_OTROS lies just beyond the last
// entry, so with it none of these lists is visible.
constexpr TList V::*VIDRIOS[] = {&V::CBcrsitalTipo, &V::CBcrsitalTipoD, &V::CBcrsitalTipoDB,
                                 &V::CBcrsitalTipoDBB, &V::CBcrsitalTipoDBBB}; // by family

void ElegirFamilia(H& g) {
  // The position belonged to the list of the former family and would mean another glass in the new
  // one, so the choice goes back to the first before the glass is applied.
  g.Indice_cristal_concreto = 0;
  AplicarCristal(g);
}

// Lists store the position of what is chosen; `sigue` brings along what that means.
constexpr struct {
  TList V::*lista;
  // The five glass lists share one index, since only the list of the current family is shown.
  int H::*indice;
  // Null where storing the position is enough.
  void (*sigue)(H&);
} LISTAS[] = {{&V::CBCristal, &H::Indice_tipo_cristal, ElegirFamilia},
              {VIDRIOS[0], &H::Indice_cristal_concreto, AplicarCristal},
              {VIDRIOS[1], &H::Indice_cristal_concreto, AplicarCristal},
              {VIDRIOS[2], &H::Indice_cristal_concreto, AplicarCristal},
              {VIDRIOS[3], &H::Indice_cristal_concreto, AplicarCristal},
              {VIDRIOS[4], &H::Indice_cristal_concreto, AplicarCristal},
              {&V::CBMarco, &H::Indice_marco, AplicarMarco},
              {&V::CBTipoJuntasVentana, &H::Indice_tipo_junta, AplicarTipoJunta},
              {&V::RGUCajaPersiana, &H::Tipo_de_U_Caja_persiana, AjustarCajaPersiana},
              {&V::RGInfCajaPersiana, &H::Tipo_de_Vinf_Caja_persiana, AplicarFugaCaja},
              {&V::CBSombrasFijas, &H::Indice_tipo_sombra_fija, nullptr},
              {&V::CBSombraMoviles, &H::Indice_tipo_sombra_movil, nullptr},
              {&V::CBTipoControlVerano, &H::Indice_tipo_control_Verano, nullptr},
              {&V::CBTipoControlInvierno, &H::Indice_tipo_control_Invierno, nullptr}};

// Windows of each orientation, and the way to what stands before them.
constexpr struct {
  // Index into the columns of the group, which is not the position in this table: the last row has
  // column 7.
  int columna;
  TLabel V::*rotulo;
  TEdit V::*cuantos;
  // Null leaves the caption of the label as it is.
  const char* nombre;
} COLUMNAS[] = {{0, &V::Label488, &V::ENHUECON, "N, NE, NO"}, {1, &V::Label487, &V::ENHUECOO, "O"},
                {2, &V::Label486, &V::ENHUECOSO, "SO"},       {3, &V::Label485, &V::ENHUECOS, "S"},
                {4, &V::Label484, &V::ENHUECOSE, "SE"},       {5, &V::Label483, &V::ENHUECOE, "E"},
                {7, &V::Label490, &V::ENHUECOH, nullptr}};

// Positions in the lists. The first four are the choices whose figures are typed by hand; the last
// is the answer that the group has a shutter box.
constexpr int FAMILIA_OTROS = 5, MARCO_OTROS = 7, JUNTA_TECLEADA = 0, CAJA_TECLEADA = 3, CON_CAJA = 0;

// Skylights lose more than the field of a window takes.
entrada::Clave Clave(const CampoNumero<V, H>& campo, const H& g) {
  // This concerns the U of the glass and of the frame, the two rows with the key "CoefUH".
  return g.Tipo_de_hueco == LUCERNARIO && campo.clave == "CoefUH" ? "CoefU" : campo.clave;
}

void MostrarListaGrupos(V& v, const Edificio& e, int elegido) {
  v.LVHuecos.Clear();
  for (int i = 0; i < e.NumeroHuecos(); ++i) v.LVHuecos.Add(e.ObtenerHuecos(i)->Nombre_hueco, i == elegido);
  // Holds the choice within the list after a removal; with no groups it becomes -1, no choice.
  v.LVHuecos.ItemIndex(std::min(elegido, e.NumeroHuecos() - 1));
}

} // namespace

int TDefEdificio::GrupoHuecoSeleccionado() const {
  const int i = LVHuecos.ItemIndex();
  // Counts from 1. Without a valid choice it answers 1, also when there are no groups, so use
  // GrupoEnMano where the group itself is needed.
  return i < 0 || i >= EdificioActivo()->NumeroHuecos() ? 1 : i + 1;
}

Huecos* TDefEdificio::GrupoEnMano() const {
  Edificio& e = *EdificioActivo();
  // Null when the building has no groups; the count is checked because the selected number would
  // be 1 even then.
  return e.NumeroHuecos() > 0 ? e.ObtenerHuecos(GrupoHuecoSeleccionado() - 1) : nullptr;
}

// Filling

void TDefEdificio::RefrescarHuecos() {
  // The one way to bring the page up to date: handlers change the model first and then call this,
  // which reads the selection, the group and the tree again.
  const Silencio silencio(this);
  for (TObject* o : std::initializer_list<TObject*>{&LVHuecos, &TreeView1}) o->Width(176); // at least
  TFunBas::EstimarLongitudesPuentesTermicos(*EdificioActivo()); // K counts the edges of the windows
  // The selected position is worked out before the call, which empties the list, so the choice
  // survives the refill.
  MostrarListaGrupos(*this, *EdificioActivo(), GrupoHuecoSeleccionado() - 1);
  const Huecos* g = GrupoEnMano();
  // The pointer serves as the condition: without a group both panels are hidden and the old
  // contents stay unseen.
  for (TObject* o : std::initializer_list<TObject*>{&PGrupo, &PPropiedades}) o->Visible(g);
  if (g) MostrarGrupo(*g);
  MostrarIndicadores();
  RellenarArbolHuecos();
  if (PanelSombrasRetran.Visible()) DibujarPorcentajeSombra(); // another variant may have come under it
}

void TDefEdificio::MostrarGrupo(const Huecos& g) {
  ENombreGrupo.Text(g.Nombre_hueco);
  RGTipoHueco.ItemIndex(g.Tipo_de_hueco);
  RGCajaPersiana.ItemIndex(g.Existe_Caja_persiana);
  CBHueco.Checked(g.HuecoReh == 1);
  MostrarRehabilitacion(TSHuecos);
  MostrarCampos(*this, static_cast<const H&>(g), CAMPOS);
  for (int f = 0; f < int(std::size(VIDRIOS)); ++f) {
    TList& codigos = this->*VIDRIOS[f];
    // The codes are loaded the first time and then kept, as they depend only on the family.
    if (codigos.Items().empty()) codigos.Items(CodigosVidrio(f));
    codigos.Visible(f == g.Indice_tipo_cristal);
  }
  // The same position goes to the five glass lists, but only the one made visible above is seen.
  for (const auto& l : LISTAS) (this->*l.lista).ItemIndex(g.*l.indice);

  // Each of these figures follows from a choice in a list, except at the position where the user
  // types it.
  PonerCalculado(EUCRISTAL, g.Indice_tipo_cristal != FAMILIA_OTROS);
  PonerCalculado(EUMARCO, g.Indice_marco != MARCO_OTROS);
  PonerCalculado(EPermeabilidad, g.Indice_tipo_junta != JUNTA_TECLEADA);
  PonerCalculado(EUCajaPersiana, g.Tipo_de_U_Caja_persiana != CAJA_TECLEADA);
  PonerCalculado(EVinfCajaPersiana, g.Tipo_de_Vinf_Caja_persiana != CAJA_TECLEADA);
  GBCajaPersianas.Visible(g.Existe_Caja_persiana == CON_CAJA);
  // The control of summer and winter has a meaning only with movable shading; position 0 stands
  // for none.
  for (TObject* o : std::initializer_list<TObject*>{&Label193, &Label194, &CBTipoControlVerano, &Label195,
                                                    &CBTipoControlInvierno})
    o->Visible(g.Indice_tipo_sombra_movil != 0);
  MostrarTipoHueco(g);
}

void TDefEdificio::MostrarTipoHueco(const Huecos& g) {
  const bool lucernario = g.Tipo_de_hueco == LUCERNARIO;
  // The numbers must be in their fields before OfrecerSombras below, which reads them from there
  // and not from the group.
  for (const auto& c : COLUMNAS) {
    (this->*c.cuantos).Text(std::to_string(g.Columnas[c.columna].NumeroVentanas()));
    if (c.nombre) (this->*c.rotulo).Caption((lucernario ? "Inclinada " : "Ventana ") + std::string(c.nombre));
  }
  for (TObject* o : std::initializer_list<TObject*>{&ENHUECOH, &Label490}) o->Visible(lucernario);
  for (TObject* o : std::initializer_list<TObject*>{&EOB, &ERetranqueo, &CBSombrasFijas, &BitBtn2})
    o->Visible(!lucernario);
  OfrecerSombras(nullptr);
  EOD.Caption(lucernario ? "Fondo del hueco" : "Vuelo del alero");
  Image25.LoadFromFile(RutaDatos(lucernario ? "bmp/Lucernario.bmp" : "bmp/Ventana.bmp"));
}

// Where there are windows, also while their number is being typed.
void TDefEdificio::OfrecerSombras(TObject*) {
  // The kind of window is also read from the screen, so MostrarGrupo sets RGTipoHueco before it
  // comes here.
  constexpr TButton V::*SOMBRAS[] = {&V::BB_O, &V::BB_SO, &V::BB_S, &V::BB_SE, &V::BB_E}; // from column 1 on
  const DatosGenerales& d = EdificioActivo()->ObtenerDatosGenerales();
  // Skylights offer the buttons in tertiary buildings, windows in any view but the simplified one.
  const bool lucernario = RGTipoHueco.ItemIndex() == LUCERNARIO,
             caben = lucernario ? d.EsTerciario() : d.Modo_Vision != VISION_SIMPLIFICADO;
  for (int i = 0; i < 5; ++i) {
    TButton& boton = this->*SOMBRAS[i];
    boton.Caption(lucernario ? "Asignar" : "Asignar/Sombra");
    // The table begins with column 0, which has no button here; hence i + 1, so that BB_O goes
    // with ENHUECOO.
    boton.Visible(caben && LeerReal((this->*COLUMNAS[i + 1].cuantos).Text()) > 0);
  }
}

// The building's windows by orientation and group, or the other way round.
void TDefEdificio::RellenarArbolHuecos() {
  const Edificio& e = *EdificioActivo();
  const auto contar = [&](int grupo, int columna, const Recinto* zona) { // -1, null: any
    std::ptrdiff_t n = 0;
    for (int g = 0; g < e.NumeroHuecos(); ++g)
      for (int c = 0; c < int(std::size(NOMBRES_ORIENTACION)); ++c) {
        // One entry per window, naming the room it belongs to. Counting the entries of a room
        // gives its windows; the size gives them for the whole column.
        const auto& ventanas = e.ObtenerHuecos(g)->Columnas[c].Recintos;
        if ((grupo < 0 || grupo == g) && (columna < 0 || columna == c))
          n += zona ? std::ranges::count(ventanas, zona) : std::ssize(ventanas);
      }
    return n;
  };
  const auto nodo = [&](int nivel, const std::string& que, std::ptrdiff_t n) {
    TreeView1.Add(nivel, que + "  (" + std::to_string(n) + ")");
  };
  const bool porGrupo = CBVisualizacionResidencial.ItemIndex() == 1;
  const int columnas = int(std::size(NOMBRES_ORIENTACION)), grupos = e.NumeroHuecos();
  // Writes one level of the tree. `fuera` is the index fixed by the level above, or -1 at the
  // outer one, and `dentro` writes what hangs below. A count of 0 is false in the condition, so
  // empty branches are left out.
  const auto recorrer = [&](int nivel, bool esGrupo, int fuera, const Recinto* zona, auto&& dentro) {
    for (int i = 0; i < (esGrupo ? grupos : columnas); ++i)
      if (const auto n = esGrupo ? contar(i, fuera, zona) : contar(fuera, i, zona)) {
        nodo(nivel, esGrupo ? e.ObtenerHuecos(i)->Nombre_hueco : NOMBRES_ORIENTACION[i], n);
        dentro(i);
      }
  };

  const Silencio silencio(this);
  TreeView1.Clear();
  nodo(0, "Edificio", contar(-1, -1, nullptr));
  for (int z = 0; z < e.NumeroRecintos(); ++z) {
    const Recinto* zona = e.ObtenerRecinto(z);
    // The inner level turns the order round: if the outer one goes by group and stands at 2, the
    // inner one counts group 2 in each orientation.
    recorrer(1, porGrupo, -1, zona, [&](int i) { recorrer(2, !porGrupo, i, zona, [](int) {}); });
  }
  TreeView1.FullExpand();
}

// Storing

void TDefEdificio::ConfirmarHuecos() {
  // The fields of the obstacles count only while their box is open.
  if (GBObstaculos.Visible()) ValidarObstaculosHueco();
  GuardarN50();
  Huecos* g = GrupoEnMano();
  if (!g) return;
  // The name is stored before the copy for the comparison is taken, so renaming a group alone
  // doesn't discard the results.
  g->Nombre_hueco = ENombreGrupo.Text();
  const H antes = *g;
  g->HuecoReh = CBHueco.Checked();
  bool cambia = false;
  // Clave is asked with the group as it stands, so its kind decides which limits apply to the
  // figure.
  for (const auto& c : CAMPOS)
    g->*c.valor = ValidarCampo(this->*c.control, Clave(c, *g), c.decimales, g->*c.valor);
  for (const auto& c : COLUMNAS) {
    ColumnaHuecos& columna = g->Columnas[c.columna];
    TEdit& campo = this->*c.cuantos;
    // An unchanged number is skipped, and with it the check and the mark of a change.
    if (campo.Text() == std::to_string(columna.NumeroVentanas())) continue;
    const std::optional<float> escrito =
        LeerCampo(campo, "NVentanas", std::to_string(columna.NumeroVentanas()));
    // A number that wasn't accepted leaves the column as it was.
    if (!escrito) continue;
    // Three windows and a typed 5 give 2: two are added in the first zone and the removal is
    // called with -2. With a typed 1 the signs are the other way round.
    const int faltan = int(*escrito) - columna.NumeroVentanas();
    columna.AnadirVentanas(faltan, EdificioActivo()->ObtenerRecinto(0));
    columna.QuitarVentanas(-faltan);
    // Writes the count the column really has, so the next comparison of texts finds it equal.
    campo.Text(std::to_string(columna.NumeroVentanas()));
    cambia = true;
  }
  // Changes in the number of windows are noted in `cambia`; the other data are compared with the
  // copy.
  if (cambia || !(antes == *g)) TFunBas::InvalidarResultados(EdificioActivo());
}

void TDefEdificio::HuecosExit(TObject*) {
  // Storing must come before the refresh, which fills the fields from the group.
  ConfirmarHuecos();
  RefrescarHuecos();
}

void TDefEdificio::ListaHuecosChange(TObject* Sender) {
  Huecos* g = GrupoEnMano();
  for (const auto& l : LISTAS)
    if (&(this->*l.lista) == Sender && g) {
      // The position is stored before `sigue` runs, because that function gets only the group and
      // takes the choice from it.
      g->*l.indice = (this->*l.lista).ItemIndex();
      if (l.sigue) l.sigue(*g);
    }
  TFunBas::InvalidarResultados(EdificioActivo());
  RefrescarHuecos();
}

void TDefEdificio::RGCajaPersianaClick(TObject*) {
  Huecos& g = *GrupoEnMano();
  g.Existe_Caja_persiana = RGCajaPersiana.ItemIndex();
  // Comes after the new answer is stored, as it adjusts the group from what it finds there.
  AjustarCajaPersiana(g);
  TFunBas::InvalidarResultados(EdificioActivo());
  RefrescarHuecos();
}

// Only skylights lie in a roof, and no louvres stand before them.
void TDefEdificio::RGTipoHuecoClick(TObject*) {
  Huecos& g = *GrupoEnMano();
  // Asks only if the group would lose windows in the horizontal column. On refusal the group is
  // unchanged, and the refresh puts the radio buttons back.
  if (RGTipoHueco.ItemIndex() != LUCERNARIO && g.Columna_Hz->NumeroVentanas() > 0 &&
      servicios().Mensaje("¿Quitar los lucernarios del grupo \"" + g.Nombre_hueco + "\"?", "AVISO",
                          Botones::AceptarCancelar) != Respuesta::Aceptar)
    return RefrescarHuecos();
  g.Tipo_de_hueco = RGTipoHueco.ItemIndex();
  // Each kind drops what the other allows: a skylight its fixed shading, a window the horizontal
  // column.
  if (g.Tipo_de_hueco == LUCERNARIO)
    g.Indice_tipo_sombra_fija = 0;
  else
    g.Columna_Hz->QuitarVentanas(g.Columna_Hz->NumeroVentanas());
  TFunBas::InvalidarResultados(EdificioActivo());
  RefrescarHuecos();
}

// The list of groups

void TDefEdificio::LVHuecosClick(TObject*) { RefrescarHuecos(); }

void TDefEdificio::BVentanasMasClick(TObject*) {
  Edificio& e = *EdificioActivo();
  Huecos& nuevo = *new Huecos(&e); // which owns it
  // The group gets its starting data first, because the U and the solar factor below are
  // calculated from them.
  IniciarGrupoHuecos(nuevo, e.NumeroHuecos(), e.ObtenerLocalizacion().zona_temperatura);
  nuevo.U_hueco = TFunBas::CalcularUHueco(nuevo); // papers list it, and need no other run for it
  nuevo.FS_hueco = FactorSolarHueco(nuevo);
  // Selects the new group, the last in the list. RefrescarHuecos takes the group from the
  // selection and would otherwise show the former one.
  MostrarListaGrupos(*this, e, e.NumeroHuecos() - 1);
  RefrescarHuecos();
  ENombreGrupo.SetFocus();
}

void TDefEdificio::BVentanasMenosClick(TObject*) {
  Edificio& e = *EdificioActivo();
  if (e.NumeroHuecos() < 2) return; // one always stays
  const int i = GrupoHuecoSeleccionado() - 1;
  const Huecos& grupo = *e.ObtenerHuecos(i);
  // A group without windows is removed without a question.
  if (std::ranges::any_of(grupo.Columnas, [](const auto& c) { return c.NumeroVentanas() > 0; }) &&
      servicios().Mensaje("¿Quitar el grupo \"" + grupo.Nombre_hueco + "\" con sus huecos?", "AVISO",
                          Botones::AceptarCancelar) != Respuesta::Aceptar)
    return;
  e.EliminarHuecos(i);
  TFunBas::InvalidarResultados(&e);
  // The group before the removed one is chosen: after position 2 it is 1, and after 0 it stays 0.
  // This must come before the refresh, which starts from the selection.
  MostrarListaGrupos(*this, e, std::max(i - 1, 0));
  RefrescarHuecos();
}
