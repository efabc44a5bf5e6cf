/*
 * Loads pictures, moves a gauge and reads typed dates, telling the view after each change.
 */
#include "plataforma/controles/sencillos.h"
#include "plataforma/controles/tabla.h"
#include "plataforma/imagen.h"
#include "plataforma/ruta.h"
#include "plataforma/servicios.h"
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

TDate::TDate() : TObject(Clase::Date) {
  Date(Hoy());
  OnExit = [this](TObject*) { Leer(); };
}

void TDate::Text(std::string nuevo) {
  Escrito = texto = std::move(nuevo);
  Avisar(Cambio::Seleccion);
}

// Text() makes Escrito and texto equal again, so leaving the field once more without typing does
// nothing.
void TDate::Leer() {
  if (Escrito == texto) return;
  const std::string antes = texto;
  const std::optional<Fecha> fecha = LeerFecha(Escrito);
  const bool vale = fecha || (Escrito.empty() && Opcional);
  // The field is settled before the message: a refused entry gives way to the former text, and an
  // allowed empty one becomes Fecha{} formatted.
  Text(vale ? FormatearFecha(fecha.value_or(Fecha{})) : antes);
  if (!vale) {
    servicios().Mensaje(NombreCampo(*this) + ", debe ser una fecha (dd/mm/aaaa)" +
                            (antes.empty() ? "" : ", se toma: " + antes),
                        "Se espera una fecha");
    Reclamar();
  } else if (texto != antes) {
    // Texts are compared after formatting, so the same date typed in another accepted form runs no
    // OnChange.
    Lanzar(OnChange);
  }
}
