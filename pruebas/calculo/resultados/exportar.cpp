// Tables saved as text.
#include "proyecto/exportar.h"
#include "comun/carpeta_prueba.h"
#include "comun/servicios_prueba.h"
#include "plataforma/ruta.h"
#include <gtest/gtest.h>

namespace {
TEST(Exportar, PreguntaAntesDeReemplazar) {
  const CarpetaPrueba programa;
  ServiciosPrueba dicho;
  const std::string fichero = programa.ruta + "/proyectos/datos.txt";
  // The names that the file dialog will give, one for each export that follows; the empty one is a
  // cancelled dialog.
  dicho.Ficheros = {"", fichero, programa.ruta + "/proyectos/datos.txt.bak", fichero};
  EXPECT_FALSE(ExportarTexto("nada")); // cancelled
  EXPECT_TRUE(ExportarTexto("año;\r\n"));
  EXPECT_TRUE(dicho.Mensajes.empty());
  // The text is saved with one byte per character: ñ is the single byte F1.
  EXPECT_EQ(LeerFichero(fichero), "a\xF1o;\r\n");

  // The chosen name ends in .bak but is written as datos.txt, which exists, so the question comes
  // up for it too.
  dicho.Respuestas = {Respuesta::Cancelar, Respuesta::Aceptar};
  EXPECT_FALSE(ExportarTexto("otra"));
  EXPECT_EQ(LeerFichero(fichero), "a\xF1o;\r\n");
  EXPECT_TRUE(ExportarTexto("otra"));
  EXPECT_EQ(LeerFichero(fichero), "otra");

  dicho.Mensajes.clear();
  dicho.Ficheros = {programa.ruta + "/no existe/datos"};
  EXPECT_FALSE(ExportarTexto("otra"));
  EXPECT_EQ(dicho.Mensajes.size(), 1u);

  // What follows .txt is dropped, a .txt in the folder doesn't count, and capitals aren't
  // recognised as the extension.
  for (const auto& [elegido, escrito] : {std::pair{"a/mensual", "a/mensual.txt"},
                                         {"mensual.txt", "mensual.txt"},
                                         {"a.txt/mensual.txt.bak", "a.txt/mensual.txt"},
                                         {"MENSUAL.TXT", "MENSUAL.TXT.txt"}})
    EXPECT_EQ(FicheroTexto(elegido), escrito);
}
} // namespace
