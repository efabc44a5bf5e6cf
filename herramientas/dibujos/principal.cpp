// Draws the program's pictures:  dibujos FUENTES DESTINO
#include "dibujo.h"

#include <filesystem>
#include <iostream>
#include <QGuiApplication>
#include <stdexcept>

// The try spans the whole body: wrong arguments and failed saves alike end as one message and exit
// status 1.
int main(int argc, char** argv) try {
  if (argc != 3) throw std::runtime_error("uso: dibujos FUENTES DESTINO");
  // Must come before QGuiApplication is built, since that is when Qt chooses its platform;
  // offscreen needs no display.
  qputenv("QT_QPA_PLATFORM", "offscreen");
  const QGuiApplication letras(argc, argv); // the pictures' texts need it
  const std::string fuentes = argv[1];
  for (const Dibujos& grupo :
       {DibujosCapas(fuentes), DibujosAyuda(fuentes), DibujosTransmitancias(fuentes), DibujosCerramientos(),
        DibujosHuecos(), DibujosAyudaHuecos(fuentes), DibujosEquipos(), DibujosPuentes(), DibujosEscala()}) {
    for (const Dibujo& dibujo : grupo) {
      Lienzo lienzo(dibujo.ancho, dibujo.alto);
      dibujo.pintar(lienzo);
      const std::filesystem::path ruta = std::filesystem::path(argv[2]) / dibujo.ruta;
      // Saving does not create folders, so they are made first; those that exist already are no
      // error.
      std::filesystem::create_directories(ruta.parent_path());
      if (!lienzo.Imagen().save(QString::fromStdString(ruta), "BMP"))
        throw std::runtime_error("no se puede escribir " + ruta.string());
    }
  }
} catch (const std::exception& error) {
  std::cerr << "dibujos: " << error.what() << "\n";
  return 1;
}
