/*
 * Tests the calculation of a list of projects, which reads bateria.txt and leaves its results in
 * bateria.out. Both names are relative, so each test runs inside a temporary folder with copies of
 * two sample projects. Calcular writes the list and runs it; Informe and UltimoMensaje then read
 * the report and the last message. Bloques splits a report by project, so that two runs in
 * different order can be compared.
 */
#include "proyecto/bateria.h"
#include "comun/carpetas.h"
#include "comun/proyecto_prueba.h"
#include "plataforma/ruta.h"
#include "plataforma/texto.h"
#include <filesystem>
#include <gtest/gtest.h>
#include <map>

namespace fs = std::filesystem;

namespace {
const std::string SEPARADOR = "------------------------------------\n";

// In a folder of its own, with two of the samples.
class Bateria : public testing::Test, protected ProyectoPrueba {
protected:
  DatosProyecto proyecto;
  // Taken before the constructor changes folder, as the destructor needs it to go back.
  const fs::path anterior = fs::current_path();
  fs::path carpeta;

  Bateria() {
    // mkdtemp writes the final name over the six X, so it needs a buffer that can be changed.
    std::string plantilla = (fs::temp_directory_path() / "dasnoXXXXXX").string();
    carpeta = mkdtemp(plantilla.data());
    fs::current_path(carpeta);
    for (const char* nombre : {"casa-nueva.xml", "piso-en-bloque.xml"})
      fs::copy(fs::path(CARPETA_PROGRAMA + "/proyectos") / nombre, carpeta);
  }
  ~Bateria() override {
    // Leaves the folder before deleting it, so the next test doesn't start in one that is gone.
    fs::current_path(anterior);
    fs::remove_all(carpeta);
  }

  bool Calcular(const std::string& lista) {
    EXPECT_FALSE(EscribirFichero("bateria.txt", lista));
    servicios.Mensajes.clear();
    return CalcularBateria(proyecto);
  }
  std::string Informe() { return LeerFichero("bateria.out").value_or("(no hay)"); }
  std::string UltimoMensaje() { return servicios.Mensajes.empty() ? "" : servicios.Mensajes.back().texto; }
};

// The blocks of a report by project, without the place in the list.
std::map<std::string, std::string> Bloques(std::string informe) {
  std::map<std::string, std::string> bloques;
  // Each turn takes the text up to a separator and erases it with the separator; anything after
  // the last one is ignored. The first line, "# Caso = 1  de  2 :", is dropped because it depends
  // on the order, and the next, with the project's name, is the key.
  for (std::size_t fin; (fin = informe.find(SEPARADOR)) != informe.npos;
       informe.erase(0, fin + SEPARADOR.size())) {
    const std::string bloque = informe.substr(informe.find('\n') + 1, fin - informe.find('\n') - 1);
    bloques[bloque.substr(0, bloque.find('\n'))] = bloque;
  }
  return bloques;
}

TEST_F(Bateria, ElOrdenNoCambiaNingunaCifra) {
  ASSERT_TRUE(Calcular("./\ncasa-nueva.xml\npiso-en-bloque.xml\n"));
  const std::string informe = Informe();
  EXPECT_EQ(UltimoMensaje(), "Bateria Terminada");
  EXPECT_TRUE(informe.starts_with("# Caso = 1  de  2 :\n./casa-nueva.xml :\nDemanda Calef="));
  EXPECT_NE(informe.find("\n# Caso = 2  de  2 :\n./piso-en-bloque.xml :\n"), informe.npos);
  // Fifteen lines for each project, and an empty piece after the last line break.
  EXPECT_EQ(Partir(informe, '\n').size(), 2 * 15 + 1u);

  ASSERT_TRUE(Calcular("./ piso-en-bloque.xml casa-nueva.xml")); // the last name counts without a line break
  EXPECT_EQ(Bloques(Informe()).size(), 2u);
  EXPECT_EQ(Bloques(Informe()), Bloques(informe));
  ASSERT_TRUE(Calcular("./\ncasa-nueva.xml\npiso-en-bloque.xml\n"));
  EXPECT_EQ(Informe(), informe);
}

// Four ways to fail: no file, cut XML, an empty file and a floor area of 0. Each leaves only its
// separator in the report, the numbering still counts it, and the good project after them is
// calculated.
TEST_F(Bateria, UnProyectoQueFallaDejaSuHueco) {
  EXPECT_FALSE(EscribirFichero("roto.xml", "<DatosEnergeticosDelEdificio><DatosPersonalizados><Dasno>"));
  EXPECT_FALSE(EscribirFichero("vacio.xml", ""));
  std::string sinSuperficie = LeerFichero("casa-nueva.xml").value();
  const std::string campo = "<Suelo_habitable_m2 name=\"140,0\"/>";
  ASSERT_NE(sinSuperficie.find(campo), sinSuperficie.npos);
  EXPECT_FALSE(
      EscribirFichero("nulo.xml", Sustituir(sinSuperficie, campo, "<Suelo_habitable_m2 name=\"0\"/>")));

  EXPECT_FALSE(Calcular("./\nfalta.xml\nroto.xml\nvacio.xml\nnulo.xml\npiso-en-bloque.xml\n"));
  const std::string informe = Informe();
  EXPECT_TRUE(informe.starts_with(SEPARADOR + SEPARADOR + SEPARADOR + SEPARADOR +
                                  "# Caso = 5  de  5 :\n./piso-en-bloque.xml :\n"))
      << informe;
  bool contado = false;
  for (const auto& m : servicios.Mensajes)
    contado |= m.texto == "No se han calculado:\n./falta.xml\n./roto.xml\n./vacio.xml\n./nulo.xml";
  EXPECT_TRUE(contado);
  EXPECT_EQ(UltimoMensaje(), "Bateria Terminada");
}

TEST_F(Bateria, SinListaOSinInforme) {
  EXPECT_FALSE(CalcularBateria(proyecto));
  EXPECT_EQ(UltimoMensaje(), "No se pudo abrir Bateria.txt");

  // The first entry is the folder, so this list has no projects. That counts as success, and no
  // report is written.
  EXPECT_TRUE(Calcular("./\n")); // nothing to do
  EXPECT_EQ(UltimoMensaje(), "Bateria Terminada");
  EXPECT_FALSE(ExisteFichero("bateria.out"));

  // A folder of that name can't be opened for writing, which makes the saving fail whatever the
  // user's permissions.
  fs::create_directory("bateria.out"); // in the report's place
  EXPECT_FALSE(Calcular("./ piso-en-bloque.xml"));
  EXPECT_NE(UltimoMensaje().find("no se ha guardado"), std::string::npos);
}
} // namespace
