/*
 * Checks how numbers are written and read with a decimal comma, whatever the locale. Tables pair
 * values with their exact text, for fixed decimals, five significant digits and grouped thousands.
 * Tolerant reading takes what it can from the start of a text, strict reading gives an empty
 * result unless the whole is a number. Random values then tie writing and reading together.
 */
#include "plataforma/numero.h"

#include <cfloat>
#include <climits>
#include <cmath>
#include <gtest/gtest.h>
#include <locale>
#include <random>

TEST(Numero, DecimalFijo) {
  // What counts is the value that the float holds: 2.675f lies slightly below 2.675 and gives
  // 2,67. A result of zero loses its sign.
  struct {
    float valor;
    int decimales;
    const char* texto;
  } casos[] = {{0, 2, "0,00"},
               {0, 0, "0"},
               {5.7f, 2, "5,70"},
               {2.675f, 2, "2,67"},
               {1.005f, 2, "1,00"},
               {0.3f, 8, "0,30000001"},
               {1234.5678f, 3, "1234,568"},
               {123456789.f, 2, "123456792,00"},
               {-3.14159f, 2, "-3,14"},
               {-0.001f, 2, "0,00"},
               {FLT_MAX, 0, "340282346638528859811704183484516925440"}};
  for (auto& c : casos) EXPECT_EQ(FormatearDecimal(c.valor, c.decimales), c.texto);
  FormatearDecimal(-FLT_MAX, INT_MAX); // any number of decimals is safe
}

TEST(Numero, CincoCifras) {
  // Five significant digits limit the decimals, and zeros fill the rest: 12.34567 becomes 12.346
  // and then 12,3460. Digits before the comma are kept beyond five, as with 123456.
  struct {
    double valor;
    int decimales;
    const char* texto;
  } casos[] = {{0, 4, "0,0000"},
               {-3.25, 4, "-3,2500"},
               {-0.00004, 4, "0,0000"},
               {123456, 4, "123456,0000"},
               {55.4f, 2, "55,40"},
               {12.5, 0, "13"},
               {0.4, 0, "0"},
               {-12.5, 0, "-13"},
               {12.34567f, 4, "12,3460"},
               {9999.96, 2, "10000,00"},
               {99999.6, 4, "100000,0000"},
               {99999.4, 4, "99999,0000"},
               {1234567.5, 0, "1234568"}, // a half, away from zero
               {0.125, 2, "0,13"},
               {-2.5e20, 2, "-250000000000000000000,00"},
               {INFINITY, 2, "INF"},
               {-INFINITY, 2, "-INF"},
               {std::nan(""), 2, "NAN"}};
  for (auto& c : casos) EXPECT_EQ(FormatearCincoCifras(c.valor, c.decimales), c.texto) << c.valor;
}

TEST(Numero, Miles) {
  EXPECT_EQ(FormatearMiles(1234567.891, 2), "1.234.567,89");
  EXPECT_EQ(FormatearMiles(-999.9, 0), "-1.000");
  EXPECT_EQ(FormatearMiles(1000, 2), "1.000");
  EXPECT_EQ(FormatearMiles(-0.001, 2), "0");
}

TEST(Numero, LecturaTolerante) {
  // Reading stops where the number ends, so the second separator in "1.234,5" leaves 1.234, and
  // the integer in "1e3" is 1. Integers out of range are clamped; a real too large for a float
  // becomes FLT_MAX with its sign, but 1e999, too large even for a double, gives 0.
  struct {
    const char* texto;
    float real;
    int entero;
  } casos[] = {{"3,5", 3.5f, 3},
               {"3.5", 3.5f, 3},
               {",5", 0.5f, 0},
               {" \t-12abc", -12, -12},
               {"1e3", 1000, 1},
               {"2,5E-2x", 0.025f, 2},
               {"1e", 1, 1},
               {"1.234,5", 1.234f, 1},
               {"", 0, 0},
               {"abc", 0, 0},
               {"-", 0, 0},
               {".", 0, 0},
               {"0x10", 0, 0},
               {"inf", 0, 0},
               {"nan", 0, 0},
               {"-1e99", -FLT_MAX, -1},
               {"1e999", 0, 1},
               {"99999999999", 99999999999.f, INT_MAX},
               {"-99999999999999999999999", -1e23f, INT_MIN},
               {"0,1000000000000000055511151231257827", 0.1f, 0}};
  for (auto& c : casos) {
    EXPECT_EQ(LeerReal(c.texto), c.real) << c.texto;
    EXPECT_EQ(LeerEntero(c.texto), c.entero) << c.texto;
  }
}

TEST(Numero, LecturaEstricta) {
  for (const char* no : {"", " ", "12a", "1 2", "abc", "-"}) {
    EXPECT_FALSE(LeerRealEstricto(no)) << no;
    EXPECT_FALSE(LeerEnteroEstricto(no)) << no;
  }
  EXPECT_EQ(LeerRealEstricto(" 2,5 "), 2.5);
  EXPECT_EQ(LeerEnteroEstricto("-7 "), -7);
  EXPECT_FALSE(LeerEnteroEstricto("2,5"));
  // Strict reading refuses what doesn't fit an int instead of clamping it.
  EXPECT_FALSE(LeerEnteroEstricto("3000000000"));
}

// What is written with enough digits comes back the same.
TEST(Numero, IdaYVuelta) {
  std::mt19937 azar(7);
  for (int i = 0; i < 20000; i++) {
    // 24 random bits less 2^23 fit a float exactly, and the exponent runs from -50 to 9, so the
    // values go from tiny ones to about 2^32 with either sign.
    float valor = std::ldexp(float(int(azar() >> 8) - (1 << 23)), int(azar() % 60) - 50);
    EXPECT_EQ(LeerReal(FormatearExacto(valor, 2)), valor);
    // Half a unit of the fifth digit is at most 5e-5 of the value, and half of the fourth decimal
    // is 5e-5; both get a little room.
    EXPECT_NEAR(LeerReal(FormatearCincoCifras(valor, 4)), valor, std::fabs(valor) * 5.1e-5 + 5.1e-5);
    for (int decimales : {0, 2, 5})
      EXPECT_EQ(RedondearCincoCifras(valor, decimales), LeerRealEstricto(FormatearCincoCifras(valor, decimales)))
          << valor;
  }
}

TEST(Numero, NoSigueElIdiomaDeLaMaquina) {
  struct Puntuacion : std::numpunct<char> {
    char do_decimal_point() const override { return '#'; }
  };
  // The new locale owns the facet and deletes it. The former one is put back below, so that other
  // tests don't run with '#'.
  std::locale antes = std::locale::global(std::locale(std::locale::classic(), new Puntuacion));
  EXPECT_EQ(FormatearDecimal(1.5f, 1), "1,5");
  EXPECT_EQ(LeerReal("1,5"), 1.5f);
  std::locale::global(antes);
}
