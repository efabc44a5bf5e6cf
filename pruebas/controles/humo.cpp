/*
 * Checks that the test window is built, and that showing it and typing into a field run the
 * handlers in the expected order.
 */
#include "ventana.h"
#include <gtest/gtest.h>

TEST(Ventana, SeMonta) {
  auto v = CrearVentana(Prueba);
  v->Aparecer();
  EXPECT_EQ(v->Notas(), "Show HojaUno.show Activate");
  EXPECT_TRUE(usuario::Escribir(v->EArea, "90"));
  // The earlier Notas() emptied the record, so this holds the typing alone.
  EXPECT_EQ(v->Notas(), "GDatos EArea EArea EArea");
}
