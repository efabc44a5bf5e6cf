#include "plataforma/controles/sencillos.h"
#include "plataforma/imagen.h"
#include "plataforma/ruta.h"
#include <stdexcept>

void TImage::Picture(Bitmap nueva) { Picture(std::make_shared<const Bitmap>(std::move(nueva))); }

void TImage::LoadFromFile(const std::string& ruta) {
  auto nueva = Bitmap::Cargar(ruta);
  if (!nueva) throw std::runtime_error("No se puede leer la imagen \"" + RutaVisible(ruta) + "\"");
  Picture(std::move(*nueva));
}

void TGauge::Progress(int nuevo) {
  if (nuevo == progreso) return;
  progreso = nuevo;
  Avisar(Cambio::Seleccion);
  Repaint();
}

void TDate::Date(Fecha nueva) {
  if (nueva == fecha) return;
  fecha = nueva;
  Avisar(Cambio::Seleccion);
}
