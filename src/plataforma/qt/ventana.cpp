#include "plataforma/qt/ventana.h"
#include "plataforma/qt/caja.h"
#include <QApplication>
#include <QCloseEvent>
#include <QScreen>

VentanaQt::VentanaQt(TForm& form, QWidget* sobre) : QWidget(sobre, Qt::Window), form(form) {
  setWindowModality(Qt::ApplicationModal);
  caja = new Caja(form, nullptr, 8);
  marco = Desplazable(caja, this);
  auto* v = new VistaQt(form, this);
  v->copiar = [this](unsigned cambios) {
    if (cambios & Bit(Cambio::Texto)) setWindowTitle(Q(this->form.Caption()));
    if (cambios & Bit(Cambio::Contenido)) caja->Poblar();
    if (cambios & Bit(Cambio::Foco)) PonerFoco();
    if (cambios & Bit(Cambio::Cierre) && !this->form.Showing()) Bucle.quit();
  };
  VistaQt::Vaciar();
}

void VentanaQt::Mostrar() {
  const QRect pantalla =
      (parentWidget() ? parentWidget()->screen() : QGuiApplication::primaryScreen())->availableGeometry();
  const QSize pedido(std::max(form.Width(), 0), std::max(form.Height(), 0));
  const QSize tamano =
      caja->Natural().expandedTo(pedido).expandedTo({320, 120}).boundedTo(pantalla.size() - QSize(16, 48));
  setGeometry(QRect(pantalla.center() - QPoint(tamano.width() / 2, tamano.height() / 2), tamano));
  if (form.Maximizada)
    showMaximized();
  else
    show();
  activateWindow();
  PonerFoco();
}

void VentanaQt::MostrarA(QSize tamano) {
  resize(tamano);
  show();
  VistaQt::Vaciar();
}

// The widget follows the control that the form says is active; often it is there already.
void VentanaQt::PonerFoco() {
  TObject* activo = form.ActiveControl();
  auto* v = activo ? static_cast<VistaQt*>(activo->vista) : nullptr;
  QWidget* con = focusWidget();
  if (v && v->widget) {
    if (!con || (con != v->widget && !v->widget->isAncestorOf(con)))
      v->widget->setFocus(Qt::OtherFocusReason);
  } else if (!activo && con)
    con->clearFocus();
}

void VentanaQt::closeEvent(QCloseEvent* suceso) {
  suceso->ignore(); // the form decides, and tells
  Reenviar([&] { usuario::Cerrar(form); });
}

void VentanaQt::resizeEvent(QResizeEvent*) {
  marco->setGeometry(rect());
  if (form.Showing()) Reenviar([&] { usuario::CambiarTamano(form, width(), height()); });
}

void PantallaQt::Modal(TForm& form) {
  VentanaQt ventana(form, QApplication::activeWindow());
  ventana.Mostrar();
  if (form.Showing()) ventana.Bucle.exec();
  ventana.hide();
}
