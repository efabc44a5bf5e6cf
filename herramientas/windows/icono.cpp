// icono ICON PICTURE: the program's drawing as Windows wants it, PNG pictures behind a table, and as the
// installer shows it when it has finished.
#include "plataforma/qt/apariencia.h"
#include "plataforma/qt/iconos.h"
#include <QBuffer>
#include <QDataStream>
#include <QFile>
#include <QGuiApplication>
#include <QIcon>
#include <QPainter>

int main(int n, char** argumentos) {
  QGuiApplication aplicacion(n, argumentos);
  const QList<int> lados{16, 24, 32, 48, 64, 256};
  QByteArray tabla, imagenes;
  QDataStream s(&tabla, QIODevice::WriteOnly);
  s.setByteOrder(QDataStream::LittleEndian);
  s << quint16(0) << quint16(1) << quint16(lados.size());
  for (int lado : lados) {
    QBuffer png;
    IconoPrograma().pixmap(lado).save(&png, "PNG");
    s << quint8(lado) << quint8(lado) << quint16(0) << quint16(1) << quint16(32) << quint32(png.size())
      << quint32(6 + 16 * lados.size() + imagenes.size());
    imagenes += png.data();
  }
  QImage lamina(164, 314, QImage::Format_RGB32); // as large as the installer has it
  lamina.fill(Colores::fondo);
  QPainter(&lamina).drawPixmap(18, 93, IconoPrograma().pixmap(128));
  QFile f(argumentos[1]);
  return f.open(QIODevice::WriteOnly) && f.write(tabla + imagenes) > 0 && lamina.save(argumentos[2], "BMP")
             ? 0
             : 1;
}
