/*
 * Carries the photo and the plan between memory, where they are BMP files, and the XML, where they
 * are PNG in base64. Writing and reading go through the same table. A text that can't be decoded
 * is kept and written back, so opening and saving a project doesn't lose it.
 */
#include "proyecto/imagenes.h"
#include "plataforma/servicios.h"

namespace {
constexpr std::string_view PREFIJO = "data:image/png;base64,", COMO_ESTA = "data:image/bmp;base64,";

// As PNG; a BMP file that can't become one goes as it is, so that it isn't lost.
std::string BMPaTexto(const Bytes& bmp, bool& bien) {
  // A BMP that can't be decoded becomes an empty Bitmap. `bien` relies on that one giving no PNG
  // bytes.
  const Bytes png = Bitmap::DecodificarBMP(bmp).value_or(Bitmap()).CodificarPNG();
  bien = !png.empty();
  const Bytes& bytes = bien ? png : bmp;
  return std::string(bien ? PREFIJO : COMO_ESTA) + CodificarBase64(bytes.data(), bytes.size());
}

struct Imagen {
  const char *elemento, *nombre;
  Bytes DatosProyecto::*bmp;
  std::string DatosProyecto::*ilegible;
};
constexpr Imagen IMAGENES[] = {
    {"Imagen", "la imagen del edificio", &DatosProyecto::BytesImagen, &DatosProyecto::ImagenIlegible},
    {"Plano", "la imagen del plano", &DatosProyecto::BytesPlano, &DatosProyecto::PlanoIlegible}};
} // namespace

void EscribirImagenesXML(XMLNode padre, const DatosProyecto& proyecto) {
  for (const Imagen& i : IMAGENES) {
    XMLNode imagen = padre.AnadirHijo(i.elemento);
    const Bytes& bmp = proyecto.*i.bmp;
    bool bien = true;
    // A picture in memory goes before the unreadable text, which is written only while there is no
    // other.
    const std::string texto = bmp.empty() ? proyecto.*i.ilegible : BMPaTexto(bmp, bien);
    if (!texto.empty()) imagen.AnadirSeccion(texto);
    if (!bien) servicios().Mensaje(std::string("No se graba bien ") + i.nombre, "Cambiar dibujo");
  }
}

void LectorImagenes::LeerImagenesXML(const XMLNode& padre, AvisosLectura& avisos) {
  for (std::size_t k = 0; k < std::size(IMAGENES); ++k) {
    const Imagen& i = IMAGENES[k];
    const XMLNode imagen = padre.Hijo(i.elemento);
    if (leida[k]) continue;
    // The text may come as a section or as plain content of the element.
    std::string texto = imagen.NumeroSecciones() == 1 ? imagen.Seccion(0) : imagen.Texto();
    // Set even if the picture can't be shown afterwards: it still counts as the first, and a later
    // variant doesn't replace it.
    leida[k] = !texto.empty();
    if (texto.size() <= PREFIJO.size()) continue;
    // Cut by length: both prefixes have 22 characters, so a text written with COMO_ESTA is cut at
    // the right place too.
    if (const auto vista = Bitmap::DecodificarPNG(
            DecodificarBase64(std::string_view(texto).substr(PREFIJO.size())))) { // whatever the prefix says
      proyecto.*i.bmp = vista->CodificarBMP();
      continue;
    }
    proyecto.*i.ilegible = std::move(texto);
    avisos.Avisar(std::string("No se puede mostrar ") + i.nombre + ". El fichero la conserva como estaba.",
                  "AVISO");
  }
}
