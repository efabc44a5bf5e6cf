#include "plataforma/controles/sencillos.h"

void TGauge::Progress(int nuevo) {
  if (nuevo == progreso) return;
  progreso = nuevo;
  Avisar(Cambio::Seleccion);
  Repaint();
}

TDate::TDate()
    : TObject(Clase::Date), fecha(std::chrono::floor<std::chrono::days>(std::chrono::system_clock::now())) {}

void TDate::Date(Fecha nueva) {
  if (nueva == fecha) return;
  fecha = nueva;
  Avisar(Cambio::Seleccion);
}
