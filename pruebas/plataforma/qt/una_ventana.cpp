// Pages take the place of the window before them: one frame on the desktop, whatever is open.
#include "plataforma/qt/servicios_qt.h"
#include "plataforma/qt/ventana.h"
#include "plataforma/qt/vista.h"
#include <gtest/gtest.h>
#include <QApplication>
#include <QLineEdit>
#include <QPushButton>
#include <QTest>
#include <QTimer>

QApplication& Aplicacion();

namespace {

std::string diario;

struct TPaginaPrueba : TForm {
  TToolBar barra;
  TSpeed guardar;
  TEdit campo;
  TButton abrir, salir;
  void Construir() override {
    guardar.Parent(&barra);
    guardar.Glyph = "guardar";
    guardar.OnClick = [this](TObject*) { Anotar("guarda"); };
    campo.OnExit = [this](TObject*) { Anotar("sale"); };
    campo.OnEnter = [this](TObject*) { Anotar("entra"); };
    abrir.OnClick = [this](TObject*) { alAbrir(); };
    salir.OnClick = [this](TObject*) { Close(); };
    OcupaVentana = true;
  }
  void FormCloseQuery(TObject*, bool& puede) override { puede = !seNiega; }
  void Anotar(const char* que) { diario += Caption() + " " + que + "/"; }
  std::function<void()> alAbrir;
  bool seNiega = false;
};

TPaginaPrueba *principal = nullptr, *pagina = nullptr, *otra = nullptr;

QWidget* De(TObject& c) { return static_cast<VistaQt*>(c.vista)->widget; }
void Clic(TObject& c) { QTest::mouseClick(De(c), Qt::LeftButton); }

std::string Diario() { return std::exchange(diario, {}); }

QList<QWidget*> Ventanas() {
  QList<QWidget*> todas;
  for (QWidget* w : QApplication::topLevelWidgets())
    if (w->isVisible()) todas << w;
  return todas;
}

void AbrirPagina(TPaginaPrueba*& puntero, const char* titulo, std::function<void()> dentro) {
  auto v = CrearVentana(puntero);
  v->Caption(titulo);
  QTimer::singleShot(0, dentro);
  v->ShowModal();
}

class UnaVentana : public testing::Test {
protected:
  UnaVentana() { diario.clear(); }
  void Principal(std::function<void()> dentro) {
    auto v = CrearVentana(principal);
    v->Caption("Principal");
    v->SetBounds(-1, -1, 900, 600);
    QTimer::singleShot(0, [&] {
      ventana = De(*principal);
      ASSERT_TRUE(QTest::qWaitForWindowActive(ventana));
      Clic(principal->campo);
      Diario();
      dentro();
      if (principal->Showing()) ventana->close();
    });
    v->ShowModal();
  }
  QApplication& aplicacion = Aplicacion();
  ServiciosQt servicios;
  UsarServicios enUso{servicios};
  PantallaQt pantalla;
  QWidget* ventana = nullptr;
};

TEST_F(UnaVentana, LaPaginaOcupaSuSitio) {
  Principal([&] {
    principal->alAbrir = [&] {
      AbrirPagina(pagina, "Edificio", [&] {
        EXPECT_EQ(Ventanas(), QList<QWidget*>{ventana});
        EXPECT_EQ(ventana->windowTitle(), "Edificio");
        EXPECT_EQ(De(*pagina)->size(), ventana->size());
        EXPECT_FALSE(De(principal->campo)->isVisible());
        ventana->resize(1000, 700);
        EXPECT_EQ(De(*pagina)->size(), QSize(1000, 700));
        EXPECT_EQ(pagina->Width(), 1000);

        // Keys stay on the page: the tab key goes round in it, shortcuts are its own.
        EXPECT_EQ(Diario(), "");
        for (int i = 0; i < 7; ++i) {
          QTest::keyClick(QApplication::focusWidget(), Qt::Key_Tab);
          EXPECT_TRUE(De(*pagina)->isAncestorOf(QApplication::focusWidget()));
        }
        Diario();
        QTest::keyClick(ventana, Qt::Key_S, Qt::ControlModifier);
        EXPECT_EQ(Diario(), "Edificio guarda/");
        QTest::simulateEvent(ventana->windowHandle(), true, Qt::Key_S, Qt::ControlModifier, "", true);
        EXPECT_EQ(Diario(), ""); // held down it is one command
        QTest::mouseDClick(ventana->windowHandle(), Qt::LeftButton, {},
                           De(pagina->guardar)->mapTo(ventana, QPoint(8, 8)));
        EXPECT_EQ(Diario(), "Edificio guarda/"); // so is a double click

        // A page on top of it, and a question that keeps the window open.
        pagina->alAbrir = [&] {
          AbrirPagina(otra, "Muro", [&] {
            EXPECT_EQ(Ventanas(), QList<QWidget*>{ventana});
            otra->seNiega = true;
            ventana->close();
            EXPECT_TRUE(otra->Showing());
            otra->seNiega = false;
            ventana->close();
            EXPECT_FALSE(otra->Showing());
          });
        };
        Clic(pagina->abrir);
        EXPECT_TRUE(pagina->Showing());
        EXPECT_TRUE(De(pagina->campo)->isVisible());
        EXPECT_EQ(ventana->windowTitle(), "Edificio");
        EXPECT_EQ(QApplication::focusWidget(), De(pagina->abrir));
        Diario();
        Clic(pagina->salir);
      });
    };
    Clic(principal->abrir);
    EXPECT_EQ(Diario(), ""); // its fields were neither left nor entered
    EXPECT_EQ(ventana->windowTitle(), "Principal");
    EXPECT_EQ(ventana->size(), QSize(1000, 700));
    EXPECT_TRUE(De(principal->campo)->isVisible());
    EXPECT_EQ(QApplication::focusWidget(), De(principal->abrir));
  });
}

class CuentaPinturas : public QObject {
public:
  int veces = 0;
  bool eventFilter(QObject*, QEvent* e) override { return veces += e->type() == QEvent::Paint, false; }
};

// From one page to the next the window beneath is not seen, however long the second takes to open; behind a
// question it is.
TEST_F(UnaVentana, NadaParpadeaEntreDosPaginas) {
  Principal([&] {
    CuentaPinturas pinturas;
    ventana->installEventFilter(&pinturas);
    principal->alAbrir = [&] {
      AbrirPagina(pagina, "Edificio", [&] { Clic(pagina->salir); });
      pinturas.veces = 0;
      principal->Caption("Principal *"); // paints at once where it can
      { Espera espera; }                 // lets Qt paint
      EXPECT_EQ(pinturas.veces, 0);
      AbrirPagina(pagina, "Equipos", [&] {
        EXPECT_TRUE(QTest::qWaitFor([&] { return pinturas.veces > 0; }, 1000));
        EXPECT_TRUE(De(pagina->campo)->isVisible());
        Clic(pagina->salir);
      });
      QTimer::singleShot(50, [&] {
        EXPECT_TRUE(De(principal->campo)->isVisible());
        QApplication::activeModalWidget()->close();
      });
      ::servicios().Mensaje("¿Guardar?", "AVISO", Botones::AceptarCancelar);
    };
    Clic(principal->abrir);
  });
}

// A dialog keeps a window of its own, over the page.
TEST_F(UnaVentana, UnDialogoSeAbreEncima) {
  Principal([&] {
    principal->alAbrir = [&] {
      AbrirPagina(pagina, "Edificio", [&] {
        pagina->alAbrir = [&] {
          auto dialogo = CrearVentana(otra);
          dialogo->OcupaVentana = false;
          QTimer::singleShot(0, [&] {
            EXPECT_EQ(Ventanas().size(), 2);
            EXPECT_FALSE(De(*otra)->windowFlags() & Qt::WindowMinimizeButtonHint); // alone
            EXPECT_TRUE(De(pagina->campo)->isVisible());
            Clic(otra->salir);
          });
          dialogo->ShowModal();
        };
        Clic(pagina->abrir);
        Clic(pagina->salir);
      });
    };
    Clic(principal->abrir);
  });
}

// No longer maximized, a page is still as large as one; a question is only as large as what it asks.
TEST(Ventana, CadaUnaConSuTamano) {
  Aplicacion();
  auto v = CrearVentana(principal);
  for (bool deTrabajo : {true, false}) {
    v->Maximizada = deTrabajo;
    VentanaQt ventana(*v, nullptr);
    ventana.Mostrar();
    EXPECT_EQ(ventana.normalGeometry().height() > 400, deTrabajo);
  }
}

} // namespace
