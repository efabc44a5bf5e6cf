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
    fs::permissions(carpeta, fs::perms::all);
    ASSERT_FALSE(EscribirFichero(carpeta + "/programa/Bmp/Orientación 2.bmp", "x"));
  }
  void TearDown() override {
    fs::permissions(carpeta + "/programa/database", fs::perms::owner_all);
    fs::remove_all(carpeta);
  }
  std::string carpeta;
};

TEST_F(Ruta, ComoLasEscribeElPrograma) {
  std::string programa = carpeta + "/programa";
  EXPECT_EQ(ResolverRuta(programa + "\\\\bmp\\ORIENTACIÓN 2.BMP"), programa + "/Bmp/Orientación 2.bmp");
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
  while (ListarCarpeta(carpeta).size() == antes) { // until one was killed halfway
    const pid_t hijo = Aparte([&] { return !EscribirFichero(f, grande); });
    while (ListarCarpeta(carpeta).size() == antes && waitpid(hijo, nullptr, WNOHANG) == 0) usleep(100);
    kill(hijo, SIGKILL);
    waitpid(hijo, nullptr, 0);
    BorrarFichero(f);
  }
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
  EXPECT_EQ(LeerFichero(f), "viejo");
}

TEST_F(Ruta, CopiaDeLaCarpetaDelPrograma) {
  std::string original = carpeta + "/programa", copia = carpeta + "/copia";
  ASSERT_FALSE(EscribirFichero(original + "/database/Equipos.xml", "v1"));
  ASSERT_FALSE(EscribirFichero(original + "/database/Limites.xml", "v1"));
  EXPECT_EQ(PrepararCarpetaPrograma(original, copia), original);
  EXPECT_FALSE(ExisteCarpeta(copia));

  auto preparar = [&] {
    fs::permissions(original + "/database", fs::perms(0555));
    SinPrivilegios aqui;
    return PrepararCarpetaPrograma(original, copia);
  };
  ASSERT_EQ(preparar(), copia);
  EXPECT_EQ(LeerFichero(copia + "/database/Equipos.xml"), "v1");

  // The user adds equipment, then a new version of the program comes.
  ASSERT_FALSE(EscribirFichero(copia + "/database/Equipos.xml", "del usuario"));
  fs::permissions(original + "/database", fs::perms::owner_all);
  for (const char* f : {"/database/Equipos.xml", "/database/Limites.xml"}) {
    ASSERT_FALSE(EscribirFichero(original + f, "v2"));
    fs::last_write_time(original + f, fs::file_time_type::clock::now() + std::chrono::hours(1));
  }
  ASSERT_EQ(preparar(), copia);
  EXPECT_EQ(LeerFichero(copia + "/database/Equipos.xml"), "del usuario");
  EXPECT_EQ(LeerFichero(copia + "/database/Limites.xml"), "v2");
}

// A build folder is emptied by the next build; whoever starts the program twice finds it whole twice.
TEST_F(Ruta, EnUnaCarpetaDeCompilacionNoQuedaNadaDelUsuario) {
  const std::string original = carpeta + "/programa", copia = carpeta + "/copia";
  ASSERT_FALSE(EscribirFichero(carpeta + "/CMakeCache.txt", ""));
  const std::string bytes(8 << 20, 'x');
  for (int i = 0; i < 8; ++i)
    ASSERT_FALSE(EscribirFichero(original + "/database/" + std::to_string(i) + ".xml", bytes));
  std::vector<pid_t> hijos;
  for (int i = 0; i < 4; ++i)
    hijos.push_back(Aparte([&] {
      bool bien = PrepararCarpetaPrograma(original, copia) == copia;
      for (int k = 0; k < 8; ++k)
        bien &= LeerFichero(copia + "/database/" + std::to_string(k) + ".xml") == bytes;
      return bien;
    }));
  for (pid_t hijo : hijos) {
    int estado = 1;
    waitpid(hijo, &estado, 0);
    EXPECT_EQ(estado, 0);
  }
  EXPECT_EQ(ListarCarpeta(copia), (std::vector<std::string>{"Bmp", "copiado.txt", "database"}));
}
