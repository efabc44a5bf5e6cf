/*
 * Draws the parts that pages share and builds text rows for their tables; the drawing functions
 * work straight on the Lienzo they get, and FilaDeZonas passes its figures through ConComa.
 */
#include "pagina.h"

using namespace Estilo;

void Pagina::Encabezar(Lienzo& l, const std::string& titulo, const std::string& entrada) {
  l.Caja(0, 0, Ancho, 6, Acento);
  l.Texto(Margen, 50, titulo, {Titulo, Tinta, true});
  l.Texto(Margen, 76, entrada, {Cuerpo, Gris});
}

void Pagina::Rotular(Lienzo& l, double x, double y, const std::string& texto) {
  l.Texto(x, y, texto, {16, Acento, true});
}

// Returns the height for whatever comes below; an empty list gives y back unchanged.
double Pagina::Lista(Lienzo& l, double x, double y, double ancho, const std::vector<std::string>& puntos) {
  for (const std::string& punto : puntos) {
    l.Disco(x + 4, y - 4.5, 2.5, Acento);
    y = l.Parrafo(x + 16, y, ancho - 16, punto) + 4;
  }
  return y;
}

std::vector<std::string> Pagina::Fila(const std::string& titulo, const std::vector<std::string>& valores) {
  std::vector<std::string> fila{titulo};
  fila.insert(fila.end(), valores.begin(), valores.end());
  return fila;
}

std::vector<std::string> Pagina::FilaDeZonas(const std::string& titulo, const Tabla& tabla,
                                             const std::string& columna) {
  std::vector<std::string> fila{titulo};
  // This order must stay that of Zonas. A zone missing from the table adds no cell, which shifts
  // the later ones left.
  for (const std::string zona : {"alfa3c", "A3", "B3", "C1", "D1", "E1"})
    for (size_t f = 0; f < tabla.Filas(); ++f)
      if (tabla.Celda(f, "HE1") == zona) fila.push_back(ConComa(tabla.Celda(f, columna)));
  return fila;
}

std::string Pagina::ConComa(std::string cifra) {
  // Changes the first point only: "0.25" becomes "0,25".
  if (const auto punto = cifra.find('.'); punto != std::string::npos) cifra[punto] = ',';
  return cifra;
}
