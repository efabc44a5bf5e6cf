// Places: every province with its capital, and the files that the program completes.
#include "base.h"
#include "comun/atributos.h"
#include "Edificio/textos.h"
#include <algorithm>
#include <set>

namespace {

// Checks the tables of places, and then that the files to be completed have the rows and
// attributes expected of them. The first test reads the municipalities before the capitals,
// because it gathers the pairs of province and name in which each capital is then looked up. These
// are the attributes with a capital's twelve monthly figures, January first.
const char* MESES[12] = {"TRENE", "TRFEB", "TRMAR", "TRABR", "TRMAY", "TRJUN",
                         "TRJUL", "TRAGO", "TRSEP", "TROCT", "TRNOV", "TRDIC"};

TEST(Lugares, ProvinciasYMunicipios) {
  const XMLNode capitales = Base("Capitales", "CAPITALES");
  const XMLNode municipios = Base("ZONACLIMATICATEMPYRAD", "ZONACLIMATICATEMPYRAD");
  ASSERT_EQ(capitales.NumeroHijos(), 52);

  // Keyed by province and name together, since two provinces may have a place of the same name.
  std::set<std::pair<std::string, std::string>> lugares;
  std::set<std::string> provincias;
  for (int i = 0; i < municipios.NumeroHijos(); ++i) {
    const XMLNode m = municipios.Hijo(i);
    const std::string nombre = m.Atributo("P") + ": " + m.Atributo("C");
    EXPECT_TRUE(lugares.emplace(m.Atributo("P"), m.Atributo("C")).second) << "twice: " << nombre;
    provincias.insert(m.Atributo("P"));
    // The islands lie far to the south and get a range of their own; a single wide range would let
    // a mainland place pass with an island latitude.
    const bool canarias = m.Atributo("P") == "Las Palmas" || m.Atributo("P") == "Santa Cruz de Tenerife";
    const double latitud = Cifra(m, "LAT"), altitud = Cifra(m, "A");
    EXPECT_GT(latitud, canarias ? 27.6 : 35.2) << nombre;
    EXPECT_LT(latitud, canarias ? 29.5 : 43.8) << nombre;
    EXPECT_GE(altitud, 0) << nombre;
    EXPECT_LT(altitud, 1700) << nombre;
    // D and 3 make D3. These rows don't carry the final c, so a zone listed only with it is
    // accepted too.
    const std::string zona = m.Atributo("ZL") + m.Atributo("ZN");
    EXPECT_TRUE(std::ranges::any_of(ZONAS_CLIMATICAS,
                                    [&](const std::string& z) { return z == zona || z == zona + "c"; }))
        << nombre << " " << zona;
    EXPECT_TRUE(std::set<std::string>({"I", "II", "III", "IV", "V"}).contains(m.Atributo("RAD"))) << nombre;
  }
  // Fifty provinces, with Ceuta and Melilla.
  EXPECT_EQ(provincias.size(), 52u);

  for (int i = 0; i < 52; ++i) {
    const XMLNode c = capitales.Hijo(i);
    const std::string provincia = c.Atributo("P");
    EXPECT_TRUE(lugares.contains({provincia, c.Atributo("C")})) << provincia << " has no row for its capital";
    EXPECT_NE(c.Atributo("CA"), "") << provincia;
    for (const char* mes : MESES) {
      EXPECT_GE(Cifra(c, mes), 4) << provincia;
      EXPECT_LE(Cifra(c, mes), 22) << provincia;
    }
    // Catches months in the wrong order, which the range above would let through.
    EXPECT_GT(Cifra(c, "TRJUL"), Cifra(c, "TRENE")) << provincia;
    EXPECT_GT(Cifra(c, "TMEDENE"), 0) << provincia;
    EXPECT_LT(Cifra(c, "HUMENE"), 100) << provincia;
  }
}

TEST(Lugares, FicherosQueElProgramaCompleta) {
  const struct {
    const char *base, *raiz;
    int filas;
    std::vector<std::string> atributos;
  } ficheros[] = {
      {"ValorMaximo", "VALORMAXIMO", 14, {"CERRAMIENTO", "UPROYECTO", "UMAX", "CUMPLIMIENTO"}},
      {"PuentesTermicos", "PUENTESTERMICOS", 8, {"TIPO", "Nombre", "FRSI", "FRSIMIN", "Cumplimiento"}}};
  for (const auto& f : ficheros) {
    const XMLNode raiz = Base(f.base, f.raiz);
    // Fatal, as the rows are then read by position.
    ASSERT_EQ(raiz.NumeroHijos(), f.filas) << f.base;
    for (int i = 0; i < f.filas; ++i)
      for (const auto& atributo : f.atributos) EXPECT_NE(raiz.Hijo(i).Atributo(atributo), "") << f.base << i;
  }
  EXPECT_EQ(NumeroAtributos(Base("Condensacion", "CONDENSACION").Hijo(0)), 16);
  const XMLNode certificador = Base("Certificador", "CERTIFICADOR");
  // Only the attribute must exist; its value may be empty.
  for (const char* campo : {"Nombre", "Razon_social", "Domicilio", "CIF", "NIF", "CP", "email", "titulacion",
                            "provincia", "municipio", "Telefono", "Movil", "Colegio"})
    EXPECT_TRUE(certificador.Hijo(campo).TieneAtributo("name")) << campo;
}

} // namespace
