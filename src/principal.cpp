// Starts the program with its main window.
#include "plataforma/qt/aplicacion.h"
#include "Uform1/Uform1.h"

int main(int n, char** argumentos) {
  AplicacionQt aplicacion(n, argumentos);
  auto ventana = CrearVentana(Form1);
  ventana->ShowModal();
}
