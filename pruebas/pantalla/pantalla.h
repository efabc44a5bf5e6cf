/*
 * Runs a real program on a virtual X display and drives it with xdotool. Monitor starts Xvfb and
 * changes the environment of this process, which a later Proceso hands on to its child, so the
 * Monitor has to be made before the program. Persona finds a window by its title and sends it
 * clicks and keys; Esperar is the polling that Persona and the tests wait with.
 */
#pragma once
// A screen of its own, the program itself on it, and a person who clicks and types from outside.
#include "comun/carpeta_prueba.h"
#include <chrono>
#include <csignal>
#include <fcntl.h>
#include <gtest/gtest.h>
#include <optional>
#include <spawn.h>
#include <sys/wait.h>
#include <thread>

extern char** environ;

namespace pantalla {
using namespace std::chrono_literals;

class Proceso {
public:
  Proceso(std::vector<std::string> argumentos, int salida = -1) {
    // argv needs writable strings and a null at the end. The pointers lead into `argumentos`,
    // which outlives the spawn call.
    std::vector<char*> a;
    for (std::string& s : argumentos) a.push_back(s.data());
    a.push_back(nullptr);
    posix_spawn_file_actions_t acciones;
    posix_spawn_file_actions_init(&acciones);
    posix_spawn_file_actions_addopen(&acciones, 2, "/dev/null", O_WRONLY, 0);
    if (salida >= 0) posix_spawn_file_actions_adddup2(&acciones, salida, 1);
    if (posix_spawnp(&pid, a[0], &acciones, nullptr, a.data(), environ) != 0) pid = 0;
    posix_spawn_file_actions_destroy(&acciones);
  }
  ~Proceso() {
    // After a failed start pid is 0, and kill with 0 would signal the whole process group of the
    // tests.
    if (pid <= 0) return;
    kill(pid, SIGTERM);
    waitpid(pid, nullptr, 0);
  }
  Proceso(const Proceso&) = delete;
  pid_t pid = 0;
};

// Asks at once, then every 20 ms, and gives up after about 20 s.
template <class F> bool Esperar(F&& condicion) {
  const auto limite = std::chrono::steady_clock::now() + 20s;
  while (!condicion()) {
    if (std::chrono::steady_clock::now() > limite) return false;
    std::this_thread::sleep_for(20ms);
  }
  return true;
}

inline std::string Salida(const std::string& orden) {
  std::string texto;
  FILE* f = popen((orden + " 2>/dev/null").c_str(), "r");
  for (int c; f && (c = fgetc(f)) != EOF;) texto += char(c);
  if (f) pclose(f);
  return texto;
}

class Persona {
public:
  // Waits for a window and turns to it; a bare screen has nobody who would.
  bool Ventana(const std::string& titulo) {
    return Esperar([&] {
      ventana = Salida("xdotool search --onlyvisible --name '" + titulo + "' | tail -1");
      if (ventana.empty()) return false;
      // Drops the newline that ends the window id, which would otherwise cut the later commands in
      // two.
      ventana.pop_back();
      Salida("xdotool windowfocus --sync " + ventana);
      return true;
    });
  }
  void Clic(int x, int y, int veces = 1, int boton = 1) { // 5 turns the wheel
    Salida("xdotool mousemove --window " + ventana + " " + std::to_string(x) + " " + std::to_string(y) +
           " click --delay 60 --repeat " + std::to_string(veces) + " " + std::to_string(boton) +
           " sleep 0.2");
  }
  void Teclas(const std::string& teclas) { Salida("xdotool key --delay 30 " + teclas + " sleep 0.1"); }
  void Escribir(const std::string& texto) { Salida("xdotool type --delay 20 '" + texto + "'"); }

private:
  std::string ventana;
};

// Programs started while it lives show themselves there; user's data and documents lie in `casa`.
class Monitor {
public:
  explicit Monitor(const std::string& casa) {
    int tubo[2];
    EXPECT_EQ(pipe(tubo), 0);
    servidor.emplace(std::vector<std::string>{"Xvfb", "-displayfd", "1", "-screen", "0", "1366x768x24",
                                              "-nolisten", "tcp"},
                     tubo[1]);
    // With this copy of the write end closed, read returns 0 if Xvfb ends without writing its
    // display number, instead of waiting for ever.
    close(tubo[1]);
    char numero[16] = {};
    EXPECT_GT(read(tubo[0], numero, sizeof numero - 1), 0) << "no Xvfb";
    close(tubo[0]);
    // atoi stops at the newline: "99\n" becomes ":99".
    setenv("DISPLAY", (":" + std::to_string(std::atoi(numero))).c_str(), 1);
    setenv("QT_QPA_PLATFORM", "xcb", 1);
    setenv("HOME", casa.c_str(), 1);
    unsetenv("XDG_DATA_HOME");
  }

private:
  std::optional<Proceso> servidor;
};

} // namespace pantalla
