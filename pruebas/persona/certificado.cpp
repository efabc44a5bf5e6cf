// A certifier new to the program: a flat of 1970, from an empty project to its signed papers, by mouse and
// keys.
#include "comun/ventana_principal.h"
#include "persona.h"
#include "plataforma/qt/servicios_qt.h"
#include "plataforma/ruta.h"
#include "plataforma/texto.h"
#include "plataforma/xml.h"
#include "Uedificio/Uedificio.h"
#include "Uequipos/Uequipos.h"
#include "Uimpresor/Uimpresor.h"
#include "Umuros/Umuros.h"
#include "Uresultadost/Uresultadost.h"

namespace {
using namespace persona;

// Where the keys go now: an open list has them all.
QWidget* Teclado() {
  QWidget* lista = QApplication::activePopupWidget();
  if (QWidget* filas = lista ? lista->findChild<QAbstractItemView*>() : nullptr) return filas;
  return QApplication::focusWidget();
}

// As a hand types: "\t" is the tab key.
void Teclear(const char* texto) {
  for (QChar letra : QString::fromUtf8(texto))
    if (letra == u'\t')
      QTest::keyClick(Teclado(), Qt::Key_Tab);
    else
      QTest::sendKeyEvent(QTest::Click, Teclado(), Qt::Key_unknown, QString(letra), Qt::NoModifier);
}

// A list, chosen from by its first letters. A desktop gives the focus back to the window when it has closed;
// here nobody does, and the keys would go nowhere.
void Lista(TObject& c, const char* letras) {
  Clic(c);
  Teclear(letras);
  QCoreApplication::processEvents();
  QWidget* ventana = De(c)->window();
  ventana->activateWindow();
  EXPECT_TRUE(QTest::qWaitForWindowActive(ventana));
}

void ClicYTeclear(TObject& c, const char* texto) {
  Clic(c);
  Teclear(texto);
}

// The small button opens the database, a row is chosen; the first figure of the element comes next.
void Solucion(TObject& capas, const char* nombre, const char* figuras) {
  QTimer::singleShot(0, [=] {
    TGrid& lista = FMuros->SG_Compo;
    for (int i = 0; i < lista.RowCount(); ++i)
      if (lista.Cells(0, i) == nombre) {
        ClicEnCelda(lista, 0, i);
        return Tecla(Qt::Key_Return);
      }
    ADD_FAILURE() << nombre;
    Tecla(Qt::Key_Escape);
  });
  Clic(capas);
  Teclear(figuras);
}

// The certificate is really written, and its text kept to look at.
struct ConPapel : ServiciosPrueba {
  ServiciosQt qt;
  std::error_code GuardarPDF(const std::string& html, const std::string& izquierda, const std::string& centro,
                             const std::string& ruta) override {
    ServiciosPrueba::GuardarPDF(html, izquierda, centro, ruta);
    return qt.GuardarPDF(html, izquierda, centro, ruta);
  }
};

TEST(Certificado, UnPisoDeLosSetentaEnPocosClics) {
  Programa programa;
  ConPapel servicios;
  const std::string carpeta = programa.ruta + "/proyectos";
  const auto ventana = CrearVentana(Form1);
  clics = 0;
  std::string emisiones, energia;
  Guion guion;
  guion.En([] { return Form1; },
           [&] {
             TForm1& v = *Form1;
             ASSERT_TRUE(QTest::qWaitForWindowActive(De(v)->window()));
             Clic(v.Label144);
             Clic(v.RBCertificacionSolo);
             Lista(v.CBUso, "Vivienda d\t");
             ClicYTeclear(v.EEdifTitulo, "Piso 3º B\tCalle de la Estación, 12\t47004\tValla\tValla\t"
                                         "6124903UM5162S0007XK\t1970\tAnterior a NBE-CT-79");
             ClicYTeclear(
                 v.ECertificadorNombre,
                 "Ana Ruiz Soto\t12345678Z\tArqui\tAna Ruiz\t12345678Z\tCalle Mayor, 3\t47001\tValla\t"
                 "Valla\tana@ejemplo.es\t600111222");
             Clic(v.SpeedButton1);
             EXPECT_EQ(servicios.Notas.size(), 1u); // that the next project will know her
             Pestana(v.TSGlobales);
           });
  guion.En([] { return DefEdificio; },
           [&] {
             TDefEdificio& v = *DefEdificio;
             ClicYTeclear(v.ENVBloque, "15\t212,5\t85"); // help stands between them and is passed over
             ClicYTeclear(v.EditDD, "3\t1\t2");
             Pestana(v.TSEdificio);
             Solucion(v.SBMuroExt1, "Medio pie visto, cámara y tabique", "17,1\t\t\t15,7");
             Solucion(v.SBMuroMedianera1, "Medio pie de ladrillo perforado enlucido", "50");
             Pestana(v.TSCubiertas);
             Solucion(v.SBTechoMedianera1, "Terrazo sobre forjado cerámico", "85");
             Pestana(v.TSSuelos);
             Solucion(v.SBSueloMedianera1, "Terrazo sobre forjado cerámico", "85");
             Pestana(v.TSHuecos);
             ClicYTeclear(v.EAncho, "1,2\t1,2");
             ClicYTeclear(v.ENHUECON, "2\t\t\t3");
             Pestana(v.TSEquipos);
           });
  guion.En([] { return TEquipos; },
           [&] {
             Opcion(TEquipos->RGTipoServicio, 4);
             Clic(TEquipos->BitBtn3);
             Pestana(TEquipos->TSResultados);
           });
  guion.En([] { return ResultadosT; },
           [&] {
             TResultadosT& v = *ResultadosT;
             emisiones = Recortar(v.LabefCOTotalLetra.Caption());
             Opcion(v.RGCalificacion, 1);
             energia = Recortar(v.LabefCOTotalLetra.Caption());
             servicios.Ficheros = {carpeta + "/piso.xml", carpeta + "/piso"};
             Clic(v.SBGuardar);
             Clic(v.BitBtn6);
             Clic(v.SBImpresor);
           });
  guion.En([] { return Impresor; },
           [&] {
             Clic(Impresor->BB_Imprimir);
             Tecla(Qt::Key_Escape);
           });
  guion.En([] { return ResultadosT; }, [&] { QApplication::activeWindow()->close(); });
  guion.Representar(*ventana, [&] {
    servicios.Respuestas = {Respuesta::No};
    QApplication::activeWindow()->close();
  });

  EXPECT_LT(clics, 40);
  EXPECT_EQ(servicios.Mensajes.size(), 1u); // the official file is written: nothing else asked for a click
  ASSERT_EQ(servicios.PDF.size(), 1u);
  EXPECT_TRUE(LeerFichero(carpeta + "/piso.pdf").value_or("").starts_with("%PDF"));
  ASSERT_EQ(emisiones.find(' '), 1u) << emisiones; // letter and figure
  EXPECT_NE(std::string("DE").find(emisiones[0]), std::string::npos) << emisiones;
  for (const std::string& escrito :
       {std::string("Ana Ruiz Soto"), emisiones.substr(2) + "&nbsp;" + emisiones[0],
        energia.substr(2) + "&nbsp;" + energia[0]})
    EXPECT_NE(servicios.PDF[0].second.find(escrito), std::string::npos) << escrito;
  const XMLNode oficial = XMLNode::Abrir(carpeta + "/piso_certi.xml", "DatosEnergeticosDelEdificio");
  EXPECT_EQ(oficial.Hijo("Calificacion").Hijo("EmisionesCO2").Hijo("Global").Texto(), emisiones.substr(0, 1));
}

} // namespace
