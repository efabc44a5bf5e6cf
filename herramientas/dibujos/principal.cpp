// Draws the program's pictures:  dibujos LETRAS FUENTES DESTINO
#include "dibujo.h"
#include "letras.h"

#include <filesystem>
#include <fstream>
#include <iostream>
#include <iterator>
#include <stdexcept>

int main(int argc, char** argv) try {
  if (argc != 4) throw std::runtime_error("uso: dibujos LETRAS FUENTES DESTINO");
  CargarLetras(argv[1]);
  const std::string fuentes = argv[2];
  for (const Dibujos& grupo : {DibujosCapas(fuentes), DibujosAyuda(fuentes)}) {
    for (const Dibujo& dibujo : grupo) {
      Lienzo lienzo(dibujo.ancho, dibujo.alto);
      dibujo.pintar(lienzo);
      const std::filesystem::path ruta = std::filesystem::path(argv[3]) / dibujo.ruta;
      std::filesystem::create_directories(ruta.parent_path());
      std::ofstream fichero(ruta, std::ios::binary);
      fichero << lienzo.Bmp();
      if (!fichero.flush()) throw std::runtime_error("no se puede escribir " + ruta.string());
    }
  }
} catch (const std::exception& error) {
  std::cerr << "dibujos: " << error.what() << "\n";
  return 1;
}
