// Schedules and lighting of a tertiary building, edited as a person would.
#include "comun/ventana_edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/calendario.h"
#include "Ufunbas/ventilacion_minima.h"

namespace {

// The round figures, 400 m2 and 1200 m3, are what the expected values of the tests below are
// worked out from. They are set after the use is chosen and before the window opens.
class Terciario : public VentanaEdificio {
protected:
  Terciario() {
    usuario::Elegir(Form1->CBUso, "Terciario 8h Carga interna Media");
    edificio().ObtenerRecinto(0)->Suelo_habitable_m2 = 400;
    edificio().ObtenerRecinto(0)->Volumen_total_m3 = 1200;
    Abrir(PAG_GLOBAL);
  }
  // Reads the global pointer at each call, so it still holds after a test closes the window and
  // opens it again.
  static TDefEdificio& v() { return *DefEdificio; }
  // Types into a cell through the editor that the grids share, then leaves it one row down. A
  // failed ASSERT here ends only this helper; the calling test goes on.
  void EnCelda(TGrid& tabla, int col, int fila, const char* texto) {
    usuario::ElegirCelda(tabla, col, fila);
    ASSERT_EQ(usuario::EditorDe(tabla), &v().sEspesor);
    Escribir(v().sEspesor, texto);
    usuario::DejarCelda(v().sEspesor, 0, 1);
  }
};

TEST_F(Terciario, UnDiaCopiadoYAceptado) {
  usuario::Pulsar(v().TabSheet3);
  EnCelda(v().SGUso1, 9, 1, "55");
  EXPECT_EQ(v().SGUso1.Row(), 2); // on to the next one
  EnCelda(v().SGUso1, 9, 5, "x"); // told, and as before
  EXPECT_EQ(Titulos(), "Se espera un nº real y no una letra/");
  EnCelda(v().SGUso1, 9, 1, "-55"); // a slip
  // Titulos() has emptied the list, so this one message is that of "-55".
  ASSERT_EQ(servicios.Mensajes.size(), 1u);
  EXPECT_EQ(servicios.Mensajes[0].texto, "El porcentaje («Ocupación(%), 9h (- si no hay)»), debe estar entre "
                                         "0 % y 100000 %, se toma un valor de: 55 %");
  EXPECT_EQ(v().SGUso1.Cells(9, 1), "55");
  servicios.Mensajes.clear();
  // In this mode a click writes the new value into the whole row: one on column 3 of row 4 gives
  // 130 to all 24 hours. Reaching row 3 by arrow key must paint nothing, which the check on
  // PERFIL_CIlu confirms.
  usuario::Pulsar(v().RBFila2);
  Escribir(v().ENuevoValor, "130"); // more than usual
  usuario::ElegirCelda(v().SGUso1, 3, 4);
  usuario::ElegirCelda(v().SGUso1, 3, 3, true); // an arrow key passes by
  usuario::Pulsar(v().Button8);                 // working days to Saturdays, whose grid has no heads
  // Until BitBtn63 is pressed the edits live only in the grids, the copy to Saturdays included.
  EXPECT_NE(datos().Perfil(PERFIL_C1, LABORABLE)[9], 55);
  usuario::Pulsar(v().BitBtn63);
  for (const PerfilHorario& p : {datos().Perfil(PERFIL_C1, LABORABLE), datos().Perfil(PERFIL_C1, SABADO)})
    EXPECT_EQ(p[9], 55);
  for (int h = 1; h <= 24; ++h) EXPECT_EQ(datos().Perfil(PERFIL_CEq, SABADO)[h], 130) << h;
  EXPECT_NE(datos().Perfil(PERFIL_CIlu, LABORABLE)[3], 130);
  // Accepting a real change leaves 15 here; when nothing differs, LoMismoOtraVezNoEsUnCambio
  // expects 4.
  EXPECT_EQ(datos().Tipologia_edificio, 15);
}

TEST_F(Terciario, ElAnoSePinta) {
  usuario::Pulsar(v().TabSheet3);
  usuario::Pulsar(v().TabSheet7);
  const auto antes = datos().CalendarioDias;
  // 15 August is day 227: 212 days up to the end of July, plus 15.
  const int agosto15 = TFunBas::CeldaCalendarioDeDia(227);
  usuario::Elegir(v().RGTipoDia, "Sin uso Esp 0");
  // The arrow key makes this the current cell first, so the click that follows lands where the
  // selection already is and must paint all the same.
  usuario::ElegirCelda(v().SGAno, agosto15, 8, true);
  usuario::Elegir(v().RGBloque, "Un mes");
  usuario::ElegirCelda(v().SGAno, agosto15, 8); // click or space
  usuario::Elegir(v().RGBloque, "Un dia concreto");
  usuario::ElegirCelda(v().SGAno, 1, 1);
  usuario::ElegirCelda(v().SGAno, 37, 1); // no day
  usuario::Pulsar(v().BitBtn63);
  // Days count from 1. Only 1 January and the whole of August become 0: day 243 is painted, while
  // day 244 keeps what it had.
  for (int d = 1; d <= 365; ++d) // August is days 213 to 243
    EXPECT_EQ(datos().CalendarioDias[d], d == 1 || (d >= 213 && d <= 243) ? 0 : antes[d]) << d;
}

// Changes are judged by value, not by text: "20" equals "20,0" and "0" equals "-". The calendar
// likewise gets the day type and the monthly action it already has.
TEST_F(Terciario, LoMismoOtraVezNoEsUnCambio) {
  usuario::Pulsar(v().TabSheet3);
  EnCelda(v().SGUso1, 9, 1, v().SGUso1.Cells(9, 1).c_str());
  EnCelda(v().SGUso1, 9, 5, "20"); // where "20,0" stands
  EnCelda(v().SGUso1, 1, 5, "0");  // and "-"
  usuario::Pulsar(v().TabSheet7);
  usuario::ElegirCelda(v().SGAno, 1, 1); // a working day already
  usuario::Elegir(v().CBAccion, datos().AccionMes[1]);
  usuario::Pulsar(v().Button74);
  Guardado();
  EXPECT_EQ(datos().Tipologia_edificio, 4);
}

// Each command that stores or leaves the page asks once. Refused, the hours stand there as long as it does.
TEST_F(Terciario, LoNoAceptadoSePregunta) {
  // A second variant is needed for the selector to be of use. Duplicating closes the window, so it
  // is opened again.
  usuario::Pulsar(v().SBDuplicar);
  Abrir(PAG_GLOBAL);
  usuario::Pulsar(v().TabSheet3);
  // Leaves a pending 80 at hour 12 of the Sunday grid, runs the command and counts how often
  // acceptance was asked for. That grid has no heads, so its row 0 is the profile that SGUso1
  // keeps in row 1. Answers left over are cleared, since a command that asks nothing would hand
  // them to the next.
  const auto preguntas = [&](const std::function<void()>& orden, Respuesta respuesta = Respuesta::No) {
    EnCelda(v().SGUso3, 12, 0, "80");
    servicios.Mensajes.clear();
    servicios.Respuestas = {respuesta, Respuesta::Cancelar}; // and whether to save
    orden();
    servicios.Respuestas.clear();
    return std::ranges::count(servicios.Mensajes, "¿Aceptar las modificaciones de los programas?",
                              &ServiciosPrueba::Dicho::texto);
  };
  // Looks in every variant, because a refused value could also end up in the one being switched
  // to.
  const auto nadieTiene80 = [&] {
    return std::ranges::none_of(Form1->GestorEdificios->Variantes(), [](const Edificio* e) {
      return e->ObtenerDatosGenerales().Perfil(PERFIL_C1, DOMINGO)[12] == 80;
    });
  };
  // These commands stay on the page, so the refused 80 must remain in the grid for the user to go
  // on with.
  for (TObject* boton : std::initializer_list<TObject*>{&v().SBGuardar, &v().SBGuardarComo, &v().SBImpresor,
                                                        &v().SBAbrir, &v().SBBorrar}) {
    EXPECT_EQ(preguntas([&] { usuario::Pulsar(*boton); }), 1) << boton->Name;
    EXPECT_EQ(v().SGUso3.Cells(12, 0), "80") << boton->Name;
  }
  EXPECT_EQ(preguntas([&] { usuario::Cerrar(v()); }), 1);
  EXPECT_EQ(preguntas([&] { EXPECT_FALSE(Form1->PuedeAcabarSesion()); }), 1);
  EXPECT_EQ(preguntas([&] { usuario::Enfocar(v().PageControl2); }), 0); // the tab key passes by
  EXPECT_EQ(preguntas([&] { usuario::Pulsar(v().RGEdificio); }), 0);    // the one that is there
  EXPECT_EQ(v().SGUso3.Cells(12, 0), "80");
  EXPECT_TRUE(nadieTiene80());

  // From here on the page is left or reloaded: refusing now discards the 80 and the grid shows the
  // stored hours again.
  EXPECT_EQ(preguntas([&] { usuario::Elegir(v().RGEdificio, 0); }), 1);
  EXPECT_NE(v().SGUso3.Cells(12, 0), "80");
  EXPECT_EQ(preguntas([&] { usuario::Pulsar(v().TabSheetIlu); }), 1);
  EXPECT_TRUE(nadieTiene80());
  usuario::Pulsar(v().TabSheet3);
  EXPECT_NE(v().SGUso3.Cells(12, 0), "80");
  // Accepted this time, the value is stored in the variant now active.
  EXPECT_EQ(preguntas([&] { usuario::Pulsar(v().TSEdificio); }, Respuesta::Si), 1);
  EXPECT_EQ(datos().Perfil(PERFIL_C1, DOMINGO)[12], 80);
}

TEST_F(Terciario, Iluminacion) {
  usuario::Pulsar(v().TabSheetIlu);
  Escribir(v().Eescaparates, "2000");
  Escribir(v().ELux, "500");
  Escribir(v().EPotIlu, "12");
  usuario::Elegir(v().CBIEElim, LIMITES_VEEI[22]);
  EXPECT_FLOAT_EQ(datos().EPotIluMax, 12);
  // The shop windows are given in watts and spread over the floor: 2000 / 400 = 5 W/m2, plus 12 of
  // general lighting. The efficiency counts only the latter: 12 * 100 / 500 = 2,4.
  EXPECT_FLOAT_EQ(datos().Iluminacion, 17); // and 2000 W on 400 m2
  EXPECT_FLOAT_EQ(datos().VEII, 2.4f);
  EXPECT_FLOAT_EQ(datos().VEIIMax, 2.5f);
  EXPECT_EQ(v().EPotIlu.Color(), clRed); // more than 10 W/m2 under 600 lux
  EXPECT_NE(v().EVEIIIlu.Color(), clRed);
  // A negative level is refused when the field is left, and the 500 stays. Its message is the only
  // one expected at the end.
  Escribir(v().ELux, "-3");
  usuario::Enfocar(v().EPotIlu);
  EXPECT_EQ(datos().Lux, 500);
  Escribir(v().ELux, "400");
  usuario::Enfocar(v().EPotIlu);
  EXPECT_EQ(v().EVEIIIlu.Color(), clRed); // 3,0 against 2,5
  usuario::Elegir(v().CBIEElim, LIMITES_VEEI[0]);
  // 9,6 * 100 / 320 is exactly the limit, which is still allowed; rounding in float must not turn
  // it red.
  Escribir(v().ELux, "320"), Escribir(v().EPotIlu, "9,6"); // 3 of 3
  usuario::Enfocar(v().ELux);
  EXPECT_NE(v().EVEIIIlu.Color(), clRed);
  EXPECT_NE(v().EVEIIMax.Color(), clRed);
  EXPECT_EQ(Titulos(), "Se espera un mayor o igual al mínimo/");
  usuario::Pulsar(v().TabSheet1);
  Escribir(v().ESAcond, "800");
  usuario::Enfocar(v().EVAcond);
  // With the area doubled, the same 2000 W are 2,5 W/m2, and 9,6 + 2,5 = 12,1.
  EXPECT_FLOAT_EQ(datos().Iluminacion, 12.1f); // the shop windows stay
}

// 400 m2, 1200 m3 and 10 m2 for each person: 40 persons of 45 m3/h.
TEST_F(Terciario, PersonasYAire) {
  v().PanelTerciario.Show();
  v().RefrescarTerciario();
  Escribir(v().ENpT_m2, "10");
  usuario::Elegir(v().CBActividad, ACTIVIDADES[3]);
  // The load is per m2: 78 for each person over 10 m2. With "Otro" the figure per person is typed
  // instead, so 120 gives 12 further down.
  EXPECT_FLOAT_EQ(datos().Sensibleocupantes, 7.8f);
  EXPECT_TRUE(v().EQS_P.ReadOnly());
  // 40 persons * 45 = 1800 m3/h, and 1800 / 1200 m3 = 1,5 renewals. BitBtn65 then stores both
  // figures.
  EXPECT_EQ(v().LabelIDA2.Caption(), "IDA2      Caudal = 1800 m3/h      renovaciones/h = 1,50");
  usuario::Pulsar(v().BitBtn65);
  EXPECT_FLOAT_EQ(edificio().ObtenerVentilacion().nrenovventilacion, 1.5f);
  EXPECT_FLOAT_EQ(datos().Ventilacion, 1800);
  usuario::Elegir(v().CBActividad, "Otro");
  Escribir(v().EQS_P, "120");
  usuario::Enfocar(v().ENpT_m2);
  EXPECT_FLOAT_EQ(datos().Sensibleocupantes, 12);
}

TEST(Ocupacion, PersonasYAire) {
  DatosGenerales d;
  d.Nm2_p = 10;
  d.Actividad = ACTIVIDADES[3];
  CalcularCargasOcupacion(d);
  EXPECT_FLOAT_EQ(d.Sensibleocupantes, 7.8f);
  EXPECT_FLOAT_EQ(d.Latenteocupantes, 4.6f);
  // No area per person means no load, instead of a division by zero.
  d.Nm2_p = 0;
  CalcularCargasOcupacion(d);
  EXPECT_EQ(d.Sensibleocupantes, 0);
  EXPECT_FLOAT_EQ(LimiteVEEI(LIMITES_VEEI[3]), 3.5f);
  EXPECT_EQ(LimiteVEEI(LIMITES_VEEI[23]), 0);
}

} // namespace
