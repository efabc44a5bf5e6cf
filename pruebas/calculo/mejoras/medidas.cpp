// The table of the improvement measures.
#include "calculo/mejoras/medidas.h"
#include "plataforma/numero.h"
#include <algorithm>
#include <gtest/gtest.h>
#include <set>

namespace {
// What a measure writes, as "member=value" in the order of the members.
std::string Escribe(int numero) {
  // The result is dereferenced unchecked, so numero must belong to a measure of the table.
  const MedidaMejora& m = *BuscarMedida(numero);
  // Pointers to members let one loop serve all the parameters. The order of this list fixes the
  // order of the text, whatever order the measure keeps its adjustments in.
  static constexpr std::pair<float BaseCalculo::*, const char*> NOMBRES[] = {
      {&BaseCalculo::MejoraRCubiertas, "cubiertas"}, {&BaseCalculo::MejoraRMuros, "muros"},
      {&BaseCalculo::MejoraRSuelos, "suelos"},       {&BaseCalculo::MejoraUVidrio, "vidrio"},
      {&BaseCalculo::MejoraUMarco, "marco"},         {&BaseCalculo::MejoraPuentesTermicos, "puentes"},
      {&BaseCalculo::MejoraPermeabilidad, "aire"},   {&BaseCalculo::MejoraPotenciaFV, "fv"}};
  std::string texto;
  // A parameter that a measure sets twice would show twice. One that is missing from NOMBRES would
  // be left out silently, so a new parameter needs its entry there.
  for (const auto& [parametro, nombre] : NOMBRES)
    for (const AjusteMedida& a : m.ajustes)
      if (a.parametro == parametro)
        texto += (texto.empty() ? "" : " ") + std::string(nombre) + "=" + FormatearDecimal(a.valor, 2);
  // A null fuel marks a measure without a generator of its own. With one, fuel and performance are
  // joined by a slash, as in "Electricidad/2,80".
  if (m.generador.combustible)
    texto += m.generador.combustible + std::string("/") + FormatearDecimal(m.generador.rendimiento, 2);
  return texto;
}

TEST(Medidas, LasQueSeOfrecen) {
  const std::vector<int> ofrecidas = {3,   5,   6,   9,   11,  12,  15,  17,  18,  21,  23,  24,  26,  27,
                                      29,  31,  32,  34,  35,  37,  38,  40,  41,  43,  44,  46,  47,  48,
                                      49,  50,  61,  62,  64,  65,  67,  68,  70,  71,  73,  74,  76,  77,
                                      79,  80,  82,  83,  85,  86,  88,  89,  91,  92,  94,  95,  165, 166,
                                      167, 169, 170, 176, 178, 179, 183, 184, 192, 193, 194, 195, 196, 198};
  std::vector<int> numeros;
  for (const MedidaMejora& m : MedidasMejora()) numeros.push_back(m.numero);
  // Sorted first, so that the order of the table does not matter here, just which numbers it
  // holds. A number listed twice would still fail the comparison.
  std::sort(numeros.begin(), numeros.end());
  EXPECT_EQ(numeros, ofrecidas);
  // Numbers that nobody offers get an empty description. They are taken from below the first
  // measure, from the gaps (4, 60, 63, 96, 164, 197) and from beyond the last one, 198.
  for (int m : {-1, 0, 1, 2, 4, 60, 63, 96, 164, 197, 199, 286})
    EXPECT_EQ(DescripcionMedidaMejora(m), "") << m;
}

TEST(Medidas, LoQueEscribenEnElCalculo) {
  const std::pair<int, const char*> casos[] = {
      {3, "cubiertas=0,50"},
      {21, "cubiertas=0,50 muros=0,50 suelos=0,50"},
      {24, "cubiertas=1,50 muros=1,50 suelos=1,50"},
      {29, "puentes=2,00"},
      {61, "muros=0,50 vidrio=2,50 marco=2,20 aire=9,00"},
      {79, "cubiertas=0,50 muros=0,50 vidrio=2,50 marco=2,20 puentes=4,00 aire=9,00"},
      {95, "cubiertas=1,50 muros=1,50 vidrio=1,80 marco=1,80 puentes=1,00 aire=3,00"},
      {165, "fv=5,00"},
      {183, "Electricidad/2,80"},
      {192, "60/1,05"},
      {198, "Biomasa_Pellet/0,75"}};
  for (const auto& [medida, escribe] : casos) EXPECT_EQ(Escribe(medida), escribe) << medida;
  // Two booleans that must differ: a measure either adjusts parameters or brings a generator.
  // Having both fails here, and so does having neither.
  for (const MedidaMejora& m : MedidasMejora())
    EXPECT_NE(m.ajustes.empty(), m.generador.combustible == nullptr) << m.numero;
}

// Same captions, same cell: two measures would lie one upon the other.
TEST(Medidas, CadaUnaEnSuCelda) {
  // The key joins tab, group, magnitude, row and column. The insertion reports false when an
  // earlier measure already holds that cell.
  std::set<std::string> celdas;
  for (const MedidaMejora& m : MedidasMejora())
    EXPECT_TRUE(celdas.insert(m.pestana + std::string(m.grupo) + m.magnitud + m.fila + m.columna).second)
        << m.numero;
}

TEST(Medidas, Descripciones) {
  // The centimetres agree with the resistances in the test above: 0,02 m / 0,04 W/mK = 0,50 for
  // measure 61, and 0,06 / 0,04 = 1,50 for measure 95. The comparison is literal, down to the
  // uneven spaces around each plus sign.
  EXPECT_EQ(DescripcionMedidaMejora(61),
            "Añadir 2 cm de aislamiento conductividad 0,04 W/mK a los muros  +   Vidrio doble bajo emisivo "
            "U=2,5 W/m2K y Marco madera U=2,2 W/m2K  +   Permebilidad huecos 9 (m3/hm2 100Pa)");
  EXPECT_EQ(
      DescripcionMedidaMejora(95),
      "Añadir 6 cm de aislamiento conductividad 0,04 W/mK a los muros y cubiertas  +   Puentes térmicos. "
      "Aislamiento contínuo en fachada  +   Vidrio doble bajo emisivo < 0,03  U=1,8 W/m2K y Marco PVC 3 "
      "cámaras U=1,8 W/m2K  +   Permebilidad huecos 3 (m3/hm2 100Pa)");
}
} // namespace
