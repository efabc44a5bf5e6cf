/*
 * Turns each user gesture into a focus change, an update of the control and the handler calls that
 * follow, in a fixed order. The gestures on a control hand their change as a lambda to Actuar,
 * which moves the focus first; a choice of an item also passes through Contar for its range and
 * PonerIndice for its events. The form's Pulsado names the button or page control being clicked
 * while the gesture runs, and is null again afterwards. A true result means that the control could
 * be reached, not that the change took place.
 */
#include "plataforma/controles/usuario.h"
#include "plataforma/controles/tabla.h"

namespace usuario {
namespace {

// Moves the focus, then acts, unless an exit handler took the control away or sent the user back.
template <class F> bool Actuar(TObject& control, F&& accion) {
  if (!control.Alcanzable()) return false;
  Atender(control.Form(), [&] {
    if (control.TomaFoco()) control.SetFocus();
    if (control.Alcanzable() && (control.Focused() || !control.TomaFoco())) accion();
  });
  // True even when the action was skipped after the focus move; a caller that must know where the
  // focus went asks Focused(), as DejarCelda does.
  return true;
}

// Zero for a class without items makes Elegir turn down every index. The casts rely on clase
// naming the real type.
int Contar(TObject& lista) {
  switch (lista.clase) {
  case Clase::List:
    return int(static_cast<TList&>(lista).Items().size());
  case Clase::Radios:
    return int(static_cast<TRadios&>(lista).Items().size());
  case Clase::Tree:
    return static_cast<TTree&>(lista).Count();
  case Clase::ListView:
  case Clase::CheckList:
    return static_cast<TCheckList&>(lista).Count();
  case Clase::Pages:
    return int(lista.Hijos().size());
  default:
    return 0;
  }
}

// Checks no index: it must lie below Contar(lista), as it does in the loop of Elegir.
std::string TextoDe(TObject& lista, int i) {
  switch (lista.clase) {
  case Clase::List:
    return static_cast<TList&>(lista).Items()[i];
  case Clase::Radios:
    return static_cast<TRadios&>(lista).Items()[i];
  case Clase::Tree:
    return static_cast<TTree&>(lista).Items(i).Text;
  case Clase::Pages:
    return lista.Hijos()[i]->Caption();
  default:
    return static_cast<TCheckList&>(lista).Items(i).Text;
  }
}

// OnClick comes for the chosen one as well, but in a list; OnChange follows.
void PonerIndice(TObject& lista, int i) {
  switch (lista.clase) {
  case Clase::Radios: {
    auto& grupo = static_cast<TRadios&>(lista);
    if (grupo.ItemIndex() == i)
      grupo.Lanzar(grupo.OnClick);
    else
      grupo.ItemIndex(i);
    return;
  }
  case Clase::Pages: {
    auto& libro = static_cast<TPages&>(lista);
    auto* hoja = static_cast<TTab*>(libro.Hijos()[i]);
    if (libro.ActivePage() == hoja) return;
    // OnClick runs while the former page is still active, OnChange once the new one is.
    libro.Lanzar(libro.OnClick);
    libro.ActivePage(hoja);
    libro.Lanzar(libro.OnChange);
    return;
  }
  case Clase::Tree:
    static_cast<TTree&>(lista).Selected(i);
    break;
  case Clase::ListView:
  case Clase::CheckList:
    static_cast<TCheckList&>(lista).ItemIndex(i);
    break;
  default: // the one that is chosen already changes nothing
    if (static_cast<TList&>(lista).ItemIndex() == i && !lista.Es(tabla::Repite)) return;
    static_cast<TList&>(lista).ItemIndex(i);
  }
  lista.Lanzar(lista.OnClick);
  lista.Lanzar(lista.OnChange);
}

} // namespace

bool Enfocar(TObject& control) {
  if (!control.TomaFoco()) return false;
  return Actuar(control, [] {});
}

bool Pulsar(TObject& control) {
  if (control.clase == Clase::Tab) {
    auto& hoja = static_cast<TTab&>(control);
    return hoja.TabVisible() && Elegir(*hoja.PageControl(), hoja.PageIndex());
  }
  // Set before Actuar moves the focus, so that an exit handler can already tell which button was
  // clicked.
  if (control.clase == Clase::Button) control.Form()->Pulsado = &control;
  const bool hecho = Actuar(control, [&] {
    if (control.clase == Clase::Check) {
      auto& casilla = static_cast<TCheck&>(control);
      casilla.Checked(!casilla.Checked());
    } else if (control.clase == Clase::Radio && !static_cast<TRadio&>(control).Checked()) {
      static_cast<TRadio&>(control).Checked(true);
    } else {
      // A radio button that is already checked also comes here: it gets its OnClick without a
      // change of state.
      control.Lanzar(control.OnClick);
    }
  });
  control.Form()->Pulsado = nullptr;
  return hecho;
}

bool DoblePulsar(TGrid& tabla) {
  return Actuar(tabla, [&] { tabla.Lanzar(tabla.OnDblClick); });
}

bool Teclear(TObject& campo, std::string texto) {
  if (campo.ReadOnly()) return false;
  switch (campo.clase) {
  case Clase::Edit:
  case Clase::Memo:
    return Actuar(campo, [&] { static_cast<TEdit&>(campo).Text(std::move(texto)); });
  case Clase::Date:
    return Actuar(campo, [&] { static_cast<TDate&>(campo).Escrito = std::move(texto); });
  default:
    return false;
  }
}

bool Escribir(TObject& campo, std::string_view texto) {
  // The loop below makes no turn for an empty text, so clearing the field is a keystroke of its
  // own.
  if (texto.empty()) return Teclear(campo, "");
  bool hecho = false;
  // Each turn types a longer prefix that ends on a whole UTF-8 character. "añ" has three bytes: n
  // = 1 types "a", n = 2 is skipped because the next byte continues the ñ, and n = 3 types "añ".
  for (std::size_t n = 1; n <= texto.size(); ++n) {
    if (n < texto.size() && (texto[n] & 0xC0) == 0x80) continue; // within a character
    hecho = Teclear(campo, std::string(texto.substr(0, n)));
    if (!hecho) break;
  }
  return hecho;
}

bool Elegir(TObject& lista, int indice) {
  lista.Avisar(Cambio::Seleccion); // whatever the click did to its widget, the control decides
  if (indice < 0 || indice >= Contar(lista)) return false;
  if (lista.clase == Clase::Pages) lista.Form()->Pulsado = &lista;
  const bool hecho = Actuar(lista, [&] {
    // An exit handler may have shortened the list during the focus move, hence the second look at
    // the count.
    if (indice < Contar(lista)) PonerIndice(lista, indice);
  });
  lista.Form()->Pulsado = nullptr;
  return hecho;
}

// Of several items with the same text, the first is chosen.
bool Elegir(TObject& lista, std::string_view item) {
  for (int i = 0; i < Contar(lista); ++i)
    if (TextoDe(lista, i) == item) return Elegir(lista, i);
  return false;
}

bool ElegirCelda(TGrid& tabla, int col, int fila, bool porTecla) {
  tabla.Avisar(Cambio::Seleccion);
  // Fixed columns and rows come first and can't be chosen: with FixedCols 1 and ColCount 5,
  // columns 1 to 4 are accepted.
  if (col < tabla.FixedCols() || fila < tabla.FixedRows() || col >= tabla.ColCount() ||
      fila >= tabla.RowCount())
    return false;
  return Actuar(tabla, [&] {
    // Stored before the selection moves, so that whatever runs from there on can read it.
    tabla.PorTecla = porTecla;
    tabla.Select(col, fila);
    tabla.Lanzar(tabla.OnClick);
  });
}

TObject* EditorDe(const TGrid& tabla) {
  for (TObject* c : tabla.Form()->Controles())
    if (c->Cubre().tabla == &tabla && c->Visible()) return c;
  return nullptr;
}

bool DejarCelda(TObject& editor, int columnas, int filas) {
  TGrid* tabla = editor.Cubre().tabla;
  if (!tabla || !Enfocar(*tabla)) return false;
  if (!tabla->Focused()) return true;    // refused
  const bool abierto = editor.Visible(); // not one that a double click opens
  const int desdeCol = tabla->Col(), desdeFila = tabla->Row();
  int col = desdeCol, fila = desdeFila;
  // Goes on while the editor was visible at the start and the cell just reached hides it. A step
  // of 0, 0 selects the same cell again and ends through the comparison with the start.
  do {
    col += columnas, fila += filas;
    // Sideways steps wrap within the columns that aren't fixed. With FixedCols 1 and ColCount 5, a
    // step of 1 from column 4 lands on column 1 of the next row, and -1 from column 1 on column 4
    // of the row before.
    if (!filas && (col < tabla->FixedCols() || col >= tabla->ColCount()))
      fila += columnas, col = columnas > 0 ? tabla->FixedCols() : tabla->ColCount() - 1;
    if (!ElegirCelda(*tabla, col, fila, true)) {
      // The search may have passed over several cells by now, so the selection goes back to where
      // it began.
      ElegirCelda(*tabla, desdeCol, desdeFila, true);
      return false;
    }
  } while (abierto && !editor.Visible() && (col != desdeCol || fila != desdeFila));
  return true;
}

bool Marcar(TCheckList& lista, int indice, bool si) {
  if (indice < 0 || indice >= lista.Count()) return false;
  return Actuar(lista, [&] {
    // Tick and index are both in place before the handlers run, so these read the new state.
    lista.Checked(indice, si);
    if (lista.clase == Clase::ListView) lista.ItemIndex(indice); // its tick marks the one in hand
    lista.Lanzar(lista.OnClick);
    lista.Lanzar(lista.OnChange);
  });
}

bool ElegirFecha(TDate& campo, Fecha fecha) {
  return Actuar(campo, [&] {
    // Picking the same date again still counts as done, but runs no OnChange.
    if (campo.Date() == fecha) return;
    campo.Date(fecha);
    campo.Lanzar(campo.OnChange);
  });
}

bool Senalar(TChart& grafica, const PuntoEjes& donde) {
  if (!grafica.OnMouseMove) return false;
  return Actuar(grafica, [&] { grafica.OnMouseMove(&grafica, donde); });
}

void CambiarTamano(TForm& form, int ancho, int alto) {
  Atender(&form, [&] {
    form.SetBounds(form.Left(), form.Top(), ancho, alto);
    form.FormResize(&form);
  });
}

void Cerrar(TForm& form) {
  Atender(&form, [&] { form.Close(); });
}

} // namespace usuario
