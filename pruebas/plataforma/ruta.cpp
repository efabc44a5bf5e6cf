/*
 * Exercises path resolution, path splitting and file handling against a real scratch folder that
 * the fixture builds anew for each test. The tests write through the functions being checked and
 * then look at the folder again, by listing it or by reading a file back. They expect a file
 * system that tells upper from lower case and a POSIX system with fork, mkfifo and seteuid. Their
 * main concern is that a refused write keeps the old content and that a killed one leaves nothing
 * behind for good.
 */
#include "plataforma/ruta.h"

#include <csignal>
#include <filesystem>
#include <functional>
#include <gtest/gtest.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

namespace fs = std::filesystem;

// File permissions bind everyone but root.
struct SinPrivilegios {
  // Only the effective user changes, so the destructor can become root again. For any other user
  // cambiado stays false and nothing is restored.
  SinPrivilegios() { cambiado = geteuid() == 0 && seteuid(65534) == 0; }
  ~SinPrivilegios() { EXPECT_TRUE(!cambiado || seteuid(0) == 0); }
  bool cambiado;
};

class Ruta : public testing::Test {
protected:
  void SetUp() override {
    carpeta = (fs::temp_directory_path() / ("dasno-ruta-" + std::to_string(getpid()))).string();
    fs::remove_all(carpeta);
    fs::create_directories(carpeta + "/programa/Bmp/Ventanas");
    fs::create_directories(carpeta + "/programa/database");
    // Open to everyone, so that under SinPrivilegios a refusal comes from the file's own mode and
    // not from the folder.
    fs::permissions(carpeta, fs::perms::all);
    ASSERT_FALSE(EscribirFichero(carpeta + "/programa/Bmp/Orientación 2.bmp", "x"));
  }
  void TearDown() override { fs::remove_all(carpeta); }
  std::string carpeta;
};

TEST_F(Ruta, ComoLasEscribeElPrograma) {
  std::string programa = carpeta + "/programa";
  EXPECT_EQ(ResolverRuta(programa + "\\\\bmp\\ORIENTACIÓN 2.BMP"), programa + "/Bmp/Orientación 2.bmp");
  // The part that exists takes its spelling from the disk, Bmp; the part that doesn't keeps the
  // one given.
  EXPECT_EQ(ResolverRuta(programa + "\\bmp\\nueva.bmp"), programa + "/Bmp/nueva.bmp");
  EXPECT_EQ(LeerFichero(programa + "\\BMP/orientación 2.bmp"), "x");
  EXPECT_FALSE(LeerFichero(programa + "\\bmp"));
  EXPECT_FALSE(ExisteFichero(programa + "\\bmp"));
  EXPECT_TRUE(ExisteCarpeta(programa + "\\bmp\\"));
}

TEST_F(Ruta, Cortes) {
  struct {
    const char *ruta, *carpeta, *nombre, *base, *extension;
  } casos[] = {{"C:\\casos/uno.dos.xml", "C:\\casos", "uno.dos.xml", "uno.dos", ".xml"},
               {"C:\\casos\\", "C:\\casos", "", "", ""},
               {"sola", "sola", "sola", "sola", ""},
               {"a.b/c", "a.b", "c", "c", ""}};
  for (auto& c : casos) {
    // A closing separator leaves the name empty, a path without separators is its own folder, and
    // the dot in "a.b/c" belongs to the folder, so there is no extension.
    EXPECT_EQ(CarpetaDe(c.ruta), c.carpeta);
    EXPECT_EQ(NombreDe(c.ruta), c.nombre);
    EXPECT_EQ(BaseDe(c.ruta), c.base);
    EXPECT_EQ(ExtensionDe(c.ruta), c.extension);
  }
}

TEST_F(Ruta, EscribirNoPierdeNada) {
  std::string f = carpeta + "/casa.xml";
  ASSERT_FALSE(EscribirFichero(f, "uno"));
  ASSERT_FALSE(EscribirFichero(carpeta + "/Casa.xml", "otra")); // another file of the user's
  EXPECT_EQ(LeerFichero(f), "uno");
  // No exact match here, but two that differ only in case: one of them is written and no third
  // file appears.
  ASSERT_FALSE(EscribirFichero(carpeta + "\\CASA.XML", "del programa"));
  EXPECT_EQ(ListarCarpeta(carpeta), (std::vector<std::string>{"Casa.xml", "casa.xml", "programa"}));

  std::error_code error = EscribirFichero(carpeta + "/no/hay.xml", "x");
  ASSERT_TRUE(error);
  EXPECT_EQ(MotivoFichero(error), "el fichero o su carpeta no existen");
  EXPECT_TRUE(EscribirFichero(carpeta + "/programa", "x"));
  EXPECT_TRUE(CopiarFichero(carpeta + "/no-hay", f));
  std::string tuberia = carpeta + "/tuberia"; // no plain file: it must stay what it is
  ASSERT_EQ(mkfifo(tuberia.c_str(), 0600), 0);
  EXPECT_TRUE(EscribirFichero(tuberia, "x"));
  EXPECT_TRUE(fs::is_fifo(tuberia));
  EXPECT_TRUE(BorrarFichero(carpeta + "/programa"));
}

// Runs in a process of its own, which ends with true as its exit code 0.
pid_t Aparte(const std::function<bool()>& tarea) {
  const pid_t hijo = fork();
  if (hijo == 0) _exit(tarea() ? 0 : 1);
  return hijo;
}

TEST_F(Ruta, UnaEscrituraMatadaNoDejaRestos) {
  const std::string f = carpeta + "/casa.xml", grande(20 << 20, 'x');
  ASSERT_FALSE(BorrarFichero(f));
  const std::size_t antes = ListarCarpeta(carpeta).size();
  // The folder holds one more entry as soon as the child creates anything. If the write ended in
  // time, deleting f brings the count back and another round follows; the loop ends only when
  // something besides f remains.
  while (ListarCarpeta(carpeta).size() == antes) { // until one was killed halfway
    const pid_t hijo = Aparte([&] { return !EscribirFichero(f, grande); });
    while (ListarCarpeta(carpeta).size() == antes && waitpid(hijo, nullptr, WNOHANG) == 0) usleep(100);
    kill(hijo, SIGKILL);
    waitpid(hijo, nullptr, 0);
    BorrarFichero(f);
  }
  // The next write to the same name must also clear away what the killed one left.
  ASSERT_FALSE(EscribirFichero(f, "entera"));
  EXPECT_EQ(ListarCarpeta(carpeta), (std::vector<std::string>{"casa.xml", "programa"}));
}

TEST_F(Ruta, SoloLecturaSeRespeta) {
  std::string f = carpeta + "/protegido.xml";
  ASSERT_FALSE(EscribirFichero(f, "viejo"));
  fs::permissions(f, fs::perms::owner_read);
  {
    SinPrivilegios aqui;
    EXPECT_EQ(MotivoFichero(EscribirFichero(f, "nuevo")), "no hay permiso para escribir ahí");
  }
  // Read outside the block, because the mode lets only the owner read and the lowered user may not
  // be the owner.
  EXPECT_EQ(LeerFichero(f), "viejo");
}
