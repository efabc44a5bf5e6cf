// What is saved comes back, and saved again gives the same file.
#include "proyecto.h"

TEST_F(Proyecto, GuardarAbrirYGuardarDaElMismoFichero) {
  LlenarEdificio(*gestor.Viejo);
  Completar(*gestor.Viejo);
  const std::string primero = Guardar("uno.xml");
  ASSERT_TRUE(Abrir("uno.xml"));
  EXPECT_EQ(Guardar("dos.xml"), primero);
}
