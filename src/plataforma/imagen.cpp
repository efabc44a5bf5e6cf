/*
 * Reads and writes pictures as BMP and PNG, resizes and combines them, and converts bytes to and
 * from Base64. BMP is taken apart by hand with Entero and LargoFila, while PNG goes through
 * libpng's simplified interface. Both decoders check the size that the header claims before they
 * reserve pixels, and give nothing on failure. The drawing methods all work on one array of ancho
 * * alto pixels, row after row, which Punto indexes without a check.
 */
#include "plataforma/imagen.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdlib>
#include <cstring>
#include <png.h>

#include "plataforma/ruta.h"

namespace {

// 67,108,864 pixels, which take 256 MB at four bytes each.
constexpr std::uint64_t PIXELES_MAXIMOS = 64 << 20; // a damaged header must not take the memory
constexpr char ALFABETO[] = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

// The alphabet turned round: from character to its value of 0 to 63, and -1 for any other, "="
// included.
constexpr std::array<signed char, 256> VALORES = [] {
  std::array<signed char, 256> valores{};
  valores.fill(-1);
  for (int i = 0; i < 64; i++) valores[static_cast<unsigned char>(ALFABETO[i])] = static_cast<signed char>(i);
  return valores;
}();

int Valor(char c) { return VALORES[static_cast<unsigned char>(c)]; }

// Bytes in a BMP row, padded to a multiple of four: 5 pixels of 24 bits fill 15 bytes and take 16.
std::size_t LargoFila(std::size_t ancho, int bits) { return (ancho * bits + 31) / 32 * 4; }

// Lowest byte first, whatever the machine's own order; bytes is 4 at most.
std::uint32_t Entero(const unsigned char* p, int bytes) {
  std::uint32_t n = 0;
  for (int i = 0; i < bytes; i++) n |= std::uint32_t(p[i]) << 8 * i;
  return n;
}

} // namespace

// Negative sides count as 0. The product must use this->ancho and this->alto, the corrected
// members, since the bare names are the parameters.
Bitmap::Bitmap(int ancho, int alto, std::uint32_t color)
    : ancho(std::max(ancho, 0)), alto(std::max(alto, 0)),
      pixeles(std::size_t(this->ancho) * this->alto, color) {}

std::optional<Bitmap> Bitmap::Cargar(std::string_view ruta) {
  const std::optional<std::string> bytes = LeerFichero(ruta);
  return bytes ? DecodificarBMP({reinterpret_cast<const unsigned char*>(bytes->data()), bytes->size()})
               : std::nullopt;
}

std::optional<Bitmap> Bitmap::DecodificarBMP(std::span<const unsigned char> bytes) {
  const unsigned char* p = bytes.data();
  // 54 bytes are the file header of 14 and the smallest information header accepted, 40; the fixed
  // fields below all lie within them.
  if (bytes.size() < 54 || p[0] != 'B' || p[1] != 'M') return std::nullopt;
  std::size_t comienzo = Entero(p + 10, 4), cabecera = Entero(p + 14, 4);
  auto ancho = std::int32_t(Entero(p + 18, 4)), alto = std::int32_t(Entero(p + 22, 4));
  int bits = int(Entero(p + 28, 2));
  std::uint32_t compresion = Entero(p + 30, 4);
  bool desdeArriba = alto < 0;
  // Widened before the sign is dropped, because the least 32-bit number has no positive
  // counterpart.
  std::uint64_t filas = std::llabs(std::int64_t(alto));
  bool conocido = bits == 1 || bits == 4 || bits == 8 || bits == 24 || bits == 32;
  // The order matters: the pixel limit keeps the product of row length and rows small, and
  // comienzo is compared with the size before it is subtracted, as an unsigned difference would
  // wrap round.
  if (cabecera < 40 || ancho <= 0 || filas == 0 || !conocido ||
      (compresion != 0 && !(compresion == 3 && bits == 32)) || ancho * filas > PIXELES_MAXIMOS ||
      comienzo > bytes.size() || bytes.size() - comienzo < LargoFila(ancho, bits) * filas)
    return std::nullopt;

  std::uint32_t paleta[256] = {};
  if (bits <= 8) {
    std::size_t colores = Entero(p + 46, 4);
    // 0 stands for the full palette, 256 colours at 8 bits; a larger count than the bits can
    // address is cut to that, so paleta can't overflow.
    if (colores == 0 || colores > (1u << bits)) colores = 1u << bits;
    if (cabecera > bytes.size() || bytes.size() - cabecera < 14 + 4 * colores) return std::nullopt;
    for (std::size_t i = 0; i < colores; i++) paleta[i] = Entero(p + 14 + cabecera + 4 * i, 3) | 0xff000000;
  }

  Bitmap b(ancho, int(filas));
  for (int y = 0; y < b.alto; y++) {
    // A positive height means that the file begins with the bottom row.
    const unsigned char* fila = p + comienzo + LargoFila(ancho, bits) * (desdeArriba ? y : b.alto - 1 - y);
    for (int x = 0; x < ancho; x++) {
      // Below 8 bits several pixels share a byte, the leftmost in the highest bits. At 4 bits,
      // pixel 2 is byte 1 shifted by 4 and pixel 3 the same byte shifted by 0; the mask then drops
      // the neighbour.
      if (bits >= 24)
        b.Punto(x, y) = Entero(fila + std::size_t(x) * bits / 8, 3) | 0xff000000;
      else
        b.Punto(x, y) =
            paleta[fila[std::size_t(x) * bits / 8] >> (8 - bits - x * bits % 8) & ((1 << bits) - 1)];
    }
  }
  return b;
}

Bytes Bitmap::CodificarBMP() const {
  const std::size_t largo = LargoFila(ancho, 24);
  // Starts out as zeros, so the row padding and the header fields not set below are right already.
  Bytes fichero(54 + largo * alto);
  auto poner = [&](int donde, int bytes, std::size_t valor) {
    for (int i = 0; i < bytes; i++) fichero[donde + i] = static_cast<unsigned char>(valor >> 8 * i);
  };
  fichero[0] = 'B';
  fichero[1] = 'M';
  poner(2, 4, fichero.size());
  poner(10, 4, 54);
  poner(14, 4, 40);
  poner(18, 4, ancho);
  poner(22, 4, alto);
  poner(26, 2, 1);
  poner(28, 2, 24);
  // Rows go from the bottom up, as the positive height says, and writing three bytes of each pixel
  // leaves its alpha out.
  for (int y = 0; y < alto; y++)
    for (int x = 0; x < ancho; x++) poner(int(54 + largo * (alto - 1 - y) + 3 * x), 3, Punto(x, y));
  return fichero;
}

std::optional<Bitmap> Bitmap::DecodificarPNG(std::string_view bytes) {
  png_image imagen{};
  imagen.version = PNG_IMAGE_VERSION;
  if (bytes.empty() || !png_image_begin_read_from_memory(&imagen, bytes.data(), bytes.size()))
    return std::nullopt;
  // Only the header has been read so far. On this way out the image must be freed here, which
  // png_image_finish_read does otherwise.
  if (std::uint64_t(imagen.width) * imagen.height > PIXELES_MAXIMOS) {
    png_image_free(&imagen);
    return std::nullopt;
  }
  // Blue, green, red, alpha in memory are 0xAARRGGBB when read lowest byte first, the layout of
  // pixeles.
  imagen.format = PNG_FORMAT_BGRA;
  Bytes bgra(PNG_IMAGE_SIZE(imagen));
  if (!png_image_finish_read(&imagen, nullptr, bgra.data(), 0, nullptr)) return std::nullopt;
  Bitmap b{int(imagen.width), int(imagen.height)};
  for (std::size_t i = 0; i < b.pixeles.size(); i++) b.pixeles[i] = Entero(&bgra[4 * i], 4);
  return b;
}

Bytes Bitmap::CodificarPNG() const {
  Bytes bgra, png;
  if (Vacio()) return png;
  bgra.reserve(pixeles.size() * 4);
  for (std::uint32_t p : pixeles)
    for (int desplazamiento : {0, 8, 16, 24}) bgra.push_back(static_cast<unsigned char>(p >> desplazamiento));
  png_image imagen{};
  imagen.version = PNG_IMAGE_VERSION;
  imagen.width = ancho;
  imagen.height = alto;
  imagen.format = PNG_FORMAT_BGRA;
  imagen.flags = PNG_IMAGE_FLAG_FAST; // a photo takes a fifth of the time, and half as much room again
  // An upper bound for the buffer; the write puts the real length in tamano, and the second resize
  // cuts to it. A failed write leaves an empty result.
  png_alloc_size_t tamano = PNG_IMAGE_PNG_SIZE_MAX(imagen);
  png.resize(tamano);
  if (!png_image_write_to_memory(&imagen, png.data(), &tamano, 0, bgra.data(), 0, nullptr)) tamano = 0;
  png.resize(tamano);
  return png;
}

void Bitmap::CambiarTamano(int nuevoAncho, int nuevoAlto) {
  if (nuevoAncho == ancho && nuevoAlto == alto) return;
  Bitmap nueva(nuevoAncho, nuevoAlto);
  nueva.Dibujar(*this, 0, 0);
  *this = std::move(nueva);
}

void Bitmap::Dibujar(const Bitmap& otra, int x, int y) {
  // The part that both pictures share, with sums in 64 bits so that a far corner can't overflow. A
  // picture 10 wide at x = -3 on one 5 wide fills columns 0 to 4 from its own columns 3 to 7.
  int x0 = std::max(x, 0), x1 = int(std::min<std::int64_t>(std::int64_t(x) + otra.ancho, ancho));
  int y0 = std::max(y, 0), y1 = int(std::min<std::int64_t>(std::int64_t(y) + otra.alto, alto));
  for (int f = y0; f < y1 && x0 < x1; f++)
    std::memmove(&Punto(x0, f), otra.Datos() + std::size_t(f - y) * otra.ancho + (x0 - x),
                 (x1 - x0) * sizeof(std::uint32_t));
}

Bitmap Bitmap::Estirada(int nuevoAncho, int nuevoAlto) const {
  Bitmap nueva(nuevoAncho, nuevoAlto);
  if (Vacio()) return nueva;
  for (int y = 0; y < nueva.alto; y++)
    for (int x = 0; x < nueva.ancho; x++)
      nueva.Punto(x, y) =
          Punto(int(std::int64_t(x) * ancho / nueva.ancho), int(std::int64_t(y) * alto / nueva.alto));
  return nueva;
}

Bitmap Bitmap::Reducida(int anchoMaximo, int altoMaximo) const {
  if (ancho <= anchoMaximo && alto <= altoMaximo) return *this;
  // The tighter side decides: 1000 x 500 into 100 x 100 gives a scale of 10 and 100 x 50. A side
  // that would round to 0 stays at 1.
  const double escala = std::max(double(ancho) / anchoMaximo, double(alto) / altoMaximo);
  Bitmap nueva(std::max(int(std::lround(ancho / escala)), 1), std::max(int(std::lround(alto / escala)), 1));
  const double dx = double(ancho) / nueva.ancho, dy = double(alto) / nueva.alto;
  // Each point is the mean of the area that it covers, so that thin lines stay.
  for (int y = 0; y < nueva.alto; y++)
    for (int x = 0; x < nueva.ancho; x++) {
      const double x0 = x * dx, x1 = x0 + dx, y0 = y * dy, y1 = y0 + dy;
      double suma[3] = {}, area = 0;
      for (int v = int(y0); v < std::min(y1, double(alto)); v++)
        for (int u = int(x0); u < std::min(x1, double(ancho)); u++) {
          // The share of source pixel (u, v) within this area. From 3 columns to 2, the second
          // point spans 1.5 to 3 and takes half of column 1 and all of column 2.
          const double parte = (std::min(u + 1.0, x1) - std::max(double(u), x0)) *
                               (std::min(v + 1.0, y1) - std::max(double(v), y0));
          for (int color = 0; color < 3; color++) suma[color] += parte * (Punto(u, v) >> 8 * color & 0xff);
          area += parte;
        }
      std::uint32_t& punto = nueva.Punto(x, y) = 0xff000000;
      for (int color = 0; color < 3; color++) punto |= std::uint32_t(suma[color] / area + 0.5) << 8 * color;
    }
  return nueva;
}

std::string CodificarBase64(const unsigned char* datos, std::size_t cuantos) {
  std::string texto;
  texto.reserve((cuantos + 2) / 3 * 4);
  for (std::size_t i = 0; i < cuantos; i += 3) {
    std::size_t hay = std::min<std::size_t>(cuantos - i, 3);
    unsigned grupo = datos[i] << 16 | (hay > 1 ? datos[i + 1] << 8 : 0) | (hay > 2 ? datos[i + 2] : 0);
    // hay bytes give hay + 1 characters, and "=" fills up to four: the single byte "M" becomes
    // "TQ==".
    for (std::size_t k = 0; k < 4; k++) texto += k <= hay ? ALFABETO[grupo >> (18 - 6 * k) & 63] : '=';
  }
  return texto;
}

std::string DecodificarBase64(std::string_view texto) {
  std::string datos;
  datos.reserve(texto.size() / 4 * 3);
  unsigned grupo = 0;
  int bits = 0;
  for (char c : texto) {
    if (Valor(c) < 0) break;
    grupo = grupo << 6 | unsigned(Valor(c));
    bits += 6;
    // Bits gather until a byte is full. In "TQ==", T and Q bring 12: eight give "M", and the other
    // four are dropped when "=" ends the loop. Old bits that leave grupo at the top were written
    // long before.
    if (bits >= 8) {
      bits -= 8;
      datos += char(grupo >> bits);
    }
  }
  return datos;
}
