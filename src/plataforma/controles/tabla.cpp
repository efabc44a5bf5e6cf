/*
 * Turns a window's table into linked controls, works out the grid cell of each one and finds the
 * name by which a message calls a field. Montar walks the table and the form's controls in step,
 * filling in the starting state before it binds the common handlers; Reponer goes through the same
 * Empezar to return to that state. Colocar derives cells from the order of the children, and
 * NombreCampo searches those cells for captions and heads.
 */
#include "plataforma/controles/tabla.h"
#include "plataforma/controles/controles.h"
#include "plataforma/texto.h"
#include <algorithm>
#include <stdexcept>

namespace {

template <class Evento, class... Mas>
void Enlazar(TForm& form, ManejadorCon<Mas...> manejador, Evento& evento) {
  // A null handler leaves the event as it is, so the OnExit that TDate sets in its constructor
  // survives a row without Exit. The form is captured by reference and must outlive the event.
  if (manejador)
    evento = [&form, manejador](TObject* Sender, Mas... mas) { manejador(form, Sender, mas...); };
}

// The control as the kind that takes a column.
template <class T> T& Como(TObject& c, const char* columna) {
  if (auto* propia = dynamic_cast<T*>(&c)) return *propia;
  throw std::logic_error(std::string(c.Name) + " takes no ." + columna);
}

void PonerEleccion(TObject& c, int indice) {
  // The index is read back because the setters don't fail on a wrong one: for 5 among three items
  // TRadios settles on 2 and TList on -1, and either differs from 5 and throws.
  int puesto = -1;
  if (auto* grupo = dynamic_cast<TRadios*>(&c))
    grupo->ItemIndex(indice), puesto = grupo->ItemIndex();
  else
    Como<TList>(c, "ItemIndex").ItemIndex(indice), puesto = static_cast<TList&>(c).ItemIndex();
  if (puesto != indice)
    throw std::logic_error(std::string(c.Name) + " has no item " + std::to_string(indice));
}

// What only some kinds of control have.
void PonerPropias(TForm& form, TObject& c, const FilaControl& fila) {
  if (fila.Columnas) Como<TRadios>(c, "Columnas").Columns = fila.Columnas;
  if (fila.Celdas.columnas) {
    auto& rejilla = Como<TGrid>(c, "Celdas");
    rejilla.Size(fila.Celdas.columnas, fila.Celdas.filas);
    rejilla.Fixed(fila.Celdas.columnasFijas, fila.Celdas.filasFijas);
  }
  if (fila.Show) Enlazar(form, fila.Show, Como<TTab>(c, "Show").OnShow);
  if (fila.DblClick) Enlazar(form, fila.DblClick, Como<TGrid>(c, "DblClick").OnDblClick);
  if (fila.Draw) Enlazar(form, fila.Draw, Como<TGrid>(c, "Draw").OnDrawCell);
  if (fila.MouseMove) Enlazar(form, fila.MouseMove, Como<TChart>(c, "MouseMove").OnMouseMove);
}

} // namespace

// Items go in before the text, since a radio group looks its text up among them; ItemIndex comes
// last and so wins over the text. The mark is set directly, because Checked() would run OnClick
// and clear brothers. A container's Items are column heads and are left out here.
void Montaje::Empezar(TObject& c) {
  const FilaControl& fila = *c.fila;
  if (auto* opcion = dynamic_cast<TCheck*>(&c)) opcion->marcado = fila.Estado & tabla::Marcado;
  if (fila.Items && !c.EsContenedor()) c.ItemsIniciales(Partir(fila.Items, '|'));
  c.TextoInicial(fila.Text ? fila.Text : "");
  if (fila.ItemIndex >= 0) PonerEleccion(c, fila.ItemIndex);
}

void Montaje::Reponer(TObject& contenedor) {
  // Lives until the return, so it also covers the setters called by Empezar and by the recursion.
  const Silencio silencio(contenedor.form);
  for (TObject* c : contenedor.hijos) {
    Empezar(*c);
    for (const Cambio que : {Cambio::Texto, Cambio::Seleccion}) c->Avisar(que);
    Reponer(*c);
  }
}

void Montaje::Montar(TForm& form, const FilaControl* tabla, int filas) {
  form.hijos.clear();
  for (int i = 0; i < filas; ++i) {
    const FilaControl& fila = tabla[i];
    // Position i in the table and in form.controles must be the same control; the class check
    // below catches a shift only where the kinds differ.
    TObject& c = *form.controles[i]; // members are declared from the same table, before any other control
    if (c.clase != fila.clase)
      throw std::logic_error(std::string("a control stands before the table's ") + fila.Name);
    c.fila = &fila;
    c.Name = fila.Name;
    c.padre = fila.padre < 0 ? &form : form.controles[fila.padre];
    c.padre->hijos.push_back(&c);
    c.caption = fila.Caption;
    if (fila.Hint) c.hint = fila.Hint;
    if (fila.Glyph)
      (c.clase == Clase::Speed ? static_cast<TSpeed&>(c).Glyph : static_cast<TButton&>(c).Glyph) = fila.Glyph;
    c.colorFondo = fila.Color;
    if (fila.Estado) {
      c.enabled = !(fila.Estado & tabla::Inactivo);
      c.readOnly = fila.Estado & tabla::SoloLectura;
      // Calculado is 12 and contains SoloLectura, 4, so the whole mask is compared: 4 alone makes
      // a control read-only without turning it silver. A colour given in the table wins.
      if ((fila.Estado & tabla::Calculado) == tabla::Calculado && fila.Color == clAutomatico)
        c.colorFondo = clSilver;
      if (!(fila.Estado & tabla::Oculto)) {
      } else if (c.clase == Clase::Tab)
        static_cast<TTab&>(c).conPestana = false;
      else
        c.visible = false;
    }
    // Has to follow the Oculto step, because Acoger passes over a sheet whose tab is hidden when
    // it picks the active page.
    if (c.clase == Clase::Tab) static_cast<TPages&>(*c.padre).Acoger(&static_cast<TTab&>(c));
    Empezar(c);
    if (fila.Lugar.modo == Lugar::EsFijo)
      c.left = fila.Lugar.a, c.top = fila.Lugar.b, c.width = fila.Lugar.c, c.height = fila.Lugar.d;

    PonerPropias(form, c, fila); // before the common events: a starting value runs none
    Enlazar(form, fila.Click, c.OnClick);
    Enlazar(form, fila.Change, c.OnChange);
    Enlazar(form, fila.Enter, c.OnEnter);
    Enlazar(form, fila.Exit, c.OnExit);
  }
}

std::vector<Puesto> Colocar(const TObject& contenedor) {
  std::vector<Puesto> puestos;
  // fila is the last row taken by the control before, columna the column where Debajo goes on,
  // ultima the rightmost column used so far. Debajo, Derecha, Debajo, Columna give (row 0, column
  // 0), (0, 1), (1, 0) and (0, 2).
  int fila = -1, columna = 0, ultima = 0;
  for (TObject* control : contenedor.Hijos()) {
    const FilaControl* f = control->Fila();
    const Lugar lugar = f ? f->Lugar : Lugar{};
    Puesto p{control, 0, 0, 1, f ? f->Abarca : 1};
    switch (lugar.modo) {
    // These skip the rest of the loop, so the next control is placed as if they weren't there.
    case Lugar::EsFijo:
    case Lugar::EsEncima:
      continue;
    case Lugar::EsDebajo:
      p.fila = fila + 1, p.columna = columna;
      break;
    // columna stays as it was, so a Debajo that follows returns to the start of the row instead of
    // standing under this control.
    case Lugar::EsDerecha:
      p.fila = std::max(fila, 0),
      p.columna = puestos.empty() ? 0 : puestos.back().columna + puestos.back().columnas;
      break;
    case Lugar::EsColumna:
      p.fila = 0, p.columna = columna = puestos.empty() ? 0 : ultima + 1;
      break;
    case Lugar::EsCelda:
      p.fila = lugar.a, p.columna = columna = lugar.b, p.filas = lugar.c, p.columnas = lugar.d;
      break;
    // Spans the columns used so far, at least one; columns opened later don't widen it.
    case Lugar::EsTodo:
      p.fila = fila + 1, p.columna = 0, p.columnas = std::max(ultima + 1, 1);
      break;
    }
    // After a cell of several rows this is its lowest one: after Celda(0, 0, 2), fila is 1,
    // Derecha stays in row 1 and Debajo goes to row 2.
    fila = p.fila + p.filas - 1;
    ultima = std::max(ultima, p.columna + p.columnas - 1);
    puestos.push_back(p);
  }
  return puestos;
}

namespace {
std::string EnUnaLinea(std::string texto) {
  std::ranges::replace(texto, '\n', ' ');
  texto = Recortar(texto);
  while (texto.ends_with(':') || texto.ends_with(' ')) texto.pop_back();
  return texto;
}

// The nearest caption left of a column in this row of a table.
std::string RotuloDeFila(const TObject& contenedor, int fila, int columna) {
  const Puesto* cerca = nullptr;
  // Kept in a local because cerca points into it.
  const std::vector<Puesto> puestos = Colocar(contenedor);
  for (const Puesto& p : puestos)
    if (p.fila == fila && p.columna < columna && (!cerca || p.columna > cerca->columna) &&
        (p.control->clase == Clase::Edit || p.control->clase == Clase::Label) &&
        !EnUnaLinea(p.control->Caption()).empty())
      cerca = &p;
  return cerca ? EnUnaLinea(cerca->control->Caption()) : "";
}

// Of a table without heads of its own: the nearest label above.
std::string CabezaDeColumna(const std::vector<Puesto>& puestos, const Puesto& sitio) {
  // Each match replaces the one before, so the last in table order counts, which is the nearest
  // when labels are listed downwards.
  std::string cabeza;
  for (const Puesto& p : puestos)
    if (p.control->clase == Clase::Label && p.columna == sitio.columna && p.fila < sitio.fila)
      cabeza = EnUnaLinea(p.control->Caption());
  return cabeza;
}

// Its row, then the head of its column, which the first of grids one under the other has for all.
std::string NombreCelda(const TObject::CeldaTabla& celda) {
  const TGrid* g = celda.tabla;
  std::string fila;
  // With fixed columns only column 0 is read; otherwise the columns left of the cell compete, and
  // of equal lengths the first stays.
  for (int c = 0; c < (g->FixedCols() ? 1 : celda.col); ++c) // without heads the longest text says what it is
    if (const std::string& texto = g->Cells(c, celda.fila); texto.size() > fila.size()) fila = texto;
  // g moves on only while it has no fixed rows, so it stops at the first brother with heads; if
  // none has them, the name is the row's alone.
  for (const TObject* otro : g->Parent()->Hijos())
    if (!g->FixedRows() && otro->clase == Clase::Grid) g = static_cast<const TGrid*>(otro);
  const std::string cabeza = g->FixedRows() ? EnUnaLinea(g->Cells(celda.col, 0)) : "";
  return EnUnaLinea(fila) + (cabeza.empty() ? "" : ", " + cabeza);
}

// A caption that is part of a sentence, or explains: "< Text <", "(utilizado por el programa)".
bool Explica(const std::string& rotulo) {
  return rotulo.starts_with('(') || rotulo.starts_with('<') || rotulo.ends_with(" si");
}
} // namespace

std::string NombreCampo(const TObject& campo) {
  // A floating editor is named by the cell it covers, not by its own caption.
  if (campo.Cubre().tabla) return NombreCelda(campo.Cubre());
  std::string nombre = EnUnaLinea(campo.Caption());
  if (Explica(nombre)) return EnUnaLinea(campo.Parent()->Caption());
  const TObject* tabla = campo.Parent();
  const std::vector<Puesto> puestos = tabla ? Colocar(*tabla) : std::vector<Puesto>();
  const auto sitio = std::ranges::find(puestos, &campo, &Puesto::control);
  // Fixed controls and those on top have no cell, so only their caption or hint can name them.
  if (sitio == puestos.end()) return nombre.empty() ? EnUnaLinea(campo.Hint()) : nombre;

  if (nombre.empty()) nombre = RotuloDeFila(*tabla, sitio->fila, sitio->columna);
  if (nombre.empty() && tabla->Parent()) { // of types side by side the first has them
    const auto& tipos = tabla->Parent()->Hijos();
    // Walks back from this container to the first brother. The column is passed plus one, so that
    // a caption in the field's own column counts as well.
    for (auto t = std::ranges::find(tipos, tabla); nombre.empty() && t != tipos.begin();)
      if ((*--t)->EsContenedor()) nombre = RotuloDeFila(**t, sitio->fila, sitio->columna + 1);
  }
  const FilaControl* f = tabla->Fila();
  const auto cabezas = f && f->Items ? Partir(f->Items, '|') : std::vector<std::string>();
  // With Items "Base|Mejorado" a field in column 1 gets "Mejorado"; beyond the last head it gets
  // none.
  std::string cabeza = sitio->columna < int(cabezas.size()) ? EnUnaLinea(cabezas[sitio->columna]) : "";
  // A name made only of these letters and commas gets the container's caption in front: "O" in a
  // group "Muros" becomes "Muros, O". Only such names look for a label above when the table has no
  // head.
  if (!nombre.empty() && nombre.find_first_not_of("NSEO,") == std::string::npos) { // "O" of what?
    nombre = EnUnaLinea(tabla->Caption()) + ", " + nombre;
    if (cabeza.empty()) cabeza = CabezaDeColumna(puestos, *sitio);
  }
  if (nombre.empty()) return cabeza.empty() ? EnUnaLinea(campo.Hint()) : cabeza;
  return cabeza.empty() ? nombre : nombre + ", " + cabeza;
}
