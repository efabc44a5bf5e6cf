// Where the parts of a page stand: tables side by side, gaps, short rooms.
#include "plataforma/controles/tabla.h"
#include "plataforma/qt/medidas.h"
#include "plataforma/qt/ventana.h"
#include "plataforma/qt/vista.h"
#include <gtest/gtest.h>
#include <QAbstractItemView>
#include <QApplication>
#include <QTest>

// Builds a form from a static table of rows, shows it in a real Qt window and checks where its
// parts stand and how keys and focus move among them. The fixture makes form and window afresh for
// each test. Tests act through the form's controls and read the outcome from the widgets behind
// them; those that change the layout call VistaQt::Vaciar() before they measure.
QApplication& Aplicacion();

namespace {

// There is no L3: the third row of Limites stays empty, which shows that L4 still stands opposite
// U4.
struct TMuros : TForm {
  TGroup Muros;
  TEdit U1, U2, U3, U4;
  TSpeed Base;
  TGroup Limites;
  TEdit L1, L2, L4;
  TList Tipo;
  TPanel Resto;
  TCheck Larga;
  TEdit Ancho1;
  TEdit Arriba, Vecina;
  TGrid Rejilla;
  TGroup Caudal;
  TEdit Renov;
  TLabel Propuesto;
  TButton Aceptar;
  void Construir() override;
};

void TMuros::Construir() {
  using namespace tabla;
  // Places in filas of the rows that have children, counted from 0. A row put in before Resto
  // moves resto and caudal on by one, and both numbers must follow.
  enum { muros = 0, limites = 6, resto = 11, caudal = 17 };
  // padre is the index of an earlier row, or -1 for a part of the form itself. Celda(3, 0) counts
  // from 0, so L4 goes to the fourth row. The fields of a row must be named in the order
  // FilaControl declares them, or it does not compile.
  static const FilaControl filas[] = {
      {.clase = Clase::Group, .Name = "Muros", .padre = -1, .Caption = "Muros", .Items = "U\n(W/m²K)"},
      {.clase = Clase::Edit, .Name = "U1", .padre = muros, .Caption = "Norte", .Ancho = Ancho::Numero},
      {.clase = Clase::Edit, .Name = "U2", .padre = muros, .Caption = "Sur", .Ancho = Ancho::Numero},
      {.clase = Clase::Edit, .Name = "U3", .padre = muros, .Caption = "Este", .Ancho = Ancho::Numero},
      {.clase = Clase::Edit, .Name = "U4", .padre = muros, .Caption = "Oeste", .Ancho = Ancho::Numero},
      {.clase = Clase::Speed,
       .Name = "Base",
       .padre = muros,
       .Caption = "",
       .Estado = Consulta,
       .Lugar = Derecha},
      {.clase = Clase::Group,
       .Name = "Limites",
       .padre = -1,
       .Caption = "",
       .Items = "Límite",
       .Lugar = Columna},
      {.clase = Clase::Edit, .Name = "L1", .padre = limites, .Caption = "", .Ancho = Ancho::Numero},
      {.clase = Clase::Edit, .Name = "L2", .padre = limites, .Caption = "", .Ancho = Ancho::Numero},
      {.clase = Clase::Edit,
       .Name = "L4",
       .padre = limites,
       .Caption = "",
       .Ancho = Ancho::Numero,
       .Lugar = Celda(3, 0)},
      {.clase = Clase::List, .Name = "Tipo", .padre = limites, .Caption = "", .Items = "A|B"},
      {.clase = Clase::Panel, .Name = "Resto", .padre = -1, .Caption = "", .Lugar = Columna},
      {.clase = Clase::Check,
       .Name = "Larga",
       .padre = resto,
       .Caption = "Los puentes térmicos son los del edificio antes de la reforma"},
      {.clase = Clase::Edit,
       .Name = "Ancho1",
       .padre = resto,
       .Caption = "Espesor de cada forjado, entre 0,1 m y 0,5 m",
       .Unidad = "m"},
      {.clase = Clase::Edit,
       .Name = "Arriba",
       .padre = resto,
       .Caption = "Superficie de captación",
       .Unidad = "m²",
       .Estado = RotuloArriba},
      {.clase = Clase::Edit,
       .Name = "Vecina",
       .padre = resto,
       .Caption = "Inclinación",
       .Unidad = "º",
       .Estado = RotuloArriba,
       .Lugar = Derecha},
      {.clase = Clase::Grid, .Name = "Rejilla", .padre = resto, .Caption = "", .Celdas = {2, 2}},
      {.clase = Clase::Group, .Name = "Caudal", .padre = -1, .Caption = "Caudal"},
      {.clase = Clase::Edit, .Name = "Renov", .padre = caudal, .Caption = "Renovaciones"},
      {.clase = Clase::Label, .Name = "Propuesto", .padre = caudal, .Caption = "0,34"},
      {.clase = Clase::Button, .Name = "Aceptar", .padre = caudal, .Caption = "Aceptar", .Lugar = Derecha},
  };
  Montaje::Montar(*this, filas, int(std::size(filas)));
}

class Tablas : public testing::Test {
protected:
  // This body runs after all the members below are made, so form and window both exist here.
  Tablas() {
    v->Aparecer();
    ventana.MostrarA({1100, 400});
  }
  // The cast checks nothing: the control must already have a view, and that view must be a
  // VistaQt.
  static QWidget* De(TObject& c) { return static_cast<VistaQt*>(c.vista)->widget; }
  // Measured from the window, since a widget's own y() counts from its parent and could not be
  // compared between two groups.
  int Y(TObject& c) { return De(c)->mapTo(&ventana, QPoint()).y(); }
  // The order of these members counts: Qt needs its application before any widget, CrearVentana
  // takes puntero, and ventana is built from *v. They go in reverse, so the window is gone before
  // the form.
  QApplication& aplicacion = Aplicacion();
  TMuros* puntero = nullptr;
  decltype(CrearVentana(puntero)) v = CrearVentana(puntero);
  VentanaQt ventana{*v, nullptr};
};

// A key opens what the small button beside a field does; the tab key passes by what can't be written.
TEST_F(Tablas, SeRellenaSinRaton) {
  int veces = 0;
  v->Base.OnClick = [&](TObject*) { ++veces; };
  // U3 stands between U2 and U4, so the tab key below must pass over it.
  v->U3.ReadOnly(true);
  ventana.activateWindow();
  // Qt gives keyboard focus only in an active window, and the desktop may take a while to activate
  // it.
  ASSERT_TRUE(QTest::qWaitForWindowActive(&ventana));
  v->U2.SetFocus();
  VistaQt::Vaciar();
  // Base comes after U4 in the table, yet the key also works from U2, in the same group.
  QTest::keyClick(De(v->U2), Qt::Key_F4);
  EXPECT_EQ(veces, 1);
  QTest::keyClick(De(v->L1), Qt::Key_F4); // has none
  EXPECT_EQ(veces, 1);
  QTest::keyClick(De(v->U2), Qt::Key_Tab);
  EXPECT_EQ(v->ActiveControl(), &v->U4);
}

// A button beside a value offers that one: Enter in a field keeps what was typed.
TEST_F(Tablas, IntroNoCogeOtroValor) {
  int veces = 0;
  v->Aceptar.OnClick = [&](TObject*) { ++veces; };
  QTest::keyClicks(De(v->Renov), "0,8");
  // Aceptar is in the same group as Renov but beside Propuesto, so Enter must not click it.
  QTest::keyClick(De(v->Renov), Qt::Key_Return);
  EXPECT_EQ(veces, 0);
  EXPECT_EQ(v->Renov.Text(), "0,8");
}

// The bar under a wide table covers none of its rows, and the names in a list give way to what it says of
// them.
TEST_F(Tablas, LaBarraNoTapaLaUltimaFila) {
  const auto* tabla = static_cast<QAbstractItemView*>(De(v->Rejilla));
  // The whole cell has to lie inside the viewport; one half under the scroll bar fails. The model
  // takes the row first, while Cells takes the column first.
  const auto seVe = [&](int fila, int col) {
    return tabla->viewport()->rect().contains(tabla->visualRect(tabla->model()->index(fila, col)));
  };
  // First nine columns of 240, 2160 in all, overflow the window and call for a bar; the last row
  // is looked at in column 0. Then, as a list, the first column asks for 900 and column 1 must
  // still be seen: lista serves as the column number.
  for (const bool lista : {false, true}) {
    v->Rejilla.RowSelect = lista;
    v->Rejilla.Size(lista ? 2 : 9, 4);
    v->Rejilla.DefaultColWidth(lista ? 60 : 240);
    v->Rejilla.ColWidth(0, lista ? 900 : 240);
    for (int i = 0; i < 3; ++i) QCoreApplication::processEvents(), VistaQt::Vaciar();
    EXPECT_TRUE(seVe(3, lista)) << lista;
  }
}

// Each limit stands beside its wall: with another head, a gap, or a neighbour that is hidden.
TEST_F(Tablas, CadaFilaJuntoALaSuya) {
  EXPECT_EQ(Y(v->L1), Y(v->U1));
  EXPECT_EQ(Y(v->L2), Y(v->U2));
  EXPECT_EQ(Y(v->L4), Y(v->U4));
  // Kept before L2 is hidden, to show that the rows under it do not move up.
  const int tipo = Y(v->Tipo);
  v->L2.Hide();
  VistaQt::Vaciar();
  EXPECT_FALSE(De(v->L2)->isVisible());
  EXPECT_EQ(Y(v->L4), Y(v->U4));
  EXPECT_EQ(Y(v->Tipo), tipo);
  EXPECT_EQ(De(v->Base)->height(), De(v->U4)->height()); // a small button makes no row higher
  EXPECT_EQ(Y(v->U4) - Y(v->U3), Medidas::fila);
}

// A narrow window shortens long texts instead of cutting or scrolling, and never a field.
TEST_F(Tablas, LosTextosCeden) {
  // Both widths are taken while the window is still 1100 wide.
  const int campo = De(v->Ancho1)->width(), largo = De(v->Larga)->width();
  ventana.resize(640, 400);
  VistaQt::Vaciar();
  EXPECT_LT(De(v->Larga)->width(), largo);
  EXPECT_EQ(De(v->Ancho1)->width(), campo);
  // The right edge of the text, in window coordinates, must not pass the new width.
  EXPECT_LE(De(v->Larga)->mapTo(&ventana, QPoint(De(v->Larga)->width(), 0)).x(), 640);
}

// In a window too low for the page, a control that gets the focus is brought wholly into view.
TEST_F(Tablas, ElFocoSeVe) {
  ventana.resize(1100, 120);
  VistaQt::Vaciar();
  // Tipo must start out of sight, or the last check would prove nothing.
  EXPECT_TRUE(De(v->Tipo)->visibleRegion().isEmpty());
  ventana.activateWindow();
  ASSERT_TRUE(QTest::qWaitForWindowActive(&ventana));
  v->Tipo.SetFocus(); // as a handler does that refuses a value
  VistaQt::Vaciar();
  EXPECT_EQ(De(v->Tipo)->visibleRegion().boundingRect(), De(v->Tipo)->rect());
}

// With the captions above, two fields share a row, and the second starts beyond the caption of the
// first even where that is wider than its field.
TEST_F(Tablas, RotulosArriba) {
  EXPECT_EQ(Y(v->Arriba), Y(v->Vecina));
  // The 12 is the least extra room asked for the caption, on top of a whole row.
  EXPECT_GE(Y(v->Arriba), Y(v->Ancho1) + Medidas::fila + 12);
  EXPECT_EQ(De(v->Arriba)->width(), Medidas::numero);
  const int texto = De(v->Arriba)->fontMetrics().horizontalAdvance(Q(v->Arriba.Caption()));
  EXPECT_GT(De(v->Vecina)->x(), De(v->Arriba)->x() + texto);
  // A picture is saved only when CAPTURAS names a folder, which must exist already.
  if (const char* carpeta = std::getenv("CAPTURAS"))
    ventana.grab().save(QString("%1/tablas.png").arg(carpeta));
}

// A text that merely ends in a digit stays left; a number with sign, thousands point and decimal
// comma goes right. Cells(1, 0) is index(0, 1) in the model.
TEST_F(Tablas, LasCifrasALaDerecha) {
  const auto* modelo = static_cast<QAbstractItemView*>(De(v->Rejilla))->model();
  v->Rejilla.Cells(0, 0, "Calefacción 2");
  v->Rejilla.Cells(1, 0, "-1.250,5");
  VistaQt::Vaciar();
  // The role can hold a vertical flag as well, so one bit is tested instead of the whole value.
  EXPECT_TRUE(modelo->index(0, 0).data(Qt::TextAlignmentRole).toInt() & Qt::AlignLeft);
  EXPECT_TRUE(modelo->index(0, 1).data(Qt::TextAlignmentRole).toInt() & Qt::AlignRight);
}

} // namespace
