// A hurried afternoon with the results: back and forth between wall and letters, improvements, print, save.
#include "comun/carpetas.h"
#include "comun/ventana_principal.h"
#include "persona.h"
#include "plataforma/ruta.h"
#include "Uedificio/Uedificio.h"
#include "Uimpresor/Uimpresor.h"
#include "Uresultadost/Uresultadost.h"
#include <QPlainTextEdit>

namespace {
using namespace persona;

// The script is a list of steps, each tied to the window that must be in front when it runs. An
// action that opens or leaves a window therefore comes last in its step, and the next step goes on
// in the new window.
TEST(ConResultados, NadaViejoNiPerdido) {
  Programa programa;
  ServiciosPrueba servicios;
  const std::string carpeta = programa.ruta + "/proyectos", fichero = carpeta + "/prisa.xml";
  // The test saves and opens in its own folder, so it works on a copy of the example building.
  std::filesystem::copy_file(CARPETA_PROGRAMA + "/proyectos/bloque-existente.xml", carpeta + "/bloque.xml");
  const auto salir = [&] {
    servicios.Respuestas = {Respuesta::No};
    QApplication::activeWindow()->close();
  };
  // Functions and not pointers, because windows such as the results don't exist yet when the
  // script is written down; each is looked up when its step comes.
  const auto principal = [] { return static_cast<TForm*>(Form1); };
  const auto resultados = [] { return static_cast<TForm*>(ResultadosT); };
  const auto impresor = [] { return static_cast<TForm*>(Impresor); };
  const auto letra = [] { return ResultadosT->LabefCOTotalLetra.Caption(); };
  const auto imprimir = [&] {
    Clic(Impresor->BB_Imprimir);
    ASSERT_FALSE(servicios.PDF.empty());
    // The description and the cost typed in the results must both reach the printed document;
    // 12000 appears there with its thousands separator.
    for (const char* texto : {"Cubierta de teja", "12.000 euros"})
      EXPECT_NE(servicios.PDF.back().second.find(texto), std::string::npos) << texto;
    Tecla(Qt::Key_Escape);
  };

  const auto ventana = CrearVentana(Form1);
  // Filled in by early steps and compared in later ones, so they have to live outside the steps.
  std::string base, reformado;
  Guion guion;
  guion.En(principal, [&] {
    ASSERT_TRUE(QTest::qWaitForWindowActive(De(*Form1)->window()));
    Tecla(Qt::Key_Return);
    servicios.Ficheros = {carpeta + "/bloque.xml"};
    Tecla(Qt::Key_O, Qt::ControlModifier);
    Clic(Form1->SBDuplicar);
    Pestana(Form1->TSResultados);
  });
  guion.En(resultados, [&] {
    // Taken before the wall is changed, as the mark that the untouched building must show again
    // later.
    base = letra();
    Pestana(ResultadosT->TSEdificio);
  });
  guion.En([] { return static_cast<TForm*>(DefEdificio); },
           [&] {
             Escribir(DefEdificio->AMURON1, "900", 40);
             Pestana(DefEdificio->TSResultados);
           });
  guion.En(resultados, [&] {
    TResultadosT& v = *ResultadosT;
    // Stores the new figure and checks it in one go: after the change to the wall it can't be the
    // old one.
    EXPECT_NE(reformado = letra(), base);
    Pestana(v.TabSheet5);
    ClicEnCelda(v.SGMejorasDemanda, 9, 2); // roofs, 6 cm more
    ClicEnCelda(v.SGMejorasDemanda, 11, 2);
    // The keys go to whatever the click on the cell has given the focus.
    QTest::keyClicks(QApplication::focusWidget(), "12000");
    Clic(v.BBAnalisisPuntual);
    EXPECT_NE(v.SGMejorasDemanda.Cells(10, 2), "----");
    Pestana(v.TabSheet8);
    Escribir(v.MemoMejora1, "Cubierta de teja", 40);
    Tecla(Qt::Key_P, Qt::ControlModifier);
  });
  guion.En(impresor, imprimir);
  guion.En(resultados, [&] {
    TResultadosT& v = *ResultadosT;
    // Option 0 is the building as it was, with no note and the first figure; option 1, further
    // down, is the altered one.
    Opcion(v.RGEdificio, 0);
    EXPECT_EQ(v.MemoMejora1.Text(), "");
    Pestana(v.TabSheet3);
    EXPECT_EQ(letra(), base);
    Pestana(v.TSComparacion);
    const auto& barras = v.ChartDemandaCale.series[0].Puntos();
    EXPECT_LT(barras[0].y, barras[1].y);
    Pestana(v.TSResultados);
    Opcion(v.RGEdificio, 1);
    Pestana(v.TabSheet1);
    // What shows as a few lines is kept whole, however wide the window is.
    for (const int ancho : {1900, 1100, 1366}) {
      VentanaQt::EnUso()->window()->resize(ancho, 720);
      std::string nota = std::to_string(ancho);
      while (nota.size() < 1300) nota += " medida la fachada";
      IrA(v.MemoVisita1, 40);
      Escribir(v.MemoVisita1, nota.c_str());
      const int lineas = qobject_cast<QPlainTextEdit*>(De(v.MemoVisita1))->document()->lineCount();
      EXPECT_TRUE(lineas > 1 && lineas <= 10) << lineas;
      // Moving on to another control leaves the memo, and only then is the stored note compared.
      IrA(v.CBVisitas, 40);
      EXPECT_EQ(EdificioActivo()->ObtenerEstudioModificaciones().NotasVisitas[0][0], nota);
      EXPECT_EQ(v.MemoVisita1.Text(), nota);
    }
    // Two answers for two dialogs, in order: the first for saving under a new name, the second for
    // opening that same file.
    servicios.Ficheros = {fichero, fichero};
    Tecla(Qt::Key_S, Qt::ControlModifier | Qt::ShiftModifier);
    Tecla(Qt::Key_O, Qt::ControlModifier);
  });
  guion.En(principal, [&] {
    Opcion(Form1->RGEdificio, 1);
    Pestana(Form1->TSResultados);
  });
  guion.En(resultados, [&] {
    // Worked out again from the file, the figure must equal the one seen before saving.
    EXPECT_EQ(letra(), reformado);
    Pestana(ResultadosT->TabSheet1);
    // 1366 was the last width of the loop, so its note is the one that was saved.
    EXPECT_TRUE(ResultadosT->MemoVisita1.Text().starts_with("1366 medida la fachada medida"));
    Tecla(Qt::Key_P, Qt::ControlModifier); // the file holds what was chosen, not what it brings
  });
  guion.En(impresor, imprimir);
  guion.En(resultados, [&] {
    EXPECT_TRUE(servicios.Mensajes.empty()) << servicios.Mensajes[0].texto;
    salir();
  });
  guion.Representar(*ventana, salir);
}

} // namespace
