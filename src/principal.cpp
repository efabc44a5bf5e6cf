// dasno [project]: one argument at most.
#include "plataforma/qt/aplicacion.h"
#include "Uform1/Uform1.h"

int main(int n, char** argumentos) {
  AplicacionQt aplicacion(n, argumentos);
  if (n > 2) {
    servicios().Mensaje("Mal uso", "AVISO");
    return 1;
  }
  const auto ventana = CrearVentana(Form1);
  if (n == 2 && Form1->AbrirFicheroProyecto(argumentos[1], Apertura::Nuevo)) Form1->Panel44.Hide();
  ventana->ShowModal();
  return 0;
}
