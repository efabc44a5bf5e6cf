// Every equipment that the window offers: created by clicks, through a year, saved and opened again.
#include "../comun/edificios.h"
#include "../comun/ventana_equipos.h"
#include "calculo/calculo.h"
#include "proyecto/validacion.h"
#include <cmath>

namespace {

// Heat or cold for each unit of final energy.
struct Margen {
  double minimo, maximo;
};
// The order counts: fixed ranges come first, then combustion equipment within 10% of its own rated
// figure, and the rest falls to 1.5 to 6. A rated 0.9 gives 0.81 to 0.99.
Margen Creible(const std::string& clase, const Instalaciones& e) {
  if (clase.starts_with(GEN_EST)) return {2.9, 3.7}; // what the record says
  if (clase == GEN_RADIADORES || clase == GEN_TERMO || clase == GEN_INTERACUMULADOR) return {0.99, 1.01};
  if (clase == GEN_CALDERA || clase == GEN_CALENTADOR || clase == GEN_CALDERA_MIXTA)
    return {0.9 * e.RendCalor1, 1.1 * e.RendCalor1};
  return {1.5, 6};
}

using EquiposNuevos = VentanaEquipos;

// Each combination is created alone, checked, copied and calculated; at the end all the copies go
// into one project that is saved and read back. A failure inside the loops names its combination
// through the trace.
TEST_F(EquiposNuevos, TodosLosQueSeOfrecen) {
  std::vector<std::unique_ptr<SistemaResidencial>> creados;
  for (const char* muestra : {"bloque-existente.xml", "oficina.xml"}) {
    // Comparing through std::string matters: two char pointers would be compared by address.
    const bool viviendas = muestra == std::string("bloque-existente.xml");
    Abrir(muestra);
    for (const std::string& servicio : TEquipos->RGTipoServicio.Items())
      for (const char* tipologia : {"Individual/Vivienda", "Centralizada/Edificio"}) {
        usuario::Elegir(TEquipos->LVSistemas, 0);
        usuario::Elegir(TEquipos->RGTipoServicio, servicio);
        usuario::Elegir(TEquipos->RGTipologiaInstalacion, tipologia);
        // The items are copied before the loop, because creating equipment works on this same
        // window and could change the list being walked.
        for (const std::string& clase : std::vector(TEquipos->CBRaiz.Items())) {
          if (!viviendas && clase != GEN_ROOFTOP) continue; // seen in the block
          SCOPED_TRACE(std::string(muestra) + ": " + servicio + ", " + tipologia + ", " + clase);
          // Leaves the new system as number 0, which the checks below count on.
          EliminarTodos();
          Crear(servicio, tipologia, clase);
          ASSERT_EQ(edificio().NumeroSistemas(), 1);
          EXPECT_EQ(TEquipos->LVSistemas.Selected(), 2);
          // A list within reach that shows no text is a choice left open; the brand is the one
          // exception.
          for (const TObject* lista : TEquipos->Controles())
            if (lista->clase == Clase::List && lista->Alcanzable() && lista->Caption() != "Marca") {
              EXPECT_FALSE(static_cast<const TCombo*>(lista)->Text().empty()) << lista->Name;
            }
          // A copy, since the next round removes the building's own system. It is taken before the
          // calculation, so no results of this run go with it.
          creados.push_back(std::make_unique<SistemaResidencial>(*edificio().ObtenerSistema(0)));
          // One case is expected to be refused: a rooftop unit that does more than heat while
          // ventilation is set to AIRE_TOMAUT. Elsewhere the answer must be empty.
          EXPECT_EQ(ValidarProyecto(edificio()), clase == GEN_ROOFTOP && servicio != "Calefacción" &&
                                                         datos().ManejoVentilacion == AIRE_TOMAUT
                                                     ? EQUIPOS_INCOHERENTES
                                                     : "");

          calculo& c = *edificio().ObtenerCalculo();
          ASSERT_TRUE(c.CalcularEdificio(c.Elementos, RUN_TODO));
          EXPECT_EQ(Titulos(), "");
          EXPECT_TRUE(std::isfinite(c.EmisionesTotales));
          EXPECT_GT(c.EmisionesTotales, 0);
          const Instalaciones& e = Equipo();
          const float cubierta = e.EnergiaCubiertaAcumulada;
          EXPECT_GT(cubierta, 0);
          // What is left uncovered must stay below 15%: with 1000 covered, less than 150.
          EXPECT_LT(e.ACSSinCubrir + e.CalorSinCubrir + e.FrioSinCubrir, 0.15 * cubierta);
          // A hybrid holds two generators with counters of their own, so each is judged by itself;
          // a joint figure could hide a poor one behind the other.
          if (clase == GEN_HIBRIDO) {
            const double bomba = (e.CalorCubiertoAcumulado + e.ACSCubiertoAcumulado) /
                                 (e.ConsumoCalorAcumulado + e.ConsumoACSAcumulado),
                         caldera = (e.CalorCubiertoAcumulado2 + e.ACSCubiertoAcumulado2) /
                                   (e.ConsumoCalorAcumulado2 + e.ConsumoACSAcumulado2);
            EXPECT_GT(bomba, 1.5);
            EXPECT_LT(bomba, 6);
            EXPECT_NEAR(caldera, e.RendCalor2, 0.1 * e.RendCalor2);
          } else {
            const double rendimiento = e.EnergiaProducidaAcumulada / e.ConsumoAcumulado;
            const Margen m = Creible(clase, e);
            EXPECT_GE(rendimiento, m.minimo);
            EXPECT_LE(rendimiento, m.maximo);
          }
        }
      }
  }
  // Without this, empty lists in the window would let the test pass with nothing checked.
  EXPECT_GT(creados.size(), 50u);

  EliminarTodos();
  // The building gets new copies, as the ones in creados are still needed for the comparison after
  // opening.
  for (const auto& s : creados) edificio().AnadirSistema(new SistemaResidencial(*s));
  const std::string fichero = programa.ruta + "/proyectos/equipos.xml";
  DatosProyecto proyecto;
  ASSERT_TRUE(EscribirDocumentoXML(fichero, proyecto));
  ASSERT_TRUE(Form1->AbrirFicheroProyecto(fichero, Apertura::Nuevo));
  ASSERT_EQ(edificio().NumeroSistemas(), int(creados.size()));
  // Systems must come back in the order they were added, since they are paired by index. The casts
  // limit the comparison to the DatosInstalacion part, which leaves calculated results out.
  for (int i = 0; i < edificio().NumeroSistemas(); ++i)
    EXPECT_EQ(static_cast<const DatosInstalacion&>(Equipo(i)),
              static_cast<const DatosInstalacion&>(*creados[i]->ObtenerInstalacion(0)))
        << Equipo(i).Seleccion;
}
} // namespace
