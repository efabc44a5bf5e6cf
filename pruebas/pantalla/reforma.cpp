// The program itself on a screen: started, clicked and typed at from outside, judged by the file it leaves.
#include "comun/carpetas.h"
#include "comun/ventana_principal.h"
#include "pantalla/pantalla.h"
#include "proyecto/nuevo.h"
#include <fstream>

namespace {
using namespace pantalla;

// Of the whole process, whatever else the machine does meanwhile.
double SegundosDeProcesador(pid_t pid) {
  // Fields 14 and 15 of this line are the user and system time in clock ticks, so 30 and 20 ticks
  // at 100 a second give 0.5. Field 2 is the program's name, read here as one word: a name with a
  // space would shift the rest.
  std::ifstream f("/proc/" + std::to_string(pid) + "/stat");
  std::string campo;
  double pulsos = 0;
  for (int i = 1; i <= 15 && f >> campo; ++i)
    if (i >= 14) pulsos += std::stod(campo);
  return pulsos / double(sysconf(_SC_CLK_TCK));
}

TEST(Pantalla, UnaReformaDePrincipioAFin) {
  CarpetaPrueba programa;
  const std::string casa = programa.ruta + "/proyectos/casa.xml",
                    reforma = programa.ruta + "/proyectos/reforma";
  ServiciosPrueba servicios;
  GestorEdifActivo gestor;
  entorno.GestorEdificios = &gestor;
  // The house is built and written by this process, through the `gestor` that `entorno` points to;
  // the program on the screen gets it just as a file.
  IniciarProyecto();
  HacerCasa(*EdificioActivo());
  DatosProyecto proyecto;
  ASSERT_TRUE(EscribirDocumentoXML(casa, proyecto));

  const Monitor monitor(programa.ruta);
  Proceso programaEnMarcha({CARPETA_PROGRAMA + "/dasno"});
  Persona yo;
  ASSERT_TRUE(yo.Ventana("Nuevo.xml"));
  EXPECT_LT(SegundosDeProcesador(programaEnMarcha.pid), 1);
  // The samples lie among the documents, and nothing else was copied.
  EXPECT_TRUE(ExisteFichero(programa.ruta + "/Documents/Dasno/oficina.xml"));
  EXPECT_TRUE(ListarCarpeta(programa.ruta + "/.local/share/dasno/database").empty());
  yo.Clic(400, 300); // the start picture
  yo.Teclas("ctrl+o");
  ASSERT_TRUE(yo.Ventana("Abrir"));
  yo.Escribir(casa);
  yo.Teclas("Return");
  ASSERT_TRUE(yo.Ventana("casa.xml"));

  yo.Escribir("Casa de la sierra");
  yo.Teclas("Tab Tab Tab");
  yo.Escribir("Mad");
  yo.Teclas("Tab");
  yo.Escribir("Villalba");
  yo.Teclas("Return");
  yo.Clic(344, 24); // duplicate
  // Four fields back from the town is the title again, and ctrl+a lets the new text replace the
  // old one. The place was set before duplicating, so both variants have it; this title belongs to
  // the copy alone.
  yo.Teclas("shift+Tab shift+Tab shift+Tab shift+Tab ctrl+a");
  yo.Escribir("Casa aislada");
  yo.Teclas("ctrl+shift+s");
  ASSERT_TRUE(yo.Ventana("Guardar"));
  yo.Escribir(reforma);
  yo.Teclas("Return");
  ASSERT_TRUE(Esperar([&] { return ExisteFichero(reforma + ".xml"); }));
  ASSERT_TRUE(yo.Ventana("reforma.xml"));
  yo.Teclas("End");
  // One xdotool run sends the save and the text with hardly a pause, so that letters arrive while
  // the file is being written.
  Salida("xdotool key --delay 0 ctrl+s type --delay 2 ' por fuera y por dentro'"); // typed on as it is saved
  yo.Teclas("ctrl+s");
  // The file already exists from the first save, so its content is what tells that the last one is
  // done.
  ASSERT_TRUE(
      Esperar([&] { return LeerFichero(reforma + ".xml")->find("por dentro") != std::string::npos; }));

  ASSERT_TRUE(AbrirFichero(reforma + ".xml", Apertura::Nuevo, proyecto));
  ASSERT_EQ(gestor.NumeroEdificios(), 2);
  // "Viejo" must keep the title typed before duplicating, and "Rehab_1" the one typed after it,
  // with no letter lost to the save.
  for (const char* variante : {"Viejo", "Rehab_1"}) {
    gestor.Activar(variante);
    const Edificio& e = *EdificioActivo();
    EXPECT_EQ(e.ObtenerDatosGenerales().Edificio_Titulo,
              variante == std::string("Viejo") ? "Casa de la sierra" : "Casa aislada por fuera y por dentro");
    EXPECT_EQ(e.ObtenerLocalizacion().Ciudad, "Collado Villalba");
    EXPECT_EQ(e.ObtenerLocalizacion().zona_temperatura, "D3");
  }
  // Takes the pointer to the local `gestor` out of the global before it dies.
  entorno = {};
}

} // namespace
