// The hours of the last run as files.
#include "calculo/series/ficheros_horarios.h"
#include "calculo/clima/series_horarias.h"
#include "comun/atributos.h"
#include "comun/dicho.h"
#include "comun/muestra.h"
#include "plataforma/numero.h"
#include "plataforma/xml.h"
#include "proyecto/nuevo.h"

namespace fs = std::filesystem;

// Calculates the copy but not the original, then reads back the XML files of the copy and of the
// reference building and compares them with the series still in memory. The original's file name
// has no suffix, so that file must not exist.
TEST(FicherosHorarios, LasHorasDeCadaVariante) {
  Muestra m("oficina");
  DuplicarVariante();
  const std::string carpeta = m.programa.ruta + "/database/";
  ASSERT_TRUE(CalcularVariante(m.edificio()));
  EXPECT_FALSE(fs::exists(carpeta + "Prueba.xml")); // wasn't calculated
  const std::pair<const Edificio*, const char*> variantes[] = {{&m.edificio(), "R1"},
                                                               {m.gestor.Referencia, "Referencia"}};
  for (const auto& [edificio, sufijo] : variantes) {
    SCOPED_TRACE(sufijo);
    const calculo& c = *edificio->ObtenerCalculo();
    const XMLNode entradas = XMLNode::Abrir(carpeta + "Prueba" + sufijo + ".xml", "DatosDASNO6.1"),
                  sistemas = XMLNode::Abrir(carpeta + "PruebaBis" + sufijo + ".xml", "DatosDASNO6.1");
    ASSERT_EQ(entradas.NumeroHijos(), 8760);
    ASSERT_EQ(sistemas.NumeroHijos(), 8760);
    // Children count from 0 and hours from 1, so hour h is child h - 1; the first and last hours
    // would reveal a shift by one.
    for (const int h : {1, 4000, 8760}) {
      const XMLNode entrada = entradas.Hijo(h - 1), sistema = sistemas.Hijo(h - 1);
      EXPECT_EQ(NumeroAtributos(entrada), 43);
      EXPECT_EQ(entrada.Atributo("Hora"), std::to_string(h));
      // The tolerance is half a step of one decimal, 0.05, plus a little for float.
      for (const ColumnaHoraria& columna : COLUMNAS_HORARIAS)
        EXPECT_NEAR(LeerReal(entrada.Atributo(columna.nombre)), (c.*columna.serie)[h], 0.0501)
            << columna.nombre;
      const Dicho dicho(c.Detalle, h);
      // With equal counts and each name found below, the file can't hold an attribute that the
      // detail lacks.
      EXPECT_EQ(NumeroAtributos(sistema), int(dicho.size()));
      for (const auto& [nombre, valor] : dicho)
        EXPECT_EQ(LeerReal(sistema.Atributo(nombre)), valor) << nombre;
    }
  }
  // An empty Dicho would pass the loop above with 0 attributes on both sides.
  EXPECT_GT(Dicho(m.edificio().ObtenerCalculo()->Detalle, 1).size(), 10u);
}

// What waits when the next run comes is written once, with the hours of the last one.
TEST(FicherosHorarios, OtroCalculoSustituyeLoQueEspera) {
  Muestra m("piso-en-bloque");
  std::vector<std::function<void()>> aparte;
  // Holds the tasks back instead of running them, so the test decides when files are written. The
  // lambda refers to the local aparte, so the previous function has to return before the test
  // ends.
  const auto alMomento = std::exchange(EscribirAparte, [&](auto tarea) { aparte.push_back(tarea); });
  const auto calcular = [&](float litros) {
    DatosGenerales d = m.edificio().ObtenerDatosGenerales();
    d.ConsumoAgua_litros_dia = litros;
    m.edificio().AsignarDatosGenerales(d);
    TFunBas::InvalidarResultados(&m.edificio());
    ASSERT_TRUE(CalcularVariante(m.edificio()));
  };
  const std::string carpeta = m.programa.ruta + "/database/";
  const auto caudal = [&](const std::string& sufijo) {
    const XMLNode horas = XMLNode::Abrir(carpeta + "PruebaBis" + sufijo + ".xml", "DatosDASNO6.1");
    float suma = 0;
    for (int h = 0; h < horas.NumeroHijos(); ++h) suma += LeerReal(horas.Hijo(h).Atributo("CW60"));
    return suma;
  };
  calcular(1000);
  DuplicarVariante(); // it becomes the active one; the first still waits
  calcular(2000);
  calcular(4000);
  EXPECT_FALSE(fs::exists(carpeta + "PruebaBis.xml"));
  // Three runs of two variants leave a single task, which writes the files of both.
  ASSERT_EQ(aparte.size(), 1u);
  aparte[0]();
  const float primera = caudal("");
  EXPECT_GT(primera, 0);
  // 4000 litres against 1000 gives 4: the run with 2000 was replaced while it waited.
  EXPECT_NEAR(caudal("R1") / primera, 4, 0.1);
  calcular(2000);
  // The first task has already run, so this run needs one of its own. It overwrites the R1 file:
  // 2000 / 1000 = 2.
  ASSERT_EQ(aparte.size(), 2u);
  aparte[1]();
  EXPECT_NEAR(caudal("R1") / primera, 2, 0.1);
  EscribirAparte = alMomento;
}

TEST(FicherosHorarios, UnaCarpetaSinPermisoNoImpideCalcular) {
  Muestra m("piso-en-bloque");
  fs::create_directory(m.programa.ruta + "/database/Prueba.xml"); // no file can take its place
  fs::create_directory(m.programa.ruta + "/database/PruebaBis.xml");
  TFunBas::InvalidarResultados(&m.edificio());
  EXPECT_TRUE(CalcularVariante(m.edificio()));
  // The results must be there, and no message shown, although neither file can be written.
  EXPECT_NE(m.edificio().ObtenerCalculo()->LetraEmisionesTotales, "");
  EXPECT_TRUE(m.servicios.Mensajes.empty());
}
