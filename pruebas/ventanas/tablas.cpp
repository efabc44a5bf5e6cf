// Every window's table: it can be built, no two controls share a cell, and texts name what is there.
#include "comun/carpetas.h"
#include "plataforma/controles/tabla.h"
#include "plataforma/ruta.h"
#include "Uedificio/Uedificio.h"
#include "Uequipos/Uequipos.h"
#include "Uform1/Uform1.h"
#include "Uhe1/Uhe1.h"
#include "Uimpresor/Uimpresor.h"
#include "Uresultadost/Uresultadost.h"
#include <filesystem>
#include <gtest/gtest.h>
#include <map>
#include <set>

namespace {

// An empty fixture: it only gives the typed tests a suite to hang on, and each test builds its own
// window.
template <class F> class Tabla : public testing::Test {};

using Ventanas = testing::Types<TForm1, TDefEdificio, TTEquipos, TResultadosT, THE1, TImpresor>;
TYPED_TEST_SUITE(Tabla, Ventanas);

std::string Nombre(const TObject& c) { return c.clase == Clase::Form ? "form" : c.Name; }

TYPED_TEST(Tabla, NadieSeSolapa) {
  TypeParam ventana;
  ventana.Construir(); // the controls only: no FormCreate, no data
  std::vector<TObject*> contenedores = ventana.Controles();
  // The window holds controls directly too, so its own table is checked along with those of its
  // containers.
  contenedores.push_back(&ventana);
  for (TObject* contenedor : contenedores) {
    if (contenedor->clase == Clase::Pages) continue;
    // Maps each cell to the first control that claimed it. A control at row 1, column 2 that spans
    // two columns claims (1,2) and (1,3).
    std::map<std::pair<int, int>, TObject*> ocupadas;
    for (const Puesto& p : Colocar(*contenedor))
      for (int fila = p.fila; fila < p.fila + p.filas; ++fila)
        for (int columna = p.columna; columna < p.columna + p.columnas; ++columna) {
          // try_emplace leaves an occupied cell as it was, so on a clash otro still points at the
          // earlier control and the message can name both.
          auto [otro, libre] = ocupadas.try_emplace({fila, columna}, p.control);
          EXPECT_TRUE(libre) << Nombre(*p.control) << " covers " << Nombre(*otro->second) << " in "
                             << Nombre(*contenedor);
        }
  }
}

// The argument carries no data; it only lets the compiler deduce the window types. Each is built
// as a temporary, and its texts are copied into the set before it goes.
template <class... F> std::set<std::string> Rotulos(testing::Types<F...>) {
  std::set<std::string> rotulos;
  const auto anotar = [&](TForm&& ventana) {
    ventana.Construir();
    for (TObject* c : ventana.Controles()) rotulos.insert({c->Caption(), c->Hint(), NombreCampo(*c)});
  };
  (anotar(F()), ...);
  return rotulos;
}

// Help, messages and pictures write «so» what the reader has to look for.
TEST(Textos, LoQueNombranExiste) {
  const std::filesystem::path raiz = CARPETA_CASOS + "/../..";
  std::vector<std::filesystem::path> ficheros = {raiz / "README.md", raiz / "proyectos/LEEME.md"};
  for (const char* carpeta : {"src", "herramientas/dibujos"})
    for (const auto& f : std::filesystem::recursive_directory_iterator(raiz / carpeta))
      if (f.is_regular_file()) ficheros.push_back(f.path());

  const std::set<std::string> rotulos = Rotulos(Ventanas());
  const std::string abre = "«", cierra = "»";
  int nombrados = 0;
  for (const auto& fichero : ficheros) {
    const std::string texto = LeerFichero(fichero.string()).value_or("");
    // An unreadable file counts as empty text and adds no names.
    for (auto i = texto.find(abre); i != texto.npos; i = texto.find(abre, i + 1)) {
      const auto desde = i + abre.size();
      std::string nombre = texto.substr(desde, texto.find(cierra, desde) - desde);
      if (const auto corte = nombre.find('"');
          corte != nombre.npos) // goes on in the next line, or is a value
        nombre.erase(corte, nombre.rfind('"') - corte + 1);
      if (nombre.empty()) continue;
      ++nombrados;
      EXPECT_TRUE(rotulos.contains(nombre)) << fichero << ": " << nombre;
    }
  }
  // Without a minimum, the test would also pass when no file was read or no mark was found.
  EXPECT_GT(nombrados, 20);
}

} // namespace
