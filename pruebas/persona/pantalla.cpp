// The program itself on a screen: started, clicked and typed at from outside, judged by the file it leaves.
#include "comun/ventana_principal.h"
#include "proyecto/nuevo.h"
#include <chrono>
#include <csignal>
#include <fcntl.h>
#include <fstream>
#include <spawn.h>
#include <sys/wait.h>
#include <thread>

// POSIX leaves this declaration to the program. Children are started with it, so whatever setenv
// has changed by then reaches them.
extern char** environ;

namespace {
using namespace std::chrono_literals;

// Owns a child process for as long as the object lives. It cannot be copied, as two destructors
// would end and wait for the same one.
class Proceso {
public:
  Proceso(std::vector<std::string> argumentos, int salida = -1) {
    // Holds pointers into argumentos, which was taken by value and lasts until the constructor
    // ends. The list must close with a null pointer.
    std::vector<char*> a;
    for (std::string& s : argumentos) a.push_back(s.data());
    a.push_back(nullptr);
    posix_spawn_file_actions_t acciones;
    posix_spawn_file_actions_init(&acciones);
    posix_spawn_file_actions_addopen(&acciones, 2, "/dev/null", O_WRONLY, 0);
    if (salida >= 0) posix_spawn_file_actions_adddup2(&acciones, salida, 1);
    // A failed start leaves 0, which the destructor passes over: kill with 0 would signal the
    // test's own process group.
    if (posix_spawnp(&pid, a[0], &acciones, nullptr, a.data(), environ) != 0) pid = 0;
    posix_spawn_file_actions_destroy(&acciones);
  }
  ~Proceso() {
    if (pid <= 0) return;
    kill(pid, SIGTERM);
    // Waits for the end, so that no zombie is left behind.
    waitpid(pid, nullptr, 0);
  }
  Proceso(const Proceso&) = delete;
  pid_t pid = 0;
};

// Of the whole process, whatever else the machine does meanwhile.
double SegundosDeProcesador(pid_t pid) {
  std::ifstream f("/proc/" + std::to_string(pid) + "/stat");
  std::string campo;
  double pulsos = 0;
  // Fields 14 and 15 are the time in user and in kernel mode, in clock ticks. With 100 ticks a
  // second, 30 and 20 make half a second.
  for (int i = 1; i <= 15 && f >> campo; ++i)
    if (i >= 14) pulsos += std::stod(campo);
  return pulsos / double(sysconf(_SC_CLK_TCK));
}

// The condition is tried at least once, and the limit is looked at only between tries.
template <class F> bool Esperar(F&& condicion) {
  const auto limite = std::chrono::steady_clock::now() + 20s;
  while (!condicion()) {
    if (std::chrono::steady_clock::now() > limite) return false;
    std::this_thread::sleep_for(20ms);
  }
  return true;
}

std::string Salida(const std::string& orden) {
  std::string texto;
  FILE* f = popen((orden + " 2>/dev/null").c_str(), "r");
  // An int, since EOF must differ from every byte. If the command cannot be started, the text
  // stays empty.
  for (int c; f && (c = fgetc(f)) != EOF;) texto += char(c);
  if (f) pclose(f);
  return texto;
}

class Persona {
public:
  // Waits for a window and turns to it; a bare screen has nobody who would.
  bool Ventana(const std::string& titulo) {
    return Esperar([&] {
      // The identifier comes with a line break, removed below; an empty answer means that the
      // window isn't there yet.
      ventana = Salida("xdotool search --onlyvisible --name '" + titulo + "' | tail -1");
      if (ventana.empty()) return false;
      ventana.pop_back();
      Salida("xdotool windowfocus --sync " + ventana);
      return true;
    });
  }
  // The point counts from the corner of the window that Ventana found last, so that must come
  // first.
  void Clic(int x, int y) {
    Salida("xdotool mousemove --window " + ventana + " " + std::to_string(x) + " " + std::to_string(y) +
           " click 1 sleep 0.2");
  }
  void Teclas(const std::string& teclas) { Salida("xdotool key --delay 30 " + teclas + " sleep 0.1"); }
  void Escribir(const std::string& texto) { Salida("xdotool type --delay 20 '" + texto + "'"); }

private:
  std::string ventana;
};

TEST(Pantalla, UnaReformaDePrincipioAFin) {
  CarpetaProgramaPrueba programa;
  const std::string casa = programa.ruta + "/proyectos/casa.xml",
                    reforma = programa.ruta + "/proyectos/reforma";
  ServiciosPrueba servicios;
  GestorEdifActivo gestor;
  // Points to a local object, hence the reset of entorno at the end.
  entorno.GestorEdificios = &gestor;
  IniciarProyecto();
  HacerCasa(*EdificioActivo());
  DatosProyecto proyecto;
  ASSERT_TRUE(EscribirDocumentoXML(casa, proyecto));

  int tubo[2];
  ASSERT_EQ(pipe(tubo), 0);
  Proceso servidor({"Xvfb", "-displayfd", "1", "-screen", "0", "1366x768x24", "-nolisten", "tcp"}, tubo[1]);
  // With this end closed here, the read below returns 0 if the server dies; otherwise it would
  // wait for ever. The number it normally gets also tells that the screen is ready.
  close(tubo[1]);
  char numero[16] = {};
  ASSERT_GT(read(tubo[0], numero, sizeof numero - 1), 0) << "no Xvfb";
  setenv("DISPLAY", (":" + std::to_string(std::atoi(numero))).c_str(), 1);
  setenv("QT_QPA_PLATFORM", "xcb", 1);

  // The user's data and documents lie there; nothing else of this machine's is touched.
  setenv("HOME", programa.ruta.c_str(), 1);
  unsetenv("XDG_DATA_HOME");
  // Declared after the server and therefore ended before it, while its screen still exists.
  Proceso programaEnMarcha({CARPETA_PROGRAMA "/dasno"});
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
  // Part of the name is enough here: the file must say "Collado Villalba". It is chosen before
  // duplicating, so both variants have it.
  yo.Escribir("Villalba");
  yo.Clic(344, 24); // duplicate
  yo.Teclas("shift+Tab shift+Tab shift+Tab shift+Tab ctrl+a");
  yo.Escribir("Casa aislada");
  yo.Teclas("ctrl+shift+s");
  ASSERT_TRUE(yo.Ventana("Guardar"));
  yo.Escribir(reforma);
  yo.Teclas("Return");
  // The name was typed without an ending; the program adds it.
  ASSERT_TRUE(Esperar([&] { return ExisteFichero(reforma + ".xml"); }));

  ASSERT_TRUE(AbrirFichero(reforma + ".xml", Apertura::Nuevo, proyecto));
  ASSERT_EQ(gestor.NumeroEdificios(), 2);
  for (const char* variante : {"Viejo", "Rehab_1"}) {
    gestor.Activar(variante);
    const Edificio& e = *EdificioActivo();
    EXPECT_EQ(e.ObtenerDatosGenerales().Edificio_Titulo,
              variante == std::string("Viejo") ? "Casa de la sierra" : "Casa aislada");
    EXPECT_EQ(e.ObtenerLocalizacion().Ciudad, "Collado Villalba");
    EXPECT_EQ(e.ObtenerLocalizacion().zona_temperatura, "D3");
  }
  entorno = {};
}

} // namespace
