// Photo and plan of the project.
#include "plataforma/ruta.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/Uform1.h"

namespace {

constexpr int ANCHO = 1000, ALTO = 750; // as sharp as paper shows them; more would only fill the files

// One row per picture, made of pointers to members. The click handlers find their row by comparing
// the sender with its buttons, so another picture needs only another row.
struct Lamina {
  TButton TDefEdificio::*elegir;
  TButton TDefEdificio::*eliminar;
  TImage TDefEdificio::*caja;
  TLabel TDefEdificio::*aviso;
  Bytes DatosProyecto::*bytes; // a whole BMP file; empty: none
  std::string DatosProyecto::*ilegible;
};
constexpr Lamina LAMINAS[] = {
    {&TDefEdificio::B_PLANO, &TDefEdificio::Button1, &TDefEdificio::ImagePlano, &TDefEdificio::LAvisoPlano,
     &DatosProyecto::BytesPlano, &DatosProyecto::PlanoIlegible},
    {&TDefEdificio::B_EDIFICIO, &TDefEdificio::Button2, &TDefEdificio::ImageEdificio,
     &TDefEdificio::LAvisoEdificio, &DatosProyecto::BytesImagen, &DatosProyecto::ImagenIlegible}};

} // namespace

void TDefEdificio::RefrescarImagenes() {
  for (const Lamina& l : LAMINAS) {
    // No bytes, or bytes that can't be decoded, give an empty bitmap, which replaces whatever the
    // box showed before.
    const Bytes& bytes = Form1->Proyecto.*l.bytes;
    (this->*l.caja).Picture(Bitmap::DecodificarBMP(bytes).value_or(Bitmap()));
    // The text in ilegible counts only while there are no bytes. The warning then shows, and the
    // delete button with it, so that the unreadable picture can be removed too.
    const bool ilegible = bytes.empty() && !(Form1->Proyecto.*l.ilegible).empty();
    (this->*l.aviso).Visible(ilegible);
    (this->*l.eliminar).Visible(ilegible || !bytes.empty());
  }
}

void TDefEdificio::ElegirImagen(TObject* Sender) {
  // Only the first time, as each choice leaves its own folder here.
  if (OpenDialog1.carpeta.empty()) OpenDialog1.carpeta = Form1->CarpetaProyectos;
  OpenDialog1.filtros = {{"bmp files", "*.bmp"}};
  const auto fichero = servicios().AbrirFichero(OpenDialog1);
  if (!fichero) return;
  OpenDialog1.carpeta = CarpetaDe(*fichero); // the next one probably lies there too
  const auto imagen = Bitmap::Cargar(*fichero);
  for (const Lamina& l : LAMINAS) {
    if (&(this->*l.elegir) != Sender) continue;
    Bytes& bytes = Form1->Proyecto.*l.bytes;
    // An unreadable or empty picture leaves the stored bytes alone. The message says that the
    // earlier one is kept only if there is one.
    if (imagen && !imagen->Vacio())
      bytes = imagen->Reducida(ANCHO, ALTO).CodificarBMP();
    else
      servicios().Mensaje("No se puede leer como imagen BMP:\n" + RutaVisible(*fichero) +
                              (bytes.empty() ? "" : "\nSe conserva la imagen anterior."),
                          "AVISO");
  }
  RefrescarPagina();
}

// Any answer but Aceptar leaves the project untouched.
void TDefEdificio::EliminarImagen(TObject* Sender) {
  if (servicios().Mensaje("¿Eliminar la imagen del proyecto?", "AVISO", Botones::AceptarCancelar) !=
      Respuesta::Aceptar)
    return;
  for (const Lamina& l : LAMINAS)
    if (&(this->*l.eliminar) == Sender) {
      (Form1->Proyecto.*l.bytes).clear();
      (Form1->Proyecto.*l.ilegible).clear(); // else it would come back with the next save
    }
  RefrescarPagina();
}
