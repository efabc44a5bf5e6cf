#pragma once
// Pictures in memory and the formats that files and certificates hold: BMP, PNG, Base64.
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

using Bytes = std::vector<unsigned char>;

// Pixels 0xAARRGGBB in rows from the top.
class Bitmap {
public:
  Bitmap() = default;
  Bitmap(int ancho, int alto, std::uint32_t color = 0xffffffff);

  // Any uncompressed BMP; nothing when the file or its content can't be read.
  static std::optional<Bitmap> Cargar(std::string_view ruta);
  static std::optional<Bitmap> DecodificarBMP(std::span<const unsigned char> bytes);
  static std::optional<Bitmap> DecodificarPNG(std::string_view bytes);
  Bytes CodificarBMP() const; // 24 bits a pixel
  Bytes CodificarPNG() const;

  int Ancho() const { return ancho; }
  int Alto() const { return alto; }
  bool Vacio() const { return pixeles.empty(); }
  std::uint32_t& Punto(int x, int y) { return pixeles[std::size_t(y) * ancho + x]; }
  std::uint32_t Punto(int x, int y) const { return pixeles[std::size_t(y) * ancho + x]; }
  const std::uint32_t* Datos() const { return pixeles.data(); }

  // Grows (in white) or crops at the right and bottom.
  void CambiarTamano(int ancho, int alto);
  // Copies another picture onto this one, its corner at (x, y); what stands out is cut.
  void Dibujar(const Bitmap& otra, int x, int y);
  // Nearest pixel, counted from the corner; no smoothing.
  Bitmap Estirada(int ancho, int alto) const;
  // In proportion and smooth, no larger than these sides.
  Bitmap Reducida(int anchoMaximo, int altoMaximo) const;

private:
  int ancho = 0, alto = 0;
  std::vector<std::uint32_t> pixeles;
};

// Base64 without line breaks; decoding stops at the first other character.
std::string CodificarBase64(const unsigned char* datos, std::size_t cuantos);
std::string DecodificarBase64(std::string_view texto);
