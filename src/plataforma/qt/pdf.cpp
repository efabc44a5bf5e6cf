// A document of HTML on paper.
#include "plataforma/qt/servicios_qt.h"
#include "plataforma/qt/texto_qt.h"
#include "plataforma/ruta.h"
#include <QAbstractTextDocumentLayout>
#include <QBuffer>
#include <QPainter>
#include <QPdfWriter>
#include <QTextDocument>
#include <QUrl>

namespace {
// Pictures stand in the text itself or in files.
class Documento : public QTextDocument {
protected:
  QVariant loadResource(int tipo, const QUrl& nombre) override {
    if (tipo != QTextDocument::ImageResource) return QTextDocument::loadResource(tipo, nombre);
    QImage imagen;
    if (nombre.scheme() == "data") {
      const QByteArray datos = QByteArray::fromPercentEncoding(nombre.path(QUrl::FullyEncoded).toLatin1());
      imagen.loadFromData(QByteArray::fromBase64(datos.mid(datos.indexOf(',') + 1)));
    } else if (!nombre.isEmpty()) {
      imagen.load(Q(ResolverRuta(DeQ(nombre.toString()))));
    }
    if (imagen.isNull()) imagen = QImage(1, 1, QImage::Format_ARGB32), imagen.fill(Qt::transparent);
    return imagen;
  }
};

constexpr double MM = 96 / 25.4; // what HTML takes for a pixel
constexpr double ANCHO = 210 * MM, ALTO = 297 * MM, LADO = 15 * MM, ARRIBA = 14 * MM, ABAJO = 18 * MM;
} // namespace

std::error_code ServiciosQt::GuardarPDF(const std::string& html, const std::string& pieIzquierdo,
                                        const std::string& pieCentro, const std::string& ruta) {
  QBuffer bytes;
  bytes.open(QIODevice::WriteOnly);
  {
    QPdfWriter papel(&bytes);
    papel.setResolution(600);
    papel.setPageSize(QPageSize(QPageSize::A4));
    papel.setPageMargins({});
    papel.setTitle(Q(BaseDe(ruta)));
    papel.setCreator("Dasno");

    const QSizeF hoja(ANCHO - 2 * LADO, ALTO - ARRIBA - ABAJO);
    Documento documento;
    documento.setDocumentMargin(0);
    documento.setPageSize(hoja);
    documento.setHtml(Q(html));

    QPainter pintor(&papel);
    pintor.scale(papel.width() / ANCHO, papel.height() / ALTO);
    QFont pequena("sans-serif");
    pequena.setPixelSize(10);
    const int hojas = documento.pageCount();
    for (int i = 0; i < hojas; ++i) {
      if (i) papel.newPage();
      const QRectF pie(LADO, ALTO - ABAJO + 3 * MM, hoja.width(), 5 * MM);
      pintor.setFont(pequena);
      pintor.setPen(Qt::darkGray);
      pintor.drawText(pie, Qt::AlignLeft, Q(pieIzquierdo));
      pintor.drawText(pie, Qt::AlignHCenter, Q(pieCentro));
      pintor.drawText(pie, Qt::AlignRight, QString("Página %1 de %2").arg(i + 1).arg(hojas));
      pintor.save();
      pintor.translate(LADO, ARRIBA - i * hoja.height());
      QAbstractTextDocumentLayout::PaintContext todo;
      todo.clip = QRectF(0, i * hoja.height(), hoja.width(), hoja.height());
      todo.palette.setColor(QPalette::Text, Qt::black);
      pintor.setClipRect(todo.clip);
      documento.documentLayout()->draw(&pintor, todo);
      pintor.restore();
    }
  }
  return EscribirFichero(ruta, std::string_view(bytes.data().constData(), std::size_t(bytes.size())));
}
