// Every window's table: it can be built, and no two controls share a cell.
#include "plataforma/controles/tabla.h"
#include "Uedificio/Uedificio.h"
#include "Uequipos/Uequipos.h"
#include "Uform1/Uform1.h"
#include "Uhe1/Uhe1.h"
#include "Uimpresor/Uimpresor.h"
#include "Uresultadost/Uresultadost.h"
#include <gtest/gtest.h>
#include <map>

namespace {

template <class F> class Tabla : public testing::Test {};

using Ventanas = testing::Types<TForm1, TDefEdificio, TTEquipos, TResultadosT, THE1, TImpresor>;
TYPED_TEST_SUITE(Tabla, Ventanas);

std::string Nombre(const TObject& c) { return c.clase == Clase::Form ? "form" : c.Name; }

TYPED_TEST(Tabla, NadieSeSolapa) {
  TypeParam ventana;
  ventana.Construir(); // the controls only: no FormCreate, no data
  std::vector<TObject*> contenedores = ventana.Controles();
  contenedores.push_back(&ventana);
  for (TObject* contenedor : contenedores) {
    if (contenedor->clase == Clase::Pages) continue;
    std::map<std::pair<int, int>, TObject*> ocupadas;
    for (const Puesto& p : Colocar(*contenedor))
      for (int fila = p.fila; fila < p.fila + p.filas; ++fila)
        for (int columna = p.columna; columna < p.columna + p.columnas; ++columna) {
          auto [otro, libre] = ocupadas.try_emplace({fila, columna}, p.control);
          EXPECT_TRUE(libre) << Nombre(*p.control) << " covers " << Nombre(*otro->second) << " in "
                             << Nombre(*contenedor);
        }
  }
}

} // namespace
