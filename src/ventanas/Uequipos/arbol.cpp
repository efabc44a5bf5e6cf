// Tree of systems: choosing, creating and deleting them.
#include "calculo/calculo.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "calculo/validacion.h"
#include "Edificio/textos.h"
#include "Uequipos/sistemas.h"
#include "Uequipos/Uequipos.h"
#include "Uform1/Uform1.h"

namespace {
// Position 0 of the group is the centralised one. Anything else counts as individual, even -1 when
// no item is chosen.
const char* TextoTipologiaInstalacion(const TRadios& grupo) {
  return grupo.ItemIndex() == 0 ? TIPOL_CENTRALIZADA : TIPOL_INDIVIDUAL;
}
} // namespace

// The tree is filled before the node is shown, because MostrarNodoSeleccionado works from whatever
// LVSistemas has selected at that moment.
void TTEquipos::RefrescarInstalaciones() {
  const DatosGenerales& datos = EdificioActivo()->ObtenerDatosGenerales();
  RGModo_Vision2.ItemIndex(datos.Modo_Vision != VISION_SIMPLIFICADO);
  RGTipologiaInstalacion.Visible(!datos.EsUnifamiliar());
  RellenarArbolSistemas();
  MostrarNodoSeleccionado();
}

// The chosen node is kept by its position, not by its system, and has to be read before Clear. A
// position beyond the new end falls back to 0: node 7 of a tree that now has 5 nodes becomes node
// 0.
void TTEquipos::RellenarArbolSistemas() {
  const Edificio& edificio = *EdificioActivo();
  const int elegido = LVSistemas.Selected();
  LVSistemas.Clear();
  for (TTree::Nodo& nodo : ArbolSistemas(edificio)) LVSistemas.Add(nodo.Level, std::move(nodo.Text));
  LVSistemas.FullExpand();
  LVSistemas.Selected(elegido >= 0 && elegido < LVSistemas.Count() ? elegido : 0);
  const std::string problema = ValidarProyecto(edificio);
  PCongruente.Visible(problema.starts_with(EQUIPOS_INCOHERENTES));
  PCongruente.Caption(problema);
}

void TTEquipos::SeleccionarNodo(int posicion) {
  LVSistemas.Selected(posicion);
  MostrarNodoSeleccionado();
}

// Handlers stay silent while the controls are set, so ActualizarTiposGeneradorCreacion is called
// by hand after the typology changes. SistemaEnEditor comes first because the steps below test it
// and use it, less one, as an index.
void TTEquipos::MostrarNodoSeleccionado() {
  const Silencio silencio(this);
  const int nodo = LVSistemas.Selected();
  SistemaEnEditor = SistemaDelNodo(nodo, *EdificioActivo());
  PCrear.Visible(nodo <= 0);
  if (nodo <= 0) {
    RGTipologiaInstalacion.ItemIndex(1);
    ActualizarTiposGeneradorCreacion();
  } else if (SistemaEnEditor > 0) { // the next one is of its kind, unless somebody chooses another
    // The panel's number doubles as the item of RGTipoServicio: ACS is 3 and chooses item 3.
    // Ninguno and T have no item there. CBRaiz need not be refilled, since PCrear is hidden now
    // and a return to node 0 refills it.
    const Panel panel = PanelDe(EdificioActivo()->ObtenerSistema(SistemaEnEditor - 1)->Tipo_sistema);
    if (panel != Panel::Ninguno && panel != Panel::T) RGTipoServicio.ItemIndex(int(panel));
  }
  GroupBox4.Visible(SistemaEnEditor > 0);
  GBVentilacion.Visible(EsVentilacion(nodo, *EdificioActivo()));
  if (GBVentilacion.Visible()) RefrescarVentilacion();
  CargarInstalacion();
  ColocarPanelesEquipo();
}

// The item of RGTipoServicio indexes PANELES directly, so one must be chosen. The generator goes
// back to the first of the new list.
void TTEquipos::ActualizarTiposGeneradorCreacion() {
  CBRaiz.Items(TiposGenerador(PANELES[RGTipoServicio.ItemIndex()].servicio,
                              TextoTipologiaInstalacion(RGTipologiaInstalacion),
                              EdificioActivo()->ObtenerDatosGenerales().EsTerciario()));
  CBRaiz.ItemIndex(0);
}

// All objections are told one by one before giving up, and nothing in the building changes until
// every check has passed.
void TTEquipos::BitBtn3Click(TObject*) {
  Edificio& edificio = *EdificioActivo();
  const std::string servicio = PANELES[RGTipoServicio.ItemIndex()].servicio,
                    tipologia = TextoTipologiaInstalacion(RGTipologiaInstalacion);
  const std::vector<std::string> objeciones = ObjecionesSistema(edificio, servicio, tipologia, CBRaiz.Text());
  for (const std::string& texto : objeciones) servicios().Mensaje(texto, "AVISO");
  if (!objeciones.empty()) return;
  if (!(edificio.ObtenerRecinto(0)->Suelo_habitable_m2 > 0)) {
    servicios().Mensaje("La superficie acondicionada tiene que ser mayor que cero. No se crea el sistema",
                        "Valor incorrecto");
    return;
  }
  // Read before the new system is added: PonerCaptadores needs the state from before it.
  const int sol = SistemaSolar(edificio);
  edificio.AnadirSistema(CrearSistema(edificio, servicio, tipologia, CBRaiz.Text()).release());
  PonerCaptadores(sol); // one kind of store always takes sun
  EquiposCambiados();
  RellenarArbolSistemas();
  SeleccionarNodo(NodoEquipo(edificio.NumeroSistemas()));
  LVSistemas.SetFocus(); // its button has gone
}

void TTEquipos::BBEliminaServicioClick(TObject*) {
  Edificio& edificio = *EdificioActivo();
  if (SistemaEnEditor == 0) return;
  const SistemaResidencial& sistema = *edificio.ObtenerSistema(SistemaEnEditor - 1);
  if (sistema.NumeroInstalaciones() > 0 &&
      servicios().Mensaje("¿Eliminar \"" + sistema.Rotulo() + "\" con los datos de su equipo?", "AVISO",
                          Botones::AceptarCancelar) != Respuesta::Aceptar)
    return;
  // The index counts from 0, so system 3 is removed at 2. The reference sistema must not be used
  // after this line.
  edificio.EliminarSistema(SistemaEnEditor - 1);
  SistemaEnEditor = 0;
  EquiposCambiados();
  RellenarArbolSistemas();
  SeleccionarNodo(std::max(NodoEquipo(edificio.NumeroSistemas()), 1)); // without systems: the ventilation
}

void TTEquipos::RGModo_Vision2Click(TObject*) {
  DatosGenerales datos = EdificioActivo()->ObtenerDatosGenerales();
  datos.Modo_Vision = RGModo_Vision2.ItemIndex() == 0 ? VISION_SIMPLIFICADO : VISION_COMPLETO;
  // Assigned directly and not through CambiarDatosGenerales, which drops results when the data
  // differ: only the view changes here.
  EdificioActivo()->AsignarDatosGenerales(datos);
  ColocarPanelesEquipo();
}

// The flag is set before the panels are laid out again. Opening with SBOjoAbierto2 focused, for
// example, leaves the focus on SBOjoCerrado2; a pair without the focus is left alone.
void TTEquipos::AbrirOjo(bool si) {
  MostrarDetalleEquipo = si;
  ColocarPanelesEquipo();
  ColocarDetalleSolar();
  // Each takes the other's place, and the focus with it.
  for (auto [ver, quitar] : {std::pair(&SBOjoAbierto, &SBOjocerrado),
                             {&SBOjoAbierto2, &SBOjoCerrado2},
                             {&SBOjoAbierto3, &SBOjoCerrado3}})
    if ((si ? ver : quitar)->Focused()) (si ? quitar : ver)->SetFocus();
}
