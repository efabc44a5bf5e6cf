/*
 * Checks pictures in memory, their way through Base64, BMP and PNG, and what is done to their
 * points: cropping, drawing over, stretching and reducing. Colours are written as 0xAARRGGBB.
 * Round trips encode a picture, decode it and compare size and points through Iguales, while
 * broken picture files have to give an empty result.
 */
#include "plataforma/imagen.h"

#include <gtest/gtest.h>

static std::string_view Vista(const Bytes& b) { return {reinterpret_cast<const char*>(b.data()), b.size()}; }

// Red follows x, green y and blue their product, so that swapped axes or channels show up. Above x
// = 255 the extra bit falls into the alpha, which is full already.
static Bitmap Muestra(int ancho, int alto) {
  Bitmap b(ancho, alto);
  for (int y = 0; y < alto; y++)
    for (int x = 0; x < ancho; x++) b.Punto(x, y) = 0xff000000 | x << 16 | y << 8 | (x * y & 255);
  return b;
}

static bool Iguales(const Bitmap& a, const Bitmap& b) {
  // The sizes have to be compared first: std::equal reads as many points from b as a has.
  return a.Ancho() == b.Ancho() && a.Alto() == b.Alto() &&
         std::equal(a.Datos(), a.Datos() + std::size_t(a.Ancho()) * a.Alto(), b.Datos());
}

TEST(Imagen, Base64) {
  struct {
    std::string datos, texto;
  } casos[] = {{"", ""},
               {"f", "Zg=="},
               {"fo", "Zm8="},
               {"foo", "Zm9v"},
               {"foob", "Zm9vYg=="},
               {"fooba", "Zm9vYmE="},
               {"foobar", "Zm9vYmFy"},
               {{"\0\xFF\xFE", 3}, "AP/+"}};
  for (auto& c : casos) {
    EXPECT_EQ(CodificarBase64(reinterpret_cast<const unsigned char*>(c.datos.data()), c.datos.size()),
              c.texto);
    EXPECT_EQ(DecodificarBase64(c.texto), c.datos);
  }
  // Decoding ends at the first character outside the alphabet, be it a line break, = or a byte
  // above 127, and keeps the whole bytes read until then. A single character left over gives no
  // byte.
  EXPECT_EQ(DecodificarBase64("Zm9v\r\nYmFy"), "foo");
  EXPECT_EQ(DecodificarBase64("Zg==Zm9v"), "f");
  EXPECT_EQ(DecodificarBase64("Zm9vY"), "foo");
  EXPECT_EQ(DecodificarBase64("Zm9v\xC1mFy"), "foo");
}

TEST(Imagen, BMP) {
  Bitmap b(3, 2);
  for (int i = 0; i < 6; i++) b.Punto(i % 3, i / 3) = 0xff010203 + 0x030303 * i;
  const Bytes fichero = b.CodificarBMP();
  // After 54 bytes of headers come two rows of 3 x 3 bytes, each padded to 12. The sum, 78, also
  // stands in byte 2 as the file size.
  ASSERT_EQ(fichero.size(), 54u + 2 * 12);
  EXPECT_EQ(fichero[2], 78);
  EXPECT_EQ(Bytes(fichero.begin() + 54, fichero.begin() + 66),
            (Bytes{12, 11, 10, 15, 14, 13, 18, 17, 16, 0, 0, 0})); // the lower row, blue first
  EXPECT_TRUE(Iguales(b, *Bitmap::DecodificarBMP(fichero)));

  auto con = [&](int donde, unsigned char valor) {
    Bytes otro = fichero;
    otro[donde] = valor;
    return Bitmap::DecodificarBMP(otro);
  };
  EXPECT_FALSE(con(0, 'X'));
  EXPECT_FALSE(con(28, 16));
  EXPECT_EQ(con(28, 32)->Punto(0, 0),
            0xff010203); // 3 x 4 bytes a row fit as well; what stands there counts as opaque
  // Byte 23 is the second of the height: 2 + 255 * 256 = 65282 rows, far more than the data holds.
  EXPECT_FALSE(con(23, 255));
  EXPECT_FALSE(Bitmap::DecodificarBMP({fichero.data(), 53}));
}

// Pictures that a user picks come with a palette or stored from the top, too.
TEST(Imagen, OtrosBMP) {
  // The length is given because the text contains zeros. The height is -2, which means that the
  // upper row comes first, and the points start at 0x3E = 54 + 2 colours of 4 bytes.
  std::string bmp("BM\0\0\0\0\0\0\0\0\x3E\0\0\0\x28\0\0\0\x09\0\0\0\xFE\xFF\xFF\xFF\1\0\1\0", 30);
  bmp.resize(54);
  bmp += std::string("\x10\x20\x30\0\xFF\xFF\xFF\0", 8);
  bmp += std::string("\x40\x80\0\0\0\0\0\0", 8); // second and ninth pixel of the upper row
  auto b = Bitmap::DecodificarBMP(Bytes(bmp.begin(), bmp.end()));
  ASSERT_TRUE(b);
  EXPECT_EQ(b->Ancho(), 9);
  EXPECT_EQ(b->Alto(), 2);
  EXPECT_EQ(b->Punto(0, 0), 0xff302010);
  EXPECT_EQ(b->Punto(1, 0), 0xffffffff);
  EXPECT_EQ(b->Punto(8, 0), 0xffffffff);
  EXPECT_EQ(b->Punto(8, 1), 0xff302010);
}

TEST(Imagen, PNG) {
  Bitmap b = Muestra(37, 21);
  EXPECT_TRUE(Iguales(b, *Bitmap::DecodificarPNG(Vista(b.CodificarPNG()))));
  EXPECT_TRUE(Iguales(b, *Bitmap::DecodificarBMP(b.CodificarBMP())));
  // A see-through pixel keeps its colour: it isn't mixed with a background.
  const Bytes png = Bitmap(1, 1, 0x400a141e).CodificarPNG();
  EXPECT_EQ(Bitmap::DecodificarBMP(Bitmap::DecodificarPNG(Vista(png))->CodificarBMP())->Punto(0, 0),
            0xff0a141e);
  EXPECT_FALSE(Bitmap::DecodificarPNG(""));
  EXPECT_FALSE(Bitmap::DecodificarPNG("x"));
}

TEST(Imagen, Operaciones) {
  Bitmap b = Muestra(4, 4);
  b.CambiarTamano(6, 2);
  EXPECT_EQ(b.Punto(3, 1), Muestra(4, 4).Punto(3, 1));
  EXPECT_EQ(b.Punto(4, 1), 0xffffffff);
  // Of this square only columns 0 and 1 of row 1 fall inside; the rest lies to the left or below.
  b.Dibujar(Bitmap(3, 3, 0xff00ff00), -1, 1);
  b.Dibujar(Bitmap(3, 3, 0xff0000ff), 5, -2);
  b.Dibujar(Bitmap(3, 3, 0), 99, 0);
  EXPECT_EQ(b.Punto(1, 1), 0xff00ff00);
  EXPECT_EQ(b.Punto(2, 1), Muestra(4, 4).Punto(2, 1));
  EXPECT_EQ(b.Punto(5, 0), 0xff0000ff);

  // Half the size takes every second row and column from the first.
  Bitmap mitad = Muestra(482, 98).Estirada(241, 49);
  EXPECT_EQ(mitad.Punto(240, 48), Muestra(482, 98).Punto(480, 96));
  EXPECT_TRUE(Bitmap().Estirada(0, 5).Vacio());
}

TEST(Imagen, SeReduceSinPerderLineasNiProporciones) {
  Bitmap plano(4000, 3000); // a street of one point each way
  for (int x = 0; x < 4000; ++x) plano.Punto(x, 1502) = 0xff000000;
  for (int y = 0; y < 3000; ++y) plano.Punto(2001, y) = 0xff000000;
  const Bitmap r = plano.Reducida(1000, 750);
  ASSERT_EQ(r.Ancho(), 1000);
  ASSERT_EQ(r.Alto(), 750);
  EXPECT_EQ(r.Punto(10, 375), 0xffbfbfbf); // a quarter of its 4 x 4 points are black: 255 * 3/4 = 191.25
  EXPECT_EQ(r.Punto(500, 10), 0xffbfbfbf);
  EXPECT_EQ(r.Punto(10, 10), 0xffffffff);

  // The smaller factor counts for both sides: 750 / 4000 makes 562.5 of 3000, rounded to 563. No
  // side falls below 1, and what fits already isn't enlarged.
  const struct {
    int ancho, alto, suAncho, suAlto;
  } casos[] = {{3000, 4000, 563, 750},
               {1000, 750, 1000, 750},
               {1500, 10, 1000, 7},
               {1, 3000, 1, 750},
               {241, 249, 241, 249}};
  for (const auto& c : casos) {
    const Bitmap otra = Bitmap(c.ancho, c.alto, 0xff336699).Reducida(1000, 750);
    EXPECT_TRUE(otra.Ancho() == c.suAncho && otra.Alto() == c.suAlto) << otra.Ancho() << " x " << otra.Alto();
    EXPECT_EQ(otra.Punto(otra.Ancho() - 1, otra.Alto() - 1), 0xff336699);
  }
}
