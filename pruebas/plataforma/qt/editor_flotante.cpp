// An editor laid over a grid's cell, with the grid on an inner page.
#include "plataforma/controles/usuario.h"
#include "plataforma/qt/ventana.h"
#include "plataforma/qt/vista.h"
#include <gtest/gtest.h>
#include <QApplication>
#include <QClipboard>
#include <QScrollBar>
#include <QTableView>
#include <QTest>

QApplication& Aplicacion();

TEST(EditorFlotante, CubreLaCelda) {
  Aplicacion();
  struct Ventana : TForm {
    TPages libro;
    TTab hoja;
    TGrid tabla;
    TEdit editor;
    void Construir() override {
      hoja.Parent(&libro);
      tabla.Parent(&hoja);
      tabla.Size(4, 6);
      tabla.Fixed(1, 1);
      editor.Hide();
    }
  }* puntero = nullptr;
  auto v = CrearVentana(puntero);
  v->Aparecer();
  VentanaQt ventana(*v, nullptr);
  ventana.MostrarA({800, 600});
  v->tabla.Select(2, 3);
  v->editor.Cubrir(v->tabla, 2, 3);
  v->editor.Show();
  VistaQt::Vaciar();

  QWidget* editor = static_cast<VistaQt*>(v->editor.vista)->widget;
  auto* tabla = static_cast<QTableView*>(static_cast<VistaQt*>(v->tabla.vista)->widget.data());
  const auto cubre = [&] { // data cells count from 0 there
    const QRect celda = tabla->visualRect(tabla->model()->index(2, 1));
    return editor->isVisible() && editor->size() == celda.size() && !celda.isEmpty() &&
           editor->mapToGlobal(QPoint()) == tabla->viewport()->mapToGlobal(celda.topLeft());
  };
  EXPECT_TRUE(cubre());
  // It goes with its cell, so that nothing is typed into another one, and typing brings both back.
  tabla->setFixedHeight(60);
  v->editor.SetFocus();
  VistaQt::Vaciar();
  for (const int fila : {1, 4}) {
    tabla->verticalScrollBar()->setValue(fila);
    EXPECT_TRUE(cubre()) << fila;
  }
  EXPECT_TRUE(editor->visibleRegion().isEmpty());
  QTest::keyClicks(editor, "5");
  EXPECT_FALSE(editor->visibleRegion().isEmpty());
  EXPECT_EQ(v->editor.Text(), "5");
  // Escape gives up what was typed, and nothing else.
  v->tabla.Cells(2, 3, "7");
  QTest::keyClick(editor, Qt::Key_Escape);
  EXPECT_EQ(v->editor.Text(), "7");
  EXPECT_EQ(v->ActiveControl(), &v->tabla);
}

// Typed in or not, cells are passed one by one, and no figure is typed over the one before it.
TEST(EditorFlotante, PasaDeCasillaEnCasilla) {
  Aplicacion();
  struct Ventana : TForm {
    TPages libro;
    TTab hoja, otra;
    TGrid tabla;
    TEdit editor;
    TList lista;
    TButton boton;
    void Construir() override {
      hoja.Parent(&libro), otra.Parent(&libro);
      tabla.Parent(&hoja), boton.Parent(&hoja);
      tabla.Size(4, 4);
      tabla.Fixed(1, 1);
      tabla.OnClick = [this](TObject*) {
        const int col = tabla.Col(), fila = tabla.Row();
        editor.Cubrir(tabla, col, fila);
        editor.Text(tabla.Cells(col, fila));
        editor.Visible(col != 2 || fila != 1); // nothing is typed there
      };
      editor.OnExit = [this](TObject*) {
        tabla.Cells(editor.Cubre().col, editor.Cubre().fila, editor.Text());
      };
      editor.Hide(), lista.Hide();
      lista.Items({"Nada", "Todo"});
    }
  }* puntero = nullptr;
  auto v = CrearVentana(puntero);
  v->Aparecer();
  VentanaQt ventana(*v, nullptr);
  ventana.MostrarA({800, 600});
  ventana.activateWindow();
  ASSERT_TRUE(QTest::qWaitForWindowActive(&ventana));
  auto* tabla = static_cast<QTableView*>(static_cast<VistaQt*>(v->tabla.vista)->widget.data());
  const auto clic = [&](int col, int fila) {
    const QPoint centro = tabla->visualRect(tabla->model()->index(fila - 1, col - 1)).center();
    QTest::mouseClick(tabla->viewport(), Qt::LeftButton, {}, centro);
  };
  const auto teclas = [](const char* todas) {
    for (; *todas; ++todas)
      if (*todas == '>' || *todas == '/')
        QTest::keyClick(QApplication::focusWidget(), *todas == '>' ? Qt::Key_Tab : Qt::Key_Return);
      else
        QTest::keyClick(QApplication::focusWidget(), *todas);
  };
  clic(1, 1);
  teclas("5>>6/7/8>9>1>"); // 8 has no row to go to
  std::string textos;
  for (int fila = 1; fila < 4; ++fila)
    for (int col = 1; col < 4; ++col) textos += v->tabla.Cells(col, fila) + (col < 3 ? "," : "/");
  EXPECT_EQ(textos, "5,,/6,,/7,9,1/");
  EXPECT_EQ(v->ActiveControl(), &v->boton);

  // A table entered by the tab key takes figures too, and the field's when that is stored and hidden.
  v->editor.Hide();
  v->tabla.SetFocus();
  VistaQt::Vaciar();
  teclas("2");
  EXPECT_TRUE(v->editor.Focused());
  Atender(v.get(), [&] { v->editor.Hide(); });
  EXPECT_EQ(v->ActiveControl(), &v->tabla);
  teclas("3>");
  EXPECT_EQ(v->tabla.Cells(3, 3), "3");

  clic(2, 3); // other keys count from the first click as well
  QTest::keyClick(tabla, Qt::Key_Delete);
  EXPECT_EQ(v->editor.Text(), "");
  QGuiApplication::clipboard()->setText("4,5");
  clic(3, 3);
  QTest::keyClick(tabla, Qt::Key_V, Qt::ControlModifier);
  EXPECT_EQ(v->editor.Text(), "4,5");

  v->editor.Hide();
  v->tabla.OnClick = [&](TObject*) {
    v->lista.Cubrir(v->tabla, v->tabla.Col(), v->tabla.Row()), v->lista.Show();
  };
  clic(1, 2);
  QWidget* lista = static_cast<VistaQt*>(v->lista.vista)->widget;
  lista->setFocus();
  QTest::keyClick(lista, Qt::Key_Tab);
  EXPECT_EQ(v->tabla.Col(), 2);
  EXPECT_EQ(v->ActiveControl(), &v->tabla);
  lista->setFocus();
  QTest::keyClick(lista, Qt::Key_Tab, Qt::ControlModifier);
  EXPECT_EQ(v->libro.ActivePage(), &v->otra);
}
