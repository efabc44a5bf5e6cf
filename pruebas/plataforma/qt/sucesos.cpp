// One scenario, two drivers: the window's diary must read the same whether the rules of the controls are
// called or real mouse and key events reach the widgets.
#include "comun/pantalla_guion.h"
#include "comun/servicios_prueba.h"
#include "plataforma/qt/lienzo.h"
#include "plataforma/qt/servicios_qt.h"
#include "plataforma/qt/ventana.h"
#include "plataforma/qt/vista.h"
#include "ventana_prueba.h"
#include <gtest/gtest.h>
#include <QAbstractItemView>
#include <QApplication>
#include <QClipboard>
#include <QComboBox>
#include <QDir>
#include <QLineEdit>
#include <QMessageBox>
#include <QPrinter>
#include <QRadioButton>
#include <QTabBar>
#include <QTableView>
#include <QTest>
#include <QTimer>
#include <QTreeView>

QApplication& Aplicacion();

namespace {

class Persona {
public:
  virtual ~Persona() = default;
  virtual void Pulsar(TObject& c) = 0;
  virtual void Escribir(TObject& c, const char* texto) = 0;
  virtual void Elegir(TObject& lista, int i) = 0;
  virtual void Celda(TGrid& c, int col, int fila) = 0;
  virtual void Bajar(TObject& c) = 0; // arrow key in what has the focus
  virtual void Espacio(TObject& c) = 0;
  virtual void DobleClic(TGrid& c, int col, int fila) = 0;
  virtual void DiaSiguiente(TDate& c) = 0;
  virtual void Marcar(TCheckList& c, int i, bool si) = 0;
  virtual void AbrirYCerrar(TObject& boton) = 0; // a window with one button
  virtual void Cerrar(TForm& f) = 0;
};

class PersonaGuion : public Persona {
public:
  explicit PersonaGuion(PantallaGuion& pantalla) : pantalla(pantalla) {}

private:
  PantallaGuion& pantalla;
  void Pulsar(TObject& c) override { usuario::Pulsar(c); }
  void Escribir(TObject& c, const char* texto) override {
    usuario::Pulsar(c);
    usuario::Escribir(c, texto);
  }
  void Elegir(TObject& lista, int i) override {
    if (lista.clase == Clase::List) usuario::Pulsar(lista); // opens
    usuario::Elegir(lista, i);
  }
  void Celda(TGrid& c, int col, int fila) override { usuario::ElegirCelda(c, col, fila); }
  void Bajar(TObject& c) override {
    if (auto* tabla = dynamic_cast<TGrid*>(&c)) usuario::ElegirCelda(*tabla, tabla->Col(), tabla->Row() + 1);
    if (auto* combo = dynamic_cast<TList*>(&c)) Elegir(c, combo->ItemIndex() + 1);
    if (auto* grupo = dynamic_cast<TRadios*>(&c)) usuario::Elegir(c, grupo->ItemIndex() + 1);
    if (auto* arbol = dynamic_cast<TTree*>(&c)) usuario::Elegir(c, arbol->Selected() + 1);
    if (auto* lista = dynamic_cast<TCheckList*>(&c)) usuario::Elegir(c, lista->ItemIndex() + 1);
  }
  void Espacio(TObject& c) override {
    if (auto* lista = dynamic_cast<TCheckList*>(&c))
      usuario::Marcar(*lista, lista->ItemIndex(), !lista->Checked(lista->ItemIndex()));
    else
      usuario::Pulsar(c);
  }
  void DobleClic(TGrid& c, int col, int fila) override {
    usuario::ElegirCelda(c, col, fila), usuario::DoblePulsar(c);
  }
  void DiaSiguiente(TDate& c) override {
    usuario::ElegirFecha(c, std::chrono::sys_days(c.Date()) + std::chrono::days(1));
  }
  void Marcar(TCheckList& c, int i, bool si) override { usuario::Marcar(c, i, si); }
  void AbrirYCerrar(TObject& boton) override {
    pantalla.Pasos.push_back([](TForm& otra) { usuario::Pulsar(*otra.Buscar("Salir")); });
    usuario::Pulsar(boton);
  }
  void Cerrar(TForm& f) override { usuario::Cerrar(f); }
};

// Behind a box or another window; a desktop does so by itself.
void Reactivar() {
  QWidget* ventana = static_cast<VistaQt*>(VentanaPrueba->vista)->widget;
  ventana->activateWindow();
  EXPECT_TRUE(QTest::qWaitForWindowActive(ventana));
}

class PersonaReal : public Persona {
  static QWidget* De(TObject& c) { return static_cast<VistaQt*>(c.vista)->widget; }
  static void Clic(QWidget* w, QPoint donde) { // whoever lies there gets it
    if (QWidget* encima = w->childAt(donde)) donde = encima->mapFrom(w, donde), w = encima;
    QTest::mouseClick(w, Qt::LeftButton, {}, donde);
  }
  static void ClicEn(QAbstractItemView* v, const QModelIndex& i, int x = -1) {
    QRect r = v->visualRect(i);
    Clic(v->viewport(), x < 0 ? r.center() : QPoint(r.left() + x, r.center().y()));
  }

  void Pulsar(TObject& c) override {
    if (c.clase == Clase::Tab) return Elegir(*c.Parent(), static_cast<TTab&>(c).PageIndex());
    Clic(De(c), QPoint(8, De(c)->height() / 2));
  }
  void Escribir(TObject& c, const char* texto) override {
    Clic(De(c), De(c)->rect().center());
    QWidget* w = QApplication::focusWidget();
    QTest::keyClick(w, Qt::Key_A, Qt::ControlModifier);
    QTest::keyClicks(w, texto);
  }
  void Elegir(TObject& lista, int i) override {
    QWidget* w = De(lista);
    if (lista.clase == Clase::Radios) return Clic(w->findChildren<QRadioButton*>()[i], QPoint(8, 11));
    if (auto* barra = w->findChild<QTabBar*>(QString(), Qt::FindDirectChildrenOnly))
      return Clic(barra, barra->tabRect(i).center());
    if (auto* combo = qobject_cast<QComboBox*>(w)) {
      Clic(combo, QPoint(combo->width() - 8, combo->height() / 2));
      // The list ignores clicks until a timer behind the one that opened it has run.
      for (int veces = 0; combo->view()->isVisible() && veces < 50; ++veces) {
        QTest::qWait(2 * QApplication::doubleClickInterval());
        QCoreApplication::processEvents();
        ClicEn(combo->view(), combo->model()->index(i, 0));
      }
      return;
    }
    auto* vista = qobject_cast<QAbstractItemView*>(w);
    QModelIndex indice = vista->model()->index(0, 0);
    if (lista.clase != Clase::Tree)
      indice = indice.siblingAtRow(i);
    else // nodes count in tree order
      for (auto* arbol = static_cast<QTreeView*>(vista); i-- > 0;) indice = arbol->indexBelow(indice);
    ClicEn(vista, indice);
  }
  static QModelIndex Indice(TGrid& c, int col, int fila) { // heads are no cells there
    return static_cast<QTableView*>(De(c))->model()->index(fila - (c.FixedRows() > 0),
                                                           col - (c.FixedCols() > 0));
  }
  void Celda(TGrid& c, int col, int fila) override {
    ClicEn(static_cast<QTableView*>(De(c)), Indice(c, col, fila));
  }
  void Bajar(TObject&) override {
    QTest::keyClick(QApplication::focusWidget(), Qt::Key_Down);
    if (QWidget* lista = QApplication::activePopupWidget())
      QTest::keyClick(lista->focusWidget(), Qt::Key_Return);
  }
  void Espacio(TObject&) override { QTest::keyClick(QApplication::focusWidget(), Qt::Key_Space); }
  void DobleClic(TGrid& c, int col, int fila) override {
    Celda(c, col, fila);
    auto* w = static_cast<QTableView*>(De(c));
    QTest::mouseDClick(w->viewport(), Qt::LeftButton, {}, w->visualRect(Indice(c, col, fila)).center());
  }
  void DiaSiguiente(TDate& c) override {
    Clic(De(c), QPoint(8, 11));
    QTest::keyClick(De(c), Qt::Key_Up);
  }
  void Marcar(TCheckList& c, int i, bool) override {
    auto* w = static_cast<QAbstractItemView*>(De(c));
    ClicEn(w, w->model()->index(i, 0), 9);
  }
  void AbrirYCerrar(TObject& boton) override {
    QTimer::singleShot(50, [] {
      auto* salir = QApplication::activeWindow()->findChild<QAbstractButton*>("Salir");
      Clic(salir, salir->rect().center());
    });
    Pulsar(boton);
    Reactivar();
  }
  void Cerrar(TForm& f) override { De(f)->close(); }
};

void Escenario(TVentanaPrueba& v, Persona& p) {
  auto titulo = [&](const char* t) { v.Diario += std::string("-- ") + t + "\n"; };
  titulo("typing: a change a key, a speed button takes no focus, a button does");
  p.Escribir(v.ENombre, "Ca");
  p.Pulsar(v.SBAbrir);
  p.Pulsar(v.BAceptar);
  titulo("a message while leaving a field comes once, and the click still counts");
  p.Escribir(v.ESuperficie, "0");
  p.Escribir(v.EAltura, "3");
  titulo("choices");
  p.Pulsar(v.CBInercia);
  p.Espacio(v.CBInercia);
  p.Pulsar(v.RBMecanica);
  p.Pulsar(v.RBMecanica);
  p.Elegir(v.RGTipo, 1);
  p.Bajar(v.RGTipo);
  p.Elegir(v.CZona, 3);
  p.Bajar(v.CZona);
  p.Elegir(v.CZona, 3);
  p.Elegir(v.CProvincia, 0);
  p.DiaSiguiente(v.Fecha);
  titulo("clicks on fields, texts and pictures; a group is entered and left with its field");
  p.Pulsar(v.ESuperficie);
  p.Pulsar(v.LNota);
  p.Escribir(v.MNotas, "Si");
  titulo("another window, and back");
  p.AbrirYCerrar(v.BVentana);
  titulo("a run, a failure");
  p.Pulsar(v.BCalcular);
  v.Diario += "Volumen " + v.EVolumen.Text() + "\n";
  p.Pulsar(v.BFallo);
  titulo("pages: what was typed is left first");
  p.Escribir(v.ESuperficie, "90");
  p.Pulsar(v.HojaMuros);
  p.Pulsar(v.HojaMuros);
  p.Celda(v.Capas, 2, 3);
  p.Celda(v.Capas, 2, 3);
  p.Celda(v.Capas, 1, 1);
  p.Bajar(v.Capas);
  p.DobleClic(v.Capas, 1, 4);
  p.Pulsar(v.HojaDibujo);
  p.Pulsar(v.Dibujo);
  p.Pulsar(v.EObstaculo);
  p.Pulsar(v.PImprimir);
  p.Pulsar(v.HojaCalendario);
  p.Celda(v.Calendario, 9, 2);
  p.Elegir(v.CEditor, 1);
  p.Celda(v.Fijos, 1, 1);
  p.Pulsar(v.HojaVariables);
  p.Elegir(v.Variables, 2);
  p.Elegir(v.Variables, 2);
  p.Marcar(v.Huecos, 1, false);
  v.Diario += v.Huecos.Checked(1) ? "marcado\n" : "sin marcar\n";
  EXPECT_EQ(v.Huecos.ItemIndex(), 1); // its tick chooses a row as its name does
  p.Elegir(v.Huecos, 1);
  p.Bajar(v.Huecos);
  p.Espacio(v.Huecos);
  p.Elegir(v.Variables, 3);
  p.Bajar(v.Variables);
  p.Elegir(v.RGPeriodo, 1);
  p.Pulsar(v.HojaComparacion);
  p.Marcar(v.Medidas, 0, true);
  titulo("a panel over everything");
  v.PanelAyuda.Show();
  VistaQt::Vaciar();
  p.Pulsar(v.BOcultar);
  v.Diario += v.PanelAyuda.Visible() ? "a la vista\n" : "oculto\n";
  p.Cerrar(v);
}

std::string ConGuion() {
  ServiciosPrueba servicio;
  PantallaGuion pantalla;
  auto v = CrearVentana(VentanaPrueba);
  servicio.AlMensaje = [&](const auto& m) { VentanaPrueba->Diario += m.titulo + ": " + m.texto + "\n"; };
  PersonaGuion persona(pantalla);
  pantalla.Pasos = {[&](TForm&) { Escenario(*VentanaPrueba, persona); }};
  v->ShowModal();
  return v->Diario;
}

// Real boxes, answered by a key.
class ServiciosAtendidos : public ServiciosQt {
  Respuesta Mensaje(const std::string& texto, const std::string& titulo, Botones botones) override {
    VentanaPrueba->Diario += titulo + ": " + texto + "\n";
    QTimer::singleShot(20, [] { QTest::keyClick(QApplication::activeModalWidget(), Qt::Key_Return); });
    const Respuesta respuesta = ServiciosQt::Mensaje(texto, titulo, botones);
    Reactivar();
    return respuesta;
  }
};

std::string ConSucesos() {
  Aplicacion();
  ServiciosAtendidos servicio;
  UsarServicios enUso(servicio);
  QApplication::setDoubleClickInterval(10);
  PantallaQt pantalla;
  auto v = CrearVentana(VentanaPrueba);
  v->Width(1200), v->Height(760);
  PersonaReal persona;
  QTimer::singleShot(0, [&] {
    ASSERT_TRUE(QTest::qWaitForWindowActive(static_cast<VistaQt*>(VentanaPrueba->vista)->widget.data()));
    Escenario(*VentanaPrueba, persona);
  });
  v->ShowModal();
  return v->Diario;
}

} // namespace

TEST(Servicios, GraficasYPaciencia) {
  Aplicacion();
  ServiciosQt s;
  Grafica g;
  g.series.emplace_back().AddXY(1, 2);
  PantallaQt pantalla;
  auto v = CrearVentana(VentanaPrueba);
  QTimer::singleShot(0, [&] { // a note in the window says that it is done
    s.CopiarGrafica(g);
    usuario::Cerrar(*v);
  });
  v->ShowModal();
  EXPECT_GT(QGuiApplication::clipboard()->image().width(), 800);
  const QString papel = QDir::tempPath() + "/dasno-grafica.pdf";
  QPrinter impresora;
  impresora.setOutputFileName(papel);
  LienzoGrafica::Imprimir(g, impresora);
  EXPECT_GT(QFileInfo(papel).size(), 1000);
  QFile::remove(papel);

  // What is typed during a run is lost, what comes behind it counts.
  QLineEdit campo;
  s.CursorEspera(true);
  QCoreApplication::postEvent(&campo, new QKeyEvent(QEvent::KeyPress, Qt::Key_A, {}, "a"));
  s.CursorEspera(false);
  QTest::keyClicks(&campo, "b");
  EXPECT_EQ(campo.text(), "b");
}

// Enter in a hurry: it saves and goes on, but deletes nothing.
TEST(Servicios, LaRespuestaPorDefectoEsSegura) {
  Aplicacion();
  ServiciosQt s;
  for (auto [botones, respuesta] : {std::pair(Botones::AceptarCancelar, Respuesta::Cancelar),
                                    {Botones::NoAceptarCancelar, Respuesta::Aceptar},
                                    {Botones::SiNo, Respuesta::Si}}) {
    QTimer::singleShot(20, [] { QTest::keyClick(QApplication::activeModalWidget(), Qt::Key_Return); });
    EXPECT_EQ(s.Mensaje("¿Seguro?", "AVISO", botones), respuesta);
  }
}

// Esc and the close box mean "Cancelar"; where that isn't offered they answer nothing.
TEST(Servicios, EscapeNoEsUnNo) {
  Aplicacion();
  ServiciosQt s;
  for (auto [botones, respuesta] : {std::pair(Botones::AceptarCancelar, Respuesta::Cancelar),
                                    {Botones::NoAceptarCancelar, Respuesta::Cancelar},
                                    {Botones::SiNo, Respuesta::Si}}) {
    QTimer::singleShot(20, [] {
      QWidget* const caja = QApplication::activeModalWidget();
      QTest::keyClick(caja, Qt::Key_Escape);
      caja->close();
      if (caja->isVisible()) QTest::keyClick(caja, Qt::Key_Return);
    });
    EXPECT_EQ(s.Mensaje("¿Seguro?", "AVISO", botones), respuesta);
  }
}

TEST(Sucesos, IgualConGuionYConRaton) {
  const std::string guion = ConGuion(), real = ConSucesos();
  EXPECT_EQ(real, guion);
  // The rules themselves, on one outcome that both share.
  EXPECT_NE(guion.find("ESuperficie: sale\nAVISO: La superficie debe ser mayor que 0\nESuperficie: cambia a "
                       "100,0\nEAltura: entra\n"),
            std::string::npos)
      << guion;
}

// The test's window, with the keyboard.
class EnPantalla : public testing::Test {
protected:
  void SetUp() override {
    ventana.MostrarA({1366, 768});
    ventana.activateWindow();
    ASSERT_TRUE(QTest::qWaitForWindowActive(&ventana));
  }
  QApplication& aplicacion = Aplicacion();
  decltype(CrearVentana(VentanaPrueba)) v = [] {
    auto nueva = CrearVentana(VentanaPrueba);
    nueva->Aparecer();
    return nueva;
  }();
  VentanaQt ventana{*v, nullptr};
};

// The tab key goes round through the page in the order of the table, as it is read.
TEST_F(EnPantalla, ElTabuladorSigueLaTabla) {
  v->RGTipo.Clear(); // items that come late stand in the same place
  VistaQt::Vaciar();
  v->RGTipo.Items({"Nuevo", "Existente"});
  v->RGTipo.ItemIndex(1);
  v->RBMecanica.Checked(true); // arrow keys go to the other
  const auto vuelta = [&] {
    v->Paginas.SetFocus();
    VistaQt::Vaciar();
    std::string camino;
    for (int i = 0; i < 60; ++i) {
      QTest::keyClick(QApplication::focusWidget(), Qt::Key_Tab);
      camino += std::string(v->ActiveControl()->Name) + " ";
      if (v->ActiveControl() == &v->Paginas) break;
    }
    return camino;
  };
  for (TTab* hoja : {&v->HojaDatos, &v->HojaMuros}) { // the second has pages of its own
    usuario::Pulsar(*hoja);
    std::string tabla;
    for (TObject* c : v->Controles())
      if (c->TomaFoco() && c->Alcanzable() && !c->ReadOnly() && c != &v->Paginas && c != &v->RBNatural)
        tabla += std::string(c->Name) + " ";
    EXPECT_EQ(vuelta(), tabla + "Paginas ");
  }
  usuario::Pulsar(v->HojaDatos);
  v->GBDimensiones.Parent(&v->GBNotas); // another panel's now: it comes behind what stands there
  EXPECT_NE(vuelta().find("RGTipo ECaudal ERecuperador RBMecanica MNotas ESuperficie EAltura EPlantas "
                          "CBInercia BAceptar "),
            std::string::npos);
}

// A list refilled by its own click: what Qt still works with stays alive until the event is over.
TEST_F(EnPantalla, UnaListaSeRehaceEnSuClic) {
  v->RGTipo.OnClick = [&](TObject*) { v->RGTipo.Items({"Único"}); };
  const auto botones = static_cast<VistaQt*>(v->RGTipo.vista)->widget->findChildren<QRadioButton*>();
  const QPointer<QRadioButton> pulsado = botones[2];
  bool vivo = false;
  QObject::connect(pulsado, &QRadioButton::clicked,
                   [&] { vivo = !pulsado.isNull(); }); // behind the window's own
  QTest::mouseClick(pulsado, Qt::LeftButton);
  EXPECT_TRUE(vivo);
  EXPECT_FALSE(botones[0]->isHidden());
  QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
  EXPECT_TRUE(pulsado.isNull());
}

// Turned over a list or a date, it moves neither its value nor what is typed elsewhere.
TEST_F(EnPantalla, LaRuedaDejaElTeclado) {
  v->ENombre.SetFocus();
  VistaQt::Vaciar();
  v->Diario.clear();
  for (TObject* c : std::initializer_list<TObject*>{&v->CZona, &v->Fecha, &v->MNotas}) {
    QWidget* w = static_cast<VistaQt*>(c->vista)->widget;
    const QPointF donde(8, 8);
    QWheelEvent gira(donde, w->mapToGlobal(donde), {}, {0, -120}, {}, {}, Qt::NoScrollPhase, false);
    QSpontaneKeyEvent::setSpontaneous(&gira); // as from a desktop
    qApp->notify(w, &gira);
  }
  QTest::keyClicks(QApplication::focusWidget(), "x");
  EXPECT_TRUE(v->ENombre.Text().find('x') != std::string::npos);
  EXPECT_EQ(v->Diario.find("ENombre: cambia"), 0u) << v->Diario;
}

// Clicks as a desktop sends them, to the window.
TEST(Sucesos, UnDobleClicNoPulsaLoQueAparece) {
  Aplicacion();
  PantallaQt pantalla;
  auto v = CrearVentana(VentanaPrueba);
  v->Aparecer();
  VentanaQt ventana(*v, nullptr);
  ventana.MostrarA({1366, 768});
  const QWidget* casilla = static_cast<VistaQt*>(v->CBInercia.vista)->widget;
  const QPoint donde = casilla->mapTo(&ventana, QPoint(8, casilla->height() / 2));
  v->PanelAyuda.OnClick = [&](TObject*) { v->PanelAyuda.Hide(); };
  v->MAyuda.Hide();
  v->PanelAyuda.Show();
  VistaQt::Vaciar();
  v->ENombre.SetFocus();
  VistaQt::Vaciar();
  v->Diario.clear();
  QTest::mouseDClick(ventana.windowHandle(), Qt::LeftButton, {}, donde);
  EXPECT_FALSE(v->PanelAyuda.Visible());
  EXPECT_EQ(v->Diario, ""); // neither pressed nor left for it
  QTest::mouseClick(ventana.windowHandle(), Qt::LeftButton, {}, donde);
  EXPECT_EQ(v->Diario, "ENombre: sale\nCBInercia: clic\n");
  v->Diario.clear();
  QTest::mouseDClick(ventana.windowHandle(), Qt::LeftButton, {}, donde); // what had the first has both
  EXPECT_EQ(v->Diario, "CBInercia: clic\nCBInercia: clic\n");
}

// Figures typed behind a click replace what stood there; a second click places the cursor.
TEST_F(EnPantalla, ElPrimerClicSelecciona) {
  const auto linea = [](TObject& c) {
    QWidget* w = static_cast<VistaQt*>(c.vista)->widget;
    auto* dentro = w->findChild<QLineEdit*>();
    return dentro ? dentro : static_cast<QLineEdit*>(w);
  };
  for (const auto& [control, escrito] :
       {std::pair<TObject*, const char*>{&v->ESuperficie, "61,2"}, {&v->Fecha, "01/02/2026"}}) {
    QLineEdit* w = linea(*control);
    QTest::mouseClick(w, Qt::LeftButton, {}, QPoint(w->width() - 12, 11));
    QTest::keyClicks(QApplication::focusWidget(), escrito);
    EXPECT_EQ(w->text(), escrito) << control->Name;
    QTest::mouseClick(w, Qt::LeftButton, {}, QPoint(2, 11));
    EXPECT_FALSE(w->hasSelectedText()) << control->Name;
    EXPECT_LE(w->cursorPosition(), 1) << control->Name;
  }
  QLineEdit* superficie = linea(v->ESuperficie); // the tab key came first, then the hand goes to the mouse
  superficie->setFocus(Qt::TabFocusReason);
  QTest::mouseMove(superficie, QPoint(40, 11));
  QTest::mouseClick(superficie, Qt::LeftButton, {}, QPoint(2, 11));
  QTest::keyClicks(superficie, "4,5");
  EXPECT_EQ(superficie->text(), "4,5");
  // Whatever marked the figure since, the next click is the first again. A double click marks no piece of it.
  for (const auto& [que, marcar] : std::initializer_list<std::pair<const char*, std::function<void()>>>{
           {"saved", [&] { v->ConfirmarEdicion(); }},
           {"another variant", [&] { v->ESuperficie.Text("42,4"); }},
           {"double click", [&] { QTest::mouseDClick(superficie, Qt::LeftButton, {}, QPoint(43, 11)); }},
           {"double and third", [&] {
              QTest::mouseDClick(superficie, Qt::LeftButton, {}, QPoint(43, 11));
              QTest::mouseClick(superficie, Qt::LeftButton, {}, QPoint(43, 11));
            }}}) {
    superficie->setText("4,5");
    QTest::keyClicks(superficie, "1");
    marcar();
    VistaQt::Vaciar();
    EXPECT_EQ(superficie->selectedText(), superficie->text()) << que;
    if (*que != 'd') QTest::mouseClick(superficie, Qt::LeftButton, {}, QPoint(2, 11));
    QTest::keyClicks(superficie, "33,6");
    EXPECT_EQ(superficie->text(), "33,6") << que;
  }
  // So it is for a date and a code, and for whatever gets the focus back while no window is active.
  for (TObject* c : std::initializer_list<TObject*>{&v->ESuperficie, &v->ECodigo, &v->Fecha}) {
    QLineEdit* w = linea(*c);
    QTest::mouseClick(w, Qt::LeftButton, {}, QPoint(2, 11));
    QTest::mouseClick(w, Qt::LeftButton, {}, QPoint(2, 11));
    EXPECT_FALSE(w->hasSelectedText());
    v->ConfirmarEdicion();
    VistaQt::Vaciar();
    EXPECT_EQ(w->selectedText(), w->text()) << "saved: " << c->Name;
    v->ActiveControl(nullptr);
    VistaQt::Vaciar();
    {
      QWidget dialogo;
      dialogo.show();
      dialogo.activateWindow();
      ASSERT_TRUE(QTest::qWaitForWindowActive(&dialogo));
      c->SetFocus();
      VistaQt::Vaciar();
    }
    ventana.activateWindow();
    ASSERT_TRUE(QTest::qWaitForWindowActive(&ventana));
    QTest::keyClicks(QApplication::focusWidget(), "3");
    EXPECT_EQ(w->text(), "3") << c->Name;
  }
  QLineEdit* nombre = linea(v->ENombre); // drawn along, from the start to the middle
  QTest::mousePress(nombre, Qt::LeftButton, {}, QPoint(2, 11));
  QMouseEvent mueve(QEvent::MouseMove, QPointF(60, 11), nombre->mapToGlobal(QPointF(60, 11)), Qt::LeftButton,
                    Qt::LeftButton, {});
  QApplication::sendEvent(nombre, &mueve);
  QTest::mouseRelease(nombre, Qt::LeftButton, {}, QPoint(60, 11));
  EXPECT_EQ(nombre->selectionStart(), 0);
  EXPECT_LT(nombre->selectionLength(), 15);
  EXPECT_GT(nombre->selectionLength(), 3);
  v->ESuperficie.SetFocus(); // words go on where they are clicked
  VistaQt::Vaciar();
  QTest::mouseClick(nombre, Qt::LeftButton, {}, QPoint(nombre->width() - 4, 11));
  QTest::keyClicks(nombre, ", bajo");
  EXPECT_TRUE(v->ENombre.Text().size() > 6 && v->ENombre.Text().ends_with(", bajo")) << v->ENombre.Text();
  // As a sheet copies a cell.
  QGuiApplication::clipboard()->setText("Casa de\tla sierra\r\n");
  nombre->selectAll();
  nombre->paste();
  EXPECT_EQ(v->ENombre.Text(), "Casa de la sierra");
}

// Keys open a list and move on there, by any word of an item too; it is chosen by Enter alone.
TEST_F(EnPantalla, LasTeclasEligenEnLaListaAbierta) {
  auto* lista = static_cast<QComboBox*>(static_cast<VistaQt*>(v->CZona.vista)->widget.data());
  const auto teclas = [&](const char* texto) { // to the open list, once there is one
    for (const char* letra = texto; *letra; ++letra)
      QTest::keyClick(lista->view()->isVisible() ? lista->view() : static_cast<QWidget*>(lista), *letra);
  };
  v->CZona.Items({"San Roque", "Salou", "San Vicente", "San Vicente del Raspeig", "Sigüés", "Muro"});
  for (const auto& [texto, elegido] : {std::pair{"vic", "San Vicente"},
                                       {"san vicente de", "San Vicente del Raspeig"},
                                       {"ss", "San Vicente"}, // one after the other
                                       {"vim", "San Roque"},  // no item has it: as it was
                                       {"vim\bc", "San Vicente"}}) {
    v->CZona.ItemIndex(0);
    VistaQt::Vaciar();
    lista->setFocus();
    v->Diario.clear();
    teclas(texto);
    EXPECT_EQ(v->CZona.ItemIndex(), 0) << texto;
    QTest::keyClick(lista->view(), Qt::Key_Return);
    EXPECT_EQ(v->CZona.Text(), elegido) << texto;
    EXPECT_FALSE(lista->view()->isVisible());
    QTest::qWait(QApplication::keyboardInputInterval() + 10); // the search is over
  }
  // What letters have found stays when something else is clicked or a command comes by its key; what the
  // pointer has passed over doesn't.
  struct {
    const char* que;
    std::function<void()> accion;
    const char* elegido;
  } salidas[] = {
      {"click elsewhere",
       [&] {
         QTest::mouseClick(lista->view()->window(), Qt::LeftButton, {}, {-50, -90});
       },
       "Muro"},
      {"F4", [&] { QTest::keyClick(lista->view(), Qt::Key_F4); }, "Muro"},
      {"command", [&] { QTest::keyClick(lista->view(), Qt::Key_S, Qt::ControlModifier); }, "Muro"},
      {"Escape", [&] { QTest::keyClick(lista->view(), Qt::Key_Escape); }, "San Roque"},
  };
  for (const bool letras : {true, false})
    for (const auto& [que, accion, elegido] : salidas) {
      SCOPED_TRACE(que);
      v->CZona.ItemIndex(0);
      VistaQt::Vaciar();
      lista->setFocus();
      if (letras)
        teclas("mu");
      else
        lista->showPopup();
      const QModelIndex otro = lista->model()->index(2, 0);
      QTest::mouseMove(lista->view()->viewport(), lista->view()->visualRect(otro).center());
      accion();
      EXPECT_FALSE(lista->view()->isVisible());
      EXPECT_EQ(v->CZona.Text(), letras ? elegido : "San Roque");
      QTest::qWait(QApplication::keyboardInputInterval() + 10);
    }
  teclas("sal");
  QTest::keyClick(lista->view(), Qt::Key_Alt, Qt::AltModifier); // as Windows tells it alone
  EXPECT_TRUE(lista->view()->isVisible());
  QTest::keyClick(lista->view(), Qt::Key_Down); // on from there
  salidas[0].accion();
  EXPECT_EQ(v->CZona.Text(), "San Vicente");

  QTest::keyClick(lista, Qt::Key_Alt); // on the way to another program
  EXPECT_FALSE(lista->view()->isVisible());
  QTest::keyClick(lista, Qt::Key_Down, Qt::AltModifier);
  EXPECT_TRUE(lista->view()->isVisible());
  QTest::keyClick(lista->view(), Qt::Key_Escape);

  for (const char* texto : {"2,5", ",", ".", "-", "x"}) { // meant for another field
    teclas(texto);
    EXPECT_FALSE(lista->view()->isVisible()) << texto;
  }
  v->CZona.ItemIndex(1);
  VistaQt::Vaciar();
  for (const auto tecla : {Qt::Key_Escape, Qt::Key_Return, Qt::Key_Tab}) {
    lista->setFocus();
    v->Diario.clear();
    QTest::keyClick(lista, Qt::Key_Down);
    ASSERT_TRUE(lista->view()->isVisible());
    QTest::keyClick(lista->view(), Qt::Key_Down);
    EXPECT_EQ(v->Diario.find("cambia"), std::string::npos);
    QTest::keyClick(lista->view(), tecla);
    EXPECT_FALSE(lista->view()->isVisible());
    EXPECT_EQ(v->CZona.ItemIndex(), tecla == Qt::Key_Escape ? 1 : tecla == Qt::Key_Return ? 3 : 5);
    EXPECT_EQ(v->Diario.find("cambia") != std::string::npos, tecla != Qt::Key_Escape);
  }
  EXPECT_FALSE(lista->hasFocus()); // the tab key went on
}

TEST_F(EnPantalla, UnaFechaValeComoSeEscribe) {
  ServiciosPrueba servicios;
  QWidget* campo = static_cast<VistaQt*>(v->Fecha.vista)->widget;
  QWidget* otro = static_cast<VistaQt*>(v->ENombre.vista)->widget;
  for (const auto& [escrita, queda] :
       {std::pair{"31/03/2026", "31/03/2026"}, std::pair{"31032026", "31/03/2026"},
        std::pair{"5-3-26", "05/03/2026"}, std::pair{"30/02/2026", "10/02/2026"}, // there is none
        std::pair{"20/01/202", "10/02/2026"}}) {
    v->Fecha.Date(*LeerFecha("10/02/2026"));
    servicios.Mensajes.clear();
    VistaQt::Vaciar();
    campo->setFocus(Qt::TabFocusReason);
    QTest::keyClicks(campo, escrita);
    EXPECT_TRUE(v->Fecha.Focused()) << escrita;
    otro->setFocus();
    EXPECT_EQ(FormatearFecha(v->Fecha.Date()), queda) << escrita;
    EXPECT_EQ(static_cast<QComboBox*>(campo)->currentText().toStdString(), queda);
    EXPECT_EQ(servicios.Mensajes.size(), std::string_view(queda) == "10/02/2026") << escrita; // told
  }

  // Emptied, it holds the date of before, unless it may hold none; from there the arrows begin today.
  for (const bool opcional : {false, true}) {
    v->Fecha.Opcional = opcional;
    campo->setFocus(Qt::TabFocusReason);
    QTest::keyClick(campo, Qt::Key_Delete);
    otro->setFocus();
    EXPECT_EQ(static_cast<QComboBox*>(campo)->currentText().isEmpty(), opcional);
    EXPECT_EQ(v->Fecha.Date().ok(), !opcional);
  }
  campo->setFocus(Qt::TabFocusReason);
  QTest::keyClick(campo, Qt::Key_Down);
  EXPECT_EQ(v->Fecha.Date(), Hoy());
}

// A new name is typed over the proposed one, wherever the user was; who comes back to one goes on with it.
TEST_F(EnPantalla, UnNombreSeSustituyeOSeSigue) {
  const auto widget = [](TObject& c) { return static_cast<VistaQt*>(c.vista)->widget.data(); };
  v->SBNuevo.OnClick = [&](TObject*) {
    v->RGTipo.ItemIndex(0);
    v->ENombre.Text("Grupo 2");
    v->ENombre.SetFocus();
  };
  QTest::mouseClick(widget(v->RGTipo)->findChildren<QRadioButton*>()[1], Qt::LeftButton);
  QTest::mouseClick(widget(v->SBNuevo), Qt::LeftButton);
  QTest::keyClicks(QApplication::focusWidget(), "Norte 2");
  EXPECT_EQ(v->ENombre.Text(), "Norte 2");
  v->BAceptar.OnClick = [&](TObject*) { v->ENombre.SetFocus(); }; // as help that is closed
  QTest::mouseClick(widget(v->BAceptar), Qt::LeftButton);
  QTest::keyClicks(QApplication::focusWidget(), "0");
  EXPECT_EQ(v->ENombre.Text(), "Norte 20");
}

// A button that opens a part of the page and leads there.
TEST_F(EnPantalla, LasTeclasVanALoQueSeAcabaDeActivar) {
  v->GBDimensiones.Enabled(false);
  VistaQt::Vaciar();
  v->BAceptar.OnClick = [&](TObject*) {
    v->GBDimensiones.Enabled(true);
    v->EAltura.SetFocus();
  };
  QTest::mouseClick(static_cast<VistaQt*>(v->BAceptar.vista)->widget, Qt::LeftButton);
  EXPECT_EQ(QApplication::focusWidget(), static_cast<VistaQt*>(v->EAltura.vista)->widget);
}

// A command that asks halfway: the window behind the box shows all that it has done.
TEST(Sucesos, DetrasDeUnaPreguntaSeVeLoHecho) {
  Aplicacion();
  ServiciosQt servicios;
  auto v = CrearVentana(VentanaPrueba);
  v->Aparecer();
  VentanaQt ventana(*v, nullptr);
  v->CBInercia.Hide();
  ventana.MostrarA({1366, 768});
  const auto widget = [](TObject& c) { return static_cast<VistaQt*>(c.vista)->widget.data(); };
  bool visto = false;
  v->BAceptar.OnClick = [&](TObject*) {
    v->CBInercia.Show();
    QTimer::singleShot(50, [&] {
      visto = widget(v->CBInercia)->isVisible();
      QApplication::activeModalWidget()->close();
    });
    servicios.Mensaje("Hay valores que no son números", "AVISO", Botones::Aceptar);
  };
  QTest::mouseClick(widget(v->BAceptar), Qt::LeftButton);
  EXPECT_TRUE(visto);
}
