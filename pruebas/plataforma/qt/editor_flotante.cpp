// An editor laid over a grid's cell, with the grid on an inner page.
#include "plataforma/controles/usuario.h"
#include "plataforma/qt/ventana.h"
#include "plataforma/qt/vista.h"
#include <gtest/gtest.h>
#include <QApplication>

QApplication& Aplicacion();

TEST(EditorFlotante, CubreLaCelda) {
  Aplicacion();
  struct Ventana : TForm {
    using TForm::TForm;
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
  v->editor.Cubrir(v->tabla, 2, 3);
  v->editor.Show();
  VistaQt::Vaciar();

  QWidget* editor = static_cast<VistaQt*>(v->editor.vista)->widget;
  auto* tabla = static_cast<VistaQt*>(v->tabla.vista);
  EXPECT_TRUE(editor->isVisible());
  EXPECT_EQ(editor->size(), tabla->celda(2, 3).size());
  EXPECT_EQ(editor->mapToGlobal(QPoint()), tabla->widget->mapToGlobal(tabla->celda(2, 3).topLeft()));
  EXPECT_FALSE(tabla->celda(2, 3).isEmpty());
}
