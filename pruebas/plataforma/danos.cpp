// Damaged input of every kind is refused or read, but never crashes, hangs or reads outside its bytes.
// Meant for the sanitizers as well.
#include <cmath>
#include <gtest/gtest.h>
#include <memory>
#include <random>

#include "plataforma/fecha.h"
#include "plataforma/imagen.h"
#include "plataforma/numero.h"
#include "plataforma/texto.h"
#include "plataforma/xml.h"

namespace {

// Calls `leer` with damaged copies of a sample, each in a block of exactly its size.
template <class Leer> void Danar(std::string muestra, int veces, Leer leer) {
  // A fixed seed gives the same damage in each run, so a failure can be repeated.
  std::mt19937 azar(20240305);
  for (int i = 0; i < veces; i++) {
    std::string danada = muestra;
    // One to four damages for each copy. It stops once nothing is left, since the remainders below
    // can't be taken with a size of 0.
    for (unsigned n = azar() % 4 + 1; n > 0 && !danada.empty(); n--) {
      std::size_t donde = azar() % danada.size(), largo = azar() % 16;
      switch (azar() % 5) {
      case 0:
        danada[donde] = char(azar());
        break;
      case 1:
        // The literal has sixteen characters, the zero byte among them, so the index runs from 0
        // to 15 and leaves out the terminator.
        danada[donde] = "<>&;'\"/!?=[]\0\xFF-0"[azar() % 16];
        break;
      case 2:
        danada.erase(donde, largo);
        break;
      case 3:
        danada.insert(donde, danada.substr(azar() % danada.size(), largo));
        break;
      case 4:
        danada.resize(donde);
        break;
      }
    }
    // A string keeps a terminator and perhaps spare room behind its text, where a read past the
    // end would go unseen. In a block of the exact size the address sanitizer reports it.
    std::unique_ptr<char[]> justo(new char[danada.size()]);
    std::copy(danada.begin(), danada.end(), justo.get());
    leer(std::string_view(justo.get(), danada.size()));
  }
}

std::string Texto(const Bytes& b) { return {b.begin(), b.end()}; }

} // namespace

TEST(Danos, XML) {
  std::string muestra =
      "<?xml version=\"1.0\"?><!DOCTYPE r [<!ENTITY x 'y'>]>\r\n<r 1a='1,5' b=\"&lt;&#241;&#x20AC;\">"
      "<!-- c --><h n='a\xF1o'>t&amp;u<![CDATA[<x>]]></h><?p q?><h/><h n=''></h></r>";
  // Counts the damaged samples that are still accepted; without the minimum at the end, a reader
  // that refused everything would pass.
  int leidos = 0;
  Danar(muestra, 30000, [&](std::string_view bytes) {
    try {
      XMLNode raiz = XMLNode::Analizar(bytes, "r");
      leidos++;
      for (int i = 0; i < raiz.NumeroHijos(); i++) raiz.Hijo(i).Texto();
      XMLNode::Analizar(raiz.Escribir(), "r"); // what we write, we read
    } catch (const ErrorXML& error) {
      EXPECT_GE(error.linea, 1);
    }
  });
  EXPECT_GT(leidos, 1000);
}

TEST(Danos, Imagenes) {
  Bitmap b(9, 7, 0xff123456);
  Danar(Texto(b.CodificarBMP()), 20000,
        [&](std::string_view bytes) { Bitmap::DecodificarBMP(Bytes(bytes.begin(), bytes.end())); });
  Danar(Texto(b.CodificarPNG()), 20000, [&](std::string_view bytes) { Bitmap::DecodificarPNG(bytes); });
}

TEST(Danos, Textos) {
  auto leer = [](std::string_view t) {
    // The sample 1e308 is close to the largest double, about 1.8e308, so damage can easily push it
    // over; the result must still be finite.
    EXPECT_TRUE(std::isfinite(LeerReal(t)));
    LeerEntero(t);
    LeerRealEstricto(t);
    LeerEnteroEstricto(t);
    // Damage may leave another valid date, which then has to survive being written and read again.
    if (auto fecha = LeerFecha(t)) {
      EXPECT_EQ(LeerFecha(FormatearFecha(*fecha)), fecha);
    }
    // Base64 turns four characters into at most three bytes, so the result can't be longer than
    // its input.
    EXPECT_LE(DecodificarBase64(t).size(), t.size());
    EXPECT_TRUE(EsUTF8(DecodificarTexto(std::string(t))));
    AWindows1252(t);
    Minusculas(t);
    Subtexto(t, 1, 3);
  };
  for (const char* muestra :
       {"-123456789012345678901234567890,5e-12", "1e308", "05/03/2024 10:00", "Zm9vYmFy", "ñ€≤𝄞á"})
    Danar(muestra, 10000, leer);
}
