// What no field takes is told once, by the name that somebody sees, and the former figure stays, with the
// cursor, or what is typed again would land in the next one: every field and every cell of every window,
// found by walking through them.
#include "calculo/instalaciones/curvas.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "comun/carpetas.h"
#include "comun/ventana_principal.h"
#include "Dbequipos/Dbequipos.h"
#include "Edificio/textos.h"
#include "plataforma/controles/tabla.h"
#include "Ucrearmuro/Ucrearmuro.h"
#include "Uequipos/Uequipos.h"
#include "Ufunbas/propiedades_hueco.h"
#include "Uimpresor/Uimpresor.h"
#include "Umuros/Umuros.h"
#include <map>
#include <set>

namespace {

// Stays in place as the screen for the whole test, so that windows opened by any step come to
// Modal. Paginas and Vista bring controls into view, Campos and Celdas pick the fields, and Probar
// types the bad texts. The two records outlive the individual buildings, and the test judges them
// at the end.
struct Rechazo : Pantalla {
  ServiciosPrueba& servicios;
  std::set<std::string> probados;    // with the name that each had: another state may give it another one
  std::map<std::string, bool> todos; // whether it was reached
  explicit Rechazo(ServiciosPrueba& s) : servicios(s) { UsarPantalla(this); }
  ~Rechazo() override { UsarPantalla(nullptr); }

  // Checked when it is left, and not fixed in the window's table.
  static bool EsCifra(const TObject& c) {
    return c.clase == Clase::Edit && c.OnExit && !(c.Fila()->Estado & tabla::SoloLectura) &&
           c.Name != std::string_view("ENombreGrupo") && // a text
           c.Name != std::string_view("EEdifCP") &&      // may be empty, or below 0
           c.Name != std::string_view("ENuevoValor");    // judged by the row that it is put into
  }

  // Solar data are any number.
  static bool SinLimites(const TObject& c) {
    // Climbs from the field to the form, because a name alone doesn't settle it: the two sheets
    // count just in the window of TEquipos.
    for (const TObject* p = c.Parent(); p; p = p->Parent())
      if (p->Name == std::string_view("TabSheet2") || p->Name == std::string_view("TabSheet3"))
        return c.Form() == TEquipos;
    return false;
  }

  // Somewhere to go when the field is left. If no other edit is in reach, the form itself serves.
  static TObject& Otro(const TObject& campo) {
    for (TObject* c : campo.Form()->Controles())
      if (c != &campo && c->clase == Clase::Edit && c->Alcanzable()) return *c;
    return *campo.Form();
  }

  void Probar(TEdit& campo) {
    const std::string rotulo = NombreCampo(campo), antes = campo.Text();
    // Noted before the early return, so a field met again under the same label still counts as
    // reached.
    todos[campo.Name] = true;
    if (!probados.insert(campo.Name + ("|" + rotulo)).second) return;
    // One text that is no number, one that is empty and one far below any lower limit.
    for (const char* malo : {"abc", "", "-7777777777"}) {
      if (malo[0] == '-' && SinLimites(campo)) continue;
      if (malo == std::string_view() && &campo == &Form1->EditFV) continue; // the panels stay as they are
      servicios.Mensajes.clear();
      // The editor of a cell hides when the cell is left, so from the second text on it may have
      // to be opened again from its table.
      if (!campo.Visible()) usuario::DoblePulsar(*campo.Cubre().tabla);
      ASSERT_TRUE(usuario::Escribir(campo, malo)) << campo.Name;
      // A cell is left by moving to the next one, as with the keyboard; a plain field by entering
      // another.
      if (campo.Cubre().tabla)
        usuario::DejarCelda(campo, 1, 0);
      else
        usuario::Enfocar(Otro(campo));
      EXPECT_TRUE(campo.Focused()) << campo.Name << " (" << rotulo << ") " << malo;
      // The focus is dropped before the messages are counted, so the count of one includes
      // whatever was said up to here.
      campo.Form()->ActiveControl(nullptr);
      // Leaves Probar alone, not the walk: the remaining texts for this field are skipped, and the
      // next field clears the messages before it starts.
      ASSERT_EQ(servicios.Mensajes.size(), 1u) << campo.Name << " (" << rotulo << ") " << malo;
      const std::string& dicho = servicios.Mensajes[0].texto;
      // The label must not be empty, since an empty one would be found in any message that has the
      // opening mark.
      EXPECT_TRUE(!rotulo.empty() && dicho.find(" («" + rotulo) != dicho.npos &&
                  dicho.find("»), debe ") != dicho.npos)
          << campo.Name << " (" << rotulo << ") " << malo << ": " << dicho;
      EXPECT_EQ(campo.Text(), antes) << campo.Name << " " << malo;
    }
    servicios.Mensajes.clear();
  }

  void Celdas(TGrid& g) {
    // Columns go from right to left. With five columns, 4 and 3 are both tried if they have
    // editors, and the row ends after the first editor found from column 2 down.
    for (int fila = g.FixedRows(); fila < g.RowCount(); ++fila)
      for (int col = g.ColCount() - 1; col >= g.FixedCols(); --col) {
        if (!usuario::ElegirCelda(g, col, fila, true)) continue;
        // Some tables open their editor on a double click and not on selection. Those that also
        // act on a single click are left alone.
        if (!usuario::EditorDe(g) && g.OnDblClick && !g.OnClick) usuario::DoblePulsar(g);
        auto* editor = dynamic_cast<TEdit*>(usuario::EditorDe(g));
        if (editor) Probar(*editor);
        if (editor && col < g.ColCount() - 2) break; // its neighbours are like it
      }
  }

  void Campos(TForm& form) {
    const auto controles = form.Controles();
    // Fields are entered as not reached even while hidden; try_emplace doesn't undo a true set
    // earlier. This is how the test learns of a field that no step brings into view.
    for (TObject* c : controles)
      if (EsCifra(*c)) todos.try_emplace(c->Name, false);
    for (TObject* c : controles) {
      auto* campo = dynamic_cast<TEdit*>(c);
      // Editors that lie over a table are left to Celdas, which knows how to open them. The label
      // is looked up before focusing, so a field already tried under it isn't entered again.
      if (campo && EsCifra(*c) && !c->ReadOnly() && !c->Cubre().tabla && c->Alcanzable() &&
          !probados.contains(c->Name + ("|" + NombreCampo(*c))) && usuario::Enfocar(*c))
        Probar(*campo);
      if (c->clase == Clase::Grid && c->Alcanzable()) Celdas(static_cast<TGrid&>(*c));
    }
  }

  // Choices that bring fields along.
  void Elecciones(TForm& form) {
    for (const char* nombre : {"RBTipoDistriACS", "RBTipoDistriACS2", "RBTipoDistriMixto", "RGEmisorMixto",
                               "RGCaudalMovido", "CBActividad"}) {
      TObject* c = form.Buscar(nombre);
      // Tries up to three items and stops at the first refused, looking for new fields after each
      // one.
      for (int i = 0; c && i < 3 && usuario::Elegir(*c, i); ++i) Campos(form);
    }
    for (const char* sombras : {"BB_O", "BB_SO", "BB_S", "BB_SE", "BB_E"})
      if (TObject* c = form.Buscar(sombras); c && usuario::Pulsar(*c)) {
        Campos(form);
        // BBObstaculos leads back from the shading of one orientation, so that the next button can
        // be pressed.
        usuario::Pulsar(*form.Buscar("BBObstaculos"));
      }
  }

  void Vista(TForm& form) {
    Campos(form);
    Elecciones(form);
    // Elegir refuses the index after the last row, which ends the loop; the rows needn't be
    // counted.
    for (TObject* c : std::vector(form.Controles()))
      if (c->clase == Clase::Tree || c->clase == Clase::ListView)
        for (int i = 0; usuario::Elegir(*c, i); ++i) Campos(form), Elecciones(form);
  }
  // The view as it opens is covered first, then the one behind each tab. In a TMarco the tabs of
  // PageControl1 are excluded, because they would open other pages.
  void Paginas(TForm& form) {
    const auto* pagina = dynamic_cast<TMarco*>(&form);
    Vista(form);
    for (TObject* c : std::vector(form.Controles()))
      if (c->clase == Clase::Tab && (!pagina || c->Parent() != &pagina->PageControl1) && usuario::Pulsar(*c))
        Vista(form);
  }
  // Each window must be left in the way that suits it, or the step that opened it would not go on:
  // pages through the title tab, the rest by closing.
  void Modal(TForm& form) override {
    Paginas(form);
    if (auto* pagina = dynamic_cast<TPagina*>(&form))
      usuario::Pulsar(pagina->TSTituloAutor);
    else
      usuario::Cerrar(form);
  }
};

// Every kind of element and of equipment, so that all fields can be seen.
void PonerDeTodo(Edificio& e, int uso, const char* tipologia, const char* solar) {
  // The general data are assigned first, because the systems added at the end take their default
  // values from the building.
  DatosGenerales d = e.ObtenerDatosGenerales();
  d.Tipologia_edificio = uso;
  d.Modo_Vision = VISION_COMPLETO;
  d.TipoVentilacion2 = VENT_MECANICA;
  d.ManejoVentilacion = AIRE_UTA;
  // From use 3 on the building is treated as tertiary, here and in the choice of generators below.
  d.Recuperador = uso >= 3 ? REC_ENTALPICO_BP : REC_SENSIBLE_BP;
  d.UTAHumectacion = HUM_AGUA;
  d.TipoCO2 = CO2_SONDA_FREE;
  d.Tipon50 = N50_MEDIDO;
  e.AsignarDatosGenerales(d);
  Ventilacion v = e.ObtenerVentilacion();
  v.UltimaTipologia = 5;
  e.AsignarVentilacion(v);
  Construccion c = e.ObtenerConstruccion();
  c.UltimoMuroExt = 4;
  c.UltimaCubiertaHz = c.UltimaCubiertaIncl = c.UltimoSueloTerreno = 2;
  c.UltimoMuroOtro = c.UltimaCubiertaOtra = c.UltimoSueloOtro = 1;
  c.Def_Puentes_termicos = 4; // typed
  c.Longitud_puentes_termicos_modo = PT_FACILITADOS;
  c.Tipo_aislamiento_suelo1 = c.Tipo_aislamiento_suelo2 = c.Tipo_aislamiento_suelo3 = AISL_PERIFERICO;
  e.AsignarConstruccion(c);
  for (int i = 0; i < Ranura::NUMERO; ++i) e.VaciarComposicion(i); // the U is typed
  Huecos& typed = *e.ObtenerHuecos(0);
  typed.Indice_tipo_cristal = 5;
  typed.Indice_marco = 7;
  typed.Indice_tipo_junta = 0;
  typed.Existe_Caja_persiana = 0;
  typed.Tipo_de_U_Caja_persiana = typed.Tipo_de_Vinf_Caja_persiana = 3;
  e.ObtenerHuecos(1)->Tipo_de_hueco = LUCERNARIO;
  while (e.NumeroSistemas()) e.EliminarSistema(0);
  for (const PanelEquipo& p : PANELES) {
    std::vector<std::string> generadores = TiposGenerador(p.servicio, tipologia, uso >= 3);
    // Turned into a string so that the text is compared and not the addresses.
    if (p.servicio == std::string(SERV_ACSCAL)) generadores.push_back(GEN_EST_AGUA); // of older files
    for (const std::string& generador : generadores) {
      auto sistema = CrearSistema(e, p.servicio, tipologia, generador);
      Instalaciones& equipo = *sistema->ObtenerInstalacion(0);
      // Keeps the equipment as it was made, since RellenarValoresDefecto is given both the former
      // state and the one with the options changed.
      const DatosInstalacion antes = equipo;
      equipo.TipoBC1 = BC_PARTIDA;
      equipo.Retorno = RET_CON;
      for (std::string* agua :
           {&equipo.Alimentacion, &equipo.Alimentacion2, &equipo.Alimentacion3, &equipo.Alimentacion4})
        *agua = solar;
      equipo.ConsumoEmisor = VENT_ANADIR;
      RellenarValoresDefecto(equipo, antes, p.servicio, e);
      e.AnadirSistema(sistema.release());
    }
  }
}

class Rechazos : public VentanaPrincipal {};

TEST_F(Rechazos, LoQueNoCabeSeDiceConSuNombre) {
  Rechazo rechazo(servicios);
  // No single building shows all the fields: the four differ in use, in typology and in the solar
  // supply. A field needs to be reached in one of them, as the record is shared.
  for (const auto& [uso, tipologia, solar] : {std::tuple(1, TIPOL_INDIVIDUAL, ALI_DIR_INTERCAMBIADOR),
                                              {0, TIPOL_INDIVIDUAL, ALI_DIR_INTERACUMULADOR},
                                              {2, TIPOL_INDIVIDUAL, ALI_REC_SOLAR},
                                              {5, TIPOL_CENTRALIZADA, ALI_REC_INTERACUMULADOR}}) {
    ASSERT_TRUE(Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/casa-nueva.xml", Apertura::Nuevo));
    PonerDeTodo(edificio(), uso, tipologia, solar);
    Form1->CargarPestanaTitulo();
    for (TObject* hoja : Form1->PageControl1.Hijos()) {
      usuario::Pulsar(*hoja);
      if (Form1->PageControl1.ActivePage() == hoja) rechazo.Paginas(*Form1);
    }
    usuario::Pulsar(Form1->TSTituloAutor);
    // The express definition belongs to the main window and has no tab of its own in the loop
    // above, so its fields are looked at here.
    usuario::Pulsar(Form1->SpeedButton16);
    rechazo.Campos(*Form1);
    usuario::Pulsar(Form1->BitBtn8);
  }
  for (const char* generador : {GEN_SPLIT, GEN_CALDERA}) {
    Instalaciones equipo;
    equipo.Seleccion = generador;
    AsignarCurvasDefecto(equipo);
    // Opens the window of curves, which Modal walks and closes; the two generators bring different
    // equipment to it.
    MostrarCurvasEquipo(equipo, 1, SERV_CALREF);
  }
  // The assignment inside the call sets the code of the enclosure and passes the same value on.
  Form1->AsignarGrupoComposicion(Form1->CodigoCerramiento = "MuroExt1");
  auto elector = CrearVentana(FMuros);
  elector->CBSubtipo.ItemIndex(1);
  elector->CargarComposicionesSubtipo(0);
  CrearVentana(FCrearMuro)->ShowModal();
  for (const auto& [catalogo, grupo] : {std::pair(0, 1), {1, 1}, {1, 2}}) { // a thickness, a material
    auto v = CrearVentana(FCrearMuro);
    v->DGCTE.ItemIndex(catalogo);
    // The handlers are called by hand after each index is set, in the order in which somebody
    // would choose: catalogue, group, then the new layer.
    v->DGCTEClick(nullptr);
    v->ComboBoxMaterial.ItemIndex(grupo);
    v->ComboBoxMaterialChange(nullptr);
    v->BBCrearCapaClick(nullptr);
    v->ShowModal();
  }
  // Judged after the last window, when each field has had its chances; a name still false was in
  // some window but out of reach throughout.
  for (const auto& [campo, si] : rechazo.todos) EXPECT_TRUE(si) << campo;
  EXPECT_GT(rechazo.probados.size(), 550u);
  // Where the caption beside a field isn't its name.
  for (const char* nombre :
       {"Enrenov|nº renov/hora finales", "Enrenov2|Ventilación (renov/h)", "EditTeminrec|Control del by-pass",
        "EditDDB|nº dormitorios", "sEspesor|Iluminación(%), 24h"})
    EXPECT_TRUE(rechazo.probados.contains(nombre)) << nombre;
}

} // namespace
