// Draws the program's pictures:  dibujos LETRAS FUENTES DESTINO
#include "dibujo.h"
#include "letras.h"
#include "plataforma/ruta.h"

#include <iostream>
#include <stdexcept>

int main(int argc, char** argv) try {
  if (argc != 4) throw std::runtime_error("uso: dibujos LETRAS FUENTES DESTINO");
  CargarLetras(argv[1]);
  const std::string fuentes = argv[2];
  for (const Dibujos& grupo :
       {DibujosCapas(fuentes), DibujosAyuda(fuentes), DibujosTransmitancias(fuentes), DibujosCerramientos(),
        DibujosHuecos(), DibujosAyudaHuecos(fuentes), DibujosEquipos(), DibujosPuentes(), DibujosEscala()}) {
    for (const Dibujo& dibujo : grupo) {
      Lienzo lienzo(dibujo.ancho, dibujo.alto);
      dibujo.pintar(lienzo);
      const std::string ruta = std::string(argv[3]) + "/" + dibujo.ruta;
      const Bytes bytes = lienzo.Imagen().CodificarBMP();
      std::error_code error = CrearCarpeta(CarpetaDe(ruta));
      if (!error) error = EscribirFichero(ruta, {reinterpret_cast<const char*>(bytes.data()), bytes.size()});
      if (error) throw std::runtime_error(ruta + ": " + error.message());
    }
  }
} catch (const std::exception& error) {
  std::cerr << "dibujos: " << error.what() << "\n";
  return 1;
}
