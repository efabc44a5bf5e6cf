/*
 * Shows messages, file dialogs, print previews and short notes with Qt widgets, and hands files to
 * the desktop. Mensaje, Preguntar and Previa share one pattern: a SinEspera on the stack keeps the
 * wait cursor away while they run, Preguntona picks the window they stand over, and they return
 * only once the user has closed them. CursorEspera is the other side of that cursor: it sets it
 * and takes it off, and drops the input that piled up under it.
 */
#include "plataforma/qt/servicios_qt.h"
#include "plataforma/controles/controles.h"
#include "plataforma/imagen.h"
#include "plataforma/qt/lienzo.h"
#include "plataforma/qt/medidas.h"
#include "plataforma/qt/texto_qt.h"
#include "plataforma/qt/ventana.h"
#include "plataforma/ruta.h"
#include <QApplication>
#include <QClipboard>
#include <QDesktopServices>
#include <QFileDialog>
#include <QGridLayout>
#include <QHeaderView>
#include <QLabel>
#include <QMessageBox>
#include <QPointer>
#include <QPrinter>
#include <QPrintPreviewDialog>
#include <QPushButton>
#include <QStandardPaths>
#include <QTextDocument>
#include <QTimer>
#include <QTreeView>
#include <QUrl>

namespace {

// An hourglass of the command that asks must not stand over the question, and what it has done is seen.
class SinEspera {
public:
  // Qt stacks override cursors, so all must go before the normal one shows. With two pending, two
  // are taken here and two wait cursors are put back at the end, so the command's own later
  // CursorEspera(false) calls still find theirs.
  SinEspera() {
    VentanaQt::Descubrir();
    while (QApplication::overrideCursor()) QApplication::restoreOverrideCursor(), ++veces;
  }
  ~SinEspera() {
    while (veces-- > 0) QApplication::setOverrideCursor(Qt::WaitCursor);
  }

private:
  int veces = 0;
};

// The window that asks, also while another program is in front or it was minimized.
QWidget* Preguntona() {
  QWidget* modal = QApplication::activeModalWidget();
  // Only the minimized bit is cleared, so a window that was maximized comes back maximized.
  if (modal && modal->window()->isMinimized())
    modal->window()->setWindowState(modal->window()->windowState() & ~Qt::WindowMinimized);
  // Null when no window of the program is active; the dialog then has no parent.
  return modal ? modal : QApplication::activeWindow();
}

// A question that comes meanwhile, as at the end of the session, hears its answer.
class Sordo : public QObject {
  // Taken when the filter is made: if another modal window has come on top since, its input
  // passes.
  const QWidget* const ventana = QApplication::activeModalWidget();
  bool eventFilter(QObject*, QEvent* suceso) override {
    if (QApplication::activeModalWidget() != ventana) return false;
    switch (suceso->type()) {
    case QEvent::MouseButtonPress:
    case QEvent::MouseButtonRelease:
    case QEvent::MouseButtonDblClick:
    case QEvent::KeyPress:
    case QEvent::KeyRelease:
    case QEvent::Shortcut:
    case QEvent::Wheel:
    case QEvent::Close:
      return true;
    // Painting, timers and the like go on as usual.
    default:
      return false;
    }
  }
};

std::optional<std::string> Preguntar(DialogoFichero& d, bool guardar) {
  SinEspera sinEspera;
  QFileDialog dialogo(Preguntona(), Q(d.titulo.empty() ? (guardar ? "Guardar" : "Abrir") : d.titulo),
                      Q(d.carpeta.empty() ? std::string() : ResolverRuta(d.carpeta)));
  dialogo.setViewMode(QFileDialog::Detail);
  dialogo.resize(840, 520);
  if (auto* lista = dialogo.findChild<QTreeView*>("treeView")) { // without it the desktop's own dialog comes
    constexpr int anchos[] = {380, 90, 110, 130};
    for (int i = 0; i < 4; ++i) lista->header()->resizeSection(i, anchos[i]);
  }
  dialogo.setAcceptMode(guardar ? QFileDialog::AcceptSave : QFileDialog::AcceptOpen);
  dialogo.setFileMode(guardar ? QFileDialog::AnyFile : QFileDialog::ExistingFile);
  // The program asks before it replaces a file, on the final name.
  dialogo.setOption(QFileDialog::DontConfirmOverwrite);
  dialogo.setLabelText(QFileDialog::Accept, guardar ? "Guardar" : "Abrir");
  dialogo.setLabelText(QFileDialog::Reject, "Cancelar");
  QStringList filtros;
  // Qt wants the patterns parted by spaces: "*.txt;*.csv" under the name Textos becomes "Textos
  // (*.txt *.csv)".
  for (const auto& f : d.filtros) filtros << Q(f.nombre) + " (" + Q(f.patron).replace(';', ' ') + ")";
  // Without filters the upper bound of the clamp would be -1, below its lower one. With three
  // filters a 7 selects the last and a -1 the first.
  if (!filtros.isEmpty()) {
    dialogo.setNameFilters(filtros);
    dialogo.selectNameFilter(filtros[std::clamp(d.filtro, 0, int(filtros.size()) - 1)]);
  }
  if (!d.nombre.empty()) dialogo.selectFile(Q(d.nombre));
  if (dialogo.exec() != QDialog::Accepted || dialogo.selectedFiles().isEmpty()) return {};
  // Without filters indexOf gives -1, which becomes 0. Written only after the user has accepted,
  // so cancelling leaves d as it was.
  d.filtro = std::max(0, int(filtros.indexOf(dialogo.selectedNameFilter())));
  std::string ruta = DeQ(dialogo.selectedFiles().front());
  // A name typed without extension gets the default one, with or without its dot: "informe" and
  // "pdf" or ".pdf" both give "informe.pdf".
  if (guardar && !d.extension.empty() && ExtensionDe(ruta).empty())
    ruta += (d.extension.front() == '.' ? "" : ".") + d.extension;
  return ruta;
}

void Previa(const QString& titulo, QPageLayout::Orientation hacia,
            const std::function<void(QPrinter&)>& pintar) {
  SinEspera sinEspera;
  QPrinter impresora(QPrinter::HighResolution);
  impresora.setPageSize(QPageSize(QPageSize::A4));
  impresora.setPageOrientation(hacia);
  impresora.setDocName(QString(titulo).replace('/', '-')); // proposed as the name of a file
  // Made after the printer it points to, and so destroyed before it.
  QPrintPreviewDialog dialogo(&impresora, Preguntona());
  dialogo.setWindowTitle(titulo);
  dialogo.resize(1000, 700);
  // Emitted for the preview and again whenever the pages have to be made anew, as on a change of
  // paper or on printing. So pintar may run several times and has to draw everything each time.
  // Capturing by reference holds because exec blocks.
  QObject::connect(&dialogo, &QPrintPreviewDialog::paintRequested, [&](QPrinter* p) { pintar(*p); });
  dialogo.exec();
}

} // namespace

Respuesta ServiciosQt::Mensaje(const std::string& texto, const std::string& titulo, Botones botones) {
  SinEspera sinEspera;
  QMessageBox caja(Preguntona());
  caja.setWindowTitle(Q(titulo));
  // Otherwise Qt guesses, and a text that looks like HTML would lose its tags.
  caja.setTextFormat(Qt::PlainText);
  caja.setText(Q(texto));
  struct Boton {
    const char* texto;
    Respuesta respuesta;
  };
  static const struct {
    std::vector<Boton> botones; // the last is that of Esc and the close box
    std::size_t defecto;        // that of Enter
  } juegos[] = {
      // as Botones
      {{{"Aceptar", Respuesta::Aceptar}}, 0},
      {{{"Aceptar", Respuesta::Aceptar}, {"Cancelar", Respuesta::Cancelar}}, 1},
      {{{"Sí", Respuesta::Si}, {"No", Respuesta::No}}, 0},
      {{{"No", Respuesta::No}, {"Aceptar", Respuesta::Aceptar}, {"Cancelar", Respuesta::Cancelar}}, 1},
  };
  // The value of botones is the index, so a new value of the enumeration needs its row at the same
  // place.
  const auto& [juego, defecto] = juegos[static_cast<int>(botones)];
  std::vector<QPushButton*> puestos;
  // All get the same role, which gives the desktop no meanings to sort them by; the answer is
  // found by position below.
  for (const Boton& b : juego) puestos.push_back(caja.addButton(b.texto, QMessageBox::ActionRole));
  caja.setDefaultButton(puestos[defecto]);
  // For SiNo Qt finds no escape button among two of equal role, so Esc and the close box do
  // nothing and one of the two has to be pressed.
  if (botones != Botones::SiNo) caja.setEscapeButton(puestos.back()); // neither of its answers is none
  // A message box takes its size from its layout, so an empty row across all columns widens it: a
  // title of 200 pixels asks for 330, a short one for the minimum of 280.
  if (auto* rejilla = qobject_cast<QGridLayout*>(caja.layout()))      // room for the title
    rejilla->addItem(new QSpacerItem(std::max(280, caja.fontMetrics().horizontalAdvance(Q(titulo)) + 130), 0),
                     rejilla->rowCount(), 0, 1, rejilla->columnCount());
  caja.exec();
  for (std::size_t i = 0; i < puestos.size(); ++i)
    if (caja.clickedButton() == puestos[i]) return juego[i].respuesta;
  return juego.back().respuesta;
}

// At the foot of the window; clicks go through it.
void ServiciosQt::Nota(const std::string& texto) {
  // Becomes null by itself when the label dies, by its timer or with its window, so the delete
  // below never meets a dead pointer.
  static QPointer<QLabel> nota;
  delete nota;
  nota = new QLabel(Q(texto), VentanaQt::EnUso()->window());
  nota->setAttribute(Qt::WA_TransparentForMouseEvents);
  QPalette colores = nota->palette();
  colores.setBrush(QPalette::Window, colores.toolTipBase());
  nota->setPalette(colores);
  nota->setAutoFillBackground(true);
  nota->setFrameShape(QFrame::Box);
  nota->setMargin(Medidas::rejilla);
  nota->adjustSize();
  // A text larger than the window is cut to it. In a window of 800 by 600 a label of 300 by 30
  // stands at 250, 554.
  const QSize sitio = nota->parentWidget()->size(), s = nota->size().boundedTo(sitio);
  nota->setGeometry(QRect({(sitio.width() - s.width()) / 2, sitio.height() - s.height() - 16}, s));
  nota->show();
  // Bound to this label: a newer note deletes it and its timer with it, so an old timer can't take
  // away the new note.
  QTimer::singleShot(5000, nota, &QObject::deleteLater);
}

std::optional<std::string> ServiciosQt::AbrirFichero(DialogoFichero& d) { return Preguntar(d, false); }
std::optional<std::string> ServiciosQt::GuardarFichero(DialogoFichero& d) { return Preguntar(d, true); }

void ServiciosQt::CopiarGrafica(const Grafica& g) {
  QGuiApplication::clipboard()->setImage(LienzoGrafica::Imagen(g, {900, 560}));
  Nota("Gráfica copiada: ya se puede pegar en otro programa");
}

void ServiciosQt::VistaPrevia(const Grafica& g) {
  QString titulo = g.titulo.empty() ? QString("Gráfica") : Q(g.titulo.front()).trimmed();
  Previa(titulo, QPageLayout::Landscape, [&](QPrinter& p) { LienzoGrafica::Imprimir(g, p); });
}

void ServiciosQt::VistaPrevia(const std::string& html, const std::string& titulo) {
  QTextDocument documento;
  documento.setHtml(Q(html));
  Previa(Q(titulo), QPageLayout::Portrait, [&](QPrinter& p) { documento.print(&p); });
}

void ServiciosQt::AbrirConVisor(const std::string& ruta) {
  if (!QDesktopServices::openUrl(QUrl::fromLocalFile(Q(ResolverRuta(ruta)))))
    Mensaje("Está escrito en\n" + RutaVisible(ruta) + "\nNo hay ningún programa que abra este fichero.",
            "AVISO", Botones::Aceptar);
}

std::string ServiciosQt::CarpetaDocumentos() {
  return DeQ(QStandardPaths::writableLocation(QStandardPaths::DocumentsLocation));
}

void ServiciosQt::CursorEspera(bool si) {
  if (si) return QApplication::setOverrideCursor(Qt::WaitCursor);
  QApplication::restoreOverrideCursor();
  // Calls nest: after two true and one false the wait goes on, and only the last false drops the
  // input.
  if (QApplication::overrideCursor()) return;
  // Clicks and keys that an impatient hand gave meanwhile are not meant for what stands there now.
  Sordo sordo;
  // The filter has to be in place before the queued events are delivered. Handlers of timers and
  // the like may run inside this call. Sordo leaves the application's filters when it is destroyed
  // at the end.
  qApp->installEventFilter(&sordo);
  QCoreApplication::processEvents();
}

// From the middle of any handler: nothing that Qt still holds is worth unwinding.
void ServiciosQt::Terminar(int codigo) {
  // _Exit runs no destructors and no exit handlers, so the C streams are flushed by hand. C++ file
  // streams have buffers of their own and must be closed before.
  std::fflush(nullptr);
  std::_Exit(codigo);
}
