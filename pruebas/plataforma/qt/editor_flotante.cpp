// An editor laid over a grid's cell, with the grid on an inner page.
#include "plataforma/controles/usuario.h"
#include "plataforma/qt/ventana.h"
#include "plataforma/qt/vista.h"
#include <gtest/gtest.h>
#include <QApplication>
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
