// How the program looks on every machine: colours, letters and measures, and the style that draws with them.
#pragma once
#include "plataforma/qt/medidas.h"
#include <QColor>
#include <QFont>

class QApplication;

namespace Colores {
inline const QColor fondo(246, 247, 249);  // window
inline const QColor papel(255, 255, 255);  // what can be typed in, lists, charts
inline const QColor fijo(228, 231, 235);   // computed or fixed
inline const QColor cabeza(238, 241, 244); // heads of tables
inline const QColor texto(32, 37, 43);
inline const QColor textoSuave(92, 101, 112); // units, notes, marks of axes
inline const QColor borde(190, 197, 205);
inline const QColor ejes(120, 128, 138);
inline const QColor rejilla(229, 232, 236);
inline const QColor acento(31, 90, 150); // the choice in force
inline const QColor acentoSuave(219, 232, 245);
} // namespace Colores

QFont Letra(int pixeles = Medidas::letra, bool negrita = false);
QFont LetraFija(); // all of one width
void PonerApariencia(QApplication& aplicacion);
