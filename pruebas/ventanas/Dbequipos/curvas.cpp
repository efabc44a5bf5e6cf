// The curves window on a heat pump, and on the boiler beside it.
#include "calculo/instalaciones/curvas.h"
#include "calculo/calculo.h"
#include "comun/ventana_principal.h"
#include "Dbequipos/Dbequipos.h"
#include "Edificio/textos.h"

namespace {

// The tests open the curves window on a hybrid unit with default curves, and check what it shows
// and what it gives back. Each one first queues a step in pantalla.Pasos and then calls
// MostrarCurvasEquipo, which runs the step while the window is open. What is typed reaches equipo
// only once it is accepted, so the final values are checked after the call returns.
class Curvas : public VentanaPrincipal {
protected:
  Instalaciones equipo;
  Curvas() {
    equipo.Seleccion = GEN_HIBRIDO;
    equipo.TipoGenerador2 = CALDERA_CONDENSACION;
    AsignarCurvasDefecto(equipo);
  }
};

TEST_F(Curvas, LoQueSeCambiaSeVeYSeAcepta) {
  // A mark: accepting new curves has to drop the old results, so this 9 must be 0 at the end.
  edificio().ObtenerCalculo()->EmisionesTotales = 9;
  pantalla.Pasos.push_back([&](TForm&) {
    TbdEquipos& v = *bdEquipos;
    EXPECT_TRUE(v.TSCalor.TabVisible() && !v.TSFrio.TabVisible() && !v.TSGeneradores.TabVisible());
    // At the nominal point, 6 C wet bulb and water at 45 C, the factors are about 1.
    const auto& nominal = v.ChartCapCal_T.series[1].Puntos()[21];
    EXPECT_EQ(nominal.x, 6);
    EXPECT_NEAR(nominal.y, 1, 0.02);
    usuario::ElegirCelda(v.SGCalor, 1, 1);
    ASSERT_EQ(usuario::EditorDe(v.SGCalor), &v.ECoeficiente);
    usuario::Enfocar(v.ECoeficiente);
    usuario::Escribir(v.ECoeficiente, "1,8232"); // one more than it was
    usuario::DejarCelda(v.ECoeficiente, 0, 1);
    // c0 is added to the whole curve, so one more lifts this point from about 1 to about 2.
    EXPECT_NEAR(v.ChartCapCal_T.series[1].Puntos()[21].y, 2, 0.02);
    EXPECT_NE(equipo.aaQ0, 1.8232f); // not accepted yet
    usuario::Enfocar(v.ECoeficiente);
    usuario::Escribir(v.ECoeficiente, "abc");
    usuario::DejarCelda(v.ECoeficiente, 0, 1);
    EXPECT_EQ(servicios.Mensajes[0].texto,
              "El coeficiente («Capacidad, The <= cambio, c0»), debe estar entre -1000000000 y "
              "1000000000, se toma un valor de: 0,82319999");
    EXPECT_EQ(Titulos(), "Se espera un nº real y no una letra/");
    usuario::Enfocar(v.ECoeficiente);
    // Past the largest float, about 3.4e38, and past the limit named in the message above.
    usuario::Escribir(v.ECoeficiente, "1e39");
    usuario::DejarCelda(v.ECoeficiente, 0, 1);
    EXPECT_EQ(Titulos(), "Se espera un menor o igual al máximo/");
    usuario::Pulsar(v.BitBtn74);
    usuario::ElegirCelda(v.SGCalor, 1, 1);
    usuario::Enfocar(v.ECoeficiente);
    usuario::Escribir(v.ECoeficiente, "5");
    // One No for the end of the session, one for BitBtn21.
    servicios.Respuestas = {Respuesta::No, Respuesta::No}; // it asks before that is lost
    EXPECT_TRUE(Form1->PuedeAcabarSesion());
    usuario::Pulsar(v.BitBtn21);
    EXPECT_EQ(Titulos(), "Confirmación/Confirmación/");
  });
  MostrarCurvasEquipo(equipo, 1, SERV_ACSCAL);
  // The accepted 1,8232 stays and the later 5 is lost; neither the letters nor the 1e39 moved the
  // 0,8232.
  EXPECT_FLOAT_EQ(equipo.aaQ0, 1.8232f);
  EXPECT_FLOAT_EQ(equipo.abQ0, 0.8232f);
  EXPECT_EQ(edificio().ObtenerCalculo()->EmisionesTotales, 0);
}

TEST_F(Curvas, LaCalderaDelHibrido) {
  pantalla.Pasos.push_back([&](TForm&) {
    EXPECT_TRUE(bdEquipos->TSGeneradores.TabVisible() && !bdEquipos->TSCalor.TabVisible());
    EXPECT_NEAR(bdEquipos->ChartRend.series[0].Puntos()[100].y, 1, 1e-4);
    usuario::ElegirCelda(bdEquipos->SGGenerador, 5, 1); // a cubic has four
    EXPECT_EQ(usuario::EditorDe(bdEquipos->SGGenerador), nullptr);
  });
  MostrarCurvasEquipo(equipo, 2, SERV_ACSCAL);
}

} // namespace
