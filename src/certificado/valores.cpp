/*
 * Turns numbers and pictures into the text a certificate shows: figures rounded to significant
 * digits, bitmaps as data URIs, and values added to the writer's list.
 */
#include "certificado/valores.h"
#include "certificado/escribir.h"
#include "Edificio/entorno.h"
#include "plataforma/numero.h"
#include <algorithm>
#include <cmath>

std::string General(double valor, int cifras) {
  // Digits before the comma: 1234.5 has 4, leaving 1 decimal of 5 digits; 0.012 has -1, leaving 6,
  // which the trimming below turns into 0,012. Zero counts as one digit because its logarithm is
  // not finite.
  const int enteras = valor == 0 ? 1 : int(std::floor(std::log10(std::fabs(valor)))) + 1;
  std::string texto = FormatearCincoCifras(valor, std::clamp(cifras - enteras, 0, 9));
  // Without a comma the zeros at the end count, as in 1200; after an exponent they belong to it.
  if (texto.find(',') == std::string::npos || texto.find('E') != std::string::npos) return texto;
  texto.erase(texto.find_last_not_of('0') + 1);
  if (texto.back() == ',') texto.pop_back();
  return texto;
}

std::string ImagenPNG(const Bitmap& imagen) {
  const Bytes png = imagen.CodificarPNG();
  return "data:image/png;base64," + CodificarBase64(png.data(), png.size());
}

std::string ImagenPrograma(const std::string& nombre) {
  // A picture that can't be loaded becomes a single pixel, so the document is still made.
  return ImagenPNG(Bitmap::Cargar(RutaDatos("bmp/" + nombre + ".bmp")).value_or(Bitmap(1, 1)));
}

std::string ImagenFlecha(const std::string& letra) {
  const bool calificada = letra.size() == 1 && letra[0] >= 'A' && letra[0] <= 'G';
  return calificada ? ImagenPrograma("flecha" + letra) : ImagenPNG(Bitmap(1, 1));
}

void EscritorValores::Texto(const std::string& nombre, const std::string& texto) { Tal(nombre, Html(texto)); }
void EscritorValores::Fijo(const std::string& nombre, double valor, int decimales) {
  Tal(nombre, FormatearCincoCifras(valor, decimales));
}
