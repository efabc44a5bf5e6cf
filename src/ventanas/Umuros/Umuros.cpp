/*
 * Lists the constructions of one database group next to the one the element already has, and lets
 * the user assign, remove, add, delete or reorder them. Grid row i shows soluciones[i]; edits go
 * to the database first and CargarComposicionesSubtipo then reloads list, grid and buttons
 * together. Index 0 of the subtype combo lists the whole group and allows no edits, since these
 * need one subtype. Cambiada is set when the element's slot has been written or emptied. A pointer
 * from Elegida points into soluciones, so it must not be used after a reload.
 */
#include "Umuros/Umuros.h"
#include "Edificio/Edificio.h"
#include "plataforma/numero.h"
#include "Ucrearmuro/Ucrearmuro.h"
#include "Uform1/Uform1.h"
#include "Ufunbas/codigos.h"
#include "Umuros/ficha.h"
#include <algorithm>
#include <cmath>

TFMuros* FMuros = nullptr;

TFMuros::TFMuros() { Maximizada = OcupaVentana = true; }
TFMuros::~TFMuros() = default;

#define VENTANA TFMuros
#define TABLA "Umuros/Umuros.tabla"
#include "plataforma/controles/montar.inc"

namespace {

// Section, layers and figures of one construction.
struct Ficha {
  // The controls are held by reference and a Ficha lives for one call. Both uses fill it by
  // position, so the order of these members must match their braces.
  TImage& imagen;
  TLabel &u, &peso;
  TMemo& lineas;
  void Mostrar(const std::vector<Capa>& capas, const Composiciones& base, float valorU) {
    MostrarCapas(capas, base, imagen, lineas);
    u.Caption("U = " + FormatearDecimal(valorU, 2) + " W/m2K");
    peso.Caption("Peso = " + FormatearDecimal(CalcularTotales(capas, base.he, base.hi).peso, 0) + " kg/m2");
  }
};

} // namespace

// The result can be negative when the element has no slot for a construction; Asignada and
// BitBtnBaseDatosClick test for that before using it.
int TFMuros::Ranura() const { return TFunBas::IndiceTipoCerramiento(Form1->CodigoCerramiento); }

const Solucion* TFMuros::Elegida() const {
  const int fila = SG_Compo.Row();
  // The grid keeps one blank row when the list is empty, so row 0 may have no solution behind it.
  return fila < int(soluciones.size()) ? &soluciones[fila] : nullptr;
}

void TFMuros::FormCreate(TObject*) {
  Caption("Elección de cerramientos");
  SG_Compo.RowSelect = true;
  SG_Compo.ColWidth(0, 480);
  SG_Compo.ColWidth(1, 60);
  CargarSubtipos();
  CBSubtipo.ItemIndex(0);
  CargarComposicionesSubtipo(0);
  MostrarCerramientoAsignado();
}

void TFMuros::FormShow(TObject*) { SG_Compo.SetFocus(); }

void TFMuros::CargarSubtipos() {
  std::vector<std::string> nombres = Composiciones(Form1->GrupoComposicion).Subtipos();
  // Must stay at index 0: SubtipoElegido takes any index above 0 as a real subtype and returns an
  // empty text for this one.
  nombres.insert(nombres.begin(), "Todos");
  CBSubtipo.Items(nombres);
}

// That of the element in hand as the database would hold it; nothing when it has none.
std::optional<Solucion> TFMuros::Asignada() const {
  // The slot is tested first, so a negative one never reaches ObtenerComposicion.
  const composicion* c = Ranura() < 0 ? nullptr : EdificioActivo()->ObtenerComposicion(Ranura());
  if (!c || c->NumeroCapas() == 0) return {};
  // The position -1 marks a solution that doesn't come from the database. BitBtnBaseDatosClick
  // relies on it to avoid assigning the element its own construction again.
  Solucion suya{"", -1, c->Nombre, {}, c->U_W_m2K, 0};
  for (const material* m : c->Capas) suya.capas.push_back(CapaDeMaterial(*m));
  return suya;
}

// Among all of them the element's own is chosen; one that this machine's database lacks stands first.
void TFMuros::CargarComposicionesSubtipo(int fila) {
  soluciones = Composiciones(Form1->GrupoComposicion).Lista(SubtipoElegido());
  if (const auto suya = SubtipoElegido().empty() ? Asignada() : std::nullopt) {
    const auto igual = [&](const Solucion& s) {
      // The name alone isn't enough, because the same name may stand for other layers. Material
      // and thickness must be equal layer by layer, while resistances may differ by rounding:
      // 0.180 and 0.181 match, 0.180 and 0.183 don't.
      return s.nombre == suya->nombre &&
             std::ranges::equal(s.capas, suya->capas, [](const Capa& a, const Capa& b) {
               return a.especificacion == b.especificacion && a.Espesor() == b.Espesor() &&
                      std::abs(a.Resistencia() - b.Resistencia()) < 0.002f;
             });
    };
    const auto hallada = std::ranges::find_if(soluciones, igual);
    // The row is worked out before the insertion below, which would invalidate the iterator. When
    // nothing matches, row 0 is where the element's own construction is about to go.
    fila = hallada == soluciones.end() ? 0 : int(hallada - soluciones.begin());
    if (hallada == soluciones.end()) soluciones.insert(soluciones.begin(), *suya);
  }
  SG_Compo.Clear();
  // At least one row is kept, which also keeps the upper bound of the clamp below from going under
  // 0.
  SG_Compo.Size(2, std::max(int(soluciones.size()), 1));
  for (std::size_t i = 0; i < soluciones.size(); ++i) {
    SG_Compo.Cells(0, int(i), soluciones[i].nombre);
    SG_Compo.Cells(1, int(i), FormatearDecimal(soluciones[i].U, 2));
  }
  // Callers may pass a row past the end to mean the last one, or keep an old row after the list
  // has shrunk.
  SG_Compo.Row(std::clamp(fila, 0, SG_Compo.RowCount() - 1));
  MostrarCerramientoElegido();
}

void TFMuros::MostrarCerramientoElegido() {
  const Solucion* s = Elegida();
  const bool todos = SubtipoElegido().empty();
  const int n = int(soluciones.size()), fila = SG_Compo.Row();
  SUbClasificacion.Visible(todos);
  SUbClasificacion.Text(s ? s->subtipo : "");
  // The arrows work inside a subtype: the first row has no way up and the last no way down. In the
  // full list neighbours may belong to different subtypes, so both are hidden.
  SBMoverDatoCerramientoArriba.Visible(!todos && fila > 0);
  SBMoverDatoCerramientoAbajo.Visible(!todos && fila < n - 1);
  BBEliminar.Visible(!todos && n > 1); // a subtype never loses its last one
  GroupBox3.Visible(s);
  BitBtnBaseDatos.Enabled(s);
  if (!s) return;
  GroupBox3.Caption(s->nombre);
  Ficha{ImageBaseDatosCerra, LUElegido, LPesoElegido, Cerramiento}.Mostrar(
      s->capas, Composiciones(Form1->GrupoComposicion), s->U);
}

void TFMuros::MostrarCerramientoAsignado() {
  const auto suya = Asignada();
  GroupBox1.Visible(suya.has_value());
  BitBtn2.Visible(suya.has_value());
  if (!suya) return;
  GroupBox1.Caption("Cerramiento asignado en el edificio:  " + suya->nombre);
  Ficha{ImageBaseDatosCerraEdificio, LUElegidoEdificio, LPesoElegidoEdificio, CerramientoEdificio}.Mostrar(
      suya->capas, Composiciones(Form1->GrupoComposicion), suya->U);
}

// The chosen solution is read by Mover before the reload replaces soluciones, because arguments
// are evaluated before the call. The row that Mover returns is the one chosen afterwards.
void TFMuros::MoverComposicionBD(int paso) {
  if (const Solucion* s = Elegida())
    CargarComposicionesSubtipo(Composiciones(Form1->GrupoComposicion).Mover(*s, paso));
}

void TFMuros::BitBtnAnadirNuevoCerraClick(TObject*) {
  if (SubtipoElegido().empty()) {
    servicios().Mensaje(
        "Se debe especificar/elegir un determinado subtipo. En cada subtipo siempre debe existir "
        "como mínimo una composición",
        " ");
    return;
  }
  // Clears the answer of an earlier visit; otherwise closing the builder without storing would
  // look like a new construction.
  RespuestaCreacion.clear();
  CrearVentana(FCrearMuro)->ShowModal();
  const bool creada = RespuestaCreacion == "Aceptar"; // it stands last
  // The size is that of the list before the reload. With 4 solutions in rows 0 to 3 the new one
  // lands in row 4; if nothing was created, the present row stays chosen.
  CargarComposicionesSubtipo(creada ? int(soluciones.size()) : SG_Compo.Row());
}

void TFMuros::SpeedButton1Click(TObject*) {
  const std::string subtipo = SubtipoElegido();
  if (subtipo.empty()) {
    servicios().Mensaje("Se debe especificar/elegir un determinado subtipo. En el se almacenará", " ");
    return;
  }
  if (const auto suya = Asignada())
    Composiciones(Form1->GrupoComposicion).Anadir(subtipo, suya->nombre, suya->capas);
  // As above, the old size points at the row just added. If the element had nothing to store, the
  // clamp turns it into the last existing row.
  CargarComposicionesSubtipo(int(soluciones.size()));
}

void TFMuros::BBEliminarClick(TObject*) {
  const Solucion* s = Elegida();
  if (!s || servicios().Mensaje("¿Eliminar \"" + s->nombre + "\" de la base de datos?", "AVISO",
                                Botones::AceptarCancelar) != Respuesta::Aceptar)
    return;
  // The solution must be deleted before the reload, since s points into the list that the reload
  // replaces.
  Composiciones(Form1->GrupoComposicion).Eliminar(*s);
  CargarComposicionesSubtipo(0);
}

void TFMuros::BitBtn5Click(TObject*) {
  Explicar(
      "Las soluciones constructivas por defecto del programa en su biblioteca son las habituales de cada "
      "época. Se pueden crear soluciones de usuario. Los materiales constructivos que aparecen corresponden "
      "al Catálogo de Elementos Constructivos del CTE. Se pueden crear materiales de usuario.",
      "Base de datos");
}

void TFMuros::BitBtnBaseDatosClick(TObject*) {
  // Without a database position or a slot nothing is written and Cambiada stays as it was; the
  // window closes all the same.
  if (const Solucion* s = Elegida(); s && s->posicion >= 0 && Ranura() >= 0) { // the element keeps its own
    Composiciones(Form1->GrupoComposicion).Asignar(*EdificioActivo(), Ranura(), *s);
    Cambiada = true;
  }
  Close();
}

void TFMuros::BitBtn2Click(TObject*) {
  // Needs an element with a construction. MostrarCerramientoAsignado shows this button only when
  // Asignada found one, and that includes a valid slot.
  if (servicios().Mensaje("¿Anular \"" + EdificioActivo()->ObtenerComposicion(Ranura())->Nombre + "\"?",
                          "AVISO", Botones::AceptarCancelar) != Respuesta::Aceptar)
    return;
  EdificioActivo()->VaciarComposicion(Ranura());
  Cambiada = true;
  Close();
}
