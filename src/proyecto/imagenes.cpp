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

struct Imagen {
  const char *elemento, *nombre;
  Bytes DatosProyecto::*bmp;
  std::string DatosProyecto::*ilegible;
};
constexpr Imagen IMAGENES[] = {
    {"Imagen", "la imagen del edificio", &DatosProyecto::BytesImagen, &DatosProyecto::ImagenIlegible},
    {"Plano", "la imagen del plano", &DatosProyecto::BytesPlano, &DatosProyecto::PlanoIlegible}};

// false: it is no picture that the program can show.
bool Decodificar(std::string_view texto, Bytes& bmp) {
  Bytes rgb;
  unsigned ancho = 0, alto = 0;
  if (DecodificarPNG(rgb, ancho, alto, DecodificarBase64(texto)) || ancho > 0xffff || alto > 0xffff)
    return false; // the header of a BMP file holds no more
  CodificarBMP(bmp, rgb.data(), ancho, alto);
  return true;
}
} // namespace

void EscribirImagenesXML(XMLNode padre, const DatosProyecto& proyecto) {
  for (const Imagen& i : IMAGENES) {
    XMLNode imagen = padre.AnadirHijo(i.elemento);
    const Bytes& bmp = proyecto.*i.bmp;
    const std::string texto = bmp.empty() ? proyecto.*i.ilegible : BMPaTexto(bmp);
    if (!texto.empty())
      imagen.AnadirSeccion(texto);
    else if (!bmp.empty())
      servicios().Mensaje(std::string("No se graba bien ") + i.nombre, "Cambiar dibujo");
  }
}

void LectorImagenes::LeerImagenesXML(const XMLNode& padre, AvisosLectura& avisos) {
  for (std::size_t k = 0; k < std::size(IMAGENES); ++k) {
    const Imagen& i = IMAGENES[k];
    const XMLNode imagen = padre.Hijo(i.elemento);
    if (leida[k]) continue;
    std::string texto = imagen.NumeroSecciones() == 1 ? imagen.Seccion(0) : imagen.Texto();
    leida[k] = !texto.empty();
    if (texto.size() <= PREFIJO.size() || // whatever the prefix says
        Decodificar(std::string_view(texto).substr(PREFIJO.size()), proyecto.*i.bmp))
      continue;
    proyecto.*i.ilegible = std::move(texto);
    avisos.Avisar(std::string("No se puede mostrar ") + i.nombre + ". El fichero la conserva como estaba.",
                  "AVISO");
  }
}
