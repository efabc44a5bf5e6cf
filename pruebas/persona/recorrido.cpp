// A certifier's first minutes with the program, by real key presses and clicks.
#include "comun/ventana_principal.h"
#include "Edificio/textos.h"
#include "persona.h"
#include <QFileDialog>
#include <QLineEdit>

namespace {

using namespace persona;

// The whole title page, as it is read, with nothing but the keyboard; the tab key leads from field to field.
void LlenarConElTeclado() {
  TForm1& v = *Form1;
  // Each row is one stop of the tab key: the control that must hold the focus, the text typed
  // there and, if not 0, one more key. The order of the rows is therefore the tab order itself,
  // and a new field on the page needs its row at the right place. Rows with an empty text and no
  // key are only passed through. The last row is the first field again, which proves that the tab
  // key comes round.
  const struct {
    TObject& campo;
    const char* texto;
    int tecla = 0; // arrows and the blank choose
  } pasos[] = {{v.EEdifTitulo, "Casa de la sierra"},
               {v.EEdifDireccion, "Calle Mayor, 1"},
               {v.EEdifCP, "28400"},
               {v.CBProvinciaxml, "Mad"},
               {v.CBCiudadxml, "Villalba"},
               {v.ERefCatastral, "9872023VH5797S0001WX"},
               {v.EAnoConstruccion, "1975"},
               {v.ELegislacion, "Anterior a NBE-CT-79"},
               {v.DateTimePicker1, "05/03/2026"},
               {v.Easnmxml, "960"},
               {v.CBZonaclimatica, "", Qt::Key_Space},
               {v.CBEZT, "d1"},
               {v.RadioButton2, "", Qt::Key_Down},
               {v.ECertificadorNombre, "Lucia"},
               {v.ECertificadorNIF, "00000000T"},
               {v.CBTitulacion, "indus"},
               {v.ECertificadorEmpresa, "Obra"},
               {v.ECIFCertificador, "B0"},
               {v.ECertificadorDireccion, "Plaza, 2"},
               {v.ECertificadorCP, "09001"},
               {v.ECertificadorProvincia, "burg"},
               {v.ECertificadorLocalidad, "argano"},
               {v.ECertificadoremail, "lucia@ejemplo.es"},
               {v.ECertificadorMovil, "600000000"},
               {v.SpeedButton1, ""},
               {v.SpeedButton2, ""},
               {v.PageControl1, ""},
               {v.RBCertificacion, "", Qt::Key_Down},
               {v.CBUso, "bloque"},
               {v.RGCertificacion, "", Qt::Key_Left},
               {v.RGModo_Vision, "", Qt::Key_Right},
               {v.CBModoCalculoInstDefecto, "", Qt::Key_Space},
               {v.SpeedButton16, ""},
               {v.EEdifTitulo, ""}};
  for (const auto& p : pasos) {
    // Checked before typing, since text sent to the wrong control would spoil another field and
    // blur the cause. A failure ends this function only, and the caller goes on.
    ASSERT_EQ(v.ActiveControl()->Name, std::string(p.campo.Name));
    Teclear(p.texto);
    if (p.tecla) Tecla(Qt::Key(p.tecla));
    // The tab key also leaves the field, so the values below are read after each field has been
    // left.
    Tecla(Qt::Key_Tab);
  }

  const DatosGenerales& d = EdificioActivo()->ObtenerDatosGenerales();
  // The lists are typed in part but stored in full: "indus" gives "Ingeniero Industrial" and
  // "burg" gives "Burgos". "argano" even finds "Villanueva de Argaño", from the middle of the name
  // and with a plain n for the ñ.
  const std::pair<std::string, const char*> textos[] = {{d.Edificio_Titulo, "Casa de la sierra"},
                                                        {d.Edificio_Direccion, "Calle Mayor, 1"},
                                                        {d.Edificio_CP, "28400"},
                                                        {d.ReferenciaCatastral, "9872023VH5797S0001WX"},
                                                        {d.AnoConstruccion, "1975"},
                                                        {d.NormativaVigente, "Anterior a NBE-CT-79"},
                                                        {d.FechaCreacion, "05/03/2026"},
                                                        {d.Certificador_Nombre, "Lucia"},
                                                        {d.Certificador_NIF, "00000000T"},
                                                        {d.Certificador_Profesion, "Ingeniero Industrial"},
                                                        {d.Certificador_Empresa, "Obra"},
                                                        {d.Certificador_CIF, "B0"},
                                                        {d.Certificador_Direccion, "Plaza, 2"},
                                                        {d.Certificador_CP, "09001"},
                                                        {d.Certificador_Provincia, "Burgos"},
                                                        {d.Certificador_Localidad, "Villanueva de Argaño"},
                                                        {d.Certificador_email, "lucia@ejemplo.es"},
                                                        {d.Certificador_Movil, "600000000"},
                                                        {d.Tiposimulacion, SIM_CERTIFICACION_SOLO},
                                                        {d.Modo_trabajo, TRABAJO_NUEVO},
                                                        {d.Modo_Vision, VISION_COMPLETO},
                                                        {d.Equipos_Defecto, "NO"}};
  for (const auto& [guardado, escrito] : textos) EXPECT_EQ(guardado, escrito);
  EXPECT_EQ(d.Tipologia_edificio, 1);
  const Localizacion& lugar = EdificioActivo()->ObtenerLocalizacion();
  // Typed as "Mad" and "Villalba"; the second is again the end of a name, not its start.
  EXPECT_EQ(lugar.Provincia, "Madrid");
  EXPECT_EQ(lugar.Ciudad, "Collado Villalba");
  EXPECT_EQ(lugar.asnm, 960);
  EXPECT_EQ(lugar.zona_temperatura, "D1");
  // The exponent is -0,113664 and its exponential about 0,89256, which makes some 90438,4; the
  // stored pressure is a whole number.
  EXPECT_EQ(lugar.Pt, 90438); // 101325 exp(-0,0001184 · 960)
  // These two have no row in the table above, so the program has to fill them. They are read from
  // the Qt widgets, which checks what is on the screen and not just the control's own value.
  EXPECT_EQ(static_cast<QLineEdit*>(De(v.EZTxml))->text(), "D1");
  EXPECT_EQ(static_cast<QLineEdit*>(De(v.EEdifCA))->text().toStdString(), "Comunidad de Madrid");
}

// Gives the captions of the tab bar in their order, joined by spaces, so that one comparison
// covers both which tabs there are and how they follow each other. The ampersand, which marks the
// shortcut letter in Qt, is taken out.
std::string Pestanas() {
  const auto* barra = De(Form1->PageControl1)->findChild<QTabBar*>();
  QStringList textos;
  for (int i = 0; i < barra->count(); ++i) textos << barra->tabText(i).remove('&');
  return textos.join(' ').toStdString();
}

// Runs inside the modal loop of the main window, and each step builds on the state left by the one
// before. The close at the end lets ShowModal return to the test.
void Recorrido(ServiciosPrueba& servicios, const std::string& carpeta) {
  // Key presses go to the widget with the focus, which Qt gives only in an active window.
  ASSERT_TRUE(QTest::qWaitForWindowActive(De(*Form1)->window()));
  EXPECT_EQ(QFileDialog().labelText(QFileDialog::LookIn).toStdString(), "Ver en:"); // as all that Qt says
  EXPECT_FALSE(De(*Form1)->window()->windowIcon().isNull());
  QTest::keyClick(De(*Form1), Qt::Key_Return); // past the start panel
  // The first row of the keyboard table counts on this field having the focus.
  ASSERT_EQ(QApplication::focusWidget(), De(Form1->EEdifTitulo));
  EXPECT_FALSE(De(Form1->Panel44)->isVisible());

  LlenarConElTeclado();
  EXPECT_TRUE(servicios.Mensajes.empty());

  Clic(Form1->RBSimulacion);
  EXPECT_EQ(Pestanas(), "Titulo Global Edificio Instalaciones Simulación Definición");
  // Chosen again because the later list of tabs is the one for certification, with "Certificación"
  // where simulation has "Simulación".
  Clic(Form1->RBCertificacion);

  Clic(Form1->BitBtn4);
  EXPECT_TRUE(De(Form1->Panel44)->isVisible());
  // With the panel open again, the tab key must stay on it and not reach the fields beneath;
  // Escape then puts it away.
  QTest::keyClick(QApplication::focusWidget(), Qt::Key_Tab);
  EXPECT_EQ(QApplication::focusWidget(), De(Form1->BBZonaClimatica)); // what it covers is out of reach
  QTest::keyClick(QApplication::focusWidget(), Qt::Key_Escape);
  EXPECT_FALSE(De(Form1->Panel44)->isVisible());

  Pestana(Form1->TSResultados);
  // The change of page is refused while data are missing, so the title page is still the active
  // one. The two messages are the first of the whole run, as the list was empty after the typing.
  EXPECT_EQ(Form1->PageControl1.ActivePage(), &Form1->TSTituloAutor);
  EXPECT_EQ(servicios.Mensajes.size(), 2u); // floors and hot water are missing

  HacerCasa(*EdificioActivo());
  Clic(Form1->SBDuplicar);
  EXPECT_TRUE(De(Form1->RGEdificio)->isVisible());
  EXPECT_EQ(Pestanas(), "Titulo Global Edificio Instalaciones Certificación Comp.Rehabilitado HE "
                        "Comp.Definición Definición");
  // The answer for the file dialog is laid out before the click that asks for it. It has no
  // extension, and the check below expects the program to have added ".xml".
  servicios.Ficheros = {carpeta + "/proyectos/sierra"};
  Clic(Form1->SBGuardar);
  EXPECT_TRUE(ExisteFichero(carpeta + "/proyectos/sierra.xml"));

  // Set before closing, since a question asked on the way out is answered within that same call.
  servicios.Respuestas = {Respuesta::No};
  De(*Form1)->close();
}

TEST(Recorrido, PrimerosMinutos) {
  Programa programa;
  ServiciosPrueba servicios;
  const auto ventana = CrearVentana(Form1);
  // ShowModal doesn't return until the window closes, so the script is queued first and starts
  // when the event loop runs. Its references stay valid because the locals outlive that call.
  QTimer::singleShot(0, [&] { Recorrido(servicios, programa.ruta); });
  ventana->ShowModal();
  EXPECT_FALSE(ventana->Showing());
}

} // namespace
