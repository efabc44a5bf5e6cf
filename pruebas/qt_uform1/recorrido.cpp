// A certifier's first minutes with the program, by real key presses and clicks.
#include "../comun/ventana_principal.h"
#include "plataforma/qt/aplicacion.h"
#include "plataforma/qt/vista.h"
#include <QApplication>
#include <QFileDialog>
#include <QLineEdit>
#include <QTabBar>
#include <QTest>
#include <QTimer>

namespace {

// The control must already have its view; unlike a plain lookup, this does not answer with null.
QWidget* De(TObject& c) { return static_cast<VistaQt*>(c.vista)->widget; }

// The point is 8 pixels from the left edge at half height, so that a radio button is hit on its
// mark even where the widget is wider than its text.
void Clic(TObject& c) {
  QTest::mouseClick(De(c), Qt::LeftButton, {}, QPoint(8, De(c)->height() / 2));
  VistaQt::Vaciar();
}

// Into the field that has the focus, then on to the next one.
void Teclas(const char* texto) {
  // The focus is asked for again before the Tab, so the key goes to whichever widget holds it
  // after the typing.
  QTest::keyClicks(QApplication::focusWidget(), texto);
  QTest::keyClick(QApplication::focusWidget(), Qt::Key_Tab);
}

// The bar is searched by text, since a page does not know its index there. The '&' that marks a
// shortcut has to go first, or the text would not equal the caption.
void Pestana(TTab& hoja) {
  auto* barra = De(*hoja.PageControl())->findChild<QTabBar*>();
  for (int i = 0; i < barra->count(); ++i)
    if (barra->tabText(i).remove('&').toStdString() == hoja.Caption())
      QTest::mouseClick(barra, Qt::LeftButton, {}, barra->tabRect(i).center());
}

// One string holds the names, their number and their order, so a single comparison checks all
// three.
std::string Pestanas() {
  const auto* barra = De(Form1->PageControl1)->findChild<QTabBar*>();
  QStringList textos;
  for (int i = 0; i < barra->count(); ++i) textos << barra->tabText(i).remove('&');
  return textos.join(' ').toStdString();
}

// It has to return void, because the ASSERT_ macros leave the function with a plain return.
void Recorrido(ServiciosPrueba& servicios, const std::string& carpeta) {
  // Keys are sent to the focus widget, which Qt reports only for an active window.
  ASSERT_TRUE(QTest::qWaitForWindowActive(De(*Form1)->window()));
  EXPECT_EQ(QFileDialog().labelText(QFileDialog::LookIn).toStdString(), "Ver en:"); // as all that Qt says
  EXPECT_FALSE(De(*Form1)->window()->windowIcon().isNull());
  QTest::keyClick(De(*Form1), Qt::Key_Return); // past the start panel
  ASSERT_EQ(QApplication::focusWidget(), De(Form1->EEdifTitulo));
  EXPECT_FALSE(De(Form1->Panel44)->isVisible());

  // The title tab is filled from top to bottom without the mouse.
  Teclas("Casa de la sierra");
  Teclas("Calle Mayor, 1");
  Teclas("28400");
  // Part of a name is enough: "Mad" is stored as Madrid and, in the next field, "Villalba" as
  // Collado Villalba.
  Teclas("Mad");
  Teclas("Villalba");
  Teclas("9872023VH5797S0001WX");
  Teclas("1975");
  Teclas("Anterior a NBE-CT-79");
  // The checks read the building and not only the fields, which proves that the typed text reached
  // the data. The climate zone and the region were never typed: they follow from the place.
  const DatosGenerales& d = EdificioActivo()->ObtenerDatosGenerales();
  const Localizacion& lugar = EdificioActivo()->ObtenerLocalizacion();
  EXPECT_EQ(d.Edificio_Titulo, "Casa de la sierra");
  EXPECT_EQ(d.Edificio_Direccion, "Calle Mayor, 1");
  EXPECT_EQ(d.Edificio_CP, "28400");
  EXPECT_EQ(lugar.Provincia, "Madrid");
  EXPECT_EQ(lugar.Ciudad, "Collado Villalba");
  EXPECT_EQ(lugar.zona_temperatura, "D3");
  EXPECT_EQ(static_cast<QLineEdit*>(De(Form1->EZTxml))->text(), "D3");
  EXPECT_EQ(static_cast<QLineEdit*>(De(Form1->EEdifCA))->text().toStdString(), "Comunidad de Madrid");
  EXPECT_EQ(d.ReferenciaCatastral, "9872023VH5797S0001WX");
  EXPECT_EQ(d.AnoConstruccion, "1975");

  // Simulation changes the set of tabs, so certification is chosen again before the steps that
  // follow.
  Clic(Form1->RBSimulacion);
  EXPECT_EQ(Pestanas(), "Titulo Global Edificio Instalaciones Simulación Definición");
  Clic(Form1->RBCertificacion);

  Clic(Form1->BitBtn4);
  EXPECT_TRUE(De(Form1->Panel44)->isVisible());
  QTest::keyClick(QApplication::focusWidget(), Qt::Key_Tab);
  EXPECT_EQ(QApplication::focusWidget(), De(Form1->BBZonaClimatica)); // what it covers is out of reach
  QTest::keyClick(QApplication::focusWidget(), Qt::Key_Escape);
  EXPECT_FALSE(De(Form1->Panel44)->isVisible());

  // The click is refused: the title page stays active and two messages say why.
  Pestana(Form1->TSResultados);
  EXPECT_EQ(Form1->PageControl1.ActivePage(), &Form1->TSTituloAutor);
  EXPECT_EQ(servicios.Mensajes.size(), 2u); // floors and hot water are missing

  // With the house filled in, duplicating it gives a second variant, and the comparison tabs
  // appear.
  HacerCasa(*EdificioActivo());
  Clic(Form1->SBDuplicar);
  EXPECT_TRUE(De(Form1->RGEdificio)->isVisible());
  EXPECT_EQ(Pestanas(), "Titulo Global Edificio Instalaciones Certificación Comp.Rehabilitado HE "
                        "Comp.Definición Definición");
  // The answer for the file dialog is queued before the click that asks for it. The name has no
  // extension, and the saved file gets .xml.
  servicios.Ficheros = {carpeta + "/proyectos/sierra"};
  Clic(Form1->SBGuardar);
  EXPECT_TRUE(ExisteFichero(carpeta + "/proyectos/sierra.xml"));

  servicios.Respuestas = {Respuesta::No};
  De(*Form1)->close();
}

TEST(Recorrido, PrimerosMinutos) {
  qputenv("QT_QPA_PLATFORM", "offscreen");
  int n = 1;
  char nombre[] = "dasno", *argumentos[] = {nombre, nullptr};
  CarpetaProgramaPrueba programa;
  AplicacionQt aplicacion(n, argumentos);
  ServiciosPrueba servicios;
  const auto ventana = CrearVentana(Form1);
  // ShowModal blocks until the window closes, so the steps are queued beforehand and run inside
  // its event loop. The close() at their end is what lets ShowModal return.
  QTimer::singleShot(0, [&] { Recorrido(servicios, programa.ruta); });
  ventana->ShowModal();
  EXPECT_FALSE(ventana->Showing());
}

} // namespace
