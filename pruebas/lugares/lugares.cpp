/*
 * Checks the lookup of Spanish places against the tables in the program folder: provinces and
 * capitals, climate zone by altitude, towns found by typed text, and how a Localizacion follows
 * the town chosen. The fixture points `entorno` at that folder before each test. Two tests also
 * open the XML tables themselves and compare them with what the functions answer, so a change in
 * the data can fail here as well as one in the code.
 */
#include "lugares/lugares.h"
#include "comun/carpetas.h"
#include "Edificio/entorno.h"
#include "plataforma/numero.h"
#include "plataforma/texto.h"
#include "plataforma/xml.h"
#include <gtest/gtest.h>
#include <regex>

namespace {

struct Lugares : testing::Test {
  Lugares() { entorno.CarpetaPrograma = CARPETA_PROGRAMA; }
};

TEST_F(Lugares, TodaProvinciaTieneCapitalYZona) {
  const auto provincias = Provincias();
  // The 50 provinces plus Ceuta and Melilla.
  EXPECT_EQ(provincias.size(), 52u);
  for (const std::string& p : provincias) {
    EXPECT_TRUE(BuscarMunicipio(p, CapitalDeProvincia(p))) << p;
    EXPECT_NE(ZonaClimaticaPorAltitud(p, 0), "") << p;
    EXPECT_NE(ComunidadDeProvincia(p), "") << p;
  }
  // The province is listed as "Valencia/València", so "Valencia" alone gives an empty string; an
  // unknown province gives an empty list.
  EXPECT_EQ(CapitalDeProvincia("Valencia"), "");
  EXPECT_TRUE(MunicipiosDe("Ávila provincia").empty());
}

TEST_F(Lugares, ZonaPorAltitud) {
  // Altitudes on both sides of a limit show where the zone changes: Jaén is C4 at 750, D3 at 751
  // and 1250, and E1 at 1251. An altitude below zero still gets a zone, and an unknown province
  // gives an empty string.
  const struct {
    const char* provincia;
    int altitud;
    const char* zona;
  } casos[] = {{"Albacete", 450, "C3"}, // a limit belongs to the band below it
               {"Albacete", 451, "D3"},
               {"Albacete", 950, "D3"},
               {"Albacete", 951, "E1"},
               {"Jaén", 750, "C4"},
               {"Jaén", 751, "D3"},
               {"Jaén", 1250, "D3"},
               {"Jaén", 1251, "E1"},
               {"Valencia/València", -10, "B3"},
               {"Valencia/València", 51, "C3"},
               {"León", 0, "E1"},
               {"Melilla", 3000, "A3c"},
               {"Santa Cruz de Tenerife", 350, "alfa3c"},
               {"Santa Cruz de Tenerife", 1001, "C2c"},
               {"Granada", 1301, "E1"},
               {"Atlántida", 100, ""}};
  for (const auto& c : casos)
    EXPECT_EQ(ZonaClimaticaPorAltitud(c.provincia, c.altitud), c.zona) << c.provincia << " " << c.altitud;
}

// The zone that a town gets when it is chosen is the one that the code's zoning gives it.
TEST_F(Lugares, LaAltitudDeCadaMunicipioDaSuZona) {
  const XMLNode municipios =
      XMLNode::Abrir(CARPETA_PROGRAMA + "/database/ZONACLIMATICATEMPYRAD.xml", "ZONACLIMATICATEMPYRAD");
  ASSERT_GE(municipios.NumeroHijos(), 8132); // all that Spain has
  for (int i = 0; i < municipios.NumeroHijos(); ++i) {
    const XMLNode m = municipios.Hijo(i);
    std::string zona = ZonaClimaticaPorAltitud(m.Atributo("P"), int(LeerReal(m.Atributo("A"))));
    // The table has no final "c", which the function adds in some provinces, so "A3c" is compared
    // as "A3".
    if (zona.ends_with('c')) zona.pop_back();
    EXPECT_EQ(zona, m.Atributo("ZL") + m.Atributo("ZN")) << m.Atributo("C");
  }
}

// Mains water and January weather of a capital are its own, not those of a place higher or lower.
TEST_F(Lugares, LasDosTablasDanLaMismaAltitudALaCapital) {
  const XMLNode capitales = XMLNode::Abrir(CARPETA_PROGRAMA + "/database/Capitales.xml", "CAPITALES");
  for (int i = 0; i < capitales.NumeroHijos(); ++i) {
    const XMLNode c = capitales.Hijo(i);
    const std::string nombre = c.Atributo("C");
    if (nombre == "Girona" || nombre == "Ourense") continue; // raised to reach their zone
    EXPECT_NEAR(LeerReal(BuscarMunicipio(c.Atributo("P"), nombre)->cota), LeerReal(c.Atributo("Cota")), 30)
        << nombre;
  }
}

// In a list of up to 371.
TEST_F(Lugares, SeEncuentranEscribiendoSuNombre) {
  for (const std::string& provincia : Provincias()) {
    const auto nombres = MunicipiosDe(provincia);
    for (int i = 0; i < int(nombres.size()); ++i) {
      EXPECT_EQ(BuscarTecleado(nombres, nombres[i]), i) << provincia << ": " << nombres[i];
      // Puts an article in brackets back in front: "Escorial (El)" becomes "El Escorial". A name
      // without brackets comes back unchanged and is simply looked up twice.
      const std::string usual = std::regex_replace(nombres[i], std::regex(R"((.*) \((.*)\)(.*))"), "$2 $1$3");
      EXPECT_EQ(BuscarTecleado(nombres, usual), i) << provincia << ": " << usual; // El Escorial
    }
  }
  const auto burgos = MunicipiosDe("Burgos");
  // Part of a name is enough, and a typed n finds ñ.
  EXPECT_EQ(burgos[BuscarTecleado(burgos, "argano")], "Villanueva de Argaño");
}

TEST_F(Lugares, ProyectosAnterioresEncuentranElSuyo) {
  const struct {
    const char *provincia, *nombre, *cota;
  } casos[] = {{"Sevilla", "Costa del Río", "7"}, {"Illes Balears", "Mahón", "35"}};
  for (const auto& c : casos) {
    const Municipio* m = BuscarMunicipio(c.provincia, c.nombre);
    ASSERT_TRUE(m) << c.nombre;
    EXPECT_EQ(m->cota, c.cota) << c.nombre;
  }
}

TEST_F(Lugares, ElLugarSigueAlMunicipio) {
  Localizacion lugar;
  lugar.asnm = 23;
  lugar.zona_temperatura = "B3";
  const Municipio* requena = ActualizarZonaClimatica(lugar, "Valencia/València", "Requena", Cota::Tabla);
  ASSERT_TRUE(requena);
  EXPECT_EQ(lugar.asnm, 694);
  EXPECT_EQ(lugar.zona_temperatura, "D2");
  EXPECT_NEAR(lugar.latitud, 39.49, 0.02);
  EXPECT_EQ(lugar.zona_radiante, BuscarMunicipio("Valencia/València", "Valencia")->zonaRadiacion);

  // Stored altitude and chosen zone stay.
  lugar.asnm = 10;
  // The zone is worked out again from the altitude that was kept, so Madrid at 10 gives C3 in
  // place of Requena's D2.
  ActualizarZonaClimatica(lugar, "Madrid", "Madrid", Cota::Guardada);
  EXPECT_EQ(lugar.asnm, 10);
  EXPECT_EQ(lugar.zona_temperatura, "C3");
  // León gives E1 even at altitude 0; Zona::Manual keeps the C3 left by the call before.
  ActualizarZonaClimatica(lugar, "León", "León", Cota::Tabla, Zona::Manual);
  EXPECT_EQ(lugar.zona_temperatura, "C3");

  EXPECT_NEAR(PresionPorAltitud(1000), 89875, 200); // of the standard atmosphere

  // A town that isn't found gives null, and the place must still compare equal to this copy.
  const Localizacion antes = lugar;
  EXPECT_FALSE(ActualizarZonaClimatica(lugar, "León", "Macondo", Cota::Tabla));
  EXPECT_EQ(lugar, antes);
}

} // namespace
