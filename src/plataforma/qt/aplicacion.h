// Starts the desktop side. While it lives, forms appear on the screen and services() asks the user:
//   int main(int n, char** argumentos) {
//     AplicacionQt aplicacion(n, argumentos);
//     auto ventana = CrearVentana(Form1);
//     ventana->ShowModal();
//   }
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

class AplicacionQt {
public:
  AplicacionQt(int& n, char** argumentos);
  ~AplicacionQt();
  std::vector<std::string> Argumentos() const; // in UTF-8, whatever the system gave to main
  // Asked when the desktop ends the session; false stops that.
  void AlAcabarSesion(std::function<bool()> puede);

private:
  struct Partes;
  std::unique_ptr<Partes> partes;
};
