// Hands that are quicker than the eye, or slip: what they didn't mean isn't in the file.
#include "comun/carpetas.h"
#include "comun/ventana_principal.h"
#include "pantalla/pantalla.h"

namespace {
using namespace pantalla;

TEST(Pantalla, LoQueNadieQuisoNoSeGuarda) {
  CarpetaPrueba programa;
  const std::string casa = programa.ruta + "/casa.xml";
  const Monitor monitor(programa.ruta);
  Proceso programaEnMarcha({CARPETA_PROGRAMA + "/dasno"});
  Persona yo;
  ASSERT_TRUE(yo.Ventana("Nuevo.xml"));
  yo.Clic(98, 162, 2); // the start picture, over "Simulación Energética Libre"
  yo.Escribir("Casa ");
  yo.Clic(250, 185, 1, 5); // the wheel over "Tipo edificio"
  yo.Escribir("azul");
  yo.Teclas("alt+x"); // no tab has it
  yo.Clic(250, 185);  // opens it; then keys that are taken back, and what fits nothing there
  yo.Teclas("Escape Down Down Down Escape");
  yo.Escribir("ter");
  yo.Teclas("Escape");
  yo.Escribir("5,5-");
  yo.Clic(250, 185);
  yo.Clic(690, 140); // out of the open list, into the address
  yo.Escribir("Terraza 5");
  yo.Teclas("Tab");
  yo.Teclas("ctrl+shift+s");
  ASSERT_TRUE(yo.Ventana("Guardar"));
  yo.Escribir(casa);
  yo.Teclas("Return");
  ASSERT_TRUE(Esperar([&] { return ExisteFichero(casa); }));
  ASSERT_TRUE(yo.Ventana("casa.xml"));
  yo.Teclas("Tab");
  yo.Escribir("sori"); // and saved with the list open
  yo.Teclas("ctrl+s");
  EXPECT_TRUE(Esperar([&] { return LeerFichero(casa)->find("Soria") != std::string::npos; }));

  ServiciosPrueba servicios;
  GestorEdifActivo gestor;
  entorno.GestorEdificios = &gestor;
  DatosProyecto proyecto;
  ASSERT_TRUE(AbrirFichero(casa, Apertura::Nuevo, proyecto));
  const DatosGenerales d = EdificioActivo()->ObtenerDatosGenerales();
  EXPECT_EQ(d.Edificio_Titulo, "Casa azul");
  EXPECT_EQ(d.Edificio_Direccion, "Terraza 5");
  EXPECT_EQ(d.Tipologia_edificio, 0);
  EXPECT_NE(d.Tiposimulacion, "Simulacion");
  entorno = {};
}

} // namespace
