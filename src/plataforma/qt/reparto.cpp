/*
 * Lays out pieces on a grid of columns and rows. A column has two parts, captions and bodies, so
 * that its fields begin at the same x. Repartir measures the columns with their wished and their
 * least widths, fits them to the room, does the same for the rows without shrinking them, and then
 * reads the place of each piece from both. Positions come from Numerar, which must run again
 * whenever widths have changed.
 */
#include "plataforma/qt/reparto.h"
#include "plataforma/qt/medidas.h"
#include <algorithm>
#include <cmath>

namespace {

struct Columna {
  int rotulo = 0, cuerpo = 0, x = 0;
  int campo = 0; // width of its fields, when what stands under them is wider
  int crece = 0;
  bool usada = false, grupo = false, pegada = false, campoCrece = false;
  int Ancho() const { return rotulo + cuerpo; }
};
struct Fila {
  int alto = 0, y = 0;
  int crece = 0;
  bool usada = false;
};

// Shares by weight out of what is still left, so that rounding loses nothing: 10 over three equal
// weights gives 3, 3 and 4. Without room to spare nothing changes.
template <class T> void Estirar(std::vector<T>& lineas, int sobra, int T::*medida) {
  int partes = 0;
  for (const T& l : lineas) partes += l.crece;
  for (T& l : lineas)
    if (l.crece && sobra > 0) {
      const int suyo = sobra * l.crece / partes;
      l.*medida += suyo;
      sobra -= suyo;
      partes -= l.crece;
    }
}

// What spans several lines makes the last of them larger, if they don't suffice, and grows there; one that
// grows anyway goes first; in a table, and where all of them grow, all alike.
template <class T>
void Abarcar(std::vector<T>& lineas, int primera, int cuantas, int falta, int crece, int T::*medida,
             bool porIgual) {
  auto desde = lineas.begin() + primera, hasta = desde + cuantas;
  porIgual |= std::all_of(desde, hasta, [](const T& l) { return l.crece > 0; });
  const auto crecida = std::find_if(desde, hasta, [](const T& l) { return l.crece; });
  if (!porIgual && crecida != hasta && falta > 0) {
    (*crecida).*medida += falta;
    return;
  }
  // Rounded up, so the first ones get the odd pixels: 10 over three lines gives 4, 3 and 3. If not
  // alike, there is one turn, for the last line.
  for (int resto = porIgual ? cuantas : 1; resto > 0 && falta > 0; --resto) {
    const int suyo = (falta + resto - 1) / resto;
    (*(hasta - resto)).*medida += suyo;
    falta -= suyo;
  }
  if (crece && std::none_of(desde, hasta, [](const T& l) { return l.crece; }))
    std::prev(hasta)->crece = crece;
}

// None before the first column that has a width, so that empty ones don't indent the rest.
int Separacion(const std::vector<Columna>& columnas, int c) { // before a column
  if (!columnas[c].usada || std::none_of(columnas.begin(), columnas.begin() + c,
                                         [](const Columna& otra) { return otra.Ancho() > 0; }))
    return 0;
  if (columnas[c].pegada) return 0;
  return columnas[c].rotulo || columnas[c].grupo ? 3 * Medidas::rejilla : Medidas::rejilla;
}

// With what each piece wishes, or with the least that it can do with.
enum class Mide { Todo, MenosLasAnchas, Minimo }; // what spans several columns gives way before the others
// Three passes that build on each other: captions and fields, then other pieces in one column,
// then those across several, which need the final widths of the single columns to know what is
// missing.
std::vector<Columna> MedirColumnas(const std::vector<Pieza>& piezas, int cuantas, Mide que, bool tabla) {
  std::vector<Columna> columnas(cuantas);
  auto cede = [&](const Pieza& p) { return que == Mide::Minimo || (que != Mide::Todo && p.columnas > 1); };
  auto rotulo = [&](const Pieza& p) { return p.rotulo - (cede(p) ? p.cedeRotulo : 0); };
  auto cuerpo = [&](const Pieza& p) { return p.cuerpo - (cede(p) ? p.cede : 0) + p.unidad; };
  for (const Pieza& p : piezas) {
    Columna& c = columnas[p.columna];
    // Must come before usada is set: the gap goes only if all pieces that begin in the column ask
    // for it.
    c.pegada = p.pegada && (c.pegada || !c.usada);
    c.usada = true;
    c.rotulo = std::max(c.rotulo, rotulo(p));
    c.grupo |= p.grupo;
    if (p.columnas > 1) continue;
    if (p.campo) c.cuerpo = std::max(c.cuerpo, cuerpo(p)), c.campoCrece |= p.creceX > 0;
    c.crece = std::max(c.crece, p.creceX);
  }
  for (Columna& c : columnas) c.campo = c.cuerpo;
  for (const Pieza& p : piezas) // those that use the captions' room as well
    if (p.columnas == 1 && !p.campo) {
      // With captions of 50 and fields of 60, a piece of 130 makes the body 80, while campo stays
      // 60.
      Columna& c = columnas[p.columna];
      c.cuerpo = std::max(c.cuerpo, cuerpo(p) - c.rotulo);
    }
  for (const Pieza& p : piezas)
    if (p.columnas > 1) {
      // A field starts behind the captions of its first column, so their width is no room for it.
      int hay = p.campo ? -columnas[p.columna].rotulo : 0;
      for (int c = p.columna; c < p.columna + p.columnas; ++c)
        hay += columnas[c].Ancho() + (c > p.columna ? Separacion(columnas, c) : 0);
      Abarcar(columnas, p.columna, p.columnas, cuerpo(p) - hay, p.creceX, &Columna::cuerpo, tabla);
    }
  return columnas;
}

int Numerar(std::vector<Columna>& columnas) {
  int x = 0;
  for (int c = 0; c < int(columnas.size()); ++c) {
    columnas[c].x = x += Separacion(columnas, c);
    x += columnas[c].Ancho();
  }
  return x;
}

// Each piece close under those above it; in each column the last one that can takes the room left. Returns
// the least height.
int Apilar(const std::vector<Pieza>& piezas, std::vector<Sitio>& sitios, int columnas, int alto) {
  std::vector<int> fondo(columnas, 0);
  // "Above" means earlier in the list, whatever its row; the piece goes below the lowest of the
  // columns it covers.
  auto poner = [&](std::size_t i) {
    auto desde = fondo.begin() + piezas[i].columna, hasta = desde + piezas[i].columnas;
    int y = *std::max_element(desde, hasta);
    sitios[i].y = y > 0 ? y + Medidas::entreFilas : 0;
    std::fill(desde, hasta, sitios[i].y + sitios[i].alto);
  };
  for (std::size_t i = 0; i < piezas.size(); ++i) {
    sitios[i].alto = piezas[i].alto;
    poner(i);
  }
  const int total = columnas ? *std::max_element(fondo.begin(), fondo.end()) : 0;
  const std::vector<int> ocupado = fondo;
  // Searched from the end, per column. A piece across several columns grows only at its first, or
  // it would gain the room more than once. If 200 of 260 are taken it gains 60, and stacking again
  // moves down what follows it.
  for (int c = 0; c < columnas; ++c)
    for (std::size_t i = piezas.size(); i-- > 0;) {
      const Pieza& p = piezas[i];
      if (!p.creceY || c < p.columna || c >= p.columna + p.columnas) continue;
      auto desde = ocupado.begin() + p.columna;
      if (c == p.columna) sitios[i].alto += std::max(0, alto - *std::max_element(desde, desde + p.columnas));
      break;
    }
  std::fill(fondo.begin(), fondo.end(), 0);
  for (std::size_t i = 0; i < piezas.size(); ++i) poner(i);
  return total;
}

} // namespace

Reparto Repartir(const std::vector<Pieza>& piezas, int ancho, int alto, Filas modo,
                 const std::vector<int>& alturas, bool hastaElBorde) {
  int nColumnas = 0, nFilas = int(alturas.size());
  for (const Pieza& p : piezas) {
    nColumnas = std::max(nColumnas, p.columna + p.columnas);
    nFilas = std::max(nFilas, p.fila + p.filas);
  }
  Reparto r;
  const bool tabla = modo == Filas::Fijas;
  std::vector<Columna> columnas = MedirColumnas(piezas, nColumnas, Mide::Todo, tabla);
  std::vector<Columna> minimas = MedirColumnas(piezas, nColumnas, Mide::Minimo, tabla);
  r.ancho = Numerar(columnas);
  r.minimo = Numerar(minimas);
  // Gives way in two stages: first the pieces across several columns, down to medio, then the
  // others. With 500 wished, medio 440 and a minimum of 300, a width of 370 lies in the second
  // stage, and parte is 70 / 140: each measure gives up half of its difference, rounded up so that
  // fractions don't add up past the width. Below the minimum parte stays 1 and the result is wider
  // than the room.
  if (ancho > 0 && ancho < r.ancho && r.minimo < r.ancho) { // each gives up its part
    int desde = r.ancho, hasta = r.minimo;
    std::vector<Columna> medias = MedirColumnas(piezas, nColumnas, Mide::MenosLasAnchas, tabla);
    if (const int medio = Numerar(medias); ancho < medio)
      columnas = std::move(medias), desde = medio;
    else
      minimas = std::move(medias), hasta = medio;
    const double parte = desde > hasta ? std::min(1.0, double(desde - ancho) / (desde - hasta)) : 1;
    for (int c = 0; c < nColumnas; ++c)
      for (int Columna::*medida : {&Columna::rotulo, &Columna::cuerpo, &Columna::campo})
        columnas[c].*medida -= int(std::ceil((columnas[c].*medida - minimas[c].*medida) * parte));
  } else
    Estirar(columnas, ancho - r.ancho, &Columna::cuerpo);
  // Sets the final x as well. Widening the last column afterwards moves no other.
  const int sobra = ancho - Numerar(columnas);
  if (hastaElBorde && sobra > 0 && !columnas.empty() && columnas.back().grupo)
    columnas.back().cuerpo += sobra;

  std::vector<Fila> filas(nFilas);
  for (std::size_t f = 0; f < alturas.size(); ++f)
    filas[f].alto = alturas[f], filas[f].usada = alturas[f] > 0;
  for (const Pieza& p : piezas) {
    Fila& f = filas[p.fila];
    f.usada = true;
    if (p.filas > 1) continue;
    f.alto = std::max(f.alto, p.alto);
    f.crece = std::max(f.crece, p.creceY);
  }
  for (const Pieza& p : piezas)
    if (p.filas > 1) {
      int hay = 0;
      for (int f = p.fila; f < p.fila + p.filas; ++f)
        if (filas[f].usada) hay += filas[f].alto + (f > p.fila ? Medidas::entreFilas : 0);
      Abarcar(filas, p.fila, p.filas, p.alto - hay, p.creceY, &Fila::alto, false);
    }
  auto numerarFilas = [&] {
    int y = 0;
    for (Fila& f : filas) {
      if (y > 0 && f.usada) y += Medidas::entreFilas;
      f.y = y;
      y += f.alto;
    }
    return y;
  };
  // The height wished, taken before stretching; the rows are then numbered again.
  r.alto = numerarFilas();
  Estirar(filas, alto - r.alto, &Fila::alto);
  numerarFilas();

  for (const Pieza& p : piezas) {
    const Columna &primera = columnas[p.columna], &ultima = columnas[p.columna + p.columnas - 1];
    const Fila &arriba = filas[p.fila], &abajo = filas[p.fila + p.filas - 1];
    Sitio s;
    s.x = primera.x + (p.campo ? primera.rotulo : 0);
    s.y = arriba.y;
    // A field that doesn't grow ends with the other fields, even where something wider stands
    // under them: with a field width of 60 in a body of 80 it gets at most 60, less its unidad.
    const bool hastaCampo = p.campo && p.columnas == 1 && ultima.campo && !ultima.campoCrece && !p.creceX;
    const int fin = ultima.x + (hastaCampo ? ultima.rotulo + ultima.campo : ultima.Ancho());
    const int hueco = fin - s.x - p.unidad, altura = abajo.y + abajo.alto - s.y;
    s.ancho = p.llena || p.creceX ? hueco : std::min(p.cuerpo, hueco);
    s.alto = p.creceY ? altura : std::min(p.alto, altura);
    r.sitios.push_back(s);
  }
  // Keeps x and width from the grid, but replaces the heights and y that the rows gave.
  if (modo == Filas::Apiladas) r.alto = Apilar(piezas, r.sitios, nColumnas, alto);
  // The fourth number is the width of the captions to the left of x, not a height.
  for (const Columna& c : columnas)
    r.columnas.push_back({c.x + c.rotulo, 0, c.campo && !c.campoCrece ? c.campo : c.cuerpo, c.rotulo});
  for (const Fila& f : filas) r.filas.push_back({0, f.y, 0, f.usada ? f.alto : 0});
  return r;
}
