// Starts the desktop side. While it lives, forms appear on the screen and services() asks the user:
//   int main(int n, char** argumentos) {
//     AplicacionQt aplicacion(n, argumentos);
//     auto ventana = CrearVentana(Form1);
//     return ventana->ShowModal();
//   }
#pragma once
#include <memory>

class AplicacionQt {
public:
  AplicacionQt(int& n, char** argumentos);
  ~AplicacionQt();

private:
  struct Partes;
  std::unique_ptr<Partes> partes;
};
