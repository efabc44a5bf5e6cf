// The row in hand on the pages of walls, roofs and floors: its kind, its layers, and the way to the database.
#include "Edificio/textos.h"
#include "plataforma/controles/tabla.h"
#include "Uedificio/cerramientos.h"
#include "Uform1/Uform1.h"
#include "Umuros/ficha.h"
#include "Umuros/Umuros.h"
#include <algorithm>

namespace {

// The answer of a search: the page, the construction and the slot that indexes RANURAS. When
// nothing matches, the pointers stay null and the slot is -1, so callers test a pointer before
// they use the rest.
struct Renglon {
  const PaginaCerramientos* pagina = nullptr;
  const Cerramiento* cerramiento = nullptr;
  int ranura = -1;
};

// Goes through pages, families, constructions and up to five types, and returns the first match. A
// type without a U field ends the row, so the types of a construction have to be filled from the
// front without gaps.
template <class F> Renglon BuscarRenglon(F es) {
  for (const PaginaCerramientos& p : PAGINAS_CERRAMIENTOS)
    for (const Familia& familia : p.familias)
      for (const Cerramiento& c : familia.cerramientos)
        for (int t = 0; t < 5 && c.u[t]; ++t)
          if (es(c, t)) return {&p, &c, c.fila.ranuras[t]};
  return {};
}

// Finds the row that owns a control, be it the U, the name, the base, the checked U or one of the
// measures. Members that a row lacks are null and are passed over before the address is compared.
Renglon RenglonDe(TDefEdificio& v, const TObject* control) {
  const auto es = [&](auto miembro) { return miembro && &(v.*miembro) == control; };
  return BuscarRenglon([&](const Cerramiento& c, int t) {
    return es(c.u[t]) || es(c.nombre[t]) || es(c.base[t]) || es(c.uComprobada[t]) ||
           std::ranges::any_of(c.medidas, [&](const Medida& m) { return es(m.campo[t]); });
  });
}

// Pixels: the drawing and the list of layers have their room beside the types, so that nothing moves when
// another row is taken in hand.
constexpr int ANCHO_DIBUJO = 240, ANCHO_CAPAS = 420, ENTRE = 8, ALTO_LINEA = 15, MAXIMO_LINEAS = 10;
constexpr int ANCHO_APRETADO = 300, DIBUJO_APRETADO = 165, LINEAS_APRETADAS = 6;

// More than two types side by side leave little room.
bool Apretada(TDefEdificio& v, const PaginaCerramientos& p) {
  int cajas = 0;
  // The last family is left out of the count. Only boxes visible at the moment count, so the
  // answer can change when the types shown change.
  for (std::size_t i = 0; i + 1 < p.familias.size(); ++i)
    for (auto caja : p.familias[i].caja) cajas += caja && (v.*caja).Visible();
  return cajas > 2;
}

} // namespace

void TDefEdificio::MostrarCerramientos() {
  const PaginaCerramientos& p = PaginaEnVista();
  (this->*p.enMano).Caption("");
  for (auto imagen : p.imagen) (this->*imagen).Hide();
  (this->*p.seccion).Hide();
  (this->*p.capas).Hide();
  RefrescarCerramientos();
}

void TDefEdificio::ReservarSeccion() {
  const PaginaCerramientos& p = PaginaEnVista();
  // The roomy width is 420 + 8 + 240 = 668, for the layers, the gap and the drawing; the tight one
  // is 300.
  const int ancho = Apretada(*this, p) ? ANCHO_APRETADO : ANCHO_CAPAS + ENTRE + ANCHO_DIBUJO;
  (this->*p.enMano).SetBounds(-1, -1, ancho, -1);
}

void TDefEdificio::MostrarFila(const TObject* control) {
  const Renglon renglon = RenglonDe(*this, control);
  // A control that belongs to no row leaves the drawing and the layers as they are.
  if (!renglon.cerramiento) return;
  const bool apretada = Apretada(*this, *renglon.pagina);
  // A page has a roomy and a tight picture. Both are hidden first, so that at most one is seen,
  // and none if the row has no drawing or its file does not load.
  for (auto imagen : renglon.pagina->imagen) (this->*imagen).Hide();
  if (const char* nombre = renglon.cerramiento->imagen)
    if (auto dibujo = Bitmap::Cargar(RutaDatos(std::string("bmp/") + nombre + ".bmp"))) {
      TImage& imagen = this->*renglon.pagina->imagen[apretada];
      const int ancho = apretada ? DIBUJO_APRETADO : ANCHO_DIBUJO;
      // Multiplying before dividing keeps the proportion in whole numbers: a bitmap of 480 by 300
      // shown 240 wide becomes 300 * 240 / 480 = 150 high. The size is read here because the next
      // line moves the bitmap away.
      imagen.SetBounds(-1, -1, ancho, dibujo->Alto() * ancho / dibujo->Ancho());
      imagen.Picture(std::move(*dibujo));
      imagen.Show();
    }
  DibujarComposicion(RANURAS[renglon.ranura].codigo);
}

void TDefEdificio::CerramientoClick(TObject* Sender) {
  MostrarFila(Sender);
  EODClick(Sender);
}

void TDefEdificio::SBCerramientoClick(TObject* Sender) {
  const int ranura = RenglonDe(*this, Sender).ranura;
  const bool otra = AbrirBaseDatosComposicion(RANURAS[ranura].codigo);
  // The row is refreshed and shown again even if the window reports no change; only the handling
  // of the focus depends on that.
  RefrescarCerramientos();
  MostrarFila(Sender);
  if (!otra) return;
  EODClick(Sender);
  // If the focus is already in this row there is nothing to move.
  if (RenglonDe(*this, ActiveControl()).ranura == ranura) return;
  // Behind a construction comes its row's first figure, or its U if there is none to type.
  const auto& filas = Sender->Parent()->Hijos();
  TObject* suya = nullptr;
  // Searches the controls after the button up to the next Consulta button, where another row
  // begins. The first reachable field that can be typed in takes the focus at once; the first
  // read-only one is remembered in case there is no other.
  for (auto c = std::ranges::find(filas, Sender) + 1; c != filas.end() && !(*c)->Es(tabla::Consulta); ++c) {
    if ((*c)->clase != Clase::Edit || !(*c)->Alcanzable()) continue;
    if (!(*c)->ReadOnly()) return (*c)->SetFocus();
    if (!suya) suya = *c;
  }
  if (suya) suya->SetFocus();
}

bool TDefEdificio::AbrirBaseDatosComposicion(const std::string& codigo) {
  // The figure being typed is settled before the other window opens, so that it works on the
  // current building.
  ConfirmarEdicionPendiente();
  Form1->CodigoCerramiento = codigo;
  Form1->AsignarGrupoComposicion(codigo);
  const auto ventana = CrearVentana(FMuros);
  ventana->ShowModal();
  return ventana->Cambiada;
}

void TDefEdificio::DibujarComposicion(const std::string& codigo) {
  Form1->CodigoCerramiento = codigo;
  const std::string grupo = Form1->AsignarGrupoComposicion(codigo);
  const int ranura = IndiceRanura(codigo);
  const Renglon renglon =
      BuscarRenglon([&](const Cerramiento& c, int t) { return c.fila.ranuras[t] == ranura; });
  // The code and group in Form1 have been set by now, even if no page shows this slot.
  if (!renglon.pagina) return;
  const composicion& c = *EdificioActivo()->ObtenerComposicion(ranura);
  TImage& seccion = this->*renglon.pagina->seccion;
  TMemo& capas = this->*renglon.pagina->capas;
  const bool conCapas = c.NumeroCapas() > 0;
  seccion.Visible(conCapas);
  capas.Visible(conCapas);
  (this->*renglon.pagina->enMano).Caption(conCapas ? c.Nombre : SIN_DEFINIR);
  if (!conCapas) return;

  std::vector<Capa> lista;
  for (const material* m : c.Capas) lista.push_back(CapaDeMaterial(*m));
  MostrarCapas(lista, Composiciones(grupo), seccion, capas);
  const bool apretada = Apretada(*this, *renglon.pagina);
  // In the tight layout the section takes what the drawing leaves: 300 - 8 - 165 = 127.
  seccion.SetBounds(-1, -1, apretada ? ANCHO_APRETADO - ENTRE - DIBUJO_APRETADO : -1, -1);
  // The count is taken after MostrarCapas has filled the list. Twelve lines are cut to 10 in the
  // roomy layout, giving a height of 10 * 15 + 20 = 170, and to 6 in the tight one, giving 110.
  const int lineas = std::min(int(capas.Lines().size()), apretada ? LINEAS_APRETADAS : MAXIMO_LINEAS);
  capas.SetBounds(-1, -1, apretada ? ANCHO_APRETADO : ANCHO_CAPAS, lineas * ALTO_LINEA + 20);
}
