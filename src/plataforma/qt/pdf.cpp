// A document of HTML on paper.
#include "plataforma/qt/servicios_qt.h"
#include "plataforma/qt/texto_qt.h"
#include "plataforma/ruta.h"
#include <optional>
#include <QAbstractTextDocumentLayout>
#include <QBuffer>
#include <QPainter>
#include <QPdfWriter>
#include <QTextBlock>
#include <QTextDocument>
#include <QTextTable>
#include <QUrl>
#include <vector>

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
    addResource(tipo, nombre, imagen); // each laying out and each page ask for it
    return imagen;
  }
};

constexpr double MM = 96 / 25.4; // what HTML takes for a pixel
constexpr double ANCHO = 210 * MM, ALTO = 297 * MM, LADO = 15 * MM, ARRIBA = 11 * MM, ABAJO = 14 * MM;
constexpr double RENGLON = ANCHO - 2 * LADO, HOJA = ALTO - ARRIBA - ABAJO;

// Of the document, which is laid out as one long column.
struct Tramo {
  double desde = 0, hasta = 0;
  double Alto() const { return hasta - desde; }
};

// Where a page may end, the best places last.
enum Calidad { A_LA_FUERZA, EN_TABLA, EN_PARRAFO, ENTRE_PARTES, OBLIGADO };
struct Corte {
  double y;
  Calidad calidad;
  double borde = 0;  // a line of the table that both pages show
  Tramo cabeza = {}; // of that table, to be repeated
};

// The upper edge of a row; none where a cell from above reaches into it.
std::optional<double> Arriba(const QTextTable& tabla, int fila) {
  double y = 1e9;
  for (int c = 0; c < tabla.columns(); ++c) {
    const QTextTableCell celda = tabla.cellAt(fila, c);
    if (celda.row() != fila) return {};
    const QTextBlock texto = celda.firstCursorPosition().block();
    y = std::min(y, tabla.document()->documentLayout()->blockBoundingRect(texto).top());
  }
  return y - tabla.format().cellPadding() - 0.5 * tabla.format().border();
}

void CortarTabla(std::vector<Corte>& cortes, const QTextTable& tabla) {
  const double borde = tabla.format().border();
  const int cabezas = std::min(tabla.format().headerRowCount(), tabla.rows() - 1); // it may be all there is
  if (borde == 0) return; // it only holds things side by side
  const Tramo cabeza{*Arriba(tabla, 0) - borde,
                     cabezas ? *Arriba(tabla, cabezas) : *Arriba(tabla, 0) - borde};
  for (int fila = cabezas + 1; fila < tabla.rows(); ++fila)
    if (const auto y = Arriba(tabla, fila))
      cortes.push_back(
          {*y, fila > cabezas + 1 && fila < tabla.rows() - 1 ? EN_TABLA : A_LA_FUERZA, borde, cabeza});
}

void CortarParrafo(std::vector<Corte>& cortes, const QTextBlock& parrafo, double arriba) {
  const QTextLayout& lineas = *parrafo.layout();
  for (int i = 2; i + 1 < lineas.lineCount(); ++i) // none stands alone
    cortes.push_back({arriba + lineas.lineAt(i).y(), EN_PARRAFO});
}

std::vector<Corte> Cortes(const QTextDocument& documento) {
  const QAbstractTextDocumentLayout& disposicion = *documento.documentLayout();
  std::vector<Corte> cortes;
  bool trasTitulo = true; // a heading, in bold, stays with what follows
  for (auto i = documento.rootFrame()->begin(); !i.atEnd(); ++i) {
    const auto* tabla = qobject_cast<QTextTable*>(i.currentFrame());
    const QTextBlock parrafo = i.currentBlock();
    if (!tabla && parrafo.length() <= 1) continue;
    const double y =
        tabla ? *Arriba(*tabla, 0) - tabla->format().border() : disposicion.blockBoundingRect(parrafo).top();
    const bool nueva =
        !tabla && parrafo.blockFormat().pageBreakPolicy() & QTextFormat::PageBreak_AlwaysBefore;
    if (nueva || !trasTitulo) // in the gap before it
      cortes.push_back({y - 1, nueva ? OBLIGADO : ENTRE_PARTES});
    trasTitulo = !tabla && parrafo.begin().fragment().charFormat().fontWeight() >= QFont::Bold;
    if (tabla)
      CortarTabla(cortes, *tabla);
    else if (!trasTitulo)
      CortarParrafo(cortes, parrafo, y);
  }
  cortes.push_back({documento.size().height(), OBLIGADO});
  return cortes;
}

struct Pagina {
  Tramo cabeza, texto;
  bool sigue = false; // begins where the one before was full
};

std::vector<Pagina> Paginar(const std::vector<Corte>& cortes, double hoja) {
  std::vector<Pagina> paginas;
  for (Corte anterior{0, OBLIGADO}; anterior.y < cortes.back().y;) {
    const double desde = anterior.y - anterior.borde, fin = desde + hoja - anterior.cabeza.Alto();
    Corte mejor{fin, A_LA_FUERZA};
    for (const Corte& c : cortes) {
      if (c.y <= anterior.y) continue;
      if (c.y + c.borde > fin) break;
      // A better place is worth a third of the page, no more.
      if (c.calidad >= mejor.calidad || mejor.y < desde + hoja * 2 / 3) mejor = c;
      if (c.calidad == OBLIGADO) break;
    }
    paginas.push_back(
        {anterior.cabeza, {desde, mejor.y + mejor.borde}, !paginas.empty() && anterior.calidad != OBLIGADO});
    anterior = mejor;
  }
  return paginas;
}

// Pages for a few lines that the one before had no room for.
int CasiVacias(const std::vector<Pagina>& paginas) {
  int cuantas = 0;
  for (std::size_t i = 0; i < paginas.size(); ++i)
    if (paginas[i].sigue && (i + 1 == paginas.size() || !paginas[i + 1].sigue) &&
        paginas[i].texto.Alto() < HOJA / 5)
      ++cuantas;
  return cuantas;
}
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

    Documento documento;
    documento.setDocumentMargin(0);
    documento.setDefaultTextOption([] {
      QTextOption opciones;
      opciones.setWrapMode(QTextOption::WordWrap); // columns are as wide as their longest word
      return opciones;
    }());
    documento.setHtml(Q(html));
    const auto paginar = [&](double escala) {
      documento.setTextWidth(RENGLON / escala);
      return Paginar(Cortes(documento), HOJA / escala);
    };
    // Slightly smaller letters rather than a page for a few lines.
    double escala = 1;
    std::vector<Pagina> paginas = paginar(escala);
    for (const double menor : {0.97, 0.94})
      if (const int sobran = CasiVacias(paginas); sobran > 0)
        if (auto otras = paginar(menor); CasiVacias(otras) < sobran) paginas = otras, escala = menor;
    documento.setTextWidth(RENGLON / escala);
    QPainter pintor(&papel);
    pintor.scale(papel.width() / ANCHO, papel.height() / ALTO);
    const auto pintar = [&](const Tramo& tramo, double y) {
      if (!(tramo.Alto() > 0)) return; // nothing would clip the pictures
      QAbstractTextDocumentLayout::PaintContext todo;
      todo.clip = QRectF(-1, tramo.desde, RENGLON / escala + 2, tramo.Alto());
      todo.palette.setColor(QPalette::Text, Qt::black);
      pintor.save();
      pintor.translate(LADO, ARRIBA);
      pintor.scale(escala, escala);
      pintor.translate(0, y - tramo.desde);
      pintor.setClipRect(todo.clip);
      documento.documentLayout()->draw(&pintor, todo);
      pintor.restore();
    };
    QFont pequena("sans-serif");
    pequena.setPixelSize(10);
    for (std::size_t i = 0; i < paginas.size(); ++i) {
      if (i) papel.newPage();
      const QRectF pie(LADO, ALTO - ABAJO + 3 * MM, RENGLON, 5 * MM);
      pintor.setFont(pequena);
      pintor.setPen(Qt::darkGray);
      pintor.drawText(pie, Qt::AlignLeft, Q(pieIzquierdo));
      pintor.drawText(pie, Qt::AlignHCenter,
                      pintor.fontMetrics().elidedText(Q(pieCentro), Qt::ElideRight, int(RENGLON * 0.6)));
      pintor.drawText(pie, Qt::AlignRight, QString("Página %1 de %2").arg(i + 1).arg(paginas.size()));
      pintar(paginas[i].cabeza, 0);
      pintar(paginas[i].texto, paginas[i].cabeza.Alto());
    }
  }
  return EscribirFichero(ruta, std::string_view(bytes.data().constData(), std::size_t(bytes.size())));
}
