/*
 * Gives the whole application its style, palette and default font. PonerApariencia builds the
 * palette from the Colores constants and takes the font from Letra. LetraFija starts from Letra
 * too, so it keeps the same size and hinting and changes only the families.
 */
#include "plataforma/qt/apariencia.h"
#include "plataforma/qt/estilo.h"
#include <QApplication>

QFont Letra(int pixeles, bool negrita) {
  QFont letra;
  // Tried in this order; the first one installed is used.
  letra.setFamilies({"Segoe UI", "Noto Sans", "Open Sans", "DejaVu Sans Condensed", "DejaVu Sans"});
  letra.setPixelSize(Medidas::Ampliada(pixeles));
  letra.setHintingPreference(
      QFont::PreferVerticalHinting); // on Windows, letters as wide and dark as on Debian
  letra.setBold(negrita);
  return letra;
}

QFont LetraFija() {
  QFont letra = Letra();
  letra.setFamilies({"Consolas", "DejaVu Sans Mono", "monospace"});
  return letra;
}

void PonerApariencia(QApplication& aplicacion) {
  using namespace Colores;
  // The application takes ownership of the style.
  aplicacion.setStyle(new Estilo);
  QPalette p;
  p.setColor(QPalette::Window, fondo);
  p.setColor(QPalette::WindowText, texto);
  p.setColor(QPalette::Base, papel);
  p.setColor(QPalette::AlternateBase, QColor(249, 250, 251));
  p.setColor(QPalette::Text, texto);
  p.setColor(QPalette::PlaceholderText, textoSuave);
  p.setColor(QPalette::Button, QColor(252, 252, 253));
  p.setColor(QPalette::ButtonText, texto);
  p.setColor(QPalette::Light, papel);
  p.setColor(QPalette::Midlight, rejilla);
  p.setColor(QPalette::Mid, borde);
  p.setColor(QPalette::Dark, ejes);
  p.setColor(QPalette::Shadow, textoSuave);
  p.setColor(QPalette::Highlight, acento);
  p.setColor(QPalette::HighlightedText, papel);
  p.setColor(QPalette::ToolTipBase, QColor(255, 252, 235));
  p.setColor(QPalette::ToolTipText, texto);
  // Setting a colour without a group sets it for all groups, so the disabled ones must come after.
  // Inside the loop `papel` is the role and hides the colour of that name.
  for (auto papel : {QPalette::WindowText, QPalette::Text, QPalette::ButtonText})
    p.setColor(QPalette::Disabled, papel, QColor(112, 120, 130));
  p.setColor(QPalette::Disabled, QPalette::Base, fijo);
  aplicacion.setPalette(p);
  aplicacion.setFont(Letra());
}
