// dasno [project]: the main window. dasno bateria: calculates the projects of bateria.txt, without a display.
#include "calculo/series/ficheros_horarios.h"
#include "plataforma/qt/aplicacion.h"
#include "proyecto/bateria.h"
#include "Uform1/Uform1.h"
#include <future>
#include <string_view>

int main(int n, char** argumentos) {
  if (n == 2 && argumentos[1] == std::string_view("bateria")) return EjecutarBateria();
  AplicacionQt aplicacion(n, argumentos);
  const std::vector<std::string> ficheros = aplicacion.Argumentos();
  if (ficheros.size() > 1) {
    servicios().Mensaje("Mal uso", "AVISO");
    return 1;
  }
  std::future<void> aparte; // the program ends after it
  EscribirAparte = [&](std::function<void()> tarea) {
    aparte = std::async(std::launch::async, std::move(tarea));
  };
  const auto ventana = CrearVentana(Form1);
  aplicacion.AlAcabarSesion([] { return Form1->PuedeAcabarSesion(); });
  if (!ficheros.empty()) Form1->AbrirFicheroProyecto(ficheros.front(), Apertura::Nuevo);
  ventana->ShowModal();
  return 0;
}
