// The results window as a certifier uses it.
#include "calculo/calculo.h"
#include "calculo/mejoras/medidas.h"
#include "comun/carpetas.h"
#include "comun/ventana_principal.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "proyecto/zona.h"
#include "Uform1/paginas.h"
#include "Uresultadost/Uresultadost.h"

namespace {
// The results window over the main one, on a sample project.
class Resultados : public VentanaPrincipal {
protected:
  // Owns the window that the global ResultadosT points to. Resetting it closes the window while
  // the project stays open in Form1, which CadaMedidaConSuNota relies on.
  decltype(CrearVentana(ResultadosT)) resultados;

  // A project that fails to load is reported here, but ASSERT_TRUE returns from this helper only,
  // so the test itself goes on to its next line.
  void AbrirMuestra(const char* nombre) {
    ASSERT_TRUE(
        Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/" + nombre + ".xml", Apertura::Nuevo));
  }
  // The order matters: Form1 gets the key of the page first, then CrearVentana sets ResultadosT,
  // and only then can Aparecer be called through it. A second call replaces the window of the
  // first.
  void Abrir(const char* clave = PAG_RESULTADOS) {
    Form1->PaginaSiguiente = clave;
    resultados = CrearVentana(ResultadosT);
    ResultadosT->Aparecer();
  }
  // Follows the global on each call, so it reaches the window of the latest Abrir. A reference
  // kept from it ends with that window.
  static TResultadosT& v() { return *ResultadosT; }
};

// Skips the letter that stands before the figure: " D 45.30 " is read from "45.30 " on. A minus
// sign would be skipped as well, and a text without digits makes substr throw.
float Cifra(const std::string& texto) { return LeerReal(texto.substr(texto.find_first_of("0123456789"))); }

// The letters of the batch run, and tables that add up.
TEST_F(Resultados, LasCifrasSonLasDelCalculo) {
  AbrirMuestra("bloque-existente");
  Abrir();
  // The captions are held against the building's own result, so the test needs no figures of its
  // own and stays right when the method of calculation changes.
  const calculo& c = *edificio().ObtenerCalculo();
  EXPECT_EQ(v().LabefCOTotalLetra.Caption(),
            " " + c.LetraEmisionesTotales + " " + FormatearDecimal(c.EmisionesTotales, 2) + " ");
  // Option 1 makes the same label carry another pair, so both the letter and the number have to
  // change together.
  usuario::Elegir(v().RGCalificacion, 1);
  EXPECT_EQ(v().LabefCOTotalLetra.Caption(),
            " " + c.LetraEPriNoRTotales + " " + FormatearDecimal(c.EPriNoRTotales, 2) + " ");
  EXPECT_FALSE(v().TabSheet7.TabVisible()); // a dwelling has no reference building

  usuario::Pulsar(v().TabSheet2);
  const TGrid& g = v().SGMensual_Cale;
  // Row 0 holds the headings, so the rows to add up are 1 to RowCount() - 1. Cells takes the
  // column first: 0 is the name, 1 to 12 the months and 13 the year.
  const int total = g.RowCount() - 1;
  for (int f = 1; f <= total; ++f) {
    float meses = 0;
    for (int m = 1; m <= 12; ++m) meses += LeerReal(g.Cells(m, f));
    // If the cells show one decimal, twelve months can each be off by 0.05 and the year by another
    // 0.05. That makes 0.65, just inside the 0.7.
    EXPECT_NEAR(meses, LeerReal(g.Cells(13, f)), 0.7) << g.Cells(0, f); // twelve roundings
  }

  usuario::Pulsar(v().TabSheet4);
  const SerieGrafica& tarta = v().Chart3.series[0];
  // The slices are parts of the total, so a part left out or counted twice shows up in their sum.
  EXPECT_NEAR(tarta.Suma(), c.EmisionesTotales, 0.01);
  // A part is chosen, then a kind of output that lacks it, then the first kind again. The choice
  // must have fallen back to the first option instead of pointing at something that was gone.
  usuario::Elegir(v().RadioGroup7, "Calefac / Refrig.");
  usuario::Elegir(v().RGTipoSalida, "Vectores Energéticos"); // which has no such parts
  usuario::Elegir(v().RGTipoSalida, "Emisiones");
  EXPECT_EQ(v().RadioGroup7.ItemIndex(), 0);
}

TEST_F(Resultados, CadaVarianteTieneLoSuyo) {
  AbrirMuestra("casa-nueva");
  Form1->DuplicarEdificio();
  Ventilacion aire = edificio().ObtenerVentilacion();
  // Twice the air to be heated raises the heating demand of the copy. That is why Base has to show
  // less further down, although the copy's figure is kept under the name mejorado.
  aire.nrenovventilacion *= 2;
  edificio().AsignarVentilacion(aire);
  // The ventilation was assigned straight to the building and not through a window, so the old
  // results are dropped by hand before the window reads them.
  TFunBas::InvalidarResultados(&edificio());
  Abrir();
  const float mejorado = Cifra(v().LabelDemCalefLetra.Caption());
  usuario::Pulsar(v().TabSheet1);
  usuario::Escribir(v().MemoVisita1, "Medida la fachada norte\nFotografiada la caldera");
  // The variant is changed with the note just written and its page still open. The text has to be
  // stored in the variant being left, not in the one that comes.
  usuario::Elegir(v().RGEdificio, "Base");
  EXPECT_EQ(v().MemoVisita1.Text().find("fachada norte"), std::string::npos);
  usuario::Pulsar(v().TabSheet3);
  EXPECT_LT(Cifra(v().LabelDemCalefLetra.Caption()), mejorado);
  usuario::Elegir(v().RGEdificio, "Rehab_1");
  usuario::Pulsar(v().TabSheet1);
  EXPECT_EQ(v().MemoVisita1.Lines().size(), 2u);
  // Notes are kept by visit and then by line, both from 0, so [0][1] is the second line of the
  // first visit.
  EXPECT_EQ(edificio().ObtenerEstudioModificaciones().NotasVisitas[0][1], "Fotografiada la caldera");

  usuario::Pulsar(v().TSComparacion);
  ASSERT_EQ(v().ChartDemandaCale.series[0].Puntos().size(), 2u);
  // The points follow the order of the variants: 0 is Base and 1 is Rehab_1, the one with more
  // air. This is the comparison made above with the labels, now in the chart.
  EXPECT_GT(v().ChartDemandaCale.series[0].Puntos()[1].y, v().ChartDemandaCale.series[0].Puntos()[0].y);
  usuario::Pulsar(v().BitBtn43);
  // The preview is compared by address, so it has to be this very chart and not another with the
  // same data.
  EXPECT_EQ(servicios.Previas.back(), &v().ChartDemandaCale);
  // Answers for the file dialog are queued before the button that opens it is pressed.
  servicios.Ficheros = {programa.ruta + "/proyectos/dos.xml"};
  usuario::Pulsar(v().SBGuardarComo);
  EXPECT_FALSE(v().RGEdificio.Visible()); // all of them are in sight
  usuario::Pulsar(v().TSResultados);
  EXPECT_TRUE(v().RGEdificio.Visible());
}

TEST_F(Resultados, UnaVisitaTieneSuNotaEnteraYSuFecha) {
  AbrirMuestra("casa-nueva");
  DatosGenerales d = edificio().ObtenerDatosGenerales();
  d.FechaVisita1.clear();
  edificio().AsignarDatosGenerales(d);
  // Both lambdas ask the building again on each call. A copy such as d would not show what the
  // window has stored since.
  const auto fecha = [&] { return edificio().ObtenerDatosGenerales().FechaVisita1; };
  const auto nota = [&]() -> const auto& {
    return edificio().ObtenerEstudioModificaciones().NotasVisitas[0];
  };
  Abrir();
  usuario::Pulsar(v().TabSheet1);
  usuario::Pulsar(v().TabSheet3);
  EXPECT_EQ(fecha(), ""); // nobody has said anything of a visit
  usuario::Pulsar(v().TabSheet1);
  EXPECT_FALSE(v().DateTimePicker1.Date().ok()); // and the page shows none
  usuario::ElegirFecha(v().DateTimePicker1, Hoy());
  EXPECT_EQ(fecha(), FormatearFecha(Hoy()));
  // An empty date is how the visit loses its date: the building goes back to an empty text, not to
  // today.
  usuario::ElegirFecha(v().DateTimePicker1, {});
  EXPECT_EQ(fecha(), "");

  // A look cuts nothing, though another program put a break into a line.
  EstudioModificaciones ajeno = edificio().ObtenerEstudioModificaciones();
  // The same broken text goes into each of the ten lines, so the memo would have twenty to show.
  // Writing them back as they are seen would cut half and give a warning.
  ajeno.NotasVisitas[0].fill("Vista la caldera\ny la puerta");
  edificio().AsignarEstudioModificaciones(ajeno);
  // Leaving the page and coming back makes it show what was assigned to the building behind its
  // back.
  usuario::Pulsar(v().TabSheet3);
  usuario::Pulsar(v().TabSheet1);
  // Focus goes into the memo and out again with nothing typed, which is the moment when a note
  // would be stored.
  usuario::Enfocar(v().MemoVisita1);
  usuario::Enfocar(v().CBVisitas);
  EXPECT_EQ(nota(), ajeno.NotasVisitas[0]);
  EXPECT_TRUE(servicios.Mensajes.empty());

  // Ten lines stay ten, however long they are, when something is put before them.
  EstudioModificaciones estudio = edificio().ObtenerEstudioModificaciones();
  // Each line has its own letter, so a line that moved or was cut in two can be told from its
  // neighbours. At 200 characters they are long enough to be wrapped on the screen.
  for (int i = 0; i < 10; ++i) estudio.NotasVisitas[0][i] = std::string(200, char('a' + i));
  // An empty line in the middle must keep its place. If it were dropped, the eight after it would
  // move up by one.
  estudio.NotasVisitas[0][1].clear();
  edificio().AsignarEstudioModificaciones(estudio);
  usuario::Pulsar(v().TabSheet3);
  usuario::Pulsar(v().TabSheet1);
  usuario::Teclear(v().MemoVisita1, "Ya" + v().MemoVisita1.Text());
  usuario::Enfocar(v().CBVisitas);
  // The expected note gets the same change by hand: the first line grows from 200 to 202
  // characters and the other nine stay.
  estudio.NotasVisitas[0][0].insert(0, "Ya");
  EXPECT_EQ(nota(), estudio.NotasVisitas[0]);
  // The visit had no date until now. Writing its note gives it today's, while looking at the page
  // did not.
  EXPECT_EQ(fecha(), FormatearFecha(Hoy()));
  EXPECT_TRUE(servicios.Mensajes.empty());

  // A date that nobody understands stands there as the papers have it, until somebody writes another.
  d = datos();
  d.FechaVisita1 = "mediados de enero";
  edificio().AsignarDatosGenerales(d);
  usuario::Pulsar(v().TabSheet3);
  usuario::Pulsar(v().TabSheet1);
  usuario::Escribir(v().MemoVisita1, "Medida la fachada");
  usuario::Elegir(v().CBVisitas, "2");
  // The first visit has a note and an unreadable date, the second only a date. Working on the
  // second must not put today's date over the text of the first.
  usuario::ElegirFecha(v().DateTimePicker2, *LeerFecha("20/01/2026"));
  EXPECT_EQ(fecha(), "mediados de enero");
  EXPECT_EQ(datos().FechaVisita2, "20/01/2026");
  // A year of three digits is a date half typed. Confirming it gives a message, and the building
  // keeps the last good one.
  usuario::Teclear(v().DateTimePicker2, "20/01/202");
  v().ConfirmarTodo(); // a save, a print
  EXPECT_EQ(datos().FechaVisita2, "20/01/2026");
  // Titulos joins the titles of the messages, each followed by a slash, and empties the list. The
  // count of one message at the end of this test depends on that.
  EXPECT_EQ(Titulos(), "Se espera una fecha/");
  usuario::Elegir(v().CBVisitas, "1");
  d = datos();
  d.FechaVisita1.clear();
  edificio().AsignarDatosGenerales(d);
  usuario::Pulsar(v().TabSheet3);
  usuario::Pulsar(v().TabSheet1);
  usuario::Elegir(v().CBVisitas, "2"); // all that count are dated
  EXPECT_EQ(fecha(), FormatearFecha(Hoy()));

  // Eleven lines for a note that holds ten: the last is cut from the memo too, with a single
  // message, so the screen shows what was stored.
  usuario::Escribir(v().MemoVisita1, "1\n2\n3\n4\n5\n6\n7\n8\n9\n10\n11\n");
  usuario::Enfocar(v().CBVisitas);
  EXPECT_EQ(servicios.Mensajes.size(), 1u);
  EXPECT_EQ(v().MemoVisita1.Lines().size(), 10u);
}

TEST_F(Resultados, MejorasConSuCoste) {
  AbrirMuestra("casa-nueva");
  Abrir();
  usuario::Pulsar(v().TabSheet5);
  TGrid& g = v().SGMejorasDemanda;
  // Copied as a number, because the result it comes from is asked for again after the measures
  // have been studied.
  const float antes = edificio().ObtenerCalculo()->EmisionesTotales;
  // Row 2 before anything is done: the name, an empty tick box, no saving yet and a cost of 0. The
  // columns 9, 10 and 11 belong together as one measure.
  EXPECT_EQ(g.Cells(0, 2) + g.Cells(9, 2) + g.Cells(10, 2) + g.Cells(11, 2), "Cubiertas☐----0");
  // If passing over the cell ticked it, the caption below would not begin with "Sin mejoras", and
  // the click after it would take the tick away.
  usuario::ElegirCelda(g, 9, 2, true); // the arrow passes by
  usuario::Pulsar(v().BBAnalisisPuntual);
  EXPECT_TRUE(v().Label376.Caption().starts_with("Sin mejoras: A ")); // alone
  usuario::ElegirCelda(g, 9, 2);                                      // roofs, 6 cm more
  // Column 9 of row 2 is measure 6. The same number is the index into precio below.
  EXPECT_EQ(MedidasSeleccionadas(edificio().ObtenerEstudioModificaciones()), (std::vector{6}));
  usuario::ElegirCelda(g, 11, 2);
  // The second text has its comma and point the other way round from the "1.500,55 €" accepted
  // below, so it is refused like a word and not guessed at.
  for (const char* texto : {"mucho", "3,500.50"}) {
    usuario::Enfocar(v().ECoste);
    usuario::Escribir(v().ECoste, texto);
    usuario::DejarCelda(v().ECoste, 1, 0);
    ASSERT_EQ(servicios.Mensajes.size(), 1u) << texto;
    EXPECT_EQ(servicios.Mensajes[0].texto,
              "El valor («Coste»), debe ser un número, se toma un valor de: 0 euros");
    servicios.Mensajes.clear();
  }
  usuario::ElegirCelda(g, 11, 2);
  usuario::Enfocar(v().ECoste);
  usuario::Escribir(v().ECoste, "1.500,55 €");
  // The button is pressed while the cost is still being edited, so the text has to be taken before
  // the study runs.
  usuario::Pulsar(v().BBAnalisisPuntual);
  EXPECT_EQ(edificio().ObtenerEstudioModificaciones().precio[6], 1500.55f);
  EXPECT_EQ(g.Cells(11, 2), "1500,55");
  usuario::Elegir(v().RGTipoDatosMejoraDemanda, "Ahorros demanda %");
  EXPECT_GT(LeerReal(g.Cells(10, 2)), 0);                                // it saves
  EXPECT_EQ(g.Cells(2, 2), "----");                                      // not studied
  EXPECT_FLOAT_EQ(edificio().ObtenerCalculo()->EmisionesTotales, antes); // the building is as it was
  // Roofs are ticked already. Rows 3 and 4 make three measures, which pass without a word, and row
  // 5 makes the fourth, so there is one warning and not three.
  for (int fila : {3, 4, 5}) usuario::ElegirCelda(g, 1, fila);
  EXPECT_EQ(Titulos(), "AVISO/"); // the fourth
  // Coming back to the page would study the ticked measures again. With four of them it warns once
  // more.
  usuario::Pulsar(v().TabSheet2);
  usuario::Pulsar(v().TabSheet5);
  EXPECT_EQ(Titulos(), "AVISO/"); // nothing is studied for them
}

// Costs are typed in any order, and an emptied one is none.
TEST_F(Resultados, ElCosteEsperaASuMedida) {
  AbrirMuestra("casa-nueva");
  Abrir();
  usuario::Pulsar(v().TabSheet5);
  TGrid& g = v().SGMejorasDemanda;
  // Leaves the text in the shared edit box without confirming it. The step that follows each call
  // has to take it: a click on another cell, or another tab.
  const auto escribir = [&](const char* texto) {
    usuario::ElegirCelda(g, 3, 3);
    usuario::Enfocar(v().ECoste);
    usuario::Teclear(v().ECoste, texto);
  };
  // Gives the cost of the first ticked measure, and -1 when none is ticked, so that a missing
  // measure is not taken for a cost of 0.
  const auto precio = [&] {
    const EstudioModificaciones estudio = edificio().ObtenerEstudioModificaciones();
    const std::vector<int> medidas = MedidasSeleccionadas(estudio);
    return medidas.empty() ? -1 : estudio.precio[medidas[0]];
  };
  // The cost comes before the tick: column 3 is filled while the measure of column 1 is not
  // selected, and must be found when it is.
  escribir("900");
  usuario::ElegirCelda(g, 1, 3);
  EXPECT_EQ(precio(), 900);
  EXPECT_EQ(g.Cells(3, 3), "900");
  escribir("");
  usuario::Pulsar(v().TabSheet8);
  EXPECT_EQ(precio(), 0);
  EXPECT_TRUE(servicios.Mensajes.empty());
}

// A variant may be of another use, or only be simulated.
TEST_F(Resultados, LasHojasDeLaVariante) {
  AbrirMuestra("oficina");
  Form1->DuplicarEdificio();
  DatosGenerales d = datos();
  d.Tiposimulacion = SIM_SIMULACION;
  edificio().AsignarDatosGenerales(d);
  Form1->DuplicarEdificio();
  // d still says simulation from the copy before, so it is set back for the second one, which
  // differs in its use instead.
  d.Tiposimulacion = SIM_CERTIFICACION;
  d.Tipologia_edificio = 0;
  edificio().AsignarDatosGenerales(d);
  // Duplicating leaves the new copy active, so the test returns to the first building and
  // refreshes the list before the window opens on it.
  Form1->GestorEdificios->Activar("Viejo");
  Form1->ActualizarListaEdificios();
  Abrir();
  // Sums up the window in one text: the first letter of each visible tab, then how many services
  // the monthly page offers. "MHD6" is three tabs and six services.
  const auto hojas = [&] {
    std::string visibles;
    for (const TTab* hoja : v().PageControl4.Paginas())
      if (hoja->TabVisible()) visibles += hoja->Caption()[0];
    return visibles + std::to_string(v().RGServicioMes.Items().size());
  };
  EXPECT_EQ(hojas(), "RMHDMVO6");
  usuario::Elegir(v().RGEdificio, 1);
  EXPECT_EQ(hojas(), "MHD6");
  EXPECT_EQ(v().TSResultados.Caption(), "Simulación");
  EXPECT_FALSE(v().TSHE1.TabVisible());
  // The page that was open is not among those of a simulated variant, so the window has to move to
  // one that is.
  EXPECT_EQ(v().PageControl4.ActivePage(), &v().TabSheet2);
  EXPECT_NE(v().SGMensual_Cale.Cells(13, 11), "");
  usuario::Elegir(v().RGEdificio, 2);
  EXPECT_EQ(hojas(), "RMHDMV5");
}

// A measure ticked or unticked by mistake takes neither its note nor its cost along, nor those of the others.
TEST_F(Resultados, CadaMedidaConSuNota) {
  AbrirMuestra("casa-nueva");
  Abrir();
  usuario::Pulsar(v().TabSheet5);
  TGrid& g = v().SGMejorasDemanda;
  // Notes are kept by position among the ticked measures, so these three fill the three places:
  // roofs first, then walls, then floors.
  for (int fila : {2, 3, 4}) usuario::ElegirCelda(g, 1, fila); // roofs, walls, floors
  usuario::ElegirCelda(g, 3, 3);
  usuario::Enfocar(v().ECoste);
  usuario::Escribir(v().ECoste, "900");
  usuario::Pulsar(v().TabSheet8);
  // Joins the first line of each note with a slash after it. An empty place still leaves its
  // slash, so "solera///" is one note and two empty places.
  const auto notas = [&] {
    std::string todas;
    for (const auto& nota : edificio().ObtenerEstudioModificaciones().NotasMejoras) todas += nota[0] + "/";
    return todas;
  };
  usuario::Escribir(v().MemoMejora1, "teja");
  usuario::Escribir(v().MemoMejora2, "revoco");
  usuario::Escribir(v().MemoMejora3, "solera");
  usuario::Pulsar(v().TabSheet10);
  usuario::ElegirCelda(g, 5, 2); // a fourth, and away with it
  usuario::ElegirCelda(g, 5, 2);
  EXPECT_EQ(notas(), "teja/revoco/solera/");
  // Without the roofs the other two move up one place, so each note stays with its measure.
  usuario::ElegirCelda(g, 1, 2);
  EXPECT_EQ(notas(), "revoco/solera//");
  usuario::ElegirCelda(g, 1, 3);
  EXPECT_EQ(notas(), "solera///");
  // Ticked again, the walls get back their note and their cost of 900, and their place ahead of
  // the floors.
  usuario::ElegirCelda(g, 1, 3);
  EXPECT_EQ(notas(), "revoco/solera//");
  EXPECT_EQ(edificio().ObtenerEstudioModificaciones().precio[9], 900);

  // Nor does it while the page is left, the building changes, and a copy goes its own way.
  usuario::ElegirCelda(g, 1, 3);
  usuario::Pulsar(v().TabSheet3);
  usuario::Pulsar(v().TabSheet5); // studied again
  // The window is gone before the building is duplicated, so what is remembered of an unticked
  // measure must live outside it and be copied along.
  resultados.reset();
  TFunBas::InvalidarResultados(&edificio());
  Form1->DuplicarEdificio();
  // The copy comes first and gets 700. If the two shared what they remember, the original would
  // then show 700 instead of its own 900.
  for (const auto& [variante, precio] : {std::pair("Rehab_1", "700"), {"Viejo", "900"}}) {
    Form1->GestorEdificios->Activar(variante);
    Form1->ActualizarListaEdificios();
    Abrir();
    usuario::Pulsar(v().TabSheet5);
    // The grid g belonged to the window that was closed, so it is asked for again through v().
    EXPECT_EQ(v().SGMejorasDemanda.Cells(3, 3), "900");
    usuario::ElegirCelda(v().SGMejorasDemanda, 3, 3);
    usuario::Enfocar(v().ECoste);
    usuario::Escribir(v().ECoste, precio);
    usuario::ElegirCelda(v().SGMejorasDemanda, 1, 3);
    EXPECT_EQ(notas(), "revoco/solera//");
    EXPECT_EQ(edificio().ObtenerEstudioModificaciones().precio[9], LeerReal(precio));
  }
}

TEST_F(Resultados, LasHorasDelAno) {
  AbrirMuestra("casa-nueva");
  Abrir();
  usuario::Pulsar(v().TabSheet9);
  usuario::Elegir(v().RGTipoGraficaTemp, "2D");
  // A year has 365 x 24 = 8760 hours, a week 168 and a day 24, with one point for each.
  EXPECT_EQ(v().Chart8.series[0].Puntos().size(), 8760u);
  usuario::Elegir(v().RGperiodo, "Diario");
  EXPECT_EQ(v().Chart8.series[0].Puntos().size(), 24u);
  usuario::Elegir(v().LVVariables, "Exterior"); // a heading draws nothing and stops nothing
  usuario::Elegir(v().RGperiodo, "Semanal");
  EXPECT_EQ(v().Chart8.series[0].Puntos().size(), 168u);
  usuario::Elegir(v().RGperiodo, "Diario");
  usuario::Elegir(v().RGTipoGraficaTemp, "3D"); // which a day has not: the charts stay as they were
  EXPECT_EQ(Titulos(), "AVISO/");
  EXPECT_TRUE(v().PChart8.Visible());
  EXPECT_EQ(v().Chart8.series[0].Puntos().size(), 24u);
  EXPECT_EQ(v().Chart5D.series[0].Puntos().size(), 8760u);
  usuario::Elegir(v().RGTipoGraficaTemp, "2D");
  usuario::Elegir(v().CBDia, "30");
  usuario::Elegir(v().CBmes, "Febrero");
  EXPECT_EQ(Titulos(), "AVISO/");
  // Hours are counted through the year from 1. The 30th of January has 29 whole days before it,
  // 696 hours, so its first point is at 697.
  EXPECT_EQ(v().Chart8.series[0].Puntos()[0].x, 29 * 24 + 1); // still January's
  usuario::Elegir(v().CBmes, "Enero");

  usuario::Pulsar(v().TSNumerico);
  // Four columns are fixed, so the marked variables start at column 4.
  EXPECT_EQ(v().SGResultados.ColCount(), 4); // nothing is marked
  for (const char* variable : {"Temp.seca TSE(ºC)", "Temp.húmeda THE(ºC)"})
    usuario::Elegir(v().LVVariables, variable);
  usuario::Pulsar(v().Button2);
  EXPECT_EQ(v().SGResultados.Cells(4, 0) + v().SGResultados.Cells(5, 0), "THE(ºC)TSE(ºC)");
  usuario::Pulsar(v().TSGrafica); // the tree shows which
  EXPECT_EQ(v().Chart8.izquierda.titulo, "Temp.húmeda THE(ºC)");

  usuario::Pulsar(v().TSXY);
  EXPECT_EQ(v().Chart5.series[0].Puntos().size(), 8760u);
  usuario::Elegir(v().CBX, "****Exterior"); // a heading has no chart
  EXPECT_FALSE(v().PChart5.Visible());
  usuario::Pulsar(v().TabSheet18);
  usuario::Pulsar(v().TSXY);
  EXPECT_EQ(v().CBX.Text(), "hora");
  EXPECT_TRUE(v().PChart5.Visible());

  usuario::Pulsar(v().TabSheet18);
  EXPECT_TRUE(v().Chart6.series.empty());
  usuario::Elegir(v().CBIzq3, "****Exterior");
  usuario::Elegir(v().CBIzq1, "Temp.agua red TWR(ºC)");
  // The vertical axis takes in zero, even when a temperature is the only thing drawn.
  EXPECT_LE(v().Chart6.RangoVertical(LadoEje::Izquierdo).minimo, 0);
  usuario::Elegir(v().CBDer1, "Demanda calef+refrig. DT(kWh)");
  // The heading chosen in CBIzq3 adds no series: only the temperature on the left and the demand
  // on the right count.
  EXPECT_EQ(v().Chart6.series.size(), 2u);
  EXPECT_EQ(v().Chart6.izquierda.titulo, "(ºC)");
  usuario::Elegir(v().CBIzq2, "Demanda calef+refrig. DT(kWh)");
  EXPECT_EQ(Titulos(), "AVISO/"); // two units on one axis
}

// Variants have lists of different lengths.
TEST_F(Resultados, LaVariableElegidaSigueEnLaOtraVariante) {
  AbrirMuestra("casa-nueva");
  Form1->DuplicarEdificio();
  DatosGenerales d = edificio().ObtenerDatosGenerales();
  // Turns the value round whatever the sample holds, so one of the two variants has photovoltaic
  // power and the other has not.
  d.PotPico_FV = d.PotPico_FV ? 0 : 3;
  edificio().AsignarDatosGenerales(d);
  TFunBas::InvalidarResultados(&edificio());
  Abrir();
  usuario::Pulsar(v().TabSheet9);
  usuario::Pulsar(v().TabSheet18);
  // The last entry sits at another position in the longer or shorter list, so it is found again
  // only if the choice is kept by name.
  const std::string ultima = v().CBDer1.Items().back();
  const std::size_t n = v().CBDer1.Items().size();
  usuario::Elegir(v().CBDer1, ultima);
  usuario::Elegir(v().RGEdificio, "Base");
  // If both lists had the same length, the check that follows would prove nothing.
  ASSERT_NE(v().CBDer1.Items().size(), n);
  EXPECT_EQ(v().CBDer1.Text(), ultima);

  usuario::Pulsar(v().TSGrafica);
  const auto dibujada = [&] { return v().Chart5D.izquierda.titulo; };
  const std::string suya = "Aporte solar fotovoltáico ASF(kWh)";
  ASSERT_TRUE(usuario::Elegir(v().LVVariables, suya));
  // This variant has no such variable, so the chart falls back to the demand. The choice is still
  // remembered and returns with Base.
  usuario::Elegir(v().RGEdificio, "Rehab_1");
  EXPECT_EQ(dibujada(), "Demanda calef+refrig. DT(kWh)");
  usuario::Elegir(v().RGEdificio, "Base");
  EXPECT_EQ(dibujada(), suya);
}

TEST_F(Resultados, ElFicheroParaLaAdministracion) {
  AbrirMuestra("casa-nueva");
  Abrir();
  // The name chosen in the dialog is not the one written: obra.xml becomes obra_certi.xml.
  const std::string elegido = programa.ruta + "/proyectos/obra.xml",
                    fichero = programa.ruta + "/proyectos/obra_certi.xml";
  servicios.Ficheros = {""}; // cancelled
  usuario::Pulsar(v().BitBtn6);
  EXPECT_EQ(Titulos(), "");
  servicios.Ficheros = {programa.ruta + "/no existe/obra.xml"};
  usuario::Pulsar(v().BitBtn6);
  EXPECT_EQ(servicios.Mensajes.back().texto.find("El proyecto"), std::string::npos); // nothing happened to it
  EXPECT_EQ(Titulos(), "No se guarda el fichero/");
  servicios.Ficheros = {elegido};
  usuario::Pulsar(v().BitBtn6);
  EXPECT_EQ(Titulos(), "AVISO/");
  const XMLNode raiz = XMLNode::Abrir(fichero, "DatosEnergeticosDelEdificio");
  EXPECT_EQ(raiz.Hijo("Calificacion").Hijo("EmisionesCO2").Hijo("Global").Texto(),
            edificio().ObtenerCalculo()->LetraEmisionesTotales);
  EXPECT_TRUE(raiz.Hijo("DatosPersonalizados"));

  // Each case starts without the file, so that its presence afterwards tells whether this press
  // wrote it.
  std::filesystem::remove(fichero);
  EstudioModificaciones estudio = edificio().ObtenerEstudioModificaciones();
  for (int medida : {3, 9, 15, 21}) estudio.MedidaSeleccionada[medida] = 1; // one too many to be studied
  edificio().AsignarEstudioModificaciones(estudio);
  usuario::Pulsar(v().BitBtn6);
  EXPECT_EQ(Titulos(), "AVISO/");
  EXPECT_FALSE(std::filesystem::exists(fichero));
  estudio.MedidaSeleccionada = {};
  edificio().AsignarEstudioModificaciones(estudio);

  // A reference into the building itself, so the figure changes without an assignment and has to
  // be put back by hand for the next cases.
  int& unidades = edificio().ObtenerSistema(1)->ObtenerInstalacion(0)->NEquipos;
  unidades = 20000; // each would be an element of the file
  servicios.Ficheros = {elegido};
  usuario::Pulsar(v().BitBtn6);
  EXPECT_EQ(Titulos(), "AVISO/");
  EXPECT_FALSE(std::filesystem::exists(fichero));
  unidades = 1;

  // On an estimated scale each letter says so, and the file is written only for who knows it.
  Localizacion lugar = edificio().ObtenerLocalizacion();
  // Takes the old zone out while the new one goes in, to be restored once this case is done.
  const std::string zona = std::exchange(lugar.zona_temperatura, "A3");
  PonerLocalizacion(edificio(), lugar);
  servicios.Ficheros = {elegido, elegido};
  // Cancelling comes first, while no file is there. In the other order the file left by the first
  // round would hide a wrong answer.
  for (const Respuesta r : {Respuesta::Cancelar, Respuesta::Aceptar}) {
    servicios.Respuestas = {r};
    usuario::Pulsar(v().BitBtn6);
    EXPECT_EQ(std::filesystem::exists(fichero), r == Respuesta::Aceptar);
  }
  // Two presses give three notices: a question on each and, as in the plain export above, one more
  // when the file is written.
  EXPECT_EQ(Titulos(), "AVISO/AVISO/AVISO/");
  usuario::Pulsar(v().TabSheet1);
  usuario::Pulsar(v().TabSheet3);
  EXPECT_NE(v().LabefCOTotalLetra.Caption().find(" est. "), std::string::npos);
  std::filesystem::remove(fichero);
  lugar.zona_temperatura = zona;
  PonerLocalizacion(edificio(), lugar);

  DatosGenerales d = datos();
  d.ReferenciaCatastral.clear();
  edificio().AsignarDatosGenerales(d);
  servicios.Ficheros = {elegido};
  usuario::Pulsar(v().BitBtn6);
  // The message has to end with this item, so nothing else may be listed after it, and it names
  // the page where it is filled in.
  EXPECT_TRUE(servicios.Mensajes.back().texto.ends_with(": referencia catastral. Escríbalos en «Titulo»"));
  EXPECT_EQ(Titulos(), "AVISO/");
  EXPECT_FALSE(std::filesystem::exists(fichero));
}

TEST_F(Resultados, MirarNoCambiaNada) {
  AbrirMuestra("oficina");
  // Both are copies, since the building itself is what the comparison at the end is about.
  const DatosGenerales datosAntes = datos();
  const EstudioModificaciones estudio = edificio().ObtenerEstudioModificaciones();
  Abrir();
  // On each page the pending edit is confirmed with nothing typed, so a field that is rounded or
  // reformatted for the screen would be caught writing itself back.
  for (TTab* hoja : v().PageControl4.Paginas()) usuario::Pulsar(*hoja), v().ConfirmarEdicionPendiente();
  EXPECT_TRUE(datosAntes == datos());
  EXPECT_TRUE(estudio == edificio().ObtenerEstudioModificaciones());
  EXPECT_TRUE(v().TabSheet7.TabVisible());
  EXPECT_EQ(Titulos(), "");
}

} // namespace
