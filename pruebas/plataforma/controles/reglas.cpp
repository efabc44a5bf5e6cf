// Which handlers run, and in which order, when code or the user changes a control.
#include "ventana.h"
#include <gtest/gtest.h>

namespace {

// One row of the tables below: a name, what is done to the window, and the notes expected from its
// handlers, in order and parted by spaces. Empty notes mean that no handler may run.
struct Caso {
  const char* que;
  std::function<void(TPrueba&)> accion;
  const char* notas;
};

// GoogleTest finds this by the type of its argument and shows the name of the case in a failure,
// instead of its raw bytes.
void PrintTo(const Caso& caso, std::ostream* salida) { *salida << caso.que; }

class Reglas : public testing::TestWithParam<Caso> {};

TEST_P(Reglas, Eventos) {
  ServiciosPrueba servicios;
  auto v = CrearVentana(Prueba);
  v->Arbol.Add(0, "Edificio");
  v->Arbol.Add(1, "Sistema");
  v->Lista.Add("Ventana");
  v->Aparecer();
  // Throws away the notes of creating, filling and showing the window, so that only those of the
  // action are compared.
  v->Notas();
  GetParam().accion(*v);
  EXPECT_EQ(v->Notas(), GetParam().notas);
  // An error thrown in a handler ends up as a message and not as a failed test, so it has to be
  // looked for here.
  EXPECT_TRUE(servicios.Mensajes.empty());
}

using V = TPrueba&;
// Changes made by code. Texts, radio buttons, check boxes and pages tell their handlers, but only
// if the value really changes; lists, grids, trees and dates stay silent. Showing a page also
// shows the active page of the book inside it, the outer one first: HojaDos, then HojaA.
const Caso porCodigo[] = {
    {"a different text", [](V v) { v.EArea.Text("90"); }, "EArea.change"},
    {"the same text", [](V v) { v.EArea.Text("85,0"); }, ""},
    {"list", [](V v) { v.CLibre.ItemIndex(0), v.CLibre.Text("2020"), v.CUso.ItemIndex(1), v.CUso.Items({}); },
     ""},
    {"radio group", [](V v) { v.RGrupo.ItemIndex(1); }, "RGrupo.click"},
    {"radio group, the same item", [](V v) { v.RGrupo.ItemIndex(0); }, ""},
    {"radio group cleared, then set",
     [](V v) {
       // Item 0 was already chosen, so setting it would be silent. Clearing takes the index to -1,
       // and 0 then counts as a change and gives one click.
       v.RGrupo.Clear();
       EXPECT_EQ(v.RGrupo.ItemIndex(), -1);
       v.RGrupo.Items({"Base"});
       v.RGrupo.ItemIndex(0);
     },
     "RGrupo.click"},
    {"radio button", [](V v) { v.RViejo.Checked(true); }, "RViejo.click"},
    {"radio button, already checked", [](V v) { v.RNuevo.Checked(true); }, ""},
    {"check box", [](V v) { v.CAviso.Checked(true), v.CAviso.Checked(true), v.CAviso.Checked(false); },
     "CAviso.click CAviso.click"},
    {"page", [](V v) { v.Libro.ActivePage(&v.HojaDos); }, "HojaDos.show HojaA.show"},
    {"the current page", [](V v) { v.Libro.ActivePage(&v.HojaUno); }, ""},
    {"page of a hidden page", [](V v) { v.LibroInterior.ActivePage(&v.HojaB); }, ""},
    {"the current page loses its tab", [](V v) { v.HojaUno.TabVisible(false); }, "HojaDos.show HojaA.show"},
    {"grid, tree, list, date",
     [](V v) {
       v.Tabla.Size(9, 9), v.Tabla.Cells(2, 2, "1"), v.Tabla.Select(3, 3);
       v.Arbol.Selected(1), v.Lista.ItemIndex(0), v.Lista.Checked(0, true);
       v.FVisita.Date(Fecha{});
     },
     ""},
    {"silenced",
     [](V v) {
       // Lasts until the end of the function, so it covers all the changes below, the move of the
       // focus included.
       Silencio silencio(&v);
       v.EArea.Text("1"), v.RGrupo.ItemIndex(2), v.CAviso.Checked(true), v.ENombre.SetFocus();
     },
     ""},
    {"handlers within handlers are done when the assignment returns",
     [](V v) {
       // The click of the group is noted before the change of ENombre, which shows that the inner
       // handler isn't put off until later.
       TPrueba::hacer["EArea.change"] = [](V w) { w.RGrupo.ItemIndex(2); };
       v.EArea.Text("1");
       v.ENombre.Text("x");
       // The map is static and shared by all windows of this class; an entry left behind would run
       // in the next cases.
       TPrueba::hacer.clear();
     },
     "EArea.change RGrupo.click ENombre.change"},
};
INSTANTIATE_TEST_SUITE_P(Codigo, Reglas, testing::ValuesIn(porCodigo));

// The same controls in the user's hands. Here the focus moves as well, entering a group before its
// field and leaving it after, and choosing the item already chosen still counts as a click. Typing
// "9ñ" gives two changes, one for each character and not for each byte.
const Caso porUsuario[] = {
    {"typing", [](V v) { usuario::Escribir(v.EArea, "9ñ"); },
     "GDatos.enter EArea.enter EArea.change EArea.change"},
    {"read-only field",
     [](V v) {
       // A read-only field can be entered and left like any other; it is only the typing that is
       // refused, and no change is noted.
       EXPECT_TRUE(usuario::Enfocar(v.EZona));
       EXPECT_FALSE(usuario::Escribir(v.EZona, "A4"));
       usuario::Enfocar(v.BAceptar);
     },
     "GDatos.enter EZona.enter EZona.exit GDatos.exit"},
    {"within the group", [](V v) { usuario::Enfocar(v.EArea), usuario::Enfocar(v.ENombre); },
     "GDatos.enter EArea.enter EArea.exit ENombre.enter"},
    {"list, the item already chosen, and another",
     [](V v) { usuario::Elegir(v.CLibre, "2006"), usuario::Elegir(v.CLibre, "2019"); },
     "CLibre.click CLibre.change"},
    {"a list takes no typing", [](V v) { EXPECT_FALSE(usuario::Escribir(v.CUso, "Ter")); }, ""},
    {"radio group, also the chosen item",
     [](V v) { usuario::Elegir(v.RGrupo, 1), usuario::Elegir(v.RGrupo, 1); }, "RGrupo.click RGrupo.click"},
    {"radio button and check box", [](V v) { usuario::Pulsar(v.RViejo), usuario::Pulsar(v.CAviso); },
     "RViejo.click CAviso.click"},
    {"tab: leave, show, change",
     [](V v) {
       usuario::Enfocar(v.EArea);
       // Drops the notes of entering, so that the expected ones begin with the exit.
       v.Notas();
       usuario::Pulsar(v.HojaDos);
     },
     "EArea.exit GDatos.exit HojaUno.exit HojaDos.show HojaA.show Libro.change"},
    {"the current tab", [](V v) { usuario::Pulsar(v.HojaUno); }, ""},
    {"a button takes the focus, a speed button does not",
     [](V v) {
       usuario::Enfocar(v.EArea);
       v.Notas();
       usuario::Pulsar(v.SGuardar);
       // The field keeps the focus after the speed button, so its exit is noted only when the
       // ordinary button is pressed, and before that button's click.
       EXPECT_TRUE(v.EArea.Focused());
       usuario::Pulsar(v.BAceptar);
     },
     "SGuardar.click EArea.exit GDatos.exit BAceptar.click"},
    {"a cell, twice, and a fixed one",
     [](V v) {
       v.Libro.ActivePage(&v.HojaDos);
       v.Notas();
       // The second press on the same cell is noted too. The fixed cell refuses the press and
       // leaves no note.
       usuario::ElegirCelda(v.Tabla, 1, 1), usuario::ElegirCelda(v.Tabla, 1, 1);
       EXPECT_FALSE(usuario::ElegirCelda(v.Tabla, 1, 0));
     },
     "Tabla.click Tabla.click"},
    {"mouse over a chart",
     [](V v) {
       v.Libro.ActivePage(&v.HojaDos);
       v.Notas();
       // The handler notes the left axis value cut to a whole number, so 21.5 becomes 21.
       usuario::Senalar(v.Grafica, {12, 21.5, 0});
     },
     "Grafica.21"},
    {"tree, list, date",
     [](V v) {
       v.Libro.ActivePage(&v.HojaDos);
       v.Notas();
       usuario::Elegir(v.Arbol, "Sistema"), usuario::Marcar(v.Lista, 0, true),
           usuario::ElegirFecha(v.FVisita, Fecha{});
     },
     "Arbol.click Arbol.change Lista.click Lista.change FVisita.change"},
    {"out of reach",
     [](V v) {
       v.GDatos.Visible(false), v.BAceptar.Enabled(false);
       // The chain stops at the first call that returns true, so all four are tried only if each
       // one is refused. The tree is out of reach because its page isn't the active one.
       EXPECT_FALSE(usuario::Escribir(v.EArea, "1") || usuario::Pulsar(v.BAceptar) ||
                    usuario::Pulsar(v.HojaTres) || usuario::Elegir(v.Arbol, 0));
       // Hiding the group leaves the field's own flag as it was, although the field can't be used.
       EXPECT_TRUE(v.EArea.Visible()); // its own flag
     },
     ""},
};
INSTANTIATE_TEST_SUITE_P(Usuario, Reglas, testing::ValuesIn(porUsuario));

TEST(Controles, LimitesDeLasListas) {
  TRadios grupo;
  grupo.Items({"a", "b"});
  // A radio group brings an index that is too high down to its last item, here from 7 to 1. A list
  // is different: below, index 2 of two items leaves it blank.
  grupo.ItemIndex(7);
  EXPECT_EQ(grupo.ItemIndex(), 1);

  TList lista; // never shows a text that is none of its items
  lista.Items({"a", "b"});
  lista.Text("b");
  EXPECT_EQ(lista.ItemIndex(), 1);
  lista.Text("c");
  EXPECT_EQ(lista.Text(), "");
  // Chooses an item again first, so that the blank text after the next line comes from the index
  // and not from the "c" before.
  lista.ItemIndex(1);
  lista.ItemIndex(2);
  EXPECT_EQ(lista.Text(), "");
  lista.ItemIndex(1);
  // New items drop the choice, even though "b" is still there and at the same index.
  lista.Items({"c", "b"});
  EXPECT_EQ(lista.Text(), "");
}

TEST(Controles, TablaGuardaLoQueCabe) {
  TGrid tabla;
  tabla.Size(2, 2);
  tabla.Cells(1, 1, "x");
  // Writing outside the grid is ignored, and reading there, also at a negative column, gives an
  // empty text.
  tabla.Cells(5, 5, "fuera");
  EXPECT_EQ(tabla.Cells(5, 5) + tabla.Cells(-1, 0), "");
  tabla.Select(1, 1);
  // Growing keeps what the cells hold. Shrinking to one column, further down, moves the selection
  // from column 1 to 0 and puts cell (1, 1) out of range.
  tabla.Size(3, 3);
  EXPECT_EQ(tabla.Cells(1, 1), "x");
  tabla.Size(1, 8761);
  EXPECT_EQ(tabla.Col(), 0);
  EXPECT_EQ(tabla.Cells(1, 1), "");
}

TEST(Controles, LineasDelMemo) {
  TMemo memo;
  EXPECT_TRUE(memo.Lines().empty());
  // The last line break ends "tres" and doesn't begin a fourth line, while the blank line between
  // and the leading spaces are kept.
  memo.Text("  uno\n\ntres\n");
  EXPECT_EQ(memo.Lines(), (std::vector<std::string>{"  uno", "", "tres"}));
  // A list of lines comes back as it was, with its empty first and last lines and the space at the
  // end of "dos ".
  const std::vector<std::string> lineas = {"", "dos ", ""};
  memo.Lines(lineas);
  EXPECT_EQ(memo.Lines(), lineas);
}

} // namespace
