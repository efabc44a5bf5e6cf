// The equipment in the editor: shown, laid out and stored by the tables of campos_equipo and
// disposicion_equipo.
#include "calculo/calculo.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "Edificio/clases_generador.h"
#include "Uequipos/sistemas.h"
#include "Uequipos/Uequipos.h"
#include "Uform1/campos.h"
#include "Uform1/Uform1.h"

namespace {
// Systems count from 1 here and 0 means none. An upper limit isn't checked, so the number must
// come from a valid selection.
Panel PanelDelSistema(int sistema) {
  return sistema ? PanelDe(EdificioActivo()->ObtenerSistema(sistema - 1)->Tipo_sistema) : Panel::Ninguno;
}

// Lines on white: the darker of both pixels.
void Continuar(TImage& imagen, const std::string& esquema, int desde) {
  const std::optional<Bitmap> otro = Bitmap::Cargar(RutaDatos("bmp/Equipos/" + esquema + ".bmp"));
  // The base is the picture that MostrarEsquema has loaded. If that one is hidden or empty, or the
  // second file can't be loaded, the image stays as it was.
  if (!imagen.Visible() || !imagen.Picture() || !otro) return;
  Bitmap b = *imagen.Picture();
  // Covers just the area both pictures share. The minimum is taken for each 8-bit channel:
  // 0x00ffff and 0xff0000 give black, where comparing whole pixels would keep 0x00ffff. The top
  // byte stays that of the base.
  for (int y = desde; y < std::min(b.Alto(), otro->Alto()); ++y)
    for (int x = 0; x < std::min(b.Ancho(), otro->Ancho()); ++x)
      for (std::uint32_t canal : {0xffu, 0xff00u, 0xff0000u})
        b.Punto(x, y) = (b.Punto(x, y) & ~canal) | std::min(b.Punto(x, y) & canal, otro->Punto(x, y) & canal);
  imagen.Picture(std::move(b));
}
} // namespace

// Null when no system is selected, when it has no installation, or when its service has no panel,
// so callers test it first. Otherwise it is the system's first installation itself, and writing
// through the pointer changes the building.
Instalaciones* TTEquipos::EquipoEnEditor() const {
  if (SistemaEnEditor < 1 || SistemaEnEditor > EdificioActivo()->NumeroSistemas()) return nullptr;
  SistemaResidencial& s = *EdificioActivo()->ObtenerSistema(SistemaEnEditor - 1);
  return s.NumeroInstalaciones() && PanelDe(s.Tipo_sistema) != Panel::Ninguno ? s.ObtenerInstalacion(0)
                                                                              : nullptr;
}

// From the record to the controls; GuardarInstalacion goes the other way. It doesn't decide what
// is visible: ColocarPanelesEquipo does that, and comes afterwards because it needs the conModelo
// set by RellenarMarcas.
void TTEquipos::CargarInstalacion() {
  RellenarMarcas();
  const Instalaciones* equipo = EquipoEnEditor();
  if (!equipo) return;
  const Silencio silencio(this);
  const Panel panel = PanelDelSistema(SistemaEnEditor);
  const std::string& servicio = PANELES[int(panel)].servicio;
  const bool terciario = EdificioActivo()->ObtenerDatosGenerales().EsTerciario();
  // Skips the panels outside the mask, which have no control of that pattern.
  const auto lista = [&](const char* patron, unsigned paneles, std::vector<std::string> items) {
    if (Tiene(paneles, panel)) Control<TList>(NombreControl(patron, panel)).Items(std::move(items));
  };
  lista("CBRaiz*", 63, TiposGenerador(servicio, equipo->TipoInstalacionesG, terciario));
  // The emitters on offer depend on the selected generator, so they are worked out again at every
  // load.
  const std::vector<std::string> emisores = EmisoresGenerador(servicio, equipo->Seleccion, terciario);
  lista("RGEmisor*", 63 & ~En(Panel::ACS), emisores);
  lista("RGEmisor*VRV", En(Panel::CaleRefri, Panel::Refri, Panel::Cale), emisores);
  // The values go in last, once the lists hold the items they are chosen from.
  CargarEquipo(*this, panel, *equipo);
}

// Also runs without equipment: the panel is then Ninguno, which matches none of the six, so all of
// them and the pumps are hidden.
void TTEquipos::ColocarPanelesEquipo() {
  GBEquiposMarca.Hide(); // a choice of a model ends here
  const Instalaciones* equipo = EquipoEnEditor();
  const Panel panel = equipo ? PanelDelSistema(SistemaEnEditor) : Panel::Ninguno;
  for (int i = 0; i < 6; ++i) {
    TObject* const suyo = Buscar(NombreControl("Generador*", Panel(i)));
    suyo->Visible(Panel(i) == panel);
    // There is one pump box for all panels, and it moves to the one in use.
    if (Panel(i) == panel && PBombas.Parent() != suyo) PBombas.Parent(suyo);
  }
  const DatosGenerales& datos = EdificioActivo()->ObtenerDatosGenerales();
  const bool simplificado = datos.Modo_Vision == VISION_SIMPLIFICADO;
  // The eye exists only in the simplified view, and just one of its two buttons shows at a time.
  // The complete view counts as detailed whatever MostrarDetalleEquipo holds.
  SBOjoAbierto.Visible(simplificado && !MostrarDetalleEquipo);
  SBOjocerrado.Visible(simplificado && MostrarDetalleEquipo);
  MostrarHojas();
  PBombas.Visible(equipo);
  if (!equipo) return;

  const DisposicionEquipo d = DisponerEquipo(panel, *equipo,
                                             {.tipologia = datos.Tipologia_edificio,
                                              .viviendasBloque = datos.NVBloqueF,
                                              .detalle = !simplificado || MostrarDetalleEquipo,
                                              .marcas = Form1->ElegirMarcaEquipos,
                                              .curvas = Form1->UsarCurvasEquipos,
                                              .conModelo = conModelo});
  // Buscar's result is used unchecked here and below, so each name in the tables has to match a
  // control of the window.
  for (const auto& [control, si] : d.visibles) Buscar(control)->Visible(si);
  for (const auto& [control, texto] : d.rotulos) Buscar(control)->Caption(texto);
  for (const auto& [control, esquema] : d.esquemas) MostrarEsquema(Control<TImage>(control), esquema);
  // Has to follow the loading of the pictures, which would wipe out the pipes drawn over them.
  for (const auto& [control, esquema, desde] : d.pasos) Continuar(Control<TImage>(control), esquema, desde);
  // Marks the figures that the simplified view works out by itself; in the complete view the same
  // call takes the mark off.
  for (const NumeroEquipo& n : NumerosEquipo())
    if (Tiene(n.paneles & n.fijo, panel))
      PonerCalculado(*Buscar(NombreControl(n.control, panel)), simplificado);
  PonerCalculado(*Buscar(NombreControl("ENEquipos*", panel)), d.unidadesFijas);
  CargarBombas(d);
}

// An empty name hides the image, which clears the scheme of the equipment shown before.
void TTEquipos::MostrarEsquema(TImage& imagen, const std::string& nombre) {
  imagen.Visible(!nombre.empty());
  if (nombre.empty()) return;
  try {
    imagen.LoadFromFile(RutaDatos("bmp/Equipos/" + nombre + ".bmp"));
  } catch (const std::exception& e) {
    // A picture that fails to load is hidden, and Continuar then passes over it. Just the first
    // failure is told, as faltaEsquema silences the following ones.
    imagen.Hide();
    if (!faltaEsquema) servicios().Mensaje(e.what(), "AVISO");
    faltaEsquema = true;
  }
}

void TTEquipos::GuardarInstalacion() {
  Instalaciones* equipo = EquipoEnEditor();
  if (!equipo) return;
  // Copied before GuardarEquipo writes on the record, since the recalculation needs both states.
  const DatosInstalacion antes = *equipo;
  const bool cambia = GuardarEquipo(*this, PanelDelSistema(SistemaEnEditor), *equipo);
  // GuardarBombas stands first so that it runs every time; after cambia, the short circuit would
  // skip the pumps whenever another field had changed.
  if (GuardarBombas(*equipo) || cambia) RecalcularValoresDefecto(antes);
}

// For the choices that lay out the installation. The new choice is written on the record first and
// taken back if the system can't have it.
void TTEquipos::CambioControlEquipo(TObject* Sender) {
  Instalaciones* equipo = EquipoEnEditor();
  if (!equipo) return;
  const DatosInstalacion antes = *equipo;
  // Read before GuardarEleccion alters the record, because PonerCaptadores is given the former
  // arrangement.
  const int sol = SistemaSolar(*EdificioActivo());
  if (!GuardarEleccion(*this, PanelDelSistema(SistemaEnEditor), *equipo, Sender->Name)) return;
  // Objections are looked for only when the generator itself has changed, and to one of the
  // seasonal classes.
  if (equipo->Seleccion != antes.Seleccion && ClaseDe(equipo->Seleccion).Estacional()) {
    const SistemaResidencial& sistema = *EdificioActivo()->ObtenerSistema(SistemaEnEditor - 1);
    const std::vector<std::string> objeciones = ObjecionesSistema(
        *EdificioActivo(), sistema.Tipo_sistema, equipo->TipoInstalacionesG, equipo->Seleccion, &sistema);
    if (!objeciones.empty()) {
      // The cast restores the data part of the record and leaves the rest of Instalaciones alone.
      // The reload below is needed because the control still shows the refused choice.
      static_cast<DatosInstalacion&>(*equipo) = antes;
      servicios().Mensaje(objeciones[0], "AVISO");
      return CargarInstalacion();
    }
  }
  PonerCaptadores(sol);
  // With true the dependent values are filled in even in the complete view, which otherwise leaves
  // them to the user.
  RecalcularValoresDefecto(antes, true);
}

// The record in the editor has changed: what hangs on that follows, and all of it shows.
void TTEquipos::RecalcularValoresDefecto(const DatosInstalacion& antes, bool eleccion) {
  // Dereferenced without a test: callers must have made sure that there is equipment in the
  // editor.
  Instalaciones& equipo = *EquipoEnEditor();
  Edificio& edificio = *EdificioActivo();
  const std::string& servicio = edificio.ObtenerSistema(SistemaEnEditor - 1)->Tipo_sistema;
  if (eleccion || edificio.ObtenerDatosGenerales().Modo_Vision == VISION_SIMPLIFICADO)
    for (const std::string& aviso : RellenarValoresDefecto(equipo, antes, servicio, edificio))
      servicios().Mensaje(aviso, "AVISO");
  else // who sees every figure types them all
    DimensionarBombas(equipo, servicio, edificio);
  EquiposCambiados();
  RellenarArbolSistemas();
  // Loading comes before laying out, which uses the conModelo that loading refreshes.
  CargarInstalacion();
  ColocarPanelesEquipo();
}
