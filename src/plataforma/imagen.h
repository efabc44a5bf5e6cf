#pragma once
// Pictures in memory and the formats that files and certificates hold: BMP, PNG, Base64.
#include <cstdint>
#include <optional>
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
  static std::optional<Bitmap> DeBMP(std::string_view bytes);
  static std::optional<Bitmap> DePNG(std::string_view bytes);
  Bytes BMP() const; // 24 bits a pixel
  Bytes PNG() const;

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

private:
  int ancho = 0, alto = 0;
  std::vector<std::uint32_t> pixeles;
};

// Base64 without line breaks; decoding stops at the first other character.
std::string CodificarBase64(const unsigned char* datos, std::size_t cuantos);
std::string DecodificarBase64(std::string_view texto);
bool EsCaracterBase64(char c);

// BMP files of 24 bits from and to plain pixels in rows from the top (RGB in, RGBA out).
// DecodificarBMP: 0 done, -1 too short, 1 no BMP, 2 neither 24 nor 32 bits, 3 cut off.
void CodificarBMP(Bytes& fichero, const unsigned char* rgb, unsigned ancho, unsigned alto);
int DecodificarBMP(Bytes& rgba, unsigned& ancho, unsigned& alto, const Bytes& fichero);

// PNG in memory; 0 or an error code, whose text TextoErrorPNG gives. 84: fewer pixels than width x height.
int DecodificarPNG(Bytes& rgb, unsigned& ancho, unsigned& alto, std::string_view png);
int CodificarPNG(Bytes& png, const Bytes& rgba, unsigned ancho, unsigned alto);
const char* TextoErrorPNG(int codigo);
