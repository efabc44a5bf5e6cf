#include "proyecto/imagenes.h"
#include "plataforma/servicios.h"
#include <cstdio>

namespace {
constexpr std::string_view PREFIJO = "data:image/png;base64,";

// Empty when the picture can't be read or written.
std::string BMPaTexto(const Bytes& bmp) {
  Bytes rgba, png;
  unsigned ancho = 0, alto = 0;
  if (int error = DecodificarBMP(rgba, ancho, alto, bmp)) {
    std::printf("BMP decoding error %d\n", error);
    rgba.clear();
    ancho = alto = 1;
  }
  if (int error = CodificarPNG(png, rgba, ancho, alto)) {
    std::printf("PNG encoding error %d: %s\n", error, TextoErrorPNG(error));
    return "";
  }
  return std::string(PREFIJO) + CodificarBase64(png.data(), png.size());
}

void EscribirImagen(XMLNode& padre, const char* elemento, const Bytes& bmp, const char* fallo) {
  XMLNode imagen = padre.AnadirHijo(elemento);
  if (bmp.empty()) return;
  const std::string texto = BMPaTexto(bmp);
  if (texto.empty())
    servicios().Mensaje(fallo, "Cambiar dibujo");
  else
    imagen.AnadirSeccion(texto);
}

void LeerImagen(const XMLNode& imagen, Bytes& bmp, bool& leida) {
  if (leida || imagen.NumeroSecciones() != 1) return;
  leida = true;
  std::string texto = imagen.Seccion(0);
  texto.erase(0, PREFIJO.size()); // whatever it says
  Bytes rgb;
  unsigned ancho = 0, alto = 0;
  if (int error = DecodificarPNG(rgb, ancho, alto, DecodificarBase64(texto))) {
    std::printf("error %d: %s\n", error, TextoErrorPNG(error));
    std::fflush(stdout);
  } else if (ancho <= 0xffff && alto <= 0xffff) { // the header of a BMP file holds no more
    CodificarBMP(bmp, rgb.data(), ancho, alto);
  }
}
} // namespace

void EscribirImagenesXML(XMLNode padre, const DatosProyecto& proyecto) {
  EscribirImagen(padre, "Imagen", proyecto.BytesImagen, "No se graba bien la imagen del edificio");
  EscribirImagen(padre, "Plano", proyecto.BytesPlano, "No se graba bien la imagen del plano");
}

void LectorImagenes::LeerImagenesXML(const XMLNode& padre) {
  LeerImagen(padre.Hijo("Imagen"), proyecto.BytesImagen, ImagenLeida);
  LeerImagen(padre.Hijo("Plano"), proyecto.BytesPlano, PlanoLeido);
}
