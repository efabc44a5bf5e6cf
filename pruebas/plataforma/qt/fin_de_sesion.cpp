// The desktop ends the session while any window or dialog of the program is open.
#include "../../../herramientas/capturas/ventanas.h"
#include "comun/programa.h"
#include "plataforma/controles/usuario.h"
#include "plataforma/qt/servicios_qt.h"
#include "plataforma/qt/ventana.h"
#include <gtest/gtest.h>
#include <QApplication>
#include <QMessageBox>
#include <QPushButton>
#include <QTest>
#include <QTimer>

QApplication& Aplicacion();

namespace {

class FinDeSesion : public PantallaQt {
public:
  explicit FinDeSesion(std::string carpeta) : carpeta(std::move(carpeta)) {
    // Questions block whoever asks them, so this timer answers them from within their own event
    // loop: "No" where there is such a button, otherwise "Aceptar".
    QObject::connect(&alguien, &QTimer::timeout, [] { Responder("No") || Responder("Aceptar"); });
    alguien.start(5);
  }
  int Vistas = 0;

  void Modal(TForm& form) override {
    // Queued before the call below, which blocks until the form closes; the check runs inside the
    // window's own loop.
    Cuando([] { return VentanaQt::EnUso() && VentanaQt::EnUso()->Bucle.isRunning(); },
           [this, &form] {
             if (Form1) Acabar();
             for (int i = 0; i < 3 && form.Showing(); ++i) usuario::Cerrar(form); // help lay over it
             ASSERT_FALSE(form.Showing()) << form.Caption();
           });
    PantallaQt::Modal(form);
  }

  // With a dialog open that is none of the forms.
  void Ajeno(const std::function<void()>& abrir) {
    // The timer would otherwise answer the very dialog that is to stay open; Acabar starts it
    // again.
    alguien.stop();
    Cuando([] { return QApplication::activeModalWidget(); },
           [this] {
             Acabar();
             QApplication::activeModalWidget()->close();
           });
    abrir();
  }

private:
  void Cuando(std::function<bool()> condicion, std::function<void()> hacer) {
    // Asks again at each turn of the event loop until the condition holds. With vida as context, a
    // pending call is dropped when this object goes.
    QTimer::singleShot(0, &vida, [=, this] { condicion() ? hacer() : Cuando(condicion, hacer); });
  }
  static bool Responder(const char* boton) {
    if (auto* caja = qobject_cast<QMessageBox*>(QApplication::activeModalWidget()))
      for (QAbstractButton* b : caja->buttons())
        if (b->text() == boton) return b->click(), true;
    return false;
  }
  // The contents of the unsaved copies in the folder, joined; empty when there are none.
  std::string Copias() const {
    std::string todas;
    for (const std::string& nombre : ListarCarpeta(carpeta))
      if (nombre.find("(sin guardar") != nombre.npos)
        todas += LeerFichero(carpeta + "/" + nombre).value_or("");
    return todas;
  }

  // Ends the session three times over the open window: once without asking, which must leave a
  // copy on disk, then with a question answered by "Cancelar" and by "No". The copy has to exist
  // while the question is shown and be gone after either answer.
  void Acabar() {
    ++Vistas;
    alguien.stop();
    DatosGenerales d = EdificioActivo()->ObtenerDatosGenerales();
    d.Edificio_Titulo = "Sin guardar";
    EdificioActivo()->AsignarDatosGenerales(d);
    Form1->EEdifTitulo.Text(d.Edificio_Titulo);
    // Remembered to tell the question apart from a dialog that was open before, and to see that
    // this one survives it.
    const QWidget* const dialogo = QApplication::activeModalWidget();

    EXPECT_TRUE(Form1->PuedeAcabarSesion(false));
    EXPECT_NE(Copias().find("\"Sin guardar\""), std::string::npos);
    for (const bool puede : {false, true}) { // stopped by "Cancelar", the next one asks anew
      std::string copias;
      // Has to be queued first, since PuedeAcabarSesion(true) returns only after the answer;
      // copias is filled meanwhile.
      Cuando([=] { return QApplication::activeModalWidget() != dialogo; },
             [&, this] {
               copias = Copias();
               EXPECT_TRUE(Responder(puede ? "No" : "Cancelar"));
             });
      EXPECT_EQ(Form1->PuedeAcabarSesion(true), puede);
      EXPECT_NE(copias, "");
      EXPECT_EQ(Copias(), "");
      EXPECT_EQ(QApplication::activeModalWidget(), dialogo);
    }
    alguien.start();
  }

  const std::string carpeta;
  QObject vida;
  QTimer alguien; // answers what else is asked
};

TEST(Sesion, AcabaConCualquierVentanaAbierta) {
  Aplicacion();
  CarpetaProgramaPrueba programa;
  muestra::proyecto = programa.Copia("casa-nueva");
  programa.Copia("oficina");
  ServiciosQt servicios;
  const UsarServicios enUso(servicios);
  FinDeSesion sesion(programa.ruta + "/proyectos");
  for (const auto& v : muestra::ventanas) {
    SCOPED_TRACE(v.nombre);
    v.abrir();
    // The ASSERT in Modal leaves only its lambda, so the loop has to stop here itself.
    if (HasFatalFailure()) return;
  }
  EXPECT_EQ(sesion.Vistas, int(std::size(muestra::ventanas)) - 1); // one is the tests' own
  const auto principal = muestra::Principal();
  DialogoFichero fichero;
  const std::function<void()> dialogos[] = {
      [&] { servicios.Mensaje("Texto", "AVISO", Botones::SiNo); },
      [&] { servicios.AbrirFichero(fichero); },
      [&] { servicios.GuardarFichero(fichero); },
      [&] { servicios.VistaPrevia(Grafica()); },
      [&] { servicios.VistaPrevia("Texto", "Título"); },
  };
  // Each call blocks until the action queued by Ajeno closes the dialog.
  for (const auto& abrir : dialogos) sesion.Ajeno(abrir);
}

} // namespace
