/*
 * Checks text conversion between UTF-8 and Windows-1252, case folding, cutting by characters, the
 * search for a typed name in a list, and the reading of dates. The tests share no state and
 * compare with literals written in UTF-8.
 */
#include "plataforma/texto.h"

#include <gtest/gtest.h>

#include "plataforma/fecha.h"

TEST(Texto, Codificaciones) {
  // What the code page has becomes one byte, as € does with 80; ≤ has no place in it and becomes a
  // numeric entity.
  EXPECT_EQ(AWindows1252("Año 20 € ≤ “x”"), "A\xF1o 20 \x80 &#8804; \x93x\x94");
  std::string todos;
  for (int c = 1; c < 256; c++) todos += char(c);
  // Includes the bytes that Windows-1252 leaves unassigned: they too must survive the way there
  // and back.
  EXPECT_EQ(AWindows1252(DeWindows1252(todos)), todos);
  EXPECT_TRUE(EsUTF8(DeWindows1252(todos)));

  EXPECT_EQ(DecodificarTexto("\xEF\xBB\xBF"
                             "ñ"),
            "ñ");
  EXPECT_EQ(DecodificarTexto("\xEF\xBB\xBF"
                             "\xF1"),
            "ñ"); // marked as what it isn't
  EXPECT_EQ(DecodificarTexto("a\xF1o"), "año");
  EXPECT_EQ(DecodificarTexto("Muñoz\xFF y Núñez"), "Muñozÿ y Núñez"); // one broken byte
  // C9 BB alone would be a valid UTF-8 pair, but the lone D1 bytes show that the text is
  // Windows-1252, so it must come out as two characters.
  EXPECT_EQ(DecodificarTexto("CAF\xC9\xBB, LOGRO\xD1O, A\xD1O"), "CAFÉ», LOGROÑO, AÑO");
  // Overlong, surrogate, cut off, beyond the last character.
  for (const char* malo : {"\xC0\x80", "\xED\xA0\x80", "\xE2\x82", "\xF4\x90\x80\x80"})
    EXPECT_FALSE(EsUTF8(malo));
}

TEST(Texto, Caja) {
  // The sign × lies among the accented capitals in Unicode, at the usual distance from ÷, and must
  // not be lowered to it.
  EXPECT_EQ(Minusculas("CORUÑA × ÉÍÓÚ"), "coruña × éíóú");
  EXPECT_TRUE(IgualSinCaja("Nombre", "NOMBRE"));
  // [ and { differ by 32, just as a letter and its lower case do, yet they aren't letters.
  EXPECT_FALSE(IgualSinCaja("a[", "A{"));
}

TEST(Texto, CaracteresNoBytes) {
  EXPECT_EQ(NumeroCaracteres("Año €"), 5);
  EXPECT_EQ(Subtexto("Año €uro", 2, 3), "o €");
  EXPECT_EQ(Subtexto("ñ", 5), "");
  EXPECT_EQ(Recortar(" \r\n a b\t"), "a b");
  // The replacement contains the text searched for, so the search must go on after it or it would
  // never end.
  EXPECT_EQ(Sustituir("a.b..", ".", ".."), "a..b....");
  EXPECT_EQ(Partir("a;;b", ';'), (std::vector<std::string>{"a", "", "b"}));
}

TEST(Texto, BuscarTecleado) {
  const std::vector<std::string> nombres = {"Villar de Arcos", "Coruña (A)",       "Arcos de la Frontera",
                                            "Pinar (El)",      "Orxa (l')/Lorcha", "Píñar",
                                            "Arcos",           "Hotel *****",      "Hotel ****",
                                            "El Real Pinar",   "Carbon",           "Gasoleo_C",
                                            "GasNatural"};
  const struct {
    const char* tecleado;
    const char* nombre;
  } casos[] = {{"coruna", "Coruña (A)"},
               {"a CORU", "Coruña (A)"},
               {"l'orxa", "Orxa (l')/Lorcha"},
               {"lorc", "Orxa (l')/Lorcha"},
               {"arco", "Arcos de la Frontera"},
               {"arcos", "Arcos"},
               {"arcos v", "Villar de Arcos"},
               {"el p", "Pinar (El)"},
               {"pinar el real", "El Real Pinar"},
               {"el pinar", "Pinar (El)"},
               {"gasóleo C", "Gasoleo_C"},
               {"gas n", "GasNatural"},
               {"la coruña", "Coruña (A)"},
               {"piñar", "Píñar"},
               {"hotel ****", "Hotel ****"},
               {"rcos", nullptr},
               {"arcos x", nullptr}};
  for (const auto& c : casos) {
    // A whole name wins over a beginning, and that over a later word: "arcos" gives index 6, not 2
    // or 0. Words may come in any order, but "rcos" starts none.
    const int i = BuscarTecleado(nombres, c.tecleado);
    EXPECT_STREQ(i < 0 ? nullptr : nombres[i].c_str(), c.nombre) << c.tecleado;
  }
  // The third argument is where the search starts. From 3 the next name beginning with "a" is 6;
  // from 7 it wraps round to 2, passing over 0, where only a later word matches.
  EXPECT_EQ(BuscarTecleado(nombres, "a", 3), 6);
  EXPECT_EQ(BuscarTecleado(nombres, "a", 7), 2);
  EXPECT_EQ(BuscarTecleado({}, "a"), -1);
}

TEST(Fecha, FormasCorrientes) {
  for (const char* si :
       {"05/03/2024", "5/3/24", "5-3-2024", "5.3.2024", "2024-03-05", " 5/3/2024 10:30:00"}) {
    // The day comes first unless the year leads; a time after the date is ignored.
    ASSERT_TRUE(LeerFecha(si)) << si;
    EXPECT_EQ(FormatearFecha(*LeerFecha(si)), "05/03/2024");
  }
  for (const char* no : {"", "hoy", "30/02/2024", "1/13/2024", "5/3", "5/3/20245", "5/3/2024x", "0/0/0", "20/01/202",
                         "5/3/1924"})
    EXPECT_FALSE(LeerFecha(no)) << no;
  EXPECT_TRUE(Hoy().ok());
}
